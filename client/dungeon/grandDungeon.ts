import { PresetMode } from '../../protocol/messages/armory.ts';
import { GRAND_DUNGEON, type Milliseconds } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { setEquipSetContext } from '../character/characterMenu.ts';
import { toggleQueue } from '../party/queues.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { enterDungeonFloor } from './enterDungeonFloor.ts';

/** How the player wants to go into the Grand Dungeon. It stays while they are elsewhere. */
export const grandDungeonState = screenState(() => ({
  inParty: false,
  /** When the portal was last touched. */
  touchedAt: 0 as Milliseconds,
  get mode(): PresetMode {
    return this.inParty ? PresetMode.party : PresetMode.solo;
  },
}));

/** Alone, the player goes in at once; a party queues for it, or no longer. */
export const touchPortal = (): void => {
  grandDungeonState.put({ touchedAt: Date.now() });
  if (grandDungeonState.inParty) toggleQueue(GRAND_DUNGEON);
  else enterDungeonFloor({ dungeon: 1, floor: GRAND_DUNGEON });
};

/** The character menu shows what will be worn there, which differs for parties. */
export const showGrandDungeonEquipment = (): void => {
  const { mode } = grandDungeonState;
  setEquipSetContext(equipmentPreset(GRAND_DUNGEON, mode), GRAND_DUNGEON, mode);
};

export const toggleParty = (): void => {
  grandDungeonState.put({ inParty: !grandDungeonState.inParty });
  showGrandDungeonEquipment();
  playSoundEffect(MenuSound.tap);
};
