import { precacheFlaggedEffectImages } from '../../effects/imageCache.ts';
import { dataStore } from '../../store/dataStore.ts';
import { soloFightRunning } from '../../store/derived.ts';
import { backgroundKeyOfRun, precacheFightBackground } from '../backgrounds.ts';
import { isKeeper } from '../monsterFighter.ts';
import { turnPlayer } from '../playback/turnPlayer.ts';
import { tablesAreThere } from '../tablesAreThere.ts';
import { leaveDungeon } from './leaveDungeon.ts';
import { playRunMusic, showRun } from './runOnScene.ts';
import { beginChoice, clearScene, runSteps } from './soloFight.ts';
import { approachKeeper } from './wayOn.ts';

/** Nobody has struck yet: both fighters are as they came. */
const isFresh = (): boolean => {
  const { run, hero, monster } = dataStore.read('dungFightData');
  return run.roomTurn === 1 && [hero, monster].every(({ vitals }) => vitals.hp === vitals.maxHp);
};

const setScene = async (): Promise<void> => {
  await dataStore.open();
  if (!soloFightRunning()) {
    leaveDungeon();
    return;
  }
  if (!(await tablesAreThere())) return;
  const { run, monster } = dataStore.read('dungFightData');
  precacheFightBackground(backgroundKeyOfRun(run));
  precacheFlaggedEffectImages();
  turnPlayer.finish();
  clearScene();
  showRun();
  if (isKeeper(monster.id) && isFresh()) approachKeeper();
  else beginChoice();
  playRunMusic();
};

/** Shows the stored run from its present moment on: a new one, or one that the player comes back to. */
export const enterFight = (): Promise<void> => runSteps.run(setScene);
