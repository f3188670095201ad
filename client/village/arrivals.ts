import type { TutorialPlace } from '../../rules/enumerations.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { screenEntered } from '../app/places.ts';
import type { RefreshKey } from '../store/refreshes.ts';
import { storeRefresh } from '../store/synchronisation.ts';

interface Arrival {
  place: TutorialPlace;
  /** Which part of the place the player comes to. */
  screen?: () => number;
  /** What may have changed on the server since the last visit. */
  refresh?: readonly RefreshKey[];
  /** Leads on to something that was interrupted, such as a fight. False when there is nothing. */
  resume?: () => boolean;
  visit?: () => unknown;
}

/** By `MapArea`. */
export type ArrivalTable = Record<number, Arrival | undefined>;

let arrivals: ArrivalTable = {};

export const provideArrivals = (table: ArrivalTable): void => {
  arrivals = table;
};

/** What happens when the player comes to an area. */
export const arriveAt = (area: MapArea): void => {
  const arrival = arrivals[area];
  if (!arrival) return;
  const { place, screen, refresh = [], resume, visit } = arrival;
  if (resume?.()) return;
  screenEntered(place, screen?.());
  for (const key of refresh) storeRefresh(key, { show: false });
  visit?.();
};
