/*
 * Builds the entries to tap on for skins, chests, flares and extras. Each kind puts its own
 * picture or text into `Frame`, which adds the signs in the corners and passes the item's number
 * to `openItem`. Names come from `appearanceOf`, while sale signs and prices are worked out from
 * the time that `useNow` gives.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { type GameEvent, gameEventOf } from '../../rules/events.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { currentPrice, isOnSale } from '../../rules/shop/prices.ts';
import { isCounted } from '../../rules/shop/purchases.ts';
import { resourceAt, skinAt } from '../catalogue/tables.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { HpFlarePreview, ProfileFlarePreview, RankingFlarePreview } from '../players/FlarePreviews.tsx';
import { AnimatedIcon } from '../views/AnimatedIcon.tsx';
import { sparkle } from '../views/animatedIcons.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { useNow } from '../views/timeLeft.ts';
import { skinsLeft } from './chestSkins.ts';
import { EventBadge } from './EventBadge.tsx';
import { extraItems } from './extraItems.ts';
import { appearanceOf } from './goods.ts';
import { type FlareKind, FlareKindMark, LimitedMark, OwnedMark, SaleMark } from './marks.tsx';
import type { Offer } from './offers.ts';
import { openItem } from './openItem.ts';
import styles from './tiles.module.css';

/** What somebody can buy, to tap on. */

interface FrameProps {
  offer: Offer;
  className: string | undefined;
  label: string;
  /** Stands in the upper right corner. */
  corner?: ReactNode;
  /** Whether the player has it, and whether it can be had, is left out where both don't show. */
  plain?: boolean;
  children: ReactNode;
}

/**
 * Every sign has a corner to itself, so an item that is limited, on sale and owned can show all
 * three beside the caller's own sign. A dimmed entry isn't disabled: the tap still reaches
 * `openItem`, which tells the player when a look isn't available.
 */
const Frame = observer(({ offer, className, label, corner, plain = false, children }: FrameProps) => {
  const { item, record, held, available } = offer;
  const now = useNow(MINUTE);
  return (
    <button
      type="button"
      aria-label={label}
      className={className}
      data-dimmed={!plain && !available}
      onClick={() => openItem(item)}
    >
      {children}
      {record.limitedEdition && (
        <span className={styles.topLeft}>
          <LimitedMark />
        </span>
      )}
      {corner && <span className={styles.topRight}>{corner}</span>}
      {isOnSale(record, now) && (
        <span className={styles.bottomLeft}>
          <SaleMark />
        </span>
      )}
      {!plain && held && (
        <span className={styles.bottomRight}>
          <OwnedMark />
        </span>
      )}
    </button>
  );
});

/**
 * Without an event this gives undefined rather than an element. `Frame` tests for that, and so
 * adds no empty corner.
 */
const markOf = (event: GameEvent | undefined) => event && <EventBadge event={event} />;

/**
 * The event is taken from the skin's own row, unlike that of a chest, which stands in the shop
 * record.
 */
export const SkinTile = observer(({ offer }: { offer: Offer }) => {
  const { name, icon, colour } = appearanceOf(offer.record);
  return (
    <Frame
      offer={offer}
      className={styles.tile}
      label={name}
      corner={markOf(gameEventOf(skinAt(offer.record.target).event))}
    >
      <GameIcon source={icon} recolour={colour} width="100%" height="100%" />
    </Frame>
  );
});

export const ChestTile = observer(({ offer }: { offer: Offer }) => {
  const { name, icon } = appearanceOf(offer.record);
  // Only a list known to be empty stops the sparkle. When `skinsLeft` gives undefined, the
  // comparison is false and the chest goes on sparkling.
  const isEmpty = skinsLeft(offer.item)?.length === 0;
  return (
    <Frame offer={offer} className={styles.tile} label={name} corner={markOf(gameEventOf(offer.record.event))} plain>
      <GameIcon source={icon} width="100%" height="100%" />
      {!isEmpty && (
        <span className={styles.sparkle}>
          <AnimatedIcon icon={sparkle} width="26.6cqw" height="26.6cqw" />
        </span>
      )}
    </Frame>
  );
});

/**
 * The `Record` type demands a preview for each `FlareKind`, so a kind added to the marks won't
 * compile until it has one here.
 */
const previews: Record<FlareKind, (props: { flare: number }) => ReactNode> = {
  [ShopItemTypes.flareHP]: HpFlarePreview,
  [ShopItemTypes.flareProfile]: ProfileFlarePreview,
  [ShopItemTypes.flareRanking]: RankingFlarePreview,
};

export const FlareRow = observer(({ offer }: { offer: Offer }) => {
  // The cast isn't checked when the code runs. It holds for what `offers.flares` supplies, since
  // that keeps just these three kinds; another kind would find no preview, and rendering would
  // fail.
  const kind = offer.record.kind as FlareKind;
  const Preview = previews[kind];
  return (
    <Frame
      offer={offer}
      className={styles.row}
      label={appearanceOf(offer.record).name}
      corner={<FlareKindMark kind={kind} />}
    >
      <Preview flare={offer.record.target} />
    </Frame>
  );
});

const Price = observer(({ offer: { record } }: { offer: Offer }) => {
  // One moment serves both the sale colouring and the amount, so they agree even around the end of
  // a sale. `Frame` uses the same interval for its sale sign.
  const now = useNow(MINUTE);
  return (
    <span className={styles.price} data-sale={isOnSale(record, now)}>
      {currentPrice(record, now)}
      <GameIcon source={SHARDS} label="Shards" width="2.5cqh" height="2.5cqh" />
    </span>
  );
});

/**
 * Resources show their amount, other extras don't. With 5 units the label reads "5 ×" and the
 * name, the icon bears "x5" and the title ends in "Pack"; with 1 unit "Pack" is left out. Counted
 * kinds take their text from `extraItems`, and for the rest `target` is looked up as a resource,
 * so a new kind that is neither needs its own branch.
 */
export const ExtraRow = observer(({ offer }: { offer: Offer }) => {
  const { kind, target, units } = offer.record;
  const { name, icon } = appearanceOf(offer.record);
  const isResource = kind === ShopItemTypes.resource;
  return (
    <Frame offer={offer} className={styles.row} label={isResource ? `${units} × ${name}` : name} plain>
      <span className={styles.picture}>
        <span className={styles.icon}>
          <GameIcon source={icon} width="6.5cqh" height="6.5cqh" />
          {isResource && <span className={styles.units}>x{units}</span>}
        </span>
        <Price offer={offer} />
      </span>
      <span className={styles.texts}>
        <strong>
          {name}
          {isResource && units >= 2 && ' Pack'}
        </strong>
        {isCounted(kind) ? extraItems[kind].slogan : resourceAt(target).description}
      </span>
    </Frame>
  );
});
