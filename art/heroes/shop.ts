/*
 * Puts together full figures from the shared pieces, one for each look number from 22 to 33. Each
 * call to look takes a skin tone and then one array per piece, with the piece first and its
 * colours after it. Colours go by position: things.book lists cover, pages, chain, so 'player',
 * 'linen', 'steel' colour them in that order, and swapping two names recolours the wrong parts.
 * The arrays run from back to front, with capes and drums before legs, then top, head, hair, hat
 * and mostly the carried things last, so a new piece has to go in at its depth. Every look gives
 * 'player' to at least one part.
 */
import { look, type Wardrobe } from './figure.ts';
import * as axes from './pieces/axes.ts';
import * as backs from './pieces/backs.ts';
import * as blades from './pieces/blades.ts';
import * as capes from './pieces/capes.ts';
import * as faces from './pieces/faces.ts';
import * as friends from './pieces/friends.ts';
import * as hair from './pieces/hair.ts';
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
 * Pulled out of the namespace because every look below lists it. It stands without colours, as the
 * skin tone at the start of the look serves it, and it comes before hair, masks, hats and hoods,
 * which have to lie over it. Other pieces from faces, such as glasses and halfMask, keep their
 * prefix and do name a colour. The keys below are the numbers by which a look is found, so
 * renumbering an entry changes which figure a number shows, and a repeated key would replace the
 * earlier entry.
 */
const { head } = faces;

/** Looks that are sold for Shards. */
export const shopLooks: Wardrobe = {
  // Card Sharp
  22: look(
    'fair',
    [legs.trousers, 'black', 'night'],
    [tops.waistcoat, 'player', 'white'],
    [head],
    [hair.slick, 'black'],
    [hats.warBand, 'player'],
    [things.cards, 'white', 'red', 'red'],
  ),
  // Retired Gladiator
  23: look(
    'tanned',
    [capes.sash, 'player'],
    [legs.trousers, 'leather', 'player'],
    [tops.bareChest, 'leather', 'player'],
    [head],
    [hair.moustache, 'grey'],
    [poles.trident, 'steel', 'wood'],
    [things.carriedHelmet, 'gold', 'player'],
  ),
  // Weather Witch
  24: look(
    'fair',
    [legs.skirt, 'player', 'player'],
    [tops.robe, 'white', 'player'],
    [head],
    [hair.long, 'blue'],
    [hats.rainCloud, 'grey'],
    [hats.drops, 'ice'],
    [staves.umbrella, 'player', 'wood'],
  ),
  // Falconer
  25: look(
    'fair',
    [legs.trousers, 'leather', 'player'],
    [tops.tunic, 'leather', 'green'],
    [capes.scarf, 'player'],
    [head],
    [hair.short, 'ginger'],
    [friends.falcon, 'white', 'gold'],
  ),
  // Masked Count
  26: look(
    'fair',
    [capes.cape, 'player'],
    [legs.trousers, 'black', 'black'],
    [tops.waistcoat, 'black', 'white'],
    [capes.highCollar, 'black', 'player'],
    [head],
    [hair.slick, 'black'],
    [faces.halfMask, 'white'],
    [hats.topHat, 'black', 'player'],
    [blades.rapier, 'steel', 'gold'],
  ),
  // Bear Brother
  27: look(
    'tanned',
    [capes.cape, 'leather'],
    [legs.trousers, 'fur', 'player'],
    [tops.bareChest, 'player', 'player'],
    [capes.fur, 'leather'],
    [head],
    [hoods.bearHood, 'leather', 'white', 'fur'],
    [axes.stoneAxe, 'grey', 'wood', 'player'],
  ),
  // Harbor Master
  28: look(
    'fair',
    [legs.skirt, 'gold', 'player'],
    [tops.robe, 'gold', 'player'],
    [head],
    [hair.beard, 'grey'],
    [hats.captainHat, 'white', 'player', 'gold'],
    [axes.anchor, 'iron'],
    [shields.shipWheel, 'wood', 'gold'],
  ),
  // Beekeeper
  29: look(
    'fair',
    [legs.trousers, 'player', 'white'],
    [tops.waistcoat, 'player', 'white'],
    [head],
    [hoods.beeVeil, 'white'],
    [hats.beeHat, 'gold', 'player'],
    [things.smoker, 'steel', 'leather', 'white'],
    [friends.bees, 'gold', 'white'],
  ),
  // Night Librarian
  30: look(
    'fair',
    [capes.cape, 'player'],
    [legs.skirt, 'player', 'night'],
    [tops.robe, 'player', 'night'],
    [head],
    [hair.bun, 'grey'],
    [faces.glasses, 'gold'],
    [things.book, 'player', 'linen', 'steel'],
    [friends.candle, 'white', 'ember'],
  ),
  // Drunken Master
  31: look(
    'tanned',
    [legs.baggy, 'linen', 'player'],
    [tops.wrap, 'red', 'player'],
    [head],
    [hair.topknot, 'black', 'red'],
    [things.gourd, 'ginger', 'red'],
    [axes.stool, 'wood'],
  ),
  // One-Man Band
  32: look(
    'fair',
    [backs.bigDrum, 'red', 'linen'],
    [legs.trousers, 'leather', 'player'],
    [tops.vest, 'leather', 'linen'],
    [head],
    [hair.short, 'chestnut'],
    [hats.beret, 'player', 'white'],
    [instruments.accordion, 'player', 'white', 'gold'],
  ),
  // Iron Maid
  33: look(
    'fair',
    [legs.apronSkirt, 'steel', 'white'],
    [tops.platedApron, 'steel', 'white', 'player'],
    [head],
    [helmets.greatHelm, 'steel', 'player'],
    [helmets.maidCap, 'white', 'player'],
    [poles.broom, 'gold', 'wood', 'player'],
    [shields.tray, 'steel'],
  ),
};
