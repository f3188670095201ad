import { Bitmap } from '../../bitmap.ts';

/** Side of an effect's frames. */
export const SIDE = 32;
export const MIDDLE = SIDE / 2;

/** Where an animation stands: `t` runs from 0 to 1 over its frames. */
export interface Moment {
  t: number;
  frame: number;
  frames: number;
}

/** Draws what is to be seen at a moment. */
export type Layer = (canvas: Bitmap, moment: Moment) => void;

export const momentOf = (frame: number, frames: number): Moment => ({ t: (frame + 0.5) / frames, frame, frames });

export const together =
  (...layers: Layer[]): Layer =>
  (canvas, moment) => {
    for (const layer of layers) layer(canvas, moment);
  };

/** Squeezes an animation into a part of the time; before and after it nothing shows. */
export const during =
  (from: number, to: number, layer: Layer): Layer =>
  (canvas, moment) => {
    if (moment.t >= from && moment.t < to) layer(canvas, { ...moment, t: (moment.t - from) / (to - from) });
  };

/** Shows one moment of an animation all the time. */
export const still =
  (t: number, layer: Layer): Layer =>
  (canvas, moment) =>
    layer(canvas, { ...moment, t });

/** The first frames belong to one animation, the rest to another: a thing flies, then hits. */
export const inTurn =
  (count: number, first: Layer, second: Layer): Layer =>
  (canvas, { frame, frames }) =>
    frame < count ? first(canvas, momentOf(frame, count)) : second(canvas, momentOf(frame - count, frames - count));

const onOwnCanvas =
  (layer: Layer, finish: (drawn: Bitmap, canvas: Bitmap) => void): Layer =>
  (canvas, moment) => {
    const drawn = new Bitmap(SIDE, SIDE);
    layer(drawn, moment);
    finish(drawn, canvas);
  };

export const mirrored = (layer: Layer): Layer => onOwnCanvas(layer, (drawn, canvas) => canvas.draw(drawn, 0, 0, true));

export const upsideDown = (layer: Layer): Layer =>
  onOwnCanvas(layer, (drawn, canvas) =>
    canvas.draw(
      drawn.map((_, x, y) => drawn.get(x, SIDE - 1 - y)),
      0,
      0,
    ),
  );

export const moved = (x: number, y: number, layer: Layer): Layer =>
  onOwnCanvas(layer, (drawn, canvas) => canvas.draw(drawn, x, y));
