/*
 * Draws the game's logo: a tree within a flame, and below it the name in letters built from rows
 * of points. `drawLogo` puts the two parts on one sheet, with the name centred by its measured
 * width. The flame can also be had alone, in any size, through `drawWoodInFlame`.
 */
import { Bitmap, type Colour } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign } from './sign.ts';
import { OUTLINE } from './tones.ts';

const WIDTH = 120;
const HEIGHT = 80;

/**
 * Each letter has ten rows, one for each colour of `glow`, and its rows are equally long because
 * `drawName` measures the first alone. A name can use just the letters listed here.
 */
const letters: Record<string, string[]> = {
  E: [
    '##########',
    '.####..###',
    '.####...##',
    '.####.#..#',
    '.#######..',
    '.#######..',
    '.####.#..#',
    '.####...##',
    '.####..###',
    '##########',
  ],
  M: [
    '####....####',
    '.####..####.',
    '.##########.',
    '.##########.',
    '.###.##.###.',
    '.###.##.###.',
    '.###....###.',
    '.###....###.',
    '.###....###.',
    '#####..#####',
  ],
  B: [
    '########..',
    '.########.',
    '.####.####',
    '.####.####',
    '.########.',
    '.########.',
    '.####.####',
    '.####.####',
    '.########.',
    '########..',
  ],
  R: [
    '########..',
    '.########.',
    '.####.####',
    '.####.####',
    '.########.',
    '.#######..',
    '.####.###.',
    '.####.####',
    '.####.####',
    '######.###',
  ],
  H: [
    '#####.#####',
    '.####.####.',
    '.####.####.',
    '.####.####.',
    '.#########.',
    '.#########.',
    '.####.####.',
    '.####.####.',
    '.####.####.',
    '#####.#####',
  ],
  O: [
    '..######..',
    '.########.',
    '####..####',
    '####..####',
    '####..####',
    '####..####',
    '####..####',
    '####..####',
    '.########.',
    '..######..',
  ],
  L: [
    '######....',
    '.####.....',
    '.####.....',
    '.####.....',
    '.####.....',
    '.####.....',
    '.####....#',
    '.####...##',
    '.####..###',
    '##########',
  ],
  T: [
    '##########',
    '###.##.###',
    '##.####.##',
    '#..####..#',
    '...####...',
    '...####...',
    '...####...',
    '...####...',
    '...####...',
    '..######..',
  ],
};

/** The letters glow from their feet, like logs in a fire. */
const glow: Colour[] = [
  0xfffff3c4, 0xffffe58a, 0xffffd75e, 0xffffc63e, 0xfffbad2c, 0xfff59424, 0xffec7a22, 0xffe06020, 0xffcb4720,
  0xffad3120,
];

const drawName = (name: string): Bitmap => {
  const shapes = [...name].map((letter) => letters[letter]!);
  // Counts one free column before the first letter and one after each: for EMBERHOLT that is 1 +
  // 93 + 9 = 103.
  const width = shapes.reduce((sum, [row]) => sum + row!.length + 1, 1);
  // The letters begin at 1, 1 and stay clear of the far edges too, so the outline has room all
  // round.
  const picture = new Bitmap(width + 1, glow.length + 3);
  let left = 1;
  for (const rows of shapes) {
    rows.forEach((row, y) => {
      [...row].forEach((point, x) => {
        if (point === '#') picture.set(left + x, y + 1, glow[y]!);
      });
    });
    left += rows[0]!.length + 1;
  }
  return picture.outlined(OUTLINE);
};

/** The game's sign: a wood in the heart of a flame. */
export const drawWoodInFlame = (size: number): Bitmap => {
  const flame = drawSign({ sign: 'flame', paints: ['orange'], size }, size + 2);
  // The tree's size and place are shares of the flame's size, so they scale together. For 58 the
  // tree is 34 points large and goes to 13, 25.
  const tree = Math.round(size * 0.58);
  flame.draw(
    drawSign({ sign: 'pine-tree', paints: ['earth', 'wood'], size: tree }, tree + 2),
    Math.round(size * 0.22),
    Math.round(size * 0.43),
  );
  return flame;
};

const drawLogo = (): Bitmap => {
  const logo = new Bitmap(WIDTH, HEIGHT);
  const name = drawName('EMBERHOLT');
  logo.draw(drawWoodInFlame(58), 30, 0);
  // A name 104 wide and 13 high goes to x 8, y 65, which leaves two rows free below it.
  logo.draw(name, Math.floor((WIDTH - name.width) / 2), HEIGHT - name.height - 2);
  return logo;
};

export const logoPicture: Picture = { name: 'icons/logo.png', draw: drawLogo };
