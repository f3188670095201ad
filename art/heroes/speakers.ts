import { look, type Wardrobe } from './figure.ts';
import * as busts from './pieces/busts.ts';

const { face } = busts;

export const speakers: Wardrobe = {
  // Chief
  1: look(
    'fair',
    [busts.furCoat, 'fur', 'green'],
    [face],
    [busts.underHat, 'grey'],
    [busts.softBrows, 'grey'],
    [busts.moustache, 'grey'],
    [busts.furHat, 'fur', 'green', 'gold'],
  ),
  // Elder
  2: look(
    'fair',
    [busts.wideRobe, 'gold', 'blue'],
    [face],
    [busts.ring, 'white'],
    [busts.longBeard, 'white'],
    [busts.bushyBrows, 'white'],
  ),
  // Smith
  3: look(
    'tanned',
    [busts.apron, 'leather'],
    [face],
    [busts.ear],
    [busts.fullBeard, 'black'],
    [busts.sternBrows, 'black'],
    [busts.bandana, 'red'],
    [busts.hammer, 'steel', 'wood'],
  ),
  // Merchant
  4: look(
    'tanned',
    [busts.wideRobe, 'gold', 'violet'],
    [face],
    [busts.ear],
    [busts.mouth],
    [busts.softBrows, 'black'],
    [busts.curledMoustache, 'black'],
    [busts.earring, 'gold'],
    [busts.turban, 'violet', 'red', 'white'],
  ),
  // Cook
  5: look(
    'brown',
    [busts.shirt, 'red', 'linen'],
    [face],
    [busts.underHat, 'black'],
    [busts.softBrows, 'black'],
    [busts.curledMoustache, 'black'],
    [busts.chefHat, 'white'],
  ),
  // Beast Tamer
  6: look(
    'tanned',
    [busts.furCoat, 'fur', 'leather'],
    [face],
    [busts.underHat, 'ginger'],
    [busts.lashes],
    [busts.warPaint, 'red'],
    [busts.mouth],
    [busts.wolfHood, 'grey', 'white'],
  ),
  // Portal Keeper
  7: look(
    'shade',
    [busts.wideRobe, 'violet', 'night'],
    [face],
    [busts.shiningEyes, 'ice'],
    [busts.deepHood, 'violet', 'ice'],
  ),
  // Village Guard
  8: look(
    'fair',
    [busts.harness, 'steel', 'iron', 'blue'],
    [face],
    [busts.sternBrows, 'chestnut'],
    [busts.mouth],
    [busts.mailHood, 'grey'],
    [busts.kettleHat, 'steel', 'gold'],
  ),
  // Messenger
  9: look(
    'fair',
    [busts.shirt, 'red', 'blue'],
    [face],
    [busts.underHat, 'ginger'],
    [busts.softBrows, 'ginger'],
    [busts.smile],
    [busts.wingedCap, 'blue', 'white', 'leather'],
  ),
  // Village Girl
  10: look(
    'fair',
    [busts.shirt, 'linen', 'green'],
    [face],
    [busts.lashes],
    [busts.smile],
    [busts.braids, 'blond', 'red'],
    [busts.flower, 'red', 'gold'],
  ),
  // Mischievous Kid
  11: look(
    'fair',
    [busts.shirt, 'ginger', 'teal'],
    [face],
    [busts.sternBrows, 'ginger'],
    [busts.freckles],
    [busts.grin],
    [busts.wildTuft, 'ginger'],
  ),
  // Lobby Girl
  12: look(
    'tanned',
    [busts.shirt, 'white', 'red'],
    [face],
    [busts.lashes],
    [busts.smile],
    [busts.bob, 'black'],
    [busts.pageCap, 'red', 'gold'],
  ),
};
