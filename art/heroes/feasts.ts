import { look, type Wardrobe } from './figure.ts';
import * as capes from './pieces/capes.ts';
import * as clothes from './pieces/clothes.ts';
import * as feasts from './pieces/feasts.ts';
import * as hats from './pieces/hats.ts';
import * as heads from './pieces/heads.ts';
import * as weapons from './pieces/weapons.ts';

const { head } = heads;

/** Looks of Halloween, Christmas, Easter and summer, three each. */
export const feastLooks: Wardrobe = {
  // Pumpkin Knight
  34: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.greaves, 'iron', 'player'],
    [clothes.tabard, 'iron', 'player', 'leather'],
    [feasts.pumpkinHead, 'pumpkin', 'green', 'ghost'],
    [weapons.rustySword, 'iron', 'pumpkin', 'leather'],
  ),
  // Black Cat
  35: look(
    'shade',
    [capes.catTail, 'black'],
    [clothes.trousers, 'player', 'black'],
    [clothes.tunic, 'player', 'black'],
    [capes.scarf, 'player'],
    [head],
    [heads.glowingEyes, 'gold'],
    [hats.catHood, 'black', 'player'],
    [weapons.claws, 'player', 'white'],
    [weapons.nearClaws, 'player', 'white'],
  ),
  // Candle Witch
  36: look(
    'fair',
    [clothes.skirt, 'player', 'player'],
    [clothes.robe, 'night', 'player'],
    [head],
    [heads.long, 'violet'],
    [hats.candleHat, 'night', 'player'],
    [hats.brimCandles, 'white', 'ember'],
    [feasts.broom, 'wood', 'wood', 'player'],
  ),
  // Winter Grandfather
  37: look(
    'fair',
    [clothes.trousers, 'black', 'red'],
    [clothes.tunic, 'black', 'red'],
    [head],
    [heads.beard, 'white'],
    [feasts.santaHat, 'red', 'white'],
    [feasts.candyCane, 'red', 'white'],
    [feasts.sack, 'player', 'gold'],
  ),
  // Reindeer Runner
  38: look(
    'fair',
    [clothes.trousers, 'leather', 'fur'],
    [clothes.vest, 'player', 'fur'],
    [capes.scarf, 'player'],
    [head],
    [feasts.reindeerHood, 'fur', 'wood'],
    [feasts.redNose, 'red'],
    [weapons.bow, 'wood', 'player'],
  ),
  // Snow Sculptor
  39: look(
    'fair',
    [clothes.trousers, 'player', 'blue'],
    [clothes.tunic, 'player', 'white'],
    [capes.scarf, 'player'],
    [head],
    [heads.short, 'blond'],
    [heads.carrotMouth, 'pumpkin'],
    [hats.knitCap, 'player', 'white'],
    [weapons.spade, 'steel', 'wood'],
    [capes.snowball, 'white', 'pumpkin'],
  ),
  // Egg Painter
  40: look(
    'fair',
    [clothes.trousers, 'leather', 'night'],
    [clothes.smock, 'white', 'player', 'green'],
    [head],
    [heads.short, 'chestnut'],
    [hats.beret, 'player', 'white'],
    [weapons.brush, 'wood', 'steel', 'player'],
    [weapons.paintedEgg, 'white', 'player', 'pink'],
  ),
  // Rabbit Rascal
  41: look(
    'fair',
    [capes.eggBasket, 'wood', 'player'],
    [clothes.trousers, 'leather', 'player'],
    [clothes.waistcoat, 'player', 'white'],
    [head],
    [feasts.bunnyHood, 'white', 'pink'],
    [weapons.carrotDagger, 'pumpkin', 'green'],
  ),
  // Hatchling Monk
  42: look(
    'fair',
    [capes.sash, 'player'],
    [capes.chickWing, 'blond'],
    [clothes.feet],
    [clothes.fluffyRobe, 'blond', 'player'],
    [head],
    [feasts.eggShell, 'white', 'player'],
    [weapons.fist, 'linen'],
  ),
  // Life Guard
  43: look(
    'tanned',
    [feasts.trunks, 'player'],
    [clothes.bareChest, 'red', 'player'],
    [head],
    [heads.spiky, 'blond'],
    [feasts.sunglasses],
    [feasts.surfboard, 'player', 'white'],
    [weapons.lifeBuoy, 'white', 'red'],
  ),
  // Sand King
  44: look(
    'tanned',
    [clothes.greaves, 'sand', 'player'],
    [clothes.tabard, 'sand', 'player', 'leather'],
    [head],
    [heads.short, 'chestnut'],
    [hats.sandCrown, 'sand', 'wood', 'player'],
    [weapons.toySpade, 'player', 'red'],
    [weapons.bucketGlove, 'player', 'red'],
  ),
  // Ghost of the Reef
  45: look(
    'drowned',
    [capes.cape, 'player'],
    [clothes.trousers, 'leather', 'teal'],
    [clothes.vest, 'player', 'linen'],
    [capes.coral, 'pink'],
    [head],
    [heads.short, 'teal'],
    [hats.tricorne, 'player', 'gold', 'bone'],
    [weapons.jellyfish, 'violet', 'ghost'],
  ),
};
