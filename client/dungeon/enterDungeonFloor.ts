import { PresetMode } from '../../protocol/messages/armory.ts';
import { enterFloor, FloorRefusal, floorEntered } from '../../protocol/messages/soloFight.ts';
import { type FloorIndex, GRAND_DUNGEON } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { pieceOfFloor } from '../../rules/sound/musicPieces.ts';
import { musicPlayer } from '../app/music.ts';
import { navigateTo, navigationState } from '../app/navigation.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { playerAction } from '../app/playerAction.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { portalKeeper } from '../app/speakers.ts';
import { fetchCatalogueUpdates } from '../catalogue/loading.ts';
import { catalogues } from '../catalogue/tables.ts';
import { backgroundKeyOfRun, precacheFightBackground } from '../fight/backgrounds.ts';
import { beginRun, type OpenedFloor, type RunPlace } from '../fight/solo/beginRun.ts';
import { tablesAreThere } from '../fight/tablesAreThere.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { pause } from '../platform/pause.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { clearFloor, entering, isStillAtPortal, stampDungeonEntry } from './dungeonMenu.ts';

interface Entry {
  /** 1 or 2; 1 for the Grand Dungeon. */
  dungeon: number;
  floor: FloorIndex;
}

/** A phone has enough to do with the fight until the village has gone, and the player would see the portal change. */
const VILLAGE_FADES = 300;

/** On the first two floors, the portal is at most tired, or still closed. */
const FIRST_LATER_FLOOR = 2;

const unstable = portalKeeper("The portal seems unstable today.. let's try again in a second");
const coolingDown = portalKeeper("This dungeon's portal is on cooldown");

/** By the server's reason. For others there is nothing to say. */
const refusals: Record<number, typeof unstable | undefined> = {
  [FloorRefusal.unstable]: unstable,
  [FloorRefusal.noCharge]: coolingDown,
  7: coolingDown,
  8: coolingDown,
  [FloorRefusal.notYet]: portalKeeper('You have to complete the previous Floors first'),
};

const chargesOf = (floor: FloorIndex): number =>
  floor === GRAND_DUNGEON ? dataStore.read('gdData').charges : (dataStore.read('dungTimers').charges[floor] ?? 0);

const refuse = async (floor: FloorIndex, reason: number): Promise<void> => {
  if (floor < FIRST_LATER_FLOOR && reason !== FloorRefusal.notYet) {
    showNpcMessage(portalKeeper("This floor's portal is still recharging.."));
    return;
  }
  if (reason === FloorRefusal.unstable) await storeRefresh(floor === GRAND_DUNGEON ? 'gdData' : 'dungTimers');
  const line = refusals[reason];
  if (line) showNpcMessage(line);
};

const setPortalCharges = (floor: FloorIndex, count: number): Promise<void> =>
  dataStore.update('dungTimers', ({ charges, ...timers }) => ({
    ...timers,
    charges: charges.map((charges, portal) => (portal === floor ? count : charges)),
  }));

const isKnown = (monster: number): boolean => monster > 0 && monster < catalogues.monsters.length;

/** Takes the player into a run that the server has opened. False when nobody here knows the monster, or the player has left. */
export const goIntoDungeon = async (place: RunPlace, opened: OpenedFloor): Promise<boolean> => {
  if (!(await tablesAreThere())) return false;
  if (!isKnown(opened.monster)) await fetchCatalogueUpdates();
  if (!isStillAtPortal()) return false;
  if (!isKnown(opened.monster)) {
    showNpcMessage(unstable);
    return false;
  }
  musicPlayer.prepare(pieceOfFloor(place.floor));
  musicPlayer.pause();
  const sound = playSoundEffect(MenuSound.dungeonEntry);
  await beginRun(place, opened);
  await Promise.all([sound, precacheFightBackground(backgroundKeyOfRun(dataStore.read('dungFightData').run))]);
  // The run waits for somebody who was sent to the login page meanwhile.
  if (navigationState.route !== 'login') navigateTo('dung');
  const { dungeon, floor, makerId = 0 } = place;
  logAnalyticsEvent('level_start', { level_name: `1P: ${makerId > 0 ? 'challenge' : `D${dungeon}`} F${floor}` });
  return true;
};

const enter = async (entry: Entry, { charges, ...opened }: OpenedFloor & { charges: number }) => {
  if (!(await goIntoDungeon(entry, opened))) return;
  await pause(VILLAGE_FADES);
  clearFloor();
  setPortalCharges(entry.floor, charges);
};

/** Opens a floor of a dungeon or the Grand Dungeon, and the fight against its first monster begins. */
export const enterDungeonFloor = playerAction({
  exchange: enterFloor,
  busy: entering,
  check: async ({ floor }: Entry) => {
    if (chargesOf(floor) < 1) return { say: portalKeeper('This Portal is still recharging..') };
    storeRefresh('masteryData', { show: false });
    await stampDungeonEntry();
    return undefined;
  },
  request: ({ dungeon, floor }) => ({ dungeon, floor, set: equipmentPreset(floor, PresetMode.solo) }),
  answers: {},
  statusOf: ({ kind }) => kind,
  otherwise: {
    after: (answer, entry) =>
      answer.kind === floorEntered.kind ? enter(entry, answer) : refuse(entry.floor, answer.reason),
  },
});
