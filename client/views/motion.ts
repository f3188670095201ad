import { observable, runInAction } from 'mobx';
import { dataStore } from '../store/dataStore.ts';

/** `theme.css` says what each of them means for animations. */
type Motion = 'full' | 'calm' | 'still';

let lessMotion: { readonly wanted: boolean } | undefined;

/** What the player told the device itself. */
const systemWish = (): { readonly wanted: boolean } => {
  if (!lessMotion) {
    const query = matchMedia('(prefers-reduced-motion: reduce)');
    const wish = observable({ wanted: query.matches });
    query.addEventListener('change', () => runInAction(() => Object.assign(wish, { wanted: query.matches })));
    lessMotion = wish;
  }
  return lessMotion;
};

/**
 * How much may move, by the player's options and the device's own. The root of the screen carries it as `data-motion`;
 * nothing else has to ask. In an observer it follows the options.
 */
export const motion = (): Motion => {
  const { disableAnimations, performanceMode } = dataStore.read('optionData');
  if (disableAnimations || systemWish().wanted) return 'still';
  return performanceMode ? 'calm' : 'full';
};
