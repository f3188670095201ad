/*
 * Draws hairstyles and beards as small grids of letters, each placed by the column and row of its
 * top left cell. A dot leaves a cell empty; c, b and a shade the hair from light at the upper left
 * to dark at the lower right, while d, e and f serve a second material such as a ribbon. The
 * numbers count on the same grid as the bare head, which starts at column 10, row 7, so shifting a
 * number or adding a row at the top moves the hair against the face. The drawings are built once
 * on import and do not depend on each other.
 */
import { piece } from '../figure.ts';

/**
 * The gaps keep the face open. The eighth row lies on row 6 + 7 = 13, where the eyes of the bare
 * head begin at columns 12, 16 and 17; its dots run from column 11 to 19, so hair shows only at
 * the temple and the back.
 */
export const short = piece(10, 6)`
  .....ccccbb.......
  ...cccbbbbbbb.....
  ..ccbbbbbbbbbb....
  .ccbbbbbbbbbbbaa..
  .cbbcbbbbbbbbbbaa.
  cbbbcbbbbbbbbbbba.
  bb.bb..bbbabbbbba.
  b.........babbbaa.
  ............abaa..
  .............aaa..
  ..............aa..
`;

/**
 * The spikes need room above and to the left, so this starts at column 8, row 3 instead of 10 and
 * 6 as the short hair does. The two dots before the fringe make up for it: 8 + 2 = 10, the same
 * left edge.
 */
export const spiky = piece(8, 3)`
  .........c....c......
  .....c...cc..cb...c..
  .....cc..cbb.cbb.cb..
  ..c..cbbcbbbbbbbbba..
  ..cc.cbbbbbbbbbbbba.b
  ...ccbbbbbbbbbbbbbbba
  ..ccbbbbbbbbbbbbbbba.
  ...cbbcbbbbbbbbbbbbaa
  ..cbbbcbbbbbbbbbbbbba
  ..bb.bb..bbabbbbbbba.
  ..b.......b.abbbbaa..
  .............abbba...
  ..............aaba...
  ...............aa....
`;

/**
 * Sixteen rows from row 6 reach row 21, five below the last row of the head, so the ends fall over
 * the shoulders. It passes 'sway' to piece, as the braid does; the shorter styles here pass no
 * such word.
 */
export const long = piece(10, 6, 'sway')`
  .....ccccbb.......
  ...cccbbbbbbb.....
  ..ccbbbbbbbbbbb...
  .ccbbbbbbbbbbbbb..
  .cbbcbbbbbbbbbbba.
  cbbbcbbbbbbbbbbba.
  bb.bb..bbbabbbbbaa
  b.........bbbbbbba
  b..........babbbba
  ............bbcbba
  ...........abbcbba
  ............bcbbba
  ............bcbbba
  .............bbba.
  .............bbaa.
  ..............aa..
`;

/** A mane that stands out to the back. */
export const mane = piece(9, 3)`
  .........ccb....c....
  .....ccccbbb..ccb....
  ...ccbbbbbbbbbbba..c.
  ..ccbbbbbbbbbbbbbbcb.
  .ccbbcbbbbbbbbbbbbba.
  .cbbbcbbbbbbbcbbbbbbc
  ccbbcbbbbbbbbbcbbbbba
  .bbbcbbbbbbabbcbbbba.
  .bb.bb..bba.bbbcbbbba
  ..b........bbbbcbbbba
  ...........babbbcbba.
  ............bbbbcbbba
  ............abbbbbbba
  ............babbcba..
  .............abbbba..
  .............a.bba...
  ................a....
`;

/** Hair, ribbon. */
export const ponytail = piece(10, 5)`
  .....ccccbb...bb....
  ...cccbbbbbbbdcbbb..
  ..ccbbbbbbbbbbdcbbb.
  .ccbbbbbbbbbbbaaabba
  .cbbcbbbbbbbbbba.bba
  .cbbcbbbbbbbbbba.bba
  cbbbcbbbbbbbbbba.bba
  bb.bb..bbbabbbba.bba
  b.........babbaa.bba
  ............aaa..ba.
  ................bba.
  ................ba..
`;

/** Hair, ribbon. */
export const topknot = piece(10, 2)`
  ..........bcb....
  .........bccbba..
  .........abbba...
  ..........dd.....
  .....ccbbbbbbb...
  ...ccbbbbbbbbbb..
  ..ccbbbbbbbbbbba.
  .cbbbbbbbbbbbbba.
  .bb.......abbbbaa
  ............abbba
  .............abba
  .............aaa.
`;

/** Combed back with much oil, and a thin moustache. */
export const slick = piece(10, 6)`
  .....cccbbb.......
  ...cbbccbbbbb.....
  ..cbbcbbbccbbbb...
  .cbbcbbbcbbbbbbb..
  .bb.cbbcbbbbccbbb.
  .b....bbbbbcbbbbba
  ........bbcbbbbbba
  ..........babbbbba
  ............abbbba
  .............abba.
  .............aba..
`;

/** Tied up on top. */
export const bun = piece(10, 2)`
  .........cccb.....
  ........ccbbbb....
  ........cbbbba....
  .........abba.....
  .....ccccbbbbb....
  ...cccbbbbbbbbbb..
  ..ccbbcbbbbbcbbbb.
  .ccbbcbbbbbcbbbbba
  .cbbcbbbbbcbbbbbba
  .bb..bb.bbbbabbbba
  .b..........babbba
  ............bbabba
  .............babaa
  .............aaa..
`;

/** Stands up like the comb on a dragon's back. */
export const crest = piece(12, 1, 'outlined')`
  .....c..........
  ....cb..c.......
  ...ccb.cb..c....
  ..ccbbccb.cb....
  ..cbbbcbbccb.c..
  ..cbbbbbbbbbcb..
  ..cbbbbbbbbbbb.c
  .cbbb..abbbbbbcb
  .bb......abbbbba
  ...........bbbb.
  ...........abbcb
  ............bbba
  ............abb.
  .............bba
  .............a..
`;

/** A long braid over the back; hair, ribbon. */
export const braid = piece(20, 14, 'sway', 'outlined')`
  cbb.....
  .cbba...
  .ccbba..
  ..cbbba.
  ..abbcb.
  ...ccbba
  ...cbbba
  ...abbca
  ...ccbba
  ...cbbba
  ....abb.
  ....fe..
  ....cb..
  ....cba.
  ....ba..
`;

/** Falls over one eye. */
export const fringe = piece(9, 6)`
  .......ccccb.......
  .....cccbbbbbb.....
  ...cccbbbbbbbbbb...
  ..ccbbcbbbbbbbbba..
  .ccbbbcbbbbbbbbbba.
  .cbbbcbbbbbbbbbbba.
  ccbbbcbbbbbabbbbbaa
  cbbbbb.....babbbbba
  .cbbbb......babbbb.
  .cbbb.......bbabbba
  ..cbb........bbab.a
  ..cb..........ba...
`;

/**
 * Pairs of a inside the b cells break the surface into curls, where other styles keep the darkest
 * shade mostly for the back edge. The tenth row falls on row 13 and leaves columns 12 to 18 empty
 * for the eyes.
 */
export const curls = piece(9, 4)`
  ......ccb.ccb......
  ....ccbbbccbbbccb..
  ...ccbbbbbbbbbbbbb.
  ..ccabbabbbabbabbba
  ..cbbaabbbbbaabbbbb
  .ccbbbbbbabbabbbbba
  .cabbabbbbaabbbabba
  .bbaa.b.bbbbbbbaaba
  .cb......abbabbbbba
  ..b.......bbaabbbb.
  ............bbbbabb
  ............abbbaab
  .............bbbbba
  .............abba..
`;

/** Cut around a bowl. */
export const bowlCut = piece(9, 5)`
  ......ccccbb......
  ....cccbbbbbbb....
  ...ccbbbbbbbbbbb..
  ..ccbbbbbbbbbbbba.
  ..cbbbbbbbbbbbbba.
  .ccbbbbbbbbbbbbbba
  .cbbbbbbbbbbbbbbba
  .bbbbbbbbbbbbbbbaa
  ............aaaaa.
`;

/** A full beard that hangs over the chest. */
export const beard = piece(10, 15)`
  ...........bbbb
  .ccb..bbbbbbba
  ccbbbbbcbbbba.
  .cbbbcbbcbbba.
  .ccbbcbbbbba..
  ..cbbbbcbba...
  ...bbcbba.....
  ....abba......
`;

/**
 * Only three rows, from 15 to 17. The two single cells of the last row, at columns 12 and 19, are
 * the drooping ends; they hang one row below the head, whose last row is 16.
 */
export const moustache = piece(11, 15)`
  ..bbbcbbb.
  .bbbabbbbb
  .b......b.
`;

/** Beard, rings. */
export const braidedBeard = piece(10, 15)`
  ...........bbbb
  .ccb..bbbbbbba
  ccbbbbbcbbbba.
  .cbbbcbbcbbba.
  .ccbbcbbbbba..
  ..cbbcbbbbb...
  ..feefeeff....
  ..cb.cb.cb....
  ..ba.cb.ba....
  .....ba.......
`;
