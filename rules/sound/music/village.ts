/*
 * Sets a calm piece in G as sections whose lines `readLine` spreads over the bars. The lute's
 * broken chords and the bass carry the harmony, and the other players join or rest from section to
 * section. Each section gives its bars 2 seconds, so `seconds` must be twice `bars` to keep the
 * pace; together they make 60 seconds.
 */
import type { Score } from '../mixer.ts';

/**
 * Two bars of six words, a third of a second each; the second reaches one step higher. From d3
 * over G the first bar is d3, b3, d4, g4, d4, b3. Over C/G the second is e3, c4, e4, c5, e4, c4.
 */
const lute = '1 3 4 5 4 3 | 1 3 4 6 4 3';
/**
 * Three beats: the root sounds for two, about 1.33 seconds, and the third is silent. The name
 * matches the player's, so sections can take it in as plain `bass`.
 */
const bass = 'r - .';
/** Two bars that lead back to the tune, wherever it is taken up again. */
const turn = { lute: '1 3 4 5 4 3', bass };

/** A slow round in three, by the fire: a lute, and whoever feels like playing along. */
export const village: Score<'lute' | 'bass' | 'ocarina' | 'musicBox' | 'fiddles' | 'handDrum' | 'shaker'> = {
  hall: { seconds: 1.3, dull: 3200 },
  players: {
    lute: { instrument: 'lute', volume: 0.48, place: -0.3, from: 'd3' },
    bass: { instrument: 'bass', volume: 0.4, hall: 0.1, from: 'g2' },
    ocarina: { instrument: 'ocarina', volume: 0.45, place: 0.2, hall: 0.5 },
    musicBox: { instrument: 'musicBox', volume: 0.6, place: 0.4, hall: 0.5 },
    fiddles: { instrument: 'fiddles', volume: 0.1, place: -0.1, hall: 0.5, from: 'd4' },
    handDrum: { instrument: 'handDrum', volume: 0.3, place: 0.1 },
    shaker: { instrument: 'shaker', volume: 0.3, place: 0.5 },
  },
  sections: [
    { seconds: 4, bars: 2, chords: 'G | C/G', lines: { lute, bass } },
    { seconds: 4, bars: 2, chords: 'Dsus4 | D', lines: turn },
    {
      seconds: 16,
      bars: 8,
      chords: 'G | C/G | G | D | Em | C | Am7 | D',
      lines: {
        ocarina: `b4 - - - d5 - | e5 - - d5  c5 - | b4 - - - g4 - | a4 - - - - .
                | b4 - - - d5 - | e5 - - f#5 g5 - | e5 - - d5 c5 - | d5 - - - - .`,
        lute,
        bass,
        handDrum: 'x . . . x~ .',
        shaker: '. . x~ . x~ x~',
      },
    },
    {
      seconds: 16,
      bars: 8,
      chords: 'Em | Bm | C | G/B | Am | Em | C | D',
      lines: {
        musicBox: `g5 - - f#5 e5 - | d5 - - - b4 - | e5 - - d5 e5 - | d5 - - . g5~ b5~
                 | c5 - - b4  a4 - | b4 - - - e5 - | g4 - - a4 c5 - | a4 - - . d5~ f#5~`,
        fiddles: '1+2+3 - -',
        lute: '1 . 3 4 . 3 | 1 . 4 5 . 3',
        bass: 'r - - | r - r5~',
      },
    },
    {
      seconds: 8,
      bars: 4,
      chords: 'G | C/G | G/B | Am7',
      lines: {
        ocarina: 'b4 - - - d5 - | e5 - - d5 c5 - | b4 - - a4 g4 - | a4 - - - c5 -',
        musicBox: '. . g5~ . . b5~ | . . g5~ . e5~ . | . . d5~ . . g5~ | . . e5~ . g5~ .',
        fiddles: '1+2 - -',
        lute,
        bass,
        handDrum: 'x . . . x~ .',
        shaker: '. . x~ . x~ x~',
      },
    },
    { seconds: 4, bars: 2, chords: 'Dsus4 | D', lines: { ...turn, ocarina: 'g4 - - - - . | .' } },
    {
      seconds: 8,
      bars: 4,
      chords: 'G | C/G | G | G',
      lines: {
        ocarina: 'g4 - - - - - | - - - . . . | . | .',
        musicBox: '. . . . d5~ - | e5 - - - g5~ - | d5 - - - b4~ - | g4~ - - - - -',
        lute: '1 3 4 5 4 3 | 1 3 4 6 4 3 | 1 3 4 5 4 3 | 1 . 3~ . 4~ .',
        bass,
      },
    },
  ],
};
