import { settings } from './settings.ts';
import { signInAtApple } from './signInApple.ts';
import { signInAtGoogle } from './signInGoogle.ts';

export type SignInService = 'google' | 'apple';

const flows: Record<SignInService, () => Promise<string | null>> = { google: signInAtGoogle, apple: signInAtApple };

/** A build without an account at a service can't offer it, unless the game is only tried out. */
export const offersSignIn = (service: SignInService): boolean =>
  settings.signInIds[service] !== '' || settings.signInByName;

/** The server can't check at the moment who the player is. */
export class SignInDelayed extends Error {}

/** What the server takes for a proof of who the player is. */
const askWho = async (service: SignInService): Promise<{ token: string } | { name: string } | undefined> => {
  if (settings.signInIds[service] !== '') {
    const token = await flows[service]();
    return token ? { token } : undefined;
  }
  const question = `This stands in for signing in with ${service}.\nAny name will do:`;
  const name = window.prompt(question, 'Ana');
  return name ? { name } : undefined;
};

/**
 * Gives back the token that opens the player's account, or null when the player thought better of it. Has to be called
 * while a tap is being handled, since a window opens.
 */
export const signInWith = async (service: SignInService): Promise<string | null> => {
  const proof = await askWho(service);
  if (!proof) return null;
  const answer = await fetch(settings.signInUrl, { method: 'POST', body: JSON.stringify({ service, ...proof }) });
  if (answer.status === 503) throw new SignInDelayed();
  if (!answer.ok) throw new Error(`The server answers ${answer.status}`);
  return answer.text();
};
