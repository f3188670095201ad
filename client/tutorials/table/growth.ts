/*
 * Supplies the tutorials of the mastery, armory and character places as one constant array, built
 * once when the module loads. Order counts from 0 within a place, so the two mastery entries hold
 * 0 and 1, and the second also names screen 1. Nearly everything is text; only the armory speech
 * acts on the game, through enter and back functions that are stored here and called later by the
 * reader of the table. Spots are plain strings: findSpot compares such names exactly with
 * data-spot and aria-label, so a label that is reworded on a screen has to be reworded here too.
 */
import { TutorialPlace } from '../../../rules/enumerations.ts';
import { Speaker } from '../../../rules/speakers.ts';
import { closeArmoryDetail, openArmoryDetail } from '../../armory/armoryScreen.ts';
import type { Tutorial } from '../tutorial.ts';

/**
 * The piece that the armory speech shows as its example. The spoken line says "these boots right
 * here", so the number and that text have to change together, or the smith would talk about one
 * piece while the detail shows another. It is used only as the argument of openArmoryDetail. The
 * tutorial "Find your Path" also has the number 6, but nothing links the two, and renumbering one
 * must leave the other alone. Keeping the value in one constant means that going forwards and
 * coming back open the same piece.
 */
const BOOTS = 6;
/**
 * Wrapped in a function because the table needs something to call later; openArmoryDetail(BOOTS)
 * written straight into an entry would open the detail while the module loads. It must stand above
 * the table, which reads this constant as it is built. Two lines of the armory speech use it in
 * mirrored pairs: the sixth enters with showBoots and goes back with closeArmoryDetail, the eighth
 * does the reverse. The seventh has neither and relies on the detail still being open. Forwards
 * from the fifth line that gives closed, open, open, closed, and stepping back undoes it in the
 * same way. A line put between them inherits the open detail.
 */
const showBoots = () => openArmoryDetail(BOOTS);

/** Where characters grow: paths, equipment and what they come to. */
export const growthTutorials: readonly Tutorial[] = [
  {
    number: 6,
    title: 'Find your Path',
    speaker: Speaker.elder,
    place: TutorialPlace.mastery,
    order: 0,
    minLevel: 2,
    lines: [
      { text: 'Welcome!\nThis right here is the Mastery Circle.' },
      {
        text: 'Shown in the middle are your available mastery points.\n\nYou will gain more as you level up. Every time you do, make sure to come here to use them!',
        spot: 'Affinity Chamber',
        top: 0.05,
      },
      {
        text: 'There are three base Paths:\nRogue on the bottom,\nWarrior on the right,\nMage on the left.',
        spot: 'base paths',
        top: 0.05,
      },
      {
        text: 'You can spend your mastery points to gain new skills, both passive and active.\n\nActive skills are the ones you use in fights, while Passive skills are buffs that boost your characteristics.',
      },
      {
        text: 'Skills you can reach next are the pulsing ones.\n\nYou may have guessed it, but the numbers on them show the points needed to unlock them.',
      },
      {
        text: "While spending a single point won't always give you access to a new skill, each will give you characteristic points associated with that Path.",
      },
      {
        text: 'If you ever find yourself in need of more guidance, you can check out my very own Path Guide there.',
        spot: 'Path Guide',
      },
      {
        text: "Be careful when you place points though, as you can't take back these points once spent.\n\nThere are ways to do that, but they aren't easy to come by.",
        spot: 'Reset Mastery',
      },
      {
        text: 'One last tip: you can push that mark in the middle to reveal a secret room.',
        spot: 'Affinity Chamber',
        top: 0.1,
      },
    ],
  },
  {
    number: 7,
    title: 'Refine your Path',
    speaker: Speaker.elder,
    place: TutorialPlace.mastery,
    screen: 1,
    order: 1,
    minLevel: 2,
    lines: [
      {
        text: 'Welcome to the Affinity Chamber.\n\nEvery time you level up, you can come here to meditate on what kind of Adventurer you want to be.',
      },
      {
        text: 'There are four aspects on which you can focus: Will, Strength, Endurance and Dexterity.\n\nYou can see them as a way to further personalize the Mastery Path you chose.',
      },
      {
        text: 'Will you be a powerful caster, and strengthen your Will?\n\nOr will you be a mighty warrior, and work on your Strength?',
      },
      { text: 'You could go Endurance and be more resilient...\n\n...or go Dexterity, and surprise your enemies.' },
      {
        text: "Every affinity is more or less useful, depending on the Path you chose.\n\nI'm looking forward to seeing what choice you'll make!",
      },
    ],
  },
  {
    number: 8,
    title: 'Mage in shiny armor',
    speaker: Speaker.smith,
    place: TutorialPlace.armory,
    order: 0,
    minLevel: 2,
    lines: [
      {
        text: 'Welcome!\nYou must be our new adventurer!\n\nThis you see here is the Armory. I create and upgrade the equipment you wear!',
      },
      {
        text: "...or rather will wear, once you bring me the necessary resources!\n\nYou heard well: bring me those smelly monster scraps and I'll turn them into works of art!",
      },
      {
        text: 'So all you need to do is defeat those monsters, and come here with some money.\n\nWhat? You thought I worked for free?!\nHell no! Gotta make a living for myself, you know.',
      },
      {
        text: "How do you earn money, you ask?\nFighting those monsters is a good way!\nThough I'm sure you will find other ways to make money in the future.",
      },
      {
        text: "Back to us though, pick any equipment in this list and I'll tell you what I know about it.\n\nI can craft some equipment pieces for you, and upgrade them up to level 5!",
      },
      {
        text: 'For example, these boots right here.\n\nMake sure to check the resources required and the stats it gives before proceeding with the order!',
        spot: 'piece',
        top: 0.625,
        enter: showBoots,
        back: closeArmoryDetail,
      },
      {
        text: "Once you are ready and have the money too, let me know and I'll craft or upgrade it for you.\n\nYou can then equip it from the Character Board right there!",
        spot: 'Character',
      },
      {
        text: 'I must tell you though, there will be some equipment pieces that I cannot make nor upgrade.\n\nThey are still kept here in the Armory, but you will have to obtain them on your own!',
        enter: closeArmoryDetail,
        back: showBoots,
      },
    ],
  },
  {
    number: 30,
    title: 'You got character!',
    speaker: Speaker.elder,
    place: TutorialPlace.character,
    order: 0,
    minLevel: 5,
    lines: [
      {
        text: 'Oh, yes.\nI might have forgotten to tell you about this magic board right here.\n\nThis Character Board shows your current characteristics.\nWorry not, only you can see them though!',
      },
      {
        text: 'What do I see then, you ask?\nWhy, my own god-like stats, what else!\n\nAs you level up further, you will see a big difference too.',
      },
      {
        text: 'Either way, remember you can always point at a characteristic and the board will tell you more about it.',
        spot: 'stats',
        top: 0.4,
      },
      {
        text: 'The toggle down there allows you to display your base and equipment bonus values, instead of their sum with mixed passives and food buffs added, which is usually shown.',
        spot: "Equipment's part",
      },
      {
        text: 'This mirror image of yourself allows you to customize your looks.\n\nI am sure you will find new ones during your adventure.',
        spot: 'Your look',
        top: 0.4,
      },
      {
        text: "The rest of the board shows your current equipment set, which you can customize to your heart's content.",
        spot: 'equipment',
        top: 0.1,
      },
      { text: 'Always remember: this is a magic board, so pointing at things will often yield answers.\nHave fun!' },
    ],
  },
];
