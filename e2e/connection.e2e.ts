/*
 * Breaks the connection in three ways and checks that play goes on: during the first load, by
 * stopping the server, and by a line that falls silent. For the first and the last, the phone
 * reaches the game through a line from `layLine`, which can be disturbed while the server keeps
 * running.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { enterFirstFloor, isPlaying, strike } from './fight.ts';
import { enterAsGuest, startGame, type TestGame, tap } from './game.ts';
import { layLine } from './line.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ workers: true });
});
afterEach(() => game.close());

/** The server is gone, and the phone has noticed. */
const cutOff = async (phone: Page): Promise<void> => {
  // Begins to listen before the server stops, or the phone's next attempt to connect could be
  // missed.
  const tried = phone.waitForEvent('websocket');
  await game.stopServer();
  await tried;
};

it('begins anew when the line broke while the first page came', async () => {
  const line = await layLine(game.url);
  // The page itself gets through, but not all of its code.
  line.breakAfter(50_000);
  const phone = await game.newPhone(line.url);
  await phone.getByText('Emberholt').waitFor();
  // The page's own address fails when it tries to load itself anew over the broken line. Mended
  // sooner, the line would never put that attempt to the test.
  await phone.waitForEvent('requestfailed', (request) => request.url() === `${line.url}/`);
  line.mend();
  await enterAsGuest(phone, { name: 'Cora' });
});

it('leaves villagers and settings on the screen when the connection is lost, and the village in use', async () => {
  const phone = await game.newPhone();
  game.control({ tutorials: true });
  await enterAsGuest(phone, { name: 'Ana' });
  await phone.getByRole('dialog', { name: 'Welcome, adventurer!' }).waitFor();
  await cutOff(phone);
  await tap(phone, 'Skip');
  await tap(phone, 'Confirm');
  await tap(phone, 'Guide');
  await phone.getByRole('switch', { name: 'Disable Tutorials' }).tap();
  await phone.getByRole('button', { name: 'Guest Account' }).tap();
  await tap(phone, 'Link Account');
  await phone.getByLabel('New Name').fill('Anastasia');

  const back = phone.waitForEvent('websocket');
  await game.startServer();
  await back;
  // An open socket doesn't mean that the player is back, so this waits until the server counts her
  // as online.
  await expect.poll(() => game.server.game.online.size, { timeout: 60_000 }).toBe(1);
  // The half-filled form must survive the return of the connection.
  expect(await phone.getByLabel('New Name').inputValue()).toBe('Anastasia');
  await cutOff(phone);
  await tap(phone, 'Close');
  await tap(phone, 'Armory');
  await phone.getByText('Owned:').waitFor();
  await game.startServer();
});

it('plays a turn once that went out over a silent connection', async () => {
  const line = await layLine(game.url);
  const phone = await game.newPhone(line.url);
  await enterAsGuest(phone, { name: 'Bea' });
  await enterFirstFloor(phone);
  await phone.getByRole('button', { name: 'Strike' }).waitFor();
  line.goSilent();
  await strike(phone);
  await phone.getByRole('status', { name: 'Waiting for the turn' }).waitFor();
  await phone.getByText('uses Strike!').waitFor();
  await isPlaying(phone).waitFor({ state: 'hidden' });
  // The turn may go out again after the silence. Had the server played both, this would be 2.
  expect(game.character('Bea').soloRun!.run.turns).toBe(1);
});
