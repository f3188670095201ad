/*
 * Renders sounds from the game's rules into numbered WAV files below a folder given on the command
 * line. Each shelf names a kind of sound, its subfolder and how many there are; every number is
 * synthesised, encoded and written in turn.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fightSoundLengths, menuSoundLengths, sampleRate, soundtrackClips } from '../../rules/sound/lengths.ts';
import { makeSound, type SoundKind } from '../../rules/sound/sounds.ts';
import { toWaveFile } from './wave.ts';

/** Writes all sounds as files to listen to. The game itself needs none: each device plays the notes anew. */
const [folder] = process.argv.slice(2);
if (!folder) throw new Error('Say where the sounds shall go: tsx art/sound/build.ts FOLDER');

/**
 * Number 0 of each table is skipped: a table of 4 entries gives 1.wav to 3.wav.
 */
const shelves: [SoundKind, path: string, count: number][] = [
  ['menu', 'sfx/menu', menuSoundLengths.length - 1],
  ['fight', 'sfx/fight', fightSoundLengths.length - 1],
  ['soundtrack', 'soundtrack', soundtrackClips.length - 1],
];

for (const [kind, path, count] of shelves) {
  for (let number = 1; number <= count; number++) {
    const file = join(folder, path, `${number}.wav`);
    // Recursive also means that a folder which already exists is no error.
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, toWaveFile(makeSound(kind, number), sampleRate));
  }
}
