/*
 * Shows the character button, the three area tabs and the world map button. The chosen tab and
 * what is open come from shared state, and taps go back there through `selectAreaTab` and
 * `toggleWorldMap`, so the bar keeps no state of its own and redraws as an observer.
 */
import { observer } from 'mobx-react-lite';
import { MapAreas } from '../../rules/mapAreas.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { dataStore } from '../store/dataStore.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { AreaBadge } from './AreaBadge.tsx';
import styles from './AreaBar.module.css';
import { AreaTabButton } from './AreaTabButton.tsx';
import { selectAreaTab, toggleWorldMap, villageMapState } from './villageMap.ts';

/** From left to right. */
const tabs = ['left', 'home', 'right'] as const;

/** What players reach with one tap from anywhere in the village. */
export const AreaBar = observer(() => {
  const { tab, worldMapOpen } = villageMapState;
  // While the world map or a side panel is open, `inert` keeps taps and focus out of the bar, and
  // `aria-hidden` keeps it from screen readers.
  const isCovered = worldMapOpen || Boolean(sidePanel.open);
  // The light stands at the middle of the chosen tab: place 1 of three gives 100 * 1.5 / 3 = 50%.
  // The character button is not among the tabs, so it gets no light. Place 0 is a real place,
  // which is why the check below compares with undefined.
  const place = tab === 'character' ? undefined : tabs.indexOf(tab);
  return (
    <nav aria-label="Areas" className={styles.bar} data-reveals inert={isCovered} aria-hidden={isCovered}>
      <button
        type="button"
        aria-label="Character"
        aria-pressed={tab === 'character'}
        className={styles.character}
        onClick={() => selectAreaTab('character')}
      >
        <GameIcon source={`background/map/sprite/${MapAreas.character}.png`} width="80%" height="80%" />
        <span className={styles.badge}>
          <AreaBadge area={MapAreas.character} />
        </span>
      </button>
      <div className={styles.tabs} data-spot="areas">
        {place !== undefined && (
          <div className={styles.light} style={{ left: `${(100 * (place + 0.5)) / tabs.length}%` }} />
        )}
        {tabs.map((name) => (
          <AreaTabButton key={name} tab={name} />
        ))}
      </div>
      <button
        type="button"
        aria-label="World Map"
        className={styles.worldMap}
        onClick={() => toggleWorldMap({ open: true })}
      >
        <GameIcon source="icons/104.png" width="80%" height="80%" />
        <span className={styles.badge}>
          <AlertFlash shown={dataStore.read('loginRewards').canOpen} size="10px" colour="var(--teal)" glow="#1bc49e" />
        </span>
      </button>
    </nav>
  );
});
