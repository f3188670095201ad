/*
 * Places the controls at the edges of the shop: filters, gifts, promotions and the way to the
 * Shards view. The chosen filters and colour are kept in shopState, where the rest of the shop can
 * read them. The filters show only beside their own shelf and while the Shards view is closed, the
 * gift button only while that view is open; the switch for promotions and the Shards button stay
 * in both cases.
 */
import { observer } from 'mobx-react-lite';
import { showNpcMessage } from '../app/npcMessages.ts';
import { chief } from '../app/speakers.ts';
import { showColourPicker } from '../character/colourPicker.ts';
import { SHARDS } from '../pictures/currencyIcons.ts';
import { dataStore } from '../store/dataStore.ts';
import { CornerPopupButton } from '../views/CornerPopupButton.tsx';
import { CornerTab } from '../views/CornerTab.tsx';
import { CornerToggleButton } from '../views/CornerToggleButton.tsx';
import { cssColour } from '../views/colours.ts';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { FilterDropdown } from '../views/filters.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { BellGlyph, BellOffGlyph, OfferGlyph } from '../views/glyphs.ts';
import { canGiveShards } from './gifts.ts';
import { togglePromotions } from './promotions.tsx';
import styles from './ShopCorners.module.css';
import { shopState, showShards } from './shopState.ts';

/**
 * Starts from the colour last chosen in the shop or, before there is one, from the player's own.
 * The choice goes to shopState only, so trying colours here leaves basicData as it is. Until the
 * picker settles, the old colour stays.
 */
const pickColour = async (): Promise<void> => {
  const colour = await showColourPicker(0, shopState.colour ?? dataStore.read('basicData').colour);
  shopState.put({ colour });
};

/**
 * Only a filter above 0 highlights the button; a chosen colour does not. The swatch has no
 * background of its own until a colour is picked.
 */
const SkinFilter = observer(() => (
  <CornerPopupButton label="Filters" highlighted={shopState.skinFilter > 0} panelWidth="36cqw">
    <FilterDropdown value={shopState.skinFilter} onChange={(skinFilter) => shopState.put({ skinFilter })} />
    <button type="button" aria-label="Colour" data-caption="Colour" onClick={pickColour}>
      <span
        className={styles.colour}
        style={{ background: shopState.colour === undefined ? undefined : cssColour(shopState.colour) }}
      />
    </button>
  </CornerPopupButton>
));

/**
 * Offers just 1, 2 and 3, whereas the skin filter leaves the range to the dropdown's default.
 */
const HeroFilter = observer(() => (
  <CornerTab highlighted={shopState.heroFilter > 0}>
    <FilterDropdown
      value={shopState.heroFilter}
      onChange={(heroFilter) => shopState.put({ heroFilter })}
      offered={[1, 2, 3]}
    />
  </CornerTab>
));

/**
 * Guests are turned away before the dialog opens. For others the flag is enough, because this
 * button is shown only along with the Shards view, which GiftDialog asks for as well.
 */
const openGift = (): void => {
  if (dataStore.read('isAnon').guest) showNpcMessage(chief("Guests can't send others shards. Sorry about that!"));
  else shopState.put({ giftOpen: true });
};

/**
 * Keeps no state of its own: the bell follows the stored option and changes only once that does.
 */
const PromotionsSwitch = observer(() => {
  const on = dataStore.read('optionData').promotions;
  return (
    <button
      type="button"
      role="switch"
      aria-checked={on}
      aria-label="Shop Promotions"
      className={styles.promotions}
      onClick={togglePromotions}
    >
      {on ? <BellGlyph /> : <BellOffGlyph />}
    </button>
  );
});

/** What stands at the edges of the shop. */
export const ShopCorners = observer(() => {
  const { shelf, looks, shardsShown } = shopState;
  // Turns false into undefined, which stands for nothing to show in a FadingLayer. On the look
  // shelf with skins, the skin filter gets true; as soon as shardsShown is set, both filters get
  // undefined.
  const isOn = (shown: boolean) => (shown && !shardsShown) || undefined;
  return (
    <>
      <FadingLayer value={isOn(shelf === 'look' && looks === 'skins')} className={styles.letsTapsThrough}>
        {() => <SkinFilter />}
      </FadingLayer>
      <FadingLayer value={isOn(shelf === 'hero')} className={styles.letsTapsThrough}>
        {() => <HeroFilter />}
      </FadingLayer>
      <CornerToggleButton label="Gift Shards" shown={shardsShown && canGiveShards()} onClick={openGift}>
        <OfferGlyph className={styles.gift} />
      </CornerToggleButton>
      <PromotionsSwitch />
      <CornerToggleButton label="Get Shards" side="right" on={shardsShown} onClick={() => showShards()}>
        <GameIcon source={SHARDS} width="5cqh" height="5cqh" />
      </CornerToggleButton>
    </>
  );
});
