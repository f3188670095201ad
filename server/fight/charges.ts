import { type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { rechargePortals } from '../dungeon/portals.ts';
import type { Asker } from '../handlers.ts';

/** How often somebody can still enter a floor. */
export const chargesOf = ({ game, character }: Asker, floor: FloorIndex): number => {
  const { floors, grandDungeon } = rechargePortals(character, game.clock.now());
  return floor === GRAND_DUNGEON ? grandDungeon : floors[floor]!;
};

/** Both sides take the charge with the first turn. */
export const takeCharge = (asker: Asker, floor: FloorIndex): void => {
  if (chargesOf(asker, floor) === 0) return;
  const { portals } = asker.character;
  if (floor === GRAND_DUNGEON) portals.grandDungeon -= 1;
  else portals.floors[floor]! -= 1;
};
