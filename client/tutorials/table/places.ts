import { TutorialPlace } from '../../../rules/enumerations.ts';
import { MAX_RESOURCE } from '../../../rules/numbers.ts';
import { Speaker } from '../../../rules/speakers.ts';
import { canCook } from '../due.ts';
import type { Tutorial } from '../tutorial.ts';

/** In the other places of the village. */
export const placeTutorials: readonly Tutorial[] = [
  {
    number: 16,
    title: "It's dangerous to go alone",
    speaker: Speaker.cook,
    place: TutorialPlace.canteen,
    order: 0,
    minLevel: 10,
    due: canCook,
    lines: [
      {
        text: "Yes! Bring that over here, I'll cut it in a sec...\n\nOh! Sorry!\nHave you waited long? I get so carried away when I'm cooking!",
      },
      {
        text: "Welcome to the Canteen!\nI'm this village's Cook.\n\nDon't look so surprised though! Every village has one, or well... they should!",
      },
      {
        text: "Eating is one of those magic moments life gives us, but that's only true if the food's good.\n\nHence my role in this village: I make sure everyone enjoys their meals to the fullest!",
      },
      {
        text: "What's on today's menu, you ask? Well...\n\nThese are the recipes I can cook for you right now, based on the resources you got.",
      },
      {
        text: "Well, not all the resources, of course.\nOnly a handful of monster drops can really be used for cooking.\n\nDon't worry about paying me, though.\nThe Chief told me to cook all I can for you, because we need your help!",
      },
      {
        text: "My meals will help you clear those dungeons, I'm sure of that.\n\nBut careful, they only last one dungeon run!",
      },
    ],
  },
  {
    number: 11,
    title: 'Your own House',
    speaker: Speaker.chief,
    place: TutorialPlace.house,
    order: 0,
    minLevel: 1,
    lines: [
      { text: "Welcome, Adventurer!\nHave a look around.\n\nWhat do you think?\nIt's small, but cozy!" },
      {
        text: 'This right here is your very own House.\n\nYou can add furniture and decorations to it, as well as expand it if you feel like you need more room.',
        spot: 'Edit House',
      },
      {
        text: `This is also where the Resources you found in the Dungeons are kept.\nNo worries, there is room for ${MAX_RESOURCE} of each!`,
        spot: 'Resources',
      },
      {
        text: "Now, though, the most important part is this one: I'm told these are called Character Slots.",
        spot: 'character slots',
        top: 0.4,
      },
      {
        text: 'They allow you to have other adventurers join you here in your House!\n\nBut not only for partying, you know.\nMore adventures await!',
        spot: 'character slots',
        top: 0.4,
      },
    ],
  },
  {
    number: 23,
    title: 'We need you',
    speaker: Speaker.chief,
    place: TutorialPlace.shop,
    order: 0,
    minLevel: 1,
    lines: [
      { text: 'Welcome to the Shop!\nEverything here has its price in Shards.' },
      {
        text: 'Shards are a special currency, which allows you to improve your experience in this village.\n\nSome furniture for your House costs them too.',
        spot: 'Get Shards',
      },
      {
        text: "They can't be bought, but there are different ways of earning them. This is one!",
        spot: 'Ads Corner',
      },
      {
        text: "You can get a cool new look for yourself here, but make sure it actually fits you before getting it!\n\nAnd let's not forget the convenience of having additional Equipment Set slots, or even the BeastMaster title.",
        spot: 'Shelves',
      },
      {
        text: "Apart from some food and Summoner Stones, nothing you purchase here will make you stronger in battle, but every purchase will contribute to our village's development.\n\nAnd besides, who knows!\nYour enemies might even be stunned by your new look!",
      },
      {
        text: 'You can also share some Shards with your friends, if you so wish.\nAfter all, an experience is that much better when it can be shared.\n\nEither way, have a look around!',
      },
    ],
  },
  {
    number: 22,
    title: "It's show time",
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.leaderboard,
    order: 0,
    minLevel: 3,
    lines: [
      {
        text: 'Welcome to the Leaderboard!\n\nHere you can see and compare your performance with that of other adventurers!',
      },
      {
        text: 'The Leaderboard is where the Fight Score you are given in each dungeon room comes into play.\n\nWorry not though - your score will improve over time, as you get better at facing the monsters.',
      },
      {
        text: "What good comes if you rank high?\nYou'll have everyone's attention, and your name will be on everyone's lips.",
      },
      {
        text: "Also, you can ask me anytime if you want to check out a certain adventurer.\nI'll tell you their stats and many other interesting details.\n\nIt's fun to check other adventurers out, and might give you insight on which Path to follow.",
      },
      {
        text: "By default, this board displays your score when available. You can change that to display the first places though.\n\nMake sure to check out your and other adventurers' performance every once in a while!",
        spot: 'Find me',
      },
    ],
  },
  {
    number: 27,
    title: 'For Honor',
    speaker: Speaker.chief,
    place: TutorialPlace.arena,
    order: 0,
    minLevel: 20,
    lines: [
      {
        text: "Come, adventurer! It is time you saw this!\n\nThis portal you see here is a very unique one: it does not lead to a dungeon!\nIn fact, this one leads to an area known as the 'Dragons Arena'.",
      },
      {
        text: 'It is a special place, where many adventurers come in search of glory.\n\nThey team up and fight each other in fierce battles!',
      },
      {
        text: "Two teams of three go in, and only one comes out.\nIf there aren't enough participants available, villagers will fill the teams!\n\nIt's the perfect place to test your abilities and knowledge, and to push your limits.",
        spot: 'party',
      },
      {
        text: "Tournaments are held seasonally, and I'm told there are juicy prizes awaiting the very best players!",
        spot: 'season',
        top: 0.4,
      },
      {
        text: "You will also gain some special 'Dragon Badges', which can be traded for unique rewards!",
        spot: 'badges',
        top: 0.4,
      },
      {
        text: "While it may be a little too early for you to fight in the Arena yourself, our village's Heroes will help you out!",
      },
      {
        text: 'Head to the Hero Chamber to find out who is available to help you out this week!',
        spot: 'Choose a hero',
        top: 0.2,
      },
    ],
  },
  {
    number: 28,
    title: 'The Hero Chamber',
    speaker: Speaker.chief,
    place: TutorialPlace.arena,
    screen: 1,
    order: 1,
    minLevel: 20,
    lines: [
      { text: 'What you see here is the Hero Chamber.\n\nCome here before the fights to prepare!' },
      {
        text: "You can pick any of the heroes you see here.\nOnly some of them are available each week, but I'm told you can arrange for more to be.\n\nEach Hero has unique skills and characteristics.\nMake sure to check them out before heading in!",
      },
      {
        text: 'Also, make sure to fight often with the heroes you like.\nIf you reach a certain number of fights, they will stay available for another week.',
      },
    ],
  },
  {
    number: 29,
    title: 'For Glory',
    speaker: Speaker.chief,
    place: TutorialPlace.arena,
    order: 2,
    minLevel: 100,
    lines: [
      {
        text: "Look who it is!\nNone other than our Great Adventurer!\n\nYou have come really far.\nI am proud of what you've become, and you should be too!",
      },
      {
        text: "You have made a name both for yourself and our village.\nIt's about time we let you prove your worth in the Arena as well!\n\nYou can now go in alone, without any Hero to back you up!\nGood luck!",
      },
    ],
  },
];
