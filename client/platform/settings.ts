import { BUILD } from '../../protocol/messages/login.ts';
import { SUPPORT_MAIL } from '../../rules/contact.ts';

/** What is fixed when the game is built. Everything here may be seen by players: no secrets. */
const env = import.meta.env;
const page = globalThis.location?.origin.startsWith('http') ? globalThis.location.origin : 'http://localhost:8000';

/** The page's own host and security, unless the build names another server. */
const serverUrl: string = env.VITE_SERVER_URL || `${page.replace(/^http/, 'ws')}/game`;
/** What the server answers beside the game's own connection. */
const serverPage = (name: string): string => new URL(name, serverUrl.replace(/^ws/, 'http')).href;

/** Links without an address are left out. */
const websiteUrl: string = env.VITE_SITE_URL || '';
const sitePage = (name: string): string => websiteUrl && new URL(name, `${websiteUrl.replace(/\/$/, '')}/`).href;

const signInIds = { google: env.VITE_GOOGLE_CLIENT_ID || '', apple: env.VITE_APPLE_CLIENT_ID || '' };

export const settings = {
  clientVersion: '2.5.4',
  clientBuild: BUILD,
  serverUrl,
  /** Where the server learns how to reach this device while the game is closed. */
  pushUrl: serverPage('push'),
  /** Where the server keeps a cookie for guests. A page from elsewhere can't have one. */
  guestUrl: new URL(serverPage('guest')).origin === page ? serverPage('guest') : '',
  /** Answers "ok" or "maintenance". */
  statusUrl: env.VITE_STATUS_URL || `${page}/status`,
  websiteUrl,
  /** Where friends find the game, and what answers when only the game's server is away. */
  siteUrl: websiteUrl || page,
  termsDate: 'April 15, 2022',
  termsUrl: env.VITE_TERMS_URL || sitePage('terms'),
  privacyUrl: env.VITE_PRIVACY_URL || sitePage('privacy'),
  oldTermsUrl: env.VITE_OLD_TERMS_URL || sitePage('terms-before-april-2022'),
  communityInviteUri: env.VITE_COMMUNITY_URL || '',
  forumUrl: env.VITE_FORUM_URL || '',
  storeUrlIos: env.VITE_STORE_URL_IOS || '',
  storeUrlAndroid: env.VITE_STORE_URL_ANDROID || '',
  supportMail: env.VITE_SUPPORT_MAIL || SUPPORT_MAIL,
  /** How the advertising service knows the places where ads show. */
  adUnitId: env.VITE_AD_UNIT || '',
  helpAdUnitId: env.VITE_HELP_AD_UNIT || '',
  /** A service without a client id can't be offered. */
  signInIds,
  /** Where the game is tried out, its server believes any name, as long as no service has an id. */
  signInByName: (env.DEV || env.VITE_SIGN_IN_STAND_IN === '1') && !Object.values(signInIds).some(Boolean),
  /** What a service says of a player becomes a login there. */
  signInUrl: serverPage('sign-in'),
  /** Where events and errors are collected; without an address they stay in the log. */
  analyticsUrl: env.VITE_ANALYTICS_URL || '',
  crashReportsUrl: env.VITE_CRASH_REPORTS_URL || '',
  /** Kind and length of each frame, never what is in it. */
  logTraffic: env.MODE !== 'test',
};
