/*
 * Follows characters as they are created, switched, deleted, merged into another account and
 * brought back on a new device. The phones do what a player would, while the accounts on the
 * server show what really became of the characters. Before several of the requests, `loseAnswer`
 * is set for that kind of message, and the run must still reach the same end.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { createCharacter, deleteCharacter, mergeCharacter, switchSlot } from '../protocol/messages/accounts.ts';
import { linkAccount } from '../protocol/messages/login.ts';
import { answer, closeOverlay, enterAsGuest, loseAnswer, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/**
 * Compares the beginning of the name in the first slot, whichever character is being played. Names
 * in one test must therefore not begin alike.
 */
const accountOf = (name: string) =>
  [...game.server.game.accounts.values()].find(({ characters }) => characters[0]!.basicData.name.startsWith(name));

/**
 * The colon ends the number, so slot 1 could not be taken for a slot 10.
 */
const openSlot = (phone: Page, slot: number): Promise<void> =>
  phone.getByRole('button', { name: new RegExp(`^Character Slot ${slot}:`) }).tap();

/**
 * Needs the House button within reach. The greeting shows that the switch is done, so gifts and
 * taps that follow meet the new character.
 */
const play = async (phone: Page, slot: number, name: string): Promise<void> => {
  await tap(phone, 'House');
  await openSlot(phone, slot);
  await tap(phone, 'Switch');
  await phone.getByText(`Oh, hey there ${name}`).waitFor();
};

it('lets a player buy a slot, play a second character there and find the first one as it was', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Ana' });
  // The shards pay for the slot. The 77 coins mark Ana, as the 5 given later mark Bea, so a mix-up
  // of the two would show.
  game.control({ give: { player: 'Ana', level: 12, coins: 77, shards: 5_000 } });

  await tap(phone, 'House');
  await openSlot(phone, 2);
  await tap(phone, 'Buy');
  await tap(phone, 'Confirm');
  await tap(phone, 'Yay!');
  await closeOverlay(phone);
  await tap(phone, 'World Map');
  await tap(phone, 'House');
  await openSlot(phone, 2);
  await tap(phone, 'New Character');
  await tap(phone, 'Mage');
  await phone.getByLabel('Character Name').fill('Bea');
  await tap(phone, 'Create');
  loseAnswer(game, createCharacter);
  await tap(phone, 'Confirm');
  await phone.getByText("Here's your new character!").waitFor();
  loseAnswer(game, switchSlot);
  await play(phone, 2, 'Bea');
  // This list is kept and read again after the switch and the deletion, so it has to be the
  // account's own and not a copy.
  const { characters } = accountOf('Ana')!;
  game.control({ give: { player: 'Bea', coins: 5 } });

  await play(phone, 1, 'Ana');
  await tap(phone, 'House');
  await openSlot(phone, 1);
  await phone.getByRole('dialog').getByText('77', { exact: true }).waitFor();
  // There are nine places. Empty ones hold no character, and `?.` turns them into undefined.
  expect(characters.map((character) => character?.basicData.coins)).toEqual([77, 5, ...Array(7).fill(undefined)]);

  await closeOverlay(phone);
  await tap(phone, 'World Map');
  await play(phone, 2, 'Bea');
  await tap(phone, 'House');
  await openSlot(phone, 2);
  await tap(phone, 'Delete');
  loseAnswer(game, deleteCharacter);
  await answer(phone, 'Proceed');
  await phone.getByText('Adventurers! They come and go all the time...').waitFor();
  expect(characters[1]).toBeNull();
  await tap(phone, 'House');
  await openSlot(phone, 2);
  // The slot outlives its character: it offers a new one instead of asking to be bought again.
  await phone.getByRole('button', { name: 'New Character' }).waitFor();
});

it("takes another account's character in, which can't be entered by itself any more", async () => {
  const other = await game.newPhone();
  await enterAsGuest(other, { name: 'Cy', path: 'Rogue' });
  // The merge form needs the full name, of which "Cy" may be just the beginning.
  const name = accountOf('Cy')!.characters[0]!.basicData.name;
  await tap(other, 'Guide');
  await tap(other, 'Danger Zone');
  await tap(other, 'Merge Account');
  await tap(other, 'Confirm');
  await tap(other, 'I agree');
  const notice = other.getByRole('dialog', { name: 'Merge Account Code' });
  // The code may be read from the clipboard once this notice says that it is there.
  await notice.getByText('It has been copied to your clipboard.').waitFor();
  const code = await other.evaluate(() => navigator.clipboard.readText());

  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Di' });
  const account = accountOf('Di')!;
  // Sets the bought slot on the server directly, behind the page's back. The reload lets the page
  // learn of it.
  game.server.game.accounts.change(account).purchaseData.characterSlots = 1;
  await phone.reload();
  await untilOn(phone, 'mainMenu');
  await tap(phone, 'House');
  await openSlot(phone, 2);
  await tap(phone, 'Merge Account');
  await tap(phone, 'Close');
  await phone.getByLabel('Character Name').fill(name);
  await phone.getByLabel('Merge Code').fill(code);
  loseAnswer(game, mergeCharacter);
  await tap(phone, 'Merge Account');
  await phone.getByRole('dialog', { name }).waitFor();

  // This phone is sent to the login page without a tap of its own. Its old guest login then has to
  // be refused.
  await untilOn(other, 'login');
  await other.reload();
  await tap(other, 'Connect');
  await other.getByText('I do not know you! You shall not pass!').waitFor();
  await tap(other, 'Logout');
  await other.getByRole('dialog', { name: 'Guest Logout' }).getByRole('button', { name: 'Logout' }).tap();
  await other.getByRole('button', { name: 'Sign in as Guest' }).waitFor();
  expect(accountOf('Cy')).toBeUndefined();
});

it('brings a guest who linked the account back on a new device', async () => {
  const lost = await game.newPhone();
  await enterAsGuest(lost, { name: 'Eve' });
  await tap(lost, 'Guide');
  await tap(lost, 'Guest Account');
  await tap(lost, 'Link Account');
  await lost.getByLabel('New Name').fill('Evelyn');
  lost.once('dialog', (question) => question.accept("Eve's sign-in"));
  loseAnswer(game, linkAccount);
  await tap(lost, 'Sign in with Google');
  await lost.getByText("Now I'll know you, wherever you come from!").waitFor();
  await lost.getByRole('button', { name: 'Guest Account' }).waitFor({ state: 'hidden' });
  // Closing the context discards what this device had stored, so the sign-in is the one way back
  // to Eve's account.
  await lost.context().close();

  const phone = await game.newPhone();
  phone.once('dialog', (question) => question.accept("Eve's sign-in"));
  await tap(phone, 'Sign in with Google');
  await tap(phone, 'Agree');
  // Coming to the main menu, not to the sign-up page, shows that the account was found.
  await untilOn(phone, 'mainMenu');
  await tap(phone, 'House');
  await phone.getByRole('button', { name: 'Character Slot 1: Evelyn' }).waitFor();
});
