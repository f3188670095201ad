/*
 * Draws seven figures, ranging from solid statues to flames, water and a flying book, in two poses
 * chosen by beat. Solid parts mostly shift as a whole through moved handles, while fluid parts
 * swap between two outlines or compute points from beat. Local helpers draw a repeated shape from
 * a position, size or side, so a change inside one alters each copy. The table at the end maps
 * consecutive numbers to the functions.
 */
import type { Drawing } from './figure.ts';
import {
  bone,
  coal,
  flames,
  gold,
  hide,
  ice,
  iron,
  leaf,
  moss,
  night,
  pink,
  rust,
  stone,
  teal,
  water,
  white,
} from './palette.ts';
import { ball, form, glow, limb, plate } from './shapes.ts';

const tidalStatue: Drawing = (figure, beat) => {
  // Both outlines start and end at the same two bottom corners and have ten points, so the waves
  // trade crests for troughs while the base stays put.
  figure.add(
    form(
      3,
      beat
        ? '2,30.4 4,25 7,27 9,22 13,25 19,25 23,22 25,27 29,24 30,30.4'
        : '2,30.4 3,26 6,24 9,26 13,24 19,24 22,26 26,23 28,27 30,30.4',
    ),
    water,
  );
  figure.add(form(6, '8,25 8,16 13,13 19,13 24,16 23,21 22,26 15,27'), white);
  // The foam comes after the statue's base so that it laps across it, and it drifts one column on
  // the beat.
  figure.grid(beat ? 10 : 9, 25, 'ww.ww..www..ww', water);
  figure.add(limb('24,16,2.3 26,18,1.7'), white, { dim: 1 });
  figure.grid(26, 17, '2.. 432 34.', stone);
  figure.add(limb('14,18,.6 16,20,.6 18,18,.6'), white, { dim: 2, edge: 'none' });
  figure.add(limb('21,14,.6 19,17,.6 21,20,.6 19,23,.6'), white, { dim: 3, edge: 'none' });
  const head = figure.moved(0, beat);
  head.add(ball(15, 8, 5, 5.4), white);
  head.add(form(3, '9.6,8 10,4 14,1.6 19,3 21,7 20,11 18,6 13,5'), white, {
    dim: 1,
    texture: (tone, x) => (x % 3 === 0 ? tone + 1 : tone),
  });
  head.add(form(4, '9.6,10 13,11.4 18,10.6 20,9 20,14 16,18 12,17'), white, {
    dim: 1,
    texture: (tone, x) => (x % 3 === 0 ? tone + 1 : tone),
  });
  head.grid(11, 7, '33.33 b#.b#');
  const trident = figure.moved(0, -beat);
  trident.add(limb('4,27,.9 4,8,.9'), gold);
  // The seven-column head starts at x 1, which puts its middle column on the shaft at x 4; its
  // last row, y 8, meets the top of the shaft.
  trident.grid(1, 3, '1..1..1 2..2..2 2..2..2 2222222 .22222. ...2...', gold);
  figure.add(limb('9,17,2.3 6,20,2 4,17,1.8'), white);
};

const emberChoir: Drawing = (figure, beat) => {
  // Draws around a local origin and scales the outline by size: 12 gives a half-width of 7.44, a
  // tip 12 above the origin and a base 9 below. Singing leans the tip right instead of left,
  // lowers the right-hand lick and opens the mouth from one row to two.
  const singer = (x: number, y: number, size: number, singing: boolean) => {
    const part = figure.moved(x, y);
    const wide = size * 0.62;
    const lick = singing ? 1 : -1;
    part.add(
      glow(
        size / 7,
        `${-wide},${size * 0.2} ${-wide * 0.7},${-size * 0.35} ${lick},${-size} ${wide * 0.4},${-size * 0.4} ${wide * 0.9},${-size * (singing ? 0.55 : 0.7)} ${wide},${size * 0.2} 0,${size * 0.75}`,
      ),
      flames,
    );
    part.grid(-2, 0, singing ? '#..# .... .##. .##.' : '#..# .... .... .##.');
  };
  // The tests against 0 and 1 make the large flame alternate with the two small ones. Another beat
  // value would leave all three with closed mouths.
  singer(16, 13, 12, beat === 0);
  singer(6, 20, 8, beat === 1);
  singer(26, 20, 8, beat === 1);
  // The open book is added after the singers and hides the lower tip of the middle one, which
  // reaches y 22.
  figure.add(plate('11,21 16,22.4 21,21 21,28 16,29.4 11,28'), bone);
  figure.grid(12, 23, '##..#.## ...#.... ........ ##.##.##');
};

const loamIdol: Drawing = (figure, beat) => {
  figure.add(ball(11, 29, 3, 1.7), stone);
  figure.add(ball(20, 29, 3, 1.7), stone, { dim: 1 });
  const head = figure.moved(0, beat);
  head.add(form(3, '22,11 25,10 26.4,14 25.6,22 23,23'), stone, { dim: 1 });
  head.add(form(6, '8,26 7,20 6,11 8,4 15,2.4 22,4 24,12 23,20 22,27 15,28.6'), stone, {
    // Marks about one pixel in seventeen for a sparse grain: at x 10, y 22 the sum is 204, which
    // is 12 times 17, so that pixel is raised.
    texture: (tone, x, y) => ((x * 5 + y * 7) % 17 === 0 ? tone + 1 : tone),
  });
  head.add(form(2, '6,9 13,8 21,9 21,12 14,11.6 6,12.4'), stone);
  head.add(form(3, '10,11 13,11 14,18 13,20 7.6,20 8.4,17'), stone);
  head.grid(7, 13, '##.....#### ##.....####');
  // The glints step one column right on the beat while the dark sockets keep their place on the
  // head. The left socket spans columns 7 and 8, so its glint stays inside at both positions.
  head.grid(beat ? 8 : 7, 13, 'l.....ll');
  head.add(limb('9,23.6,1 18,23.4,1'), stone, { dim: 1 });
  head.grid(9, 23, '#########');
  head.add(plate('12,5 14,3.6 16,5 16,7 14,8.6 12,7'), leaf);
  head.grid(13, 5, 'w');
  head.add(form(2, '7,5 10,1.6 16,1.4 22,2 25,7 21,5 18,6.4 15,3.6 10,4'), moss);
};

const hollowHerald: Drawing = (figure, beat) => {
  // Each branch holds a single outline, for the far wing, so index 0 is present whichever pose is
  // chosen. The near wing picks its own outline further down.
  const wings = beat
    ? ['17,14 23,7 30,6 28,10 30,13 26,14 27,18 21,19']
    : ['17,14 21,5 29.6,1.6 28,7 30.4,10 26,12 27,17 21,18'];
  figure.add(plate(wings[0]!), gold, { dim: 1 });
  figure.add(
    plate(beat ? '14,14 18,10 24,9 23,13 25,16 21,16 20,20 15,19' : '14,14 17,7 23,4 23,9 25,12 21,13 21,18 15,18'),
    gold,
  );
  figure.add(limb('13,25,.9 12,29.6,.9 10,29.8,.8'), bone);
  figure.add(limb('18,25,.9 18.6,29.6,.9 16.6,29.8,.8'), bone, { dim: 1 });
  figure.add(plate('11,14 19,14 21,26 18,24.6 16,27 13,25 10,26'), white);
  figure.add(limb('10.6,20,.8 20,20,.8'), gold, { edge: 'none' });
  const head = figure.moved(0, beat);
  head.add(ball(15, 8.6, 4.4, 4.2), bone);
  head.add(plate('11,11 17,11 16,14 12,14'), bone);
  head.grid(11, 8, '##.##. ##.##. .....# t#t#t.');
  // The horn rises as the head drops, which brings the two closer by two units on the beat. The
  // hand end of the last limb also subtracts beat to stay with the horn.
  const horn = figure.moved(0, -beat);
  horn.add(limb('12,12.4,.8 4,8.4,.9'), gold);
  horn.add(plate('5,10.4 6.6,6.6 1.4,3.4 1.4,10'), gold);
  horn.add(plate('5,11.4 10,13.4 10,20 7.6,18 5,19'), water);
  horn.grid(7, 14, 'y yy');
  figure.add(limb(`12,17,1 8,16.4,.9 9,${12.4 - beat},.9`), bone);
};

const footnote: Drawing = (figure, beat) => {
  for (const path of ['21,20 26,22 29,27 24,26', '17,22 21,25 22,30.4 18,28', '24,18 29,18 30.4,22 26,21'])
    figure.add(plate(path), bone, { dim: 1 });
  // Height of the covers' outer corners, while the spine keeps to y 11 to 25. Pages, writing and
  // the left ribbon derive from it, so this one value makes the whole book flap.
  const outer = beat ? 10 : 3;
  figure.add(plate(`16,11 30.4,${outer} 30.4,${outer + 13} 16,25`), night, { dim: 1 });
  figure.add(plate(`16,11 1,${outer} 1,${outer + 13} 16,25`), night);
  // Side 1 or -1 mirrors a page about x 16. At rest, with outer at 3, the right page passes
  // through 22,2 and 28.6,3 and the left one through 10,2 and 3.4,3.
  const pages = (side: number) =>
    `16,9 ${16 + side * 6},${outer - 1} ${16 + side * 12.6},${outer} ${16 + side * 12.6},${outer + 10} ${16 + side * 6},${outer + 11} 16,21`;
  figure.add(form(3, pages(1)), bone, { dim: 1 });
  figure.add(form(3, pages(-1)), bone);
  figure.grid(
    5,
    outer + 3,
    'ssss...........ssss ................... sss...........sssss ................... sss.............sss',
  );
  figure.add(ball(15.6, 14, 4.6, 4), white);
  figure.add(ball(14.6, 14, 2.5, 2.7), water);
  figure.grid(14, 13, 'w# ##');
  // The ribbon hangs from the moving cover and also shortens as it drops: five units long from y
  // 15 at rest, three from y 22 on the beat.
  figure.add(limb(`8,${outer + 12},.9 8,${outer + (beat ? 15 : 17)},1`), coal, { dim: 2 });
  figure.add(limb(`12,23,.9 12,${beat ? 29 : 26},1`), coal, { dim: 2 });
};

const ilmara: Drawing = (figure, beat) => {
  figure.add(form(7, `17,18 24,20 29,15 29,8 ${24 - beat},3 14,1.4 6,3 2,8 3,12 6,8 10,7 14,9 16,12`), water);
  figure.add(limb(`19,15,.7 25,14,.7 25,8,.7 18,${4 + beat},.7 9,4.6,.7`), ice, { edge: 'none' });
  figure.grid(1, 9, beat ? 'w..w. .ww.. w.w..' : '.ww.w ww... ..w..');
  figure.add(
    form(5, beat ? '10,30.4 12,25 13,20 19,20 22,25 26,28 25,30.4' : '8,30.4 10,27 13,24 13,20 19,20 21,25 23,30.4'),
    water,
  );
  figure.add(limb('15,22,.6 14,26,.6 16,30,.6'), ice, { edge: 'none' });
  figure.add(form(5, '12,21 12,16 15,14 19,15 20,21 16,23'), teal);
  figure.add(limb('19,16,1.4 23,19,1.2 21,22,1.1'), ice, { dim: 1 });
  const head = figure.moved(0, beat);
  head.add(ball(14.6, 11.6, 3.8, 4), ice);
  // The blank first row pads the grid, so the eyes land on row 11 although the call starts at 10.
  head.grid(11, 10, '....... ##.##. ...... .rr...');
  head.grid(11, 6, 'w..w..w w.www.w wwwwwww');
  const horn = figure.moved(0, -beat);
  horn.add(form(3, '9,19 6,21 2,19 1.6,14 4,15 6,17'), pink);
  horn.grid(2, 14, 'w. ww .w');
  figure.add(limb('13,17,1.4 9,20,1.2 7,18,1.1'), ice);
};

const pyrrhan: Drawing = (figure, beat) => {
  // Every part uses this handle, so the whole figure floats by beat with no fixed ground contact;
  // the flames around the head are what changes shape.
  const body = figure.moved(0, beat);
  body.add(
    glow(1.2, beat ? '10,8 11,3 14,5 16,1.4 19,5 22,3 21,9 16,11' : '10,8 9,4 13,4 15,1.4 18,4 21,1.8 22,8 16,11'),
    flames,
  );
  body.add(limb('21,14,1.7 26,13,1.5 27,8,1.3'), coal, { dim: 1 });
  body.add(limb('20,17,1.7 25,20,1.5 28,18,1.3'), coal, { dim: 1 });
  body.add(limb('11,24,2.4 5,26,2.1 10,28.6,1.9 18,28,1.6'), coal);
  body.add(limb('20,24,2.4 27,26,2.1 22,28.6,1.9 14,28,1.6'), coal);
  body.add(form(6, '10,16 13,12 19,12 22,16 20,24 12,24'), coal);
  body.grid(12, 15, 'o.....o .oo.oo. ...o... ..ooo.. .o...o.');
  // The head comes after the flame crown and covers its lower part, leaving the flames to rise
  // from behind it.
  body.add(ball(15.6, 9.4, 4, 4), coal);
  body.grid(12, 8, 'yy.yy. ...... o...o. .o.o..');
  body.add(limb('11,14,1.7 6,13,1.5 4,9,1.3'), coal);
  body.add(limb('12,17,1.7 7,20,1.5 4,18,1.3'), coal);
  // The held objects follow the arms so that they cover the hands. Each is placed by hand around
  // an arm's end, this one around 4,9, so moving an arm means moving its object.
  body.add(form(3, '1.4,4 8,4 7.6,8 5,9.4 2,8'), iron);
  body.grid(2, 3, '.oyo.', flames);
  body.add(limb('27,10,.7 27,1.8,.7'), iron);
  body.grid(26, 1, 'oo. o..');
  body.add(ball(3.6, 16.6, 2.4, 1.8), hide);
  body.grid(2, 16, 's.s');
  body.add(plate('26,15 30.4,14 30.4,20 26,19'), rust);
  body.grid(24, 17, 'gg');
};

export const floor9: Record<number, Drawing> = {
  73: tidalStatue,
  74: emberChoir,
  75: loamIdol,
  76: hollowHerald,
  77: footnote,
  78: ilmara,
  79: pyrrhan,
};
