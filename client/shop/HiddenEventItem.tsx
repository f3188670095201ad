/*
 * Puts a badge in a corner when the running event hides tokens at this place and mode, and draws
 * nothing otherwise. It combines the event data of the store, the player's level and character,
 * and a clock that renews by the minute, so the badge goes when the hunt ends on an open page.
 */
import { observer } from 'mobx-react-lite';
import { gameEventOf, type HuntMode, tokensAt } from '../../rules/events.ts';
import { MINUTE, type Place } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { chief } from '../app/speakers.ts';
import { dataStore } from '../store/dataStore.ts';
import { currentLevel, isMainCharacter } from '../store/derived.ts';
import { CheckGlyph } from '../views/glyphs.ts';
import { useNow } from '../views/timeLeft.ts';
import { EventBadge } from './EventBadge.tsx';
import { isHuntOn, showEventHuntInfo } from './eventHunt.ts';
import styles from './HiddenEventItem.module.css';

/** Shows where tokens of the running event are hidden, and whether some are left today. Stands in a corner. */
export const HiddenEventItem = observer(({ place, mode }: { place: Place; mode: HuntMode }) => {
  const { event: number, numbers } = dataStore.read('eventData');
  const event = gameEventOf(number);
  const huntOn = isHuntOn(useNow(MINUTE));
  const { hidden, left } = tokensAt(place, mode, {
    level: currentLevel(),
    isMain: isMainCharacter(),
    numbers,
    played: dataStore.read('eventDailyPlayed'),
  });
  // Has to stay below useNow, since React needs the same hooks on every render. Only hidden
  // decides whether the badge is there: once all tokens are found, left is false and the badge
  // stays with a check mark, another label and another message.
  if (!event || !huntOn || !hidden) return null;
  const tellWhereToLook = () => {
    if (left) showEventHuntInfo(event);
    else
      showNpcMessage(chief(`You already found all the ${event.token}s that were hidden here. Try again tomorrow`, 4));
  };
  return (
    <button
      type="button"
      aria-label={left ? `Hidden ${event.token}s` : `All ${event.token}s found`}
      className={styles.item}
      onClick={tellWhereToLook}
    >
      <EventBadge event={event} enlarged />
      {!left && <CheckGlyph className={styles.done} />}
    </button>
  );
});
