import type { Picture } from '../picture.ts';
import { drawFigure } from './figure.ts';
import { pathLooks } from './paths.ts';
import { speakers } from './speakers.ts';

const skins = { ...pathLooks };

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
