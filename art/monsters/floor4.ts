/*
 * Draws eight monsters as functions of a figure and a beat, and exports them in one record keyed
 * by number. A drawing issues a fixed run of add and grid calls and returns nothing; no call names
 * a depth, so sequence is the only ordering the parts have. Larger y is lower: feet end near 29.6
 * while heads sit at small y. Motion comes from beat alone, either typed into single coordinates
 * or applied to a group through figure.moved. Nothing is kept between calls, so the same beat
 * repeats the same calls.
 */
import type { Drawing } from './figure.ts';
import {
  bark,
  blood,
  bone,
  fur,
  hide,
  ice,
  iron,
  leaf,
  night,
  pink,
  rust,
  steel,
  stone,
  swamp,
  violet,
  white,
} from './palette.ts';
import { legs } from './parts.ts';
import { ball, form, limb, plate } from './shapes.ts';

const seamstressSpider: Drawing = (figure, beat) => {
  figure.add(limb('19,19,1.2 26,7,1.1 29.6,18,1 29.6,29.6,.7'), violet, { dim: 1 });
  figure.add(limb('19,21,1.2 24,17,1.1 26,24,1 25,29.6,.7'), violet, { dim: 1 });
  // The body and its pattern subtract beat by hand, and the hands group below uses moved(0,
  // -beat), so they rise together: at beat 1 the ball centre goes from 14 to 13. Changing one of
  // these offsets alone would slide the pattern or the hands off the body.
  figure.add(ball(19, 14 - beat, 7, 6.6), violet);
  figure.grid(17, 10 - beat, 'wwwww .www. ..w.. .www. wwwww');
  figure.add(limb('15,22,1.2 20,19,1.1 21,25,1 19,29.6,.7'), violet);
  figure.add(limb('12,23,1.2 15,23,1.1 15,26,1 13,29.6,.7'), violet);
  figure.add(limb('9,23,1.2 5,22,1.1 4,26,1 6,29.6,.7'), violet);
  // Only what is added through this handle takes the offset. The head ball and its face further
  // down go to figure, so they hold still while the hands lift.
  const hands = figure.moved(0, -beat);
  hands.add(limb('9,20,1.2 3,18,1.1 4,11,.9'), violet);
  hands.add(limb('12,19,1.2 9,13,1 9,9,.9'), violet);
  hands.add(limb('2,14,.6 7,4,.6'), steel);
  hands.grid(6, 2, '.11 1.1 11.', steel);
  hands.grid(9, 2, 'rrr.... ...rr.. .....r. .....r. ....r..');
  figure.add(ball(10.6, 21, 4.6, 4.2), violet);
  figure.grid(7, 19, 'ww.ww #w.#w ..... .t.t.');
};

const trufflesnout: Drawing = (figure, beat) => {
  // legs is not given beat, so the stance stays the same while the back ridge and head move above
  // it.
  legs(figure, fur, 22, 2, { far: [15, 26], near: [12, 23] });
  // Only the peaks carry beat; the valleys between them are fixed. The peak at x 14 goes from y 3
  // to 4 at beat 1 while its neighbour at x 16 stays at 8, so the ridge gets flatter instead of
  // sliding down.
  figure.add(
    plate(
      `8,12 10,${5 + beat} 12,9 14,${3 + beat} 16,8 18,${3 + beat} 20,8 22,${4 + beat} 23,9 26,${7 + beat} 26,12 30,11 28,17`,
    ),
    bark,
  );
  figure.add(form(7, '7,17 10,11 17,8 25,11 28.6,17 26,24 12,25'), fur);
  figure.add(limb('28,15,.8 30,17,.7 29,19,.6'), fur);
  const head = figure.moved(0, beat);
  head.add(plate('13,13 17,8 17,15'), fur);
  head.add(form(5, '3,19 6,15 11,12 16,15 16,21 11,25 5,24'), fur);
  head.add(ball(3.4, 21.4, 2, 2.8), pink);
  head.grid(3, 20, '# . #');
  head.add(limb('8,24,1.4 4,25.6,1.2 3,20,.6'), bone);
  head.add(limb('11,24,1.4 8,25,1.2 7.6,19.6,.6'), bone);
  head.grid(9, 16, '##. y#.');
  head.add(limb('5,17,.9 5,14.6,.9'), bone);
  head.add(form(3, '1.4,14 2.4,10.4 5,9.4 8,10.6 9,14 5,13.6'), blood);
  head.grid(3, 11, 'w.. ..w');
};

const puffballPiper: Drawing = (figure, beat) => {
  figure.add(limb('14,24,1 13,29.8,1 10.6,29.8,.9'), bone, { dim: 1 });
  figure.add(limb('20,24,1 20,29.8,1 17.6,29.8,.9'), bone, { dim: 1 });
  const body = figure.moved(0, beat);
  body.add(ball(17, 16, 9, 8.6), white);
  body.add(ball(10, 18.4, 2.8, 2.6), white, { edge: 'shadow' });
  body.add(ball(19, 19, 3.2, 3), white, { edge: 'shadow' });
  body.grid(9, 18, 'p.........p pp.......pp');
  body.grid(10, 13, '#....# .#..#. #....#');
  body.add(limb('13,20,.9 8,22,1 5,26,1.4 2.6,23,2'), hide);
  body.grid(8, 21, '#..');
  body.add(limb('21,22,1.1 15,24,1 10,23.4,1'), bone);
  // One test of beat picks the height and another the pattern, and the two must agree. The second
  // pattern ends in a blank row to keep three rows: at beat 0 it starts at y 3 and marks rows 3
  // and 4, at beat 1 the other starts at y 1 and marks rows 1 to 3.
  figure.grid(
    8,
    beat ? 1 : 3,
    beat ? 'y.....y...y. ....y....... .........y..' : '...y......y. y......y.... ............',
  );
};

const tanglefather: Drawing = (figure, beat) => {
  const roots = [
    '8,23,2 4,25,1.4 1.6,29.8,.9',
    '10,25,2 7,28,1.3 6,29.8,1',
    '13,26,1.8 12,29.8,1.2',
    '17,26,1.8 18,29.8,1.2',
    '21,25,2 23,28,1.3 24,29.8,1',
    '23,23,2 28,25,1.4 29.6,29.8,.9',
  ];
  for (const root of roots) figure.add(limb(root), bark);
  // This arm adds beat while the one after the face subtracts it, so the two swing opposite ways:
  // at beat 1 this tip goes from y 7 to 8 and the other from 9 to 8. The leaf grids at the end
  // repeat the signs to stay with their arms.
  figure.add(limb(`23,14,2 28,${13 + beat},1.5 29,${7 + beat},1`), bark, { dim: 1 });
  figure.add(limb(`28,${12 + beat},.9 30,${10 + beat},.7`), bark, { dim: 1 });
  figure.add(plate('7,12 6,4 9,7 11,1.6 14,6 17,2.4 19,7 23,2 24,8 26,6 25,13 24,26 8,26'), bark, {
    // Raises the tone in columns where x is a multiple of 4, with breaks along y. In column 8,
    // rows 1 to 3 give remainders 0, 1 and 2 and keep their tone; rows 4 to 9 give 3 to 8 and go
    // up by one.
    texture: (tone, x, y) => (x % 4 === 0 && (y + x) % 9 > 2 ? tone + 1 : tone),
  });
  figure.add(form(3, '9,23 8,13 12,9 19,9 23,13 22,23 16,25'), bark, { dim: 2 });
  const face = figure.moved(0, beat);
  face.grid(10, 12, 'yy......yy oyyy..yyyo .oyy..yyo. ..oo..oo..');
  face.grid(10, 19, 'y.y....y.y yyyyyyyyyy .oyoooyoo.');
  figure.add(limb(`8,15,2 3,${16 - beat},1.5 2.4,${9 - beat},1`), bark);
  figure.add(limb(`3,${13 - beat},.9 6,${10 - beat},.7`), bark);
  figure.grid(1, 5 - beat, '.12 122 .23', leaf);
  figure.grid(27, 3 + beat, '12. 122 .23', leaf);
};

const rustJelly: Drawing = (figure, beat) => {
  for (const [i, x] of [8, 12, 16, 20, 24].entries()) {
    // Neighbouring strands bend opposite ways, and a beat change of one flips them. At beat 0 the
    // strand at x 8 has i 0 and sway -1, so it runs 8, 7, 9; the next has sway 1 and runs 12, 13,
    // 11. Odd strands also end 3 lower, at 28 instead of 25. The tops stay at y 15, inside the
    // bell's outline.
    const sway = (i + beat) % 2 ? 1 : -1;
    figure.add(limb(`${x},15,.8 ${x + sway},21,.7 ${x - sway},${25 + (i % 2) * 3},.7`), iron, {
      texture: (tone, _, y) => (y % 3 === 0 ? tone + 2 : tone),
    });
  }
  const bell = figure.moved(0, beat);
  bell.add(form(7, '4,15 5,8 10,3 16,1.6 22,3 27,8 28,15 22,17 10,17'), rust);
  bell.add(limb('4.6,15,1.4 16,16.6,1.5 27.4,15,1.4'), rust, { dim: 1 });
  bell.add(limb('16,2,.8 16.4,7,.8 16,14,.8'), rust, { edge: 'shadow' });
  bell.grid(6, 14, '1...1....1....1...1', rust);
  bell.grid(8, 9, 'bbb.....bbb bwb.....bwb bbb.....bbb');
};

const anvilTortoise: Drawing = (figure, beat) => {
  figure.add(limb('27,24,1.2 30,26,.7'), swamp);
  figure.add(limb('14,24,2.4 13,29,2'), swamp, { dim: 1 });
  figure.add(limb('24,24,2.4 24,29,2'), swamp, { dim: 1 });
  figure.add(limb('10,23,3 6,23,2.4'), swamp);
  // The head and the face grid below add beat separately, so both offsets must change together or
  // the eyes leave the head.
  figure.add(ball(5.6, 21.4 + beat, 4.2, 3.8), swamp);
  figure.grid(3, 20 + beat, '##.. w#.. .... ##..');
  figure.add(form(5, '9,25 12,20 24,20 29,25 26,27.6 11,27.6'), swamp);
  figure.add(limb('11,26,2.4 10,29.2,2'), swamp);
  figure.add(limb('21,26,2.4 21,29.2,2'), swamp);
  figure.add(plate('13,17 24,17 26,22 11,22'), stone, { dim: 1 });
  figure.add(plate('1.4,8 8,7 29.4,7 29.4,13 25,14 24,18 14,18 12,14 6,12'), stone);
  figure.add(limb('9,8,.6 28,8,.6'), white, { edge: 'none' });
  if (beat) figure.grid(15, 2, 'y...o..y ..y..o.. .o..y..o');
};

const nailpike: Drawing = (figure, beat) => {
  // The whole fish goes through this handle and rises with beat. The water marks and ice at the
  // end use figure, so they stay level and only the marks' pattern switches.
  const fish = figure.moved(0, -beat);
  fish.grid(12, 3, '11.......... .2...11..... .2....2..11. .22...2...2. ..2...2...2. ..2...2..2..', steel);
  fish.grid(24, 6, '.11 .2. 2..', steel);
  fish.add(limb('27,20,1.2 27,25,.9'), iron);
  fish.grid(24, 24, '.11.... 1222222 1.2.2.2 1.2.2.2 1.2.2.. ..2....', iron);
  fish.add(limb('4,17,2 9,13,3.6 16,10,4 23,12,3.4 27,19,1.7'), steel);
  fish.add(limb('8,17,.9 16,13.4,1.2 23,16,.9'), white, { edge: 'none' });
  fish.add(plate('15,13 20,15 16,19'), iron);
  fish.add(form(3, '1.4,15 5,11 10,9 13,13 9,16 4,17'), steel);
  fish.add(limb('2,20,1.2 7,19.6,1.5 12,16.4,1.2'), steel);
  fish.grid(2, 16, '..t.t.t t.t.t..');
  fish.grid(7, 11, 'yy #y');
  figure.grid(4, 26, beat ? 'b...b.. .b.b.b.' : '..b...b b.b..b.');
  figure.add(limb('6,29.6,.8 15,29,.9 22,29.8,.8'), ice);
};

const auntieAnchor: Drawing = (figure, beat) => {
  const arm = (path: string, dim: number) => figure.add(limb(path), night, { dim });
  // Both helpers draw straight on figure, so the head's offset never reaches them and callers put
  // beat in the coordinates themselves.
  const anchor = (x: number, y: number) =>
    figure.grid(x, y, '..222.. ..2.2.. ..222.. ...2... ...2... 1..2..1 22.2.22 .22222. ..222..', rust);
  arm('20,20,2.4 26,22,1.8 29.4,27,1', 1);
  arm('19,22,2.4 23,26,1.8 24,29.6,1.1', 1);
  arm('17,22,2.2 17,27,1.8 19,29.6,1.1', 1);
  arm(`21,19,2.4 27,18,1.8 27,${12 + beat},1.1`, 1);
  // Only the upper points take beat; the lower edge, where the arms attach, is fixed. Arms with
  // dim 1 are added before this body and those with dim 0 after it.
  figure.add(form(8, `8,13 8,${7 + beat} 12,${3 + beat} 18,${3 + beat} 23,${7 + beat} 23,14 21,21 10,21`), night);
  arm('14,21,2.2 13,27,1.8 10,29.6,1.1', 0);
  arm('12,21,2.4 8,26,1.8 5,29.6,1.1', 0);
  arm('10,20,2.4 5,22,1.8 1.8,27,1', 0);
  arm(`10,19,2.4 4,18,1.8 4,${12 - beat},1.1`, 0);
  const head = figure.moved(0, beat);
  head.grid(10, 12, '.yy...yy. yyyy.yyyy y##y.y##y .yy...yy. ......... ..#####..');
  head.add(form(4, '8.6,9 10,4 14,1.6 19,3 22,9 15,8'), blood, {
    texture: (tone, x, y) => ((x + y) % 3 === 0 ? tone + 1 : tone),
  });
  head.add(limb('9,9.4,1.2 15,8.6,1.3 21.6,9.4,1.2'), white, { dim: 1 });
  // Each anchor must match its raised arm's sign of beat. The pattern is 7 wide and 9 high, so at
  // beat 0 this one covers x 1 to 7 and y 4 to 12, and the arm ends at 4,12, the middle of its
  // last row. At beat 1 both go up by one, while the right anchor and arm go down.
  anchor(1, 4 - beat);
  anchor(24, 4 + beat);
};

/**
 * The one export; the drawings are reachable only through these keys. A number that is not a key
 * yields undefined at run time.
 */
export const floor4: Record<number, Drawing> = {
  13: seamstressSpider,
  14: trufflesnout,
  15: puffballPiper,
  16: tanglefather,
  45: rustJelly,
  46: anvilTortoise,
  47: nailpike,
  48: auntieAnchor,
};
