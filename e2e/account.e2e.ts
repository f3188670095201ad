/*
 * Plays the ways into and out of an account in real browser pages against a running test server:
 * as a guest, by login code, through a service, and after lost storage, restarts or maintenance.
 * Each test gets a new server and a new `phone`. The helpers tap through the forms, and the tests
 * then check which screen appears and often also what the server holds in memory.
 */
import type { Locator, Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
/**
 * `signIn`, `create`, `createAs` and `emptyDevice` act on this page without being told, so a test
 * that goes on with another device has to assign it here.
 */
let phone: Page;

beforeEach(async () => {
  game = await startGame();
  phone = await game.newPhone();
});
afterEach(() => game.close());

/**
 * How the field is filled is left to the caller, so that typing and pasting take the same way. It
 * stops after the tap on Login: a page that has not agreed yet still needs a tap on Agree.
 */
const enterCode = async (phone: Page, fill: (field: Locator) => Promise<void>): Promise<void> => {
  await tap(phone, 'Sign in as Guest');
  await tap(phone, 'Existing Character');
  await fill(phone.getByLabel('Character Code'));
  await tap(phone, 'Login');
};
const typeCode = (phone: Page, code: string) => enterCode(phone, (field) => field.fill(code));

/** The login code is on the clipboard then. */
const leaveAsGuest = async (phone: Page): Promise<void> => {
  await tap(phone, 'Guide');
  await tap(phone, 'Logout');
  await phone.getByRole('dialog', { name: 'Guest Logout' }).getByRole('button', { name: 'Logout' }).tap();
  await untilOn(phone, 'login');
};

const signIn = async (service: string, as: string): Promise<void> => {
  // The listener must be there before the tap, because Playwright dismisses a browser dialog that
  // nobody listens for. The text given to it decides which account of the service signs in.
  phone.once('dialog', (question) => question.accept(as));
  await tap(phone, `Sign in with ${service}`);
};

const create = async (path: string, name: string): Promise<void> => {
  await untilOn(phone, 'signUp');
  await tap(phone, path);
  await createAs(name);
};

/**
 * Leaves the path alone and waits for no screen, so that it can also send a form again that was
 * refused.
 */
const createAs = async (name: string): Promise<void> => {
  await phone.getByLabel('Character Name').fill(name);
  await tap(phone, 'Create');
  await tap(phone, 'Confirm');
};

it('knows a guest again: on this device by itself, on another one by the login code', async () => {
  await enterAsGuest(phone, { name: 'Ana' });
  await phone.reload();
  await untilOn(phone, 'mainMenu');

  await tap(phone, 'Guide');
  await tap(phone, 'Logout');
  const notice = phone.getByRole('dialog', { name: 'Guest Logout' });
  // The code is read before leaving, while the notice still shows it, to compare it with the
  // clipboard afterwards.
  const code = await notice.getByRole('button', { name: /^\w{36,45}$/ }).textContent();
  await notice.getByRole('button', { name: 'Logout' }).tap();
  await untilOn(phone, 'login');
  expect(await phone.evaluate(() => navigator.clipboard.readText())).toBe(code);
  // Without this reload the test would miss a logout that only changes the screen and lets the
  // guest back in on the next visit.
  await phone.reload();
  await phone.getByRole('button', { name: 'Sign in as Guest' }).waitFor();

  const other = await game.newPhone();
  // The spaces stand for a carelessly copied code, which has to work all the same.
  await typeCode(other, ` ${code} `);
  await tap(other, 'Agree');
  await untilOn(other, 'mainMenu');
  const [ana] = [...game.server.game.online.values()].map(({ character }) => character.basicData.name);
  expect(ana).toMatch(/^Ana\d{4}$/);

  // Makes copying fail in this page, so the first tap on Logout only warns and the second one
  // leaves. Otherwise a guest could lose the only way back without having seen a warning.
  await other.evaluate(() => {
    navigator.clipboard.writeText = () => Promise.reject(new Error('not here'));
  });
  await tap(other, 'Guide');
  await tap(other, 'Logout');
  const leave = other.getByRole('dialog', { name: 'Guest Logout' }).getByRole('button', { name: 'Logout' });
  await leave.tap();
  await other.getByRole('status').getByText('Better write the code down yourself!').waitFor();
  await leave.tap();
  await untilOn(other, 'login');
});

it('knows a guest again who plays without encryption, and gives them the login code', async () => {
  // Browsers trust this machine without it, but not at this address.
  const guest = await game.newPhone(game.url.replace('localhost', '0.0.0.0'));
  await enterAsGuest(guest, { name: 'Ana' });
  await guest.reload();
  await untilOn(guest, 'mainMenu');

  await leaveAsGuest(guest);
  // Pasting shows that the code really reached the clipboard from a page without encryption, where
  // browsers withhold the usual clipboard interface.
  await enterCode(phone, (field) => field.press('ControlOrMeta+V'));
  await tap(phone, 'Agree');
  await untilOn(phone, 'mainMenu');
  expect([...game.server.game.online.values()].map(({ character }) => character)).toEqual([game.character('Ana')]);
});

/** As browsers do after a week without a visit, or when the phone is full. Only the server's cookie stays. */
const emptyDevice = async (): Promise<void> => {
  const device = await phone.context().newCDPSession(phone);
  const storageTypes = 'indexeddb,local_storage,cache_storage,service_workers';
  await device.send('Storage.clearDataForOrigin', { origin: game.url, storageTypes });
  // The reload drops what the running page still has in memory, so only the cookie can bring the
  // guest back.
  await phone.reload();
};

it('lets a guest in whose browser has cleared the device, unless they had left', async () => {
  await enterAsGuest(phone, { name: 'Ana' });
  await emptyDevice();
  await untilOn(phone, 'mainMenu');
  expect([...game.server.game.online.values()].map(({ character }) => character)).toEqual([game.character('Ana')]);

  // The server may know nobody for a while.
  await game.stopServer();
  await game.startServer({ data: undefined });
  await emptyDevice();
  await phone.getByText('I do not know you! You shall not pass!').waitFor();
  await game.stopServer();
  // Started without options, the server has its data again. The cookie must have outlived the
  // refusal for Connect to succeed.
  await game.startServer();
  await tap(phone, 'Connect');
  await untilOn(phone, 'mainMenu');

  await leaveAsGuest(phone);
  await emptyDevice();
  await phone.getByRole('button', { name: 'Sign in as Guest' }).waitFor();
});

it('keeps the way back for guests who come while the server runs with the wrong folder', async () => {
  await enterAsGuest(phone, { name: 'Ana' });
  await game.stopServer();
  await game.startServer({ data: undefined });
  // The reverse of `emptyDevice`: the cookie goes and the device's own storage stays.
  await phone.context().clearCookies();
  // One visit would not do: if the first refusal wiped what the device remembers, only the second
  // would show it.
  for (let visit = 0; visit < 2; visit++) {
    await phone.reload();
    await phone.getByText('I do not know you! You shall not pass!').waitFor();
  }
  await game.stopServer();
  await game.startServer();
  await phone.reload();
  await untilOn(phone, 'mainMenu');
  expect(game.server.game.online.size).toBe(1);
});

it('finds the guest whom another page of the device has made meanwhile', async () => {
  // A page of the same context shares storage and cookies with `phone`, which a new phone would
  // not. It has to reach the dialog before Ana is made, so that it still believes there is no
  // guest.
  const other = await phone.context().newPage();
  await other.goto(game.url);
  await tap(other, 'Sign in as Guest');
  await tap(other, 'New Character');
  await tap(other, 'Agree');
  await other.getByRole('dialog', { name: 'Sign in as Guest' }).waitFor();
  await enterAsGuest(phone, { name: 'Ana' });
  await tap(other, 'New Character');
  await untilOn(other, 'mainMenu');
  expect(game.server.game.accounts.size).toBe(1);
});

it('lets a player sign in through a service and keeps the form when the name is taken', async () => {
  await signIn('Google', 'first player');
  await tap(phone, 'Agree');
  await create('Rogue', 'Bo');
  await untilOn(phone, 'mainMenu');

  phone = await game.newPhone();
  await signIn('Apple', 'second player');
  await tap(phone, 'Agree');
  await create('Mage', 'Bo');
  await phone.getByText('There is already someone else going by that name').waitFor();
  // The path must still be pressed after the refusal, as `createAs` below fills in only the name.
  expect(await phone.getByRole('button', { name: 'Mage', exact: true }).getAttribute('aria-pressed')).toBe('true');
  await createAs('Bodil');
  await untilOn(phone, 'mainMenu');
});

it('turns away whoever types a login code that is too short or nobody has', async () => {
  await typeCode(phone, 'x'.repeat(34));
  await tap(phone, 'Agree');
  await phone.getByText('I do not know you! You shall not pass!').waitFor();
  // The first message has to be gone, or the wait after the second try would be met by it. The
  // first code is too short with 34 characters, the second is long enough with 36 but belongs to
  // nobody.
  await phone.getByText('I do not know you! You shall not pass!').waitFor({ state: 'hidden' });
  await phone.getByLabel('Character Code').fill('x'.repeat(36));
  await tap(phone, 'Login');
  await phone.getByText('I do not know you! You shall not pass!').waitFor();
  expect(await phone.getByLabel('Character Code').inputValue()).toBe('x'.repeat(36));
});

it('keeps what a new player chose when the connection fails or the server is in maintenance', async () => {
  await tap(phone, 'Sign in as Guest');
  await tap(phone, 'New Character');
  await tap(phone, 'Agree');
  await phone.getByRole('dialog', { name: 'Sign in as Guest' }).waitFor();
  await tap(phone, 'New Character');
  await untilOn(phone, 'signUp');
  await game.stopServer();
  await phone.context().setOffline(true);
  await create('Mage', 'Cy');
  const advice = phone.getByText('Check your internet connection and try again!');
  await advice.waitFor();
  await game.startServer();
  await phone.context().setOffline(false);
  await advice.waitFor({ state: 'hidden' });
  // Neither path nor name is entered again, so reaching the main menu proves that the form kept
  // both.
  await tap(phone, 'Create');
  await tap(phone, 'Confirm');
  await untilOn(phone, 'mainMenu');

  game.control({ maintenance: true });
  await untilOn(phone, 'login');
  await phone.getByText('Maintenance Underway').waitFor();
  game.control({ maintenance: false });
  await tap(phone, 'Connect');
  await untilOn(phone, 'mainMenu');
});
