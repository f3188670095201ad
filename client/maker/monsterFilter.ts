import type { FloorIndex } from '../../rules/numbers.ts';
import { openSidePanel } from '../app/sidePanel.ts';
import { floorMenuState } from './floorMenu.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    pmdChallMonsterFilter: { floor: FloorIndex };
  }
}

/** Lets players look only for dungeons where a certain monster lives. */
export const openPmdMonsterFilter = (): void =>
  openSidePanel('pmdChallMonsterFilter', { floor: floorMenuState.selectedFloor });
