/*
 * Shows one item of the shop in full, with the button to buy, open or confirm it. The offer is
 * looked up by item, and without one only the Shards count is drawn. Items of the running event go
 * to EventOffer, which brings its own prices and button; the rest get the details for their kind,
 * followed by the general button.
 */
import { observer } from 'mobx-react-lite';
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { gameEventOf } from '../../rules/events.ts';
import { shardsOf } from '../../rules/gains.ts';
import { skinAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';
import { buyOrUse } from './buying.ts';
import { openingChest, skinsLeft } from './chestSkins.ts';
import { EventOffer } from './EventOffer.tsx';
import styles from './ItemDialog.module.css';
import { ActionButton } from './ItemFrame.tsx';
import { detailsOf } from './itemDetails.tsx';
import { holdsNameChange, newName } from './nameChange.ts';
import { type Offer, offers } from './offers.ts';
import { ShardsCount } from './ShardsCount.tsx';

const { skin, flareHP, flareProfile, flareRanking, nameChange, skinChest } = ShopItemTypes;
/** Once owned, there is nothing to do with them here. */
const looks: readonly ShopItemTypes[] = [skin, flareHP, flareProfile, flareRanking];

const BuyButton = observer(({ offer: { item, record, held } }: { offer: Offer }) => {
  const { kind, price } = record;
  if (held && looks.includes(kind)) return null;
  const confirms = kind === nameChange && holdsNameChange();
  const opens = kind === skinChest && (held || openingChest.isUp);
  // Confirm is bright once something is typed, and Open starts out bright. Buy needs an item not
  // yet held and enough Shards: at a price of 300, 299 leave it grey and 300 light it.
  const bright = confirms ? newName.typed !== '' : opens || (!held && shardsOf(playerValues) >= price);
  // A chest known to be empty is grey whatever the line above says. While skinsLeft gives
  // undefined, the comparison with 0 is false and the button keeps its look.
  return (
    <ActionButton
      label={confirms ? 'Confirm' : opens ? 'Open' : 'Buy'}
      bright={bright && !(kind === skinChest && skinsLeft(item)?.length === 0)}
      wide={confirms}
      onClick={() => buyOrUse(item)}
    />
  );
});

const ItemContents = observer(({ offer }: { offer: Offer }) => {
  const { kind, target, event } = offer.record;
  const running = gameEventOf(dataStore.read('eventData').event);
  // A skin has its event in the table of skins, while other kinds carry it in their shop record.
  if (running?.number === (kind === skin ? skinAt(target).event : event)) {
    return <EventOffer offer={offer} event={running!} />;
  }
  // A kind without details gets no button either, so it can't be bought from here.
  const Details = detailsOf(kind);
  return (
    Details && (
      <>
        <Details offer={offer} />
        <BuyButton offer={offer} />
      </>
    )
  );
});

/** Everything about an item of the shop, and the way to get it. */
export const ItemDialog = observer(({ item }: { item: number }) => {
  const offer = offers.at(item);
  return (
    <div className={styles.dialog}>
      <div className={styles.badge}>
        <ShardsCount />
      </div>
      {offer && <ItemContents offer={offer} />}
    </div>
  );
});
