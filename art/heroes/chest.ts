/*
 * Fills a table with the looks 46 to 57, each the result of one `look` call made when the module
 * is first imported. The calls don't depend on one another, so a look can be changed or added
 * without touching its neighbours. Within a call the skin comes first and the rows follow as an
 * ordered list, in which capes.cape, capes.longScarf and pieces from backs lead wherever they are
 * used. Written order matters only inside a look: the table's keys are whole numbers, which
 * JavaScript lists in ascending order however they are written.
 */
import { look, type Wardrobe } from './figure.ts';
import * as axes from './pieces/axes.ts';
import * as backs from './pieces/backs.ts';
import * as blades from './pieces/blades.ts';
import * as bows from './pieces/bows.ts';
import * as capes from './pieces/capes.ts';
import * as faces from './pieces/faces.ts';
import * as friends from './pieces/friends.ts';
import * as hair from './pieces/hair.ts';
import * as hats from './pieces/hats.ts';
import * as helmets from './pieces/helmets.ts';
import * as legs from './pieces/legs.ts';
import * as poles from './pieces/poles.ts';
import * as shields from './pieces/shields.ts';
import * as staves from './pieces/staves.ts';
import * as things from './pieces/things.ts';
import * as tops from './pieces/tops.ts';

/**
 * Short for the row that eleven of the twelve looks share; 57 goes without it and has
 * faces.flameHead over the skin 'shade'. Watch the name 'linen' in 53: as the first argument it is
 * the skin with four tones, in the rows it is the cloth with three. That look carries 'player'
 * only on its mushroomCap, so recolouring the cap would leave nothing in the player's colour. In
 * 56 the trousers take 'player', 'red' and the vest 'red', 'player', a swap that has to survive
 * edits. In 50, dagger and backDagger share their materials.
 */
const { head } = faces;

/** Looks from the ordinary skin chest. */
export const chestLooks: Wardrobe = {
  // Chimney Sweep
  46: look(
    'fair',
    [capes.longScarf, 'player'],
    [legs.trousers, 'black', 'black'],
    [tops.tunic, 'player', 'black'],
    [capes.scarf, 'player'],
    [head],
    [faces.soot, 'iron'],
    [hair.short, 'black'],
    [hats.topHat, 'black', 'player'],
    [poles.sweepBrush, 'iron', 'wood'],
    [things.ropeCoil, 'sand'],
  ),
  // Tin Soldier
  47: look(
    'fair',
    [backs.windupKey, 'gold'],
    [legs.trousers, 'black', 'white'],
    [tops.uniform, 'white', 'player', 'gold'],
    [head],
    [hats.bearskin, 'black', 'player'],
    [poles.musket, 'steel', 'wood'],
  ),
  // Tea Mage
  48: look(
    'tanned',
    [legs.skirt, 'white', 'player'],
    [tops.robe, 'white', 'player'],
    [head],
    [hair.ponytail, 'black', 'player'],
    [hats.teaLid, 'white', 'player', 'gold'],
    [things.teaCup, 'white', 'leather', 'white'],
  ),
  // Postman
  49: look(
    'fair',
    [legs.trousers, 'leather', 'player'],
    [tops.tunic, 'leather', 'player'],
    [head],
    [hair.short, 'ginger'],
    [hats.captainHat, 'player', 'night', 'gold'],
    [bows.bow, 'wood', 'leather'],
    [bows.letter, 'white', 'red'],
    [things.letterBag, 'leather', 'white'],
  ),
  // Puppet
  50: look(
    'wooden',
    [friends.strings, 'wood'],
    [legs.trousers, 'black', 'player'],
    [tops.waistcoat, 'player', 'white'],
    [capes.bowTie, 'player'],
    [head],
    [faces.puppetFace, 'black', 'red'],
    [blades.dagger, 'steel', 'leather'],
    [blades.backDagger, 'steel', 'leather'],
  ),
  // Village Smith's Nephew
  51: look(
    'tanned',
    [legs.apronLegs, 'leather', 'leather', 'player'],
    [tops.bareApron, 'player'],
    [head],
    [faces.soot, 'iron'],
    [hair.spiky, 'chestnut'],
    [hats.warBand, 'player'],
    [axes.hotHammer, 'ember', 'wood'],
    [things.tongs, 'iron'],
  ),
  // Knight of the Bucket
  52: look(
    'fair',
    [legs.trousers, 'leather', 'player'],
    [tops.tunic, 'leather', 'player'],
    [tops.barrel, 'wood', 'iron'],
    [head],
    [helmets.bucket, 'player', 'iron'],
    [poles.broomstick, 'wood', 'gold', 'red'],
    [shields.potLid, 'steel', 'leather'],
  ),
  // Mushroom Person
  53: look(
    'linen',
    [legs.skirt, 'linen', 'linen'],
    [tops.robe, 'linen', 'linen'],
    [head],
    [hats.mushroomCap, 'player', 'white', 'linen'],
    [staves.stickLantern, 'wood', 'iron', 'ember'],
  ),
  // Plague Doctor
  54: look(
    'pale',
    [capes.cape, 'player'],
    [legs.skirt, 'night', 'night'],
    [tops.robe, 'player', 'night'],
    [head],
    [faces.plagueMask, 'bone', 'red'],
    [hats.wideHat, 'night', 'player'],
    [things.lantern, 'iron', 'ghost'],
  ),
  // Sumo
  55: look('tanned', [tops.sumo, 'player'], [head], [hair.topknot, 'black', 'player']),
  // Jester
  56: look(
    'fair',
    [legs.trousers, 'player', 'red'],
    [tops.vest, 'red', 'player'],
    [capes.ruff, 'white'],
    [head],
    [hats.jesterHat, 'player', 'red', 'gold'],
    [staves.marotte, 'player', 'red', 'gold'],
  ),
  // Living Armor
  57: look(
    'shade',
    [capes.cape, 'player'],
    [legs.greaves, 'night', 'player'],
    [tops.tabard, 'night', 'player', 'gold'],
    [faces.flameHead, 'ice'],
    [blades.greatsword, 'steel', 'night', 'gold'],
  ),
};
