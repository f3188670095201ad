import { pushAllyChoice, pushTurn, TEAM_SIZE, type TurnUpdate } from '../../../protocol/messages/partyFight.ts';
import { MINUTE, type Milliseconds } from '../../../rules/numbers.ts';
import type { Game } from '../../game.ts';
import { tellCompanions } from '../../party/members.ts';
import { choiceTimes } from '../balanceTable.ts';
import { chooseForVillager } from './companions.ts';
import { restPriceAt, rewardAfter } from './dungeonResults.ts';
import { deadlineAt, monsterEntry, packNews, turnByte } from './fightFrames.ts';
import {
  fightIn,
  isInArena,
  isMonster,
  isPlayer,
  livePlayersOf,
  type PartyFight,
  type PlayerFighter,
  playersOf,
  returnsUntil,
  teamIn,
  teamOf,
} from './partyFight.ts';
import type { PlayersEnd } from './playersEnd.ts';
import { enterNextRoom, type PlayedPartyTurn, playPartyTurn } from './playPartyTurn.ts';
import { isAtCheckpoint } from './rest.ts';
import { dropFight, endedPartOf, partyFights } from './runningFights.ts';
import { giveMealsBack, settlePartyTurn } from './settlePartyTurn.ts';
import { commentOn, nameTarget } from './villagerTalk.ts';

/** Devices need a moment between a turn and the next choice. */
const BREATH = 300;
/** A dungeon waits that long for players who have lost their connection, all of them. */
const PATIENCE = 2 * MINUTE;
/** Everybody needs a moment to come back when the server was away. */
const RECONNECTION = 5_000;
/** For players who haven't seen the end yet. */
const MEMORY = 10 * MINUTE;

const appointments = new WeakMap<PartyFight, () => void>();

/** Plays at this moment, as far as the server knows. */
export const isHere = (game: Game, { player, isVillager, hasLeft }: PlayerFighter): boolean => {
  if (isVillager || hasLeft) return isVillager;
  const character = game.lookAt(player);
  return character !== undefined && game.plays(character);
};

/** Sets the times of a new choice. Villagers take a moment to think, as long as somebody else does. */
export const openChoice = (game: Game, fight: PartyFight, opens: Milliseconds, seconds: number): void => {
  const isShared = livePlayersOf(fight).some(({ state, hasLeft }) => state.hp > 0 && !hasLeft);
  fight.opens = opens;
  fight.deadline = opens + seconds * 1000;
  for (const fighter of playersOf(fight)) fighter.decidesAt = opens + (isShared ? game.chance.whole(500, 2_000) : 0);
};

/** Shows a choice to the others of the team. */
export const showChoice = (game: Game, fight: PartyFight, own: PlayerFighter): void => {
  const number = fight.fighters.indexOf(own);
  const { skill = 0, ...choice } = own.choice ?? { target: 0, confirmed: false, counter: false };
  for (const ally of teamIn(fight, teamOf(number))) {
    if (!isPlayer(ally) || ally === own || ally.isVillager || ally.hasLeft) continue;
    game.pushTo(ally.player, pushAllyChoice, { slot: number % TEAM_SIZE, skill, choice });
  }
};

const extraTime = (fight: PartyFight): number => {
  if (fight.roomTurns > 0) return 0;
  return isAtCheckpoint(fight) ? choiceTimes.checkpoint : choiceTimes.newRoom;
};

const updateFor = (
  fight: PartyFight,
  played: PlayedPartyTurn,
  { result, newRecord, score }: PlayersEnd,
): TurnUpdate => {
  const { room, challenge } = played.fight;
  const reward = rewardAfter(room);
  return {
    turn: turnByte(fight),
    deadline: deadlineAt(fight.deadline),
    challengeKept: challenge?.kept ?? false,
    outcome: played.outcome,
    block: played.turn,
    nextRoom:
      played.next.length === 0
        ? undefined
        : {
            monsters: fight.fighters
              .slice(TEAM_SIZE)
              .map((one) => (isMonster(one) ? monsterEntry(one) : { kind: 0 as const })),
            grandDungeon: fight.challenge
              ? { challenge: fight.challenge.number, reward, restPrice: restPriceAt(room) }
              : undefined,
          },
    result,
    newRecord,
    score,
  };
};

/** Plays a turn, pays for it, and tells everybody. Nothing of it happens twice. */
const resolve = (game: Game, fight: PartyFight): void => {
  const before = { ...fight };
  const keeperIsSure = livePlayersOf(fight).some(
    ({ player }) => (game.lookAt(player)?.completedFloors ?? 0) <= fight.floor,
  );
  const played = playPartyTurn(before, keeperIsSure, game.chance);
  const ends = settlePartyTurn(game, before, played);
  const { next } = played;
  Object.assign(fight, next.length > 0 ? enterNextRoom(played.fight, next, game.chance) : played.fight);
  openChoice(game, fight, game.clock.now() + played.length + BREATH, choiceTimes.usual + extraTime(fight));
  for (const player of livePlayersOf(fight)) {
    if (player.hasLeft) continue;
    const update = updateFor(fight, played, ends.get(player.player) ?? {});
    player.news = packNews(fight.mode, update);
    game.pushTo(player.player, pushTurn, { mode: fight.mode, update });
  }
  commentOn(game, before, fight);
};

const undecidedVillagers = (fight: PartyFight): PlayerFighter[] =>
  playersOf(fight).filter(({ isVillager, choice, state }) => isVillager && !choice && state.hp > 0);
const decisionsIn = (fight: PartyFight): Milliseconds[] => undecidedVillagers(fight).map(({ decidesAt }) => decidesAt);

/** Villagers who have thought long enough make their choice. */
const letVillagersChoose = (game: Game, fight: PartyFight): void => {
  const now = game.clock.now();
  for (const fighter of undecidedVillagers(fight)) {
    if (fighter.decidesAt > now) continue;
    const number = fight.fighters.indexOf(fighter);
    fighter.choice = { ...chooseForVillager(fightIn(fight), number, fighter.uses, game.chance), confirmed: true };
    showChoice(game, fight, fighter);
    nameTarget(game, fight, number, fighter.choice.target);
  }
};

/** Until when the others wait for somebody's choice. */
const waitsUntil = (game: Game, fight: PartyFight, fighter: PlayerFighter): Milliseconds => {
  if (fighter.isVillager) return fighter.decidesAt;
  return isHere(game, fighter) ? fight.deadline : fight.opens;
};

/** When the turn is played, as far as anybody can tell now. */
const turnDue = (game: Game, fight: PartyFight): Milliseconds => {
  const undecided = playersOf(fight).filter(({ state, choice }) => state.hp > 0 && !choice?.confirmed);
  return Math.max(fight.opens, ...undecided.map((fighter) => waitsUntil(game, fight, fighter)));
};

const standsStillUntil = (fight: PartyFight): Milliseconds =>
  Math.max(fight.desertedAt + PATIENCE, returnsUntil(fight));

/** False while a dungeon stands still because all its live players have lost their connection. */
const isAttended = (game: Game, fight: PartyFight): boolean => {
  const now = game.clock.now();
  if (isInArena(fight) || livePlayersOf(fight).some((player) => isHere(game, player))) {
    if (fight.desertedAt > 0) openChoice(game, fight, Math.max(now, fight.opens), choiceTimes.usual);
    fight.desertedAt = 0;
    return true;
  }
  fight.desertedAt ||= now;
  return now >= standsStillUntil(fight);
};

const wasSeenByAll = (fight: PartyFight): boolean =>
  livePlayersOf(fight).every(({ news, hasLeft }) => !news || hasLeft);

const forgottenAt = (fight: PartyFight): Milliseconds => Math.max(fight.opens + MEMORY, returnsUntil(fight));

/** In the arena, whoever is back first would win. */
const callOff = (game: Game, fight: PartyFight): void => {
  fight.over = true;
  giveMealsBack(game, fight);
  dropFight(game, fight);
};

/** Does what is due in a fight, and comes back when something else is. To be called whenever anything has changed. */
export const goOn = (game: Game, fight: PartyFight): void => {
  game.store.of(partyFights).change(fight);
  appointments.get(fight)?.();
  if (game.maintenance) {
    if (isInArena(fight) && !fight.over) callOff(game, fight);
    return;
  }
  const now = game.clock.now();
  // Nobody comes back whose character was deleted.
  for (const player of livePlayersOf(fight)) player.hasLeft ||= !game.lookAt(player.player);
  const attended = isAttended(game, fight);
  if (!fight.over && attended) {
    letVillagersChoose(game, fight);
    if (turnDue(game, fight) <= now) resolve(game, fight);
  }
  if (fight.over && (wasSeenByAll(fight) || forgottenAt(fight) <= now)) {
    dropFight(game, fight);
    return;
  }
  const nextMoment = (): Milliseconds => {
    if (fight.over) return forgottenAt(fight);
    return attended ? Math.min(turnDue(game, fight), ...decisionsIn(fight)) : standsStillUntil(fight);
  };
  appointments.set(
    fight,
    game.clock.at(nextMoment(), () => goOn(game, fight)),
  );
};

/** Somebody has seen how their fight ended, or wants to know no more. Their party sees that they have time again. */
export const forgetEnd = (game: Game, player: number): void => {
  const part = endedPartOf(game, player);
  if (!part) return;
  part.own.news = null;
  goOn(game, part.fight);
  tellCompanions(game, player);
};

/** The game is closed: dungeons stand still, and the arena is over without winners. */
export const stopFights = (game: Game): void => {
  for (const fight of game.store.of(partyFights).values()) goOn(game, fight);
};

/** Takes up the fights that were going on when the game was closed or the server ended. */
export const resumeFights = (game: Game): void => {
  const now = game.clock.now();
  for (const fight of game.store.of(partyFights).values()) {
    if (!fight.over && isInArena(fight) && fight.deadline + PATIENCE < now) {
      callOff(game, fight);
      continue;
    }
    fight.resumedAt = now;
    if (!fight.over) openChoice(game, fight, now + RECONNECTION, choiceTimes.usual);
    goOn(game, fight);
  }
};
