/*
 * Hands events to the collector, each with the time, the user and the user properties known at
 * that moment. Set those first: an event logged before `setAnalyticsUser` goes out with an empty
 * user.
 */
import { collect } from './collector.ts';
import { settings } from './settings.ts';

type Parameters = Record<string, unknown>;

let user = '';
const properties: Record<string, string> = {};

export const setAnalyticsUser = (id: string): void => {
  user = id;
};

export const setAnalyticsUserProperty = (name: string, value: string): void => {
  properties[name] = value;
};

/** Parameters without a value are left out. */
export const logAnalyticsEvent = (event: string, parameters: Parameters = {}): void => {
  if (settings.logTraffic) console.debug('Event:', event, parameters);
  collect(settings.analyticsUrl, { user, properties, event, parameters, at: Date.now() });
};

export const logScreenView = (screen: string): void => logAnalyticsEvent('screen_view', { screen_name: screen });
