/*
 * Plays the loading of catalogues through against a stubbed fetch and a fake server, and checks
 * the rows in the tables, the requests sent and what the data store keeps. Each test calls
 * startGame first, which loads the client modules anew so that no versions, marks or rows carry
 * over. The fixtures differ only in challenges: the shipped file has two rows, the newer one
 * three. Time stands still unless a test or a waiting helper moves it.
 */
import { brotliCompressSync, brotliDecompressSync } from 'node:zlib';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { catalogueVersion, writeCatalogue } from '../../protocol/catalogues/catalogueBytes.ts';
import { CatalogueKind, type CatalogueName, type Catalogues } from '../../protocol/catalogues/records.ts';
import { fetchCatalogue, pushKeyChanged } from '../../protocol/messages/refresh.ts';

/** The browser's decoder is a file of its own, which nobody serves here. */
vi.mock('./unpack.ts', () => ({ unpack: async (packed: Uint8Array) => new Uint8Array(brotliDecompressSync(packed)) }));

/**
 * Used by position: names[kind] below and the version lists sent at login both need the keys of
 * CatalogueKind to stand in the order of their numbers, from 0.
 */
const names = Object.keys(CatalogueKind) as CatalogueName[];
/**
 * It is only compared, not drawn, but it must not be empty, since deliverPictures skips pictures
 * of length 0.
 */
const picture = Uint8Array.of(137, 80, 78, 71);
const challenges = (...titles: string[]): Catalogues['challenges'] => titles.map((name) => ({ name, description: '' }));
const pack = (bytes: Uint8Array) => new Uint8Array(brotliCompressSync(bytes));
const shipped = writeCatalogue('challenges', challenges('', 'Shipped'));
/**
 * Row 1 has another title than in the shipped file, and row 2 exists only here. Its picture
 * therefore arrives as challs/2.png.
 */
const newer = writeCatalogue('challenges', [
  ...challenges('', 'Newer'),
  { name: 'Brand new', description: '', picture },
]);

const startGame = async () => {
  // This has to come before the imports: they then create new module state, and all of them share
  // the same new instances. Without it a second start would still find the versions of the first
  // and load nothing.
  vi.resetModules();
  const loading = await import('./loading.ts');
  const tables = await import('./tables.ts');
  const { markCatalogues } = await import('./offered.ts');
  const { dataStore } = await import('../store/dataStore.ts');
  const { startFakeServer } = await import('../net/fakeServer.ts');
  const { pictureBytes } = await import('../pictures/pictures.ts');
  const server = startFakeServer();
  vi.stubGlobal('fetch', async (url: string) => {
    // The number in the file name is the catalogue's kind: a URL that ends in 7.bin asks for
    // names[7].
    const kind = Number(/(\d+)\.bin$/.exec(url)![1]);
    // The set is read at each request, so a test can make a file appear between two tries.
    if (missing.has(kind)) return new Response('not here', { status: 404 });
    // Catalogues other than challenges come as valid files without rows. They load successfully,
    // and their accessors answer with placeholders.
    return new Response(pack(kind === CatalogueKind.challenges ? shipped : writeCatalogue(names[kind]!, [])));
  });
  return { ...loading, ...tables, markCatalogues, dataStore, server, pictureBytes };
};

let missing: Set<number>;
beforeEach(() => {
  // Only these two are faked; promises and the other timers run as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  missing = new Set();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('reads what ships with the game, and tries again for what did not come', async () => {
  const { loadCatalogues, catalogues, challengeAt, skillAt } = await startGame();
  missing.add(CatalogueKind.challenges);
  const loading = loadCatalogues();
  // One waiting timer means that the first round is over and the next try is planned.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  // Challenges have not arrived, so row 1 is a placeholder; no catalogue has a row -1, loaded or
  // not.
  expect([challengeAt(1).name, skillAt(-1).name]).toEqual(['???', '???']);
  // The file must be there before the timer fires. The second round then fetches challenges alone,
  // as loadCatalogue returns at once for names that have a version.
  missing.clear();
  await vi.advanceTimersToNextTimerAsync();
  await loading;
  expect(catalogues.challenges.map(({ name }) => name)).toEqual(['', 'Shipped']);
});

it('asks only for what the server has otherwise, and keeps that for the next start', async () => {
  const { loadCatalogues, markCatalogues, fetchCatalogueUpdates, challengeAt, server, pictureBytes, dataStore } =
    await startGame();
  server.answer(fetchCatalogue, ({ catalogue }) => ({ catalogue, packed: pack(newer) }));
  // Only the version for challenges differs from what the shipped files yield; the others are
  // computed from the same empty rows.
  const versions = names.map((name) => catalogueVersion(name === 'challenges' ? newer : writeCatalogue(name, [])));
  await server.logIn({ catalogueVersions: versions });
  await fetchCatalogueUpdates();
  // Nothing is loaded yet, so the update passes over each name but leaves its mark in place for
  // the later call.
  expect(server.received(fetchCatalogue.request)).toEqual([]);

  await loadCatalogues();
  // Moves the clock on by UPDATE_PAUSE, so that the next call does its work again instead of
  // repeating the last result.
  vi.setSystemTime(Date.now() + 2_000);
  // Two calls at the same time must lead to a single request.
  await Promise.all([fetchCatalogueUpdates(), fetchCatalogueUpdates()]);
  expect(server.received(fetchCatalogue.request)).toEqual([{ catalogue: CatalogueKind.challenges }]);
  expect(challengeAt(2).name).toBe('Brand new');
  expect(pictureBytes('challs/2.png')).toEqual(picture);
  // The same versions again: the one for challenges now equals that of the rows in use, so the
  // mark is removed without another request.
  markCatalogues(versions);
  vi.setSystemTime(Date.now() + 2_000);
  await fetchCatalogueUpdates();
  expect(server.received(fetchCatalogue.request)).toHaveLength(1);

  // The second start gets these packed bytes as its stored update, and loadCatalogue prefers them
  // to the shipped file, whose row 1 would be 'Shipped'.
  const stored = dataStore.read('challengeByteData');
  const later = await startGame();
  await later.dataStore.set('challengeByteData', stored);
  await later.loadCatalogues();
  expect(later.challengeAt(1).name).toBe('Newer');
});

it('takes in what changes while somebody plays, also right after another update', async () => {
  const { loadCatalogues, followCatalogueChanges, fetchCatalogueUpdates, challengeAt, server } = await startGame();
  server.answer(fetchCatalogue, ({ catalogue }) => ({ catalogue, packed: pack(newer) }));
  await server.logIn();
  await loadCatalogues();
  onTestFinished(followCatalogueChanges());
  // This run starts the pause between updates. The push right after it gets through only because
  // followCatalogueChanges calls forget before it fetches.
  await fetchCatalogueUpdates();
  // The push carries the encoded request itself. The catalogue is then marked with an undefined
  // version, which equals no known one, so it is fetched.
  server.push(pushKeyChanged, { request: fetchCatalogue.request.encode({ catalogue: CatalogueKind.challenges }) });
  await vi.waitFor(() => expect(challengeAt(1).name).toBe('Newer'));
});

it('drops a damaged update, whether it comes or was stored', async () => {
  const { loadCatalogues, fetchCatalogueUpdates, challengeAt, server, dataStore } = await startGame();
  // Without its last nine bytes the Brotli stream is incomplete. Unpacking throws, and takeIn
  // returns false before it touches the table.
  const damaged = pack(newer).slice(0, -9);
  await dataStore.set('challengeByteData', damaged);
  await loadCatalogues();
  expect(challengeAt(1).name).toBe('Shipped');
  expect(dataStore.read('challengeByteData')).toHaveLength(0);

  server.answer(fetchCatalogue, ({ catalogue }) => ({ catalogue, packed: damaged }));
  // markCatalogues ignores a version of 0, so challenges is the only catalogue that is asked for.
  await server.logIn({ catalogueVersions: names.map((name) => (name === 'challenges' ? catalogueVersion(newer) : 0)) });
  await fetchCatalogueUpdates();
  expect(challengeAt(1).name).toBe('Shipped');
  expect(dataStore.read('challengeByteData')).toHaveLength(0);
});
