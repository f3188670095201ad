import { compareStructural, computed, type IComputedValue } from 'mobx';
import type { ForgeStatus } from '../../protocol/messages/armory.ts';
import { forgeStatus, isUndiscovered, shownLevelOf } from '../../rules/armory/forging.ts';
import { catalogues, equipmentAt } from '../catalogue/tables.ts';
import { dataStore } from '../store/dataStore.ts';
import { playerValues } from '../store/playerValues.ts';

/** What a piece of equipment is to the player. */
export interface PieceState {
  /** 0 for one that isn't owned, else 1 to 5. */
  shownLevel: number;
  /** Only its shape is known. */
  undiscovered: boolean;
  /** Whether the smith can make its next level. */
  forging: ForgeStatus;
  /** The first equipment set that it belongs to, from 1 on; 0 for none. */
  set: number;
}

const stateOf = (item: number): PieceState => {
  const record = equipmentAt(item);
  const shownLevel = shownLevelOf(playerValues, item);
  const isWorn = (piece: { item: number; level: number }) => piece.item === item && piece.level === shownLevel - 1;
  return {
    shownLevel,
    undiscovered: isUndiscovered(playerValues, item, record),
    forging: forgeStatus(playerValues, item, record),
    set: shownLevel > 0 ? dataStore.read('dungEquipSet').findIndex((set) => set.some(isWorn)) + 1 : 0,
  };
};

const states = new Map<number, IComputedValue<PieceState>>();

/** Views that show a piece are drawn again when something of this changes, not with every coin. */
export const pieceState = (item: number): PieceState => {
  const known = states.get(item) ?? computed(() => stateOf(item), { equals: compareStructural });
  states.set(item, known);
  return known.get();
};

/** Those that players can have; others wait for a later version of the game. */
export const allPieces = (): number[] =>
  catalogues.equipment.flatMap(({ hidden }, item) => (item > 0 && !hidden ? [item] : []));
