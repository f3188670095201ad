// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { DeedStatus } from '../../protocol/exchange.ts';
import {
  type DailyReward,
  fetchRewardState,
  fetchRewardTable,
  openDailyChest,
  RewardKind,
} from '../../protocol/messages/rewards.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { covering } from '../app/covering.ts';
import { dropHint, npcMessages } from '../app/npcMessages.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { dailyChest, takeDailyReward } from './dailyChest.ts';
import { newsCorner, pickDay, refreshLoginRewards } from './newsCorner.ts';

/**
 * Coins without an amount, as long as the chests are closed.
 */
const days: DailyReward[] = Array.from({ length: 7 }, () => ({ kind: RewardKind.coins }));

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  await dataStore.set('basicData', newCharacterValues.basicData());
  server.answer(fetchRewardTable, { days });
  server.answer(fetchRewardState, { tableId: 1, day: 2, canOpen: true });
  await vi.runAllTimersAsync();
  await refreshLoginRewards({ always: true });
});

const coins = () => dataStore.read('basicData').coins;

// Follows one opening through its stages: the coins arrive first, the dialog comes after the
// animation, and the strip returns to the opened day once the dialog is answered.
it('puts what was inside into the bags at once, and shows the day that was opened', async () => {
  expect(newsCorner.day).toBe(2);
  pickDay(5);
  expect(newsCorner.day).toBe(5);

  server.answer(openDailyChest, { status: DeedStatus.done, reward: { kind: RewardKind.coins, amount: 70 } });
  server.answer(fetchRewardState, { tableId: 1, day: 3, canOpen: false });
  // Two presses in the same moment. Both promises must settle, yet only one request may reach the
  // server.
  const taken = [takeDailyReward(), takeDailyReward()];
  // After 10 milliseconds the coins are there and the dialog isn't, so the bags don't wait for the
  // lid.
  await vi.advanceTimersByTimeAsync(10);
  expect(coins()).toBe(70);
  expect(dialogs.shown).toBeUndefined();
  await vi.advanceTimersByTimeAsync(1_750);
  expect(dialogs.shown!.question.message).toBe('You opened the chest and found 70 Coins inside!');
  dialogs.shown!.answer(true);
  await Promise.all(taken);
  expect(server.received(openDailyChest.request)).toHaveLength(1);
  // Day 5 was picked and the server already says 3, but the chest just opened was that of day 2.
  expect(newsCorner.day).toBe(2);
});

// The server has opened the chest, but its answer never arrives. The state has moved on to day 3,
// the table now gives 70 for day 2, and the stored character has the coins. From these the same
// dialog must come about as from a proper answer.
it('shows what was inside also when the answer got lost', async () => {
  server.answerKey('basicData', { ...newCharacterValues.basicData(), coins: 70 });
  server.answer(openDailyChest, () => {
    server.drop();
    return null;
  });
  server.answer(fetchRewardState, { tableId: 1, day: 3, canOpen: false });
  server.answer(fetchRewardTable, { days: days.with(2, { kind: RewardKind.coins, amount: 70 }) });
  takeDailyReward();
  // Finding out about the loss takes a while, so the test waits for the animation to begin and
  // counts the time from there.
  await vi.waitUntil(() => dailyChest.opening);
  await vi.advanceTimersByTimeAsync(1_750);
  expect(dialogs.shown!.question.message).toBe('You opened the chest and found 70 Coins inside!');
  expect(coins()).toBe(70);
});

it('the kid makes way for whoever explains something, and has nothing to say meanwhile', async () => {
  server.answer(openDailyChest, { status: DeedStatus.done, reward: { kind: RewardKind.coins, amount: 70 } });
  // Two seconds are enough for the dialog to come up, and the later 1.5 for the kid to speak after
  // it. The state answer still says `canOpen`, which lets one test open the chest twice.
  const openChest = async () => {
    takeDailyReward();
    await vi.advanceTimersByTimeAsync(2_000);
    dialogs.shown!.answer(true);
    await vi.advanceTimersByTimeAsync(1_500);
  };
  await openChest();
  expect(npcMessages.shown).toBeDefined();
  // Clears the message of the first round, as otherwise the second couldn't show that nothing new
  // was said.
  dropHint();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(npcMessages.shown).toBeUndefined();

  // Covered for the whole second round and uncovered only afterwards, so the hint had its usual
  // time to appear and didn't.
  covering.set(true);
  await openChest();
  covering.set(false);
  expect(npcMessages.shown).toBeUndefined();
});
