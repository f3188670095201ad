// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const ana = { anonID: 'A'.repeat(40), agreements: 'April 15, 2022' };
const bo = { ...ana, anonID: 'B'.repeat(40) };

/** What the browser holds, as the server's answers have it. */
let cookie: unknown;
let isOnline: boolean;
/** How long each answer takes. */
let takes: number;
/**
 * Counts only questions for the guest, not what is told to the server.
 */
let asked: number;

type Page = typeof import('./guestCookie.ts');
/** Pages of a device share what it stores, and nothing else. */
const openPage = (): Promise<Page> => {
  // A fresh module has its own wanted guest and its own queue, as a second page would, while
  // localStorage and the cookie above stay.
  vi.resetModules();
  return import('./guestCookie.ts');
};

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  cookie = null;
  isOnline = true;
  takes = 0;
  asked = 0;
  vi.stubGlobal('fetch', async (_address: string, { body }: RequestInit) => {
    // Read before waiting, so that a test can slow down one request and let the next ones be
    // quick.
    const delay = takes;
    if (delay > 0) await new Promise((resolve) => setTimeout(resolve, delay));
    // The network counts when the answer is due, not when the request sets out.
    if (!isOnline) throw new TypeError('Failed to fetch');
    // Clearing sends the text "null", which is a body too, so it sets the cookie and isn't counted
    // as a question.
    if (body === undefined) asked++;
    else cookie = JSON.parse(body as string);
    return new Response(JSON.stringify(cookie));
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

// Questions fail at 0, 2, 6 and 10 seconds. Pauses grow no longer than 4 seconds, so the one at 14
// seconds gets the answer.
it('knows a guest on a device that was emptied, as soon as there is a network', async () => {
  (await openPage()).keepInCookie(ana);
  await pass(0);
  localStorage.clear();
  isOnline = false;
  const guest = (await openPage()).guestInCookie();
  await pass(10_000);
  isOnline = true;
  await pass(60_000);
  expect(await guest).toEqual(ana);
});

// The note in localStorage outlives the page. The next page finds it and tells the server first,
// and answers null without a question. Only when the note is gone does a later call ask.
it('lets nobody come back by themselves who left without a network, until the server has heard of it', async () => {
  const page = await openPage();
  page.keepInCookie(ana);
  await pass(0);
  isOnline = false;
  page.clearCookie();
  await pass(0);

  const next = await openPage();
  const guest = next.guestInCookie();
  await pass(10_000);
  expect([cookie, asked]).toEqual([ana, 0]);
  isOnline = true;
  await pass(60_000);
  expect([await guest, cookie, asked]).toEqual([null, null, 0]);
  await next.guestInCookie();
  expect(asked).toBe(1);
});

// While the first request takes its 5 seconds, the other two wait in the queue. When the clearing
// gets its turn, bo is wanted already, so it sends nothing.
it('has the last one of those who come and go quickly', async () => {
  const page = await openPage();
  takes = 5_000;
  page.keepInCookie(ana);
  await pass(100);
  takes = 0;
  page.clearCookie();
  await pass(100);
  page.keepInCookie(bo);
  await pass(10_000);
  expect(cookie).toEqual(bo);
  // Here the clearing would be answered long before the slow request if it didn't wait, and ana
  // would be written over it.
  takes = 5_000;
  page.keepInCookie(ana);
  await pass(100);
  takes = 0;
  page.clearCookie();
  await pass(10_000);
  expect(cookie).toBeNull();
});

// The earlier page tries at 0, 2, 6, 14 and 30 seconds, and next at 62. By then bo's arrival has
// removed the note, which tells that page to stop without clearing anything.
it("doesn't take away whom another page has brought in meanwhile", async () => {
  const earlier = await openPage();
  isOnline = false;
  earlier.clearCookie();
  await pass(50_000);
  isOnline = true;
  (await openPage()).keepInCookie(bo);
  await pass(100);
  expect(cookie).toEqual(bo);
  await pass(120_000);
  expect(cookie).toEqual(bo);
});

// Keeping a guest is tried only once, so the earlier page has nothing left to send when the
// network returns.
it("doesn't bring back whom another page has seen leave meanwhile", async () => {
  const earlier = await openPage();
  isOnline = false;
  earlier.keepInCookie(ana);
  await pass(100);
  isOnline = true;
  const later = await openPage();
  later.keepInCookie(ana);
  later.clearCookie();
  await pass(120_000);
  expect(cookie).toBeNull();
});

it('keeps the way back on a device whose storage is damaged, and closes it behind whoever leaves a full one', async () => {
  const fail = () => {
    throw new Error('The device keeps no notes');
  };
  const page = await openPage();
  page.keepInCookie(ana);
  await pass(0);
  // When the note can't be read, nobody counts as having left, and the server is asked.
  vi.stubGlobal('localStorage', { getItem: fail, setItem: fail, removeItem: fail });
  const guest = (await openPage()).guestInCookie();
  await pass(0);
  expect([await guest, cookie]).toEqual([ana, ana]);

  // Here reading works but writing fails. A missing note then proves nothing, so the clearing must
  // be sent all the same.
  vi.stubGlobal('localStorage', { getItem: () => null, setItem: fail, removeItem: fail });
  page.clearCookie();
  await pass(0);
  expect(cookie).toBeNull();
});
