// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { dialogs, showConfirmDialog } from '../app/confirmDialog.ts';
import { Dropdown } from './Dropdown.tsx';
import { EquipmentSetSelector } from './EquipmentSetSelector.tsx';
import { SlideInMenuButton } from './SlideInMenuButton.tsx';
import { SlidingTabBar } from './SlidingTabBar.tsx';

// Vitest lifts this call above the imports, so the components get a silent function in place of
// the real sounds.
vi.mock('../app/soundEffects.ts', () => ({ playSoundEffect: vi.fn() }));

// Queries on `screen` search the whole document, so what one test rendered has to go before the
// next. Real timers come back here too, even when a test with fake ones fails halfway.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const tabs = ['Skins', 'Flares', 'Other'].map((name) => ({ name, width: '20cqw', gradient: 'red' }));

// A `selected` of -1 means that no tab is chosen yet. Tapping the chosen tab changes nothing,
// hence `undefined`. With `cycles`, the tap moves on from the chosen tab whichever one was hit:
// from 2, the last of three, a tap on Flares leads to 0 and not to 1.
it.each([
  { selected: 0, tapped: 'Other', wanted: 2 },
  { selected: -1, tapped: 'Skins', wanted: 0 },
  { selected: 1, tapped: 'Flares', wanted: undefined },
  { selected: 2, tapped: 'Flares', wanted: 0, cycles: true },
])('from tab $selected, a tap on $tapped leads to $wanted', ({ selected, tapped, wanted, cycles }) => {
  const onChange = vi.fn();
  render(<SlidingTabBar label="Shop" height="5cqh" {...{ tabs, selected, cycles, onChange }} />);
  fireEvent.click(screen.getByRole('tab', { name: tapped }));
  // Comparing the whole list of calls also catches a second call or an extra argument.
  expect(onChange.mock.calls).toEqual(wanted === undefined ? [] : [[wanted]]);
});

it('leads the keyboard along the tabs and round their ends', () => {
  render(<SlidingTabBar label="Shop" height="5cqh" selected={0} onChange={() => {}} tabs={tabs} />);
  // Each key goes to whatever has the focus at that moment, so every press continues from where
  // the one before it led.
  const press = (key: string) => fireEvent.keyDown(document.activeElement!, { key });
  act(() => screen.getByRole('tab', { name: 'Skins' }).focus());
  // The first press steps back over the start, from tab 0 to tab 2, and the second steps forward
  // over the end again. The third is a plain step between neighbours.
  for (const [key, name] of [
    ['ArrowLeft', 'Other'],
    ['ArrowRight', 'Skins'],
    ['ArrowRight', 'Flares'],
  ] as const) {
    press(key);
    expect(document.activeElement).toBe(screen.getByRole('tab', { name }));
  }
});

it('offers the equipment sets, and another one up to the ninth', () => {
  const [onSelect, onAdd] = [vi.fn(), vi.fn()];
  // The selected number 5 lies beyond the two sets of the first rendering. Summaries and names are
  // also incomplete on purpose: the second set has no summary, and the first has an empty name.
  const selector = (count: number) => (
    <EquipmentSetSelector
      {...{ selected: 5, count, onSelect, onAdd }}
      summaries={[{ floor: 3, element: 0 }]}
      names={['', 'Boss']}
    />
  );
  const { rerender } = render(selector(2));
  // A browser sends this event just before it shows a popover; here it is sent by hand. The
  // queries need `hidden: true` because a closed list doesn't count as accessible.
  fireEvent(screen.getByRole('listbox', { hidden: true }), new Event('beforetoggle'));
  // This is a function so that each use looks at the current document, also after the rendering
  // with nine sets.
  const options = () => screen.getAllByRole('option', { hidden: true });
  // An empty name falls back to the number of the set, counted from 1, and a missing summary reads
  // as floor 1.
  expect(options().map((option) => option.getAttribute('aria-label'))).toEqual(['Set1, F3', 'Boss, F1', 'Add']);
  // The button names the last set, since 5 is brought back into the range of 0 to 1.
  expect(screen.getByRole('button', { name: 'Equipment set: Boss, F1' })).toBeTruthy();

  fireEvent.click(options()[0]!);
  expect(onSelect).toHaveBeenCalledWith(0);
  // With two sets, option 2 is the one that adds. It must not count as a choice as well, so
  // `onSelect` stays at its single call from the first option.
  fireEvent.click(options()[2]!);
  expect(onAdd).toHaveBeenCalledOnce();
  expect(onSelect).toHaveBeenCalledOnce();

  rerender(selector(9));
  // Nine options are the nine sets alone; if adding were still offered, there would be ten.
  expect(options()).toHaveLength(9);
});

it('shows what is in a menu once it has grown, and no longer when it closes', () => {
  vi.useFakeTimers();
  const menu = (open: boolean) => (
    <SlideInMenuButton label="Ads" colour="red" face="face" onToggle={() => {}} open={open}>
      inside
    </SlideInMenuButton>
  );
  const { rerender } = render(menu(false));
  rerender(menu(true));
  expect(screen.queryByText('inside')).toBeNull();
  // This is as long as `useGrown` waits before it reports the full size. Before that, the contents
  // would be squeezed into a panel that is still growing.
  act(() => vi.advanceTimersByTime(250));
  expect(screen.getByText('inside')).toBeTruthy();
  rerender(menu(false));
  expect(screen.queryByText('inside')).toBeNull();
  expect(screen.getByRole('button', { name: 'Ads' })).toBeTruthy();
  // Opening again has to start from the small size. If the grown state outlived the closing, the
  // contents would show at once.
  rerender(menu(true));
  expect(screen.queryByText('inside')).toBeNull();
});

/**
 * Keeps the open state itself, so that a click and the Escape key really open and close the menu.
 * The test above sets `open` from outside and ignores `onToggle`.
 */
const Menu = () => {
  const [open, setOpen] = useState(false);
  return (
    <SlideInMenuButton label="Ads" colour="red" face="face" onToggle={setOpen} open={open}>
      inside
    </SlideInMenuButton>
  );
};

it('takes the keyboard along into a menu and back to its button', () => {
  vi.useFakeTimers();
  render(<Menu />);
  // A menu that starts closed must not draw the focus to itself when it is first shown.
  expect(document.activeElement).toBe(document.body);
  fireEvent.click(screen.getByRole('button', { name: 'Ads' }));
  act(() => vi.advanceTimersByTime(250));
  expect(document.activeElement).toBe(screen.getByRole('dialog', { name: 'Ads' }));
  // The key goes to the dialog, which has the focus by now. Closing removes that element, so
  // without a handover the keyboard would lose its place.
  fireEvent.keyDown(document.activeElement!, { key: 'Escape' });
  expect(document.activeElement).toBe(screen.getByRole('button', { name: 'Ads' }));
});

it('closes an open list when there is something to answer', async () => {
  const hide = vi.fn();
  // Puts a counting function where every element finds `hidePopover`, so the test sees the call
  // without a real popover.
  Object.defineProperty(HTMLElement.prototype, 'hidePopover', { value: hide, configurable: true });
  render(<Dropdown label="Floor" options={[{ value: 1, name: 'F1', view: 'F1' }]} selected={1} onChange={() => {}} />);
  // The promise is kept and not awaited yet, because it settles only once the dialog is answered.
  // Awaiting it here would never end.
  const invited = showConfirmDialog({ message: 'Ana invites you', button: 'Join' });
  await vi.waitFor(() => expect(hide).toHaveBeenCalledOnce());
  dialogs.shown!.answer(false);
  expect(await invited).toBe(false);
});
