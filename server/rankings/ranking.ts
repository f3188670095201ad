/** A row of a board: somebody with what they are ranked by. */
export interface Ranked {
  player: number;
}

/** By these, one after the other, whoever has more stands higher. */
export type Order<R> = readonly ((row: R) => number)[];

/**
 * Rows that always stand in their order, the best first. Those who are level stand in the order of their ids, so that
 * nobody jumps about. Places are found by halving; moving the rows behind a place is quick even for a hundred thousand.
 */
export class Ranking<R extends Ranked> {
  private readonly sorted: R[];

  constructor(
    private readonly order: Order<R>,
    rows: Iterable<R> = [],
  ) {
    this.sorted = [...rows].sort(this.compare);
  }

  get length(): number {
    return this.sorted.length;
  }

  /** The place of a row that is there, from 0. */
  placeOf = (row: R): number => {
    let [low, high] = [0, this.sorted.length];
    while (low < high) {
      const middle = (low + high) >>> 1;
      if (this.compare(this.sorted[middle]!, row) < 0) low = middle + 1;
      else high = middle;
    }
    return low;
  };

  part = (start: number, count: number): R[] => this.sorted.slice(start, start + count);

  add = (row: R): void => {
    this.sorted.splice(this.placeOf(row), 0, row);
  };

  remove = (row: R): void => {
    const place = this.placeOf(row);
    if (this.sorted[place] && this.compare(this.sorted[place], row) === 0) this.sorted.splice(place, 1);
  };

  private compare = (one: R, other: R): number => {
    for (const value of this.order) if (value(one) !== value(other)) return value(other) - value(one);
    return one.player - other.player;
  };
}
