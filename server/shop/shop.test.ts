/*
 * Plays through the shop with real requests: sale prices, lent heroes, skin chests, event tokens,
 * gifts and name changes. Each test starts with a new server, whose clock is set just after the
 * start of a week, and with one player. Tests move the clock or change the account directly to
 * reach a situation, then compare the answers with the purse and the belongings on the server.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { type PackedCatalogue, packCatalogues } from '../../content/pack.ts';
import { CatalogueKind, Events, ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { fetchCatalogue, fetchKey, keyedValues, OwnedSort, pushKeyChanged } from '../../protocol/messages/refresh.ts';
import {
  BuyStatus,
  buyItem,
  ChestStatus,
  changeName,
  fetchChestSkins,
  GiftStatus,
  giftShards,
  NameChangeStatus,
  openChest,
  TokenOffer,
  TradeStatus,
  tradeTokens,
} from '../../protocol/messages/shop.ts';
import { shardsOf } from '../../rules/gains.ts';
import { DAY } from '../../rules/numbers.ts';
import { packedCataloguesAt, shopVersionAt } from '../catalogues.ts';
import { eventDataOf } from '../events/seasonalEvent.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import { control, type TestControls } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';
import { shopItemsAt } from './sales.ts';

/**
 * Items are named by their position in the shop's list, which is also what the requests carry.
 */
const CHEST = 68;
const HALLOWEEN_CHEST = 69;
const NAME_CHANGE = 4;

let server: TestServer;
let ana: TestPlayer;
beforeEach(async () => {
  server = await startTestServer();
  // A Monday, when the sales of the week begin.
  control(server.game, { moveClock: { to: '2027-10-18T00:00:10Z' } });
  ana = await TestPlayer.signUp(server, 'Ana');
});

/**
 * The default is read at each call, so it is the player whom the current test signed up.
 */
const account = (player = ana) => server.game.accountOf(player.character.player)!;
const give = (gift: NonNullable<TestControls['give']>) =>
  control(server.game, { give: { player: ana.character.player, ...gift } });
/**
 * Gives the first position that fits, or -1 if none does.
 */
const itemWhere = (fits: (item: ReturnType<typeof shopItemsAt>[number]) => boolean) =>
  shopItemsAt(server.game.clock.now()).findIndex(fits);
const buy = (item: number) => ana.ask(buyItem, { item });

// Buys one item four times around the end of its sale and adds up what was paid.
it('takes a sale price for a minute beyond its end, and never more than was seen', async () => {
  give({ shards: 1_000 });
  const hours = 12;
  // Looks for a sale that ends before 13:00:10 on this first day. The end is in seconds, the clock
  // in milliseconds.
  const item = itemWhere(
    ({ salePrice, saleEnd }) => salePrice > 0 && saleEnd * 1000 < server.game.clock.now() + (hours + 1) * 3_600_000,
  );
  const { salePrice, price } = shopItemsAt(server.game.clock.now())[item]!;
  // For a sale that ends at noon it is now 12:00:30. A minute earlier the sale was still on, so
  // its price holds.
  control(server.game, { moveClock: { hours, seconds: 20 } });
  expect(await buy(item)).toMatchObject({ status: BuyStatus.done });
  expect(account().purchaseData.linkedShards).toBe(1_000 - salePrice);
  expect(await buy(item)).toMatchObject({ status: BuyStatus.owned });

  // Without the skin the same item can be bought again instead of being refused as owned.
  account().skins = [];
  // At 12:01:30 even the price of a minute ago is the full one.
  control(server.game, { moveClock: { minutes: 1 } });
  await buy(item);
  expect(account().purchaseData.linkedShards).toBe(1_000 - salePrice - price);

  account().skins = [];
  // 12 + 156 hours make exactly a week, so it is 00:01:30 on the next Monday and the item is on
  // sale again.
  control(server.game, { moveClock: { hours: 156 } });
  await buy(item);
  expect(account().purchaseData.linkedShards).toBe(1_000 - 2 * salePrice - price);
});

it('tells whoever is there when the sales of another week begin', async () => {
  control(server.game, { moveClock: { days: 7 } });
  const shop = fetchCatalogue.request.encode({ catalogue: CatalogueKind.shopItems }).join();
  // Passes over other notices until the one for the shop's list arrives. The requests are compared
  // as joined bytes, since two arrays are never equal by ===.
  while ((await ana.next(pushKeyChanged)).request.join() !== shop);
});

// A repeated version would let a client keep an outdated list, so the versions of 254 weeks and
// that of the list without sales must all differ.
it('gives its list another version in each week of four years, and never that of a list without sales', () => {
  const now = server.game.clock.now();
  const versionOf = (catalogues: PackedCatalogue[]) => catalogues[CatalogueKind.shopItems]!.version;
  const versions = Array.from({ length: 254 }, (_, week) => shopVersionAt(now + week * 7 * DAY));
  expect(versionOf(packedCataloguesAt(now))).toBe(versions[0]);
  const all = [...versions, versionOf(packCatalogues())].sort((one, other) => one - other);
  // Sorted, they have to be exactly 1 to 255, which rules out gaps, repeats and a version 0.
  expect(all).toEqual(Array.from({ length: 255 }, (_, place) => place + 1));
});

it('sells the heroes of the week for less', async () => {
  give({ shards: 1_000 });
  // Any time will do here, because the weeks differ only in when sales end, not in the items or
  // their order.
  const heroes = shopItemsAt(0).flatMap(({ kind }, item) => (kind === ShopItemTypes.hero ? [item] : []));
  const prices = [];
  for (const hero of heroes) {
    const before = account().purchaseData.linkedShards;
    // Each purchase starts from 1000 Shards, so the purse can't run dry and the difference is the
    // price.
    account().purchaseData.linkedShards = 1_000;
    await buy(hero);
    prices.push(1_000 - account().purchaseData.linkedShards);
    account().purchaseData.linkedShards = before;
  }
  // Three heroes are lent in this week and cost 350; the others cost 500.
  expect(prices.filter((price) => price === 350)).toHaveLength(3);
  expect(new Set(prices)).toEqual(new Set([350, 500]));
});

it('puts another skin into each chest, and takes back one that can hold none', async () => {
  give({ shards: 10_000 });
  const { skins } = await ana.ask(fetchChestSkins, { item: CHEST });
  const found = [];
  // Opens one chest fewer than there are skins, so that a single skin is left for the last part.
  for (const _ of skins.slice(1)) {
    expect(await buy(CHEST)).toMatchObject({ status: BuyStatus.done });
    found.push((await ana.ask(openChest, { item: CHEST })).skin);
  }
  // No skin may come twice, or the set would be smaller than the number of chests opened.
  expect(new Set(found).size).toBe(skins.length - 1);
  expect(await ana.ask(openChest, { item: CHEST })).toMatchObject({ status: ChestStatus.refused });

  await buy(CHEST);
  // The chest was bought while a skin was left. Owning them all before it opens is what makes it
  // empty.
  account().skins = [...skins];
  const { linkedShards } = account().purchaseData;
  expect(await ana.ask(openChest, { item: CHEST })).toMatchObject({ status: ChestStatus.empty });
  // The purse was read after the purchase, so the 300 on top are the price coming back.
  expect(account().purchaseData).toMatchObject({ chests: [], linkedShards: linkedShards + 300 });
  // With nothing left to find, the shop refuses to sell the chest in the first place.
  expect(await buy(CHEST)).toMatchObject({ status: BuyStatus.emptyChest });
});

it('trades tokens for what belongs to the running event', async () => {
  control(server.game, { eventToken: { player: ana.character.player, count: 100 } });
  const pumpkinKnight = 17;
  const tradeFor = (item: number, event = 1) => ana.ask(tradeTokens, { event, item, option: TokenOffer.free });
  // Event 2 isn't the running one, so the trade fails before any tokens are spent.
  expect(await tradeFor(pumpkinKnight, 2)).toMatchObject({ status: TradeStatus.eventIsOver });
  expect(await tradeFor(20)).toMatchObject({ status: TradeStatus.notOnSale });
  expect(await tradeFor(pumpkinKnight)).toMatchObject({ status: TradeStatus.done });
  expect(await tradeFor(HALLOWEEN_CHEST)).toMatchObject({ status: TradeStatus.done });
  // The hero and the chest together cost exactly the 100 tokens, so the two refused trades were
  // free.
  expect(account().eventTokens.tokens).toBe(0);
  expect(account().purchaseData.chests).toEqual([HALLOWEEN_CHEST]);
});

describe('an event chest that can hold nothing more', () => {
  const item = HALLOWEEN_CHEST;
  const findTokens = (count: number) => control(server.game, { eventToken: { player: ana.character.player, count } });
  const trade = () => ana.ask(tradeTokens, { event: Events.halloween, item, option: TokenOffer.free });
  const open = () => ana.ask(openChest, { item });
  // Hands over every skin that the chest could still hold, opens it, and answers with the tokens
  // and Shards held afterwards.
  const openEmpty = async () => {
    give({ owned: { [OwnedSort.skins]: (await ana.ask(fetchChestSkins, { item })).skins } });
    expect(await open()).toMatchObject({ status: ChestStatus.empty });
    expect(account().purchaseData.chests).toEqual([]);
    return { tokens: eventDataOf(account(), server.game.clock.now()).tokens, shards: shardsOf(account()) };
  };

  // Tokens that come back are not newly found ones, so the limit on finding must not swallow them.
  it('brings its tokens back, though the player has found the most there can be', async () => {
    findTokens(200);
    await trade();
    findTokens(40);
    // 200 and 40 tokens were found, and the trade is undone in full, which makes 240.
    expect(await openEmpty()).toEqual({ tokens: 240, shards: 0 });
    const eventData = keyRequest('eventData').join();
    while ((await ana.next(pushKeyChanged)).request.join() !== eventData);
    // One more changes nothing, which shows that 240 found tokens really were the limit.
    findTokens(1);
    expect(account().eventTokens.tokens).toBe(240);
  });

  // The second case comes back to the same event, so telling events apart by their number alone
  // would fail it.
  it.each([
    ['when its event is over', '2027-11-10'],
    ['in the same event a year later', '2028-10-20'],
  ])('brings no tokens back %s', async (_name, to) => {
    findTokens(40);
    await trade();
    control(server.game, { moveClock: { to } });
    // No Shards may appear either, since none were paid for this chest.
    expect(await openEmpty()).toEqual({ tokens: 0, shards: 0 });
  });

  // The chest paid in tokens opens first and must take the record of its payment with it. If that
  // stayed behind, the second chest would count as paid in tokens too and its 350 Shards would be
  // lost.
  it('brings its Shards back, whatever an earlier one was paid with', async () => {
    findTokens(40);
    await trade();
    expect(await open()).toMatchObject({ status: ChestStatus.opened });
    give({ shards: 350 });
    await buy(item);
    expect(await openEmpty()).toEqual({ tokens: 0, shards: 350 });
  });
});

// Goes through the refusals one by one, removing one obstacle at a time, before a gift gets
// through.
it('brings gifts to other players, who hear of them', async () => {
  const ben = await TestPlayer.signUp(server, 'Ben');
  const { name } = ben.character.basicData;
  const gift = (to: string, amount = 200) => ana.ask(giftShards, { amount, name: to });
  give({ unlinkedShards: 300 });
  // Ana has enough Shards but no sign-in yet, and a guest may not give.
  expect(await gift(name)).toMatchObject({ status: GiftStatus.notAllowed });

  account().signIns.push({ service: 'google', subject: 'Ana' });
  expect(await gift('Nobody')).toMatchObject({ status: GiftStatus.unknownName });
  expect(await gift(ana.character.basicData.name)).toMatchObject({ status: GiftStatus.recipientNotAllowed });
  expect(await gift(server.game.villagers[0]!.basicData.name)).toMatchObject({
    status: GiftStatus.recipientNotAllowed,
  });
  // Ben exists but is still a guest, so he can't receive anything either.
  expect(await gift(name)).toMatchObject({ status: GiftStatus.recipientNotAllowed });
  account(ben).signIns.push({ service: 'google', subject: 'Ben' });
  // The name is found whatever its case.
  expect(await gift(name.toUpperCase())).toMatchObject({ status: GiftStatus.sent });
  // Only 100 of the 300 are left, too few for another 200.
  expect(await gift(name)).toMatchObject({ status: GiftStatus.tooFewShards });
  // One gift went through: 300 - 200 = 100 for Ana and 200 for Ben, so none of the refused ones
  // cost anything.
  expect([account(), account(ben)].map(({ purchaseData }) => purchaseData.unlinkedShards)).toEqual([100, 200]);
  // Ben never asked, yet he is told to fetch his purse again.
  expect(await ben.next(pushKeyChanged)).toEqual(
    expect.objectContaining({ request: fetchKey.request.encode({ key: keyedValues.purchaseData.key }) }),
  );
});

it('lets nobody take the name of somebody else', async () => {
  give({ shards: 200 });
  const taken = server.game.villagers[0]!.basicData.name;
  const rename = (name: string) => ana.ask(changeName, { name });
  expect(await rename('Ana')).toMatchObject({ status: NameChangeStatus.noneHeld });
  await buy(NAME_CHANGE);
  // Capitals don't make it another name. The refusal must not use up the name change either,
  // because the next attempt succeeds without buying a second one.
  expect(await rename(taken.toUpperCase())).toMatchObject({ status: NameChangeStatus.taken });
  expect(await rename('Anabel')).toMatchObject({ status: NameChangeStatus.changed });
  expect(ana.character.basicData.name).toBe('Anabel');
});
