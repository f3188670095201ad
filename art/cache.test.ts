/*
 * Builds a small tree of sources in a temporary folder and checks which edits change the hash that
 * decides whether pictures are drawn again. Each test hashes, overwrites one file and hashes
 * again, so both hashes come from the same folder.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { hashOfSources } from './cache.ts';

let house: string;
const write = (file: string, text: string) => writeFileSync(join(house, file), text);
const hash = () => hashOfSources(join(house, 'art'));

beforeEach(() => {
  house = mkdtempSync(join(tmpdir(), 'house-'));
  for (const folder of ['art', 'art/hats', 'rows']) mkdirSync(join(house, folder));
  // The import is spread over several lines because the search for imports must find its path
  // there too.
  write('art/index.ts', "import {\n  hats,\n} from './hats/hats.ts';\nexport const pictures = hats;");
  // Two imports name the same file, and the rows lie outside the art folder, so they are reached
  // only by following imports.
  write(
    'art/hats/hats.ts',
    "import type { Hat } from '../../rows/hats.ts';\nimport { rows } from '../../rows/hats.ts';",
  );
  write('art/hats/grid.txt', '.#.');
  write('rows/hats.ts', "import { felt } from './felt.ts';\nexport const rows = [felt];");
  write('rows/felt.ts', 'export const felt = 1;');
  // Nothing imports this file, which makes it the one whose change must leave the hash alone.
  write('rows/shoes.ts', 'export const shoes = 1;');
});
afterEach(() => rmSync(house, { recursive: true }));

it.each([
  ['a drawing program', 'art/hats/hats.ts'],
  ['a grid beside it', 'art/hats/grid.txt'],
  ['the rows it draws', 'rows/hats.ts'],
  ['what these rows are made of', 'rows/felt.ts'],
])('draws again after a change to %s', (_, file) => {
  const before = hash();
  write(file, 'export const felt = 2;');
  expect(hash()).not.toBe(before);
});

it('keeps its pictures when something else changes', () => {
  const before = hash();
  write('rows/shoes.ts', 'export const shoes = 2;');
  expect(hash()).toBe(before);
});
