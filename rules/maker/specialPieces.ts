/** Pieces that only player-made dungeons give, by `FloorIndex`. */
export const specialPieces: readonly (readonly number[])[] = [
  [63, 96],
  [74, 107],
  [85, 118],
  [129, 151],
  [140, 162],
  [173, 174],
];
