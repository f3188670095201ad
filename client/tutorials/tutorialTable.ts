/*
 * Joins the tables into one, picks from it what fits a place, screen and level, and tells whether
 * a tutorial is due.
 */
import type { TutorialSpot } from '../app/places.ts';
import { currentLevel } from '../store/derived.ts';
import { fightTutorials } from './table/fights.ts';
import { growthTutorials } from './table/growth.ts';
import { monsterTutorials } from './table/monsters.ts';
import { placeTutorials } from './table/places.ts';
import { portalTutorials } from './table/portals.ts';
import { villageTutorials } from './table/village.ts';
import type { Due, Tutorial } from './tutorial.ts';

/**
 * Numbers must be unique across all tables, since what was heard is remembered by number alone.
 */
export const tutorialTable: readonly Tutorial[] = [
  ...villageTutorials,
  ...fightTutorials,
  ...growthTutorials,
  ...portalTutorials,
  ...monsterTutorials,
  ...placeTutorials,
];

/** Those that a character of that level may hear at a place, in their order. */
export const tutorialsForPlace = ({ place, screen }: TutorialSpot, level: number): Tutorial[] =>
  tutorialTable
    .filter((tutorial) => tutorial.place === place && (tutorial.screen ?? 0) === screen && tutorial.minLevel <= level)
    .sort((one, other) => one.order - other.order);

/**
 * With `offerUpToLevel` 5, `due` isn't even asked through level 5. The default 0 lies below level
 * 1, and without `due` it is time at once.
 */
export const tutorialAvailability = ({ offerUpToLevel = 0, due }: Tutorial): Due =>
  offerUpToLevel >= currentLevel() || (due?.() ?? true);
