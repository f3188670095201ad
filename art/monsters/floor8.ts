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
  leaf,
  moss,
  pink,
  rose,
  rust,
  sand,
  straw,
  white,
} from './palette.ts';
import { legs } from './parts.ts';
import { ball, form, limb, plate } from './shapes.ts';

const petalReaper: Drawing = (figure, beat) => {
  figure.add(limb('20,20,.9 26,22,.8 29,29.6,.7'), pink, { dim: 1 });
  figure.add(limb('18,21,.9 21,25,.8 22,29.6,.7'), pink, { dim: 1 });
  figure.add(limb('17,21,.9 13,25,.8 14,29.6,.7'), pink);
  figure.add(form(4, '17,18 22,16 29,19 30,24 25,25 19,23'), white);
  figure.add(form(3, '16,20 20,18 24,21 22,26 17,25'), rose);
  figure.add(form(3, '14,19 18,17 20,21 17,25 13,23'), pink);
  figure.add(limb('17,20,2 15,14,1.6 13,9,1.4'), white);
  const scythes = figure.moved(0, beat);
  scythes.add(limb('15,14,1.2 21,10,1.1 20,6,.9'), pink, { dim: 1 });
  scythes.add(form(3, '19,8 20,4 15,1.4 8,1.6 14,3.6 17,7'), white, { dim: 1 });
  scythes.add(limb('14,15,1.3 9,18,1.2 8,12,1'), pink);
  scythes.add(form(3, '7,14 9,11 6,7 1.4,6 3.6,10 4.4,16 2,21 6,18'), white);
  const head = figure.moved(0, beat);
  head.add(plate('8,5 18,4 13,12'), pink);
  head.add(ball(9.4, 6, 1.8, 1.8), rose);
  head.add(ball(16.4, 5.6, 1.8, 1.8), rose);
  head.grid(9, 5, 'w......w');
};

const crownstag: Drawing = (figure, beat) => {
  figure.add(form(3, '26,15 28,10 30.4,11 29.6,17 27,19'), leaf);
  for (const [x, dim] of [
    [15, 1],
    [26, 1],
    [12, 0],
    [23, 0],
  ] as const) {
    figure.add(limb(`${x},20,1.8 ${x + 0.6},25,1 ${x},28,1`), white, { dim });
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
  head.grid(12, 15, '##..##. ....... .###...'.replace('##..##.', '##..##.'));
  head.add(form(6, '6,13 8,7 14,1.4 18,1.4 24,7 27,13 21,15 11,15'), blood);
  head.add(limb('7,12.4,.8 16,13.8,.8 26,12.4,.8'), gold, { edge: 'none' });
  head.grid(14, 4, '.w. www .w. .w.');
  head.grid(9, 9, 'w..........w');
  const swing = beat ? 2 : 0;
  figure.add(limb('12,19,1.8 8,20,1.6 5,17,1.4'), white);
  figure.grid(4, 18, swing ? '...#. ..#.. .#... #....'.replaceAll('#', 'g') : 'g g g g');
  const censer = figure.moved(swing ? -1 : 0, 0);
  censer.add(ball(4.6, 24.4, 2.8, 2.8), brass);
  censer.grid(3, 24, 'oyo');
  figure.add(ball(swing ? 6 : 3, swing ? 13 : 12, 1.6, 1.2), ash);
  figure.add(ball(swing ? 3 : 5, 9, 2, 1.4), ash);
};

const skymotherRoc: Drawing = (figure, beat) => {
  const wings = beat
    ? ['19,12 25,8 30.4,9 30,14 27,14 28,18 24,17 23,20 19,18', '13,12 7,8 1.6,9 2,14 5,14 4,18 8,17 9,20 13,18']
    : ['19,13 24,4 30.4,1.6 29,7 30.4,11 27,12 27,16 23,16 20,19', '13,13 8,4 1.6,1.6 3,7 1.6,11 5,12 5,16 9,16 12,19'];
  for (const [i, path] of wings.entries()) figure.add(plate(path), i ? fur : bark);
  const tips = beat ? ['25,9,1 28,10,1', '4,10,1 7,9,1'] : ['25,5,1 29,3,1', '3,3,1 7,5,1'];
  for (const tip of tips) figure.add(limb(tip), gold, { edge: 'none' });
  figure.add(form(3, '13,20 19,20 22,24 16,25 10,24'), gold, { dim: 1 });
  figure.add(form(6, '11,13 16,9 21,13 21,19 16,23 11,19'), fur, {
    texture: (tone, x, y) => ((x + y * 2) % 5 === 0 ? tone - 1 : tone),
  });
  const head = figure.moved(0, beat);
  head.add(ball(15, 8, 4.6, 4.4), straw);
  head.add(form(2, '13,7.4 9,6 5.4,8 5.4,12.4 8,10.6 12,11'), gold, { dim: 1 });
  head.grid(11, 5, '###.. .##.. .#y..');
  const boat = figure.moved(0, beat);
  boat.add(limb('16,22,.7 16,18,.7'), hide);
  boat.add(form(3, '1.6,23 6,25 26,25 30.4,23 27,29.4 22,30.4 9,30.4 5,29'), rust, {
    texture: (tone, _, y) => (y % 3 === 0 ? tone + 1 : tone),
  });
  boat.add(limb('13,21,1.2 12,24,1 11,27,.8'), gold);
  boat.add(limb('19,21,1.2 20,24,1 20,27,.8'), gold, { dim: 1 });
  boat.add(limb('15,23,.8 15,27,.7'), gold);
};

const hoardling: Drawing = (figure, beat) => {
  figure.add(form(5, '1.6,30.4 5,25 12,22 22,21.6 28,25 30.4,30.4'), gold, {
    texture: (tone, x, y) => ((x * 3 + y * 5) % 7 < 2 ? tone + 1 : tone),
  });
  figure.grid(4, 26, '1..1.....1.......1...1 .....1......1.......1. .1....r......1..b..1..', gold);
  figure.add(limb('23,22,2 28,21,1.5 29,16,.9'), blood);
  figure.add(plate('20,21 27,13 25,18 28,19'), blood, { dim: 1 });
  const body = figure.moved(0, beat);
  body.add(ball(17, 17.6, 7.4, 6.4), blood);
  body.add(ball(16.4, 15.6, 5.4, 4.6), sand, { edge: 'none', texture: (tone, _, y) => (y % 2 ? tone + 1 : tone) });
  figure.add(limb('22,18,2 25,13,1.7 23,10,1.5'), blood);
  figure.add(limb('20,20,2 22,14,1.6'), blood, { dim: 1 });
  const head = figure.moved(0, beat);
  head.add(limb('6,22,1.4 3,25,.8'), bone);
  head.add(limb('11,23,1.4 10,27,.8'), bone);
  head.add(form(5, '2.6,17 4,12.6 9,11.6 13,15 13,21 9,24 4,22'), blood);
  head.grid(4, 16, '##..##. .##..##');
  head.grid(6, 13, '####');
  const cup = figure.moved(0, beat);
  cup.add(plate('12,4 19,4 18,9 16,11 16,13 18,14 13,14 15,13 15,11 13,9'), gold);
  cup.grid(14, 6, '.r. rrr .r.');
  cup.add(limb('11,17,1.7 11,12,1.5 14,10.6,1.2'), blood);
  cup.add(limb('20,15,1.6 20,11,1.4 17.6,10.6,1.2'), blood);
};

const wyrmChaplain: Drawing = (figure, beat) => {
  figure.add(limb('21,26,2 27,28,1.5 30,26,.8'), moss);
  figure.add(form(6, '10,30.4 11,20 13,13 20,12 23,20 25,30.4'), blood, { dim: 1 });
  figure.add(limb('16,16,.7 15,30,.7'), gold, { edge: 'none', dim: 1 });
  const head = figure.moved(0, beat);
  head.add(form(5, '9,12 11,5 18,2.6 23,6 23,13 17,17 11,16'), blood);
  head.add(form(3, '10,12 12,7 17,7 19,12 15,15'), coal, { dim: 2 });
  head.add(form(3, '6.6,12.4 11,10.4 16,10 17,13 12,15 7.4,15'), moss);
  head.grid(12, 9, 'yy.yy');
  head.grid(7, 14, '######');
  const staff = figure.moved(0, -beat);
  staff.add(limb('5,30,.9 5,9,.9'), brass);
  staff.add(limb('1.8,9,.8 2.4,11,.8 5,12,.8 8,11,.8 8.6,9,.8'), brass);
  for (const x of [1, 3, 5, 7, 9]) staff.grid(x, 6, 't t t');
  const fires = beat ? 'o.y.o.y.o y.o.y.o.y' : 'y.o.y.o.y o.y.o.y.o';
  staff.grid(1, 4, fires);
  figure.add(limb('13,19,2.2 9,21,2 6,20,1.4'), blood);
  figure.grid(4, 19, '22 23', moss);
};

const houndInTriplicate: Drawing = (figure, beat) => {
  figure.add(limb('26,17,1.4 29,13,1 28,9,.8'), coal);
  legs(figure, coal, 20, 2.2, { far: [16, 26], near: [13, 23] });
  figure.add(form(7, '10,17 13,13 21,13 27,16 27,21 20,21 13,23'), coal);
  for (const [i, x] of [11, 15, 21, 25].entries()) figure.grid(x, 26 + ((i + beat) % 2), 'o.o yoy oyo');
  const head = (x: number, y: number, collar: string, sway: number) => {
    const part = figure.moved(x, y + sway);
    part.add(limb('14,16,2.4 10,12,2.2'), coal);
    part.grid(9, 12, `..${collar}${collar} .${collar}${collar}. ${collar}${collar}..`);
    part.add(plate('9,8 12,3.6 12,10'), coal);
    part.add(plate('6,8 8,4 10,9'), coal);
    part.add(form(4, '1.4,11 5,8 10,7 12,10 10,13 3,14'), coal);
    part.grid(5, 9, 'rr .r');
    part.grid(2, 12, '#t#t#');
  };
  head(9, -2, 'b', beat);
  head(3, -1, 'y', 0);
  head(0, 6, 'r', beat);
};

const infirena: Drawing = (figure, beat) => {
  figure.add(plate(`17,17 16,${5 + beat} 22,${1.6 + beat} 24,7 30.4,${6 + beat} 28,12 30,17 26,17 24,22`), blood, {
    dim: 1,
  });
  figure.add(limb(`20,18,.6 22,${3 + beat},.6`), blood, { edge: 'none', dim: 2 });
  figure.add(limb(`21,19,.6 29,${8 + beat},.6`), blood, { edge: 'none', dim: 2 });
  figure.add(limb('21,26,3 28,28,2 30,24,1'), blood);
  figure.add(form(6, '12,20 16,16 22,18 25,25 23,30 13,30'), blood);
  figure.add(form(4, '11,21 14,18 17,21 17,28 13,29.6'), gold, {
    edge: 'none',
    texture: (tone, _, y) => (y % 3 === 0 ? tone + 1 : tone),
  });
  figure.add(limb('22,25,3 19,28.6,1.8 16,29.6,1.3'), blood);
  figure.add(limb('12,22,1.7 9,26,1.5 8,29.6,1.3'), blood);
  figure.add(limb('16,19,3 18,14,2.5 14,11,2.4 12,7,2.4'), blood);
  figure.add(limb('13.6,19,1 15,14.8,1 11.6,11.6,.9'), gold, { edge: 'none' });
  const head = figure.moved(0, beat);
  for (const path of ['12,4,1.3 16,1.8,.7', '13,6,1.3 18,5,.7', '11,3.6,1.1 13,1.4,.6']) head.add(limb(path), bone);
  head.add(form(4, '1.4,9 5,6 10,3 14,5 13,10 9,12 3,12.6'), blood);
  head.grid(5, 5, '.ggg.gg ggbggbg .ggg.g.'.replace('ggbggbg', 'g#ygg#y'));
  head.grid(2, 10, '######.. .t.t....');
};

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
