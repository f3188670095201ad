/**
 * Draws all pictures, or recalls them where nothing has changed, and packs them for the client:
 * tsx art/build.ts [FOLDER]
 */
import { readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import { FIRST_GROUP, type PictureFile } from '../protocol/pictures.ts';
import type { Drawn, Share } from './buildShare.ts';
import { hashOfSources, keepPictures, recallPictures } from './cache.ts';
import { filesIn } from './filesIn.ts';
import { type Bundle, makeBundles, writeBundles } from './pack.ts';

const ART = import.meta.dirname;
const MADE_BY_HAND = resolve(ART, '../assets/images');

/** The folders that draw pictures. Each exports them as `pictures` from its index.ts. */
const FOLDERS = ['signs', 'heroes', 'monsters', 'scenes', 'effects'];

/** Workers don't take over the loader for TypeScript, so each one starts it itself. */
const START = (() => {
  const loader = import.meta.resolve('tsx/esm/api');
  const program = pathToFileURL(join(ART, 'buildShare.ts')).href;
  return `import('${loader}').then(({ register }) => { register(); return import('${program}'); })`;
})();

const drawShare = (share: Share): Promise<Drawn[]> =>
  new Promise((done, fail) => {
    const drawn: Drawn[] = [];
    const worker = new Worker(START, { eval: true, workerData: share });
    worker.on('message', (folder: Drawn) => drawn.push(folder));
    worker.on('error', fail);
    worker.on('exit', () => done(drawn));
  });

const drawFolders = async (folders: string[]): Promise<Drawn[]> => {
  const workers = folders.length > 0 ? availableParallelism() : 0;
  const shares = await Promise.all(
    Array.from({ length: workers }, (_, remainder) => drawShare({ folders, remainder, workers })),
  );
  return folders.map((folder) => {
    const parts = shares.flat().filter((drawn) => drawn.folder === folder);
    return {
      folder,
      pictures: parts.flatMap((part) => part.pictures).sort((a, b) => (a.name < b.name ? -1 : 1)),
      problems: parts.flatMap((part) => part.problems),
    };
  });
};

const picturesMadeByHand = (): PictureFile[] =>
  filesIn(MADE_BY_HAND).map((name) => ({ name, file: new Uint8Array(readFileSync(join(MADE_BY_HAND, name))) }));

/** What a player waits for at the very first start. */
const MOST_AT_FIRST = 400_000;

const sizeOf = (bundles: Bundle[]): number => bundles.reduce((sum, { bytes }) => sum + bytes.length, 0);

const started = performance.now();
const problems: string[] = [];
const pictures = new Map<string, Uint8Array>();
const add = ({ name, file }: PictureFile): void => {
  if (pictures.has(name)) problems.push(`${name} is drawn twice`);
  pictures.set(name, file);
};

const hashes = new Map(FOLDERS.map((folder) => [folder, hashOfSources(join(ART, folder))]));
const changed: string[] = [];
for (const [folder, hash] of hashes) {
  const kept = recallPictures(folder, hash);
  if (kept) kept.forEach(add);
  else changed.push(folder);
}
for (const drawn of await drawFolders(changed)) {
  drawn.pictures.forEach(add);
  problems.push(...drawn.problems);
  if (drawn.problems.length === 0) keepPictures(drawn.folder, hashes.get(drawn.folder)!, drawn.pictures);
}
for (const { name, file } of picturesMadeByHand()) pictures.set(name, file);

const bundles = makeBundles([...pictures].map(([name, file]) => ({ name, file })));
writeBundles(bundles, resolve(process.argv[2] ?? 'dist/assets/pictures'));
const first = sizeOf(bundles.filter(({ group }) => group === FIRST_GROUP));
if (first > MOST_AT_FIRST) problems.push(`The first screens load ${first} bytes, more than ${MOST_AT_FIRST}`);

for (const problem of problems) console.error(problem);
// What could be drawn is there all the same, so that work on the game goes on beside a broken picture.
if (problems.length > 0) process.exitCode = 1;
const seconds = ((performance.now() - started) / 1000).toFixed(1);
console.log(`${pictures.size} pictures, ${Math.round(sizeOf(bundles) / 1000)} kB, ${seconds} s`);
