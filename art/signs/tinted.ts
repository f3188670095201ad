/*
 * Colours a sign for the row of content that uses it. A table says which parts keep the row's own
 * tint and which take a fixed colour; tintedSign looks the sign up there, replaces the placeholder
 * and returns a sign ready for drawing. The resources and challenges are listed here in that way,
 * and skills and status effects call the same function.
 */
import { challenges } from '../../content/challenges.ts';
import { resources } from '../../content/resources.ts';
import type { Tint } from '../../content/tints.ts';
import type { Picture } from '../picture.ts';
import { drawSign, type Sign } from './sign.ts';
import type { Paint } from './tones.ts';

/**
 * 'own' stands for the tint of the row and must be replaced before drawing, since it is no paint
 * itself.
 */
type Stuff = Paint | 'own';
/**
 * The plain list is short for paints alone. The longer form is needed to fill what the lines
 * enclose or to thicken fine lines. Order counts: first the large parts, then the smaller ones,
 * then the details, and the last colour also serves for the sizes after it.
 */
type Make = Stuff[] | { paints: Stuff[]; inside?: Stuff; bold?: number };

/** Rows give a thing one colour, its own. These signs have parts that look odd in it. */
const makes: Record<string, Make> = {
  acorn: ['own', 'own', 'leather'],
  'amber-mosquito': ['own', 'brass', 'leather'],
  amphora: ['own', 'gold', 'gold'],
  'anvil-impact': ['own', 'orange', 'orange'],
  'asian-lantern': ['own', 'gold', 'gold'],
  'barbed-spear': ['own', 'wood', 'red'],
  'battle-axe': ['own', 'wood', 'gold'],
  'beer-stein': ['own', 'neutral'],
  'boar-tusks': ['own', 'own', 'red'],
  'bolt-spell-cast': ['own', 'gold', 'gold'],
  'bottle-vapors': ['own', 'sky'],
  broadsword: ['own', 'gold', 'gold'],
  'broken-pottery': ['own', 'brass', 'brass'],
  broom: ['own', 'wood'],
  bullseye: ['own', 'gold', 'gold'],
  'burning-embers': ['own', 'gold', 'gold'],
  'burning-skull': ['own', 'gold', 'bone'],
  cabbage: ['own', 'grass', 'grass'],
  'candle-holder': ['own', 'orange'],
  'carnivorous-plant': ['own', 'earth', 'earth'],
  'cheese-wedge': ['own', 'gold', 'brass'],
  'chicken-leg': ['own', 'bone'],
  'chili-pepper': ['own', 'earth'],
  chisel: ['own', 'wood'],
  'coal-pile': ['own', 'own', 'orange'],
  'coffee-mug': ['own', 'own', 'wood'],
  'coins-pile': ['own', 'own', 'orange'],
  'cotton-flower': ['own', 'wood'],
  'death-juice': ['own', 'lilac'],
  'deer-head': ['wood', 'own'],
  'door-ring-handle': ['own', 'brass'],
  'dorsal-scales': ['own', 'gold'],
  'dragon-head': ['own', 'own', 'red'],
  eyelashes: { paints: ['own'], bold: 24 },
  'falling-star': ['own', 'orange'],
  fangs: ['own', 'blood', 'blood'],
  fireball: ['own', 'gold', 'gold'],
  'firework-rocket': ['own', 'orange', 'gold'],
  'floating-crystal': ['own', 'lilac'],
  flour: ['own', 'gold', 'wood'],
  'flying-flag': ['own', 'wood'],
  'flower-emblem': ['own', 'gold', 'gold'],
  gavel: ['own', 'brass'],
  'glowing-artifact': ['own', 'gold', 'gold'],
  'grain-bundle': ['own', 'gold', 'gold'],
  grapes: ['earth', 'own', 'own'],
  'ham-shank': ['own', 'bone'],
  'hammer-drop': ['own', 'wood'],
  healing: ['own', 'neutral', 'neutral'],
  hedgehog: { paints: ['own'], inside: 'wood', bold: 12 },
  invisible: { paints: ['own'], bold: 16 },
  'herbs-bundle': ['own', 'grass', 'gold'],
  honeypot: ['own', 'wood'],
  incense: ['own', 'lilac'],
  juggler: ['own', 'gold', 'gold'],
  log: ['own', 'brass'],
  lorgnette: ['own', 'ice', 'ice'],
  lotus: ['own', 'lilac'],
  'match-tip': ['own', 'wood', 'wood'],
  'mason-jar': ['own', 'neutral'],
  'mighty-horn': ['own', 'brass'],
  moai: ['own', 'stone'],
  nails: ['own', 'rust'],
  nectar: ['own', 'gold', 'gold'],
  'old-lantern': ['own', 'orange', 'orange'],
  'oyster-pearl': ['own', 'neutral', 'neutral'],
  pineapple: ['earth', 'own', 'own'],
  'plant-roots': ['own', 'earth', 'earth'],
  'plant-seed': ['own', 'grass'],
  'poison-bottle': ['own', 'bone', 'bone'],
  'pollen-dust': ['own', 'earth', 'gold'],
  'queen-crown': ['own', 'red', 'red'],
  raining: ['own', 'sky', 'sky'],
  raspberry: ['own', 'own', 'earth'],
  'rope-coil': { paints: ['own'], bold: 16 },
  'sewing-string': ['brass', 'own'],
  'shield-echoes': ['own', 'sky'],
  'small-fire': ['own', 'gold'],
  'smoke-bomb': { paints: ['own'], inside: 'coal', bold: 14 },
  soap: ['own', 'sky', 'sky'],
  socks: ['own', 'lilac', 'lilac'],
  'spotted-mushroom': ['own', 'bone', 'bone'],
  'star-medal': ['own', 'red'],
  steak: { paints: ['own', 'bone', 'bone'], inside: 'red' },
  'steampunk-goggles': ['own', 'brass', 'brass'],
  stopwatch: ['own', 'neutral', 'neutral'],
  teapot: ['own', 'brass'],
  tentacurl: ['own', 'lilac'],
  'thrown-daggers': ['own', 'gold', 'gold'],
  'tied-scroll': ['own', 'red', 'red'],
  towel: ['own', 'wood'],
  trumpet: ['own', 'brass', 'brass'],
  'turtle-shell': ['own', 'teal'],
  'wasp-sting': ['own', 'coal'],
  'wave-crest': ['own', 'ice', 'ice'],
};

/** A sign in the colour of its row. */
export const tintedSign = (sign: string, tint: Tint): Sign => {
  // A sign without an entry is drawn wholly in the tint of its row.
  const make = makes[sign] ?? ['own'];
  // Brings both forms to one shape. For a plain list, inside and bold stay undefined, and an
  // undefined bold later falls back to 0, which adds no stroke.
  const { paints, inside, bold }: Exclude<Make, Stuff[]> = Array.isArray(make) ? { paints: make } : make;
  const paint = (stuff: Stuff): Paint => (stuff === 'own' ? tint : stuff);
  // A battle-axe with the tint red gets red, wood and gold: a red main part, wood for the smaller
  // parts and gold for the details. A deer-head puts wood first, so its largest parts ignore the
  // tint. The key inside is added only where the table names one, such as wood for the hedgehog.
  return { sign, paints: paints.map(paint), bold, ...(inside && { inside: paint(inside) }) };
};

/**
 * The number of a row becomes its file name, so numbers must differ within a folder.
 */
const drawRows = (folder: string, rows: { number: number; sign: string; tint: Tint }[]): Picture[] =>
  rows.map(({ number, sign, tint }) => ({
    name: `${folder}/${number}.png`,
    // The table is read only when the picture is drawn, so building the list costs little.
    draw: () => drawSign(tintedSign(sign, tint)),
  }));

export const tintedPictures = (): Picture[] => [...drawRows('resources', resources), ...drawRows('challs', challenges)];
