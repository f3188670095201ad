// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { fetchAdCounters } from '../../protocol/messages/refresh.ts';
import { AdClaimStatus, claimAd } from '../../protocol/messages/rewards.ts';
import { newAccountValues } from '../../rules/newPlayer.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { resetGameModels } from '../net/accountData.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import type { AdRequest, RewardedAd } from '../platform/ads.ts';
import { dataStore } from '../store/dataStore.ts';
import { claimUnpaidAd, rewardedAds, setPersonalizedAds, showHelpAd, watchAd } from './rewardedAds.ts';

/**
 * `vi.mock` is moved above the imports, so what its factory uses has to be hoisted as well.
 */
const service = vi.hoisted(() => ({
  show: vi.fn<RewardedAd['show']>(),
  load: vi.fn<(request: AdRequest) => Promise<RewardedAd>>(),
}));
vi.mock('../platform/ads.ts', () => ({
  loadRewardedAd: service.load,
  // The device never objects here, so only the player's choice decides about personalized ads.
  adPersonalizationAllowed: async () => true,
}));

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  service.load.mockReset().mockResolvedValue({ show: service.show });
  // By default the player earns the reward. The response is longer than a claim may carry, to show
  // that it is cut.
  service.show.mockReset().mockImplementation(async ({ onReward }) => onReward('a'.repeat(300)));
  // The model is shared by the whole module and would carry an unpaid ad into the next test.
  rewardedAds.put({ unpaid: undefined, personalized: false });
});

const shards = () => dataStore.read('purchaseData').linkedShards;
const watch = async () => {
  // Not awaited, because the fake clock only moves with the next line.
  watchAd();
  await vi.advanceTimersByTimeAsync(100);
};

it('pays for an ad that was watched to its end, and for no other', async () => {
  server.answer(claimAd, { status: AdClaimStatus.paid, shards: 1, watched: 4 });
  await watch();
  // The number is one more than the 0 ads watched so far. Afterwards the server's own count of 4
  // is stored, not this 1.
  expect(server.received(claimAd.request)).toEqual([{ personalized: false, number: 1, response: 'a'.repeat(250) }]);
  expect(shards()).toBe(1);
  expect(dataStore.read('rewardedAd').watched).toBe(4);
  expect(dialogs.shown!.question.message).toBe('You found 1 Shard!\n\nThank you for your support!');
  dialogs.shown!.answer(true);

  // The ad ends without calling `onReward`, as when the player leaves it early, so the number of
  // claims stays at one.
  service.show.mockResolvedValue();
  await watch();
  expect(server.received(claimAd.request)).toHaveLength(1);
});

it('claims a reward again whose answer got lost, without counting it twice', async () => {
  // The claim reaches the server, but the connection is gone before an answer. That marks the ad
  // as one that may be paid already.
  server.answer(claimAd, () => {
    server.drop();
    return null;
  });
  await watch();
  expect(rewardedAds.unpaid).toBeDefined();
  expect(server.received(claimAd.request)).toHaveLength(1);

  // The server had paid it, and the login after the loss has brought that already.
  server.answerKey('purchaseData', { ...newAccountValues.purchaseData(), linkedShards: 2 });
  server.answer(fetchAdCounters, { watched: 1, limit: 10, shards: 1, shardsPersonalized: 2 });
  server.answer(claimAd, { status: AdClaimStatus.paid, shards: 2, watched: 1 });
  await vi.runAllTimersAsync();
  await claimUnpaidAd();
  const [first, second] = server.received(claimAd.request);
  // The repeated claim is the same down to the ad's number, which was fixed when the ad was
  // watched.
  expect(second).toEqual(first);
  // The 2 Shards in the answer aren't added to the 2 that were fetched, or there would be 4.
  expect(shards()).toBe(2);
  expect(rewardedAds.unpaid).toBeUndefined();
});

it('keeps a claim for the account that has watched the ad, whichever character plays', async () => {
  // A refusal leaves the ad unpaid, so there is still a claim to keep.
  server.answer(claimAd, { status: AdClaimStatus.refused, shards: 0, watched: 0 });
  await watch();
  // Another character, but the main one is still 1, and the claim is kept by the main character.
  // Player 6 belongs to another account.
  await server.logIn({ slot: 1, player: 5, mainPlayer: 1 });
  expect(rewardedAds.unpaid).toBeDefined();
  await server.logIn({ player: 6 });
  expect(rewardedAds.unpaid).toBeUndefined();
});

it('says when there is no ad', async () => {
  service.load.mockRejectedValue(new Error('No fill'));
  // The clock has to move while the ad is awaited, so both run side by side; the result sought is
  // the one of `showHelpAd`.
  expect(await Promise.all([showHelpAd(vi.fn()), vi.advanceTimersByTimeAsync(100)])).toContain(false);
  expect(npcMessages.shown?.text).toBe('There was an error loading the Ad.\nPlease try again later');
  await vi.runAllTimersAsync();

  // A service that never answers counts as none after a while.
  service.load.mockReturnValue(new Promise(() => {}));
  const shown = showHelpAd(vi.fn());
  // The wait is split into 50 ms without an overlay and 4,950 ms with it, 5,000 in all.
  await vi.advanceTimersByTimeAsync(5_000);
  expect(await shown).toBe(false);
});

it('takes the last of several quick choices for personalized ads', async () => {
  setPersonalizedAds(true);
  await vi.waitUntil(() => dialogs.shown);
  dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(100);
  expect(rewardedAds.personalized).toBe(true);
  // This comes 100 ms after the first choice, within its 400 ms of settling. When the first call
  // wakes up it finds the other value and stops before storing or loading anything.
  setPersonalizedAds(false);
  await vi.advanceTimersByTimeAsync(1_000);
  expect(dataStore.read('personalizedAds').on).toBe(false);
  expect(service.load).not.toHaveBeenCalledWith(expect.objectContaining({ personalized: true }));
});

it('takes nobody for willing because the player before was', async () => {
  setPersonalizedAds(true);
  await vi.waitUntil(() => dialogs.shown);
  dialogs.shown!.answer(true);
  await vi.advanceTimersByTimeAsync(1_000);
  expect(rewardedAds.personalized).toBe(true);
  // Plays the next player's stored choice. The reset makes the model forget both its own value and
  // that it has been compared with the store, so the next ad is asked for by this choice.
  await dataStore.set('personalizedAds', { on: false });
  resetGameModels(true);
  await watch();
  expect(service.load).toHaveBeenLastCalledWith(expect.objectContaining({ personalized: false }));
});
