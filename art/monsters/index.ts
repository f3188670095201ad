import { monsters } from '../../content/monsters.ts';
import type { Picture } from '../picture.ts';
import { drawings } from './drawings.ts';
import { Figure } from './figure.ts';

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
