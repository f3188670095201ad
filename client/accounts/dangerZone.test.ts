/*
 * Plays the player's side of deleting an account, merging it and resetting the tutorial, against a
 * fake server and a stubbed clipboard. Each test starts an action without awaiting it, answers its
 * questions one after the other, and then looks at what the server received and what is on screen.
 * Awaiting the action first would hang, as it waits for those answers. Questions left open at the
 * end are answered, so that they don't reach into the next test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DeedStatus } from '../../protocol/exchange.ts';
import { DeletionMark, getMergeCode, MergeCodeStatus, toggleDeletion } from '../../protocol/messages/accounts.ts';
import { resetTutorial as resetTutorialFrames } from '../../protocol/messages/village.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { navigateTo } from '../app/navigation.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { isServerConnected } from '../net/login.ts';
import { secureStorageWrite } from '../platform/secureStorage.ts';
import { dataStore } from '../store/dataStore.ts';
import { deleteAccount, requestMergeCode, resetTutorial } from './dangerZone.ts';

let server: FakeServer;
let clipboard: ReturnType<typeof vi.fn>;

// The guest code is stored for every test, but it matters only where isAnon says that the account
// is a guest's.
beforeEach(async () => {
  server = await startFakeGame();
  await secureStorageWrite('anonID', 'G'.repeat(36));
  npcMessages.hide();
  clipboard = vi.fn();
  vi.stubGlobal('navigator', { clipboard: { writeText: clipboard } });
});

/** The title of the question that was answered. */
const answerWith = async (yes: boolean): Promise<string | undefined> => {
  // Lets pending promises run, so that the question the action is about to ask has appeared.
  await vi.advanceTimersByTimeAsync(0);
  // Kept before answering, because the answer may already bring up the next question, and the
  // title returned has to be that of the answered one.
  const { shown } = dialogs;
  await shown?.answer(yes);
  await vi.advanceTimersByTimeAsync(0);
  return shown?.question.title;
};

it('marks an account for deletion once a guest has the code that could save it', async () => {
  await dataStore.set('isAnon', { guest: true });
  server.answer(toggleDeletion, { marked: DeletionMark.on });
  // In the first round the guest backs out at the login code and nothing may be sent. In the
  // second the guest goes on, and exactly one request goes out.
  for (const keepsCode of [false, true]) {
    const deleted = deleteAccount();
    // A second tap while the first is still being handled must not add a request.
    deleteAccount();
    expect(await answerWith(true)).toBe('Delete Account');
    expect(dialogs.shown?.question.button).toBe('Delete');
    expect(await answerWith(keepsCode)).toBe('Delete Account');
    await deleted;
    expect(server.received(toggleDeletion.request)).toHaveLength(keepsCode ? 1 : 0);
  }
  expect(clipboard).toHaveBeenCalledWith('G'.repeat(36));
  expect(isServerConnected()).toBe(false);
  expect(dialogs.shown?.question.message).toContain('marked for deletion');
  await answerWith(false);
});

// 9 has no entry among the answers, so it shows that an unknown status is treated like a refusal.
it.each([
  [DeletionMark.off, /Account Deletion disabled/],
  [DeletionMark.refused, /couldn't deliver/],
  [9, /couldn't deliver/],
])('says what became of a deletion that the server answers with %i', async (marked, expected) => {
  server.answer(toggleDeletion, { marked });
  const deleted = deleteAccount();
  await answerWith(true);
  await deleted;
  // A disabled deletion is told in a dialog, the failures by a villager, so the text is looked for
  // in both places.
  expect(dialogs.shown?.question.message ?? npcMessages.shown?.text).toMatch(expected);
  expect(isServerConnected()).toBe(true);
  await answerWith(false);
});

it('takes nothing from somebody who is still dressed', async () => {
  const sets = newCharacterValues.dungEquipSet();
  // Puts an item into the first equipment set, the one that counts as being dressed.
  await dataStore.set('dungEquipSet', sets.with(0, sets[0]!.with(6, { item: 3, level: 0 })));
  deleteAccount();
  await answerWith(true);
  requestMergeCode();
  await answerWith(true);
  await answerWith(true);
  // The merge asks twice before it checks the equipment, so this is its third dialog.
  expect(await answerWith(true)).toBe('Critical Action');
  expect(server.received(toggleDeletion.request)).toEqual([]);
  expect(server.received(getMergeCode.request)).toEqual([]);
});

it('shows who still wears something, which may be another character than the one that is played', async () => {
  const sets = newCharacterValues.dungEquipSet();
  await dataStore.update('basicData', (data) => ({ ...data, skin: 7 }));
  await dataStore.set('dungEquipSet', sets.with(0, sets[0]!.with(6, { item: 3, level: 0 })));
  // Slot 0 stays dressed while slot 1 is played, so the picture has to come from slot 0.
  await dataStore.selectSlot(1);
  deleteAccount();
  await vi.advanceTimersByTimeAsync(0);
  expect(dialogs.shown?.question.icon).toBe('skins/7.png');
  await answerWith(false);
  await dataStore.selectSlot(0);
});

it('shows a merge code until the player has taken it along', async () => {
  // The code is shown again only as long as the player is in the main menu.
  navigateTo('mainMenu');
  // The first copy fails, which leads to the dialog with its own copy button. 599 seconds are 9
  // full minutes and 59 seconds, announced as 9.
  clipboard.mockRejectedValueOnce(new Error('Not now'));
  server.answer(getMergeCode, { status: MergeCodeStatus.given, code: 'abc', seconds: 599 });
  const asked = requestMergeCode();
  await answerWith(true);
  await answerWith(true);
  expect(dialogs.shown?.question.message).toMatch(/abc[\s\S]*You have 9 minutes/);
  await answerWith(false);
  expect(dialogs.shown?.question.message).toContain('abc');
  await answerWith(true);
  await asked;
  expect(clipboard).toHaveBeenLastCalledWith('abc');
  expect(dialogs.shown).toBeUndefined();
});

it('has everything explained anew', async () => {
  await dataStore.set('tutorialData', Array(18).fill(1));
  await dataStore.set('essentialTutorialShown', [1]);
  server.answer(resetTutorialFrames, { status: DeedStatus.done });
  const reset = resetTutorial();
  await answerWith(true);
  await reset;
  expect(dataStore.read('tutorialData')).toEqual(Array(18).fill(0));
  expect(dataStore.read('essentialTutorialShown')).toEqual([]);
});
