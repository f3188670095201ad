import { piece } from '../figure.ts';

// Worn around neck, shoulders or belt.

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

export const fur = piece(10, 16)`
  ..cc.cbbbcbb.c..
  .ccbbcbbbbcbbbcb.
  ccbbbbcbbbbbbabba
  .ab.abbabbbabbaba
  ...a..a.aa.a..a..
`;

export const rootShawl = piece(10, 16)`
  .cbbcbbbcbbbcbb.
  ccbabbcbbabbbcbb
  cbbbbbabbcbbabba
  .abcbbbbabbbbcba
  ..b.abcb.bacb.b.
  ..a..b.a.b..b.a.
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

export const scarf = piece(11, 16)`
  .................cb.
  cbbbbbbbbbbb..ccbbbb
  cbbbbbbbbbbbbbbbbba.
  .aabbbbbbaabbbaaa...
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

export const ruff = piece(11, 15, 'outlined')`
  ............cb..
  cbcbcbcbcbcbcba.
  cbcbcbcbcbcbcbba
  .acbcbcbcbcbcba.
  ...a.a.a.a.a.a..
`;

export const bowTie = piece(12, 17, 'outlined')`
  cb..cb.
  cbbbbba
  cb.bba.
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
