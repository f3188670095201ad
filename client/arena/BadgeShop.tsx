/*
 * Draws the shop in which Dragon Badges are traded for skins. An entry is an index into
 * catalogues.shopItems, and the record found there names the skin as its target and the price in
 * badges. badgeOffers supplies the indices, and a tap hands the index to tradeForOffer. The header
 * shows the badges held, and the rows themselves don't compare the price with that number.
 */
import { observer } from 'mobx-react-lite';
import { Resource } from '../../rules/enumerations.ts';
import { heldOf } from '../../rules/gains.ts';
import { MAX_RESOURCE } from '../../rules/numbers.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { lobbyGirl } from '../app/speakers.ts';
import { catalogues, skinAt } from '../catalogue/tables.ts';
import { FinalPathBadge } from '../players/FinalPathBadge.tsx';
import { OwnedMark } from '../shop/marks.tsx';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { SkinGlyph } from '../views/glyphs.ts';
import { PickerEntry, PickerPage } from '../views/PickerPage.tsx';
import { usePickerEntries } from '../views/pickerEntries.ts';
import styles from './BadgeShop.module.css';
import { badgeOffers, tradeForOffer } from './badgeShop.ts';
import { SkinRow } from './SkinRow.tsx';
import { ShiningText, TierEmblem } from './TierShine.tsx';

const Badge = ({ size }: { size: string }) => (
  <GameIcon source={`resources/${Resource.dragonBadge}.png`} width={size} height={size} />
);

const explainBadges = () => showNpcMessage(lobbyGirl('Win matches with different heroes to obtain Dragon Badges!'));

const Header = observer(() => {
  // The count comes from the player's values, so it follows a trade. From MAX_RESOURCE on,
  // data-many is set on the button for the stylesheet to act on.
  const badges = heldOf(playerValues, Resource.dragonBadge);
  return (
    <>
      <button
        type="button"
        aria-label={`${badges} Dragon Badges`}
        className={styles.badges}
        data-many={badges >= MAX_RESOURCE}
        onClick={explainBadges}
      >
        <Badge size="3.5cqh" />x {badges}
      </button>
      <h1 className={styles.title}>
        <TierEmblem />
        <ShiningText>Arena Shop</ShiningText>
        <TierEmblem />
      </h1>
      <p>Trade your Dragon Badges for unique rewards!</p>
    </>
  );
});

/**
 * A skin the player already has keeps its full row with the price, and the mark is added beside
 * it.
 */
const Offer = observer(({ item }: { item: number }) => {
  // The assertion relies on the list holding valid indices, since an unknown one would fail right
  // here. The target must be the number of a skin, because it goes straight to skinAt and SkinRow.
  const { target, badgePrice } = catalogues.shopItems[item]!;
  // The badge gets the path lowered by 3 and never less than 0: path 5 gives 2, while 3 and
  // anything below it give 0.
  const { path } = skinAt(target);
  return (
    <>
      <SkinRow skin={target} colour={dataStore.read('basicData').colour}>
        <span className={styles.offer}>
          <span>
            <SkinGlyph />
            Skin
          </span>
          <FinalPathBadge finalPath={Math.max(0, path - 3)} size="3.75cqh" />
          <span className={styles.price}>
            {badgePrice}
            <Badge size="3cqh" />
          </span>
        </span>
      </SkinRow>
      {dataStore.read('skins').includes(target) && (
        <span className={styles.owned}>
          <OwnedMark />
        </span>
      )}
    </>
  );
});

/** What the arena's merchant gives for Dragon Badges. */
export const BadgeShop = () => (
  <PickerPage
    header={<Header />}
    entries={usePickerEntries(['skins'], badgeOffers)}
    keyOf={(item) => item}
    entryHeight="13.25cqh"
    ordered
  >
    {(item) => (
      <PickerEntry
        label={skinAt(catalogues.shopItems[item]!.target).name}
        chosen={false}
        onClick={() => tradeForOffer(item)}
      >
        <Offer item={item} />
      </PickerEntry>
    )}
  </PickerPage>
);
