import { expect, it } from 'vitest';
import { startTestServer } from '../testing/testServer.ts';

const guest = { anonID: 'G'.repeat(40), agreements: 'April 15, 2022' };
const fromPage = { 'sec-fetch-site': 'same-origin' };

const leave = (url: string, body: string, headers = {}) =>
  fetch(`${url}/guest`, { method: 'POST', body, headers: { ...fromPage, ...headers } });

/** What a browser would send back. */
const cookieIn = (answer: Response): string => answer.headers.get('set-cookie')!.split(';')[0]!;

const ask = async (url: string, cookie: string, page = url) =>
  (await fetch(`${url}/guest`, { headers: { ...fromPage, referer: `${page}/`, cookie } })).json();

it('brings a guest back by a cookie that only this address gets', async () => {
  const { url } = await startTestServer();
  const left = await leave(url, JSON.stringify(guest), { origin: url });
  expect(left.headers.get('set-cookie')).toMatch(
    /^guest\d+=[\w-]+; Path=\/guest; Max-Age=31536000; HttpOnly; SameSite=Strict$/,
  );
  expect(await ask(url, `other=1; ${cookieIn(left)}`)).toEqual(guest);
  expect(await ask(url, '')).toBeNull();

  const gone = await leave(url, 'null', { origin: url });
  expect(gone.headers.get('set-cookie')).toMatch(/^guest\d+=; Path=\/guest; Max-Age=0;/);
  expect(await ask(url, cookieIn(gone))).toBeNull();
});

it('knows only guests who came encrypted where players do, also behind a proxy', async () => {
  const { url } = await startTestServer();
  const page = 'https://game.example';
  const left = await leave(url, JSON.stringify(guest), { origin: page });
  expect(left.headers.get('set-cookie')).toMatch(/^__Secure-guest\d+=.*; Secure$/);
  expect(await ask(url, cookieIn(left), page)).toEqual(guest);
  const fromTheWay = await leave(url, JSON.stringify(guest), { origin: 'http://game.example' });
  expect(await ask(url, cookieIn(fromTheWay), page)).toBeNull();
});

it.each(['cross-site', 'same-site', 'none', ''])('tells and takes nothing when the browser says "%s"', async (site) => {
  const { url, logged } = await startTestServer();
  const cookie = cookieIn(await leave(url, JSON.stringify(guest)));
  const headers = { cookie, 'sec-fetch-site': site };
  for (const init of [{}, { method: 'POST', body: 'null' }]) {
    const answer = await fetch(`${url}/guest`, { ...init, headers });
    expect([answer.status, await answer.text()]).toEqual([403, '']);
    expect(answer.headers.get('set-cookie')).toBeNull();
    expect(answer.headers.get('access-control-allow-origin')).toBeNull();
  }
  expect(logged).toEqual([]);
});

it.each(['', '{', JSON.stringify('x'.repeat(1_000))])('leaves the cookie alone for %.10s', async (body) => {
  const { url } = await startTestServer();
  const answer = await leave(url, body);
  expect([answer.status, answer.headers.get('set-cookie')]).toEqual([400, null]);
});
