import type { Picture } from '../picture.ts';
import { chestPictures } from './chests.ts';
import { emblemPictures } from './emblems.ts';
import { equipmentPictures } from './equipment.ts';
import { icons } from './icons.ts';
import { logoPicture } from './logo.ts';
import { markPictures } from './marks.ts';
import { passivePictures } from './passives.ts';
import { skillPictures } from './skills.ts';
import { statusPictures } from './statuses.ts';
import { tintedPictures } from './tinted.ts';

/** All pictures that are made from signs. */
export const pictures = (): Picture[] => [
  ...icons(),
  ...equipmentPictures(),
  ...tintedPictures(),
  ...skillPictures(),
  ...passivePictures(),
  ...statusPictures(),
  ...chestPictures(),
  ...emblemPictures(),
  ...markPictures(),
  logoPicture,
];
