/*
 * Follows a newcomer from the first download to the second room. One run looks at the order in
 * which the browser asks for files, the other plays the first fight and reloads the page after the
 * victory.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { endRoom, enterFirstFloor } from './fight.ts';
import { enterAsGuest, startGame, type TestGame, tap, tapTwice, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

it('brings what newcomers read and fill in before everything that can wait', async () => {
  const phone = await game.newPhone();
  // The browser lists these entries by their start time, so a smaller index means an earlier
  // request.
  const files = () => phone.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  const placeOf = async (file: RegExp) => (await files()).findIndex((name) => file.test(name));
  // A file that hasn't been asked for has the index -1, so the comparison must wait for the
  // catalogues.
  await expect.poll(() => placeOf(/catalogues/), { timeout: 60_000 }).toBeGreaterThan(0);
  const wayIn = await placeOf(/wayIn-.*js/);
  expect(wayIn).toBeGreaterThan(0);
  // The pattern finds whichever of the two kinds came first: `wayIn` at 3 passes if that one is at
  // 7.
  expect(wayIn).toBeLessThan(await placeOf(/catalogues|world-.*pictures/));
});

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
  // The reload comes after the first room was won, so the run has to go on in the second.
  await phone.getByRole('img', { name: /^Room 2 of/ }).waitFor();
});
