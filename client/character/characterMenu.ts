import { makeAutoObservable } from 'mobx';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { hasPreset } from '../../rules/equipmentSets.ts';
import type { Place } from '../../rules/numbers.ts';

/** What the character menu shows. Whoever chooses where to fight shows the set that will be worn there. */
class CharacterMenuState {
  shownSet = 0;
  /** Whose equipment set the menu changes, -1 for none. */
  presetPlace: Place = -1;
  presetMode: PresetMode = PresetMode.solo;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** A set chosen in the menu then counts for that place. */
  setEquipSetContext(set: number, place: Place, mode: PresetMode): void {
    if (!hasPreset(place, mode)) return;
    this.shownSet = set;
    this.presetPlace = place;
    this.presetMode = mode;
  }

  clearEquipSetContext(): void {
    this.presetPlace = -1;
  }
}

export const characterMenuState = new CharacterMenuState();
