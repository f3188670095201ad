import { LAST_LEVEL } from '../../rules/levels.ts';

/** What a monster of a level teaches. Those of lower floors soon have little to tell. */
export const experienceFrom = (level: number): number => Math.round(8 + 2 * level + 0.1 * level ** 2);

/** How many monsters of one's own level it takes to the next one. */
const monstersPerLevel = (level: number): number => 0.7 + 0.25 * level ** 1.2;

/** The very first victory brings a level, and with it a point to spend. */
const experienceToNext = (level: number): number =>
  level === 1 ? experienceFrom(1) : Math.round(monstersPerLevel(level) * experienceFrom(level + 3));

export interface Progress {
  level: number;
  /** Since the level was reached. */
  experience: number;
}

export const progressAfter = ({ level, experience }: Progress, gained: number): Progress => {
  let reached = level;
  let left = experience + gained;
  while (reached < LAST_LEVEL && left >= experienceToNext(reached)) {
    left -= experienceToNext(reached);
    reached++;
  }
  return reached < LAST_LEVEL ? { level: reached, experience: left } : { level: LAST_LEVEL, experience: 0 };
};

/** On the way to the next level. */
export const progressPercent = ({ level, experience }: Progress): number =>
  level >= LAST_LEVEL ? 0 : Math.floor((100 * experience) / experienceToNext(level));
