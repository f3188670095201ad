import { PresetMode } from '../../protocol/messages/armory.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import type { FloorIndex, Milliseconds } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { pieceOfFloor } from '../../rules/sound/musicPieces.ts';
import { musicPlayer } from '../app/music.ts';
import { navigationState } from '../app/navigation.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { portalKeeper } from '../app/speakers.ts';
import { clearEquipSetContext, setEquipSetContext } from '../character/characterMenu.ts';
import { pause } from '../platform/pause.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { currentLevel } from '../store/derived.ts';
import { villageMapState } from '../village/villageMap.ts';

const NO_FLOOR = -1;
export const FLOOR_LOCKED = "You haven't unlocked this floor yet";
/** For the light that goes out from the button. */
const PULSE = 350;

/** What the player has chosen at the portal. It stays while they are elsewhere. */
export const dungeonMenuModel = screenState(() => ({
  /** From 1. */
  currentDungeon: 1,
  /** -1 for none. */
  selectedFloor: NO_FLOOR as FloorIndex,
  /** When the player last tried to enter; 0 for never. */
  entryStamp: 0 as Milliseconds,
  /** Where they stood then. */
  entrySpot: '',
  /** By dungeon, how far its floors are scrolled. */
  offsets: [] as number[],
}));

/** Up while the player enters. Nothing can be chosen then. */
export const entering = new BusyFlag();

export const clearFloor = (): void => {
  dungeonMenuModel.put({ selectedFloor: NO_FLOOR });
  clearEquipSetContext();
};

export const selectDungeon = (dungeon: number): void => {
  if (entering.isUp || dungeon === dungeonMenuModel.currentDungeon) return;
  dungeonMenuModel.put({ currentDungeon: dungeon });
  playSoundEffect(MenuSound.click);
};

/** Selects a floor. The selected one is given up again. */
export const selectFloor = (floor: FloorIndex): void => {
  if (entering.isUp) return;
  if (!isFloorOpen(floor, currentLevel())) {
    showNpcMessage(portalKeeper(FLOOR_LOCKED));
    return;
  }
  if (floor === dungeonMenuModel.selectedFloor) {
    clearFloor();
    return;
  }
  dungeonMenuModel.put({ selectedFloor: floor });
  setEquipSetContext(equipmentPreset(floor, PresetMode.solo), floor, PresetMode.solo);
  musicPlayer.prepare(pieceOfFloor(floor));
  if (floor > 0) playSoundEffect(MenuSound.tap);
};

/** Gives up the selected floor. Whoever is on the way in can't turn back. */
export const closeFloor = (): void => {
  if (!entering.isUp) clearFloor();
};

const spot = (): string => {
  const { shownArea, worldMapOpen } = villageMapState;
  return [navigationState.route, shownArea, worldMapOpen].join();
};

/** False for whoever gave up waiting and went elsewhere. */
export const isStillAtPortal = (): boolean => dungeonMenuModel.entrySpot === spot();

/** Lets a light go out from the button, so that players see at once that something happens. */
export const stampDungeonEntry = async (): Promise<void> => {
  dungeonMenuModel.put({ entryStamp: Date.now(), entrySpot: spot() });
  await pause(PULSE);
};
