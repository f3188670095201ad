/*
 * Shows a skin or chest of the running event, with tabs for the tokens to put in and the Shards
 * still to pay. The place of the selected tab picks a TokenOffer, or undefined for Shards alone.
 * That choice goes to priceIn for the display, to lackFor for the look of the button and to
 * takeOffer for the deal. Something owned shows no prices; a skin then has no button either, while
 * a chest gets one that says Open.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { TokenOffer } from '../../protocol/messages/shop.ts';
import type { GameEvent } from '../../rules/events.ts';
import { percentOff } from '../../rules/shop/prices.ts';
import { skinAt } from '../catalogue/tables.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { ChestSkins } from './ChestSkins.tsx';
import { openingChest } from './chestSkins.ts';
import styles from './EventOffer.module.css';
import { showEventHuntInfo } from './eventHunt.ts';
import { appearanceOf } from './goods.ts';
import { ActionButton, ItemFrame } from './ItemFrame.tsx';
import { PathNote } from './itemDetails.tsx';
import type { Offer } from './offers.ts';
import { ShardPrice } from './PriceBlock.tsx';
import { SkinChest } from './SkinChest.tsx';
import { lackFor, priceIn, takeOffer } from './trading.ts';

/** The first choice is always to pay in Shards alone. */
const skinChoices = [undefined, TokenOffer.discounted, TokenOffer.free];
/**
 * There is no discounted step for chests, so place 1 means free here but discounted for a skin. A
 * place has a meaning only together with the list it indexes.
 */
const chestChoices = [undefined, TokenOffer.free];

interface PriceProps {
  item: number;
  choice: TokenOffer | undefined;
  event: GameEvent;
}

const Price = observer(({ item, choice, event }: PriceProps) => {
  // Free is handled before the rest, so a price without Shards never appears as 0 with a discount
  // beside it. The discount compares this price with what the same item costs when no tokens are
  // used.
  const { shards } = priceIn(item, choice);
  if (shards === 0) return <span style={{ color: event.colours[1] }}>Free</span>;
  return (
    <span className={styles.price}>
      <ShardPrice price={shards} />
      {choice !== undefined && (
        <span className={styles.discount}>{percentOff(priceIn(item, undefined).shards, shards)}% OFF</span>
      )}
    </span>
  );
});

/** A skin or chest of the running event, for Shards, for tokens or for some of both. */
export const EventOffer = observer(({ offer: { item, record, held }, event }: { offer: Offer; event: GameEvent }) => {
  const [place, setPlace] = useState(0);
  const isChest = record.kind === ShopItemTypes.skinChest;
  const choices = isChest ? chestChoices : skinChoices;
  const choice = choices[place];
  // For a chest, openingChest.isUp counts as owned even while held is false, so the prices stay
  // away and the button says Open. A skin goes by held alone.
  const owned = held || (isChest && openingChest.isUp);
  const { name, icon, colour } = appearanceOf(record);
  const gradient = `linear-gradient(${event.colours.join()})`;
  // The tabs are made from choices in order, so the place that the tab bar reports can index the
  // same array.
  const prices = (
    <>
      <Price item={item} choice={choice} event={event} />
      <span className={styles.choices}>
        <SlidingTabBar
          label={`${event.token}s to pay with`}
          tabs={choices.map((offer) => ({
            name: String(priceIn(item, offer).tokens),
            width: isChest ? '9cqw' : '8cqw',
            gradient,
          }))}
          selected={place}
          onChange={setPlace}
          height="3.5cqh"
          spacing="0px"
          background="rgb(var(--white-rgb) / 15%)"
        />
        <button type="button" onClick={() => showEventHuntInfo(event)}>
          <GameIcon source={event.tokenIcon} label={`${event.name} Event`} width="4cqh" height="4cqh" />
        </button>
      </span>
    </>
  );
  // lackFor only decides how the button looks. A tap reaches takeOffer either way, with the choice
  // of the selected tab.
  return (
    <>
      <ItemFrame
        title={name}
        picture={
          isChest ? (
            <SkinChest record={record} />
          ) : (
            <GameIcon source={icon} recolour={colour} width="min(40cqw, 10cqh)" height="min(40cqw, 10cqh)" />
          )
        }
        side={owned ? undefined : prices}
      >
        {isChest ? record.description : skinAt(record.target).description}
        {isChest ? <ChestSkins item={item} /> : <PathNote skin={record.target} />}
      </ItemFrame>
      {(isChest || !owned) && (
        <ActionButton
          label={owned ? 'Open' : 'Buy'}
          bright={owned || !lackFor(item, choice)}
          onClick={() => takeOffer(item, choice, event)}
        />
      )}
    </>
  );
});
