/*
 * Checks what a fight's rewards do to the stored values, that gains made at the same time don't
 * overwrite each other, and which notices a level brings. The tests work on the real store,
 * emptied before each one, with small catalogues in place of the game's. Gains go through
 * `storeTogether`, and the tests compare both what it resolves to and what the store holds
 * afterwards.
 */
import { autorun } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { EquipmentRecord, MonsterRecord } from '../../protocol/catalogues/records.ts';
import type { Rewards } from '../../protocol/records.ts';
import { gainResources } from '../../rules/gains.ts';
import { MAX_COINS } from '../../rules/numbers.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { equipmentAt, monsterAt, replaceCatalogue, resourceAt } from '../catalogue/tables.ts';
import { type FakeServer, startFakeServer } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeTogether } from '../store/draft.ts';
import { valuesIn } from '../store/playerValues.ts';
import { addRewards } from './fightRewards.ts';
import { showLevelUpNotices } from './levelUp.ts';

// `showLevelUpNotices` asks for a review only if there is a store page, so the mock has to name
// one.
vi.mock('../app/support.ts', () => ({ storePage: 'https://store.example', openStoreReview: vi.fn() }));

let server: FakeServer;
beforeEach(async () => {
  server = startFakeServer();
  // Five entries make 4 the highest resource number, which is why resource 9 is dropped in a test
  // below.
  replaceCatalogue('resources', Array(5).fill(resourceAt(-1)));
  replaceCatalogue('equipment', Array<EquipmentRecord>(5).fill({ ...equipmentAt(-1), slotKind: 2 }));
  // Floors 2 and 6 are there for the notices of levels 10 and 50, which look for a monster on the
  // unlocked floor.
  replaceCatalogue(
    'monsters',
    [1, 1, 6, 2].map((floor): MonsterRecord => ({ ...monsterAt(-1), floor: floor as 1 })),
  );
  await dataStore.clearAll();
});
afterEach(() => server.stop());

const setBasics = (values: { level?: number; levelProgress?: number; coins?: number }) =>
  dataStore.update('basicData', (data) => ({ ...data, ...values }));

const rewards = (values: Partial<Rewards>): Rewards => ({
  level: 1,
  levelProgress: 0,
  experience: 0,
  coins: 0,
  resources: [],
  equipment: [],
  ...values,
});
const gain = (values: Partial<Rewards>) => storeTogether((draft) => addRewards(draft, rewards(values)));

describe('rewards', () => {
  // Each row holds the coins before, the coins found and the coins that fit. In the first,
  // 999,999,000 and 1,000 of the 5,000 fill the purse to its limit.
  it.each([
    [999_999_000, 5_000, 1_000],
    [MAX_COINS, 5_000, 0],
    [10, 5, 5],
  ])('%i coins and %i more', async (held, found, gained) => {
    await setBasics({ coins: held });
    expect((await gain({ coins: found })).coins).toBe(gained);
    expect(dataStore.read('basicData').coins).toBe(held + gained);
  });

  it('raise the level, and bring no experience beyond the last one', async () => {
    await setBasics({ level: 9, levelProgress: 80 });
    const { experience } = await gain({ level: 11, levelProgress: 5, experience: 700 });
    expect(experience).toEqual({ gained: 700, progressBefore: 80, progressAfter: 5, levelsGained: 2 });
    expect(dataStore.read('basicData')).toMatchObject({ level: 11, levelProgress: 5 });
    // The level before the fight decides: from 11 to 100 the 50 still count, but the next fight
    // starts at the last level and brings 0.
    expect((await gain({ level: 100, experience: 50 })).experience.gained).toBe(50);
    expect((await gain({ level: 100, experience: 50 })).experience.gained).toBe(0);
  });

  it('stop at what the player can hold, and tell what was left behind', async () => {
    await gain({
      resources: [
        { resource: 2, count: 80 },
        { resource: 3, count: 100 },
      ],
      equipment: [{ item: 1, level: 2 }],
    });
    // Resource 2 has room for 20 of the 30, resource 3 is full and missing from the result, and 9
    // isn't in the catalogue. Item 1 is discarded at level 2, which the player has, but not at
    // level 3.
    const { resources, equipment } = await gain({
      resources: [
        { resource: 2, count: 30 },
        { resource: 3, count: 5 },
        { resource: 4, count: 1 },
        { resource: 9, count: 1 },
      ],
      equipment: [
        { item: 1, level: 2 },
        { item: 1, level: 3 },
        { item: 4, level: 0 },
      ],
    });
    expect(resources).toEqual([
      { resource: 2, count: 20 },
      { resource: 4, count: 1 },
    ]);
    expect(equipment.map(({ discarded }) => discarded)).toEqual([true, false, false]);
    expect(dataStore.read('resourceData').map(({ count }) => count)).toEqual([0, 0, 100, 100, 1]);
    // The stored `shownLevel` is one more than the reward's level, so 0 can mean that the player
    // has no such piece: level 3 becomes 4, and level 0 becomes 1.
    expect(dataStore.read('equipData').map(({ shownLevel }) => shownLevel)).toEqual([0, 4, 0, 0, 1]);
  });
});

// If the calls all started from the same stored values, the last write would win and resource 1
// would end at 5 instead of 3 + 4 + 5 = 12.
it('gains that come at the same time all count', async () => {
  const gainOf = (resource: number, count: number) =>
    storeTogether(({ read, put }) => put(gainResources(valuesIn(read), [{ resource, count }])));
  await Promise.all([gainOf(1, 3), gainOf(1, 4), gainOf(2, 1), gainOf(1, 5)]);
  expect(dataStore.read('resourceData').map(({ count }) => count)).toEqual([0, 12, 1, 0, 0]);
});

it.each([
  [8, ['Level up!']],
  [7, ['Level up!', 'Armory Memory']],
  [10, ['Level up!', 'Floor 2 unlocked!', 'Free Memory attempt']],
  [50, ['Level up!', 'Floor 6 unlocked!', 'Free Memory attempt', 'Write a Review']],
  [80, ['Level up!', 'New Flares']],
  [100, ['Level up!', 'New Flares', 'Write a Review', 'Level 100']],
])('level %i brings its notices', async (level, titles) => {
  await setBasics({ level });
  await dataStore.set('minigameFree', { attempts: 1 });
  const shown: (string | undefined)[] = [];
  // Closes each notice as soon as it appears; otherwise `showLevelUpNotices` would wait for good.
  // The answer is false, so the review is offered but the store isn't opened.
  const stop = autorun(() => {
    if (!dialogs.shown) return;
    shown.push(dialogs.shown.question.title);
    dialogs.shown.answer(false);
  });
  await showLevelUpNotices(level);
  stop();
  expect(shown).toEqual(titles);
});
