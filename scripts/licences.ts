import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const AUTHORS = [
  'Lorc, Delapouite, John Colburn, Felbrigg, John Redman, Carl Olsen, Sbed, PriorBlue, Willdabeast, Viscious Speed,',
  'Lord Berandas, Irongamer, HeavenlyDog, Lucas, Faithtoken, Skoll, Andy Meneely, Cathelineau, Kier Heyl, Aussiesim,',
  'Sparker, Zeromancer, Rihlsul, Quoting, Guard13007, DarkZaitzev, SpencerDub, GeneralAce135, Zajkonur, Catsu, Starseeker,',
  'Pepijn Poolman, Pierre Leducq, Caro Asercion and contributors',
].join(' ');

const SIGNS = `Signs of items, skills and states

Made into pixel art from icons by ${AUTHORS}, available on https://game-icons.net. License: CC BY 3.0, \
https://creativecommons.org/licenses/by/3.0/`;

/** The server's run beside the game, and the last one says nothing that is left in it. */
const notPacked = new Set(['jose', 'libsql', 'web-push', 'ws', '@iconify/types']);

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
writeFileSync(file, [SIGNS, ...packedLibraries().map(licenceOf)].join('\n\n\n'));
