/*
 * Draws a villager's face close up and the parts laid over or around it, each as a letter grid
 * with a column and row offset. The face sets the coordinates for the rest. Its eyes are at grid
 * columns 3 to 4 and 10 to 12, grid rows 8 to 11; adding the offset 5, 6 gives columns 8 to 9 and
 * 15 to 17, rows 14 to 17. shiningEyes, placed at 8, 14, fills exactly those cells. No grid refers
 * to another, so moving the face means changing the offsets of its features too.
 */
import { piece } from '../figure.ts';

// Faces of villagers, seen close up. Eyes, nose and mouth keep to the same place.

/** A face looking left. */
export const face = piece(5, 6, 'outlined')`
  .......uuuutttt......
  .....uuutttttttts....
  ...uuutttttttttttss..
  ..uuttttttttttttttss.
  ..uttttttttttttttttss
  .uuttttttttttttttttss
  .utttttttttttttttttss
  .utttttttttttttttttss
  .ttkktttttkkktttttsss
  tttkwtttttkkwtttttsss
  tttkktttttkkktttttss.
  .ttkktttttkkktttttss.
  .rrttttttttttrrttss..
  ..tttttttttttttttss..
  ..tttttttttttttsss...
  ....ttttttttssss.....
`;

/**
 * Covers rows 14 to 17, level with the eyes. earring hangs from it by its offset alone, so the two
 * have to move together. The hair of underHat also reaches columns 22 and 23 on row 14, so what
 * shows there depends on which is drawn last.
 */
export const ear = piece(20, 14)`
  .tts
  tsst
  ttst
  .tts
`;

/**
 * Columns 9 to 11 on row 19, just below the row with the cheeks. It is drawn in s, the letter
 * along the right edge of the face.
 */
export const mouth = piece(9, 19)`
  sss
`;

/**
 * The corners sit on row 19 at columns 8 and 12, and the three cells between them drop to row 20.
 * Use it in place of mouth: both together would close the gap between the corners.
 */
export const smile = piece(8, 19)`
  s...s
  .sss.
`;

/** Teeth show, one is missing. */
export const grin = piece(8, 18)`
  k.....k
  kwwkwwk
  .kkkkk.
`;

/** Heavy brows, drawn together. */
export const sternBrows = piece(7, 12)`
  bb.......bb
  .bbb...bbbb
`;

/**
 * Uses row 12 only and leaves row 13 free above the eyes. sternBrows has the same offset but adds
 * cells on row 13, right against the eyes, and this gap makes the difference between the two
 * looks.
 */
export const softBrows = piece(7, 12)`
  .bb....bbb.
`;

/** Hang over the eyes. */
export const bushyBrows = piece(6, 11)`
  .ccb....cccb..
  cbbbb..cbbbbbb
  b..ba..bb..abb
`;

/**
 * The upper row lies on row 13 over exactly the eye columns, 8 to 9 and 15 to 17, so the eyes look
 * one cell taller. sternBrows fills those cells too, while softBrows leaves them free.
 */
export const lashes = piece(7, 13)`
  .kk.....kkk.
  k..........k
`;

/**
 * On row 18 the cells at columns 7 and 15 stay just outside the grin, whose upper ends are at 8
 * and 14, so the two can be combined. warPaint covers the same spots on that row.
 */
export const freckles = piece(7, 18)`
  s.......s.s
  .........s.
`;

/** Stripes across the cheek. */
export const warPaint = piece(7, 17)`
  b.......bbbb
  b.......bbb.
`;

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

/** What shows of the hair below a hat. */
export const underHat = piece(5, 10)`
  .bbbbb.......abbbbbba
  .b.............abbbba
  ................abbba
  ................abbba
  .................abba
  .................abba
  .................abaa
  .................aba.
`;

/** A ring of hair around a bald head. */
export const ring = piece(18, 11)`
  ....ccb..
  ..ccbbbb.
  ..cbbbbba
  ...cbbbba
  ....bbbba
  ....cbbba
  ...cbbba.
  ..cbbba..
  ..bbaa...
`;

/**
 * Its widest row, 19, runs from column 6 to 19 without a gap and hides the plain mouth when drawn
 * over it. Row 20 is open from column 9 to 15, so the lower curve of smile still shows there.
 */
export const moustache = piece(5, 17)`
  ....ccbbcbbb...
  ..ccbbbbabbbbb.
  .ccbbbbaabbbbba
  .bba.......abba
`;

/** Thin, with curled ends. */
export const curledMoustache = piece(6, 18)`
  b...........b
  b..bb.bbb..b.
  abbbbabbbbba.
  ..aa...aa....
`;

/** Falls over the chest. */
export const longBeard = piece(5, 17, 'outlined')`
  ................bba
  ...ccbbbcbbb...bbba
  .ccbbbbaaabbbbbbba.
  .cbbbss.ssbbbbbbba.
  .ccbbbbbbbbbcbbbba.
  .ccbbcbbbbbbcbbba..
  ..cbbcbbbbbcbbbba..
  ..cbbbcbbbbcbbba...
  ...cbbcbbbbbbbba...
  ...cbbbbcbbbbba....
  ....cbbbcbbbba.....
  .....cbbbbbba......
  ......bbbba........
`;

/** Short and thick. */
export const fullBeard = piece(5, 16)`
  .................bba
  b...............bbba
  bb..bbbbbbbb..bbbba.
  cbbbbbbaabbbbbbbbba.
  .cbbbbssssbbbbbbba..
  .ccbbbbbbbbbbbbbba..
  ..ccbbbbbbbbbbbba...
  ....cbbbbbbbbba.....
`;

/**
 * Ends on row 9, one row above the start of underHat, so hat and hair meet without sharing a cell.
 * The badge stands on rows 4 to 6, and its lowest part is set into the fur rim, which begins on
 * row 6. Changing the rim there means redrawing badge cells too.
 */
export const furHat = piece(3, 1, 'outlined')`
  .........ffeeeeee.......
  ......fffeeeeeeeeeed....
  ....fffeeeeeeeeeeeeeed..
  ...ffeeeeeihheeeeeeeeed.
  ...feeeeeeihgeeeeeeeeed.
  ..cbbcbbbcbhgbcbbbcbbbba
  .cbbbbbbbbbbbbbbbbbbbbbba
  .bbabbbbabbbbbabbbbabbbaa
  ..aabaabaaabaabaaabaaba.
`;

/**
 * The band ends on row 11, so softBrows and sternBrows, which start on row 12, stay clear below
 * it. bushyBrows starts on row 11 and shares cells with the band.
 */
export const bandana = piece(5, 3, 'outlined')`
  .......ccccbbb.........
  .....cccbbbbbbbbb......
  ...cccbbbbcbbbbbbbb....
  ..ccbbbbbbbbbbbbbbba...
  .ccbbcbbbbbbbbcbbbbba..
  .cbbbbbbbbbbbbbbbbbba..
  .cbbbbbbbcbbbbbbbbbbaba
  .bbbbbbbbbbbbbbbbbaabbb
  ..aaaaabbbbbbaaaaaa.bba
  ....................bb.
`;

/** Cloth wound around the head; cloth, jewel, feather. */
export const turban = piece(3, 1, 'outlined')`
  ..........h.............
  .........hhi............
  ......ccchhibbbbb.......
  ....cccbbhhbbbaabbbb....
  ...ccbbaafebbbbbbaabba..
  ..ccbaabbeebbabbbbbbaba.
  ..cbabbbbddbbbaabbbbbba.
  .ccbbbbbaabbbbbbaabbbbba
  .cbbbbaabbbaabbbbbaabbba
  .bbbaabbbbbbbaabbbbbaaaa
  ...aaaaaaaaaaaaaaaaaaa..
`;

/**
 * On its last row, 10, the hat stops at column 23 while the face runs on to column 25. The hair of
 * underHat fills those two cells.
 */
export const chefHat = piece(4, 0, 'outlined')`
  ......................
  ....ccccb..cccbbb.....
  ..cccbbbbccbbbbbbbb...
  .ccbbbbbbbbbbabbbbbba.
  .cbbbbabbbbbbabbbbbba.
  .cbbbbabbbbbbabbbabba.
  ..cbbbbabbbbbabbbabaa.
  ...ccbbabbbbbabbabaa..
  ...cbbbbbbbbbbbbbbba..
  ...cbbbbbbbbbbbbbbba..
  ...aabbbbbbbbbbbbaaa..
`;

/** A wolf's head worn as a hood; fur, teeth. */
export const wolfHood = piece(3, 0, 'outlined')`
  ........................
  .....cb...........cb....
  ....ccbb.........cbbb...
  ....cbabb.cccbb.cbaba...
  ....cbabbccbbbbbbbaba...
  ...ccbbbbbbbbbbbbbbba...
  ..ccbbbkkbbbbkkkbbbbba..
  .ccbbbbbkbbbbkkbbbbbbba.
  kkbbbbbbbbbbbbbbbbbbbba.
  kbbbbbbbbbbbbbbbbabbbbba
  .afbfbbfbbfbbfbbabbbbbba
  ..f.f..f..f..f...abbbbba
  ..................abbbba
  ..................abbbba
  ..................abbba.
  ..................abbba.
  ..................abbba.
  .................abbba..
  .................abba...
`;

/** A deep hood; cloth, sign. */
export const deepHood = piece(3, 1, 'outlined')`
  ...........ccbb.........
  ........cccbbbbbbb......
  ......cccbbbbbbbbbbb....
  ....cccbbbebbbbbbbbbba..
  ...ccbbbbeeebbbbbbbbbba.
  ..ccbbbbbbebbbbbbbbbbba.
  ..cbbbbbbbbbbbbbbbbbbbba
  .ccbbbaaaaaaaabbbbbbbbba
  .cbbaakkkkkkkkaabbbbbbba
  .cbakkkkkkkkkkkkabbbbbba
  .cbakkkkkkkkkkkkkabbbbba
  .bbkkkkkkkkkkkkkkabbbbba
  .bbk............kkbbbbba
  .bbk............kkbbbbba
  .bb..............kbbbbba
  .bb..............kbbbbba
  .bb..............kbbbbba
  .bb.............kkbbbbaa
  .abb............kabbbba.
  ..abb..........kabbbba..
  ...abb........aabbbaa...
`;

/** Eyes that shine out of the dark. */
export const shiningEyes = piece(8, 14)`
  bb.....bbb
  cc.....ccb
  cc.....ccb
  bb.....bbb
`;

/**
 * The brim spans columns 2 to 27 on row 9, wider than the face grid with its columns 5 to 25.
 * Drawn over mailHood, which also starts on row 9, it covers the first two rows of mail.
 */
export const kettleHat = piece(1, 1, 'outlined')`
  ..........cccbb.............
  ........cccbbbbbb...........
  ......cccbbbbbbbbba.........
  .....ccbbbbbbbbbbbba........
  .....cbbbbbbbbbbbbbba.......
  .....cbbbbbbbbbbbbbba.......
  ....eeeeeeeeeeeeeeeedd......
  ..ccccbbbbbbbbbbbbbbbbbaa...
  .cccbbbbbbbbbbbbbbbbbbbbbba.
  ...aaaaaaaaaaaaaaaaaaaaaaa..
`;

/** Mail around the face. */
export const mailHood = piece(5, 9)`
  .bababababababababaa.
  .abab........ababababa
  .b...........bababababa
  ..............babababab
  ...............bababab
  ...............abababab
  ................bababa.
  ................ababab.
  ...............bababa..
  ...............ababab..
  ..............bababa...
  .............bababa....
  ..........baababa......
`;

/** A cap with a wing; cloth, feathers, strap. */
export const wingedCap = piece(4, 1, 'outlined')`
  ...................f....
  .........cccbb....ffe...
  ......cccbbbbbbb.ffee.f.
  .....ccbbbbbbbbbfffefee.
  ....ccbbbbbbbbbbffeefeed
  ...ccbbbbbbbbbbbfeefeed.
  ...cbbbbbbbbbbbbfefeed..
  ..ccbbbbbbbbbbbbbeeedd..
  iihhhhhhhhhhhhhhhgaa....
  .hhhhhhhhhhhhhhhhgba....
`;

/** Two braids with bows; hair, bows. */
export const braids = piece(5, 3)`
  .......ccccccbb.......
  .....ccbbbbbbbbbb.....
  ...cccbbbbcbbbbbbbb...
  ..ccbbbbbbbcbbbbbbba..
  .ccbbbbbbbbcbbbbbbbba.
  .cbbbbbbbbcbbbbbbbbba.
  ccbbbbbbbcbbbbbbbbbbaa
  cbbbbbbbbabbbbbbbbbbba
  cbbbba....abbbbbbbbbba
  bbb.........abbbabbbba
  b.............bbabbbaa
  ................abba..
  .................bba..
  .................ffe..
  .................fed..
  .................cbba.
  ..................cbba
  .................cbbba
  .................cbba.
  ..................cbba
  .................cbbba
  .................cbba.
  ..................ba..
`;

/** Stands on end. */
export const wildTuft = piece(4, 1)`
  ..........c.............
  .....c....cb..c...c.....
  .....cb..cbb.cb..cb.....
  ...c.cbbcbbbcbb.cbb..c..
  ...cbcbbbbbbbbbcbbb.cb..
  ..ccbbbbbbbbbbbbbbbbbb..
  ...cbbbcbbbbbbbbbbbbba..
  .cccbbcbbbbbbbbbbbbbbba.
  ..cbbbbbbbcbbbbbbbbbbba.
  ..cb.bb.bbb.bbabbbbbbaa.
  .cb...b..b...b.abbbbbba.
  .................abbba..
  ..................abaa..
  ..................aba...
`;

/** Chin-long and smooth; hair. */
export const bob = piece(4, 3)`
  ........ccccccbb.......
  ......ccbbbbbbbbbb.....
  ....cccbbbbbbbbbbbbb...
  ...ccbbbbbbbbbbbbbbba..
  ..ccbbbbbbbbbbbbbbbbba.
  ..cbbbbbbbbbbbbbbbbbba.
  .ccbbbbbbbbbbbbbbbbbbaa
  .cbbbbbbbbbbbbbbbbbbbba
  .cbbbbbbbbbbbbabbbbbbba
  .cbb.........bbabbbbbba
  .bb............babbbbba
  .b..............bcbbbba
  ................bcbbbba
  ................bcbbbba
  ................bcbbbba
  ................bcbbbba
  ...............bbcbbba.
  ...............bbbbbba.
  ................bbbaa..
`;

/** A small round cap with a band; cloth, band. */
export const pageCap = piece(9, 0, 'outlined')`
  ..............
  ...cccbbbbb...
  ..ccbbbbbbbba.
  ..cbbbbbbbbba.
  ..cbbbbbbbbba.
  ..ffeeeeeeedd.
`;

/**
 * Covers rows 5 to 10 from column 18 on, where braids and bob both have filled cells, so it can
 * sit in either. The heart is the small block of e and f.
 */
export const flower = piece(18, 5)`
  .cb..
  cbbcb
  .befbb
  .bfeb.
  cbbbba
  .b.ba.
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

/**
 * Fills columns 21 and 22 on rows 18 and 19, directly under the ear, whose lowest row is 17.
 */
export const earring = piece(21, 18)`
  cb
  ba
`;
