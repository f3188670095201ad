import { TutorialPlace } from '../../../rules/enumerations.ts';
import { HELPER_LEVEL } from '../../../rules/party.ts';
import { Speaker } from '../../../rules/speakers.ts';
import type { Tutorial } from '../tutorial.ts';
import { openMap, showDungeon } from '../ways.ts';

/** At the portals to all dungeons. */
export const portalTutorials: readonly Tutorial[] = [
  {
    number: 12,
    title: 'The Portals',
    speaker: Speaker.chief,
    place: TutorialPlace.dungeon,
    order: 0,
    minLevel: 4,
    lines: [
      {
        text: "Adventurer! I almost forgot to tell you about the portal.\n\nAs you can see, it shows the current destination's name.\nThere are multiple destinations available!",
        spot: 'destination',
      },
      {
        text: "But picking the dungeon you wish to visit isn't all.\nEach dungeon has up to 8 floors for you to explore!\n\nI instructed the Portal Keeper to let you challenge a floor only if you have completed the lower ones.",
      },
      {
        text: 'Portals store energy that recharges over time. A fully charged portal allows for 5 uses, before having to charge again.\n\nThat is all we discovered so far about the portal.\nLet us know if you find out more!',
      },
    ],
  },
  {
    number: 24,
    title: "Havin' a tough time",
    speaker: Speaker.chief,
    place: TutorialPlace.dungeon,
    order: 1,
    minLevel: 5,
    lines: [
      {
        text: "Looks like you are getting used to the dungeons!\n\nDon't worry if you can't complete them yet though.",
      },
      {
        text: "They aren't easy, but by improving your equipment and getting to know the monsters, you'll get there, I'm sure.\n\nBut what if I told you that there's another way, a way to actually get stronger faster?",
      },
      {
        text: "I thought you'd be interested.\nGet over there, the Lobby Girl is waiting for you.",
        spot: 'Multiplayer Dungeon',
        top: 0.15,
        enter: openMap,
        back: showDungeon,
      },
    ],
  },
  {
    number: 13,
    title: 'Happy together',
    speaker: Speaker.lobbyGirl,
    place: TutorialPlace.multi,
    order: 0,
    minLevel: 5,
    lines: [
      {
        text: 'Welcome, Adventurer!\nThis right here is a special portal, as you can tell from the different color.\n\nBy using this portal you can fight alongside other adventurers!',
      },
      {
        text: 'You can team with up to two adventurers, and face those monsters together!\nStrength in numbers, you know.',
        spot: 'party',
      },
      {
        text: "...what did you say? You don't know any other adventurer besides yourself?\n\nWell, worry not! Using the Fellows Board you can also look for available adventurers from other villages, follow them and invite them to your party!",
        spot: 'fellow',
      },
      {
        text: 'Alternatively, you can check who is available right now and invite them.\n\nIt is an amazing way to make new friends!',
        spot: 'adventurers',
        top: 0.2,
      },
      { text: 'Consider making yourself available so that other players can invite you too!', spot: 'own place' },
      {
        text: "Once in a party, pick one or more floors and wait for the others to do the same.\n\nWhen everyone's ready on at least one floor you will enter it.",
      },
      {
        text: "If you would just rather start playing without making a party, pick one or more floors instead and get ready.\n\nI'll take care of finding a party for you!",
      },
      {
        text: "Multiplayer dungeons are a little different from normal dungeons: you'll be facing three monsters at a time!\n\nNot only that, but this portal doesn't need recharging.\nYou can fight monsters as much as you want.",
      },
      {
        text: "You'll even get a nice experience boost when completing it, in addition to the monster rewards.\n\nAs such, some coordination with your party members will help greatly in becoming a seasoned adventurer!",
      },
    ],
  },
  {
    number: 35,
    title: 'Helping out',
    speaker: Speaker.lobbyGirl,
    place: TutorialPlace.multi,
    screen: 1,
    order: 1,
    minLevel: HELPER_LEVEL,
    lines: [
      {
        text: "This board you see here is the Dungeon Keepers Help Queue board.\n\nYou may have guessed it, but it's where you can offer your help to other adventurers that may be struggling with those Dungeon Keepers!",
      },
      {
        text: "It won't be an easy fight, and that's why you're limited to offering a hand to those 2 Floors below yours.\n\nSee it as a way to help other players advance and reach your Floor faster, so that you can fight stronger monsters together!",
      },
      {
        text: "You can only queue up for help when you're not in a party, but you can also queue up on other multiplayer Floors or the Arena at the same time.\n\nYou'll only be summoned if you're free and accept a summoning request.",
      },
      {
        text: "If you succeed in helping another adventurer, you'll be granted some Shards.\n\nNo worries though, you'll also get your part of the Dungeon Keeper's loot - so it is a quite convenient way of farming their equipment...",
      },
    ],
  },
  {
    number: 32,
    title: 'The Grand Dungeon',
    speaker: Speaker.chief,
    place: TutorialPlace.grandDungeon,
    order: 0,
    minLevel: 80,
    lines: [
      {
        text: 'Oh, Adventurer!\nYou came by just at the right time.\n\nWe finally have managed to repair this portal!',
      },
      {
        text: "This one's different from the other ones, as I'm sure you will have noticed.\nIt has a strange glow to it.\n\nThe Elder said he can feel its power.\n'The elements are strong in this one', he said.",
      },
      {
        text: "From what our scouts tell us, this dungeon has unique properties.\nFor instance, it seems to have no end.\n\nThat doesn't mean you won't face bosses though!\nI am told there's something unlike anything we have ever seen.",
      },
      {
        text: "We have decided to call it 'Grand Dungeon'.\n\nIt also seems to be pretty ancient, but we don't know for sure yet.",
        spot: 'grand dungeon',
      },
      {
        text: "As you may have guessed, we know little.\n\nThat's why I put up some wanted notices for you, which I will update with new ones as they are found.",
        spot: 'wanted',
        top: 0.4,
      },
      { text: 'I look forward to hearing your reports!\n\nBe careful!' },
    ],
  },
];
