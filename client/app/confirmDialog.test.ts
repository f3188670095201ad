/*
 * Follows questions from the asking to the answer, on a fake clock and with a foreground that
 * tests can hold back. A question passes the queue and the foreground in promises, so tests let
 * these settle before they look at `dialogs.shown`. Queue and dialogs are shared by all tests: a
 * question left open would keep the next test's from showing.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { dialogs, endAllQuestions, explain, showConfirmDialog } from './confirmDialog.ts';

/**
 * The mock reads the promise at each call, so a test can put in another.
 */
const device = vi.hoisted(() => ({ inForeground: Promise.resolve() }));
vi.mock('../platform/foreground.ts', () => ({ untilInForeground: () => device.inForeground }));

beforeEach(() => vi.useFakeTimers());
afterEach(async () => {
  // Comes before the timers run, so that a question still waiting for the foreground isn't stuck
  // there.
  device.inForeground = Promise.resolve();
  await vi.runAllTimersAsync();
  vi.useRealTimers();
});

/**
 * No time passes, but promises that are ready go on.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);
const message = () => dialogs.shown?.question.message;

it('asks one after the other, each with its own answer', async () => {
  const first = showConfirmDialog({ message: 'First?' });
  const second = showConfirmDialog({ message: 'Second?' });
  await settle();
  const firstDialog = dialogs.shown!;
  firstDialog.answer(true);
  expect(await first).toBe(true);
  await settle();
  expect(message()).toBe('Second?');
  // A late tap on the dialog that is gone. Its promise is settled already, so the second question
  // stays unanswered.
  firstDialog.answer(true);
  await settle();
  expect(message()).toBe('Second?');
  dialogs.shown!.answer(false);
  expect(await second).toBe(false);
  expect(dialogs.shown).toBeUndefined();
});

it('takes no answer in its first moments when it has a deadline, and means no at the end', async () => {
  const answer = showConfirmDialog({ message: 'Join?', expiry: 10_000 });
  // 1,400 is below the shortest time of 1,500, so the yes that follows is ignored. After 8,500
  // more, at 9,900, the question still stands; the last 100 reach the deadline of 10,000.
  await vi.advanceTimersByTimeAsync(1_400);
  dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(8_500);
  expect(message()).toBe('Join?');
  await vi.advanceTimersByTimeAsync(100);
  expect(await answer).toBe(false);
});

it('drops a question that is nearly over when its turn comes', async () => {
  const first = showConfirmDialog({ message: 'First?' });
  const short = showConfirmDialog({ message: 'Short?', expiry: 30_000 });
  const third = showConfirmDialog({ message: 'Third?' });
  // Time runs from the asking, not from the showing: 30,000 - 29,000 leaves 1,000, less than
  // 1,500, so the short question is answered no without being seen.
  await vi.advanceTimersByTimeAsync(29_000);
  dialogs.shown!.answer(true);
  await first;
  expect(await short).toBe(false);
  await settle();
  expect(message()).toBe('Third?');
  dialogs.shown!.answer(true);
  await third;
});

it('waits for a player who looks elsewhere', async () => {
  let comeBack = () => {};
  device.inForeground = new Promise((resolve) => {
    comeBack = resolve;
  });
  const answer = showConfirmDialog({ message: 'Still here?' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(dialogs.shown).toBeUndefined();
  comeBack();
  await settle();
  dialogs.shown!.answer(true);
  expect(await answer).toBe(true);
});

it('ends what it shows and what waits, but nothing that is asked afterwards', async () => {
  // The first shows and the second waits in the queue. Both belong to the round that
  // `endAllQuestions` closes, while the third begins in the next.
  const before = [showConfirmDialog({ message: 'First?' }), showConfirmDialog({ message: 'Second?' })];
  await settle();
  endAllQuestions();
  const after = showConfirmDialog({ message: 'Third?' });
  expect(await Promise.all(before)).toEqual([false, false]);
  await settle();
  expect(message()).toBe('Third?');
  dialogs.shown!.answer(true);
  expect(await after).toBe(true);
});

it('explains a word of a question above it, and leaves with it', async () => {
  const answer = showConfirmDialog({ message: 'Learn Fury?' });
  await settle();
  // Shows at once, past the queue, because a dialog is already there. Nothing has to settle first.
  explain({ message: 'Fury strikes twice.' });
  expect([message(), dialogs.above?.question.message]).toEqual(['Learn Fury?', 'Fury strikes twice.']);
  dialogs.above!.answer(false);
  expect([message(), dialogs.above]).toEqual(['Learn Fury?', undefined]);
  explain({ message: 'Fury strikes twice.' });
  // The explanation isn't answered itself. It goes when the question below it clears the screen.
  endAllQuestions();
  expect(await answer).toBe(false);
  expect(dialogs.above).toBeUndefined();
});
