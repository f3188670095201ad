import { makeAutoObservable } from 'mobx';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { equipmentSetCount, hasPreset, MOST_EQUIPMENT_SETS } from '../../rules/equipmentSets.ts';
import type { Place } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { setEquipmentPreset } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';

/** What the character menu shows. Whoever chooses where to fight shows the set that will be worn there. */
class CharacterMenuState {
  /** As it was chosen; `set` is the one that the player has. */
  shownSet = 0;
  /** Whose equipment set the menu changes, -1 for none. */
  presetPlace: Place = -1;
  presetMode: PresetMode = PresetMode.solo;
  /** Which part of each stat the equipment brings. */
  statDetailsShown = false;
  passivesShown = false;
  /** A picture of the menu is taken, without its buttons. */
  capturingCard = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Another character may have fewer sets. */
  get set(): number {
    return this.shownSet < equipmentSetCount(dataStore.read('purchaseData')) ? this.shownSet : 0;
  }

  /** A set chosen in the menu then counts for that place. */
  setEquipSetContext(set: number, place: Place, mode: PresetMode): void {
    if (set >= MOST_EQUIPMENT_SETS) this.clearEquipSetContext();
    else if (hasPreset(place, mode)) Object.assign(this, { shownSet: set, presetPlace: place, presetMode: mode });
  }

  clearEquipSetContext(): void {
    this.presetPlace = -1;
  }

  show(set: number): void {
    this.shownSet = set;
  }

  toggleStatDetails(): void {
    this.statDetailsShown = !this.statDetailsShown;
  }

  togglePassives(): void {
    this.passivesShown = !this.passivesShown;
  }

  capture(running: boolean): void {
    this.capturingCard = running;
  }
}

export const characterMenuState = new CharacterMenuState();

/** Who waits there for others keeps the set that they queued with. */
const isQueuedFor = (place: Place, mode: PresetMode): boolean => {
  const { queues, helpQueues } = dataStore.read('partyStatus').own;
  if (mode === PresetMode.party) return queues.includes(place);
  return mode === PresetMode.keeperHelp && helpQueues.some((floor) => floor === place);
};

/** Shows a set, which is worn from then on where the player is about to fight. */
export const chooseEquipmentSet = async (set: number): Promise<void> => {
  const { presetPlace, presetMode, show } = characterMenuState;
  show(set);
  playSoundEffect(MenuSound.tap);
  if (presetPlace !== -1 && !isQueuedFor(presetPlace, presetMode)) {
    await setEquipmentPreset(presetPlace, set, presetMode);
  }
};
