/*
 * Writes a march as data for `playScore`, which sets the sections one after another and has
 * `readLine` turn each line into notes. Chord steps such as `1+2+3` and roots such as `r` take
 * their heights from the section's chords and the player's `from`, so one accompaniment serves
 * many harmonies. The fanfare opens and closes the piece, with five stretches of eight bars
 * between. A name used in `lines` must also stand in `players`, since its volume and instrument
 * are looked up there.
 */
import type { Score } from '../mixer.ts';

/**
 * The opening fanfare has its own 4 seconds; the 43 bars after it are five times 8 and a last 3.
 * They share 57.333 seconds, about 1.333 each, the same pace as the opening's 4 / 3.
 */
const bar = 57.333 / 43;

/**
 * Seven bars only: each use adds an eighth, on e5 over A or on d5 over D. Left alone, the line
 * would start again in bar eight.
 */
const proud = `d5 - - c#5 d5 - a4 -  | f#5 - - e5 d5 - - - | g5 - - f#5 e5 - d5 - | f#5 - - - a4 - . .
             | b4 - - c#5 d5 - f#5 - | e5 - - d5 b4 - - -  | c#5 - - d5 e5 - c#5 -`;
/**
 * The fiddles answer between the bass notes. Over D, from a3, their `1+2+3` is a3, d4 and f#4.
 */
const march = {
  fiddles: '. 1+2+3 . 1+2+3',
  bass: 'r . r5 .',
  snare: 'x . . x~ x . x~ x~',
  greatDrum: 'x . | x x~',
};

/**
 * Three bars, to match the three chords beside it.
 */
const call = {
  horn: 'd5! - - a4 d5 - - e5 | g5! - - - f#5 - e5 - | e5! - - - - . . .',
  second: '1+2 - - - | 1+2 - - - | 1+2 - - .',
  bass: 'r - r . | r - r . | r - . .',
  snare: 'x! . x~ x~ x . x~ x~ | x! . x~ x~ x . x~ x~ | x~ x~ x~ x x x! . .',
  greatDrum: 'x .',
};

/** Banners, and a march that thinks well of itself. Two beats to the bar. */
export const arena: Score<'horn' | 'second' | 'reedPipe' | 'fiddles' | 'bass' | 'snare' | 'greatDrum'> = {
  hall: { seconds: 1.6, dull: 3400 },
  players: {
    horn: { instrument: 'horn', volume: 0.8, place: 0.15, hall: 0.4 },
    second: { instrument: 'horn', volume: 0.35, place: -0.35, hall: 0.5, from: 'f#4' },
    reedPipe: { instrument: 'reedPipe', volume: 0.75, place: 0.3, hall: 0.4 },
    fiddles: { instrument: 'shortFiddles', volume: 0.4, place: -0.3, from: 'a3' },
    bass: { instrument: 'bass', volume: 0.6, hall: 0.1, from: 'a2' },
    snare: { instrument: 'snare', volume: 0.55, place: 0.1 },
    greatDrum: { instrument: 'greatDrum', volume: 0.5 },
  },
  sections: [
    { seconds: 4, bars: 3, chords: 'D | G | A', lines: call },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'D | D | G | D | Bm | Em | A | A',
      lines: { ...march, horn: `${proud} | e5 - - - - - . .` },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'D | D | G | D | Bm | Em | A | D',
      lines: { ...march, horn: `${proud} | d5 - - - - - . .`, second: '1+2 - - -' },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'Bm | F#m | G | D | Em | Bm | G | A',
      lines: {
        reedPipe: `f#5 - - - d5 - b4 - | c#5 - - - a4 - - -  | b4 - - c#5 d5 - g5 - | f#5 - - - - - . .
                 | g5 - - - e5 - b4 -  | d5 - - - f#5 - - -  | d5 - - e5 d5 - b4 -  | c#5 - - - e5 - . .`,
        fiddles: '1 3 2 3',
        bass: 'r - . .',
        snare: '. . . x~ | . . . x~ | . . . x~ | . . x~ x~',
        greatDrum: 'x . | .',
      },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'D | C | G | D | D | C | G | A',
      lines: {
        horn: `a4 - d5 - f#5 - a5 - | g5 - - - e5 - c5 -  | d5 - - b4 d5 - g5 - | f#5 - - - - - . .
             | a4 - d5 - f#5 - a5 - | g5 - - a5 g5 - e5 - | d5 - - e5 d5 - b4 - | c#5 - - d5 e5 - . .`,
        second: '1+2 - - -',
        fiddles: '1+2+3 1~ 1~ 1+2+3',
        bass: 'r . r r5',
        snare: '. . . x~ | . . x~ x~',
        greatDrum: 'x . | x x~',
      },
    },
    {
      seconds: 8 * bar,
      bars: 8,
      chords: 'D | D | G | D | Bm | Em | A | D',
      lines: { ...march, horn: `${proud} | d5 - - - - - . .`, second: '1+2 - - -' },
    },
    { seconds: 3 * bar, bars: 3, chords: 'D | G | A', lines: call },
  ],
};
