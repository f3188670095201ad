/*
 * Draws the card that the shop shows for one offer. detailsOf picks a component by kind: counted
 * goods share ExtraDetails, the three Flares come from one factory, and skins, chests and
 * resources have their own. Each fills an ItemFrame with title, picture, a side for price or
 * ownership, and text. They are observers, so they follow changes in the store and shop state
 * while open. Buying isn't done here; the name typed on a name change's card lies in newName,
 * where buyOrUse picks it up.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentType, ReactNode } from 'react';
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { LONGEST_NAME } from '../../rules/characterName.ts';
import { heldOf } from '../../rules/gains.ts';
import { nextFreeReset } from '../../rules/mastery/spending.ts';
import { type Counted, counters, countOf, isCounted } from '../../rules/shop/purchases.ts';
import { openPanel } from '../app/overlays.ts';
import { hpFlareAt, profileFlareAt, rankingFlareAt, resourceAt, skinAt } from '../catalogue/tables.ts';
import { FlareFrame } from '../players/FlareFrame.tsx';
import { FlaredHpBar } from '../players/FlarePreviews.tsx';
import { tryProfileFlare } from '../players/profileCard.ts';
import { currentLevel } from '../store/derived.ts';
import { playerValues } from '../store/playerValues.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { LabelButton } from '../views/LabelButton.tsx';
import { TextInputBox } from '../views/TextInputBox.tsx';
import { ChestSkins } from './ChestSkins.tsx';
import { openingChest } from './chestSkins.ts';
import { extraItems } from './extraItems.ts';
import { appearanceOf, hasPathOf } from './goods.ts';
import { ItemFrame } from './ItemFrame.tsx';
import styles from './itemDetails.module.css';
import { type FlareKind, FlareKindLabel, LimitedEditionLabel, OwnedLabel } from './marks.tsx';
import { holdsNameChange, newName } from './nameChange.ts';
import type { Offer } from './offers.ts';
import { PriceBlock, ShardPrice } from './PriceBlock.tsx';
import { SkinChest } from './SkinChest.tsx';

/** What the card of each kind of goods shows. */
type Details = ComponentType<{ offer: Offer }>;

const PICTURE = 'min(40cqw, 10cqh)';

const Picture = observer(({ offer }: { offer: Offer }) => {
  // Only skins bring a colour; for other goods it is undefined.
  const { icon, colour } = appearanceOf(offer.record);
  return <GameIcon source={icon} recolour={colour} width={PICTURE} height={PICTURE} />;
});

/** The price with what the player has of it. */
const PriceAndCount = ({ offer, count, most }: { offer: Offer; count: number; most: number }) => (
  <>
    <PriceBlock record={offer.record} />
    <span>
      Owned: <strong>{`${count}/${most}`}</strong>
    </span>
  </>
);

/**
 * The typed name is kept outside the component, since the button that confirms it isn't part of
 * it.
 */
const NewNameEntry = observer(() => (
  <div className={styles.newName}>
    <TextInputBox
      value={newName.typed}
      onChange={(typed) => newName.put({ typed })}
      hint="New Name"
      maxLength={LONGEST_NAME}
      fontSize="3.5cqh"
    />
    <p>Pick your new name above, then tap 'Confirm' to change it.</p>
  </div>
));

const FreeReset = observer(() => {
  const level = nextFreeReset(currentLevel());
  // Level 0 or none means no free reset ahead, and the line is left out.
  return level ? <p className={styles.freeReset}>Next free Mastery Reset at level {level}</p> : null;
});

const ExtraDetails: Details = observer(({ offer }) => {
  // The cast holds because detailsOf hands out this component for counted kinds only.
  const kind = offer.record.kind as Counted;
  const { title, description } = extraItems[kind];
  return (
    <ItemFrame
      title={title}
      picture={<Picture offer={offer} />}
      side={<PriceAndCount offer={offer} count={countOf(playerValues, kind)} most={counters[kind].most} />}
    >
      {kind === ShopItemTypes.nameChange && holdsNameChange() ? <NewNameEntry /> : description}
      {kind === ShopItemTypes.masteryReset && <FreeReset />}
    </ItemFrame>
  );
});

const ResourceDetails: Details = observer(({ offer }) => {
  const { target, units, maxUnits } = offer.record;
  const { name, description } = resourceAt(target);
  // With 1 unit it reads "You will gain 1 Fresh Egg.", with 5 "This Pack contains 5 Fresh Eggs.";
  // the title gains "Pack" at the same limit of 2.
  const contents = units < 2 ? `You will gain ${units} ${name}.` : `This Pack contains ${units} ${name}s.`;
  return (
    <ItemFrame
      title={units < 2 ? name : `${name} Pack`}
      picture={
        <button
          type="button"
          aria-label={`About ${name}`}
          onClick={() => openPanel('resource', { resource: target }, { slot: 1 })}
        >
          <Picture offer={offer} />
        </button>
      }
      side={<PriceAndCount offer={offer} count={heldOf(playerValues, target)} most={maxUnits} />}
    >
      {description}
      {`\n\n${contents}`}
    </ItemFrame>
  );
});

/** Whether the character can wear a skin. */
export const PathNote = observer(({ skin }: { skin: number }) =>
  hasPathOf(skin) ? (
    <p>To select your icon, tap on it on the Character Menu.</p>
  ) : (
    <p className={styles.warning}>
      You won't be able to select this skin, since you don't have the corresponding Path!
    </p>
  ),
);

const SkinDetails: Details = observer(({ offer }) => {
  const { target, limitedEdition } = offer.record;
  const { name, description } = skinAt(target);
  // An owned skin shows a label in place of all this, so Limited Edition goes with the price.
  const price = (
    <>
      <PriceBlock record={offer.record} />
      {limitedEdition && <LimitedEditionLabel />}
    </>
  );
  // The note stands for owned and unowned skins alike, so a missing Path shows before buying.
  return (
    <ItemFrame title={name} picture={<Picture offer={offer} />} side={offer.held ? <OwnedLabel /> : price}>
      {description}
      <PathNote skin={target} />
    </ItemFrame>
  );
});

const ChestDetails: Details = observer(({ offer }) => {
  const { record, held } = offer;
  const price = (
    <>
      <PriceBlock record={record} />
      {record.limitedEdition && <LimitedEditionLabel />}
    </>
  );
  // While a bought chest waits or opens there is nothing to pay, so the side stays empty. The
  // chest leaves purchaseData before its opening ends, so the flag is needed beside held.
  return (
    <ItemFrame
      title={record.name}
      picture={<SkinChest record={record} />}
      side={held || openingChest.isUp ? undefined : price}
    >
      {record.description}
      <ChestSkins item={offer.item} />
    </ItemFrame>
  );
});

/** Flares have no sales. */
const FlarePrice = ({ offer: { record, held } }: { offer: Offer }) =>
  held ? (
    <OwnedLabel />
  ) : (
    <>
      <ShardPrice price={record.price} />
      {record.limitedEdition && <LimitedEditionLabel />}
    </>
  );

/**
 * Builds a component, so it has to run at module level as below: called while rendering, it would
 * make a new component type each time and React would mount the card anew.
 */
const flareDetails = (
  describe: (flare: number) => { name: string; description: string },
  preview: (flare: number) => ReactNode,
): Details =>
  observer(({ offer }) => {
    // The target is a number in the catalogue that describe reads, so each kind needs its own
    // describe and preview to match.
    const { target, kind } = offer.record;
    const { name, description } = describe(target);
    return (
      <ItemFrame title={name} picture={<FlareKindLabel kind={kind as FlareKind} />} side={<FlarePrice offer={offer} />}>
        <div className={styles.flare}>{preview(target)}</div>
        {description}
      </ItemFrame>
    );
  });

const HpFlareDetails = flareDetails(hpFlareAt, (flare) => <FlaredHpBar flare={flare} width="60cqw" />);
/**
 * Test tries the flare out by its number, whether or not it is owned.
 */
const ProfileFlareDetails = flareDetails(profileFlareAt, (flare) => (
  <>
    <FlareFrame kind="profile" flare={flare} width="min(22cqw, 10cqh)" />
    <LabelButton label="Test" colour="#8b14e0" width="25cqw" onClick={() => tryProfileFlare(flare)} />
  </>
));
const RankingFlareDetails = flareDetails(rankingFlareAt, (flare) => (
  <FlareFrame kind="ranking" flare={flare} width="min(70cqw, 40cqh)" />
));

/**
 * An undefined entry means no card from here. Every kind that isn't counted has to be listed, so a
 * new one doesn't compile until somebody decides.
 */
const details: Record<Exclude<ShopItemTypes, Counted>, Details | undefined> = {
  [ShopItemTypes.notValid]: undefined,
  [ShopItemTypes.skin]: SkinDetails,
  /** They have a page of their own. */
  [ShopItemTypes.hero]: undefined,
  [ShopItemTypes.flareHP]: HpFlareDetails,
  [ShopItemTypes.flareProfile]: ProfileFlareDetails,
  [ShopItemTypes.flareRanking]: RankingFlareDetails,
  [ShopItemTypes.skinChest]: ChestDetails,
  [ShopItemTypes.resource]: ResourceDetails,
};

/**
 * isCounted also narrows the kind, which is what allows the look-up in details.
 */
export const detailsOf = (kind: ShopItemTypes): Details | undefined => (isCounted(kind) ? ExtraDetails : details[kind]);
