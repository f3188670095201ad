/*
 * Checks the queue of villagers' messages: which are shown, for how long, and which are dropped.
 * Text, turn and hint are kept by the module, so every test must let its messages run out before
 * the next begins. The numbers follow from a message's time on the screen plus 300 ms of fading,
 * during which the next one still waits.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { npcMessages, showNpcMessage } from './npcMessages.ts';
import { showOverlay } from './overlays.ts';
import { chief, smith } from './speakers.ts';

beforeEach(() => vi.useFakeTimers());
afterEach(async () => {
  // Ends what is still shown or waiting, while the timers are still the fake ones.
  await vi.runAllTimersAsync();
  vi.useRealTimers();
});

/** What was on the screen in turn until everything is over. */
const watch = async (during: () => Promise<void>): Promise<string[]> => {
  const seen: string[] = [];
  const look = setInterval(() => {
    const text = npcMessages.shown?.text ?? '';
    // Only changes are noted. The empty text between two messages counts as one, so the same words
    // shown twice appear twice.
    if (text !== seen.at(-1)) seen.push(text);
  }, 50);
  await during();
  await vi.advanceTimersByTimeAsync(30_000);
  clearInterval(look);
  return seen.filter(Boolean);
};

it('shows one of a burst, and one more that comes late enough to wait for its end', async () => {
  const seen = await watch(async () => {
    for (let i = 0; i < 20; i++) showNpcMessage(smith(`Notice ${i}`));
    // The first holds its turn for 5,300 ms. The rest of the burst would wait longer than the
    // usual 3,300 and is dropped, while `Late` needs only 3,200.
    await vi.advanceTimersByTimeAsync(2_100);
    showNpcMessage(smith('Late'));
  });
  expect(seen).toEqual(['Notice 0', 'Late']);
});

it('says nothing twice while it is on the screen, and again later', async () => {
  const seen = await watch(async () => {
    showNpcMessage(smith('No!'));
    await vi.advanceTimersByTimeAsync(4_000);
    // At 4,000 ms the first is still up, so this one is ignored. The one at 6,000 comes after its
    // end and shows again.
    showNpcMessage(smith('No!'));
    await vi.advanceTimersByTimeAsync(2_000);
    showNpcMessage(smith('No!'));
  });
  expect(seen).toEqual(['No!', 'No!']);
});

it('goes at a tap, but the next one still waits for its time', async () => {
  showNpcMessage(chief('First'));
  await vi.advanceTimersByTimeAsync(3_000);
  npcMessages.hide();
  expect(npcMessages.shown).toBeUndefined();
  showNpcMessage(chief('Second'));
  // That is 5,200 ms after the first began, 100 short of the end of its turn; the tap has
  // shortened nothing.
  await vi.advanceTimersByTimeAsync(2_200);
  expect(npcMessages.shown).toBeUndefined();
  await vi.advanceTimersByTimeAsync(200);
  expect(npcMessages.shown?.text).toBe('Second');
});

it('a hint makes room for what matters more', async () => {
  showNpcMessage({ ...chief('Did you know?', 4), givesWay: true });
  await vi.advanceTimersByTimeAsync(1_000);
  showNpcMessage(chief('No!'));
  // The hint would have stayed for 9,000 ms. It ends at once, and only its fading is left to wait
  // for.
  await vi.advanceTimersByTimeAsync(300);
  expect(npcMessages.shown?.text).toBe('No!');
  await vi.advanceTimersByTimeAsync(4_999);
  expect(npcMessages.shown?.text).toBe('No!');
});

it('a hint doesn’t cover the panel to which it has led', async () => {
  showNpcMessage({ ...chief('Look in there'), givesWay: true });
  await vi.advanceTimersByTimeAsync(1_000);
  showOverlay('The panel');
  await vi.advanceTimersByTimeAsync(0);
  expect(npcMessages.shown).toBeUndefined();
});

it.each([
  [1, 0.1, 5_000],
  [2, 0.2, 7_000],
  [3, 0.25, 9_000],
  [4, 0.1, 9_000],
  [7, 0.1, 5_000],
])('level %i has its place and time', async (level, top, time) => {
  showNpcMessage(chief('Hear, hear', level));
  await vi.advanceTimersByTimeAsync(time - 1);
  expect(npcMessages.shown?.top).toBe(top);
  await vi.advanceTimersByTimeAsync(1);
  expect(npcMessages.shown).toBeUndefined();
});
