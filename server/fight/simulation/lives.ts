import { floorLevelGates } from '../../../rules/dungeons.ts';
import type { FloorIndex } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { type PathName, ways } from '../builds.ts';
import { roomCountOf } from '../rooms.ts';
import { dungeonsOf } from './builtDungeons.ts';
import { type CareerRun, careerOf } from './careers.ts';
import { type Player, players } from './players.ts';
import { simulateRun } from './runs.ts';
import { times } from './show.ts';

/** Somebody on a floor: in the middle of its ten levels, then with what they had when it opened, and once they are through. */
type Stage = 'settled' | 'old' | 'synced';

interface Trial {
  stage: Stage;
  player: Player;
  /** The dungeon that a player has built there. */
  built?: 'hardest' | 'easiest';
}

/** What else the same adventurers could do. */
const trials = {
  usual: { stage: 'settled', player: players.usual },
  'foresees blows': { stage: 'settled', player: players.foresees },
  'always counters': { stage: 'settled', player: players.blind },
  'never counters': { stage: 'settled', player: players.eager },
  careless: { stage: 'settled', player: players.careless },
  'old equipment': { stage: 'old', player: players.usual },
  'easiest built': { stage: 'synced', player: players.usual, built: 'easiest' },
  'hardest built': { stage: 'synced', player: players.usual, built: 'hardest' },
  'the same, careless': { stage: 'synced', player: players.careless, built: 'hardest' },
} satisfies Record<string, Trial>;

export type TrialName = keyof typeof trials;
export const trialNames = Object.keys(trials) as TrialName[];

const SETTLED = 5;

const stagesOn = (floor: FloorIndex, runs: readonly CareerRun[]): Record<Stage, StatSources> => {
  const heroes = runs.filter(({ newest }) => newest === floor).map(({ hero }) => hero);
  const settled = heroes.find(({ level }) => level >= floorLevelGates[floor]! + SETTLED) ?? heroes.at(-1)!;
  const after = runs.find(({ newest }) => newest > floor)?.hero ?? heroes.at(-1)!;
  return {
    settled,
    old: { ...settled, equipmentSet: heroes[0]!.equipmentSet! },
    // Players' dungeons bring everybody to the level at which the next floor opens.
    synced: { ...after, levelSync: floor + 1 },
  };
};

/** The part of some runs on a floor that a trial wins, for somebody with such a career. */
export const tryOut = (
  name: TrialName,
  floor: FloorIndex,
  runs: readonly CareerRun[],
  tries: number,
  firstSeed = 0,
): number => {
  const { stage, player, built }: Trial = trials[name];
  const hero = stagesOn(floor, runs)[stage];
  const reports = times(tries, (at) => {
    const seed = firstSeed + at;
    const place = { dungeon: 1 + (seed % 2), floor };
    return simulateRun(place, hero, player, seed, built && { built: dungeonsOf(floor)[built] });
  });
  return reports.filter((rooms) => rooms[roomCountOf(floor) - 1]?.won).length / tries;
};

export interface Life {
  path: PathName;
  runs: CareerRun[];
  /** What each trial wins, by `FloorIndex`. */
  trials: Record<TrialName, number>[];
}

export interface LifeWish {
  path: PathName;
  seed: number;
  lastLevel: number;
  /** Runs of each trial. */
  tries: number;
}

export const lifeOf = ({ path, seed, lastLevel, tries }: LifeWish): Life => {
  const runs = careerOf(ways[path], seed, lastLevel);
  const floors = [...new Set(runs.map(({ newest }) => newest))].filter((floor) => floor in floorLevelGates);
  const tried = floors.map((floor) =>
    Object.fromEntries(trialNames.map((name) => [name, tryOut(name, floor, runs, tries, seed * tries)])),
  );
  return { path, runs, trials: tried as Life['trials'] };
};
