import { piece } from '../figure.ts';

/** Trousers in boots; boots, cloth. */
export const trousers = piece(12, 24, 'still')`
  ..feeeeeed
  ..feeeeeed.
  ..eee.deed.
  ..bcb..bcba
  .bcbb..bcba
  bcbba.bcbba
  bbbba.bbbba
`;

/** Wide trousers and bare feet; bands, cloth. */
export const baggy = piece(11, 24, 'still')`
  ..ffeeeeeed.
  ..feeeeeeeed
  .feeeedeeeed
  .feeed.eeeed
  ..bbb..dbbba
  .ttts..ttts.
  tttts.tttts.
`;

/** Short trousers over stripes; cloth, stripes. */
export const stockings = piece(12, 24, 'still')`
  ..cbbbbbba
  ..cbbabbba.
  ..fff.fffe.
  ..bbb..bbba
  ..ffe..ffed
  .bbba.bbbba
  kkkk..kkkk.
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

export const feet = piece(12, 27, 'still')`
  ..tts..tts
  .ttts..ttts
  tttts.tttts
  tttss.tttss
`;

/** Trousers under an apron; boots, trousers, apron. */
export const apronLegs = piece(12, 24, 'still')`
  .iihhhhhhg
  .ihhhhhhhg.
  .ihhhhhhgg.
  ..bcb..bcba
  .bcbb..bcba
  bcbba.bcbba
  bbbba.bbbba
`;

/** Boots, cloth. */
export const giantTrousers = piece(10, 24, 'still')`
  ..ffeeeeeeeed
  ..feeeeeeeeed
  ..feeed.deeed
  ..bcbb..bbcba
  .bcbbb..bcbba
  bbcbba.bbcbba
  bbbbba.bbbbba
`;

/** Greaves; metal, cloth. */
export const greaves = piece(11, 24, 'still')`
  ...feeeeeed.
  ..ccbeedccb.
  ..cbba.dcbba
  ..cbba..cbba
  ..bcba..bcba
  .bbbba.bbbba
  bbbbaa.bbbaa
`;

/** Greaves under an apron; metal, apron. */
export const apronSkirt = piece(11, 24, 'still')`
  ..ffeeeeeeed
  ..feeeeeeeed
  .ffeeeeeeeedd
  .fefefefefefd
  ..bcba..bcba
  .bbbba.bbbba
  bbbbaa.bbbaa
`;

/** To the ground; hem, cloth. */
export const skirt = piece(11, 23, 'still')`
  ....eeeeeed...
  ...feeeeeeed..
  ...feeedeeed..
  ..ffeeedeeeed.
  ..feeeedeeeed.
  ..feeedeeeeedd
  .ffeeedeeeeedd
  .bbbbbbbbbbbaa
`;

/** Torn at the hem; inner cloth, cloth. */
export const tatteredSkirt = piece(11, 23, 'still')`
  ....eeeeeed...
  ...feeeeeeed..
  ...feeedeeed..
  ..ffeeedeeeed.
  ..feebedebeed.
  ..feeebeeebedd
  .fbeeb.ebeb.ed
  .b.eb..b.eb..d
`;
