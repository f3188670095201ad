/*
 * Builds the arena heroes from a table that tells their looks, path and affinity points, and works
 * out the rest while loading. Skins are written by name and replaced by their numbers, so the skin
 * table must be complete before this one is read. Mastery points come from two places: affinities
 * from the table, path entries from the path alone. In every row the four affinities add up to
 * 100, and each finished path adds another 100.
 */
import { Element, FinalPath, MasteryEntry } from '../protocol/catalogues/records.ts';
import { skins } from './skins.ts';
import { type Cell, nameOf, readTable, text, whole } from './table.ts';

/**
 * Exactly six lowercase hex digits pass; "#3f9e4d" or capitals throw. The prefix puts ff in the
 * highest byte, so 3f9e4d becomes 0xff3f9e4d. That is above the signed 32-bit range, and a bitwise
 * operation on it would give a negative number.
 */
const hexColour: Cell<number> = (cell) => {
  if (!/^[0-9a-f]{6}$/.test(cell)) throw new Error(`"${cell}" is no colour such as 49ebc6`);
  return Number.parseInt(`ff${cell}`, 16);
};

/** The base path under whose heading the shop shows the heroes of each path. */
const groups: Record<keyof typeof FinalPath, 0 | 1 | 2 | 3> = {
  none: 0,
  ranger: 1,
  assassin: 1,
  berserker: 2,
  warden: 2,
  druid: 3,
  necromancer: 3,
  monk: 1,
  bard: 3,
  guardian: 2,
};

/** Where the points of somebody who has finished a path went: as far as each entry goes. */
const finished: Record<keyof typeof FinalPath, (keyof typeof MasteryEntry)[]> = {
  none: [],
  ranger: ['rogue', 'advancedRogue', 'ranger'],
  assassin: ['rogue', 'advancedRogue', 'assassin'],
  berserker: ['warrior', 'advancedWarrior', 'berserker'],
  warden: ['warrior', 'advancedWarrior', 'warden'],
  druid: ['mage', 'advancedMage', 'druid'],
  necromancer: ['mage', 'advancedMage', 'necromancer'],
  monk: ['rogue', 'rogueWarrior'],
  bard: ['mage', 'mageRogue'],
  guardian: ['warrior', 'warriorMage'],
};
/**
 * Entries listed here take 50 points, the others in `finished` 25. A ranger gets 50 + 25 + 25 and
 * a monk 50 + 50, so both kinds of path come to 100.
 */
const fiftyPoints: (keyof typeof MasteryEntry)[] = [
  'rogue',
  'warrior',
  'mage',
  'rogueWarrior',
  'mageRogue',
  'warriorMage',
];

/** Who fights in the arena for those who don't dare to, yet. Affinity points are told, all others follow from the path. */
export const heroes = readTable(
  {
    name: text,
    subtitle: text,
    path: nameOf(FinalPath),
    element: nameOf(Element),
    colour: hexColour,
    will: whole,
    strength: whole,
    endurance: whole,
    dexterity: whole,
    skin: text,
    description: text,
  },
  `
number | name | subtitle | path | element | colour | will | strength | endurance | dexterity | skin | description
1 | Sylva | of the Long Shot | ranger | air | 3f9e4d | 10 | 50 | 0 | 40 | Sylva of the Long Shot | Grew up in a tree, moved to a taller one. Never wastes an arrow, and always goes back for it.
2 | Nix | Probably Behind You | assassin | fire | 6a6f8c | 0 | 50 | 0 | 50 | Nix | Has never been seen arriving. Collects stockings, knives and debts.
3 | Bram Redhand | Loud and Unharmed | berserker | fire | c8321f | 0 | 70 | 30 | 0 | Bram Redhand | Lost a glove in his first fight and has been looking for its owner since.
4 | Dame Gerda | Nobody Gets Past | warden | earth | b48a5a | 50 | 10 | 40 | 0 | Dame Gerda | Held the village gate for three days, then went home because the soup was ready.
5 | Old Hazel | Older Than the Tree | druid | earth | 7aa23c | 40 | 0 | 60 | 0 | Old Hazel | Heals anything that holds still, and most things that don't.
6 | Mordecai Finch | Undertaker, by Appointment | necromancer | water | 5b4a86 | 80 | 0 | 0 | 20 | Mordecai Finch | Your loss is his business. He is very sorry, and very busy.
7 | Brother Tam | Gentle, Up to a Point | monk | neutral | d08a34 | 0 | 40 | 20 | 40 | Brother Tam | Forgives everybody. Afterwards.
8 | Lira Quickstring | Too Loud for Taverns | bard | air | e05fa0 | 40 | 20 | 0 | 40 | Lira Quickstring | Plays until the enemy gives up. The record is four bars.
9 | Ser Aldous | Shining Example | guardian | fire | e9c14f | 40 | 30 | 30 | 0 | Ser Aldous | Never took a scratch on the armor. Can't say the same about the people around it.
10 | The Masked Count | Fashionably Lethal | assassin | water | 8e1f3a | 0 | 60 | 0 | 40 | Masked Count | Of what, nobody counted.
11 | Ottoline | Keeper of Late Books | necromancer | fire | 3c6e8f | 90 | 0 | 10 | 0 | Night Librarian | Silence in the arena, please.
12 | Finn the Brewer | Steady on His Feet | monk | earth | 59a37d | 0 | 50 | 10 | 40 | Drunken Master | It looks like luck. It is forty years of practice, and a little luck.
`,
).map((row) => {
  const skin = skins.find(({ name }) => name === row.skin);
  // A misspelt skin stops the import and names the hero, instead of leaving one without a look.
  if (!skin) throw new Error(`${row.name} wears "${row.skin}", which is no skin`);
  // One place for each mastery entry, indexed by the numbers in `MasteryEntry`. Starting from
  // zeros matters, as the two steps below write only the entries that this hero has.
  const points = new Array<number>(19).fill(0);
  for (const affinity of ['will', 'strength', 'endurance', 'dexterity'] as const) {
    points[MasteryEntry[affinity]] = row[affinity];
  }
  for (const entry of finished[row.path]) points[MasteryEntry[entry]] = fiftyPoints.includes(entry) ? 50 : 25;
  // `skin` must stand after the spread, so that the number replaces the name from the table.
  return { ...row, skin: skin.number, group: groups[row.path], points };
});
