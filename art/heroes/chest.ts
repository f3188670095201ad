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

/** Looks from the ordinary skin chest. */
export const chestLooks: Wardrobe = {
  // Chimney Sweep
  46: look(
    'fair',
    [capes.longScarf, 'player'],
    [clothes.trousers, 'black', 'black'],
    [clothes.tunic, 'player', 'black'],
    [capes.scarf, 'player'],
    [head],
    [heads.soot, 'iron'],
    [heads.short, 'black'],
    [feasts.topHat, 'black', 'player'],
    [weapons.sweepBrush, 'iron', 'wood'],
    [weapons.lifeBuoy, 'wood', 'leather'],
  ),
  // Tin Soldier
  47: look(
    'fair',
    [capes.windupKey, 'gold'],
    [clothes.trousers, 'black', 'white'],
    [clothes.uniform, 'white', 'player', 'gold'],
    [head],
    [hats.bearskin, 'black', 'player'],
    [weapons.musket, 'steel', 'wood'],
  ),
  // Tea Mage
  48: look(
    'tanned',
    [clothes.skirt, 'white', 'player'],
    [clothes.robe, 'white', 'player'],
    [head],
    [heads.ponytail, 'black', 'player'],
    [hats.teaLid, 'white', 'player', 'gold'],
    [weapons.teaCup, 'white', 'leather', 'white'],
  ),
  // Postman
  49: look(
    'fair',
    [clothes.trousers, 'leather', 'player'],
    [clothes.tunic, 'leather', 'player'],
    [head],
    [heads.short, 'ginger'],
    [hats.captainHat, 'player', 'night', 'gold'],
    [weapons.bow, 'wood', 'leather'],
    [weapons.letter, 'white', 'red'],
    [capes.letterBag, 'leather', 'white'],
  ),
  // Puppet
  50: look(
    'wooden',
    [friends.strings, 'wood'],
    [clothes.trousers, 'black', 'player'],
    [clothes.vest, 'player', 'white'],
    [head],
    [heads.puppetFace, 'red'],
    [heads.slick, 'black'],
    [capes.bowTie, 'player'],
    [weapons.dagger, 'steel', 'leather'],
    [weapons.backDagger, 'steel', 'leather'],
  ),
  // Village Smith's Nephew
  51: look(
    'tanned',
    [clothes.apronLegs, 'leather', 'leather', 'player'],
    [clothes.bareApron, 'player'],
    [head],
    [heads.soot, 'iron'],
    [heads.spiky, 'chestnut'],
    [hats.warBand, 'player'],
    [weapons.hotHammer, 'ember', 'wood'],
    [weapons.tongs, 'iron'],
  ),
  // Knight of the Bucket
  52: look(
    'fair',
    [clothes.trousers, 'leather', 'player'],
    [clothes.tunic, 'leather', 'player'],
    [clothes.barrel, 'wood', 'iron'],
    [head],
    [helmets.bucket, 'player', 'iron'],
    [weapons.broomstick, 'wood', 'gold', 'red'],
    [shields.potLid, 'steel', 'leather'],
  ),
  // Mushroom Person
  53: look(
    'linen',
    [clothes.skirt, 'linen', 'linen'],
    [clothes.robe, 'linen', 'linen'],
    [head],
    [hats.mushroomCap, 'player', 'white', 'linen'],
    [weapons.stickLantern, 'wood', 'iron', 'ember'],
  ),
  // Plague Doctor
  54: look(
    'pale',
    [capes.cape, 'player'],
    [clothes.skirt, 'night', 'night'],
    [clothes.robe, 'player', 'night'],
    [head],
    [hats.plagueMask, 'bone', 'red'],
    [hats.wideHat, 'night', 'player'],
    [weapons.lantern, 'iron', 'ghost'],
  ),
  // Sumo
  55: look('tanned', [clothes.sumo, 'player'], [head], [heads.topknot, 'black', 'player']),
  // Jester
  56: look(
    'fair',
    [clothes.trousers, 'player', 'red'],
    [clothes.vest, 'red', 'player'],
    [capes.ruff, 'white'],
    [head],
    [hats.jesterHat, 'player', 'red', 'gold'],
    [weapons.marotte, 'player', 'red', 'gold'],
  ),
  // Living Armour
  57: look(
    'shade',
    [capes.cape, 'player'],
    [clothes.greaves, 'night', 'player'],
    [clothes.tabard, 'night', 'player', 'gold'],
    [heads.flameHead, 'ice'],
    [weapons.greatsword, 'steel', 'night', 'gold'],
  ),
};
