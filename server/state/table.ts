/** By what something is found, such as a player id or a name in small letters. */
export type Key = string | number;

/** How things of one kind are kept: each in a row of its own. */
export interface Table<T extends object, K extends string = never> {
  name: string;
  /** Makes a value of what was stored, with everything that came later. It may use it up. Throws when it is damaged. */
  complete: (stored: unknown) => T;
  /** What is stored of a value, where that isn't the value itself. */
  pack: (value: T) => unknown;
  /**
   * Changes of the saved form, the oldest first. A row remembers how many it has been through, and passes the rest when it
   * is read. So never change or remove one, and add new ones at the end.
   */
  // biome-ignore lint/suspicious/noExplicitAny: an older form has no type any more
  steps: readonly ((stored: any) => void)[];
  /** The ways to find one. Each key leads to one thing alone. */
  keys: { readonly [Way in K]: (value: T) => readonly Key[] };
}

/** Describes a table, of which only the name and the form have to be told. */
export const table = <T extends object, K extends string = never>(
  described: Pick<Table<T, K>, 'name' | 'complete'> & Partial<Table<T, K>>,
): Table<T, K> => ({ pack: (value) => value, steps: [], keys: {} as Table<T, K>['keys'], ...described });
