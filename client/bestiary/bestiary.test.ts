/*
 * Tests how the bestiary fetches a monster's counts, turns sightings into knowledge and lists
 * monsters. Each test starts with a small catalogue and a fresh fake game. The store is filled
 * directly, then the real functions run and their results, or the requests that reached the fake
 * server, are compared. The first test moves the fake clock by hand, because asking again depends
 * on elapsed time.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type FloorNumber, MonsterKind } from '../../protocol/catalogues/records.ts';
import { fetchMonsterCounts } from '../../protocol/messages/bestiary.ts';
import { overlays } from '../app/overlays.ts';
import { monsterAt, replaceCatalogue } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { openBestiaryEntry } from './bestiaryEntry.ts';
import { bestiaryModel, CaptureFilter, filterMonsters } from './bestiaryModel.ts';
import { knowledgeOf, knownOf } from './monsterKnowledge.ts';

let server: FakeServer;
beforeEach(async () => {
  // Place 0 is no monster, so 1 is an ordinary one and 2 a boss. The table of cases below relies
  // on that.
  replaceCatalogue('monsters', [monsterAt(-1), monsterAt(-1), { ...monsterAt(-1), boss: true }]);
  server = await startFakeGame();
});

it("asks for a monster's counts once in five minutes, and again when no answer came", async () => {
  const open = async (monster: number) => {
    openBestiaryEntry(monster);
    await vi.advanceTimersByTimeAsync(100);
    return server.received(fetchMonsterCounts.request).length;
  };
  // The connection drops in place of an answer, and the request arrives a second time within the
  // 100 ms. That is why one opening counts two.
  server.answer(fetchMonsterCounts, () => {
    server.drop();
    return null;
  });
  expect(await open(1)).toBe(2);
  server.answer(fetchMonsterCounts, { captured: true, seen: 30, killed: 12 });
  expect(await open(1)).toBe(3);
  expect(dataStore.read('bestiaryData')[1]).toEqual({ captured: true, seen: 30, killed: 12 });
  expect(await open(1)).toBe(3);
  // One millisecond more than five minutes since the answered request.
  vi.advanceTimersByTime(300_001);
  expect(await open(1)).toBe(4);
  overlays.put(0, undefined);
  // With three records the highest monster is 2, so 3 must neither send a request nor fill the
  // slot emptied just before.
  expect(await open(3)).toBe(4);
  expect(overlays.slots[0]).toBeUndefined();
});

/**
 * Slot 0 is the character being played and slot 1 another on the same device. Only slot 0 can have
 * captured anything.
 */
const know = (seen: number, captured: boolean, seenByAnother: number) =>
  Promise.all(
    [seen, seenByAnother].map((seen, slot) => {
      const row = { seen, killed: 0, captured: captured && slot === 0 };
      return dataStore.setInSlot(slot, 'bestiaryData', [row, row, row]);
    }),
  );

// 5 sightings of a captured monster are 5 / 10, and half of 3 things rounds down to 1. For a
// captured boss 5 are enough, so all 3 are known.
it.each([
  { monster: 1, seen: 0, captured: false, another: 40, list: [1, 2, 3], known: 0, more: true },
  { monster: 1, seen: 1, captured: false, another: 40, list: [1, 2, 3], known: 3, more: false },
  { monster: 1, seen: 5, captured: false, another: 0, list: [1, 2, 3], known: 0, more: true },
  { monster: 1, seen: 5, captured: true, another: 0, list: [1, 2, 3], known: 1, more: true },
  { monster: 2, seen: 5, captured: true, another: 0, list: [1, 2, 3], known: 3, more: false },
  { monster: 1, seen: 19, captured: false, another: 0, list: [], known: 0, more: true },
  { monster: 1, seen: 20, captured: false, another: 0, list: [], known: 0, more: false },
])(
  '$monster seen $seen times, captured $captured: $known of $list',
  async ({ monster, seen, captured, another, list, known, more }) => {
    await know(seen, captured, another);
    const found = knownOf(list, knowledgeOf(monster));
    expect([found.known.length, found.more]).toEqual([known, more]);
  },
);

it.each([
  ['open floors, the highest and its bosses first', {}, [4, 3, 2, 1]],
  ['a floor', { floorFilter: 1 as const }, [2, 1]],
  ['bosses', { bossesOnly: true }, [4, 2]],
  ['what is captured', { captureFilter: CaptureFilter.captured }, [1]],
  ['what is still to capture', { captureFilter: CaptureFilter.missing }, [4, 3, 2]],
])('the bestiary lists %s', async (_, choice, listed) => {
  const monster = (floor: FloorNumber, boss = false, more = {}) => ({ ...monsterAt(-1), floor, boss, ...more });
  const unlisted = { kind: MonsterKind.unlisted };
  // Monsters 1 to 4 lie on floors 1 and 2, with 2 and 4 as bosses. Monster 5 is on floor 3, which
  // level 15 hasn't opened; 6 is hidden and 7 unlisted.
  replaceCatalogue('monsters', [
    monster(1),
    ...[monster(1), monster(1, true), monster(2), monster(2, true), monster(3)],
    ...[monster(1, false, { hidden: true }), monster(1, false, unlisted)],
  ]);
  await dataStore.update('basicData', (data) => ({ ...data, level: 15 }));
  // There are rows for 0 and 1 alone. Monsters without a row count as not captured.
  await dataStore.set(
    'bestiaryData',
    [0, 1].map((captured) => ({ seen: 1, killed: 0, captured: captured > 0 })),
  );
  filterMonsters({ floorFilter: 0, captureFilter: CaptureFilter.all, bossesOnly: false, ...choice });
  expect(bestiaryModel.monsters).toEqual(listed);
});
