// @vitest-environment happy-dom
import { act, render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Activity } from 'react';
import { expect, it, vi } from 'vitest';
import { keepWaitingViews } from './waitingViews.ts';

// A hidden Activity draws its content without running its effects, so the minute of fake time puts
// the view in the state of an area drawn long before it is needed.
it('shows a view that has waited for long without drawing it anew, unless something has changed', async () => {
  vi.useFakeTimers();
  // Has to run before the first render, because a view is registered while it is drawn.
  keepWaitingViews();
  const purse = observable({ coins: 1 });
  const draw = vi.fn(() => <p>{purse.coins} coins</p>);
  const Coins = observer(draw);
  const area = (mode: 'hidden' | 'visible') => (
    <Activity mode={mode}>
      <Coins />
    </Activity>
  );
  const first = render(area('hidden'));
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  first.rerender(area('visible'));
  expect(draw).toHaveBeenCalledOnce();

  const second = render(area('hidden'));
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  runInAction(() => {
    purse.coins = 2;
  });
  second.rerender(area('visible'));
  // Only the second container is asked, since the first view is still mounted and follows the same
  // purse.
  expect(second.container.textContent).toBe('2 coins');
  vi.useRealTimers();
});
