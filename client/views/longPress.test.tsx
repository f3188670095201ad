// @vitest-environment happy-dom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { useLongPress } from './longPress.ts';

/** Says how often something was done, so that it is drawn anew in the middle of a press. */
const Pin = () => {
  // Both counts share one object, and each handler copies the `done` of its own render. A handler
  // kept from an earlier render would write old counts back, and the texts expected below would
  // not come out.
  const [done, setDone] = useState({ taps: 0, presses: 0 });
  const pressing = useLongPress(() => setDone({ ...done, presses: done.presses + 1 }));
  return (
    <button type="button" onClick={() => setDone({ ...done, taps: done.taps + 1 })} {...pressing}>
      {done.taps} taps, {done.presses} presses
    </button>
  );
};

it('tells a tap from a finger that rests or moves on', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  render(<Pin />);
  const pin = screen.getByRole('button');
  const touch = (time: number, clientX = 0, end: Element = pin) => {
    fireEvent.pointerDown(pin, { clientX: 0, clientY: 0 });
    fireEvent.pointerMove(pin, { clientX, clientY: 0 });
    // The press sets state from within the timer, so `act` lets React draw the result before the
    // text is read.
    act(() => vi.advanceTimersByTime(time));
    fireEvent.pointerUp(pin);
    fireEvent.click(end);
    return pin.textContent;
  };
  expect(touch(400)).toBe('1 taps, 0 presses');
  expect(touch(600)).toBe('1 taps, 1 presses');
  expect(touch(600)).toBe('1 taps, 2 presses');
  // 30 pixels exceed the SLOP of 8, so the move clears the timer and the click counts as a tap,
  // even after 600 ms.
  expect(touch(600, 30)).toBe('2 taps, 2 presses');

  // What the press opened lies under the finger now.
  const opened = document.body.appendChild(document.createElement('button'));
  const closed = vi.fn();
  opened.addEventListener('click', closed);
  expect(touch(600, 0, opened)).toBe('2 taps, 3 presses');
  expect(closed).not.toHaveBeenCalled();
  // The swallowing ended with that one click, so a fresh touch gets through.
  fireEvent.pointerDown(opened);
  fireEvent.click(opened);
  expect(closed).toHaveBeenCalledOnce();
});
