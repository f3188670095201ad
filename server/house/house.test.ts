/*
 * Plays through houses against a test server whose clock moves only when told. Most tests sign
 * players up and ask over their connections as a client would, then compare replies, the visitors'
 * book and the account itself. The villagers' houses and the finds are called directly, because
 * they need no request.
 */
import { expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { titles } from '../../content/titles.ts';
import { fromBytes } from '../../protocol/blocks.ts';
import { DeedStatus } from '../../protocol/exchange.ts';
import {
  HouseStatus,
  leaveEmoji,
  saveHouse,
  UnlockStatus,
  unlockObject,
  visitHouse,
} from '../../protocol/messages/house.ts';
import { pushNotification } from '../../protocol/messages/notices.ts';
import { fetchHouse, fetchKey, keyedValues, pushKeyChanged } from '../../protocol/messages/refresh.ts';
import { emojis } from '../../rules/house/emojis.ts';
import { furnish } from '../../rules/house/objects.ts';
import { HOUR } from '../../rules/numbers.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { findFurniture } from './finds.ts';
import { houseOfVillager } from './villagersHouses.ts';

const { houseObjects: furniture, houseLayouts: layouts } = catalogues;
const mat = furniture.findIndex(({ name }) => name === 'Welcome Mat');

/**
 * Reads the book as the host's client does, through the keyed value. Looking is also what lets
 * villagers call, so when a test first looks matters.
 */
const visitsOf = async (player: TestPlayer) => {
  const { key, block } = keyedValues.playerHouseVisits;
  return fromBytes(block, (await player.ask(fetchKey, { key })).value);
};

it('keeps what a player buys and arranges, and shows it to visitors', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const bea = await TestPlayer.signUp(server, 'Bea');
  // Exactly the price of the mat, so the purse must be empty at the end.
  ana.character.basicData.coins = 60;
  const objects = [{ object: mat, x: 3, y: 5, flipped: true }];
  // Arranging comes before buying here: the same objects are refused until the mat is owned.
  expect(await ana.ask(saveHouse, { layout: 0, objects })).toMatchObject({ status: HouseStatus.refused });
  expect(await ana.ask(unlockObject, { object: mat })).toMatchObject({ object: mat, status: UnlockStatus.unlocked });
  expect(await ana.ask(saveHouse, { layout: 0, objects })).toMatchObject({ status: HouseStatus.stored });
  expect(await ana.ask(fetchHouse, {})).toMatchObject({ layout: 0, objects });
  expect(ana.character.basicData.coins).toBe(0);

  const owner = ana.character.player;
  expect(await bea.ask(visitHouse, { player: owner })).toMatchObject({
    objects,
    characters: [{ slot: 0, player: owner, row: { name: ana.character.basicData.name } }],
  });
  const visitor = bea.character.player;
  expect(await visitsOf(ana)).toEqual([{ visitor, emoji: 0 }]);
  // The owner is the same in both requests, so it is the emoji that decides: 7 is not one that can
  // be left, 74 is.
  expect(await bea.ask(leaveEmoji, { owner, emoji: 7 })).toMatchObject({ status: DeedStatus.refused });
  expect(await bea.ask(leaveEmoji, { owner, emoji: 74 })).toMatchObject({ status: DeedStatus.done });
  // A second visit brings no emoji and must not wipe out the 74. The host's visit to her own house
  // must leave no entry.
  await bea.ask(visitHouse, { player: owner });
  await ana.ask(visitHouse, { player: owner });
  expect(await visitsOf(ana)).toEqual([{ visitor, emoji: 74 }]);
  expect((await bea.ask(visitHouse, { player: 999 })).characters).toEqual([]);

  // The book still holds the number of an account that is gone, but the host no longer gets to see
  // it.
  server.game.accounts.remove(server.game.accountOf(visitor)!);
  expect(await visitsOf(ana)).toEqual([]);
});

it('tells the host of many visits at once every three seconds, and always of the last', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const classmates = [await TestPlayer.signUp(server, 'Bea'), await TestPlayer.signUp(server, 'Cleo')];
  const owner = ana.character.player;
  let told = 0;
  ana.socket.on('message', ([kind]: Buffer) => {
    if (kind === pushKeyChanged.kind) told++;
  });
  /** What the host sees, and how often she was told until then. */
  const seen = async () => [(await visitsOf(ana)).slice(0, 2).map(({ emoji }) => emoji), told];
  for (const emoji of [...emojis, ...emojis]) {
    for (const classmate of classmates) await classmate.ask(leaveEmoji, { owner, emoji });
  }
  // The first visit is told at once and starts the three seconds; all the others only mark that
  // there is news. The book is fetched before `told` is read, so pushes sent ahead of that answer
  // have been counted.
  expect((await seen())[1]).toBe(1);
  server.game.clock.move(3_000);
  expect(await seen()).toEqual([[emojis.at(-1), emojis.at(-1)], 2]);
  // The second message started another three seconds, in which nobody came, so their end brings no
  // third.
  server.game.clock.move(6_000);
  expect((await seen())[1]).toBe(2);
});

it('gives villagers houses that a player could have, and more to see the further they came', async () => {
  const { villagers } = (await startTestServer()).game;
  for (const villager of villagers) {
    const house = houseOfVillager(villager);
    // Somebody who owns every object and layout, so that owning can't be the reason for a refusal.
    // Getting the very same house back means that the rules accept it as it stands.
    const values = {
      purchaseData: { characterSlots: 0 } as never,
      houseObj: furniture.map((_, object) => object),
      houseLayout: layouts.map((_, layout) => layout),
      playerHouseData: { layout: 0, objects: [] },
    };
    expect(furnish(values, { furniture, layouts, mainLevel: villager.basicData.level }, house)).toEqual({
      playerHouseData: house,
    });
    // At level 35 the bound is 7.5, so at least eight objects have to stand there.
    expect(house.objects.length).toBeGreaterThan(4 + villager.basicData.level / 10);
    const front = layouts[house.layout]!.rows.length - 1;
    // With ten rows the front is row 9. An object two rows deep at y 7 ends in row 8 and passes,
    // since 9 is not above 9; at y 8 it would cover the front row.
    const blocksDoor = house.objects.filter(({ object, y }) => y + furniture[object]!.footprintRows > front);
    expect(blocksDoor).toEqual([]);
  }
});

it('brings villagers as visitors, first of all those whom the player has visited', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const [host] = server.game.villagers;
  await ana.ask(visitHouse, { player: host!.player });
  // The first look finds nobody: it only sets the first call, a quarter of an hour ahead.
  expect(await visitsOf(ana)).toEqual([]);
  const seen = new Set<number>();
  for (let day = 0; day < 5; day++) {
    server.game.clock.move(24 * HOUR);
    const visits = await visitsOf(ana);
    // One look lets in three callers at most and drops the calls missed beyond that, so the bound
    // grows from 3 to 15. The book may hold fewer, since whoever comes again keeps a single entry.
    expect(visits.length).toBeLessThanOrEqual(3 * (day + 1));
    for (const { visitor } of visits) seen.add(visitor);
  }
  expect(seen).toContain(host!.player);
});

it('makes somebody a good neighbor who leaves emojis in ten different houses', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const bea = await TestPlayer.signUp(server, 'Bea');
  const account = server.game.accountOf(ana.character.player)!;
  const title = titles.find(({ name }) => name === 'Good Neighbor')!.number;
  const greet = (owner: number) => ana.ask(leaveEmoji, { owner, emoji: 74 });
  const villagers = server.game.villagers.slice(0, 12).map(({ player }) => player);

  const { player } = bea.character;
  // Nine houses in all: her own doesn't count, Bea's counts once, 999 is nobody, and the eight
  // villagers count once each although greeted twice.
  for (const owner of [ana.character.player, player, player, 999, ...villagers.slice(0, 8), ...villagers.slice(0, 8)]) {
    await greet(owner);
  }
  expect(account.titles).not.toContain(title);
  await greet(villagers[8]!);
  expect(account.titles).toContain(title);
  // Three more villagers are new here, but counting stops at ten, where the last title for it is
  // reached.
  for (const owner of villagers) await greet(owner);
  expect(account.greetedHouses).toHaveLength(10);
});

it('lets a beaten monster leave what only its floor has, once', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { game } = server;
  const account = game.accountOf(ana.character.player)!;
  const asker = { game, account, character: ana.character };
  const onThird = catalogues.monsters.findIndex(({ floor, hidden }) => floor === 3 && !hidden);
  // Luck is forced both times, yet the second round adds nothing: the floor's only object is owned
  // by then, so none is left to draw.
  for (let times = 0; times < 2; times++) {
    game.chance.force('furnitureFound', true);
    findFurniture(asker, [onThird], 3_000);
  }
  expect(account.houseObj.map((object) => furniture[object]!.name)).toEqual(['Runaway Broom, Asleep']);
  // The blow that brought it wants to be seen first.
  game.clock.move(2_000);
  // The last turn took three seconds. After two the notice must still be held back; after four it
  // has to be there.
  expect(account.notifications).toEqual([]);
  game.clock.move(2_000);
  expect((await ana.next(pushNotification)).text).toContain('Runaway Broom, Asleep');
});
