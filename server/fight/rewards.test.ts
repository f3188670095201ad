/*
 * Checks what fights bring in and whom adventurers meet: payouts into a character's bags and
 * levels, loot, the Fight Score and the monsters in rooms. The payout tests sign a player up on a
 * test server and change the character directly before paying, while the others call plain
 * functions. Where luck is involved, a Chance made from a fixed number is drawn from many times,
 * and shares are compared with some tolerance.
 */
import { describe, expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { monsters } from '../../content/monsters.ts';
import { Events } from '../../protocol/catalogues/records.ts';
import { Chance } from '../chance.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { progressAfter, progressPercent } from './experience.ts';
import { lootOf, lootTogether } from './loot.ts';
import { payOut } from './payOut.ts';
import { type Encounter, enterRoom, keeperOf, monsterNumbered, roomCountOf } from './rooms.ts';
import { scoreOf } from './score.ts';

/**
 * Spread into each payout, so that a test names only what it is about.
 */
const nothing = { experience: 0, coins: 0, resources: [], equipment: [] };

it('pays what fits into the bags, and tells of pieces that are owned already', async () => {
  const server = await startTestServer();
  const { character } = await TestPlayer.signUp(server, 'Ana');
  const asker = { game: server.game, account: server.game.accountOf(character.player)!, character };
  // Ten below 1,000,000,000, so only 10 of the 25 coins are paid.
  character.basicData.coins = 999_999_990;
  character.resourceData[3] = { count: 80, seen: true };
  // Already full, so resource 4 has to be absent from the result. Resource 3 has room for 20 of
  // its 30.
  character.resourceData[4] = { count: 100, seen: true };
  character.equipData[7] = { shownLevel: 3, isNew: false };
  character.dungEquipSet[1]![4] = { item: 8, level: 0 };
  const equipment = [
    { item: 7, level: 1 },
    { item: 8, level: 2 },
  ];
  const resources = [3, 4].map((resource) => ({ resource, count: 30 }));
  // Extra fields are allowed here, but arrays must match in length, so an entry for the full
  // resource would fail. Both pieces are told of, although the first brings nothing better.
  expect(payOut(asker, { ...nothing, coins: 25, resources, equipment })).toMatchObject({
    coins: 10,
    resources: [{ resource: 3, count: 20 }],
    equipment,
  });
  // The shown level is one above the piece's own. Item 7 comes with level 1, which would show as
  // 2, and keeps its 3; item 8 comes with level 2 and gets 3.
  expect([7, 8].map((item) => character.equipData[item]!.shownLevel)).toEqual([3, 3]);
  // The copy in the equipment set rises along with the collection.
  expect(character.dungEquipSet[1]![4]).toEqual({ item: 8, level: 2 });
});

it('brings everything that comes with the levels, up to the last one', async () => {
  const server = await startTestServer();
  const { character } = await TestPlayer.signUp(server, 'Ana');
  const asker = { game: server.game, account: server.game.accountOf(character.player)!, character };
  character.basicData.level = 9;
  const { level, levelProgress } = payOut(asker, { ...nothing, experience: 900 });
  // The new level is taken from the payout itself and only has to be above 9, so the test doesn't
  // hang on the exact experience that a level needs.
  expect([level > 9, character.minigameFree.attempts, character.basicData]).toEqual([
    true,
    2,
    expect.objectContaining({ level, levelProgress }),
  ]);
  payOut(asker, { ...nothing, experience: 10_000_000 });
  // At level 100 further experience is neither kept nor reported as gained.
  expect(payOut(asker, { ...nothing, experience: 500 })).toMatchObject({ level: 100, levelProgress: 0, experience: 0 });
  expect(asker.account.purchaseData.unlinkedShards).toBe(100);
});

it('experience that doesn’t reach the next level is kept', () => {
  // Forty steps of 7 make 280, so nothing may be lost between small gains compared with a single
  // large one.
  const steps = Array.from({ length: 40 }).reduce<{ level: number; experience: number }>(
    (progress) => progressAfter(progress, 7),
    { level: 3, experience: 0 },
  );
  expect(steps).toEqual(progressAfter({ level: 3, experience: 0 }, 280));
  expect(progressPercent(steps)).toBeLessThan(100);
});

it('loot comes from the monster that was beaten, in the shares that its table tells', () => {
  const chance = new Chance(4);
  const loots = Array.from({ length: 2000 }, () => lootOf({ monster: 4, level: 8 }, chance));
  const share = (resource: number) =>
    loots.filter(({ resources }) => resources.some((drop) => drop.resource === resource)).length / loots.length;
  // A trophy and a Portal Pebble, which is rare.
  expect([share(4), share(12)]).toEqual([1, expect.closeTo(0.35, 1)]);
  const levels = new Set(loots.flatMap(({ equipment }) => equipment.map(({ level }) => level)));
  // All five levels have to turn up, and none besides. Sorting as text is fine for single digits.
  expect([...levels].sort()).toEqual([0, 1, 2, 3, 4]);
});

it.each([2, 2.5, 3])('%d times the loot is so much more of everything, but teaches no more', (factor) => {
  const chance = new Chance(4);
  const find = (times?: number) => {
    // The event is given only to reach the last parameter. Without times, lootOf uses its own
    // default.
    const loots = Array.from({ length: 10_000 }, () => lootOf({ monster: 4, level: 8 }, chance, Events.none, times));
    const { experience, coins, resources, equipment } = lootTogether(...loots);
    const countOf = (wanted: number) => resources.find(({ resource }) => resource === wanted)!.count;
    // The trophy always drops.
    return { experience, found: [coins, countOf(4), countOf(12), equipment.length] };
  };
  // Both draw from the same Chance one after the other, so they see different luck and their finds
  // can only be compared roughly.
  const [usual, more] = [find(), find(factor)];
  expect(more.experience).toBe(usual.experience);
  // Twice 3,500 pebbles at a factor of 2 gives 7,000 / 3,500 / 2 = 1, and less than 0.05 away from
  // that passes.
  for (const [thing, count] of more.found.entries()) expect(count / usual.found[thing]! / factor).toBeCloseTo(1, 1);
});

it('pieces of an event drop only while it runs', () => {
  const scarecrow = monsters.find(({ name }) => name === 'Singed Scarecrow')!;
  const chance = new Chance(4);
  const dropped = (running?: Events) => {
    const loots = Array.from({ length: 300 }, () => lootOf({ monster: scarecrow.number, level: 5 }, chance, running));
    return new Set(loots.flatMap(({ equipment }) => equipment.map(({ item }) => catalogues.equipment[item]!.name)));
  };
  expect(
    [dropped(), dropped(Events.easter), dropped(Events.halloween)].map((names) => names.has('Grinning Gourd')),
  ).toEqual([false, false, true]);
  // The exact list shows that nothing of an event slips in, and that 300 tries are enough for both
  // everyday pieces to appear.
  expect([...dropped()].sort()).toEqual(["Scarecrow's Lantern", 'Singed Straw Hat']);
});

describe('the Fight Score', () => {
  // Each case changes this on one or both sides, so the two fights differ in a single thing. The
  // empty object in the last case stands for this fight unchanged.
  const usual = { rank: 'ordinary', monsterLevel: 5, heroLevel: 5, turns: 4, lost: 0.2, bursts: 0 } as const;
  const cases = [
    ['quick', { turns: 2 }, { turns: 8 }],
    ['unhurt', { lost: 0 }, { lost: 0.5 }],
    ['with bursts', { bursts: 2 }, { bursts: 0 }],
    ['against somebody stronger', { monsterLevel: 6 }, { monsterLevel: 3 }],
    ['against a boss', { rank: 'boss' }, {}],
  ] as const;
  it.each(cases)('is higher for a fight %s', (_, better, worse) => {
    expect(scoreOf({ ...usual, ...better })).toBeGreaterThan(scoreOf({ ...usual, ...worse }));
  });
});

it('rooms hold monsters of their floor and dungeon that grow stronger up to the boss', () => {
  const chance = new Chance(2);
  for (let floor = 0; floor < 8; floor++) {
    for (const dungeon of [1, 2]) {
      const place = { dungeon, floor };
      const encounters: Encounter[] = [];
      for (let room = 1; room <= roomCountOf(floor); room++) {
        // Each room is told the monster before it. Monsters count from 1, so the 0 for the first
        // room rules nobody out.
        encounters.push(enterRoom(place, room, encounters.at(-1)?.monster ?? 0, chance));
      }
      const monsters = encounters.map(({ monster }) => monsterNumbered(monster));
      // Places count floors from 0 and monsters from 1, hence the added one.
      expect(monsters.every((monster) => monster.floor === floor + 1 && monster.dungeon === dungeon)).toBe(true);
      // Checks both ways at once: the last room holds a boss, and no earlier one does.
      expect(monsters.map(({ rank }) => rank === 'boss')).toEqual(
        monsters.map((_, room) => room === monsters.length - 1),
      );
      // Past the last room the neighbour is undefined, which equals no number.
      expect(monsters.some(({ number }, room) => number === monsters[room + 1]?.number)).toBe(false);
      const levels = encounters.map(({ level }) => level);
      // Equal levels may follow each other. An ordinary room may add one level by luck, and even
      // then no later room may be lower.
      expect(levels).toEqual(levels.toSorted((one, other) => one - other));
    }
    // Exactly one of the two dungeons on each floor has a keeper.
    expect([1, 2].filter((dungeon) => keeperOf({ dungeon, floor }))).toHaveLength(1);
  }
});
