/*
 * Paints seven monsters in two frames each, from plates, limbs and balls laid back to front with
 * letter grids for the fine points. Motion comes from beat in two ways that often work together:
 * moved shifts a whole group of parts, and numbers inside a path bend a single part. Where two
 * parts touch, their shifts have to agree, or a hand leaves its stick. Some sparks and stars have
 * no path at all and simply differ between the frames. The closing table gives the drawings their
 * numbers.
 */
import type { Drawing } from './figure.ts';
import {
  bark,
  bone,
  coal,
  fur,
  gold,
  hide,
  ice,
  iron,
  leaf,
  moss,
  night,
  plum,
  rose,
  rust,
  steel,
  stone,
  violet,
  water,
  white,
} from './palette.ts';
import { ball, form, limb, plate } from './shapes.ts';

const prismWolf: Drawing = (figure, beat) => {
  // Lays one plate on the still body. The default line edge is kept, so each new facet draws a
  // dark seam on the facets it touches; reordering the calls moves the seams.
  const facet = (path: string, ramp: typeof ice, dim = 0) => figure.add(plate(path), ramp, { dim });
  facet('22,28 29,31 31,22 26,26', violet);
  facet('19,17 26,21 27,31 17,31', ice, 1);
  facet('12,16 21,14 25,21 17,27', ice);
  facet('20,13 25,15 27,22', rose);
  facet('9,18 13,16 17,27 11,25', white);
  facet('10,22 14,24 12,31 8,31', ice);
  facet('15,23 19,25 18,31 14,31', ice, 1);
  facet('18,7 23,12 22,17 17,14', gold);
  facet('11,10 18,8 20,17 10,19', ice);
  const head = figure.moved(0, beat);
  head.add(plate('17,6 25,5 19,12'), ice, { dim: 1 });
  head.add(plate('6,6 8,10 13,14 14,10'), ice, { dim: 1 });
  head.add(plate('14,3 20,7 19,12 13,13 9,9'), white);
  head.add(plate('2,1 6,1 15,3 13,9 9,9 3,4'), ice);
  head.add(plate('15,6 22,1 19,9'), ice);
  head.grid(11, 5, '##. .##');
  head.grid(2, 1, '## #.');
  if (beat) figure.grid(1, 8, 'b.b .b.');
};

const collectionBox: Drawing = (figure, beat) => {
  const foot = (x: number, dim: number) => {
    figure.add(ball(x, 28.8, 2.8, 2.2), gold, { dim });
    figure.grid(x - 2, 30, '4.4.4', gold);
  };
  // The two far feet go down first, one tone darker, so that the chest covers their tops. The near
  // pair is laid last, in front of it.
  foot(13, 1);
  foot(28, 1);
  // The offset is never zero, so the lid's coordinates are 3 to 5 points higher than where they
  // land. The mouth is wide open at 3 and closes by two points in the second frame.
  const lid = figure.moved(0, beat ? 5 : 3);
  lid.add(form(4, '6,11 8,4 14,1.4 25,2 30,7 30.4,14 18,13'), fur);
  lid.add(limb('12,2.6,1 10.6,11.6,1'), gold);
  lid.add(limb('26,2.8,1 27,13.4,1'), gold);
  lid.add(limb('6.4,11,1.1 18,13,1.1 30,14.4,1.1'), gold);
  lid.grid(14, 5, '.ww...ww. #ww..#ww. ##w..##w.');
  figure.add(plate('6,16 30,18 29,22 5,22'), coal, { dim: 2 });
  // The teeth belong to the lid but have to wait for the dark mouth, which would otherwise paint
  // over them. They start at row 16, then at row 18.
  lid.grid(7, 13, 't.tt.t..t...t..t..t..t.. ..t..tt.tt.tt.tt.tt.tt. ........t..t..t..t..t..');
  figure.add(plate('4,22 30,22 29,28.4 5,28.4'), fur, { texture: (tone, _, y) => (y % 4 === 0 ? tone + 1 : tone) });
  for (const x of [9, 26]) figure.add(limb(`${x},23,1.1 ${x},27.6,1.1`), gold);
  figure.add(limb('4.6,22.4,1 29.4,22.4,1'), gold);
  figure.grid(7, 20, 't..t..t..t..t..t..t..t');
  figure.add(limb(`17,20,1.8 10,20.6,1.9 5,22,1.9 ${beat ? '3,27,1.6' : '2.8,25,1.6'}`), rose);
  figure.add(ball(11, 20, 1.6, 1.3), gold);
  figure.add(ball(5, 22, 1.6, 1.3), gold);
  figure.grid(17, 24, 'yyy y#y yyy');
  foot(8, 0);
  foot(23, 0);
};

const duskWatcher: Drawing = (figure, beat) => {
  for (const [i, x] of [9, 12, 16, 19, 22].entries()) {
    // Neighbouring tendrils bend opposite ways and swap with beat. The first, at x 9, has its
    // middle at 7.6 and its tip at 10.4, then the other way round.
    const sway = (i + beat) % 2 ? 1.4 : -1.4;
    figure.add(limb(`${x},18,1 ${x + sway},23,.8 ${x - sway},${26 + (i % 3) * 1.6},.7`), plum, { dim: 1 });
  }
  figure.add(limb('7,3.4,.7 16,1.6,.7 25,3.4,.7'), gold);
  figure.add(limb('7,3.4,.7 16,5,.7 25,3.4,.7'), gold);
  const eye = figure.moved(0, beat);
  eye.add(ball(16, 14.6, 10, 9), white);
  eye.add(ball(12.6, 15.4, 5.4, 5.8), violet);
  eye.add(ball(12, 15.4, 2.6, 3.4), coal, { dim: 3 });
  eye.grid(9, 12, 'ww ww');
  eye.grid(20, 14, 'p..p. .pp.. ..pp. .p..p');
  // The lid half closes: its lower edge falls by two in the path and one through eye, three in
  // all, while its upper edge falls by one. The point at 10.4 ends at 13.4.
  eye.add(
    form(4, `5,${13 + beat * 2} 6,8 11,5 20,5 26,9 27,${15 + beat * 2} 20,${11 + beat * 2} 12,${10.4 + beat * 2}`),
    stone,
    {
      // The coordinates are the part's own, so the speckles ride along with the lid. The point
      // 12,6 gives 66, a multiple of 11, and turns one tone darker.
      texture: (tone, x, y) => ((x * 3 + y * 5) % 11 === 0 ? tone + 1 : tone),
    },
  );
};

const latePilgrim: Drawing = (figure, beat) => {
  figure.add(limb('16,22,1 20,26,.9 19,29.8,.8'), bone, { dim: 1 });
  figure.add(limb('14,22,1 11,26,.9 11,29.8,.8 9,29.8,.7'), bone);
  const pack = figure.moved(0, beat);
  pack.add(limb('15,2.6,1.8 28,2.6,1.8'), water);
  pack.add(form(3, '15,6 27,5 29,10 28,20 25,24 17,22'), hide);
  pack.add(limb('16,12,.7 28,12,.7'), fur, { edge: 'none' });
  pack.add(plate('18,14 26,14 26,20 18,20'), fur);
  pack.grid(21, 15, 'yy');
  pack.add(ball(28, 15, 2.4, 2.8), iron);
  pack.add(limb('28,18,.7 28,22,.6'), iron);
  pack.grid(19, 7, 'yyy..b y.y.bb yyy..b');
  figure.add(form(4, '11,22 12,15 16,14 18,18 17,23'), rust);
  const head = figure.moved(0, beat);
  head.add(ball(10, 13, 4, 3.8), bone);
  head.add(plate('6.6,15 11.6,15 11,18 7.4,18'), bone);
  head.grid(7, 13, '##.## ##.## ..... t#t#t');
  head.add(form(3, '6,10 7.6,6.4 12,6 15,10'), fur);
  head.add(limb('2.6,11,1 9,10,1.2 17,10.6,1'), fur);
  head.grid(9, 7, '.p. ppp');
  const stick = figure.moved(0, -beat);
  stick.add(limb('4,29.8,.8 3.4,13,.8'), bark);
  // The hand takes the same one-point lift as the stick and is laid last, so it keeps its grip in
  // both frames.
  figure.add(limb(`13,17,1 9,20,.9 4,${19 - beat},.9`), bone);
};

const unfinishedSaint: Drawing = (figure, beat) => {
  for (const x of [25.4, 30]) figure.add(limb(`${x},30.4,.7 ${x},1.6,.7`), hide);
  for (const y of [8, 16, 24]) figure.add(limb(`24.6,${y},.8 30.4,${y},.8`), hide);
  figure.add(limb('25,16,.6 30,9,.6'), hide);
  figure.add(plate('3,19 22,19 22,30.6 3,30.6'), stone, {
    texture: (tone, x, y) => ((x * 5 + y * 3) % 13 === 0 ? tone + 1 : tone),
  });
  figure.grid(6, 22, '44.....4... ..4...4.... ...44.......4 ...........44.', stone);
  figure.add(form(6, '4,20 6,14 10,11 16,11 20,14 21,20 13,21'), white);
  // The halo is added to figure before the head, so it stays behind and holds still while the head
  // nods.
  figure.add(ball(13, 3.6, 6, 2), gold);
  const head = figure.moved(0, beat);
  head.add(form(4, '8,13 8,6 13,2.4 18,6 19,13 13,14.6'), white);
  head.add(ball(12.6, 8.4, 3.6, 4.2), white, { dim: -1 });
  head.grid(10, 8, '44.44 ..... .....', white);
  head.grid(11, 11, '33', white);
  figure.add(limb('6,16,2 9,19,1.7 12,16,1.3'), white);
  figure.add(limb('20,16,2 17,19,1.7 14,16,1.3'), white, { dim: 1 });
  figure.add(plate('11,13 13,11.6 15,13 15,17 11,17'), white);
  figure.add(limb('20,13,.7 22,9,.8'), steel);
  figure.add(limb('21.6,9.4,1.1 23,6.6,1.2'), rust);
  if (beat) figure.grid(17, 11, 'g..g .g..');
};

const oruun: Drawing = (figure, beat) => {
  figure.add(limb('12,26,2.8 11,29,2'), stone, { dim: 1 });
  figure.add(limb('20,26,2.8 21,29,2'), stone, { dim: 1 });
  // Carries far more than the trees: shoulders, moss, head and waterfall sink with it. The legs,
  // arms and fists stay on figure.
  const trees = figure.moved(0, beat);
  // Each pair places a triangle with its tip 4 above and its foot 3 below: 4,7 gives 4,3 then
  // 6.6,10 and 1.4,10. The stone laid next covers the feet.
  for (const [x, y] of [
    [4, 7],
    [8, 5],
    [24, 5],
    [28, 8],
  ] as const)
    trees.add(plate(`${x},${y - 4} ${x + 2.6},${y + 3} ${x - 2.6},${y + 3}`), leaf);
  trees.add(plate('1.4,16 4,10 9,8 12,9 20,9 24,8 28,10 30.4,16 26,26 16,28 6,26'), stone, {
    texture: (tone, x, y) => ((x * 3 + y * 4) % 13 === 0 ? tone + 1 : tone),
  });
  trees.add(form(3, '2,12 5,9 10,8 12,11 7,12'), moss, { edge: 'shadow' });
  trees.add(form(3, '21,10 25,8 29,11 26,13'), moss, { edge: 'shadow' });
  trees.add(plate('9,16 10,7 15,1.4 20,6 23,16 19,20 12,20'), stone);
  trees.add(plate('10.6,6 15,1.4 19.4,5.6 18,8 16,6 14,9 12,6.4'), white);
  trees.grid(11, 10, '###..### .yy..yy.');
  const fall = beat ? 1 : 0;
  trees.add(form(3, '11,15 15,14.4 20,15 20,21 18,28 15,30 13,27 11,21'), water, {
    // Every third column carries streaks of the lightest tone, three points on and two off. At x
    // 15, rows 15 to 17 are light at first; in the second frame rows 18 to 20 are, before the
    // part's own shift.
    texture: (tone, x, y) => (x % 3 === 0 && (y + fall * 2) % 5 < 3 ? 0 : tone),
  });
  trees.grid(14, 14, '###');
  figure.add(limb('5,16,3.2 3.6,22,2.8'), stone);
  figure.add(limb('27,16,3.2 28,22,2.6'), stone, { dim: 1 });
  figure.add(form(3, '1.4,25 3,22.6 8,23 8.6,28 7,30.4 2,30.4'), stone);
  figure.add(form(3, '23.4,25 25,22.6 30,23 30.4,29 29,30.4 24,30.4'), stone, { dim: 1 });
};

const aelith: Drawing = (figure, beat) => {
  const sway = beat ? 1 : 0;
  // The cloak's side tips rise by two while its lower corners spread by one to each side. The neck
  // and the rest of the hem stay put.
  figure.add(
    form(
      7,
      `16,10 24,12 30.4,${17 - sway * 2} 28,21 ${29 + sway},27 23,26 20,30 16,28 12,30 9,26 ${3 - sway},27 4,21 1.6,${17 - sway * 2} 8,12`,
    ),
    night,
  );
  // A grid paints its letters whether or not the cloak lies below, so the stars have to keep
  // within its outline. The gown comes later and hides those in the middle.
  figure.grid(
    5,
    16,
    beat
      ? 'w....................w ..w.................... .......y........w...... .....................w. ...w..............y.... ........w...w.......... ...............w....... .....y.................'
      : '.....................w. .w.....w................ .................y...... ...y.................w. .......................w ......w.........w....... ...w..........y........ ...........w.......w...',
  );
  figure.add(form(4, '13,13 19,13 19.6,20 18,28 14,28 12.4,20'), white);
  figure.add(limb('12.6,18,.7 19.4,18,.7'), gold, { edge: 'none' });
  const head = figure.moved(0, beat);
  for (const path of [
    '12,6,.6 9,3,.5',
    '14,5,.6 12.6,1.6,.5',
    '16,4.6,.6 16,1.4,.5',
    '18,5,.6 19.6,1.6,.5',
    '20,6,.6 23,3,.5',
  ])
    head.add(limb(path), gold);
  head.add(ball(16, 8.6, 4, 4.6), white);
  head.add(limb('12.4,6.4,.7 16,5.2,.7 19.6,6.4,.7'), gold, { edge: 'none' });
  const hands = figure.moved(0, -beat);
  hands.add(limb('13,15,1.3 9,15,1.1 6,12,1'), white);
  hands.add(limb('19,15,1.3 23,15,1.1 26,12,1'), white, { dim: 1 });
  hands.add(ball(5.4, 8, 3.6, 3.6), gold);
  hands.grid(1, 4, 'y.......y ......... ......... ......... ......... ......... ......... y.......y');
  hands.add(ball(26.4, 8, 3.6, 3.6), white);
  // Covers the right side of the white ball and leaves a sickle on the left. An edge line would
  // darken the sickle's inner rim.
  hands.add(ball(28, 7.4, 2.6, 2.8), night, { edge: 'none' });
};

export const floor10: Record<number, Drawing> = {
  80: prismWolf,
  81: collectionBox,
  82: duskWatcher,
  83: latePilgrim,
  84: unfinishedSaint,
  85: oruun,
  86: aelith,
};
