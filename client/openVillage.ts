import type { ComponentType } from 'react';
import { areas } from './areas.ts';
import { arrivals } from './arrivals.ts';
import { provideAreas } from './village/areaScreens.ts';
import { provideArrivals } from './village/arrivals.ts';
import { VillagePage } from './village/VillagePage.tsx';

/** The village with all that the rooms of the game have there. None of it comes before the player does. */
export const openVillage = (): ComponentType => {
  provideAreas(areas);
  provideArrivals(arrivals);
  return VillagePage;
};
