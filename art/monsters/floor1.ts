/*
 * Paints eight monsters by laying parts on a Figure from back to front, so the order of the calls
 * is the depth of the picture. A figure made with moved writes to the same bitmap and differs just
 * in its offset, so calls on it can be mixed with calls on the one it came from. Parts that follow
 * beat shift in the second frame while the rest stand still, which makes the idle loop. The table
 * at the end ties monster numbers to the drawings.
 */
import type { Drawing } from './figure.ts';
import {
  ash,
  bark,
  blood,
  coal,
  ember,
  flames,
  gold,
  hide,
  lava,
  leaf,
  moss,
  mud,
  pink,
  rust,
  sand,
  straw,
  swamp,
  teal,
  white,
} from './palette.ts';
import { legs, stripes } from './parts.ts';
import { ball, form, glow, limb, plate } from './shapes.ts';

/**
 * The mound sinks without leaving the ground: its upper points add beat, as the eyes do through
 * top, while its foot keeps its height. The point at x 14 goes from 13 to 14.
 */
const mudlump: Drawing = (figure, beat) => {
  const top = figure.moved(0, beat);
  top.add(limb('18,17,.8 20,9,.8 22,2,.6'), leaf);
  top.add(limb('20,8,1.7 21,4.5,1.7'), bark);
  figure.add(limb('2,29,1.6 15,29,1.8 29,29,1.6'), mud);
  // The sprout is already laid, so the mound covers its root. The base is the same mud, and an
  // edge line would cut the two apart.
  figure.add(form(7, `3,30 4,24 8,${17 + beat} 14,${13 + beat} 21,${15 + beat} 26,${21 + beat} 28,30`), mud, {
    edge: 'none',
  });
  figure.add(limb(`24,20,1.6 26,${25 + beat},1.9`), mud, { edge: 'shadow' });
  top.add(ball(9, 20, 2.7, 2.7), gold);
  top.add(ball(16, 20, 2.7, 2.7), gold);
  top.grid(8, 19, '##.....## ##.....##');
  top.grid(9, 24, '#......# .######.');
};

const pinchpenny: Drawing = (figure, beat) => {
  // Inside this drawing the list hides the imported legs helper, so that function can't be called
  // here.
  const legs = [
    '13,25,1.2 11,28,1.1 12.6,30,.8',
    '17,26,1.2 16,28.6,1.1 17.4,30,.8',
    '24,26,1.2 26,28.6,1.1 24,30,.8',
    '27,24,1.2 29.6,27,1.1 28,30,.8',
  ];
  for (const leg of legs) figure.add(limb(leg), teal, { dim: 1 });
  figure.add(form(5, '10,21 13,17 19,15 26,16.6 29.4,21 25,26.4 14,26.4'), teal);
  figure.add(limb('13,24,.7 20,25.4,.8 26,24,.7'), sand, { edge: 'none' });
  figure.add(limb('27,19,1.1 29,16,1'), teal);
  figure.grid(27, 11, '1...2 12.22 12222 .223.', teal);
  figure.add(limb('17,16,.9 17,12,.8'), teal);
  figure.add(limb('22.6,16,.9 23,11,.8'), teal);
  figure.add(ball(17, 10, 2.5, 2.5), white);
  figure.add(ball(23, 9, 2.5, 2.5), white);
  // The pupils are staggered because the eyes are: the left pair fills rows 9 and 10, the right
  // pair rows 8 and 9.
  figure.grid(16, 8, '.....##. ##...##. ##......');
  figure.grid(15, 20, '#.....# .#####.');
  // Nothing but the claw moves here, and it goes up. Its arm starts at 13,23, inside the body, so
  // the lift opens no gap.
  const claw = figure.moved(0, -beat);
  claw.add(limb('13,23,1.8 7,25,1.8 6,19,1.9'), teal);
  claw.add(form(4, '6,20 1.6,16 1.4,9 4,5 4.4,11 7,14 10,11 10,5 13,10 12,17'), teal);
  claw.add(ball(7.4, 6, 3.6, 3.6), lava);
  claw.grid(6, 4, '141 .4. .4. 444', lava);
};

const pepperSnake: Drawing = (figure, beat) => {
  figure.add(limb('28,21,.8 29.4,25,1.4 25,28,2.2'), blood);
  figure.add(limb('26,27.8,2.4 16,28.6,2.7 7,27,2.6 9,23.6,2.4 17,23,2.8 23,21,3'), blood);
  figure.add(limb('23,22,3.1 23.5,16,3 17,14,2.9 12,11,2.9 13,6,3'), blood);
  figure.add(limb('20.6,20.6,1 20.6,17.8,1.1 14.6,15.9,1 10.2,12,1'), gold, { edge: 'none', dim: 1 });
  const head = figure.moved(0, beat);
  head.add(limb('15,4,1 18,2.4,.9 20,3,.8'), leaf);
  head.add(form(5, '2,8 6,5 12,3 17,5 17,9 12,11.5 5,11.5'), blood);
  head.add(limb('13,3.6,1.3 16,4.6,1.2'), leaf);
  head.grid(7, 5, 'yy. #yy');
  head.grid(2, 9, '44444444', blood);
  head.grid(1, 10, beat ? '..r .r. r.r' : '..r .rr r..');
};

const oldBogjaw: Drawing = (figure, beat) => {
  figure.add(limb('23,24,3.4 28,26,2.2 30,21,1'), swamp);
  legs(figure, swamp, 25, 2, { far: [18, 26], near: [15, 23] });
  // The texture darkens one point in twelve, such as 16,21, where x divides by 4 and y by 3. It
  // must be laid after the legs to cover their tops.
  figure.add(form(5, '11,22 14,18 20,17 27,19 28.6,23 25,27 13,27'), swamp, {
    texture: (tone, x, y) => (x % 4 === 0 && y % 3 === 0 ? tone + 1 : tone),
  });
  figure.add(limb('23,18,.8 23,13,.7 25,9,.6'), bark);
  figure.add(ball(26, 7, 3.4, 2.2), leaf);
  figure.add(ball(21, 11, 2.4, 1.6), leaf);
  figure.add(ball(20, 17.6, 3.4, 1.3), moss, { edge: 'shadow' });
  figure.add(ball(27, 20, 2.2, 1.2), moss, { edge: 'shadow' });
  figure.add(form(3, '1.4,25.4 7,23 15,21 15,27 7,28'), swamp);
  figure.add(limb('6,24.6,.9 13,23,.9'), blood, { edge: 'none' });
  figure.grid(3, 22, 't..t..t .t..t..');
  figure.add(limb('3,29,1 7.4,13,1'), hide);
  figure.add(plate('6,13 9,13 10,7 7,5 6,8'), hide);
  // This is the upper half of the mouth. The lower half and its teeth stay on figure, so the mouth
  // closes by one point in the second frame.
  const jaw = figure.moved(0, beat);
  jaw.add(form(4, '1.4,6 5,5 10,9 15,12 18,17 15,22 11,18 6,13 2,10'), swamp);
  jaw.add(ball(13.6, 11, 2.5, 2.5), swamp);
  jaw.grid(12, 10, 'yyy #yy');
  jaw.grid(3, 6, '4', swamp);
  jaw.grid(2, 11, 't....... ..t..... ....t... ......t. .......t');
};

const cinderwhisker: Drawing = (figure, beat) => {
  figure.add(limb('20,27,1.6 27,28,1.2 28,20,.9 25,15,.8'), pink);
  figure.add(glow(1.2, `22,14 25,${8 - beat} 29,14 25,17`), flames);
  figure.add(ball(17, 23, 6, 6.6), ash);
  figure.add(ball(14, 24, 3.4, 4.6), ash, { edge: 'none', dim: -1 });
  figure.add(limb('19,28,2 14,29.4,1.4'), pink);
  const head = figure.moved(0, beat);
  head.add(ball(20, 7.4, 4.6, 4.8), ash);
  head.add(ball(20, 7.8, 2.8, 3), pink);
  head.add(form(5, '4,15 8,11 13,8.6 19,10 20,15 15,18.6 8,17.6'), ash);
  // The near ear comes after the head and lies on it; the far one came before and is partly
  // covered.
  head.add(ball(11.6, 6.6, 4.4, 4.6), ash);
  head.add(ball(11.2, 7, 2.7, 2.8), pink);
  head.grid(3, 14, 'pp pp');
  head.grid(9, 12, '#w ##');
  head.grid(5, 17, '###');
  head.grid(
    1,
    15,
    beat
      ? '.......o... ...oo...oo. .oo..o....o o...o...... ...o.......'
      : '.......oo.. .ooo.....oo o....o..... ....o...... ...o.......',
  );
  // Added to figure after the head, so the paw stays in front and keeps still while the head
  // sinks.
  figure.add(limb('14,20,1.4 10,21.6,1.2'), ash);
  figure.grid(7, 21, 'pp pp');
};

const leggyBirdy: Drawing = (figure, beat) => {
  figure.add(limb('18,15,2.4 21,20,1.6 18,25,1.4 19,29.4,1.1 16,29.8,1'), ember, { dim: 1 });
  figure.add(limb('13,15,2.6 15,20,1.8 11,25,1.6 12,29.4,1.1 8,29.8,1'), ember);
  const body = figure.moved(0, beat);
  body.add(limb('16,5,.9 15,1.6,.8'), coal);
  body.add(limb('17,5,.9 18.6,1.8,.8'), coal);
  body.add(limb('18,6,.9 22,3,.8'), coal);
  body.add(ball(16, 10, 6.6, 6), ash);
  body.add(form(3, '16,9 22,8 26,12 20,13.6'), ash);
  body.add(plate('10,8.5 10,12.5 5,11'), gold);
  body.grid(11, 7, 'www w#w www');
};

const singedScarecrow: Drawing = (figure, beat) => {
  figure.add(limb('16,30,1.2 16,14,1.2'), bark);
  figure.add(limb('3,17,1 29,17,1'), bark);
  figure.grid(1, 15, '.1.1 1111 .222 1.2.', straw);
  figure.grid(27, 15, '1.1. 2222 333. .2.3', straw);
  figure.add(plate('5,15 27,15 27,20 21,20 22,27 19,25 17,28 15,25 12,28 11,20 5,20'), rust);
  figure.grid(13, 21, 'yyy y.y yyy');
  const head = figure.moved(0, beat);
  head.add(ball(15.6, 10.4, 5, 5), hide);
  // The row of dots paints nothing but still counts as a row. It keeps the mouth at 12, four rows
  // below the start at 8.
  head.grid(11, 8, '#.#..#.# .#....#. #.#..#.# ........ ##.#.### .#####..');
  head.add(limb('6,7,1.1 16,6,1.3 26,7.4,1.1'), straw);
  head.add(form(3, '11,6 13,1.4 18,1.4 21,6'), straw);
  head.add(
    glow(
      1,
      beat ? '18,8 20,4 22,6 24,1 26,5 28,3 29.6,7 29,10 23,9.6' : '18,8 20,5 23,3 24,6 27,.8 28,5 29.6,5 29,10 23,9.6',
    ),
    flames,
  );
};

const sootgut: Drawing = (figure, beat) => {
  figure.add(limb('13,26,2.6 12,29.4,1.8'), ash);
  figure.add(limb('21,26,2.6 22,29.4,1.8'), ash, { dim: 1 });
  const top = figure.moved(0, beat);
  top.add(limb('4,16,1.5 29,4,1.5'), white);
  // Thickness and end points repeat those of the white limb above. Change both together, and keep
  // both on top, or the stripes leave the staff.
  stripes(top, blood, 1.5, [4, 16], [29, 4]);
  figure.add(form(9, `6,21 9,${15 + beat} 14,${11 + beat} 20,${11 + beat} 25,${15 + beat} 28,22 24,28 10,28`), ash);
  figure.add(form(5, '19,11 22,12 27,17 28.4,22 25,25 21,18'), blood);
  figure.add(form(5, '13,11 11,13 8,17 7,22 10,24 12,18'), blood);
  figure.grid(14, 23, '#.# .#.');
  top.add(ball(15, 8, 4, 4.4), ash);
  top.add(ball(19, 8, 1.3, 1.7), ash);
  top.grid(11, 6, '.##.##. ..y..y. ....... .#####. .t...t.');
  top.add(limb('8,16,2.3 3.6,19,2 4.6,15,2.1'), ash);
};

/**
 * These numbers must not recur in another floor's table: the tables are spread into one record,
 * where a later entry silently replaces an earlier one.
 */
export const floor1: Record<number, Drawing> = {
  1: mudlump,
  2: pinchpenny,
  3: pepperSnake,
  4: oldBogjaw,
  33: cinderwhisker,
  34: leggyBirdy,
  35: singedScarecrow,
  36: sootgut,
};
