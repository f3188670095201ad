/*
 * Turns the house plans and the furniture list into named pictures whose drawing waits until draw
 * is called. A house number also picks its style in room, while an object number picks its
 * painter.
 */
import { houseLayouts } from '../../../content/houseLayouts.ts';
import { houseObjects } from '../../../content/houseObjects.ts';
import { Bitmap } from '../../bitmap.ts';
import type { Picture } from '../../picture.ts';
import { INK } from '../palette.ts';
import { HANGING } from './hanging.ts';
import { CELL, room } from './rooms.ts';
import { SMALL } from './small.ts';
import { STANDING } from './standing.ts';

/**
 * On a shared number the later table wins.
 */
const FURNITURE = { ...STANDING, ...HANGING, ...SMALL };

/** Houses by their plans, and furniture in the cells that it takes. Statues are drawn from the heroes' own pictures. */
export function housePictures(): Picture[] {
  const houses = houseLayouts.map(({ number, cells }) => ({
    name: `buildings/house/base/${number}.png`,
    draw: () => room(cells, number),
  }));
  // Objects without a painter are dropped here, which makes the lookup in draw sure to succeed.
  const furniture = houseObjects
    .filter(({ number }) => FURNITURE[number])
    .map(({ number, size: [columns, rows] }) => ({
      name: `buildings/house/objects/${number}.png`,
      draw: () => {
        const thing = new Bitmap(columns * CELL, rows * CELL);
        FURNITURE[number]!(thing);
        return thing.outlined(INK);
      },
    }));
  return [...houses, ...furniture];
}
