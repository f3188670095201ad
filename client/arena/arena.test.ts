/*
 * Plays hero picking and badge trading against a fake server, and checks both the requests it
 * received and what the store holds afterwards. Before each test the catalogue tables and the
 * weekly data are replaced by small known ones, from which the hero, skin and item numbers in the
 * expectations follow. Time is moved on by hand, so steps that depend on timers need an explicit
 * advance or a wait.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ShopItemTypes } from '../../protocol/catalogues/enumerations.ts';
import { PickStatus, pickHero } from '../../protocol/messages/arena.ts';
import { BadgeStatus, tradeBadges } from '../../protocol/messages/shop.ts';
import { PlayerStatus, Resource } from '../../rules/enumerations.ts';
import { ARENA } from '../../rules/numbers.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { heroAt, replaceCatalogue, shopItemAt, skinAt } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { inviteToFriendlyMatch } from '../party/invitations.ts';
import { toggleQueue } from '../party/queues.ts';
import { ana } from '../players/fakePlayers.ts';
import { dataStore } from '../store/dataStore.ts';
import { setDisplayRows } from '../store/playerRows.ts';
import { ownPick, selectHero } from './arenaModel.ts';
import { badgeOffers, tradeForOffer } from './badgeShop.ts';
import { HeroChoice, heroChoices, openHeroPicker } from './heroPicker.ts';

let server: FakeServer;
/** Heroes 3 and 4 are here for the week, 6 for another one, and 2 for good. */
beforeEach(async () => {
  server = await startFakeGame();
  await vi.advanceTimersByTimeAsync(100);
  replaceCatalogue(
    'heroes',
    Array.from({ length: 13 }, (_, hero) => ({ ...heroAt(-1), skin: 69 + hero })),
  );
  // The index of each price is also the skin it buys: item 0 costs 40 badges, item 1 has no badge
  // price and so is no offer, and item 2 costs 100 for the Dragon Rider.
  const offer = { ...shopItemAt(-1), kind: ShopItemTypes.skin, listed: true };
  replaceCatalogue(
    'shopItems',
    [40, 0, 100].map((badgePrice, target) => ({ ...offer, badgePrice, target })),
  );
  replaceCatalogue(
    'skins',
    ['Dragon Hunter', 'Falconer', 'Dragon Rider'].map((name) => ({ ...skinAt(-1), name })),
  );
  // Picks succeed unless a test sets another answer, as the one about changing heroes does near
  // its end.
  server.answer(pickHero, { status: PickStatus.stored });
  const heroes = Array.from({ length: 13 }, (_, hero) => ({
    inRotation: hero === 3 || hero === 4,
    kept: hero === 6,
    badges: hero === 4 ? 2 : 0,
    fights: 0,
  }));
  await dataStore.set('arenaWeeklyData', { ...dataStore.read('arenaWeeklyData'), badgesPerFighter: 3, heroes });
  await dataStore.set('heroes', [2]);
  await dataStore.set('skins', []);
});

const picks = () => server.received(pickHero.request);
/**
 * The own entry is spread first, so that a change of the queues leaves the pick as it was.
 */
const changeOwn = (values: object) => {
  const { own, members } = dataStore.read('partyStatus');
  return dataStore.set('partyStatus', { own: { ...own, ...values }, members });
};

// The badge trade ends with its success dialog still open, and it is answered here so that it
// doesn't reach into the next test.
afterEach(() => dialogs.shown?.answer(false));

it('lists the own heroes first, then those who are here for the week', () => {
  // Hero 0 leads, 2 is owned, 6 is kept, and 3 and 4 are in rotation. Of these two, 3 comes first
  // because it has won no badge yet and 4 has two. The rest tie and go by number downwards, so 12
  // follows.
  expect(heroChoices().slice(0, 6)).toEqual([0, 2, 6, 3, 4, 12]);
});

it('sends a hero once the picker closes, and none whom the player can not have', async () => {
  openHeroPicker();
  const choice = new HeroChoice();
  // Only the tap on 3 marks anybody. 0 is refused for the player's level, and 9 is neither owned,
  // in rotation nor kept.
  for (const hero of [3, 0, 9]) choice.tap(hero);
  expect(choice.hero).toBe(3);
  await vi.waitUntil(() => npcMessages.shown?.text === 'Reach level 100 to become your own hero!');
  expect(picks()).toEqual([]);
  await choice.close();
  // Skin 72 is the usual one of hero 3 in the replaced catalogue, 69 + 3.
  expect([picks(), sidePanel.open]).toEqual([[{ hero: 3, skin: 72 }], undefined]);
  expect(ownPick()).toEqual({ hero: 3, skin: 72 });
  // A new choice starts from the stored pick, so closing it at once finds no change and sends
  // nothing.
  await new HeroChoice().close();
  expect(picks()).toHaveLength(1);
});

it.each([
  ['the arena', () => toggleQueue(ARENA)],
  ['a friendly match', () => inviteToFriendlyMatch({ player: 5, status: PlayerStatus.available })],
])('whoever has no hero for %s is told so until the heroes are shown', async (_name, getReady) => {
  await setDisplayRows([[5, { ...ana, level: 20 }]]);
  getReady();
  await vi.waitUntil(() => npcMessages.shown?.text.startsWith('Pick a Hero first'));
  openHeroPicker();
  await vi.advanceTimersByTimeAsync(0);
  expect(npcMessages.shown).toBeUndefined();
});

it('changes heroes one after the other, and not while the player waits for a match', async () => {
  // Both are started without waiting in between. They run in order, so the second one is what
  // remains.
  expect(await Promise.all([selectHero(3), selectHero(4, 5)])).toEqual([true, true]);
  expect(ownPick()).toEqual({ hero: 4, skin: 5 });
  await changeOwn({ queues: [ARENA] });
  // This one is turned down before anything is sent, unlike the next, which the server refuses.
  expect(await selectHero(3)).toBe(false);
  await changeOwn({ queues: [] });
  server.answer(pickHero, { status: PickStatus.refused });
  expect(await selectHero(3)).toBe(false);
  // Three requests arrived: 3, 4 and the refused 3. The refusal leaves 4 in the store.
  expect([picks().length, ownPick().hero]).toEqual([3, 4]);
});

it('trades badges for a skin when the player agrees', async () => {
  server.answer(tradeBadges, { status: BadgeStatus.done });
  const hold = (count: number) =>
    dataStore.set(
      'resourceData',
      Array.from({ length: Resource.dragonBadge + 1 }, () => ({ count, seen: true })),
    );
  expect(badgeOffers()).toEqual([2, 0]);
  await hold(99);
  await tradeForOffer(2);
  await vi.waitUntil(() => npcMessages.shown?.text === "You don't have enough Dragon Badges for this!");
  await hold(100);
  // Not awaited yet, since the trade can't finish before the dialog below is answered.
  const trading = tradeForOffer(2);
  await vi.waitUntil(() => dialogs.shown?.question.message?.includes('Dragon Rider for 100 Dragon Badges?'));
  dialogs.shown!.answer(true);
  await trading;
  // A single request shows that the attempt with 99 badges ended at the check.
  expect(server.received(tradeBadges.request)).toEqual([{ item: 2 }]);
  expect(dataStore.read('resourceData')[Resource.dragonBadge]!.count).toBe(0);
});
