/*
 * Pins the exact bytes of a reward table reply and an ad claim request, both when encoding and
 * when decoding.
 */
import { checkFrames } from '../testing/checkFrames.ts';
import { claimAd, fetchRewardTable, RewardKind } from './rewards.ts';

// A known amount adds 100 to the kind byte, so 101 is a resource, followed by 110 in two bytes and
// 2 in four.
checkFrames([
  [
    'daily rewards, four of them secret',
    fetchRewardTable.replies[0]!,
    {
      days: [
        { kind: RewardKind.shards, amount: 10 },
        { kind: RewardKind.resource, resource: 110, amount: 2 },
        { kind: RewardKind.coins, amount: 500 },
        { kind: RewardKind.shards },
        { kind: RewardKind.resource },
        { kind: RewardKind.coins },
        { kind: RewardKind.shards },
      ],
    },
    [113, 100, 0, 0, 0, 10, 101, 0, 110, 0, 0, 0, 2, 102, 0, 0, 1, 244, 0, 1, 2, 0],
  ],
  [
    'the third ad of a day',
    claimAd.request,
    { personalized: true, number: 3, response: 'ad1' },
    [57, 1, 3, 3, 0, 97, 100, 49],
  ],
]);
