/*
 * Carries out a purchase in the shop, from the tap to the success dialog. buyOrUse decides whether
 * a tap buys, opens a chest or renames. A purchase works the deed out with the shared rules in
 * outcomeOf, first to refuse or allow it and again to change the stored values once the server has
 * agreed. Then the affected data is fetched anew before success is told. If the answer gets lost,
 * the amount held before and after decides whether it went through.
 */
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { BuyStatus, buyItem } from '../../protocol/messages/shop.ts';
import { heldOf, shardsOf } from '../../rules/gains.ts';
import { buy, collections, countOf, isCollected, isCounted } from '../../rules/shop/purchases.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { type Question, showConfirmDialog } from '../app/confirmDialog.ts';
import { BusyFlag, playerAction, refusal } from '../app/playerAction.ts';
import { closePanel } from '../app/sidePanel.ts';
import { chief, undelivered } from '../app/speakers.ts';
import { catalogues, resourceAt } from '../catalogue/tables.ts';
import { changesOf, playerValues, valuesIn } from '../store/playerValues.ts';
import type { RefreshKey } from '../store/refreshes.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { logSpending } from './analytics.ts';
import { emptyChest, openingChest, skinsLeft } from './chestSkins.ts';
import { appearanceOf, goodsOf, hasPathOf, priceNow } from './goods.ts';
import { changeNameWith, newName } from './nameChange.ts';
import { openBoughtChest } from './openChest.ts';
import { closeItem, notAvailable } from './openItem.ts';
import { showShards } from './shopState.ts';

const { skin, hero, flareHP, flareProfile, flareRanking, nameChange, skinChest, resource, houseExpansion } =
  ShopItemTypes;

interface Wanted {
  item: number;
}

/** The deed with the price as it is now. */
const outcomeOf = (item: number, values = playerValues) => {
  const goods = goodsOf(item);
  // Gives a BuyStatus number when the deed is refused, or else something changesOf can turn into
  // new values; check and store both rely on that difference.
  return buy(values, {
    ...goods,
    price: priceNow(goods),
    // The server looks again at chests that nobody has looked into yet.
    skinsLeft: skinsLeft(item)?.length ?? 1,
    houseSizes: catalogues.houseLayouts.map(({ size }) => size),
  });
};

const alreadyOwned = (item: number): string => {
  const { kind, target } = goodsOf(item).record;
  if (kind === skin) return 'You already purchased this skin.';
  if (kind === hero) return 'You already purchased this hero.';
  if (kind === flareHP || kind === flareProfile || kind === flareRanking) return 'You already purchased this Flare.';
  if (kind === resource) return `You already have many ${resourceAt(target).name}s.\nUse some first!`;
  return 'You already purchased this item.';
};

const lackOfShards = chief("You don't have enough Shards to buy this.");

/** Away from what they can't pay, to what brings Shards. */
export const leadToShards = (): void => {
  closeItem();
  closePanel();
  showShards(true);
};

/** "5 Fresh Eggs", "Falconer". */
const phraseFor = (item: number): string => {
  const { record } = goodsOf(item);
  const { name } = appearanceOf(record);
  if (record.kind !== resource) return name;
  return `${record.units} ${name}${record.units >= 2 ? 's' : ''}`;
};

const pictureOf = (item: number): Pick<Question, 'icon' | 'colour'> => {
  const { icon, colour } = appearanceOf(goodsOf(item).record);
  return { icon, colour };
};

/**
 * PathNote on the item page has this sentence written out too, so a new wording goes into both
 * places.
 */
export const MISSING_PATH = "You won't be able to select this skin, since you don't have the corresponding Path!";

const question = ({ item }: Wanted): Question => {
  const goods = goodsOf(item);
  const { kind, target } = goods.record;
  // Read once, so the price and the new balance in the message agree: 1,000 Shards and a price of
  // 250 leave 750.
  const price = priceNow(goods);
  // Only a warning: the skin can be bought without its Path.
  const warning = kind === skin && !hasPathOf(target) ? `${MISSING_PATH}\n\n` : '';
  const verb = kind === hero ? 'unlock' : 'buy';
  const end = kind === hero ? 'Heroes can only be used in the Dragons Arena PvP game mode.' : "This can't be undone.";
  return {
    ...pictureOf(item),
    message: `${warning}Do you want to ${verb} ${phraseFor(item)} for ${price} shards?\n\nYour new balance will be of ${shardsOf(playerValues) - price} Shards afterwards.\n\n${end}`,
    button: 'Confirm',
    binding: true,
  };
};

/** Where it shows what the player has bought, beside the Shards that are left. */
const keysOf = (kind: ShopItemTypes): RefreshKey[] => {
  if (isCollected(kind)) return ['purchaseData', collections[kind]];
  if (kind === resource) return ['purchaseData', 'resourceData'];
  return kind === houseExpansion ? ['purchaseData', 'houseLayout'] : ['purchaseData'];
};

/** How much of it the player has. */
export const amountHeld = (item: number, values = playerValues): number => {
  const { kind, target } = goodsOf(item).record;
  // The size of the whole collection, not whether this item is in it; that is enough to see a
  // purchase by comparing before and after.
  if (isCollected(kind)) return values[collections[kind]].length;
  if (isCounted(kind)) return countOf(values, kind);
  return kind === skinChest ? values.purchaseData.chests.length : heldOf(values, target);
};

const tellSuccess = (item: number): void => {
  const { kind } = goodsOf(item).record;
  if (kind === hero) closeItem();
  showConfirmDialog({
    ...pictureOf(item),
    message: `You have successfully ${kind === hero ? 'unlocked' : 'bought'} ${phraseFor(item)}!`,
    button: 'Yay!',
  });
};

/**
 * Shared with rename below, so a purchase and a name change can't run at the same time.
 */
const busy = new BusyFlag();

const refusals: Partial<Record<BuyStatus, (item: number) => ReturnType<typeof refusal>>> = {
  [BuyStatus.owned]: (item) => refusal(chief(alreadyOwned(item))),
  [BuyStatus.emptyChest]: () => refusal(emptyChest),
  [BuyStatus.notOnSale]: () => refusal(notAvailable),
};

const purchase = playerAction({
  exchange: buyItem,
  busy,
  request: ({ item }: Wanted) => ({ item }),
  check: ({ item }) => {
    const outcome = outcomeOf(item);
    if (typeof outcome !== 'number') return undefined;
    // A status without an entry in refusals is told as a lack of Shards, and the player is led to
    // where they can get some.
    return refusals[outcome]?.(item) ?? { say: lackOfShards, after: leadToShards };
  },
  ask: question,
  answers: {
    [BuyStatus.done]: {
      sound: MenuSound.purchase,
      // Works the deed out again from the stored values. A key that didn't change is left out
      // instead of being stored as undefined.
      store: ({ read }, _answer, { item }) => {
        // Looks are fetched, so that they are marked as new.
        const { purchaseData, resourceData, houseLayout } = changesOf(outcomeOf(item, valuesIn(read)));
        return {
          ...(purchaseData && { purchaseData }),
          ...(resourceData && { resourceData }),
          ...(houseLayout && { houseLayout }),
        };
      },
      after: async (_answer, { item }) => {
        const goods = goodsOf(item);
        // Taken before the wait, so a sale that ends during the refresh doesn't change the logged
        // price.
        const price = priceNow(goods);
        // Success is told only after these are done, so the dialog doesn't run ahead of the data.
        await Promise.all(keysOf(goods.record.kind).map((key) => storeRefresh(key, { show: false })));
        tellSuccess(item);
        logSpending(appearanceOf(goods.record).name, price);
      },
    },
    [BuyStatus.tooFewShards]: { say: lackOfShards, refresh: ['purchaseData'], after: leadToShards },
    [BuyStatus.notOnSale]: { say: undelivered(), after: closeItem },
    [BuyStatus.owned]: {
      say: chief('You already purchased this item.'),
      refresh: ['purchaseData', 'resourceData', 'heroes', 'skins', 'flaresHP', 'flaresProfile', 'flaresRanking'],
    },
    [BuyStatus.emptyChest]: { say: emptyChest },
  },
  lost: {
    in: ({ item }) => keysOf(goodsOf(item).record.kind),
    // With 3 skins before and 4 after the refresh it counts as done; an equal amount gives false,
    // and no purchase is claimed.
    answer: ({ item }, before) => amountHeld(item) > amountHeld(item, before) && { status: BuyStatus.done },
  },
});

const rename = changeNameWith(busy);

/** Buys something, or uses what is bought already: a chest opens, and a name changes. */
export const buyOrUse = async (item: number): Promise<void> => {
  // A tap while a chest opens does nothing, not even a refusal.
  if (openingChest.isUp) return;
  const { kind } = goodsOf(item).record;
  // For a chest or a name change, owned means that a bought one waits to be used. Other owned
  // goods still go to purchase, whose check tells the player so.
  const held = outcomeOf(item) === BuyStatus.owned;
  if (held && kind === skinChest) await openBoughtChest(item);
  else if (held && kind === nameChange) await rename({ name: newName.typed });
  else await purchase({ item });
};
