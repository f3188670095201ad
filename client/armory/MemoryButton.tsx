/*
 * Shows the button that opens the memory game, with a flash while the store counts at least one
 * free attempt. A tap works without free attempts too, since nothing here checks them.
 */
import { observer } from 'mobx-react-lite';
import { MINUTE } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { navigateTo } from '../app/navigation.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { seldom } from '../platform/seldom.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './MemoryButton.module.css';

/** The server gives another one now and then. */
const refreshAttempts = seldom(3 * MINUTE, () => storeRefresh('minigameFree', { show: false }));

const play = (): void => {
  playSoundEffect(MenuSound.tap);
  // Nobody waits for this refresh, so the game opens at once with the attempts known so far. The
  // store brings the new number when it arrives.
  refreshAttempts();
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
