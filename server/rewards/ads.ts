import { fetchAdCounters } from '../../protocol/messages/refresh.ts';
import { AdClaimStatus, claimAd } from '../../protocol/messages/rewards.ts';
import { gainLinkedShards } from '../../rules/gains.ts';
import { answer, atNewDay } from '../handlers.ts';
import { keep } from '../playerValues.ts';

const ADS_A_DAY = 10;
const SHARDS = 1;
const SHARDS_PERSONALIZED = 2;

/** Shards for watching ads. */
export const ads = [
  answer(fetchAdCounters, ({ account }) => ({
    watched: account.adsWatched,
    limit: ADS_A_DAY,
    shards: SHARDS,
    shardsPersonalized: SHARDS_PERSONALIZED,
  })),

  answer(claimAd, (asker, { personalized, number, response }) => {
    const { account } = asker;
    // Nobody knows whether the first answer arrived, so a repeated claim gets the same one.
    const paid = account.paidAds.find((ad) => ad.response === response && ad.number === number);
    if (paid) return { status: AdClaimStatus.paid, shards: paid.shards, watched: paid.watched };
    if (account.adsWatched >= ADS_A_DAY) {
      return { status: AdClaimStatus.limitReached, shards: 0, watched: account.adsWatched };
    }
    const shards = personalized ? SHARDS_PERSONALIZED : SHARDS;
    const watched = account.adsWatched + 1;
    account.adsWatched = watched;
    account.paidAds = [...account.paidAds, { response, number, shards, watched }].slice(-ADS_A_DAY);
    keep(asker, gainLinkedShards(account, shards));
    return { status: AdClaimStatus.paid, shards, watched };
  }),

  atNewDay([fetchAdCounters.request.encode({})], (account) => {
    account.adsWatched = 0;
    // Without a name, another one with the same number is another ad by now.
    account.paidAds = account.paidAds.filter(({ response }) => response !== '');
  }),
];
