import { openPanel } from '../app/overlays.ts';
import { catalogues } from '../catalogue/tables.ts';
import type { ScrollPlace } from '../views/scrollPlace.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    /** `unlockable` offers them for sale. */
    heroDetail: { hero: number; unlockable?: boolean };
  }
}

const readUpTo = new Map<number, ScrollPlace>();

/** How far the player has read about a hero. */
export const placeInDescription = (hero: number): ScrollPlace => {
  const place = readUpTo.get(hero) ?? { top: 0 };
  readUpTo.set(hero, place);
  return place;
};

/** Tells everything about a hero. */
export const showHeroDetail = (hero: number, onClose?: () => void): void => {
  if (hero >= 1 && hero < catalogues.heroes.length) openPanel('heroDetail', { hero, unlockable: true }, { onClose });
};
