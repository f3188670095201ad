/*
 * Draws a sword, a skull face, wings and a shield as letter grids. Each call gives piece a
 * starting column and row plus flags, and the function it returns serves as the tag of the grid
 * below. The letters c, b, a take the first colour that a look lists for the piece, f, e, d the
 * second and i, h, g the third.
 */
import { piece } from '../figure.ts';

/** Burning blade, hilt. */
export const flameSword = piece(0, 3, 'outlined')`
  .b..........
  .bb..b......
  .bcb.bb.....
  .bccbcb.....
  ..bcccbb....
  .bbccccb.b..
  .bbbccccbb..
  ..abccccbb..
  ...bbccccb..
  ...abcccbbb.
  ....abccccb.
  ....aabcccb.
  .....abbccb.
  ......abbcb.
  ......eeabbe
  .......eeeett
  ........eettt
  .........e.tt
`;

/** Bone, glow of the eyes. */
export const skullFace = piece(10, 7, 'outlined')`
  ....cccbbb.....
  ..ccccbbbbbb...
  .cccbbbbbbbbba.
  .ccbbbbbbbbbba.
  .cbbbbbbbbbbbba
  ckkkbbkkkkbbbba
  ckekbbkfekbbba.
  ckkkkbkkkkbbba.
  .bbkbbbbbbbba..
  .ckbkbkbkbba...
`;

/**
 * Needs a single colour, as the grid holds only c, b and a; the inner runs of a part the feathers.
 * It alone here adds 'sway'.
 */
export const featherWings = piece(18, 1, 'sway', 'outlined')`
  .........ccb
  .......cccba
  ......ccbbba
  .....ccbbbba
  ....ccbbabba
  ....cbbabbba
  ...ccbbabbba
  ...cbbabbabb
  ...cbbabbabb
  ..cbbabbabba
  ..cbbabbabba
  ..cbbabbabba
  ..cbabbabba.
  ..cbabbabba.
  ..cbabbabba.
  ..babbabba..
  ..babbabba..
  ..babbaba...
  ...bbabba...
  ...bbaba....
  ....bab.....
  ....ba......
`;

/** Rim, face, sun. */
export const sunShield = piece(1, 12, 'outlined')`
  ....c..c..c....
  ....ccccccc....
  ..cccffffeebb..
  ..cffeeheeeeb..
  .ccfeeihieeebb.
  ccfehihiihhedbb
  .cfeeiiiiheedb.
  ccfihiiiihhhdbb
  .bfeeiiihheedb.
  cbeehihhhhhedbb
  .bbeeehhheedba.
  ..beeeeheeeda..
  ..bbeeeeeddaa..
  ....bbbbaaa....
  ....b..b..a....
`;
