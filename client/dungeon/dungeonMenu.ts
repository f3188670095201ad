import { makeAutoObservable } from 'mobx';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import type { FloorIndex, Milliseconds } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { BusyFlag } from '../app/playerAction.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { portalKeeper } from '../app/speakers.ts';
import { characterMenuState } from '../character/characterMenu.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { pause } from '../platform/pause.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { currentLevel } from '../store/derived.ts';

const NO_FLOOR = -1;
/** For the light that goes out from the button. */
const PULSE = 350;

/** What the player has chosen at the portal. It stays while they are elsewhere. */
class DungeonMenuModel {
  /** From 1. */
  currentDungeon = 1;
  /** -1 for none. */
  selectedFloor: FloorIndex = NO_FLOOR;
  /** When the player last tried to enter; 0 for never. */
  entryStamp: Milliseconds = 0;
  /** By dungeon, how far its floors are scrolled. */
  readonly offsets: number[] = [];
  /** Up while the player enters. Nothing can be chosen then. */
  readonly busy = new BusyFlag();

  constructor() {
    makeAutoObservable(this, { offsets: false, busy: false }, { autoBind: true });
  }

  showDungeon(dungeon: number): void {
    this.currentDungeon = dungeon;
  }

  showFloor(floor: FloorIndex): void {
    this.selectedFloor = floor;
    if (floor === NO_FLOOR) characterMenuState.clearEquipSetContext();
    else characterMenuState.setEquipSetContext(equipmentPreset(floor, PresetMode.solo), floor, PresetMode.solo);
  }

  clearFloor(): void {
    this.showFloor(NO_FLOOR);
  }

  stampEntry(): void {
    this.entryStamp = Date.now();
  }
}

export const dungeonMenuModel = new DungeonMenuModel();

gameModelsReset.listen(() => {
  dungeonMenuModel.showDungeon(1);
  dungeonMenuModel.clearFloor();
});

export const selectDungeon = (dungeon: number): void => {
  if (dungeonMenuModel.busy.isUp || dungeon === dungeonMenuModel.currentDungeon) return;
  dungeonMenuModel.showDungeon(dungeon);
  playSoundEffect(MenuSound.click);
};

/** Selects a floor. The selected one is given up again. */
export const selectFloor = (floor: FloorIndex): void => {
  if (dungeonMenuModel.busy.isUp) return;
  if (!isFloorOpen(floor, currentLevel())) {
    showNpcMessage(portalKeeper("You haven't unlocked this floor yet"));
    return;
  }
  if (floor === dungeonMenuModel.selectedFloor) {
    dungeonMenuModel.clearFloor();
    return;
  }
  dungeonMenuModel.showFloor(floor);
  if (floor > 0) playSoundEffect(MenuSound.tap);
};

/** Gives up the selected floor. Whoever is on the way in can't turn back. */
export const closeFloor = (): void => {
  if (!dungeonMenuModel.busy.isUp) dungeonMenuModel.clearFloor();
};

/** Lets a light go out from the button, so that players see at once that something happens. */
export const stampDungeonEntry = async (): Promise<void> => {
  dungeonMenuModel.stampEntry();
  await pause(PULSE);
};
