/*
 * Prints balance tables for fights with more than one adventurer: parties of three, a Dungeon
 * Keeper faced with a helper, Grand Dungeon descents and arena fights. The dungeon tables split
 * the requested runs over their cells, build adventurers for a level and gear, simulate them with
 * seeds counted from 0, and join shares and averages into cells of fixed width. Solo runs are
 * played beside them for comparison. Floors are counted from 1 in the tables but from 0 in the
 * places handed to the simulations, hence the many `floor - 1`. Results go to the console only,
 * and nothing is kept between calls.
 */
import { heroes } from '../../../content/heroes.ts';
import { mean } from '../../../rules/lists.ts';
import { Chance } from '../../chance.ts';
import { rewards } from '../balanceTable.ts';
import { adventurerOf, companions, ways } from '../builds.ts';
import { newFighter, type PlayerFighter } from '../party/partyFight.ts';
import { roomCountOf } from '../rooms.ts';
import { turnLength } from '../turnLength.ts';
import {
  heroFighter,
  type PartyRoomReport,
  partyPlayers,
  simulateArena,
  simulateDescent,
  simulateKeeperHelp,
  simulateParty,
} from './parties.ts';
import { players } from './players.ts';
import { simulateRun } from './runs.ts';
import { average, floors, levelOn, share, stages, times } from './show.ts';

/** One of each base path. */
const partyOf = (level: number, gear: { floor: number; level: number }) =>
  companions.map((way) => adventurerOf(way, level, gear));

/**
 * Seconds of thinking for each turn. The time that `simulateRun` measures leaves thinking out, so
 * `perMinute` has to add it.
 */
const SECONDS_TO_CHOOSE = { alone: 4, together: 8 };

/** How many monsters a minute brings whose worth of experience somebody gets. */
const perMinute = (rooms: readonly { won: boolean; turns: number; time: number }[], each: number, bonus: number) => {
  // `each` also tells the two cases apart: more than 1 means a party, which takes longer to agree
  // on a turn.
  const thinking = each > 1 ? SECONDS_TO_CHOOSE.together : SECONDS_TO_CHOOSE.alone;
  // `time` is in milliseconds, thinking in seconds. A room of 10 turns that play for 30,000 ms
  // lasts 0.5 + 40 / 60, about 1.17 minutes alone, and 0.5 + 80 / 60, about 1.83 together.
  const minutes = rooms.reduce((sum, { turns, time }) => sum + time / 60_000 + (turns * thinking) / 60, 0);
  // Lost rooms bring nothing, but their minutes still count.
  return (rooms.filter(({ won }) => won).length * each + bonus) / minutes;
};

/** Three adventurers of the floor's level. */
export const showParties = (runs: number): void => {
  // Rounded up, so that even a small number of runs leaves at least one for each cell.
  const runsEach = Math.ceil(runs / (floors.length * stages.length * Object.keys(partyPlayers).length));
  console.log(`\nParties of three, ${runsEach} each. Won: the first room, all before the boss, the boss, the Keeper.`);
  console.log(
    'Turns: ordinary rooms, Keeper. Seconds that a turn plays. What a minute teaches, against going alone.\n',
  );
  // Seven figures of 5 characters and a factor such as ` x1.5` make 40, so 42 leaves a gap between
  // columns.
  const names = Object.keys(partyPlayers).map((name) => name.padEnd(42));
  console.log(`${'Floor, level'.padEnd(18)}${names.join('')}`);
  for (const floor of floors) {
    const rooms = roomCountOf(floor - 1);
    for (const stage of stages) {
      const own = levelOn(floor, stage);
      const party = partyOf(own, stage.gear(floor));
      // The yardstick for all kinds of players in this row, hence outside their loop. Each of the
      // three goes alone for a third of the runs, and only rooms before the boss count. Without
      // `measure`, the time of these rooms would stay 0 and `perMinute` would see nothing but
      // thinking.
      const alone = party.flatMap((hero) =>
        times(Math.ceil(runsEach / 3), (seed) =>
          simulateRun({ dungeon: 1, floor: floor - 1 }, hero, players.usual, seed, { measure: turnLength }).slice(
            0,
            rooms - 1,
          ),
        ).flat(),
      );
      const cells = Object.values(partyPlayers).map((player) => {
        // Even seeds go to dungeon 1, odd ones to dungeon 2.
        const reports = times(runsEach, (seed) =>
          simulateParty({ dungeon: 1 + (seed % 2), floor: floor - 1 }, party, player, seed),
        );
        // Counts the runs that won this room, counted from 1. A run that ended earlier has no
        // report there and counts as not won.
        const reaching = (room: number) => reports.filter((run) => run[room - 1]?.won).length;
        const keepers = reports.flat().filter(({ keeper }) => keeper);
        const ordinary = reports.flatMap((run) => run.slice(0, rooms - 1));
        // Each room won counts twice for a party and once for somebody alone. Every boss beaten
        // adds `partyFloor` on top.
        const faster = perMinute(ordinary, 2, reaching(rooms) * rewards.partyFloor) / perMinute(alone, 1, 0);
        // The first three shares are parts of all runs, the fourth only of the Keepers that were
        // met.
        return [
          share(reaching(1), runsEach),
          share(reaching(rooms - 1), runsEach),
          share(reaching(rooms), runsEach),
          share(keepers.filter(({ won }) => won).length, keepers.length),
          average(ordinary.map(({ turns }) => turns)),
          average(keepers.map(({ turns }) => turns)),
          average(ordinary.map(({ time, turns }) => time / turns / 1000)),
          ` x${faster.toFixed(1)}`,
        ]
          .join('')
          .padEnd(42);
      });
      console.log(`${`${floor}  ${stage.name} ${own}`.padEnd(18)}${cells.join('')}`);
    }
  }
};

const wonOf = (reports: readonly { won: boolean }[]): string =>
  share(reports.filter(({ won }) => won).length, reports.length);

/** An adventurer before a Dungeon Keeper, alone and with somebody who comes from two floors further up. */
export const showKeeperHelp = (runs: number): void => {
  // The 2 stands for the stages that are left once the loop below skips the first one. Both have
  // to change together.
  const fights = Math.ceil(runs / (floors.length * 2 * Object.keys(ways).length));
  console.log(`\nDungeon Keepers, ${fights} fights each. Won alone, won with help, turns with help.\n`);
  const names = Object.keys(ways).map((path) => path.padEnd(17));
  console.log(`${'Floor, level'.padEnd(18)}${names.join('')}`);
  for (const floor of floors) {
    // Odd floors are fought in dungeon 1, even ones in dungeon 2: floor 3 becomes dungeon 1, floor
    // 2.
    const place = { dungeon: floor % 2 === 1 ? 1 : 2, floor: floor - 1 };
    for (const stage of stages.slice(1)) {
      const own = levelOn(floor, stage);
      // The limits hold the helper to level 100 and gear of floor 10. On floor 8 the highest own
      // level is 79, which gives a helper of level 99 with gear of floor 10, so a longer list of
      // floors would run into them.
      const helper = adventurerOf(ways.Berserker, Math.min(100, own + 20), {
        floor: Math.min(10, floor + 2),
        level: 1,
      });
      const cells = Object.values(ways).map((way) => {
        const hero = adventurerOf(way, own, stage.gear(floor));
        // A whole run is played to get to the Keeper. The filter below keeps only his room, so the
        // share is of those who reached him.
        const alone = times(fights, (seed) => simulateRun(place, hero, players.usual, seed)).flat();
        const helped = times(fights, (seed) =>
          simulateKeeperHelp(place, [hero, helper], partyPlayers.sensible, seed),
        ).flat();
        const turns = average(helped.map((report) => report.turns));
        return `${wonOf(alone.filter(({ keeper }) => keeper))}${wonOf(helped)}${turns}`.padEnd(17);
      });
      console.log(`${`${floor}  ${stage.name} ${own}`.padEnd(18)}${cells.join('')}`);
    }
  }
};

const depths = [
  { level: 80, gear: { floor: 8, level: 3 } },
  { level: 90, gear: { floor: 9, level: 2 } },
  { level: 100, gear: { floor: 10, level: 3 } },
];

export const showGrandDungeon = (runs: number): void => {
  const runsEach = Math.ceil(runs / (depths.length * 4));
  console.log(`\nGrand Dungeon, ${runsEach} descents each, without a rest. Rooms won, and turns in a room.\n`);
  console.log(`${'Level'.padEnd(18)}${['Party', ...Object.keys(ways)].map((name) => name.padEnd(14)).join('')}`);
  for (const { level, gear } of depths) {
    // Takes reports of parties and of single heroes alike. Rooms are averaged over descents, turns
    // over all rooms: descents with 3 and 5 rooms won show 4.0, but the longer one weighs more in
    // the turns.
    const show = (descents: readonly (readonly { won: boolean; turns: number }[])[]) => {
      const rooms = descents.map((reports) => reports.filter(({ won }) => won).length);
      return `${average(rooms)}${average(descents.flat().map(({ turns }) => turns))}`.padEnd(14);
    };
    const party: PartyRoomReport[][] = times(runsEach, (seed) =>
      simulateDescent(partyOf(level, gear), partyPlayers.sensible, seed),
    );
    const alone = Object.values(ways).map((way) => {
      const hero = adventurerOf(way, level, gear);
      return times(runsEach, (seed) => simulateRun({ dungeon: 1, floor: 100 }, hero, players.usual, seed));
    });
    // The party has to come first, and the others in the order of `ways`, to stand under their
    // headings.
    console.log(`${`${level}`.padEnd(18)}${[party, ...alone].map(show).join('')}`);
  }
};

/** Teams as chance brings them together. Who wins how often. */
const showArenaOf = (name: string, fighters: Record<string, PlayerFighter>, runs: number): void => {
  const names = Object.keys(fighters);
  // A fixed seed, so that the same names and number of fights bring the same teams again.
  const chance = new Chance(1);
  const fights = times(runs, (seed) => {
    // Names are drawn anew for each place, so one can be twice in a team, or on both sides.
    const teams = times(2, () => times(3, () => chance.pick(names)));
    return {
      teams,
      ...simulateArena(
        teams.map((team) => team.map((one) => fighters[one]!)),
        seed,
      ),
    };
  });
  console.log(`\n${name}, ${runs} fights of three against three. Turns:${average(fights.map(({ turns }) => turns))}`);
  console.log(`Won by the first team:${share(fights.filter(({ winner }) => winner === 0).length, runs)}\n`);
  for (const one of names) {
    // One entry for each place that the name filled, 1 if its team won. Twice among the winners
    // and once among the losers gives 1, 1, 0, shown as 67%.
    const sides = fights.flatMap(({ teams, winner }) =>
      teams.flatMap((team, of) => team.filter((other) => other === one).map(() => (of === winner ? 1 : 0))),
    );
    console.log(`${one.padEnd(17)}${share(mean(sides), 1)}`);
  }
};

/** Heroes among themselves, and players' own characters with what the last floor offers. */
export const showArena = (runs: number): void => {
  // Names become keys here, so heroes who shared a name would melt into one.
  const famous = Object.fromEntries(heroes.map(({ number, name }) => [name, heroFighter(number)]));
  showArenaOf('Dragons Arena', famous, runs);
  const own = Object.entries(ways).map(([path, way]) => [
    path,
    newFighter(adventurerOf(way, 100, { floor: 10, level: 1 })),
  ]);
  showArenaOf('Own characters', Object.fromEntries(own), runs);
};
