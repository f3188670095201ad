/*
 * Guards the balance with a few seeded simulations. The first test compares ways of playing on the
 * first floor, the second weighs the weapons of each floor by expected blows without playing a
 * fight, and the third checks that a seed settles a run completely. Thresholds are wide because
 * the samples are small.
 */
import { expect, it } from 'vitest';
import { catalogues } from '../../../content/catalogues.ts';
import { monsters } from '../../../content/monsters.ts';
import { EquipmentSource, SlotKind } from '../../../protocol/catalogues/records.ts';
import { mean } from '../../../rules/lists.ts';
import { adventurerOf, type PathName, ways } from '../builds.ts';
import { adventurer, type Combatant, healthy, monster } from '../combatant.ts';
import { expectedBlow } from '../fight.ts';
import { type Player, players } from './players.ts';
import { simulateRun } from './runs.ts';
import { floors, times } from './show.ts';

/**
 * What a careless change would break. `npm run balance` tells the figures; these few runs leave room for luck, so that
 * only a change that matters fails.
 */
/** One for each path to begin with: up to the fourth floor, there are no others. */
const newcomers: PathName[] = ['Ranger', 'Berserker', 'Druid'];
const nothing = { floor: 0, level: 0 };

it('the first floor teaches the timing of counters, and is more than newcomers can do', () => {
  // Plays 40 seeds for each of the three paths, 120 runs in all, and gives the part that won rooms
  // 1, 3 and 4. Every player gets the same seeds.
  const past = (player: Player) => {
    const runs = newcomers.flatMap((path) => {
      const hero = adventurerOf(ways[path], 1, nothing);
      return times(40, (seed) => simulateRun({ dungeon: 1 + (seed % 2), floor: 0 }, hero, player, seed));
    });
    // A run that ended before a room has no report for it, which counts as 0.
    return [1, 3, 4].map((room) => mean(runs.map((rooms) => (rooms[room - 1]?.won ? 1 : 0))));
  };
  const [first, timed, floor] = past(players.foresees) as [number, number, number];
  // Index 1 is the third room, the one in which the ways to counter are compared.
  const [blind, never] = [players.blind, players.eager].map((player) => past(player)[1]!) as [number, number];
  expect(first).toBeGreaterThan(0.9);
  // The margins are parts of all runs: if `blind` wins 0.4, `timed` has to be above 0.53.
  expect(timed).toBeGreaterThan(blind + 0.13);
  expect(blind).toBeGreaterThan(never + 0.05);
  expect(floor).toBeLessThan(0.1);
});

it('each floor offers a weapon that its bosses don’t shrug off', () => {
  // The best blow that any skill promises, with both unhurt and no turn played.
  const blowOf = (hero: Combatant, boss: Combatant) => {
    const fight = { fighters: [healthy(hero), healthy(boss)], combatants: [hero, boss], turns: 0 };
    return Math.max(...hero.skills.map((skill) => expectedBlow(fight, 0, 1, skill)));
  };
  for (const floor of floors) {
    const bosses = monsters.filter(({ floor: home, rank }) => home === floor && rank === 'boss');
    // The index in the catalogue is the item's number, so it is kept instead of the piece.
    const weapons = catalogues.equipment.flatMap((piece, item) =>
      piece.floor === floor &&
      piece.slotKind === SlotKind.weapon &&
      [EquipmentSource.craft, EquipmentSource.monsters].some((source) => source === piece.source)
        ? [item]
        : [],
    );
    for (const path of newcomers) {
      const sources = adventurerOf(ways[path], 10 * floor - 5, nothing);
      // Slot kinds count from 1, the equipment set from 0. Only the weapon differs between two
      // calls.
      const armed = (item: number) =>
        adventurer({ ...sources, equipmentSet: sources.equipmentSet!.with(SlotKind.weapon - 1, { item, level: 0 }) });
      for (const { number, level, name } of bosses) {
        // Each blow is measured against the one with item 0. A floor without weapons fails too, as
        // the maximum of nothing is -Infinity.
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
  // `careless` draws every choice from chance, so any randomness outside the seed would soon show.
  const run = () => simulateRun({ dungeon: 2, floor: 4 }, hero, players.careless, 5);
  expect(run()).toEqual(run());
});
