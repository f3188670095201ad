/*
 * Plays one long run in a browser, in which Ana furnishes her house and Bea then visits it. Twice
 * the server's answer is lost on purpose, when the bed is unlocked and when the house is saved,
 * and the page has to get over it. The furniture is checked in the accounts of the running server
 * and again on Ana's page after a reload.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { saveHouse, unlockObject } from '../protocol/messages/house.ts';
import { push } from './finger.ts';
import { closeOverlay, enterAsGuest, loseAnswer, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/** A finger rests on something, carries it there and lets go. */
const carry = async (phone: Page, name: string, x: number, y: number): Promise<void> => {
  const thing = phone.getByRole('button', { name, exact: true }).last();
  await thing.scrollIntoViewIfNeeded();
  // Measured only after the scrolling, which may have moved the thing on the screen.
  const box = (await thing.boundingBox())!;
  await push(phone, { x: box.x + box.width / 2, y: box.y + box.height / 2 }, { x, y }, { steps: 3, rest: 300 });
};

/**
 * Searches anew at each call, so that a repeated check sees what the server holds at that moment.
 * It compares only the first character of an account.
 */
const accountOf = (name: string) =>
  [...game.server.game.accounts.values()].find(({ characters }) => characters[0]!.basicData.name.startsWith(name))!;

it('keeps a house as it was furnished, and its visitors', async () => {
  const anas = await game.newPhone();
  await enterAsGuest(anas, { name: 'Ana' });
  game.control({ give: { player: 'Ana', coins: 200 } });
  await tap(anas, 'House');
  await tap(anas, 'Edit House');
  await tap(anas, 'Straw Bed');
  await tap(anas, 'Unlock');
  // Has to come before the tap, since it concerns a message that is still to be sent.
  loseAnswer(game, unlockObject);
  await tap(anas, 'Confirm');
  await tap(anas, 'Great');
  await closeOverlay(anas);

  // In the doorway, its buttons are close to the list.
  await carry(anas, 'Straw Bed', 206, 600);
  await tap(anas, 'Flip');
  await carry(anas, 'Wobbly Stool', 80, 500);
  // The keyboard can do it too.
  await anas.getByRole('button', { name: 'Wobbly Stool', pressed: true }).focus();
  await anas.keyboard.press('ArrowDown');
  await anas.keyboard.press('Enter');
  loseAnswer(game, saveHouse);
  await tap(anas, 'Save');
  await anas.getByRole('button', { name: 'Edit House' }).waitFor();
  const furniture = [
    { object: 11, x: 1, y: 5, flipped: false },
    { object: 14, x: 3, y: 6, flipped: true },
  ];
  // Tried again for up to ten seconds, because the connection was cut while saving. Just one of
  // the two is flipped, as Flip was tapped once.
  await vi.waitFor(() => expect(accountOf('Ana').playerHouseData.objects).toEqual(furniture), { timeout: 10_000 });
  await anas.reload();
  await untilOn(anas, 'mainMenu');
  await tap(anas, 'House');
  for (const name of ['Straw Bed', 'Wobbly Stool']) await anas.getByLabel(name).waitFor();

  const beas = await game.newPhone();
  await enterAsGuest(beas, { name: 'Bea' });
  game.control({ give: { player: 'Bea', level: 20 } });
  await beas.reload();
  await tap(beas, 'Multiplayer Dungeon');
  await beas.getByRole('button', { name: 'Invite', exact: true }).first().tap();
  // The whole name with a guest's digits, since the buttons below are found by their exact names.
  const { name } = accountOf('Ana').characters[0]!.basicData;
  await beas.getByLabel('Search Player').filter({ visible: true }).fill(name);
  await tap(beas, name);
  await tap(beas, `House of ${name}`);
  const visit = beas.getByRole('dialog', { name: `${name}'s House` });
  await visit.getByRole('button', { name: '👌' }).tap();
  await beas.getByText("I'll let this Adventurer know!").waitFor();

  const visitors = anas.getByLabel('Recent Visitors');
  await visitors.getByRole('button', { name: /^Profile of Bea/ }).waitFor();
  await visitors.getByText('👌').first().waitFor();
});
