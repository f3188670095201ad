/*
 * Holds what villagers explain on the map of the village, as data that the flow in tutorialFlow.ts
 * plays. The `order` values run from 0 to 6 and are compared with the progress counted for
 * `worldMap`, so a change in them shifts what players hear next. Two tutorials begin by
 * themselves, three wait at the guide's button, and the two about the potion start even for those
 * who turned tutorials off. These two hold for levels 30 and 70 alone: at level 31 the first is
 * 'over' and gets passed by. Lines with `enter` move the player to another view, and their `back`
 * returns to the map.
 */
import { TutorialPlace } from '../../../rules/enumerations.ts';
import { MapAreas } from '../../../rules/mapAreas.ts';
import { Speaker } from '../../../rules/speakers.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { currentLevel } from '../../store/derived.ts';
import { goToArea, selectAreaTab } from '../../village/villageMap.ts';
import { canCook, isPast, knowsCapturing } from '../due.ts';
import type { Due, Tutorial } from '../tutorial.ts';
import { openMap, showDungeon } from '../ways.ts';

/**
 * Serves as `enter` for both potion tutorials. The line before it lights 'Mastery' on the map, so
 * it is paired with `openMap` as `back`.
 */
const showMastery = () => goToArea(MapAreas.mastery);

/**
 * The tutorial that uses this begins on the map, so the dungeon's area is opened first and its
 * character tab chosen after that. Going back from the line undoes both with `openMap`.
 */
const showCharacter = () => {
  showDungeon();
  selectAreaTab('character');
};

/** Valid for one level only. */
const onLevel = (level: number) => (): Due => (currentLevel() > level ? 'over' : true);

/** On the map of the village. */
export const villageTutorials: readonly Tutorial[] = [
  {
    number: 1,
    title: 'Welcome, adventurer!',
    speaker: Speaker.chief,
    place: TutorialPlace.worldMap,
    order: 0,
    minLevel: 1,
    starts: 'byItself',
    // Runs in `startTutorial` before the first line is up, and only once it is clear that no other
    // tutorial is running, so a refused start logs nothing.
    onStart: () => logAnalyticsEvent('tutorial_begin'),
    lines: [
      { text: 'Greetings adventurer, and welcome to our village!\n\n(Tap anywhere to advance)' },
      {
        text: 'Our village was built around some Portals we discovered a while ago.\n\nOver time it has grown to have many different areas, so make sure to check them out later!',
        spot: ['Bestiary', 'Dungeon', 'Canteen', 'Character'],
        top: 0.05,
      },
      { text: "For now, I'll show you around the main portal. It's this one right here.", spot: 'Dungeon', top: 0.125 },
      {
        text: "Now that we're closer to the portal, we can see the different destinations.\n\nWorry not though, you can always move to other areas of the village from here.",
        spot: 'World Map',
        enter: showDungeon,
        back: openMap,
      },
      {
        text: "We refer to this portal simply as 'Dungeon', as it leads to different dungeons full of monsters.\n\nThis is where you come in - our brave adventurer!\nYour job is to explore these dungeons and hunt the monsters!",
        spot: 'home tab',
      },
      {
        text: "We are currently too poor to pay you directly.\n\nInstead, we thought we'd let you keep all the resources and equipment pieces the monsters should drop.",
      },
      {
        text: "We'll also help you get out of the dungeons should you become unconscious and treat your wounds.\n\nYou can relax and head off to the dungeons - we'll take care of the rest.",
      },
      { text: 'Try to enter the first floor now.\n\nThe Portal Keeper will come with you.', spot: 'first floor' },
    ],
  },
  {
    number: 5,
    title: 'More Help',
    speaker: Speaker.chief,
    place: TutorialPlace.worldMap,
    order: 1,
    minLevel: 2,
    starts: 'byItself',
    once: true,
    // The counterpart of 'tutorial_begin' sits here and not at the end of the first tutorial, so
    // the pair spans both. It runs in `finish` before the server is asked to count, hence also
    // without an answer, and also when the player confirms skipping.
    onEnd: () => logAnalyticsEvent('tutorial_complete'),
    lines: [
      { text: 'Welcome back from the dungeon! How was it?' },
      { text: '... not too bad, I see.\n\nI did not expect anything less from our new Adventurer!' },
      { text: 'From here on, make sure to keep an eye out for when a villager has something for you!', spot: 'Guide' },
      {
        text: 'Speaking of which, since you leveled up, you should go see our Elder!\n\nYou can find him at the Mastery Circle.',
        spot: 'Mastery',
      },
    ],
  },
  {
    number: 14,
    title: 'Pins for Speed',
    speaker: Speaker.chief,
    place: TutorialPlace.worldMap,
    order: 2,
    minLevel: 4,
    // Leaves the character tab that `showCharacter` chose. Skipping ends in `finish` too, so this
    // also runs when the player never got as far as that line.
    onEnd: () => selectAreaTab('home'),
    lines: [
      {
        text: "Hey, Adventurer!\n\nHave you visited the Armory yet?\nIf you haven't, you definitely should go check it out!",
        spot: 'Armory',
      },
      {
        text: 'You may be wondering how to equip all those cool pieces you found in the Dungeons or crafted at the Armory though!',
      },
      {
        text: "Enter your Character Board!\n\nYou can always find it right there, regardless of the area you're at.",
        spot: 'Character',
        enter: showCharacter,
        back: openMap,
      },
      {
        text: "You may also have wondered what the other two areas shown next to the area you're at are.\n\nThose are actually customizable!\nI'm told if you hold over them for a bit you can change them to fit your needs!",
        spot: 'areas',
      },
    ],
  },
  {
    number: 15,
    title: 'Hungry as hell',
    speaker: Speaker.villageGirl,
    place: TutorialPlace.worldMap,
    order: 3,
    minLevel: 10,
    once: true,
    // 'over' is tested first: whoever is past that turn in the canteen needs no invitation, and
    // `passBy` counts this one without showing it, from 3 to 4. While `canCook` gives false the
    // progress stays at 3, so the next tutorial isn't offered either, even at level 15.
    due: () => (isPast(TutorialPlace.canteen, 1) ? 'over' : canCook()),
    lines: [
      { text: "Hey, Adventurer!\n\nI've been looking for you!\nWell, not me... but our Cook has!" },
      {
        text: "He was so excited to meet you but can't leave the Canteen, so he sent me looking for you.\n\nWhen you have time, go see him!",
        spot: 'Canteen',
        top: 0.15,
      },
    ],
  },
  {
    number: 17,
    title: "Something's coming",
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.worldMap,
    order: 4,
    minLevel: 15,
    once: true,
    // Without knowledge of capturing this is false and not 'over', so the tutorial keeps its turn
    // and waits. Only afterwards can a visit to the PMD Maker make it needless. While it waits at
    // progress 4, the potion tutorial with order 5 can still start at level 30, since
    // `startsByItself` takes any order from the progress upwards.
    due: () => knowsCapturing() && (isPast(TutorialPlace.pmdMaker, 1) ? 'over' : true),
    lines: [
      { text: "We've come quite a way, huh.\nI'm enjoying those dungeon runs a lot!" },
      {
        text: 'You remember I talked about capturing monsters?\nThe Beast Tamer has some news for you!\n\nHead over to the PMD Maker!',
        spot: 'PMD Maker',
        top: 0.35,
      },
    ],
  },
  {
    number: 25,
    title: 'Secret stuff',
    speaker: Speaker.elder,
    place: TutorialPlace.worldMap,
    order: 5,
    minLevel: 30,
    starts: 'always',
    once: true,
    due: onLevel(30),
    lines: [
      { text: 'Adventurer, I got something for you!\n\nCome with me to the Mastery Circle!', spot: 'Mastery' },
      {
        text: 'I was able to obtain a special potion that allows you to reset your Mastery and Affinity points!\n\nNot only that, but I got enough that, only for this level, you can drink it freely.',
        spot: 'Reset Mastery',
        enter: showMastery,
        back: openMap,
      },
      {
        text: 'Do not forget though that it is only valid for one level!\n\nAs such, it might be best to test your new abilities on weak monsters, to make sure you gain little experience when you defeat them.',
      },
    ],
  },
  {
    number: 26,
    title: 'Secret stuff 2',
    speaker: Speaker.elder,
    place: TutorialPlace.worldMap,
    order: 6,
    minLevel: 70,
    starts: 'always',
    once: true,
    due: onLevel(70),
    lines: [
      { text: 'Adventurer, I got something for you!\n\nCome with me to the Mastery Circle!', spot: 'Mastery' },
      {
        text: 'I was able to obtain another of those special potions that allow you to reset your Mastery and Affinity points!',
        spot: 'Reset Mastery',
        enter: showMastery,
        back: openMap,
      },
      {
        text: 'Do not forget though that it is only valid for one level!\n\nAs such, it might be best to test your new abilities on weak monsters, to make sure you gain little experience when you defeat them.',
      },
    ],
  },
];
