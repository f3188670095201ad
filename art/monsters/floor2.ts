/*
 * Paints eight monsters whose second frame comes from beat in several ways: an offset for moved, a
 * number inside a path, or a choice between two paths, two ramps or two letter grids. Parts are
 * laid back to front, and far limbs usually come before the body in a darker tone, near ones after
 * it. Parts that are chosen by beat keep the points where they join the body, so that nothing
 * comes loose between the frames. The table at the end lists the drawings by monster number.
 */
import type { Drawing } from './figure.ts';
import {
  ash,
  bark,
  blood,
  bone,
  coal,
  ember,
  flames,
  fur,
  gold,
  hide,
  ice,
  lava,
  leaf,
  moss,
  pink,
  rose,
  skin,
  stone,
  straw,
  swamp,
  white,
} from './palette.ts';
import { ball, form, glow, limb, plate } from './shapes.ts';

const dangleshanks: Drawing = (figure, beat) => {
  figure.add(limb('1,3,1.2 16,2,1.3 30,4,1.2'), leaf);
  figure.grid(4, 4, '22. .23 .2.', leaf);
  figure.grid(25, 5, '.22 23. .3.', leaf);
  // The body swings sideways by one point while the branch stays still. The tail is laid over the
  // branch, so it appears to hook around it.
  const body = figure.moved(beat, 0);
  body.add(limb('19,15,1.3 25,12,1.2 24,6,1.1 20,2.6,1.1 17,5,1'), ash);
  body.add(limb('19,17,1.8 24,16,1.5 22,21,1.3'), ash, { dim: 1 });
  body.add(limb('17,20,1.8 22,24,1.5 23,29,1.2'), ash, { dim: 1 });
  body.add(ball(16, 16, 4.4, 4.6), ash);
  body.add(ball(15, 16.4, 2.4, 3.2), white, { edge: 'none', dim: 1 });
  body.add(limb('13,18,1.8 7,22,1.4 6,29,1.2'), ash);
  body.add(limb('14,13,1.8 18,20,1.4 15,27,1.2'), ash);
  body.add(ball(5.6, 11, 2, 2), pink);
  body.add(ball(16, 10, 2, 2), pink);
  body.add(ball(11, 10, 5.4, 5), ash);
  body.add(form(3, '6,10 8,7.6 10.6,8.6 13,7.6 15,10 14,13 10.5,14.6 7,13'), white);
  body.grid(8, 9, '##.## ##.## ..... #...# .###.');
};

/**
 * Both wings are added to figure, as their two paths already hold the whole movement. The far wing
 * comes before the body and the near one after it.
 */
const broodyMarshHen: Drawing = (figure, beat) => {
  const body = figure.moved(0, beat);
  const wing = beat
    ? '17,17 20,9 25,5 29.6,7 28,10 29.6,13 26,14 27,17 22,20'
    : '17,17 20,7 24,2 29,3 28,7 30,10 27,12 28,15 22,20';
  figure.add(form(4, wing), ice, { dim: 1 });
  body.add(form(7, '7,21 7,13 10,9 15,12 21,13 27,16 27,23 17,26'), ice, { dim: 1 });
  figure.add(
    form(
      4,
      beat ? '13,17 18,13 25,12 27,15 24,17 25,20 20,21 15,21' : '13,17 16,10 22,8 25,11 23,14 25,17 20,19 15,21',
    ),
    ice,
  );
  body.add(limb('6,5,1.5 9,3.6,1.7 12,5,1.3'), blood);
  body.add(ball(9, 9, 4, 4), ice);
  body.add(plate('6.4,6 6.4,9 .6,6.5'), gold);
  body.add(plate('6.4,9 6.4,12 1.6,13.5'), gold);
  body.grid(4, 8, '.dd ddd .dd');
  body.grid(8, 7, '##. w#. ww.');
  // The eggs reach down to about 26.6, but the nest is laid after them from about 24 on, so just
  // their upper parts show.
  for (const x of [8, 15, 22]) figure.add(ball(x, 23, 3, 3.6), bone);
  figure.add(form(4, '2,24 9,25 23,25 30,23.6 28,29 22,30.4 9,30.4 4,29'), straw, {
    texture: (tone, x, y) => ((x + y * 2) % 5 === 0 ? tone + 2 : tone),
  });
  figure.grid(1, 22, '2.. .1. ..2', straw);
  figure.grid(28, 21, '..2 .1. 3..', straw);
};

const snapdarling: Drawing = (figure, beat) => {
  figure.add(limb('18,30,1.8 22,24,1.5 20,18,1.5 15,14,1.5'), leaf);
  figure.add(form(3, '19,29 23,24 29.6,23 28,27 23,29.6'), leaf, { dim: 1 });
  figure.add(form(3, '17,29.6 12,25 4,25 6,28.4 11,30.4'), leaf);
  const jaw = figure.moved(0, beat);
  jaw.add(form(6, '4,15 9,13 16,12 23,9 24,14 19,19 11,20 5,18'), leaf);
  jaw.add(form(4, '5,15.6 10,14 17,12 22,10 18,16 10,18'), blood, { edge: 'none' });
  // The lid rises as the jaw sinks, so the mouth opens by two points in the second frame. Each row
  // of teeth is set through the half it belongs to.
  const lid = figure.moved(0, -beat);
  lid.add(form(7, '3,11 4,5 10,1.6 18,1.6 24,6 23.6,10 16,11 9,13'), rose);
  lid.grid(4, 11, '............t..t t..t........ ...t..t..t');
  jaw.grid(6, 16, '...t..t ..t..t.t');
  lid.grid(6, 3, '#.#.#.....#.#.# .####.....####. .#ww#.....#ww#. .##w#.....##w#. ..##.......##..');
};

const theKnottedOne: Drawing = (figure, beat) => {
  const vines = beat
    ? [
        '9,8,1.8 4,6,1.3 2,2,.8',
        '16,6,1.8 17,3,1.2 21,1.6,.8',
        '23,10,1.8 28,9,1.3 29.4,5,.8',
        '24,22,1.8 29,22,1.2 29.6,27,.8',
        '8,22,1.8 3,22,1.3 1.6,17,.8',
        '14,26,1.8 11,29,1.2 6,29.4,.9',
        '20,26,1.8 22,29,1.2 26,29.6,.9',
      ]
    : [
        '9,8,1.8 5,4,1.3 1.6,4,.8',
        '16,6,1.8 15,3,1.2 18,1.4,.8',
        '23,10,1.8 27,7,1.3 29.6,8,.8',
        '24,22,1.8 28,24,1.2 29.6,21,.8',
        '8,22,1.8 4,24,1.3 1.6,21,.8',
        '14,26,1.8 10,28,1.2 5,29.6,.9',
        '20,26,1.8 23,28,1.2 27,29.6,.9',
      ];
  // Both lists start each vine at the same point and change just its middle and tip. The ball laid
  // next covers the roots, so the vines stay attached while they writhe.
  for (const vine of vines) figure.add(limb(vine), swamp);
  figure.add(ball(16, 16.4, 11, 11), swamp);
  figure.add(limb('6,11,1.5 14,8,1.6 25,12,1.5'), swamp);
  figure.add(limb('12,6.6,1.5 7,13,1.6 9,24,1.5'), moss);
  figure.add(limb('5.6,18,1.5 14,25,1.6 24,23,1.5'), swamp);
  figure.add(limb('20,6.6,1.5 25,15,1.6 21,26,1.5'), moss, { dim: 1 });
  // A little larger than the lava ball that follows, so a dark rim of about one point is left
  // around the eye.
  figure.add(ball(15, 16.4, 6.4, 5.6), bark, { dim: 2 });
  figure.add(ball(15, 16.4, 5, 4.6), lava);
  // The pupil shrinks by a row at both ends: it fills rows 13 to 18, then 14 to 17. The leading
  // row of dots keeps the shorter one centred.
  figure.grid(12, 13, beat ? '..... .##.. .##.. .##.. .##..' : '.##.. .##.. .##.. .##.. .##.. .##..');
  // Comes after the pupil because both want the point 13,13, where the glint must win.
  figure.grid(12, 13, 'ww');
};

const cliffsideCritic: Drawing = (figure, beat) => {
  figure.add(plate('3,30.6 7,27 11,22 14,20.4 21,20.4 23,24 27,27 29,30.6'), stone, {
    texture: (tone, x, y) => ((x * 3 + y * 5) % 13 === 0 ? tone + 1 : tone),
  });
  for (const x of [21, 17]) figure.add(limb(`${x},15,1.8 ${x - 1},20,1.1`), coal, { dim: 1 });
  // The near feet gather at x 15 and 19, between the far ones at 16 and 20, so all four fit on the
  // narrow top of the rock.
  for (const x of [23, 14]) figure.add(limb(`${x},15,1.8 ${x < 18 ? 15 : 19},21,1.1`), coal);
  figure.add(form(5, '11,12 15,9.6 22,9.6 27,12 26,17 24,19 21,17 18,20 15,17 12,18'), coal);
  figure.add(limb('26,11,1.2 28.6,9,.9'), coal);
  const head = figure.moved(0, beat);
  head.add(limb('7,14,1.8 8,18,1.2 7,21,.8'), ash);
  head.add(form(4, '3,13 6,7 11,6 14,10 11,14 6,16'), coal);
  // The texture looks at x alone, so the ridges run as upright bars, one column in three.
  head.add(limb('9,7,1.8 11,2.8,1.8 17,2.6,1.7 20,6.6,1.5 18,10,1.2 15.6,8,.8'), hide, {
    texture: (tone, x) => (x % 3 === 0 ? tone + 1 : tone),
  });
  head.grid(5, 9, '##.## yy.#y');
  head.grid(4, 13, '##');
};

const hotfootNewt: Drawing = (figure, beat) => {
  figure.add(
    glow(
      1.1,
      beat
        ? '9,20 10,14 12,17 14,11 16,16 18,10 20,16 23,13 25,21 17,24'
        : '9,20 9,15 12,16 13,12 16,15 19,12 21,16 24,12 25,21 17,24',
    ),
    flames,
  );
  figure.add(limb('22,22,2.8 27,22,2 29.6,17,.8'), coal);
  // These are foot heights, not sides of the body. The feet below 10 and 24 share one and those
  // below 13 and 21 the other, so diagonal pairs take turns on the ground.
  const [near, far] = beat ? [28, 29.8] : [29.8, 28];
  for (const [x, y] of [
    [13, far],
    [24, near],
  ] as const)
    figure.add(limb(`${x},24,1.5 ${x + 1},${y},.9`), coal, { dim: 1 });
  figure.add(limb('22,22.4,3.4 15,22.6,3.8 9,21.6,3'), coal);
  for (const [x, y] of [
    [10, near],
    [21, far],
  ] as const)
    figure.add(limb(`${x},24.6,1.5 ${x - 1},${y},.9`), coal);
  figure.add(form(4, '1.4,21 5,17 10,17 12,21 9,25 4,24.6'), coal);
  figure.grid(4, 18, '.yy .#y');
  figure.grid(3, 23, '####');
  figure.grid(12, 20, 'oo...o..oo... oo..oo...o.oo ...o....o....');
  figure.grid(9, 18, 'o');
};

const tumblecoal: Drawing = (figure, beat) => {
  figure.add(ball(17, 17.6, 12, 12), coal);
  // Nothing moves in this drawing. The idle loop is the change of ramp, which makes the same
  // cracks glow differently.
  const cracks = beat ? lava : ember;
  figure.add(limb('14,6,.6 11,11,.6 11,20,.6 16,28,.6'), cracks, { edge: 'none' });
  figure.add(limb('20,6,.6 18,12,.6 18,20,.6 22,28,.6'), cracks, { edge: 'none' });
  figure.add(limb('25,9,.6 24.6,14,.6 25,20,.6 27,24,.6'), cracks, { edge: 'none' });
  figure.add(ball(8, 23, 5, 4.4), coal, { dim: 2 });
  figure.add(form(3, '1.4,25 6,20 11,20 11,25 6,27'), ash);
  figure.grid(1, 24, 'p');
  figure.grid(6, 22, '## w#');
  figure.add(limb('10,27,1.5 7,29.4,1.2'), ash);
  figure.add(limb('15,28,1.5 12,29.6,1.2'), ash);
  figure.add(plate('8,20 11,13 12,19'), ash);
};

const grimAndGrum: Drawing = (figure, beat) => {
  figure.add(limb('12,25,2.6 11,29,1.9'), skin);
  figure.add(limb('20,25,2.6 21,29,1.9'), skin, { dim: 1 });
  figure.add(form(7, '8,23 8,15 13,12 20,12 25,15 24,23 16,25'), skin);
  figure.add(plate('8,21 24,21 25,27 22,25 20,28 17,25 14,28 11,25 7,27'), fur);
  const awake = figure.moved(0, beat);
  awake.add(ball(11, 8.6, 4.5, 5), skin);
  awake.grid(7, 6, '#..#... .##.##. .w#.w#. ....... .#####. .t#t#t.');
  figure.add(form(4, '16.4,14 17,5 21,3 25,6 25,14 23,16 23,9 18,9 18,14'), coal);
  figure.add(ball(20.4, 9.6, 3.4, 4), skin);
  figure.add(form(2, '16.6,8 18,4 21.6,3.6 24,8 21,7'), coal, { edge: 'none' });
  figure.grid(18, 9, beat ? '##.## ..... .###. .###.' : '##.## ..... ..... .##..');
  for (const [x, dim] of [
    [3.4, 0],
    [28, 1],
  ] as const) {
    // The club is drawn around x 0 and placed by the offset; just the left one lifts. A fractional
    // offset suits add, which tests whole points against a shape, but a grid would set its letters
    // between points.
    const club = figure.moved(x, x < 9 ? -beat : 0);
    club.add(limb('1.4,7,.7 3,5,.6'), bark);
    club.add(limb('0,25,1.2 0,14,1.8 0,4,2.4'), bark, {
      dim,
      texture: (tone, _, y) => (y % 5 === 0 ? tone + 1 : tone),
    });
    club.add(ball(0, 2.6, 1.8, 1), hide, { edge: 'none' });
  }
  // The fist rises with the left club. The other arm has no beat, as its club doesn't move.
  figure.add(limb(`8,15,2.4 6,19,2 3.6,${20 - beat},2.2`), skin);
  figure.add(limb('24,15,2.4 26,19,2 28,20,2.2'), skin, { dim: 1 });
};

export const floor2: Record<number, Drawing> = {
  5: dangleshanks,
  6: broodyMarshHen,
  7: snapdarling,
  8: theKnottedOne,
  37: cliffsideCritic,
  38: hotfootNewt,
  39: tumblecoal,
  40: grimAndGrum,
};
