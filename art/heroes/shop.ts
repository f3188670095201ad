import { look, type Wardrobe } from './figure.ts';
import * as capes from './pieces/capes.ts';
import * as clothes from './pieces/clothes.ts';
import * as feasts from './pieces/feasts.ts';
import * as friends from './pieces/friends.ts';
import * as hats from './pieces/hats.ts';
import * as heads from './pieces/heads.ts';
import * as helmets from './pieces/helmets.ts';
import * as shields from './pieces/shields.ts';
import * as weapons from './pieces/weapons.ts';

const { head } = heads;

/** Looks that are sold for Shards. */
export const shopLooks: Wardrobe = {
  // Card Sharp
  22: look(
    'fair',
    [clothes.trousers, 'black', 'night'],
    [clothes.waistcoat, 'player', 'white'],
    [head],
    [heads.slick, 'black'],
    [hats.warBand, 'player'],
    [weapons.cards, 'white', 'red', 'red'],
  ),
  // Retired Gladiator
  23: look(
    'tanned',
    [capes.sash, 'player'],
    [clothes.trousers, 'leather', 'player'],
    [clothes.bareChest, 'leather', 'player'],
    [head],
    [heads.moustache, 'grey'],
    [weapons.trident, 'steel', 'wood'],
    [weapons.carriedHelmet, 'gold', 'player'],
  ),
  // Weather Witch
  24: look(
    'fair',
    [clothes.skirt, 'player', 'player'],
    [clothes.robe, 'white', 'player'],
    [head],
    [heads.long, 'blue'],
    [hats.rainCloud, 'grey'],
    [hats.drops, 'ice'],
    [weapons.umbrella, 'player', 'wood'],
  ),
  // Falconer
  25: look(
    'fair',
    [clothes.trousers, 'leather', 'player'],
    [clothes.tunic, 'leather', 'green'],
    [capes.scarf, 'player'],
    [head],
    [heads.short, 'ginger'],
    [friends.falcon, 'white', 'gold'],
  ),
  // Masked Count
  26: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.trousers, 'black', 'black'],
    [clothes.vest, 'black', 'white'],
    [capes.highCollar, 'black', 'player'],
    [head],
    [heads.slick, 'black'],
    [hats.halfMask, 'white'],
    [feasts.topHat, 'black', 'player'],
    [weapons.rapier, 'steel', 'gold'],
  ),
  // Bear Brother
  27: look(
    'tanned',
    [capes.cape, 'leather'],
    [clothes.trousers, 'fur', 'player'],
    [clothes.bareChest, 'player', 'player'],
    [capes.fur, 'leather'],
    [head],
    [hats.bearHood, 'leather', 'white', 'fur'],
    [weapons.stoneAxe, 'grey', 'wood', 'player'],
  ),
  // Harbour Master
  28: look(
    'fair',
    [clothes.skirt, 'gold', 'player'],
    [clothes.robe, 'gold', 'player'],
    [head],
    [heads.beard, 'grey'],
    [hats.captainHat, 'white', 'player', 'gold'],
    [weapons.anchor, 'iron'],
    [shields.shipWheel, 'wood', 'gold'],
  ),
  // Beekeeper
  29: look(
    'fair',
    [clothes.trousers, 'player', 'white'],
    [clothes.waistcoat, 'player', 'white'],
    [head],
    [hats.beeVeil, 'white'],
    [hats.beeHat, 'gold', 'player'],
    [weapons.smoker, 'steel', 'leather', 'white'],
    [friends.bees, 'gold', 'white'],
  ),
  // Night Librarian
  30: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.skirt, 'player', 'night'],
    [clothes.robe, 'player', 'night'],
    [head],
    [heads.bun, 'grey'],
    [heads.glasses, 'gold'],
    [weapons.book, 'player', 'linen', 'steel'],
    [friends.candle, 'white', 'ember'],
  ),
  // Drunken Master
  31: look(
    'tanned',
    [clothes.baggy, 'linen', 'player'],
    [clothes.wrap, 'red', 'player'],
    [head],
    [heads.topknot, 'black', 'red'],
    [weapons.gourd, 'ginger', 'red'],
    [weapons.stool, 'wood'],
  ),
  // One-Man Band
  32: look(
    'fair',
    [capes.bigDrum, 'red', 'linen'],
    [clothes.trousers, 'leather', 'player'],
    [clothes.vest, 'leather', 'linen'],
    [head],
    [heads.short, 'chestnut'],
    [hats.beret, 'player', 'white'],
    [weapons.accordion, 'player', 'white', 'gold'],
  ),
  // Iron Maid
  33: look(
    'fair',
    [clothes.apronSkirt, 'steel', 'white'],
    [clothes.platedApron, 'steel', 'white', 'player'],
    [head],
    [helmets.greatHelm, 'steel', 'player'],
    [hats.maidCap, 'white', 'player'],
    [feasts.broom, 'gold', 'wood', 'player'],
    [shields.tray, 'steel'],
  ),
};
