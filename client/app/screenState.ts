import { action, makeAutoObservable } from 'mobx';
import { gameModelsReset } from '../net/accountData.ts';

interface Changes<S> {
  put(values: Partial<S>): void;
  /** Begins anew, but for what is given. */
  reset(values?: Partial<S>): void;
}

/**
 * What a screen remembers, and what follows from it. Views that read it redraw when it changes, and for another character
 * it begins anew:
 *
 *     export const canteen = screenState(() => ({
 *       selected: 0,
 *       stat: 0 as StatId | 0,
 *       get recipes(): number[] {
 *         return recipesFor(this.stat);
 *       },
 *     }));
 *
 *     export const filterRecipes = (stat: StatId | 0): void => canteen.put({ stat, selected: 0 });
 *
 * Views hear of a list or an object that is put anew, not of changes inside one; that suits places of scrolling alone. What
 * has to outlast a character stands outside.
 */
export const screenState = <S extends object>(start: () => S): S & Changes<S> => {
  const begin = () => makeAutoObservable(start(), {}, { deep: false });
  const state = begin();
  const put = action((values: Partial<S>): void => {
    Object.assign(state, values);
  });
  // The copy has the values without what follows from them.
  const reset = (values?: Partial<S>): void => put({ ...begin(), ...values });
  gameModelsReset.listen(() => reset());
  return Object.assign(state, { put, reset });
};
