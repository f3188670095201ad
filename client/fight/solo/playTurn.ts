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
import { notInDungeon } from './leaveDungeon.ts';
import { settleTurn } from './settleTurn.ts';
import { showRoomEnd } from './showRoomEnd.ts';
import type { SoloFightController } from './soloFightController.ts';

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
  const answer = await serverRequest(exchange, choice, { show, awaited: true });
  return answer && (!('turn' in answer) || turnFits(answer.turn, 2)) ? answer : undefined;
};

/** The server plays no turn twice, so what stays unanswered can be sent once more. */
const askTwice = async (choice: Choice) => {
  const answer = await ask(choice, false);
  if (answer) return { answer, repeated: false };
  await pause(connectRetryMs());
  const late = navigationState.route === 'dung' && (await ask(choice, true));
  return late ? { answer: late, repeated: true } : undefined;
};

/** Stores the turn with everything that it changes. Undefined when the run isn't where the server takes it to be. */
const settle = (answer: TurnPlayed, certain: boolean) =>
  storeTogether((draft) => {
    const { hero, monster } = draft.read('dungFightData');
    const cast = { fighters: [hero, monster], statuses: draft.read('dungFightStatus') };
    const after = resolveTurn(answer.turn, cast, { brief: draft.read('optionData').disableAnimations });
    if (after.fighters[0]!.hp === 0 && answer.progress.stage !== RunStage.defeat) return undefined;
    return { steps: after.steps, roomEnd: settleTurn(draft, answer, after, certain) };
  });

const belongings = ['basicData', 'resourceData', 'equipData', 'dungEquipSet', 'bestiaryData', 'challengeData'] as const;

/** Fetches what the turn may have changed, when it isn't sure whether a refresh already holds it. */
const refreshBelongings = ({ grandDungeon }: SoloFightController): void => {
  for (const key of [...belongings, grandDungeon ? 'gdData' : 'dungTimers'] as const)
    storeRefresh(key, { show: false });
};

const refuse = (controller: SoloFightController, code: number, skill: number): void => {
  if (code === TurnRefusal.skillSpent) {
    showNpcMessage(skillSpent);
    dataStore.update('dungSkillUsage', (usage) => withEntry(usage, skill, skillAt(skill).uses, 0));
  } else if (code === TurnRefusal.notInDungeon) {
    showNpcMessage(notInDungeon);
    controller.leaveDungeon({ ask: false });
  } else {
    showNpcMessage(undelivered(4));
  }
};

const nothingRefreshed = loginMemory();

/** Uses the selected skill: the server plays the turn, the run is stored, and then the player sees it. */
export const playTurn = async (controller: SoloFightController, counter: boolean): Promise<void> => {
  const { skill } = controller.skills[controller.selectedSkill]!;
  if (counter && !canCounter(skillAt(skill))) {
    showNpcMessage(noCounter);
    return;
  }
  dropHint();
  controller.beginTurn();
  const { runTurns } = dataStore.read('dungFightData').run;
  const reply = await controller.asking.during(() => askTwice({ runTurns: runTurns % 256, skill, counter }));
  if (!reply) return controller.showSkills();
  const { answer, repeated } = reply;
  if ('code' in answer) {
    refuse(controller, answer.code, skill);
    return controller.showSkills();
  }

  await learnSkills(answer.turn);
  const certain = nothingRefreshed() && !repeated;
  const settled = await settle(answer, certain);
  if (!certain) refreshBelongings(controller);
  if (!settled) {
    controller.enterFight();
    return;
  }
  await turnPlayer.play(settled.steps);
  if (settled.roomEnd) await showRoomEnd(controller, answer.progress.stage, settled.roomEnd);
  else controller.showSkills();
};
