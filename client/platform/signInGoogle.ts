import { settings } from './settings.ts';
import { signInThroughWindow } from './signInWindow.ts';

/** Asks for nothing but who it is: no name, no mail address. */
export const signInAtGoogle = (): Promise<string | null> =>
  signInThroughWindow('https://accounts.google.com/o/oauth2/v2/auth', {
    client_id: settings.signInIds.google,
    response_type: 'id_token',
    scope: 'openid',
    prompt: 'select_account',
  });
