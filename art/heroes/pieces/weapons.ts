/*
 * Holds weapons, staves, shields and other carried things as letter grids, built once when the
 * module loads. Unlike the tagged form in the other piece modules, the grid is an ordinary string
 * argument here, followed by the same 'sink' and true in every call. The letters fall into colour
 * groups in the order that the short comments name them: c, b, a first, then f, e, d, then i, h,
 * g. The letter t marks the fingers around a grip, so a piece fits only while its start position
 * brings those cells to the hand. roundShield and burningSkull are objects of their own, apart
 * from their namesakes in shields.ts and things.ts.
 */
import { piece } from '../figure.ts';

// Held in the front hand, at the left; metal, hilt, grip.

/** Metal, hilt. */
export const dagger = piece(
  2,
  15,
  `
  cc........
  ccb.......
  .ccb......
  .cbbb.....
  ..cbbb.d..
  ...cbbed..
  ....beeett
  ....deedtt
  ......d...
`,
  'sink',
  true,
);

/**
 * Metal, hilt, grip. The start is column 1, row 7, and the t cells sit in columns 8 to 10 of grid
 * rows 14 and 15, counted from 0, so the hand lands on columns 9 to 11, rows 21 and 22. The dagger
 * starts at 2, 15 with its fingers in grid rows 6 and 7, which gives rows 21 and 22 again. Whoever
 * lengthens the blade by one row at the top must lower the 7 to 6, or the hand slides down off the
 * arm. Dots keep every row 11 characters wide, so that the slanting blade stays in line.
 */
export const sword = piece(
  1,
  7,
  `
  cc.........
  cbb........
  ccbb.......
  .ccbb......
  .ccbbb.....
  ..ccbbb....
  ...ccbba...
  ...ccbba...
  ....ccbba..
  ....ccbba..
  .....ccbba.
  .....ccbbae
  ......cbaee
  .....ffeee.
  .....ffettt
  .......httt
  ........g..
`,
  'sink',
  true,
);

/** Wood, orb. */
export const orbStaff = piece(
  4,
  4,
  `
  ..eee..
  .ewfee.
  efffeed
  efffeed
  .eeedd.
  b.ddd.b
  bb...ba
  .bbbba.
  ..bba..
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  .tttt..
  .tttt..
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  ..cb...
  ..ba...
`,
  'sink',
  true,
);

/** Wood, grip. */
export const bow = piece(
  4,
  8,
  `
  .....cc
  ...ccbk
  ..cbb.k
  ..cb..k
  .cbb..k
  .cb...k
  .cb...k
  cbb...k
  cb....k
  cb....k
  cb....k
  eetttttt
  eettttss
  ba....k
  ba....k
  ba....k
  bba...k
  .ba...k
  .ba...k
  .bba..k
  ..bba.k
  ...bbak
`,
  'sink',
  true,
);

/** A double-headed axe; metal, shaft. */
export const axe = piece(
  1,
  4,
  `
  .cc....cc.
  ccb.ff.bcb
  cbb.fe.bba
  cbbbfebbba
  cbbbfebbba
  cbbbfebbba
  cbb.fe.bba
  cbb.fe.bba
  .ba.fe.aa.
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ...tttttt.
  ...tttttt.
  ....fe....
  ....fe....
  ....fe....
  ....fe....
  ....ed....
`,
  'sink',
  true,
);

/** Metal, shaft, ribbon. */
export const spear = piece(
  4,
  1,
  `
  ..c...
  .cbb..
  .cbb..
  ccbba.
  cbbba.
  .cba..
  ..h...
  .hhhh.
  ..fehh
  ..fe.h
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  .tttt.
  .tttt.
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..fe..
  ..ed..
`,
  'sink',
  true,
);

/** On the near arm; rim, face, boss. */
export const roundShield = piece(
  15,
  17,
  `
  ...cccbb...
  ..cffeeeba.
  .cfeeeeeeba
  cfeeehheeda
  cfeehihheda
  beeehhgeeda
  beeeeggeeda
  .beeeeeeda.
  ..bbeedda..
  ...bbaaa...
`,
  'sink',
  true,
);

/** A shield as tall as its bearer's shoulders, held to the front; rim, face, sign. */
export const towerShield = piece(
  1,
  14,
  `
  ..cccccbb...
  .cffffeeebb.
  cffeeieeeedb
  cfeeiieeeedb
  cfeeiiheeedb
  cfeiihhheedb
  cfeihhhheedb
  cfeihhghgedb
  cfehhgghgeda
  cfeehhggeeda
  bfeeeegeeeda
  beeeeeeeedda
  .beeeeeedda.
  ..beeeedda..
  ...bbddaa...
  .....ba.....
`,
  'sink',
  true,
);

/** Branch with leaves; wood, leaves. */
export const branchStaff = piece(
  3,
  3,
  `
  ...ff.....
  ..ffe.bb..
  .eee.bbba.
  ..d.cb.aba
  ....cb..ba
  .ff.cb.aba
  ffebcbba..
  .ed.cbba..
  ....cb....
  ....bba...
  ....cba...
  ....cb.ff.
  ....cbffe.
  ....cb.e..
  ....cb....
  ....cb....
  ....cb....
  ...tttt...
  ...tttt...
  ....cb....
  ....bba...
  .....ba...
  .....ba...
  ....cba...
  ....cb....
  ....cb....
  ....ba....
`,
  'sink',
  true,
);

/** A skull on a stick; bone, wood, fire. */
export const skullStaff = piece(
  3,
  2,
  `
  ....h....
  ...hi.h..
  ..hiihh..
  ..hiiih..
  ..ccbbb..
  .ccbbbba.
  .ckkbkka.
  .ckkbkka.
  .bbbkbba.
  ..bkbka..
  ..bbbba..
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ..tttt...
  ..tttt...
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...ed....
`,
  'sink',
  true,
);

/** Body, neck, strings; held across the chest. */
export const lute = piece(
  4,
  13,
  `
  d................
  edd..............
  deed.............
  ..eed............
  ...eed...........
  ....eed..........
  .....ehdcccbb....
  ......ehhcbbbba..
  .......hhhkkbbba.
  .......cbhkkhbba.
  .......cbbbhhhba.
  .......cbbbbhhha.
  ........bbbbbba..
  .........aaaaa...
`,
  'sink',
  true,
);

/** In the near hand, its blade to the back. */
export const backDagger = piece(
  19,
  20,
  `
  .d.......
  ded......
  tteb.....
  tt.cbb...
  ...ccbb..
  ....ccbb.
  .....ccba
  .......cb
`,
  'sink',
  true,
);

/** Curved to the back; metal, hilt, grip. */
export const sabre = piece(
  2,
  9,
  `
  .cb.......
  .ccb......
  .ccbb.....
  .ccbb.....
  ..cbbb....
  ..ccbb....
  ...cbbb...
  ...ccbba..
  ....cbbba.
  .....cbbaf
  ......cffe
  .......ehtt
  ........htt
  .........h.
`,
  'sink',
  true,
);

/** Metal, shaft, ribbon. */
export const scythe = piece(
  1,
  1,
  `
  ....ccccbfe.
  ..cccbbbbfeb
  .ccbbbbbbfe.
  ccbbaaaabfe.
  cbba....hfe.
  cba.....hh..
  cb.....hfe..
  cb......fe..
  b.......fe..
  ........fe..
  ........fe..
  ........fe..
  ........fe..
  .......fe...
  .......fe...
  .......fe...
  .......fe...
  .......fe...
  ......tttt..
  ......tttt..
  ......fe....
  ......fe....
  ......fe....
  ......fe....
  ......fe....
  .....fe.....
  .....fe.....
  .....fe.....
  .....ed.....
`,
  'sink',
  true,
);

/** Metal, shaft, ribbon. */
export const halberd = piece(
  2,
  1,
  `
  ....cb....
  ....cb....
  ...ccba...
  ...cbba...
  .c.cbba.c.
  ccb.ba.ccb
  cbbbfebbba
  cbbbfebba.
  cbbbfeba..
  cba.fe....
  c...fe....
  ....hh....
  ...hhhh...
  ....feh...
  ....fe.h..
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
  ....ed....
`,
  'sink',
  true,
);

/** A ring full of rings; metal, wood. */
export const ringStaff = piece(
  3,
  1,
  `
  ...cb....
  ..cccb...
  .cb..bb..
  cb.cb.ba.
  cb.cb.ba.
  cbccbbba.
  .cbcbba..
  cb.cb.cb.
  bb.cb.bb.
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ..tttt...
  ..tttt...
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...fe....
  ...ed....
`,
  'sink',
  true,
);

/** Frame, strings. */
export const harp = piece(
  1,
  9,
  `
  ..cc.......
  .cbbb......
  cb.cbbb....
  cbf..cbbb..
  cbf.f..cbb.
  cbf.f.f.cba
  cbf.f.f.cba
  cbf.f.f.cba
  cbf.f.fcba.
  cbf.f.fcba.
  cbf.f.cba..
  cbf.f.cttt.
  cbf.fcbttt.
  .cb.fcba...
  .cbfcba....
  ..cbbba....
  ...cba.....
  ...bba.....
`,
  'sink',
  true,
);

/** Curved twice; wood, grip, tips. */
export const greatBow = piece(
  3,
  3,
  `
  .ii....
  ..ihh..
  ...hbbk
  ....cbk
  ....cbk
  ...cbbk
  ...cb.k
  ..cbb.k
  ..cb..k
  .cbb..k
  .cbb..k
  .cb...k
  ccb...k
  ccb...k
  ihh...k
  ihh...k
  eetttttt
  eettttss
  ihh...k
  ccb...k
  ccb...k
  .cb...k
  .cbb..k
  ..cbb.k
  ...cbbk
  ...hbbk
  ..ihh..
`,
  'sink',
  true,
);

/** A wrapped fist, ready to strike; cloth. */
export const fist = piece(
  6,
  17,
  `
  .cccb..
  ccbbab.
  cbbabbt
  cbabbat
  .bbaa..
`,
  'sink',
  true,
);

/** One broad blade and a spike; metal, shaft. */
export const greatAxe = piece(
  1,
  2,
  `
  ...cc.f...
  ..ccb.fe..
  .ccbbbfe..
  ccbbbbfebb
  cbbbbbfeab
  cbabbbfebb
  cbbabbfeaa
  cbbbbbfeb.
  cbbbabfe..
  .cbbbbfe..
  ..bba.fe..
  ...ba.fe..
  ......fe..
  ......fe..
  ......fe..
  ......fe..
  ......fe..
  .....tttt.
  .....tttt.
  ......fe..
  ......fe..
  ......fe..
  ......fe..
  ......fe..
  ......fe..
  ......ed..
`,
  'sink',
  true,
);

/** Roots around a crystal; wood, crystal. */
export const crystalStaff = piece(
  2,
  1,
  `
  ....f.....
  ...ffe....
  b..fee..b.
  bb.feed.bb
  cb.feed.ba
  cb..ed..ba
  .cb....bba
  .cbb.cbba.
  ..cbbbba..
  ...cbba...
  ....cb....
  ....cbb...
  ...bbba...
  ...b.cb...
  ....cb....
  ....cb....
  ....cb....
  ....cb....
  ...tttt...
  ...tttt...
  ....cb....
  ....bba...
  .....ba...
  ....cba...
  ....cb....
  ....cb....
  ....cb....
  ....cb....
  ....ba....
`,
  'sink',
  true,
);

/** Blade, grip. */
export const sickle = piece(
  2,
  10,
  `
  ...cccb....
  .ccbbbbb...
  .cbbaabbb..
  cbb...abb..
  cb.....bb..
  b......bb..
  ......bba..
  ......ba...
  ......ee...
  ......eettt
  .......ettt
  .......e...
`,
  'sink',
  true,
);

/** On the open hand; bone, flame. */
export const burningSkull = piece(
  2,
  8,
  `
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
`,
  'sink',
  true,
);
