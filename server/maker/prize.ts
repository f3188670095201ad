import { specialPieces } from '../../rules/maker/specialPieces.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import type { Chance } from '../chance.ts';
import { equipmentLevel, type Loot } from '../fight/loot.ts';

/** How often a dungeon holds one of the pieces that can't be had elsewhere. */
const SPECIAL_PIECE = 0.2;

const specialPiece = (floor: FloorIndex, chance: Chance): Loot['equipment'] => {
  const pieces = specialPieces[floor];
  return pieces && chance.next() < SPECIAL_PIECE ? [{ item: chance.pick(pieces), level: equipmentLevel(chance) }] : [];
};

/** What the last room of a player's dungeon brings: its coins twice, and perhaps a piece. */
export const withPrize = (loot: Loot, floor: FloorIndex, chance: Chance): Loot => ({
  ...loot,
  coins: 2 * loot.coins,
  equipment: [...loot.equipment, ...specialPiece(floor, chance)],
});
