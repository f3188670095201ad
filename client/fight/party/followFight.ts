import type { AnswerOf, RequestOf } from '../../../protocol/exchange.ts';
import { confirmFightPush } from '../../../protocol/messages/party.ts';
import {
  type Choice,
  FightOutcome,
  type FightRecord,
  type pushFightEnd,
  RoomReward,
  SyncStatus,
  syncFight as syncWith,
  TEAM_SIZE,
  type TurnUpdate,
} from '../../../protocol/messages/partyFight.ts';
import { FightMode } from '../../../rules/enumerations.ts';
import { turnFits } from '../../../rules/fight/playback/scriptTurn.ts';
import { numberAt, slotOf } from '../../../rules/fight/slots.ts';
import type { Milliseconds } from '../../../rules/numbers.ts';
import { navigationState } from '../../app/navigation.ts';
import { type NpcMessage, showNpcMessage } from '../../app/npcMessages.ts';
import { serverRequest, serverTell } from '../../net/request.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { OneByOne } from '../../platform/oneByOne.ts';
import { fetchRankings } from '../../rankings/rankings.ts';
import { dataStore } from '../../store/dataStore.ts';
import { storeTogether } from '../../store/draft.ts';
import type { PartyFight } from '../../store/fightValues.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { learnSkills } from '../learnSkills.ts';
import { loginMemory } from '../loginMemory.ts';
import { tablesAreThere } from '../tablesAreThere.ts';
import { deadlineAt } from './deadlines.ts';
import { fightChat } from './fightChat.ts';
import { ownNumberIn, withFighter } from './fighterNumbers.ts';
import { leavePartyFight } from './leavePartyFight.ts';
import { partyFight, sizeOf } from './partyFight.ts';
import { castOf, recordedFight } from './recordedFight.ts';
import { confirmWhenSeen, forgetSeenEnd, isEndKnown } from './seenEnd.ts';
import { type SettledTurn, settleEnd, settlePartyTurn } from './settlePartyTurn.ts';
import { correctScene, showEnd, showInTurn, showTurn } from './showTurns.ts';

/** What the server tells is stored at once and in its order, whatever the scene still shows. */
const news = new OneByOne();

const NOTHING_KNOWN = { turn: 0, slot: 0, hpFirstTeam: 0, hpSecondTeam: 0, chatStamp: 0 };
/** So long an own choice counts for more than the server's older word. */
const CHOICE_TRAVELS = 4_000;

let heardAt: Milliseconds = 0;
/** Since the last turn and the last comparison with the server. */
export const millisecondsOfSilence = (): number => Date.now() - heardAt;

const storedTurn = (): number => dataStore.read('multiFightData').turn;

/** How many turns later than the stored one a turn is; 0 and less for what is known. Turns have one byte. */
const turnsAhead = (turn: number): number => {
  const ahead = (turn - storedTurn() + 256) % 256;
  return ahead < 128 ? ahead : ahead - 256;
};

const nothingRefreshed = loginMemory();

const belongings = ['basicData', 'resourceData', 'equipData', 'dungEquipSet', 'pvpRanking'] as const;
const refreshBelongings = (): void => {
  for (const key of belongings) storeRefresh(key, { show: false });
};

const confirm = (turn: number): unknown => serverTell(confirmFightPush, { turn });

const endsFight = (outcome: FightOutcome): boolean =>
  outcome === FightOutcome.firstTeamWon || outcome === FightOutcome.secondTeamWon;

/** Takes the turn that follows the stored one. */
const applyTurn = async (update: TurnUpdate, pushed: boolean): Promise<void> => {
  const isFirst = storedTurn() === 1;
  const certain = nothingRefreshed() && pushed;
  await learnSkills(update.block);
  heardAt = Date.now();
  partyFight.put({ deadline: deadlineAt(update.deadline) });
  const settled: SettledTurn = await storeTogether((draft) => settlePartyTurn(draft, update, certain));
  const shown = showTurn(settled);
  if (isFirst) storeRefresh('dungItems', { show: false });
  if (settled.end && !certain) refreshBelongings();
  if (!endsFight(update.outcome)) return;
  // Only now the boards have the player, and they aren't asked again so soon.
  fetchRankings(partyFight.place, true);
  confirmWhenSeen(update.turn, shown);
};

type Ending = Pick<TurnUpdate, 'turn' | 'outcome' | 'result' | 'score' | 'newRecord'>;

/** Takes an end without a turn to show: the other side has left, or the player was away for what led to it. */
const followEnd = async ({ turn, ...ending }: Ending): Promise<void> => {
  const certain = nothingRefreshed() && turnsAhead(turn) === 1;
  const end = await storeTogether((draft) => {
    const end = settleEnd(draft, ending, certain);
    draft.put({ multiFightData: { ...draft.read('multiFightData'), turn } });
    return end;
  });
  if (!certain) refreshBelongings();
  fetchRankings(partyFight.place, true);
  confirmWhenSeen(
    turn,
    showInTurn(() => showEnd(end)),
  );
};

/** Handles a resolved turn, whichever way it came. */
const followTurn = async (update: TurnUpdate, pushed: boolean): Promise<void> => {
  const ahead = turnsAhead(update.turn);
  const isEnd = endsFight(update.outcome);
  if (ahead === 1 && turnFits(update.block, 2 * TEAM_SIZE)) await applyTurn(update, pushed);
  // The fighters aren't where this turn begins.
  else if (ahead > 0) return loadWithin();
  else if (isEnd && ahead === 0 && !isEndKnown()) await followEnd(update);
  if (!isEnd) confirm(update.turn);
};

export const takeTurn = (update: TurnUpdate): Promise<void> => news.run(() => followTurn(update, true));

/** The other side has left the arena. */
export const takeFightEnd = (end: ReturnType<typeof pushFightEnd.decode>): Promise<void> =>
  news.run(async () => {
    const ahead = turnsAhead(end.turn);
    if (ahead === 1) await followEnd(end);
    else if (ahead > 1) await loadWithin();
  });

/**
 * Stores a whole fight and brings the scene there. What was chosen already doesn't come with it, nor until when there is
 * time, nor how it ended: a sync brings that.
 */
const followRecord = async (record: FightRecord): Promise<void> => {
  if (!(await tablesAreThere())) return;
  const before = dataStore.read('multiFightData');
  const isKnown = sizeOf(before.teams.flat()) > 0;
  const ahead = isKnown ? turnsAhead(record.turn) : 0;
  if (ahead < 0) return;
  const fight = recordedFight(record, dataStore.playerIdOfSlot(), before);
  forgetSeenEnd();
  await dataStore.updateMany(() => fight);
  // A turn that was missed may have paid.
  if (ahead > 0) refreshBelongings();
  correctScene(castOf(fight), before.room.fightEnded && ahead === 0);
};

const askWith = (mode: FightMode, values: RequestOf<ReturnType<typeof syncWith>>, show: boolean) =>
  serverRequest(syncWith(mode), values, { show });

/** True when the fight is there, and so is the player. */
const loadNow = async (show: boolean): Promise<boolean> => {
  const { number } = partyFight;
  const answer = await askWith(FightMode.dungeon, NOTHING_KNOWN, show);
  if (answer?.fight) await followRecord(answer.fight);
  else if (answer?.status === SyncStatus.noFight) fightIsGone();
  return answer?.fight !== undefined && partyFight.number === number;
};

/**
 * Whoever comes back to a checkpoint can still rest there. The offer came with the last turn, so the server is asked as by
 * somebody who has missed that one.
 */
const returnToCheckpoint = async (): Promise<void> => {
  const { number } = partyFight;
  const { mode, turn, room } = dataStore.read('multiFightData');
  if (mode !== FightMode.grandDungeon || room.room === 0 || partyFight.end) return;
  // Zeros alone would ask for the whole fight.
  const answer = await askWith(mode, { ...NOTHING_KNOWN, turn: (turn + 255) % 256, slot: 1 }, false);
  const update = answer?.missed?.update;
  if (update?.nextRoom?.grandDungeon?.reward !== RoomReward.checkpoint) return;
  await news.run(async () => {
    if (partyFight.number !== number || storedTurn() !== update.turn || partyFight.end) return;
    const end = await storeTogether((draft) => settleEnd(draft, update, false));
    // The party stands in the next room already, with another challenge.
    showInTurn(() => showEnd({ ...end, room: room.room, challenge: { id: 0, kept: true } }));
  });
};

const catchUp = async (): Promise<void> => {
  await syncFight();
  await returnToCheckpoint();
};

const loadWithin = async (): Promise<void> => {
  if (await loadNow(false)) catchUp();
};

/** Fetches the whole fight, for somebody who comes to it or is out of step. */
export const loadFight = async ({ show = true } = {}): Promise<boolean> => {
  const isThere = await news.run(() => loadNow(show));
  if (isThere) await catchUp();
  return isThere;
};

export const startFromRecord = async (record: FightRecord): Promise<void> => {
  await news.run(() => {
    nothingRefreshed();
    return followRecord(record);
  });
  syncFight();
};

/** The server knows of no fight. Whoever has seen its end stays to look at it. */
export const fightIsGone = (line?: NpcMessage): void => {
  showInTurn(() => {
    if (partyFight.isOver || !partyFight.isOn) return;
    if (navigationState.route !== 'multi') return partyFight.put({ isOn: false });
    if (line) showNpcMessage(line);
    refreshBelongings();
    logAnalyticsEvent('multi_end', { aborted: 'true' });
    leavePartyFight();
  });
};

/** What a fighter is going to do, as the player sees it. */
const choiceBy = (skill: number, { target, counter, confirmed }: Choice, ownSide: 0 | 1) => ({
  skill,
  target: slotOf(target, ownSide),
  counter,
  confirmed,
});

/** An ally has chosen. */
export const takeAllyChoice = (slot: number, skill: number, choice: Choice): Promise<void> =>
  news.run(() =>
    dataStore.update('multiFightData', (fight) =>
      withFighter(fight, numberAt(slot, fight.ownSide), (ally) => ({
        ...ally,
        choice: { ...ally.choice, ...choiceBy(skill, choice, fight.ownSide) },
      })),
    ),
  );

type Team = NonNullable<AnswerOf<ReturnType<typeof syncWith>>['team']>;

/** What the team has chosen meanwhile, and who is there. */
const followTeam = async ({ deadline, choices, present, skipSpent }: Team): Promise<void> => {
  partyFight.put({ deadline: deadlineAt(deadline) });
  await dataStore.update('multiFightData', (fight) => {
    const room = { ...fight.room, skipUsed: skipSpent };
    return choices.reduce<PartyFight>(
      (now, { skill, choice }, slot) => {
        const number = numberAt(slot, fight.ownSide);
        const isNewer = number !== ownNumberIn(fight) || Date.now() - partyFight.chosenAt >= CHOICE_TRAVELS;
        return withFighter(now, number, (ally) => ({
          ...ally,
          choice: {
            ...ally.choice,
            ...(isNewer && choiceBy(skill, choice, fight.ownSide)),
            present: present[slot] ?? true,
          },
        }));
      },
      { ...fight, room },
    );
  });
};

/**
 * Compares the stored fight with the server's, by one fighter of each team. What is missing comes with the answer. Whoever
 * is still out of step after a whole fight has to wait for the next time.
 */
export const syncFight = async (slot = 0, { isSecond = false } = {}): Promise<void> => {
  const { number } = partyFight;
  const { mode, turn, teams } = dataStore.read('multiFightData');
  heardAt = Date.now();
  const [hpFirstTeam, hpSecondTeam] = teams.map((team) => team[slot]!.vitals.hp) as [number, number];
  const { lastStamp: chatStamp } = fightChat;
  const answer = await askWith(mode, { turn, slot, hpFirstTeam, hpSecondTeam, chatStamp }, false);
  if (!answer) return;
  await news.run(async () => {
    if (partyFight.number !== number) return;
    if (answer.missed) await followTurn(answer.missed.update, false);
    else if (answer.fight) {
      await followRecord(answer.fight);
      if (!isSecond) syncFight(slot, { isSecond: true });
    } else if (answer.status === SyncStatus.noFight) fightIsGone();
    else if (answer.team && storedTurn() === turn) await followTeam(answer.team);
  });
};
