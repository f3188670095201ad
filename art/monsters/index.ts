import { monsters } from '../../content/monsters.ts';
import type { Picture } from '../picture.ts';
import { Figure } from './figure.ts';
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

const drawings = {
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

/** Points across a picture. Dungeon Keepers stand more than twice as large as the others. */
const SIZE = 32;
const KEEPER_SIZE = 64;

/** Both idle frames of every monster. */
export const pictures = (): Picture[] =>
  monsters.flatMap(({ number, keeper }) => {
    const drawing = drawings[number];
    if (!drawing) return [];
    return ([0, 1] as const).map((beat) => ({
      name: `monsters/${number}${beat ? 'b' : ''}.png`,
      draw: () => {
        const figure = new Figure(keeper ? KEEPER_SIZE : SIZE);
        drawing(figure, beat);
        return figure.outlined();
      },
    }));
  });
