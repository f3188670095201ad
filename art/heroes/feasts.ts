/*
 * Dresses twelve figures, numbered 34 to 45, by giving each a skin and a list of layers.
 * drawFigure paints the layers in the order given, so a later one covers an earlier one: the cat's
 * tail comes first and ends up behind trousers and tunic. Colour names belong to a piece's letters
 * by position, so 'wood', 'wood', 'player' on the broom means wood for abc and def and the player
 * colour for ghi. A name too few makes drawPiece throw, while one too many goes unnoticed. Each
 * number turns into a file name such as skins/34.png and has to be unique across all wardrobes.
 */
import { look, type Wardrobe } from './figure.ts';
import * as backs from './pieces/backs.ts';
import * as blades from './pieces/blades.ts';
import * as bows from './pieces/bows.ts';
import * as capes from './pieces/capes.ts';
import * as faces from './pieces/faces.ts';
import * as hair from './pieces/hair.ts';
import * as hands from './pieces/hands.ts';
import * as hats from './pieces/hats.ts';
import * as hoods from './pieces/hoods.ts';
import * as legs from './pieces/legs.ts';
import * as poles from './pieces/poles.ts';
import * as shields from './pieces/shields.ts';
import * as staves from './pieces/staves.ts';
import * as things from './pieces/things.ts';
import * as tops from './pieces/tops.ts';

/**
 * A layer of [head] alone names no colours, so the piece may use just the skin letters, ink, white
 * and the rubbing out; a letter from a to i would find no colour and throw. Clothes are listed
 * before it, and hair, eyes, hoods and hats after it, so that these can lie over the face. Only
 * the Pumpkin Knight goes without, wearing pumpkinHead in its place. The skin named first in a
 * look serves the letters s, t, u and r of all its pieces: the hand on the bow of 38 comes out in
 * 'fair' without being listed.
 */
const { head } = faces;

/** Looks of Halloween, Christmas, Easter and summer, three each. */
export const feastLooks: Wardrobe = {
  // Pumpkin Knight
  34: look(
    'fair',
    [capes.cape, 'player'],
    [legs.greaves, 'iron', 'player'],
    [tops.tabard, 'iron', 'player', 'leather'],
    [faces.pumpkinHead, 'pumpkin', 'green', 'ghost'],
    [blades.rustySword, 'iron', 'pumpkin', 'leather'],
  ),
  // Black Cat
  35: look(
    'shade',
    [backs.catTail, 'black'],
    [legs.trousers, 'player', 'black'],
    [tops.tunic, 'player', 'black'],
    [capes.scarf, 'player'],
    [head],
    [faces.glowingEyes, 'gold'],
    [hoods.catHood, 'black', 'player'],
    [hands.claws, 'player', 'white'],
    [hands.nearClaws, 'player', 'white'],
  ),
  // Candle Witch
  36: look(
    'fair',
    [legs.skirt, 'player', 'player'],
    [tops.robe, 'night', 'player'],
    [head],
    [hair.long, 'violet'],
    [hats.candleHat, 'night', 'player'],
    [hats.brimCandles, 'white', 'ember'],
    [poles.broom, 'wood', 'wood', 'player'],
  ),
  // Winter Grandfather
  37: look(
    'fair',
    [legs.trousers, 'black', 'red'],
    [tops.tunic, 'black', 'red'],
    [head],
    [hair.beard, 'white'],
    [hats.santaHat, 'red', 'white'],
    [staves.candyCane, 'red', 'white'],
    [things.sack, 'player', 'gold'],
  ),
  // Reindeer Runner
  38: look(
    'fair',
    [legs.trousers, 'leather', 'fur'],
    [tops.vest, 'player', 'fur'],
    [capes.scarf, 'player'],
    [head],
    [hoods.reindeerHood, 'fur', 'wood'],
    [faces.redNose, 'red'],
    [bows.bow, 'wood', 'player'],
  ),
  // Snow Sculptor
  39: look(
    'fair',
    [legs.trousers, 'player', 'blue'],
    [tops.tunic, 'player', 'white'],
    [capes.scarf, 'player'],
    [head],
    [hair.short, 'blond'],
    [faces.carrotMouth, 'pumpkin'],
    [hats.knitCap, 'player', 'white'],
    [poles.spade, 'steel', 'wood'],
    [things.snowball, 'white', 'pumpkin'],
  ),
  // Egg Painter
  40: look(
    'fair',
    [legs.trousers, 'leather', 'night'],
    [tops.smock, 'white', 'player', 'green'],
    [head],
    [hair.short, 'chestnut'],
    [hats.beret, 'player', 'white'],
    [poles.brush, 'wood', 'steel', 'player'],
    [things.paintedEgg, 'white', 'player', 'pink'],
  ),
  // Rabbit Rascal
  41: look(
    'fair',
    [backs.eggBasket, 'wood', 'player'],
    [legs.trousers, 'leather', 'player'],
    [tops.waistcoat, 'player', 'white'],
    [head],
    [hoods.bunnyHood, 'white', 'pink'],
    [blades.carrotDagger, 'pumpkin', 'green'],
  ),
  // Hatchling Monk
  42: look(
    'fair',
    [capes.sash, 'player'],
    [backs.chickWing, 'blond'],
    [legs.feet],
    [tops.fluffyRobe, 'blond', 'player'],
    [head],
    [hats.eggShell, 'white', 'player'],
    [hands.fist, 'linen'],
  ),
  // Life Guard
  43: look(
    'tanned',
    [legs.trunks, 'player'],
    [tops.bareChest, 'red', 'player'],
    [head],
    [hair.spiky, 'blond'],
    [faces.sunglasses],
    [shields.surfboard, 'player', 'white'],
    [shields.lifeBuoy, 'white', 'red'],
  ),
  // Sand King
  44: look(
    'tanned',
    [legs.greaves, 'sand', 'player'],
    [tops.tabard, 'sand', 'player', 'leather'],
    [head],
    [hair.short, 'chestnut'],
    [hats.sandCrown, 'sand', 'wood', 'player'],
    [poles.toySpade, 'player', 'red'],
    [hands.bucketGlove, 'player', 'red'],
  ),
  // Ghost of the Reef
  45: look(
    'drowned',
    [capes.cape, 'player'],
    [legs.trousers, 'leather', 'teal'],
    [tops.vest, 'player', 'linen'],
    [capes.coral, 'pink'],
    [head],
    [hair.short, 'teal'],
    [hats.tricorne, 'player', 'gold', 'bone'],
    [things.jellyfish, 'violet', 'ghost'],
  ),
};
