import { look, type Wardrobe } from './figure.ts';
import * as capes from './pieces/capes.ts';
import * as clothes from './pieces/clothes.ts';
import * as hats from './pieces/hats.ts';
import * as heads from './pieces/heads.ts';
import * as helmets from './pieces/helmets.ts';
import * as weapons from './pieces/weapons.ts';

/** The looks that every player may wear: one for each base path, two for each final path. */
export const pathLooks: Wardrobe = {
  // Rogue
  1: look(
    'fair',
    [clothes.trousers, 'leather', 'leather'],
    [clothes.vest, 'leather', 'player'],
    [heads.head],
    [heads.short, 'chestnut'],
    [hats.headband, 'player'],
    [weapons.dagger, 'steel', 'gold'],
  ),
  // Warrior
  2: look(
    'fair',
    [clothes.trousers, 'iron', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [heads.head],
    [heads.spiky, 'black'],
    [weapons.sword, 'steel', 'gold', 'leather'],
  ),
  // Mage
  3: look(
    'fair',
    [clothes.skirt, 'gold', 'player'],
    [clothes.robe, 'gold', 'player'],
    [heads.head],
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
    [heads.head],
    [heads.short, 'blond'],
    [hats.featherCap, 'player', 'red'],
    [weapons.bow, 'wood', 'leather'],
  ),
  5: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.trousers, 'leather', 'green'],
    [clothes.vest, 'leather', 'green'],
    [capes.fur, 'fur'],
    [heads.head],
    [heads.short, 'blond'],
    [hats.hood, 'player'],
    [weapons.greatBow, 'wood', 'leather', 'gold'],
  ),
  // Assassin
  6: look(
    'fair',
    [clothes.trousers, 'iron', 'night'],
    [clothes.tunic, 'leather', 'night'],
    [heads.head],
    [hats.faceMask, 'night'],
    [hats.cowl, 'player'],
    [weapons.dagger, 'steel', 'gold'],
    [weapons.backDagger, 'steel', 'gold'],
  ),
  7: look(
    'fair',
    [clothes.trousers, 'iron', 'night'],
    [clothes.wrap, 'player', 'night'],
    [capes.longScarf, 'player'],
    [heads.head],
    [hats.faceMask, 'player'],
    [heads.ponytail, 'black', 'player'],
    [weapons.sabre, 'steel', 'gold', 'red'],
  ),
  // Berserker
  8: look(
    'tanned',
    [clothes.trousers, 'fur', 'player'],
    [clothes.bareChest, 'player', 'player'],
    [heads.head],
    [heads.mane, 'ginger'],
    [hats.warBand, 'player'],
    [weapons.axe, 'steel', 'wood'],
  ),
  9: look(
    'tanned',
    [capes.cape, 'player'],
    [clothes.trousers, 'fur', 'player'],
    [clothes.bareChest, 'leather', 'player'],
    [capes.fur, 'fur'],
    [heads.head],
    [heads.beard, 'ginger'],
    [helmets.hornedHelm, 'steel', 'bone', 'gold'],
    [weapons.greatAxe, 'steel', 'wood'],
  ),
  // Warden
  10: look(
    'fair',
    [clothes.greaves, 'steel', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [heads.head],
    [helmets.spikeHelm, 'steel', 'gold', 'iron'],
    [weapons.spear, 'steel', 'wood', 'player'],
    [weapons.roundShield, 'steel', 'player', 'gold'],
  ),
  11: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.greaves, 'steel', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [heads.head],
    [helmets.greatHelm, 'steel', 'gold'],
    [helmets.crest, 'player'],
    [weapons.halberd, 'steel', 'wood', 'player'],
  ),
  // Druid
  12: look(
    'fair',
    [clothes.skirt, 'green', 'player'],
    [clothes.robe, 'green', 'player'],
    [heads.head],
    [heads.long, 'chestnut'],
    [hats.wreath, 'green', 'red'],
    [weapons.sickle, 'gold', 'wood'],
  ),
  13: look(
    'fair',
    [capes.cape, 'green'],
    [clothes.skirt, 'green', 'player'],
    [clothes.robe, 'green', 'player'],
    [heads.head],
    [heads.long, 'green'],
    [hats.stagSkull, 'bone', 'wood'],
    [weapons.crystalStaff, 'wood', 'ghost'],
  ),
  // Necromancer
  14: look(
    'pale',
    [clothes.skirt, 'night', 'player'],
    [clothes.robe, 'night', 'player'],
    [heads.head],
    [hats.cowl, 'player'],
    [weapons.burningSkull, 'bone', 'ghost'],
  ),
  15: look(
    'pale',
    [capes.cape, 'player'],
    [clothes.skirt, 'night', 'player'],
    [clothes.robe, 'night', 'night'],
    [capes.highCollar, 'night', 'player'],
    [heads.head],
    [heads.short, 'black'],
    [hats.spikedCrown, 'bone', 'ghost'],
    [weapons.scythe, 'steel', 'wood', 'player'],
  ),
  // Monk
  16: look(
    'tanned',
    [capes.sash, 'red'],
    [clothes.baggy, 'linen', 'player'],
    [clothes.wrap, 'red', 'player'],
    [capes.beads, 'red'],
    [heads.head],
    [heads.topknot, 'black', 'red'],
    [weapons.fist, 'linen'],
  ),
  17: look(
    'tanned',
    [capes.sash, 'player'],
    [clothes.baggy, 'linen', 'player'],
    [clothes.wrap, 'red', 'player'],
    [heads.head],
    [hats.strawCone, 'gold', 'red'],
    [weapons.ringStaff, 'gold', 'wood'],
  ),
  // Bard
  18: look(
    'fair',
    [clothes.trousers, 'leather', 'violet'],
    [clothes.tunic, 'leather', 'player'],
    [heads.head],
    [heads.short, 'blond'],
    [hats.beret, 'player', 'white'],
    [weapons.lute, 'wood', 'leather', 'gold'],
  ),
  19: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.trousers, 'leather', 'violet'],
    [clothes.vest, 'violet', 'player'],
    [heads.head],
    [heads.long, 'blond'],
    [hats.plumedHat, 'player', 'white', 'gold'],
    [weapons.harp, 'gold', 'white'],
  ),
  // Guardian
  20: look(
    'fair',
    [clothes.greaves, 'steel', 'player'],
    [clothes.tabard, 'steel', 'player', 'leather'],
    [heads.head],
    [helmets.greatHelm, 'steel', 'gold'],
    [weapons.towerShield, 'steel', 'player', 'gold'],
  ),
  21: look(
    'fair',
    [capes.cape, 'player'],
    [clothes.greaves, 'steel', 'player'],
    [clothes.plate, 'gold', 'player', 'leather'],
    [heads.head],
    [helmets.wingedHelm, 'steel', 'white', 'gold'],
    [weapons.towerShield, 'steel', 'player', 'gold'],
  ),
};
