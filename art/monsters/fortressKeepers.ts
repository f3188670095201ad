/*
 * Draws four larger figures on a square of about 64 units, twice the span used by the floor
 * drawings. Most of the motion is calculated: a local value such as fold, flap, turn or lift is
 * derived from beat and fed into many coordinates at once. Mirrored halves are kept in step by a
 * side factor or by paired calls with opposite signs. Drawing order carries the depth, with
 * backdrops and far limbs first and faces or near limbs last. The table at the end maps even
 * numbers to the functions.
 */
import type { Drawing } from './figure.ts';
import {
  ash,
  bone,
  brass,
  coal,
  flames,
  fur,
  gold,
  hide,
  ice,
  iron,
  lava,
  night,
  plum,
  rose,
  skin,
  sparks,
  stone,
  straw,
  violet,
  water,
  white,
} from './palette.ts';
import { ball, form, glow, limb, plate } from './shapes.ts';

const velissa: Drawing = (figure, beat) => {
  figure.add(ball(31, 13, 12, 11), stone, { texture: (tone, x, y) => ((x * 5 + y * 3) % 17 === 0 ? tone + 1 : tone) });
  figure.add(ball(31, 13, 8.6, 7.6), night, { dim: 2 });
  figure.grid(
    20,
    9,
    beat
      ? '.y....................y. yyy..................yyy .y....................y.'
      : '.o....................o. oyo..................oyo .o....................o.',
  );
  // On the beat the outer wing points move five units inwards and the points near the body stay,
  // so the wings narrow instead of sliding.
  const fold = beat ? 5 : 0;
  const wings = [
    {
      lower: `34,36 46,36 ${58 - fold},44 ${57 - fold},54 ${49 - fold},61 41,56 35,46`,
      upper: `33,30 ${42 - fold / 2},16 ${54 - fold},8 ${62 - fold},10 ${61 - fold},24 ${57 - fold},36 46,41 35,38`,
      side: 1,
      dim: 1,
    },
    {
      lower: `28,36 16,36 ${4 + fold},44 ${5 + fold},54 ${13 + fold},61 21,56 27,46`,
      upper: `29,30 ${20 + fold / 2},16 ${8 + fold},8 ${1.6 + fold},10 ${2 + fold},24 ${5 + fold},36 16,41 27,38`,
      side: -1,
      dim: 0,
    },
  ];
  for (const { lower, upper, side, dim } of wings) {
    // Turns a distance from the centre line at x 31 into a column, shrinking it in proportion when
    // folded. A distance of 15 gives 46 on the right wing at rest and about 43.1 when folded, so
    // the markings travel with the wing under them.
    const at = (away: number) => 31 + side * (away - fold * (away / 26));
    // The lower wing and its eyespot come before the upper wing, which then overlaps them at the
    // join.
    figure.add(form(7, lower), plum, { dim });
    figure.add(ball(at(15), 50, 4.4, 4.4), gold, { dim });
    figure.add(ball(at(15), 50, 2.2, 2.4), night, { dim: 1 });
    figure.add(form(8, upper), violet, { dim });
    for (const [x, y] of [
      [25, 13],
      [27, 20],
      [25.4, 28],
      [22, 34],
    ] as const)
      figure.add(ball(at(x), y, 1.7, 1.7), gold, { edge: 'none' });
    figure.add(ball(at(17), 24, 7, 7), gold, { dim });
    figure.add(ball(at(17), 24, 5, 5), plum, { dim: 1 });
    figure.add(ball(at(17), 24, 2.8, 3.2), night, { dim: 2 });
    // A folded wing gives a fractional centre, so it is rounded to place the glint on a whole
    // column: 44.73 becomes 45 and the glint starts at 43. Both wings subtract 2, which keeps the
    // light on the same side of each eyespot.
    figure.grid(Math.round(at(17)) - 2, 21, 'ww w.');
  }
  figure.add(form(6, '27,32 31,30 35,32 36,42 34,52 31,58 28,52 26,42'), hide, {
    texture: (tone, _, y) => (y % 4 === 0 ? tone + 1 : tone),
  });
  const head = figure.moved(0, beat);
  // The ruff is listed from the outside in, so the central tuft is added last, over its
  // neighbours.
  for (const [x, y] of [
    [24, 32],
    [38, 32],
    [26, 36],
    [36, 36],
    [31, 37.6],
  ] as const)
    head.add(ball(x, y, 4.4, 3.6), white);
  head.add(limb('28,20,1 22,13,.9 16,12,1'), straw);
  head.add(limb('34,20,1 40,13,.9 46,12,1'), straw);
  head.grid(16, 9, '1.1.1 11111 1.1.1', straw);
  head.grid(42, 9, '2.2.2 22222 2.2.2', straw);
  head.add(ball(31, 25, 6.6, 6), white);
  head.add(ball(27, 25, 3.2, 3.6), plum, { dim: 1 });
  head.add(ball(35, 25, 3.2, 3.6), plum, { dim: 1 });
  head.grid(26, 23, 'ww......ww w.......w.');
};

const zephrael: Drawing = (figure, beat) => {
  // Fans six feathers from one root, with angles in degrees and negative ones pointing up because
  // y grows downwards. From -62 to -22 they stand 8 degrees apart. Each loses a tenth of the full
  // length, so the feather at the from angle is the longest and the last is half as long.
  const feathers = (x: number, y: number, from: number, to: number, length: number, dim: number) => {
    for (let i = 0; i <= 5; i++) {
      const angle = ((from + ((to - from) * i) / 5) * Math.PI) / 180;
      const reach = length * (1 - i * 0.1);
      const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
      figure.add(
        limb(
          `${x},${y},1.5 ${x + cos * reach * 0.6},${y + sin * reach * 0.6},2.4 ${x + cos * reach},${y + sin * reach},1`,
        ),
        gold,
        { dim },
      );
    }
  };
  // Right-hand fans and their left-hand partners take this with opposite signs, as in -62 + flap
  // and -118 - flap, which keeps each pair mirrored. The upper and lower fans close towards the
  // horizontal, and the middle pair turns by half as much.
  const flap = beat ? 9 : 0;
  feathers(35, 24, -62 + flap, -22 + flap, 26, 1);
  feathers(28, 24, -118 - flap, -158 - flap, 26, 0);
  feathers(36, 40, 62 - flap, 22 - flap, 23, 1);
  feathers(27, 40, 118 + flap, 158 + flap, 23, 0);
  feathers(37, 32, -10 + flap / 2, 26 + flap / 2, 24, 1);
  feathers(26, 32, -170 - flap / 2, -206 - flap / 2, 24, 0);
  const cloud = (x: number, y: number, size: number) => {
    figure.add(ball(x - size, y + 1, size, size * 0.8), ash);
    figure.add(ball(x + size, y + 1, size, size * 0.8), ash, { dim: 1 });
    figure.add(ball(x, y, size * 1.3, size * 1.2), ash);
    // Cloud centres come from sines and cosines, so the bolt's position is rounded to whole cells
    // before it is placed below the cloud.
    figure.grid(Math.round(x) - 1, Math.round(y + size) + 1, beat ? '.y yy .y y.' : 'y. yy y. .y');
  };
  const turn = beat ? 0.35 : 0;
  // Spaces six clouds 60 degrees apart on an oval around 31.5,32. The beat turns the whole ring by
  // 0.35 radians, about 20 degrees, without changing the gaps.
  for (const i of [0, 1, 2, 3, 4, 5]) {
    const angle = (i * Math.PI) / 3 + turn;
    cloud(31.5 + Math.cos(angle) * 24, 32 + Math.sin(angle) * 21, 2.6);
  }
  const mask = figure.moved(0, beat);
  mask.add(form(9, '20,20 24,12 31,9 39,12 43,20 42,34 37,46 31,52 25,46 21,34'), white);
  mask.add(form(3, '22,24 26,21 30,24 29,29 24,29'), coal, { dim: 2 });
  mask.add(form(3, '34,24 38,21 41,24 40,29 35,29'), coal, { dim: 2 });
  mask.grid(
    24,
    24,
    beat ? '.yyy........yyy. yywyy......yywyy .yyy........yyy.' : '.yyy........yyy. ywwwy......ywwwy .yyy........yyy.',
  );
  mask.add(limb('31,25,.9 30,34,1.4 32,35,1'), white, { dim: 1, edge: 'shadow' });
  mask.add(limb('26,40,.8 31,41.6,1 36,40,.8'), rose);
  mask.add(limb('24,18,.8 28,17,.8'), gold, { edge: 'none' });
  mask.add(limb('35,17,.8 39,18,.8'), gold, { edge: 'none' });
  mask.add(plate('31,9.4 33.6,13 31,16.6 28.6,13'), gold);
  mask.grid(25, 31, 'y...........y y...........y ............. y...........y');
  mask.grid(38, 34, '..3 .3. 3.. .3. ..3', white);
};

const quarterpast: Drawing = (figure, beat) => {
  // The knee argument repeats the path's second point, so the gold joint covers the bend. Change
  // both together, or the joint floats off the leg.
  const leg = (path: string, knee: [number, number], dim: number) => {
    figure.add(limb(path), brass, { dim });
    figure.add(ball(knee[0], knee[1], 2.3, 2.3), gold, { dim });
  };
  // Two legs use this in opposite ways: the right foot goes from y 61 to 59 while the left goes
  // from 59 to 61, so one lifts as the other lands.
  const lift = beat * 2;
  leg('40,32,2 54,12,1.8 61,28,1.3 60,48,1', [54, 12], 1);
  leg(`42,36,2 56,24,1.8 59,42,1.3 58,${61 - lift},1`, [56, 24], 1);
  leg('22,32,2 10,12,1.8 3,28,1.3 3,48,1', [10, 12], 1);
  leg(`40,40,2 50,38,1.8 52,50,1.3 51,61,1`, [50, 38], 1);
  const pendulum = figure.moved(beat ? 3 : -3, 0);
  // The rod is built from beat instead of using the pendulum's handle, because its top must stay
  // at x 31 while its lower end follows the bob to 28 or 34.
  figure.add(limb(`31,42,1 ${31 + (beat ? 3 : -3)},54,1`), brass);
  pendulum.add(plate('31,50 35,55 31,62 27,55'), sparks);
  pendulum.add(plate('31,50 33,55 31,62 29,55'), ice, { edge: 'none' });
  const face = figure.moved(0, beat);
  face.add(plate('27,3 31,1.4 35,3 35,7 27,7'), gold);
  // Three discs share a centre and shrink from 20 to 16, so each later one leaves a rim of the one
  // before.
  face.add(ball(31, 26, 20, 20), brass);
  face.add(ball(31, 26, 17, 17), bone);
  face.add(ball(31, 26, 16, 16), white, { edge: 'none', dim: 0 });
  // Twelve numerals, clockwise from the top, placed by their upper-left cells. The digit 3 in the
  // rows is a tone and not an hour, so changing it alters shade and not meaning.
  const marks: [number, number, string][] = [
    [28, 11, '3.3.3.3 .3..3.3 .3..3.3 3.3.3.3'],
    [37, 13, '3 3 3 3'],
    [41, 18, '3.3 3.3 3.3'],
    [41, 25, '3.3.3 3.3.3 3.3.3'],
    [41, 32, '3.3.3 3.3.3 3..3.'],
    [36, 37, '3.3 3.3 .3.'],
    [28, 38, '3.3.3 3.3.3 .3..3'],
    [22, 37, '3.3.3 3.3.3 .3.33'],
    [17, 32, '3.3.3 3.3.3 .3.33'],
    [16, 25, '3.3.3 3..3. 3.3.3'],
    [18, 18, '3.3 .3. 3.3'],
    [23, 13, '3.3.3 .3..3 3.3.3'],
  ];
  for (const [x, y, rows] of marks) face.grid(x, y, rows, fur);
  face.add(ball(25, 21, 2.8, 2.8), water);
  face.add(ball(37, 21, 2.8, 2.8), water);
  face.grid(23, 20, 'w#..........w# ##..........##');
  face.grid(21, 16, '##.............## .###.........###. ...##.......##...');
  // The tip drops by one within the face, which itself drops by one, so the hands dip two units at
  // their ends and one at the hub.
  face.add(limb(`31,27,1.2 ${beat ? '22,34' : '22,33'},.9`), iron);
  face.add(limb(`31,27,1.2 ${beat ? '39,34' : '39,33'},.9`), iron);
  face.add(ball(31, 27, 2, 2), gold);
  // These four legs come after the face and so stand in front of it; the four drawn earlier are
  // behind.
  leg(`22,42,2 13,38,1.8 11,50,1.3 11,61,1`, [13, 38], 0);
  leg(`19,36,2 7,24,1.8 5,42,1.3 5,${59 + lift},1`, [7, 24], 0);
  leg('26,45,2 20,48,1.8 19,54,1.3 19,61,1', [20, 48], 0);
  leg('37,45,2 43,48,1.8 44,54,1.3 44,61,1', [43, 48], 0);
};

const solenne: Drawing = (figure, beat) => {
  // The key rises by beat and the lantern falls by beat, so the figure seems to weigh one against
  // the other.
  const key = figure.moved(0, -beat);
  key.add(limb('10,61,1.5 10,16,1.5'), gold);
  key.add(ball(10, 9, 7, 7), gold);
  key.add(ball(10, 9, 3.6, 3.6), brass, { dim: 2 });
  key.add(limb('10,5,.9 10,13,.9'), gold, { edge: 'none' });
  key.add(limb('6,9,.9 14,9,.9'), gold, { edge: 'none' });
  key.add(limb('7,19,1 13,19,1'), brass);
  key.add(plate('11,50 18,50 18,53 15,53 15,55 18,55 18,59 11,59'), gold);
  // The lower right corner of the robe adds beat, and so does the gold hem further down; both need
  // the same term for the trim to stay on the edge.
  figure.add(form(8, `29,26 36,24 43,28 43,42 ${46 + beat},61 35,62 25,61 29,44`), white);
  for (const path of ['32,32,.7 31,48,.7 29,62,.7', '38,30,.7 39,46,.7 41,62,.7', '35,34,.6 35,50,.6 35,62,.6'])
    figure.add(limb(path), white, { edge: 'none', dim: 2 });
  figure.add(limb(`24,61,1.4 35,61.6,1.4 ${46 + beat},61,1.4`), gold);
  figure.grid(27, 57, 'y...y...y...y...y .y.y.y.y.y.y.y.y. ..y...y...y...y..');
  figure.add(limb('29,38,1.2 35,39,1.4 42,37,1.2'), gold);
  figure.add(form(4, '42,28 48,33 52,44 55,52 49,52 43,42'), white, { dim: 1 });
  figure.add(limb('49,51,1.4 52,51,1.4 55,51,1.2'), gold);
  figure.add(limb(`52,52,1.5 52,${56 + beat},1.3`), skin);
  for (const x of [50, 52, 54]) figure.add(limb(`${x},${55 + beat},.8 ${x},${59 + beat},.6`), skin);
  // The cuff points subtract beat while the shoulder points don't, so the sleeve stretches to
  // follow the key.
  figure.add(form(4, `29,28 27,36 19,${39 - beat} 14,${37 - beat} 14,${44 - beat} 20,${48 - beat} 28,45 33,36`), white);
  figure.add(limb(`14,${36 - beat},1.2 13.6,${40 - beat},1.2 14,${44 - beat},1.2`), gold);
  // Four fingers cross the key's shaft at x 10 and rise with it by the same beat, which keeps the
  // grip closed.
  for (const y of [36, 38, 40, 42]) figure.add(limb(`13,${y - beat},.8 8,${y - 0.6 - beat},.7`), skin);
  figure.add(form(4, '26,29 31,24 35,23.6 40,24 45,29 36,32'), gold);
  const lantern = figure.moved(0, beat);
  lantern.add(limb('32,3,1 35,1.6,1 38,3,1'), brass);
  lantern.add(plate('27,8 35,3 43,8 43,10 27,10'), brass);
  lantern.add(plate('28,10 42,10 40,22 30,22'), lava);
  // The flame sits between the glowing pane and the bars: it follows the pane so that it shows,
  // and precedes the bars so that it looks caged.
  lantern.add(
    glow(
      1.2,
      beat
        ? '31,20 31,14 34,16 36,10.6 38,15 39.6,13 39,20 35,21.6'
        : '31,20 30.6,13 33,15 34.6,10.6 37,15 39.6,16 39,20 35,21.6',
    ),
    flames,
    { edge: 'none' },
  );
  lantern.grid(33, 17, '#..#');
  for (const path of ['28.6,10,.7 30.4,22,.7', '41.6,10,.7 39.8,22,.7']) lantern.add(limb(path), brass);
  lantern.add(limb('29,23,1.2 41,23,1.2'), brass);
  // The rays step outwards on the beat, the left group from column 24 to 23 and the right one from
  // 45 to 46, so the light seems to swell.
  lantern.grid(beat ? 23 : 24, 12, 'y. .. .y');
  lantern.grid(beat ? 46 : 45, 12, '.y .. y.');
};

export const fortressKeepers: Record<number, Drawing> = {
  66: velissa,
  68: zephrael,
  70: quarterpast,
  72: solenne,
};
