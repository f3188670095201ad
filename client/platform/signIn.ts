import { settings } from './settings.ts';
import { signInAtApple } from './signInApple.ts';
import { signInAtGoogle } from './signInGoogle.ts';
import { signInAtStandIn } from './signInStandIn.ts';

export type SignInService = 'google' | 'apple';

const flows: Record<SignInService, () => Promise<string | null>> = { google: signInAtGoogle, apple: signInAtApple };

/** A build without an account at a service can't offer it, unless a stand-in is there to try the game out. */
export const offersSignIn = (service: SignInService): boolean =>
  settings.signInIds[service] !== '' || settings.signInStandInUrl !== '';

/**
 * Gives back the token that tells the game server who the player is, or null when the player thought better of it. Has to
 * be called while a tap is being handled, since a window opens.
 */
export const signInWith = (service: SignInService): Promise<string | null> =>
  settings.signInIds[service] === '' ? signInAtStandIn(service) : flows[service]();
