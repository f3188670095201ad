/*
 * Takes a player through a Google sign-in in a real browser, while a local service signs the
 * tokens and a routed page answers in place of Google. Each test builds the site into its own
 * folder, starts the service, and hands that service's keys to the game. Tokens are signed with a
 * key made by the same service.
 */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CLIENT_ID, startSignInService } from '../server/testing/signInService.ts';
import { buildInto } from './buildInto.ts';
import { startGame, type TestGame, tap, untilOn } from './game.ts';

let site: string;
let game: TestGame;
let service: Awaited<ReturnType<typeof startSignInService>>;
let tokenWith: Awaited<ReturnType<typeof service.newKey>>;

beforeEach(async () => {
  site = await mkdtemp(join(tmpdir(), 'emberholt-site-'));
  await buildInto(site, { VITE_GOOGLE_CLIENT_ID: CLIENT_ID, VITE_SIGN_IN_STAND_IN: '1' });
  vi.stubEnv('EMBERHOLT_SITE', site);
  service = await startSignInService();
  tokenWith = await service.newKey();
  game = await startGame({ clientIds: { google: CLIENT_ID }, signInKeys: service.keys });
});

afterEach(async () => {
  // The game closes before its site folder goes. Without `force`, `rm` would reject if the folder
  // were already missing.
  await game.close();
  vi.unstubAllEnvs();
  await rm(site, { recursive: true });
});

/** A device whose owner the service knows, and sends back without a question. */
const newPhoneOf = async (sub: string): Promise<Page> => {
  const phone = await game.newPhone();
  // Set on the phone's own context and before any tap, so each phone answers for one `sub` only.
  await phone.context().route('https://accounts.google.com/**', async (route) => {
    const asked = new URL(route.request().url()).searchParams;
    expect(asked.get('client_id')).toBe(CLIENT_ID);
    // The nonce of the request goes into the token and the state goes back beside it, which ties
    // the answer to this one attempt.
    const token = await tokenWith({ sub, nonce: asked.get('nonce') });
    const back = `${asked.get('redirect_uri')}#${new URLSearchParams({ state: asked.get('state')!, id_token: token })}`;
    // `JSON.stringify` makes the address a quoted script literal.
    await route.fulfill({ contentType: 'text/html', body: `<script>location = ${JSON.stringify(back)}</script>` });
  });
  return phone;
};

it('leads from the button of a service to the village, on each device', async () => {
  const phone = await newPhoneOf('1234');
  service.isAway = true;
  await tap(phone, 'Sign in with Google');
  await tap(phone, 'Agree');
  await phone.getByText('Please try again later.').waitFor();
  service.isAway = false;
  await tap(phone, 'Sign in with Google');
  // A player the game has not met lands on the sign-up. The second attempt meets no "Agree", as
  // this phone agreed before the first.
  await untilOn(phone, 'signUp');
  await tap(phone, 'Rogue');
  await phone.getByLabel('Character Name').fill('Robin');
  await tap(phone, 'Create');
  await tap(phone, 'Confirm');
  await untilOn(phone, 'mainMenu');
  expect(game.character('Robin').basicData.name).toBe('Robin');

  // The same `sub` on a fresh phone must agree again, but reaches the village without a sign-up,
  // and the count of accounts stays at one.
  const other = await newPhoneOf('1234');
  expect(await other.getByRole('button', { name: 'Sign in with Apple' }).count()).toBe(0);
  await tap(other, 'Sign in with Google');
  await tap(other, 'Agree');
  await untilOn(other, 'mainMenu');
  expect(game.server.game.accounts.size).toBe(1);
});
