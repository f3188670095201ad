/*
 * Draws headgear, masks and the extras that go with them, on the same grid as the head. Up to
 * three materials are told apart by letters: c, b, a for the first one named in a comment, f, e, d
 * for the second and i, h, g for the third, each from light to dark, with k for dark slits and
 * eyes. Some drawings are halves of a pair and must be moved together: beeHat starts at row 1 and
 * has seven rows, so its brim ends on row 7, just where beeVeil begins. Drawings placed at row 0
 * open with an empty row.
 */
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

/**
 * Starts at row 9, so the third row, which runs unbroken from the brow to the loose ends, lies on
 * row 11. The shaded last row is row 12, directly above the eyes of the bare head, which begin on
 * row 13; one more row down would cover them. The head ends at column 24, and what lies beyond it,
 * up to column 29, is the knot and its two ends flying out behind. The gaps in the second and
 * fourth rows keep these ends apart. warBand sits in nearly the same place but stops at column 23
 * and has no ends.
 */
export const headband = piece(10, 9)`
  ...............bc...
  .cbbbbbb......bba.bc
  cbbbbbbbbbbbbbaabbba
  ......aaaaabbba.aaa.
`;

/**
 * The front is left open for a face. The sixth row, on row 9, darkens to a along the edge of the
 * cloth, and the k cells below it on row 10, columns 13 to 20, are the shadow the hood throws on
 * the forehead. From row 11 on the middle is empty; on row 13 the dots run from column 11 to 21,
 * so the eyes at 12, 16 and 17 stay visible. The strip at the left is the far edge and ends on row
 * 13, while the back goes on to row 16, level with the bottom of the head.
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

/** A band around the brow that holds back wild hair. */
export const warBand = piece(10, 10)`
  .cbbbbbbbb....
  cbbbbbbbbbbb..
  ........abbba.
`;

/** Felt, trim, sign. */
export const tricorne = piece(6, 2, 'outlined')`
  .........cbbb..........
  .......ccbbbbbb........
  ..ff..ccbbbbbbba...ff..
  .fccfffbbbhhbbbafffeee.
  .fcbbbbffhiihbffbbbbbe.
  .ebcbbbbbhkhkbbbbbbbae.
  ..ebbbbbbbhhbbbbbbbae..
  ...eebbbbbbbbbbbbaee...
  .....eeeeeeeeeeeee.....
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

/** Cap, spots, gills. */
export const mushroomCap = piece(5, 1, 'outlined')`
  .........ccccbb...........
  ......ccccbbbbbbbb........
  ....cccbffbbbbbbbbbb......
  ...ccbbbffebbbbffbbbbb....
  ..ccbbbbbebbbbffeebbbba...
  .ccbffbbbbbbbbfeeebbbbba..
  .cbbffebbbbbbbbeebbbbbba..
  ccbbbebbbffbbbbbbbbbffbba.
  cbbbbbbbbfebbbbbbbbbfebbba
  .abbbbbbbbbbbbbbbbbbbbbaa.
  ..aahghghghghghghghghaa...
`;

/** Leather, glass. */
export const plagueMask = piece(3, 11, 'outlined')`
  .......cbbbbbbbbbb..
  .......cbbbbbbbbbbb.
  ......ccffbbbffebbb.
  ....cccbfebbbfedbba.
  ..cccbbbbbbbbbbbbaa.
  .cbbbbbbbbbbbbbbaa..
  cbbaaaaabbbbbaaa....
  aa..................
`;

/** A black hat with a broad brim; felt, ribbon. */
export const wideHat = piece(6, 2, 'outlined')`
  ........cccbbb..........
  .......ccbbbbbba........
  .......cbbbbbbba........
  .......cbbbbbbbba.......
  .......ffeeeeeedd.......
  ..cccccfeeeeeeeddbbbba..
  ccbbbbbbbbbbbbbbbbbbbbba
  .aaabbbbbbbbbbbbbbbaaaa.
`;

/** Two halves, bells. */
export const jesterHat = piece(4, 1, 'outlined')`
  .......cccb....ffee......
  .....ccbbbbb..ffeeeeed...
  ....cbbbbbbbbffeeeeeeed..
  ...cbba.cbbbbbfeeeeed.eed
  ..cba..ccbbbbbfeeeeed..ed
  ..cb...cbbbbbbfeeeeeed.ed
  .ih....cbbbbbbfeeeeeed.ih
  .hg...ccbbbbbbfeeeeeed.hg
  ......cbbbbbbbfeeeeeeed..
  ......ihhihhihhihhihhg...
`;

/** Wool, rim. */
export const knitCap = piece(9, 3, 'outlined')`
  .......ffe.......
  .......fed.......
  .....ccbbbbb.....
  ...ccbabbabbab...
  ..ccbbabbabbabba.
  ..cbbabbabbabbba.
  ..fefefefefefefd.
  .ffefefefefefeed.
`;

/** A small cloud and its drops. */
export const rainCloud = piece(10, 1, 'rise')`
  .................
  .....ccc.ccb.....
  ...cccbbccbbb....
  ..ccbbbbbbbbbbb..
  ..abbbbbbbbbbaa..
`;

/**
 * Each drop is two cells high, a light c over a b. Three begin on the first row, at columns 8, 15
 * and 22, and two begin one row lower, at 12 and 19, so the gaps between neighbours are 4, 3, 4
 * and 3 columns and the rain looks uneven. The drawing starts at row 5, which is also the last row
 * of rainCloud (row 1 plus four), so the upper drops touch the cloud and the lower ones end on row
 * 7, where the head begins. The cloud passes 'rise' and this piece does not, so the two are not
 * set up alike.
 */
export const drops = piece(8, 5)`
  c......c......c..
  b...c..b...c..b..
  ....b......b.....
`;

/** Covers one half of the face. */
export const halfMask = piece(14, 11)`
  ..ccccb.
  .ccccbbb
  .ckkccbb
  .ckkccb.
  .ckkcbb.
  ..cccb..
`;

/** Cloth, shade, badge. */
export const captainHat = piece(8, 3, 'outlined')`
  .....cccccbbbb....
  ...ccccbbbbbbbbb..
  ..cccbbbbbbbbbbbb.
  ..ccbbihbbbbbbbba.
  ...feeihgeeeeeed..
  ...feeehheeeeeed..
  .ffeeeeeeeeee.....
  ..eeeeeeedd.......
`;

/** Frills and a ribbon on the helmet. */
export const maidCap = piece(11, 2, 'outlined')`
  ...cc.ccb.ccb....
  ..cccbcccbcccbcb.
  .ccbbbbbbbbbbbbba
  .ffeeeeeeeeeeeedd
`;

/** Straw, ribbon. */
export const beeHat = piece(5, 1, 'outlined')`
  .........cccbb............
  .......cccbbbbbb..........
  .......cbbbbbbbb..........
  .......ffeeeeedd..........
  ..cccccffeeeeeddbbbbb.....
  ccbbbbcbbbbbcbbbbbcbbbba..
  .aabbbbbbcbbbbbcbbbbbaa...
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

/** A crooked hat with candles on its brim; cloth, ribbon, wax. */
export const candleHat = piece(6, 0, 'outlined')`
  ........................
  ..............bbbb......
  ............cbba.bb.....
  ............cbbba.......
  ...........ccbbba.......
  ..........cbbbba........
  ..........cbbbbba.......
  .........ccbbbbbaa......
  .........feeeeeeed......
  ..ccccccbeeeeeeeedbbbba.
  .cbbbbbbbbbbbbbbbbbbbbba
`;

/** Wax, flames. */
export const brimCandles = piece(10, 2, 'outlined')`
  ................e...
  .e..............fe..
  .fe............eff..
  eff.............cb..
  .fe.............cb..
  .cb.............cb..
  .cb.................
  .cb.................
`;

/** A sand castle with a flag; sand, stick, flag. */
export const sandCrown = piece(9, 1, 'outlined')`
  ........fiih......
  ........fihh......
  ........f.........
  ..cb.b.cccb.cb.b..
  ..cbbb.cbbb.cbbb..
  ..cbbb.cbbb.cbba..
  ..ccbbbcbbbbcbba..
  ..cbbkbbbkbbbkba..
  ..ccbbbbbbbbbbba..
  ..abbabbbbabbbaa..
`;

/** A guardsman's tall hat; fur, badge. */
export const bearskin = piece(9, 0, 'outlined')`
  ..................
  .....ccccbbbb.....
  ....ccbcbbbbbba...
  ...ccbbbbbcbbbba..
  ...cbbcbbbbbbbba..
  ...cbbbbbbbbbcba..
  ...cbfebbcbbbbba..
  ...cbeebbbbbbbba..
  ..ccbbbbbbbbcbbba.
  ..cbbbcbbbbbbbbaa.
  ..aabbbbbbabbbaa..
`;

/** The lid of a pot; china, pattern, knob. */
export const teaLid = piece(7, 2, 'outlined')`
  .........iih.......
  ........ihhhg......
  .........hhg.......
  .......ccccbbb.....
  .....cccbbbbbbbb...
  ....ccbebbbebbbeb..
  ...ccbeeebeeebeeeb.
  ..cccbbebbbebbbebba
  .ccbbbbbbbbbbbbbbba
  ..aaaaaaaaaaaaaaaa.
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

/** Covers the whole face; scales, horns, eyes. */
export const dragonMask = piece(6, 3, 'outlined')`
  ........f........f...
  ........fe......fe...
  .........fe....ffe...
  .........ccbbbbfe....
  .......cccbbbbbbba...
  ......ccbbabbabbbba..
  .....ccbbbbbbbbabbba.
  .....cbbbbabbbbbbbba.
  ...cchhbbbhhhbbabbba.
  .cccbbhhbbhhbbbbbbba.
  ccbkbbbbbbbbbbabbba..
  cbbbbbbbbbbbbbbbba...
  .fkfkfkfkfbbbbbaa....
  ..bbbbbbbbbbbaa......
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

/** Pushed up on a helmet; strap, glass. */
export const flyingGoggles = piece(9, 6)`
  ..bbb.bbb........
  .bffbbfffbaaaaaaa
  .bfebbfeebbbbbbba
  ..bbb.bbb........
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

/** A tree grows from a straw hat; straw, leaves, wood. */
export const treeHat = piece(6, 0, 'outlined')`
  .........................
  .........fffeefe.........
  .......fffeeeeeeee.......
  ......ffeefeeeedeee......
  ......feeeeeefeeeed......
  .......ddihedeeddd.......
  .........cihbbbb.........
  .......cccihbbbbbb.......
  ......ccbbihcbbbbba......
  ..ccccbbbbbbbbbcbbbcbba..
  .ccbbbbcbbbbbbcbbbbbbbba.
`;

/** Moss, antlers, blossoms. */
export const mossHat = piece(7, 1, 'outlined')`
  ..e..e........e..e...
  ..ef.ef..e....ef.ef..
  e.ef.ef.ef.....efef.e
  ef.eeef.ef......eef.f
  .eeeedeef......eeeef.
  ...eee.cccibb.eeed...
  ....decbbihibbed.....
  ....ccbbbbibbbbba....
  ..cccbabbbbbabbbbba..
  .ccbbabbibbabbbibbaba
`;
