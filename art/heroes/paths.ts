import { look, type Wardrobe } from './figure.ts';
import * as capes from './pieces/capes.ts';
import * as clothes from './pieces/clothes.ts';
import * as hats from './pieces/hats.ts';
import * as heads from './pieces/heads.ts';
import * as helmets from './pieces/helmets.ts';
import * as marvels from './pieces/marvels.ts';
import * as shields from './pieces/shields.ts';
import * as weapons from './pieces/weapons.ts';

const { head } = heads;

/** Looks that everyone of a path may wear: one for each base path, two for each final path. */
export const pathLooks: Wardrobe = {
  // Rogue
  1: look(
    'fair',
    [clothes.trousers, 'leather', 'leather'],
    [clothes.vest, 'leather', 'player'],
    [head],
    [heads.short, 'chestnut'],
    [hats.headband, 'player'],
    [weapons.dagger, 'steel', 'gold'],
  ),
  // Warrior
  2: look(
    'fair',
    [clothes.trousers, 'iron', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [head],
    [heads.spiky, 'black'],
    [weapons.sword, 'steel', 'gold', 'leather'],
  ),
  // Mage
  3: look(
    'fair',
    [clothes.skirt, 'gold', 'player'],
    [clothes.robe, 'gold', 'player'],
    [head],
    [heads.long, 'white'],
    [hats.pointed, 'player', 'gold'],
    [weapons.orbStaff, 'wood', 'blue'],
  ),
  // Ranger
  4: look(
    'fair',
    [capes.quiver, 'leather', 'red'],
    [clothes.trousers, 'leather', 'green'],
    [clothes.tunic, 'leather', 'player'],
    [head],
    [heads.short, 'blond'],
    [hats.featherCap, 'player', 'red'],
    [weapons.bow, 'wood', 'leather'],
  ),
  // Ranger Captain
  5: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.trousers, 'leather', 'green'],
    [clothes.vest, 'leather', 'green'],
    [capes.fur, 'fur'],
    [head],
    [heads.short, 'blond'],
    [hats.hood, 'player'],
    [weapons.greatBow, 'wood', 'leather', 'gold'],
  ),
  // Assassin
  6: look(
    'fair',
    [clothes.trousers, 'iron', 'night'],
    [clothes.tunic, 'leather', 'night'],
    [head],
    [hats.faceMask, 'night'],
    [hats.cowl, 'player'],
    [weapons.dagger, 'steel', 'gold'],
    [weapons.backDagger, 'steel', 'gold'],
  ),
  // Night Assassin
  7: look(
    'fair',
    [clothes.trousers, 'iron', 'night'],
    [clothes.wrap, 'player', 'night'],
    [capes.longScarf, 'player'],
    [head],
    [hats.faceMask, 'player'],
    [heads.ponytail, 'black', 'player'],
    [weapons.sabre, 'steel', 'gold', 'red'],
  ),
  // Berserker
  8: look(
    'tanned',
    [clothes.trousers, 'fur', 'player'],
    [clothes.bareChest, 'player', 'player'],
    [head],
    [heads.mane, 'ginger'],
    [hats.warBand, 'player'],
    [weapons.axe, 'steel', 'wood'],
  ),
  // Berserker Chief
  9: look(
    'tanned',
    [capes.cape, 'player'],
    [clothes.trousers, 'fur', 'player'],
    [clothes.bareChest, 'leather', 'player'],
    [capes.fur, 'fur'],
    [head],
    [heads.beard, 'ginger'],
    [helmets.hornedHelm, 'steel', 'bone', 'gold'],
    [weapons.greatAxe, 'steel', 'wood'],
  ),
  // Warden
  10: look(
    'fair',
    [clothes.greaves, 'steel', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [head],
    [helmets.spikeHelm, 'steel', 'gold', 'iron'],
    [weapons.spear, 'steel', 'wood', 'player'],
    [weapons.roundShield, 'steel', 'player', 'gold'],
  ),
  // High Warden
  11: look(
    'fair',
    [capes.backSpear, 'steel', 'wood'],
    [capes.cape, 'player'],
    [clothes.greaves, 'steel', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [head],
    [helmets.greatHelm, 'steel', 'gold'],
    [shields.pavise, 'steel', 'player', 'white'],
  ),
  // Druid
  12: look(
    'fair',
    [clothes.skirt, 'green', 'player'],
    [clothes.robe, 'green', 'player'],
    [head],
    [heads.long, 'chestnut'],
    [hats.wreath, 'green', 'red'],
    [weapons.branchStaff, 'wood', 'green'],
  ),
  // Elder Druid
  13: look(
    'fair',
    [capes.leafCloak, 'green'],
    [clothes.skirt, 'green', 'player'],
    [clothes.robe, 'green', 'player'],
    [head],
    [heads.beard, 'white'],
    [hats.mossHat, 'green', 'wood', 'pink'],
    [weapons.branchStaff, 'wood', 'pink'],
  ),
  // Necromancer
  14: look(
    'pale',
    [clothes.skirt, 'night', 'player'],
    [clothes.robe, 'night', 'player'],
    [head],
    [hats.cowl, 'player'],
    [weapons.boneStaff, 'bone', 'ghost'],
  ),
  // Grave Scholar
  15: look(
    'pale',
    [capes.cape, 'night'],
    [clothes.tatteredSkirt, 'night', 'player'],
    [clothes.robe, 'night', 'player'],
    [capes.highCollar, 'night', 'player'],
    [head],
    [marvels.skullFace, 'bone', 'ghost'],
    [hats.spikedCrown, 'iron', 'ghost'],
    [weapons.burningSkull, 'bone', 'ghost'],
  ),
  // Monk
  16: look(
    'tanned',
    [capes.sash, 'red'],
    [clothes.baggy, 'linen', 'player'],
    [clothes.wrap, 'red', 'player'],
    [head],
    [weapons.bareFist],
  ),
  // Abbot
  17: look(
    'tanned',
    [capes.sash, 'player'],
    [clothes.baggy, 'linen', 'player'],
    [clothes.wrap, 'red', 'player'],
    [capes.beads, 'red'],
    [head],
    [hats.strawCone, 'gold', 'red'],
    [weapons.ringStaff, 'gold', 'wood'],
  ),
  // Bard
  18: look(
    'fair',
    [clothes.trousers, 'leather', 'violet'],
    [clothes.tunic, 'leather', 'player'],
    [head],
    [heads.short, 'blond'],
    [hats.beret, 'player', 'white'],
    [weapons.lute, 'wood', 'leather', 'gold'],
  ),
  // Maestro
  19: look(
    'fair',
    [clothes.trousers, 'black', 'white'],
    [clothes.longCoat, 'player', 'white', 'night'],
    [head],
    [heads.curls, 'white'],
    [weapons.violin, 'ginger', 'leather', 'white'],
  ),
  // Guardian
  20: look(
    'fair',
    [clothes.greaves, 'steel', 'player'],
    [clothes.plate, 'steel', 'player', 'leather'],
    [head],
    [helmets.wingedHelm, 'steel', 'white', 'gold'],
    [weapons.greatsword, 'steel', 'gold', 'leather'],
    [weapons.roundShield, 'steel', 'player', 'gold'],
  ),
  // Grand Guardian
  21: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.greaves, 'gold', 'player'],
    [clothes.plate, 'gold', 'player', 'leather'],
    [head],
    [helmets.greatHelm, 'gold', 'white'],
    [helmets.crest, 'player'],
    [marvels.sunShield, 'gold', 'player', 'white'],
  ),
};
