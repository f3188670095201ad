import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame();
});
afterAll(() => game.close());

const floor = (phone: Page, number: number) =>
  phone.getByRole('button', { name: new RegExp(`^Floor ${number} `) }).first();

/** A finger moves up the screen. Done when what it moved rests again. */
const pullUp = async (phone: Page, from: number, to: number): Promise<void> => {
  const session = await phone.context().newCDPSession(phone);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 206, y: from });
  for (let y = from; y >= to; y -= 40) await touch('touchMove', { x: 206, y });
  await touch('touchEnd');
  await phone.evaluate(() =>
    Promise.allSettled(
      document.getAnimations().flatMap((change) => (change instanceof CSSTransition ? change.finished : [])),
    ),
  );
};

it('leads from the village to the first monster of a floor and back', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone);
  await tap(phone, 'Shop');
  await pullUp(phone, 860, 500);
  await tap(phone, 'Dungeon');
  await floor(phone, 2).tap();
  await phone.getByText("You haven't unlocked this floor yet").tap();
  await floor(phone, 1).tap();
  await tap(phone, 'Enter');
  await untilOn(phone, 'dung');

  // Who comes back after an interruption is still there.
  await phone.reload();
  await untilOn(phone, 'dung');
  await tap(phone, 'Leave dungeon');
  await tap(phone, 'Leave');
  await untilOn(phone, 'mainMenu');
});

it('shows the charges that the server knows, also on the next day', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Bea' });
  const { characters } = game.server.game.state.accounts.at(-1)!;
  const empty = () => {
    characters[0]!.portals = { at: game.server.game.clock.now(), floors: Array(8).fill(0), grandDungeon: 0 };
  };
  const comeBack = async () => {
    await phone.reload();
    await untilOn(phone, 'mainMenu');
    await tap(phone, 'Dungeon');
  };

  empty();
  await comeBack();
  await floor(phone, 1).getByRole('img', { name: '0 of 5 charges' }).waitFor();
  await floor(phone, 1).tap();
  await tap(phone, 'Enter');
  await phone.getByText('This Portal is still recharging..').tap();

  // The next day begins while the player looks on.
  game.control({ moveClock: { days: 1 } });
  await floor(phone, 1).getByRole('img', { name: '5 of 5 charges' }).waitFor();
});

it('says when nobody answers', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Cora' });
  await tap(phone, 'Dungeon');
  await floor(phone, 1).tap();
  await game.stopServer();
  await tap(phone, 'Enter');
  await phone.getByText('Check your internet connection and try again!').waitFor();
  expect(await phone.locator('main').getAttribute('data-route')).toBe('mainMenu');
});
