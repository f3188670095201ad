// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SIGN_IN_CHANNEL } from './signInChannel.ts';
import { signInThroughWindow } from './signInWindow.ts';

/** The window with the service's page. */
const page = { closed: false };
/**
 * Query of the address last opened; the tests take the random state and nonce from it.
 */
let asked: URLSearchParams;

beforeEach(() => {
  // Only the interval is faked, so messages between channels still arrive by themselves.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  page.closed = false;
  // A closed window counts only while the game has the focus.
  vi.spyOn(document, 'hasFocus').mockReturnValue(true);
  vi.spyOn(window, 'open').mockImplementation((address) => {
    asked = new URL(String(address)).searchParams;
    return page as Window;
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Only the middle part is read for the nonce, so the other two can be any text.
 */
const tokenWith = (nonce: string | null): string =>
  ['header', btoa(JSON.stringify({ sub: '1', nonce })).replaceAll('=', ''), 'signature'].join('.');

/**
 * Posts from a channel of its own, as the returning page does, since a channel doesn't hear its
 * own messages.
 */
const comeBack = (answer: Record<string, string>): void =>
  new BroadcastChannel(SIGN_IN_CHANNEL).postMessage(new URLSearchParams(answer).toString());

const signIn = () => signInThroughWindow('https://service.example/auth', { client_id: 'ours' });

it('takes the token of its own sign-in and no other answer', async () => {
  // Runs up to the wait for an answer before it returns, so the address is known and the channel
  // already listens.
  const result = signIn();
  expect(asked.get('client_id')).toBe('ours');
  const token = tokenWith(asked.get('nonce'));
  comeBack({ state: 'of another window', id_token: 'not.this.one' });
  comeBack({ state: asked.get('state')!, id_token: token });
  expect(await result).toBe(token);
});

it('refuses a token that was made for somebody else', async () => {
  const result = signIn();
  comeBack({ state: asked.get('state')!, id_token: tokenWith('another') });
  await expect(result).rejects.toThrow('not for this sign-in');
});

it('ends without a token when the player refuses or closes the window', async () => {
  const refused = signIn();
  comeBack({ state: asked.get('state')!, error: 'access_denied' });
  expect(await refused).toBeNull();

  const closed = signIn();
  page.closed = true;
  // Looks come every 500 ms and the third in a row gives up, so 1,500 ms would do.
  await vi.advanceTimersByTimeAsync(5_000);
  expect(await closed).toBeNull();
});
