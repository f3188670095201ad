import { piece } from '../figure.ts';

// Behind the hero or around the shoulders.

export const cape = piece(17, 17, 'sway')`
  ...bbbb......
  ..cbbbbba....
  ..cbbabbba...
  ..cbbabbba...
  ..cbbbabbba..
  ..cbbbabbba..
  ..cbbbabbaba.
  ..cbbbbabaab.
  ..cbbbbabbaba
  ..cbbbbabbaba
  ..cbbbabbbaba
  .bbbbbabbbaba
  .abbbaabbbaaa
  ..aaa..aaa...
`;

/** Stands up behind the head; outside, lining. */
export const highCollar = piece(12, 8)`
  .................c.
  ................cb.
  ...............cbb.
  ..............eebb.
  .............eeebba
  .............eeebba
  ............eeeebba
  ............eeeebba
  ...........eeeebbba
  ..........eeeebbba.
  bbbbbbbbbeeebbbbaa.
  cbbbbbbbbbbbbbaa...
  .aaabbaaaaaaa......
`;

/** Two tails fly behind the neck. */
export const longScarf = piece(11, 15, 'sway')`
  .................b.
  ..............ccbbb
  cbbbbbbbbbb.ccbbbba
  cbbbbbbbbbbbbbbaaa.
  .aabbbbbbaabbba....
  ...........abbbbb..
  ............aabbbb.
  ..............aabbb
  ................aab
`;

export const fur = piece(10, 16)`
  ..cc.cbbbcbb.c..
  .ccbbcbbbbcbbbcb.
  ccbbbbcbbbbbbabba
  .ab.abbabbbabbaba
  ...a..a.aa.a..a..
`;

export const scarf = piece(11, 16)`
  .................cb.
  cbbbbbbbbbbb..ccbbbb
  cbbbbbbbbbbbbbbbbba.
  .aabbbbbbaabbbaaa...
`;

/** Leather, feathers. */
export const quiver = piece(21, 13)`
  .....f..f
  .f..fe.fe
  .fe.fed..
  ..edcb...
  ..bcbba..
  .bbbba...
  bbbba....
  bbba.....
  bba......
`;

/** A chain of large beads. */
export const beads = piece(11, 17, 'outlined')`
  cb......cb
  ba.....cba
  .cb...cba.
  .bacbcbba.
  ...babba..
`;

/** Ends of a belt that fly to the back. */
export const sash = piece(20, 20, 'sway')`
  .....cb...
  ..ccbbbb..
  ccbbbaabbb
  bbbba...aa
  abbbbbb...
  ..aabbbba.
  ....aabbba
  ......aba.
`;

/** On the back; rim, skin. */
export const bigDrum = piece(19, 11, 'outlined')`
  ....ccbb....
  ..ccffeebb..
  .ccffeeeebb.
  .cffeeeeeeb.
  ccfeeeeeeebb
  cffeeeeeeeba
  cfeeeeeeeeba
  cfeeeeeeeeba
  cfeeeeeeeeba
  bfeeeeeeedba
  bbeeeeeeedaa
  .beeeeeedda.
  .bbeeeeddaa.
  ..bbdddaaa..
  ....aaaa....
`;

export const catTail = piece(20, 13, 'sway', 'outlined')`
  ......ccb.
  .....cb.bb
  .....b...b
  ........bb
  ........bb
  .......bb.
  ......cbb.
  .....cbb..
  ....cbb...
  ..ccbb....
  .cbbba....
  .bba......
`;

/** A snowman's head under the near arm; snow, carrot. */
export const snowball = piece(18, 16, 'outlined')`
  ...ccccb..
  ..cccbbbb.
  .ccbbbbbba
  .ckbbkbbba
  feebbbbbba
  .cbbbbbbba
  .ckbkbbbba
  tt.bbbbba.
  tt..aaaa..
`;

/** On the back; wicker, eggs. */
export const eggBasket = piece(20, 12, 'outlined')`
  ....fe.ee..
  ...ffeffed.
  ..feeeeeeee
  ..cbbcbbcbb
  ..bccbccbca
  ..cbbcbbcba
  ..bccbccbca
  ..cbbcbbcba
  ..bccbccba.
  ...aaaaaa..
`;

export const chickWing = piece(20, 17, 'rise', 'outlined')`
  ..ccb...
  .ccbbbb.
  .cbbbbbb
  .cbbabba
  ..bbbab.
  ...ba...
`;

/** Grows from the shoulders. */
export const coral = piece(10, 13, 'outlined')`
  .............c..b.c.
  ............cb.cb.cb
  .............bb.cbb.
  c............cbbb...
  .cb.b.......ccbb.cb.
  ..cbb.......bbbbbb..
`;

export const windupKey = piece(22, 17, 'outlined')`
  ....ccb.
  ....cbba
  ccbbb.ba
  bbbbb.aa
  ....cbba
  ....bba.
`;

/** Leather, letters. */
export const letterBag = piece(18, 18, 'outlined')`
  ...ffe.fe..
  ..fffefffe.
  .ccbbbbbbba
  .cbbbbbbbba
  .cbbaaaabba
  .cbbbccbbba
  .cbbbccbbba
  .cbbbbbbbaa
  ..aaaaaaaa.
`;

export const bowTie = piece(12, 16, 'outlined')`
  cb..ccb
  cbbbbba
  cb.bbba
  b....ba
`;

export const ruff = piece(11, 15, 'outlined')`
  ............cb..
  cbcbcbcbcbcbcba.
  cbcbcbcbcbcbcbba
  .acbcbcbcbcbcba.
  ...a.a.a.a.a.a..
`;

/** Scales, spikes. */
export const dragonTail = piece(18, 15, 'sway', 'outlined')`
  .........f..
  ........ccf.
  .......ccbb.
  .......cb.bb
  ..........bb
  .........fbb
  ........fcbb
  .......fcbba
  .....ffcbbb.
  ...ffccbbba.
  ..ccbbbbba..
  .cbbbbbaa...
  .bbbba......
`;

/** Rises behind the back; metal, shaft. */
export const backSpear = piece(25, 3, 'outlined')`
  ...c..
  ..ccb.
  ..cbb.
  ..cbba
  ..cbba
  ...ba.
  ...fe.
  ..ffed
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...fe.
  ...ed.
`;

/** Leaves like dragon wings. */
export const leafCollar = piece(8, 11, 'outlined')`
  .....................c
  ..................c.cb
  ..................cbbb
  c.................cbba
  cb..............c.bbba
  cbbb..........ccbbbba.
  .cbabbbbbbbbbbbbbaba..
  ..abbabbabbabbabba....
  ...a..a...a..a........
`;

/** Wound around the body; paper, stripes. */
export const paperTail = piece(8, 18, 'outlined')`
  ..................ff..
  .................fbbf.
  ...............febbeb.
  .ccb......cbbfeebba...
  ccfebbfeebbbfeebba....
  .cfebbfeebbbfeea......
  ..aebbfeebbaaa........
`;

/** Sewn on a cape; one colour, another. */
export const patches = piece(20, 19, 'sway')`
  .cb.....
  .ba.....
  ....fee.
  ....eed.
  .....
  ..cbb...
  ..bba.fe
  ......ed
`;

/** A ring into somewhere else; ring, depth. */
export const portal = piece(12, 1, 'still')`
  .......ccccbb......
  .....ccbbbbbbbb....
  ....cbbddddddbbb...
  ...cbdddeddddddbb..
  ..cbbddddddddeddbb.
  ..cbddddddddddddbb.
  .ccbdddfddddddddbba
  .cbdddddddddddddbba
  .cbddddddddddddddba
  .cbddddddddddddddba
  .cbdddddddddddfddba
  .cbddddddddddddddba
  .cbddddddddddddddba
  .cbddddddddddddddba
  .cbdddddddddddeddba
  .cbddddddddddddddba
  .cbddddddddddddddba
  .cbdddddddddddddbba
  .cbddddddddddfddbba
  .ccbddddddddddddbba
  ..cbddddddddddddbb.
  ..cbbddddddddddbba.
  ...cbdddddddedbba..
  ....cbbddddddbba...
  .....cbbbbbbbba....
  .......bbbaaa......
`;

export const rootShawl = piece(10, 16)`
  .cbbcbbbcbbbcbb.
  ccbabbcbbabbbcbb
  cbbbbbabbcbbabba
  .abcbbbbabbbbcba
  ..b.abcb.bacb.b.
  ..a..b.a.b..b.a.
`;

/** Patches on a torn coat; one colour, another. */
export const coatPatches = piece(12, 18)`
  ..........
  bb......ff
  bb......fe
  ....ff....
  ....ee....
  ..........
  .bb.....
`;

/** Sewn from leaves. */
export const leafCloak = piece(17, 17, 'sway')`
  ...cbbb......
  ..cbabbba....
  ..bcbbabba...
  ..cbbacbba...
  ..babcbbaba..
  ..cbbbacbba..
  ..bacbbbabba.
  ..cbbacbbcba.
  ..cbabbacbbba
  ..bacbbbabcba
  ..cbbbacbbaba
  .cbabcbbbacba
  .bbabbabbabba
  ..a..a..a..a.
`;
