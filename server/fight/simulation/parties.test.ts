import { expect, it, vi } from 'vitest';
import { heroes } from '../../../content/heroes.ts';
import { Chance } from '../../chance.ts';
import { roomCountOf } from '../rooms.ts';
import { adventurerOf, companions, ways } from './builds.ts';
import { type PartyPlayer, partyPlayers, simulateArena, simulateKeeperHelp, simulateParty } from './parties.ts';
import { players } from './players.ts';
import { simulateRun } from './runs.ts';
import { mean, times } from './show.ts';

/** Many fights take a while on a busy machine. */
vi.setConfig({ testTimeout: 60_000 });

const FIGHTS = 10;

it.each([3, 8])('a party on floor %i wins with sense, and seldom without', (floor) => {
  const party = companions.map((way) => adventurerOf(way, 10 * floor - 5, { floor, level: 1 }));
  const won = (player: PartyPlayer) =>
    times(FIGHTS, (seed) => simulateParty({ dungeon: 1, floor: floor - 1 }, party, player, seed)).filter(
      (rooms) => rooms[roomCountOf(floor - 1) - 1]?.won,
    ).length;
  expect(won(partyPlayers.sensible)).toBeGreaterThan(FIGHTS * 0.5);
  expect(won(partyPlayers.careless)).toBeLessThan(won(partyPlayers.sensible));
});

it('help brings down a Dungeon Keeper who is too much for one', () => {
  const place = { dungeon: 1, floor: 2 };
  const hero = adventurerOf(ways.Druid, 25, { floor: 3, level: 1 });
  const helper = adventurerOf(ways.Berserker, 45, { floor: 5, level: 1 });
  const won = (rooms: { won: boolean; keeper: boolean }[]) =>
    mean(rooms.filter(({ keeper }) => keeper).map((room) => (room.won ? 1 : 0)));
  const alone = won(times(FIGHTS * 2, (seed) => simulateRun(place, hero, players.sensible, seed)).flat());
  const together = times(FIGHTS, (seed) => simulateKeeperHelp(place, [hero, helper], partyPlayers.sensible, seed));
  expect(won(together.flat())).toBeGreaterThan(alone + 0.2);
});

it('no arena hero wins or loses nearly every fight', () => {
  const chance = new Chance(1);
  const team = () => times(3, () => chance.whole(1, heroes.length));
  const wins = heroes.map(() => [] as number[]);
  for (let seed = 0; seed < 120; seed++) {
    const teams = [team(), team()];
    const { winner } = simulateArena(teams, seed);
    for (const [side, heroesOf] of teams.entries()) {
      for (const hero of heroesOf) wins[hero - 1]!.push(side === winner ? 1 : 0);
    }
  }
  for (const [place, results] of wins.entries()) {
    expect(mean(results), heroes[place]!.name).toBeGreaterThan(0.2);
    expect(mean(results), heroes[place]!.name).toBeLessThan(0.8);
  }
});
