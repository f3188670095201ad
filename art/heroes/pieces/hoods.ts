/*
 * Draws hoods, animal heads worn as hoods, and two additions, a trim of leaves and a veil. Most
 * leave the lower front empty so that a face can show, and carry the cloth or fur down the right
 * side, which is the back because the head looks left. Ears, horns and antlers need space above,
 * so those drawings start at a smaller row number: bunnyHood and reindeerHood start at row 0, with
 * an empty first row. Apart from these two, the names are also exported by hats.ts as separate
 * constants, so an edit here leaves the others as they are.
 */
import { piece } from '../figure.ts';

/**
 * leafTrim is drawn to lie on this hood and depends on its shape. Both start at column 9, so their
 * columns match one to one, and the trim starts at row 8, four rows lower, so its first row meets
 * the fifth row here. Its next two rows follow the dark edge and the shadow on rows 9 and 10. Down
 * the back its leaves use the fifteenth to eighteenth cells of a line, where this hood has cloth
 * on rows 11 to 15. If the hood is moved, or its opening redrawn, the trim has to follow.
 */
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

/** Leaves along the edge of a hood. */
export const leafTrim = piece(9, 8)`
  ..c..cb..cb..cb....
  .cb.cbbcbbacbba....
  .cbbbbabbabbabbb...
  cb.............bb..
  .b............cbb..
  ...............bb..
  ...............cbb.
  ...............bb..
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

/** Fur, ears. */
export const catHood = piece(8, 2, 'outlined')`
  .....c......cb......
  .....cb....cfba.....
  ....cfbb..ccfeba....
  ....cfebccbbbeba....
  ....ccbbbbbbbbbba...
  ...ccbbbbbbbbbbbba..
  ..ccbbbbbbbbbbbbbba.
  ..cbbbbbbbbbbbbbbba.
  ..cba.......abbbbbaa
  ..b..........abbbbba
  .............abbbbba
  .............abbbbba
  .............abbbba.
  ............abbbba..
`;

/** A bear's head with teeth; fur, teeth, muzzle. */
export const bearHood = piece(7, 1, 'outlined')`
  ......cbb.....cbb....
  .....cbaab...cbaab...
  .....cbabccccbbabb...
  .....ccbbbbbbbbbbba..
  ....ccbbbbbbbbbbbbba.
  ...ccbkbbbbkkbbbbbba.
  ..iihhkbbbbkkbbbbbbba
  .khhhhhbbbbbbbbbbbbba
  .hhhhhbbbbbbbbbbbbbaa
  ..fghfggfbbfbbbbbbba.
  ..f..f..f..f..abbbba.
  ..............abbbbba
  ..............abbbbba
  ..............abbbbba
  ..............abbbba.
  .............abbbba..
`;

/** Fur, inner ears. */
export const bunnyHood = piece(8, 0, 'outlined')`
  .....................
  ......ccb....ccb.....
  .....cfeb...cfeba....
  .....cfeb...cfeba....
  .....cfeb...cfeba....
  .....cfebbbbcfeba....
  ....cccbbbbbbbbba....
  ...ccbbbbbbbbbbbba...
  ..ccbbbbbbbbbbbbbba..
  ..cbbbbbbbbbbbbbbbaa.
  ..cba.......abbbbbba.
  ..b..........abbbbbba
  .............abbbbbba
  .............abbbbbba
  .............abbbbba.
  ............abbbbba..
`;

/** Fur, antlers. */
export const reindeerHood = piece(8, 0, 'outlined')`
  .....................
  .....f..f......f..f..
  .....fe.fe....fe.fe..
  ......fefe.....fefe..
  ...b...fecccbb.fee...
  ..cbb.cceebbbbfeebbb.
  ...cbcccbbbbbbbbbabb.
  ....ccbbbbbbbbbbbba..
  ...ccbbbbbbbbbbbbbaa.
  ..ccbbbbbbbbbbbbbbba.
  ..cba........abbbbbaa
  ..b...........abbbbba
  ..............abbbbba
  ..............abbbbba
  ..............abbbba.
  .............abbbba..
`;

/** Scales, horns, eyes. */
export const dragonHood = piece(7, 1, 'outlined')`
  ..........f.....f....
  ..........fe....fe...
  ...........fe...ffe..
  .......cccbfebbbcfe..
  .....cccbbbbbbbbbbb..
  ...ccbbhhbabbabbabba.
  ..ccbbbhkbbbbbbbbbbba
  .ckcbbbbbbabbabbabbba
  .ccbbbbbbbbbbbbbbbbba
  ..fcfbfbfbfbabbabbbba
  ..............bbbabba
  ..............babbbba
  ..............bbbabba
  ..............babbbba
  ..............bbbaba.
  .............abbbba..
`;

/** Worn like a hood; bone, horns. */
export const dragonSkull = piece(5, 1, 'outlined')`
  ..............f....f...
  ..............fe...fe..
  ...............fe..ffe.
  .........cccbbbbfebbfe.
  .......cccbbbbbbbbbbb..
  .....ccckkkbbbkkbbbbba.
  ..ccccbbkkkbbkkkbbbbba.
  .ckbbbbbbkbbbbkbbbbbba.
  .ccbbbbbbbbbbbbbbbbba..
  ..cbcbcbcbcbcbabbbba...
  ..c.c.c.c.c.c..abba....
`;

/** A festival dragon's head; paper, fringe, eyes. */
export const paperDragon = piece(3, 0, 'outlined')`
  .........................
  .........f........f......
  ........ffe..ff..ffe.....
  ........fee.ffee.fee.....
  .......cccbbbeebbbbbee...
  .....cccbbbbbbbbbbbbbee..
  ...ccbbbwwwbbbwwwwbbbbee.
  .ccbbbbwwkkbbwwwkkbbbbbee
  .chhbbbwwkkbbwwwkkbbbbee.
  cbhhbbbbwwbbbbwwwbbbbbbee
  .ffeffeffeffeffeffebbbee.
  ....................eeee.
`;

/** Hangs from the hat, open at the face. */
export const beeVeil = piece(9, 7, 'outlined')`
  .ccbbbbbbbbbbbb..
  .cbbbbbbbbbbbbbb.
  .cbabababababbbba
  .cb........babbba
  .b..........abbba
  .b...........bbba
  .b...........bbba
  .b...........bbba
  .bb.........abbba
  .cbbbbbbbbbbbbbba
  ..abbbbbbbbbbbaa.
`;
