/*
 * Draws hair, hats and hoods for the large bust as letter grids. The two numbers given to piece
 * are the column and row of the grid's top left cell, and a dot leaves its cell empty. Where a
 * drawing has several colours, the letters a to c belong to the first part named in its comment, d
 * to f to the second and g to i to the third. The offsets use the same coordinates as the face in
 * busts.ts, so hat, hair and face meet only while their numbers agree. The grids are built once,
 * when the module loads.
 */
import { piece } from '../figure.ts';

// What villagers have on their heads.

/** What shows of the hair below a hat. */
export const underHat = piece(5, 10)`
  .bbbbb.......abbbbbba
  .b.............abbbba
  ................abbba
  ................abbba
  .................abba
  .................abba
  .................abaa
  .................aba.
`;

/** A ring of hair around a bald head. */
export const ring = piece(18, 11)`
  ....ccb..
  ..ccbbbb.
  ..cbbbbba
  ...cbbbba
  ....bbbba
  ....cbbba
  ...cbbba.
  ..cbbba..
  ..bbaa...
`;

/** Two braids with bows; hair, bows. */
export const braids = piece(5, 3)`
  .......ccccccbb.......
  .....ccbbbbbbbbbb.....
  ...cccbbbbcbbbbbbbb...
  ..ccbbbbbbbcbbbbbbba..
  .ccbbbbbbbbcbbbbbbbba.
  .cbbbbbbbbcbbbbbbbbba.
  ccbbbbbbbcbbbbbbbbbbaa
  cbbbbbbbbabbbbbbbbbbba
  cbbbba....abbbbbbbbbba
  bbb.........abbbabbbba
  b.............bbabbbaa
  ................abba..
  .................bba..
  .................ffe..
  .................fed..
  .................cbba.
  ..................cbba
  .................cbbba
  .................cbba.
  ..................cbba
  .................cbbba
  .................cbba.
  ..................ba..
`;

/** Stands on end. */
export const wildTuft = piece(4, 1)`
  ..........c.............
  .....c....cb..c...c.....
  .....cb..cbb.cb..cb.....
  ...c.cbbcbbbcbb.cbb..c..
  ...cbcbbbbbbbbbcbbb.cb..
  ..ccbbbbbbbbbbbbbbbbbb..
  ...cbbbcbbbbbbbbbbbbba..
  .cccbbcbbbbbbbbbbbbbbba.
  ..cbbbbbbbcbbbbbbbbbbba.
  ..cb.bb.bbb.bbabbbbbbaa.
  .cb...b..b...b.abbbbbba.
  .................abbba..
  ..................abaa..
  ..................aba...
`;

/** Chin-long and smooth; hair. */
export const bob = piece(4, 3)`
  ........ccccccbb.......
  ......ccbbbbbbbbbb.....
  ....cccbbbbbbbbbbbbb...
  ...ccbbbbbbbbbbbbbbba..
  ..ccbbbbbbbbbbbbbbbbba.
  ..cbbbbbbbbbbbbbbbbbba.
  .ccbbbbbbbbbbbbbbbbbbaa
  .cbbbbbbbbbbbbbbbbbbbba
  .cbbbbbbbbbbbbabbbbbbba
  .cbb.........bbabbbbbba
  .bb............babbbbba
  .b..............bcbbbba
  ................bcbbbba
  ................bcbbbba
  ................bcbbbba
  ................bcbbbba
  ...............bbcbbba.
  ...............bbbbbba.
  ................bbbaa..
`;

/** Petals, heart. */
export const flower = piece(18, 5)`
  .cb..
  cbbcb
  .befbb
  .bfeb.
  cbbbba
  .b.ba.
`;

/** A small round cap with a band; cloth, band. */
export const pageCap = piece(9, 0, 'outlined')`
  ..............
  ...cccbbbbb...
  ..ccbbbbbbbba.
  ..cbbbbbbbbba.
  ..cbbbbbbbbba.
  ..ffeeeeeeedd.
`;

/** Fur, cloth, badge. */
export const furHat = piece(3, 1, 'outlined')`
  .........ffeeeeee.......
  ......fffeeeeeeeeeed....
  ....fffeeeeeeeeeeeeeed..
  ...ffeeeeeihheeeeeeeeed.
  ...feeeeeeihgeeeeeeeeed.
  ..cbbcbbbcbhgbcbbbcbbbba
  .cbbbbbbbbbbbbbbbbbbbbbba
  .bbabbbbabbbbbabbbbabbbaa
  ..aabaabaaabaabaaabaaba.
`;

/**
 * One colour, with the knot hanging behind at the right. Placed at 5, 3, the ten grid rows fill
 * rows 3 to 12 of the bust. The lower edge of the band is grid row 8, so it lies on row 3 + 8 = 11
 * and spans columns 7 to 23, while the knot takes columns 25 to 27. underHat starts on row 10: a
 * bandana drawn over it hides that row of hair completely, and hair first shows on row 11, at
 * columns 6 and 24. Moving only one of the two changes this join.
 */
export const bandana = piece(5, 3, 'outlined')`
  .......ccccbbb.........
  .....cccbbbbbbbbb......
  ...cccbbbbcbbbbbbbb....
  ..ccbbbbbbbbbbbbbbba...
  .ccbbcbbbbbbbbcbbbbba..
  .cbbbbbbbbbbbbbbbbbba..
  .cbbbbbbbcbbbbbbbbbbaba
  .bbbbbbbbbbbbbbbbbaabbb
  ..aaaaabbbbbbaaaaaa.bba
  ....................bb.
`;

/** Cloth wound around the head; cloth, jewel, feather. */
export const turban = piece(3, 1, 'outlined')`
  ..........h.............
  .........hhi............
  ......ccchhibbbbb.......
  ....cccbbhhbbbaabbbb....
  ...ccbbaafebbbbbbaabba..
  ..ccbaabbeebbabbbbbbaba.
  ..cbabbbbddbbbaabbbbbba.
  .ccbbbbbaabbbbbbaabbbbba
  .cbbbbaabbbaabbbbbaabbba
  .bbbaabbbbbbbaabbbbbaaaa
  ...aaaaaaaaaaaaaaaaaaa..
`;

/**
 * The first grid row is empty but still counts, so the cloth starts on row 1 although the offset
 * says 0. Deleting that row would lift the whole hat by one unless the offset became 1. The last
 * of the eleven rows lies on row 10, where underHat begins. There the hat fills columns 7 to 23
 * and the hair columns 6 to 10 and 18 to 25, so with the hat on top one cell of hair stays visible
 * at the left and two at the right.
 */
export const chefHat = piece(4, 0, 'outlined')`
  ......................
  ....ccccb..cccbbb.....
  ..cccbbbbccbbbbbbbb...
  .ccbbbbbbbbbbabbbbbba.
  .cbbbbabbbbbbabbbbbba.
  .cbbbbabbbbbbabbbabba.
  ..cbbbbabbbbbabbbabaa.
  ...ccbbabbbbbabbabaa..
  ...cbbbbbbbbbbbbbbba..
  ...cbbbbbbbbbbbbbbba..
  ...aabbbbbbbbbbbbaaa..
`;

/** Metal, band. */
export const kettleHat = piece(1, 1, 'outlined')`
  ..........cccbb.............
  ........cccbbbbbb...........
  ......cccbbbbbbbbba.........
  .....ccbbbbbbbbbbbba........
  .....cbbbbbbbbbbbbbba.......
  .....cbbbbbbbbbbbbbba.......
  ....eeeeeeeeeeeeeeeedd......
  ..ccccbbbbbbbbbbbbbbbbbaa...
  .cccbbbbbbbbbbbbbbbbbbbbbba.
  ...aaaaaaaaaaaaaaaaaaaaaaa..
`;

/** Mail around the face. */
export const mailHood = piece(5, 9)`
  .bababababababababaa.
  .abab........ababababa
  .b...........bababababa
  ..............babababab
  ...............bababab
  ...............abababab
  ................bababa.
  ................ababab.
  ...............bababa..
  ...............ababab..
  ..............bababa...
  .............bababa....
  ..........baababa......
`;

/** A cap with a wing; cloth, feathers, strap. */
export const wingedCap = piece(4, 1, 'outlined')`
  ...................f....
  .........cccbb....ffe...
  ......cccbbbbbbb.ffee.f.
  .....ccbbbbbbbbbfffefee.
  ....ccbbbbbbbbbbffeefeed
  ...ccbbbbbbbbbbbfeefeed.
  ...cbbbbbbbbbbbbfefeed..
  ..ccbbbbbbbbbbbbbeeedd..
  iihhhhhhhhhhhhhhhgaa....
  .hhhhhhhhhhhhhhhhgba....
`;

/** A wolf's head worn as a hood; fur, teeth. */
export const wolfHood = piece(3, 0, 'outlined')`
  ........................
  .....cb...........cb....
  ....ccbb.........cbbb...
  ....cbabb.cccbb.cbaba...
  ....cbabbccbbbbbbbaba...
  ...ccbbbbbbbbbbbbbbba...
  ..ccbbbkkbbbbkkkbbbbba..
  .ccbbbbbkbbbbkkbbbbbbba.
  kkbbbbbbbbbbbbbbbbbbbba.
  kbbbbbbbbbbbbbbbbabbbbba
  .afbfbbfbbfbbfbbabbbbbba
  ..f.f..f..f..f...abbbbba
  ..................abbbba
  ..................abbbba
  ..................abbba.
  ..................abbba.
  ..................abbba.
  .................abbba..
  .................abba...
`;

/** A deep hood; cloth, sign. */
export const deepHood = piece(3, 1, 'outlined')`
  ...........ccbb.........
  ........cccbbbbbbb......
  ......cccbbbbbbbbbbb....
  ....cccbbbebbbbbbbbbba..
  ...ccbbbbeeebbbbbbbbbba.
  ..ccbbbbbbebbbbbbbbbbba.
  ..cbbbbbbbbbbbbbbbbbbbba
  .ccbbbaaaaaaaabbbbbbbbba
  .cbbaakkkkkkkkaabbbbbbba
  .cbakkkkkkkkkkkkabbbbbba
  .cbakkkkkkkkkkkkkabbbbba
  .bbkkkkkkkkkkkkkkabbbbba
  .bbk............kkbbbbba
  .bbk............kkbbbbba
  .bb..............kbbbbba
  .bb..............kbbbbba
  .bb..............kbbbbba
  .bb.............kkbbbbaa
  .abb............kabbbba.
  ..abb..........kabbbba..
  ...abb........aabbbaa...
`;
