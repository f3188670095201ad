// @vitest-environment happy-dom
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useDialog } from './useDialog.ts';

/**
 * The hook is called right in the ref, so each mounted Panel has one entry in the stack of open
 * dialogs for as long as it stays mounted.
 */
const Panel = ({ name, onClose }: { name: string; onClose: () => void }) => (
  <div ref={useDialog<HTMLDivElement>(onClose)} tabIndex={-1} role="dialog" aria-label={name} />
);

it('panels have the focus from the last to the first, and Escape closes the one on top', () => {
  const [closeLower, closeUpper] = [vi.fn(), vi.fn()];
  const shown = (lower: boolean, upper: boolean, isFading = false) => (
    <>
      <button type="button">Open</button>
      {lower && <Panel name="lower" onClose={closeLower} />}
      <div inert={isFading}>{upper && <Panel name="upper" onClose={closeUpper} />}</div>
    </>
  );
  const page = render(shown(false, false));
  // The button needs the focus before a panel mounts, as the hook notes the focused element at
  // that moment.
  screen.getByText('Open').focus();
  page.rerender(shown(true, false));
  page.rerender(shown(true, true));
  expect(document.activeElement?.getAttribute('aria-label')).toBe('upper');
  // The mocks only count, so the upper panel stays mounted after this call.
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect([closeLower.mock.calls.length, closeUpper.mock.calls.length]).toEqual([0, 1]);

  // On its way out it has been closed already.
  page.rerender(shown(true, true, true));
  // The upper panel now sits in an inert wrapper, so the search passes over it and reaches the
  // lower one: [0, 1] becomes [1, 1].
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect([closeLower.mock.calls.length, closeUpper.mock.calls.length]).toEqual([1, 1]);

  // Unmounting runs the hook's cleanup, which returns the focus to what had it when that panel
  // came up.
  page.rerender(shown(true, false));
  expect(document.activeElement?.getAttribute('aria-label')).toBe('lower');
  page.rerender(shown(false, false));
  expect(document.activeElement?.textContent).toBe('Open');
});
