import { expect, it, vi } from 'vitest';
import { letNextGestureLeave, onBackGesture } from './backGesture.ts';

/** The history of a game that was opened from the home screen: no page lies before it. */
class History extends EventTarget {
  private entries: unknown[] = [null];
  private place = 0;
  isLeft = false;

  get state() {
    return this.entries[this.place];
  }

  pushState(state: unknown) {
    this.entries = [...this.entries.slice(0, ++this.place), state];
  }

  back() {
    if (this.place === 0) {
      this.isLeft = true;
    } else {
      this.place--;
      this.dispatchEvent(new Event('popstate'));
    }
  }
}

it('keeps players in the game until they may leave, and then lets the device close it', () => {
  vi.useFakeTimers();
  const device = new History();
  vi.stubGlobal('history', device);
  vi.stubGlobal('window', device);
  const heard = vi.fn();
  onBackGesture(heard);
  device.dispatchEvent(new Event('pointerup'));
  device.back();
  device.back();
  expect([heard.mock.calls.length, device.isLeft]).toEqual([2, false]);

  heard.mockImplementation(() => letNextGestureLeave(1_500));
  device.back();
  vi.advanceTimersByTime(1_500);
  device.back();
  expect([heard.mock.calls.length, device.isLeft]).toEqual([4, false]);
  device.dispatchEvent(new Event('pointerup'));
  device.back();
  expect([heard.mock.calls.length, device.isLeft]).toEqual([4, true]);
});
