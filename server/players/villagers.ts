import { catalogues } from '../../content/catalogues.ts';
import { hpFlares, profileFlares, rankingFlares } from '../../content/flares.ts';
import { tints } from '../../content/tints.ts';
import { titles } from '../../content/titles.ts';
import { PathCode } from '../../protocol/catalogues/records.ts';
import { floorsForLevel, LAST_LEVEL } from '../../rules/levels.ts';
import { pointsForLevel } from '../../rules/mastery/points.ts';
import type { Milliseconds } from '../../rules/numbers.ts';
import { randomNumbers } from '../chance.ts';
import type { BasicData } from '../state/character.ts';
import { names } from './names.ts';
import { entriesTo, spendPoints } from './spendPoints.ts';

/** A player whom the server plays. Nothing of it is stored: the seed brings it back. */
export interface Villager {
  player: number;
  basicData: BasicData;
  /** By `MasteryEntry`. */
  masteryData: number[];
  /** What they reach in the arena by the end of a season. `villagerRank` tells how far they are. */
  arena: { points: number; fights: number; wins: number };
  /** Their favourite arena hero, 0 for those who fight themselves. */
  hero: number;
  firstPlayed: Milliseconds;
  /** In percent. */
  collected: { equipment: number; bestiary: number };
  /** The hour in which they like to begin, and for how long they play. */
  habit: { from: number; hours: number };
}

const FIRST_PLAYER = 1001;

const paths = Object.keys(entriesTo) as (keyof typeof entriesTo)[];

/** What somebody may have earned who has come so far. */
const earnedTitles = (level: number, wins: number, { equipment, bestiary }: Villager['collected']): number[] => {
  const done: Partial<Record<(typeof titles)[number]['reason'], number>> = {
    start: 0,
    level,
    keeper: floorsForLevel(level) - 1,
    captures: bestiary / 2,
    pieces: equipment * 2,
    arenaWins: wins,
  };
  return titles
    .filter(({ reason, amount, minLevel }) => amount <= (done[reason] ?? -1) && minLevel <= level)
    .map(({ number }) => number);
};

const makeVillager = (seed: number, number: number, name: string): Villager => {
  const random = randomNumbers(seed, number);
  const whole = (least: number, most: number) => least + Math.floor(random() * (most - least + 1));
  const pick = <T>(choices: readonly T[]): T => choices[whole(0, choices.length - 1)]!;
  const flare = (flares: { number: number; from: string; minLevel: number }[]) =>
    pick(flares.filter(({ from, minLevel }) => from !== 'monsters' && minLevel <= level)).number;

  // Many begin, and few stay to the end.
  const level = Math.min(100, 1 + Math.floor(104 * random() ** 1.4));
  const path = pick(paths);
  const masteryData = spendPoints(pointsForLevel(level), entriesTo[path]);
  const [base] = entriesTo[path];
  const wearsFinal = level >= 70;
  const skins = catalogues.skins.flatMap((skin, of) =>
    skin.path === PathCode[wearsFinal ? path : base] && (skin.free || level > 20) ? [of] : [],
  );
  // Two affinities share all points.
  const strong = whole(0, 3);
  masteryData[strong] = Math.min(100, pointsForLevel(level));
  masteryData[(strong + 1) % 4] = pointsForLevel(level) - masteryData[strong]!;

  const fights = level < 20 ? 0 : whole(0, level * 3);
  const tier = fights < 10 ? 0 : whole(0, Math.min(5, floorsForLevel(level) - 2));
  const tierPoints = whole(0, 99);
  const wins = Math.floor(fights * (0.3 + 0.4 * random()));
  const collected = { equipment: Math.ceil(level * (0.6 + 0.4 * random())), bestiary: Math.ceil(level * random()) };
  return {
    player: FIRST_PLAYER + number,
    basicData: {
      level,
      levelProgress: whole(0, 99),
      coins: 0,
      skin: pick(skins),
      colour: 0xff000000 + pick(Object.values(tints)),
      name,
      title: pick(earnedTitles(level, wins, collected).slice(-4)),
      hpFlare: flare(hpFlares),
      profileFlare: flare(profileFlares),
      rankingFlare: flare(rankingFlares),
      communityBadge: random() < 0.2,
    },
    masteryData,
    arena: { points: fights === 0 ? 0 : tier * 100 + tierPoints - whole(0, 30), fights, wins },
    hero: level >= LAST_LEVEL ? 0 : 1 + ((FIRST_PLAYER + number) % (catalogues.heroes.length - 1)),
    firstPlayed: Date.UTC(whole(2022, 2025), whole(0, 11)),
    collected,
    habit: { from: whole(0, 23), hours: whole(2, 14) },
  };
};

/** One of them by player id. */
export const villagerAmong = (villagers: readonly Villager[], player: number): Villager | undefined =>
  villagers[player - FIRST_PLAYER];

/** Some three hundred: each name once as it is, and once with the digits that a guest's name has. */
export const makeVillagers = (seed: number): Villager[] => {
  const random = randomNumbers(seed);
  const guests = names.map((name) => `${name.slice(0, 11)}${1000 + Math.floor(random() * 9000)}`);
  return [...names, ...guests].map((name, number) => makeVillager(seed, number, name));
};
