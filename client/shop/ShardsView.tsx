/*
 * Lists ways to get Shards as cards that lead to other parts of the game. The login chest and the
 * ads take their texts from the store, so they change while the view is open. The card for the
 * Dungeon Keepers appears only from HELPER_LEVEL on, and a button at the foot opens the panel with
 * other options.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { MapAreas } from '../../rules/mapAreas.ts';
import { HELPER_LEVEL } from '../../rules/party.ts';
import { openPanel } from '../app/overlays.ts';
import { openAdsCorner } from '../rewards/adsCorner.ts';
import { setNewsCornerOpen } from '../rewards/newsCorner.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { AdGlyph } from '../views/glyphs.ts';
import { toggleWorldMap, travelToArea } from '../village/villageMap.ts';
import styles from './ShardsView.module.css';

/**
 * The otherOptions panel needs no values, hence the empty object that goes with openPanel below.
 */
declare module '../app/panels.tsx' {
  interface PanelValues {
    otherOptions: object;
  }
}

interface WayProps {
  title: string;
  text: string;
  /**
   * A node and not a path, because the Ads Corner passes a glyph where the others pass a GameIcon.
   */
  picture: ReactNode;
  onClick: () => void;
}

const Way = ({ title, text, picture, onClick }: WayProps) => (
  <button type="button" className={styles.way} onClick={onClick}>
    {picture}
    <span>
      <strong>{title}</strong>
      {text}
    </span>
  </button>
);

const icon = (source: string) => <GameIcon source={source} width="7cqh" height="7cqh" />;

/**
 * Needs both steps: the map is asked for in its open state, not just flipped, and the news corner
 * is opened after it.
 */
const goToDailyChest = (): void => {
  toggleWorldMap({ open: true });
  setNewsCornerOpen(true);
};

/** Everything that brings Shards. None are sold. */
export const ShardsView = observer(() => {
  // These values only change the words. The login card leads to the same place whether or not the
  // chest can be opened, and the ads card can still be tapped when it reads 5/5.
  const { canOpen } = dataStore.read('loginRewards');
  const { watched, limit } = dataStore.read('rewardedAd');
  return (
    <div className={styles.view}>
      <h2>Get Shards</h2>
      <Way
        title="Login Rewards"
        text={canOpen ? "Today's chest is waiting for you!" : 'Come back later for the next chest!'}
        picture={icon('icons/91.png')}
        onClick={goToDailyChest}
      />
      <Way
        title="Ads Corner"
        text={`Watched today: ${watched}/${limit}`}
        picture={<AdGlyph className={styles.ads} />}
        onClick={openAdsCorner}
      />
      {currentLevel() >= HELPER_LEVEL && (
        <Way
          title="Dungeon Keepers"
          text="Help other adventurers against them!"
          picture={icon(`background/map/sprite/${MapAreas.multi}.png`)}
          onClick={() => travelToArea(MapAreas.multi)}
        />
      )}
      <button type="button" className={styles.others} onClick={() => openPanel('otherOptions', {})}>
        Other Options
      </button>
    </div>
  );
});
