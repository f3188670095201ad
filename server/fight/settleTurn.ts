/*
 * Applies the outcome of a solo turn to the character and the game, and encodes the answer for the
 * player. `settleTurn` gets the run as it was before the turn and the played result: the former
 * tells whether a run or a room has just begun, the latter what was beaten, finished or lost. Each
 * of these goes to its own helper, which changes the character in place. `closeRun` takes care of
 * a run that is left instead, and shares the records and attempts with the other path.
 */
import { catalogues } from '../../content/catalogues.ts';
import { CaptureState, RunStage, turnPlayed } from '../../protocol/messages/soloFight.ts';
import { GRAND_DUNGEON, type Milliseconds } from '../../rules/numbers.ts';
import { countMonster, gainChallenge } from '../../rules/runs.ts';
import { eventAt } from '../events/seasonalEvent.ts';
import { huntTokens } from '../events/tokenHunt.ts';
import { addTitles, gainTitles } from '../gains.ts';
import type { Asker } from '../handlers.ts';
import { findFurniture } from '../house/finds.ts';
import { beginAttempt, endAttempt } from '../maker/attempts.ts';
import { withPrize } from '../maker/prize.ts';
import { lootFactor } from '../maker/standing.ts';
import { countRun, recordDepth, recordFloorScore } from '../rankings/recordScore.ts';
import type { Character } from '../state/character.ts';
import { takeCharge } from './charges.ts';
import { lootOf } from './loot.ts';
import { closeTrap, payOut } from './payOut.ts';
import { type Encounter, isKeeper, monsterNumbered } from './rooms.ts';
import type { PlayedTurn, SoloRun } from './soloRun.ts';
import { turnLength } from './turnLength.ts';

/** Those with which a run began, unless its floor is done and they have ended by that. Others belong to the next run. */
const endMealsOf = ({ hero, monster }: SoloRun, character: Character): void => {
  // By the Keeper's room `completeFloor` has already cleared the run's meals, so what is there now
  // was eaten after that.
  if (isKeeper(monster.monster)) return;
  // Compared place by place: a run begun with [3, 5, 0] and a character now at [3, 7, 0] leave [0,
  // 7, 0].
  character.meals = character.meals.map((meal, place) => (meal === hero.meals[place] ? 0 : meal));
};

/**
 * Closes a run that was left before its end. Once a turn was played, its meals are lost by that, and so is the attempt at
 * another player's dungeon.
 */
export const closeRun = ({ game, character }: Asker): void => {
  const run = character.soloRun?.run;
  character.soloRun = null;
  // Without a turn nothing was charged or begun, since `countEntry` waits for the first one; a run
  // that is over was settled by its last turn.
  if (!run || run.over || run.turns === 0) return;
  endMealsOf(run, character);
  if (run.floor === GRAND_DUNGEON) recordRun(character, run);
  if (run.challenge) endAttempt(game, run.challenge, false);
};

export const endMeal = (character: Character): void => {
  character.meals = character.meals.map(() => 0);
};

/** The first turn counts a run, and is paid for. */
const countEntry = (asker: Asker, { floor, challenge }: SoloRun): void => {
  if (challenge) {
    beginAttempt(asker, floor, challenge);
  } else {
    takeCharge(asker, floor);
    countRun(asker.character, 'solo', floor);
  }
};

/** What a run leaves behind once the rooms before the Dungeon Keeper's are done. */
const completeFloor = (asker: Asker, { floor, challenge }: SoloRun, lastTurn: Milliseconds): void => {
  const { game, character } = asker;
  endMeal(character);
  huntTokens(asker, floor, challenge ? 'maker' : 'solo', lastTurn);
  if (challenge) {
    endAttempt(game, challenge, true);
    return;
  }
  Object.assign(character, gainChallenge(character, floor));
  // The index counts from 0 and the field counts floors, so finishing index 2 gives 3; the maximum
  // keeps a return to a lower floor from taking progress away.
  if (floor !== GRAND_DUNGEON) character.completedFloors = Math.max(character.completedFloors, floor + 1);
};

/** Players' dungeons differ too much to be compared. */
const recordRun = (character: Character, { floor, room, score, challenge }: SoloRun): boolean => {
  if (challenge) return false;
  return floor === GRAND_DUNGEON
    ? recordDepth(character, 'solo', room, score)
    : recordFloorScore(character, 'solo', floor, score);
};

/** What a beaten monster brings. */
const winRoom = (
  asker: Asker,
  beaten: Encounter,
  { run, regularRoomsDone }: PlayedTurn,
  { isTrapped, lastTurn }: { isTrapped: boolean; lastTurn: Milliseconds },
) => {
  const { game, account, character } = asker;
  const captured = isTrapped && closeTrap(asker, beaten);
  Object.assign(character, countMonster(character, beaten.monster, 'killed'));
  const { title } = catalogues.monsters[beaten.monster]!;
  if (title > 0) addTitles(game, account, [title]);
  findFurniture(asker, [beaten.monster], lastTurn);
  const { floor, challenge } = run;
  const loot = lootOf(beaten, game.chance, eventAt(game.clock.now())?.event, challenge && lootFactor(challenge.bonus));
  // Set only on the turn that finishes the regular rooms of a player's dungeon.
  const prize = challenge && regularRoomsDone;
  return { captured, rewards: payOut(asker, prize ? withPrize(loot, floor, game.chance) : loot) };
};

/**
 * Unlike `closeRun`, a defeat clears every meal and counts towards titles.
 */
const loseRun = ({ game, account, character }: Asker, { challenge }: SoloRun): void => {
  if (challenge) endAttempt(game, challenge, false);
  endMeal(character);
  character.lostRuns += 1;
  gainTitles(game, account, 'defeats', character.lostRuns);
};

/** Everything that follows from a turn, and how the player is told. */
export const settleTurn = (asker: Asker, before: SoloRun, played: PlayedTurn): Uint8Array => {
  const { character } = asker;
  const { run, turn, stage, beaten, regularRoomsDone } = played;
  // Read before the counting below, so the message carries the counts from before this turn, for
  // the monster that stands there after it.
  const { seen, killed } = character.bestiaryData[run.monster.monster]!;
  // `run` is the state after the turn, so `before` has to show that this was the first.
  if (before.turns === 0) countEntry(asker, run);
  if (before.roomTurns === 0) Object.assign(character, countMonster(character, before.monster.monster, 'seen'));
  const lastTurn = beaten ? turnLength(turn, [before.heroState, before.monsterState]) : 0;
  const isTrapped = before.capture === CaptureState.trapSet;
  const gains = beaten && winRoom(asker, beaten, played, { isTrapped, lastTurn });
  // Comes after `winRoom`, so the last monster is counted and paid for before the floor is closed.
  if (regularRoomsDone) completeFloor(asker, run, lastTurn);
  // Nobody ever completes the Grand Dungeon.
  const isDeepBoss = run.floor === GRAND_DUNGEON && beaten && monsterNumbered(beaten.monster).rank === 'boss';
  if (isDeepBoss) huntTokens(asker, run.floor, 'solo', lastTurn);
  if (stage === RunStage.defeat) loseRun(asker, run);
  // Where a Keeper follows, the score can be recorded twice: when the regular rooms are done and
  // again when the run is over.
  const newRecord = (regularRoomsDone || run.over) && recordRun(character, run);

  const form = {
    challenge: run.challenge !== undefined,
    grandDungeon: run.floor === GRAND_DUNGEON,
    keeperNow: isKeeper(before.monster.monster),
    isKeeper,
  };
  // `gains` is falsy when no monster was beaten, and spreading it then adds no fields.
  return turnPlayed(form).encode({
    progress: { stage, capture: before.capture },
    turn,
    nextMonster: { ...run.monster, maxHp: run.monsterState.maxHp },
    counts: { seen, killed },
    ...gains,
    newRecord,
    score: run.score,
  });
};
