// @vitest-environment happy-dom
import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { RecentChangePop } from './appearing.tsx';

// Both children carry their own key, so the change of level replaces the button while its popping
// copy is still there.
it('leaves only the latest button behind, whatever its key is', async () => {
  vi.useFakeTimers();
  const show = (taps: number, level: number) => (
    <RecentChangePop value={taps}>
      <button key={level} type="button">{`Upgrade ${level}`}</button>
    </RecentChangePop>
  );
  const { rerender } = render(show(0, 1));
  rerender(show(1, 1));
  // Only the key changes here; the value stays at 1, so the pop that began one rendering earlier
  // is still running.
  rerender(show(1, 2));
  // One second is well past the 250 ms of a pop, so the timer has stored the new value and the
  // copy is gone.
  await act(() => vi.advanceTimersByTimeAsync(1_000));
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual(['Upgrade 2']);
});
