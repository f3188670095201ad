import { catalogues } from '../../content/catalogues.ts';
import { CaptureState, RunStage, TurnRefusal } from '../../protocol/messages/soloFight.ts';
import type { TurnBlock } from '../../protocol/records.ts';
import { type FighterState, newFighterState } from '../../rules/fight/applyTurn.ts';
import { canCounter } from '../../rules/fight/usableSkills.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import type { StatSources } from '../../rules/stats/statTotals.ts';
import type { Chance } from '../chance.ts';
import { dungeons } from './balanceTable.ts';
import { adventurerFrom, type Combatant, healthy, monster } from './combatant.ts';
import { type Fight, winnerOf } from './fight.ts';
import { chooseForMonster } from './monsterChoice.ts';
import { playTurn } from './playTurn.ts';
import { type Encounter, enterRoom, isKeeper, keeperOf, monsterNumbered, type Place, roomCountOf } from './rooms.ts';
import { burstsOf, scoreOf } from './score.ts';
import { type SkillUses, usableNow, usesAfter } from './skillUses.ts';

const HERO = 0;
const MONSTER = 1;

/** A dungeon that a player has built, as it was when somebody entered it. */
export interface Challenge {
  maker: number;
  /** When it was published. */
  at: Milliseconds;
  /** Room by room. */
  monsters: readonly number[];
  /** In percent. */
  bonus: number;
  /** What the adventurer has picked for it. */
  skills: readonly number[];
}

/** A run of one adventurer through a dungeon, as the server keeps it. */
export interface SoloRun extends Place {
  challenge?: Challenge;
  /** The adventurer on entering: what changes in the village doesn't reach the dungeon. */
  hero: StatSources;
  /** From 1. */
  room: number;
  /** Turns of the whole run. */
  turns: number;
  /** Turns in this room. */
  roomTurns: number;
  heroState: FighterState;
  heroUses: SkillUses;
  monster: Encounter;
  monsterState: FighterState;
  monsterUses: SkillUses;
  /** In this room, for the score. */
  lost: number;
  bursts: number;
  score: number;
  capture: CaptureState;
  /** No turn can be played any more. */
  over: boolean;
}

const inRoom = (encounter: Encounter) => ({
  monster: encounter,
  monsterState: healthy(monster(encounter.monster, encounter.level)),
  monsterUses: {},
  roomTurns: 0,
  lost: 0,
  bursts: 0,
});

/** Who waits in a room of a player's dungeon, from 1. Monsters are there as the bestiary tells. */
const challengerIn = ({ monsters }: Challenge, room: number): Encounter | undefined => {
  const monster = monsters[room - 1];
  return monster === undefined ? undefined : { monster, level: monsterNumbered(monster).level };
};

export const beginRun = (place: Place, hero: StatSources, chance: Chance, challenge?: Challenge): SoloRun => ({
  ...place,
  ...(challenge && { challenge }),
  ...inRoom(challenge ? challengerIn(challenge, 1)! : enterRoom(place, 1, 0, chance)),
  hero,
  room: 1,
  turns: 0,
  heroState: healthy(adventurerFrom(hero, challenge?.skills)),
  heroUses: {},
  score: 0,
  capture: CaptureState.none,
  over: false,
});

export const heroOf = ({ hero, challenge }: SoloRun): Combatant => adventurerFrom(hero, challenge?.skills);

/** The fight of the present room. */
export const fightOf = (run: SoloRun): Fight => ({
  fighters: [run.heroState, run.monsterState],
  combatants: [heroOf(run), monster(run.monster.monster, run.monster.level, run.challenge !== undefined)],
  turns: run.roomTurns,
});

/** Why a skill can't be used, if so. */
export const refusalOf = (run: SoloRun, skill: number, counter: boolean): number | undefined => {
  if (!usableNow(heroOf(run).skills, run.heroUses).includes(skill)) return TurnRefusal.skillSpent;
  return counter && !canCounter(catalogues.skills[skill]!) ? TurnRefusal.noCounter : undefined;
};

export interface PlayedTurn {
  run: SoloRun;
  turn: TurnBlock;
  stage: RunStage;
  /** Who was beaten, if somebody was. */
  beaten?: Encounter;
  /** The rooms before the Dungeon Keeper's are done. */
  regularRoomsDone: boolean;
}

/** Who comes after a won room; nobody when the dungeon is completed. */
const nextEncounter = (run: SoloRun, keeperIsSure: boolean, chance: Chance): Encounter | undefined => {
  if (run.challenge) return challengerIn(run.challenge, run.room + 1);
  if (isKeeper(run.monster.monster)) return undefined;
  const isLast = run.room === roomCountOf(run.floor) && run.floor < dungeons.rooms.length;
  if (!isLast) return enterRoom(run, run.room + 1, run.monster.monster, chance);
  const keeper = keeperOf(run);
  const comes = chance.settle('keeperNext', () => keeperIsSure || chance.next() < dungeons.keeperChance);
  return comes ? keeper : undefined;
};

const levelOf = ({ level, levelSync = 0 }: StatSources): number => levelSync * 10 || level;

const winRoom = (played: PlayedTurn, keeperIsSure: boolean, chance: Chance): PlayedTurn => {
  const { run, turn } = played;
  const { monster: beaten } = run;
  const { maxHp } = run.heroState;
  const score = scoreOf({
    rank: monsterNumbered(beaten.monster).rank,
    monsterLevel: beaten.level,
    heroLevel: levelOf(run.hero),
    turns: run.roomTurns,
    lost: run.lost / maxHp,
    bursts: run.bursts,
  });
  const won = { ...run, score: Math.min(65_535, run.score + score) };
  const next = nextEncounter(run, keeperIsSure, chance);
  const regularRoomsDone = next ? isKeeper(next.monster) : !isKeeper(beaten.monster);
  if (!next) return { run: { ...won, over: true }, turn, stage: RunStage.completed, beaten, regularRoomsDone };
  const entered = { ...won, ...inRoom(next), room: run.room + 1 };
  const rested = regularRoomsDone ? { ...entered, heroState: newFighterState(maxHp), heroUses: {} } : entered;
  return { run: rested, turn, stage: RunStage.roomWon, beaten, regularRoomsDone };
};

/** Plays a turn of a run with a skill that can be used. `keeperIsSure` when the floor was never completed before. */
export const playSoloTurn = (
  run: SoloRun,
  { skill, counter }: { skill: number; counter: boolean },
  keeperIsSure: boolean,
  chance: Chance,
): PlayedTurn => {
  const fight = fightOf(run);
  const choice = chooseForMonster(fight, MONSTER, run.monsterUses, chance);
  const { fight: after, turn } = playTurn(fight, [{ skill, target: MONSTER, counter }, choice], chance);
  const [heroState, monsterState] = after.fighters as [FighterState, FighterState];
  const played: PlayedTurn = {
    run: {
      ...run,
      heroState,
      monsterState,
      heroUses: usesAfter(run.heroUses, turn, HERO),
      monsterUses: usesAfter(run.monsterUses, turn, MONSTER),
      turns: run.turns + 1,
      roomTurns: after.turns,
      lost: run.lost + Math.max(0, run.heroState.hp - heroState.hp),
      bursts: run.bursts + burstsOf(turn, [MONSTER]),
    },
    turn,
    stage: RunStage.goesOn,
    regularRoomsDone: false,
  };
  const winner = winnerOf(after.fighters);
  if (winner === 0) return winRoom(played, keeperIsSure, chance);
  return winner === 1 ? { ...played, run: { ...played.run, over: true }, stage: RunStage.defeat } : played;
};
