/*
 * Feeds tables of made-up groups to nextPairing and evenTeams and compares what comes out. Both
 * work on their arguments alone, so the tests need neither a server nor a clock: the time and the
 * number of idle villagers are handed in. Groups are described in seconds and turned into the
 * milliseconds that the code under test counts in. Neither table checks the order in which players
 * are returned, just who is together, and for pairings the place and how many villagers fill up.
 */
import { expect, it } from 'vitest';
import { ARENA, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { evenTeams, type Group, nextPairing, playersIn } from './matchmaking.ts';

/** Somebody at floor 3 since second 0, unless told otherwise. */
const group = (players: number[], { place = 2, since = 0, rank = 0 } = {}): Group => ({
  players,
  place,
  since: since * 1000,
  rank,
});
/**
 * The rank comes before the time here: inArena([4, 5, 6], 0, 9) has rank 0 and waits since second
 * 9.
 */
const inArena = (players: number[], rank = 0, since = 0): Group => group(players, { place: ARENA, rank, since });
/**
 * A player's number is the position of their rank: singles(0, 50) makes player 0 with rank 0 and
 * player 1 with rank 50, both waiting since second 0.
 */
const singles = (...ranks: number[]): Group[] => ranks.map((rank, player) => inArena([player], rank));

/** Whose turn it is, and how many villagers come along. */
type Expected = [place: number, players: number[], villagers: number] | undefined;

// A row holds its name, the groups, the present second, what is expected, and how many villagers
// have time, 9 if left out. Rows in pairs stand just before and at a limit: 19 and 20 seconds for
// villagers, 299 and 300 for opponents of whatever rank. With singles(0, 50, 100, 151, 200, 310)
// at second 20, the player of rank 0 reaches no further than 150. Players 0, 1 and 2 go, and three
// villagers make it six.
it.each<[string, Group[], number, Expected, number?]>([
  ['nobody', [], 0, undefined],
  ['one alone, who waits', [group([1])], 19, undefined],
  ['one alone, who has waited', [group([1])], 20, [2, [1], 2]],
  ['one alone while too few villagers have time', [group([1])], 20, undefined, 1],
  ['a party of two, as it is', [group([1]), group([2, 3])], 0, [2, [2, 3], 0], 0],
  [
    'the three who wait longest',
    [group([1], { since: 4 }), group([2]), group([3]), group([4], { since: 2 })],
    5,
    [2, [2, 3, 4], 0],
  ],
  ['two alone after the first one’s time', [group([1], { since: 15 }), group([2])], 20, [2, [2, 1], 1]],
  [
    'players at different places',
    [group([1]), group([2], { place: 3 }), group([3], { place: GRAND_DUNGEON })],
    10,
    undefined,
  ],
  [
    'those for whom there are enough villagers, though somebody else waits longer',
    [inArena([1]), group([2], { since: 1 })],
    30,
    [2, [2], 2],
    4,
  ],
  ['a party in the arena, whose opponents may still come', [inArena([1, 2, 3])], 19, undefined],
  ['two parties against each other', [inArena([1, 2, 3]), inArena([4, 5, 6], 0, 9)], 9, [ARENA, [1, 2, 3, 4, 5, 6], 0]],
  [
    'two parties in the arena, though somebody alone has waited longer',
    [inArena([1]), inArena([2, 3, 4], 0, 1), inArena([5, 6, 7], 0, 2)],
    9,
    [ARENA, [2, 3, 4, 5, 6, 7], 0],
  ],
  [
    'the nearest in the arena when larger parties don’t make a full match either',
    [inArena([1, 2]), inArena([3, 4], 10), inArena([5, 6, 7], 100)],
    20,
    [ARENA, [1, 2, 3, 4], 2],
  ],
  [
    'a party and others in the arena, where nobody is parted',
    [inArena([1]), inArena([2, 3]), inArena([4, 5]), inArena([6, 7]), inArena([8])],
    0,
    [ARENA, [1, 2, 3, 4, 5, 8], 0],
  ],
  [
    'people alone in the arena, however many parties of two are nearer',
    [
      inArena([1]),
      inArena([2], 100),
      ...Array.from({ length: 30 }, (_, at) => inArena([10 + 2 * at, 11 + 2 * at], 1 + at)),
    ],
    0,
    [ARENA, [1, 2, 10, 11, 12, 13], 0],
  ],
  [
    'those who wait longest among equals in the arena',
    [inArena([1]), ...[2, 3, 4, 5, 6].map((player) => inArena([player], 0, player)), inArena([7, 8], 0, 1)],
    9,
    [ARENA, [1, 2, 3, 4, 7, 8], 0],
  ],
  ['nobody in the arena with those who are far off', singles(0, 50, 100, 151, 200, 310), 19, undefined],
  ['those who are near after the first one’s time', singles(0, 50, 100, 151, 200, 310), 20, [ARENA, [0, 1, 2], 3]],
  [
    'the nearest in the arena',
    [inArena([8], 300), ...singles(299, 200, 290, 310, 280, 320, 400).map((one) => ({ ...one, since: 1 }))],
    0,
    [ARENA, [8, 0, 2, 3, 4, 5], 0],
  ],
  ['those around somebody in the middle', singles(0, 240, 100, 110, 380, 120, 230), 0, [ARENA, [3, 5, 2, 0, 6, 1], 0]],
  ['nobody far off, though villagers have no time', singles(0, 200, 200, 200, 400, 600), 299, undefined, 0],
  [
    'anybody who has waited very long for them',
    singles(0, 200, 200, 200, 400, 600),
    300,
    [ARENA, [0, 1, 2, 3, 4, 5], 0],
    0,
  ],
])('brings together %s', (_name, groups, now, expected, villagers = 9) => {
  const pairing = nextPairing(groups, now * 1000, () => villagers);
  const players = pairing && playersIn(pairing.groups);
  // Without a comparison, numbers would be sorted as text, and 10 would come before 2. toSorted
  // leaves the groups of the table as they are.
  const sorted = (some: number[]) => some.toSorted((one, other) => one - other);
  // Size less live players is the number of villagers needed. When no pairing is due, both sides
  // are undefined.
  expect(pairing && [pairing.place, sorted(players!), pairing.size - players!.length]).toEqual(
    expected && [expected[0], sorted(expected[1]), expected[2]],
  );
});

// One of the two teams is given, the other follows from it. Ranks 600, 400, 300, 200, 100 and 0
// add up to 1600, and players 0, 3 and 5 have 600 + 200 + 0 = 800, exactly half. In the last row
// each side gets two villagers, and 300 + 0 + 0 equals 100 + 100 + 100.
it.each<[string, Group[], number[], Group[]?]>([
  ['players', singles(600, 400, 300, 200, 100, 0), [0, 3, 5]],
  [
    'a party and others',
    [
      inArena([1, 2], 300),
      inArena([3], 0),
      ...singles(200, 290, 310).map((one, at) => ({ ...one, players: [4 + at] })),
    ],
    [1, 2, 3],
  ],
  ['two parties', [inArena([1, 2], 300), inArena([3, 4], 0), inArena([5], 0), inArena([6], 300)], [1, 2, 5]],
  ['two who meet among villagers', [inArena([7], 300), inArena([8], 100)], [0, 1, 7], singles(0, 0, 100, 100)],
])('makes teams of like strength of %s', (_name, groups, one, villagers: Group[] = []) => {
  // Sorting as text will do here because the players of this table have one digit each.
  const teams = evenTeams(groups, villagers).map((team) => team.toSorted());
  // It doesn't matter which of the two sides the expected team is on.
  expect(teams).toContainEqual(one);
  // Everybody is on one side or the other, and nobody on both.
  expect(teams.flat().toSorted()).toEqual(playersIn([...groups, ...villagers]).toSorted());
});
