/*
 * Builds a piece from short patterns that the sections share and that `readLine` repeats until a
 * section is full. The pizzicato and shaker run on under the tunes, rest or change in the quiet
 * middle, and break off in the turning bar. That bar stands both at the end of the opening and at
 * the end of the piece, with the same chord, length and lines, so both times it gives the same
 * notes.
 */
import type { Score } from '../mixer.ts';

/**
 * The opening takes 4.864 seconds, and the 24 bars after it (8 + 8 + 4 + 3 + 1) take 58.336, about
 * 2.431 each. The first bar gets what the turning bar leaves of the opening: 4.864 - 2.431 = 2.433
 * seconds, nearly the same pace.
 */
const bar = 58.336 / 24;

/**
 * Sixteen words make one bar, so each lasts about 0.152 seconds. Steps count from the player's
 * lowest note, not from the root: from a3, Am gives a3, c4, e4 and a4 for 1 to 4, while F gives
 * a3, c4, f4 and a4.
 */
const steps = '1 . 1 3 . 1 4 . 1 . 1 3 . 4 3 2';
/**
 * Spread into a section's `lines` first, so that a line written after it under the same name would
 * win. The shaker has eight words to the pizzicato's sixteen, so one shake spans two steps.
 */
const hurry = { pizzicato: steps, shaker: 'x~ x~ x x~ x~ x~ x x~' };

/** The bar that leads on. It falls silent just before the next, as if something had been heard. */
const turn = {
  pizzicato: '1 . 1 3 . 1 4 . 1 . 1 3 . 4 . .',
  bass: 'r - . r . r r5 .',
  handDrum: 'x . . x . x x .',
  shaker: 'x~ x~ x x~ x~ x~ x .',
};

/** Quick steps over stone, and a tune that looks round each corner first. */
export const dungeon: Score<
  'pizzicato' | 'bass' | 'whistle' | 'reedPipe' | 'fiddles' | 'bell' | 'handDrum' | 'woodBlock' | 'shaker'
> = {
  hall: { seconds: 1.8, dull: 2600 },
  players: {
    pizzicato: { instrument: 'pizzicato', volume: 0.55, place: -0.35, from: 'a3' },
    bass: { instrument: 'bass', volume: 0.55, hall: 0.1, from: 'a2' },
    whistle: { instrument: 'whistle', volume: 0.65, place: 0.25, hall: 0.5 },
    reedPipe: { instrument: 'reedPipe', volume: 0.7, place: 0.1, hall: 0.4 },
    fiddles: { instrument: 'fiddles', volume: 0.2, place: -0.1, hall: 0.6, from: 'e4' },
    bell: { instrument: 'bell', volume: 0.4, place: 0.5, hall: 0.8 },
    handDrum: { instrument: 'handDrum', volume: 0.6 },
    woodBlock: { instrument: 'woodBlock', volume: 0.4, place: 0.5, hall: 0.6 },
    shaker: { instrument: 'shaker', volume: 0.3, place: -0.5 },
  },
  sections: [
    {
      seconds: 4.864 - bar,
      bars: 1,
      chords: 'Am',
      lines: { ...hurry, bass: 'r - . r . . r .', handDrum: 'x . . x . . x .' },
    },
    { seconds: bar, bars: 1, chords: 'E', lines: turn },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'Am | Am | F | F | Dm | Dm | E | E',
      lines: {
        ...hurry,
        whistle: `e4 - - - - - a4 b4 | c5 - - b4 - a4 - - | a4 - - - - - c5 d5  | e5 - - c5 - a4 - .
                | f5 - - e5 - d5 - - | a4 - - - - - . .   | b4 - - g#4 - e4 - - | g#4 - - - b4 - . .`,
        bass: 'r - . r . . r . | r - . r . r5 r .',
        handDrum: 'x . . x~ . . x . | x . . x~ . x~ x .',
        woodBlock: '. | . . . . . . x x~',
      },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'C | G/B | Am | F | Dm | Am/C | Bb | E',
      lines: {
        ...hurry,
        reedPipe: `g4 - c5 - e5 - d5 c5 | d5 - - - b4 - g4 - | a4 - c5 - e5 - d5 c5 | c5 - - - a4 - . .
                 | d5 - f5 - a5 - g5 f5 | e5 - - - c5 - a4 - | d5 - - f5 - - d5 -   | e5 - - - g#4 - b4 -`,
        fiddles: '1+2+3 - - -',
        bass: 'r . r r . r r5 r',
        handDrum: 'x . . x . . x . | x . . x . x x~ x~',
      },
    },
    {
      seconds: 4 * bar,
      bars: 4,
      chords: 'Am | Am | Bb/A | Am',
      lines: {
        bell: 'e5 - - - | . | f5 - - - | .',
        whistle: '. | . . . . e4 - a4 - | bb4 - - - - - a4 - | e4 - - - - - . .',
        pizzicato: '1 . . 1 . . 3 . 1 . . 1 . . 2 .',
        bass: 'r - - - . . . .',
        handDrum: 'x . . . . . x~ . | x . . . . . x~ . | x . . . . . x~ . | x . . . . x~ x x~',
        woodBlock: '. . . . x . . . | . . . . x . x~ .',
      },
    },
    {
      seconds: 3 * bar,
      bars: 3,
      chords: 'F | Dm | E',
      lines: {
        ...hurry,
        whistle: 'a4 - - - c5 - - - | d5 - - - f5 - - - | e5 - - - - - . .',
        fiddles: '1+2+3 - - -',
        bass: 'r - . r . . r .',
        handDrum: 'x . . x . . x .',
      },
    },
    { seconds: bar, bars: 1, chords: 'E', lines: turn },
  ],
};
