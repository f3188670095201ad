import type { Milliseconds } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';

/**
 * A turn's pay is added to what is stored, unless a refresh may hold it already. That can't be while one login lasts from
 * the turn before to this one, so each kind of fight keeps in mind during which one it was last paid.
 */
export const loginMemory = () => {
  let last: Milliseconds = 0;
  /** Whether no refresh can hold what is paid now. */
  return (): boolean => {
    const login = dataStore.read('lastConn');
    const isSame = login === last;
    last = login;
    return isSame;
  };
};
