/*
 * Finds the gain for a reward's kind in a table and returns just the bags it changes.
 */
import { type DailyReward, RewardKind } from '../protocol/messages/rewards.ts';
import { gainCoins, gainLinkedShards, gainResources } from './gains.ts';
import type { PlayerValues } from './values.ts';

type Bags = Pick<PlayerValues, 'basicData' | 'purchaseData' | 'resourceData'>;

/**
 * Being a `Record` over `RewardKind`, it won't compile until a new kind has its gain.
 */
const gains: Record<RewardKind, (bags: Bags, amount: number, resource: number) => Partial<Bags>> = {
  [RewardKind.shards]: gainLinkedShards,
  // Turns the arguments round into the list that `gainResources` takes.
  [RewardKind.resource]: (bags, count, resource) => gainResources(bags, [{ resource, count }]),
  [RewardKind.coins]: gainCoins,
};

/** Takes what was in a daily chest. */
export const gainReward = (bags: Bags, { kind, resource = 0, amount = 0 }: DailyReward): Partial<Bags> =>
  gains[kind](bags, amount, resource);
