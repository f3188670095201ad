import type { PanelTable } from './app/panels.tsx';

/** Where the view of each panel is. */
export const panels: PanelTable = {
  about: async () => (await import('./app/AboutPanel.tsx')).AboutPanel,
};
