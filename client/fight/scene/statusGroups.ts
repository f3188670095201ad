import { Polarity } from '../../../protocol/catalogues/records.ts';
import type { FighterStatus } from '../../../rules/fight/applyTurn.ts';
import { statusEffectAt } from '../../catalogue/tables.ts';

/** A status effect as lists show it. */
export interface ListedStatus extends FighterStatus {
  /** Its counterpart is there too: they cancel each other out. */
  cancelled: boolean;
}

/** Those without strengths first, each kind by its number. The second order decides between the strengths of one effect. */
export const groupStatuses = (
  statuses: readonly FighterStatus[],
  strengthOrder: (strength: number) => number,
): [ungraded: ListedStatus[], graded: ListedStatus[]] => {
  const sorted = statuses
    .toSorted((a, b) => a.effect - b.effect || strengthOrder(a.strength) - strengthOrder(b.strength))
    .map((status) => ({ ...status, ungraded: statusEffectAt(status.effect).ungraded, cancelled: false }));
  const graded = sorted.filter(({ ungraded }) => !ungraded);
  const isCancelled = ({ effect, strength }: FighterStatus) =>
    graded.some((other) => other.effect === effect && other.strength === -strength);
  return [
    sorted.filter(({ ungraded }) => ungraded),
    graded.map((entry) => ({ ...entry, cancelled: isCancelled(entry) })),
  ];
};

/** Whether a status effect helps its bearer, harms it, or does neither. */
export const goodness = ({ effect, strength }: FighterStatus): number =>
  ({ [Polarity.bySign]: Math.sign(strength), [Polarity.buff]: 1, [Polarity.debuff]: -1 })[
    statusEffectAt(effect).polarity
  ];
