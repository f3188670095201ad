import { readdirSync } from 'node:fs';
import { join, relative, sep } from 'node:path';

/** The names of all files in a folder and those below it, as players' addresses have them: `icons/42.png` on every system. */
export const filesIn = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll(sep, '/'));
