import { piece } from '../figure.ts';

// Faces of villagers, seen close up. Eyes, nose and mouth keep to the same place.

/** A face looking left. */
export const face = piece(5, 6, 'outlined')`
  .......uuuutttt......
  .....uuutttttttts....
  ...uuutttttttttttss..
  ..uuttttttttttttttss.
  ..uttttttttttttttttss
  .uuttttttttttttttttss
  .utttttttttttttttttss
  .utttttttttttttttttss
  .ttkktttttkkktttttsss
  tttkwtttttkkwtttttsss
  tttkktttttkkktttttss.
  .ttkktttttkkktttttss.
  .rrttttttttttrrttss..
  ..tttttttttttttttss..
  ..tttttttttttttsss...
  ....ttttttttssss.....
`;

export const ear = piece(20, 14)`
  .tts
  tsst
  ttst
  .tts
`;

export const mouth = piece(9, 19)`
  sss
`;

export const smile = piece(8, 19)`
  s...s
  .sss.
`;

/** Teeth show, one is missing. */
export const grin = piece(8, 18)`
  k.....k
  kwwkwwk
  .kkkkk.
`;

/** Heavy brows, drawn together. */
export const sternBrows = piece(7, 12)`
  bb.......bb
  .bbb...bbbb
`;

export const softBrows = piece(7, 12)`
  .bb....bbb.
`;

/** Hang over the eyes. */
export const bushyBrows = piece(6, 11)`
  .ccb....cccb..
  cbbbb..cbbbbbb
  b..ba..bb..abb
`;

export const lashes = piece(7, 13)`
  .kk.....kkk.
  k..........k
`;

/** Eyes that shine out of the dark. */
export const shiningEyes = piece(8, 14)`
  bb.....bbb
  cc.....ccb
  cc.....ccb
  bb.....bbb
`;

export const freckles = piece(7, 18)`
  s.......s.s
  .........s.
`;

/** Stripes across the cheek. */
export const warPaint = piece(7, 17)`
  b.......bbbb
  b.......bbb.
`;

export const earring = piece(21, 18)`
  cb
  ba
`;

export const moustache = piece(5, 17)`
  ....ccbbcbbb...
  ..ccbbbbabbbbb.
  .ccbbbbaabbbbba
  .bba.......abba
`;

/** Thin, with curled ends. */
export const curledMoustache = piece(6, 18)`
  b...........b
  b..bb.bbb..b.
  abbbbabbbbba.
  ..aa...aa....
`;

/** Falls over the chest. */
export const longBeard = piece(5, 17, 'outlined')`
  ................bba
  ...ccbbbcbbb...bbba
  .ccbbbbaaabbbbbbba.
  .cbbbss.ssbbbbbbba.
  .ccbbbbbbbbbcbbbba.
  .ccbbcbbbbbbcbbba..
  ..cbbcbbbbbcbbbba..
  ..cbbbcbbbbcbbba...
  ...cbbcbbbbbbbba...
  ...cbbbbcbbbbba....
  ....cbbbcbbbba.....
  .....cbbbbbba......
  ......bbbba........
`;

/** Short and thick. */
export const fullBeard = piece(5, 16)`
  .................bba
  b...............bbba
  bb..bbbbbbbb..bbbba.
  cbbbbbbaabbbbbbbbba.
  .cbbbbssssbbbbbbba..
  .ccbbbbbbbbbbbbbba..
  ..ccbbbbbbbbbbbba...
  ....cbbbbbbbbba.....
`;
