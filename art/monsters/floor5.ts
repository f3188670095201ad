/*
 * Draws eight more figures from a beat and exports them by number, in the same call style: shapes
 * and grids go to the figure in sequence, and groups that move together go through a handle from
 * figure.moved. Some drawings interleave such a handle with the figure itself, so a moving part
 * can come before or after a still one in the sequence. Where a small offset is not enough, beat
 * picks between two whole outlines or two sets of positions. No drawing returns a value or keeps
 * state.
 */
import type { Drawing } from './figure.ts';
import {
  ash,
  bark,
  blood,
  bone,
  brass,
  coal,
  fur,
  gold,
  hide,
  ice,
  iron,
  leaf,
  mud,
  olive,
  skin,
  white,
} from './palette.ts';
import { ball, form, limb, plate } from './shapes.ts';

const knockKnock: Drawing = (figure, beat) => {
  figure.add(plate('1.4,1.4 6,2.4 7,12 6,20 7.4,30.6 1.4,30.6'), bark, {
    // Breaks the vertical grain: in columns where x is a multiple of 3, five rows of every seven
    // go up a tone. In column 3, row 8 has remainder 1 and stays; row 9 has 2 and is raised.
    texture: (tone, x, y) => (x % 3 === 0 && y % 7 > 1 ? tone + 1 : tone),
  });
  figure.grid(5, 9, '44 44', bark);
  figure.add(form(4, '19,22 25,22 27,29 22,30.4'), coal);
  figure.add(limb('19,18,1 12,19,.9 7,18,.8'), ash);
  figure.add(limb('19,22,1 12,24,.9 7,23,.8'), ash);
  figure.add(form(7, '16,13 22,11 27,16 26,24 20,26 16,21'), white);
  figure.add(form(4, '21,12 26,14 28.4,22 26,27 22,22'), coal);
  figure.grid(23, 16, 'ww.. .... .ww. .... ..ww');
  // This group moves sideways, and the ternary makes it 3 units between the two poses: the beak
  // tip at x 6 lands on 7 at beat 0 and on 4 at beat 1, against the door. The marks near the door
  // are added only in that second pose.
  const head = figure.moved(beat ? -2 : 1, 0);
  head.add(form(3, '18,9 20,3 27,1.6 25,5 28.6,6 24,11'), blood);
  head.add(ball(19, 10, 4.4, 4.2), white);
  head.add(plate('16,8 16,12 6,11 6,10'), iron);
  head.grid(17, 8, '.##. #yy# .##.');
  if (beat) figure.grid(8, 5, 'o..y ..o. .o..');
};

const barkKnight: Drawing = (figure, beat) => {
  figure.add(limb('14,23,1.8 13,30,1.7'), bark);
  figure.add(limb('20,23,1.8 21,30,1.7'), bark, { dim: 1 });
  figure.add(form(5, '17,10 24,11 29,18 28,25 24,28 19,25'), mud);
  figure.add(limb('20,11,.6 25,17,.6 25,27,.6'), mud, { dim: 3, edge: 'none' });
  figure.grid(22, 15, '11... ..... ..... .11.. ..... ..... ..11.', mud);
  figure.add(form(5, '11,13 16,11 21,14 21,24 14,25 11,20'), hide, {
    texture: (tone, _, y) => (y % 3 === 0 ? tone + 1 : tone),
  });
  figure.add(limb('20,15,1.5 24,18,1.3 23,22,1.2'), bark, { dim: 1 });
  const head = figure.moved(0, beat);
  head.add(limb('14,6,2 10,3.6,1.6 6,4,1.3 4,6,1'), bone);
  head.add(limb('7,4,1.1 4,1.6,.8 2,2,.7'), bone);
  head.add(limb('4,6,.9 1.6,6,.7'), bone);
  head.add(ball(15, 9, 4.8, 4.4), mud);
  head.grid(10, 8, '######. .yy.yy. ######.');
  // Rises while the head sinks: at beat 1 the shield centre goes from 20 to 19 and the head centre
  // from 9 to 10. The arm is in this group, so it travels with the shield.
  const shield = figure.moved(0, -beat);
  shield.add(limb('12,16,1.5 9,19,1.3'), bark);
  // Three balls share this centre and go in from largest to smallest, leaving a rim, a face and a
  // boss. They have to be moved as a set.
  shield.add(ball(7, 20, 6, 6), iron);
  shield.add(ball(7, 20, 4.6, 4.6), fur, { texture: (tone, x) => (x % 3 === 0 ? tone + 1 : tone) });
  shield.add(ball(7, 20, 1.7, 1.7), brass);
};

const organSnail: Drawing = (figure, beat) => {
  figure.add(form(3, '1.4,30.4 2,27 9,26 24,26 29,28 29.4,30.4'), ash);
  figure.add(limb('8,27,2.8 6,22,2.6'), ash);
  figure.add(limb('5,21,.8 3,15,.7'), ash);
  figure.add(limb('8,21,.8 9,15,.7'), ash);
  // The stalks are on figure and do not move. Their tips at y 15 stay inside the eyeballs: these
  // span 11.8 to 15.4 at beat 0 and 12.8 to 16.4 at beat 1. A much larger offset would part them.
  const eyes = figure.moved(0, beat);
  eyes.add(ball(3, 13.6, 1.8, 1.8), white);
  eyes.add(ball(9, 13.6, 1.8, 1.8), white);
  eyes.grid(2, 13, '#.....# #.....#');
  figure.grid(3, 24, '###');
  // Pipes run from tallest at the right to shortest at the left and share a foot at y 27, so top
  // alone sets the height. as const keeps the entries as pairs, which lets x and top be plain
  // numbers.
  for (const [x, top] of [
    [28, 4],
    [24.6, 6],
    [21.2, 8.4],
    [17.8, 11],
    [14.6, 14],
  ] as const) {
    figure.add(plate(`${x - 1.7},${top} ${x + 1.5},${top} ${x + 1.5},27 ${x - 1.7},27`), brass);
    // The pipe centres are fractional, so x is rounded before placing the mark: 24.6 becomes 25
    // and the mark starts at 24.
    figure.grid(Math.round(x) - 1, top + 4, '44 4.', brass);
  }
  figure.add(ball(20, 23, 6.4, 5.4), brass);
  figure.add(limb('16,24,.6 19,20,.6 23,22,.6 22,25,.6 20,24,.6'), brass, { dim: 3, edge: 'none' });
  const puff = beat
    ? [
        [27, 1.8],
        [20, 5],
      ]
    : [
        [24, 2.8],
        [17, 7],
      ];
  // puff is inferred as an array of number arrays, so the type does not promise two entries; the
  // assertions do, and they check nothing at run time. Every entry above must keep both numbers.
  for (const [x, y] of puff) figure.add(ball(x!, y!, 1.6, 1.2), white);
};

const windcoil: Drawing = (figure, beat) => {
  // Depends only on x + y, so diagonal stripes line up across the three coils that share it. Sums
  // of 12 and 13 go up a tone, 14 to 17 do not, and 18 starts the next stripe.
  const bands = (tone: number, x: number, y: number) => ((x + y) % 6 < 2 ? tone + 1 : tone);
  figure.add(limb('9,24,2.4 16,29,2 24,29,1.6 29.6,25,.8'), gold, { texture: bands });
  figure.add(limb('22,21,2.6 13,20,2.4 7,22,2.4 9,25,2.4'), gold, { texture: bands });
  figure.add(limb('13,9,2.8 21,11,2.8 27,15,2.8 24,21,2.7 19,21.6,2.6'), gold, { texture: bands });
  figure.add(limb('9,24,1 12,27,1 17,28.6,.9'), white, { edge: 'none' });
  figure.add(limb('16,11.6,1 21,13,1 24.6,16,1'), white, { edge: 'none' });
  // Both wing outlines start at 17,9, which keeps the root in place while the rest swings.
  figure.add(plate(beat ? '17,9 21,6 29,5 27,8 29,10 24,11 21,13' : '17,9 19,3 27,1.4 25,5 28,7 24,9 23,12'), white);
  const head = figure.moved(0, beat);
  head.add(limb('6,12,.6 5,16,.5 2,17,.5'), white);
  head.add(plate('11,5 15,1.4 15,5 19,4 16,9'), white);
  head.add(form(4, '1.6,11 5,7.6 9,4.4 14,6 15,11 10,13.6 4,14'), gold);
  head.grid(7, 8, '##. b#.');
  head.grid(2, 12, '######');
  const leaves = beat
    ? ([
        [26, 20],
        [20, 25],
        [28, 29],
      ] as const)
    : ([
        [28, 21],
        [22, 24],
        [25, 30],
      ] as const);
  for (const [x, y] of leaves) figure.grid(x, y, '12 23', leaf);
};

const towelBrawler: Drawing = (figure, beat) => {
  // Created first but used again after the torso and head: the arm holding the brush is added late
  // yet needs this same offset to stay on the handle.
  const brush = figure.moved(0, -beat);
  brush.add(limb('22,23,1 26,9,1'), hide);
  brush.add(limb('23,4.4,1.9 30,6.4,1.9'), hide);
  brush.grid(21, 7, '11...... .11111.. .222.111 ......22', white);
  figure.add(ball(10, 29, 2.8, 1.9), skin);
  figure.add(ball(18, 29, 2.8, 1.9), skin, { dim: 1 });
  figure.add(form(7, '5,20 7,14 13,12 21,14 24,20 21,26 8,26'), skin);
  figure.add(plate('5,21 23,21 22,28 18,27 15,29 7,28'), white);
  figure.add(limb('17,22,.6 16,28,.6'), white, { dim: 2, edge: 'none' });
  const head = figure.moved(0, beat);
  head.add(ball(12, 8.4, 5.4, 5.4), skin);
  head.grid(8, 6, '###.### .#w.#w.');
  head.add(form(6, '5.6,9 8,11.4 15,11.4 18,8.6 19,15 16,20 12,24 7,20 5,15'), blood);
  head.add(ball(10, 10.4, 1.8, 1.5), skin);
  head.grid(10, 14, '.44', blood);
  brush.add(limb('21,17,2.6 26,19,2.2 24,15,2'), skin, { dim: 1 });
  // Only the hand end takes beat, rising from 24 to 23; the shoulder and elbow are fixed, so the
  // forearm shortens instead of the arm moving.
  figure.add(limb(`6,16,2.4 2.8,20,2.1 4,${24 - beat},2.1`), skin);
  figure.grid(beat ? 27 : 25, 11, 'b..b');
};

const suds: Drawing = (figure, beat) => {
  // size serves as both radii, and the highlight is placed from it, up and to the left. For 24, 25
  // and size 5, the halves 21.5 and 22.5 round up to 22 and 23, and one row less gives 22,22. The
  // dim handed on is one below the argument, so leaving it out passes -1.
  const bubble = (x: number, y: number, size: number, dim = 0) => {
    figure.add(ball(x, y, size, size), ice, { dim: dim - 1 });
    figure.grid(Math.round(x - size / 2), Math.round(y - size / 2) - 1, 'ww w.');
  };
  bubble(24, 25, 5, 1);
  bubble(27, 28, 2.4);
  bubble(21, 18, 4.4, 1);
  bubble(7, 26, 4.4);
  bubble(10, 18 + beat, 4);
  bubble(16, 25, 5.6);
  bubble(15.6, 16 + beat, 5);
  bubble(3, 28.6, 1.6);
  figure.grid(11, 23, '##....## ##....## ........ ..####..');
  const duck = figure.moved(0, beat);
  duck.add(form(4, '12,11 12,8 16,8.6 20,6 21,9 19,12 14,12.4'), gold);
  duck.add(ball(13.4, 6, 3.2, 3), gold);
  duck.grid(8, 6, '.oo ooo');
  duck.grid(12, 5, '#');
  // Exactly one of the two is added, so the loose bubble seems to jump up from y 13 to 10 and the
  // count stays the same.
  if (!beat) bubble(26, 13, 1.7);
  else bubble(25, 10, 1.7);
};

const saunaWraith: Drawing = (figure, beat) => {
  // The outlines share their first five points and the last one, and both have twelve, so the body
  // holds while the tail sweeps.
  figure.add(
    form(
      7,
      beat
        ? '7,15 10,9 18,8 23,13 23,20 20,25 24,28 29,27 25,30.4 18,29 12,25 8,21'
        : '7,15 10,9 18,8 23,13 23,20 19,25 21,29 26,30 20,30.6 14,28 11,25 8,21',
    ),
    white,
  );
  const head = figure.moved(0, beat);
  head.add(limb('20,17,2 25,19,1.6 27,16,1.5'), white, { dim: 1 });
  head.grid(9, 12, '###..### ###..### .##..##. ........ ...##... ..####.. ...##...');
  head.add(form(4, '7,9.6 10,5 15,1.4 18,3 21,9'), olive);
  head.add(limb('5,10,1.3 14,9,1.5 24,9.6,1.3'), olive, { dim: 1 });
  head.grid(13, 6, 'o.o .o.');
  const ladle = figure.moved(0, -beat);
  ladle.add(limb('10,21,.8 3,12,.8'), hide);
  ladle.add(form(3, '1.4,8 6,7 7,11 4,13 1.4,12'), hide);
  ladle.grid(2, 8, 'bbb');
  ladle.add(limb('12,19,2 9,21,1.7 7,18,1.5'), white);
};

const bathmasterBrunn: Drawing = (figure, beat) => {
  // This handle is used on both sides of the still parts: the second arm goes in after the hands
  // on figure, and the tub after that. The torso ends at y 21, where the tub begins, and at beat 1
  // it reaches 22, so the tub must stay later in the sequence to hide the lower edge.
  const top = figure.moved(0, beat);
  top.add(limb('27,22,.9 27,7,.9'), hide);
  top.add(form(3, '23.6,8 25,4 27,2.6 29,4 30.4,8'), blood);
  top.add(form(7, '6,21 7,14 15,11 24,14 26,21'), skin);
  top.add(limb('23,15,2.6 27,17,2.2 27,13,2.2'), skin, { dim: 1 });
  top.add(ball(15, 9.6, 5.4, 5), skin);
  top.grid(11, 8, '###.### .#w.#w.');
  top.add(form(5, '9,10.6 12,12 18,12 21,10 21,15 18,18 12,18 9,15'), coal);
  top.add(limb('12,16,1.5 11,20,1.4'), coal);
  top.add(limb('18,16,1.5 19,20,1.4'), coal);
  top.grid(10, 19, 'yyy.....yyy');
  top.add(ball(13, 11.4, 1.8, 1.4), skin);
  top.add(plate('9,7 8.6,2 11,4 12.6,1.4 15,4 17.6,1.4 19,4 21.6,2 21,7'), gold);
  top.grid(12, 5, 'b..r..b');
  figure.add(ball(10, 20, 2.8, 2.4), skin);
  figure.add(ball(20, 20, 2.8, 2.4), skin, { dim: 1 });
  top.add(limb('8,15,2.6 4,18,2.2 4,21,2'), skin);
  figure.add(plate('1.4,21 30.6,21 27.6,30.6 4.4,30.6'), hide, {
    texture: (tone, x) => (x % 5 === 0 ? tone + 1 : tone),
  });
  figure.add(limb('2,23.4,.8 16,24,.8 30,23.4,.8'), iron, { edge: 'none' });
  figure.add(limb('4,28,.8 16,28.6,.8 28,28,.8'), iron, { edge: 'none' });
  figure.grid(beat ? 13 : 12, 19, '.gw. gwwg');
};

/**
 * Keys carry on from floor4 in both runs, 17 to 20 after 16 and 49 to 52 after 48, with no number
 * shared.
 */
export const floor5: Record<number, Drawing> = {
  17: knockKnock,
  18: barkKnight,
  19: organSnail,
  20: windcoil,
  49: towelBrawler,
  50: suds,
  51: saunaWraith,
  52: bathmasterBrunn,
};
