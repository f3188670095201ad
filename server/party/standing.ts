import { MemberState } from '../../rules/enumerations.ts';
import type { FloorIndex, Milliseconds, Place } from '../../rules/numbers.ts';

/** One of the two other places of a party, as its owner counts them. */
export interface Slot {
  state: MemberState;
  player: number;
  /** Of an invitation. */
  invitedAt: Milliseconds;
}

/** `withdrawn` for somebody who had left the queue when the question came. */
export type CheckAnswer = 'ready' | 'refused' | 'withdrawn';

/** Everybody who is asked before a match begins, and what they said. */
export interface ReadyCheck {
  answers: Map<number, CheckAnswer | undefined>;
  mode: number;
  keeperHelp: boolean;
  askedAt: Milliseconds;
  /** All have answered, or their time is up. */
  end: () => void;
}

/** What somebody does with others: party, invitations and queues. The server forgets it when it ends. */
export interface Standing {
  slots: [Slot, Slot];
  /** The places of the match queue, and since when. */
  queues: { place: Place; since: Milliseconds }[];
  /** The queues that led into the last match, until the player chooses others. */
  lastQueues: Place[];
  /** Floors on which the player helps against Dungeon Keepers. */
  helpQueues: FloorIndex[];
  check?: ReadyCheck | undefined;
  /** Ready checks refused in a row. */
  refusals: number;
  /** Somebody who was challenged to a friendly match. */
  challenge?: { player: number; at: Milliseconds } | undefined;
  /** What a villager has seen of the others' queues. */
  followed?: string;
  /** Called when a player whose connection was lost is back. */
  stay?: (() => void) | undefined;
}

export const freeSlot = (): Slot => ({ state: MemberState.free, player: 0, invitedAt: 0 });

const newStanding = (): Standing => ({
  slots: [freeSlot(), freeSlot()],
  queues: [],
  lastQueues: [],
  helpQueues: [],
  refusals: 0,
});

export class Standings {
  private readonly byPlayer = new Map<number, Standing>();
  /** Takes back the next look at those who wait. */
  stopLooking = (): void => {};

  of = (player: number): Standing => {
    const standing = this.byPlayer.get(player) ?? newStanding();
    this.byPlayer.set(player, standing);
    return standing;
  };

  /** Whoever has had to do with others lately. */
  all = (): [player: number, Standing][] => [...this.byPlayer];

  forget = (player: number): void => {
    this.byPlayer.delete(player);
  };

  companionsOf = (player: number): number[] =>
    (this.byPlayer.get(player)?.slots ?? []).flatMap(({ state, player }) =>
      state === MemberState.member ? [player] : [],
    );

  /** Those who have invited a player and wait for an answer. */
  invitersOf = (player: number): { inviter: number; at: Milliseconds }[] =>
    this.all().flatMap(([inviter, { slots }]) =>
      slots.flatMap((slot) =>
        slot.state === MemberState.invited && slot.player === player ? [{ inviter, at: slot.invitedAt }] : [],
      ),
    );

  /** Those who have challenged a player to a friendly match. */
  challengersOf = (player: number): { challenger: number; at: Milliseconds }[] =>
    this.all().flatMap(([challenger, { challenge }]) =>
      challenge?.player === player ? [{ challenger, at: challenge.at }] : [],
    );

  isQueuedAt = (player: number, place: Place): boolean =>
    this.byPlayer.get(player)?.queues.some((queue) => queue.place === place) ?? false;

  isQueued = (player: number): boolean => {
    const standing = this.byPlayer.get(player);
    return standing !== undefined && standing.queues.length + standing.helpQueues.length > 0;
  };
}
