import { afterEach, beforeEach, expect, it } from 'vitest';
import { endRoom, enterFirstFloor } from './fight.ts';
import { enterAsGuest, startGame, type TestGame, tap, tapTwice, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

it('leads a new guest from the login page to the first reward, and a reload goes on from there', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Ana' });
  await enterFirstFloor(phone);
  const [ana] = [...game.server.game.online.values()].map(({ character }) => character);

  // A finger that slips chooses the skill; it doesn't use it.
  await tapTwice(phone.getByRole('button', { name: 'Strike' }));
  await tap(phone, 'Back');
  expect(ana!.soloRun!.run.turns).toBe(0);

  expect(await endRoom(phone)).toBe('Victory');
  const { coins } = ana!.basicData;
  expect(coins).toBeGreaterThan(0);
  await phone.getByText('Room Rewards:').waitFor();
  // The village is still there, unseen, with numbers of its own.
  await phone.getByText(String(coins), { exact: true }).filter({ visible: true }).first().waitFor();

  await phone.reload();
  await untilOn(phone, 'dung');
  await tap(phone, 'Status');
  await phone.getByRole('img', { name: /^Room 2 of/ }).waitFor();
});
