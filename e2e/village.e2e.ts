/*
 * Walks through the village with a guest: the shop, the map, the dungeon floors, their charges,
 * and a server that falls silent. Every test has its own game, and some read or change the
 * server's state directly to compare it with what the phone shows. Gestures and pages take time to
 * settle, so helpers wait for the map or the whole page to rest before the next step.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { rechargePeriods } from '../rules/portals.ts';
import { push } from './finger.ts';
import { enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/**
 * The space after the number keeps "Floor 1" from matching "Floor 10".
 */
const floor = (phone: Page, number: number) =>
  phone.getByRole('button', { name: new RegExp(`^Floor ${number} `) }).first();

/** Done when the map rests again. */
const pullUpMap = async (phone: Page): Promise<void> => {
  await push(phone, { x: 206, y: 860 }, { x: 206, y: 500 });
  // Waits only for transitions, since an endless animation would never finish. `allSettled` is
  // needed because `finished` rejects when a transition is cancelled.
  await phone.evaluate(() =>
    Promise.allSettled(
      document.getAnimations().flatMap((change) => (change instanceof CSSTransition ? change.finished : [])),
    ),
  );
};

/** Whatever opened has come to its end, and the browser no longer looks through the page with every frame. */
const untilItRests = async (phone: Page): Promise<void> => {
  const device = await phone.context().newCDPSession(phone);
  // The browser reports its metrics only once they are enabled.
  await device.send('Performance.enable');
  const looks = async () => {
    const { metrics } = await device.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'RecalcStyleCount')!.value;
  };
  // The count only grows, so the difference over a second tells how busy the page is: from 120 to
  // 122 is 2 and counts as rest, from 120 to 123 does not.
  const looksInASecond = async () => {
    const before = await looks();
    await phone.waitForTimeout(1_000);
    return (await looks()) - before;
  };
  await expect.poll(looksInASecond, { timeout: 45_000 }).toBeLessThan(3);
};

it('leads from the village to the first monster of a floor and back', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone);
  await tap(phone, 'Shop');
  await untilItRests(phone);
  await pullUpMap(phone);
  await tap(phone, 'Dungeon');
  await floor(phone, 2).tap();
  await phone.getByText("You haven't unlocked this floor yet").tap();
  await floor(phone, 1).tap();
  await tap(phone, 'Enter');
  await untilOn(phone, 'dung');
  await untilItRests(phone);

  // Who comes back after an interruption is still there.
  await phone.reload();
  await untilOn(phone, 'dung');
  await tap(phone, 'Leave dungeon');
  await tap(phone, 'Leave');
  await untilOn(phone, 'mainMenu');
});

it('opens the dungeon that was just pushed into view', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Dan' });
  await tap(phone, 'Dungeon');
  await floor(phone, 1).tap();
  await push(phone, { x: 380, y: 400 }, { x: 30, y: 400 });
  // A dispatched click does not wait for the button to stand still, as a tap would, so it can
  // arrive while the dungeons are still sliding.
  await phone.getByRole('button', { name: 'Enter', exact: true }).dispatchEvent('click');
  await untilOn(phone, 'dung');
  // A map keeps the order of insertion, so the last account is the guest who just entered.
  expect([...game.server.game.accounts.values()].at(-1)!.characters[0]!.soloRun!.run.dungeon).toBe(2);
});

it('shows the charges that the server knows, also on the next day', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Bea' });
  const { characters } = [...game.server.game.accounts.values()].at(-1)!;
  // Empties all floors as of this moment, so no time before it can count towards a charge.
  const empty = () => {
    characters[0]!.portals = { at: game.server.game.clock.now(), floors: Array(8).fill(0), grandDungeon: 0 };
  };
  const comeBack = async () => {
    await phone.reload();
    await untilOn(phone, 'mainMenu');
    await tap(phone, 'Dungeon');
  };

  // The next charge is two minutes away.
  const sinceCharge = game.server.game.clock.now() % rechargePeriods[0]!;
  game.control({ moveClock: { seconds: Math.ceil((rechargePeriods[0]! - sinceCharge) / 1000) } });
  // Comes after the clock has moved, as `empty` stamps the portals with the current time.
  empty();
  await comeBack();
  await floor(phone, 1).getByRole('img', { name: '0 of 5 charges' }).waitFor();
  await floor(phone, 1).tap();
  await tap(phone, 'Enter');
  await phone.getByText('This Portal is still recharging..').tap();

  // The next day begins while the player looks on.
  game.control({ moveClock: { days: 1 } });
  // No reload here: the open page itself has to go from 0 to 5.
  await floor(phone, 1).getByRole('img', { name: '5 of 5 charges' }).waitFor();
});

it('says when nobody answers', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Cora' });
  await tap(phone, 'Dungeon');
  await floor(phone, 1).tap();
  // Stopped only once the floor is open, so entering is the step that gets no answer. The player
  // must stay on the main menu.
  await game.stopServer();
  await tap(phone, 'Enter');
  await phone.getByText('Check your internet connection and try again!').waitFor();
  expect(await phone.locator('main').getAttribute('data-route')).toBe('mainMenu');
});
