/*
 * Draws two monsters, each in two idle frames chosen by beat, 0 or 1. Shapes go on from back to
 * front, so moving a call changes what covers what. Parts added through a moved figure shift with
 * beat, while parts added to figure itself stay on the ground.
 */
import type { Drawing } from './figure.ts';
import { bark, blood, coal, fur, hide, iron, mud, night, steel, straw, violet, white } from './palette.ts';
import { ball, form, limb, plate } from './shapes.ts';

const strawAdventurer: Drawing = (figure, beat) => {
  figure.add(limb('16,30,1.2 16,22,1.2'), bark);
  figure.add(limb('10,30,1 22,30,1'), bark);
  // Frame 1 shifts the dummy one point to the right on a pole and foot that stay still.
  const dummy = figure.moved(beat, 0);
  dummy.add(limb('5,15,1.2 28,15,1.2'), bark);
  dummy.add(limb('7,15,2 12,15,2.4'), straw);
  dummy.add(limb('20,15,2.4 26,15,2'), straw, { dim: 1 });
  dummy.add(form(5, '10,14 16,12 22,14 22,24 16,26 10,24'), straw, {
    // Darkens one point in five, two columns further right on each row: x 16, y 18 gives 50, a
    // multiple of 5.
    texture: (tone, x, y) => ((x * 2 + y) % 5 === 0 ? tone + 1 : tone),
  });
  dummy.add(ball(15.6, 19, 4.4, 4.4), white);
  dummy.add(ball(15.6, 19, 2.9, 2.9), blood);
  dummy.grid(15, 18, 'ww ww');
  dummy.add(ball(15.6, 9, 4.4, 4.4), straw);
  dummy.grid(12, 9, '##..## ...... ##..##');
  dummy.add(plate('11,1.8 20,1.8 21.6,8 9.6,8'), iron);
  dummy.add(limb('9.4,8,.8 21.6,8,.8'), steel);
  dummy.add(limb('4.4,18,.8 4.4,4,1.2'), hide);
  dummy.add(limb('2.4,14,.8 7,14,.8'), fur);
  dummy.grid(4, 15, 'rr rr');
};

const whatSleepsBelow: Drawing = (figure, beat) => {
  figure.add(form(4, '1.4,27 5,24 27,24 30.4,27 28,30.4 4,30.4'), mud, { dim: 1 });
  const dome = figure.moved(0, beat);
  dome.add(form(9, '3,27 4,19 9,13.6 16,12 23,13.6 28,19 29,27'), night, { dim: 1 });
  dome.add(form(4, '5,20 10,16.4 16,15 22,16.4 27,20 22,22 16,22.6 10,22'), violet);
  dome.add(limb('5.4,20,.6 10,22,.6 16,23,.6 22,22,.6 26.6,20,.6'), coal, { edge: 'none', dim: 3 });
  for (const [x, y] of [
    [8, 23],
    [12, 24],
    [16, 25],
    [20, 24],
    [24, 23],
  ] as const)
    dome.add(limb(`${x},${y - 1},.6 ${x - 0.4},${y + 1},.6`), coal, { edge: 'none', dim: 3 });
  // Added after the dome, so the mud hides its lower rim as it sinks.
  figure.add(form(3, '1.4,28 5,26.4 10,27.6 16,26.8 22,27.6 27,26.4 30.4,28 29,30.4 3,30.4'), mud);
  for (const x of [5, 10.4, 15.8, 21.2, 26.6]) {
    // Only the upper end follows beat; the lower one stays at 28.4.
    figure.add(limb(`${x},${25.6 + beat},1.9 ${x},28.4,1.8`), night);
    figure.grid(Math.round(x) - 1, 28, 'gg', night);
  }
};

export const guests: Record<number, Drawing> = {
  87: strawAdventurer,
  88: whatSleepsBelow,
};
