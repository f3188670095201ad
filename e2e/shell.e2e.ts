/*
 * Checks the frame around the game: a quiet start, a start without a network, and the layers that
 * lie above the village. The second test puts first a guard and then a notice over the page, and
 * tries the same button before, during and after the notice. That way a refused tap can be laid to
 * the notice alone.
 */
import type { Locator } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { enterAsGuest, startGame, type TestGame, tap, untilKept, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ workers: true });
});
afterEach(() => game.close());

/**
 * A trial makes the checks of a tap without tapping. A covered button fails them until the 500 ms
 * are up, which gives false.
 */
const canBeTapped = (target: Locator): Promise<boolean> =>
  target.tap({ trial: true, timeout: 500 }).then(
    () => true,
    () => false,
  );

it('starts without a warning, and later without a network', async () => {
  const phone = await game.newPhone();
  const warnings: string[] = [];
  phone.on('console', (line) => ['warning', 'error'].includes(line.type()) && warnings.push(line.text()));
  // The page was open before anybody listened, so it starts once more to have its whole start
  // heard.
  await phone.reload();
  await untilOn(phone, 'login');
  await untilKept(phone);
  expect(warnings).toEqual([]);
  await phone.context().setOffline(true);
  await phone.reload();
  await untilOn(phone, 'login');
});

it('shows what is urgent above the rest, and takes taps only there', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Shelly' });
  await phone.getByRole('button', { name: 'Merchant' }).waitFor({ state: 'hidden' });
  // Going back must bring up the guard instead of leaving the game.
  await phone.evaluate(() => history.back());
  const guard = phone.getByRole('button', { name: 'Are you heading out?' });
  await guard.tap();
  await guard.waitFor({ state: 'hidden' });

  const armory = phone.getByRole('button', { name: 'Armory', exact: true }).first();
  // Shows that the button can be reached now; without this, the refusal below would prove nothing.
  await armory.tap({ trial: true });
  game.control({ notice: { player: 'Shelly', notice: 0, minutes: 5 } });
  const notice = phone.getByRole('dialog', { name: 'Server Maintenance' });
  await notice.getByText('in 5 minutes').waitFor();
  await notice.getByRole('timer').getByText(/^\d+$/).waitFor();
  expect(await canBeTapped(armory)).toBe(false);
  // The keyboard must not get past the notice either, so the button may not take the focus.
  await armory.focus();
  expect(await armory.evaluate((button) => button === document.activeElement)).toBe(false);

  // Taps in the first moments were meant for the village.
  await notice
    .getByRole('timer')
    .getByText(/^(2[0-7]|1\d)$/)
    .waitFor();
  // The pattern above fits 10 to 27: at 28 or more it keeps waiting, and the tap comes at 27 or
  // below.
  await tap(phone, 'Close');
  await notice.waitFor({ state: 'hidden' });
  await armory.tap();
  await phone.getByText('Owned:').waitFor();
});
