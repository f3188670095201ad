/*
 * Draws things worn or standing behind a figure, each as rows of letters placed by the column and
 * row of its upper left corner. Nothing here puts them behind: a look has to list them before legs
 * and top. Rows are split at white space, so an empty point needs a dot, never a blank. The
 * picture is 32 points wide and the ink line needs one more point around the colours: eggBasket
 * starts at column 20, is 11 wide and ends at 30, which leaves 31 for the line.
 */
import { piece } from '../figure.ts';

// Behind the hero.

/** Leather, feathers. */
export const quiver = piece(21, 13)`
  .....f..f
  .f..fe.fe
  .fe.fed..
  ..edcb...
  ..bcbba..
  .bbbba...
  bbbba....
  bbba.....
  bba......
`;

/** On the back; rim, skin. */
export const bigDrum = piece(19, 11, 'outlined')`
  ....ccbb....
  ..ccffeebb..
  .ccffeeeebb.
  .cffeeeeeeb.
  ccfeeeeeeebb
  cffeeeeeeeba
  cfeeeeeeeeba
  cfeeeeeeeeba
  cfeeeeeeeeba
  bfeeeeeeedba
  bbeeeeeeedaa
  .beeeeeedda.
  .bbeeeeddaa.
  ..bbdddaaa..
  ....aaaa....
`;

/** On the back; wicker, eggs. */
export const eggBasket = piece(20, 12, 'outlined')`
  ....fe.ee..
  ...ffeffed.
  ..feeeeeeee
  ..cbbcbbcbb
  ..bccbccbca
  ..cbbcbbcba
  ..bccbccbca
  ..cbbcbbcba
  ..bccbccba.
  ...aaaaaa..
`;

/**
 * Takes a single colour, as only a, b and c occur. No motion is given, so it sinks one point along
 * with the shoulders.
 */
export const windupKey = piece(22, 17, 'outlined')`
  ....ccb.
  ....cbba
  ccbbb.ba
  bbbbb.aa
  ....cbba
  ....bba.
`;

/** Rises behind the back; metal, shaft. */
export const backSpear = piece(25, 3, 'outlined')`
  ...c..
  ..ccb.
  ..cbb.
  ..cbba
  ..cbba
  ...ba.
  ...fe.
  ..ffed
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...ed.
`;

/**
 * Goes against the body: its top row stands at 17 and moves up to 16 while the shoulders sink,
 * which looks like a small flap.
 */
export const chickWing = piece(20, 17, 'rise', 'outlined')`
  ..ccb...
  .ccbbbb.
  .cbbbbbb
  .cbbabba
  ..bbbab.
  ...ba...
`;

/**
 * Of its 22 rows the upper 11 sink and the lower 11 move one point to the right, from column 29 to
 * 30 at the widest. It starts at row 1, so there is no room to rise.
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

/**
 * While breathing out, row 5 sinks onto the line of row 6, which itself moves right. Rows are
 * drawn from the bottom up, so row 5 covers columns 27 and 28 there and row 6 still shows at 29.
 */
export const catTail = piece(20, 13, 'sway', 'outlined')`
  ......ccb.
  .....cb.bb
  .....b...b
  ........bb
  ........bb
  .......bb.
  ......cbb.
  .....cbb..
  ....cbb...
  ..ccbb....
  .cbbba....
  .bba......
`;

/** Scales, spikes. */
export const dragonTail = piece(18, 15, 'sway', 'outlined')`
  .........f..
  ........ccf.
  .......ccbb.
  .......cb.bb
  ..........bb
  .........fbb
  ........fcbb
  .......fcbba
  .....ffcbbb.
  ...ffccbbba.
  ..ccbbbbba..
  .cbbbbbaa...
  .bbbba......
`;

/** A ring into somewhere else; ring, depth, stars. */
export const portal = piece(16, 2, 'still')`
  .....ccccc.....
  ....ccccccb....
  ...cccdddcbb...
  ..cccdddddbbb..
  ..ccdddddddbb..
  ..ccdddddddbb..
  .ccdddddddddbb.
  .ccdddddddiddb.
  .ccdddddddddbb.
  cccdddddddddbbb
  cccdddddddddbbb
  ccdddddddddddbb
  ccddddddddiddbb
  ccdddddddddddba
  ccdddddddddddba
  ccdddddddddddaa
  ccdddddddddddaa
  ccbddddddiddaaa
  cbbdddddddddaaa
  .bbdddddddddaa.
  .bbdddddddddaa.
  .bbdddddddidaa.
  ..bbdddddddaa..
  ..bbdddddddaa..
  ..bbbdddddaaa..
  ...bbbdddaaa...
  ....bbbbaaa....
  .....bbaaa.....
`;
