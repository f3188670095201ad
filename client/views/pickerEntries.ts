import { useEffect, useState } from 'react';
import { dataStore } from '../store/dataStore.ts';
import { storeGet } from '../store/synchronisation.ts';
import type { DataKey } from '../store/values.ts';

/**
 * What a picker lists. It is made once, when the picker opens, so that nothing moves away under the finger when it is
 * bought or worn. Undefined as long as one of the values it is made from has to be fetched.
 */
export const usePickerEntries = <T>(keys: readonly DataKey[], list: () => readonly T[]): readonly T[] | undefined => {
  const [entries, setEntries] = useState(() => (keys.every(dataStore.has) ? list() : undefined));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the opening counts
  useEffect(() => {
    if (!entries) Promise.all(keys.map((key) => storeGet(key))).then(() => setEntries(list()));
  }, []);
  return entries;
};
