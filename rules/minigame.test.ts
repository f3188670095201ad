/*
 * Checks what a game of Armory Memory costs, against a small catalogue and a player built here.
 * `memoryPayment` picks the resources that count, and `payForMemory` returns either the changed
 * values or a `MemoryStatus` that tells why not. The tests share `resources`, where the position
 * of an entry is its resource number, so the order in which it is filled matters.
 */
import { expect, it } from 'vitest';
import type { ResourceRecord } from '../protocol/catalogues/records.ts';
import { MemoryPay, MemoryStatus } from '../protocol/messages/minigame.ts';
import { heldForMemory, memoryPayment, payForMemory } from './minigame.ts';
import { newCharacterValues } from './newPlayer.ts';

const { free, usual, extraTime } = MemoryPay;
const { refused, noFreeAttempt, resourcesDiffer } = MemoryStatus;

type Resource = Pick<ResourceRecord, 'floor' | 'hidden' | 'food'>;
const plain: Resource = { floor: 1, hidden: false, food: false };
/** By number: nothing, three that pay, food, one from further down, one that nobody has, and the Challenge Token. */
const resources: Resource[] = [plain, plain, plain, plain, { ...plain, food: true }, { ...plain, floor: 2 }];
// Number 6 is hidden, and 103 fillers take 7 to 109, so that the last plain one lands on 110. Only
// its number keeps it from being taken.
resources.push({ ...plain, hidden: true }, ...Array(103).fill({ ...plain, floor: 9 }), plain);

/**
 * Level 7 is enough for floor index 0 but not for 1. Each test overrides just what it is about.
 */
const someone = ({ level = 7, attempts = 2 }) => ({
  basicData: { ...newCharacterValues.basicData(), level },
  minigameFree: { attempts },
  resourceData: resources.map(() => ({ count: 8, seen: true })),
});

/**
 * A payment names a resource once for each piece, so its length is the price.
 */
const times = (count: number, resource: number): number[] => Array(count).fill(resource);

it('the smith takes what isn’t food, hidden or good for something else', () => {
  const payment = memoryPayment(0, resources);
  expect(payment).toEqual([1, 2, 3]);
  // Three resources count, with 8 held of each: 3 × 8 = 24.
  expect(heldForMemory(someone({}), payment)).toBe(24);
});

it('a free game takes one attempt', () => {
  expect(payForMemory(someone({}), { floor: 0, pay: free, resources: [] }, resources)).toEqual({
    minigameFree: { attempts: 1 },
  });
});

it('other games take the resources that the player has chosen', () => {
  // 8 + 8 + 4 makes the 20 that extra time costs.
  const wish = { floor: 0, pay: extraTime, resources: [...times(8, 1), ...times(8, 2), ...times(4, 3)] };
  const { resourceData } = payForMemory(someone({}), wish, resources) as ReturnType<typeof someone>;
  expect(resourceData.slice(0, 5).map(({ count }) => count)).toEqual([8, 0, 0, 4, 8]);
});

// The length is compared before the kinds and the kinds before what is held. So 10 of resource 1
// fit the price and fail only because 8 are held, while 8 of it are refused at once.
it.each([
  ['without a free attempt', { attempts: 0 }, 0, free, [], noFreeAttempt],
  ['too early', { level: 6 }, 0, free, [], refused],
  ['on a floor that is closed', {}, 1, free, [], refused],
  ['on a floor that isn’t there', { level: 100 }, 8, free, [], refused],
  ['for more than the player has', {}, 0, usual, times(10, 1), resourcesDiffer],
  ['for too little', {}, 0, usual, times(8, 1), refused],
  ['for food', {}, 0, usual, [...times(5, 1), ...times(5, 4)], refused],
  ['for Challenge Tokens', {}, 0, usual, [...times(5, 1), ...times(5, 110)], refused],
])('nobody plays %s', (_, player, floor, pay, paid, reason) => {
  expect(payForMemory(someone(player), { floor, pay, resources: paid }, resources)).toBe(reason);
});
