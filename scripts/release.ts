import { createHash } from 'node:crypto';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { filesIn } from '../art/filesIn.ts';

/** For the server and the browser, not for players. */
const notKept = new Set(['serviceWorker.js', 'build.json']);

/**
 * Gives the built game the name of a release, which changes with every file in it. The first page tells it to the game,
 * and the service worker gets the list of all files, so that a changed game is a changed worker.
 */
export const nameRelease = async (site: string): Promise<void> => {
  const files = filesIn(site)
    .filter((file) => !notKept.has(file))
    .sort();
  const hash = createHash('sha256');
  for (const file of files) hash.update(file).update(await readFile(join(site, file)));
  const name = hash.digest('hex').slice(0, 12);

  const page = join(site, 'index.html');
  await writeFile(
    page,
    (await readFile(page, 'utf8')).replace(/<html( data-release="\w+")?/, `<html data-release="${name}"`),
  );
  const worker = join(site, 'serviceWorker.js');
  const release = { name, files: files.map((file) => (file === 'index.html' ? '/' : `/${file}`)) };
  const code = (await readFile(worker, 'utf8')).replace(/^self\.release=.*\n/, '');
  await writeFile(worker, `self.release=${JSON.stringify(release)};\n${code}`);
};
