/*
 * Checks villagers by themselves, then what clients see of players and villagers, and lastly the
 * blocked and followed lists. Most tests sign up players on a fresh server, set up state directly
 * on their characters and read the outcome through real requests. Time passes only by moving the
 * game's clock, which also brings on the new days that clean up lists.
 */
import { describe, expect, it } from 'vitest';
import { DeedStatus } from '../../protocol/exchange.ts';
import { toggleDeletion } from '../../protocol/messages/accounts.ts';
import { blockPlayer, fetchPlayers, fetchProfile } from '../../protocol/messages/players.ts';
import { pushKeyChanged } from '../../protocol/messages/refresh.ts';
import { isCharacterName } from '../../rules/characterName.ts';
import { sum } from '../../rules/lists.ts';
import { mostPoints, pointsForLevel } from '../../rules/mastery/points.ts';
import { keyRequest } from '../refreshes/keyedValues.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { whereaboutsOf } from './presence.ts';
import { makeVillagers } from './villagers.ts';

describe('villagers', () => {
  it('keep to the rules that players have', () => {
    const villagers = makeVillagers(5);
    const names = villagers.map(({ basicData }) => basicData.name);
    // Names that differ only in capitals count as the same, since players are looked up that way
    // too.
    expect(new Set(names.map((name) => name.toLowerCase())).size).toBe(names.length);
    expect(names.filter((name) => !isCharacterName(name))).toEqual([]);
    for (const { basicData, masteryData } of villagers) {
      // The first four mastery entries and the rest draw on separate budgets of equal size, and
      // each entry has its own limit besides.
      const budget = pointsForLevel(basicData.level);
      expect(sum(masteryData.slice(0, 4))).toBeLessThanOrEqual(budget);
      expect(sum(masteryData.slice(4))).toBeLessThanOrEqual(budget);
      expect(masteryData.filter((points, entry) => points > mostPoints[entry]!)).toEqual([]);
    }
    // The argument alone decides the outcome: the same number makes the same villagers again,
    // another number makes others.
    expect(makeVillagers(5)).toEqual(villagers);
    expect(makeVillagers(6)).not.toEqual(villagers);
  });

  it('can be met at any hour, in every mood', async () => {
    const { game } = await startTestServer();
    // Four steps of six hours cover a whole day, so villagers with different hours each have their
    // turn at being offline.
    for (let quarter = 0; quarter < 4; quarter++) {
      const all = game.villagers.map((villager) => whereaboutsOf(game, villager));
      // Five are offline and the four moods that villagerAt hands out; a single one missing at any
      // of the four hours fails the test.
      expect(new Set(all.map(({ status }) => status)).size).toBe(5);
      // Whoever is there was seen 0 minutes ago. For the others seenAgo counts up to 30 and then
      // gives one fixed mark.
      expect(all.every(({ status, minutes }) => (status > 0 ? minutes === 0 : minutes <= 30 || minutes === 251))).toBe(
        true,
      );
      game.clock.move(6 * 60 * 60_000);
    }
  });
});

describe('others see', () => {
  it('names and looks in the order in which they asked', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const bea = await TestPlayer.signUp(server, 'Bea');
    // The id 12 belongs to nobody. Its row must still come, with an empty name, or the rows after
    // it would no longer match the ids asked for.
    const villager = server.game.villagers[7]!;
    const players = [villager.player, 12, bea.character.player];
    const { batch, rows } = await ana.ask(fetchPlayers, { batch: 9, players });
    expect(batch).toBe(9);
    expect(rows!.map(({ name }) => name)).toEqual([villager.basicData.name, '', bea.character.basicData.name]);
    expect(await ana.ask(fetchPlayers, { batch: 1, players: [] })).toMatchObject({ given: 0 });
  });

  it('profiles of players and villagers, and none of nobody', async () => {
    const server = await startTestServer();
    const ana = await TestPlayer.signUp(server, 'Ana');
    const bea = await TestPlayer.signUp(server, 'Bea');
    const { player } = bea.character;
    // Only entry 6 has points, so the profile lists that one and leaves out the zeros.
    bea.character.masteryData = [0, 0, 0, 0, 0, 0, 25];
    bea.character.pvpRanking = { points: -12, fights: 30, wins: 3, tier: 2, tierPoints: 45 };
    ana.character.blockedList = [player];
    expect(await ana.ask(fetchProfile, { player })).toMatchObject({
      player,
      profile: { years: 0, rankPoints: -12, rank: 22, mastery: [{ entry: 6, points: 25 }], blocked: true },
    });
    for (const villager of server.game.villagers.slice(0, 40)) {
      expect(await ana.ask(fetchProfile, villager)).toMatchObject({
        player: villager.player,
        profile: { blocked: false },
      });
    }
    expect(await ana.ask(fetchProfile, { player: 12 })).toMatchObject({ player: 0 });
  });
});

it('keeps the players away who were blocked last', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { player } = server.game.villagers[0]!;
  // The list is full to begin with. One more pushes out 80000 at the front, so it starts with
  // 80001 and ends with the new id.
  ana.character.blockedList = Array.from({ length: 500 }, (_, other) => 80_000 + other);
  expect(await ana.ask(blockPlayer, { player, block: true })).toMatchObject({ status: DeedStatus.done });
  const { blockedList } = ana.character;
  expect([blockedList.length, blockedList[0], blockedList.at(-1)]).toEqual([500, 80_001, player]);
});

it('drops fellows from the list when they have left the village for good', async () => {
  const server = await startTestServer();
  const [ana, bea, cora] = await Promise.all(['Ana', 'Bea', 'Cora'].map((name) => TestPlayer.signUp(server, name)));
  // A villager is among the followed to show that the daily cleaning keeps those who have no
  // account.
  const followed = [bea!, cora!, { character: server.game.villagers[0]! }].map(({ character }) => character.player);
  ana!.character.followedList = followed;
  await bea!.ask(toggleDeletion, {});
  control(server.game, { moveClock: { days: 2 } });
  // Two days after the request the character still exists, so the list stays whole; after four it
  // is gone.
  expect(ana!.character.followedList).toEqual(followed);
  control(server.game, { moveClock: { days: 2 } });
  expect(await bea!.closed).toBe(1000);
  expect(ana!.character.followedList).toEqual(followed.slice(1));
  const told = keyRequest('followedList');
  // Other changed keys may be announced first, so messages are read until the right one comes. If
  // it never came, the test would run into its time limit.
  for (;;) if ((await ana!.next(pushKeyChanged)).request.join() === told.join()) break;
});
