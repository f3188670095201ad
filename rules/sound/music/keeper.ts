/*
 * Drives a fast piece in D minor with a few one-bar patterns, named once and reused under changing
 * chords and tunes. The patterns hold steps and roots, which `readLine` works out anew for each
 * bar's chord. The bar of breath ends both the opening and the whole piece over the same A chord.
 * Between them reed pipe and horn take turns with the tune.
 */
import type { Score } from '../mixer.ts';

/**
 * After an opening of 3.829 seconds come 28 bars (8 + 8 + 8 + 3 + 1) in 53.936, about 1.926 each.
 * The first bar takes what the breath leaves of the opening, about 1.903 seconds.
 */
const bar = 53.936 / 28;
/**
 * Sixteen words of about 0.12 seconds each. From a4 over Dm the steps 1, 2, 3 and 4 are a4, d5, f5
 * and a5, so the line keeps leaping back to f5.
 */
const alarm = '1 3 2 3 1 3 2 3 1 3 2 3 1 3 4 3';
/**
 * As many words as the fiddles' alarm, so the two move together. Over Dm, from a2, `r` is d3, `r5`
 * is a3 and `r8` is d4. The breath repeats the first fourteen words and rests for the last two.
 */
const run = 'r r r8 r r r r8 r r r r8 r r r5 r8 r5';
/** The bar that leads on: all stop for breath just before the next. */
const breath = {
  fiddles: '1 3 2 3 1 3 2 3 1 3 2 3 1 3 . .',
  bass: 'r r r8 r r r r8 r r r r8 r r r5 . .',
  greatDrum: 'x . . x . x x! .',
  snare: '. . x . x x~ x .',
  shaker: 'x~ x~ x x~ x~ x~ x .',
};
/**
 * Three strokes at 0, 3 and 6 eighths of the bar. The first sounds a little stronger, since
 * `readLine` gives the start of a bar full volume and these others 0.84.
 */
const drive = 'x . . x . . x .';
/**
 * Strokes at 2 and 6 eighths, so the second one falls together with the last stroke of the great
 * drum.
 */
const backbeat = '. . x . . . x .';

/** Something large has noticed you. */
export const keeper: Score<
  'fiddles' | 'bass' | 'reedPipe' | 'horn' | 'stabs' | 'greatDrum' | 'snare' | 'shaker' | 'bell'
> = {
  hall: { seconds: 1.4, dull: 2800 },
  players: {
    fiddles: { instrument: 'shortFiddles', volume: 0.4, place: -0.35, from: 'a4' },
    bass: { instrument: 'bass', volume: 0.6, hall: 0.1, from: 'a2' },
    reedPipe: { instrument: 'reedPipe', volume: 0.85, place: 0.2, hall: 0.4 },
    horn: { instrument: 'horn', volume: 0.85, place: 0.2, hall: 0.5 },
    stabs: { instrument: 'horn', volume: 0.35, place: -0.2, hall: 0.4, from: 'a3' },
    greatDrum: { instrument: 'greatDrum', volume: 0.5 },
    snare: { instrument: 'snare', volume: 0.6, place: 0.1 },
    shaker: { instrument: 'shaker', volume: 0.3, place: -0.4 },
    bell: { instrument: 'bell', volume: 0.35, place: 0.4, hall: 0.6 },
  },
  sections: [
    {
      seconds: 3.829 - bar,
      bars: 1,
      chords: 'Dm',
      lines: { fiddles: alarm, bass: run, stabs: '1+2+3! . . .', greatDrum: drive, shaker: 'x~ x~ x x~ x~ x~ x x~' },
    },
    {
      seconds: bar,
      bars: 1,
      chords: 'A',
      lines: breath,
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'Dm | Dm | Bb | C | Dm | Dm | Gm | A',
      lines: {
        reedPipe: `d5 - . d5 e5 - f5 - | e5 - d5 - a4 - - . | d5 - . bb4 d5 - f5 - | e5 - - d5 c5 - - .
                 | a4 - . d5 f5 - a5 - | g5 - f5 - d5 - - . | bb4 - . d5 g5 - f5 - | e5 - - - c#5 - - .`,
        fiddles: alarm,
        bass: run,
        stabs: '1+2+3 . . . | .',
        greatDrum: drive,
        snare: backbeat,
        shaker: 'x~ x~ x x~ x~ x~ x x~',
      },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'F | C | Gm | Dm | Bb | F/A | Gm | A',
      lines: {
        horn: `a4 - - g4 f4 - c5 -  | g4 - - e4 c5 - - .  | bb4 - - a4 g4 - d5 - | a4 - - f4 d5 - - .
             | f5 - - d5 bb4 - d5 - | c5 - - f5 a4 - - .  | g4 - bb4 - d5 - f5 - | e5 - c#5 - a4 - - .`,
        stabs: '1+2 - - . 1+2 - - .',
        fiddles: '1 . 2 . 3 . 2 .',
        bass: run,
        greatDrum: drive,
        snare: `${backbeat} | . . x . . x~ x x~`,
        shaker: 'x~ x~ x x~ x~ x~ x x~',
      },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'Dm | Eb | Dm | Eb | Gm | A | Bb | A',
      lines: {
        horn: `d4 - - a4 - - d5 - | eb5 - - bb4 - - g4 - | f4 - - a4 - - d5 - | g4 - - bb4 - - eb5 -
             | d5 - - bb4 - - g4 - | c#5 - - e5 - - a4 - | f5 - - d5 - - bb4 - | e5 - - - c#5 - - .`,
        bell: 'd5 - - - | . | d5 - - - | . | g5 - - - | . | d5 - - - | .',
        stabs: '1+2+3 . . 1+2+3 . . 1+2+3 .',
        fiddles: alarm,
        bass: 'r - . r - . r . | r - . r - . r r5',
        greatDrum: 'x! . . x! . . x! .',
        snare: '. | . . . . . . x x',
      },
    },
    {
      seconds: 3 * bar,
      bars: 3,
      chords: 'Dm | Bb | Gm',
      lines: {
        reedPipe: 'd5 - . d5 e5 - f5 - | f5 - - d5 bb4 - - . | g4 - bb4 - d5 - - .',
        fiddles: alarm,
        bass: run,
        stabs: '1+2+3 . . .',
        greatDrum: drive,
        snare: backbeat,
        shaker: 'x~ x~ x x~ x~ x~ x x~',
      },
    },
    {
      seconds: bar,
      bars: 1,
      chords: 'A',
      lines: breath,
    },
  ],
};
