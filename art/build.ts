import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join, relative, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import type { PictureFile } from '../protocol/pictures.ts';
import type { Drawn, Share } from './buildShare.ts';
import { hashOfSources, keepPictures, recallPictures } from './cache.ts';
import { makeBundles, writeBundles } from './pack.ts';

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
  existsSync(MADE_BY_HAND)
    ? readdirSync(MADE_BY_HAND, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile())
        .map((entry) => join(entry.parentPath, entry.name))
        .map((file) => ({ name: relative(MADE_BY_HAND, file), file: new Uint8Array(readFileSync(file)) }))
    : [];

export interface BuiltPictures {
  count: number;
  bytes: number;
  /** What could not be drawn. The rest is there. */
  problems: string[];
}

/** Draws all pictures, or recalls them where nothing has changed, and packs them into a folder for the client. */
export const buildPictures = async (outFolder: string): Promise<BuiltPictures> => {
  const problems: string[] = [];
  const pictures = new Map<string, Uint8Array>();
  const add = ({ name, file }: PictureFile): void => {
    if (pictures.has(name)) problems.push(`${name} is drawn twice`);
    pictures.set(name, file);
  };

  const hashes = new Map<string, string>();
  for (const folder of FOLDERS) {
    if (existsSync(join(ART, folder, 'index.ts'))) hashes.set(folder, hashOfSources(join(ART, folder)));
    else problems.push(`art/${folder}/index.ts is missing`);
  }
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
  writeBundles(bundles, outFolder);
  return { count: pictures.size, bytes: bundles.reduce((sum, { bytes }) => sum + bytes.length, 0), problems };
};

if (process.argv[1] === import.meta.filename) {
  const started = performance.now();
  const { count, bytes, problems } = await buildPictures(resolve(process.argv[2] ?? 'dist/assets/pictures'));
  for (const problem of problems) console.warn(problem);
  const seconds = ((performance.now() - started) / 1000).toFixed(1);
  console.log(`${count} pictures, ${Math.round(bytes / 1000)} kB, ${seconds} s`);
}
