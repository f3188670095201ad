/*
 * Sends single events when other code calls for them, and keeps what analytics knows of the player
 * in step with the store. The two halves start differently: the `log…` functions act once per
 * call, while `countLogins` and `followPlayer` set up something that goes on for as long as the
 * game runs. Neither hands back a way to stop it, so a second call to `followPlayer` would tell
 * everything twice.
 */
import { autorun } from 'mobx';
import { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import { LoginKind } from '../../protocol/messages/login.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { completedFinalPath } from '../../rules/mastery/points.ts';
import { loginChanged } from '../net/login.ts';
import { logAnalyticsEvent, setAnalyticsUser, setAnalyticsUserProperty } from '../platform/analytics.ts';
import { setCrashReportUser } from '../platform/crashReports.ts';
import { dataStore } from '../store/dataStore.ts';

/** `character` is the name of the character's skin. */
export const logLevelUp = (character: string, level: number): void =>
  logAnalyticsEvent('level_up', { level, character });

export const logEarnShards = (value: number): void =>
  logAnalyticsEvent('earn_virtual_currency', { virtual_currency_name: 'shards', value });

/**
 * A kind that isn't listed here gives no method, and its login isn't counted.
 */
const loginMethods: { [kind: number]: string | undefined } = {
  [LoginKind.guestCode]: 'Guest',
  [LoginKind.google]: 'Google',
  [LoginKind.apple]: 'Apple',
};

/** Counts players who say who they are, not those whom the device knows already. */
export const countLogins = (): void => {
  // Without a chosen kind, -1 finds no method, and no event is sent.
  loginChanged.listen((change) => {
    const method = change.state === 'loggedIn' && loginMethods[change.chosenKind ?? -1];
    if (method) logAnalyticsEvent('login', { method });
  });
};

export const logAdImpression = (unit: string, currency: string, value: number): void =>
  logAnalyticsEvent('ad_impression', {
    ad_platform: 'AdMob',
    ad_format: 'Rewarded',
    ad_unit_name: unit,
    value,
    currency,
  });

/**
 * Finds the key for a number and capitalises its first letter. The lookup counts on a path that is
 * listed in `FinalPath`; with any other, taking the name apart would throw.
 */
const nameOf = (path: FinalPath): string => {
  if (path === FinalPath.none) return '';
  const [name] = Object.entries(FinalPath).find(([, number]) => number === path)!;
  return name.charAt(0).toUpperCase() + name.slice(1);
};

/**
 * Waits for both an id and a name. The mastery data is read only after that check, so the autorun
 * follows it from the first complete character on.
 */
const tellCharacter = (): void => {
  const { analyticsId } = dataStore.read('purchaseData');
  const { name, level } = dataStore.read('basicData');
  if (analyticsId === 0 || name === '') return;
  // Id 42 and the name Ana give "42:::Ana", the same for analytics and crash reports, so that the
  // two can be matched.
  const user = `${analyticsId}:::${name}`;
  setAnalyticsUser(user);
  setCrashReportUser(user);
  setAnalyticsUserProperty('player_level', String(level));
  setAnalyticsUserProperty('player_floor', String(floorsForLevel(level)));
  setAnalyticsUserProperty('player_fpath', nameOf(completedFinalPath(dataStore.read('masteryData'))));
};

/**
 * The store holds what is switched off, analytics what is on: `disableAnimations` true is told as
 * "false".
 */
const tellOptions = (): void => {
  const { disableAnimations, disableTutorials } = dataStore.read('optionData');
  setAnalyticsUserProperty('option_animations_on', String(!disableAnimations));
  setAnalyticsUserProperty('option_tutorials_on', String(!disableTutorials));
};

/** Events carry who plays, and this follows by itself: after a login, a level-up, another name or a changed option. */
export const followPlayer = (): void => {
  // Two autoruns, so that a changed option doesn't send the character again.
  autorun(tellCharacter);
  autorun(tellOptions);
};
