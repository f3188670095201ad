/*
 * Turns the list of equipment into pictures, with colours that depend on a piece's floor, its
 * element and the kind of thing its sign shows. `equipmentPictures` names a picture for each
 * piece. When one is drawn, `signOf` takes the floor's metal and trim, gets the recipe for the
 * sign from `makeOf` and puts real paints into it for `drawSign`.
 */
import { equipment } from '../../content/equipment.ts';
import type { Picture } from '../picture.ts';
import { drawSign, type Sign } from './sign.ts';
import type { Paint } from './tones.ts';

/** What smiths work with on each floor, and what they trim it with. */
const floors: [metal: Paint, trim: Paint][] = [
  ['neutral', 'leather'],
  ['rust', 'leather'],
  ['bone', 'wood'],
  ['stone', 'brass'],
  ['iron', 'leather'],
  ['teal', 'gold'],
  ['brass', 'iron'],
  ['neutral', 'grass'],
  ['gold', 'blood'],
  ['ice', 'gold'],
  ['lilac', 'gold'],
];

/**
 * 'metal', 'trim' and 'element' differ from piece to piece and are looked up in `signOf`; the
 * other names are paints already.
 */
type Stuff = Paint | 'metal' | 'trim' | 'element';
/**
 * Options such as `grip` and `between` pass through unchanged, so a paint within `between` has to
 * be a real one, not 'metal' or 'trim'.
 */
interface Make extends Omit<Sign, 'sign' | 'paints' | 'inside'> {
  of: Stuff[];
  inside?: Stuff;
  signs: string;
}

/** Anything else is of the floor's metal, with a trim and a detail in the colour of its element. */
const metalwork: Make = { of: ['metal', 'trim', 'element'], signs: '' };

/**
 * Searched from the top: a sign that stood in two lists would get the first recipe.
 */
const makes: Make[] = [
  {
    of: ['metal', 'wood', 'element'],
    grip: 0.5,
    signs: 'hatchet stone-axe trowel war-pick pitchfork gavel fire-axe scythe battle-axe thor-hammer ladle',
  },
  {
    of: ['element', 'metal', 'trim'],
    signs: `phrygian-cap santa-hat pointy-hat hood skimmer-hat magic-hat pope-crown
      fur-shirt sleeveless-top sleeveless-jacket shirt robe travel-dress vampire-cape pirate-coat wing-cloak
      roman-toga ample-dress cape-armor poncho
      corset bow-tie-ribbon loincloth towel skirt underwear ribbon umbrella
      socks slippers ballerina-shoes flip-flops tabi-boot high-heel rubber-boot`,
  },
  {
    of: ['leather', 'metal', 'element'],
    signs: `leather-vest leather-armor belt belt-armor belt-buckles pouch-with-beads knapsack wallet swap-bag whip
      boots sandal leather-boot walking-boot steeltoe-boots cork-hat sombrero`,
  },
  {
    of: ['wood', 'metal', 'element'],
    signs: `round-shield tribal-shield wooden-door wood-club dough-roller wooden-clogs dwarf-helmet
      pocket-bow high-shot fishing-pole bagpipes ocarina`,
  },
  {
    of: ['metal', 'element'],
    signs: `feather-necklace intricate-necklace primitive-necklace heart-necklace gem-pendant gem-chain earrings
      pearl-earring power-ring big-diamond-ring tiara crystal-ball lantern-flame old-lantern`,
  },
  { of: ['element', 'metal'], inside: 'element', bold: 6, signs: 'black-belt' },
  { of: ['metal', 'trim'], bold: 6, open: true, signs: 'lasso' },
  { of: ['orange', 'wood'], grip: 0.55, signs: 'torch' },
  { of: ['gold', 'orange'], signs: 'plastic-duck' },
  { of: ['red', 'neutral'], signs: 'winter-hat' },
  { of: ['pink'], signs: 'rabbit-head' },
  { of: ['neutral', 'wood'], signs: 'kitchen-knives' },
  { of: ['red'], between: ['neutral', 1], bold: 8, signs: 'candy-canes' },
  { of: ['red'], between: ['neutral', 3], bold: 8, signs: 'life-buoy' },
  { of: ['pink', 'ice', 'gold'], signs: 'easter-egg' },
  { of: ['rust', 'gold'], inside: 'orange', signs: 'pumpkin-mask' },
  { of: ['gold', 'fire'], signs: 'burning-book' },
  { of: ['fire', 'bone', 'bone'], signs: 'dice-fire' },
];

/** These have lines that get lost where players see them small. */
const bolder: { [sign: string]: number | undefined } = {
  'belt-armor': 8,
  'belt-buckles': 10,
  'eye-of-horus': 16,
  'feather-necklace': 16,
  'gem-chain': 12,
  'pendant-key': 8,
  'primitive-necklace': 14,
};

/**
 * The lists run over several lines, so any run of white space parts the names. Whole names are
 * compared: 'belt' does not find 'black-belt'.
 */
const makeOf = (sign: string): Make => makes.find(({ signs }) => signs.split(/\s+/).includes(sign)) ?? metalwork;

const signOf = ({ sign, floor, element }: (typeof equipment)[number]): Sign => {
  // `floor` counts from 0, so 0 to 10 have an entry.
  const [metal, trim] = floors[floor]!;
  const stuffs: Partial<Record<Stuff, Paint>> = { metal, trim, element };
  const paint = (stuff: Stuff) => stuffs[stuff] ?? (stuff as Paint);
  // `signs` is taken out so that it does not end up in the sign. A recipe's own `bold` wins over
  // the table: 'belt-armor' has none in its recipe and gets 8.
  const { of, signs: _, inside, bold = bolder[sign], ...rest } = makeOf(sign);
  // For 'boots' on floor 5, 'leather' stays, 'metal' becomes 'teal' and 'element' the piece's own
  // paint.
  return { ...rest, sign, bold, paints: of.map(paint), ...(inside && { inside: paint(inside) }) };
};

export const equipmentPictures = (): Picture[] =>
  equipment.map((piece) => ({ name: `equipment/${piece.number}.png`, draw: () => drawSign(signOf(piece)) }));
