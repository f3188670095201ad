import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { SidePanelLayer } from '../app/SidePanelLayer.tsx';
import { sidePanel } from '../app/sidePanel.ts';
import { AreaScreens } from './AreaScreens.tsx';
import { arriveInVillage } from './arriveInVillage.ts';
import { VillageMapPanel } from './VillageMapPanel.tsx';
import styles from './VillagePage.module.css';

/** Where players live: one area after the other, and the map that leads to all of them. */
export const VillagePage = observer(() => {
  useEffect(arriveInVillage, []);
  return (
    <div className={styles.village}>
      <div className={styles.areas} inert={Boolean(sidePanel.open)}>
        <AreaScreens />
      </div>
      <VillageMapPanel />
      <SidePanelLayer />
    </div>
  );
});
