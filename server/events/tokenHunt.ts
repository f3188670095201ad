/*
 * Lets a won fight bring event tokens, and starts the daily count of hunts afresh. A hunt passes
 * through three gates: the event's hunt must still be on, the place must hide tokens, and some
 * must be left for today. After that the account is changed first, and the player is told last.
 */
import { pushEventToken, TokenOutcome } from '../../protocol/messages/notices.ts';
import { countHunt, type HuntMode, tokensAt } from '../../rules/events.ts';
import { newAccountValues } from '../../rules/newPlayer.ts';
import type { Milliseconds, Place } from '../../rules/numbers.ts';
import { onceSeen } from '../fight/turnLength.ts';
import { gainTitles } from '../gains.ts';
import { type Asker, atNewDay } from '../handlers.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import { eventAt, eventNumbers, gainEventTokens } from './seasonalEvent.ts';

const RARE_TOKEN = 5;
/**
 * About one find in twenty brings 5 tokens instead of 1.
 */
const RARELY = 0.05;

export const tokenHunt = [
  atNewDay([keyRequest('eventData'), keyRequest('eventDailyPlayed')], (account) => {
    account.eventDailyPlayed = newAccountValues.eventDailyPlayed();
  }),
];

/** Whoever has won at a place where the running event hides its tokens finds one. `lastTurn` is how long that played. */
export const huntTokens = (
  { game, account, character }: Asker,
  place: Place,
  mode: HuntMode,
  lastTurn: Milliseconds,
): void => {
  const now = game.clock.now();
  const event = eventAt(now);
  // An event outlasts its hunt by about a week, so a running event alone is not enough.
  if (!event || now >= event.huntEnds) return;
  const { hidden, left } = tokensAt(place, mode, {
    level: character.basicData.level,
    isMain: character === account.characters[0],
    numbers: eventNumbers,
    played: account.eventDailyPlayed,
  });
  if (!hidden || !left) return;

  // The hunt uses up the day's quota even if the account can hold no more tokens.
  account.eventDailyPlayed = countHunt(place, mode, account.eventDailyPlayed);
  const { found, total } = gainEventTokens(account, now, game.chance.next() < RARELY ? RARE_TOKEN : 1);
  // This counts finds and not tokens: a rare token of 5 adds 1 as well.
  if (found > 0) account.itemsFound += 1;
  // Called even when nothing came in, so that a title already due is still given at the limit.
  gainTitles(game, account, 'tokens', account.itemsFound);
  // With 198 tokens held, a rare one still brings 2 and counts as found. With 200 it brings 0.
  const outcome = found > 0 ? TokenOutcome.found : TokenOutcome.atLimit;
  const { player } = character;
  onceSeen(game, lastTurn, () => game.pushTo(player, pushEventToken, { event: event.event, outcome, found, total }));
  for (const key of ['eventData', 'eventDailyPlayed'] as const) game.tellChanged(account, keyRequest(key));
};
