import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { fromBytes, toBytes } from '../protocol/blocks.ts';
import { type PictureFile, pictureBundle } from '../protocol/pictures.ts';
import { filesIn } from './filesIn.ts';

const HOUSE = resolve(import.meta.dirname, '..');
const IMPORTED = /(?:from|import|import\()\s*'([^']+)'/g;

const libraryVersion = (name: string): string => {
  const folder = name.split('/', name.startsWith('@') ? 2 : 1).join('/');
  const description = join(HOUSE, 'node_modules', folder, 'package.json');
  return existsSync(description) ? `${folder} ${JSON.parse(readFileSync(description, 'utf8')).version}` : folder;
};

/** Follows the imports, so that a changed row or palette counts as much as the drawing program itself. */
const collectSources = (file: string, sources: Map<string, string>): void => {
  const name = relative(HOUSE, file);
  if (sources.has(name) || !existsSync(file)) return;
  const text = readFileSync(file, 'utf8');
  sources.set(name, text);
  for (const [, imported] of text.matchAll(IMPORTED)) {
    if (imported!.startsWith('.')) collectSources(resolve(dirname(file), imported!), sources);
    else if (!imported!.startsWith('node:')) sources.set(imported!, libraryVersion(imported!));
  }
};

/** Changes with everything that the pictures of an art folder depend on. */
export const hashOfSources = (folder: string): string => {
  const sources = new Map<string, string>();
  collectSources(join(HOUSE, 'art/buildShare.ts'), sources);
  for (const name of filesIn(folder)) collectSources(join(folder, name), sources);
  const hash = createHash('sha256');
  for (const [name, text] of [...sources].sort(([a], [b]) => (a < b ? -1 : 1))) hash.update(`${name}\0${text}\0`);
  return hash.digest('hex').slice(0, 16);
};

const SHELF = join(HOUSE, '.cache/pictures');

/** What a folder drew when its sources were the same, if that was the last time. */
export const recallPictures = (folder: string, hash: string): PictureFile[] | undefined => {
  const file = join(SHELF, `${folder}-${hash}`);
  return existsSync(file) ? fromBytes(pictureBundle, readFileSync(file)) : undefined;
};

export const keepPictures = (folder: string, hash: string, pictures: PictureFile[]): void => {
  mkdirSync(SHELF, { recursive: true });
  for (const old of readdirSync(SHELF)) if (old.startsWith(`${folder}-`)) rmSync(join(SHELF, old), { force: true });
  // Two builds may run side by side: nobody may read a half-written file.
  const draft = join(SHELF, `${folder}-${hash}.${process.pid}`);
  writeFileSync(draft, toBytes(pictureBundle, pictures));
  renameSync(draft, join(SHELF, `${folder}-${hash}`));
};
