/*
 * Checks what players may build in the dungeon maker, on a few monsters whose numbers are their
 * places in the list. A helper makes a player with set 1 filled as wished, and the tests follow a
 * set's way: what a room is offered, how rooms change when a monster moves, and whether the set is
 * kept, published and collected.
 */
import { describe, expect, it } from 'vitest';
import type { MonsterRecord } from '../../protocol/catalogues/records.ts';
import { CollectStatus, PublishStatus, SaveSetStatus } from '../../protocol/messages/maker.ts';
import { newCharacterValues } from '../newPlayer.ts';
import { HOUR } from '../numbers.ts';
import { collectStatus, monstersForRoom, publish, ratingsOfRooms, saveSet, withMonster } from './sets.ts';

const monster = (floor: number, boss = false, damage = 1) =>
  ({ floor, boss, ratings: { damage, sustain: 1, debuff: 0 } }) as MonsterRecord;
/** 1 to 3 and the boss 4 live on the first floor, 5 and the boss 6 on the third, 7 and the boss 8 on the seventh. */
const monsters = [
  monster(8),
  ...[monster(1), monster(1), monster(1, false, 4), monster(1, true)],
  ...[monster(3), monster(3, true), monster(7), monster(7, true)],
];

/**
 * Ten rooms, the rest of them empty. Monster 0 has the highest floor of all, so counting an empty
 * room as a monster would give the wrong floor.
 */
const rooms = (...filled: number[]) => [...filled, ...Array(10 - filled.length).fill(0)];
/**
 * Everything is captured but monster 2, and unless asked for, the set is empty and nothing is
 * published.
 */
const player = ({ filled = rooms(), beastMaster = false, published = 0 }) => {
  const { published: none, sets } = newCharacterValues.pmdMaker();
  return {
    bestiaryData: monsters.map((_, number) => ({ seen: 1, killed: 1, captured: number !== 2 })),
    purchaseData: { beastMaster } as never,
    pmdMaker: {
      published: { ...none, set: published },
      sets: sets.with(1, { rooms: filled, extra: 1 }),
    },
  };
};

describe('for a room there are', () => {
  // Within a floor, higher numbers come first. Room 3 is the boss's on the first floor, and boss 4
  // isn't offered again while it stands there, unlike monster 1 in its own room. With 5 in the
  // set, the third floor is its own.
  it.each([
    ['the first floor’s captured monsters first, then others', {}, 0, [3, 1, 5, 7]],
    ['the one that stands there, and none of the other rooms', { filled: rooms(1, 3) }, 0, [1, 5, 7]],
    [
      'for beast masters those that stand in one other room',
      { filled: rooms(1, 1, 3), beastMaster: true },
      2,
      [3, 5, 7],
    ],
    ['bosses that stand nowhere, for the last one', { filled: rooms(1, 0, 0, 4) }, 3, [6, 8]],
    ['those of the set’s floor, whichever it is', { filled: rooms(5) }, 1, [3, 1, 7]],
  ])('%s', (_, maker, room, found) => {
    expect(monstersForRoom(player(maker), { set: 1, room }, monsters)).toEqual(found);
  });
});

// Boss 8 is put in room 4 but goes to room 5, the boss's on its floor. Monster 1 is put in room 3,
// the boss's on the first floor, and goes to room 2.
it.each([
  ['moves in', rooms(1), 1, 3, rooms(1, 3)],
  ['moves out', rooms(1, 3), 0, 0, rooms(0, 3)],
  ['of another floor stays alone', rooms(1, 3, 0, 4), 1, 5, rooms(0, 5)],
  ['is a boss of a longer floor', rooms(5, 0, 0, 0, 6), 4, 8, rooms(0, 0, 0, 0, 0, 8)],
  ['would stand in the boss’s room of a shorter floor', rooms(7, 0, 0, 0, 7), 3, 1, rooms(0, 0, 1)],
])('a monster that %s', (_, before, room, monster, after) => {
  expect(withMonster(before, { room, monster }, monsters)).toEqual(after);
});

describe('a set', () => {
  // Capture is checked before the places, so number 99 is turned away before its record is read.
  // In the last row boss 4 stands rightly in room 3, and monster 1 behind it fails.
  it.each([
    ['with a monster that nobody has captured', { set: 1, rooms: rooms(2) }, {}, SaveSetStatus.notCaptured],
    ['with a monster that there isn’t', { set: 1, rooms: rooms(99) }, {}, SaveSetStatus.notCaptured],
    ['that is out', { set: 1, rooms: rooms(1) }, { published: 1 }, SaveSetStatus.published],
    ['of a beast master', { set: 2, rooms: rooms(1) }, {}, SaveSetStatus.refused],
    ['with a monster twice', { set: 1, rooms: rooms(1, 1) }, {}, SaveSetStatus.refused],
    ['with a monster three times', { set: 1, rooms: rooms(1, 1, 1) }, { beastMaster: true }, SaveSetStatus.refused],
    ['of two floors', { set: 1, rooms: rooms(1, 5) }, {}, SaveSetStatus.refused],
    ['with a boss at the door', { set: 1, rooms: rooms(4) }, {}, SaveSetStatus.refused],
    ['with somebody in the boss’s room', { set: 1, rooms: rooms(0, 0, 0, 1) }, {}, SaveSetStatus.refused],
    ['with somebody behind the boss', { set: 1, rooms: rooms(0, 0, 0, 4, 1) }, {}, SaveSetStatus.refused],
  ])('%s isn’t kept', (_, set, maker, status) => {
    expect(saveSet(player(maker), { ...set, extra: 1 }, monsters)).toBe(status);
  });

  it('is kept with what it holds, also twice for a beast master', () => {
    const kept = saveSet(player({ beastMaster: true }), { set: 6, rooms: rooms(1, 1, 3, 4), extra: 9 }, monsters);
    expect(kept).toMatchObject({ pmdMaker: { sets: { 6: { rooms: rooms(1, 1, 3, 4), extra: 9 } } } });
  });

  it('is as dangerous as its monsters on average', () => {
    // (1 + 4) / 2 is rounded down to 2. Without monsters, the sum of 0 is divided by 1 instead of
    // 0.
    expect(ratingsOfRooms(rooms(1, 3), monsters)).toEqual({ damage: 2, sustain: 1, debuff: 0 });
    expect(ratingsOfRooms(rooms(), monsters)).toEqual({ damage: 0, sustain: 0, debuff: 0 });
  });
});

it('a dungeon is published when every room is full, and only one at a time', () => {
  const wish = { set: 1, now: 5_500, luck: 7 };
  expect(publish(player({ filled: rooms(1, 0, 3, 4) }), wish, monsters)).toBe(PublishStatus.roomsEmpty);
  // The rooms are empty here as well, but the dungeon that is out is noticed first.
  expect(publish(player({ published: 2 }), wish, monsters)).toBe(PublishStatus.onlyOne);
  expect(publish(player({}), { ...wish, set: 2 }, monsters)).toBe(PublishStatus.refused);
  // Publishing asks only whether open rooms are filled; who may stand where is up to saveSet. The
  // six rooms behind the boss don't count, and 5500 is cut to whole seconds.
  expect(publish(player({ filled: rooms(1, 1, 3, 4) }), wish, monsters)).toMatchObject({
    pmdMaker: { published: { set: 1, at: 5_000, bonus: 200, loot: 0 } },
  });
});

it('it can be collected after six hours, or when hardly any bonus is left', () => {
  const published = { ...newCharacterValues.pmdMaker().published, set: 1, at: 0, bonus: 50 };
  const { collected, tooEarly, noDungeon } = CollectStatus;
  // Six hours sharp are enough. A bonus of 50 isn't low enough yet, but 49 is, even after a
  // millisecond.
  expect(
    [
      [published, 6 * HOUR - 1],
      [published, 6 * HOUR],
      [{ ...published, bonus: 49 }, 1],
      [{ ...published, set: 0 }, 6 * HOUR],
    ].map(([dungeon, now]) => collectStatus(dungeon as typeof published, now as number)),
  ).toEqual([tooEarly, collected, collected, noDungeon]);
});
