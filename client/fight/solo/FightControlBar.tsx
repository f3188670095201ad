import { observer } from 'mobx-react-lite';
import { dataStore } from '../../store/dataStore.ts';
import { FadingLayer } from '../../views/FadingLayer.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { BackGlyph } from '../../views/glyphs.ts';
import { isKeeper } from '../monsterFighter.ts';
import { RoomProgressTrack } from '../scene/RoomProgressTrack.tsx';
import { CaptureButton } from './CaptureButton.tsx';
import styles from './FightControlBar.module.css';
import { soloFightController } from './soloFightController.ts';

const RoomProgress = observer(() => {
  const { run, monster } = dataStore.read('dungFightData');
  if (isKeeper(monster.id)) return null;
  return <RoomProgressTrack roomCount={run.roomCount} room={run.room} width="60cqw" />;
});

/** The way out, the way to the status effects, and between them what else the run offers. */
export const FightControlBar = observer(() => {
  const { busy, statusPanelOpen, challengeRun, grandDungeon, leaveDungeon, toggleStatusPanel } = soloFightController;
  return (
    <div className={styles.bar} inert={busy}>
      <button type="button" className={styles.leave} aria-label="Leave dungeon" onClick={() => leaveDungeon()}>
        <BackGlyph />
      </button>
      {!challengeRun && !grandDungeon && (
        <div className={styles.middle}>
          <FadingLayer value={statusPanelOpen || undefined} className={styles.progress}>
            {() => <RoomProgress />}
          </FadingLayer>
          <FadingLayer value={!statusPanelOpen || undefined} className={styles.capture}>
            {() => <CaptureButton />}
          </FadingLayer>
        </div>
      )}
      <button
        type="button"
        className={styles.status}
        aria-label="Status"
        aria-pressed={statusPanelOpen}
        onClick={toggleStatusPanel}
      >
        <GameIcon source={`icons/${statusPanelOpen ? 35 : 42}.png`} width="4cqh" height="4cqh" />
      </button>
    </div>
  );
});
