import { observer } from 'mobx-react-lite';
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { openLookPicker } from '../players/ownLook.ts';
import { dataStore } from '../store/dataStore.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './CharacterPortrait.module.css';
import { characterMenuState } from './characterMenu.ts';

const basePaths = [MasteryEntry.rogue, MasteryEntry.warrior, MasteryEntry.mage];
/** Of the new things that players collect, heroes belong to the arena. */
const HEROES = 1;

/** How the character looks; grey until it has a path. A tap leads to other looks. */
export const CharacterPortrait = observer(() => {
  const { skin, colour } = dataStore.read('basicData');
  const hasPath = basePaths.some((entry) => dataStore.read('masteryData')[entry]! > 0);
  // Only the player's own screen tells about them.
  const hasNews =
    !characterMenuState.capturingCard &&
    dataStore.read('newUnlockables').some((numbers, kind) => kind !== HEROES && numbers.length > 0);
  return (
    <button type="button" aria-label="Your look" className={styles.portrait} onClick={openLookPicker}>
      <span className={styles.frame}>
        <GameIcon
          source={`skins/${skin}.png`}
          width="10cqh"
          height="10cqh"
          recolour={colour}
          greyscale={!hasPath}
          mirrored
        />
      </span>
      <span className={styles.news}>
        <AlertFlash shown={hasNews} size="2cqh" animated colour="var(--amber)" glow="#a88011" />
      </span>
    </button>
  );
});
