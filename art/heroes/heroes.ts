import { look, small, type Wardrobe } from './figure.ts';
import * as capes from './pieces/capes.ts';
import * as clothes from './pieces/clothes.ts';
import * as feasts from './pieces/feasts.ts';
import * as friends from './pieces/friends.ts';
import * as hats from './pieces/hats.ts';
import * as heads from './pieces/heads.ts';
import * as marvels from './pieces/marvels.ts';
import * as shields from './pieces/shields.ts';
import * as weapons from './pieces/weapons.ts';

const { head } = heads;

/** The own looks of the nine heroes. */
export const heroLooks: Wardrobe = {
  // Sylva of the Long Shot
  70: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.trousers, 'leather', 'green'],
    [clothes.vest, 'leather', 'player'],
    [capes.fur, 'white'],
    [head],
    [heads.short, 'green'],
    [hats.hood, 'player'],
    [hats.leafTrim, 'green'],
    [heads.braid, 'green', 'gold'],
    [weapons.tallBow, 'wood', 'leather', 'gold'],
  ),
  // Nix
  71: small(
    look(
      'pale',
      [capes.longScarf, 'player'],
      [clothes.stockings, 'night', 'player'],
      [clothes.tunic, 'leather', 'night'],
      [capes.scarf, 'player'],
      [head],
      [heads.fringe, 'grey'],
      [weapons.throwingKnives, 'steel', 'leather'],
    ),
  ),
  // Bram Redhand
  72: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.giantTrousers, 'leather', 'player'],
    [clothes.giantChest, 'player', 'player'],
    [head],
    [heads.braidedBeard, 'ginger', 'gold'],
    [heads.crest, 'ginger'],
    [weapons.axe, 'steel', 'wood'],
    [weapons.ironGlove, 'red'],
    [weapons.loweredAxe, 'steel', 'wood'],
  ),
  // Dame Gerda
  73: look(
    'fair',
    [clothes.greaves, 'steel', 'player'],
    [clothes.plate, 'steel', 'player', 'leather'],
    [capes.scarf, 'player'],
    [head],
    [heads.curls, 'grey'],
    [shields.doilyShield, 'steel', 'player', 'white'],
    [weapons.ladle, 'wood'],
  ),
  // Old Hazel
  74: small(
    look(
      'fair',
      [clothes.skirt, 'player', 'player'],
      [clothes.robe, 'player', 'player'],
      [capes.rootShawl, 'wood'],
      [head],
      [heads.short, 'white'],
      [hats.treeHat, 'gold', 'green', 'wood'],
      [friends.squirrel, 'ginger', 'linen'],
      [weapons.hazelStick, 'wood', 'green'],
    ),
  ),
  // Mordecai Finch
  75: look(
    'pale',
    [capes.cape, 'player'],
    [clothes.trousers, 'black', 'black'],
    [clothes.longCoat, 'black', 'white', 'black'],
    [capes.bowTie, 'player'],
    [head],
    [heads.slick, 'black'],
    [heads.monocle, 'gold'],
    [feasts.topHat, 'black', 'player'],
    [friends.birdCage, 'gold', 'bone'],
  ),
  // Brother Tam
  76: look(
    'fair',
    [clothes.feet],
    [clothes.habit, 'leather', 'linen', 'player'],
    [head],
    [heads.bowlCut, 'chestnut'],
    [weapons.fist, 'player'],
    [weapons.sausage, 'red', 'linen'],
  ),
  // Lira Quickstring
  77: look(
    'fair',
    [clothes.trousers, 'black', 'night'],
    [clothes.longCoat, 'player', 'white', 'night'],
    [capes.coatPatches, 'teal', 'red'],
    [head],
    [heads.spiky, 'pink'],
    [weapons.electricLute, 'red', 'black', 'ice'],
    [friends.sparks, 'ice'],
  ),
  // Ser Aldous
  78: look(
    'fair',
    [marvels.featherWings, 'white'],
    [clothes.greaves, 'steel', 'player'],
    [clothes.tabard, 'steel', 'player', 'gold'],
    [head],
    [heads.curls, 'blond'],
    [marvels.flameSword, 'ember', 'gold'],
    [shields.mirrorShield, 'gold', 'player'],
  ),
};
