/*
 * Checks that one `put` of several values reaches a reader as a single change, and that a reset
 * brings back the starting values.
 */
import { autorun } from 'mobx';
import { expect, it } from 'vitest';
import { resetGameModels } from '../net/accountData.ts';
import { screenState } from './screenState.ts';

it('tells who reads it about each change once, and begins anew for another character', () => {
  const basket = screenState(() => ({
    owner: '',
    fruit: [] as string[],
    place: { top: 0 },
    get label(): string {
      return `${this.owner}: ${this.fruit.join()}`;
    },
  }));
  const seen: string[] = [];
  const stop = autorun(() => seen.push(basket.label));
  // `place` is observed by reference only and `label` doesn't read it, so this adds no entry to
  // `seen`.
  basket.place.top = 30;
  basket.put({ owner: 'Ana', fruit: ['plum'] });
  resetGameModels(true);
  basket.put({ fruit: ['pear'] });
  stop();
  expect(seen).toEqual([': ', 'Ana: plum', ': ', ': pear']);
  expect(basket.place.top).toBe(0);
});
