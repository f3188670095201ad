/*
 * Takes the player through the notices that a new level calls for, waiting for each before the
 * next begins. One level can meet several conditions, which are checked in a fixed order: 100 is a
 * multiple of 20 and of 25 and the last level too, so flares, review and the Level 100 notice
 * follow the general one. Stored values are fetched anew along the way, partly behind an open
 * notice.
 */
import { floorLevelGates } from '../../rules/dungeons.ts';
import { floorsForLevel, LAST_LEVEL, MEMORY_LEVEL } from '../../rules/levels.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { logLevelUp } from '../app/analyticsEvents.ts';
import { inSuccession, type Question } from '../app/confirmDialog.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { openStoreReview, storePage } from '../app/support.ts';
import { catalogues, skinAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';

/**
 * A function, unlike the constant notices, because skin and colour are read at the moment of the
 * notice.
 */
const levelUp = (): Question => {
  const { skin, colour } = dataStore.read('basicData');
  return {
    title: 'Level up!',
    message: "You acquired some mastery points, don't forget to use them in the Mastery Chamber!",
    icon: `skins/${skin}.png`,
    colour,
    button: 'Gotcha!',
  };
};

/**
 * The picture is that of the first catalogue monster on the floor: if the monsters' floors are 1,
 * 1, 6, 2, then floor 2 gives `monsters/3.png`.
 */
const floorUnlocked = (floor: number): Question => ({
  title: `Floor ${floor} unlocked!`,
  message: 'You also got some extra mastery points, to aid you in your journey.',
  icon: `monsters/${catalogues.monsters.findIndex((monster) => monster.floor === floor)}.png`,
  button: 'Nice!',
});

const freeAttempt: Question = {
  title: 'Free Memory attempt',
  message: 'You got a free Armory Memory attempt!\n\nHead over to the Armory to challenge the Smith at it!',
  icon: 'icons/76.png',
};

const newFlares: Question = {
  title: 'New Flares',
  message: '\n\nYou just unlocked new Flares! Try them out from the Character Menu!',
  button: 'Nice!',
};

const review: Question = {
  title: 'Write a Review',
  message:
    "Good job getting this far! We hope you are enjoying the game.\n\nIf you haven't yet, please consider writing a review.\nIt helps other players discover the game!",
  icon: 'icons/4.png',
  button: 'Review',
};

const lastLevel = (): Question => ({
  title: 'Level 100',
  message: `Good job reaching level 100!\n\nAs a reward for your dedication in accomplishing this impressive feat, you have earned ${dataStore.currentSlot === 0 ? 100 : 50} Shards!\n`,
  icon: 'icons/9.png',
  button: 'Cheers!',
});

const armoryMemory: Question = {
  title: 'Armory Memory',
  message: 'You unlocked the Armory Memory, a new way to collect equipment!\nCheck it out from the Armory menu!',
  icon: 'icons/76.png',
  button: 'Nice!',
};

const fetchQuietly = (...keys: Parameters<typeof storeRefresh>[0][]): Promise<boolean[]> =>
  Promise.all(keys.map((key) => storeRefresh(key, { show: false })));

/**
 * Tells the player, one thing after the other, what the level brings that they have just reached. The level is stored
 * already. Resolves when the last notice is closed. A match that begins ends them, but not what they fetch.
 */
export const showLevelUpNotices = async (level: number, tell = inSuccession()): Promise<void> => {
  logLevelUp(skinAt(dataStore.read('basicData').skin).name, level);

  playSoundEffect(MenuSound.prize);
  await tell(levelUp());
  if (floorLevelGates.includes(level)) {
    // Not awaited, so the player sees the notice at once. The attempts are read after it is
    // closed, from whatever is stored by then.
    fetchQuietly('dungTimers', 'minigameFree');
    await tell(floorUnlocked(floorsForLevel(level)));
    if (dataStore.read('minigameFree').attempts > 0) await tell(freeAttempt);
  }
  if (level % 20 === 0) {
    // The fetch starts without waiting for the notice to be closed, but the next notice waits for
    // both.
    await Promise.all([tell(newFlares), fetchQuietly('flaresHP', 'flaresProfile', 'flaresRanking')]);
  }
  if (storePage && level % 25 === 0 && (await tell(review))) openStoreReview({ log: true });
  if (level === LAST_LEVEL) {
    // Nothing here adds the Shards that the notice names; `purchaseData` is fetched after it.
    await tell(lastLevel());
    await fetchQuietly('purchaseData');
  }
  if (level === MEMORY_LEVEL) await tell(armoryMemory);
};
