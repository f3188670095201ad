/*
 * Compares the lookups of `Standings` with a plain search through all players after each of 3,000
 * random steps. Every step alters one player through `change`, `fill` or `forget`, then asks all
 * four lookups about one key. The expected answer comes from `of`, so an index entry left behind
 * or missed shows up as a difference.
 */
import { expect, it } from 'vitest';
import { MemberState } from '../../rules/enumerations.ts';
import { Chance } from '../chance.ts';
import { freeSlot, type ReadyCheck, type Standing, Standings } from './standing.ts';

/**
 * The lookups by place depend only on whether there is a check, so one empty one serves all
 * players.
 */
const check: ReadyCheck = {
  answers: new Map(),
  mode: 0,
  place: 0,
  keeperHelp: false,
  askedAt: 0,
  end: () => undefined,
};
const players = Array.from({ length: 20 }, (_, player) => player);

it('finds whoever waits, helps, invites or challenges, whatever has changed', () => {
  const { whole, pick } = new Chance(3);
  const standings = new Standings();
  const some = (most: number) => [...new Set(Array.from({ length: whole(0, 3) }, () => whole(0, most)))];
  const changes: (() => Partial<Standing>)[] = [
    () => ({ queues: some(5).map((place) => ({ place, since: whole(0, 9) })) }),
    () => ({ helpQueues: some(5) }),
    () => ({ check: pick([check, undefined]) }),
    () => ({ challenge: pick([{ player: pick(players), at: 0 }, undefined]) }),
  ];
  const placesIn = ({ queues }: Standing) => queues.map(({ place }) => place);
  for (let step = 0; step < 3_000; step++) {
    const player = pick(players);
    // This must come first, as multiples of 50 are multiples of 5 too. Of 50 steps, one forgets,
    // nine fill a slot and forty change something else.
    if (step % 50 === 0) standings.forget(player);
    else if (step % 5 > 0) standings.change(player, pick(changes)());
    else {
      const state = pick([MemberState.free, MemberState.invited, MemberState.member]);
      standings.fill(player, whole(0, 1), { ...freeSlot(), state, player: pick(players) });
    }

    const key = whole(0, 5);
    const those = (are: (standing: Standing) => boolean) => players.filter((one) => are(standings.of(one)));
    // The index gives players in order of insertion, the search by number.
    const sorted = (found: number[]) => found.toSorted((one, other) => one - other);
    expect(sorted(standings.whoever('waitsAt', key))).toEqual(
      those((one) => !one.check && placesIn(one).includes(key)),
    );
    expect(sorted(standings.whoever('helpsAt', key))).toEqual(
      those((one) => !one.check && one.helpQueues.includes(key)),
    );
    expect(sorted(standings.challengersOf(key).map(({ challenger }) => challenger))).toEqual(
      those(({ challenge }) => challenge?.player === key),
    );
    // An owner may have invited the same player in both slots and is then listed twice.
    expect(sorted([...new Set(standings.invitersOf(key).map(({ inviter }) => inviter))])).toEqual(
      those(({ slots }) => slots.some(({ state, player }) => state === MemberState.invited && player === key)),
    );
  }
});
