/*
 * Puts the area screens, the map panel, the news button and the side panel together. Shared state
 * decides which of them take input: the areas do while neither map nor side panel is open, the
 * news button only while the map is.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { SidePanelLayer } from '../app/SidePanelLayer.tsx';
import { sidePanel } from '../app/sidePanel.ts';
import { NewsCornerButton } from '../rewards/NewsCornerButton.tsx';
import { AreaScreens } from './AreaScreens.tsx';
import { arriveInVillage } from './arriveInVillage.ts';
import { VillageMapPanel } from './VillageMapPanel.tsx';
import styles from './VillagePage.module.css';
import { villageMapState } from './villageMap.ts';

/** Where players live: one area after the other, and the map that leads to all of them. */
export const VillagePage = observer(() => {
  // The empty list makes this run when the page mounts, not when it redraws.
  useEffect(arriveInVillage, []);
  return (
    <div className={styles.village}>
      <div
        className={styles.areas}
        inert={villageMapState.worldMapOpen || Boolean(sidePanel.open)}
        data-gone={Boolean(sidePanel.open)}
      >
        <AreaScreens />
      </div>
      <VillageMapPanel />
      <div className={styles.corner} inert={!villageMapState.worldMapOpen}>
        <NewsCornerButton />
      </div>
      <SidePanelLayer />
    </div>
  );
});
