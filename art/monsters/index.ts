import { monsters } from '../../content/monsters.ts';
import type { Picture } from '../picture.ts';
import { Figure } from './figure.ts';
import { floor1 } from './floor1.ts';
import { floor2 } from './floor2.ts';
import { floor3 } from './floor3.ts';
import { floor4 } from './floor4.ts';

const drawings = { ...floor1, ...floor2, ...floor3, ...floor4 };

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
