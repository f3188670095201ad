import { observable, runInAction } from 'mobx';
import type { ComponentType } from 'react';
import type { MapArea } from '../../rules/numbers.ts';
import { type LazyView, lazyView } from '../app/lazyView.tsx';
import { untilIdle } from '../platform/pause.ts';

/** Where the screen of each area is, by `MapArea`. */
export type AreaTable = Record<number, () => Promise<ComponentType>>;

const screens = new Map<MapArea, LazyView<object>>();

export const provideAreas = (table: AreaTable): void => {
  for (const [area, load] of Object.entries(table)) screens.set(Number(area), lazyView(load));
};

/** Undefined for an area that isn't built yet. */
export const areaScreen = (area: MapArea): ComponentType | undefined => screens.get(area);

/** Those whose code is there. They can be made before the player comes. */
export const readyAreas = observable.set<MapArea>();

/** Loads all areas ahead of the player's coming, one after the other and only in idle moments. */
export const prepareAreas = async (): Promise<void> => {
  for (const [area, screen] of screens) {
    await untilIdle();
    await screen.prepare();
    runInAction(() => readyAreas.add(area));
  }
};
