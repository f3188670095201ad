/*
 * Trades event tokens, with Shards on top where an offer costs them, for items of the shop.
 * `takeOffer` leaves an item without an offer, or a chest already held, to `buyOrUse` and gives
 * the rest to `exchange`. One rule, reached through `outcomeOf`, judges the trade beforehand and
 * later works out what to store once the server has agreed. `priceIn` feeds that rule, the
 * question, the log and `lackFor`, so they work with the same price.
 */
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { type TokenOffer, TradeStatus, tradeTokens } from '../../protocol/messages/shop.ts';
import type { GameEvent } from '../../rules/events.ts';
import { shardsOf } from '../../rules/gains.ts';
import { tokenPrice, trade } from '../../rules/shop/tokens.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { playerAction, refusal } from '../app/playerAction.ts';
import { chief, merchant, undelivered } from '../app/speakers.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues, valuesIn } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { logSpending } from './analytics.ts';
import { amountHeld, buyOrUse, leadToShards, MISSING_PATH } from './buying.ts';
import { openingChest, skinsLeft } from './chestSkins.ts';
import { appearanceOf, goodsOf, hasPathOf } from './goods.ts';
import { closeItem, notAvailable } from './openItem.ts';

/** Tokens and Shards that an offer of the running event costs. Without one, the item costs what it always does. */
export const priceIn = (item: number, offer: TokenOffer | undefined): { tokens: number; shards: number } => {
  const { record } = goodsOf(item);
  return offer === undefined
    ? { tokens: 0, shards: record.price }
    : tokenPrice(dataStore.read('eventData').numbers, record, offer);
};

interface Trade {
  item: number;
  offer: TokenOffer;
  event: GameEvent;
}

const isChest = (item: number): boolean => goodsOf(item).record.kind === ShopItemTypes.skinChest;

/**
 * Runs the rule on the player's values and stores nothing itself. A number is the `TradeStatus` of
 * a refusal; anything else holds the values that change. An empty list from `skinsLeft` counts as
 * 0, no list at all as 1.
 */
const outcomeOf = ({ item, offer }: Trade, read = dataStore.read) =>
  trade(
    { ...valuesIn(read), eventData: read('eventData') },
    { ...goodsOf(item), ...priceIn(item, offer), skinsLeft: skinsLeft(item)?.length ?? 1 },
  );

const FEW_SHARDS = "You don't have enough Shards to buy this.";
const fewTokens = ({ token }: GameEvent): string => `You don't have enough ${token}s to buy this.`;
const owned = chief('You already purchased this item.');
/** The tokens are gone with it, so there is nothing to look for. */
const eventIsOver = { say: notAvailable, after: closeItem };

const tellSuccess = ({ item }: Trade): void => {
  const { name, icon, colour } = appearanceOf(goodsOf(item).record);
  showConfirmDialog({ icon, colour, message: `You have successfully bought ${name}!`, button: 'Yay!' });
};

const exchange = playerAction({
  exchange: tradeTokens,
  request: ({ item, offer, event }: Trade) => ({ event: event.number, item, option: offer }),
  check: (given) => {
    // Comes first because `outcomeOf` reckons with the tokens of whichever event is stored now,
    // which may no longer be the one the offer belongs to.
    if (dataStore.read('eventData').event !== given.event.number) return eventIsOver;
    const outcome = outcomeOf(given);
    if (outcome === TradeStatus.tooFewShards) return { say: merchant(FEW_SHARDS), after: leadToShards };
    if (outcome === TradeStatus.tooFewTokens) return { say: merchant(fewTokens(given.event)), refresh: ['eventData'] };
    if (outcome === TradeStatus.owned) return refusal(chief('You already purchased this skin.'));
    // Any other number is refused in general words. When the rule gives changes instead, this is
    // false and there is nothing to refuse.
    return typeof outcome === 'number' && refusal(undelivered());
  },
  ask: ({ item, offer, event }) => {
    const { record } = goodsOf(item);
    const { name, icon, colour } = appearanceOf(record);
    const { tokens, shards } = priceIn(item, offer);
    // With 20 Shards, 300 tokens and an event whose token is "Rune", this reads "20 Shards and 300
    // Runes"; with 0 Shards just "300 Runes".
    const cost = `${shards > 0 ? `${shards} Shards and ` : ''}${tokens} ${event.token}s`;
    // A chest is left out before its `target` is looked at. For other items a missing path only
    // adds a warning, and the player may still confirm.
    const warning = !isChest(item) && !hasPathOf(record.target) ? `${MISSING_PATH}\n\n` : '';
    return {
      icon,
      colour,
      message: `${warning}Do you want to buy ${name} for ${cost}?\n\nThis can't be undone.`,
      button: 'Confirm',
      binding: true,
    };
  },
  answers: {
    [TradeStatus.done]: {
      store: ({ read }, _answer, given) => {
        // Reckoned again with the `read` handed in, so the changes build on the values at the time
        // of storing, not on those that `check` saw.
        const outcome = outcomeOf(given, read);
        if (typeof outcome === 'number') return {};
        // Skins are fetched, so that the new one is marked as new.
        const { skins: _, ...changes } = outcome;
        return changes;
      },
      after: async (_answer, given) => {
        const { tokens, shards } = priceIn(given.item, given.offer);
        const keys = ['purchaseData', 'eventData', 'skins'] as const;
        // The success message waits for these three. `skins` has to be among them, since `store`
        // leaves it out of its changes.
        await Promise.all(keys.map((key) => storeRefresh(key, { show: false })));
        tellSuccess(given);
        const { name } = appearanceOf(goodsOf(given.item).record);
        logSpending(name, shards);
        logSpending(name, tokens, 'eventCurrency');
      },
    },
    [TradeStatus.tooFewShards]: { say: chief(FEW_SHARDS), refresh: ['purchaseData'], after: leadToShards },
    [TradeStatus.notOnSale]: { say: undelivered(), after: closeItem },
    [TradeStatus.owned]: { say: owned, refresh: ['purchaseData', 'skins'] },
    [TradeStatus.tooFewTokens]: {
      say: (_answer, { event }) => chief(fewTokens(event)),
      refresh: ['eventData'],
      after: closeItem,
    },
    [TradeStatus.eventIsOver]: { ...eventIsOver, refresh: ['eventData'] },
  },
  lost: {
    in: ['purchaseData', 'eventData', 'skins'],
    // Tells from the goods whether the trade went through: 1 held before and 2 now counts as done,
    // while an equal amount gives false.
    answer: ({ item }, before) => amountHeld(item) > amountHeld(item, before) && { status: TradeStatus.done },
  },
});

/** What the player lacks for an offer, if anything. */
export const lackFor = (item: number, offer: TokenOffer | undefined): 'shards' | 'tokens' | undefined => {
  const { tokens, shards } = priceIn(item, offer);
  // Shards are looked at first, so a player short of both gets 'shards'. Without an offer the
  // token price is 0.
  if (shardsOf(playerValues) < shards) return 'shards';
  return dataStore.read('eventData').tokens < tokens ? 'tokens' : undefined;
};

/** Takes an offer of the running event, or opens the chest that the player has bought. */
export const takeOffer = async (item: number, offer: TokenOffer | undefined, event: GameEvent): Promise<void> => {
  if (openingChest.isUp) return;
  // A chest still held is opened before another can be had for tokens, even if an offer is given.
  const held = isChest(item) && dataStore.read('purchaseData').chests.includes(item);
  if (offer === undefined || held) await buyOrUse(item);
  else await exchange({ item, offer, event });
};
