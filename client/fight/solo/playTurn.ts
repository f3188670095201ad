/*
 * Plays one turn of a solo fight, from the choice of a skill to the shown result. useSkill guards
 * the entry and catches failures, while playTurn sends the choice, has the answer stored and then
 * lets turnPlayer show it. The value certain steers the storing: without it, costs and rewards
 * aren't booked locally and the player's belongings are fetched afresh. After beginTurn the ways
 * out lead to beginChoice, enterFight or showRoomEnd, so that the scene doesn't stay locked in a
 * turn.
 */
import type { RequestOf } from '../../../protocol/exchange.ts';
import {
  useSkill as exchangeFor,
  RunStage,
  type TurnPlayed,
  TurnRefusal,
} from '../../../protocol/messages/soloFight.ts';
import { turnFits } from '../../../rules/fight/playback/scriptTurn.ts';
import { canCounter } from '../../../rules/fight/usableSkills.ts';
import { withEntry } from '../../../rules/gains.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { reportError } from '../../app/errorReporter.ts';
import { navigationState } from '../../app/navigation.ts';
import { dropHint, showNpcMessage } from '../../app/npcMessages.ts';
import { undelivered } from '../../app/speakers.ts';
import { skillAt } from '../../catalogue/tables.ts';
import { connectRetryMs } from '../../net/comingBack.ts';
import { serverRequest } from '../../net/request.ts';
import { pause } from '../../platform/pause.ts';
import { dataStore } from '../../store/dataStore.ts';
import { storeTogether } from '../../store/draft.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { learnSkills } from '../learnSkills.ts';
import { loginMemory } from '../loginMemory.ts';
import { isKeeper } from '../monsterFighter.ts';
import { resolveTurn } from '../playback/resolveTurn.ts';
import { turnPlayer } from '../playback/turnPlayer.ts';
import { noCounter, skillSpent } from '../usableSkills.ts';
import { enterFight } from './enterFight.ts';
import { leaveDungeon, notInDungeon } from './leaveDungeon.ts';
import { settleTurn } from './settleTurn.ts';
import { showRoomEnd } from './showRoomEnd.ts';
import { asking, beginChoice, beginTurn, playing, runSteps, soloFight } from './soloFight.ts';

type Choice = RequestOf<ReturnType<typeof exchangeFor>>;

/** A damaged turn counts as no answer. */
const ask = async (choice: Choice, show: boolean) => {
  const { run, monster } = dataStore.read('dungFightData');
  const exchange = exchangeFor({
    challenge: run.makerId > 0,
    grandDungeon: run.floor === GRAND_DUNGEON,
    keeperNow: isKeeper(monster.id),
    isKeeper,
  });
  const answer = await serverRequest(exchange, choice, { show, awaited: true, repeatable: false });
  // A refusal carries no turn and passes as it is. A turn is checked against two fighters, so one
  // aimed at a fighter 4 is dropped here and asked for again.
  return answer && (!('turn' in answer) || turnFits(answer.turn, 2)) ? answer : undefined;
};

/** The server plays no turn twice, so what stays unanswered can be sent once more. */
const askTwice = async (choice: Choice) => {
  const answer = await ask(choice, false);
  if (answer) return { answer, repeated: false };
  await pause(connectRetryMs());
  // The second request repeats the choice unchanged, with the same runTurns, and goes out only if
  // the player is still on the page of the fight.
  const late = navigationState.route === 'dung' && (await ask(choice, true));
  return late ? { answer: late, repeated: true } : undefined;
};

/** Stores the turn with everything that it changes. Undefined when the run isn't where the server takes it to be. */
const settle = (answer: TurnPlayed, certain: boolean) =>
  storeTogether((draft) => {
    const { hero, monster } = draft.read('dungFightData');
    const cast = { fighters: [hero, monster], statuses: draft.read('dungFightStatus') };
    const after = resolveTurn(answer.turn, cast, { brief: draft.read('optionData').disableAnimations });
    // Nothing has been put into the draft yet, so giving up here leaves the stored run as it was.
    if (after.fighters[0]!.hp === 0 && answer.progress.stage !== RunStage.defeat) return undefined;
    return { steps: after.steps, roomEnd: settleTurn(draft, answer, after, certain) };
  });

const belongings = ['basicData', 'resourceData', 'equipData', 'dungEquipSet', 'bestiaryData', 'challengeData'] as const;

/** Fetches what the turn may have changed, when it isn't sure whether a refresh already holds it. */
const refreshBelongings = (): void => {
  // The last key follows payForRun in settleTurn.ts, which takes the charge from gdData or from
  // dungTimers.
  for (const key of [...belongings, soloFight.grandDungeon ? 'gdData' : 'dungTimers'] as const)
    storeRefresh(key, { show: false });
};

const refuse = (code: number, skill: number): void => {
  if (code === TurnRefusal.skillSpent) {
    showNpcMessage(skillSpent);
    dataStore.update('dungSkillUsage', (usage) => withEntry(usage, skill, skillAt(skill).uses, 0));
  } else if (code === TurnRefusal.notInDungeon) {
    showNpcMessage(notInDungeon);
    // This isn't awaited, because leaving passes through runSteps, where the refused turn is still
    // running.
    leaveDungeon();
  } else {
    showNpcMessage(undelivered(4));
  }
};

const nothingRefreshed = loginMemory();

/** The server plays the turn, the run is stored, and then the player sees it. */
const playTurn = async (counter: boolean): Promise<void> => {
  const { skill } = soloFight.skills[soloFight.selectedSkill]!;
  if (counter && !canCounter(skillAt(skill))) {
    showNpcMessage(noCounter);
    return;
  }
  dropHint();
  beginTurn();
  const { runTurns } = dataStore.read('dungFightData').run;
  // The count is sent modulo 256: turn 255 goes out as 255, turn 256 as 0 and turn 300 as 44.
  const reply = await asking.during(() => askTwice({ runTurns: runTurns % 256, skill, counter }));
  if (!reply) return beginChoice();
  const { answer, repeated } = reply;
  if ('code' in answer) {
    refuse(answer.code, skill);
    return beginChoice();
  }

  await learnSkills(answer.turn);
  // nothingRefreshed stands on the left so that it is called for a repeated turn too. An answer to
  // a repeated request is never certain, as a refresh may have come in between.
  const certain = nothingRefreshed() && !repeated;
  const settled = await settle(answer, certain);
  if (!certain) refreshBelongings();
  if (!settled) {
    enterFight();
    return;
  }
  await turnPlayer.play(settled.steps);
  if (settled.roomEnd) await showRoomEnd(answer.progress.stage, settled.roomEnd);
  else beginChoice();
};

/** Uses the selected skill, or counters with it. */
export const useSkill = async (counter: boolean): Promise<void> => {
  // playTurn takes this value as an index into the skills, and it is -1 while none is selected.
  if (soloFight.selectedSkill < 0) return;
  try {
    await playing.during(() => runSteps.run(() => playTurn(counter)));
  } catch (error) {
    // The turn is stored whole or not at all, so the scene can always start again from there.
    reportError(error);
    await enterFight();
  }
};
