import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { floorsForLevel, isOnFloor } from '../../rules/levels.ts';
import { screenState } from '../app/screenState.ts';
import { catalogues } from '../catalogue/tables.ts';
import { currentLevel } from '../store/derived.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    resourceInventory: object;
  }
}

/** What the player can find on the open floors. It stays from one opening to the next. */
export const resourceModel = screenState(() => ({
  /** 0 for all. */
  floor: 0 as FloorNumber | 0,
  /** Where the player left the list. */
  place: { top: 0 },
  get resources(): number[] {
    const open = floorsForLevel(currentLevel());
    const found = catalogues.resources.flatMap(({ hidden, floor }, resource) => {
      const passes = floor <= open && (this.floor === 0 || isOnFloor(floor, this.floor));
      return resource > 0 && !hidden && passes ? [resource] : [];
    });
    return found.sort((one, other) => catalogues.resources[one]!.floor - catalogues.resources[other]!.floor);
  },
}));

export const filterResources = (floor: FloorNumber | 0): void => resourceModel.put({ floor, place: { top: 0 } });
