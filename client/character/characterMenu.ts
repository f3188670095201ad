import { PresetMode } from '../../protocol/messages/armory.ts';
import { equipmentSetCount, hasPreset, MOST_EQUIPMENT_SETS } from '../../rules/equipmentSets.ts';
import type { Place } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { setEquipmentPreset } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';

/** What the character menu shows. Whoever chooses where to fight shows the set that will be worn there. */
export const characterMenuState = screenState(() => ({
  /** As it was chosen; `set` is the one that the player has. */
  shownSet: 0,
  /** Whose equipment set the menu changes, -1 for none. */
  presetPlace: -1 as Place,
  presetMode: PresetMode.solo as PresetMode,
  /** Which part of each stat the equipment brings. */
  statDetailsShown: false,
  passivesShown: false,
  /** A picture of the menu is taken, without its buttons. */
  capturingCard: false,
  /** The player may have fewer sets by now. */
  get set(): number {
    return this.shownSet < equipmentSetCount(dataStore.read('purchaseData')) ? this.shownSet : 0;
  },
}));

export const clearEquipSetContext = (): void => characterMenuState.put({ presetPlace: -1 });

/** A set chosen in the menu then counts for that place. */
export const setEquipSetContext = (shownSet: number, presetPlace: Place, presetMode: PresetMode): void => {
  if (shownSet >= MOST_EQUIPMENT_SETS) clearEquipSetContext();
  else if (hasPreset(presetPlace, presetMode)) characterMenuState.put({ shownSet, presetPlace, presetMode });
};

/** Who waits there for others keeps the set that they queued with. */
const isQueuedFor = (place: Place, mode: PresetMode): boolean => {
  const { queues, helpQueues } = dataStore.read('partyStatus').own;
  if (mode === PresetMode.party) return queues.includes(place);
  return mode === PresetMode.keeperHelp && helpQueues.some((floor) => floor === place);
};

/** Shows a set, which is worn from then on where the player is about to fight. */
export const chooseEquipmentSet = async (set: number): Promise<void> => {
  const { presetPlace, presetMode } = characterMenuState;
  characterMenuState.put({ shownSet: set });
  playSoundEffect(MenuSound.tap);
  if (presetPlace !== -1 && !isQueuedFor(presetPlace, presetMode)) {
    await setEquipmentPreset(presetPlace, set, presetMode);
  }
};
