/** Pictures that follow one another within a second. */
export interface AnimatedPictures {
  frames: readonly string[];
  /** Milliseconds without anything before the next round. */
  pause: number;
}

const frames = (count: number, name: (frame: number) => string): string[] =>
  Array.from({ length: count }, (_, i) => name(i));

/** By arena tier. The two highest share theirs. */
export const arenaEmblems: readonly AnimatedPictures[] = [78, 79, 80, 81, 82, 82].map((icon) => ({
  frames: frames(9, (frame) => `icons/${icon}.0${frame}.png`),
  pause: 0,
}));

/** Over chests and rewards that wait. */
export const sparkle: AnimatedPictures = { frames: frames(14, (frame) => `icons/105.${frame}.png`), pause: 2_000 };
