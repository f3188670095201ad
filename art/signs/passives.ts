/*
 * Lists the passive pictures as names paired with functions that draw only when called. The perks
 * and the bear come in colour, the final paths and a plain circle in pure white for the game to
 * colour. A name ending in r marks the variant drawn at ROUND_SIZE. Numbers in the names follow
 * the places in the two lists, so moving an entry renames its pictures.
 */
import type { Bitmap } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign, drawTogether, drawWhite, type Sign } from './sign.ts';
import { drawRound, ROUND_SIZE } from './tile.ts';

/** What the paths grant, from "No Mercy" to "Tank, You". */
const perks: Sign[] = [
  { sign: 'reaper-scythe', paints: ['neutral', 'red'] },
  { sign: 'eye-target', paints: ['orange', 'neutral'] },
  { sign: 'running-shoe', paints: ['grass', 'neutral'] },
  { sign: 'golem-head', paints: ['stone', 'gold'] },
  { sign: 'stone-tower', paints: ['stone'] },
  { sign: 'mailed-fist', paints: ['stone', 'brass', 'brass'] },
  { sign: 'health-potion', paints: ['red', 'neutral'] },
  { sign: 'fairy-wand', paints: ['violet', 'gold', 'gold'] },
  { sign: 'crystal-shine', paints: ['lilac'] },
  { sign: 'snake-spiral', paints: ['grass'] },
  { sign: 'two-coins', paints: ['gold', 'neutral'] },
  { sign: 'tortoise', paints: ['earth', 'wood'] },
];

/** The final paths, Ranger to Guardian. They are white, since each path colours its own. */
const finals = [
  'high-shot',
  'hooded-assassin',
  'battle-axe',
  'guarded-tower',
  'stag-head',
  'skull-staff',
  'meditation',
  'lyre',
  'templar-shield',
];

/** Tales of Sword and Staff. */
const drawTales = (size: number): Bitmap => {
  // drawTogether adds 2 points to each sign for its outline, hence 30 and not 32: size 30 starts
  // at 0 and fills the picture, size 23 starts at 3.
  const edge = Math.floor((30 - size) / 2);
  // The later sign covers the earlier one, so the sword lies over the wand.
  return drawTogether(
    { sign: 'crystal-wand', paints: ['violet', 'gold'], mirrored: true, size, x: edge, y: edge },
    { sign: 'broadsword', paints: ['neutral', 'gold'], size, x: edge, y: edge },
  );
};

const bear: Sign = { sign: 'polar-bear', paints: ['ice'] };

const picture = (name: string, draw: () => Bitmap): Picture => ({ name: `passives/${name}.png`, draw });

export const passivePictures = (): Picture[] => [
  ...perks.flatMap((sign, index) => [
    picture(`${index + 1}`, () => drawSign(sign)),
    picture(`${index + 1}r`, () => drawRound(sign)),
  ]),
  ...finals.flatMap((sign, index) => [
    picture(`f${index + 1}`, () => drawWhite({ sign })),
    picture(`f${index + 1}r`, () => drawWhite({ sign, size: ROUND_SIZE })),
  ]),
  picture('f0r', () => drawWhite({ sign: 'circle', size: ROUND_SIZE })),
  picture('mix1', () => drawTales(30)),
  picture('mix1r', () => drawTales(ROUND_SIZE)),
  picture('mix2', () => drawSign(bear)),
  picture('mix2r', () => drawRound(bear)),
];
