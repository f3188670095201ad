import { Bitmap, CLEAR, type Colour } from '../bitmap.ts';
import { COLOURS, type ColourName, INK, SKINS, type SkinName, WHITE } from './colours.ts';

const SIZE = 32;

/** How a piece moves in the second picture of the idle loop, while the hero breathes out. */
type Motion =
  /** sinks one point with the shoulders */
  | 'sink'
  /** stands on the ground */
  | 'still'
  /** hangs from the shoulders: the upper half sinks, the lower half swings back */
  | 'sway'
  /** hovers: rises one point */
  | 'rise';

/**
 * A part of a figure, drawn as text, one letter a point:
 * `abc`, `def` and `ghi` are shadow, middle and light of its first, second and third colour,
 * `stu` those of the wearer's skin, `r` the cheeks, `k` is ink, `w` white, `.` leaves what lies below and `_` rubs it out.
 */
interface Piece {
  left: number;
  top: number;
  rows: readonly string[];
  motion: Motion;
  /** An ink line sets the piece off from what lies below. */
  outlined: boolean;
}

/** Used as a tag before the text: piece(10, 7, 'still')`...`. Pieces sink while the hero breathes out, unless told. */
export const piece =
  (left: number, top: number, ...traits: (Motion | 'outlined')[]) =>
  ([text]: TemplateStringsArray): Piece => ({
    left,
    top,
    rows: text!.trim().split(/\s+/),
    motion: traits.find((trait) => trait !== 'outlined') ?? 'sink',
    outlined: traits.includes('outlined'),
  });

/** A piece and the colours it comes in. */
type Layer = readonly [piece: Piece, ...colours: ColourName[]];

/** Somebody's skin and what they wear, from back to front. */
interface Look {
  skin: SkinName;
  layers: readonly Layer[];
  /** How many points everything above the legs sits lower than on others. */
  lower?: number;
}

export const look = (skin: SkinName, ...layers: Layer[]): Look => ({ skin, layers });

export const small = (tall: Look): Look => ({ ...tall, lower: 3 });

/** Looks by the number of their picture. */
export type Wardrobe = Record<number, Look>;

type Breath = 'in' | 'out';

/** Invisible itself, it takes away what lies below: hair that would stick out beside a hat. */
const RUBBED: Colour = 0x00000001;

const TONES_OF_COLOURS = ['abc', 'def', 'ghi'];
const TONES_OF_SKIN = 'stur';

const colourOf = (letter: string, colours: readonly ColourName[], skin: SkinName): Colour | undefined => {
  if (letter === 'k') return INK;
  if (letter === 'w') return WHITE;
  if (letter === '_') return RUBBED;
  if (TONES_OF_SKIN.includes(letter)) return SKINS[skin][TONES_OF_SKIN.indexOf(letter)];
  const place = TONES_OF_COLOURS.findIndex((tones) => tones.includes(letter));
  const colour = colours[place];
  return colour && COLOURS[colour][TONES_OF_COLOURS[place]!.indexOf(letter)];
};

const breathingOut = ({ motion, rows }: Piece, row: number): [right: number, down: number] => {
  if (motion === 'still') return [0, 0];
  if (motion === 'rise') return [0, -1];
  return motion === 'sink' || row < rows.length / 2 ? [0, 1] : [1, 0];
};

const drawPiece = ([piece, ...colours]: Layer, { skin, lower = 0 }: Look, breath: Breath): Bitmap => {
  const top = piece.motion === 'still' ? piece.top : piece.top + lower;
  const bitmap = new Bitmap(SIZE, SIZE);
  // From the hem up, so that a sinking row covers the one it runs into.
  for (const [row, letters] of [...piece.rows.entries()].reverse()) {
    const [right, down] = breath === 'in' ? [0, 0] : breathingOut(piece, row);
    for (const [column, letter] of [...letters].entries()) {
      if (letter === '.') continue;
      const colour = colourOf(letter, colours, skin);
      if (colour === undefined) throw new Error(`There is no colour for "${letter}" in "${letters}"`);
      bitmap.set(piece.left + column + right, top + row + down, colour);
    }
  }
  return bitmap;
};

/** Puts an ink line around all colours. Ink itself gets none, so that a bowstring stays one point thin. */
const inked = (drawn: Bitmap): Bitmap => {
  const outline = drawn.map((colour) => (colour === INK ? CLEAR : colour)).outlined(INK);
  outline.draw(drawn, 0, 0);
  return outline;
};

export const drawFigure = (look: Look, breath: Breath): Bitmap => {
  let figure = new Bitmap(SIZE, SIZE);
  for (const layer of look.layers) {
    const drawn = drawPiece(layer, look, breath);
    figure = figure.map((colour, x, y) => (drawn.get(x, y) === RUBBED ? CLEAR : colour));
    if (layer[0].outlined) {
      const line = inked(drawn).map((colour, x, y) => (figure.get(x, y) ? colour : CLEAR));
      figure.draw(line, 0, 0);
    }
    figure.draw(drawn, 0, 0);
  }
  return inked(figure);
};
