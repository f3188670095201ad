import { confirmFightPush } from '../../../protocol/messages/party.ts';
import type { FightRecord } from '../../../protocol/messages/partyFight.ts';
import { FightMode, TutorialPlace } from '../../../rules/enumerations.ts';
import { matchBegins } from '../../../rules/party.ts';
import { endAllQuestions, showConfirmDialog } from '../../app/confirmDialog.ts';
import { navigateTo, navigationState } from '../../app/navigation.ts';
import { closeAllPopups } from '../../app/overlays.ts';
import { screenEntered } from '../../app/places.ts';
import { BusyFlag } from '../../app/playerAction.ts';
import { closePanel } from '../../app/sidePanel.ts';
import { undisturbedWhile } from '../../app/undisturbed.ts';
import { vibrate } from '../../app/vibrate.ts';
import { precacheFlaggedEffectImages } from '../../effects/imageCache.ts';
import { serverTell } from '../../net/request.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { pause } from '../../platform/pause.ts';
import { dataStore, defaultValueOf } from '../../store/dataStore.ts';
import { backgroundKey, precacheFightBackground } from '../backgrounds.ts';
import { turnPlayer } from '../playback/turnPlayer.ts';
import { keeperHelp } from '../solo/keeperHelp.ts';
import { runSteps } from '../solo/soloFight.ts';
import { loadFight, startFromRecord } from './followFight.ts';
import { forgetFight } from './leavePartyFight.ts';
import { partyFight, sizeOf } from './partyFight.ts';
import { playFightMusic } from './showTurns.ts';

const NOTICE_TIME = 3_000;

/** The solo run whose Dungeon Keeper the player has called for help against goes on as this fight, the only one of one room. */
const isHelpedRun = (): boolean => {
  const { mode, room } = dataStore.read('multiFightData');
  return mode === FightMode.dungeon && room.roomCount === 1 && dataStore.read('dungFightData').run.helpPending;
};

/** What the start of a match ends: the waiting for others, a call for help, and perhaps a solo run. */
const endWhatWentBefore = (): Promise<void> => {
  keeperHelp.put({ endsAt: 0 });
  return dataStore.updateMany((read) => {
    const { own, members } = read('partyStatus');
    const [one, other] = members;
    const { meals } = read('dungItems');
    const { run, ...fighters } = read('dungFightData');
    return {
      partyStatus: {
        own: { ...own, queues: [], matchToStart: 0 },
        members: [
          { ...one, queues: [] },
          { ...other, queues: [] },
        ],
      },
      ...(isHelpedRun()
        ? {
            dungFightData: defaultValueOf('dungFightData'),
            dungFightStatus: defaultValueOf('dungFightStatus'),
            dungSkillUsage: defaultValueOf('dungSkillUsage'),
          }
        : { dungFightData: { run: { ...run, helpPending: false }, ...fighters } }),
      ...(meals.some((meal) => meal > 0) && { lastMeal: meals }),
    };
  });
};

/** Goes to the fight, which is stored already. */
const enterPage = async (): Promise<void> => {
  const fight = dataStore.read('multiFightData');
  const { mode, room, teams } = fight;
  // Whoever goes on reading would miss turns.
  if (!partyFight.isOver) endAllQuestions();
  precacheFightBackground(backgroundKey(mode, 1, room.floor));
  precacheFlaggedEffectImages();
  await endWhatWentBefore();
  // Somebody who was sent to the login page meanwhile comes back from there.
  if (!partyFight.isOn) return;
  closeAllPopups();
  closePanel();
  navigateTo('multi');
  playFightMusic();
  screenEntered(TutorialPlace.none);
  logAnalyticsEvent('multi_start', {
    gameMode: `${mode}`,
    ...(mode === FightMode.dungeon && { floor: `${room.floor}` }),
    fighters: teams.map(sizeOf).join('v'),
  });
};

/** A turn of the solo run comes to its end first, unless it takes too long. */
const soloRunAtRest = async (): Promise<void> => {
  await Promise.race([runSteps.whenIdle(), pause(NOTICE_TIME)]);
  turnPlayer.finish();
};

let lastStart = '';

/** A match begins: the player is told, and finds everybody in place. */
export const startMatch = async (record: FightRecord): Promise<void> => {
  serverTell(confirmFightPush, { turn: 0 });
  const start = JSON.stringify(record);
  // The same news may come twice.
  if (partyFight.isOn && !partyFight.isOver && start === lastStart) return;
  lastStart = start;
  await forgetFight({ isOn: true });
  const { number } = partyFight;
  await startFromRecord(record);
  vibrate();
  closePanel();
  const notice = showConfirmDialog({ ...matchBegins(record.mode), expiry: NOTICE_TIME });
  // Something else may be open, and the notice would wait for it.
  await Promise.all([soloRunAtRest(), Promise.race([notice, pause(NOTICE_TIME)])]);
  if (partyFight.number === number) await enterPage();
};

const entering = new BusyFlag();

/** Takes somebody who was away back into the running fight. */
export const resumeMatch = (): Promise<void> =>
  entering.during(async () => {
    if (partyFight.isOn && navigationState.route === 'multi') return;
    const forgotten = forgetFight({ isOn: true });
    const { number } = partyFight;
    await Promise.all([forgotten, soloRunAtRest()]);
    if (await loadFight({ show: false })) return enterPage();
    // Another match may have begun meanwhile.
    if (partyFight.number === number) partyFight.put({ isOn: false });
  }) as Promise<void>;

// The last turn wants to be seen. Whoever looks at the result has time again.
undisturbedWhile(() => navigationState.route === 'multi' && !partyFight.isOver);
