import { piece } from '../figure.ts';

/** A wrapped fist, ready to strike; cloth. */
export const fist = piece(6, 17, 'outlined')`
  .cccb..
  ccbbab.
  cbbabbt
  cbabbat
  .bbaa..
`;

export const bareFist = piece(6, 17, 'outlined')`
  .uut...
  uuttst.
  uttsttt
  utstttt
  .ttss..
`;

export const ironGlove = piece(5, 18, 'outlined')`
  .cc....
  ccbbcb.
  cbbbcbb
  .bbacba
`;

/** A bucket over the near fist; bucket, rim. */
export const bucketGlove = piece(18, 18, 'outlined')`
  .cccbb...
  .cbbbba..
  .cbbbba..
  .ccbbbba.
  .ccbbbba.
  .ffeeeedd
  .eeeeeedd
`;

/** On the front glove; glove, blades. */
export const claws = piece(4, 16, 'outlined')`
  f........
  .fe.ccb..
  f.feccbbt
  .feecbbbt
  f..fcbbbt
  .fee.bba.
  ...f.....
`;

/** On the near glove; glove, blades. */
export const nearClaws = piece(19, 20, 'outlined')`
  ccb..f..
  cbbbfe..
  cbbbbbef
  .bba.fe.
  ....f...
`;
