/*
 * Runs the rules of the shop on small made-up accounts: prices, purchases for Shards, event
 * offers, gifts, name changes, trades for badges and the joining of two accounts. The helpers
 * build a record, a purse and a buyer with amounts that just suffice, so that a single changed
 * field tips a case into refusal. Successes are mostly matched in part, by the fields that matter,
 * and refusals by their exact status.
 */
import { describe, expect, it } from 'vitest';
import { Events, type ShopItemRecord, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import {
  BadgeStatus,
  BuyStatus,
  GiftStatus,
  NameChangeStatus,
  TokenOffer,
  TradeStatus,
} from '../../protocol/messages/shop.ts';
import { Resource } from '../enumerations.ts';
import { usualEventNumbers } from '../events.ts';
import { newAccountValues, newCharacterValues } from '../newPlayer.ts';
import { tradeForSkin } from './badges.ts';
import { giveShards, receiveShards } from './gifts.ts';
import { rename } from './nameChange.ts';
import { currentPrice, percentOff } from './prices.ts';
import { buy, isHeld, joinCounts } from './purchases.ts';
import { tokenPrice, trade } from './tokens.ts';

/**
 * By default something that can be bought for 100 Shards, with no sale and no badge price. Cases
 * name just the fields in which they differ.
 */
const goods = (kind: keyof typeof ShopItemTypes, more: Partial<ShopItemRecord> = {}): ShopItemRecord => ({
  kind: ShopItemTypes[kind],
  listed: true,
  target: 1,
  price: 100,
  salePrice: 0,
  saleEnd: 0,
  badgePrice: 0,
  limitedEdition: false,
  order: 0,
  event: Events.none,
  units: 0,
  maxUnits: 0,
  name: '',
  description: '',
  frames: [],
  frameImages: [],
  ...more,
});

/**
 * The purchases of a new account, with the given fields replaced.
 */
const purse = (values = {}) => ({ ...newAccountValues.purchaseData(), ...values });
/**
 * The 100 linked Shards are exactly the usual price, so one purchase uses them up. Resource 1, the
 * default target, stands at 96, and skin 3 is already owned.
 */
const buyer = (values = {}) => ({
  purchaseData: purse({ linkedShards: 100, ...values }),
  resourceData: [0, 96].map((count) => ({ count, seen: true })),
  skins: [3],
  heroes: [],
  flaresHP: [],
  flaresProfile: [],
  flaresRanking: [],
  houseLayout: [0],
});
/**
 * Item 68 is the number under which a chest is kept. The house sizes are listed by layout, so
 * layouts 1 and 4 both have size 1.
 */
const purchase = (record: ShopItemRecord) => ({
  item: 68,
  record,
  price: record.price,
  skinsLeft: 3,
  houseSizes: [0, 1, 2, 0, 1, 2],
});

// The clock stands at 1,000,999 ms, which is rounded down to second 1,000. A sale that ends at
// 1,000 is therefore over, since the end itself no longer counts. A sale price of 0 or one equal
// to the usual price is no sale.
it.each([
  ['a sale that goes on', 80, 2_000, 80],
  ['a sale that has just ended', 80, 1_000, 100],
  ['no sale', 0, 2_000, 100],
  ['a sale that takes nothing off', 100, 2_000, 100],
])('the price in %s', (_name, salePrice, saleEnd, price) => {
  expect(currentPrice({ price: 100, salePrice, saleEnd }, 1_000_999)).toBe(price);
});

it('tells whole percents', () => {
  // 300 to 200 takes off 33.3 percent, and the fraction is dropped.
  expect([percentOff(500, 400), percentOff(500, 150), percentOff(300, 200)]).toEqual([20, 70, 33]);
});

describe('buying', () => {
  it.each([
    ['a skin', goods('skin'), { skins: [3, 1] }],
    ['a chest', goods('skinChest'), { purchaseData: purse({ chests: [68] }) }],
    [
      'a pack of resources',
      goods('resource', { units: 4, maxUnits: 100 }),
      { resourceData: [{ count: 0 }, { count: 100 }] },
    ],
    ['an equipment set', goods('eqSet'), { purchaseData: purse({ equipmentSets: 1 }) }],
    ['the title of a master of beasts', goods('beastMaster'), { purchaseData: purse({ beastMaster: true }) }],
    ['the first larger houses', goods('houseExpansion'), { houseLayout: [0, 1, 3, 4] }],
  ])('%s', (_name, record, changes) => {
    // Changes with a `purchaseData` of their own replace the check on linked Shards, and then the
    // whole purse is compared. The pack fills 96 up to 100. The first house expansion adds the
    // layouts of size 0 and 1, which are 0, 1, 3 and 4, and layout 0 isn't doubled.
    expect(buy(buyer(), purchase(record))).toMatchObject({ purchaseData: { linkedShards: 0 }, ...changes });
  });

  // A pack counts as owned when it doesn't fit completely: 96 and 5 would be 101, above the 100
  // allowed.
  it.each([
    ['too few Shards', goods('skin', { price: 101 }), BuyStatus.tooFewShards],
    ['a skin that is owned', goods('skin', { target: 3 }), BuyStatus.owned],
    ['a pack without room for all of it', goods('resource', { units: 5, maxUnits: 100 }), BuyStatus.owned],
    ['something that is not for sale', goods('skin', { listed: false }), BuyStatus.notOnSale],
    ['something without a price', goods('skin', { price: 0 }), BuyStatus.notOnSale],
  ])('is refused for %s', (_name, record, status) => {
    expect(buy(buyer(), purchase(record))).toBe(status);
  });

  it('stops at the most that there can be', () => {
    const held = (kind: keyof typeof ShopItemTypes, values: object) =>
      isHeld(buyer(values), { item: 68, record: goods(kind) });
    expect([held('eqSet', { equipmentSets: 6 }), held('eqSet', { equipmentSets: 7 })]).toEqual([false, true]);
    expect([held('beastMaster', {}), held('beastMaster', { beastMaster: true })]).toEqual([false, true]);
    // A chest is recognised by its item number, so holding chest 69 doesn't stop the purchase of
    // 68.
    expect([held('skinChest', { chests: [69] }), held('skinChest', { chests: [68] })]).toEqual([false, true]);
    // The chest isn't held here; it is refused because no skin is left to be found in it.
    expect(buy(buyer(), { ...purchase(goods('skinChest')), skinsLeft: 0 })).toBe(BuyStatus.emptyChest);
  });
});

it('an account that takes another one in gets its resets too, and whatever the other had more of', () => {
  const own = purse({ masteryResets: 3, equipmentSets: 2, characterSlots: 4, linkedShards: 10 });
  const other = purse({ masteryResets: 2, equipmentSets: 5, characterSlots: 1, beastMaster: true, linkedShards: 50 });
  const joined = { ...own, masteryResets: 5, equipmentSets: 5, beastMaster: true };
  // Resets add up, 3 and 2 to 5, whichever account takes the other in. Of sets and slots the
  // larger number stays, and the beast master's title goes through 1 and back to `true`. Shards
  // aren't counted goods, so the account keeps its own 10.
  expect([joinCounts(own, other), joinCounts(other, own).masteryResets]).toEqual([joined, 5]);
  // 3 and 9 would make 12, but 10 is the most.
  expect(joinCounts(own, purse({ masteryResets: 9 })).masteryResets).toBe(10);
});

describe('an offer of an event', () => {
  const { discounted, free } = TokenOffer;
  // The record's own price of 100 plays no part here: tokens and Shards both come from
  // `tokenPrice`.
  const deal = (record: ShopItemRecord, offer: TokenOffer, tokens: number, linkedShards = 150) =>
    trade(
      { ...buyer({ linkedShards }), eventData: { tokens } },
      { item: 69, record, skinsLeft: 1, ...tokenPrice(usualEventNumbers, record, offer) },
    );

  it('takes tokens, and Shards for a discount', () => {
    // The discount costs 20 tokens and 150 Shards, so 25 tokens leave 5.
    expect(deal(goods('skin'), discounted, 25)).toMatchObject({
      eventData: { tokens: 5 },
      purchaseData: { linkedShards: 0 },
      skins: [3, 1],
    });
    expect(deal(goods('skin'), free, 60, 0)).toMatchObject({ eventData: { tokens: 0 }, skins: [3, 1] });
    // A chest takes 40 tokens where a free skin takes 60, and its item number is kept, not its
    // target.
    expect(deal(goods('skinChest'), free, 40, 0)).toMatchObject({ purchaseData: { chests: [69] } });
  });

  it('is refused for what is missing', () => {
    // One Shard or one token too few is enough for a refusal.
    expect(deal(goods('skin'), discounted, 25, 149)).toBe(TradeStatus.tooFewShards);
    expect(deal(goods('skin'), free, 59)).toBe(TradeStatus.tooFewTokens);
    expect(deal(goods('skin', { target: 3 }), free, 60)).toBe(TradeStatus.owned);
  });
});

it('gives away only whole hundreds of Shards that are not linked', () => {
  const giver = { purchaseData: purse({ unlinkedShards: 250, linkedShards: 500 }) };
  expect(giveShards(giver, 200)).toMatchObject({ purchaseData: { unlinkedShards: 50, linkedShards: 500 } });
  // The 500 linked Shards don't help: 300 is more than the 250 that may be given away.
  expect(giveShards(giver, 300)).toBe(GiftStatus.tooFewShards);
  // 150 isn't a whole hundred, and 0 is less than the smallest gift.
  expect([giveShards(giver, 150), giveShards(giver, 0)]).toEqual([GiftStatus.refused, GiftStatus.refused]);
  expect(giveShards({ purchaseData: purse({ unlinkedShards: 250, restrictions: 1 }) }, 100)).toBe(
    GiftStatus.notAllowed,
  );
  // 99,950 and 100 would exceed the 100,000 that a recipient may hold, and nothing is taken in
  // part.
  expect(receiveShards({ purchaseData: purse({ unlinkedShards: 99_950 }) }, 100)).toBe(GiftStatus.recipientHasEnough);
});

it('changes a name as it was typed, for a name change', () => {
  const hero = {
    basicData: { ...newCharacterValues.basicData(), name: 'hero' },
    purchaseData: purse({ nameChanges: 1 }),
  };
  // Another capital letter already makes another name.
  expect(rename(hero, 'Hero')).toMatchObject({ basicData: { name: 'Hero' }, purchaseData: { nameChanges: 0 } });
  expect([rename(hero, 'hero'), rename(hero, 'He ro')]).toEqual([NameChangeStatus.refused, NameChangeStatus.refused]);
  // Without a name change held, the name itself isn't looked at.
  expect(rename({ ...hero, purchaseData: purse() }, 'Hero')).toBe(NameChangeStatus.noneHeld);
});

// The last column is the refusal, or 0 for a trade that succeeds.
it.each([
  ['enough badges', 40, [], { badgePrice: 40, target: 7 }, 0],
  ['too few', 39, [], { badgePrice: 40, target: 7 }, BadgeStatus.tooFewBadges],
  ['a skin that is owned', 90, [7], { badgePrice: 40, target: 7 }, BadgeStatus.owned],
  ['a skin that only Shards buy', 90, [], { target: 7 }, BadgeStatus.notOnSale],
  ['a skin that is no longer sold', 90, [], { badgePrice: 40, target: 7, listed: false }, BadgeStatus.notOnSale],
])('trades Dragon Badges for a skin: %s', (_name, count, skins, item, reason) => {
  // Just long enough for Dragon Badges to have a place, which is the last one.
  const resourceData = Array.from({ length: Resource.dragonBadge + 1 }, () => ({ count, seen: true }));
  const outcome = tradeForSkin({ resourceData, skins }, goods('skin', item));
  if (reason) expect(outcome).toBe(reason);
  else
    expect(outcome).toMatchObject({
      skins: [7],
      resourceData: resourceData.with(Resource.dragonBadge, { count: 0, seen: true }),
    });
});
