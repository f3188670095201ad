import { RunStage } from '../../../protocol/messages/soloFight.ts';
import { Resource, TutorialPlace } from '../../../rules/enumerations.ts';
import { screenEntered } from '../../app/places.ts';
import { announcement } from '../../net/announcement.ts';
import { dataStore } from '../../store/dataStore.ts';
import { currentLevel } from '../../store/derived.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { isKeeper } from '../monsterFighter.ts';
import { abandonRun, leaveDungeon, logRunEnd } from './leaveDungeon.ts';
import { playRunMusic } from './runOnScene.ts';
import { beginChoice, leaving, showRanking, soloFight } from './soloFight.ts';

/** Younger adventurers can't ask for help, and meet the Dungeon Keeper at once. */
const HELP_LEVEL = 6;

/** A Dungeon Keeper stands before somebody who never heard of them. */
export const keeperMet = announcement();

/** On to the next room, or out of the dungeon after the last one. */
export const leaveRoom = (): void => {
  const { stage, roomOutcome } = soloFight;
  if (stage < RunStage.completed) {
    beginChoice();
  } else if (!leaving.isUp) {
    logRunEnd(roomOutcome === 'won' ? 0 : 1);
    leaveDungeon();
  }
};

/** Against the Dungeon Keeper without help. */
export const goInAlone = (): void => {
  soloFight.put({ helpViewOpen: false });
  leaveRoom();
  playRunMusic();
};

/** The Dungeon Keeper waits in the next room. */
export const approachKeeper = (): void => {
  if (currentLevel() < HELP_LEVEL) {
    keeperMet.announce();
    goInAlone();
    return;
  }
  soloFight.put({ helpViewOpen: true });
  const stones = dataStore.read('resourceData')[Resource.summonerStone]?.count ?? 0;
  if (stones === 0) storeRefresh('resourceData', { show: false });
  screenEntered(TutorialPlace.keeper);
};

/** The room-end view's button. */
export const goOn = (): void => {
  const { rankingFollows, stage, roomEnd } = soloFight;
  if (rankingFollows) showRanking();
  else if (stage === RunStage.roomWon && isKeeper(roomEnd.nextMonsterId)) approachKeeper();
  else leaveRoom();
};

/** Gives the run up, if the player is sure. One that is over is simply left. */
export const leaveOrAbandon = async (): Promise<void> => {
  const { roomOutcome, stage } = soloFight;
  if (roomOutcome && stage >= RunStage.completed) leaveRoom();
  else await abandonRun();
};
