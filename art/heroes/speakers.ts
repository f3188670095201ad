/*
 * Puts together the portraits of twelve speakers from bust pieces, in the same way that shop.ts
 * builds whole figures: a skin tone, then arrays of a piece and its colours, from back to front.
 * Clothes come first, then the face, then features, hair and headwear. The colours are fixed names
 * throughout; unlike the shop looks, no portrait uses 'player'.
 */
import { look, type Wardrobe } from './figure.ts';
import * as bustClothes from './pieces/bustClothes.ts';
import * as bustFaces from './pieces/bustFaces.ts';
import * as bustHats from './pieces/bustHats.ts';

/**
 * Listed in every portrait straight after the clothes, so that brows, beards and hoods lie over
 * it. Like ear, mouth, lashes, smile, freckles and grin, it is given no colour of its own.
 */
const { face } = bustFaces;

/**
 * Keyed by speaker number, 1 to 12; these keys are separate from the look numbers in shopLooks.
 * Where underHat gives the hair, a hat or hood closes the list to cover its top, as with the
 * Chief, whose grey underHat comes before the brows and moustache and whose furHat comes last.
 * Moving the hat forward would let the hair and brows paint over its brim. The Smith's hammer
 * stands last for the same reason, in front of apron and beard.
 */
export const speakers: Wardrobe = {
  // Chief
  1: look(
    'fair',
    [bustClothes.furCoat, 'fur', 'green'],
    [face],
    [bustHats.underHat, 'grey'],
    [bustFaces.softBrows, 'grey'],
    [bustFaces.moustache, 'grey'],
    [bustHats.furHat, 'fur', 'green', 'gold'],
  ),
  // Elder
  2: look(
    'fair',
    [bustClothes.wideRobe, 'gold', 'blue'],
    [face],
    [bustHats.ring, 'white'],
    [bustFaces.longBeard, 'white'],
    [bustFaces.bushyBrows, 'white'],
  ),
  // Smith
  3: look(
    'tanned',
    [bustClothes.apron, 'leather'],
    [face],
    [bustFaces.ear],
    [bustFaces.fullBeard, 'black'],
    [bustFaces.sternBrows, 'black'],
    [bustHats.bandana, 'red'],
    [bustClothes.hammer, 'steel', 'wood'],
  ),
  // Merchant
  4: look(
    'tanned',
    [bustClothes.wideRobe, 'gold', 'violet'],
    [face],
    [bustFaces.ear],
    [bustFaces.mouth],
    [bustFaces.softBrows, 'black'],
    [bustFaces.curledMoustache, 'black'],
    [bustFaces.earring, 'gold'],
    [bustHats.turban, 'violet', 'red', 'white'],
  ),
  // Cook
  5: look(
    'brown',
    [bustClothes.shirt, 'red', 'linen'],
    [face],
    [bustHats.underHat, 'black'],
    [bustFaces.softBrows, 'black'],
    [bustFaces.curledMoustache, 'black'],
    [bustHats.chefHat, 'white'],
  ),
  // Beast Tamer
  6: look(
    'tanned',
    [bustClothes.furCoat, 'fur', 'leather'],
    [face],
    [bustHats.underHat, 'ginger'],
    [bustFaces.lashes],
    [bustFaces.warPaint, 'red'],
    [bustFaces.mouth],
    [bustHats.wolfHood, 'grey', 'white'],
  ),
  // Portal Keeper
  7: look(
    'shade',
    [bustClothes.wideRobe, 'violet', 'night'],
    [face],
    [bustFaces.shiningEyes, 'ice'],
    [bustHats.deepHood, 'violet', 'ice'],
  ),
  // Village Guard
  8: look(
    'fair',
    [bustClothes.harness, 'steel', 'iron', 'blue'],
    [face],
    [bustFaces.sternBrows, 'chestnut'],
    [bustFaces.mouth],
    [bustHats.mailHood, 'grey'],
    [bustHats.kettleHat, 'steel', 'gold'],
  ),
  // Messenger
  9: look(
    'fair',
    [bustClothes.shirt, 'red', 'blue'],
    [face],
    [bustHats.underHat, 'ginger'],
    [bustFaces.softBrows, 'ginger'],
    [bustFaces.smile],
    [bustHats.wingedCap, 'blue', 'white', 'leather'],
  ),
  // Village Girl
  10: look(
    'fair',
    [bustClothes.shirt, 'linen', 'green'],
    [face],
    [bustFaces.lashes],
    [bustFaces.smile],
    [bustHats.braids, 'blond', 'red'],
    [bustHats.flower, 'red', 'gold'],
  ),
  // Mischievous Kid
  11: look(
    'fair',
    [bustClothes.shirt, 'ginger', 'teal'],
    [face],
    [bustFaces.sternBrows, 'ginger'],
    [bustFaces.freckles],
    [bustFaces.grin],
    [bustHats.wildTuft, 'ginger'],
  ),
  // Lobby Girl
  12: look(
    'tanned',
    [bustClothes.shirt, 'white', 'red'],
    [face],
    [bustFaces.lashes],
    [bustFaces.smile],
    [bustHats.bob, 'black'],
    [bustHats.pageCap, 'red', 'gold'],
  ),
};
