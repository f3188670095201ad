import { piece } from '../figure.ts';

// Carried in one of the hands or at the belt.

/** On the open hand; bone, flame. */
export const burningSkull = piece(2, 8, 'outlined')`
  ..e......
  ..ee.d...
  .dfe.ee..
  .effeee..
  eefffeed.
  eccbbbed.
  ccbbbbba.
  ckkbkkba.
  ckkbkkba.
  bbbkbbba.
  .bkbkbatt
  .abbbattt
`;

/** Metal, light. */
export const lantern = piece(3, 15, 'outlined')`
  ......kkk..
  ....kk..ktt
  ..cbb....tt
  .cbbbb.....
  cbeeebb....
  cefffeb....
  cefffeb....
  befffea....
  beeeeda....
  abbbbaa....
  .aaaaa.....
`;

/** Metal, light. */
export const beltLantern = piece(18, 23, 'outlined')`
  .cbb.
  cfffb
  cfeeb
  bfeea
  .aaa.
`;

/** A fan of cards; paper, back, signs. */
export const cards = piece(1, 10, 'outlined')`
  ......cck....
  ..cck.chbkccb
  .cchkkcbbkchb
  .ccbbkcbbkcbb
  cckccbkcbkcbb
  chbkcbkcbkcb.
  ccbbkckckcbb.
  .ccbbkckkcb..
  ..ccbkckcbb..
  ....cckcttt..
  .....cctttt..
`;

/** Cover, pages, chain. */
export const book = piece(1, 14, 'outlined')`
  .cccbbbbb...
  cbbbbbbbbbe.
  cbbhhbbbbbfe
  cbhiihbbbbfe
  cbhiihbbbbfe
  cbbhhbbbbbfe
  iiiihhhhhhtt
  cbbbbbbbbbtt
  cbbbbbbbbbfe
  iiiihhhhhhfe
  cbbbbbbbbbfe
  .aaaaaaaaaee
  ..ddddddddd.
`;

/** Paper, lines, cross. */
export const map = piece(1, 14, 'outlined')`
  .cccbccb..
  ccfcbcccb.
  cfcfbcecbb
  cccfbfcffb
  cfffbcfcfb
  ccccbccecb
  .ccebhchctt
  .cccbchcctt
  ..aaabaaa..
`;

/** Floats over the hand; china, tea, steam. */
export const teaCup = piece(1, 7, 'rise', 'outlined')`
  ....i......
  .....i.....
  ....ii..i..
  ...ii..i...
  ....i..ii..
  .....i..i..
  ...........
  ..feeeeed..
  .ccccbbbb..
  bcccbbbbb..
  bccbbbbba..
  .bcbbbba...
  ...bbba....
  ..cbbbbba..
`;

/** A can that smokes; metal, leather, smoke. */
export const smoker = piece(1, 8, 'outlined')`
  ..hi.......
  .hii.h.....
  ..ih.......
  ...hi......
  .hii.......
  ..ih.......
  ..cb.......
  ..ccb......
  .ccbbb.....
  .cbbbbbee..
  .cbbbbefed.
  .cbbbbefedtt
  .cbbbbefedtt
  .cbbbba.ee.
  .aaaaaa....
`;

/** Floats on a string; bell, light. */
export const jellyfish = piece(1, 6, 'rise', 'outlined')`
  ...cccb...
  ..ccbbbb..
  .cccbbbbb.
  .cffbbffba
  .cffbbffba
  .bbbbbbbba
  .b.cb.cb.b
  .c.b..b..b
  ..b.c.cb..
  ..c..b.b..
  .b..c...b.
  .....b....
`;

/** On the near arm; shell, stripes, dots. */
export const paintedEgg = piece(17, 14, 'outlined')`
  ....ccb....
  ...cccbb...
  ..cceccebb.
  ..eeefeeee.
  .ceffeffeeb
  .ccbbbbbbba
  .chbbhbbhba
  .cccbbbbbba
  .feefeefeea
  ttefeefeed.
  ttbbbbbbba.
  ...abbaaa..
`;

/** Under the near arm; metal, crest. */
export const carriedHelmet = piece(17, 15, 'outlined')`
  .....ffffee..
  ...fffeeeeee.
  ..ffccccbbeed
  ...ccbbbbbbed
  ..ccbbbbbbbbe
  ..ckkbkkkbbbe
  ..ckkbkkkbbbe
  ..cbbbbbbbba.
  ..cbkbkbbba..
  ttcbkbkbbba..
  ttabbbbaaa...
`;

/** A snowman's head under the near arm; snow, carrot. */
export const snowball = piece(18, 16, 'outlined')`
  ...ccccb..
  ..cccbbbb.
  .ccbbbbbba
  .ckbbkbbba
  feebbbbbba
  .cbbbbbbba
  .ckbkbbbba
  tt.bbbbba.
  tt..aaaa..
`;

/** Leather, letters. */
export const letterBag = piece(18, 18, 'outlined')`
  ...ffe.fe..
  ..fffefffe.
  .ccbbbbbbba
  .cbbbbbbbba
  .cbbaaaabba
  .cbbbccbbba
  .cbbbccbbba
  .cbbbbbbbaa
  ..aaaaaaaa.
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

/** Over the near arm. */
export const ropeCoil = piece(17, 17, 'outlined')`
  ..cabcab..
  .cabcabca.
  cab....cab
  abc....abc
  bca....bca
  cab....cab
  abc....abc
  .bcabcabc.
  ..cabcabab
  .......bca
  ........ab
`;

export const tongs = piece(19, 20, 'outlined')`
  .c.......
  cb.......
  ttb......
  ttcb.....
  .c.bbb...
  .cb..bba.
  ..cb...ba
  ...cb..ba
  ....bbba.
`;

/** In the near hand. */
export const ladle = piece(20, 10, 'outlined')`
  .....cccb.
  ....cbbbba
  ....kkkkba
  ....cbbbba
  .....bbba.
  ......cb..
  .....cb...
  .....cb...
  ....cb....
  ....cb....
  .ttcb.....
  .tttb.....
  ..cb......
`;

/** A watering can with a dragon's neck; metal, drops. */
export const dragonCan = piece(17, 18, 'outlined')`
  ..bb......cb.
  .b..b....ckbb
  .bccbb..ccb.b
  .ccbbbb.cb.f.
  ttbbbbbbcb..f
  ttbbbbbbba.f.
  .cbbbbbba....
  .cbbbbba.....
  .abbbbaa.....
`;

/** On a string; gourd, string. */
export const gourd = piece(21, 20, 'outlined')`
  .ee......
  ..ee.....
  ...ecb...
  ..ccbbb..
  ..cbbba..
  ...eee...
  .ccbbbb..
  .cbbbbba.
  .cbbbbba.
  ..abbaa..
`;

/** On a string; sausage, string. */
export const sausage = piece(22, 21, 'outlined')`
  .e......
  .e......
  .cb...cb
  .cbb.cbb
  ..cbbbba
  ...bbba.
`;
