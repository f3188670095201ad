/*
 * Checks sign-in end to end: a test service signs id tokens, the server's /sign-in turns them into
 * a key of its own, and a player connects with that key. Each test gets a fresh service, signing
 * key and server. The shared variables are read when a helper is called, so a test that reassigns
 * one redirects the steps after it.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { LoginStatus, loginReply, signUp } from '../../protocol/messages/login.ts';
import { CLIENT_ID, startSignInService } from '../testing/signInService.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';

let service: Awaited<ReturnType<typeof startSignInService>>;
let tokenWith: Awaited<ReturnType<typeof service.newKey>>;
let server: TestServer;

beforeEach(async () => {
  service = await startSignInService();
  tokenWith = await service.newKey();
  // The service must run first, since its keys go into the server's settings. Google alone gets a
  // client id, which is why a token sent for Apple is refused later.
  server = await startTestServer({ clientIds: { google: CLIENT_ID }, signInKeys: service.keys });
});

const signIn = async (wanted: object): Promise<{ status: number; key: string }> => {
  const answer = await fetch(`${server.url}/sign-in`, { method: 'POST', body: JSON.stringify(wanted) });
  return { status: answer.status, key: await answer.text() };
};
const google = async (token: string) => signIn({ service: 'google', token });
const enter = (key: string, type = '2') => TestPlayer.connect(server, { key, type });

it('lets in whom a service knows, each time into the same account', async () => {
  const { key } = await google(await tokenWith());
  const ana = await enter(key);
  expect(ana.login.status).toBe(LoginStatus.noCharacter);
  expect(await ana.ask(signUp, { path: 0, colour: 0xff112233, name: 'AnaTheFirst' })).toMatchObject({ status: 0 });
  const { player } = (await ana.next(loginReply)).login!;
  // A second sign-in hands out a new key, so it is the player number that shows both keys lead to
  // the same account.
  expect((await enter((await google(await tokenWith())).key)).login.login?.player).toBe(player);
  expect((await enter((await google(await tokenWith({ sub: '5678' }))).key)).login.status).toBe(
    LoginStatus.noCharacter,
  );
  // What the service has signed is for this one step alone.
  expect((await enter(await tokenWith())).login.status).toBe(LoginStatus.unknownCredentials);

  // The same server without a client id: whoever types the number is somebody else.
  const { accounts } = server.game;
  const plain = await startTestServer();
  // Cloned accounts keep the two servers from sharing objects. The typed name gives a sign-in
  // without the `checked` mark, and must not open the account that Google vouched for.
  for (const account of accounts.values()) plain.game.accounts.add(structuredClone(account));
  server = plain;
  const { key: typed } = await signIn({ service: 'google', name: '1234' });
  expect((await enter(typed)).login.status).toBe(LoginStatus.noCharacter);
});

const now = Math.floor(Date.now() / 1000);
// Each row spoils one claim of a good token. The shifts of a day lie far outside the tolerance of
// 60 seconds. An undefined `exp` drops out of the JSON and fails as a missing claim, while an
// empty `sub` is present and is refused after the signature has been verified.
it.each([
  ['another game', { aud: 'another game' }],
  ['another service', { iss: 'https://appleid.apple.com' }],
  ['yesterday', { iat: now - 90_000, exp: now - 86_400 }],
  ['tomorrow', { nbf: now + 86_400 }],
  ['ever', { exp: undefined }],
  ['nobody', { sub: '' }],
])('refuses a token for %s', async (_name, claims) => {
  expect((await google(await tokenWith(claims))).status).toBe(403);
});

it('refuses what the service has not signed, and names that are only typed', async () => {
  const forged = await service.newKey({ isPublished: false });
  const [head, , signature] = (await tokenWith()).split('.');
  // Issuer, audience and expiry are all acceptable here, so the signature is what gets the token
  // refused.
  const payload = Buffer.from(
    JSON.stringify({ iss: 'https://accounts.google.com', aud: CLIENT_ID, sub: '1', exp: 9e9 }),
  );
  const unsigned = `${Buffer.from('{"alg":"none"}').toString('base64url')}.${payload.toString('base64url')}.`;
  const changed = [head, payload.toString('base64url'), signature].join('.');
  for (const token of [await forged(), unsigned, changed, 'none', '']) {
    expect((await google(token)).status, token).toBe(403);
  }
  expect((await signIn({ service: 'google', name: 'Ana' })).status).toBe(403);
  expect((await signIn({ service: 'apple', token: await tokenWith() })).status).toBe(403);
  expect((await signIn({ service: 'me', token: await tokenWith() })).status).toBe(400);
  expect(server.logged).toEqual([]);
});

it('asks for later while the keys are away, keeps them, and learns new ones', async () => {
  // Faking the date alone leaves real timers running, which the requests need.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  service.isAway = true;
  expect((await google(await tokenWith())).status).toBe(503);
  service.isAway = false;
  expect((await google(await tokenWith())).status).toBe(200);
  service.isAway = true;
  expect((await google(await tokenWith())).status).toBe(200);
  service.isAway = false;
  // The key set waits 30 seconds between downloads by default. A minute later the unknown key
  // makes it load again.
  vi.setSystemTime(Date.now() + 60_000);
  tokenWith = await service.newKey();
  expect((await google(await tokenWith())).status).toBe(200);
});
