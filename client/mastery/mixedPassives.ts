/*
 * Describes the two mixed passives as plain data for the cards and the circle. Each joins the mage
 * path with one other base path, and they share the same effect text.
 */
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import type { TreeIndex } from '../../rules/stats/masteryPaths.ts';
import { POINTS_FOR_MIXED_PASSIVE } from '../../rules/stats/statTotals.ts';

/** What two base paths bring together, without a point of its own. */
export interface MixedPassive {
  /**
   * Also part of the picture's file name: 2 leads to `passives/mix2.png`.
   */
  number: 1 | 2;
  name: string;
  description: string;
  requirement: string;
  /** Whose colours it wears. */
  tree: TreeIndex;
  /** Both need `POINTS_FOR_MIXED_PASSIVE`. */
  needs: readonly [mage: MasteryEntry, other: MasteryEntry];
}

const description =
  'Gain an Attack and Magic bonus according to the gap between your Attack and Magic values, up to 65%. The smaller the gap, the stronger the bonus.';

/**
 * The path named here has to match the second entry in `needs`, as nothing ties the text to it.
 */
const requirement = (path: string): string =>
  `Requires ${POINTS_FOR_MIXED_PASSIVE} points in both the Mage and ${path} paths. Only one Mixed Passive can be active at a time.`;

export const mixedPassives: readonly MixedPassive[] = [
  {
    number: 1,
    name: 'Tales of Sword and Staff',
    description,
    requirement: requirement('Rogue'),
    tree: 4,
    needs: [MasteryEntry.mage, MasteryEntry.rogue],
  },
  {
    number: 2,
    name: 'BiPolar Bear',
    description,
    requirement: requirement('Warrior'),
    tree: 5,
    needs: [MasteryEntry.mage, MasteryEntry.warrior],
  },
];
