import { randomInt } from 'node:crypto';

/** Numbers from 0 to below 1. The same seeds bring the same ones. */
export const randomNumbers = (...seeds: number[]): (() => number) => {
  let state = seeds.reduce((mixed, seed) => Math.imul(mixed ^ seed, 0x9e3779b1) ^ (mixed >>> 15), 0x811c9dc5);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
};

/** What tests may settle before it happens, and by what kind of value. */
export const forcible = {
  /** Of the daily chest. */
  dailyRewardAmount: 'number',
  /** How the next skill of the first adventurer turns out. A burst needs no blight then. */
  critical: 'boolean',
  evaded: 'boolean',
  burst: 'boolean',
  /** The next turn that doesn't end a fight ends it with the adventurers' defeat. */
  defeat: 'boolean',
  /** Whether the next trap holds its monster. */
  captured: 'boolean',
  /** Whether the next beaten monster leaves something for the house, if it can. */
  furnitureFound: 'boolean',
  /** Whether a Dungeon Keeper waits behind the next boss. */
  keeperNext: 'boolean',
  /** Whether the next villager who is asked comes along. */
  villagerAgrees: 'boolean',
} as const;
export type Forcible = keyof typeof forcible;
type ResultOf<F extends Forcible> = { number: number; boolean: boolean }[(typeof forcible)[F]];

const unforeseen = (): number => randomInt(2 ** 32) / 2 ** 32;

/** Everything that the server decides by chance. Without a seed, nobody can foretell from what was what comes. */
export class Chance {
  /** From 0 to below 1. */
  readonly next: () => number;
  private readonly forced = new Map<Forcible, unknown[]>();

  constructor(seed?: number) {
    this.next = seed === undefined ? unforeseen : randomNumbers(seed);
  }

  /** A whole number; both ends are possible. */
  whole = (least: number, most: number): number => least + Math.floor(this.next() * (most - least + 1));

  pick = <T>(choices: readonly T[]): T => choices[this.whole(0, choices.length - 1)]!;

  /** A result that a test may have settled. */
  settle = <F extends Forcible>(result: F, byChance: () => ResultOf<F>): ResultOf<F> => {
    const [forced] = this.forced.get(result)?.splice(0, 1) ?? [];
    return forced === undefined ? byChance() : (forced as ResultOf<F>);
  };

  /** The next time that this is decided, it turns out so. Several wait for their turn. */
  force = <F extends Forcible>(result: F, value: ResultOf<F>): void => {
    this.forced.set(result, [...(this.forced.get(result) ?? []), value]);
  };
}
