import { MemberState } from '../../rules/enumerations.ts';
import { screenState } from '../app/screenState.ts';
import { dataStore } from '../store/dataStore.ts';
import { newPartyMember } from '../store/keys.ts';
import type { Party, PartyMember } from '../store/values.ts';

/** The own place of the party, or one of the other two. */
export type PartySlot = 0 | 1 | 2;

/** What the player does with the party's places. It stays while they are elsewhere. */
export const partyState = screenState(() => ({
  /** The place for which the player looks for somebody; 0 for none. */
  selectedSlot: 0 as PartySlot,
  /** What the player has switched to, until the server knows it. */
  switched: undefined as { to: number } | undefined,
  /** 1 while the player takes invitations. */
  get availability(): number {
    return this.switched?.to ?? dataStore.read('partyStatus').own.availability;
  },
}));

export const memberAt = (slot: 1 | 2): PartyMember => dataStore.read('partyStatus').members[slot - 1]!;

/** The place of somebody who is in the party or invited. */
export const slotOf = (player: number): 1 | 2 | undefined =>
  ([1, 2] as const).find((slot) => player > 0 && memberAt(slot).playerId === player);

export const isInParty = (player: number): boolean => {
  const slot = slotOf(player);
  return slot !== undefined && memberAt(slot).state === MemberState.member;
};

export const hasCompanions = (): boolean =>
  dataStore.read('partyStatus').members.some(({ state }) => state === MemberState.member);

/** The party with somebody else, or nobody, in one of its places. */
export const withMember = (party: Party, slot: 1 | 2, member: PartyMember = newPartyMember()): Party => ({
  ...party,
  members: slot === 1 ? [member, party.members[1]] : [party.members[0], member],
});
