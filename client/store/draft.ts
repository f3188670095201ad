import { dataStore } from './dataStore.ts';
import type { Read } from './keys.ts';
import type { DataKey, StoredValues } from './values.ts';

/** The player's values as they will be. What is put in counts for everything that reads after it. */
export class Draft {
  readonly changes: Partial<StoredValues> = {};

  constructor(private readonly stored: Read) {}

  read = <K extends DataKey>(key: K): StoredValues[K] => (this.changes[key] as StoredValues[K]) ?? this.stored(key);

  put = (values: Partial<StoredValues>): void => {
    Object.assign(this.changes, values);
  };
}

/** Makes several changes in one step, so that a restart finds all of them or none. Gives back what `change` does. */
export const storeTogether = async <T>(change: (draft: Draft) => T): Promise<T> => {
  let result: { value: T } | undefined;
  await dataStore.updateMany((read) => {
    const draft = new Draft(read);
    result = { value: change(draft) };
    return draft.changes;
  });
  return result!.value;
};
