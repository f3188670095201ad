/*
 * Compares encoded frames for building, listing and challenging dungeons with literal bytes,
 * without decoding them. Requests put the low byte first and replies the high one, so maker 258 is
 * 2, 1, 0, 0 when a challenge is asked for and 0, 0, 1, 2 in a list.
 */
import { expect, it } from 'vitest';
import {
  collectDungeon,
  enterChallenge,
  listDungeons,
  listFellowDungeons,
  publishSet,
  saveHardcorePick,
  saveMakerSet,
} from './maker.ts';

/**
 * Ten rooms of two bytes make 20: 2, 1 for monster 258, 1 and the 17 zeros of the filled array.
 * The 7 after them is `extra`.
 */
const rooms = [258, 1, 0, 0, 0, 0, 0, 0, 0, 0];
/**
 * Both list replies use it. Its monsters follow a count of 2, and the list of fellows puts the
 * floor number after them.
 */
const dungeon = { maker: 258, set: 2, bonus: 300, monsters: [300, 5] };

it.each([
  ['a set', saveMakerSet.request.encode({ set: 3, rooms, extra: 7 }), [29, 3, 2, 1, 1, ...Array(17).fill(0), 7]],
  ['a pick', saveHardcorePick.request.encode({ floor: 2, skills: [1, 2, 300] }), [30, 2, 3, 1, 0, 2, 0, 44, 1]],
  ['a dungeon to publish', publishSet.request.encode({ place: 5 }), [33, 5]],
  ['coins', collectDungeon.replies[0]!.encode({ status: 0, coins: 258 }), [34, 0, 0, 0, 1, 2]],
  ['no coins yet', collectDungeon.replies[0]!.encode({ status: 3 }), [34, 3]],
  ['a floor with a monster', listDungeons.request.encode({ floor: 2, order: 0, monster: 258 }), [76, 2, 0, 2, 1]],
  ['new ones of fellows', listFellowDungeons.request.encode({ order: 2, monster: 0 }), [83, 2, 0, 0]],
  ['a list', listDungeons.replies[0]!.encode({ dungeons: [dungeon] }), [76, 1, 0, 0, 1, 2, 2, 1, 44, 2, 1, 44, 0, 5]],
  [
    'a list with floors',
    listFellowDungeons.replies[0]!.encode({ dungeons: [{ ...dungeon, floorNumber: 8 }] }),
    [83, 1, 0, 0, 1, 2, 2, 1, 44, 2, 1, 44, 0, 5, 8],
  ],
  ['a challenge', enterChallenge.request.encode({ maker: 258, makerSet: 2, set: 1 }), [41, 2, 1, 0, 0, 2, 1]],
  [
    'an open dungeon',
    enterChallenge.replies[0]!.encode({
      status: 0,
      opened: { rooms: 4, adaptive: 12, heroHp: 300, monster: 258, monsterHp: 2 },
    }),
    [41, 0, 4, 12, 1, 44, 1, 2, 0, 2],
  ],
])('%s', (_, frame, bytes) => {
  expect([...frame]).toEqual(bytes);
});
