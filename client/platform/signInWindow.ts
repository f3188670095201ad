import { SIGN_IN_CHANNEL } from './signInChannel.ts';

const LOOK_EVERY = 500;
/** A window that closes itself has sent its answer a moment before. */
const LOOKS_BEFORE_GIVING_UP = 3;

/** The services send players back to this page of the game. */
const returnPage = (): string => new URL('signedIn.html', document.baseURI).href;

const randomText = (): string => crypto.getRandomValues(new Uint32Array(4)).join('');

const nonceOf = (token: string): unknown => {
  const payload = token.split('.')[1]!.replaceAll('-', '+').replaceAll('_', '/');
  return JSON.parse(atob(payload)).nonce;
};

/** What came back from a service, or nothing when the player closed its window. */
const answerFor = (state: string, page: Window): Promise<URLSearchParams | undefined> =>
  new Promise((resolve) => {
    const channel = new BroadcastChannel(SIGN_IN_CHANNEL);
    const finish = (answer?: URLSearchParams) => {
      clearInterval(timer);
      channel.close();
      resolve(answer);
    };
    channel.onmessage = ({ data }) => {
      const answer = new URLSearchParams(String(data));
      if (answer.get('state') === state) finish(answer);
    };
    let looks = 0;
    const timer = setInterval(() => {
      // Some services hide their window from us, and it then passes for closed while the player is still in it.
      looks = page.closed && document.hasFocus() ? looks + 1 : 0;
      if (looks >= LOOKS_BEFORE_GIVING_UP) finish();
    }, LOOK_EVERY);
  });

/**
 * Lets the player sign in on a service's own page, which has to open while a tap is being handled. Gives back the token
 * that tells the server who the player is, or null when the player thought better of it.
 */
export const signInThroughWindow = async (
  address: string,
  parameters: Record<string, string>,
): Promise<string | null> => {
  const [state, nonce] = [randomText(), randomText()];
  const query = new URLSearchParams({ ...parameters, redirect_uri: returnPage(), state, nonce });
  const page = window.open(`${address}?${query}`, 'sign-in', 'popup,width=420,height=640');
  if (!page) throw new Error('The browser opens no window to sign in');
  const answer = await answerFor(state, page);
  const token = answer?.get('id_token');
  // The services tell no other error once their page is open.
  if (!token) return null;
  // A token that was made for another sign-in may have been slipped in.
  if (nonceOf(token) !== nonce) throw new Error('The token is not for this sign-in');
  return token;
};
