/*
 * Tests the slot actions against a fake server: switching, deleting, resetting, creating and
 * merging characters. Most cases set the server's answers first, start an action, answer its
 * dialogs and then look at the store, the requests received or the words shown. Many of them lose
 * the answer on purpose by dropping the connection, since the client then has to learn from the
 * next login or the list of characters what really happened. The server, the store and the dialogs
 * are shared, so the order of these steps matters.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import {
  CharacterStatus,
  createCharacter,
  deleteCharacter,
  fetchCharacters,
  fetchSlotData,
  MergeStatus,
  mergeCharacter,
  resetCharacter,
  switchSlot,
} from '../../../protocol/messages/accounts.ts';
import { newAccountValues, newCharacterValues } from '../../../rules/newPlayer.ts';
import { dialogs } from '../../app/confirmDialog.ts';
import { npcMessages } from '../../app/npcMessages.ts';
import { waitOverlay } from '../../app/waitOverlay.ts';
import { type FakeServer, startFakeGame } from '../../net/fakeServer.ts';
import { npcLines } from '../../net/npcLines.ts';
import { secureStorageWrite } from '../../platform/secureStorage.ts';
import { dataStore } from '../../store/dataStore.ts';
import {
  createCharacterInSlot,
  deleteSlotCharacter,
  mergeCharacterIntoSlot,
  resetSlotCharacter,
  resetWithNewCharacter,
  switchCharacterSlot,
} from './slotActions.ts';

const ANA = 1;
/**
 * A player id unlike the slot number 1, so that a mix-up of the two would show.
 */
const BEA = 70_000;
const newcomer = { path: 2, colour: 0xff0073ff, name: 'Cy' } as const;

let server: FakeServer;
/** Whatever the player hears of the connection. */
const complaints = vi.fn();
// Registered once for the whole file, which is why the mock is cleared before each test.
npcLines.listen(complaints);

/** Ana plays, and Bea lives in the second slot. */
beforeEach(async () => {
  server = await startFakeGame();
  complaints.mockClear();
  npcMessages.hide();
  waitOverlay.hide();
  const basicData = newCharacterValues.basicData();
  // With characterSlots at 2 the slots 0, 1 and 2 are owned. Slot 2 stays free, and a new
  // character is made there further down.
  await dataStore.setInSlots([
    { slot: 0, key: 'purchaseData', value: { ...newAccountValues.purchaseData(), characterSlots: 2 } },
    { slot: 0, key: 'basicData', value: { ...basicData, name: 'Ana', level: 30 } },
    { slot: 1, key: 'basicData', value: { ...basicData, name: 'Bea', level: 29 } },
    { slot: 1, key: 'playerID', value: { mainId: ANA, ownId: BEA } },
  ]);
});

const settle = () => vi.advanceTimersByTimeAsync(0);
/**
 * The first settling lets the dialog come up, as there is nothing to answer before. The last one
 * lets the action go on with the answer.
 */
const answerWith = async (yes: boolean) => {
  await settle();
  await dialogs.shown!.answer(yes);
  await settle();
};
/**
 * Sets what the next login will say. Nothing changes in the client until it connects again.
 */
const greetAsBea = () => {
  server.greeting = server.greetingFor(0, { slot: 1, player: BEA, mainPlayer: ANA });
};

it('plays another character once the login says so, also when the answer got lost', async () => {
  // The first round gets a proper answer. In the second one, null stands for an answer that is
  // lost.
  for (const answer of [{ status: CharacterStatus.done, slot: 1, player: BEA }, null]) {
    greetAsBea();
    server.answer(switchSlot, () => answer && { ...answer });
    const logins = server.addresses.length;
    const switched = switchCharacterSlot(1);
    // The request has to reach the server before the connection is dropped, or this would test a
    // request that was never sent.
    await settle();
    if (!answer) server.drop();
    await switched;
    // One login is enough, since on a bad line the next one may fail.
    expect(server.addresses.length - logins).toBe(1);
    expect(dataStore.currentSlot).toBe(1);
    expect(dataStore.read('basicData').name).toBe('Bea');
    expect(waitOverlay.visible).toBe(false);
    // Puts Ana back in play, so that the second round also begins in slot 0.
    await server.logIn({ player: ANA });
  }
  expect(complaints).not.toHaveBeenCalled();
});

it('says goodbye to the character in play also when the answer got lost, and goes on as the first one', async () => {
  // Bea is in play here, so the account has to go over to the first slot for her to be deleted.
  await server.logIn({ slot: 1, player: BEA, mainPlayer: ANA });
  const character = newCharacterValues.basicData();
  server.answer(switchSlot, { status: CharacterStatus.done, slot: 0, player: ANA });
  // Runs when the deletion arrives: the server carries it out, prepares the list and the login
  // that show it, and then drops the line without answering. Setting these up after the drop could
  // be too late for the new connection.
  server.answer(deleteCharacter, () => {
    // The index serves as the slot, so Ana is in slot 0 and slot 1 has player 0, which means that
    // nobody lives there.
    server.answer(fetchCharacters, { slots: [ANA, 0].map((player, slot) => ({ slot, player, character })) });
    server.greeting = server.greetingFor(0, { player: ANA });
    server.drop();
    return null;
  });
  const deleted = deleteSlotCharacter(1);
  await answerWith(true);
  await deleted;
  expect(npcMessages.shown?.text).toMatch(/^Adventurers! They come and go/);
  expect([dataStore.currentSlot, dataStore.playerIdOfSlot(1)]).toEqual([0, 0]);
  expect(complaints).not.toHaveBeenCalled();
});

it('stays with a character whom the server keeps, and gives the screen back', async () => {
  server.answer(switchSlot, { status: CharacterStatus.refused });
  await switchCharacterSlot(1);
  // Now the server agrees to the switch but can't be reached for the login after it. The agreement
  // alone must not change the current slot.
  server.reachable = false;
  server.answer(switchSlot, { status: CharacterStatus.done, slot: 1, player: BEA });
  await switchCharacterSlot(1);
  expect(dataStore.currentSlot).toBe(0);
  expect(waitOverlay.visible).toBe(false);
});

it('tells to undress a character of whom only the server knows what it wears', async () => {
  server.answer(deleteCharacter, { status: CharacterStatus.refused });
  const deleted = deleteSlotCharacter(1);
  await settle();
  // Bea is at level 29 in the setup, one short of the level that the warning names.
  expect(dialogs.shown!.question.message).toMatch(/^Free Mastery Resets await this character at level 30\.\n\n/);
  await answerWith(true);
  // The player id goes along with the slot. After the refusal a second dialog comes up, and
  // declining it leaves Bea where she is.
  expect(server.received(deleteCharacter.request)).toEqual([{ slot: 1, player: BEA }]);
  expect(dialogs.shown!.question.title).toBe('Critical Action');
  await answerWith(false);
  await deleted;
  expect(dataStore.playerIdOfSlot(1)).toBe(BEA);
});

it("doesn't reset the first character while others live there, and says what goes with it", async () => {
  // Bea still lives in the second slot, so a different dialog appears than further down.
  resetSlotCharacter(0);
  await settle();
  expect(dialogs.shown!.question.title).toBe('Reset Account');
  await answerWith(false);

  // With the second slot empty Ana is the last one, and the question now lists what the whole
  // account would lose.
  await dataStore.clearSlot(1);
  resetSlotCharacter(0);
  await settle();
  expect(dialogs.shown!.question.message).toContain('Shards, purchases, collections and your House will be lost too.');
  await answerWith(false);
});

it('resets nothing before a guest has seen the login code', async () => {
  await secureStorageWrite('anonID', 'G'.repeat(36));
  await dataStore.set('isAnon', { guest: true });
  const reset = resetWithNewCharacter({ ...newcomer, slot: 0 });
  await answerWith(true);
  // The second dialog is recognised by its body, which carries more than a plain message.
  // Declining it must stop the reset before any request goes out.
  expect(dialogs.shown!.question.body).toBeDefined();
  await answerWith(false);
  await reset;
  expect(server.received(resetCharacter.request)).toEqual([]);
});

it('knows everything of a character who was merged into a slot, and nothing of the one before', async () => {
  // Belongs to Bea. It has to vanish when player 9 takes over the slot, or the newcomer would
  // inherit it.
  await dataStore.setInSlot(1, 'followedList', [7]);
  const character = { ...newCharacterValues.basicData(), name: 'Di' };
  server.answer(fetchCharacters, {
    slots: [
      { slot: 0, player: ANA, character },
      { slot: 1, player: 9, character },
    ],
  });
  const points = Array(19).fill(3);
  const charges = Array(8).fill(5);
  // Answers requests for charges and for mastery alike, echoing what was asked. As points are
  // present, fetchRecords stores them as mastery.
  server.answer(fetchSlotData, (asked) => ({ ...asked, points, dayStart: 60, charges, grandDungeonCharges: 1 }));
  server.answer(mergeCharacter, { status: MergeStatus.merged });
  await mergeCharacterIntoSlot({ slot: 1, name: 'Di', code: 'x', onWrong: () => {} });
  // The records of the slot are fetched beside the merge, so they may arrive after it has
  // finished.
  await settle();
  expect(dataStore.readForSlot('basicData', 1).name).toBe('Di');
  expect(dataStore.readForSlot('followedList', 1)).toEqual([]);
  expect(dataStore.readForSlot('masteryData', 1)).toEqual(points);
});

// Each row holds the word for the title, the action, the player ids by slot once the server has
// carried it out, and the words expected. In the first row, for example, player 9 has moved into
// slot 2.
it.each<[string, () => Promise<unknown>, number[], RegExp]>([
  ['made', () => createCharacterInSlot({ ...newcomer, slot: 2 }), [ANA, BEA, 9], /^Here's your new character!/],
  ['made anew', () => resetWithNewCharacter({ ...newcomer, slot: 1 }), [ANA, 9], /^All went well/],
  ['deleted', () => deleteSlotCharacter(1), [ANA, 0], /^Adventurers! They come and go/],
])('tells that a character was %s, and not to try again, when the answer got lost', async (_, act, players, words) => {
  const lose = () => {
    server.drop();
    return null;
  };
  server.answer(createCharacter, lose);
  server.answer(resetCharacter, lose);
  server.answer(deleteCharacter, lose);
  const character = newCharacterValues.basicData();
  // This list is the client's one source for the outcome here, as all three actions lose their
  // answer.
  server.answer(fetchCharacters, { slots: players.map((player, slot) => ({ slot, player, character })) });
  act();
  await answerWith(true);
  // The recovery takes several steps and some time. waitFor tries again until the words show,
  // moving the fake clock along between tries.
  await vi.waitFor(() => expect(npcMessages.shown?.text).toMatch(words));
});

it('ends an account that began anew also when the answer got lost', async () => {
  server.answer(resetCharacter, () => {
    // The login and the list both name player 9 in slot 0 instead of Ana. They are set before the
    // drop, so that the client finds them when it comes back.
    server.greeting = server.greetingFor(0, { player: 9 });
    const character = newCharacterValues.basicData();
    server.answer(fetchCharacters, { slots: [{ slot: 0, player: 9, character }] });
    server.drop();
    return null;
  });
  // Not awaited, because the action waits for the dialog that is answered next.
  resetWithNewCharacter({ ...newcomer, slot: 0 });
  await answerWith(true);
  await vi.waitFor(() => expect(npcMessages.shown?.text).toMatch(/^All right then!/));
});
