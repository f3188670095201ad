/*
 * Draws headgear, things to hold or carry, and trunks in the coordinates of the whole figure,
 * which differ from those of the busts. Broom, candy cane and surfboard bring their own hand as
 * cells of t on rows 19 and 20, the rows where the front hand of tunic in clothes.ts lies. For the
 * broom that is offset 1 plus grid rows 18 and 19. A held thing that is moved or made longer has
 * to keep its hand on these rows.
 */
import { piece } from '../figure.ts';

/** Pumpkin, stem, glow. */
export const pumpkinHead = piece(8, 3, 'outlined')`
  ..........ffe......
  .........fee.......
  .....ccbbeeabbb....
  ...ccbbabbbbabbba..
  ..ccbbabbbbbbabbba.
  .ccbbbabbbbbbabbbba
  .cbhbabbbhbbbabbbba
  .cbhhabbbhhbbbabbba
  ccbiihabbiihbbabbba
  cbbbbbabbbbbbbabbaa
  chbhbbhbbhbhbabbbba
  .bhiihihiihbbabbba.
  ..bbhbbhbbbbabbbaa.
  ...aabbbbbbaaaaa...
`;

/** Twigs, stick, string. */
export const broom = piece(2, 1, 'outlined')`
  ...c.c.b..
  ..cc.cb.b.
  ..cbcbbbb.
  .ccbcbbabb
  .cbbcbbaba
  .cbbbbbaba
  .cbabbabba
  ..cbabbaa.
  ..ihhhhg..
  ...ihhg...
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ...tttt...
  ...tttt...
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....ed....
`;

/** Cloth, fur. */
export const santaHat = piece(8, 2, 'outlined')`
  .......ccccbbb.......
  .....cccbbbbbbbbb....
  ....ccbbbbbbbbbbbba..
  ...ccbbbbbbbbbabbbba.
  ...cbbbbbbbbbba.abbba
  ..cbbbbbbbbbbba..fffe
  .fffefffefffeeeedffeee
  ffeeeeeeeeeeeeeedfeeed
  .eeedeeedeeedeed..edd.
`;

/** Two colours of sugar. */
export const candyCane = piece(2, 3, 'outlined')`
  ..ccee....
  .ceebbff..
  cee..bffe.
  bb....fec.
  ee....cbb.
  .d....cbe.
  ......fee.
  ......fec.
  ......cbb.
  ......cbe.
  ......fee.
  ......fec.
  ......cbb.
  ......cbe.
  ......fee.
  ......fec.
  .....tttt.
  .....tttt.
  ......fee.
  ......fec.
  ......cbb.
  ......cbe.
  ......fee.
  ......fec.
  ......cbb.
  ......aa..
`;

/** Full of presents, over the shoulder. */
export const sack = piece(18, 12, 'outlined')`
  .....cb.cb...
  ....abbbba...
  .....eeed....
  ....ccbbba...
  ...ccbbbbba..
  ..ccbbbbbbba.
  .ccbbbbabbba.
  .cbbbbbbabbba
  .cbbbbbbbabba
  .cbbbbbbbabba
  .cbbbbbbbbbba
  .abbbbbbbbba.
  ..abbbbbbba..
  ....aaaaa....
`;

/** Fur, antlers, bell. */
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

/**
 * Sits mostly in front of the face. The head in faces.ts has the tip of its nose at column 10, row
 * 14, and the lower right cell of this grid, at 8 + 2 and 13 + 1, lands exactly on it. faces.ts
 * exports the same drawing under the same name, and a change to one does not reach the other.
 */
export const redNose = piece(8, 13, 'outlined')`
  cb.
  bba
`;

/** Felt, ribbon. */
export const topHat = piece(9, 0, 'outlined')`
  ..................
  ....ccccbbbbb.....
  ....cbbbbbbba.....
  ....cbbbbbbba.....
  ....cbbbbbbba.....
  ....ffeeeeedd.....
  ....feeeeeedd.....
  .cccbbbbbbbbbbbba.
  ..aaaaaaaaaaaaaa..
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

/** Half a painted egg on the head; shell, paint. */
export const eggShell = piece(9, 1, 'outlined')`
  .......ccbb.......
  .....cccbbbbb.....
  ....ccbbbbbbba....
  ...feebbfeebbfe...
  ..ccfeefebfeefeb..
  ..ccbfeebbbfeebba.
  .cccbbbbbbbbbbbba.
  .cfebbfebbfebbfea.
  .ccbbbbbbbbbbbbba.
  .cb.bbb.bbb.bbbaa.
`;

/** Straw, ribbon. */
export const sunHat = piece(5, 3, 'outlined')`
  .........cccbbb...........
  .......cccbbbbbbb.........
  ......ccbbcbbbbbba........
  ......cbbbbbbcbbba........
  ......ffeeeeeeeeedd.......
  ..cccceeeeeeeeeeeedbbbba..
  cccbbbcbbbbbcbbbbbbcbbbbba
  .aabbbbbbcbbbbbcbbbbbbbaa.
`;

/**
 * Lies on rows 13 to 15, the eye rows of the head in faces.ts. The eyes there are at column 12 and
 * columns 16 to 17; the lenses take columns 11 to 13 and 16 to 19, so both are covered. The top
 * row runs back to column 23 along the side of the head. faces.ts has an equal drawing with this
 * name, so importing both into one module needs an alias.
 */
export const sunglasses = piece(10, 13)`
  .kkkkkkkkkkkkk
  .kwk..kwkk....
  .kkk..kkkk....
`;

/** Board, stripe. */
export const surfboard = piece(2, 3, 'outlined')`
  ...ccb...
  ..ccbbb..
  ..cbebb..
  .ccfebba.
  .cbfebba.
  .cbfebba.
  .cbfebba.
  ccbfebbba
  ccbfebbba
  ccbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbtt
  cbbfebttt
  cbbfebbtt
  cbbfebbba
  cbbfebbba
  .cbfebba.
  .cbfebba.
  .cbfebba.
  .cbbebba.
  ..cbbba..
  ..abbaa..
  ...aaa...
`;

/** Short trousers and bare feet; cloth. */
export const trunks = piece(11, 24, 'still')`
  ...cbbbbbba.
  ...cbbabbbba
  ...cbba.bbba
  ...ttt..ttts
  ...ttt..ttts
  ..tttt.tttts
  .tttts.tttss
`;
