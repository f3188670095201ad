/*
 * Describes the looks numbered 58 to 69 as plain data, handing each one to `look` while the module
 * loads and keeping the result under the look's number. A look starts with a skin name from SKINS;
 * each row after it holds a piece from one of the pieces modules and then any material names from
 * COLOURS for that piece. The place in the row tells the materials apart, so in [legs.trousers,
 * 'leather', 'player'] leather is the first material and the player's colour the second. The
 * numbers start right after 57, the last one in chest.ts, and none is used in both tables.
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
 * Read once at load, so pieces/faces.ts has to be evaluated before this line. Its rows are the
 * only ones here without a material. Look 59 has no such row and lists faces.dragonMask instead.
 * Each look below names 'player' at least once, and a new one must too, or nothing on it takes on
 * the player's own colour. Pieces are shared between looks: capes.cape serves 58, 63, 65, 66, 67
 * and 68, so a change to it reaches all six. In 59, fang and backFang repeat the same two
 * materials; recolour both rows or the pair no longer matches.
 */
const { head } = faces;

/** Looks that are traded for Dragon Badges. */
export const arenaLooks: Wardrobe = {
  // Dragon Hunter
  58: look(
    'fair',
    [capes.cape, 'player'],
    [legs.trousers, 'leather', 'player'],
    [tops.vest, 'leather', 'linen'],
    [head],
    [hoods.dragonHood, 'green', 'bone', 'ember'],
    [bows.greatBow, 'bone', 'leather', 'red'],
  ),
  // Dragon's Shadow
  59: look(
    'fair',
    [capes.longScarf, 'player'],
    [legs.trousers, 'iron', 'black'],
    [tops.wrap, 'player', 'black'],
    [capes.scarf, 'player'],
    [faces.dragonMask, 'black', 'bone', 'red'],
    [blades.fang, 'bone', 'leather'],
    [blades.backFang, 'bone', 'leather'],
  ),
  // Dragonblood
  60: look(
    'tanned',
    [backs.dragonTail, 'red', 'bone'],
    [legs.trousers, 'leather', 'player'],
    [tops.bareChest, 'player', 'player'],
    [tops.armScales, 'red'],
    [head],
    [hair.crest, 'player'],
    [axes.toothAxe, 'bone', 'wood', 'red'],
  ),
  // Dragongate Warden
  61: look(
    'fair',
    [backs.backSpear, 'steel', 'wood'],
    [legs.greaves, 'iron', 'player'],
    [tops.tabard, 'iron', 'player', 'gold'],
    [head],
    [helmets.hornedGreatHelm, 'iron', 'gold', 'bone'],
    [shields.dragonShield, 'player', 'bone', 'red'],
  ),
  // Dragon Gardener
  62: look(
    'fair',
    [legs.skirt, 'green', 'player'],
    [tops.robe, 'green', 'player'],
    [capes.leafCollar, 'green'],
    [head],
    [hair.short, 'chestnut'],
    [hats.sunHat, 'gold', 'player'],
    [staves.thornStaff, 'wood', 'wood', 'pink'],
    [things.dragonCan, 'steel', 'ice'],
  ),
  // Dragon Reviver
  63: look(
    'pale',
    [capes.cape, 'night'],
    [legs.skirt, 'night', 'player'],
    [tops.robe, 'player', 'player'],
    [tops.ribs, 'bone'],
    [head],
    [hoods.dragonSkull, 'bone', 'fur'],
    [friends.boneDragon, 'bone', 'ghost'],
  ),
  // Dragon Dancer
  64: look(
    'fair',
    [legs.baggy, 'red', 'player'],
    [tops.wrap, 'red', 'player'],
    [capes.paperTail, 'player', 'gold'],
    [head],
    [hoods.paperDragon, 'red', 'gold', 'player'],
    [hands.fist, 'linen'],
  ),
  // Dragon Caller
  65: look(
    'fair',
    [capes.cape, 'player'],
    [legs.trousers, 'leather', 'green'],
    [tops.plate, 'green', 'player', 'gold'],
    [head],
    [hair.long, 'blond'],
    [hats.headband, 'player'],
    [instruments.greatHorn, 'bone', 'gold'],
    [friends.hornFire, 'ember'],
  ),
  // Dragon Rider
  66: look(
    'fair',
    [capes.cape, 'player'],
    [legs.greaves, 'steel', 'player'],
    [tops.tabard, 'steel', 'player', 'leather'],
    [capes.fur, 'fur'],
    [head],
    [helmets.openHelm, 'steel', 'player'],
    [hats.flyingGoggles, 'leather', 'ice'],
    [poles.lance, 'white', 'player', 'steel'],
  ),
  // First Adventurer
  67: look(
    'tanned',
    [capes.cape, 'player'],
    [capes.patches, 'leather', 'fur'],
    [legs.trousers, 'leather', 'fur'],
    [tops.vest, 'leather', 'linen'],
    [capes.scarf, 'player'],
    [head],
    [hair.short, 'chestnut'],
    [faces.eyeBandage, 'white'],
    [things.map, 'linen', 'red', 'leather'],
    [things.beltLantern, 'iron', 'ember'],
  ),
  // Emberguard
  68: look(
    'fair',
    [capes.cape, 'player'],
    [legs.greaves, 'night', 'player'],
    [tops.plate, 'night', 'player', 'gold'],
    [tops.emberCracks, 'ember'],
    [head],
    [helmets.greatHelm, 'night', 'ember'],
    [helmets.burningPlume, 'ember'],
    [blades.flameSword, 'ember', 'iron'],
  ),
  // Portal Walker
  69: look(
    'fair',
    [backs.portal, 'ice', 'night', 'white'],
    [legs.skirt, 'gold', 'player'],
    [tops.robe, 'gold', 'player'],
    [tops.stars, 'white'],
    [head],
    [hair.short, 'white'],
    [hats.pointed, 'player', 'gold'],
    [staves.moonStaff, 'gold', 'night', 'ice'],
  ),
};
