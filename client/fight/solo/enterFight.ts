import { when } from 'mobx';
import { catalogues } from '../../catalogue/tables.ts';
import { precacheFlaggedEffectImages } from '../../effects/imageCache.ts';
import { dataStore } from '../../store/dataStore.ts';
import { soloFightRunning } from '../../store/derived.ts';
import { backgroundKeyOfRun, precacheFightBackground } from '../backgrounds.ts';
import { isKeeper } from '../monsterFighter.ts';
import { turnPlayer } from '../playback/turnPlayer.ts';
import { playRunMusic, showRun } from './runOnScene.ts';
import type { SoloFightController } from './soloFightController.ts';

/** Nobody has struck yet: both fighters are as they came. */
const isFresh = (): boolean => {
  const { run, hero, monster } = dataStore.read('dungFightData');
  return run.roomTurn === 1 && [hero, monster].every(({ vitals }) => vitals.hp === vitals.maxHp);
};

/** Sets the scene for the stored run: a new one, or one that the player comes back to. */
export const enterFight = async (controller: SoloFightController): Promise<void> => {
  await dataStore.open();
  if (!soloFightRunning()) {
    controller.leaveDungeon({ ask: false });
    return;
  }
  // After a restart the fight may be here before the tables that know a Dungeon Keeper.
  await when(() => catalogues.monsters.length > 0);
  const { run, monster } = dataStore.read('dungFightData');
  precacheFightBackground(backgroundKeyOfRun(run));
  precacheFlaggedEffectImages();
  turnPlayer.finish();
  controller.reset();
  showRun();
  if (isKeeper(monster.id) && isFresh()) controller.toggleHelpView();
  else controller.showSkills();
  playRunMusic(controller);
};
