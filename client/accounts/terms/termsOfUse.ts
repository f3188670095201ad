/*
 * Builds the terms of use as a LegalText, the same shape as the privacy policy. Nearly all of it
 * is fixed wording; only the sign-in methods in section 2 and the support address in section 10
 * are filled in. That happens once, when the module loads, so both values must be known by then.
 * The text makes promises about how the game behaves, such as asking again after a change of the
 * terms or erasing an account three days after the request, so a change to that behaviour calls
 * for a change here.
 */
import { settings } from '../../platform/settings.ts';
import { offered } from '../loginInfoTexts.ts';
import type { LegalText } from './legalText.ts';

/**
 * The numbers are typed into the titles, so a section put in between means renumbering those after
 * it by hand. With no sign-in method offered, the empty string leaves "You can play as a guest."
 * and the half sentence about signing in vanishes; undefined would be printed as a word. The text
 * quotes labels that players see elsewhere, the "Agree" button, the "Licenses" page and the
 * Privacy Policy, and these must keep matching. The rule that logging in cancels a deletion stands
 * in section 2 alone, while the three days are also named in the privacy policy.
 */
export const termsOfUse: LegalText = {
  opening:
    'This is an agreement between you and the makers of Emberholt ("we"). It covers the game, our web site and the services behind them (together "the Service"). We kept it short, so please read it.',
  sections: [
    {
      title: '1 - Acceptance and Modifications',
      paragraphs: [
        'By tapping "Agree" or by playing you accept these terms. If you are not old enough to enter into an agreement where you live, ask a parent or guardian to read and accept them for you.',
        'We may change these terms. When we do, the game shows you the new text with its date and asks you again before you play on. If you do not agree, stop using the Service.',
      ],
    },
    {
      title: '2 - Account',
      paragraphs: [
        `You can play as a guest${offered && ` or sign in with ${offered}`}. A guest account can only be opened with its login code. Keep that code safe and to yourself: we store it in a form that we cannot read, so we cannot give it back to you.`,
        'You are responsible for what happens on your account. Do not sell, lend or share it.',
        'You can have your account deleted from the settings at any time. It is erased three days later; logging in before then cancels the deletion.',
      ],
    },
    {
      title: '3 - License',
      paragraphs: [
        'We give you a personal, non-exclusive, non-transferable right to use the game for your own entertainment. You can end it at any time by no longer playing, and we can end it if you break these terms.',
        'Do not cheat, use bots or modified versions of the game, exploit faults instead of reporting them, disturb our servers or other players, or use the Service for business without our written consent.',
      ],
    },
    {
      title: '4 - Ownership',
      paragraphs: [
        'The game with its pictures, sounds, texts and code belongs to us or to those who licensed it to us; the "Licenses" page in the settings names them.',
        'Characters, items, coins and Shards are part of the game. You may use them there, but they are not your property, have no value in money and cannot be exchanged for any.',
      ],
    },
    {
      title: '5 - User Content',
      paragraphs: [
        'Names, messages, dungeons and houses that you make can be seen by other players. They stay yours; you allow us to store them and to show them in the Service.',
        'Do not use them to insult, threaten or deceive anybody, to spread anything unlawful, or to give away personal data. We may remove what breaks this rule, and in serious or repeated cases block the account.',
      ],
    },
    {
      title: '6 - Fees and Purchase Terms',
      paragraphs: [
        'The game is free to play. Shards are earned in the game, among other ways by watching ads if you choose to. What you buy with them is yours to use at once and cannot be given back.',
        'Should we ever offer something for money, the price will be shown before you pay, and the terms of the store that handles the payment will apply as well. Your connection to the internet may cost you money; that is between you and your provider.',
      ],
    },
    {
      title: '7 - Updates to the Service',
      paragraphs: [
        'We keep working on the game. Updates can change rules, balance, items and prices, and some are needed to play on. We may pause the Service for maintenance, and we may end it; in that case we will tell you in the game beforehand.',
      ],
    },
    {
      title: '8 - Disclaimer of Warranties',
      paragraphs: [
        'We do our best, but we provide the Service as it is. We cannot promise that it always works, is free of faults or never loses data. Rights that the law gives you as a consumer stay untouched.',
      ],
    },
    {
      title: '9 - Limitation of Liability; Sole and Exclusive Remedy; Indemnification',
      paragraphs: [
        'As far as the law allows, we are not liable for indirect damage or for the loss of progress, items or data. If you are unhappy with the Service, your remedy is to stop using it. Nothing here limits our liability for intent, gross negligence or harm to life and health.',
        'If somebody makes a claim against us because you broke these terms or the law, you cover the reasonable costs that this causes us.',
      ],
    },
    {
      title: '10 - Dispute Resolution and Law',
      paragraphs: [
        `Please write to us first at ${settings.supportMail}; most things can be settled that way. Otherwise the law and the courts of the country in which we are established decide. If you are a consumer, you keep the protection of the law of the country where you live, and you may go to court there.`,
      ],
    },
    {
      title: '11 - Severability',
      paragraphs: [
        'If a part of these terms turns out to be invalid, the rest stays in force, and the invalid part is replaced by the valid rule that comes closest to it.',
      ],
    },
    {
      title: '12 - General Provisions',
      paragraphs: [
        'These terms and the Privacy Policy are the whole agreement between you and us about the Service. If we do not act on a breach, we can still act on a later one. You may not pass this agreement on to somebody else; we may, to whoever continues the game, as long as your rights stay the same.',
      ],
    },
  ],
};
