import { TEAM_SIZE } from '../../protocol/messages/partyFight.ts';
import { ARENA, FLOOR_COUNT, GRAND_DUNGEON, type Place } from '../../rules/numbers.ts';
import { endWaiting } from '../fight/party/keeperHelp.ts';
import { isFighting, partyFights } from '../fight/party/runningFights.ts';
import { type Match, startPartyFight } from '../fight/party/startPartyFight.ts';
import type { Game } from '../game.ts';
import { villagerOf } from '../players/players.ts';
import { type Group, nextPairing, PATIENCE, type Pairing } from './matchmaking.ts';
import { partyOf } from './members.ts';
import { queueAnew } from './queues.ts';
import { askWhetherReady } from './readyCheck.ts';
import { findVillagers, keepCompany } from './villageCompany.ts';

/** Nobody waits for an answer, and no fight goes on. */
export const isFree = (game: Game, player: number): boolean =>
  !game.standings.of(player).check && !isFighting(game, player);

const places: readonly Place[] = [...Array.from({ length: FLOOR_COUNT }, (_, floor) => floor), GRAND_DUNGEON, ARENA];

/** Everybody who waits at a place with their whole party, each party once. */
const groupsAt = (game: Game, place: Place): Group[] =>
  game.standings.whoever('waitsAt', place).flatMap((player) => {
    const players = partyOf(game, player);
    const speaker = Math.min(...players.filter((member) => !villagerOf(game, member)));
    if (player !== speaker || !players.every((member) => isFree(game, member))) return [];
    const queues = players.map((member) => game.standings.of(member).queues.find((queue) => queue.place === place));
    return queues.includes(undefined) ? [] : [{ players, place, since: Math.max(...queues.map((one) => one!.since)) }];
  });

const waitingGroups = (game: Game): Group[] => places.flatMap((place) => groupsAt(game, place));

/** Undefined while too few villagers have time. */
const withVillagers = (game: Game, { place, teams, takesVillagers }: Pairing): Match | undefined => {
  if (!takesVillagers) return { place, teams };
  const players = teams.flat();
  const missing = teams.length * TEAM_SIZE - players.length;
  const villagers = findVillagers(game, place, players[0]!, missing);
  if (villagers.length < missing) return undefined;
  return { place, teams: teams.map((team) => [...team, ...villagers.splice(0, TEAM_SIZE - team.length)]) };
};

/** Everybody leaves the match queue and enters the fight. */
export const startMatch = (game: Game, match: Match): void => {
  for (const player of match.teams.flat()) endWaiting(game, player);
  startPartyFight(game, match);
};

/** Brings those together who wait for a match. */
const arrangeMatches = (game: Game): void => {
  keepCompany(game);
  while (true) {
    const pairing = nextPairing(waitingGroups(game), game.clock.now());
    if (!pairing) break;
    const players = pairing.teams.flat().filter((player) => !villagerOf(game, player));
    askWhetherReady(game, { players, place: pairing.place }, (allAreReady) => {
      if (!allAreReady) return false;
      // Villagers come last, or two matches could wait for the same one.
      const match = withVillagers(game, pairing);
      if (match) startMatch(game, match);
      // They would be asked again at once.
      else for (const player of players) queueAnew(game, player, pairing.place);
      return match !== undefined;
    });
  }
  game.standings.stopLooking();
  const [longest] = waitingGroups(game).toSorted((one, other) => one.since - other.since);
  if (longest) game.standings.stopLooking = game.clock.at(longest.since + PATIENCE, () => lookAgain(game));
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
