/*
 * Draws prices in Shards, either as a plain amount or as a block that follows the sales of a shop
 * record. The block uses one reading of the clock for the sale, the price and the time left, so
 * these fit together. The plain form takes any node, which lets the block pass the old price
 * struck through.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { ShopItemRecord } from '../../protocol/catalogues/records.ts';
import { currentPrice, isOnSale } from '../../rules/shop/prices.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { useNow } from '../views/timeLeft.ts';
import { saleEndInWords, showOfferTimer } from './offerTimer.ts';
import styles from './PriceBlock.module.css';

/** So many Shards. */
export const ShardPrice = ({ price, size = '4cqh' }: { price: ReactNode; size?: string }) => (
  <span className={styles.price} style={{ fontSize: size }}>
    {price}
    <GameIcon source={SHARDS} label="Shards" width="0.875em" height="0.875em" />
  </span>
);

/** What something costs now. During a sale, a tap tells how long it goes on. */
export const PriceBlock = observer(({ record }: { record: ShopItemRecord }) => {
  // Renews by the second, so the time left counts down and the old price goes when the sale is
  // over.
  const now = useNow(1_000);
  const sale = isOnSale(record, now);
  return (
    <button type="button" className={styles.block} data-sale={sale} onClick={() => showOfferTimer(record)}>
      {sale && (
        <span className={styles.before}>
          <ShardPrice price={<s>{record.price}</s>} size="2.75cqh" />
        </span>
      )}
      <ShardPrice price={currentPrice(record, now)} />
      {sale && <small>ends {saleEndInWords(record, now)}</small>}
    </button>
  );
});
