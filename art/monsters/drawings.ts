import type { Drawing } from './figure.ts';
import { floor1 } from './floor1.ts';
import { floor2 } from './floor2.ts';
import { floor3 } from './floor3.ts';
import { floor4 } from './floor4.ts';
import { floor5 } from './floor5.ts';
import { floor6 } from './floor6.ts';
import { floor7 } from './floor7.ts';
import { floor8 } from './floor8.ts';
import { floor9 } from './floor9.ts';
import { floor10 } from './floor10.ts';
import { fortressKeepers } from './fortressKeepers.ts';
import { guests } from './guests.ts';
import { mangroveKeepers } from './mangroveKeepers.ts';

/** How each monster is drawn, by its number. */
export const drawings: Record<number, Drawing> = {
  ...floor1,
  ...floor2,
  ...floor3,
  ...floor4,
  ...floor5,
  ...floor6,
  ...floor7,
  ...floor8,
  ...floor9,
  ...floor10,
  ...mangroveKeepers,
  ...fortressKeepers,
  ...guests,
};
