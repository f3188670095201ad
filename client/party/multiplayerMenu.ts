import { PresetMode } from '../../protocol/messages/armory.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { toggled } from '../../rules/lists.ts';
import type { FloorIndex, Place } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenEntered } from '../app/places.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { clearEquipSetContext, setEquipSetContext } from '../character/characterMenu.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';
import { updateQueues } from './queues.ts';

/** What the player queues for: matches with others, or calls for help against Dungeon Keepers. */
export const MenuTab = { matches: 0, help: 1 } as const;
export type MenuTab = (typeof MenuTab)[keyof typeof MenuTab];

const presetModes = { [MenuTab.matches]: PresetMode.party, [MenuTab.help]: PresetMode.keeperHelp };

/** What the player has ticked at the multiplayer portal. It stays while they are elsewhere. */
export const multiplayerMenuState = screenState(() => ({
  tab: MenuTab.matches as MenuTab,
  /** By tab, in the order in which they were ticked. */
  ticks: [[], []] as readonly (readonly FloorIndex[])[],
  /** By tab, how far the floors are scrolled. */
  offsets: [] as number[],
  /** Ticked on the present tab. */
  get floors(): readonly FloorIndex[] {
    return this.ticks[this.tab]!;
  },
  get mode(): PresetMode {
    return presetModes[this.tab];
  },
}));

const tick = (floors: readonly FloorIndex[], tab = multiplayerMenuState.tab): void =>
  multiplayerMenuState.put({ ticks: multiplayerMenuState.ticks.with(tab, floors) });

export const selectTab = (tab: number): void => {
  multiplayerMenuState.put({ tab: tab as MenuTab });
  playSoundEffect(MenuSound.click);
  screenEntered(TutorialPlace.multi, tab);
};

/** The character menu shows what is worn on the floor that was ticked last. */
const showTicks = (floors: readonly FloorIndex[]): void => {
  const { mode } = multiplayerMenuState;
  tick(floors);
  const last = floors.at(-1);
  if (last === undefined) clearEquipSetContext();
  else setEquipSetContext(equipmentPreset(last, mode), last, mode);
};

export const toggleFloor = (floor: FloorIndex): void => {
  const floors = toggled(multiplayerMenuState.floors, floor);
  showTicks(floors);
  if (floors.length > 0) playSoundEffect(MenuSound.tap);
};

export const clearTicks = (): void => showTicks([]);

/** The places where the player waits already, for the present tab. */
export const queuedPlaces = (): readonly Place[] => {
  const { queues, helpQueues } = dataStore.read('partyStatus').own;
  return multiplayerMenuState.tab === MenuTab.help ? helpQueues : queues;
};

/** Gets ready on ticked floors, and gives up those where the player waits already. */
export const submitSelection = async (): Promise<void> => {
  const { tab, floors } = multiplayerMenuState;
  if (floors.length === 0 || updateQueues.busy.isUp) return;
  const { queues, helpQueues } = dataStore.read('partyStatus').own;
  await updateQueues(
    tab === MenuTab.help
      ? { queues, helpQueues: floors.reduce<FloorIndex[]>(toggled, [...helpQueues]) }
      : { queues: floors.reduce<Place[]>(toggled, [...queues]), helpQueues },
  );
  tick([], tab);
};
