// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { dialogs } from '../../app/confirmDialog.ts';
import { npcMessages } from '../../app/npcMessages.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { equipmentAt, replaceCatalogue, resourceAt } from '../../catalogue/tables.ts';
import { noRewards } from '../../player/fightRewards.ts';
import { FightScorePanel } from './FightScorePanel.tsx';
import { RewardAmountsRow } from './RewardAmountsRow.tsx';
import { RoomLootList } from './RoomLootList.tsx';

// The ticking is counted by its calls, so the sound player becomes a mock.
vi.mock('../../app/soundEffects.ts', () => ({ playSoundEffect: vi.fn() }));

// Position in the catalogue is the number of an item, so the fallback record fills place 0 and the
// sword and the straw become number 1. Spreading the fallback supplies the fields that the tests
// don't care about.
beforeAll(() => {
  const stats = [[{ stat: 2 as const, value: 12 }]];
  replaceCatalogue('equipment', [equipmentAt(-1), { ...equipmentAt(-1), name: 'Wooden Sword', stats }]);
  replaceCatalogue('resources', [resourceAt(-1), { ...resourceAt(-1), name: 'Straw', description: 'It burns.' }]);
});
// Fake timers move the clock along with the timeouts, and the count needs both: it starts by
// timeout but measures its progress by Date.now. Clearing the mocks keeps one case's ticks out of
// the next.
beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * Neighbouring elements run together in this text without spaces, hence expectations such as
 * "-8RP".
 */
const text = (view: ReactNode) => render(view).container.textContent;

it('only what has changed shows', () => {
  expect(text(<RewardAmountsRow rewards={{ ...noRewards, coins: 1_234_567 }} />)).toBe('1,234,567Money');
  expect(text(<RewardAmountsRow rewards={noRewards} ratingPoints={-8} />)).toBe('-8RP');
});

// From 80 percent into the next level counts the 20 up to the level's end, not the 12 after it.
// Ticks equal the percent gained but stop at 15, and with no gain there is no percent and no
// sound.
it.each([
  ['some', { progressBefore: 40, progressAfter: 55, levelsGained: 0 }, '500+15%XP', 15],
  ['little', { progressBefore: 40, progressAfter: 42, levelsGained: 0 }, '500+2%XP', 2],
  ['no', { progressBefore: 40, progressAfter: 40, levelsGained: 0 }, '500XP', 0],
  ['a level and some', { progressBefore: 80, progressAfter: 12, levelsGained: 1 }, '500+20%+1!XP', 15],
  ['exactly a level of', { progressBefore: 30, progressAfter: 30, levelsGained: 1 }, '500+100%+1!XP', 15],
])('%s progress counts up and ticks', (_, progress, expected, ticks) => {
  const { container } = render(
    <RewardAmountsRow rewards={{ ...noRewards, experience: { gained: 500, ...progress } }} />,
  );
  // Still within the delay of 1,000 ms before counting.
  act(() => vi.advanceTimersByTime(900));
  expect(playSoundEffect).not.toHaveBeenCalled();
  // Makes 2,600 ms in all, past the delay and the longer count of 1,500 ms, so that the final
  // numbers stand.
  act(() => vi.advanceTimersByTime(1_700));
  expect(container.textContent).toBe(expected);
  const calls = vi.mocked(playSoundEffect).mock.calls;
  expect(calls.map(([sound, repeated]) => [sound, repeated!.times])).toEqual(ticks > 0 ? [[17, ticks]] : []);
});

it('a discarded piece tells why', async () => {
  render(<RoomLootList equipment={[{ item: 1, level: 0, discarded: true }]} />);
  fireEvent.click(screen.getByRole('button', { name: /Wooden Sword/ }));
  // The dialog opens some time after the click, so this polls until it is there.
  await vi.waitFor(() => expect(dialogs.shown).toBeDefined());
  const { question, answer } = dialogs.shown!;
  expect(question).toMatchObject({ icon: 'equipment/1.png', greyscale: true });
  // The question's body is rendered by itself, as no dialog view is mounted here. Level 0 of the
  // item reads as "Level 1" in it.
  const detail = text(question.body);
  expect(detail).toMatch(/^Wooden SwordLevel 1Auto-discarded/);
  answer(false);
});

// The gain stands before the score: 120 after 100 reads "+20" and then "120". Without an earlier
// score, or with an equal one, no gain shows.
it.each([
  [120, 100, '+20120'],
  [120, 120, '120'],
  [120, undefined, '120'],
  [0, 0, '0'],
])('a score of %i after %s reads "%s"', (score, before, expected) => {
  expect(text(<FightScorePanel score={score} before={before} newRecord={false} />)).toBe(`Fight Score${expected}`);
});

it('a score explains itself, unless there is none', async () => {
  render(<FightScorePanel score={0} newRecord />);
  fireEvent.click(screen.getByRole('button'));
  // The asynchronous advance also lets promises settle, so a message that comes late would be
  // noticed.
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(npcMessages.shown).toBeUndefined();
  // Removes the first panel, or the search for a button would find two.
  cleanup();
  render(<FightScorePanel score={7} newRecord />);
  fireEvent.click(screen.getByRole('button'));
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect(npcMessages.shown?.text).toMatch(/how well you fought/);
});
