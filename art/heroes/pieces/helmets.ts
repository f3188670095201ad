import { piece } from '../figure.ts';

/** Pointed, with mail to the shoulders; metal, rim, mail. */
export const spikeHelm = piece(9, 1, 'outlined')`
  .........c........
  .........cb.......
  .......cccba......
  .....cccbbbbba....
  ....ccbbbbbbbba...
  ...ccbbbbbbbbbba..
  ..ccbbbbbbbbbbba..
  ..cbbbbbbbbbbbbba.
  .ffffeeeeeeeeeeed.
  .feeeeeeeeeeeeddd.
  ...........hihihg.
  ............hihihg
  ............ihihig
  ............hihihg
  ............ihihgg
  ...........hihihig
  ...........ihihhg.
  ...........ghghg..
`;

/** Closed, with a slit; metal, trim. */
export const greatHelm = piece(9, 5, 'outlined')`
  ......cccbbb......
  ....cccbbbbbba....
  ...ccbbbbbbbbbba..
  ..ccbbbbbbbbbbbba.
  ..cbbbbbbbbbbbbba.
  .ccbbbbbbbbbbbbbaa
  .cffeeeeeeeeebbbba
  .fkkkkkkkkkkkebbba
  .fkkwkkkwwkkkebbaa
  .cffeefeeeeeebbbaa
  .cbbbbfbkbkbbbbba.
  ..cbbbfbbkbbbbbaa.
  ...bbbfbbbbbaaa...
`;

/** Runs over the helmet and falls to the back. */
export const plume = piece(13, 1, 'sway', 'outlined')`
  ..ccccbbb.......
  .cbbbbbbbbbb....
  cbbbabbbabbbbb..
  bbbabbbabbbabbb.
  .........abbabba
  ...........abbba
  ............abbb
  .............bba
  .............bba
  ..............ba
`;

/** Metal, horns, rim. */
export const hornedHelm = piece(5, 1, 'outlined')`
  .f...................f.
  ff..................ffe
  fe..................fee
  fee....cccbbb.....ffeed
  .feeedccbbbbbbb.ffeeed.
  ..deeccbbbbbbbbbeeeed..
  ...ddcbbbbbbbbbbaedd...
  .....cbbbbbbbbbbbaa....
  .....iihhhhhhhhhhgg....
  .....hhhhhhhhhhhhgg....
`;

/** Open at the face, a wing at the side; metal, feathers, trim. */
export const wingedHelm = piece(9, 1, 'outlined')`
  ................f....
  ...............ffe...
  ..............ffee.f.
  ......cccbb..ffeefee.
  ....cccbbbbbbffefeed.
  ...ccbbbbbbbbfefeed..
  ..ccbbbbbbbbffeeed.fe
  ..cbbbbbbbbbfeeedfeed
  .iihhhhhhhhhfeeeeeed.
  .hhhhhhhhhhhheeeedd..
  ............bbeddd...
  ............cbbbba...
  ............cbbbba...
  ............cbbbba...
  ............cbbbaa...
  ...........cbbbba....
  ..........bbbaaa.....
`;

/** Cheeks and neck covered; metal, trim. */
export const openHelm = piece(9, 4, 'outlined')`
  ......cccbbb......
  ....cccbbbbbba....
  ...ccbbbbbbbbbba..
  ..ccbbbbbbbbbbbba.
  ..cbbbbbbbbbbbbba.
  .ffeeeeeeeeeeeeeda
  .eeeeeeeeeeeeeeedd
  .cb........bbbbbba
  .b..........bbbbba
  ............bbbbba
  ............bbbbba
  ............bbbbaa
  ...........bbbbba.
`;

/** Metal, trim, horns. */
export const hornedGreatHelm = piece(6, 1, 'outlined')`
  ...i............ih..
  ..ih.............ih.
  ..ih..............ih
  ..ihh...cccbbb...ihh
  ...ihhcccbbbbbbaihhg
  ....hccbbbbbbbbbhhg.
  .....cbbbbbbbbbbhg..
  .....cbbbbbbbbbbba..
  ....ccbbbbbbbbbbbaa.
  ....cffeeeeeeeeebbba
  ....fkkkkkkkkkkkebba
  ....fkkwkkkwwkkkebba
  ....cffeefeeeeeebbaa
  ....cbbbbfbkbkbbbba.
  .....cbbbfbbkbbbbaa.
  ......bbbfbbbbbaa...
`;

/** Flames over the helmet. */
export const burningPlume = piece(12, 0, 'sway', 'outlined')`
  ..................
  ....b...b.........
  ....bb.bb..b..b...
  .b..bcbcb.bb.bb...
  .bbbccbccbcb.bb.b.
  ..bccccccccbbcb.bb
  ..abbbccccccccbbb.
  ......abbcccccbb..
  ..........bbcccb.b
  ............bccbbb
  .............bccb.
  ..............bbb.
`;

/** Upside down, with holes for the eyes; metal, handle. */
export const bucket = piece(8, 3, 'outlined')`
  .....cccccbbbba....
  .....cbbbbbbbba....
  ....ccbbbbbbbbba...
  ....cbbbbbbbbbba...
  ...ccbbbbbbbbbba...
  ...aaaaaaaaaaaaaa..
  ...ccbbbbbbbbbbba..
  ..ccbbbbbbbbbbbba..
  ..ckkbbkkkbbbbbba..
  ..ckkbbkkkbbbbbbba.
  .cckkbbkkkbbbbbbba.
  .ccbbbbbbbbbbbbfba.
  .cbbbbbbbbbbbbfeba.
  .cccccccbbbbbfebaa.
  ..feeeeeeeeeeee....
`;

/** Sits on a helmet; frills, ribbon. */
export const maidCap = piece(11, 2, 'outlined')`
  ...cc.ccb.ccb....
  ..cccbcccbcccbcb.
  .ccbbbbbbbbbbbbba
  .ffeeeeeeeeeeeedd
`;
