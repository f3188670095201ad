import { ARENA, FLOOR_COUNT, GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import { endWaiting } from '../fight/party/keeperHelp.ts';
import { partyFights } from '../fight/party/runningFights.ts';
import { type Match, startPartyFight } from '../fight/party/startPartyFight.ts';
import type { Game } from '../game.ts';
import { villagerOf } from '../players/players.ts';
import {
  evenTeams,
  type Group,
  missingIn,
  nextPairing,
  type Pairing,
  playersIn,
  turningPoints,
} from './matchmaking.ts';
import { partyOf } from './members.ts';
import { askWhetherReady, isFree } from './readyCheck.ts';
import { callVillagers, freeFrom, keepCompany, strengthAt, villagersWithTime } from './villageCompany.ts';

const places: readonly Place[] = [...Array.from({ length: FLOOR_COUNT }, (_, floor) => floor), GRAND_DUNGEON, ARENA];

/** Everybody who waits at a place with their whole party, each party once. */
const groupsAt = (game: Game, place: Place): Group[] =>
  game.standings.whoever('waitsAt', place).flatMap((player) => {
    const players = partyOf(game, player);
    const speaker = Math.min(...players.filter((member) => !villagerOf(game, member)));
    if (player !== speaker || !players.every((member) => isFree(game, member))) return [];
    const queues = players.map((member) => game.standings.of(member).queues.find((queue) => queue.place === place));
    if (queues.includes(undefined)) return [];
    const since = Math.max(...queues.map((queue) => queue!.since));
    return [{ players, place, since, rank: place === ARENA ? strengthAt(game, place, players) : 0 }];
  });

/** Undefined when nobody goes, or too few villagers have time. */
const withVillagers = (game: Game, pairing: Pairing): Match | undefined => {
  const { place, groups } = pairing;
  const players = playersIn(groups);
  const villagers = players.length > 0 && callVillagers(game, place, players, missingIn(pairing));
  if (!villagers) return undefined;
  if (place !== ARENA) return { place, teams: [[...players, ...villagers]] };
  const others = villagers.map((villager) => ({ players: [villager], rank: strengthAt(game, place, [villager]) }));
  return { place, teams: evenTeams(groups, others) };
};

/** Everybody leaves the match queue and enters the fight. */
export const startMatch = (game: Game, match: Match): void => {
  for (const player of match.teams.flat()) endWaiting(game, player);
  startPartyFight(game, match);
};

/** Villagers are called before anybody is asked, so that no two matches wait for the same one. */
const ask = (game: Game, pairing: Pairing): void => {
  const { place, groups } = pairing;
  const players = playersIn(groups);
  const villagers = callVillagers(game, place, players, missingIn(pairing))!;
  askWhetherReady(game, { players: [...players, ...villagers], place }, (ready) => {
    const going = groups.filter((group) => group.players.every((player) => ready.includes(player)));
    const match = withVillagers(game, { ...pairing, groups: going });
    if (match && !game.maintenance) startMatch(game, match);
  });
};

/** Brings those together who wait for a match. */
const arrangeMatches = (game: Game): void => {
  if (game.maintenance) return;
  const now = game.clock.now();
  const { standings, villagers, clock } = game;
  keepCompany(game);
  let waiting = places.flatMap((place) => groupsAt(game, place));
  while (true) {
    const pairing = nextPairing(waiting, now, (place) => villagersWithTime(game, place).length);
    if (!pairing) break;
    ask(game, pairing);
    waiting = waiting.filter(({ players }) => players.every((player) => isFree(game, player)));
  }
  standings.stopLooking();
  if (waiting.length === 0) return;
  const moments = [...waiting.flatMap(turningPoints), ...villagers.map((villager) => freeFrom(game, villager))];
  const next = Math.min(...moments.filter((moment) => moment > now));
  if (next < Infinity) standings.stopLooking = clock.at(next, () => lookAgain(game));
};

/** Those who wait are looked at once the present step is over. */
const lookAgain = ({ standings }: Game): void => {
  standings.hasNews = true;
};

/** From now on, matches are arranged after each step that has changed a party or a queue, or ended a fight. */
export const openLobby = (game: Game): void => {
  const { store, standings } = game;
  store.of(partyFights).listen((fight, isThere) => {
    if (fight.over || !isThere) lookAgain(game);
  });
  store.afterSteps(() => {
    if (!standings.hasNews) return;
    game.attempt(() => {
      try {
        arrangeMatches(game);
      } finally {
        standings.hasNews = false;
      }
    });
  });
};
