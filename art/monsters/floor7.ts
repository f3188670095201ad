/*
 * Draws eight creatures as layered shapes and small character grids on a square of about 32 units,
 * with y growing downwards. Each function takes a figure and a beat, adds parts behind before the
 * parts that overlap them, and returns nothing. Beat serves both as an offset and as a choice
 * between outlines, so 0 gives the resting pose and 1 the other. Parts that must move together go
 * through one handle from figure.moved, while parts added to figure itself hold still. The table
 * at the end is what other modules import.
 */
import type { Drawing } from './figure.ts';
import {
  bark,
  blood,
  bone,
  coal,
  flames,
  fur,
  gold,
  hide,
  lava,
  leaf,
  moss,
  mud,
  pink,
  rose,
  rust,
  sand,
  skin,
  toxic,
  white,
} from './palette.ts';
import { ball, form, glow, limb, plate } from './shapes.ts';

const leaflingGuard: Drawing = (figure, beat) => {
  // At beat 1 the spear rises one unit, the head drops one and the shield slides one to the left,
  // so three handles give opposed motion around a still body.
  const spear = figure.moved(0, -beat);
  spear.add(limb('24,30,.8 24,8,.8'), bark);
  spear.add(plate('21,9 24,1.4 27,9 24,8'), rose);
  figure.add(limb('13,25,1.4 13,29.6,1.3'), leaf);
  figure.add(limb('18,25,1.4 18.6,29.6,1.3'), leaf, { dim: 1 });
  figure.add(form(5, '11,26 10,20 15,15 21,20 21,26 16,28'), leaf);
  figure.add(limb('15,16,.6 16,27,.6'), leaf, { dim: 2, edge: 'none' });
  const head = figure.moved(0, beat);
  head.add(form(5, '9,15 10,10 16,8 21,11 22,15 19,19 12,19'), toxic);
  head.grid(11, 13, '##...## ##...## ....... ..###..');
  head.add(form(4, '7.4,12 9,7 15,4 21,6 24,12 16,10.6'), fur, {
    // Raises the tone where x + y divides by 3: at x 10, y 8 the sum is 18 and the tone goes up by
    // one, while at x 11 it is 19 and the tone stays.
    texture: (tone, x, y) => ((x + y) % 3 === 0 ? tone + 1 : tone),
  });
  head.add(limb('15,5,.9 16,2,.8'), bark);
  // This arm goes on the spear handle so that its end, at the shaft's x of 24, rises with the
  // shaft. Added to figure, it would lose its grip at beat 1.
  spear.add(limb('20,21,1.4 24,21,1.3'), leaf, { dim: 1 });
  const shield = figure.moved(-beat, 0);
  shield.add(form(4, '1.8,22 3,17 8,15 13,18 13.4,23 10,27.6 5,27'), moss);
  shield.add(limb('3,18,.6 8,22,.6 12,27,.6'), leaf, { edge: 'none', dim: 1 });
  shield.grid(4, 19, '..1.. ..1.. 11... ..... .11..', moss);
};

const nothingToSee: Drawing = (figure, beat) => {
  figure.add(limb('1,27,1.3 14,28.4,1.6 30,26.6,1.4'), bark);
  figure.add(limb('6,28,.8 4,30,.6'), bark);
  figure.add(limb('25,19,2.4 29,17,1.8 28.6,11,1.5 24,10.4,1.2 23.6,14,1 26,14,.8'), leaf);
  figure.add(limb('21,21,1.7 23,26,1.4'), leaf, { dim: 1 });
  figure.add(limb('11,21,1.7 13,26,1.4'), leaf, { dim: 1 });
  figure.add(form(6, '8,19 10,13 17,10 24,14 27,20 23,23.4 13,23.6'), leaf);
  // Tone 0 marks the joints. Rows where y divides by 3 are joints throughout; between them upright
  // joints come every five columns, shifted by two on alternate courses, so y 13 has one at x 20
  // and y 16 at x 18. Math.max keeps a dark brick at 1 or more so it can't be mistaken for a
  // joint.
  const bricks = (tone: number, x: number, y: number) =>
    y % 3 === 0 || (x + (Math.floor(y / 3) % 2) * 2) % 5 === 0 ? 0 : Math.max(1, tone);
  // Shares the corners 27,20 and 23,23.4 with the leaf body added before it, so a change to that
  // outline must be repeated here.
  figure.add(form(6, '16.6,10.4 21,11.6 25,15 27,20 23,23.4 17,23.6'), rust, { edge: 'none', texture: bricks });
  figure.add(limb('22,20,1.8 19,24,1.3 19,27,1.2'), rust);
  figure.add(limb('13,20,1.8 9,23,1.3 10,27,1.2'), leaf);
  const head = figure.moved(0, beat);
  head.add(form(4, '2.6,17 6,12 9,6 13,4 15,11 14,18 8,20'), leaf);
  head.add(ball(8, 13, 3.2, 3.2), toxic);
  // The pupil covers columns 6 and 7 at rest and 8 and 9 on the beat, inside an eye centred on x 8
  // with a radius of 3.2.
  head.grid(beat ? 8 : 6, 12, '## ##');
  head.grid(3, 17, '######');
  // The resting branch can draw on figure because the head's offset is 0 there; the other branch
  // needs the head handle to follow the drop.
  if (beat) head.add(limb('3,17,.7 1.6,19,1'), pink);
  else figure.grid(1, 16, 'pp. ppp');
};

const rocFledgling: Drawing = (figure, beat) => {
  const body = figure.moved(0, beat);
  // The wing's high point goes from y 16 to y 11, which is 12 once the body's own drop of one is
  // added, so the flap still reads as a lift.
  body.add(form(4, beat ? '22,15 27,11 30,13 28,16 29,18 24,21' : '22,17 27,16 30,19 28,20 27,22 23,23'), gold);
  body.add(form(9, '6,22 5,12 9,4 16,1.8 22,5 26,13 26,23 16,27'), gold);
  body.grid(14, 1, '1.1', gold);
  body.grid(9, 18, '.1...1...1 1.1.1.1.1.', gold);
  body.add(plate('10,10 14,7.6 1.4,4.4'), lava);
  body.add(plate('3,7 11,9 11,13 5,15'), blood, { dim: 1 });
  body.add(plate('4,15 11,12 14,13 10,17'), lava);
  body.grid(14, 6, '.##. ##w# ###. .##.');
  body.add(form(4, beat ? '15,17 20,13 23,15 22,19 17,22' : '15,18 20,18 23,21 20,23 16,22'), gold);
  // The jagged shell is added to figure after the whole bird, so it stays still and hides the
  // lower body while the bird bobs inside it.
  figure.add(plate('3,21 7,24 10,20.6 14,24 18,20.6 22,24 26,20.6 29,23 28,28 23,30.6 9,30.6 4,28'), bone);
  figure.grid(7, 25, '33...3..... 33......33. ....3...33. ..33.......', bone);
  figure.grid(20, 25, '.3... ...33 .3...', bone);
};

const mayorMossbeard: Drawing = (figure, beat) => {
  figure.add(limb('19,25,2 23,28,1.6 26,29.8,1'), bark, { dim: 1 });
  figure.add(limb('12,25,2 9,28,1.6 6,29.8,1'), bark);
  // The branch tip and the leaf grid on the next line both add beat to y; change them together or
  // the leaves part from the twig.
  figure.add(limb(`21,19,1.7 27,20,1.4 29,${15 + beat},1`), bark, { dim: 1 });
  figure.grid(28, 12 + beat, '.2 22 23', leaf);
  const head = figure.moved(0, beat);
  const crown: [number, number, number][] = [
    [22.6, 13, 3.4],
    [8, 13, 3.4],
    [20, 10, 3.6],
    [11, 10, 3.6],
  ];
  for (const [x, y, size] of crown) head.add(ball(x, y, size, size), leaf);
  figure.add(form(5, '9,27 8.6,16 11,12 20,12 22.4,16 22,27 16,29'), bark, {
    // Makes upright streaks in every fourth column, three rows long with two-row gaps: at x 12,
    // rows 17 to 19 are raised and rows 20 and 21 are not.
    texture: (tone, x, y) => (x % 4 === 0 && y % 5 > 1 ? tone + 1 : tone),
  });
  head.add(plate('11,1 21,1 20,9 12,9'), coal);
  head.add(limb('8,9,1 23.4,9,1'), coal);
  head.grid(12, 6, 'rrrrrrrr rrrrrrrr');
  head.grid(10, 13, '###..### .yy..yy. .#y..#y.');
  head.add(limb('14,16,1.3 11.6,17.4,1.3'), bark);
  head.add(form(4, '9,19 12,18.6 16,19.6 20,18.6 22,20 20,25 16,29 12,26'), moss, {
    texture: (tone, x) => (x % 3 === 0 ? tone + 1 : tone),
  });
  figure.grid(8, 22, 'y............y .y..........y. ..yy......yy.. ....yy..yy.... ......yy...... ......yy......');
  const cane = figure.moved(0, -beat);
  cane.add(limb('3.6,31,.8 3.6,19,.8'), hide);
  cane.add(ball(3.6, 17, 1.8, 1.8), gold);
  // The shoulder end is fixed and just the hand end subtracts beat, matching the upward shift of
  // the cane, so the arm bends instead of sliding.
  figure.add(limb(`10,19,1.7 7,22,1.4 4,${21 - beat},1.3`), bark);
};

const xorn: Drawing = (figure, beat) => {
  // Centres a grid five wide on x and fills the three rows above y. Callers pass the arm tip's x
  // with the same beat term and a y one less than the tip's, so each claw stays on its limb.
  const claw = (x: number, y: number) => figure.grid(x - 2, y - 3, '1.1.1 12121 .222.', bone);
  figure.add(limb('16,24,2.2 16,29.6,1.9'), mud, { dim: 1 });
  figure.add(limb(`17,15,2 19,9,1.6 ${18 + beat},5,1.4`), mud, { dim: 1 });
  claw(18 + beat, 4);
  figure.add(limb('9,25,2.4 6,29.4,2'), mud);
  figure.add(limb('23,25,2.4 26,29.4,2'), mud, { dim: 1 });
  figure.add(limb(`24,17,2.2 28,15,1.8 ${28 - beat},9,1.4`), mud, { dim: 1 });
  claw(28 - beat, 8);
  figure.add(form(8, '7,13 16,10 25,13 27,20 23,27 9,27 5,20'), mud, {
    texture: (tone, x, y) => ((x * 5 + y * 3) % 11 === 0 ? tone + 1 : tone),
  });
  figure.add(ball(16, 12.6, 9, 3.4), coal, { dim: 2 });
  // The red inner oval rises by beat inside the dark one, which holds still along with the ring of
  // teeth, so the mouth seems to work.
  figure.add(ball(16, 13 - beat, 6, 1.6), blood, { edge: 'none' });
  figure.grid(8, 10, '.t..t...t..t..t. ................ ................ ................ t...t..t...t...t');
  figure.add(limb(`8,19,2.2 4,16,1.8 ${4 + beat},9,1.4`), mud);
  claw(4 + beat, 8);
  figure.grid(9, 18, '###........ .y#...###.. ......y#...');
  figure.add(plate('19,22 21,19 23,22 21,25'), white);
  figure.add(plate('11,24 12.6,22 14,24.4 12.6,26.4'), white);
  figure.add(plate('23,14 25,13.4 25.4,17'), white);
};

const ampoulePeddler: Drawing = (figure, beat) => {
  const rack = figure.moved(0, beat);
  rack.add(plate('11,1.4 29,1.4 29,22 11,22'), bark, { dim: 2 });
  for (const [row, letters] of ['rbly', 'vorb', 'lypv'].entries()) {
    // Places four bottles per shelf at x 13, 17, 21 and 25, each three wide with a one-column gap.
    // The letter fills the lower two rows, so 'r' gives 'rwr' above 'rrr'; a longer token would
    // break the three-column width.
    for (const [i, letter] of [...letters].entries())
      rack.grid(13 + i * 4, 3 + row * 6, `.g. .g. ${letter}w${letter} ${letter.repeat(3)}`);
    // The shelf lies just under its bottles: row 0 fills y 3 to 6 and gets its board at 7.6, and
    // both step by six per row.
    rack.add(limb(`11,${7.6 + row * 6},.8 29,${7.6 + row * 6},.8`), hide);
  }
  for (const path of ['11,2,1 29,2,1', '11,2,1 11,21,1', '29,2,1 29,21,1']) rack.add(limb(path), hide);
  figure.add(limb('13,28,1.4 12,29.8,1.2'), moss);
  figure.add(limb('19,28,1.4 20,29.8,1.2'), moss);
  figure.add(form(5, '9,28 10,21 14,18 19,19 22,23 22,28 16,29'), fur, { dim: 1 });
  figure.grid(9, 27, '.4.44.4.44.4.4 4..4..4..4..4..', coal);
  figure.add(limb('17,20,.8 22,14,.8'), hide);
  const head = figure.moved(0, beat);
  head.add(plate('10,15 19,12 14,19'), moss);
  head.add(ball(9, 17, 4.8, 4.2), moss);
  head.grid(5, 15, '.##.##. .yy.yy. .#y.#y. ....... .#####. ..t.t..');
  const bell = figure.moved(beat, 0);
  // The arm shares the bell's handle, so both swing sideways as one piece.
  bell.add(limb('11,23,1.6 6,25,1.3'), fur, { dim: 1 });
  bell.grid(1, 23, '...22. ...11. ..122. ..122. .11222 ...4..', gold);
};

const draughtHarpy: Drawing = (figure, beat) => {
  // Entry 0 is the far wing and entry 1 the near one, mirrored by taking x to 32 - x, as 24
  // becomes 8. The loop relies on this order, since 1 - i dims the first alone.
  const wings = beat
    ? ['19,16 24,10 30.4,9 29,14 30,18 26,18 25,22 20,21', '13,16 8,10 1.6,9 3,14 2,18 6,18 7,22 12,21']
    : ['19,17 22,8 29,1.4 29,7 30.4,10 27,13 27,17 21,21', '13,17 10,8 3,1.4 3,7 1.6,10 5,13 5,17 11,21'];
  for (const [i, path] of wings.entries()) {
    figure.add(plate(path), fur, { dim: 1 - i });
    // Holds one feather position per wing, in the same order as the outlines. A third outline
    // without a third pair here would make the indexing below throw.
    const up = beat
      ? [
          [26, 10],
          [1, 10],
        ]
      : [
          [26, 3],
          [2, 3],
        ];
    figure.grid(up[i]![0]!, up[i]![1]!, i ? 'oo. ooo oo. .o.' : '.oo ooo .oo .o.');
  }
  figure.add(limb('14,22,1.4 12,26,1 11,29,.9'), gold);
  figure.add(limb('18,22,1.4 19,26,1 19,29,.9'), gold, { dim: 1 });
  figure.grid(8, 28, '2222 2.2.', gold);
  figure.grid(17, 28, '2222 2.2.', gold);
  figure.add(form(6, '12,16 16,13.6 20,16 21,21 17,25 12,22'), fur, {
    texture: (tone, x, y) => ((x + y * 2) % 4 === 0 ? tone + 1 : tone),
  });
  const head = figure.moved(0, beat);
  head.add(form(4, '9,13 9,6 13,2.4 12,5 17,1.6 17,4 22,4 20,7 23,10 21,15 16,14'), coal);
  head.add(ball(13.4, 10.6, 4.2, 4.4), skin);
  head.add(form(2, '10,8 12,5 17,6 18,11 15,8'), coal, { edge: 'none' });
  head.grid(10, 10, 'y#.y#.. ....... .###...');
};

const bridgeburner: Drawing = (figure, beat) => {
  const bridge = figure.moved(0, beat);
  bridge.add(limb('14,10,.7 22,5,.7 27,8,.7 29,24,.7'), sand);
  bridge.add(limb('14,12,.7 20,9,.7 23,12,.7 24,26,.7'), sand);
  for (const path of [
    '19,5 24,2 26,5 21,8',
    '22,11 30.4,9 30.4,12 22,14',
    '22,17 30.4,15 30.4,18 22,20',
    '22,23 30.4,21 30.4,24 22,26',
  ])
    bridge.add(plate(path), hide);
  figure.add(limb('18,22,2.6 22,25,2 20,28,1.3'), fur, { dim: 1 });
  figure.add(limb('12,22,2.8 9,25,2 11,28,1.3'), fur);
  figure.grid(8, 28, '2222 3333 4444', coal);
  figure.grid(18, 28, '2222 3333 4444', coal);
  figure.add(form(7, '5,16 8,12 14,11 20,13 22,18 19,23 10,23'), blood);
  figure.add(limb('14,16,.6 14,21,.6'), blood, { dim: 3, edge: 'none' });
  const head = figure.moved(0, beat);
  head.add(limb('9,6,1.7 5,5,1.5 3.4,1.8,.8'), bone);
  head.add(limb('16,6,1.7 20,5,1.5 20.4,1.8,.8'), bone);
  head.add(ball(12.4, 7.6, 5, 4.6), blood);
  head.grid(8, 5, '##..##. .##.##. .yy..yy');
  // Two flame outlines share their top edge at y 10, so the beard flickers at its lower points
  // while staying fixed to the face.
  head.add(
    glow(
      1,
      beat
        ? '7,10 12,9.4 17,10 17,14 14,16 13,20 11,16 9,18 8,14'
        : '7,10 12,9.4 17,10 16,14 15,18 12,16 11,20 9,16 7,15',
    ),
    flames,
  );
  // The teeth come after the flames so that the beard doesn't cover them.
  head.grid(10, 11, '#t#t#');
  figure.add(limb(`6,15,2.6 2.6,19,2.2 5,${24 - beat},2`), blood);
  figure.add(limb('20,16,2.6 24,16,2.2 21,11,2'), blood, { dim: 1 });
};

/**
 * The keys run from 25 to 28 and from 57 to 60; a number between those runs reads as undefined.
 */
export const floor7: Record<number, Drawing> = {
  25: leaflingGuard,
  26: nothingToSee,
  27: rocFledgling,
  28: mayorMossbeard,
  57: xorn,
  58: ampoulePeddler,
  59: draughtHarpy,
  60: bridgeburner,
};
