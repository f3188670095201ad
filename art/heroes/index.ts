import type { Picture } from '../picture.ts';
import { drawFigure } from './figure.ts';
import { pathLooks } from './paths.ts';

export const pictures = (): Picture[] =>
  Object.entries(pathLooks).flatMap(([number, { skin, layers }]) => [
    { name: `skins/${number}.png`, draw: () => drawFigure(layers, skin, false) },
    { name: `skins/${number}b.png`, draw: () => drawFigure(layers, skin, true) },
  ]);
