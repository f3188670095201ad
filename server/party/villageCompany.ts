import { PlayerStatus } from '../../rules/enumerations.ts';
import { ARENA, MINUTE, type Milliseconds, type Place } from '../../rules/numbers.ts';
import { mayQueueAt } from '../../rules/party.ts';
import { arenaRankOf } from '../arena/standing.ts';
import { isFighting } from '../fight/party/runningFights.ts';
import type { Game } from '../game.ts';
import { type Player, playerOf, villagerOf } from '../players/players.ts';
import { whereaboutsOf } from '../players/presence.ts';
import type { Villager } from '../players/villagers.ts';
import { hasRoom, isInvitedBy, join, leaveOthers, partyOf, vacate } from './members.ts';
import { queueUp } from './queues.ts';
import { isFree } from './readyCheck.ts';

/** Those among whom chance decides. */
const MOST_ALIKE = 10;
const USUALLY = 0.85;

/** Every villager has a hero to fight as. */
const mayJoinAt = (place: Place, { basicData }: Villager): boolean =>
  mayQueueAt(place, { level: basicData.level, hero: 1 });

export const isFreeVillager = (game: Game, { player }: Villager): boolean =>
  game.standings.companionsOf(player).length === 0 && isFree(game, player);

/** How long villagers stay with others who do nothing, when somebody needs them for a match. */
const LOYALTY = 5 * MINUTE;

/** From when on a villager has time for a match. */
export const freeFrom = (game: Game, villager: Villager): Milliseconds => {
  if (isFreeVillager(game, villager)) return 0;
  const { check, idleSince = Infinity } = game.standings.of(villager.player);
  return check ? Infinity : idleSince + LOYALTY;
};

export const villagersWithTime = (game: Game, place: Place): Villager[] =>
  game.villagers.filter((villager) => mayJoinAt(place, villager) && freeFrom(game, villager) <= game.clock.now());

/** Levels or, in the arena, rank points, on average: heroes are all of one level. */
export const strengthAt = (game: Game, place: Place, players: readonly number[]): number => {
  const now = game.clock.now();
  const strengthOf = (player: Player) => (place === ARENA ? arenaRankOf(player, now).points : player.basicData.level);
  return players.reduce((sum, player) => sum + strengthOf(playerOf(game, player)!), 0) / players.length;
};

/** Of like level or rank. Chance decides among several. */
const alike = (
  game: Game,
  place: Place,
  players: readonly number[],
  villagers: Villager[],
  count: number,
): Villager[] => {
  const wanted = strengthAt(game, place, players);
  const distance = ({ player }: Villager) => Math.abs(strengthAt(game, place, [player]) - wanted);
  const near = villagers
    .toSorted((one, other) => distance(one) - distance(other))
    .slice(0, Math.max(count, MOST_ALIKE));
  return Array.from({ length: count }, () => near.splice(game.chance.whole(0, near.length - 1), 1)).flat();
};

/**
 * Villagers go with players, and do nothing else with others: those who are in the mood for it if there are enough, and
 * those who have to leave a party only when nobody else has time. Undefined when they are too few.
 */
export const callVillagers = (
  game: Game,
  place: Place,
  players: readonly number[],
  count: number,
): number[] | undefined => {
  if (count === 0) return [];
  const able = villagersWithTime(game, place);
  if (able.length < count) return undefined;
  const hasTime = (villager: Villager) => isFreeVillager(game, villager);
  const free = able.filter(hasTime);
  const keen = free.filter((villager) => whereaboutsOf(game, villager).status === PlayerStatus.available);
  const idle = able.filter((villager) => !hasTime(villager));
  const chosen =
    free.length < count
      ? [...free, ...alike(game, place, players, idle, count - free.length)]
      : alike(game, place, players, keen.length < count ? free : keen, count);
  for (const { player } of chosen) leaveOthers(game, player);
  return chosen.map(({ player }) => player);
};

const agrees = ({ chance }: Game): boolean => chance.settle('villagerAgrees', () => chance.next() < USUALLY);

/** Nobody answers in the same moment. An answer that came sooner would find the Lobby Girl still speaking. */
const soon = ({ clock, chance }: Game, act: () => void): void => void clock.after(chance.whole(2_500, 4_500), act);

/** A villager thinks about an invitation and answers it. */
export const considerInvitation = (game: Game, villager: Villager, inviter: number): void =>
  soon(game, () => {
    if (!isInvitedBy(game, villager.player, inviter)) return;
    if (isFreeVillager(game, villager) && hasRoom(game, inviter) && agrees(game)) join(game, inviter, villager.player);
    else vacate(game, inviter, villager.player);
  });

/** A villager thinks about a friendly match. A refusal is not passed on. */
export const considerChallenge = (game: Game, accept: () => void): void =>
  soon(game, () => {
    if (agrees(game)) accept();
  });

/** Where the live players of a villager's party want to go. */
const wishesOf = ({ standings }: Game, livePlayers: readonly number[]): Place[] => [
  ...new Set(livePlayers.flatMap((player) => standings.of(player).queues.map(({ place }) => place))),
];

/** Goes where the others go. Somebody who can't follow them anywhere makes room for another. */
const follow = (game: Game, villager: Villager, wishes: readonly Place[]): void => {
  const places = wishes.filter((place) => mayJoinAt(place, villager));
  if (wishes.length > 0 && places.length === 0) leaveOthers(game, villager.player);
  else queueUp(game, villager.player, { places });
};

/** Keeps in mind since when a villager's party does nothing. */
const noteIdleness = ({ standings, clock }: Game, player: number, isIdle: boolean): void => {
  const wasIdle = standings.of(player).idleSince !== undefined;
  if (isIdle !== wasIdle) standings.change(player, { idleSince: isIdle ? clock.now() : undefined });
};

/** Villagers in parties do what the live players there do, a moment later, and go home when these have left. */
export const keepCompany = (game: Game): void => {
  for (const villager of game.villagers) {
    const { player } = villager;
    const party = partyOf(game, player);
    const { followed } = game.standings.of(player);
    if (party.length === 1) {
      // The next ones may wait where the last ones did.
      if (followed !== undefined) game.standings.change(player, { followed: undefined, idleSince: undefined });
      continue;
    }
    const live = () => game.standings.companionsOf(player).filter((other) => !villagerOf(game, other));
    if (live().length === 0) {
      leaveOthers(game, player);
      continue;
    }
    const wishes = wishesOf(game, live()).join();
    noteIdleness(game, player, !wishes && !party.some((member) => isFighting(game, member)));
    if (followed === wishes) continue;
    game.standings.change(player, { followed: wishes });
    soon(game, () => {
      if (live().length > 0) follow(game, villager, wishesOf(game, live()));
    });
  }
};
