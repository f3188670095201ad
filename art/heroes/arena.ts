import { look, type Wardrobe } from './figure.ts';
import * as capes from './pieces/capes.ts';
import * as clothes from './pieces/clothes.ts';
import * as feasts from './pieces/feasts.ts';
import * as friends from './pieces/friends.ts';
import * as hats from './pieces/hats.ts';
import * as heads from './pieces/heads.ts';
import * as helmets from './pieces/helmets.ts';
import * as marvels from './pieces/marvels.ts';
import * as shields from './pieces/shields.ts';
import * as weapons from './pieces/weapons.ts';

const { head } = heads;

/** Looks that are traded for Dragon Badges. */
export const arenaLooks: Wardrobe = {
  // Dragon Hunter
  58: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.trousers, 'leather', 'player'],
    [clothes.vest, 'leather', 'linen'],
    [head],
    [hats.dragonHood, 'green', 'bone', 'ember'],
    [weapons.greatBow, 'bone', 'leather', 'red'],
  ),
  // Dragon's Shadow
  59: look(
    'fair',
    [capes.longScarf, 'player'],
    [clothes.trousers, 'iron', 'black'],
    [clothes.wrap, 'player', 'black'],
    [capes.scarf, 'player'],
    [hats.dragonMask, 'black', 'bone', 'red'],
    [weapons.fang, 'bone', 'leather'],
    [weapons.backFang, 'bone', 'leather'],
  ),
  // Dragonblood
  60: look(
    'tanned',
    [capes.dragonTail, 'red', 'bone'],
    [clothes.trousers, 'leather', 'player'],
    [clothes.bareChest, 'player', 'player'],
    [clothes.armScales, 'red'],
    [head],
    [heads.crest, 'player'],
    [weapons.toothAxe, 'bone', 'wood', 'red'],
  ),
  // Dragongate Warden
  61: look(
    'fair',
    [capes.backSpear, 'steel', 'wood'],
    [clothes.greaves, 'iron', 'player'],
    [clothes.tabard, 'iron', 'player', 'gold'],
    [head],
    [helmets.hornedGreatHelm, 'iron', 'gold', 'bone'],
    [shields.dragonShield, 'player', 'bone', 'red'],
  ),
  // Dragon Gardener
  62: look(
    'fair',
    [clothes.skirt, 'green', 'player'],
    [clothes.robe, 'green', 'player'],
    [capes.leafCollar, 'green'],
    [head],
    [heads.short, 'chestnut'],
    [feasts.sunHat, 'gold', 'player'],
    [weapons.thornStaff, 'wood', 'wood', 'pink'],
    [weapons.dragonCan, 'steel', 'ice'],
  ),
  // Dragon Reviver
  63: look(
    'pale',
    [capes.cape, 'night'],
    [clothes.skirt, 'night', 'player'],
    [clothes.robe, 'player', 'player'],
    [clothes.ribs, 'bone'],
    [head],
    [hats.dragonSkull, 'bone', 'fur'],
    [friends.boneDragon, 'bone', 'ghost'],
  ),
  // Dragon Dancer
  64: look(
    'fair',
    [clothes.baggy, 'red', 'player'],
    [clothes.wrap, 'red', 'player'],
    [capes.paperTail, 'player', 'gold'],
    [head],
    [hats.paperDragon, 'red', 'gold', 'player'],
    [weapons.fist, 'linen'],
  ),
  // Dragon Caller
  65: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.trousers, 'leather', 'green'],
    [clothes.plate, 'green', 'player', 'gold'],
    [head],
    [heads.long, 'blond'],
    [hats.headband, 'player'],
    [weapons.greatHorn, 'bone', 'gold'],
    [friends.hornFire, 'ember'],
  ),
  // Dragon Rider
  66: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.greaves, 'steel', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [capes.fur, 'fur'],
    [head],
    [helmets.openHelm, 'steel', 'player'],
    [hats.flyingGoggles, 'leather', 'ice'],
    [weapons.lance, 'steel', 'gold', 'player'],
  ),
  // First Adventurer
  67: look(
    'tanned',
    [capes.cape, 'player'],
    [capes.patches, 'leather', 'fur'],
    [clothes.trousers, 'leather', 'fur'],
    [clothes.vest, 'leather', 'linen'],
    [capes.scarf, 'player'],
    [head],
    [heads.short, 'grey'],
    [heads.eyeBandage, 'white'],
    [weapons.map, 'linen', 'red', 'leather'],
    [weapons.beltLantern, 'iron', 'ember'],
  ),
  // Emberguard
  68: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.greaves, 'night', 'player'],
    [clothes.plate, 'night', 'player', 'gold'],
    [clothes.emberCracks, 'ember'],
    [head],
    [helmets.greatHelm, 'night', 'ember'],
    [helmets.burningPlume, 'ember'],
    [marvels.flameSword, 'ember', 'iron'],
  ),
  // Portal Walker
  69: look(
    'fair',
    [capes.portal, 'ice', 'night'],
    [clothes.skirt, 'gold', 'player'],
    [clothes.robe, 'gold', 'player'],
    [clothes.stars, 'white'],
    [head],
    [heads.short, 'white'],
    [hats.pointed, 'player', 'gold'],
    [weapons.moonStaff, 'gold', 'night', 'ice'],
  ),
};
