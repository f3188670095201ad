import { observer } from 'mobx-react-lite';
import { gameEventOf } from '../../rules/events.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { ShardsBadge } from '../views/CurrencyBadge.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { groupDigits } from '../views/numbers.ts';
import { useNow } from '../views/timeLeft.ts';
import { isHuntOn, showEventHuntInfo } from './eventHunt.ts';
import styles from './ShardsCount.module.css';
import { showShards } from './shopState.ts';

/** From here on it is worth a skin. */
const MANY_TOKENS = 60;

const EventTokens = observer(() => {
  const { event: number, tokens } = dataStore.read('eventData');
  const event = gameEventOf(number);
  const huntOn = isHuntOn(useNow(MINUTE));
  if (!event || (tokens === 0 && !huntOn)) return null;
  return (
    <button
      type="button"
      className={styles.tokens}
      data-many={tokens >= MANY_TOKENS}
      onClick={() => showEventHuntInfo(event)}
    >
      {groupDigits(tokens)}
      <GameIcon source={event.tokenIcon} label={`${event.token}s`} width="3.5cqh" height="3.5cqh" />
    </button>
  );
});

/** What the player can pay with: Shards, and the tokens of the running event. A tap leads to what brings more. */
export const ShardsCount = () => (
  <ShardsBadge height="8cqh" onClick={() => showShards()}>
    <EventTokens />
  </ShardsBadge>
);
