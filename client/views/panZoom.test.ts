/*
 * Checks the arithmetic of moving and zooming a canvas in its frame, mostly by comparing which
 * canvas point lies under a finger before and after.
 */
import { expect, it } from 'vitest';
import { type Bounds, centred, dragged, type Point, type View, within, zoomed } from './panZoom.ts';

const bounds: Bounds = {
  frame: { width: 400, height: 800 },
  canvas: { width: 1000, height: 1000 },
  leastScale: 0.5,
  mostScale: 2,
};
/**
 * Gives x = (400 - 1000) / 2 = -300 and y = (800 - 1000) / 2 = -100, at scale 1.
 */
const start = centred(bounds);

/** Which point of the canvas lies there. */
const under = ({ x, y, scale }: View, at: Point): Point => ({ x: (at.x - x) / scale, y: (at.y - y) / scale });

it('what lies under two fingers stays under them while they part and turn aside', () => {
  const before = [
    { x: 100, y: 300 },
    { x: 200, y: 300 },
  ];
  const after = [
    { x: 90, y: 350 },
    { x: 240, y: 350 },
  ];
  // The spread grows from 100 to 150, hence 1.5. The view lands at -510, -250, and the first
  // finger is over (400, 400) both times.
  const view = dragged(bounds, start, before, after);
  expect(view.scale).toBeCloseTo(1.5);
  for (const finger of [0, 1]) {
    const [was, is] = [under(start, before[finger]!), under(view, after[finger]!)];
    expect([is.x, is.y]).toEqual([expect.closeTo(was.x), expect.closeTo(was.y)]);
  }
});

it('zooms as far as it may, around the point that is meant', () => {
  const at = { x: 50, y: 700 };
  for (const [factor, scale] of [
    [10, 2],
    [0.1, 0.5],
  ] as const) {
    const view = zoomed(bounds, start, factor, at);
    expect(view.scale).toBe(scale);
    if (scale === 2) expect(under(view, at)).toEqual(under(start, at));
  }
});

it('never loses the canvas', () => {
  // The limits are 400 / 2 = 200 and 800 / 2 - 1000 = -600: an edge of the canvas stops at the
  // middle of the frame.
  expect(within(bounds, { x: 9_999, y: -9_999, scale: 1 })).toEqual({ x: 200, y: -600, scale: 1 });
});
