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
  .................cb..
  cbbbbbbbbbbb..ccbbbbb
  cbbbbbbbbbbbbbbbbbaa.
  .aabbbbbbaabbbaaa....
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
