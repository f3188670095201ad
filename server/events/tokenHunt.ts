import { pushEventToken, TokenOutcome } from '../../protocol/messages/notices.ts';
import { countHunt, type HuntMode, tokensAt } from '../../rules/events.ts';
import type { Milliseconds, Place } from '../../rules/numbers.ts';
import type { Asker } from '../handlers.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import { eventAt, eventNumbers, gainEventTokens } from './seasonalEvent.ts';

const RARE_TOKEN = 5;
const RARELY = 0.05;
/** About as long as a turn of two fighters plays. */
const SHORT_TURN = 3_000;
/** Until the result of the fight is on the screen. */
const RESULT_SHOWS = 1_000;

/**
 * Whoever has won at a place where the running event hides its tokens finds one, and hears of it once the last turn has
 * played on the screen.
 */
export const huntTokens = (
  { game, account, character }: Asker,
  place: Place,
  mode: HuntMode,
  lastTurn: Milliseconds = SHORT_TURN,
): void => {
  const now = game.clock.now();
  const event = eventAt(now);
  if (!event || now >= event.huntEnds) return;
  const { hidden, left } = tokensAt(place, mode, {
    level: character.basicData.level,
    isMain: character === account.characters[0],
    numbers: eventNumbers,
    played: account.eventDailyPlayed,
  });
  if (!hidden || !left) return;

  account.eventDailyPlayed = countHunt(place, mode, account.eventDailyPlayed);
  const { found, total } = gainEventTokens(account, now, game.chance.next() < RARELY ? RARE_TOKEN : 1);
  const outcome = found > 0 ? TokenOutcome.found : TokenOutcome.atLimit;
  const { player } = character;
  game.clock.after(lastTurn + RESULT_SHOWS, () =>
    game.pushTo(player, pushEventToken, { event: event.event, outcome, found, total }),
  );
  game.tellChanged(account, keyRequest('eventDailyPlayed'));
};
