/*
 * Tests the data store against an IndexedDB in memory. `startGame` plays a restart by loading the
 * modules afresh while the device keeps its contents, so calling it twice in a test shows what
 * survives. `device` and `boxOnDevice` go around the store, to prepare what it will find or to
 * look at what it wrote. `said` collects the lines told to the player, by which the tests see
 * whether trouble was reported.
 */
import 'fake-indexeddb/auto';
import { IDBFactory, IDBObjectStore } from 'fake-indexeddb';
import { autorun } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { HouseObjectRecord } from '../../protocol/catalogues/records.ts';
import { BUILD } from '../../protocol/messages/login.ts';
import { type DeviceStore, openDeviceStore } from '../platform/deviceStore.ts';

/**
 * The store opens the device with the same names, one for each character slot. With others, the
 * tests would prepare and inspect boxes that it doesn't use.
 */
const BOXES = ['EH0', 'EH1', 'EH2', 'EH3', 'EH4', 'EH5', 'EH6', 'EH7', 'EH8'];

/** The game as it is after a start: nothing in memory, the device as it was left. */
const startGame = async () => {
  // `dataStore` is a single object made when its module loads. Without the reset, the import below
  // would give back the one already filled.
  vi.resetModules();
  const said: string[] = [];
  const { npcLines } = await import('../net/npcLines.ts');
  npcLines.listen(({ text }) => said.push(text));
  const { dataStore } = await import('./dataStore.ts');
  return { dataStore, said };
};

const device = (): Promise<DeviceStore> => openDeviceStore('emberholt', BOXES);
/** What the device holds once it has written everything. */
const boxOnDevice = async (box: string) => Object.fromEntries(await (await device()).readBox(box));

beforeEach(() => {
  // A new factory has no databases, so nothing stored by one test reaches the next.
  globalThis.indexedDB = new IDBFactory();
});
afterEach(() => {
  vi.restoreAllMocks();
});

describe('reading', () => {
  it('redraws only those who read what has changed', async () => {
    const { dataStore } = await startGame();
    await dataStore.open();
    const seen = { coins: [] as number[], options: 0, otherCharacter: 0 };
    const stops = [
      autorun(() => seen.coins.push(dataStore.read('basicData').coins)),
      autorun(() => dataStore.read('optionData') && seen.options++),
      autorun(() => dataStore.readForSlot('basicData', 3) && seen.otherCharacter++),
    ];
    // No await is needed: once the store is open, a change reaches memory before the call returns,
    // and the observers run at once.
    dataStore.update('basicData', (data) => ({ ...data, coins: data.coins + 5 }));
    dataStore.update('basicData', (data) => ({ ...data, coins: data.coins + 5 }));
    dataStore.selectSlot(3);
    // The last 0 is the default of character 3, who becomes current. That character's own observer
    // stays at 1, because neither the coins of character 0 nor the switch touches its value.
    expect(seen).toEqual({ coins: [0, 5, 10, 0], options: 1, otherCharacter: 1 });
    for (const stop of stops) stop();
  });

  it('gives values that nobody can change by mistake', async () => {
    const { dataStore } = await startGame();
    const { defaultValueOf } = await import('./dataStore.ts');
    await dataStore.set('skins', [4]);
    expect(() => dataStore.read('skins').push(5)).toThrow(TypeError);
    expect(() => dataStore.read('dungEquipSet')[0]!.pop()).toThrow(TypeError);
    // `defaultValueOf` gives a copy that isn't frozen, so this works, and the store's own value
    // keeps its length of 7.
    defaultValueOf('dungEquipSet')[0]!.pop();
    expect(dataStore.read('dungEquipSet')[0]).toHaveLength(7);
  });

  it('follows the catalogues where a value depends on them', async () => {
    const { dataStore } = await startGame();
    const { replaceCatalogue } = await import('../catalogue/tables.ts');
    const object = (obtainedVia: number, requiredFloor: number) =>
      ({ obtainedVia, requiredFloor }) as HouseObjectRecord;
    await dataStore.set('houseObj', [2, 1]);
    expect(dataStore.read('houseObj')).toEqual([2, 1]);

    // Nobody writes `houseObj` from here on. What is read changes because its view also follows
    // the catalogue and, further down, the level.
    replaceCatalogue('houseObjects', [object(0, 0), object(2, 1), object(5, 1), object(2, 3)]);
    expect(dataStore.read('houseObj')).toEqual([1, 2]);

    await dataStore.setInSlot(0, 'basicData', { ...dataStore.read('basicData'), level: 20 });
    expect(dataStore.read('houseObj')).toEqual([1, 3, 2]);
  });
});

describe('the device', () => {
  it('brings everything back, each character with its own', async () => {
    const { dataStore } = await startGame();
    await dataStore.set('lastMeal', [1, 2, 3]);
    await dataStore.selectSlot(4);
    dataStore.set('skins', [7]);
    dataStore.updateMany(() => ({ lastMeal: [4, 5, 6], titles: [8] }));
    // `readAt` has to be recent, since rows older than seven days are dropped at the next start.
    dataStore.setRows('profileData', [[258, { readAt: Date.now(), title: 3 } as never]]);
    dataStore.clearSlot(5);

    const { dataStore: later, said } = await startGame();
    // Before `open` the store knows nothing of the device and gives the default.
    expect(later.read('skins')).toEqual([]);
    await later.open();
    expect(later.currentSlot).toBe(4);
    expect([later.read('skins'), later.read('titles'), later.read('lastMeal')]).toEqual([[7], [8], [4, 5, 6]]);
    expect(later.readForSlot('lastMeal', 0)).toEqual([1, 2, 3]);
    expect(later.rowOf('profileData', 258)?.title).toBe(3);
    expect(said).toEqual([]);
    // `skins` and `titles` were set while character 4 was played, yet they belong to the account
    // and lie in the first box.
    expect(await boxOnDevice('EH4')).toEqual({ lastMeal: [4, 5, 6] });
  });

  it('has a second chance when it fails at first', async () => {
    await (await startGame()).dataStore.set('skins', [1, 2]);
    const { dataStore, said } = await startGame();
    // Fails once only. The second try reaches the real `open`, so the values come back and no
    // trouble is told.
    vi.spyOn(indexedDB, 'open').mockImplementationOnce(() => {
      throw new Error('not yet');
    });
    await dataStore.open();
    expect([dataStore.read('skins'), said]).toEqual([[1, 2], []]);
  });

  it('waits with changes until it has been read', async () => {
    await (await startGame()).dataStore.set('skins', [1, 2]);
    const { dataStore } = await startGame();
    // The store isn't open yet, so the change loads it first. The function then gets [1, 2]; run
    // at once, it would get the empty default and lose both.
    await dataStore.update('skins', (skins) => [...skins, 3]);
    expect(dataStore.read('skins')).toEqual([1, 2, 3]);
  });

  // 518 is the oldest build whose character values are still used. With 517, `lastMeal` falls back
  // to its default in both boxes, while `skins` stays because it belongs to the account.
  it.each([
    [517, [0, 0, 0], [9]],
    [518, [1, 2, 3], [9]],
  ])('left by build %i', async (build, lastMeal, skins) => {
    await (await device()).write([
      { box: 'EH0', key: 'lastBuild', value: build },
      { box: 'EH0', key: 'skins', value: [9] },
      { box: 'EH0', key: 'lastMeal', value: [1, 2, 3] },
      { box: 'EH2', key: 'lastMeal', value: [1, 2, 3] },
    ]);
    const { dataStore } = await startGame();
    await dataStore.open();
    expect([dataStore.read('lastMeal'), dataStore.readForSlot('lastMeal', 2)]).toEqual([lastMeal, lastMeal]);
    expect(dataStore.read('skins')).toEqual(skins);
    // Each start writes the running build, so the values aren't judged by the old number again.
    expect(await boxOnDevice('EH0')).toMatchObject({ lastBuild: BUILD });
  });

  it('does no harm with values of another shape', async () => {
    // Each entry is wrong in its own way: missing fields, another type, a slot out of range, an
    // unknown key, an empty row. The null row also needs the shape to be checked before the age,
    // as reading `readAt` from null would throw.
    const damaged = {
      basicData: { level: 3 },
      dungEquipSet: [[{ item: 1 }]],
      skins: 'all',
      lastSlot: 300,
      unheardOf: 1,
      'profileData.258': null,
    };
    await (await device()).write(Object.entries(damaged).map(([key, value]) => ({ box: 'EH0', key, value })));
    const { dataStore } = await startGame();
    await dataStore.open();
    expect(dataStore.read('basicData').name).toBe('');
    expect(dataStore.read('dungEquipSet')).toHaveLength(10);
    expect(dataStore.read('skins')).toEqual([]);
    expect(dataStore.currentSlot).toBe(0);
  });

  it('that is full: the game goes on, says so once, and keeps what was stored before', async () => {
    await (await startGame()).dataStore.updateMany(() => ({ skins: [1], titles: [1] }));
    const { dataStore, said } = await startGame();
    await dataStore.open();
    const put = vi.spyOn(IDBObjectStore.prototype, 'put');
    put.mockImplementationOnce(IDBObjectStore.prototype.put).mockImplementation(() => {
      throw new DOMException('No room', 'QuotaExceededError');
    });
    await dataStore.updateMany(() => ({ skins: [2], titles: [2] }));
    await dataStore.set('heroes', [3]);
    // A change resolves without waiting for the device, so the failed write may show only later.
    await vi.waitFor(() => expect(said).toHaveLength(1));
    // Memory takes the changes whether or not the device does.
    expect([dataStore.read('skins'), dataStore.read('heroes')]).toEqual([[2], [3]]);
    put.mockRestore();
    // Both keys went to the device in one write, so neither has its new value there.
    expect(await boxOnDevice('EH0')).toMatchObject({ skins: [1], titles: [1] });
  });

  it('that keeps nothing: the game runs in memory and says so', async () => {
    // Fails each time, so the second try is no help and the store stays without a device. Later
    // changes then skip writing, which leaves one line said.
    vi.spyOn(indexedDB, 'open').mockImplementation(() => {
      throw new DOMException('Not in a private window', 'SecurityError');
    });
    const { dataStore, said } = await startGame();
    await dataStore.set('skins', [2]);
    expect(dataStore.read('skins')).toEqual([2]);
    expect(said).toHaveLength(1);
  });
});
