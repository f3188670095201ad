/**
 * Samples in a second. Each millisecond has a whole number of them, so every point where the music jumps falls on a
 * sample, as long as the audio context runs at this rate too.
 */
export const sampleRate = 24_000;

/** Milliseconds after which the game stops a sound of its menus, by number. */
export const menuSoundLengths = [
  0, 350, 700, 1500, 350, 350, 350, 1000, 1500, 500, 350, 350, 500, 500, 350, 350, 350, 100,
] as const;

/** The same for a sound of its fights. */
export const fightSoundLengths = [
  0, 500, 500, 350, 350, 350, 500, 500, 350, 500, 500, 500, 500, 350, 350, 350, 350, 350, 500, 500, 500, 350, 500, 500,
  500, 500, 500,
] as const;

/** A stretch of a piece of music, in seconds. */
export type Clip = readonly [start: number, end: number];

/**
 * How each piece is heard, by number: one clip after the other, and again from the first, without an end.
 * The pieces are written so that none of these jumps can be heard.
 */
export const soundtrackClips: readonly (readonly Clip[])[] = [
  [],
  [
    [0, 8],
    [8, 52],
    [8, 52],
    [8, 60],
  ],
  [
    [0, 63.2],
    [4.864, 63.2],
    [4.864, 63.2],
  ],
  [
    [0, 61.333],
    [4, 61.333],
    [4, 61.333],
  ],
  [
    [0, 83.75],
    [8.5, 83.75],
    [8.5, 90],
  ],
  [
    [0, 57.765],
    [3.829, 57.765],
    [3.829, 57.765],
  ],
];
