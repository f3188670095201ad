/*
 * Runs the daily chests and the weekly news through a real server and a signed-up player, with
 * days passing by moving the server's clock. Random amounts are forced where a test needs an exact
 * number. Results are compared both with the answers and with the state on the server, so a reward
 * that is announced but not credited would fail.
 */
import { brotliDecompressSync } from 'node:zlib';
import { expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { fromBytes } from '../../protocol/blocks.ts';
import { DeedStatus } from '../../protocol/exchange.ts';
import {
  fetchNews,
  fetchRewardState,
  fetchRewardTable,
  newsEntry,
  openDailyChest,
  RewardKind,
} from '../../protocol/messages/rewards.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

// Opens a whole cycle and expects the next one to start by itself on the day after the seventh
// chest.
it('a chest a day for seven days, then a new cycle', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const [account] = server.game.accounts.values();
  const state = () => ana.ask(fetchRewardState, {});
  const first = await state();
  // Before anything is opened the table tells only kinds, so no amount may leak out.
  expect((await ana.ask(fetchRewardTable, {})).days.every(({ amount }) => amount === undefined)).toBe(true);

  // Seven lies outside the first chest's own range of 2 to 4, so it can only come from the forced
  // value.
  control(server.game, { force: { dailyRewardAmount: 7 } });
  expect(await ana.ask(openDailyChest, {})).toMatchObject({
    status: DeedStatus.done,
    reward: { kind: RewardKind.shards, amount: 7 },
  });
  expect(account!.purchaseData.linkedShards).toBe(7);
  expect(await ana.ask(openDailyChest, {})).toMatchObject({ status: DeedStatus.refused });
  // The day counts opened chests, so it is 1 while the next chest has to wait for tomorrow.
  expect(await state()).toMatchObject({ day: 1, canOpen: false });

  const kinds = [];
  for (let day = 1; day < 7; day++) {
    control(server.game, { moveClock: { days: 1 } });
    expect(await state()).toMatchObject({ day, canOpen: true });
    const { reward } = await ana.ask(openDailyChest, {});
    kinds.push(reward!.kind);
    // The table must show exactly the reward that was answered, at the place of the chest just
    // opened.
    expect((await ana.ask(fetchRewardTable, {})).days[day]).toEqual(reward);
  }
  // The six remaining chests have to cover all three kinds, which are numbered 0 to 2.
  expect(new Set(kinds)).toEqual(new Set([0, 1, 2]));
  expect(ana.character.basicData.coins).toBeGreaterThan(0);
  expect(ana.character.resourceData.some(({ count, seen }) => count > 0 && seen)).toBe(true);
  // With seven opened the cycle is full, but it is only replaced when the next day begins.
  expect(await state()).toMatchObject({ day: 7, canOpen: false });

  control(server.game, { moveClock: { days: 1 } });
  const next = await state();
  expect(next).toMatchObject({ day: 0, canOpen: true });
  expect(next.tableId).not.toBe(first.tableId);
});

// Both cases force an amount of 3 on either side of the limit: 97 + 3 = 100 still fits, 98 + 3 =
// 101 does not.
it.each([
  ['as many of a resource as there is room for', 97, { kind: RewardKind.resource, resource: 1, amount: 3 }],
  ['coins when there is room for none', 98, { kind: RewardKind.coins }],
])('a chest with %s', async (_name, held, reward) => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  // Everything but resource 1 is filled to 100, which leaves it as the only possible pick.
  const full = catalogues.resources.map((_, resource) => [resource, resource === 1 ? held : 100]);
  control(server.game, { give: { player: 'Ana', resources: Object.fromEntries(full) } });
  // The second chest of a cycle is one of resources.
  await ana.ask(openDailyChest, {});
  control(server.game, { moveClock: { days: 1 }, force: { dailyRewardAmount: 3 } });
  // The character is the server's live object, so without a deep copy the values from before would
  // change along with it.
  const { resourceData, basicData } = structuredClone(ana.character);
  const { reward: found } = await ana.ask(openDailyChest, {});
  expect(found).toMatchObject(reward);
  const gained =
    found!.kind === RewardKind.coins
      ? ana.character.basicData.coins - basicData.coins
      : ana.character.resourceData[1]!.count - resourceData[1]!.count;
  // Compares what was really credited with the announced amount, and makes sure that it isn't zero
  // on both sides.
  expect([gained, gained > 0]).toEqual([found!.amount, true]);
  // Index 1 is a resource chest, yet in the second case the table has to show the coins that came
  // out of it.
  expect((await ana.ask(fetchRewardTable, {})).days[1]).toEqual(found);
});

it('a chest on the next day, though a clock was a month ahead when the last one was opened', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const account = server.game.accountOf(ana.character.player)!;
  await ana.ask(openDailyChest, {});
  // Moves the account's day and its last opening 30 days ahead, as if the chest had been opened
  // under a clock that was fast.
  account.day += 30;
  account.dailyChests.lastDay += 30;
  expect(await ana.ask(fetchRewardState, {})).toMatchObject({ canOpen: false });
  // The new day lowers the last opening to the day before, so the player doesn't have to wait out
  // the month.
  control(server.game, { moveClock: { days: 1 } });
  expect(await ana.ask(fetchRewardState, {})).toMatchObject({ day: 1, canOpen: true });
});

it('other news each week, once for everybody', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const titles = new Set<string>();
  // Four rounds match the four entries, so a full turn must bring four different titles.
  for (let week = 0; week < 4; week++) {
    const { id, packed } = await ana.ask(fetchNews, { id: 0 });
    titles.add(fromBytes(newsEntry, brotliDecompressSync(packed)).title);
    expect(id).toBeGreaterThan(0);
    // Asking again with the number just received must bring no content.
    expect(await ana.ask(fetchNews, { id })).toMatchObject({ id, packed: new Uint8Array() });
    control(server.game, { moveClock: { days: 7 } });
  }
  expect(titles.size).toBe(4);
});
