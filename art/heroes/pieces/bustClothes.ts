import { piece } from '../figure.ts';

// Shoulders of villagers.

/** Shoulders in a shirt; collar, cloth. */
export const shirt = piece(4, 21)`
  .......bbbbbbbba......
  .....fccbbbbbbbaed....
  ...ffffccbbbbbaeeedd..
  ..fffeeeccbbbaeeeeedd.
  .ffeeeeeeccbaeeeeeeedd
  .feeedeeeecaeeeeedeeed
  .feeedeeeeeeeeeeedeeed
  .feeedeeeeeeeeeeedeeed
  .eeeedeeeeeeeeeeedeedd
  .ddddddddddddddddddddd
`;

/** Broad shoulders in fur over cloth; fur, cloth. */
export const furCoat = piece(3, 21)`
  .....ccbbbbbbbbbbbb.....
  ...ccbbbcbbbbcbbbbbbb...
  ..cbbcbbbbcbbbbbcbbbbba.
  .cbbbbbcbbbbbcbbbbbbcbba
  .bbcbbbabbbbbbabbbcbbbba
  .babbabaebbabaebabbabbaa
  .eabaeeeeaaeeeeeabaeabae
  .feeeeeeeeeeeeeeeeeeeeed
  .feeeeeeeeeeeeeeeeeeeeed
  .ddddddddddddddddddddddd
`;

/** Bare arms and an apron; apron. */
export const apron = piece(3, 21)`
  .......bttttttttb.......
  ....uuutbttttttbtss.....
  ..uuuttttbttttbttttss...
  .uuttttttcbbbbatttttss..
  .uttttttccbbbbbattttttss
  .utttsttcbbbbbbastttttss
  .utttstccbbbbbbbattsttss
  .utttstcbbbbbbbbattsttss
  .ttttstcbbbbbbbbattstsss
  .sssssaaaaaaaaaaaassssss
`;

/** A wide robe with a collar; collar, cloth. */
export const wideRobe = piece(3, 21)`
  .....ccbbbbbbbbbba......
  ....ccbbbbbbbbbbbbaa....
  ..ffcbbbabbbbbbabbbaed..
  .ffeecbbbabbbbabbbaeeed.
  .feeeecbbbabbabbbaeeeeed
  .feeedeecbbbbbbaeeedeeed
  .feeedeeecbbbbaeeeedeeed
  .feeedeeeecbbaeeeeedeeed
  .eeeedeeeeecaeeeeeedeedd
  .ddddddddddddddddddddddd
`;

/** Shoulder plates over mail; metal, mail, cloth. */
export const harness = piece(3, 21)`
  .......eddeddeddd.......
  ....ccbbeddeddedbba.....
  ..cccbbbbeddeddbbbbba...
  .ccbbbbbbbeddebbbbbbbba.
  .cbbbbbbbaihhgabbbbbbbba
  .cbbbbbbaihhhhgabbbbbbaa
  .bbbbbbaihhhhhhgabbbbbaa
  .baaaaaihhhhhhhhgaaaaaae
  .ededeaihhhhhhhhgadededd
  .ddddddggggggggggddddddd
`;

/** In the fist before the chest; head, shaft. */
export const hammer = piece(1, 21, 'outlined')`
  .cccccb.
  ccbbbbba
  cbbbbbba
  abbbbbaa
  .aafeaa.
  ..ufett.
  .uttttts
  .tttttts
  ..sttss.
`;
