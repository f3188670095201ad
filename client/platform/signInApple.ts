import { settings } from './settings.ts';
import { signInThroughWindow } from './signInWindow.ts';

/** Asks for nothing but who it is: no name, no mail address. */
export const signInAtApple = (): Promise<string | null> =>
  signInThroughWindow('https://appleid.apple.com/auth/authorize', {
    client_id: settings.signInIds.apple,
    response_type: 'code id_token',
    response_mode: 'fragment',
  });
