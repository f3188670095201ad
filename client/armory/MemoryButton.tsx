import { observer } from 'mobx-react-lite';
import { MINUTE } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { navigateTo } from '../app/navigation.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './MemoryButton.module.css';

const ASK_AFTER = 3 * MINUTE;
let askedAt = 0;

const play = (): void => {
  playSoundEffect(MenuSound.tap);
  if (Date.now() - askedAt > ASK_AFTER) {
    askedAt = Date.now();
    storeRefresh('minigameFree', { show: false });
  }
  navigateTo('minigame');
};

/** Leads to a game of Armory Memory with the smith. */
export const MemoryButton = observer(() => (
  <button type="button" aria-label="Armory Memory" className={styles.button} onClick={play}>
    <GameIcon source="icons/76.png" width="6.5cqh" height="6.5cqh" />
    <span className={styles.free}>
      <AlertFlash shown={dataStore.read('minigameFree').attempts > 0} size="2cqh" animated />
    </span>
  </button>
));
