/*
 * Gathers the village's pictures into one list: three base images, each a path with its draw
 * function, then those of the areas and signs.
 */
import type { Picture } from '../../picture.ts';
import { areaPictures } from './areas.ts';
import { skyStrip, villageBase, waterStrip } from './base.ts';
import { signPictures } from './signs.ts';

export function villagePictures(): Picture[] {
  return [
    { name: 'background/map/base/1.png', draw: villageBase },
    { name: 'background/map/base/1b.png', draw: skyStrip },
    { name: 'background/map/base/1c.png', draw: waterStrip },
    ...areaPictures(),
    ...signPictures(),
  ];
}
