import type { Page } from 'playwright-core';

export interface Point {
  x: number;
  y: number;
}

interface Manner {
  /** How often the phone notices the finger on its way. */
  steps?: number;
  /** Milliseconds that it lies still at first. */
  rest?: number;
}

/** A finger goes from one point to another. */
export const push = async (phone: Page, from: Point, to: Point, { steps = 10, rest = 0 }: Manner = {}) => {
  const session = await phone.context().newCDPSession(phone);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  const between = (start: number, end: number, step: number) => start + ((end - start) * step) / steps;
  await touch('touchStart', from);
  if (rest > 0) await phone.waitForTimeout(rest);
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', { x: between(from.x, to.x, step), y: between(from.y, to.y, step) });
  }
  await touch('touchEnd');
};
