/*
 * Dresses the figures 1 to 21 from a shared stock of pieces, which drawFigure paints from the
 * first layer to the last. The same piece serves several looks in other colours: greatHelm is
 * 'steel', 'gold' on 11 and 'gold', 'white' on 21, filling its letters abc and def. Recolouring is
 * not enough to tell two looks apart, though, because heroes.test.ts compares these 21 by shape
 * and wants at least 90 differing points for each pair. Each look also needs 40 points or more in
 * the player colour, with every tone of it present, so a 'player' layer cannot simply be swapped
 * for another colour.
 */
import { look, type Wardrobe } from './figure.ts';
import * as axes from './pieces/axes.ts';
import * as backs from './pieces/backs.ts';
import * as blades from './pieces/blades.ts';
import * as bows from './pieces/bows.ts';
import * as capes from './pieces/capes.ts';
import * as faces from './pieces/faces.ts';
import * as hair from './pieces/hair.ts';
import * as hands from './pieces/hands.ts';
import * as hats from './pieces/hats.ts';
import * as helmets from './pieces/helmets.ts';
import * as hoods from './pieces/hoods.ts';
import * as instruments from './pieces/instruments.ts';
import * as legs from './pieces/legs.ts';
import * as poles from './pieces/poles.ts';
import * as shields from './pieces/shields.ts';
import * as staves from './pieces/staves.ts';
import * as things from './pieces/things.ts';
import * as tops from './pieces/tops.ts';

/**
 * Every look here has the head, and its place divides the list. Fur, high collar and beads come
 * after the top and before the head, so they cover the chest but not the chin. Masks and the skull
 * face follow the head, and hoods and hats come later still. Hair has to stand before its hat,
 * because the letter _ in a piece clears only what earlier layers have painted; hair listed
 * afterwards would stick out again. Weapons and shields come last and lie over the clothes. Like
 * bareFist on the Monk, the head is listed without colours.
 */
const { head } = faces;

/** Looks that everyone of a path may wear: one for each base path, two for each final path. */
export const pathLooks: Wardrobe = {
  // Rogue
  1: look(
    'fair',
    [legs.trousers, 'leather', 'leather'],
    [tops.vest, 'leather', 'player'],
    [head],
    [hair.short, 'chestnut'],
    [hats.headband, 'player'],
    [blades.dagger, 'steel', 'gold'],
  ),
  // Warrior
  2: look(
    'fair',
    [legs.trousers, 'iron', 'player'],
    [tops.tabard, 'steel', 'player', 'leather'],
    [head],
    [hair.spiky, 'black'],
    [blades.sword, 'steel', 'gold', 'leather'],
  ),
  // Mage
  3: look(
    'fair',
    [legs.skirt, 'gold', 'player'],
    [tops.robe, 'gold', 'player'],
    [head],
    [hair.long, 'white'],
    [hats.pointed, 'player', 'gold'],
    [staves.orbStaff, 'wood', 'blue'],
  ),
  // Ranger
  4: look(
    'fair',
    [backs.quiver, 'leather', 'red'],
    [legs.trousers, 'leather', 'green'],
    [tops.tunic, 'leather', 'player'],
    [head],
    [hair.short, 'blond'],
    [hats.featherCap, 'player', 'red'],
    [bows.bow, 'wood', 'leather'],
  ),
  // Ranger Captain
  5: look(
    'fair',
    [capes.cape, 'player'],
    [legs.trousers, 'leather', 'green'],
    [tops.vest, 'leather', 'green'],
    [capes.fur, 'fur'],
    [head],
    [hair.short, 'blond'],
    [hoods.hood, 'player'],
    [bows.greatBow, 'wood', 'leather', 'gold'],
  ),
  // Assassin
  6: look(
    'fair',
    [legs.trousers, 'iron', 'night'],
    [tops.tunic, 'leather', 'night'],
    [head],
    [faces.faceMask, 'night'],
    [hoods.cowl, 'player'],
    [blades.dagger, 'steel', 'gold'],
    [blades.backDagger, 'steel', 'gold'],
  ),
  // Night Assassin
  7: look(
    'fair',
    [legs.trousers, 'iron', 'night'],
    [tops.wrap, 'player', 'night'],
    [capes.longScarf, 'player'],
    [head],
    [faces.faceMask, 'player'],
    [hair.ponytail, 'black', 'player'],
    [blades.sabre, 'steel', 'gold', 'red'],
  ),
  // Berserker
  8: look(
    'tanned',
    [legs.trousers, 'fur', 'player'],
    [tops.bareChest, 'player', 'player'],
    [head],
    [hair.mane, 'ginger'],
    [hats.warBand, 'player'],
    [axes.axe, 'steel', 'wood'],
  ),
  // Berserker Chief
  9: look(
    'tanned',
    [capes.cape, 'player'],
    [legs.trousers, 'fur', 'player'],
    [tops.bareChest, 'leather', 'player'],
    [capes.fur, 'fur'],
    [head],
    [hair.beard, 'ginger'],
    [helmets.hornedHelm, 'steel', 'bone', 'gold'],
    [axes.greatAxe, 'steel', 'wood'],
  ),
  // Warden
  10: look(
    'fair',
    [legs.greaves, 'steel', 'player'],
    [tops.tabard, 'steel', 'player', 'leather'],
    [head],
    [helmets.spikeHelm, 'steel', 'gold', 'iron'],
    [poles.spear, 'steel', 'wood', 'player'],
    [shields.roundShield, 'steel', 'player', 'gold'],
  ),
  // High Warden
  11: look(
    'fair',
    [backs.backSpear, 'steel', 'wood'],
    [capes.cape, 'player'],
    [legs.greaves, 'steel', 'player'],
    [tops.tabard, 'steel', 'player', 'leather'],
    [head],
    [helmets.greatHelm, 'steel', 'gold'],
    [shields.pavise, 'steel', 'player', 'white'],
  ),
  // Druid
  12: look(
    'fair',
    [legs.skirt, 'green', 'player'],
    [tops.robe, 'green', 'player'],
    [head],
    [hair.long, 'chestnut'],
    [hats.wreath, 'green', 'red'],
    [staves.branchStaff, 'wood', 'green'],
  ),
  // Elder Druid
  13: look(
    'fair',
    [capes.leafCloak, 'green'],
    [legs.skirt, 'green', 'player'],
    [tops.robe, 'green', 'player'],
    [head],
    [hair.beard, 'white'],
    [hats.mossHat, 'green', 'wood', 'pink'],
    [staves.branchStaff, 'wood', 'pink'],
  ),
  // Necromancer
  14: look(
    'pale',
    [legs.skirt, 'night', 'player'],
    [tops.robe, 'night', 'player'],
    [head],
    [hoods.cowl, 'player'],
    [staves.boneStaff, 'bone', 'ghost'],
  ),
  // Grave Scholar
  15: look(
    'pale',
    [capes.cape, 'night'],
    [legs.tatteredSkirt, 'night', 'player'],
    [tops.robe, 'night', 'player'],
    [capes.highCollar, 'night', 'player'],
    [head],
    [faces.skullFace, 'bone', 'ghost'],
    [hats.spikedCrown, 'iron', 'ghost'],
    [things.burningSkull, 'bone', 'ghost'],
  ),
  // Monk
  16: look(
    'tanned',
    [capes.sash, 'red'],
    [legs.baggy, 'linen', 'player'],
    [tops.wrap, 'red', 'player'],
    [head],
    [hands.bareFist],
  ),
  // Abbot
  17: look(
    'tanned',
    [capes.sash, 'player'],
    [legs.baggy, 'linen', 'player'],
    [tops.wrap, 'red', 'player'],
    [capes.beads, 'red'],
    [head],
    [hats.strawCone, 'gold', 'red'],
    [staves.ringStaff, 'gold', 'wood'],
  ),
  // Bard
  18: look(
    'fair',
    [legs.trousers, 'leather', 'violet'],
    [tops.tunic, 'leather', 'player'],
    [head],
    [hair.short, 'blond'],
    [hats.beret, 'player', 'white'],
    [instruments.lute, 'wood', 'leather', 'gold'],
  ),
  // Maestro
  19: look(
    'fair',
    [legs.trousers, 'black', 'white'],
    [tops.longCoat, 'player', 'white', 'night'],
    [head],
    [hair.curls, 'white'],
    [instruments.violin, 'ginger', 'leather', 'white'],
  ),
  // Guardian
  20: look(
    'fair',
    [legs.greaves, 'steel', 'player'],
    [tops.plate, 'steel', 'player', 'leather'],
    [head],
    [helmets.wingedHelm, 'steel', 'white', 'gold'],
    [blades.greatsword, 'steel', 'gold', 'leather'],
    [shields.roundShield, 'steel', 'player', 'gold'],
  ),
  // Grand Guardian
  21: look(
    'fair',
    [capes.cape, 'player'],
    [legs.greaves, 'gold', 'player'],
    [tops.plate, 'gold', 'player', 'leather'],
    [head],
    [helmets.greatHelm, 'gold', 'white'],
    [helmets.plume, 'player'],
    [shields.sunShield, 'gold', 'player', 'white'],
  ),
};
