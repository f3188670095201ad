// @vitest-environment happy-dom
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { Events } from '../../protocol/catalogues/enumerations.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { HiddenEventItem } from './HiddenEventItem.tsx';

// Unmounting comes first, so that emptying the store has no component left to redraw. Real timers
// are back before the wait for clearAll.
afterEach(async () => {
  cleanup();
  vi.useRealTimers();
  await dataStore.clearAll();
});

it('goes when the hunt is over, also on a page that stays open', async () => {
  // Only these are faked, so setTimeout keeps running as usual. Date has to be among them, because
  // the advance below must move Date.now past huntEnds.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] });
  const huntEnds = Date.now() + 1.5 * MINUTE;
  await dataStore.update('eventData', (data) => ({ ...data, event: Events.halloween, huntEnds }));
  render(<HiddenEventItem place={0} mode="solo" />);
  expect(screen.queryByRole('button')).not.toBeNull();
  act(() => vi.advanceTimersByTime(2 * MINUTE));
  expect(screen.queryByRole('button')).toBeNull();
});
