/*
 * Turns the content tables into text that can be searched and shown. Each table is a shelf with a
 * title and, for some, a picture folder; `all` flattens the shelves into one list while `tell`
 * puts their fields into words. That happens once, when the module loads, and both searches filter
 * the finished list, so later changes to a table wouldn't appear in them.
 */
import { challenges } from '../../content/challenges.ts';
import { equipment } from '../../content/equipment.ts';
import { finalPassives } from '../../content/finalPassives.ts';
import { hpFlares, profileFlares, rankingFlares } from '../../content/flares.ts';
import { foodRecipes } from '../../content/foodRecipes.ts';
import { heroes } from '../../content/heroes.ts';
import { houseLayouts } from '../../content/houseLayouts.ts';
import { houseObjects } from '../../content/houseObjects.ts';
import { monsters } from '../../content/monsters.ts';
import { monsterPlay } from '../../content/play.ts';
import { resources } from '../../content/resources.ts';
import { skills } from '../../content/skills.ts';
import { skins } from '../../content/skins.ts';
import { statusEffects } from '../../content/statusEffects.ts';
import { titles } from '../../content/titles.ts';

/**
 * The least that a shelf asks of a table. The rows carry more fields at run time, and `all` tells
 * those as well.
 */
interface Row {
  number: number;
  name: string;
}

/** What designers write, with the folder of its pictures. */
const shelves: { title: string; folder?: string; rows: Row[] }[] = [
  {
    title: 'monster',
    folder: 'monsters',
    rows: monsters.map((row) => ({ ...row, stats: monsterPlay[row.number]!.statsAt(row.level) })),
  },
  { title: 'skill', folder: 'skills', rows: skills },
  { title: 'equipment', folder: 'equipment', rows: equipment },
  { title: 'resource', folder: 'resources', rows: resources },
  { title: 'meal', rows: foodRecipes },
  { title: 'status effect', folder: 'se', rows: statusEffects },
  { title: 'skin', folder: 'skins', rows: skins },
  { title: 'hero', rows: heroes },
  { title: 'final passive', rows: finalPassives },
  { title: 'challenge', folder: 'challs', rows: challenges },
  { title: 'title', rows: titles },
  { title: 'HP flare', folder: 'flaresHP', rows: hpFlares },
  { title: 'profile flare', folder: 'flaresProfile', rows: profileFlares },
  { title: 'ranking flare', folder: 'flaresRanking', rows: rankingFlares },
  { title: 'house object', folder: 'buildings/house/objects', rows: houseObjects },
  { title: 'house', folder: 'buildings/house/base', rows: houseLayouts },
];

/**
 * Shelves without a folder can't match a string, and an unknown folder gives an empty list instead
 * of an error.
 */
export const rowsOfFolder = (folder: string): Row[] => shelves.find((shelf) => shelf.folder === folder)?.rows ?? [];

/** Numbers that point to other rows read as their names. */
const tell = (value: unknown): string => {
  // Arrays come before objects because they are objects too, and would otherwise be told as pairs
  // of index and value. An empty array gives an empty text.
  if (Array.isArray(value)) return value.map(tell).join(', ');
  // `typeof null` is 'object', so null needs its own test; taking it apart below would throw.
  if (typeof value !== 'object' || value === null) return String(value);
  const { resource, stat, effect, ...others } = value as Record<string, unknown>;
  // Numbers start at 1 and indexes at 0, hence the subtraction; a number outside its table throws.
  // Both `stat` and `effect` are looked up among the status effects. For example, `{ resource: 1,
  // amount: 5 }` becomes the first resource's name followed by "amount 5".
  const named = [
    typeof resource === 'number' && resources[resource - 1]!.name,
    typeof stat === 'number' && statusEffects[stat - 1]!.name,
    typeof effect === 'number' && statusEffects[effect - 1]!.name,
  ].filter(Boolean);
  return [
    ...named,
    Object.entries(others)
      .map(([name, part]) => `${name} ${tell(part)}`)
      .join(', '),
  ].join(' ');
};

const all = shelves.flatMap(({ title, folder, rows }) =>
  rows.map((row) => {
    // The number and name identify a row and are kept apart, so a search through the fields
    // doesn't find a row by its own name.
    const { number, name, ...fields } = row;
    const told = Object.entries(fields).flatMap(([field, value]): [string, string][] => {
      const text = tell(value);
      // Returning an empty array lets `flatMap` drop the field. Undefined has to be tested on the
      // value itself, since `tell` has already turned it into the word "undefined".
      return value === undefined || text === '' ? [] : [[field, text]];
    });
    return { title, folder, number, name, fields: told };
  }),
);
export type ToldRow = (typeof all)[number];

/** Rows by a part of their name, or by what they are and their number: "skin 12". */
export const findRows = (wanted: string): ToldRow[] => {
  const words = wanted.trim().toLowerCase();
  // Every name contains the empty string, so without this a blank search would return all rows.
  if (words === '') return [];
  return all.filter(({ title, number, name }) => {
    // The label has to match in full: "skin 1" doesn't find skin 12 by its label, whereas any part
    // of a name is enough.
    const label = `${title} ${number}`.toLowerCase();
    return label === words || name.toLowerCase().includes(words);
  });
};

/** Who drops, needs, uses or sells it. */
export const rowsThatName = ({ name }: ToldRow): ToldRow[] =>
  all.filter((row) => row.name !== name && row.fields.some(([, text]) => text.includes(name)));
