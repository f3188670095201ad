/*
 * Shows what the player owns of two currencies, as digits in groups beside a picture. Both badges
 * are observers and read their values while they render, which is what lets a change redraw them.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { shardsOf } from '../../rules/gains.ts';
import { MAX_COINS } from '../../rules/numbers.ts';
import { COINS, SHARDS } from '../pictures/currencyIcons.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';
import styles from './CurrencyBadge.module.css';
import { GameIcon } from './GameIcon.tsx';
import { groupDigits } from './numbers.ts';

export const CoinsBadge = observer(({ height }: { height: string }) => {
  // Caps just the number on show; the stored amount stays as it is. Reaching the cap exactly
  // already turns the text gold, as does anything above it.
  const coins = Math.min(dataStore.read('basicData').coins, MAX_COINS);
  return (
    <div className={styles.badge} style={{ height }}>
      <span className={styles.row} style={{ color: coins === MAX_COINS ? 'var(--gold)' : undefined }}>
        {groupDigits(coins)}
        <GameIcon source={COINS} label="Coins" width="5.5cqh" height="5.5cqh" />
      </span>
    </div>
  );
});

interface ShardsProps {
  height: string;
  /** Leads to the Shard packs. */
  onClick: () => void;
  /** During an event its tokens show below. */
  children?: ReactNode;
}

/**
 * The amount is worked out from the player's values at each render, not kept here. The children
 * stand outside the button, so a tap on them does not call `onClick`.
 */
export const ShardsBadge = observer(({ height, onClick, children }: ShardsProps) => (
  <div className={styles.badge} style={{ height }}>
    <button type="button" className={styles.row} onClick={onClick}>
      {groupDigits(shardsOf(playerValues))}
      <GameIcon source={SHARDS} label="Shards" width="4cqh" height="4cqh" />
    </button>
    {children}
  </div>
));
