import { makeAutoObservable } from 'mobx';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { floorsForLevel, isOnFloor } from '../../rules/levels.ts';
import { catalogues } from '../catalogue/tables.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { currentLevel } from '../store/derived.ts';

declare module '../app/panels.tsx' {
  interface PanelValues {
    resourceInventory: object;
  }
}

/** What the player can find on the open floors. It stays from one opening to the next. */
class ResourceModel {
  /** 0 for all. */
  floor: FloorNumber | 0 = 0;
  /** Where the player left the list. */
  readonly place = { top: 0 };

  constructor() {
    makeAutoObservable(this, { place: false }, { autoBind: true });
  }

  get resources(): number[] {
    const open = floorsForLevel(currentLevel());
    const found = catalogues.resources.flatMap(({ hidden, floor }, resource) => {
      const passes = floor <= open && (this.floor === 0 || isOnFloor(floor, this.floor));
      return resource > 0 && !hidden && passes ? [resource] : [];
    });
    return found.sort((one, other) => catalogues.resources[one]!.floor - catalogues.resources[other]!.floor);
  }

  filter(floor: FloorNumber | 0): void {
    this.floor = floor;
    this.place.top = 0;
  }
}

export const resourceModel = new ResourceModel();

gameModelsReset.listen(() => resourceModel.filter(0));
