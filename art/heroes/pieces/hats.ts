import { piece } from '../figure.ts';

/** Wizard's hat; cloth, ribbon. */
export const pointed = piece(7, 1, 'outlined')`
  ..............bbb......
  ............cbbaba.....
  ...........cbbba.b.....
  ..........ccbbba.......
  .........ccbbbba.......
  .........cbbbbbba......
  ........ccbbbbbbaa.....
  .......ffeeeeeeeedd....
  ..ccccceeeeeeeeeeddbba.
  .ccbbbbbbbbbbbbbbbbbaaa
`;

export const headband = piece(10, 9)`
  ...............bc...
  .cbbbbbb......bba.bc
  cbbbbbbbbbbbbbaabbba
  ......aaaaabbba.aaa.
`;

export const hood = piece(9, 4)`
  ........ccbbb.......
  .....cccbbbbbbb.....
  ...cccbbbbbbbbbba...
  ..ccbbbbbbbbbbbbba..
  ..cbbbbbbbbbbbbbbaa.
  .ccbaaaaaaabbbbbbba.
  .cbakkkkkkkkabbbbbaa
  .ba.........kabbbbba
  .ba..........abbbbba
  .b...........abbbbaa
  .............abbbba.
  .............abbbba.
  .............abbaa..
`;

/** A hood whose tip hangs to the back. */
export const cowl = piece(8, 3)`
  ..........ccbbbbb......
  .......cccbbbbbbbbba...
  .....cccbbbbbbbbbbbbba.
  ....ccbbbbbbbbbbbbbabba
  ...ccbbbbbbbbbbbbbba.ba
  ..ccbbbbbbbbbbbbbbba..a
  ..cbbaaaaaaaabbbbbba...
  ..cbakkkkkkkkkabbbbba..
  ..ba.kkkkkkkkkkabbbba..
  ..ba..........kabbbba..
  ..b............abbbba..
  ...............abbba...
  ...............abbba...
  ..............abbaa....
`;

/** Forester's cap; cloth, feather. */
export const featherCap = piece(8, 2, 'outlined')`
  ...................fe
  .................ffe.
  ...............fffed.
  ........ccbbb.ffeed..
  ......ccbbbbbbfeed...
  ....ccbbbbbbbbeeba...
  ...cbbbbbbbbbbbbbbaa.
  .ccbbbbbbbbbbbbbbbbba
  ccbbbbaaaaaabbbbbbbaa
`;

/** Bard's flat cap; cloth, plume. */
export const beret = piece(7, 1, 'outlined')`
  ...............ffff...
  .............ffeeeeff.
  ............feeeddeeef
  ....ccccbbb.feed..deee
  ..cccbbbbbbbfed.....ed
  .ccbbbbbbbbbbeba....d.
  ccbbbbbbbbbbbbbbba....
  cbbbbbbbbbbbbbbbbbba..
  .bbaaaaaaaabbbbbbbba..
  ..........aaaaaaaaa...
`;

/** Antlers rise from the hair. */
export const antlers = piece(7, 1, 'outlined')`
  .c..........c.....c.
  cb..c.....c.cb...cb.
  cb.cb.....cb.b..cb..
  .bbba......bbb.cba..
  ..abb.......abbba...
  ...abb......abba....
  ....bb.......bb.....
`;

/** Leaves and blossoms in the hair; leaves, blossoms. */
export const wreath = piece(7, 3, 'outlined')`
  .......cb...cb.........
  ...cb..cbb.cbb..cb.....
  ...cbb.fbbcbb..cbb.cb..
  ....cbbffebbbbcbb.cbb..
  ..c..cbbebabcbbbacbb...
  .cbbccbbbbabbbffebb....
  ..cbbbb.a.bbabfebbbbbb.
  ....a...........abbbb..
`;

/** A conical hat of straw; straw, ribbon. */
export const strawCone = piece(5, 2, 'outlined')`
  ............cb............
  ..........ccbbb...........
  ........cccbbabba.........
  ......cccbbbabbbaba.......
  ....cccbabbbabbbbabba.....
  ..cccbbabbbabbbbbbabbba...
  .ccbbbabbbbabbbbbbbabbbba.
  ccbbbabbbbbabbbbbbbbabbbba
  .aaaaaaaaaaaaaaaaaaaaaaaa.
  ......ed..........ed......
`;

/** Covers mouth and nose. */
export const faceMask = piece(10, 15)`
  cbbbbbbbbbbbba.
  .cbbbbbbbbbba..
`;

/** The skull of a stag on the hair; bone, antlers. */
export const stagSkull = piece(8, 1, 'outlined')`
  ..f..f.......f..f.....
  ..fe.fe..f...fe.fe..f.
  .f.fefe.fe....fefe.fe.
  .fe.feefed.....feefed.
  ..feeeeed......feeed..
  ....dfeccbbbbbfeed....
  ....cccbbbbbbbbbba....
  ..ccbbbbbkkkbbbbbba...
  .cbbbbbbbkkkbbbbbba...
  cbkbbbbbbbkbbbbbaaa...
`;

/** Points of bone around the head. */
export const spikedCrown = piece(10, 2, 'outlined')`
  ..c...c.....c...b.
  ..cb..cb...cb..ba.
  ..cb..cbb..cbb.ba.
  ..cbb.cbbb.cbbbba.
  ..cbbbcbbbbcbbbba.
  ..cbebbbebbbbebba.
  ..abbbbbbbbbbbbaa.
`;

/** Bicorne with a plume; felt, plume, trim. */
export const plumedHat = piece(4, 1, 'outlined')`
  ................fffff.....
  .............fffeeeeeff...
  ........iiiiffeeeddeeeef..
  ......iicccbfeedb..ddeeef.
  ....iiccbbbbeebbbii..deee.
  ..iiccbbbbbbbbbbbbbii.dee.
  iiccbbbbbbbbbbbbbbbbbii.d.
  icbbbbbbbbbbbbbbbbbbbbah..
  .hhbbbbaaaaaaaaabbbbahh...
  ...hhhh.........hhhhh.....
`;

/** A band around the brow that holds back wild hair. */
export const warBand = piece(10, 10)`
  .cbbbbbbbb....
  cbbbbbbbbbbb..
  ........abbba.
`;
