import { Bitmap, type Colour } from '../bitmap.ts';
import { COLOURS, type ColourName, INK, SKINS, type SkinName } from './colours.ts';

export const SIZE = 32;

/** How a piece moves in the second picture of the idle loop, while the hero breathes out. */
export type Motion =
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
 * `stu` those of the hero's skin, `r` its cheeks, `k` is ink, `w` white, `.` leaves what lies below.
 */
export interface Piece {
  left: number;
  top: number;
  rows: readonly string[];
  motion: Motion;
  /** An ink line sets the piece off from what lies below. */
  cut: boolean;
}

export function piece(left: number, top: number, text: string, motion: Motion = 'sink', cut = false): Piece {
  return { left, top, rows: text.trim().split(/\s+/), motion, cut };
}

/** A piece and the colours it wears. */
export type Layer = readonly [piece: Piece, ...colours: ColourName[]];

const TONES_OF_LETTERS = ['abc', 'def', 'ghi'];

function colourOf(letter: string, colours: readonly ColourName[], skin: SkinName): Colour | undefined {
  if (letter === 'k') return INK;
  if (letter === 'w') return 0xfff7f7f7;
  const skinTone = 'stur'.indexOf(letter);
  if (skinTone >= 0) return SKINS[skin][skinTone];
  const material = TONES_OF_LETTERS.findIndex((letters) => letters.includes(letter));
  const name = colours[material];
  return name && COLOURS[name][TONES_OF_LETTERS[material]!.indexOf(letter)];
}

function place(motion: Motion, breathOut: boolean, row: number, rows: number): [dx: number, dy: number] {
  if (!breathOut || motion === 'still') return [0, 0];
  if (motion === 'rise') return [0, -1];
  if (motion === 'sink' || row < rows / 2) return [0, 1];
  return [1, 0];
}

function drawPiece(layer: Layer, skin: SkinName, breathOut: boolean): Bitmap {
  const [{ left, top, rows, motion }, ...colours] = layer;
  const bitmap = new Bitmap(SIZE, SIZE);
  // From the hem up, so that the sinking half covers the row it runs into.
  for (let row = rows.length - 1; row >= 0; row--) {
    const [dx, dy] = place(motion, breathOut, row, rows.length);
    [...rows[row]!].forEach((letter, column) => {
      if (letter === '.') return;
      const colour = colourOf(letter, colours, skin);
      if (colour === undefined) throw new Error(`No colour for "${letter}" in row "${rows[row]}"`);
      bitmap.set(left + column + dx, top + row + dy, colour);
    });
  }
  return bitmap;
}

/** Draws layers from back to front and puts an ink line around the whole. */
export function drawFigure(layers: readonly Layer[], skin: SkinName, breathOut: boolean): Bitmap {
  const figure = new Bitmap(SIZE, SIZE);
  for (const layer of layers) {
    const drawn = drawPiece(layer, skin, breathOut);
    if (layer[0].cut) {
      const line = inked(drawn).map((colour, x, y) => (figure.get(x, y) >>> 24 ? colour : 0));
      figure.draw(line, 0, 0);
    }
    figure.draw(drawn, 0, 0);
  }
  return inked(figure);
}

/** Puts an ink line around all colours. Ink itself gets none, so that a bowstring stays one point thin. */
function inked(figure: Bitmap): Bitmap {
  const outline = figure.map((colour) => (colour === INK ? 0 : colour)).outlined(INK);
  outline.draw(figure, 0, 0);
  return outline;
}
