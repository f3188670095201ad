import { piece } from '../figure.ts';

// Tops end in the front hand at the left and the near hand at the right, at the belt.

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
