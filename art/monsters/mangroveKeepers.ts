/*
 * Draws four large monsters, each in two idle frames picked by beat. A drawing usually splits into
 * figures moved by different amounts: legs stay on the ground, the trunk sinks one point in frame
 * 1 and a head sinks two, which reads as breathing. Since all of them paint into one picture, the
 * order of the add and grid calls sets what lies in front. Where a part joins a still figure to a
 * moving one, its ends must follow their own side.
 */
import type { Drawing } from './figure.ts';
import {
  bark,
  bone,
  brass,
  coal,
  ember,
  flames,
  gold,
  hide,
  ice,
  iron,
  lava,
  leaf,
  moss,
  pink,
  rust,
  sparks,
  steel,
  stone,
  straw,
  toxic,
  water,
  white,
} from './palette.ts';
import { ball, form, glow, limb, plate } from './shapes.ts';

const murgh: Drawing = (figure, beat) => {
  // The two far legs come first with dim 1, so the near pair, shifted seven points to the left,
  // overlaps them.
  for (const [x, dim] of [
    [30, 1],
    [55, 1],
    [23, 0],
    [48, 0],
  ] as const) {
    figure.add(limb(`${x},46,5.4 ${x},54,5 ${x - 0.5},58,5`), coal, { dim });
    figure.grid(x - 5, 60, '22.22.22', stone);
  }
  const body = figure.moved(0, beat);
  body.add(limb('58,26,1.6 61,31,1.4 60,36,1.2'), coal);
  body.add(form(16, '18,34 20,22 30,15 44,14 56,19 61,30 60,42 52,51 36,53 22,50'), coal);
  // These hang from a fixed upper end and grow two points in frame 1: the last one ends at 55 at
  // rest and at 57 on the beat. The upper ends lie well inside the body, so its own sinking opens
  // no gap.
  for (const [x, y, long] of [
    [30, 50, 5],
    [37, 52, 4],
    [43, 51, 6],
  ] as const)
    figure.add(limb(`${x},${y - 3},2 ${x},${y + (beat ? long : long - 2)},1.5`), coal, { edge: 'shadow' });
  for (const [x, y, wide] of [
    [34, 17, 6],
    [46, 16, 5.4],
    [55, 21, 4],
  ] as const) {
    body.add(ball(x, y, wide, 2), leaf);
    body.grid(x - 2, y - 6, '..1.. 1.1.1 21212 .232.', pink);
    body.grid(x, y - 3, 'y');
  }
  body.add(limb('22,13,3 29,20,3.4 30,34,3.6 26,47,3.2 20,52,2.6'), stone, {
    // Sparse specks, one point in seventeen along a row: x 25, y 15 gives 125 + 45 = 170, which is
    // 17 times 10.
    texture: (tone, x, y) => ((x * 5 + y * 3) % 17 === 0 ? tone + 1 : tone),
  });
  // Only the middle point of each rune changes, white at rest and blue on the beat, so the runes
  // seem to pulse.
  const runes = beat ? 'b' : 'w';
  for (const [x, y] of [
    [25, 15],
    [29, 22],
    [30, 29],
    [29, 37],
    [25, 45],
  ] as const)
    body.grid(x - 1, y, `b.b b${runes}b .b.`);
  const head = figure.moved(0, beat * 2);
  head.add(ball(23, 15, 3, 3.4), coal);
  head.add(ball(13, 14, 3, 3.4), coal);
  head.add(ball(13, 14.6, 1.4, 1.7), pink, { edge: 'none', dim: 2 });
  // Jaw and tusks come before the skull, which then covers the upper edge of the jaw and the tips
  // of the tusks.
  head.add(form(9, '10,42 13,38 22,38 26,42 22,49 12,50 5,47'), coal, { dim: 1 });
  head.add(limb('9,43,1.6 8.6,38,1.2'), bone);
  head.add(limb('17,43,1.6 17,37,1.2'), bone);
  head.add(form(11, '8,22 12,15 20,14 26,20 27,32 23,40 12,42 3,39 1.6,32 5,27'), coal);
  head.add(ball(5.4, 30, 2.2, 1.7), coal, { dim: 2 });
  head.add(ball(12.4, 29, 2.2, 1.7), coal, { dim: 2 });
  head.add(ball(11, 21.4, 2.6, 2.4), sparks);
  head.add(ball(20.4, 21.4, 2.6, 2.4), sparks);
  head.grid(9, 18, '###.......### .###.....###.');
  head.grid(3, 37, '#...................# ####..............### ...###########.###..');
};

const grindlehut: Drawing = (figure, beat) => {
  // The hip stays at y 40 while knee, foot, toes and claws all rise by lift, so the leg bends and
  // remains attached. A new piece of the foot needs the same lift subtracted.
  const leg = (x: number, lift: number, dim: number) => {
    const scales = (tone: number, _: number, y: number) => (y % 3 === 0 ? tone + 1 : tone);
    figure.add(limb(`${x},40,4 ${x + 4},${47 - lift},3 ${x},${56 - lift},2.4 ${x},${59 - lift},2`), gold, {
      dim,
      texture: scales,
    });
    for (const toe of [-7, -2, 4]) figure.add(limb(`${x},${59 - lift},2 ${x + toe},${61 - lift},1.4`), gold, { dim });
    for (const toe of [-9, -3, 6]) figure.grid(x + toe, 61 - lift, '33', coal);
  };
  // The lifts are opposite, so one foot is down in either frame: the far leg carries the hut at
  // rest, the near one on the beat.
  leg(41, beat ? 2 : 0, 1);
  leg(22, beat ? 0 : 2, 0);
  const hut = figure.moved(0, beat);
  hut.add(plate('45,2 53,3 52,18 44,18'), stone, {
    // Every fourth row is a joint between courses, and y >> 2 counts the courses. Each course
    // moves its upright joints by three of six columns: rows 4 to 7 have them at x 45 and 51, rows
    // 8 to 11 at x 48.
    texture: (tone, x, y) => (y % 4 === 0 || (x + (y >> 2) * 3) % 6 === 0 ? tone + 1 : tone),
  });
  hut.add(limb('44,3,1.4 53.6,4,1.4'), stone);
  // Goes on figure rather than hut, so the puff drifts up and to the right while the hut sinks.
  figure.add(ball(beat ? 56 : 54, beat ? 2.4 : 3, 3, 1.6), white);
  hut.add(plate('10,20 52,18 55,42 13,45'), hide, {
    // Rows divisible by five are dark right across; the short upright marks at every eleventh
    // column fill only the two rows below each of them.
    texture: (tone, x, y) => (y % 5 === 0 ? tone + 1 : x % 11 === 0 && y % 5 < 3 ? tone + 1 : tone),
  });
  for (const path of ['11,20,2 14,45,2', '52,18,2 54.6,42,2', '12,44.6,2 55,42,2']) hut.add(limb(path), bark);
  hut.add(form(6, '3,25 10,14 24,4 36,3 47,9 61,22 56,25 48,21 42,25 34,21 27,26 19,22 11,28'), straw, {
    texture: (tone, x, y) => ((x * 2 + y) % 7 < 2 && y % 4 > 0 ? tone + 1 : tone),
  });
  hut.add(limb('22,5,1.6 34,3,1.8 46,9,1.6'), hide);
  hut.add(ball(30, 35, 8.6, 8.4), bark);
  // Both this ball and the smaller one inside it are one tone lighter at rest than on the beat, so
  // the window glows and fades as a whole.
  hut.add(ball(30, 35, 6.8, 6.6), toxic, { dim: beat ? 0 : -1 });
  hut.add(ball(30, 35.6, 4, 3.8), leaf, { edge: 'none', dim: beat });
  hut.grid(24, 30, '.t..t..t..t. .t..t..t..t.');
  hut.grid(25, 39, '.t..t..t.. .t..t..t..');
  for (const [x, y] of [
    [15, 27],
    [41, 26],
  ] as const) {
    hut.add(plate(`${x - 1},${y - 1} ${x + 7},${y - 1} ${x + 7},${y + 7} ${x - 1},${y + 7}`), bark);
    // Six rows of six letters, set inside a frame that reaches one point beyond them. The beat
    // turns the white points yellow and some yellow ones orange, like a flickering flame.
    hut.grid(x, y, beat ? 'yy#yyo yy#yyo ###### yy#yoo oo#ooo oo#ooo' : 'yy#yyy ww#yyy ###### yy#yyy yy#yyo oo#ooo');
  }
  hut.grid(13, 23, '##........ .####..... ....####..');
  hut.grid(40, 22, '......#### ..#####... ##........');
};

const sirOssian: Drawing = (figure, beat) => {
  const top = figure.moved(0, beat);
  // Only two places on the right of the rim depend on beat: 59,44 moves out to 60 and 61,59 moves
  // in to 60, so the hem waves while the rest holds still. Being first, it lies behind everything
  // else.
  figure.add(form(6, `30,22 44,20 54,30 ${59 + beat},44 ${61 - beat},59 55,56 51,61 46,56 40,61 34,56 30,40`), water, {
    dim: 1,
  });
  figure.add(limb('40,46,5 50,52,4.4 54,59,3.4'), steel, { dim: 1 });
  figure.add(limb('54,59.6,2.6 60,59.6,2.2'), steel, { dim: 1 });
  top.add(form(9, '23,28 30,21 42,22 48,30 45,42 42,50 28,50 24,42'), steel);
  top.add(limb('35,24,.8 34,36,.8 35,48,.8'), steel, { edge: 'none', dim: 2 });
  top.add(limb('25,44,1.8 35,46,1.8 45,43,1.8'), brass);
  figure.add(plate('26,47 44,47 46,56 38,53 33,57 27,53'), steel);
  figure.add(limb('31,49,5.4 20,47,4.8 19,55,4 20,59,3.6'), steel);
  figure.add(ball(20, 47, 4, 4), steel);
  figure.add(limb('20,60,2.4 13,60.4,1.9'), steel);
  // The offset is zero in both frames: the sword stands still while the body behind it breathes.
  const sword = figure.moved(0, 0);
  sword.add(plate('7,26 13,26 13,56 10,62 7,56'), steel);
  sword.add(limb('10,27,.6 10,56,.6'), steel, { edge: 'none', dim: 2 });
  sword.add(limb('2.4,25,1.8 17.6,25,1.8'), brass);
  sword.add(limb('10,24,1.5 10,14,1.5'), rust);
  sword.add(ball(10, 12, 2.6, 2.6), sparks);
  figure.grid(7, 40, '11 122 .2 .. 11. .22', moss);
  figure.add(limb('44,30,4.2 40,37,3.6 26,28,3'), steel, { dim: 1 });
  top.add(ball(46, 27, 7, 6.4), steel);
  top.add(ball(25, 27, 6.6, 6.2), steel);
  for (const [x, y] of [
    [43, 23],
    [48, 22],
    [50, 27],
    [22, 23],
    [27, 22],
  ] as const) {
    top.add(ball(x, y, 2.2, 2), bone);
    top.grid(x, y, '#');
  }
  top.add(form(3, '44,28 50,30 52,36 49,40 46,34'), moss, { edge: 'shadow' });
  // The shoulder end follows beat to stay with the sinking trunk, but the hand end is fixed,
  // because the sword it holds doesn't move.
  figure.add(limb(`24,${29 + beat},4 17,28,3.4 11,20,2.8`), steel);
  figure.add(ball(10, 19, 3, 3), steel);
  const head = figure.moved(0, beat * 2);
  head.add(form(4, beat ? '36,9 46,4 54,6 50,9 56,12 47,14 38,15' : '36,9 45,3 52,3 50,7 57,9 48,13 38,15'), water);
  head.add(form(7, '22,20 23,10 30,5 37,7 40,14 38,22 31,26 25,25'), steel);
  head.add(plate('21,14 33,13 33,19 21,19'), coal, { dim: 2 });
  head.grid(22, 15, '.bb...bb.. bwwb.bwwb. .bb...bb..');
  head.add(limb('30,5,.8 28,14,.8 28,25,.8'), brass, { edge: 'none' });
  // Each frame has its own three puffs instead of one shifted set, so they seem to swirl. They are
  // flattened to 0.8 of their width: 3 across gives 2.4 down.
  for (const [x, y, wide] of beat
    ? ([
        [18, 15, 3],
        [13, 10, 2.4],
        [17, 6, 1.8],
      ] as const)
    : ([
        [19, 16, 2.6],
        [15, 12, 2.8],
        [12, 6, 2],
      ] as const))
    head.add(ball(x, y, wide, wide * 0.8), ice);
  head.grid(25, 21, '#.#.# #.#.#');
};

const asterkhan: Drawing = (figure, beat) => {
  // Holds the path of the chain and the column of the ball at its end; the two must change
  // together. On the beat the chain ends at 58,11 and the ball's centre is 57,8, about 3.16 away
  // and just within its radius of 3.2. The pair mixes text and number, hence the String and Number
  // calls below.
  const swing = beat ? ['51,24,1 57,18,1 58,11,1', 57] : ['51,24,1 56,17,1 55,10,1', 54];
  figure.add(limb('40,42,6 45,50,4.6 42,58,3.4'), coal, { dim: 1 });
  figure.add(limb('26,42,6 22,50,4.6 24,58,3.4'), coal);
  figure.add(plate('19,56 29,56 30,62.4 17,62.4'), iron);
  figure.add(plate('38,56 47,56 48,62.4 36,62.4'), iron, { dim: 1 });
  figure.add(plate('21,38 46,38 49,50 42,48 37,54 32,48 27,53 19,49'), rust);
  const top = figure.moved(0, beat);
  top.add(form(11, '14,25 20,17 33,15 46,18 52,26 47,38 42,43 26,43 20,37'), coal);
  top.add(limb('33,20,.7 33,40,.7'), coal, { edge: 'none', dim: 3 });
  const cracks = beat ? lava : ember;
  // Paths share places so that the cracks join up: the third one starts at 28,27 on the first and
  // ends at 38,26 on the second.
  for (const path of [
    '24,23,.8 28,27,1 27,31,.8 31,35,.8',
    '42,23,.8 38,26,1 40,31,.8 36,34,.8 37,39,.7',
    '28,27,.7 33,26,.7 38,26,.7',
    '22,33,.6 27,31,.7',
    '46,32,.6 40,31,.7',
  ])
    top.add(limb(path), cracks, { edge: 'none' });
  top.add(limb('49,24,5 55,31,4.2 52,36,3.4'), coal, { dim: 1 });
  top.add(limb('52,36,3 50,28,2.6'), coal, { dim: 1 });
  figure.add(limb(String(swing[0])), iron, { texture: (tone, _, y) => (y % 3 === 0 ? tone + 2 : tone) });
  // A figure with its origin near the ball, so flame and iron are written around 0,0 and follow
  // the swing together. The name keeps clear of the imported ball, which is called just below.
  const ball2 = figure.moved(Number(swing[1]), 7);
  ball2.add(glow(1.2, beat ? '-5,4 -5,-2 -1,-6 1,-3 4,-5 5,2 3,5' : '-5,4 -4,-3 -2,-4 1,-6 3,-3 5,-1 5,4'), flames);
  ball2.add(ball(0, 1, 3.2, 3.2), iron);
  const head = figure.moved(0, beat * 2);
  head.add(limb('18,10,2.8 11,9,2.6 6,5,1.9 6,1.8,1'), bone);
  head.add(limb('34,10,2.8 40,9,2.6'), bone);
  head.grid(41, 6, '.1 12 2. 23 .3', bone);
  head.add(plate('15,13 9,15 15,18'), coal);
  head.add(plate('35,13 42,15 35,18'), coal, { dim: 1 });
  head.add(form(8, '16,12 20,6 31,6 36,12 34,21 30,28 20,28 16,21'), coal);
  head.add(form(5, '15,22 20,19 30,19 34,23 31,30 18,30'), coal, { dim: -1 });
  head.grid(17, 13, '###.......### .###.....###. .yyo.....oyy.');
  head.grid(18, 23, '##......## .#......#.');
  head.add(limb('22,26,.7 22,29,.7 26,29,.7 26,26,.7'), gold);
  head.grid(19, 28, 't.........t');
  // Comes after the head although it belongs to the trunk, so that this arm lies in front; the
  // gate then covers the hand.
  top.add(limb('17,25,5.4 11,31,4.4 14,37,3.6'), coal);
  const gate = figure.moved(0, beat);
  gate.add(form(3, '2,60 2,36 6,31 12,29 18,31 22,36 22,60 12,62'), iron, { dim: 1 });
  gate.add(form(2, '4.6,59 4.6,37 8,33.6 12,32.4 16,33.6 19.4,37 19.4,59'), coal, { dim: 2 });
  for (const x of [8, 12, 16]) gate.add(limb(`${x},32,1 ${x},59,1`), iron);
  for (const y of [38, 45, 52, 58]) gate.add(limb(`4,${y},1.1 20,${y},1.1`), iron);
  // The letters start at column 3 and repeat every four points, which puts rivets at 3, 7, 11, 15
  // and 19.
  for (const y of [38, 45, 52]) gate.grid(3, y, 'g...g...g...g...g');
};

/**
 * The coordinates reach past 60, so these numbers need the keeper mark in the monster list;
 * without it the picture would have only 32 points a side.
 */
export const mangroveKeepers: Record<number, Drawing> = {
  65: murgh,
  67: grindlehut,
  69: sirOssian,
  71: asterkhan,
};
