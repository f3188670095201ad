/*
 * Plays back gestures against a small model of the browser's history, which stands in for both
 * `history` and `window`. The model passes over entries that a page left without a touch, as
 * browsers do, and that is what makes staying in the game hard. All moves take faked time.
 */
import { expect, it, vi } from 'vitest';
import { letNextGestureLeave, onBackGesture } from './backGesture.ts';

const MOMENT = 20;

/** The history of a game that was opened from the home screen: no page lies before it. */
class History extends EventTarget {
  private entries = [{ state: null as unknown, isPassedOver: false }];
  private place = 0;
  private isTouched = false;
  isLeft = false;

  get state() {
    return this.entries[this.place]!.state;
  }

  pushState(state: unknown) {
    // An entry is skipped by later gestures if the page pushes the next one before the player has
    // touched anything there.
    this.entries[this.place]!.isPassedOver = !this.isTouched;
    // Drops whatever lay ahead: a push at place 0 of three entries leaves two.
    this.entries = [...this.entries.slice(0, ++this.place), { state, isPassedOver: false }];
  }

  touch() {
    this.isTouched = true;
    this.dispatchEvent(new Event('pointerup'));
  }

  private arrive(place: number) {
    // Beyond either end nothing happens, not even a `popstate`.
    if (!this.entries[place]) return;
    this.place = place;
    // Every arrival needs a touch of its own.
    this.isTouched = false;
    this.dispatchEvent(new Event('popstate'));
  }

  back() {
    setTimeout(() => this.arrive(this.place - 1), MOMENT);
  }

  forward() {
    // The page before may not be there yet.
    this.isLeft = false;
    setTimeout(() => this.arrive(this.place + 1), MOMENT);
  }

  /** The player's gesture. */
  goBack() {
    // The nearest earlier entry that isn't passed over. With none, the result is -1 and the
    // gesture leaves the game.
    const place = this.entries.findLastIndex(({ isPassedOver }, entry) => entry < this.place && !isPassedOver);
    this.isLeft = place < 0;
    if (this.isLeft) this.dispatchEvent(new Event('beforeunload'));
    else this.arrive(place);
  }
}

it('keeps players in the game after a single touch until they may leave, and then lets the device close it', () => {
  vi.useFakeTimers();
  const device = new History();
  vi.stubGlobal('history', device);
  vi.stubGlobal('window', device);
  const heard = vi.fn();
  const goBack = (): [times: number, isLeft: boolean] => {
    device.goBack();
    // Long enough for a `back` and a `forward` that answer the gesture, at one moment each.
    vi.advanceTimersByTime(3 * MOMENT);
    return [heard.mock.calls.length, device.isLeft];
  };
  onBackGesture(heard);
  device.touch();
  // One touch has to do for all three gestures.
  expect([goBack(), goBack(), goBack()]).toEqual([1, 2, 3].map((times) => [times, false]));

  heard.mockImplementation(() => letNextGestureLeave(1_500));
  expect(goBack()).toEqual([4, false]);
  vi.advanceTimersByTime(1_500);
  // The permission from the fourth gesture has run out, so the fifth is heard and renews it. The
  // sixth comes within the 1,500 and leaves unheard.
  expect([goBack(), goBack()]).toEqual([
    [5, false],
    [5, true],
  ]);
  vi.advanceTimersByTime(1_500);
  // A late `forward` would have set `isLeft` back to false.
  expect(device.isLeft).toBe(true);
});
