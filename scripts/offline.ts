import { createHash } from 'node:crypto';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join, relative } from 'node:path';

/** Names every file of the built game in the service worker, so that a changed game is a changed worker. */
export const listForOffline = async (dist: string): Promise<void> => {
  const worker = join(dist, 'serviceWorker.js');
  const entries = await readdir(dist, { recursive: true, withFileTypes: true });
  const files = entries
    .filter((entry) => entry.isFile())
    .map((entry) => relative(dist, join(entry.parentPath, entry.name)))
    .filter((file) => !['serviceWorker.js', 'build.json'].includes(file))
    .sort();
  const hash = createHash('sha256');
  for (const file of files) hash.update(file).update(await readFile(join(dist, file)));
  const code = await readFile(worker, 'utf8');
  const listed = JSON.stringify(files.map((file) => (file === 'index.html' ? '/' : `/${file}`)));
  await writeFile(
    worker,
    `self.packedGame=${JSON.stringify(hash.digest('hex').slice(0, 16))};self.packedFiles=${listed};${code}`,
  );
};
