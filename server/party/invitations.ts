/*
 * Handles invitations into a party, from the offer to its acceptance, refusal, withdrawal or
 * lapse. An open invitation is a slot in the inviter's standing with the state "invited", so it
 * takes up a place until it is answered or runs out. The functions here look at the inviter's
 * slots afresh on each call, because clients may repeat a call whose answer got lost. The tests
 * for following and blocking serve friendly matches too.
 */
import { InviteStatus, pushInvitation } from '../../protocol/messages/party.ts';
import { MemberState, PlayerStatus } from '../../rules/enumerations.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { PARTY_LEVEL } from '../../rules/party.ts';
import type { Game } from '../game.ts';
import type { Asker } from '../handlers.ts';
import { INVITATIONS } from '../notices/calls.ts';
import { displayRowOf, type Player, playerOf } from '../players/players.ts';
import { whereaboutsOf } from '../players/presence.ts';
import { hasRoom, isInvitedBy, join, partyOf, vacate } from './members.ts';
import { freeSlot } from './standing.ts';

/** A little longer than players have for their answer. */
const LAPSES_AFTER = 30_000;

/** Villagers know everybody. */
export const follows = (player: Player, other: Player): boolean =>
  'habit' in player || player.followedList.includes(other.player);

/**
 * Whoever has no blockedList blocks nobody.
 */
export const hasBlocked = (player: Player, other: Player): boolean =>
  'blockedList' in player && player.blockedList.includes(other.player);

/**
 * Options are stored by their position in optionOrder. Without an account or a stored value,
 * invitations from everybody are welcome.
 */
const wantsFellowsOnly = (game: Game, { player }: Player): boolean =>
  game.accountOf(player)?.optionData[optionOrder.indexOf('fellowsInvitesOnly')] ?? false;

/**
 * Following and blocking are seen from the invited player's side. The caller turns every failure
 * into the same status, so the inviter doesn't learn which condition failed.
 */
const isReachable = (game: Game, player: Player, by: Player): boolean =>
  player !== by &&
  player.basicData.level >= PARTY_LEVEL &&
  whereaboutsOf(game, player).status === PlayerStatus.available &&
  !hasBlocked(player, by) &&
  (!wantsFellowsOnly(game, player) || follows(player, by));

/** Offers somebody a place in the party for a while. Gives back the reason when that can't be. */
export const invite = ({ game, account, character }: Asker, place: number, invited: number): InviteStatus => {
  const inviter = character.player;
  const { slots } = game.standings.of(inviter);
  const player = playerOf(game, invited);
  // The answer to an earlier call may have got lost.
  if (slots[place]?.player === invited) return InviteStatus.done;
  // Comes after the check of the slot itself, so this is an invitation of the same player to
  // another slot.
  if (isInvitedBy(game, invited, inviter)) return InviteStatus.alreadyInvited;
  // A place outside the slots gives undefined here, which isn't free either, and is refused.
  if (slots[place]?.state !== MemberState.free || !hasRoom(game, inviter)) return InviteStatus.refused;
  if (!player || !isReachable(game, player, character)) return InviteStatus.unreachable;
  if (!game.mayCall(account, invited)) return InviteStatus.alreadyInvited;

  // The timer below recognizes the invitation by this very object, so the standing has to hold it
  // and not a copy.
  const slot = { state: MemberState.invited, player: invited, invitedAt: game.clock.now() };
  game.standings.fill(inviter, place, slot);
  game.clock.after(LAPSES_AFTER, () => {
    // If the slot was emptied or filled anew in the meantime, nothing happens. A later invitation
    // of the same player is another object and keeps its full time.
    if (game.standings.of(inviter).slots.includes(slot)) vacate(game, inviter, invited);
  });
  game.pushTo(invited, pushInvitation, { inviter, row: displayRowOf(character) });
  return InviteStatus.done;
};

export const withdrawInvitation = ({ game, character }: Asker, place: number): InviteStatus => {
  const { player } = character;
  const slot = game.standings.of(player).slots[place];
  // Members can't be removed this way. A slot that is free already gives "done", so a repeated
  // call does no harm.
  if (!slot || slot.state === MemberState.member) return InviteStatus.refused;
  game.standings.fill(player, place, freeSlot());
  return InviteStatus.done;
};

/** False when the invitation is no longer valid. */
export const accept = ({ game, character: { player } }: Asker, inviter: number): boolean => {
  // The party includes the player, so a length above 1 means being with others. A yes then
  // succeeds if the inviter is among them, and fails if it is another party.
  const party = partyOf(game, player);
  // The answer to the first yes may have been lost.
  if (party.length > 1) return party.includes(inviter);
  // Room is checked again, as the party may have filled up since the invitation was sent.
  if (!isInvitedBy(game, player, inviter) || !hasRoom(game, inviter)) return false;
  join(game, inviter, player);
  return true;
};

export const decline = ({ game, account, character: { player } }: Asker, inviter: number): void => {
  // The ringing stops even when the invitation has lapsed or been withdrawn by now. The slot is
  // vacated only while the invitation still stands.
  game.devices.stopRinging(account, INVITATIONS);
  if (isInvitedBy(game, player, inviter)) vacate(game, inviter, player);
};
