/*
 * Fills the control bar of a run: leaving, the switch for the status effects, and a middle part
 * that changes with that switch. Open status effects bring the progress through the rooms, closed
 * ones the capture button. Challenges and the Grand Dungeon have no middle part, and the bar is
 * told to be away while soloFight is busy.
 */
import { observer } from 'mobx-react-lite';
import { dataStore } from '../../store/dataStore.ts';
import { EitherLayer } from '../../views/FadingLayer.tsx';
import { isKeeper } from '../monsterFighter.ts';
import { ControlBar } from '../scene/ControlBar.tsx';
import { RoomProgressTrack } from '../scene/RoomProgressTrack.tsx';
import { CaptureButton } from './CaptureButton.tsx';
import styles from './FightControlBar.module.css';
import { soloFight, toggleStatuses } from './soloFight.ts';
import { leaveOrAbandon } from './wayOn.ts';

const RoomProgress = observer(() => {
  const { run, monster } = dataStore.read('dungFightData');
  // In the Keeper's room the track is left out, so the middle is empty while the status effects
  // are open.
  if (isKeeper(monster.id)) return null;
  return <RoomProgressTrack roomCount={run.roomCount} room={run.room} width="60cqw" />;
});

/** The way out of the run, the way to the status effects, and between them what else the run offers. */
export const FightControlBar = observer(() => {
  const { busy, statusesOpen, challengeRun, grandDungeon } = soloFight;
  return (
    <ControlBar
      away={busy}
      leave={{ label: 'Leave dungeon', onClick: leaveOrAbandon }}
      statusesOpen={statusesOpen}
      onSwitch={toggleStatuses}
    >
      {!challengeRun && !grandDungeon && (
        <div className={styles.middle}>
          <EitherLayer isFirst={statusesOpen} first={<RoomProgress />} second={<CaptureButton />} />
        </div>
      )}
    </ControlBar>
  );
});
