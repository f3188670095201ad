/*
 * Paints eight monsters, several of which are things come to life, as stacks of shaded parts with
 * letter grids for eyes, teeth and sparks. Beat drives separate groups in their own directions, so
 * a head may sink while a lantern swings sideways. Feet and other points of contact usually stay
 * on the unmoved figure, which anchors the loop. Textures work on the tone of single points to
 * make rings, planks and masonry, and add keeps the result within the ramp. The last table is what
 * links a number to its drawing.
 */
import type { Drawing } from './figure.ts';
import {
  bark,
  blood,
  bone,
  coal,
  gold,
  hide,
  ice,
  iron,
  leaf,
  moss,
  night,
  stone,
  straw,
  toxic,
  violet,
  white,
} from './palette.ts';
import { ball, form, limb, plate } from './shapes.ts';

const apprenticeToad: Drawing = (figure, beat) => {
  figure.add(form(6, '4,24 5,18 13,15 23,17 29,24 28,30 5,30'), leaf);
  // The belly doesn't move; beat is used as its dim, so it turns one tone darker in the second
  // frame, like slow breathing.
  figure.add(ball(11, 25.4, 7, 4), bone, { edge: 'none', dim: beat });
  figure.add(limb('25,25,3 20,29,1.7 17,29.6,1.2'), leaf);
  figure.add(limb('14,26,1.8 9,29.4,1.3'), leaf);
  figure.grid(20, 19, '11..... 13...11 .....13', leaf);
  const head = figure.moved(0, beat);
  head.add(limb('1.4,23,.6 7,21.4,.6'), hide);
  // The spark shows in the second frame alone, and goes through head because the wand does too.
  if (beat) head.grid(1, 20, '.y yyy .y');
  head.add(ball(7, 16, 2.8, 2.8), leaf);
  head.add(ball(15, 16, 2.8, 2.8), leaf);
  head.grid(5, 15, '#yy.....#yy #yy.....#yy');
  head.grid(4, 20, '##############');
  head.add(form(4, '8,13 12,4 18,1.4 25,4 27,8 21,6.4 18,13'), violet);
  head.add(limb('2,13.6,1.2 13,13.4,1.6 24,13,1.2'), violet);
  head.add(limb('8,11.6,.8 18.4,11,.8'), gold, { edge: 'none' });
};

const simmerpot: Drawing = (figure, beat) => {
  figure.add(limb('16,25,1.6 16,29.6,1.2'), iron, { dim: 1 });
  // The two front feet trade heights, 29.6 and 28, so the pot seems to shift its weight from one
  // to the other.
  figure.add(limb(`9,24,1.7 6,${beat ? 28 : 29.6},1.3`), iron);
  figure.add(limb(`23,24,1.7 26,${beat ? 29.6 : 28},1.3`), iron);
  figure.add(limb('21,9,1 26,1.8,.9'), hide);
  figure.add(ball(16, 18, 11.6, 9), coal);
  figure.grid(3, 15, '.11 1.. 1.. .1.', iron);
  figure.add(ball(16, 11, 10.6, 3), iron);
  const brew = figure.moved(0, beat);
  brew.add(ball(10, 8.6, 4, 4), toxic);
  brew.add(ball(17, 8, 4.4, 4.4), toxic);
  // Laid over the lower part of both bubbles without an edge, so that they melt into the surface.
  // The eyes have to come after it.
  brew.add(ball(16, 10.6, 9, 2.4), toxic, { edge: 'none' });
  figure.add(limb(`9,12,1.6 8.6,${18 - beat * 2},1.5`), toxic, { edge: 'shadow' });
  figure.add(limb(`22,12,1.4 22.4,${14 + beat * 2},1.3`), toxic, { edge: 'shadow' });
  brew.add(ball(10, 8, 2.4, 2.4), white);
  brew.add(ball(17, 7.4, 2.8, 2.8), white);
  brew.grid(8, 7, '##.....## ##.....##');
  // The loose bubble climbs two points and drifts one to the right, from 22,5 to 23,3.
  figure.grid(beat ? 23 : 22, beat ? 3 : 5, '11 12', toxic);
  figure.grid(10, 20, '#......... .######... ..t..t....');
};

const runawayBroom: Drawing = (figure, beat) => {
  const pole = figure.moved(beat, 0);
  pole.add(limb('16,22,1.6 15.4,12,1.6 16,2,1.7'), hide);
  pole.add(limb('17,15,.9 22,12,.8 25,8,.7'), bark);
  pole.add(limb('24,9,.6 28,8,.6'), bark);
  pole.add(limb('14,16,.9 9,16,.8 5,12,.7'), bark);
  pole.add(limb('6,13,.6 2,12,.6'), bark);
  // The inserted text ends in a bare x that the following 30.4 completes: the hem's corners go
  // from 25 and 5 to 27 and 7. The bristles thus sweep two points while the pole moves one.
  figure.add(form(5, `13,19 19,19 23,25 ${beat ? '27,30.4 7' : '25,30.4 5'},30.4 9,25`), straw, {
    texture: (tone, x, y) => (x % 3 === 0 && y > 21 ? tone + 1 : tone),
  });
  pole.add(limb('12.6,20,1.1 19.4,20,1.1'), blood);
  pole.add(ball(12.6, 8, 2.6, 2.6), white);
  pole.add(ball(18.4, 8, 2.6, 2.6), white);
  pole.grid(9, 4, '.##.......## ..###...###. ....##.##... ............ ..##....##.. ..##....##..');
};

const hagMarrowroot: Drawing = (figure, beat) => {
  figure.add(limb('24,13,1.4 28,20,1.3 29,29.6,1'), bark);
  figure.add(form(7, '11,30.4 12,21 15,15 20,9 26,12 27.6,21 27,30.4'), moss, {
    texture: (tone, x, y) => ((x + y * 3) % 7 === 0 ? tone + 1 : tone),
  });
  figure.add(limb('15,30,1.4 11,29.8,1.2'), bark);
  figure.add(limb('5,30,.9 5.4,9,.9'), bone);
  figure.add(limb('5.4,9,.9 7,4,.8 4,2.6,.7'), bone);
  const head = figure.moved(0, beat);
  head.add(form(4, '10,11 14,8 19,9 21,14 18,19 13,19 10,16'), toxic, { dim: 1 });
  head.add(limb('12,13,1.7 9,14,1.4 6.6,16.4,.9'), toxic, { dim: 1 });
  head.add(limb('13,19,1.5 10,20.6,1.2 8.4,20,.8'), toxic, { dim: 1 });
  head.grid(12, 11, '###.## w#..w# ...... ...... ...... ####..');
  head.grid(15, 17, 't');
  head.add(form(3, '10,9 13,5 19,4 24,8 25,13 21,15 19,10 14,9'), bark);
  // These strands go through head and come after the cloak, so they hang in front of it and sway
  // with the nod.
  head.add(limb('20,9,1.5 22,15,1.3 20,21,1.1 21,28,.8'), bark);
  head.add(limb('23,9,1.4 25,17,1.2 24,25,1'), bark);
  figure.add(limb('19,22,1.9 13,23,1.6 7,21,1.4'), moss);
  figure.grid(4, 20, '112 222', toxic);
  const lantern = figure.moved(beat, 0);
  lantern.add(plate('1.4,6 6,6 6,12.4 1.4,12.4'), iron);
  lantern.grid(2, 7, beat ? 'yoy yyy oyo oyo' : 'oyo yyy yyy oyo');
};

const doorstopGargoyle: Drawing = (figure, beat) => {
  // The wings start high and drop by two in the second frame. Just their upper points subtract
  // this, so the joints near the body hold: the tips go from 2 to 4.
  const raised = beat ? 0 : 2;
  figure.add(
    plate(`19,20 20,${10 - raised} 25,${6 - raised} 30.4,${4 - raised} 29,10 30.4,15 27,16 27,21 22,24`),
    stone,
    { dim: 1 },
  );
  figure.add(plate(`11,20 10,${10 - raised} 6,${6 - raised} 1.4,${4 - raised} 3,10 1.4,15 4,16 4,21 9,24`), stone);
  // The rib subtracts the same amount to stay on its wing. It takes a higher dim than the other
  // rib because the wing below it is already a tone darker.
  figure.add(limb(`25,${7 - raised},.6 24,20,.6`), stone, { dim: 3, edge: 'none' });
  figure.add(limb(`6,${7 - raised},.6 7,20,.6`), stone, { dim: 2, edge: 'none' });
  figure.add(form(5, '8,29 9,22 15,18 22,22 23,29 16,30.4'), stone);
  figure.add(limb('22,23,2.6 24,27,2.4 21,29.4,1.6'), stone, { dim: 1 });
  figure.add(limb('9,23,2.6 7,27,2.4 8,29.4,1.6'), stone);
  const head = figure.moved(0, beat);
  head.add(limb('11,11,1.5 9.6,7.4,.9'), stone);
  head.add(limb('19,11,1.5 20.6,7.4,.9'), stone);
  head.add(form(5, '8,15 10,10 15,9 20,10 22,15 20,20 15,21.4 10,20'), stone);
  head.grid(10, 14, '###..### .y#..y#. ........ ........ .######.');
  figure.add(limb('11,27,1.6 11,21,1.9'), stone);
  figure.add(limb('19,27,1.6 19,21,1.9'), stone);
};

const shimmerhideBull: Drawing = (figure, beat) => {
  const hoofed = (x: number, dim: number) => {
    // The knee sits .6 to the right of hip and foot, which gives the leg its bend. The hoof is
    // three points wide, centred on x, and covers the leg's end.
    figure.add(limb(`${x},19,2.4 ${x + 0.6},24,1.5 ${x},28,1.3`), ice, { dim });
    figure.grid(x - 1, 28, '222 333 333', night);
  };
  figure.add(limb('28,13,.9 30,17,.8 29.4,23,1'), ice);
  hoofed(16, 1);
  hoofed(27, 1);
  figure.add(form(8, '7,16 9,9 15,5 21,9 28,11 29,17 26,21 18,22 10,22'), ice);
  const facets: [string, number][] = [
    ['13,7 18,7.6 15,12', 0],
    ['18,7.6 22,11 17,16 15,12', 1],
    ['22,11 27,12 24,17 17,16', 0],
    ['15,12 17,16 13,20 9,14', 1],
    ['17,16 24,17 21,21 13,20', 2],
  ];
  // With no edge lines, just the steps in dim tell the facets apart, so neighbours need different
  // values.
  for (const [path, dim] of facets) figure.add(plate(path), ice, { edge: 'none', dim });
  hoofed(11, 0);
  hoofed(23, 0);
  const head = figure.moved(0, beat);
  head.add(limb('12,14,1.6 7,11,1.4 1,10.6,.6'), bone, { dim: 1 });
  head.add(form(5, '4,21 7,15 11,12 14,16 12,22 7,26 3.6,25'), ice);
  head.add(plate('7,15 11,14 9,20'), ice, { edge: 'none' });
  head.add(limb('11,17,1.7 6,15.4,1.5 .6,16,.6'), bone);
  head.grid(7, 19, '##. b#.');
  head.grid(4, 23, '#');
};

const lamplighterWorm: Drawing = (figure, beat) => {
  figure.add(form(3, '7,28 12,25.6 22,25.6 28,28 25,30.4 9,30.4'), stone);
  figure.add(ball(18, 27.4, 6.4, 1.7), coal, { dim: 1 });
  const ring = (tone: number, _: number, y: number) => (y % 4 === 0 ? tone + 1 : tone);
  // The upper body sinks through its path while the foot stays in the hole. As this isn't a moved
  // figure, the rings keep to fixed rows, such as 12 and 16, and don't slide with the body.
  figure.add(limb(`18,27,3.6 20,19,3.4 20,11,3.1 16,${5 + beat},2.9 10,${5 + beat},3.1`), bone, { texture: ring });
  const head = figure.moved(0, beat);
  head.grid(8, 3, '##.. #w.. .... .... ##..');
  head.grid(9, 7, '###');
  head.add(limb('7,4,.7 4,4.6,.6 4,9,.6'), iron);
  // Swings sideways as well as down. The downward step matches the rod it hangs from, which sinks
  // with the head.
  const lamp = figure.moved(beat, beat);
  lamp.add(plate('1.4,9 7.6,9 8,16.6 1,16.6'), iron);
  lamp.grid(2, 10, beat ? 'oyyo yyyy yyyy oyyo oyyo' : 'yyyy ywwy ywwy yyyy oyyo');
};

const theDoor: Drawing = (figure, beat) => {
  figure.add(limb(`24,17,1.8 29,14,1.7 29,${7 + beat},2`), stone, { dim: 1 });
  figure.grid(27, 4 + beat, '2.2.2 22222', stone);
  // Rows of five points, with a joint every eight that shifts by four in alternate rows. At y 12
  // the joints fall on x 8, 16 and 24; at y 7 on 12 and 20.
  const blocks = (tone: number, x: number, y: number) =>
    y % 5 === 0 || (x + (Math.floor(y / 5) % 2) * 4) % 8 === 0 ? tone + 1 : tone;
  figure.add(plate('6,31 6,9 9,5 11,5 11,2.6 14,2.6 14,1 18,1 18,2.6 21,2.6 21,5 23,5 26,9 26,31'), stone, {
    texture: blocks,
  });
  figure.add(form(2, '9,29 9,21 12,16.6 16,15.6 20,16.6 23,21 23,29 16,30.4'), bark, { dim: 2 });
  figure.add(plate('21,18 28,20 28,31 21,31'), hide, { texture: (tone, x) => (x % 2 ? tone + 1 : tone) });
  figure.grid(23, 25, 'yy');
  // The bars are letters over the dark arch, so the arch shows through the dots. The whole gate
  // drops by one point.
  const gate = figure.moved(0, beat);
  gate.grid(10, 18, '..1..1..1.. 11111111111 ..2..2..2.. ..2..2..2.. ..3..3..3..', iron);
  figure.add(form(2, '8.6,13 8.6,9 10.6,7.4 13,9 13,13'), coal);
  figure.add(form(2, '18.4,13 18.4,9 20.6,7.4 23,9 23,13'), coal);
  // The second frame starts a row lower and leaves out the middle row, so the eyes still end at
  // row 12 but look half shut.
  figure.grid(
    9,
    beat ? 11 : 10,
    beat ? 'yyyo......yyyo yyoo......yyoo' : 'yyyo......yyyo yyyo......yyyo yyoo......yyoo',
  );
  figure.grid(7, 7, '###..........### ..###......###..');
  figure.add(limb(`8,18,2 2.6,21,1.8 3,${26 - beat},2.3`), stone);
};

export const floor3: Record<number, Drawing> = {
  9: apprenticeToad,
  10: simmerpot,
  11: runawayBroom,
  12: hagMarrowroot,
  41: doorstopGargoyle,
  42: shimmerhideBull,
  43: lamplighterWorm,
  44: theDoor,
};
