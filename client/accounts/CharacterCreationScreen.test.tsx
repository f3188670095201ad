// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DEFAULT_COLOUR } from '../../rules/numbers.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { CharacterCreationScreen } from './CharacterCreationScreen.tsx';

// The messages run on timers, so the tests move the clock by hand instead of waiting.
beforeEach(() => vi.useFakeTimers());
// Pending timers run out before the real clock returns, or a message of one test could reach into
// the next.
afterEach(async () => {
  cleanup();
  await vi.runAllTimersAsync();
  vi.useRealTimers();
});

const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Replaces the whole value in one go, not key by key.
 */
const type = (value: string) => fireEvent.change(screen.getByLabelText('Character Name'), { target: { value } });

/** What a villager says next. */
const hear = async (): Promise<string | undefined> => {
  // Looks at the message 300 ms after the tap, then lets it run to its end so that the next one
  // starts from silence.
  await vi.advanceTimersByTimeAsync(300);
  const text = npcMessages.shown?.text;
  await vi.runAllTimersAsync();
  return text;
};

it('says what is missing until there is a path and a name, and then creates once', async () => {
  // This promise never settles, so the screen stays busy after the first creation and a second tap
  // has to be ignored.
  const onCreate = vi.fn(() => new Promise<void>(() => {}));
  render(<CharacterCreationScreen title="New Character" onCreate={onCreate} onBack={() => {}} />);
  type('Ana');
  tap('Create');
  expect(await hear()).toBe('Not so fast! Pick your starting Path first');
  tap('Mage');
  expect(await hear()).toBe('Tap on the sprite again to change its color.');
  for (const [name, said] of [
    ['', "A name can't be that short"],
    [' Ana', 'That is not a valid name around here'],
    ['Zoë', 'That is not a valid name around here'],
    ['___', 'That is not a valid name around here'],
    ['A'.repeat(16), 'This name is too long for me to remember, pick another one'],
  ] as const) {
    type(name);
    tap('Create');
    expect(await hear()).toBe(said);
  }
  expect(onCreate).not.toHaveBeenCalled();

  // Nobody has to wait until the last fault was told to its end.
  for (const [name, said] of [
    ['', "A name can't be that short"],
    ['A b', 'That is not a valid name around here'],
  ] as const) {
    // The second fault is typed while the message about the first is still up, and must replace it
    // within 300 ms.
    type(name);
    tap('Create');
    await vi.advanceTimersByTimeAsync(300);
    expect(npcMessages.shown?.text).toBe(said);
  }
  await vi.runAllTimersAsync();

  type('_A_');
  tap('Create');
  tap('Create');
  await vi.runAllTimersAsync();
  // Two taps made one call, with the path that tapping Mage picked and the colour left as it was.
  expect(onCreate.mock.calls).toEqual([[2, DEFAULT_COLOUR, '_A_']]);
});
