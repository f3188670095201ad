import type { EquipmentRecord, ResourceRecord } from '../protocol/catalogues/records.ts';
import { MemoryPay, MemoryStatus } from '../protocol/messages/minigame.ts';
import { isFloorOpen } from './dungeons.ts';
import { Resource } from './enumerations.ts';
import { heldOf, holdsResources, payResources } from './gains.ts';
import { MEMORY_LEVEL } from './levels.ts';
import { DAY, type FloorIndex, type Milliseconds } from './numbers.ts';
import type { Values } from './values.ts';

/** Armory Memory, which players play against the smith. */

const small = { pairs: 8, seconds: 40, extraSeconds: 50 };
const medium = { pairs: 12, seconds: 55, extraSeconds: 70 };
const large = { pairs: 15, seconds: 75, extraSeconds: 90 };

/** By `FloorIndex`: what is dealt, and how long players have for it. */
export const memoryFloors = [small, small, small, medium, medium, medium, large, large] as const;

export const memorySeconds = (floor: FloorIndex, extraTime: boolean): number =>
  memoryFloors[floor]![extraTime ? 'extraSeconds' : 'seconds'];

/** So many resources of the floor. */
export const memoryPrices: Record<MemoryPay, number> = {
  [MemoryPay.free]: 0,
  [MemoryPay.usual]: 10,
  [MemoryPay.extraTime]: 20,
};

/** No use to the smith. */
const notTaken: readonly number[] = [Resource.challengeToken, Resource.dragonBadge, Resource.summonerStone];

/** What the smith takes for a game, as he doesn't cook. */
export const memoryPayment = (
  floor: FloorIndex,
  resources: readonly Pick<ResourceRecord, 'floor' | 'hidden' | 'food'>[],
): number[] =>
  resources.flatMap((resource, number) => {
    const isTaken = resource.floor === floor + 1 && !resource.hidden && !resource.food && !notTaken.includes(number);
    return number > 0 && isTaken ? [number] : [];
  });

/** How much of it the player has. */
export const heldForMemory = (values: Values<'resourceData'>, payment: readonly number[]): number =>
  payment.reduce((sum, resource) => sum + heldOf(values, resource), 0);

/** The pieces of a floor. They are on the cards. */
export const memoryPieces = (
  floor: FloorIndex,
  equipment: readonly Pick<EquipmentRecord, 'floor' | 'hidden'>[],
): number[] =>
  equipment.flatMap((piece, item) => (item > 0 && piece.floor === floor + 1 && !piece.hidden ? [item] : []));

/** Before the cards are dealt. */
export const MEMORY_COUNTDOWN: Milliseconds = 3_000;

/** Whoever lost the connection gets the game that was paid for, until it is so old. */
export const PAID_GAME_LASTS: Milliseconds = DAY;

export interface MemoryStart {
  floor: FloorIndex;
  pay: MemoryPay;
  /** Each as often as it is paid. */
  resources: number[];
}

/** Pays for a game. */
export const payForMemory = (
  values: Values<'basicData' | 'minigameFree' | 'resourceData'>,
  { floor, pay, resources }: MemoryStart,
  catalogue: readonly Pick<ResourceRecord, 'floor' | 'hidden' | 'food'>[],
): Partial<Values<'minigameFree' | 'resourceData'>> | MemoryStatus => {
  const { level } = values.basicData;
  const { attempts } = values.minigameFree;
  if (level < MEMORY_LEVEL || !memoryFloors[floor] || !isFloorOpen(floor, level)) return MemoryStatus.refused;
  if (resources.length !== memoryPrices[pay]) return MemoryStatus.refused;
  if (pay === MemoryPay.free) {
    return attempts > 0 ? { minigameFree: { attempts: attempts - 1 } } : MemoryStatus.noFreeAttempt;
  }
  const taken = memoryPayment(floor, catalogue);
  if (!resources.every((resource) => taken.includes(resource))) return MemoryStatus.refused;
  const price = taken.map((resource) => ({ resource, count: resources.filter((paid) => paid === resource).length }));
  return holdsResources(values, price) ? payResources(values, price) : MemoryStatus.resourcesDiffer;
};
