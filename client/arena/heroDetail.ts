import { openPanel } from '../app/overlays.ts';
import { catalogues } from '../catalogue/tables.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    /** `unlockable` offers them for sale. */
    heroDetail: { hero: number; unlockable?: boolean };
  }
}

/** Tells everything about a hero. */
export const showHeroDetail = (hero: number, onClose?: () => void): void => {
  if (hero >= 1 && hero < catalogues.heroes.length) openPanel('heroDetail', { hero, unlockable: true }, { onClose });
};
