import { piece } from '../figure.ts';

/** Wood, grip. */
export const bow = piece(4, 8, 'outlined')`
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
`;

/** Curved twice; wood, grip, tips. */
export const greatBow = piece(3, 3, 'outlined')`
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
`;

/** Taller than its archer; wood, grip, tips. */
export const tallBow = piece(2, 1, 'outlined')`
  ..iih...
  ....hh..
  ....cbbk
  .....cbk
  .....cbk
  ....cbbk
  ....cb.k
  ...cbb.k
  ...cb..k
  ..cbb..k
  ..cbb..k
  ..cb...k
  ..cb...k
  .ccb...k
  .ccb...k
  .ihh...k
  .ihh...k
  .eetttttt
  .eettttss
  .ihh...k
  .ccb...k
  .ccb...k
  ..cb...k
  ..cbb..k
  ...cbb.k
  ....cbbk
  .....hbk
  ....hh..
  ..iih...
`;

/** On the bowstring; paper, seal. */
export const letter = piece(1, 17, 'outlined')`
  ccccccb
  cbccbcb
  ccbebcb
  cccccbb
  aaaaaaa
`;
