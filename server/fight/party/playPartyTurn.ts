import { FightOutcome, TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import type { TurnBlock } from '../../../protocol/records.ts';
import { FightMode } from '../../../rules/enumerations.ts';
import { newFighterState } from '../../../rules/fight/applyTurn.ts';
import { type FighterNumber, type Milliseconds, SKIPPED_TURN } from '../../../rules/numbers.ts';
import type { Chance } from '../../chance.ts';
import { dungeons } from '../balanceTable.ts';
import { type Choice, type Fight, winnerOf } from '../fight.ts';
import { chooseForMonster } from '../monsterChoice.ts';
import { playTurn } from '../playTurn.ts';
import {
  type Encounter,
  enterPartyRoom,
  isKeeper,
  keeperOf,
  monsterNumbered,
  type Place,
  roomCountOf,
} from '../rooms.ts';
import { burstsOf, scoreOf } from '../score.ts';
import { usesAfter } from '../skillUses.ts';
import { turnLength } from '../turnLength.ts';
import { newChallenge, watchTurn } from './challenges.ts';
import {
  encountersIn,
  fightIn,
  isInArena,
  isPlayer,
  keeperWaits,
  lineUp,
  type PartyFight,
  type PartyFighter,
  type PlayerFighter,
  playersOf,
  standing,
  teamOf,
} from './partyFight.ts';

/** A fight in its first room, with nobody in it yet. */
export const newFight = (mode: FightMode, place: Place, chance: Chance): PartyFight => ({
  mode,
  ...place,
  friendly: false,
  help: null,
  room: 1,
  rooms: mode === FightMode.dungeon ? roomCountOf(place.floor) : 0,
  fighters: [],
  turn: 1,
  roomTurns: 0,
  challenge: mode === FightMode.grandDungeon ? newChallenge(0, chance) : null,
  chat: [],
  over: false,
  desertedAt: 0,
  resumedAt: 0,
  opens: 0,
  deadline: 0,
});

export interface PlayedPartyTurn {
  /** As it stands when the turn is over; another room is entered after that. */
  fight: PartyFight;
  turn: TurnBlock;
  /** How long it plays on the players' screens. */
  length: Milliseconds;
  outcome: FightOutcome;
  /** Who was beaten when a room was won. */
  beaten: readonly Encounter[];
  /** Who waits in the next room, if there is one. */
  next: readonly Encounter[];
  /** The rooms before the Dungeon Keeper's are done. */
  regularRoomsDone: boolean;
}

const choiceOf = (fight: Fight, fighter: PartyFighter, number: FighterNumber, chance: Chance): Choice | undefined => {
  if (fighter.state.hp === 0) return undefined;
  if (!isPlayer(fighter)) return chooseForMonster(fight, number, fighter.uses, chance);
  return fighter.choice && fighter.choice.skill !== SKIPPED_TURN ? fighter.choice : undefined;
};

const idleAfter = ({ choice, idle, state }: PlayerFighter): PlayerFighter['idle'] => {
  // Nobody waits for the fallen.
  if (state.hp === 0) return { ...idle, inARow: 0 };
  const chances = idle.chances + 1;
  return choice ? { ...idle, inARow: 0, chances } : { inRoom: idle.inRoom + 1, inARow: idle.inARow + 1, chances };
};

/** A fighter after a turn, ready for the next choice. */
const fighterAfter = (fighter: PartyFighter, number: FighterNumber, after: Fight, turn: TurnBlock): PartyFighter => {
  const state = after.fighters[number]!;
  const uses = usesAfter(fighter.uses, turn, number);
  if (!isPlayer(fighter)) return { ...fighter, state, uses };
  const enemies = after.fighters.flatMap((_, other) => (teamOf(other) === teamOf(number) ? [] : [other]));
  return {
    ...fighter,
    state,
    uses,
    choice: null,
    lastChoice: fighter.choice,
    idle: idleAfter(fighter),
    lost: fighter.lost + Math.max(0, fighter.state.hp - state.hp),
    bursts: fighter.bursts + burstsOf(turn, enemies, number),
  };
};

const withPlayers = (fight: PartyFight, change: (player: PlayerFighter) => PlayerFighter): PartyFight => ({
  ...fight,
  fighters: fight.fighters.map((fighter) => (isPlayer(fighter) ? change(fighter) : fighter)),
});

/** Each fighter's score for a won room: the strongest monster counts, as if it had been alone. */
const scored = (fight: PartyFight): PartyFight => {
  const strongest = encountersIn(fight).reduce((one, other) => {
    const rank = ({ monster }: Encounter) => ['ordinary', 'boss', 'keeper'].indexOf(monsterNumbered(monster).rank);
    return rank(other) > rank(one) ? other : one;
  });
  return withPlayers(fight, (player) => {
    const score = scoreOf({
      rank: monsterNumbered(strongest.monster).rank,
      monsterLevel: strongest.level,
      heroLevel: player.sources.level,
      turns: fight.roomTurns,
      lost: player.lost / player.state.maxHp,
      bursts: player.bursts,
    });
    return { ...player, score: Math.min(65_535, player.score + score) };
  });
};

const restored = (player: PlayerFighter): PlayerFighter => ({
  ...player,
  state: newFighterState(player.state.maxHp),
  uses: {},
});

/** Who comes after a won room; nobody when the fight is won. */
const nextEncounters = (fight: PartyFight, keeperIsSure: boolean, chance: Chance): Encounter[] => {
  if (keeperWaits(fight)) return [];
  if (fight.rooms === 0 || fight.room < fight.rooms) return enterPartyRoom(fight, fight.room + 1, chance);
  const keeper = keeperOf(fight);
  const comes = chance.settle('keeperNext', () => keeperIsSure || chance.next() < dungeons.keeperChance);
  return keeper && comes ? [keeper] : [];
};

/** The team goes on as it is. Before a Dungeon Keeper everybody recovers, also those who have fallen. */
export const enterNextRoom = (fight: PartyFight, next: readonly Encounter[], chance: Chance): PartyFight => {
  const keeperNext = next.some(({ monster }) => isKeeper(monster));
  const entered = withPlayers(keeperNext ? withPlayers(fight, restored) : fight, (player) => ({
    ...player,
    skipSpent: false,
    // The fallen are paid by how they fought until then.
    idle: player.state.hp > 0 ? { ...player.idle, inRoom: 0, chances: 0 } : player.idle,
    lost: 0,
    bursts: 0,
  }));
  return {
    ...entered,
    fighters: [
      ...entered.fighters.slice(0, TEAM_SIZE),
      ...lineUp(next.map((one) => standing(one, playersOf(fight).length))),
    ],
    room: fight.room + (keeperNext ? 0 : 1),
    roomTurns: 0,
    challenge: fight.challenge && newChallenge(fight.challenge.number, chance),
  };
};

/** Turns in a row in which nobody in the arena chose anything. Monsters would have made an end by then. */
const GIVEN_UP_AFTER = 20;

const isGivenUp = (fight: PartyFight): boolean =>
  isInArena(fight) && playersOf(fight).every(({ state, idle }) => state.hp === 0 || idle.inARow >= GIVEN_UP_AFTER);

/** The side that is better off. */
const leaderOf = ({ fighters }: Fight): 0 | 1 => {
  const hpOf = (team: 0 | 1) => fighters.reduce((sum, { hp }, number) => sum + (teamOf(number) === team ? hp : 0), 0);
  return hpOf(0) >= hpOf(1) ? 0 : 1;
};

/** Plays a turn with what everybody has chosen. `keeperIsSure` when somebody never completed the floor before. */
export const playPartyTurn = (before: PartyFight, keeperIsSure: boolean, chance: Chance): PlayedPartyTurn => {
  const fight = fightIn(before);
  const choices = before.fighters.map((fighter, number) =>
    fighter ? choiceOf(fight, fighter, number, chance) : undefined,
  );
  const { fight: after, turn } = playTurn(fight, choices, chance);
  const fighters = before.fighters.map((fighter, number) => fighter && fighterAfter(fighter, number, after, turn));
  const winner = winnerOf(after.fighters) ?? (isGivenUp({ ...before, fighters }) ? leaderOf(after) : undefined);
  const roomWon = winner === 0 && !isInArena(before);
  const played: PartyFight = {
    ...before,
    fighters,
    turn: before.turn + 1,
    roomTurns: after.turns,
    challenge: before.challenge && watchTurn(before.challenge, turn, fight.fighters, after.fighters, roomWon),
  };
  const common = { turn, length: turnLength(turn, fight.fighters), beaten: [], next: [], regularRoomsDone: false };
  if (winner === undefined) return { ...common, fight: played, outcome: FightOutcome.goesOn };
  if (!roomWon) {
    const outcome = winner === 0 ? FightOutcome.firstTeamWon : FightOutcome.secondTeamWon;
    return { ...common, fight: { ...played, over: true }, outcome };
  }
  const next = nextEncounters(before, keeperIsSure, chance);
  const ended = next.length === 0;
  return {
    ...common,
    fight: { ...scored(played), over: ended },
    outcome: ended ? FightOutcome.firstTeamWon : FightOutcome.nextRoom,
    beaten: encountersIn(before),
    next,
    regularRoomsDone: ended ? !keeperWaits(before) : next.some(({ monster }) => isKeeper(monster)),
  };
};
