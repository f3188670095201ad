/*
 * Lays out a dungeon run and ties its start and end to the life of the screen. Mounting schedules
 * enterFight, which puts the stored run on the scene; the parts then redraw from dataStore,
 * fightPlayback and soloFight. Once a room has an outcome or the help view is open, the fight
 * beneath turns inert, and the view above it takes the taps.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FightMode } from '../../../rules/enumerations.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { soundEffectPlayer } from '../../app/soundEffects.ts';
import { waitOverlay } from '../../app/waitOverlay.ts';
import { dataStore } from '../../store/dataStore.ts';
import { showBlightInfo } from '../fighterInfo.tsx';
import { fightPlayback } from '../playback/fightPlayback.ts';
import { DuelStatuses } from '../scene/DuelStatuses.tsx';
import { FightBackground } from '../scene/FightBackground.tsx';
import { FightLogPanel } from '../scene/FightLogPanel.tsx';
import { FightPanel } from '../scene/FightPanel.tsx';
import { SceneFighter } from '../scene/SceneFighter.tsx';
import styles from './DungeonRunScreen.module.css';
import { enterFight } from './enterFight.ts';
import { FightControlBar } from './FightControlBar.tsx';
import { FighterPlate } from './FighterPlate.tsx';
import { KeeperHelpView } from './KeeperHelpView.tsx';
import { RoomEndView } from './RoomEndView.tsx';
import { RunSkills } from './RunSkills.tsx';
import { asking, soloFight } from './soloFight.ts';

const RunBackground = observer(() => {
  const { dungeon, floor } = dataStore.read('dungFightData').run;
  const mode = floor === GRAND_DUNGEON ? FightMode.grandDungeon : FightMode.dungeon;
  // A dungeon number above 2 borrows the background of dungeon 1: 3 becomes 1, while 1 and 2 stay
  // as they are.
  return <FightBackground mode={mode} dungeon={dungeon > 2 ? 1 : dungeon} floor={floor} />;
});

const Duellist = observer(({ hero = false }: { hero?: boolean }) => {
  // The playback keeps its fighters in a fixed order, the hero at 0 and the monster at 1. The
  // plates and the status effects rely on the same order.
  const shown = fightPlayback.fighters[hero ? 0 : 1]!;
  return (
    <button
      type="button"
      className={hero ? styles.hero : styles.monster}
      data-spot={hero ? undefined : 'monster'}
      aria-label={shown.fighter.looks.name}
      onClick={() => showBlightInfo(shown.blight)}
    >
      <SceneFighter shown={shown} size="10cqh" onLeft={hero} />
    </button>
  );
});

/** A run through the rooms of a dungeon: the fight, what each room brings, and the Dungeon Keeper in the end. */
export const DungeonRunScreen = observer(() => {
  const { roomOutcome, statusesOpen, helpViewOpen } = soloFight;
  // The empty dependency list ties this to mounting and unmounting, so a redraw doesn't start the
  // fight again. The timeout has no delay and just lets the present task end first. The wait
  // overlay is hidden whether enterFight succeeds or fails, or a failure would leave the player
  // behind it.
  useEffect(() => {
    soundEffectPlayer.prepare('fight');
    // The page and the fight would be much to do at once.
    const timer = setTimeout(() => enterFight().finally(waitOverlay.hide));
    // Clearing the timer keeps a screen that is closed at once from starting a fight after it has
    // gone.
    return () => {
      clearTimeout(timer);
      // The next run would begin with how this one ended.
      soloFight.reset();
    };
  }, []);

  // An undefined outcome means that the room is still being fought; a won room and a lost one both
  // end it.
  const roomEnded = roomOutcome !== undefined;
  return (
    <div className={styles.page}>
      <RunBackground />
      <div inert={roomEnded || helpViewOpen}>
        <Duellist hero />
        <Duellist />
        <div className={styles.fight} data-over={roomEnded}>
          <div className={styles.log}>
            <FightLogPanel playback={fightPlayback} />
          </div>
          <div className={styles.plates} data-spot="life energy">
            <FighterPlate hero />
            <FighterPlate />
          </div>
          <FightPanel
            skills={<RunSkills />}
            statusesOpen={statusesOpen}
            statuses={
              <DuelStatuses
                own={fightPlayback.fighters[0]!}
                enemy={fightPlayback.fighters[1]!}
                open={statusesOpen}
                waiting={asking.isUp}
              />
            }
          />
        </div>
        <FightControlBar />
      </div>
      <RoomEndView />
      {helpViewOpen && <KeeperHelpView />}
    </div>
  );
});
