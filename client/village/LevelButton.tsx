/*
 * Draws the player's character inside a ring of progress, in two colours that depend on the level.
 * A tap leads from the world map to the character screen. The basic data in the store feeds all of
 * it, so a new level, skin or colour redraws the button.
 */
import { observer } from 'mobx-react-lite';
import { LAST_LEVEL } from '../../rules/levels.ts';
import { dataStore } from '../store/dataStore.ts';
import { levelColours } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './LevelButton.module.css';
import { selectAreaTab, toggleWorldMap } from './villageMap.ts';

/**
 * Both calls are needed: the first changes the area beneath the map, the second takes the map away
 * from it.
 */
const showCharacter = () => {
  selectAreaTab('character');
  toggleWorldMap({ open: false });
};

/** The player's character on the world map, in a ring that fills until the next level. */
export const LevelButton = observer(() => {
  const { level, levelProgress, skin, colour } = dataStore.read('basicData');
  const [light, dark] = levelColours(level);
  // With `pathLength` 100, the dash is a percentage: progress 35 draws 35 of 100 units. At the
  // last level the ring is full whatever the store says, and the number goes away.
  const progress = level < LAST_LEVEL ? levelProgress : 100;
  return (
    <button type="button" aria-label="Character" className={styles.button} onClick={showCharacter}>
      <span className={styles.character}>
        <GameIcon source={`skins/${skin}.png`} recolour={colour} width="6.75cqh" height="6.75cqh" />
      </span>
      <svg viewBox="0 0 100 100" aria-hidden="true" className={styles.ring}>
        <linearGradient id="levelRing" x1="1" x2="0" y1="0" y2="0">
          <stop offset="0.35" stopColor={light} />
          <stop offset="1" stopColor={dark} />
        </linearGradient>
        <circle cx="50" cy="50" r="42.5" stroke="rgb(var(--grey-rgb) / 50%)" />
        <circle
          cx="50"
          cy="50"
          r="42.5"
          pathLength="100"
          stroke="url(#levelRing)"
          strokeDasharray={`${progress} 100`}
        />
      </svg>
      {level < LAST_LEVEL && (
        <OutlinedText outline="0.25cqh" className={styles.level}>
          {level}
        </OutlinedText>
      )}
    </button>
  );
});
