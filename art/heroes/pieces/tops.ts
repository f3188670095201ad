import { piece } from '../figure.ts';

// Tops end in the front hand at the left, in the near hand at the right, and at the belt.

/** Shirt; belt, cloth. */
export const tunic = piece(10, 17)`
  .....eeeeee...
  ..ffffeeeedffd
  sttfeeeeeedfeed
  sttfeeeeeedeeed
  ....eeeeeedttd
  ....aabbbaatt.
  ....ffeeeeed..
`;

/** Open waistcoat over a shirt; leather, cloth. */
export const vest = piece(10, 17)`
  .....beeeeb...
  ..ffcbfeebaffd
  sttfcbfeebafeed
  sttecbeeebaeeed
  ....cbeeebattd
  ....ddddddatt.
  ....cbeeebaa..
`;

/** Over a shirt with rolled sleeves; waistcoat, shirt. */
export const waistcoat = piece(10, 17)`
  .....ceeebb...
  ..ffccbeebbaff
  sttfcbbeebbafed
  sttecbbbbbbated
  ....cbbbbbbatt
  ....cbbabbbatt
  ....cbbabbba..
`;

/** Jacket with crossed belts; belts, jacket, buttons. */
export const uniform = piece(10, 17)`
  .....eeeeee...
  .fhfcbeebcdhhfd
  sbffecbcbedffed
  sbffeecbcedfeed
  ....ecbeebbeed
  ....bbbihbbtt.
  ....ffeeeeed..
`;

/** Wide sleeves; trim, cloth. */
export const robe = piece(10, 17)`
  .....eecbee...
  ..fffeecbedffd.
  sbfeeeecbedfeed
  sbfeeeecbedfeeed
  ....eeecbedeeeed
  ....aabbbaabbtta
  ....feeeeeed....
`;

/** Open, down to the knees; coat, shirt, trousers. */
export const longCoat = piece(10, 17)`
  .....cfeebb...
  ..cccbfeebaccb
  sttcbbfeebacbba
  sttcbbfeebabbba
  ....cbfeebabttb
  ....cbdddbabtt.
  ...ccbihhbabba.
  ...cbbihhbabbb.
  ..ccbbihhhabbba
  ..cbb.ihh..bbba
  ..ba..hh...abba
`;

/** Over a round belly; cloth, cord, scapular. */
export const habit = piece(8, 16)`
  ......cbbihbbbb....
  ....cccbbihbbbacb..
  ..tbccbbiihhbbacbba
  ..tbcbbbiihhbbacbbb
  ....cbbbiihhbbabbbb
  ...ccbbbiihhbbbbbtt
  ...fefefefefefefett
  ...cbbbbiihhbbbbba.
  ..ccbbbbiihhbbbbbba
  ..ccbbbbiihhbbbbbba
  ..cbbbbbiihhbbbbbba
  ...cbbbbiihhbbbbba.
  ...abbbbhhggbbbbaa.
  ....aaaaaaaaaaaaa..
`;

/** Wrapped jacket without sleeves, open at the neck; sash, cloth. */
export const wrap = piece(10, 17)`
  .....ettted...
  ..uueettedsuut
  sttteeeteedtttt
  sttseeeeeedttts
  ....eeeeeedtts
  ....cbbbbaatt.
  ....ffeebaed..
`;

/** Wide and full of paint; cloth, paint, more paint. */
export const smock = piece(10, 17)`
  .....cbbbbb...
  ..cccbbebbaccb
  sbbcbbbbhbacbba
  sbbcbhbbbbacebb
  ...cbbbbbbabbttt
  ...cbebbbbeabtt.
  ...cbbbhbbbbb...
  ..cbbbbbbebbbb..
  ..cbbebbbbbhba..
  ..aabaabaabaaa..
`;

/** Down to the knees, bare feet; down, belt. */
export const fluffyRobe = piece(10, 17)`
  .....cbbbbb...
  ..ccccbbbbaccb
  sbbccbbbbbacbba
  sbbbcbbbbbabbbb
  ....cbbbbbabtt.
  ....ffeeeeeett.
  ...cbbbbbbbbba.
  ..ccbbbbbbbbbba
  ..cbbbcbbbbcbba
  .ccbbbbbbbbbbba
  .bbcbbbcbbbcbba
  ..ab.abb.bba.a.
`;

/** Bare chest with a strap; strap, trousers. */
export const bareChest = piece(10, 17)`
  .....ttttbb...
  ..uuttttbbsuut
  sttttttbbtsuttt
  sttsutbbttstttt
  ....tbbtttstts
  ....aabbbaatt.
  ....ffeeeeed..
`;

/** An apron on a bare chest; apron. */
export const bareApron = piece(10, 17)`
  .....bttttb...
  ..uutbttttbuut
  sttttcbbbbauttt
  sttstcbbbbasttt
  ....ccbbbbattt
  ....aaaaaaatt.
  ....ccbbbbba..
`;

/** Broad as a door; paint on the skin, belt. */
export const giantChest = piece(8, 16)`
  ....uuttttttttts...
  .uuuuttttttttttuuts.
  uuttbuttttttttuttbts
  utbtbuttttbttsttbbts
  utbbttttttbbttsttbbts
  .sttttttttbtttsttbtts
  ...uttttttttttsttttts
  ...eefffeeeeeesttttt.
  ...eeefeeeedddfttt...
`;

/** A very wide body, hands on the knees; belt. */
export const sumo = piece(6, 16, 'still')`
  .....uuttttttttts....
  ...uuuttttttttttttt..
  ..uutttttttttttttttt.
  .uuttuttttttsttttttts
  .uttstttttttsttttstts
  .uttstttttttttttststs
  uuttsttttttttttttstts
  uttscccbbbbbbbbbasttt
  utttscbbbbbbbbbbatttt
  .tttuttcbbbbbbattttts
  .ttuutttcbbbbattttts.
  ..tttttscbbbbasttttt.
  ..ttttts.cbba.stttts.
  .uttts...cbba..sttts.
  uttttts..baba.uttttts
`;

/** Cloth between shoulder plates; metal, cloth, belt. */
export const tabard = piece(10, 17)`
  .....eeeeee...
  .cccbfeeedcccb.
  tbbbafeeedcbbba
  tbaaafeeedabbaa
  ....ffeeedeeed
  ....hhihhhgtt.
  ....ffeeeeed..
`;

/** Breastplate; metal, cloth below, belt. */
export const plate = piece(10, 17)`
  .....bbbbbb...
  ..ccbcccbbaccb.
  sbbbccbbbbacbba
  sbbabcbbbbabbaa
  ....bbbbaaeeed
  ....hhghhgget.
  ....ffeeeeed..
`;

/** Plate under an apron; metal, apron, ribbon. */
export const platedApron = piece(10, 17)`
  .....ffeeed...
  ..ccbffeedccb.
  sbbbcfeeedcbbba
  sbbacfeeedabbaa
  ....hhhhhhhbbb
  ...ffeeeeeeet.
  ...feeeeeeee..
`;

/** Staves, hoops. */
export const barrel = piece(11, 17, 'outlined')`
  ..cccbbcbbba..
  .eeeeeeeeeeed.
  .ccbbacbbabba.
  cccbbacbbabbba
  ccbbbacbbabbba
  ccbbbacbbabbba
  eeeeeeeeeeeeed
  ccbbbacbbabbba
  .ccbbacbbabba.
  .ddddddddddda.
`;

/** Grow on bare arms and shoulders. */
export const armScales = piece(10, 17)`
  .............c
  ..cbcb....cbcb
  .cbcb.....bcbcb
  .bcb......cbcbc
  ...........bcb.
`;

/** Bones sewn on a robe. */
export const ribs = piece(13, 19)`
  ...bcb..
  .bb.c.bb
  ....b...
  .bb.c.bb
  ....b...
  ..bbcbb.
`;

/** Glow in dark armour. */
export const emberCracks = piece(11, 18)`
  ..b....b..b.
  ...bc.c..cb.
  ....cb...b..
  .....c......
  ...........
  ............
  ..b.....b..
  ..cb....cb.
  ...b.....c.
  ..c.....b..
`;

/** Sewn on a robe. */
export const stars = piece(12, 19)`
  .b........b
  .........bcb
  ...b......b
  ..........
  ..........
  ....b...b..
  ...bcb.....
  ....b....b.
  .b......bcb
  .......b.b.
`;
