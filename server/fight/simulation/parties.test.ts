/*
 * Simulates party, Keeper and arena fights with fixed seeds and checks how often they are won. The
 * fights are few, so the limits are wide; even a change in the order of random draws can move the
 * figures.
 */
import { expect, it } from 'vitest';
import { heroes } from '../../../content/heroes.ts';
import { mean } from '../../../rules/lists.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { Chance } from '../../chance.ts';
import { adventurerOf, companions, ways } from '../builds.ts';
import { roomCountOf } from '../rooms.ts';
import {
  heroFighter,
  type PartyPlayer,
  partyPlayers,
  simulateArena,
  simulateKeeperHelp,
  simulateParty,
} from './parties.ts';
import { floors, times } from './show.ts';

const FIGHTS = 6;

it('a party wins with sense, and seldom without', () => {
  const floor = 3;
  // Floors count from 1 here and from 0 in a place: this is level 25 with equipment of floor 3, on
  // floor index 2.
  const party = companions.map((way) => adventurerOf(way, 10 * floor - 5, { floor, level: 1 }));
  const won = (player: PartyPlayer) =>
    times(FIGHTS, (seed) => simulateParty({ dungeon: 1, floor: floor - 1 }, party, player, seed)).filter(
      (rooms) => rooms[roomCountOf(floor - 1) - 1]?.won,
    ).length;
  expect(won(partyPlayers.sensible)).toBeGreaterThan(FIGHTS * 0.5);
  expect(won(partyPlayers.careless)).toBeLessThan(won(partyPlayers.sensible));
});

it('whoever has mastered a floor has a chance against its Keeper, and a better one with help', () => {
  // For floor 3 that is level 45 with equipment of floor 5.
  const helper = (floor: number) => adventurerOf(ways.Berserker, 10 * floor + 15, { floor: floor + 2, level: 1 });
  const won = { alone: [] as number[], helped: [] as number[] };
  for (const floor of floors) {
    const place = { dungeon: floor % 2 === 1 ? 1 : 2, floor: floor - 1 };
    // Seeds 0 to 3 serve both with and without the helper; the Keeper's room is the first report.
    const against = (heroes: StatSources[]) =>
      times(4, (seed) => simulateKeeperHelp(place, heroes, partyPlayers.sensible, seed)[0]!.won);
    for (const way of companions) {
      const hero = adventurerOf(way, 10 * floor - 1, { floor, level: 3 });
      won.alone.push(...against([hero]).map(Number));
      won.helped.push(...against([hero, helper(floor)]).map(Number));
    }
  }
  expect(mean(won.alone)).toBeGreaterThan(0.25);
  expect(mean(won.helped)).toBeGreaterThan(mean(won.alone) + 0.1);
});

it('no arena hero wins or loses nearly every fight', () => {
  const chance = new Chance(1);
  // Drawn independently, so a hero can be in a team twice or on both sides; each appearance counts
  // as a result.
  const team = () => times(3, () => chance.whole(1, heroes.length));
  const wins = heroes.map(() => [] as number[]);
  for (let seed = 0; seed < 120; seed++) {
    const teams = [team(), team()];
    const { winner } = simulateArena(
      teams.map((heroesOf) => heroesOf.map(heroFighter)),
      seed,
    );
    for (const [side, heroesOf] of teams.entries()) {
      // Heroes are numbered from 1, the lists from 0. The 120 fights give 720 results among all
      // heroes.
      for (const hero of heroesOf) wins[hero - 1]!.push(side === winner ? 1 : 0);
    }
  }
  for (const [place, results] of wins.entries()) {
    expect(mean(results), heroes[place]!.name).toBeGreaterThan(0.15);
    expect(mean(results), heroes[place]!.name).toBeLessThan(0.85);
  }
});
