import { Events } from '../../protocol/catalogues/records.ts';
import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import { type EventNumbers, usualEventNumbers } from '../../rules/events.ts';
import { HOUR, type Milliseconds } from '../../rules/numbers.ts';
import type { Account, EventTokens } from '../state/account.ts';

type DayOfYear = readonly [month: number, day: number];

/** After the hunt for tokens, there is time left to trade them. Easter moves, so its event is a long one. */
const calendar: { event: Events; begins: DayOfYear; huntEnds: DayOfYear; ends: DayOfYear }[] = [
  { event: Events.easter, begins: [3, 20], huntEnds: [4, 26], ends: [5, 3] },
  { event: Events.summer, begins: [7, 15], huntEnds: [8, 15], ends: [8, 22] },
  { event: Events.halloween, begins: [10, 18], huntEnds: [11, 2], ends: [11, 9] },
  { event: Events.christmas, begins: [12, 12], huntEnds: [1, 3], ends: [1, 10] },
];

/** On its last day, in UTC: then it is that day nearly everywhere, and players there can hunt on it. */
const HUNT_ENDS_AT = 20 * HOUR;

/** Players find no more. What they have paid can still come back. */
const MOST_TOKENS = 200;

export const eventNumbers: EventNumbers = { ...usualEventNumbers, arenaQuota: 3, partyQuota: 2, makerQuota: 2 };

interface SeasonalEvent {
  event: Events;
  began: Milliseconds;
  huntEnds: Milliseconds;
}

export const eventAt = (now: Milliseconds): SeasonalEvent | undefined => {
  const thisYear = new Date(now).getUTCFullYear();
  for (const year of [thisYear - 1, thisYear]) {
    for (const { event, begins, huntEnds, ends } of calendar) {
      const timeOf = ([month, day]: DayOfYear) => Date.UTC(month < begins[0] ? year + 1 : year, month - 1, day);
      if (timeOf(begins) <= now && now < timeOf(ends)) {
        return { event, began: timeOf(begins), huntEnds: timeOf(huntEnds) + HUNT_ENDS_AT };
      }
    }
  }
  return undefined;
};

/** Tokens of an earlier event are worth nothing in the next. */
const tokensOf = ({ eventTokens }: Account, event: SeasonalEvent | undefined): number =>
  event && eventTokens.since === event.began ? eventTokens.tokens : 0;

/** Of the running event. */
export const setEventTokens = (account: Account, now: Milliseconds, tokens: number): void => {
  account.eventTokens = { since: eventAt(now)?.began ?? 0, tokens };
};

/** Gives tokens while their event runs. Tells how many came in and how many there are now. */
export const gainEventTokens = (
  account: Account,
  now: Milliseconds,
  count: number,
): { found: number; total: number } => {
  const event = eventAt(now);
  if (!event) return { found: 0, total: 0 };
  const held = tokensOf(account, event);
  const total = Math.max(held, Math.min(MOST_TOKENS, held + count));
  setEventTokens(account, now, total);
  return { found: total - held, total };
};

/** Gives back what was paid, as long as that event lasts. */
export const returnEventTokens = (account: Account, now: Milliseconds, { since, tokens }: EventTokens): void => {
  const event = eventAt(now);
  if (event?.began === since) setEventTokens(account, now, tokensOf(account, event) + tokens);
};

export const eventDataOf = (account: Account, now: Milliseconds): KeyedValue<'eventData'> => {
  const running = eventAt(now);
  return {
    event: running?.event ?? Events.none,
    tokens: tokensOf(account, running),
    hoursLeft: running ? Math.max(0, Math.ceil((running.huntEnds - now) / HOUR)) : 0,
    numbers: Object.values(eventNumbers),
  };
};
