/*
 * These tests run the encrypted storage against an in-memory IndexedDB, with a fresh module load
 * standing in for a restart. Each load has its own cache and opened vault, while the database and
 * any stubbed localStorage outlive it. What a later load reads therefore comes from the device,
 * not from memory.
 */
import 'fake-indexeddb/auto';
import { IDBFactory } from 'fake-indexeddb';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { openDeviceStore } from './deviceStore.ts';

const startGame = () => {
  // Without the reset, the import would give back the same module, and its cache would answer in
  // place of the device.
  vi.resetModules();
  return import('./secureStorage.ts');
};

const onDevice = async () => {
  const device = await openDeviceStore('emberholt-secure', ['values', 'keys']);
  return { values: await device.readBox('values'), keys: await device.readBox('keys') };
};

beforeEach(() => {
  globalThis.indexedDB = new IDBFactory();
});

it('keeps texts over a restart, and nothing that gives them away', async () => {
  const first = await startGame();
  expect(await first.secureStorageWrite('secureCode', 'Ember é 42')).toBe(true);
  const { values, keys } = await onDevice();
  const { data, iv } = values.get('secureCode') as { data: ArrayBuffer; iv: Uint8Array };
  // Decoding doesn't fail on bytes that are no valid text, so this compares whatever the sealed
  // bytes happen to spell.
  expect(new TextDecoder().decode(data)).not.toContain('Ember');
  const [secret] = [...keys.values()] as CryptoKey[];
  await expect(crypto.subtle.exportKey('raw', secret!)).rejects.toThrow();

  // An entry in another one's place is not taken for it.
  const device = await openDeviceStore('emberholt-secure', ['values', 'keys']);
  // The bytes stay intact, but they were sealed with "secureCode" as additional data. Decrypting
  // them as "anonID" fails, and the read turns that into "".
  await device.write([{ box: 'values', key: 'anonID', value: { data, iv } }]);
  const second = await startGame();
  expect(await second.secureStorageRead('secureCode')).toBe('Ember é 42');
  expect(await second.secureStorageRead('anonID')).toBe('');
  expect(await second.secureStorageRead('gToken')).toBe('');
});

const stubLocalStorage = () => {
  const plain = new Map<string, string>();
  // A missing entry has to be null: the storage compares with null, so the undefined of a Map
  // would pass for a used device.
  vi.stubGlobal('localStorage', { getItem: (key: string) => plain.get(key) ?? null, setItem: plain.set.bind(plain) });
  onTestFinished(() => void vi.unstubAllGlobals());
};

it.each([
  ['a known device', () => undefined],
  ['a new one', stubLocalStorage],
])('tells what another page has written since, when it is asked to look again: on %s', async (_device, prepare) => {
  prepare();
  const [one, other] = [await startGame(), await startGame()];
  expect(await one.secureStorageRead('secureID')).toBe('');
  await other.secureStorageWrite('secureID', 'a guest');
  // The order matters: the plain read still answers from the cache, before the second look
  // replaces what is cached there.
  expect([await one.secureStorageRead('secureID'), await one.secureStorageReadAgain('secureID')]).toEqual([
    '',
    'a guest',
  ]);
});

it('keeps the last of several changes that follow at once', async () => {
  const { secureStorageWrite, secureStorageDelete } = await startGame();
  secureStorageWrite('secureID', 'first');
  secureStorageWrite('secureID', 'second');
  secureStorageWrite('anonID', 'a'.repeat(100_000));
  // Only the last change is awaited. The steps run in turn, so the earlier ones are done by then,
  // even the long text that takes longer to encrypt.
  expect(await secureStorageDelete('anonID')).toBe(true);
  const { secureStorageRead } = await startGame();
  expect(await secureStorageRead('secureID')).toBe('second');
  expect(await secureStorageRead('anonID')).toBe('');
});

it('holds texts for this run alone where nothing can be encrypted', async () => {
  // Without subtle, opening the vault throws, so the write reports false and only the cache holds
  // the text.
  vi.stubGlobal('crypto', { getRandomValues: crypto.getRandomValues });
  const { secureStorageRead, secureStorageWrite } = await startGame();
  expect(await secureStorageWrite('secureID', 'id')).toBe(false);
  expect(await secureStorageRead('secureID')).toBe('id');
  vi.unstubAllGlobals();
  expect((await onDevice()).values.size).toBe(0);
});

it('opens nothing on a new device, and everything on one that is known', async () => {
  stubLocalStorage();
  const first = await startGame();
  expect(await first.secureStorageRead('anonID')).toBe('');
  // The first read found no mark in localStorage and answered "" without creating a database. The
  // write below sets the mark.
  expect(await indexedDB.databases()).toEqual([]);
  await first.secureStorageWrite('anonID', 'guest');
  expect(await (await startGame()).secureStorageRead('anonID')).toBe('guest');
});
