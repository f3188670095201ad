/** What is fixed when the game is built. Everything here may be seen by players: no secrets. */
const env = import.meta.env;
const page = globalThis.location?.origin.startsWith('http') ? globalThis.location.origin : 'http://localhost:8000';

/** Links without an address are left out. */
const websiteUrl: string = env.VITE_SITE_URL || '';
const sitePage = (name: string): string => websiteUrl && new URL(name, `${websiteUrl.replace(/\/$/, '')}/`).href;

export const settings = {
  clientVersion: '2.5.4',
  clientBuild: 525,
  /** The page's own host and security, unless the build names another server. */
  serverUrl: env.VITE_SERVER_URL || `${page.replace(/^http/, 'ws')}/game`,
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
  supportMail: env.VITE_SUPPORT_MAIL || 'support@emberholt.example',
  /** How the advertising service knows the places where ads show. */
  adUnitId: env.VITE_AD_UNIT || '',
  helpAdUnitId: env.VITE_HELP_AD_UNIT || '',
  /** A service without a client id can't be offered. */
  signInIds: { google: env.VITE_GOOGLE_CLIENT_ID || '', apple: env.VITE_APPLE_CLIENT_ID || '' },
  /** Where the game is tried out, its server stands in for services without an id. */
  signInStandInUrl: env.DEV || env.VITE_SIGN_IN_STAND_IN === '1' ? `${page}/sign-in` : '',
  /** The public key of the push service; without one, the server reaches players only while they are connected. */
  pushKey: env.VITE_PUSH_KEY || '',
  /** Where events and errors are collected; without an address they stay in the log. */
  analyticsUrl: env.VITE_ANALYTICS_URL || '',
  crashReportsUrl: env.VITE_CRASH_REPORTS_URL || '',
  /** Kind and length of each frame, never what is in it. */
  logTraffic: env.MODE !== 'test',
};
