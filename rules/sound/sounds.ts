/**
 * Sounds travel as notes, and each device plays them into samples itself: a few kB instead of 2 MB of packed music, and
 * the jumps inside a piece fall on the very sample, which no packed form promises in every browser.
 */

import { playEffect } from './effect.ts';
import { fightEffects } from './effects/fight.ts';
import { menuEffects } from './effects/menu.ts';
import { fightSoundLengths, menuSoundLengths, soundtrackClips } from './lengths.ts';
import { playScore } from './mixer.ts';
import { arena } from './music/arena.ts';
import { dungeon } from './music/dungeon.ts';
import { grandDungeon } from './music/grandDungeon.ts';
import { keeper } from './music/keeper.ts';
import { village } from './music/village.ts';

const pieces = [village, dungeon, arena, grandDungeon, keeper];

const makers = {
  menu: (number: number) => [playEffect(menuEffects[number - 1]!, menuSoundLengths[number]!)],
  fight: (number: number) => [playEffect(fightEffects[number - 1]!, fightSoundLengths[number]!)],
  soundtrack: (number: number) => playScore(pieces[number - 1]!, soundtrackClips[number]!),
};

export type SoundKind = keyof typeof makers;

/** The samples of a sound by its number, from 1: one channel for an effect, two for music. */
export function makeSound(kind: SoundKind, number: number): Float32Array<ArrayBuffer>[] {
  return makers[kind](number);
}
