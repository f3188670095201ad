import { Bitmap, type Colour } from '../bitmap.ts';
import type { Picture } from '../picture.ts';
import { drawSign } from './sign.ts';
import { OUTLINE } from './tones.ts';

const WIDTH = 120;
const HEIGHT = 80;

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
  const width = shapes.reduce((sum, [row]) => sum + row!.length + 1, 1);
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

/** A wood in the heart of a flame, and the name below. */
const drawLogo = (): Bitmap => {
  const logo = new Bitmap(WIDTH, HEIGHT);
  const name = drawName('EMBERHOLT');
  logo.draw(drawSign({ sign: 'flame', paints: ['orange'], size: 58 }, 60), 30, 0);
  logo.draw(drawSign({ sign: 'pine-tree', paints: ['earth', 'wood'], size: 34 }, 36), 43, 25);
  logo.draw(name, Math.floor((WIDTH - name.width) / 2), HEIGHT - name.height - 2);
  return logo;
};

export const logoPicture: Picture = { name: 'icons/logo.png', draw: drawLogo };
