// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ConfirmDialogView } from './ConfirmDialogView.tsx';
import { ConfirmDialog, type Question } from './confirmDialog.ts';

// The fake clock must run before a dialog is rendered, since the reading time starts on mounting.
beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  // Unmounting comes first, so that the view clears its timers on the clock that made them.
  cleanup();
  vi.useRealTimers();
});

/**
 * Returns the spy that the dialog calls with the player's answer.
 */
const ask = (question: Question) => {
  const end = vi.fn();
  render(<ConfirmDialogView dialog={new ConfirmDialog(question, undefined, end)} />);
  return end;
};

it('takes the second half of a slow double tap for no answer where a yes counts for good', async () => {
  const end = ask({ message: 'Publish this dungeon?', button: 'Publish', binding: true });
  // One millisecond short of the 600 that count as reading, so the button is still disabled. The
  // next step makes it 599 + 1 = 600 and enables it.
  act(() => vi.advanceTimersByTime(599));
  fireEvent.click(screen.getByText('Publish'));
  expect(end).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  fireEvent.click(screen.getByText('Publish'));
  expect(end).toHaveBeenCalledWith(true);
});

it('takes an answer at once elsewhere', () => {
  const end = ask({ message: 'Leave dungeon?', button: 'Leave' });
  fireEvent.click(screen.getByText('Leave'));
  expect(end).toHaveBeenCalledWith(true);
});
