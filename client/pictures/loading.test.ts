/*
 * Runs the loading and the picture store against a pretended server. The stubbed `fetch` serves
 * what `files` holds at that moment and notes each name in `asked`, so a test can break or mend a
 * file between two tries. Retries wait on a faked `setTimeout` until the test moves time on.
 */
import { zlibSync } from 'fflate';
import { autorun } from 'mobx';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { toBytes } from '../../protocol/blocks.ts';
import { pictureBundle } from '../../protocol/pictures.ts';

/**
 * The content of each picture is its own name, by which a test recognises it. `zlibSync` writes
 * the zlib format that `DecompressionStream('deflate')` expects.
 */
const bundle = (...names: string[]) =>
  zlibSync(
    toBytes(
      pictureBundle,
      names.map((name) => ({ name, file: new TextEncoder().encode(name) })),
    ),
  );

/** What lies on the server: a file's content, or nothing when it can't be had. */
let files: Record<string, BodyInit | undefined>;
let asked: string[];

const manifest = (...names: [file: string, group: string][]) =>
  JSON.stringify({ bundles: names.map(([file, group]) => ({ file, group, size: 1 })) });

const freshGame = async () => {
  // The list, the bundles and the pictures are kept in module variables, which would carry over
  // from test to test. Both imports follow the same reset, so `hasPicture` sees what the loading
  // adds.
  vi.resetModules();
  return { ...(await import('./loading.ts')), ...(await import('./pictures.ts')) };
};

beforeEach(() => {
  // Only this timer is faked; everything else that is asynchronous, such as unpacking, runs on by
  // itself.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  asked = [];
  files = {
    'pictures.json': manifest(['a', 'first'], ['b', 'fight'], ['c', 'house']),
    a: bundle('icons/1.png', 'icons/2.png'),
    b: bundle('monsters/1.png'),
    c: bundle('house/1.png'),
  };
  vi.stubGlobal('fetch', async (url: string) => {
    // Only the last part of the address counts, so the folder doesn't matter to the tests.
    const name = url.slice(url.lastIndexOf('/') + 1);
    asked.push(name);
    const content = files[name];
    // The 404 makes `fetchFile` throw, as it does for any answer that isn't ok.
    return new Response(content ?? 'not here', { status: content ? 200 : 404 });
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('loads the first pictures alone, then the rest in order, each bundle once', async () => {
  const { loadPictures, loadRemainingPictures, hasPicture, pictureBytes } = await freshGame();
  // Two calls at once must share one request for the list and one for the bundle.
  await Promise.all([loadPictures('first'), loadPictures('first')]);
  expect(asked).toEqual(['pictures.json', 'a']);
  expect(new TextDecoder().decode(pictureBytes('icons/2.png'))).toBe('icons/2.png');
  expect(hasPicture('monsters/1.png')).toBe(false);

  await loadRemainingPictures();
  // "a" belongs to the remaining pictures too, but its finished promise is still known and spares
  // a second request.
  expect(asked).toEqual(['pictures.json', 'a', 'b', 'c']);
  expect(hasPicture('house/1.png')).toBe(true);
});

it('goes on past a bundle that fails and tries it again later, with a new list', async () => {
  const { loadRemainingPictures, hasPicture } = await freshGame();
  files.b = undefined;
  const loading = loadRemainingPictures();
  // "house" is the last group, so its picture proves that the failure in "fight" held nothing up.
  await vi.waitFor(() => expect(hasPicture('house/1.png')).toBe(true));
  expect(hasPicture('monsters/1.png')).toBe(false);

  // The bundle has a new name now. Only a try that reads the list again can find it.
  files['pictures.json'] = manifest(['a', 'first'], ['b2', 'fight'], ['c', 'house']);
  files.b2 = bundle('monsters/1.png');
  await vi.advanceTimersToNextTimerAsync();
  await loading;
  expect(hasPicture('monsters/1.png')).toBe(true);
  // The second try goes through all groups, yet fetches no bundle that had arrived.
  expect(asked.filter((name) => name === 'a')).toHaveLength(1);
});

it('starts without a network and gets its pictures once there is one', async () => {
  const { loadPictures, hasPicture } = await freshGame();
  // The stub from `beforeEach`, kept so that the network can come back.
  const online = fetch;
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  const loading = loadPictures('first');
  await vi.advanceTimersByTimeAsync(30_000);
  expect(hasPicture('icons/1.png')).toBe(false);
  vi.stubGlobal('fetch', online);
  // The next try has to come within this minute, however long the pauses have grown.
  await vi.advanceTimersByTimeAsync(60_000);
  await loading;
  expect(hasPicture('icons/1.png')).toBe(true);
});

it('takes a damaged bundle for a failed one', async () => {
  const { loadPictures, hasPicture } = await freshGame();
  const whole = bundle('icons/1.png');
  // Cuts off the four bytes of the checksum and two more before it, so the stream ends too early
  // and unpacking fails.
  files.a = whole.slice(0, -6);
  const loading = loadPictures('first');
  // The one timer is the wait for the next try, so the first has failed by now.
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  expect(hasPicture('icons/1.png')).toBe(false);
  files.a = whole;
  await vi.advanceTimersToNextTimerAsync();
  await loading;
  expect(hasPicture('icons/1.png')).toBe(true);
});

it('redraws who waits for a picture, and nobody else', async () => {
  const { loadPictures, addDeliveredPicture, pictureUrl } = await freshGame();
  const seen: Record<string, (string | undefined)[]> = { 'icons/1.png': [], 'monsters/1.png': [] };
  // `autorun` runs once right away, which gives each list its first `undefined`.
  const stops = Object.keys(seen).map((name) => autorun(() => seen[name]!.push(pictureUrl(name))));

  await loadPictures('first');
  expect(seen['icons/1.png']).toEqual([undefined, expect.stringMatching(/^data:/)]);
  expect(seen['monsters/1.png']).toEqual([undefined]);
  expect(pictureUrl('icons/1.png')).toBe(seen['icons/1.png']![1]);

  addDeliveredPicture('icons/1.png', new Uint8Array([1]));
  // Nothing, the shipped picture and the delivered one: three different values, so the change was
  // noticed.
  expect(new Set(seen['icons/1.png']).size).toBe(3);
  for (const stop of stops) stop();
});

it('keeps a picture that the server sent when the shipped one comes later', async () => {
  const { loadPictures, addDeliveredPicture, pictureBytes } = await freshGame();
  addDeliveredPicture('icons/1.png', new Uint8Array([7]));
  await loadPictures('first');
  // The shipped file would hold the bytes of its name instead of the single 7.
  expect(pictureBytes('icons/1.png')).toEqual(new Uint8Array([7]));
});
