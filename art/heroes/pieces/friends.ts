import { piece } from '../figure.ts';

// Animals, and what floats about.

/** On the front hand; plumage, beak. */
export const falcon = piece(1, 7, 'outlined')`
  ...ccb....
  ..ckcbb...
  .eeccbb...
  .ekccbbb..
  ...ccbbba.
  ..ccbcbbb.
  ..cbcbcbba
  ..ccbcbbba
  ..cbcbcbba
  ..ccbbabba
  ...cbbabba
  ....eeabba
  ...tttttba
  ...tttttba
  .........a
`;

/** On the shoulder; fur, belly. */
export const squirrel = piece(20, 14, 'outlined')`
  .......ccb.
  .c....cbbbb
  ccb...cbabb
  kbbb..cb.bb
  bbbba.cbbba
  .fbbb..cbba
  .febbbbbba.
  .ffbbbbba..
  ..bba.ba...
`;

/** Small and risen; bones, eyes. */
export const boneDragon = piece(1, 7, 'outlined')`
  .....c..c.
  ..ccb.cc..
  .cfcbb.c..
  ccbbbb....
  .b.bcb..c.
  ....cb.cb.
  ...ccbbc..
  .cccbbcbb.
  .c.cbcbbb.
  .b.cbbcb.b
  .....cbb.b
  ....c.ccb.
  ...tttttt.
  ...tttttt.
`;

/** A skeleton bird in a cage; metal, bones. */
export const birdCage = piece(1, 9, 'outlined')`
  .....bb....
  ....b..b...
  .....bbttt.
  ....cb.ttt.
  ..ccbbbb...
  .ckkbkkbb..
  .bkkffkkb..
  .bffkffkb..
  .bkkfffkb..
  .bkfffekb..
  .bkkfekkb..
  .bkkfkfkb..
  .cbbbbbba..
  .aaaaaaaa..
`;

/** Bodies, wings. */
export const bees = piece(2, 2, 'rise')`
  .ff.......................
  .fef...................ff.
  bkbk..................fef.
  .bkb..................bkbk
  .......................bkb
  ..........................
  ..........................
  ..........................
  ..........................
  ..........................
  ..........................
  ........................ff
  .......................fef
  .......................bkb
`;

/** Wax, flame. */
export const candle = piece(4, 3, 'rise', 'outlined')`
  ..e..
  .ef..
  .ffe.
  .fee.
  ..k..
  .cbb.
  .cbb.
  .cba.
  .cba.
  .ba..
`;

/** Flame, heart of the flame. */
export const hornFire = piece(1, 13, 'rise')`
  .b..b.
  .bb.b.
  .bcbb.
  bbccb.
  bcccbb
  .bccb.
`;

/** Lightning over the strings. */
export const sparks = piece(1, 2, 'rise')`
  ....ccb.
  ...ccb..
  ..cccbb.
  ....cb..
  ...cb...
  ...b....
`;

/** A crossbar with strings to head and hands. */
export const strings = piece(6, 2, 'rise')`
  ..cccccccccbbbbbbba
  ..kaaaaakaaaaaaaaka
  ..k.....k........k.
  ..k.....k........k.
  ..k.....k........k.
  ..k.....k........k.
  ..k..............k.
  ..k..............k.
  ..k..............k.
  ..k..............k.
  ..k..............k.
  ..k..............k.
  ..k..............k.
  ..k..............k.
  ..k..............k.
`;
