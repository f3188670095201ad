/*
 * Dresses the figures 70 to 78 as lists of coloured pieces, which drawFigure later paints one over
 * the other. Two of them, 71 and 74, pass through small, which sets lower to 3: a piece with top
 * 10 then starts at row 13, unless it is 'still' and keeps its place on the ground. Order decides
 * what covers what. Bram's glove lies over his first axe and under the lowered one, and Sylva's
 * braid comes after her hood so that it falls over it. Ser Aldous's wings come first and stay
 * behind his armour.
 */
import { look, small, type Wardrobe } from './figure.ts';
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
import * as hoods from './pieces/hoods.ts';
import * as instruments from './pieces/instruments.ts';
import * as legs from './pieces/legs.ts';
import * as shields from './pieces/shields.ts';
import * as staves from './pieces/staves.ts';
import * as things from './pieces/things.ts';
import * as tops from './pieces/tops.ts';

/**
 * All nine looks share this one piece, so a change to it in faces.ts shows on every hero. Sharing
 * does no harm, because drawPiece paints into a new bitmap each time and leaves the piece as it
 * was. Scarves, fur and the bow tie are listed before the head and end up under the chin, while
 * hair, monocle and hats follow it. For the two small figures the same piece is merely drawn
 * lower, unless it is 'still', so hats and hair made for tall heroes need no second version.
 */
const { head } = faces;

/** The own looks of the nine heroes. */
export const heroLooks: Wardrobe = {
  // Sylva of the Long Shot
  70: look(
    'fair',
    [capes.cape, 'player'],
    [legs.trousers, 'leather', 'green'],
    [tops.vest, 'leather', 'player'],
    [capes.fur, 'white'],
    [head],
    [hair.short, 'green'],
    [hoods.hood, 'player'],
    [hoods.leafTrim, 'green'],
    [hair.braid, 'green', 'gold'],
    [bows.tallBow, 'wood', 'leather', 'gold'],
  ),
  // Nix
  71: small(
    look(
      'pale',
      [capes.longScarf, 'player'],
      [legs.stockings, 'night', 'player'],
      [tops.tunic, 'leather', 'night'],
      [capes.scarf, 'player'],
      [head],
      [hair.fringe, 'grey'],
      [blades.throwingKnives, 'steel', 'leather'],
    ),
  ),
  // Bram Redhand
  72: look(
    'fair',
    [capes.cape, 'player'],
    [legs.giantTrousers, 'leather', 'player'],
    [tops.giantChest, 'player', 'player'],
    [head],
    [hair.braidedBeard, 'ginger', 'gold'],
    [hair.crest, 'ginger'],
    [hats.warBand, 'player'],
    [axes.axe, 'steel', 'wood'],
    [hands.ironGlove, 'red'],
    [axes.loweredAxe, 'steel', 'wood'],
  ),
  // Dame Gerda
  73: look(
    'fair',
    [legs.greaves, 'steel', 'player'],
    [tops.plate, 'steel', 'player', 'leather'],
    [capes.scarf, 'player'],
    [head],
    [hair.curls, 'grey'],
    [shields.doilyShield, 'steel', 'player', 'white'],
    [things.ladle, 'wood'],
  ),
  // Old Hazel
  74: small(
    look(
      'fair',
      [legs.skirt, 'player', 'player'],
      [tops.robe, 'player', 'player'],
      [capes.rootShawl, 'green'],
      [head],
      [hair.short, 'white'],
      [hats.treeHat, 'gold', 'green', 'wood'],
      [friends.squirrel, 'ginger', 'linen'],
      [staves.hazelStick, 'wood', 'green'],
    ),
  ),
  // Mordecai Finch
  75: look(
    'pale',
    [capes.cape, 'player'],
    [legs.trousers, 'black', 'black'],
    [tops.longCoat, 'black', 'white', 'black'],
    [capes.bowTie, 'player'],
    [head],
    [hair.slick, 'black'],
    [faces.monocle, 'gold'],
    [hats.topHat, 'black', 'player'],
    [friends.birdCage, 'gold', 'bone'],
  ),
  // Brother Tam
  76: look(
    'fair',
    [legs.feet],
    [tops.habit, 'leather', 'linen', 'player'],
    [head],
    [hair.bowlCut, 'chestnut'],
    [hands.fist, 'player'],
    [things.sausage, 'red', 'linen'],
  ),
  // Lira Quickstring
  77: look(
    'fair',
    [legs.trousers, 'black', 'night'],
    [tops.longCoat, 'player', 'white', 'night'],
    [capes.coatPatches, 'teal', 'red'],
    [head],
    [hair.spiky, 'pink'],
    [instruments.electricLute, 'red', 'black', 'ice'],
    [friends.sparks, 'blond'],
  ),
  // Ser Aldous
  78: look(
    'fair',
    [backs.featherWings, 'white'],
    [legs.greaves, 'steel', 'player'],
    [tops.tabard, 'steel', 'player', 'gold'],
    [head],
    [hair.curls, 'blond'],
    [blades.flameSword, 'ember', 'gold'],
    [shields.mirrorShield, 'gold', 'player'],
  ),
};
