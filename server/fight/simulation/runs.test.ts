import { expect, it, vi } from 'vitest';
import { catalogues } from '../../../content/catalogues.ts';
import { monsters } from '../../../content/monsters.ts';
import { EquipmentSource, SlotKind } from '../../../protocol/catalogues/records.ts';
import { adventurer, type Combatant, healthy, monster } from '../combatant.ts';
import { expectedBlow } from '../fight.ts';
import { keeperOf } from '../rooms.ts';
import { adventurerOf, type PathName, ways } from './builds.ts';
import { type Player, players } from './players.ts';
import { simulateRun } from './runs.ts';
import { floors, mean, times } from './show.ts';
import { ordinaryRooms, runsOn, situations, wonShare } from './situations.ts';

/** Many fights take a while on a busy machine. */
vi.setConfig({ testTimeout: 60_000 });

const paths = Object.keys(ways) as PathName[];
/** One for each path to begin with. */
const newcomers: PathName[] = ['Ranger', 'Berserker', 'Druid'];
const nothing = { floor: 0, level: 0 };

/** How many newcomers come past that many rooms. */
const past = (rooms: number, path: PathName, player: Player, runs = 20) => {
  const hero = adventurerOf(ways[path], 1, nothing);
  const reports = times(runs, (seed) => simulateRun({ dungeon: 1 + (seed % 2), floor: 0 }, hero, player, seed));
  return reports.filter((run) => run.filter(({ won }) => won).length >= rooms).length / runs;
};

it('the first floor teaches the timing of counters', () => {
  const reached = (player: Player) => mean(newcomers.map((path) => past(3, path, player)));
  const [timed, blind, never] = [players.sensible, players.blind, players.eager].map(reached) as [
    number,
    number,
    number,
  ];
  expect(timed).toBeGreaterThan(blind + 0.1);
  expect(blind).toBeGreaterThan(never + 0.1);
});

it.each(newcomers)('a newcomer on the way to a %s wins the first room with sense and never the floor', (path) => {
  expect(past(1, path, players.sensible)).toBeGreaterThan(0.9);
  expect(past(4, path, players.sensible)).toBeLessThan(0.1);
});

it('each path has its chance on a new floor, and none is sure of it', () => {
  for (const floor of [3, 8]) {
    const won = paths.map((path) => wonShare(floor, runsOn(floor, path, situations.good, 10)));
    expect(mean(won), `floor ${floor}`).toBeGreaterThan(0.55);
    expect(mean(won), `floor ${floor}`).toBeLessThan(0.9);
    expect(Math.min(...won), `floor ${floor}`).toBeGreaterThan(0.15);
  }
});

it('counters and new equipment matter, and rooms end before Frenzy', () => {
  const floor = 5;
  const runs = (situation: keyof typeof situations) =>
    paths.map((path) => runsOn(floor, path, situations[situation], 8));
  const played = runs('good');
  const won = (of: ReturnType<typeof runs>) => mean(of.map((reports) => wonShare(floor, reports)));
  expect(won(runs('never counters'))).toBeLessThan(won(played) - 0.1);
  expect(won(runs('old equipment'))).toBeLessThan(won(played) - 0.05);
  const rooms = played.flatMap((reports) => ordinaryRooms(floor, reports));
  expect(rooms.filter(({ turns }) => turns < 9).length / rooms.length).toBeGreaterThan(0.9);
});

it.each(floors)('whoever has mastered floor %i can beat its Keeper', (floor) => {
  const [dungeon] = [1, 2].filter((number) => keeperOf({ dungeon: number, floor: floor - 1 }));
  const fights = paths.flatMap((path) => {
    const hero = adventurerOf(ways[path], 10 * floor - 1, { floor, level: 3 });
    return times(3, (seed) => simulateRun({ dungeon: dungeon!, floor: floor - 1 }, hero, players.sensible, seed));
  });
  const keepers = fights.flat().filter(({ keeper }) => keeper);
  expect(mean(keepers.map(({ won }) => (won ? 1 : 0)))).toBeGreaterThan(0.25);
});

it('each floor offers a weapon that its bosses don’t shrug off', () => {
  const blowOf = (hero: Combatant, boss: Combatant) => {
    const fight = { fighters: [healthy(hero), healthy(boss)], combatants: [hero, boss], turns: 0 };
    return Math.max(...hero.skills.map((skill) => expectedBlow(fight, 0, 1, skill)));
  };
  for (const floor of floors) {
    const bosses = monsters.filter(({ floor: home, rank }) => home === floor && rank === 'boss');
    const weapons = catalogues.equipment.flatMap((piece, item) =>
      piece.floor === floor &&
      piece.slotKind === SlotKind.weapon &&
      [EquipmentSource.craft, EquipmentSource.monsters].some((source) => source === piece.source)
        ? [item]
        : [],
    );
    for (const path of newcomers) {
      const sources = adventurerOf(ways[path], 10 * floor - 5, nothing);
      const armed = (item: number) =>
        adventurer({ ...sources, equipmentSet: sources.equipmentSet!.with(SlotKind.weapon - 1, { item, level: 0 }) });
      for (const { number, level, name } of bosses) {
        const gains = weapons.map(
          (item) => blowOf(armed(item), monster(number, level)) / blowOf(armed(0), monster(number, level)),
        );
        expect(Math.max(...gains), `${path} against ${name}`).toBeGreaterThanOrEqual(1);
      }
    }
  }
});

it('the same seed brings the same run', () => {
  const hero = adventurerOf(ways.Druid, 44, { floor: 1, level: 3 });
  const run = () => simulateRun({ dungeon: 2, floor: 4 }, hero, players.careless, 5);
  expect(run()).toEqual(run());
});
