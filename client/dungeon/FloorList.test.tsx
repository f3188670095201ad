// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FloorList } from './FloorList.tsx';

/**
 * The browser scrolls below zero here: making way for the bar moves a list by 7 - 114 = -107.
 */
const [ROOM, ROOM_FOR_BAR] = [7, 114];

let offsets: number[];
let hasBar: boolean;
beforeEach(() => {
  vi.useFakeTimers();
  offsets = [];
  // happy-dom does no layout, so the height is made up. It is looked up when an effect asks, which
  // is why show sets hasBar before it renders.
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockImplementation(() => (hasBar ? ROOM_FOR_BAR : ROOM));
});
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const show = (chosen: number) => {
  hasBar = chosen >= 0;
  return (
    <FloorList offsets={offsets} list={0} hasBar={hasBar} chosen={chosen}>
      {(floor) => <p key={floor}>{floor}</p>}
    </FloorList>
  );
};
const list = () => screen.getByText('0').parentElement!;
const scrollTo = (top: number) => {
  list().scrollTop = top;
  fireEvent.scroll(list());
};
const scrollTop = () => {
  // FloorList moves its list in a frame effect. The scroll event then has to be fired by hand, or
  // the offset wouldn't be noted.
  vi.advanceTimersToNextFrame();
  fireEvent.scroll(list());
  return list().scrollTop;
};

it('a list stands where the player left it, though the bar of the chosen floor is gone when they come back', () => {
  for (let fight = 0; fight < 3; fight++) {
    const { rerender, unmount } = render(show(-1));
    expect(scrollTop()).toBe(0);
    rerender(show(1));
    expect(scrollTop()).toBe(ROOM - ROOM_FOR_BAR);
    unmount();
  }
});

it('the highest floors stay where they are when the bar goes, though the browser moves the list first', () => {
  const { rerender } = render(show(7));
  scrollTop();
  const top = -600;
  scrollTo(top + ROOM - ROOM_FOR_BAR);
  rerender(show(-1));
  // The bar's room is still the noted one, so this scroll must not overwrite the offset, -707 +
  // 114 = -593.
  scrollTo(top);
  expect(scrollTop()).toBe(top);
});
