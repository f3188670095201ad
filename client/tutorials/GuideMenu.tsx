/*
 * Lists the tutorials that can be heard on this screen above the settings panel. The list follows
 * `guideState` while the menu is open, and a tap hands the chosen tutorial to `startTutorial`.
 */
import { observer } from 'mobx-react-lite';
import { SettingsPanel } from '../settings/SettingsPanel.tsx';
import { SettingsSection } from '../settings/SettingsSection.tsx';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './GuideMenu.module.css';
import { guideState } from './guideState.ts';
import { startTutorial } from './tutorialFlow.ts';

/** What villagers have explained here, for those who want to hear it again. */
const Tutorials = observer(() => {
  // With progress 2, entries of order 0 to 2 are listed, but one marked `once` only if its order
  // is exactly 2.
  const { replayable, offered } = guideState;
  // The section goes together with its heading, so the settings then stand alone.
  if (replayable.length === 0 || dataStore.read('optionData').disableTutorials) return null;
  return (
    <div className={styles.tutorials}>
      <SettingsSection title="Tutorial" colour="#7d3dff">
        {replayable.map((tutorial) => (
          <button
            key={tutorial.number}
            type="button"
            className={styles.tutorial}
            onClick={() => startTutorial(tutorial)}
          >
            {tutorial === offered && <GameIcon source="icons/90.png" width="2.5cqh" height="2.5cqh" />}
            {tutorial.title}
          </button>
        ))}
      </SettingsSection>
    </div>
  );
});

/** What can be heard again on this screen, and the settings. */
export const GuideMenu = () => (
  <div className={styles.menu}>
    <Tutorials />
    <SettingsPanel />
  </div>
);
