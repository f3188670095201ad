import { piece } from '../figure.ts';

// Heads and what is on a face.

/** The bare head, looking left. */
export const head = piece(10, 7, 'outlined')`
  ....uuuttt.....
  ..uuttttttts...
  .uutttttttttss.
  .uttttttttttts.
  .utttttttttttss
  .ttttttttttttss
  .tktttkktttssss
  ttktttkkttttsss
  .tktttkkttttss.
  .rttttttrrttss.
`;

/** Bone, glow of the eyes. */
export const skullFace = piece(10, 7, 'outlined')`
  ....cccbbb.....
  ..ccccbbbbbb...
  .cccbbbbbbbbba.
  .ccbbbbbbbbbba.
  .cbbbbbbbbbbbba
  ckkkbbkkkkbbbba
  ckekbbkfekbbba.
  ckkkkbkkkkbbba.
  .bbkbbbbbbbba..
  .ckbkbkbkbba...
`;

/** A flame where a head should be. */
export const flameHead = piece(10, 3, 'outlined')`
  .......b........
  .......bb...b...
  ...b..bbb..bb...
  ...bb.bcbb.bcb..
  ..bbbbbccbbbcb..
  ..bcbbcccbbccb..
  .bbccbccccbccbb.
  .bccccccccccccb.
  .bckkccckkcccbb.
  .bcckkckkkccccb.
  .bccccccccccccb.
  .bbccbcbcbcccbb.
  ..bbcccccccccb..
  ...bbbccccbbb...
`;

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

/** Painted hair, cheeks and smile, a jaw with seams; hair, paint. */
export const puppetFace = piece(10, 6)`
  ......ccb......
  ...ccccbbbbb...
  ..ccbbbbbbbbbb.
  .ccbbcbbbbbbbb.
  .cbb..cbbbbbbba
  .b......bbbbbba
  ..........bbbba
  ............bba
  .............b.
  .s......ee.....
  ..seees.ee.....
`;

/** Light instead of eyes. */
export const glowingEyes = piece(11, 13)`
  .b...cb.
  .c...cc.
  .b...bb.
`;

export const glasses = piece(11, 12)`
  bbb.bbbb.....
  bkb.bkkbbbbbb
  bkbbbkkb.....
  bbb.bbbb.....
`;

export const monocle = piece(14, 12)`
  .bbbb..
  bbkkcb.
  .bkkcb.
  .bkkb..
  ..bb...
  ....b..
`;

export const sunglasses = piece(10, 13)`
  .kkkkkkkkkkkkk
  .kwk..kwkk....
  .kkk..kkkk....
`;

export const eyeBandage = piece(10, 11)`
  .......cccbbbba
  .cc...cbbbbb...
  ..bcccbbbb.....
  ......bbbb.....
`;

export const soot = piece(11, 12)`
  ......a.....
  ............
  ..a.....a...
  .aa....a.a..
  .....a..aaa.
`;

export const redNose = piece(8, 13, 'outlined')`
  cb.
  bba
`;

/** Between the teeth. */
export const carrotMouth = piece(5, 15, 'outlined')`
  .cbb...
  cbbabbb
  ..bb...
`;

/** Covers mouth and nose. */
export const faceMask = piece(10, 15)`
  cbbbbbbbbbbbba.
  .cbbbbbbbbbba..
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
