/*
 * Answers a request to pay for a shop item with event tokens. The request is checked against the
 * running event and today's offers, then priced, and the shared trade rule either refuses it or
 * returns the changed values. Tokens and chest records go straight into the account, and the
 * remaining changes go through `keep`.
 */
import { catalogues } from '../../content/catalogues.ts';
import { Events, type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { type TokenOffer, TradeStatus, tradeTokens } from '../../protocol/messages/shop.ts';
import { tokenPrice, trade } from '../../rules/shop/tokens.ts';
import { eventDataOf, eventNumbers, setEventTokens } from '../events/seasonalEvent.ts';
import { answer } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';
import { skinsLeftIn } from './chests.ts';
import { shopItemsAt } from './sales.ts';

/** What a skin or a chest belongs to. */
const eventOf = ({ kind, target, event }: ShopItemRecord): Events => {
  // A chest names its event itself, a skin through its catalogue entry. Other kinds give
  // `Events.none`, which no request gets past the first check with.
  if (kind === ShopItemTypes.skinChest) return event;
  return kind === ShopItemTypes.skin ? catalogues.skins[target]!.event : Events.none;
};

export const tokens = [
  answer(tradeTokens, (asker, { event, item, option }) => {
    const { game, account } = asker;
    const now = game.clock.now();
    const eventData = eventDataOf(account, now);
    if (event === Events.none || event !== eventData.event) return { status: TradeStatus.eventIsOver };
    const record = shopItemsAt(now)[item];
    if (!record || eventOf(record) !== event) return { status: TradeStatus.notOnSale };

    const price = tokenPrice(eventNumbers, record, option as TokenOffer);
    const skinsLeft = skinsLeftIn(account, record).length;
    const outcome = trade({ ...valuesOf(asker), eventData }, { item, record, skinsLeft, ...price });
    // A bare number is the reason for a refusal, and nothing has been changed by then.
    if (typeof outcome === 'number') return { status: outcome };
    const { eventData: after, ...changes } = outcome;
    setEventTokens(account, now, after.tokens);
    if (record.kind === ShopItemTypes.skinChest) {
      const { since } = account.eventTokens;
      // Appending keeps the earliest event first, as this chest belongs to the running one.
      account.chestsForTokens = [...account.chestsForTokens, { item, since, tokens: price.tokens }];
    }
    return { status: keep(asker, changes) };
  }),
];
