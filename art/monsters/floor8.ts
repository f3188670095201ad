/*
 * Draws eight more creatures from overlapping shapes and character grids, in two poses chosen by
 * beat. A function usually fixes its body to figure and puts heads, weapons or staffs on shifted
 * handles, so motion comes from a few offsets and not from a second full drawing. Repeated parts
 * such as legs, candles and antlers are listed as coordinates and drawn in loops, and list order
 * matters because it is also drawing order. The closing table maps numbers to the functions, which
 * share no state.
 */
import type { Drawing } from './figure.ts';
import {
  ash,
  bark,
  blood,
  bone,
  brass,
  coal,
  ember,
  fur,
  gold,
  hide,
  iron,
  lava,
  leaf,
  moss,
  pink,
  rose,
  rust,
  sand,
  water,
  white,
} from './palette.ts';
import { legs } from './parts.ts';
import { ball, form, limb, plate } from './shapes.ts';

const petalReaper: Drawing = (figure, beat) => {
  figure.add(limb('21,20,.9 27,22,.8 29.6,30,.7'), pink, { dim: 1 });
  figure.add(limb('19,21,.9 23,25,.8 23,30,.7'), pink, { dim: 1 });
  figure.add(limb('17,21,.9 13,25,.8 14,30,.7'), pink);
  figure.add(form(4, '17,18 22,16 29,19 30,24 25,25 19,23'), white);
  figure.add(form(3, '16,20 20,18 24,21 22,27 17,25'), rose);
  figure.add(form(3, '14,19 18,17 20,21 17,26 13,23'), pink);
  // One handle serves both scythes although they are added at different times: the far one before
  // the white torso limb and the near one after it. That puts the torso between them while both
  // rise together on the beat.
  const scythes = figure.moved(0, -beat);
  scythes.add(limb('18,14,1.2 24,15,1.1 25,9,.9'), pink, { dim: 1 });
  scythes.add(form(3, '23,10 26.4,10 27,5 23,1.6 17,1.4 22,4.4'), white, { dim: 1 });
  figure.add(limb('18,20,2 16,15,1.6 15,10,1.4'), white);
  scythes.add(limb('15,15,1.3 9,19,1.2 7,13,1'), pink);
  scythes.add(form(3, '5,14 8.6,13 8,7 5,3 1.4,1.6 3.6,7 4,11'), white);
  const head = figure.moved(0, beat);
  head.add(plate('9,6 20,6 14,14'), pink);
  head.add(ball(11, 7.4, 2, 2), rose);
  head.add(ball(18, 7.4, 2, 2), rose);
  head.add(limb('13,5,.6 11,2,.5'), pink);
  head.add(limb('16,5,.6 16,1.6,.5'), pink);
  // The highlights fall at x 10 and 17, one column left of the eye centres at 11 and 18, so both
  // eyes seem lit from the same side.
  head.grid(10, 6, 'w......w');
};

const crownstag: Drawing = (figure, beat) => {
  figure.add(form(3, '26,15 28,10 30.4,11 29.6,17 27,19'), leaf);
  // The dimmed far legs come first, each three units right of its near partner, so the near legs
  // overlap them. The as const keeps each pair a fixed tuple for destructuring.
  for (const [x, dim] of [
    [15, 1],
    [26, 1],
    [12, 0],
    [23, 0],
  ] as const) {
    figure.add(limb(`${x},20,1.8 ${x + 0.6},25,1 ${x},28,1`), white, { dim });
    // The hoof is three wide and starts at x - 1, so it is centred under the leg; at x 15 it fills
    // columns 14 to 16, in the two rows below the leg's end at y 28.
    figure.grid(x - 1, 29, '222 222', gold);
  }
  figure.add(form(7, '9,18 11,14 18,14 26,14 28,18 25,22 18,21 12,23'), white);
  const head = figure.moved(0, beat);
  head.add(limb('13,18,2.8 11,12,2.2'), white);
  for (const path of [
    '11,9,.9 16,7,.9 21,3,.7',
    '17,6,.8 22,8,.6',
    '9,8,.9 5,5,.9 3,2,.7',
    '6,6,.7 2,7,.6',
    '9,8,.8 10,2.6,.7',
  ])
    head.add(limb(path), bark);
  // Several of these leaf clusters sit on antler tips, such as 3,2.6 over the tip at 3,2. When an
  // antler path moves, its cluster and the berries gridded below must move too.
  for (const [x, y] of [
    [22, 3],
    [18, 3.6],
    [23, 8],
    [3, 2.6],
    [2.6, 7],
    [10, 2.4],
    [7, 3.6],
  ] as const)
    head.add(ball(x, y, 2, 1.5), leaf);
  head.grid(18, 2, 'r......... .....r....');
  // The grid is mostly blank so that one call can drop berries on three clusters, at 2,2 then 9,3
  // and 3,6.
  head.grid(2, 2, 'r....... .......r ........ ........ .r......');
  head.add(plate('12,9 17,8.6 13,12'), white);
  head.add(form(4, '2.6,13 7,9.6 11,8 13,11 10,14 4,15.4'), white);
  head.grid(8, 10, '##');
  head.grid(2, 13, '4', coal);
};

const sporeBishop: Drawing = (figure, beat) => {
  figure.add(form(6, '9,30.4 11,20 12,14 20,14 22,21 25,30.4'), white);
  figure.add(limb('15,20,.7 14,30,.7'), gold, { edge: 'none' });
  figure.add(limb('18,20,.7 19,30,.7'), gold, { edge: 'none' });
  figure.add(limb('22,18,1.8 26,22,1.5 23,25,1.3'), white, { dim: 1 });
  const head = figure.moved(0, beat);
  head.grid(12, 15, '##..##. ....... .###...');
  // The cap follows the face grid and its lower edge reaches y 15, the row where the eyes start.
  head.add(form(6, '7,13 9,6 14,1.4 18,1.4 23,6 26,13 21,15 11,15'), blood);
  head.add(limb('8,12.4,.8 16,13.8,.8 25,12.4,.8'), gold, { edge: 'none' });
  head.add(limb('16,2,.7 16,13,.7'), gold, { edge: 'none' });
  head.add(ball(12, 8.6, 1.7, 1.7), white, { edge: 'none' });
  head.add(ball(20.4, 8.6, 1.7, 1.7), white, { edge: 'none', dim: 1 });
  // The two smoke puffs use this with opposite signs, so one goes from x 3 to 5 as the other goes
  // from 5 to 3.
  const swing = beat * 2;
  figure.add(limb('12,19,1.8 8,20,1.6 5,17,1.4'), white);
  figure.grid(4, 18, beat ? '.g. g.. .g.' : '.g. .g. .g.');
  figure.add(ball(5 - beat, 24, 2.8, 2.8), brass);
  // Subtracts the same beat as the brass ball above, which keeps the three-column glow centred on
  // it: columns 4 to 6 around x 5 at rest.
  figure.grid(4 - beat, 24, 'oyo');
  figure.add(ball(3 + swing, 12, 1.8, 1.4), ash);
  figure.add(ball(5 - swing, 7, 2.2, 1.6), ash);
};

const skymotherRoc: Drawing = (figure, beat) => {
  const [far, near] = beat
    ? ['19,13 25,8 31,8 30,13 27,13 28,17 24,16 23,20 19,18', '12,13 6,8 .6,8 1.6,13 4,13 3,17 7,16 8,20 13,18']
    : ['19,14 24,5 31,.6 30,7 31,11 27,12 27,16 23,16 20,19', '12,14 7,5 .6,.6 1.6,7 .6,11 4,12 4,16 8,16 11,19'];
  figure.add(plate(far), fur, { dim: 1, texture: (tone, x, y) => ((x + y) % 4 === 0 ? tone + 1 : tone) });
  // Testing x - y slopes these bars against those of the far wing, which tests x + y. The 40 is a
  // multiple of 4, so it doesn't change which pixels match: 8,12 gives 36 and is raised.
  figure.add(plate(near), fur, { texture: (tone, x, y) => ((x - y + 40) % 4 === 0 ? tone + 1 : tone) });
  figure.add(form(3, '13,20 19,20 22,24 16,25 10,24'), fur, { dim: 1 });
  figure.add(form(6, '10,14 16,10 22,14 21,19 16,23 11,19'), hide, {
    texture: (tone, x, y) => ((x + y * 2) % 5 === 0 ? tone + 1 : tone),
  });
  const head = figure.moved(0, beat);
  head.add(form(4, '11,7 14,3 19,3 23,1.8 22,6 24,8 21,13 15,14 11,12'), bone);
  head.add(form(2, '12,6.6 8,6 5,8.6 5,13 8,11 12,11'), gold);
  head.grid(11, 5, '####. .#y#. .##..');
  figure.add(form(3, '1,22 6,25 26,25 31,22 28,29.4 22,30.6 9,30.6 4,29'), rust, {
    texture: (tone, _, y) => (y % 3 === 0 ? tone + 1 : tone),
  });
  // The feet follow the nest so that they grip over its rim. For x 12 the toes end at 10, 12 and
  // 14, spread evenly around the leg.
  for (const [x, dim] of [
    [12, 0],
    [20, 1],
  ] as const) {
    figure.add(limb(`${x + 1},21,1.4 ${x},25,1.2`), gold, { dim });
    for (const toe of [-2, 0, 2]) figure.add(limb(`${x},25,.9 ${x + toe},28,.7`), gold, { dim });
  }
};

const hoardling: Drawing = (figure, beat) => {
  figure.add(form(5, '1.4,30 4,25 11,21 22,21 28,25 30,30 16,30.6'), gold, {
    // Raises two pixels in every seven along a row for a glitter without visible columns: at x 10,
    // y 25 the sum 155 leaves 1 and is raised, while x 11 leaves 4 and is not.
    texture: (tone, x, y) => ((x * 3 + y * 5) % 7 < 2 ? tone + 1 : tone),
  });
  figure.grid(4, 26, '1..1.....1.......1...1 .....1......1.......1. .1....r......1..b..1..', gold);
  figure.add(plate('11,20 4,21 2,17 5,17 5,14 10,16'), ember, { dim: 1 });
  figure.add(limb('24,23,2 28,24,1.4 30,20,.9'), blood);
  const body = figure.moved(0, beat);
  body.add(form(6, '11,21 13,14 19,12 25,15 26,21 21,25 14,25'), blood);
  body.add(form(4, '14,18 16,14 21,13 24,16 22,20 17,21'), sand, {
    edge: 'none',
    texture: (tone, x) => (x % 3 === 0 ? tone + 1 : tone),
  });
  figure.add(limb('23,21,2.2 27,17,1.8 26,13,1.7'), blood, { dim: 1 });
  figure.add(limb('20,23,2.3 24,20,1.9 23,16,1.8'), blood);
  figure.grid(22, 14, 't.t', bone);
  const head = figure.moved(0, beat);
  head.add(limb('13,8,1.4 17,6,.8'), bone);
  head.add(limb('12,6,1.3 14.6,2.6,.7'), bone);
  head.add(form(5, '2,11 5,8 9,5 14,7 15,12 12,16 6,16 2,14'), blood);
  head.grid(7, 9, '#..#. .##..');
  head.grid(2, 11, '4', blood);
  head.grid(3, 13, '#....# .####.');
  // Body, head and cup have separate handles with an equal offset, so they bob as one over the
  // still hoard. Giving the cup another offset would pull its arm off the body.
  const cup = figure.moved(0, beat);
  cup.add(plate('16,9 22,9 21,13 19.6,15 19.6,17 21,18 17,18 18.4,17 18.4,15 17,13'), gold);
  cup.grid(18, 11, 'bb');
  cup.add(limb('13,18,1.7 16,18.4,1.4 18,16,1.3'), blood);
};

const wyrmChaplain: Drawing = (figure, beat) => {
  figure.add(limb('21,26,2 27,28,1.5 30,26,.8'), moss);
  figure.add(form(6, '10,30.4 11,20 13,13 20,12 23,20 25,30.4'), blood, { dim: 1 });
  figure.add(limb('16,16,.7 15,30,.7'), gold, { edge: 'none', dim: 1 });
  const head = figure.moved(0, beat);
  head.add(form(5, '9,12 11,5 18,2.6 23,6 23,13 17,17 11,16'), blood);
  head.add(form(3, '10,12 12,7 17,7 19,12 15,15'), coal, { dim: 2 });
  head.add(form(3, '7.6,13.4 11,11 16,10 17,13 12,16 8,16'), moss);
  head.grid(12, 9, 'yy.yy');
  head.grid(8, 15, '######');
  const staff = figure.moved(0, -beat);
  staff.add(limb('5,31,.9 5,13,.9'), iron);
  const candles: [number, number][] = [
    [1, 9],
    [3, 6],
    [5, 4],
    [7, 7],
    [9, 9],
  ];
  // Each candle runs from its top down to y 13, so the middle one, with top 4, is the tallest at
  // nine units. The flame fills the two rows above the top.
  for (const [i, [x, top]] of candles.entries()) {
    staff.add(plate(`${x - 1},${top} ${x + 0.6},${top} ${x + 0.6},13 ${x - 1},13`), bone, { edge: 'none' });
    // Neighbouring candles show opposite flame colours, and adding beat swaps them all at once.
    staff.grid(x, top - 2, (i + beat) % 2 ? 'y o' : 'o y');
  }
  // The tray comes after the candles to cover their lower ends at y 13.
  staff.grid(1, 12, '2222222222 .33333333.', iron);
  staff.grid(2, 13, 't..t', bone);
  // The arm and the claw stay on figure, so the staff slides up through a still grip on the beat.
  figure.add(limb('13,19,2.2 9,21,2 6,20,1.4'), blood);
  figure.grid(4, 19, '22 23', moss);
};

const houndInTriplicate: Drawing = (figure, beat) => {
  figure.add(limb('27,18,1.4 30,14,1 29,10,.8'), iron);
  legs(figure, iron, 21, 2.2, { far: [19, 28], near: [15, 25] });
  figure.add(form(7, '12,18 15,14 22,14 28,17 28,22 21,22 15,24'), iron);
  // Alternate paw flames sit one row lower, and beat swaps which ones: at rest the first and third
  // start at row 26, the others at 27.
  for (const [i, x] of [13, 17, 23, 26].entries()) figure.grid(x, 26 + ((i + beat) % 2), 'o.o yoy oyo');
  // The neck path is in figure coordinates but the skull is drawn from its own origin, so the two
  // must be matched by hand. With origin 6,3 the collar spans 15,7 to 16,10, meeting a neck that
  // ends at 15,10. The ear reaches two units above the origin, so y needs that much headroom.
  const head = (x: number, y: number, neck: string, collar: typeof water) => {
    figure.add(limb(neck), iron);
    const part = figure.moved(x, y);
    part.add(limb('9,4,1 10,7,1'), collar);
    part.add(plate('6,2 8,-2 9.6,3'), iron);
    part.add(form(4, '0,5 3,2.6 7,1 10,3 9,7 5,8 1,8'), iron);
    part.grid(4, 3, 'rr .r');
    part.grid(1, 6, '#t#t#');
  };
  head(16, 4 + beat, '20,15,2.6 24,10,2', water);
  // The middle head takes no beat, so it holds still while the other two nod.
  head(6, 3, '17,16,2.6 15,10,2', gold);
  head(1, 13 + beat, '16,18,3 11,18,2.2', blood);
};

const infirena: Drawing = (figure, beat) => {
  // Lowers the upper wing points by two on the beat. The points that leave it out, around the root
  // and the lower edge, act as a hinge.
  const spread = beat ? 2 : 0;
  figure.add(
    plate(`20,20 18,${8 + spread} 21,${1 + spread} 24,${6 + spread} 31,${5 + spread} 29,11 31,16 27,17 26,22`),
    lava,
    { dim: 1 },
  );
  // The first two rib tips add the same spread as the corners they point at, staying about a unit
  // inside; the third is constant because its corner at 31,16 is.
  for (const tip of [`21,${2 + spread}`, `30,${6 + spread}`, '30,16']) figure.add(limb(`21,20,.9 ${tip},.7`), blood);
  figure.add(limb('21,27,3 28,28.6,2 30,25,1'), blood);
  figure.add(form(6, '11,21 15,16 21,17 25,24 24,30 13,30'), blood);
  figure.add(form(4, '10.6,22 13,18 16,20 17,27 13,30'), gold, {
    edge: 'none',
    texture: (tone, _, y) => (y % 3 === 0 ? tone + 1 : tone),
  });
  figure.add(limb('22,24,3.2 20,28.6,1.9 16,29.8,1.3'), blood);
  figure.add(limb('15,21,1.8 10,24,1.5 7,22,1.2'), blood);
  figure.add(limb('15,19,3 18,14,2.5 15,10,2.4 12,7,2.4'), blood);
  figure.add(limb('12.6,19,1 15,15,1 12.6,11.6,.9'), gold, { edge: 'none' });
  const head = figure.moved(0, beat);
  // The horns precede the skull so that their roots are covered by it.
  for (const path of ['12,4,1.3 17,2,.7', '13,6,1.3 18,6,.7', '10,3.6,1.1 12.6,.8,.6', '13,8,1.1 17,9.6,.6'])
    head.add(limb(path), bone);
  head.add(form(4, '1,9 5,6 9,3 14,5 13,10 9,12 3,12.6'), blood);
  head.grid(3, 4, '......##. .yy..yy.. ybwyybwy. .yy..yy..');
  head.grid(2, 10, '######.. .t.t....');
};

/**
 * Keys run from 29 to 32 and from 61 to 64, so this table can be merged with the floor 7 one
 * without a clash.
 */
export const floor8: Record<number, Drawing> = {
  29: petalReaper,
  30: crownstag,
  31: sporeBishop,
  32: skymotherRoc,
  61: hoardling,
  62: wyrmChaplain,
  63: houndInTriplicate,
  64: infirena,
};
