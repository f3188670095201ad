import { mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { chief } from '../app/speakers.ts';
import { currentLevel } from '../store/derived.ts';

/** On one line. */
export const areaName = (area: MapArea): string => mapAreaTable[area]!.name.replace('\n', ' ');

export const isAreaOpen = (area: MapArea): boolean => currentLevel() >= mapAreaTable[area]!.level;

/** What its buttons are called. */
export const areaLabel = (area: MapArea): string =>
  isAreaOpen(area) ? areaName(area) : `${areaName(area)} (Level ${mapAreaTable[area]!.level}+)`;

/** Lets the player into an area, or has the Chief say what is missing. */
export const whenOpen = (area: MapArea, enter: () => void): void => {
  if (isAreaOpen(area)) enter();
  else showNpcMessage(chief(`Reach level ${mapAreaTable[area]!.level} to access this Area`));
};
