/*
 * Ends a solo run and brings the player back to the village, either at once through leaveDungeon
 * or after a question through abandonRun. Both go through the shared leaving flag to leave, which
 * tells the server, marks the stored run as over and changes the page. The stored fight goes in
 * two steps: endRun sets the hero's hp to 0, and forgetRun puts the default values back after
 * PAGE_FADE. That hp of 0 is how forgetRun knows that no new run has begun meanwhile.
 */
import { leaveRun } from '../../../protocol/messages/soloFight.ts';
import { mealsEaten } from '../../../rules/canteen.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { showConfirmDialog } from '../../app/confirmDialog.ts';
import { navigateTo } from '../../app/navigation.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { portalKeeper } from '../../app/speakers.ts';
import { serverTell } from '../../net/request.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { pause } from '../../platform/pause.ts';
import { dataStore, defaultValueOf } from '../../store/dataStore.ts';
import type { SoloFight } from '../../store/fightValues.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { PAGE_FADE } from '../fades.ts';
import { turnPlayer } from '../playback/turnPlayer.ts';
import { leaving, runSteps } from './soloFight.ts';

export const notInDungeon = portalKeeper("It seems you're not in a dungeon anymore", 4);

/** 0 won, 1 lost, 2 left. */
export const logRunEnd = (success: 0 | 1 | 2): void => {
  const { dungeon, floor, makerId } = dataStore.read('dungFightData').run;
  // With dungeon 1 and floor 2 the level name is "1P: D1 F2"; a maker's dungeon on the same floor
  // gives "1P: challenge F2".
  const place = makerId > 0 ? 'challenge' : `D${dungeon}`;
  logAnalyticsEvent('level_end', { level_name: `1P: ${place} F${floor}`, success });
};

const isSure = ({ makerId, runTurns }: SoloFight['run']): Promise<boolean> => {
  const question = 'Are you sure you want to leave this dungeon?';
  // The warning matches what is really lost: before the first turn no charge has been taken and
  // endRun keeps the meals, so with runTurns at 0 neither is mentioned.
  const hasEaten = mealsEaten(dataStore.read('dungItems')).length > 0;
  const loss = hasEaten ? ', and what you have eaten is used up' : '';
  const price = runTurns > 0 ? `\n\nYou will need another charge of the portal to come back in${loss}.` : '';
  playSoundEffect(MenuSound.tap);
  return showConfirmDialog({
    title: 'Leave dungeon',
    message: makerId > 0 ? `${question} It will be considered as a failed attempt if you do.` : question + price,
    icon: 'icons/9.png',
    greyscale: true,
    button: 'Leave',
  });
};

/** A run without a living hero is over, also after a restart. The meal has been eaten with its first turn. */
const endRun = (): Promise<void> =>
  dataStore.updateMany((read) => {
    const { run, hero, monster } = read('dungFightData');
    return {
      dungFightData: { run, hero: { ...hero, vitals: { ...hero.vitals, hp: 0 } }, monster },
      ...(run.runTurns > 0 && { dungItems: defaultValueOf('dungItems') }),
    };
  });

/** Unless the player is in the next one already. */
const forgetRun = (): Promise<void> =>
  dataStore.updateMany((read) =>
    read('dungFightData').hero.vitals.hp > 0
      ? {}
      : {
          dungFightData: defaultValueOf('dungFightData'),
          dungFightStatus: defaultValueOf('dungFightStatus'),
          dungSkillUsage: defaultValueOf('dungSkillUsage'),
        },
  );

const leave = (): Promise<void> => {
  // Playback is ended first, because a turn in playTurn.ts waits for turnPlayer.play inside
  // runSteps as well.
  turnPlayer.finish();
  return runSteps.run(async () => {
    if (dataStore.read('dungFightData').run.floor === GRAND_DUNGEON) await storeRefresh('gdData');
    serverTell(leaveRun, {});
    await endRun();
    navigateTo('mainMenu');
    // This isn't awaited, so leaving is over before the stored fight is cleared, and a new run may
    // start in between.
    pause(PAGE_FADE).then(forgetRun);
  });
};

/** Goes back to the village. The run is over with that. */
export const leaveDungeon = (): Promise<void> => leaving.during(leave);

/** Gives the run up, if the player is sure. */
export const abandonRun = (): Promise<void> =>
  leaving.during(async () => {
    const sure = await isSure(dataStore.read('dungFightData').run);
    logRunEnd(2);
    if (sure) await leave();
  });
