/*
 * Plays the server's part towards the party questions: each test starts a fake game, pushes an
 * invitation, a challenge or a ready check, and moves the clock on. What counts is which question
 * `dialogs.shown` holds and which answers the fake server has received. The availability in
 * `partyStatus`, the memory game and the visibility of the page decide whether a question shows,
 * waits or is settled without the player. Most inviters have a number of their own, as questions
 * are told apart by it.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import {
  acceptInvitation,
  answerInvitation,
  answerReadyCheck,
  InvitationAnswer,
  pushFriendlyMatch,
  pushInvitation,
  pushReadyCheck,
  pushReadyCheckOver,
} from '../../protocol/messages/party.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { partyNotified } from '../app/gameNotifications.ts';
import { navigateTo } from '../app/navigation.ts';
import { memoryGame } from '../minigame/memoryGame.ts';
import { resetGameModels } from '../net/accountData.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { showSystemNotification } from '../platform/notifications.ts';
import { ana } from '../players/fakePlayers.ts';
import { dataStore } from '../store/dataStore.ts';
import { followParty } from './partyPushes.ts';

// With `spy` the real functions still run, and their calls are recorded for the expectations.
vi.mock('../platform/notifications.ts', { spy: true });

followParty();

it.each<[string, (server: FakeServer) => void]>([
  ['Party Invite', (server) => server.push(pushInvitation, { inviter: 258, row: ana })],
  ['Friendly Match Invite', (server) => server.push(pushFriendlyMatch, { challenger: 258, row: ana })],
  ['Multiplayer Dungeon', (server) => server.push(pushReadyCheck, { mode: 0, keeperHelp: false })],
])('the system tells somebody who looks away of a question, which waits for them: %s', async (title, ask) => {
  const server = await startFakeGame();
  server.answer(acceptInvitation, { result: 0 });
  await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, availability: 1 }, members }));
  // Stands in for the page with just a visibility and the means to send events, so the test can
  // hide it and bring it back.
  const page = Object.assign(new EventTarget(), { visibilityState: 'hidden' });
  vi.stubGlobal('document', page);
  // Runs even when an expectation fails, so the page made up here doesn't reach the next test.
  onTestFinished(() => void vi.unstubAllGlobals());
  // The rows share one spy. Without this, the calls of the row before would count towards the
  // single call expected below.
  vi.mocked(showSystemNotification).mockClear();

  ask(server);
  await vi.advanceTimersByTimeAsync(5_000);
  expect(showSystemNotification).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title }));
  expect(dialogs.shown).toBeUndefined();
  page.visibilityState = 'visible';
  page.dispatchEvent(new Event('visibilitychange'));
  await vi.advanceTimersByTimeAsync(1_600);
  expect(dialogs.shown?.question.title).toBe(title);
  dialogs.shown?.answer(true);
});

// With no `partyStatus` in the store yet, `takesNone` is false and the question shows. Once an
// availability of 0 is stored, the next push ends before a question is made.
it('an invitation comes through before the device has learned whether the player takes any', async () => {
  const server = await startFakeGame();
  server.answer(acceptInvitation, { result: 0 });
  server.push(pushInvitation, { inviter: 261, row: ana });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(dialogs.shown?.question.title).toBe('Party Invite');
  dialogs.shown?.answer(true);
  await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, availability: 0 }, members }));
  // Another inviter makes this a question of its own, so the yes given to 261 has no bearing on
  // it.
  server.push(pushInvitation, { inviter: 262, row: ana });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(dialogs.shown).toBeUndefined();
});

it('an invitation waits until the cards of the memory game are off the table', async () => {
  const server = await startFakeGame();
  await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, availability: 1 }, members }));
  memoryGame.show('board');
  server.push(pushInvitation, { inviter: 259, row: ana });
  // The board holds the question back for 20 seconds without dropping it.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(dialogs.shown).toBeUndefined();
  memoryGame.show('victory');
  await vi.advanceTimersByTimeAsync(0);
  expect(dialogs.shown?.question.title).toBe('Party Invite');
  // The question is gone 25 seconds after the push, although it came to the screen no more than 5
  // seconds ago.
  await vi.advanceTimersByTimeAsync(5_000);
  expect(dialogs.shown).toBeUndefined();
});

it('a match is turned down for who plays the memory game, not for who only looks at it', async () => {
  const server = await startFakeGame();
  onTestFinished(memoryGame.leave);
  navigateTo('minigame');
  memoryGame.show('start');
  server.push(pushReadyCheck, { mode: 1, keeperHelp: false });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(dialogs.shown?.question.title).toBe('PvP Match');
  dialogs.shown?.answer(true);
  // Lets `getReady` go on from the yes and tell the server before the board comes up.
  await vi.advanceTimersByTimeAsync(0);
  memoryGame.show('board');
  server.push(pushReadyCheck, { mode: 1, keeperHelp: false });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(dialogs.shown).toBeUndefined();
  // The first answer comes from the dialog, the second from `getReady` itself, which asks nothing
  // while the board is up.
  expect(server.received(answerReadyCheck)).toEqual([{ ready: true }, { ready: false }]);
});

it('nobody answers for the character before, and the same player may invite the next one', async () => {
  const server = await startFakeGame();
  server.answer(acceptInvitation, { result: 0 });
  await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, availability: 1 }, members }));
  const invite = async () => {
    server.push(pushInvitation, { inviter: 260, row: ana });
    await vi.advanceTimersByTimeAsync(2_000);
    return dialogs.shown?.question.title;
  };
  expect(await invite()).toBe('Party Invite');
  // The reset has to take the open question away without anybody having answered it.
  resetGameModels(false);
  await vi.advanceTimersByTimeAsync(0);
  expect(dialogs.shown).toBeUndefined();
  // The server has been told that the invitation was received, so the list isn't empty. Only a
  // refusal must be missing from it.
  expect(server.received(answerInvitation).map(({ answer }) => answer)).not.toContain(InvitationAnswer.declined);
  // The same inviter gives the same question key, so nothing kept from before the reset may stand
  // in the way.
  expect(await invite()).toBe('Party Invite');
  dialogs.shown?.answer(true);
});

it('a ready check that is taken back closes without an answer, and the next one shows', async () => {
  const server = await startFakeGame();
  const ask = async () => {
    server.push(pushReadyCheck, { mode: 1, keeperHelp: false });
    await vi.advanceTimersByTimeAsync(2_000);
    expect(dialogs.shown?.question.title).toBe('PvP Match');
  };
  await ask();
  server.push(pushReadyCheckOver, {});
  // Twenty seconds leave room for a late answer, which would then turn up in the list.
  await vi.advanceTimersByTimeAsync(20_000);
  expect([dialogs.shown, server.received(answerReadyCheck)]).toEqual([undefined, []]);
  await ask();
  dialogs.shown?.answer(true);
  await vi.advanceTimersByTimeAsync(100);
  expect(server.received(answerReadyCheck)).toEqual([{ ready: true }]);
});

it('a yes that led to no match doesn’t answer for the next one, of which a notification tells', async () => {
  const server = await startFakeGame();
  const notify = async () => {
    // The notification carries the message without the first byte of its frame.
    const data = pushReadyCheck.encode({ mode: 2, keeperHelp: false }).slice(1);
    partyNotified.announce({ data, sentAt: Date.now(), expiry: 15_000 });
    await vi.advanceTimersByTimeAsync(2_000);
  };
  await notify();
  dialogs.shown?.answer(true);
  await notify();
  expect(dialogs.shown).toBeUndefined();
  // The second ready check got its yes from the first one, without a dialog.
  expect(server.received(answerReadyCheck)).toEqual([{ ready: true }, { ready: true }]);
  // Once the server calls the match off, the earlier yes is forgotten and the third notification
  // asks again.
  server.push(pushReadyCheckOver, {});
  await notify();
  expect(dialogs.shown?.question.title).toBe('Grand Dungeon');
  dialogs.shown?.answer(false);
});
