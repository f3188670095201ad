import type { FighterState } from './applyTurn.ts';

/** Half of the HP that are missing. */
export const recoveredByRest = ({ maxHp, hp }: Pick<FighterState, 'maxHp' | 'hp'>): number =>
  Math.floor((maxHp - hp) / 2);
