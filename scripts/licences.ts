import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const ICONS = `Icons

Many of the game's signs began as icons of https://game-icons.net by Lorc, Delapouite and contributors, and were made into
pixel art. License: CC BY 3.0, https://creativecommons.org/licenses/by/3.0/`;

/** Runs beside the game, not in it. */
const notPacked = new Set(['ws']);

const packageOf = (name: string) => JSON.parse(readFileSync(join('node_modules', name, 'package.json'), 'utf8'));

const licenceOf = (name: string): string => {
  const { version, license } = packageOf(name);
  const folder = join('node_modules', name);
  const texts = readdirSync(folder)
    .filter((file) => /^licen[cs]e/i.test(file))
    .map((file) => readFileSync(join(folder, file), 'utf8').trim());
  return [`${name} ${version}`, ...(texts.length > 0 ? texts : [`License: ${license}`])].join('\n\n');
};

/** What the packed libraries ask to be told to players, those that the libraries use included. */
const packedLibraries = (): string[] => {
  const names = new Set(Object.keys(JSON.parse(readFileSync('package.json', 'utf8')).dependencies));
  for (const name of names) {
    if (notPacked.has(name)) names.delete(name);
    else for (const used of Object.keys(packageOf(name).dependencies ?? {})) names.add(used);
  }
  return [...names].sort();
};

/** Writes the text of the licences page. */
const file = process.argv[2]!;
mkdirSync(dirname(file), { recursive: true });
writeFileSync(file, [ICONS, ...packedLibraries().map(licenceOf)].join('\n\n\n'));
