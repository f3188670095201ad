/*
 * Makes the numbered icons of the screens from several tables, each with its own way of drawing:
 * coloured signs, white ones and the signs of status effects. `icons` walks through the tables and
 * adds the pair of cards and the healing sign in four tints. The keys of the tables become file
 * names, and the drawing itself waits until a picture's `draw` is called.
 */
import type { Tint } from '../../content/tints.ts';
import type { Bitmap } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign, drawTogether, drawWhite, type Sign } from './sign.ts';
import { drawStatus } from './statuses.ts';
import { tintedSign } from './tinted.ts';
import type { Paint } from './tones.ts';

/**
 * The short form lists a sign and its paints in order. A sign that needs more, such as `grip`,
 * `bold` or `inside`, is written out in full.
 */
type Entry = [sign: string, ...paints: Paint[]] | Sign;

/** Numbers as the screens use them. */
const signs: Record<string, Entry> = {
  1: ['crown-coin', 'gold'],
  2: ['rupee', 'violet'],
  4: ['round-star', 'gold'],
  5: ['swap-bag', 'leather', 'gold'],
  6: ['anvil', 'iron'],
  7: ['hot-meal', 'neutral', 'brass'],
  8: ['star-swirl', 'lilac', 'gold'],
  9: ['crossed-swords', 'neutral', 'gold'],
  10: ['cog', 'neutral', 'brass'],
  19: ['shield-impact', 'neutral', 'gold'],
  20: ['sword-clash', 'neutral', 'gold'],
  25: ['hourglass', 'gold', 'ice'],
  29: ['gem-pendant', 'gold', 'red'],
  30: ['belt', 'leather', 'gold'],
  31: ['visored-helm', 'neutral', 'iron', 'gold'],
  32: ['chest-armor', 'neutral', 'gold'],
  33: ['boots', 'leather', 'gold'],
  35: ['gladius', 'neutral', 'gold'],
  38: ['round-shield', 'neutral', 'wood'],
  39: ['vibrating-shield', 'sky', 'neutral'],
  40: { sign: 'broadsword', paints: ['neutral', 'gold'], grip: 0.38 },
  41: ['battle-gear', 'neutral', 'gold'],
  42: ['inner-self', 'gold'],
  43: ['dungeon-gate', 'stone', 'wood'],
  44: ['drop', 'water'],
  45: ['flame', 'fire'],
  46: ['three-leaves', 'earth'],
  47: ['whirlwind', 'air'],
  48: ['polar-star', 'neutral'],
  49: ['fork-knife-spoon', 'neutral'],
  50: ['wolf-head', 'neutral', 'red'],
  51: ['medieval-gate', 'stone', 'wood'],
  53: ['wolf-trap', 'neutral', 'red'],
  59: ['fire-ring', 'orange', 'red'],
  60: ['thumb-up', 'player'],
  64: ['thumb-down', 'player'],
  65: ['anticlockwise-rotation', 'lilac'],
  66: { sign: 'lion', paints: ['gold', 'rust'], bold: 6 },
  67: ['quill-ink', 'neutral', 'water'],
  // The tiles of the Affinity Chamber bring the colour.
  '68.0': ['biceps', 'neutral'],
  '69.0': ['third-eye', 'neutral'],
  '70.0': ['heart-shield', 'neutral'],
  '71.0': ['sprint', 'neutral'],
  72: ['help', 'gold'],
  73: ['daemon-skull', 'bone', 'red'],
  74: ['clockwise-rotation', 'grass'],
  77: ['spiked-dragon-head', 'fire', 'gold'],
  87: ['guarded-tower', 'violet', 'gold'],
  88: { sign: 'candy-canes', paints: ['red'], between: ['neutral', 1], bold: 8 },
  89: ['envelope', 'bone', 'red'],
  92: ['atomic-slashes', 'orange', 'sky'],
  93: ['easter-egg', 'pink', 'ice', 'gold'],
  100: ['trophy', 'gold'],
  101: ['scallop', 'pink'],
  103: ['shaking-hands', 'brass'],
  104: ['compass', 'gold', 'red'],
  106: { sign: 'pumpkin-lantern', paints: ['rust', 'gold'], inside: 'orange' },
  109: ['warlord-helmet', 'iron', 'red'],
  118: ['house', 'wood', 'red'],
  119: ['gingerbread-man', 'rust', 'neutral'],
  120: ['egg-clutch', 'gold'],
  121: ['oyster-pearl', 'bone', 'neutral', 'pink'],
  122: ['candle-skull', 'bone', 'gold'],
};

/** The game lays its own colours over these. */
const white: Record<string, string> = {
  '44.1': 'drop',
  '45.1': 'flame',
  '46.1': 'three-leaves',
  '47.1': 'whirlwind',
  '48.1': 'polar-star',
  54: 'death-skull',
  68: 'biceps',
  69: 'third-eye',
  70: 'heart-shield',
  71: 'sprint',
};

/** Signs of the stats and of what fighters suffer from, by the number of their status effect. */
const statuses: Record<string, number> = {
  13: 1,
  14: 2,
  15: 3,
  16: 4,
  17: 5,
  18: 6,
  21: 9,
  22: 12,
  23: 7,
  26: 23,
  27: 24,
  28: 10,
  37: 8,
  '14.0': 13,
  '14.1': 14,
  '14.2': 15,
  '14.3': 16,
  '16.0': 18,
  '16.1': 19,
  '16.2': 20,
  '16.3': 21,
};

const HEALING = 'health-normal';
/**
 * The place in this list becomes the end of the file name: 21.0 is water, 21.1 fire, 21.2 earth
 * and 21.3 air. A new order would swap the pictures.
 */
const elements: Tint[] = ['water', 'fire', 'earth', 'air'];

const signOf = (entry: Entry): Sign => {
  // The short form is an array and the full one is not, which is enough to tell them apart.
  if (!Array.isArray(entry)) return entry;
  // ['rupee', 'violet'] becomes the sign 'rupee' with the paints ['violet'].
  const [sign, ...paints] = entry;
  return { sign, paints };
};

/** Two that are alike, as the game of Armory Memory wants them. */
const drawCards = (): Bitmap => {
  // Both cards come from this one object, so they stay alike and differ just in their place: the
  // second lies 14 points further right and 9 further down.
  const card = { sign: 'card-ace-spades', paints: ['neutral', 'gold'], size: 21 } satisfies Sign;
  return drawTogether({ ...card, x: -3, y: 0 }, { ...card, x: 11, y: 9 });
};

/**
 * The number is a string because some end in a zero that counts: '68.0' and '68' are different
 * icons, while as a number 68.0 would turn into 68. Inside, `draw` means the parameter, not this
 * function.
 */
const draw = (number: string, draw: () => Bitmap): Picture => ({ name: `icons/${number}.png`, draw });

/**
 * The tables share no key, and that has to stay so, since two equal keys would give two pictures
 * with the same name. In `statuses` the key names the file and the value picks the effect: icon 26
 * shows status 23.
 */
export const icons = (): Picture[] => [
  ...Object.entries(signs).map(([number, entry]) => draw(number, () => drawSign(signOf(entry)))),
  ...Object.entries(white).map(([number, sign]) => draw(number, () => drawWhite({ sign }))),
  ...Object.entries(statuses).map(([number, status]) => draw(number, () => drawStatus(status))),
  draw('76', drawCards),
  ...elements.map((tint, element) => draw(`21.${element}`, () => drawSign(tintedSign(HEALING, tint)))),
];
