/*
 * Builds the privacy policy as a LegalText, with wording that follows what this installation has
 * switched on. The sign-in methods offered, the analytics and the crash reports each add or drop a
 * part of a sentence. Everything is put together once, when the module loads, so the settings must
 * be in place by then and later changes don't reach the text.
 */
import { settings } from '../../platform/settings.ts';
import { offered } from '../loginInfoTexts.ts';
import type { LegalText } from './legalText.ts';

/**
 * Starts in lower case because it follows "Sign-in: " in the policy. With no method offered, the
 * sentence about guests falls away too, as everybody then gets a login code.
 */
const signIn = offered
  ? `if you sign in with ${offered}, we ask them only for a number that stands for you in this game, and keep that. We never see your name, mail address or password. Guests get a random login code in its place.`
  : 'you get a random login code.';

/** Nothing is counted where nobody collects it. */
const counted =
  settings.analyticsUrl &&
  ' It also counts steps such as a login or a level-up under your character, so that we see where players get stuck.';

/**
 * Parts that are switched off must be empty strings, not undefined, since the templates print
 * whatever the && leaves over. With analytics and crash reports on, the paragraph on faults opens
 * with "Faults and use", mentions the character and ends with the sentence on counting. With both
 * off, it opens with "Faults" and names just the version and the kind of device and system. The
 * three days until an account is erased also stand in the terms of use, so the two must change
 * together.
 */
export const privacyPolicy: LegalText = {
  opening:
    'Emberholt can be played without telling us who you are. We do not ask for your name, mail address, phone number, contacts or location. This is what we do keep, and what for.',
  sections: [
    {
      title: 'The data we collect and or process',
      paragraphs: [
        'IP address: every connection over the internet carries it. Our server uses it to answer you and to slow down whoever asks too much of it, such as by guessing login codes. For that it remembers the address for a while, but never stores it with your account.',
        `Sign-in: ${signIn} For each device that stays logged in, we also keep when it was last used.`,
        'Game data: your character and its name, your progress, your settings, what you make or write in the game, whom you follow or block, and when you first and last played. Other players can see your character, whether you are there, your messages and what you publish, so put nothing personal in them.',
        'Notifications: only if you allow them, an address at which messages find your device, and its time zone, so that news come by day. Logging out erases both.',
        `Faults${counted && ' and use'}: when something breaks, the game reports the error with its version${settings.crashReportsUrl && ', your character'} and your kind of device and system.${counted}`,
        'Ads: they are shown only when you choose to watch one. The advertising service then processes data of your device under its own policy, and asks you first whether ads may be chosen for you.',
        'Support: if you write to us, we have your mail address and your mail until the matter is settled.',
        'On your device: the game stores your login (encrypted), your settings and a copy of your game data, so that it starts quickly. The login code of guests and the terms that they agreed to also lie in a cookie, which only our server can read, so that they find their way back when the browser clears everything else. It is kept for a year after the last login. There are no other cookies, and none for tracking. Logging out erases the login and the cookie.',
      ],
    },
    {
      title: 'Why we collect your data',
      paragraphs: [
        'To run the game: to connect you, to keep your character safe and to let you play with others. To keep it working and fair: to find faults and to stop cheaters. To answer you when you need help. We do not sell data, and we build no profiles of you.',
        'Game data is kept as long as your account. When you have the account deleted from the settings, everything that belongs to it is erased after three days. The copies of the game that we keep in case something breaks still hold it for up to a week.',
      ],
    },
    {
      title: 'Contact us',
      paragraphs: [
        `You can ask what we hold about you, have it corrected or erased, or object to its use: write to ${settings.supportMail} and name your character. You may also complain to the data protection authority of your country.`,
      ],
    },
  ],
};
