/*
 * Turns the looks into named pictures, each with a draw function that paints only when called. A
 * skin yields two, such as 7.png breathing in and 7b.png breathing out; a speaker yields one.
 */
import type { Picture } from '../picture.ts';
import { arenaLooks } from './arena.ts';
import { chestLooks } from './chest.ts';
import { feastLooks } from './feasts.ts';
import { drawFigure } from './figure.ts';
import { heroLooks } from './heroes.ts';
import { pathLooks } from './paths.ts';
import { shopLooks } from './shop.ts';
import { speakers } from './speakers.ts';

/**
 * The wardrobes are merged by number, so if two used the same one, the later look would silently
 * replace the earlier.
 */
const skins = { ...pathLooks, ...shopLooks, ...feastLooks, ...chestLooks, ...arenaLooks, ...heroLooks };

export const pictures = (): Picture[] => [
  ...Object.entries(skins).flatMap(([number, look]) => [
    { name: `skins/${number}.png`, draw: () => drawFigure(look, 'in') },
    { name: `skins/${number}b.png`, draw: () => drawFigure(look, 'out') },
  ]),
  ...Object.entries(speakers).map(([number, look]) => ({
    name: `npc/${number}.png`,
    draw: () => drawFigure(look, 'in'),
  })),
];
