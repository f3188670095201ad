/*
 * Supplies the tutorials about the bestiary and about making and challenging player dungeons, as
 * one constant array. The bestiary entry needs only level 5, while the later ones form a chain:
 * the maker's waits for knowsCapturing, and the first at the challenge waits for progress at the
 * maker. The second challenge entry has no due of its own and follows by order 1 and screen 1.
 * Functions in due, enter and back are stored when the module loads and called later, so they see
 * the game as it is at that moment. The numbers are not repeated in the neighbouring tables, and a
 * new entry should keep it so.
 */
import { TutorialPlace } from '../../../rules/enumerations.ts';
import { MapAreas } from '../../../rules/mapAreas.ts';
import { Speaker } from '../../../rules/speakers.ts';
import { goToArea } from '../../village/villageMap.ts';
import { isPast, knowsCapturing } from '../due.ts';
import type { Tutorial } from '../tutorial.ts';
import { openMap } from '../ways.ts';

/**
 * Brings the player back to the maker after the speech there has led them out to the map. The
 * fourth line of "YOUR dungeon" enters with openMap and goes back with showMaker; the fifth enters
 * with showMaker and goes back with openMap. Forwards from the third line the view is thus maker,
 * map, maker, and backwards the same. If one half of a pair changes, the other must too, or
 * stepping back leaves the wrong view behind the text. The area comes from MapAreas, while the
 * entry's place comes from TutorialPlace: two separate enumerations whose members share a name
 * here, so one can't stand in for the other.
 */
const showMaker = () => goToArea(MapAreas.pmdMaker);

/** Of monsters, and of the dungeons that players build with them. */
export const monsterTutorials: readonly Tutorial[] = [
  {
    number: 9,
    title: 'Tame the beasts',
    speaker: Speaker.beastTamer,
    place: TutorialPlace.bestiary,
    order: 0,
    minLevel: 5,
    lines: [
      {
        text: "Hi! I'm this village's Beast Tamer!\n\nWe captured some monsters a while ago, and I am in charge of them.",
      },
      {
        text: "How did we capture them?\nThat's a secret!\n\n...but not really. I'll teach you, once you get a little bit stronger.",
      },
      {
        text: 'For now, this is the Bestiary.\n\nWith the Portal Keeper, we keep track of all the monsters you have seen and defeated.',
      },
      {
        text: "The more you encounter the same monster, the more intel you'll be able to gather about them.\n\nSo make sure to come and check them out, especially those you struggle with!",
      },
    ],
  },
  {
    number: 19,
    title: 'YOUR dungeon',
    speaker: Speaker.beastTamer,
    place: TutorialPlace.pmdMaker,
    order: 0,
    minLevel: 15,
    due: knowsCapturing,
    lines: [
      { text: 'Over here, Adventurer!\nWelcome to the PMD Maker!\n\nYou look confused, let me explain a little.' },
      {
        text: 'Remember all that talk about capturing monsters?\n\nWell, this is the main reason for that!\nYou can make your own dungeons!',
      },
      {
        text: "PMD stands for 'Player Made Dungeons', with 'Player' being the adventurers that have fun challenging each other's dungeons!",
      },
      {
        text: "In fact, there's another place next to this called PMD Challenge where you can do just that!",
        spot: 'PMD Challenge',
        top: 0.5,
        enter: openMap,
        back: showMaker,
      },
      {
        text: "I see you're starting to get it.\nYou capture monsters and challenge others to complete your dungeon.\n\nYou'll gain money for each adventurer that challenges your dungeon.",
        enter: showMaker,
        back: openMap,
      },
      {
        text: "But there's more!\nYou'll gain even more money for every adventurer that is defeated within your dungeon!\n\nThat's a lot of money, trust me.",
      },
      {
        text: "You can make an easy dungeon to help friends gain certain monsters' loot, or a hard one to gain money yourself.\n\nThere's a lot more to it than just making the hardest dungeon - as other adventurers might avoid it if it is too hard!",
      },
      {
        text: "Those that challenge your dungeons, on the other hand, gain increased drop rates based on its difficulty.\n\nYou'll learn more at the PMD Challenge later!",
      },
      {
        text: 'You can pick any monster you have captured up to once per monster unless you are a BeastMaster.\n\nYou can find more information on this in the Shop!',
      },
      {
        text: "Remember to put a boss in the last room of the dungeon for it to be valid.\n\nI'm looking forward to seeing the dungeons you'll make!",
      },
    ],
  },
  {
    number: 20,
    title: 'Ready for a Challenge',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.pmdChallenge,
    order: 0,
    minLevel: 15,
    // Looks at progress in another place than the entry's own: the speech belongs to the
    // challenge, the condition to the maker. Level can't put the two in order, since both need 15,
    // and neither can order, which is 0 for each in its own place. The arrow matters: isPast takes
    // arguments, and calling it directly would store one answer from the time the module loaded
    // instead of asking anew on every call. Functions without arguments, such as knowsCapturing
    // above, are handed over as they are. In this table the maker has a single entry, with order
    // 0; when entries there are added or reordered, look at this 1 as well.
    due: () => isPast(TutorialPlace.pmdMaker, 1),
    lines: [
      {
        text: "...finally!\nI've been waiting to tell you about this place for a while now.\n\nThis is the PMD Challenge area.\nIt allows you to look for and challenge other adventurers' dungeons!",
      },
      {
        text: "To challenge a dungeon floor you'll need a pass, which I'll grant you whenever you complete a normal Dungeon of the corresponding floor.",
      },
      {
        text: "But don't worry!\nYou can keep up to five of them for each floor, so you don't have to challenge them right away if you don't have time.\n\nPick a floor now. I'll explain the rest to you later.",
      },
    ],
  },
  {
    number: 21,
    title: 'Not so easy',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.pmdChallenge,
    screen: 1,
    order: 1,
    minLevel: 15,
    lines: [
      {
        text: 'These are dungeons made by different adventurers.\n\nOn each one you can see a percentage value, which represents your main interest in challenging PMDs: their loot bonus!',
      },
      {
        text: 'But careful, as this value only increases whenever an adventurer is defeated within that dungeon.\n\nWhich means that it also represents the difficulty of the dungeon itself.',
      },
      {
        text: 'Every dungeon published starts off at 200%, which means double the loot of normal dungeons, and this changes according to how many adventurers complete it or fail it.',
      },
      {
        text: "Don't think that you will be able to win just because you can easily clear normal dungeons, though.\n\nThis PMD Challenge area offers, well, a true challenge.",
      },
      {
        text: "Your stats will be lowered to match that floor's level, and you will only be able to equip items up to that floor's.\n\nOn top of that, your skills will be restricted to those you would've had if you were at that floor's level.",
      },
      {
        text: "But it's not that bad!\nIf you complete it, you'll get some good money, in addition to the increased drop chance.\n\n...and I'm told that you might get some unique equipment pieces as well!",
      },
      {
        text: 'You can see it as a way to test your skill. Will you be able to clear the toughest dungeons?\n\nYou can only challenge each dungeon once, so remember to eat before going in!',
      },
      {
        text: "A pass for the floor will be consumed to enter the dungeon, but PMDs from adventurers in your Fellows List don't consume any!\n\nAs such, make sure to follow your friends and those whose dungeon you liked the most.",
      },
      {
        text: 'At the end of the dungeon you will see details about its owner, so make sure to add them to your Fellows if you liked their dungeon!\n\nSo, what do you say?\nAre you up to the challenge?',
      },
    ],
  },
];
