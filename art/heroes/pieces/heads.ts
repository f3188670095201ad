/*
 * Draws the bare head and a few hairstyles and a beard that fit on it, all on one grid. The eyes,
 * the k cells, lie on rows 13 to 15 at columns 12, 16 and 17, and hair drawn here has to leave
 * those cells empty. The hair and beard share their names with constants in hair.ts but are
 * declared separately, so a change to one does not reach the other.
 */
import { piece } from '../figure.ts';

/** The bare head, looking left. */
export const head = piece(10, 7, 'outlined')`
  ....uuuttt.....
  ..uuttttttts...
  .uutttttttttss.
  .uttttttttttts.
  .utttttttttttss
  .ttttttttttttss
  .tktttkktttssss
  ttktttkkttttsss
  .tktttkkttttss.
  .rttttttrrttss.
`;

/**
 * Begins in the same column as the head and one row above it. Eleven rows from row 6 end on row
 * 16, which is also where the head's ten rows from row 7 end.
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
 * On row 13 the two lone b cells stand at columns 10 and 18, one on each side of the eyes;
 * widening either strand towards the middle would soon cover them.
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
 * The lock in front stops after row 14. From there down the hair keeps to column 21 and beyond, so
 * it falls behind the face and not across it.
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

/**
 * Two d cells, at columns 23 and 24, are the ribbon. Below it a single empty column, 26, parts the
 * tail from the head; filling it would merge both into one mass.
 */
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

/**
 * The knot takes rows 2 to 4 and the ribbon row 5, so the hair itself begins on row 6 like the
 * short cut. Anyone who removes the knot must raise the row number by the rows taken out.
 */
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
