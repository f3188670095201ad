/** A row of a board: somebody with what they are ranked by. */
export interface Ranked {
  player: number;
}

/** By these, one after the other, whoever has more stands higher. */
export type Order<R> = readonly ((row: R) => number)[];

const LONGEST_PIECE = 512;

/** How many come first of which this is true, where it is true of none behind them. */
export const countFirst = <T>(list: readonly T[], isTrue: (one: T) => boolean): number => {
  let [low, high] = [0, list.length];
  while (low < high) {
    const middle = (low + high) >>> 1;
    if (isTrue(list[middle]!)) low = middle + 1;
    else high = middle;
  }
  return low;
};

/**
 * Rows that always stand in their order, the best first. Those who are level stand in the order of their ids, so that
 * nobody jumps about. Places are found by halving, and a row that comes or goes moves none but those in its piece.
 */
export class Ranking<R extends Ranked> {
  /** One after the other they are the whole; none is empty. */
  private readonly pieces: R[][] = [];
  /** By the name of a value and what it is: the rows that have it. */
  private readonly choices = new Map<keyof R, Map<unknown, Ranking<R>>>();

  constructor(
    private readonly order: Order<R>,
    rows: Iterable<R> = [],
  ) {
    const sorted = [...rows].sort(this.compare);
    for (let at = 0; at < sorted.length; at += LONGEST_PIECE / 2) {
      this.pieces.push(sorted.slice(at, at + LONGEST_PIECE / 2));
    }
  }

  get length(): number {
    return this.countBefore(this.pieces.length);
  }

  *[Symbol.iterator](): Iterator<R> {
    for (const piece of this.pieces) yield* piece;
  }

  /** How many stand in front, as long as this is true of them and of nobody else. */
  countFirst = (isTrue: (row: R) => boolean): number => {
    const piece = countFirst(this.pieces, (piece) => isTrue(piece.at(-1)!));
    return this.countBefore(piece) + countFirst(this.pieces[piece] ?? [], isTrue);
  };

  /** The place of a row that is there, from 0. */
  placeOf = (row: R): number => this.countFirst(this.standsBefore(row));

  part = (start: number, count: number): R[] => {
    const rows: R[] = [];
    let from = start;
    for (const piece of this.pieces) {
      if (rows.length === count) break;
      rows.push(...piece.slice(from, from + count - rows.length));
      from = Math.max(0, from - piece.length);
    }
    return rows;
  };

  /** The rows that have a certain value. Whoever asks first lets all rows be told apart by it, and they stay so. */
  having = (name: keyof R, value: unknown): Ranking<R> => {
    const choices = this.choices.get(name) ?? this.tellApart(name);
    return choices.get(value) ?? new Ranking(this.order);
  };

  add = (row: R): void => {
    for (const [name, choices] of this.choices) {
      const choice = choices.get(row[name]);
      if (choice) choice.add(row);
      else choices.set(row[name], new Ranking(this.order, [row]));
    }
    const at = Math.max(0, Math.min(this.pieceFor(row), this.pieces.length - 1));
    const piece = this.pieces[at];
    if (!piece) return void this.pieces.push([row]);
    piece.splice(countFirst(piece, this.standsBefore(row)), 0, row);
    if (piece.length > LONGEST_PIECE) this.pieces.splice(at + 1, 0, piece.splice(LONGEST_PIECE / 2));
  };

  remove = (row: R): void => {
    for (const [name, choices] of this.choices) choices.get(row[name])?.remove(row);
    const at = this.pieceFor(row);
    const piece = this.pieces[at] ?? [];
    const place = countFirst(piece, this.standsBefore(row));
    if (!piece[place] || this.compare(piece[place], row) !== 0) return;
    piece.splice(place, 1);
    if (piece.length === 0) this.pieces.splice(at, 1);
  };

  private tellApart(name: keyof R): Map<unknown, Ranking<R>> {
    const rows = new Map<unknown, R[]>();
    for (const row of this) {
      const alike = rows.get(row[name]);
      if (alike) alike.push(row);
      else rows.set(row[name], [row]);
    }
    const choices = new Map([...rows].map(([value, alike]) => [value, new Ranking(this.order, alike)]));
    this.choices.set(name, choices);
    return choices;
  }

  private countBefore = (piece: number): number => {
    let count = 0;
    for (let at = 0; at < piece; at++) count += this.pieces[at]!.length;
    return count;
  };

  private standsBefore =
    (row: R) =>
    (other: R): boolean =>
      this.compare(other, row) < 0;

  private pieceFor = (row: R): number => {
    const standsBefore = this.standsBefore(row);
    return countFirst(this.pieces, (piece) => standsBefore(piece.at(-1)!));
  };

  private compare = (one: R, other: R): number => {
    for (const value of this.order) if (value(one) !== value(other)) return value(other) - value(one);
    return one.player - other.player;
  };
}
