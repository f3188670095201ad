import { catalogues } from '../catalogue/tables.ts';

/** The monsters that leave something behind, as far as players may know them. */
export const droppedBy = (kind: 'equipment' | 'resources', number: number): number[] =>
  catalogues.monsters.flatMap(({ [kind]: drops }, monster) => (monster > 0 && drops.includes(number) ? [monster] : []));
