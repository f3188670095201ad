/*
 * Tests the store of repainted sprites: what it tells apart, what it reuses, what it shows when
 * repainting fails and when it forgets. The store belongs to the module and outlives each test, so
 * entries of earlier tests are still in it.
 */
import { deflateSync } from 'node:zlib';
import { decode } from 'fast-png';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bytesUrl } from '../pictures/pictures.ts';
import { writeChunks } from './png.ts';
import * as recolour from './recolour.ts';
import { recolouredUrl } from './recolouredSprites.ts';

/**
 * The spy still calls the real function; it only counts how often a sprite was not found in the
 * store.
 */
const repaint = vi.spyOn(recolour, 'recolourPalette');
const BLUE = 0xff0000ff;
const MINUTES = 60_000;

/** Two points: one in the player's colour, one in a colour of its own. */
const sprite = (...own: number[]) =>
  writeChunks([
    { kind: 'IHDR', data: new Uint8Array([0, 0, 0, 2, 0, 0, 0, 1, 8, 3, 0, 0, 0]) },
    { kind: 'PLTE', data: new Uint8Array([245, 185, 39, ...own]) },
    { kind: 'IDAT', data: deflateSync(new Uint8Array([0, 0, 1])) },
    { kind: 'IEND', data: new Uint8Array() },
  ]);
const paletteAt = (url: string) => decode(Buffer.from(url.split(',')[1]!, 'base64')).palette;

beforeEach(() => {
  // Faked timers also fake `Date.now`, by which the store tells the age of a sprite.
  vi.useFakeTimers();
  repaint.mockClear();
});
afterEach(() => vi.useRealTimers());

it('tells pictures in one colour apart, and repaints each once', () => {
  const [first, second] = [sprite(1, 2, 3), sprite(4, 5, 6)];
  expect(paletteAt(recolouredUrl(first, BLUE))).toEqual([
    [0, 0, 255],
    [1, 2, 3],
  ]);
  expect(paletteAt(recolouredUrl(second, BLUE))).toEqual([
    [0, 0, 255],
    [4, 5, 6],
  ]);
  expect(recolouredUrl(first, BLUE)).toBe(recolouredUrl(first, BLUE));
  expect(repaint).toHaveBeenCalledTimes(2);
});

it('shows a sprite that can not be repainted as it is', () => {
  // 60 bytes end inside the IDAT chunk, so `readChunks` gives nothing, no palette is found and the
  // plain address is returned at once.
  const damaged = sprite(1, 2, 3).slice(0, 60);
  expect(recolouredUrl(damaged, BLUE)).toBe(bytesUrl(damaged));
});

it('forgets the oldest when there are many', () => {
  const png = sprite(1, 2, 3);
  const ask = (colours: number, from = 0) => {
    for (let colour = from; colour < from + colours; colour++) recolouredUrl(png, 0xff000000 + colour);
  };
  ask(100);
  vi.advanceTimersByTime(4 * MINUTES);
  ask(100, 100);
  vi.advanceTimersByTime(2 * MINUTES);
  // Trimming happens only when a new sprite is made, so one more colour is needed. By now the
  // first hundred are six minutes old and go, while the second hundred are two minutes old and
  // stay.
  ask(1, 200);
  repaint.mockClear();
  ask(100, 100);
  expect(repaint).not.toHaveBeenCalled();
  ask(1);
  expect(repaint).toHaveBeenCalledOnce();
});
