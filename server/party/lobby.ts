import { TEAM_SIZE } from '../../protocol/messages/partyFight.ts';
import { fightModeAt } from '../../rules/party.ts';
import { isFighting } from '../fight/party/runningFights.ts';
import { type Match, startPartyFight } from '../fight/party/startPartyFight.ts';
import type { Game } from '../game.ts';
import { villagerOf } from '../players/players.ts';
import { type Group, nextPairing, PATIENCE, type Pairing } from './matchmaking.ts';
import { partyOf } from './members.ts';
import { queueUp } from './queues.ts';
import { askWhetherReady } from './readyCheck.ts';
import { findVillagers, keepCompany } from './villageCompany.ts';

/** Nobody waits for an answer, and no fight goes on. */
export const isFree = (game: Game, player: number): boolean =>
  !game.standings.of(player).check && !isFighting(game, player);

/** The places where a whole party is queued. */
const groupsOf = (game: Game, players: readonly number[]): Group[] => {
  const [first, ...others] = players.map((player) => game.standings.of(player).queues);
  return first!.flatMap(({ place, since }) => {
    const same = others.map((queues) => queues.find((queue) => queue.place === place));
    return same.includes(undefined)
      ? []
      : [{ players, place, since: Math.max(since, ...same.map((queue) => queue!.since)) }];
  });
};

/** Everybody who waits, each party once. */
const waitingGroups = (game: Game): Group[] =>
  game.standings.all().flatMap(([player]) => {
    const party = partyOf(game, player);
    const speaker = Math.min(...party.filter((member) => !villagerOf(game, member)));
    return player === speaker && party.every((member) => isFree(game, member)) ? groupsOf(game, party) : [];
  });

const withVillagers = (game: Game, { place, teams, takesVillagers }: Pairing): Match => {
  if (!takesVillagers) return { place, teams };
  const [asker] = teams.flat();
  const villagers = findVillagers(game, place, asker!, teams.length * TEAM_SIZE - teams.flat().length);
  return { place, teams: teams.map((team) => [...team, ...villagers.splice(0, TEAM_SIZE - team.length)]) };
};

/** Everybody leaves the match queue and enters the fight. */
export const startMatch = (game: Game, match: Match): void => {
  for (const player of match.teams.flat()) {
    const standing = game.standings.of(player);
    standing.lastQueues = standing.queues.map(({ place }) => place);
    queueUp(game, player, { places: [], helpFloors: standing.helpQueues });
  }
  startPartyFight(game, match);
};

/** Brings those together who wait for a match. Called whenever a party or a queue has changed. */
export const arrangeMatches = (game: Game): void => {
  const again = () => arrangeMatches(game);
  keepCompany(game, again);
  while (true) {
    const pairing = nextPairing(waitingGroups(game), game.clock.now());
    if (!pairing) break;
    const players = pairing.teams.flat().filter((player) => !villagerOf(game, player));
    askWhetherReady(game, { players, mode: fightModeAt(pairing.place) }, (allAreReady) => {
      // Villagers come last, or two matches could wait for the same one.
      if (allAreReady) startMatch(game, withVillagers(game, pairing));
      again();
    });
  }
  game.standings.stopLooking();
  const [longest] = waitingGroups(game).toSorted((one, other) => one.since - other.since);
  if (longest) game.standings.stopLooking = game.clock.at(longest.since + PATIENCE, again);
};
