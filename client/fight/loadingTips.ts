/*
 * Holds the tips and draws one at random from those that suit the player's progress. Each tip
 * carries the number of open floors it needs, and the player's level is turned into such a number
 * when a tip is picked. The result is a place in `loadingTips`, not the text, so the order of the
 * list matters to whoever keeps one.
 */
import { floorsForLevel } from '../../rules/levels.ts';
import { currentLevel } from '../store/derived.ts';

/** What players may want to know while they wait, or after a defeat, once so many floors are open. */
export const loadingTips: readonly (readonly [floors: number, text: string])[] = [
  [1, 'Losing is normal in the beginning. It gets better once you get used to the fights and obtain better equipment.'],
  [1, 'Using a skill in Counter deals less damage, but until your next turn, a shield takes the place of lost HP.'],
  [1, 'Remember to visit the Armory often to craft stronger equipment.'],
  [1, 'Always remember to add your Mastery and Affinity points when you level up.'],
  [1, 'Tap on the characteristics in the Character menu to find out how they work.'],
  [2, 'Crit Chance can be unreliable early on, but it becomes very good with enough points spent in it.'],
  [2, 'A bit of Defense or Magic Defense can help you reduce enough damage to survive otherwise difficult situations.'],
  [2, 'If someone in your multiplayer party is offline, tap on yourself to leave the party and make a new one!'],
  [
    2,
    'Set yourself ready for a Multiplayer Dungeon! If you start one while in a Dungeon, you will get back to the point where you interrupted it afterwards.',
  ],
  [2, 'When you drop new equipment, a red dot will appear in the corresponding slot in the Character menu.'],
  [2, 'You get to keep only the highest level of a piece of equipment, lower or equal ones disappear.'],
  [3, 'The chart button in the Character menu allows you to see the contribution of your equipment to your stats.'],
  [3, 'As you defeat a monster more and more, you unlock more information about it in the Bestiary.'],
  [3, "Tap on the white wolf's head in-fight to see the monster's characteristics and attempt to capture it."],
  [3, 'Arena is not only about Rank! It can be a very good source of both Dragon Badges and Experience.'],
  [
    4,
    'If you are struggling to find multiplayer dungeons, try setting ready on multiple floors at the same time! It works with the Dragons Arena as well.',
  ],
  [
    4,
    'Not all the equipment is crafted or dropped. Some pieces are obtained from the Armory Memory or by completing Player-Made Dungeons.',
  ],
];

/**
 * Draws anew on each call and remembers nothing, so the same tip can come twice in a row.
 */
export const pickLoadingTipIndex = (): number => {
  const floors = floorsForLevel(currentLevel());
  // Filters the places rather than the tips, so that what remains still points into the whole
  // list. With three floors open, tips marked 1, 2 and 3 stay and those marked 4 drop out.
  const candidates = [...loadingTips.keys()].filter((tip) => loadingTips[tip]![0] <= floors);
  // `Math.random` stays below 1, so 15 candidates give places 0 to 14. The result exists as long
  // as one floor is open, because the list has tips that need no more than that.
  return candidates[Math.floor(Math.random() * candidates.length)]!;
};
