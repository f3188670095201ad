/*
 * Leaves a guest at /guest as a page would, and reads it back with the cookie from the answer. The
 * headers decide the outcome: the tests vary where a request says it comes from, and check that
 * only the game's own pages can read, replace or remove the guest.
 */
import { expect, it } from 'vitest';
import { startTestServer } from '../testing/testServer.ts';

const guest = { anonID: 'G'.repeat(40), agreements: 'April 15, 2022' };
const fromPage = { 'sec-fetch-site': 'same-origin' };

/**
 * Sends the body as it is, so that tests can also leave "null" or broken JSON.
 */
const leave = (url: string, body: string, headers: Record<string, string>) =>
  fetch(`${url}/guest`, { method: 'POST', body, headers });

/** What a browser would send back. */
const cookieIn = (answer: Response): string => answer.headers.get('set-cookie')!.split(';')[0]!;

/**
 * fetch keeps no cookies between calls, so each test hands over the one it means.
 */
const ask = async (url: string, cookie: string, headers: Record<string, string>) =>
  (await fetch(`${url}/guest`, { headers: { ...headers, cookie } })).json();

it.each([
  ['says whose page asks', fromPage],
  ["doesn't, as without encryption", {}],
])('brings a guest back by a cookie that only this address gets, when the browser %s', async (_name, site) => {
  const { url } = await startTestServer();
  const writing = { ...site, origin: url };
  const reading = { ...site, referer: `${url}/?from=home` };
  const left = await leave(url, JSON.stringify(guest), writing);
  expect(left.headers.get('set-cookie')).toMatch(
    /^guest\d+=[\w-]+; Path=\/guest; Max-Age=31536000; HttpOnly; SameSite=Strict$/,
  );
  // The guest must be found among other cookies too.
  expect(await ask(url, `other=1; ${cookieIn(left)}`, reading)).toEqual(guest);
  expect(await ask(url, '', reading)).toBeNull();

  // Leaving null takes the guest away: the cookie comes back empty with Max-Age=0, which makes a
  // browser drop it.
  const gone = await leave(url, 'null', writing);
  expect(gone.headers.get('set-cookie')).toMatch(/^guest\d+=; Path=\/guest; Max-Age=0;/);
  expect(await ask(url, cookieIn(gone), reading)).toBeNull();
});

it('knows only guests who came encrypted where players do, also behind a proxy', async () => {
  const { url } = await startTestServer();
  // The request itself still goes to the plain local address; only the headers tell of the
  // encrypted one, as behind a proxy.
  const origin = 'https://game.example';
  const reading = { ...fromPage, referer: `${origin}/` };
  const left = await leave(url, JSON.stringify(guest), { ...fromPage, origin });
  expect(left.headers.get('set-cookie')).toMatch(/^__Secure-guest\d+=.*; Secure$/);
  expect(await ask(url, cookieIn(left), reading)).toEqual(guest);
  // The same host without encryption: what is left from there must not count as a guest on the
  // encrypted page.
  const fromTheWay = await leave(url, JSON.stringify(guest), { ...fromPage, origin: 'http://game.example' });
  expect(await ask(url, cookieIn(fromTheWay), reading)).toBeNull();
});

// The headers come from a function because the server's port is known only once it runs. Several
// rows give the right origin, so that only sec-fetch-site can be what refuses them.
it.each<[string, (own: string) => Record<string, string>]>([
  ['another site', (origin) => ({ 'sec-fetch-site': 'cross-site', origin })],
  ['another part of this site', (origin) => ({ 'sec-fetch-site': 'same-site', origin })],
  ['no page', (origin) => ({ 'sec-fetch-site': 'none', origin })],
  ['who knows', (origin) => ({ 'sec-fetch-site': '', origin })],
  ['another site, without encryption', () => ({ origin: 'http://evil.example' })],
  ['another port of this machine, without encryption', () => ({ referer: 'http://localhost:1/' })],
  ['a page that hides its origin', (own) => ({ origin: 'null', referer: `${own}/` })],
  ['whoever says nothing', () => ({})],
])('tells nothing to %s, and takes nothing', async (_name, headersFrom) => {
  const { url, logged } = await startTestServer();
  // A valid cookie, so that the refusals below are due to the headers and not to an unknown guest.
  const cookie = cookieIn(await leave(url, JSON.stringify(guest), fromPage));
  const headers = { ...headersFrom(url), cookie };
  // Once reading and once removing, as both must be refused alike.
  for (const init of [{}, { method: 'POST', body: 'null' }]) {
    const answer = await fetch(`${url}/guest`, { ...init, headers });
    expect([answer.status, await answer.text()]).toEqual([403, '']);
    expect(answer.headers.get('set-cookie')).toBeNull();
    expect(answer.headers.get('access-control-allow-origin')).toBeNull();
  }
  expect(logged).toEqual([]);
});

// Nothing at all, JSON that breaks off, and valid JSON that is a string of 1,000 letters instead
// of a guest.
it.each(['', '{', JSON.stringify('x'.repeat(1_000))])('leaves the cookie alone for %.10s', async (body) => {
  const { url } = await startTestServer();
  const answer = await leave(url, body, fromPage);
  expect([answer.status, answer.headers.get('set-cookie')]).toEqual([400, null]);
});
