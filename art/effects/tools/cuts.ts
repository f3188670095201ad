import { Bitmap, CLEAR } from '../../bitmap.ts';
import { between, chance } from './chance.ts';
import { type Layer, MIDDLE, SIDE } from './layers.ts';
import type { Ramp } from './ramps.ts';

const drawnAlone = (layer: Layer, ...[, moment]: Parameters<Layer>): Bitmap => {
  const drawn = new Bitmap(SIDE, SIDE);
  layer(drawn, moment);
  return drawn;
};

/** Shows only the points that pass, for instance those above the ground. */
export const only =
  (passes: (x: number, y: number, t: number) => boolean, layer: Layer): Layer =>
  (canvas, moment) =>
    canvas.draw(
      drawnAlone(layer, canvas, moment).map((colour, x, y) => (passes(x, y, moment.t) ? colour : CLEAR)),
      0,
      0,
    );

/** Comes up out of the ground within the first part of the time, and may sink back. */
export const emerging =
  (layer: Layer, { ground = 29, depth = 26, by = 0.4, sinksFrom = 1.1 } = {}): Layer =>
  (canvas, moment) => {
    const { t } = moment;
    const below = t < by ? (1 - t / by) ** 1.5 : t > sinksFrom ? ((t - sinksFrom) / (1 - sinksFrom)) ** 1.5 : 0;
    const drawn = drawnAlone(layer, canvas, moment);
    const off = Math.round(below * depth);
    canvas.draw(
      drawn.map((_, x, y) => (y <= ground ? drawn.get(x, y - off) : CLEAR)),
      0,
      0,
    );
  };

/** Waves through a picture like water: its rows, or its columns, shift to and fro. */
export const rippling =
  (layer: Layer, { amount = 1.5, along = 'x' as 'x' | 'y', length = 16, speed = 1 } = {}): Layer =>
  (canvas, moment) => {
    const drawn = drawnAlone(layer, canvas, moment);
    const off = (place: number) => Math.round(amount * Math.sin(2 * Math.PI * (place / length + moment.t * speed)));
    canvas.draw(
      drawn.map((_, x, y) => (along === 'x' ? drawn.get(x, y + off(x)) : drawn.get(x + off(y), y))),
      0,
      0,
    );
  };

/** Shakes by a point or two. */
export const shaking =
  (layer: Layer, amount = 1): Layer =>
  (canvas, moment) =>
    canvas.draw(drawnAlone(layer, canvas, moment), moment.frame % 2 ? amount : -amount, 0);

/** Points drop out one by one. */
export const dissolving =
  (layer: Layer, from = 0.5): Layer =>
  (canvas, moment) => {
    const gone = Math.max(0, (moment.t - from) / (1 - from));
    canvas.draw(
      drawnAlone(layer, canvas, moment).map((colour, x, y) =>
        chance((x >> 1) * 64 + (y >> 1), 7) < gone ? CLEAR : colour,
      ),
      0,
      0,
    );
  };

interface Breaking {
  seed?: number;
  /** Share of the time until cracks show and until it flies apart. */
  cracks?: number;
  breaks?: number;
  reach?: number;
  fall?: number;
}

/** Cracks, then flies apart in pieces. */
export const breaking =
  (
    layer: Layer,
    [border]: Ramp,
    { seed = 3, cracks = 0.15, breaks = 0.35, reach = 12, fall = 8 }: Breaking = {},
  ): Layer =>
  (canvas, moment) => {
    const whole = drawnAlone(layer, canvas, moment);
    if (moment.t < cracks) {
      canvas.draw(whole, 0, 0);
      return;
    }
    const centres = Array.from({ length: 6 }, (_, piece) => [
      10 + (piece % 2) * 12 + between(-3, 3, chance(seed, piece)),
      7 + Math.floor(piece / 2) * 9 + between(-3, 3, chance(seed + 1, piece)),
    ]);
    const nearest = (x: number, y: number) => {
      const distances = centres.map(([cx, cy]) => Math.hypot(x - cx!, y - cy!));
      const order = [...distances.keys()].sort((a, b) => distances[a]! - distances[b]!);
      return { piece: order[0]!, seam: distances[order[1]!]! - distances[order[0]!]! < 1.1 };
    };
    const t = Math.max(0, (moment.t - breaks) / (1 - breaks));
    const flung = 1 - (1 - t) ** 1.6;
    centres.forEach(([cx, cy], piece) => {
      if (t > 0.55 + 0.5 * chance(seed + 2, piece)) return;
      const [dx, dy] = [cx! - MIDDLE, cy! - MIDDLE];
      const length = Math.hypot(dx, dy) || 1;
      const part = whole.map((colour, x, y) => {
        const here = nearest(x, y);
        return here.piece === piece && !here.seam ? colour : CLEAR;
      });
      canvas.draw(
        part.outlined(border),
        Math.round((dx / length) * reach * flung),
        Math.round((dy / length) * reach * flung + fall * t * t),
      );
    });
  };

/** A bright band wanders over a surface from the upper left. Its border stays dark. */
export const glinting =
  (layer: Layer, [border, , , , glow]: Ramp, { from = 0, to = 1, width = 4 } = {}): Layer =>
  (canvas, moment) => {
    const place = between(-4, SIDE * 1.5, (moment.t - from) / (to - from));
    canvas.draw(
      drawnAlone(layer, canvas, moment).map((colour, x, y) => {
        const off = x + y * 0.5 - place;
        return colour >>> 24 && colour !== border && off >= 0 && off < width ? glow : colour;
      }),
      0,
      0,
    );
  };
