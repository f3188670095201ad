import type { ComponentType } from 'react';
import type { MapArea } from '../../rules/numbers.ts';
import { type LazyView, lazyView, prepareAll } from '../app/lazyView.tsx';

/** Where the screen of each area is, by `MapArea`. */
export type AreaTable = Record<number, () => Promise<ComponentType>>;

const screens = new Map<MapArea, LazyView<object>>();

export const provideAreas = (table: AreaTable): void => {
  for (const [area, load] of Object.entries(table)) screens.set(Number(area), lazyView(load));
};

/** Undefined for an area that isn't built yet. */
export const areaScreen = (area: MapArea): ComponentType | undefined => screens.get(area);

/** Loads all areas ahead of the player's coming. */
export const prepareAreas = (): Promise<void> => prepareAll(screens.values());
