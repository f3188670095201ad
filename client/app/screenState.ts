import { action, makeAutoObservable } from 'mobx';
import { gameModelsReset } from '../net/accountData.ts';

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
export const screenState = <S extends object>(start: () => S): S & { put(values: Partial<S>): void } => {
  const begin = () => makeAutoObservable(start(), {}, { deep: false });
  const state = begin();
  const put = action((values: Partial<S>): void => {
    Object.assign(state, values);
  });
  // The copy has the values without what follows from them.
  gameModelsReset.listen(() => put({ ...begin() }));
  return Object.assign(state, { put });
};
