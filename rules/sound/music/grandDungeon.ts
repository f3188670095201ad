/*
 * Lays out a slow piece in C minor as sections of chords and lines, which `playScore` places one
 * after another by their `seconds`. The choir, harp and bass mostly follow the chords through step
 * and root words, while horn, ocarina and bell have their notes written out. The same gate bar
 * ends the opening and comes again before the closing chord. Its chord, lines and length must stay
 * equal in both places, or the two would no longer sound alike. The last section lets Cm ring
 * through its first bar and into half of the second.
 */
import type { Score } from '../mixer.ts';

/**
 * The opening ends at 8.5 seconds, and the next 24 bars (8 + 8 + 7 + 1) fill 75.25, about 3.135
 * each. So the gate bars end at 8.5 and at 83.75 seconds. The opening's first two bars share 8.5 -
 * 3.135 = 5.365 seconds and go a little quicker; the close adds 6.25, which makes 90.
 */
const bar = 75.25 / 24;

/** The bar before the gate opens, each time alike. */
const gate = { choir: '1+2+3 - - -', greatDrum: 'x . . . . . x~ x', bass: 'r - - -' };

/** A hall whose far wall no torch reaches. */
export const grandDungeon: Score<'choir' | 'harp' | 'horn' | 'ocarina' | 'bell' | 'bass' | 'greatDrum'> = {
  hall: { seconds: 3.2, dull: 2200 },
  players: {
    choir: { instrument: 'choir', volume: 0.28, hall: 0.6, from: 'g3' },
    harp: { instrument: 'harp', volume: 0.38, place: -0.4, hall: 0.5, from: 'c4' },
    horn: { instrument: 'horn', volume: 0.7, place: 0.25, hall: 0.8 },
    ocarina: { instrument: 'ocarina', volume: 0.55, place: 0.3, hall: 0.8 },
    bell: { instrument: 'bell', volume: 0.4, place: 0.5, hall: 0.8 },
    bass: { instrument: 'bass', volume: 0.55, hall: 0.2, from: 'g2' },
    greatDrum: { instrument: 'greatDrum', volume: 0.6, hall: 0.6 },
  },
  sections: [
    {
      seconds: 8.5 - bar,
      bars: 2,
      chords: 'Cm | Ab',
      lines: { choir: '1+2+3 - - -', bell: 'c5 - - - | .', greatDrum: 'x . . .', bass: 'r - - -' },
    },
    { seconds: bar, bars: 1, chords: 'Gsus4', lines: gate },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'Cm | Cm | Ab | Ab | Fm | Fm | Gsus4 | G',
      lines: {
        horn: `g4 - - - - - c5 d5   | eb5 - - - - d5 c5 - | c5 - - - - - ab4 bb4 | c5 - - - - - . .
             | ab4 - - - - - c5 ab4 | f4 - - - ab4 - - -  | g4 - - - c5 - - -    | b4 - - - - - . .`,
        choir: '1+2+3 - - -',
        harp: '1 2 3 4 3 2 3 2',
        bass: 'r - - - - - r5 -',
        greatDrum: 'x . . . . . x~ . | x . . . x~ . . .',
      },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'Cm | Eb/Bb | Ab | Eb/G | Fm | Cm/Eb | Db | G',
      lines: {
        ocarina: `eb5 - - d5 c5 - g4 -  | bb4 - - - g4 - - -  | ab4 - - bb4 c5 - eb5 - | bb4 - - - - - . .
                | c5 - - bb4 ab4 - f4 - | g4 - - - eb5 - - -  | db5 - - - f5 - - -     | d5 - - - b4 - . .`,
        bell: 'c5 - - - | . | . | . | f5 - - - | . | . | .',
        choir: '1+2 - - -',
        harp: '1 3 4 5 6 5 4 3',
        bass: 'r - - -',
      },
    },
    {
      seconds: 7 * bar,
      bars: 7,
      chords: 'Ab | Bb | Cm | Cm/Bb | Ab | Fm | Db',
      lines: {
        horn: `c5 - - - eb5 - - - | d5 - - - f5 - - -  | eb5 - - d5 c5 - - - | g5 - - - - - eb5 -
             | c5 - - eb5 ab4 - - - | ab4 - - - c5 - - - | f4 - - ab4 db5 - . .`,
        choir: '1+2+3 - - -',
        harp: '1 2 3 4 5 4 3 2',
        bell: '. | . | c5 - - - | . | . | . | f5 - - -',
        bass: 'r - - - - - r5 -',
        greatDrum: 'x . . x~ . . x . | x . . x~ . . x x~',
      },
    },
    { seconds: bar, bars: 1, chords: 'Gsus4', lines: gate },
    {
      seconds: 6.25,
      bars: 2,
      chords: 'Cm',
      lines: {
        choir: '1+2+3 - - - | - - . .',
        harp: '1 2 3 4 5 - - - | .',
        bell: 'c5 - - - | .',
        bass: 'r - - - | - - . .',
        greatDrum: 'x | .',
      },
    },
  ],
};
