import { piece } from '../figure.ts';

/** Wizard's hat; cloth, ribbon. */
export const pointed = piece(
  7,
  1,
  `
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
`,
  'sink',
  true,
);

export const headband = piece(
  10,
  9,
  `
  ...............bc...
  .cbbbbbb......bba.bc
  cbbbbbbbbbbbbbaabbba
  ......aaaaabbba.aaa.
`,
);

export const hood = piece(
  9,
  4,
  `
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
`,
);

/** A hood whose tip hangs to the back. */
export const cowl = piece(
  8,
  3,
  `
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
`,
);

/** Forester's cap; cloth, feather. */
export const featherCap = piece(
  8,
  2,
  `
  ...................fe
  .................ffe.
  ...............fffed.
  ........ccbbb.ffeed..
  ......ccbbbbbbfeed...
  ....ccbbbbbbbbeeba...
  ...cbbbbbbbbbbbbbbaa.
  .ccbbbbbbbbbbbbbbbbba
  ccbbbbaaaaaabbbbbbbaa
`,
  'sink',
  true,
);

/** Bard's flat cap; cloth, plume. */
export const beret = piece(
  7,
  1,
  `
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
`,
  'sink',
  true,
);

/** Antlers rise from the hair. */
export const antlers = piece(
  7,
  1,
  `
  .c..........c.....c.
  cb..c.....c.cb...cb.
  cb.cb.....cb.b..cb..
  .bbba......bbb.cba..
  ..abb.......abbba...
  ...abb......abba....
  ....bb.......bb.....
`,
  'sink',
  true,
);

/** Leaves and blossoms in the hair; leaves, blossoms. */
export const wreath = piece(
  7,
  3,
  `
  .......cb...cb.........
  ...cb..cbb.cbb..cb.....
  ...cbb.fbbcbb..cbb.cb..
  ....cbbffebbbbcbb.cbb..
  ..c..cbbebabcbbbacbb...
  .cbbccbbbbabbbffebb....
  ..cbbbb.a.bbabfebbbbbb.
  ....a...........abbbb..
`,
  'sink',
  true,
);

/** A conical hat of straw; straw, ribbon. */
export const strawCone = piece(
  5,
  2,
  `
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
`,
  'sink',
  true,
);

/** Covers mouth and nose. */
export const faceMask = piece(
  10,
  15,
  `
  cbbbbbbbbbbbba.
  .cbbbbbbbbbba..
`,
);

/** The skull of a stag on the hair; bone, antlers. */
export const stagSkull = piece(
  8,
  1,
  `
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
`,
  'sink',
  true,
);

/** Points of bone around the head. */
export const spikedCrown = piece(
  10,
  2,
  `
  ..c...c.....c...b.
  ..cb..cb...cb..ba.
  ..cb..cbb..cbb.ba.
  ..cbb.cbbb.cbbbba.
  ..cbbbcbbbbcbbbba.
  ..cbebbbebbbbebba.
  ..abbbbbbbbbbbbaa.
`,
  'sink',
  true,
);

/** Bicorne with a plume; felt, plume, trim. */
export const plumedHat = piece(
  4,
  1,
  `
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
`,
  'sink',
  true,
);

/** A band around the brow that holds back wild hair. */
export const warBand = piece(
  10,
  10,
  `
  .cbbbbbbbb....
  cbbbbbbbbbbb..
  ........abbba.
`,
);
