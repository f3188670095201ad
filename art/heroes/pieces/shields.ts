import { piece } from '../figure.ts';

// On the near arm, or held to the front.

/** On the near arm; rim, face, boss. */
export const roundShield = piece(15, 17, 'outlined')`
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
`;

/** A silver tray. */
export const tray = piece(15, 17, 'outlined')`
  ...ccccc...
  .cccbbbbba.
  .cbbbbbbba.
  ccbbcbbbbba
  cbbcbbbbbba
  cbbbbbbbbba
  cbbbbbbbbaa
  .bbbbbbbba.
  .abbbbbbaa.
  ...aaaaa...
`;

/** Metal, knob. */
export const potLid = piece(18, 18, 'outlined')`
  ..cccb..
  .cccbbb.
  ccbbbbba
  cbbffbba
  cbbfebba
  cbbbbbba
  .bbbbba.
  ..aaaa..
`;

/** Polished until it reflects; rim, glass. */
export const mirrorShield = piece(17, 17, 'outlined')`
  ...ccccbb...
  .ccffffeebb.
  .cffwfeeeeb.
  cffwfeeeweba
  cfwfeeeweeba
  cfeeeeweeeba
  cfeeeweeeeba
  .feewefeeda.
  .beeeeeedda.
  ..beeeedda..
  ...bbeeaa...
  .....ba.....
`;

/** Wood, brass. */
export const shipWheel = piece(14, 15, 'outlined')`
  ......cb......
  ..c...cb...b..
  ...cccccbbb...
  ..ccbbbbbbbb..
  ..cbbackabbba.
  ..cbkackakbba.
  ccbaaafeaaabbb
  cbbcccedbbbbba
  ..cbkackakbba.
  ..cbbackabbba.
  ..bbbbbbbbba..
  ...bbbbbaaa...
  ..b...cb...a..
  ......ba......
`;

/** On the near arm; white, stripes. */
export const lifeBuoy = piece(16, 16, 'outlined')`
  ...ccffcb...
  ..cccffbbbb.
  .ffcaaaabff.
  .ffe....aeed
  ccba....abba
  ccba....abba
  .ffe....aeed
  .ffeabbbaeed
  ..bbbffbbba.
  ...bbeebaa..
`;

/** Tall and square; rim, face, sign. */
export const pavise = piece(1, 11, 'outlined')`
  .cccccccccb.
  .cffiihheeb.
  .cfeihhgeeb.
  .cfeihhgeeb.
  .cfeihhgeeb.
  ccihhhhhhgbb
  cfiihhhhggeb
  cfeeihhgeeeb
  cfeeihhgeeeb
  cfeeihhgeeeb
  cfeeihhgeeea
  cfeeihhgeeea
  cfeeihhgeeea
  cfeeihhgeeea
  beeeihhgedda
  beeeihhgddaa
  .bbbbbbaaaa.
`;

/** A tower of steel with lace on top; rim, face, lace. */
export const doilyShield = piece(1, 12, 'outlined')`
  .ccccccccb..
  ciiiiiiiihb.
  cihihihihib.
  ciihihihihb.
  cfihihihheb.
  cffihihieeb.
  cfffihieeeb.
  cffeeheeeeb.
  cfeeeeeeeeb.
  cfeeeeeeeeb.
  cfeeeeeeeea.
  cfeeeeeeeea.
  cfeeeeeeeda.
  beeeeeeedda.
  bbeeeeeddaa.
  .bbbbaaaaa..
`;

/** Rim, face, sun. */
export const sunShield = piece(1, 12, 'outlined')`
  ....c..c..c....
  ....ccccccc....
  ..cccffffeebb..
  ..cffeeheeeeb..
  .ccfeeihieeebb.
  ccfehihiihhedbb
  .cfeeiiiiheedb.
  ccfihiiiihhhdbb
  .bfeeiiihheedb.
  cbeehihhhhhedbb
  .bbeeehhheedba.
  ..beeeeheeeda..
  ..bbeeeeeddaa..
  ....bbbbaaa....
  ....b..b..a....
`;

/** A dragon's head with open jaws; scales, horns, mouth. */
export const dragonShield = piece(0, 12, 'outlined')`
  .......f...f..
  .......fe..fe.
  ....cccbffbbfe
  ..cccbbbbbbbb.
  .ckcbbwkbbbabb
  .ccbbbbbbbabba
  .fbfbfbbbbbbba
  .hhhhfbfbbabba
  .ghhhhhhhbbbba
  ..ghhhhhbbabba
  .f.fhfhbbbbbba
  .cfcfbfbbbabba
  .cbbbbbbbbbbb.
  ..abbbbbabba..
  ....aabbbba...
  .......aa.....
`;

/** Board, stripe. */
export const surfboard = piece(2, 3, 'outlined')`
  ...ccb...
  ..ccbbb..
  ..cbebb..
  .ccfebba.
  .cbfebba.
  .cbfebba.
  .cbfebba.
  ccbfebbba
  ccbfebbba
  ccbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbba
  cbbfebbtt
  cbbfebttt
  cbbfebbtt
  cbbfebbba
  cbbfebbba
  .cbfebba.
  .cbfebba.
  .cbfebba.
  .cbbebba.
  ..cbbba..
  ..abbaa..
  ...aaa...
`;
