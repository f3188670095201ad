import type { Bitmap } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign, drawTogether, drawWhite, type Sign } from './sign.ts';
import type { Paint } from './tones.ts';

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
  10: ['gears', 'neutral', 'brass'],
  13: ['hearts', 'red'],
  14: ['broadsword', 'neutral', 'gold'],
  15: ['crystal-wand', 'violet', 'gold'],
  16: ['templar-shield', 'neutral', 'gold'],
  17: ['magic-shield', 'violet', 'gold'],
  18: ['wingfoot', 'grass', 'gold'],
  19: ['shield-reflect', 'neutral', 'gold'],
  20: ['sword-clash', 'neutral', 'gold'],
  21: ['health-normal', 'grass'],
  22: ['heart-beats', 'red', 'neutral'],
  23: ['bullseye', 'red', 'gold'],
  25: ['hourglass', 'gold', 'ice'],
  26: ['droplets', 'blood'],
  27: ['poison-bottle', 'earth', 'bone'],
  28: ['dodging', 'air', 'neutral'],
  29: ['gem-pendant', 'gold', 'red'],
  30: ['belt', 'leather', 'gold'],
  31: ['visored-helm', 'neutral', 'iron', 'gold'],
  32: ['chest-armor', 'neutral', 'gold'],
  33: ['boots', 'leather', 'gold'],
  35: ['gladius', 'neutral', 'gold'],
  37: ['bright-explosion', 'orange', 'red'],
  38: ['round-shield', 'neutral', 'wood'],
  39: ['vibrating-shield', 'sky', 'neutral'],
  40: ['sword-brandish', 'neutral', 'gold'],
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
  66: ['beast-eye', 'fire', 'gold'],
  67: ['quill-ink', 'neutral', 'water'],
  72: ['help', 'gold'],
  73: ['daemon-skull', 'bone', 'red'],
  74: ['clockwise-rotation', 'grass'],
  76: ['card-pick', 'neutral', 'gold'],
  77: ['spiked-dragon-head', 'fire', 'gold'],
  87: ['guarded-tower', 'violet', 'gold'],
  88: ['candy-canes', 'red', 'neutral'],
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
  70: 'heart-armor',
  71: 'sprint',
};

const elements: [sign: string, paint: Paint][] = [
  ['drop', 'water'],
  ['flame', 'fire'],
  ['three-leaves', 'earth'],
  ['whirlwind', 'air'],
];

const drawPower = (sign: string, paint: Paint): Bitmap =>
  drawTogether(
    { sign, paints: [paint], size: 22, x: 0, y: 0 },
    { sign: 'broadsword', paints: ['neutral', 'gold'], size: 18, x: 12, y: 12 },
  );

const drawResistance = (sign: string, paint: Paint): Bitmap =>
  drawTogether(
    { sign: 'shield', paints: [paint], size: 30, x: 0, y: 0 },
    { sign, paints: ['neutral'], size: 14, x: 8, y: 6 },
  );

const signOf = (entry: Entry): Sign => {
  if (!Array.isArray(entry)) return entry;
  const [sign, ...paints] = entry;
  return { sign, paints };
};

const draw = (number: string, draw: () => Bitmap): Picture => ({ name: `icons/${number}.png`, draw });

export const icons = (): Picture[] => [
  ...Object.entries(signs).map(([number, entry]) => draw(number, () => drawSign(signOf(entry)))),
  ...Object.entries(white).map(([number, sign]) => draw(number, () => drawWhite({ sign }))),
  ...elements.flatMap(([sign, paint], element) => [
    draw(`14.${element}`, () => drawPower(sign, paint)),
    draw(`16.${element}`, () => drawResistance(sign, paint)),
    draw(`21.${element}`, () => drawSign({ sign: 'health-normal', paints: [paint] })),
  ]),
];
