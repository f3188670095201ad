/*
 * Works out what a played turn does to the stored run and writes it into a draft. settleTurn books
 * the turn itself first, then hands a defeat to loseRun and a won room to winRoom, which read the
 * draft again and build on the values just put there. Both return the RoomEnd that the scene shows
 * later; while the fight goes on there is none. Amounts that would count twice if a refresh held
 * them already, such as charges, kills and rewards, depend on certain.
 */
import { CaptureState, RunStage, type TurnPlayed } from '../../../protocol/messages/soloFight.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import type { ResolvedTurn } from '../../../rules/fight/playback/scriptTurn.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { countMonster, gainChallenge, learnOf, payChallenge } from '../../../rules/runs.ts';
import { addRewards, noRewards, tellRewards } from '../../player/fightRewards.ts';
import { defaultValueOf } from '../../store/dataStore.ts';
import { isFellow } from '../../store/derived.ts';
import type { Draft } from '../../store/draft.ts';
import { rested, type SoloFight } from '../../store/fightValues.ts';
import { valuesIn } from '../../store/playerValues.ts';
import { isKeeper, monsterFighter, regularRoomsDone } from '../monsterFighter.ts';
import { withState } from '../playback/cast.ts';
import { usesAfter } from '../usableSkills.ts';
import type { RoomEnd } from './soloFight.ts';

type Run = SoloFight['run'];

/** The first turn of a run takes a charge of the portal, or a pass for other players' dungeons. */
const payForRun = ({ read, put }: Draft, { floor, makerId }: Run): void => {
  if (makerId > 0) {
    if (!isFellow(makerId)) put(payChallenge(valuesIn(read), floor));
  } else if (floor === GRAND_DUNGEON) {
    const gdData = read('gdData');
    put({ gdData: { ...gdData, charges: Math.max(0, gdData.charges - 1) } });
  } else {
    const { dayStart, charges } = read('dungTimers');
    // The list is copied with one entry changed: 5 charges on floor 2 become 4, and a count of 0
    // stays 0.
    put({ dungTimers: { dayStart, charges: charges.with(floor, Math.max(0, charges[floor]! - 1)) } });
  }
};

const winRoom = (draft: Draft, turn: TurnPlayed, certain: boolean): RoomEnd => {
  const { read, put } = draft;
  const { run, hero, monster } = read('dungFightData');
  const { nextMonster, captured, score = run.score, newRecord = false } = turn;
  const keeperNext = nextMonster !== undefined && isKeeper(nextMonster.monster);
  const nextMonsterId = nextMonster?.monster ?? 0;
  const floorDone = regularRoomsDone(monster.id, nextMonsterId);

  // Marking a monster as captured twice does no harm, so this doesn't ask for certain, unlike the
  // kill count below.
  if (captured) put(learnOf(valuesIn(read), monster.id, { captured }));
  if (certain) put(countMonster(valuesIn(read), monster.id, 'killed'));
  // Without certain the rewards are still worked out for the player to see, but the coins aren't
  // added to the stored ones.
  const rewards = certain ? addRewards(draft, turn.rewards!) : tellRewards(draft, turn.rewards!, hero.level);
  if (certain && floorDone && run.makerId === 0) put(gainChallenge(valuesIn(read), run.floor));

  // An undefined captured leaves the state of the trap as the turn stored it, while true and false
  // both mean that the attempt is spent.
  const { capture, meals } = read('dungItems');
  const stronger = { ...hero, level: turn.rewards!.level };
  // Before a Keeper the run grows by a room, say from 3 to 4, and the hero is rested, with no
  // statuses and fresh skill uses. Before another monster the hero keeps wounds and statuses. With
  // no next monster the kind runOver closes the run, and the beaten monster stays in place.
  put({
    dungItems: {
      capture: captured === undefined ? capture : CaptureState.spent,
      meals: floorDone ? defaultValueOf('dungItems').meals : meals,
    },
    dungFightData: {
      run: { ...run, roomTurn: 1, room: run.room + 1, roomCount: run.roomCount + (keeperNext ? 1 : 0), score },
      hero: nextMonster ? (keeperNext ? rested(stronger) : stronger) : { ...stronger, kind: FighterKind.runOver },
      monster: nextMonster
        ? monsterFighter(nextMonster.monster, nextMonster.level, nextMonster.maxHp, run.floor)
        : monster,
    },
    dungFightStatus: [keeperNext ? [] : read('dungFightStatus')[0]!, []],
    ...(keeperNext && { dungSkillUsage: defaultValueOf('dungSkillUsage') }),
  });
  return {
    monsterId: monster.id,
    nextMonsterId,
    rewards,
    score: { score, before: run.score, newRecord },
    captured,
  };
};

/**
 * A missing score counts as 0 here, whereas winRoom keeps the score that the run had.
 */
const loseRun = ({ read, put }: Draft, { score = 0, newRecord = false }: TurnPlayed): RoomEnd => {
  const { run, hero, monster } = read('dungFightData');
  put({
    dungFightData: { run: { ...run, score }, hero: { ...hero, kind: FighterKind.runOver }, monster },
    dungFightStatus: [[], []],
    dungSkillUsage: defaultValueOf('dungSkillUsage'),
    dungItems: defaultValueOf('dungItems'),
  });
  return {
    monsterId: monster.id,
    nextMonsterId: 0,
    rewards: noRewards,
    score: { score, before: run.score, newRecord },
  };
};

/**
 * Puts a turn into the stored run, with everything that it pays and brings. When a refresh may hold that already, only
 * the run itself is changed.
 */
export const settleTurn = (
  draft: Draft,
  turn: TurnPlayed,
  after: ResolvedTurn,
  certain: boolean,
): RoomEnd | undefined => {
  const { read, put } = draft;
  // These are the values from before the turn, so a roomTurn of 1 or a runTurns of 0 below means
  // the first turn of the room or the run.
  const { run, hero, monster } = read('dungFightData');
  const { stage, capture } = turn.progress;
  const [heroAfter, monsterAfter] = [after.fighters[0]!, after.fighters[1]!];
  if (certain) {
    const { nextMonster, counts } = turn;
    if (nextMonster && counts) put(learnOf(valuesIn(read), nextMonster.monster, counts));
    if (run.roomTurn === 1) put(countMonster(valuesIn(read), monster.id, 'seen'));
    if (run.runTurns === 0) payForRun(draft, run);
  }
  put({
    dungSkillUsage: [...usesAfter(read('dungSkillUsage'), after.choices[0]!)],
    dungFightData: {
      run: { ...run, runTurns: run.runTurns + 1, roomTurn: run.roomTurn + 1, fightEnded: turn.turn.frenzy },
      hero: withState(hero, heroAfter),
      monster: withState(monster, monsterAfter),
    },
    dungFightStatus: [[...heroAfter.statuses], [...monsterAfter.statuses]],
    dungItems: { ...read('dungItems'), capture },
  });
  if (stage === RunStage.defeat) return loseRun(draft, turn);
  // A stage other than defeat and goesOn counts as a won room, and winRoom then relies on the turn
  // carrying rewards.
  return stage === RunStage.goesOn ? undefined : winRoom(draft, turn, certain);
};
