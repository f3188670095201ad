/*
 * Decides which badge an area shows, from the player's data and the server's time. A table holds
 * one check for each area that can have a badge, and `areaBadge` runs it on demand; areas without
 * a check have none.
 */
import { MEMORY_LEVEL } from '../../rules/levels.ts';
import { TIME_OUT } from '../../rules/maker/sets.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel, masteryPointsLeft } from '../store/derived.ts';
import { isShopWorthAVisit } from './reminders.ts';

/** `urgent` flashes. */
type Badge = 'urgent' | 'waiting' | 'new';

const BEGINNERS_END = 10;
/** Of the heroes, the arena tells by itself. */
const HEROES = 1;

/**
 * Nothing is worn in any set, though there is at least one piece with a level above 0 to put on.
 */
const isUndressed = (): boolean =>
  dataStore.read('dungEquipSet').every((set) => set.every(({ item }) => item === 0)) &&
  dataStore.read('equipData').some(({ shownLevel }) => shownLevel > 0);

const characterBadge = (): Badge | undefined => {
  // This comes before the news, so `urgent` hides `new`. Level 9 is the last at which it can show.
  if (currentLevel() < BEGINNERS_END && isUndressed()) return 'urgent';
  const hasNews = dataStore.read('newUnlockables').some((numbers, kind) => kind !== HEROES && numbers.length > 0);
  return hasNews ? 'new' : undefined;
};

/**
 * The check runs at each call, not when the table is built, so an observer that asks for the badge
 * tracks what the check reads.
 */
const badgeIf = (look: Badge, isDue: () => boolean) => (): Badge | undefined => (isDue() ? look : undefined);

/** By `MapArea`. */
const badges: Record<number, (() => Badge | undefined) | undefined> = {
  [MapAreas.character]: characterBadge,
  [MapAreas.armory]: badgeIf(
    'waiting',
    () => dataStore.read('minigameFree').attempts > 0 && currentLevel() >= MEMORY_LEVEL,
  ),
  [MapAreas.mastery]: badgeIf('waiting', () => {
    const { pathPoints, affinityPoints } = masteryPointsLeft();
    return pathPoints + affinityPoints > 0;
  }),
  [MapAreas.pmdMaker]: badgeIf('waiting', () => {
    const { at } = dataStore.read('pmdMaker').published;
    // Without the first condition, an `at` of 0 would count as a time long past.
    return at > 0 && serverNow() - at > TIME_OUT;
  }),
  [MapAreas.shop]: badgeIf('new', isShopWorthAVisit),
};

/** Whether something waits for the player in an area. */
export const areaBadge = (area: MapArea): Badge | undefined => badges[area]?.();
