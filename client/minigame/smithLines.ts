/*
 * Keeps what the smith says in the minigame: one line for each screen, and others for extra time,
 * too few resources and turned cards. The screen lines are functions, so the one for the start
 * follows the free attempts stored at the moment it is asked for.
 */
import { dataStore } from '../store/dataStore.ts';
import type { MemoryScreen } from './memoryGame.ts';

/** What the smith says on each screen. */
const byScreen: Record<MemoryScreen, () => string> = {
  start: () =>
    dataStore.read('minigameFree').attempts > 0
      ? 'I could definitely use a break now!\nWanna play with me?'
      : "Blacksmithing did wonders for my memory!\nYou don't believe me? I'm ready to play!",
  floors: () => "What Floor do we play?\nBeat me and I'll give you some equipment!",
  // The 10 here and the 20 in extraTimeLine are plain text, while the price charged comes from
  // memoryPrices. Whoever changes a price has to change these too.
  payment: () => "Let's see.. 10 resources should do.\nMy time is precious, you know!",
  countdown: () => 'Get ready...!',
  board: () => "Game's on!\nShow me your moves!",
  victory: () => "You beat me!\nHere's your reward!",
  defeat: () => 'You underestimated me!\nGotta train some more!',
};

export const screenLine = (screen: MemoryScreen): string => byScreen[screen]();

export const extraTimeLine = "Alright, I'll go easy on you!\nBut that's gonna be 20 resources!";
export const tooPoorLine = "You don't have enough resources of that floor!";

/** Said by chance after two cards. */
export const mismatchLines = [
  'Heh, you better think carefully before making your move!',
  'You thought you had it huh?\nThink again!',
  '..You gotta match the cards, you know.',
];
export const matchLines = [
  "Oh, nice one!\nBut it won't be enough!",
  'Huh, I thought that was over there.\nGood job!',
  "Slow down!\nI can't keep up with you!",
];
