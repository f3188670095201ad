/*
 * Checks that whatever the content rows refer to is really drawn. The names of all drawn pictures
 * are gathered once into a set; the tests derive the wanted names from the catalogues and skill
 * effects and expect none to be missing. No picture is painted here, only names are compared.
 */
import { expect, it } from 'vitest';
import { catalogues } from '../content/catalogues.ts';
import type { Catalogues } from '../protocol/catalogues/records.ts';
import { ElementCode } from '../protocol/catalogues/records.ts';
import { skillEffects } from '../rules/skillEffects/index.ts';
import { pictures as effects } from './effects/index.ts';
import { pictures as heroes } from './heroes/index.ts';
import { pictures as monsters } from './monsters/index.ts';
import type { Picture } from './picture.ts';
import { pictures as scenes } from './scenes/index.ts';
import { pictures as signs } from './signs/index.ts';

/**
 * Some modules export a finished list, others a function that builds it.
 */
const folders: (Picture[] | (() => Picture[]))[] = [effects, heroes, monsters, scenes, signs];
const drawn = new Set(folders.flatMap((folder) => (Array.isArray(folder) ? folder : folder()).map(({ name }) => name)));

/**
 * Gives the names for one row without ".png"; the number is the row's index in its catalogue.
 */
type Names<K extends keyof Catalogues> = (row: Catalogues[K][number], number: number) => string[];

const one = (folder: string) => (_: unknown, number: number) => [`${folder}/${number}`];
/**
 * Row 7 of the monsters needs "monsters/7" and "monsters/7b".
 */
const twoFrames = (folder: string) => (_: unknown, number: number) => [`${folder}/${number}`, `${folder}/${number}b`];
const framesOf =
  (folder: string) =>
  ({ animation }: { animation: { frameCount: number } }, number: number) =>
    Array.from({ length: animation.frameCount }, (_, frame) => `${folder}/${number}.${frame}`);

/** By which names screens ask for the pictures of a row. Characters stand on the first ten house objects. */
const pictureNames: { [K in keyof Catalogues]?: Names<K> } = {
  // Skills without unlock points need no picture, except those in rows 0 and 1; row 0 is skipped
  // further down anyway.
  skills: ({ elements, unlockPoints }, number) => {
    if (unlockPoints === 0 && number > 1) return [];
    // From this code on the element isn't fixed, so the picture is needed once for each of the
    // elements 0 to 4.
    const takesAnyElement = elements[0]! >= ElementCode.own;
    return takesAnyElement ? [0, 1, 2, 3, 4].map((element) => `skills/${number}.${element}`) : [`skills/${number}`];
  },
  skins: twoFrames('skins'),
  monsters: twoFrames('monsters'),
  resources: one('resources'),
  equipment: one('equipment'),
  challenges: one('challs'),
  finalPassives: (_, number) => [`passives/f${number}`, `passives/f${number}r`],
  statusEffects: one('se'),
  hpFlares: one('flaresHP'),
  profileFlares: framesOf('flaresProfile'),
  rankingFlares: framesOf('flaresRanking'),
  // Objects 1 to 10 need no picture of their own.
  houseObjects: (_, number) => (number > 10 ? [`buildings/house/objects/${number}`] : []),
  houseLayouts: one('buildings/house/base'),
};

/** The catalogues whose row 0 players see. */
const FROM_ZERO = ['hpFlares', 'profileFlares', 'rankingFlares', 'houseLayouts'];

it.each(Object.keys(pictureNames) as (keyof Catalogues)[])('%s: each row has its pictures', (catalogue) => {
  // The key is only known as a union here, so the compiler can't pair the function with its row
  // type by itself.
  const namesOf = pictureNames[catalogue] as Names<typeof catalogue>;
  // Row 0 is passed over, unless its catalogue is listed in FROM_ZERO.
  const missing = catalogues[catalogue].flatMap((row, number) =>
    number === 0 && !FROM_ZERO.includes(catalogue)
      ? []
      : namesOf(row, number)
          .filter((name) => !drawn.has(`${name}.png`))
          .map((name) => `${row.name} has no ${name}.png`),
  );
  // Comparing the whole list, not its length, makes a failure name each missing picture.
  expect(missing).toEqual([]);
});

it('chests and skill effects have each of their frames', () => {
  // Empty entries among the frames stand for no picture and are dropped. These names carry their
  // ending already, so none is added.
  const frames = [...catalogues.shopItems, ...skillEffects].flatMap((item) => item.frames).filter(Boolean);
  expect(frames.filter((name) => !drawn.has(name))).toEqual([]);
});
