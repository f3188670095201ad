// @vitest-environment happy-dom
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { FloorList } from './FloorList.tsx';

const [ROOM, ROOM_FOR_BAR] = [7, 114];

afterEach(() => vi.restoreAllMocks());

it('a list stands where the player left it, though the bar of the chosen floor is gone when they come back', () => {
  vi.useFakeTimers();
  let hasBar = true;
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockImplementation(() => (hasBar ? ROOM_FOR_BAR : ROOM));
  const offsets: number[] = [];
  const show = (chosen: number) => {
    hasBar = chosen >= 0;
    return (
      <FloorList offsets={offsets} list={0} hasBar={hasBar} chosen={chosen}>
        {(floor) => <p key={floor}>{floor}</p>}
      </FloorList>
    );
  };
  const scrollTop = () => {
    vi.advanceTimersToNextFrame();
    const list = screen.getByText('0').parentElement!;
    fireEvent.scroll(list);
    return list.scrollTop;
  };
  for (let fight = 0; fight < 3; fight++) {
    const { rerender, unmount } = render(show(-1));
    expect(scrollTop()).toBe(0);
    rerender(show(1));
    expect(scrollTop()).toBe(ROOM - ROOM_FOR_BAR);
    unmount();
  }
  vi.useRealTimers();
});
