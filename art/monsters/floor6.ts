/*
 * Draws the last eight figures of the set from a beat and exports them by number. As in the other
 * floors, a drawing is one sequence of add and grid calls with no stored state, and groups that
 * move together share a handle from figure.moved. Several pieces here are tied only by matching
 * numbers: a limb and the grid at its end, a stripe and the shape under it, a dial and its centre.
 * Such pairs must be edited together. Digits appear only in grids that are handed a palette, while
 * letters and # also occur without one.
 */
import type { Drawing } from './figure.ts';
import {
  ash,
  bark,
  blood,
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
  leaf,
  pink,
  plum,
  rust,
  sand,
  skin,
  steel,
  violet,
  white,
} from './palette.ts';
import { ball, form, glow, limb, plate } from './shapes.ts';

const branchBandit: Drawing = (figure, beat) => {
  // One middle point carries beat, so the tail bends there while its base and tip hold: x goes
  // from 24 to 23 at beat 1. The sand stripe on the next line repeats the same expression and
  // would drift off the fur if only one were changed.
  figure.add(limb(`20,28,2.6 27,26,4 26,17,4.8 ${24 - beat},9,4.4 28,5,2.4`), fur);
  figure.add(limb(`22,26,1 26,20,1.3 ${24 - beat},11,1.2`), sand, { edge: 'none' });
  figure.add(form(4, '17,17 21,14 25,18 25,24 20,26 16,23'), bone, { dim: 1 });
  figure.grid(20, 19, '.44 4.. .4. ..4 44.', hide);
  figure.add(ball(14, 23, 4.6, 6.6), fur);
  figure.add(ball(12.4, 24, 2.8, 4.6), bone, { edge: 'none' });
  figure.add(ball(12, 29.2, 3.4, 1.5), fur);
  const head = figure.moved(0, beat);
  head.add(plate('14,10 17,4.4 18,11'), fur);
  head.add(plate('9,10 10,4 14,9'), fur);
  head.add(form(4, '5.6,14 9,10 14,8.6 18,12 17,17 11,18.6 7,17'), fur);
  head.grid(7, 11, '.########## ##ww##ww### .#w####w##.');
  head.grid(5, 14, '##');
  head.grid(8, 17, 'ww');
  figure.add(limb('16,20,1.6 18,16.6,1.4'), fur);
  // The arm is in this group with the sling, so the grip holds as both rise; the head sinks by the
  // same amount.
  const sling = figure.moved(0, -beat);
  sling.add(limb('12,21,1.5 7,22,1.3'), fur);
  // Mixes the two kinds of mark: the digits go with the hide passed here, while the r cells are a
  // letter also used in grids without a palette.
  sling.grid(1, 13, '2...2 2rrr2 2...2 .2.2. ..2.. ..2.. ..3.. ..3.. ..3..', hide);
  sling.add(limb('7,22,1.3 4,21,1.2'), fur);
};

const upsideDowner: Drawing = (figure, beat) => {
  figure.add(limb('1,4,1.6 15,2.8,1.7 30,4.4,1.5'), bark);
  figure.grid(24, 5, '.2. 232 .3.', leaf);
  figure.add(limb('13,7,1 13,4,1'), ash);
  figure.add(limb('18,7,1 18,4,1'), ash);
  // The figure hangs, so its layout is upside down: the feet meet the branch near y 4, the ears
  // point down to 30.4, and the face grid has teeth above the eyes.
  const head = figure.moved(0, beat);
  head.add(plate('9,24 8,30.4 14,26'), plum);
  head.add(plate('18,26 22,30.4 22,23'), plum);
  head.add(ball(15, 22, 6, 5), plum);
  head.grid(11, 20, '.t...t.. ........ rr...rr. #r...#r. ##...##.');
  head.grid(12, 19, '#####');
  // Turns beat into exactly 0 or 1, so the wings open by one unit at most. The right wing adds it,
  // 25 to 26, and the left subtracts it, 6 to 5; the rib two lines further down also subtracts it,
  // to stay on the left wing.
  const spread = beat ? 1 : 0;
  figure.add(form(6, `16,6 21,7 ${25 + spread},13 24,21 19,19 15,15`), violet, { dim: 1 });
  figure.add(form(6, `15,6 10,7 ${6 - spread},13 7,21 12,20 18,18 19,11`), violet);
  figure.add(limb(`11,8,.6 ${9 - spread},14,.6 10,19,.6`), violet, { dim: 2, edge: 'none' });
  figure.add(limb('15,8,.6 14,13,.6 14,18,.6'), violet, { dim: 2, edge: 'none' });
};

const hiveLancer: Drawing = (figure, beat) => {
  // The two ternaries must pick the same pose, since each wing has its own pair of outlines. The
  // spread pose reaches y 1.4 and the folded one stays at 11 or lower.
  figure.add(form(4, beat ? '17,14 21,11 30,12 29,15 20,17' : '17,12 20,3 26,1.4 27,5 21,13'), ice);
  figure.add(form(4, beat ? '15,12 14,7 20,5 23,8 18,13' : '15,12 13,4 17,1.6 20,5 18,12'), ice, { dim: -1 });
  figure.add(limb('17,18,.8 17,22,.7 14,24,.6'), coal);
  figure.add(limb('13,19,.8 12,22,.7 9,23,.6'), coal);
  figure.add(limb('17,16,2 20,17,1.4'), coal);
  figure.add(form(6, '19,15 25,14 29.4,18 28,24 22,27 17,25 18,20'), gold);
  figure.add(limb('22,14,1 24.6,19,1 22,26,1'), coal, { edge: 'none', dim: 1 });
  figure.add(limb('27,15,1 28.6,19,1 26,25,1'), coal, { edge: 'none', dim: 1 });
  figure.add(plate('19,22 20,27 1.4,28.6'), steel);
  figure.add(ball(14.4, 15.6, 4, 4), gold);
  figure.add(limb('14,12,.8 16,16,.8 14,19.6,.8'), coal, { edge: 'none' });
  const head = figure.moved(0, beat);
  head.add(limb('7,8,1.2 9,4,1.5 14,3.6,1.3 16,6,1'), blood);
  head.add(ball(8.4, 14, 4.4, 4.4), gold);
  head.grid(5, 12, '##..... .##..## ##w.##w ##..##.');
  head.add(form(3, '3.6,11.6 5,8 9,7 13,9 13.4,12.6 8,10.6'), steel);
  head.grid(6, 17, '#.#');
};

const judgeHootsworth: Drawing = (figure, beat) => {
  figure.add(limb('14,27,1.6 13,29.8,1.2 10,29.8,1'), gold);
  figure.add(limb('21,27,1.6 21,29.8,1.2 18,29.8,1'), gold, { dim: 1 });
  figure.add(form(8, '9,17 10,10 17,6 25,10 27,18 25,26 17,28.4 11,26'), coal);
  figure.add(form(4, '23,14 28,18 30.4,25 27,25 25,29 22,23'), coal);
  figure.add(plate('13,18 16,21 19,18 18,25 14,25'), white);
  const head = figure.moved(0, beat);
  head.add(form(5, '7,13 8,5 14,1.8 20,1.8 25,5 27,13 21,17 12,17'), white);
  // The tuple type makes x and y plain numbers in the loop. These balls go in after the wig and
  // before the face, so they sit between the two in the sequence.
  const curls: [number, number][] = [
    [8, 15],
    [8.6, 19],
    [26.4, 15],
    [26, 19],
    [8, 10.6],
    [26, 10.6],
  ];
  for (const [x, y] of curls) head.add(ball(x, y, 2.3, 2.2), white);
  head.add(form(4, '9.6,11 13,7 17,8.6 21,7 24.4,11 22,16 17,17.4 12,16'), hide);
  head.add(ball(13, 11.6, 3.4, 3.4), lava);
  head.add(ball(20.8, 11.6, 3.4, 3.4), lava);
  // The pupils shrink from two rows to one as a blink. The blank first row keeps the remaining row
  // at the same place on the head.
  head.grid(11, 11, beat ? '........... .##.....##.' : '.##.....##. .##.....##.');
  head.add(plate('15.4,13 18.4,13 17,17.6'), gold);
  // Falls four units for the head's one: at beat 1 the mallet end at y 9 lands on 13. Hand, sleeve
  // and handle are in the group, so they drop as one piece.
  const gavel = figure.moved(0, beat * 4);
  gavel.add(limb('11,22,2.2 7,22,1.8 5,19,1.5'), coal);
  gavel.add(limb('5,19,.8 4,11,.8'), hide);
  gavel.add(limb('1.8,9,1.8 6.4,8,1.8'), hide);
  gavel.grid(4, 18, '12 22', gold);
};

const tickTockHound: Drawing = (figure, beat) => {
  figure.add(limb('19,14,.8 19,8,.8'), iron);
  // Two views of the winding key in the same frame of 9 by 6, so one position serves both. A
  // pattern of another size would make the key jump between beats.
  figure.grid(
    15,
    2,
    beat
      ? '...222... ..12.23.. ..12.23.. ..12.23.. ...223... ...222...'
      : '.222.222. 12.212.23 12..2..23 12.212.23 .2222223. ...222...',
    gold,
  );
  // The pair with dim 1 is listed first, so those legs go in before the other pair, and the body
  // comes after all four.
  for (const [x, dim] of [
    [14, 1],
    [26, 1],
    [11, 0],
    [23, 0],
  ] as const) {
    // The knee at x + 1.4 and y 24 ends this limb and starts the next, so both must use the same
    // point: for x 14 that is 15.4,24. The foot, three cells from x - 2, covers 12 to 14.
    figure.add(limb(`${x},19,1.5 ${x + 1.4},24,.9`), brass, { dim });
    figure.add(limb(`${x + 1.4},24,1 ${x},29.6,.8`), iron, { dim });
    figure.grid(x - 2, 29, '222', iron);
  }
  figure.add(limb('26,15,.8 29,12,.7 28,8,.7'), iron);
  figure.add(form(6, '8,17 10,13 17,12 25,13 28,17 25,21 18,20 11,22'), brass);
  figure.add(ball(19, 17, 3.6, 3.6), coal, { dim: 1 });
  // Both wheel patterns are 7 by 7, so their middle cell is 19,17, the centre of the coal ball
  // behind them. Switching the teeth makes the wheel seem to turn.
  figure.grid(
    16,
    14,
    beat
      ? '..y.y.. .yyyyy. yyy.yyy .y...y. yyy.yyy .yyyyy. ..y.y..'
      : '...y... .yyyyy. .yy.yy. yy...yy .yy.yy. .yyyyy. ...y...',
  );
  const head = figure.moved(0, beat);
  head.add(plate('11,8 15,4 15,12'), brass, { dim: 1 });
  head.add(plate('1.4,13 6,8 13,7 15,13 11,17 2,17'), brass);
  head.add(ball(8.6, 11, 2.2, 2.2), iron);
  head.grid(8, 10, beat ? 'ro rr' : 'rr or');
  head.grid(1, 15, '######## .1.1.1..', steel);
};

const homunculusToGo: Drawing = (figure, beat) => {
  figure.add(ball(12, 29.2, 2.4, 1.6), pink);
  figure.add(ball(19.6, 29.2, 2.4, 1.6), pink);
  figure.add(plate('12,1.4 20,1.4 19.4,7 12.6,7'), hide);
  figure.add(limb('10.6,7,1.2 21,7,1.2'), ice);
  figure.add(form(3, '8,11 11,8 21,8 24,11 24,26 22,28.4 10,28.4 8,26'), leaf);
  figure.grid(9, 9, '.gwwwgggggggg. gwwggggggggggg', ice);
  // Only the occupant bobs. The jar is added before it and the long highlight after it, both on
  // figure, so the glass stays still around it.
  const imp = figure.moved(0, beat);
  imp.add(limb('14,21,1.8 13,26,1.5'), pink);
  imp.add(limb('18,21,1.8 19,26,1.5'), pink);
  imp.add(ball(15.4, 16.6, 5.4, 4.8), pink);
  imp.grid(11, 14, '.ww...ww. ##w..##w. ##w..##w. ......... ..#####.. ...ppp...');
  imp.add(ball(10.4, 21.4, 1.5, 1.5), pink);
  imp.add(ball(21, 21.4, 1.5, 1.5), pink);
  figure.grid(21, 12, 'w. ww .w .w .w');
  figure.grid(beat ? 10 : 20, beat ? 11 : 24, 'l. .l');
};

const tenuredGnome: Drawing = (figure, beat) => {
  figure.add(limb(`20,19,1.8 25,22,1.6 24,25,1.4`), white, { dim: 1 });
  figure.add(form(6, '9,30.4 10,21 12,17 19,17 22,22 23,30.4'), white);
  figure.add(limb('14,20,.6 13.6,29,.6'), white, { dim: 2, edge: 'none' });
  figure.grid(16, 24, '333 ...', white);
  figure.grid(10, 29, '44444.44444', bark);
  const head = figure.moved(0, beat);
  head.add(form(3, '10,9 8,5 11,6 11,2 14,5 16,1.4 18,5 21,2.4 21,6 24,5 22,10'), white, {
    // Returns a fixed tone of 3 for the top rows instead of adding to the shaded one, so the tips
    // of the hair come out even. From y 4 down the shading is untouched.
    texture: (tone, _, y) => (y < 4 ? 3 : tone),
  });
  head.add(ball(22.4, 12.6, 1.8, 2.2), skin, { dim: 1 });
  head.add(ball(15.6, 12.6, 6, 5.6), skin);
  head.add(ball(12, 12, 3, 3), brass);
  head.add(ball(18.4, 12, 3, 3), brass);
  head.grid(10, 10, '.bbb...bbb. bwbb..bwbb. bbbb..bbbb. .bb....bb..');
  head.add(ball(13.6, 15.4, 2, 1.6), skin);
  head.grid(12, 18, '22222 .333.', white);
  // Sleeve and flask rise together as the head sinks. In the liquid, the yy pair also shifts one
  // cell to the right when beat goes back to 0.
  const flask = figure.moved(0, -beat);
  flask.add(limb('12,20,1.8 7,18,1.6 6,14,1.4'), white);
  flask.add(plate('4.4,4 7.6,4 7.6,7 10.4,13 1.6,13 4.4,7'), ice);
  flask.grid(3, 9, beat ? '.lll. lllll lyyll' : '.lll. lllll llyyl');
  figure.grid(beat ? 5 : 4, 1, beat ? '.g g.' : 'g. .g');
};

const boilermaw: Drawing = (figure, beat) => {
  figure.add(limb('21,9,2 22,3.4,2'), iron);
  figure.add(limb('19.6,3.4,.9 24.6,3.4,.9'), iron);
  figure.add(ball(beat ? 27 : 26, beat ? 2.4 : 3.4, 2.2, 1.5), white);
  figure.add(limb('11,25,2 10,28,1.6'), iron);
  figure.add(limb('21,25,2 22,28,1.6'), iron, { dim: 1 });
  figure.add(limb('7,29.4,1.3 12,29.4,1.3'), iron);
  figure.add(limb('19.6,29.4,1.3 24.6,29.4,1.3'), iron, { dim: 1 });
  // The claw grid on the next line adds beat just as this wrist does. The other arm, at the end,
  // subtracts it in both places, so one claw drops from 23 to 24 while the other lifts to 22.
  figure.add(limb(`26,15,1.6 29,19,1.4 28.4,${23 + beat},1.3`), iron, { dim: 1 });
  figure.grid(26, 23 + beat, '.222. 2...2 2...2 .2.2.', iron);
  figure.add(form(8, '5,17 7,9 16,6.4 25,9 27,17 25,25 16,27.4 7,25'), rust);
  figure.add(limb('6,11.6,.8 16,9.6,.8 26,11.6,.8'), brass, { edge: 'none' });
  figure.add(limb('5.6,23,.8 16,26,.8 26.4,23,.8'), brass, { edge: 'none' });
  figure.add(ball(14, 10.6, 4, 4), brass);
  figure.add(ball(14, 10.6, 2.8, 2.8), white);
  figure.grid(12, 8, beat ? '..... ....r ...r. ..#..' : '..... r.... .r... ..#..');
  figure.add(form(3, '6.4,20 8,16 14,15.6 21,16 22.6,20 20,24.4 9,24.4'), coal, { dim: 1 });
  // Both flame outlines have eight points and keep the corners 8,23.6 and 20,23.6, so the fire
  // flickers on a fixed base. The dark mouth goes in before it and the teeth after it.
  figure.add(
    glow(
      1,
      beat
        ? '8,23.6 8,19 11,21 13,17 15,20 18,17.6 21,20 20,23.6'
        : '8,23.6 9,18 12,20 15,17 17,20 20,18 21,21 20,23.6',
    ),
    flames,
  );
  figure.grid(8, 16, 't.t.t.t.t.t.t');
  figure.add(limb(`6,15,1.6 2.6,19,1.4 3,${23 - beat},1.3`), iron);
  figure.grid(1, 23 - beat, '.222. 2...2 2...2 .2.2.', iron);
};

/**
 * Keys 21 to 24 and 53 to 56 follow on from floor5 without overlap. A drawing left out of this
 * record cannot be reached from outside.
 */
export const floor6: Record<number, Drawing> = {
  21: branchBandit,
  22: upsideDowner,
  23: hiveLancer,
  24: judgeHootsworth,
  53: tickTockHound,
  54: homunculusToGo,
  55: tenuredGnome,
  56: boilermaw,
};
