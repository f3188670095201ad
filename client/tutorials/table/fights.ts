import { TutorialPlace } from '../../../rules/enumerations.ts';
import { Speaker } from '../../../rules/speakers.ts';
import { closeAllPopups } from '../../app/overlays.ts';
import { openFightMonsterEntry } from '../../fight/solo/fightMonsterEntry.ts';
import { canBurst, canCapture } from '../due.ts';
import type { Tutorial } from '../tutorial.ts';

/** In the dungeons, where the Portal Keeper comes along. */
export const fightTutorials: readonly Tutorial[] = [
  {
    number: 2,
    title: 'Baby steps',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.soloFight,
    order: 0,
    minLevel: 1,
    starts: 'byItself',
    lines: [
      { text: 'Welcome to your first dungeon!' },
      {
        text: "That is your current enemy.\n\nDefeat it and you'll advance deeper into the dungeon.",
        spot: 'monster',
        top: 0.1,
      },
      {
        text: 'There are different skills you can use to fight the monsters.\n\nYou will unlock more as you level up, but for now, try to use one!',
        spot: 'skills',
        top: 0.15,
      },
    ],
  },
  {
    number: 3,
    title: 'Hone your skill',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.soloFight,
    screen: 1,
    order: 1,
    minLevel: 1,
    starts: 'byItself',
    lines: [
      {
        text: "You can either 'Activate' a skill or 'Counter' the enemy's attack with it.\n\nWith 'Activate' your skill will deal full damage to the enemy.",
        spot: 'ways to use a skill',
      },
      {
        text: "With 'Counter', your skill will deal less damage but you will gain a temporary shield that expires at the start of your next turn.\n\nIt takes the place of lost HP, so use Counter at the right time: with full HP, there is no shield.",
        spot: 'ways to use a skill',
      },
      {
        text: 'I should also tell you that skills have a basic chance of critically striking, as well as missing their target.',
      },
      {
        text: 'You will miss your skills at times, but the enemies will too!\nAs such, it is always worth fighting until the end.\n\nGood luck!',
      },
    ],
  },
  {
    number: 4,
    title: 'Get that loot',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.soloFight,
    screen: 2,
    order: 2,
    minLevel: 2,
    lines: [
      {
        text: 'Congratulations on defeating that monster!\n\nThese are the experience, money and items you gained from the fight.',
        spot: 'rewards',
        top: 0.1,
      },
      {
        text: "Monsters drop resources, and sometimes even pieces of equipment.\n\nEquipment pieces have levels ranging from 1 to 5, so getting a strong one won't be that easy.",
      },
      {
        text: 'The new equipment will be yours to take, while I will take duplicates and weaker ones and dismantle them.',
      },
      {
        text: "Also, you might have noticed this 'Fight Score' right here.\nIt represents how well you fought thus far.\n\nSee it as a way to show off your ability at tackling the different monsters!",
        spot: 'fight score',
        top: 0.5,
      },
      { text: "This is all!\nLet me know when you're ready to move on to the next monster.", spot: 'way on' },
    ],
  },
  {
    number: 10,
    title: 'Burst that Blight',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.soloFight,
    order: 3,
    minLevel: 6,
    due: canBurst,
    lines: [
      {
        text: 'You will surely have noticed that most skills have elements by now.\n\nWhat you might not have noticed though is that whenever you use a skill with an element...',
        spot: 'skills',
        top: 0.2,
      },
      {
        text: "...that applies an aura of the same color to your opponent.\n\nI call this particular effect 'elemental blight'. While it doesn't do much per se...",
        spot: 'monster',
        top: 0.6,
      },
      {
        text: "...I've heard hitting the enemy with a particular element afterwards will cause an explosion.\n\nAttacks that cause what is called an 'elemental burst' deal additional damage, apparently.",
      },
      {
        text: "I'm told that when an enemy has a blight, if you focus on your skills, you will be able to see the ones that can burst it.\n\nWhen in doubt, try inspecting the enemy!",
      },
      {
        text: "You can counter enemies' elemental bursts on you by, you guessed it... using Counter!\n\nOn any elemental skill, using Counter will change your blight to that of the skill.",
      },
      { text: "Predicting your opponent's next move is key to surviving the toughest dungeons!" },
    ],
  },
  {
    number: 18,
    title: 'Time to tame',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.soloFight,
    order: 4,
    minLevel: 10,
    offerUpToLevel: 40,
    due: canCapture,
    lines: [
      {
        text: "Sorry if I surprised you, but I thought it was time I told you about something...\n\nSpecifically, what I'm referring to can be found here.",
        spot: 'Monster',
      },
      {
        text: "Since you've become quite accustomed to fighting these monsters...\n\n...I asked the Beast Tamer to let you try and capture the monsters you fight!",
        enter: openFightMonsterEntry,
        back: closeAllPopups,
      },
      {
        text: "My estimate of your chances of capturing is mostly based on the times you've fought a monster of this species...\n\n...and also on the level of the monster, as stronger monsters are more likely to survive the capture.",
      },
      {
        text: "All you need to do is let me know and I'll place a trap.\nThen, defeat the monster to try and lure it inside the trap.\n\nWhat good comes from capturing those monsters? Well, you will gain more information about the monster.",
      },
      {
        text: "Hahaha! Don't look that disappointed.\n\nThere's more, of course, but I promised to let the Beast Tamer tell you later.",
      },
    ],
  },
  {
    number: 31,
    title: 'Feel the Frenzy',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.soloFight,
    order: 5,
    minLevel: 15,
    lines: [
      {
        text: "Hey adventurer!\nHave you ever noticed your life energy glowing?\n\nThis happens when fights drag on for a while, and it's called Frenzy.",
        spot: 'life energy',
        top: 0.4,
      },
      {
        text: "Both you and your enemy are fatigued from the fight, and slowly build up Erosion.\n\nErosion limits the amount of HP you can recover. If you find yourself at higher levels of HP, you'll actually lose some.",
      },
      {
        text: 'You may not notice much of a difference right when it starts but as the fight drags on further, it can really make or break things.',
      },
      {
        text: "It's a dangerous mode to fight in, so we usually try to finish off our enemies before even entering it, or soon after.\n\nWorry not, though.\nSince we take a short break between rooms, it won't carry over to the next.",
      },
    ],
  },
  {
    number: 33,
    title: 'What is that?',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.soloFight,
    screen: 10,
    order: 100,
    minLevel: 5,
    once: true,
    lines: [
      { text: 'Wait a second...\n\nWhat is that?!\nI have never seen anything like it...', top: 0.55 },
      { text: "Do your best!\n\nI'm with you!", top: 0.55 },
    ],
  },
  {
    number: 34,
    title: 'Watch out!',
    speaker: Speaker.portalKeeper,
    place: TutorialPlace.keeper,
    order: 0,
    minLevel: 7,
    starts: 'byItself',
    lines: [
      {
        text: 'Hey adventurer, wait a second...\n\nLet me explain.\nDo you remember the giant monster you ran into a while ago?',
      },
      {
        text: "...well, I looked into it.\n\nThey are known as 'Dungeon Keepers', but there isn't much information about them that I could find.\n\nI look forward to learning more from your fights!",
      },
      {
        text: 'Due to their power, you may not be able to face them alone.\n\nAs such, I spoke with the Chief and we devised a way for you to get help when facing them.',
      },
      {
        text: "Just tell me when you need help fighting a Dungeon Keeper and I will send a signal.\n\nI guarantee someone will come to help you out - and who knows, maybe one day you'll be able to return the favor.",
        spot: 'help',
        top: 0.2,
      },
      {
        text: "Do keep in mind that you'll need Summoner Stones to summon other adventurers.\n\nThey can be found as monster drops, though there may be other ways of obtaining them...",
        spot: 'stones',
        top: 0.2,
      },
    ],
  },
];
