import { MemberState } from '../../rules/enumerations.ts';
import type { FloorIndex, Milliseconds, Place } from '../../rules/numbers.ts';
import type { Account } from '../state/account.ts';

/** One of the two other places of a party, as its owner counts them. */
export interface Slot {
  state: MemberState;
  player: number;
  /** Of an invitation. */
  invitedAt: Milliseconds;
}

/**
 * `withdrawn` without a fault of theirs: they may no longer wait there, nobody needs their help any more, or they are in
 * another fight by now.
 */
export type CheckAnswer = 'ready' | 'refused' | 'withdrawn';

/** Everybody who is asked before a match begins, and what they said. */
export interface ReadyCheck {
  answers: Map<number, CheckAnswer | undefined>;
  mode: number;
  /** Where they wait for it. */
  place: Place;
  keeperHelp: boolean;
  askedAt: Milliseconds;
  /** All have answered, or their time is up. */
  end: () => void;
}

/** What somebody does with others: party, invitations and queues. Of this, only parties outlast the server. */
export interface Standing {
  readonly slots: readonly [Slot, Slot];
  /** The places of the match queue, and since when. */
  readonly queues: readonly { place: Place; since: Milliseconds }[];
  /** The queues that led into the last match, until the player chooses others. */
  readonly lastQueues: readonly Place[];
  /** Floors on which the player helps against Dungeon Keepers. */
  readonly helpQueues: readonly FloorIndex[];
  readonly check?: ReadyCheck | undefined;
  /** Somebody who was challenged to a friendly match. */
  readonly challenge?: { player: number; at: Milliseconds } | undefined;
  /** What a villager has seen of the others' queues. */
  readonly followed?: string | undefined;
  /** Since when a villager's party has neither waited nor fought. */
  readonly idleSince?: Milliseconds | undefined;
  /** Called when a player whose connection was lost is back. */
  readonly stay?: (() => void) | undefined;
}

export const freeSlot = (): Slot => ({ state: MemberState.free, player: 0, invitedAt: 0 });

const alone: Standing = {
  slots: [freeSlot(), freeSlot()],
  queues: [],
  lastQueues: [],
  helpQueues: [],
};

/** By what others look for somebody. Nobody has the time to look at everybody who is there. */
const ways = {
  /** Places where a match may take them. */
  waitsAt: ({ queues, check }: Standing): number[] => (check ? [] : queues.map(({ place }) => place)),
  helpsAt: ({ helpQueues, check }: Standing): readonly number[] => (check ? [] : helpQueues),
  hasInvited: ({ slots }: Standing): number[] =>
    slots.flatMap(({ state, player }) => (state === MemberState.invited ? [player] : [])),
  hasChallenged: ({ challenge }: Standing): number[] => (challenge ? [challenge.player] : []),
};
type Way = keyof typeof ways;
const wayNames = Object.keys(ways) as Way[];

export class Standings {
  private readonly byPlayer = new Map<number, Standing>();
  private readonly byWay = new Map<string, Set<number>>();
  /**
   * Ready checks refused in a row, by account, since players may go on as another character. The row that has had no more
   * for the longest time comes first.
   */
  readonly refusals = new Map<Account, { count: number; last: Milliseconds }>();
  /** Something has changed since those who wait were last looked at. */
  hasNews = false;
  /** Takes back the next look at those who wait. */
  stopLooking = (): void => {};

  of = (player: number): Standing => this.byPlayer.get(player) ?? alone;

  change = (player: number, changes: Partial<Standing>): void => {
    const [before, after] = [this.of(player), { ...this.of(player), ...changes }];
    this.byPlayer.set(player, after);
    this.move(player, before, after);
  };

  /** Changes one of the other places of a party, as its owner sees it. */
  fill = (owner: number, place: number, slot: Slot): void => {
    const [first, second] = this.of(owner).slots;
    this.change(owner, { slots: place === 0 ? [slot, second] : [first, slot] });
  };

  forget = (player: number): void => {
    this.move(player, this.of(player), alone);
    this.byPlayer.delete(player);
  };

  private move(player: number, before: Standing, after: Standing): void {
    this.hasNews = true;
    for (const way of wayNames) {
      const [left, taken] = [ways[way](before), ways[way](after)];
      for (const key of taken) {
        const name = `${way} ${key}`;
        this.byWay.set(name, (this.byWay.get(name) ?? new Set()).add(player));
      }
      for (const key of left) {
        if (taken.includes(key)) continue;
        const players = this.byWay.get(`${way} ${key}`);
        players?.delete(player);
        if (players?.size === 0) this.byWay.delete(`${way} ${key}`);
      }
    }
  }

  /** Such as everybody who `waitsAt` a place. */
  whoever = (way: Way, key: number): number[] => [...(this.byWay.get(`${way} ${key}`) ?? [])];

  companionsOf = (player: number): number[] =>
    this.of(player).slots.flatMap(({ state, player }) => (state === MemberState.member ? [player] : []));

  /** Those who have invited a player and wait for an answer. */
  invitersOf = (player: number): { inviter: number; at: Milliseconds }[] =>
    this.whoever('hasInvited', player).flatMap((inviter) =>
      this.of(inviter).slots.flatMap((slot) =>
        slot.state === MemberState.invited && slot.player === player ? [{ inviter, at: slot.invitedAt }] : [],
      ),
    );

  /** Those who have challenged a player to a friendly match. */
  challengersOf = (player: number): { challenger: number; at: Milliseconds }[] =>
    this.whoever('hasChallenged', player).map((challenger) => ({ challenger, at: this.of(challenger).challenge!.at }));

  isQueuedAt = (player: number, place: Place): boolean => this.of(player).queues.some((queue) => queue.place === place);

  isQueued = (player: number): boolean => {
    const { queues, helpQueues } = this.of(player);
    return queues.length + helpQueues.length > 0;
  };
}
