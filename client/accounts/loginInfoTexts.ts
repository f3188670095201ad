/*
 * Builds the help texts of the login page from what this platform offers. The names of the
 * available sign-in services are joined once, and sentences about linking appear only if there is
 * at least one.
 */
import { settings } from '../platform/settings.ts';
import { offersSignIn } from '../platform/signIn.ts';
import { services, signInServices } from './signingIn.ts';

export interface InfoParagraph {
  heading?: string;
  text: string;
}

interface InfoText {
  title: string;
  paragraphs: InfoParagraph[];
}

/** Empty where everybody is a guest, and nobody can link an account. */
export const offered = signInServices
  .filter(offersSignIn)
  .map((service) => services[service].name)
  .join(' or ');

/**
 * An empty list of services is itself what the && leaves in the text, so those sentences vanish
 * without a trace.
 */
export const guestInfo: InfoText = {
  title: 'Sign in as Guest',
  paragraphs: [
    {
      heading: 'Account Security:',
      text: `${offered && 'Guest accounts are inherently less safe than linked ones.\n'}Make sure to copy the unique login code generated post creation and store it safely, as it is the sole means of access to that account.`,
    },
    {
      heading: 'Username:',
      text: `The character names of Guest accounts have some trailing numbers, which are considered part of the name itself.${offered && '\nYou can pick a different character name upon linking the account.'}`,
    },
  ],
};

/**
 * Two services A and B read as "A or B". Without any, this sentence is still built, but loginHelp
 * leaves it out.
 */
const linkLater = `If signing in with ${offered} doesn't work on your device, start as a guest and link your account later.`;

export const loginHelp: InfoText = {
  title: 'Login Help',
  paragraphs: [
    ...(offered ? [{ text: linkLater }] : []),
    { text: "If you can't make a guest account, check your internet connection or try another one." },
    { text: `Still stuck? Write us a mail${settings.communityInviteUri && ' or ask the community on Discord'}.` },
  ],
};
