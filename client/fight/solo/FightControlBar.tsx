import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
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

/** What stands beside the status effects fades into what stands beside the skills, and back. */
const Either = observer(({ statuses, skills }: { statuses: ReactNode; skills: ReactNode }) => {
  const { statusPanelOpen } = soloFightController;
  return (
    <>
      <FadingLayer value={statusPanelOpen || undefined}>{() => statuses}</FadingLayer>
      <FadingLayer value={!statusPanelOpen || undefined}>{() => skills}</FadingLayer>
    </>
  );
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
          <Either statuses={<RoomProgress />} skills={<CaptureButton />} />
        </div>
      )}
      <button
        type="button"
        className={styles.status}
        aria-label="Status"
        aria-pressed={statusPanelOpen}
        onClick={toggleStatusPanel}
      >
        <Either
          statuses={<GameIcon source="icons/35.png" width="4cqh" height="4cqh" />}
          skills={<GameIcon source="icons/42.png" width="4cqh" height="4cqh" />}
        />
      </button>
    </div>
  );
});
