/*
 * Checks that claiming shards for ads pays each ad once and stops at the daily limit, and what a
 * new day resets. One test runs through three days on a movable clock, so each expected balance
 * builds on the claims before it.
 */
import { expect, it } from 'vitest';
import { fetchAdCounters } from '../../protocol/messages/refresh.ts';
import { AdClaimStatus, claimAd } from '../../protocol/messages/rewards.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

it('pays every ad once, and so many a day', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const claim = (response: string, number = 1, personalized = false) =>
    ana.ask(claimAd, { personalized, number, response });
  const [account] = server.game.accounts.values();
  const shards = () => account!.purchaseData.linkedShards;

  const first = await claim('first');
  expect(first).toMatchObject({ status: AdClaimStatus.paid, shards: 1, watched: 1 });
  expect(await claim('first')).toEqual(first);
  // A device that hasn't heard of the first one counts from the same number.
  expect(await claim('second', 1, true)).toMatchObject({ shards: 2, watched: 2 });
  // One shard for the first ad and two for the personalized one; the repeated claim added nothing.
  expect(shards()).toBe(3);

  for (let ad = 3; ad <= 10; ad++) await claim(`ad ${ad}`, ad);
  expect(await claim('one too many')).toMatchObject({ status: AdClaimStatus.limitReached, shards: 0, watched: 10 });
  // Ads 3 to 10 pay one shard each: 3 + 8 = 11.
  expect(shards()).toBe(11);

  control(server.game, { moveClock: { days: 1 } });
  expect(await ana.ask(fetchAdCounters, {})).toMatchObject({ watched: 0 });
  // Yesterday's claim is still remembered by its name, so its old answer comes back and no shard
  // is added.
  expect(await claim('ad 10', 10)).toMatchObject({ status: AdClaimStatus.paid, watched: 10 });
  expect(shards()).toBe(11);

  // Ads without a name are told apart by their numbers, on each day anew.
  for (const number of [1, 1, 2]) await claim('', number);
  // The second claim with number 1 counts as a repeat, so three claims pay two shards: 11 + 2 =
  // 13.
  expect(shards()).toBe(13);
  control(server.game, { moveClock: { days: 1 } });
  await claim('', 1);
  expect(shards()).toBe(14);
});
