import { expect, it } from 'vitest';
import { ARENA, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { type Group, nextPairing } from './matchmaking.ts';

/** Somebody at floor 3 since second 0, unless told otherwise. */
const group = (players: number[], { place = 2, since = 0 } = {}): Group => ({ players, place, since: since * 1000 });

it.each([
  ['nobody', [], 0, undefined],
  ['one alone, who waits', [group([1])], 19, undefined],
  ['one alone, who has waited', [group([1])], 20, { place: 2, teams: [[1]], takesVillagers: true }],
  ['a party of two, as it is', [group([1]), group([2, 3])], 0, { place: 2, teams: [[2, 3]], takesVillagers: false }],
  [
    'the three who wait longest',
    [group([1], { since: 4 }), group([2]), group([3]), group([4], { since: 2 })],
    5,
    { place: 2, teams: [[2, 3, 4]], takesVillagers: true },
  ],
  [
    'two alone after the first one’s time',
    [group([1], { since: 15 }), group([2])],
    20,
    { place: 2, teams: [[2, 1]], takesVillagers: true },
  ],
  [
    'players at different places',
    [group([1]), group([2], { place: 3 }), group([3], { place: GRAND_DUNGEON })],
    10,
    undefined,
  ],
  ['a party in the arena, whose opponents may still come', [group([1, 2, 3], { place: ARENA })], 19, undefined],
  [
    'two parties against each other',
    [group([1, 2, 3], { place: ARENA }), group([4, 5, 6], { place: ARENA, since: 9 })],
    9,
    {
      place: ARENA,
      teams: [
        [1, 2, 3],
        [4, 5, 6],
      ],
      takesVillagers: true,
    },
  ],
  [
    'a party and others in the arena, where nobody is parted',
    [
      group([1], { place: ARENA }),
      group([2, 3], { place: ARENA }),
      group([4, 5], { place: ARENA }),
      group([6], { place: ARENA }),
    ],
    20,
    {
      place: ARENA,
      teams: [
        [1, 4, 5],
        [2, 3, 6],
      ],
      takesVillagers: true,
    },
  ],
])('brings together %s', (_name, groups, now, pairing) => {
  expect(nextPairing(groups, now * 1000)).toEqual(pairing);
});
