/*
 * Picks a random line of small talk for the current hour and shows it as a villager's message. A
 * table ties groups of hours to lines, and the stored `interactionData` keeps one timestamp under
 * each entry's index, so the order of the table is part of the saved data. A call finds the entry
 * for the hour, stops if that entry spoke too recently, drops lines above the player's level,
 * stores the new time and only then shows the message.
 */
import { HOUR, type Milliseconds } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import {
  beastTamer,
  chief,
  cook,
  elder,
  lobbyGirl,
  merchant,
  messenger,
  mischievousKid,
  portalKeeper,
  smith,
  villageGirl,
  villageGuard,
} from '../app/speakers.ts';
import type { NpcLine } from '../net/npcLines.ts';
import { dataStore } from '../store/dataStore.ts';

/** How long a line of small talk stands. */
const LONG = 4;

/**
 * One row of the table. Its index is also its slot in the stored timestamps, so inserting,
 * removing or reordering rows would tie old times to the wrong row.
 */
interface TimeOfDay {
  /**
   * Hours of the day from 0 to 23, as `getHours` gives them. No hour stands in two rows; if one
   * did, the first row would win.
   */
  hours: readonly number[];
  /** Until somebody talks again. */
  gap: Milliseconds;
  /**
   * `level` is the lowest player level that gets the line, itself included; without it the line is
   * open from level 0. Each row keeps some lines without a level, so new players find something to
   * hear too.
   */
  lines: readonly { say: NpcLine; level?: number }[];
}

/** What villagers say by the hour. Their places are stored. */
const timesOfDay: readonly TimeOfDay[] = [
  {
    hours: [1],
    gap: HOUR,
    lines: [
      { say: villageGuard("It's 1 o'clock and all's well!", LONG) },
      {
        say: villageGuard(
          "Hey adventurer! Avoid heading out this late, if you don't want to fall prey to those monsters.",
          LONG,
        ),
      },
      {
        say: messenger(
          "Today I only got shot at 4 times for failing to deliver messages.. which isn't that bad, actually.",
          LONG,
        ),
      },
    ],
  },
  {
    hours: [5, 6, 7],
    gap: 3 * HOUR,
    lines: [
      { say: villageGuard('... ZzZ zZz ...', LONG) },
      { say: villageGuard('What was that!? Oh.. nothing.. zZz..', LONG) },
      { say: elder("Come, adventurer! I'll teach you how to meditate properly.", LONG) },
      { say: elder('The early bird catches the worm, they say. Or slays the bosses, I say.', LONG) },
      { say: mischievousKid("..zZ...I'm the only....adventurer..of this..village...Zz..", LONG) },
      {
        say: cook("Morning adventurer! Come help me get some Fresh Eggs and I'll prepare you a quick breakfast!", LONG),
        level: 11,
      },
      {
        say: cook("Hey adventurer! Help me scramble these Roc Eggs and I'll cook you an amazing breakfast!", LONG),
        level: 60,
      },
    ],
  },
  {
    hours: [8, 9, 10],
    gap: 3 * HOUR,
    lines: [
      { say: chief("Good morning, adventurer! You're looking good today!", LONG) },
      {
        say: villageGirl(
          "Good morning! Fancy a walk, adventurer? I'd like to hear about your adventures from yesterday!",
          LONG,
        ),
      },
      { say: lobbyGirl('*yawn* Good morning adventurer! Come see me at the Lobby later!', LONG), level: 5 },
      {
        say: smith(
          "Come, adventurer! There's nothing better than a memory to forget about those defeats in the dungeons.",
          LONG,
        ),
        level: 8,
      },
      { say: cook("'Morning adventurer! Remember to get some breakfast before heading out!", LONG), level: 10 },
      {
        say: cook("Ard's Ampoules are super pricey of late. Are you the cause of the surge in demand?", LONG),
        level: 60,
      },
      { say: cook('It is said that with enough salt, one could preserve a Xorn whole.', LONG), level: 60 },
    ],
  },
  {
    hours: [12, 13],
    gap: 3 * HOUR,
    lines: [
      { say: beastTamer('The monsters get so hungry this time of the day!', LONG) },
      {
        say: villageGuard(
          "Better not leave the village around lunchtime. Monsters are very dangerous when they're hungry.",
          LONG,
        ),
      },
      { say: cook('Come over for a quick meal, adventurer! I feel inspired today!', LONG), level: 10 },
      {
        say: villageGirl('This scent comes from the Canteen! Our Cook always makes everyone hungry around noon.', LONG),
        level: 10,
      },
      {
        say: mischievousKid(
          "Man, I really wanted some Smoked Birdy Legs for lunch today.. I'm pissed! Enough with this Soup!",
          LONG,
        ),
        level: 10,
      },
      {
        say: mischievousKid("Hey you, wanna trade those Birdy Legs for my Spicy Snake? It's too spicy for me!", LONG),
        level: 10,
      },
      {
        say: mischievousKid(
          "Who would want to drink Boiling Soup in the hottest hours of the day, anyway.. the Cook's crazy!",
          LONG,
        ),
        level: 10,
      },
      { say: cook('What you are smelling is a Shimmering Steak! Such a powerful scent!', LONG), level: 20 },
    ],
  },
  {
    hours: [15, 16, 17],
    gap: 3 * HOUR,
    lines: [
      { say: smith("Forging swords is cool and all, but not these afternoons when the air's so hot!", LONG) },
      { say: mischievousKid("Ha! So you'd be our village's adventurer? Wrong! I am!", LONG) },
      { say: mischievousKid("Be prepared, because I'll become the best adventurer and you will be sent home!", LONG) },
      { say: merchant('Come people, come!\nOnly here will you find the best monster resources, on sale now!', LONG) },
      { say: cook("Adventurer, I'm Boiling some Soup. Drop by later for a scoop!", LONG), level: 10 },
    ],
  },
  {
    hours: [19, 20, 21],
    gap: 3 * HOUR,
    lines: [
      { say: elder('The evening breeze is always a pleasure.', LONG) },
      { say: beastTamer("Tomorrow's going to rain. It's actually a good thing, as monsters like rain.", LONG) },
      { say: portalKeeper("What a day it was, huh. I'm looking forward to the monsters you'll kill tomorrow.", LONG) },
      { say: mischievousKid("HEY, listen! Grown-ups may be trusting you, but I don't!", LONG) },
      { say: smith("Don't forget to come play some memory with me tomorrow!", LONG), level: 8 },
      { say: cook("The Soup's Boiling! Come over for dinner, adventurer!", LONG), level: 10 },
      { say: cook("I'm running out of Roc Eggs.. everyone loves them!", LONG), level: 60 },
      { say: elder('Story time..there used to be gods, out there, protecting us.', LONG), level: 80 },
    ],
  },
];

/** Now and then, somebody says what goes through their head. */
export const villagerChatter = async (level: number): Promise<void> => {
  // Read once, so that the hour, the check of the gap and the stored time all rest on the same
  // moment.
  const now = Date.now();
  // The hour on the device's own clock and time zone, not in UTC.
  const hour = new Date(now).getHours();
  // Gives -1 in hours that no row covers, such as 11 or 14.
  const time = timesOfDay.findIndex(({ hours }) => hours.includes(hour));
  const talkedAt = dataStore.read('interactionData');
  // The test for -1 has to come first, as the rest indexes with `time`. With a gap of 3 hours, a
  // line at 5:10 blocks the row up to and including 8:10, which is past its last hour, so the
  // morning row speaks once a day. Rows keep separate times: the one for 8 to 10 can still speak
  // at 8:00.
  if (time < 0 || talkedAt[time]! >= now - timesOfDay[time]!.gap) return;
  // At level 8 and 9 o'clock four of the seven lines remain: two without a level, and those for
  // levels 5 and 8.
  const lines = timesOfDay[time]!.lines.filter((line) => level >= (line.level ?? 0));
  // `with` returns a copy with just this slot replaced, so the array that was read stays as it is
  // and the other rows keep their times. Storing is awaited before the message: if it fails,
  // nobody speaks.
  await dataStore.set('interactionData', talkedAt.with(time, now));
  // `Math.random` stays below 1, so the index never reaches the length: with four lines, 0.6 gives
  // 2.4 and so the third line. The spread makes a new object, which leaves the line in the table
  // without `givesWay`.
  await showNpcMessage({ ...lines[Math.floor(Math.random() * lines.length)]!.say, givesWay: true });
};
