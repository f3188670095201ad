import { PresetMode } from '../../protocol/messages/armory.ts';
import {
  DungeonOrder,
  listDungeons,
  listFellowDungeons,
  PickStatus,
  saveHardcorePick,
} from '../../protocol/messages/maker.ts';
import { TutorialPlace } from '../../rules/enumerations.ts';
import { hardcoreChoice, pickSkills, togglePick } from '../../rules/maker/hardcore.ts';
import { FELLOWS, type FloorIndex } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { dropHint, showNpcMessage } from '../app/npcMessages.ts';
import { screenEntered } from '../app/places.ts';
import { BusyFlag, playerAction } from '../app/playerAction.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { portalKeeper, undelivered } from '../app/speakers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { clearEquipSetContext, setEquipSetContext } from '../character/characterMenu.ts';
import { FLOOR_LOCKED } from '../dungeon/dungeonMenu.ts';
import { serverRequest } from '../net/request.ts';
import { equipmentPreset } from '../player/equipmentSets.ts';
import { fetchPlayerInfos } from '../players/playerInfos.ts';
import { dataStore } from '../store/dataStore.ts';
import { changesOf, valuesIn } from '../store/playerValues.ts';
import { storeRefresh } from '../store/synchronisation.ts';

/** A dungeon that another player has built. */
export interface ListedDungeon {
  maker: number;
  set: number;
  /** In percent. */
  bonus: number;
  monsters: number[];
  floorNumber: number;
}

/** A `FloorIndex`, or `FELLOWS` for the dungeons of followed players. */
type ListedFloor = FloorIndex;
const NO_FLOOR = -1;

/** Where players look for a dungeon of others, and prepare for it. */
export const floorMenuState = screenState(() => ({
  selectedFloor: NO_FLOOR as ListedFloor,
  dungeons: [] as ListedDungeon[],
  /** Whose dungeon is selected, 0 for none. */
  selectedMaker: 0,
  order: DungeonOrder.hard as DungeonOrder,
  /** Only dungeons where it lives are listed; 0 for all. */
  monsterFilter: 0,
  hardcoreOpen: false,
  /** For Hardcore Mode, as long as its panel is open. */
  picks: [] as number[],
  picksChanged: false,
  get selected(): ListedDungeon | undefined {
    return this.dungeons.find(({ maker }) => maker === this.selectedMaker);
  },
  /** Where the next challenge leads: the first floor until one of the fellows' dungeons is chosen, -1 without any list. */
  get challengeFloor(): FloorIndex {
    return this.selectedFloor === FELLOWS ? (this.selected?.floorNumber ?? 1) - 1 : this.selectedFloor;
  },
}));

const opening = new BusyFlag();

/** The list that is shown. One that didn't come can be asked for again. */
let shownList = '';

/** What the server is asked for. It names the list, too. */
const wishFor = (floor: ListedFloor) => ({
  floor,
  order: floorMenuState.order,
  monster: floorMenuState.monsterFilter,
});

const askFor = async ({ floor, ...choice }: ReturnType<typeof wishFor>): Promise<ListedDungeon[] | undefined> => {
  if (floor === FELLOWS) return (await serverRequest(listFellowDungeons, choice))?.dungeons;
  const answer = await serverRequest(listDungeons, { floor, ...choice });
  return answer?.dungeons.map((dungeon) => ({ ...dungeon, floorNumber: floor + 1 }));
};

const MAKER_ATTEMPTS = 3;

/** A dungeon without its maker's name says little, so one lost answer isn't the end of it. */
const fetchMakers = async (makers: readonly number[]): Promise<void> => {
  for (let attempt = 0; attempt < MAKER_ATTEMPTS; attempt++) {
    if (await fetchPlayerInfos(makers, { show: false })) return;
  }
};

/** Fetches the dungeons of a floor. False when they didn't come. */
export const fetchPmdList = async (floor: ListedFloor, { again = false } = {}): Promise<boolean> => {
  const wish = wishFor(floor);
  const list = JSON.stringify(wish);
  if (list === shownList && floorMenuState.selectedFloor !== NO_FLOOR && !again) return true;
  shownList = list;
  floorMenuState.put({ dungeons: [], selectedMaker: 0 });
  const dungeons = await askFor(wish);
  // The player may have wished for another one meanwhile.
  if (shownList !== list) return dungeons !== undefined;
  if (!dungeons) {
    shownList = '';
    showNpcMessage(undelivered());
    return false;
  }
  floorMenuState.put({ dungeons });
  fetchMakers(dungeons.map(({ maker }) => maker));
  return true;
};

const refuse = (text: string): void => {
  showNpcMessage(portalKeeper(text));
  playSoundEffect(MenuSound.refusal);
};

const refuseEmpty = (floor: ListedFloor): void =>
  refuse(`There are no Player-Made Dungeons available ${floor === FELLOWS ? 'from your fellows' : 'of this floor'}`);

const hasDungeonsLeft = async (floor: ListedFloor): Promise<boolean> => {
  await storeRefresh('pmdCount');
  const { total, challenged } = dataStore.read('pmdCount')[floor]!;
  return total > challenged;
};

/** Shows the dungeons of a floor. `left` is how many of them the player hasn't tried yet, as far as known. */
export const openPmdFloor = async (floor: ListedFloor, unlocked: boolean, left: number): Promise<void> => {
  if (!unlocked) {
    refuse(FLOOR_LOCKED);
    return;
  }
  await opening.during(async () => {
    if (left < 1 && !(await hasDungeonsLeft(floor))) {
      refuseEmpty(floor);
    } else if (!(await fetchPmdList(floor))) {
      // The Messenger has said why.
    } else if (floorMenuState.dungeons.length === 0) {
      refuseEmpty(floor);
    } else {
      playSoundEffect(MenuSound.tap);
      screenEntered(TutorialPlace.pmdChallenge, 1);
      floorMenuState.put({ selectedFloor: floor });
    }
  });
};

/** The next time, the player begins with all floors. */
export const leavePmdFloor = (): void => {
  floorMenuState.put({ selectedFloor: NO_FLOOR, selectedMaker: 0, monsterFilter: 0 });
  clearEquipSetContext();
};

/** Back to all floors. */
export const closePmdFloor = (): void => {
  if (opening.isUp) return;
  leavePmdFloor();
  screenEntered(TutorialPlace.pmdChallenge);
};

export const setPmdListOrder = (order: DungeonOrder): void => {
  floorMenuState.put({ order });
  fetchPmdList(floorMenuState.selectedFloor);
};

/** The monster that is the filter already is one no more. */
export const setPmdMonsterFilter = (monster: number): void => {
  floorMenuState.put({ monsterFilter: monster === floorMenuState.monsterFilter ? 0 : monster });
  fetchPmdList(floorMenuState.selectedFloor);
};

/** Selects a dungeon by its maker. The selected one is given up again, and so it is for 0. */
export const selectPmdEntry = (maker: number): void => {
  floorMenuState.put({ selectedMaker: maker === floorMenuState.selectedMaker ? 0 : maker });
  playSoundEffect(MenuSound.tap);
  const { selected, challengeFloor } = floorMenuState;
  if (selected) {
    const set = equipmentPreset(challengeFloor, PresetMode.solo);
    setEquipSetContext(set, challengeFloor, PresetMode.solo);
  } else {
    clearEquipSetContext();
  }
};

const picker = () => ({
  floor: floorMenuState.challengeFloor,
  masteryData: dataStore.read('masteryData'),
  skills: catalogues.skills,
});

/** What the player can choose from now. */
export const currentChoice = () => hardcoreChoice(floorMenuState.picks, picker());

export const openHardcorePanel = (): void => {
  const { challengeFloor } = floorMenuState;
  if (challengeFloor < 0) return;
  playSoundEffect(MenuSound.tap);
  dropHint();
  const { picks } = hardcoreChoice(dataStore.read('hardcoreSkills')[challengeFloor] ?? [], picker());
  floorMenuState.put({ hardcoreOpen: true, picks, picksChanged: false });
};

export const toggleHardcoreSkill = (skill: number): void => {
  const { picks } = togglePick(floorMenuState.picks, skill, picker());
  floorMenuState.put({ picks, picksChanged: true });
  playSoundEffect(MenuSound.tap);
};

const close = () => floorMenuState.put({ hardcoreOpen: false, picksChanged: false });

/** Changed picks are sent. When they don't arrive, the panel stays open with them. */
const savePicks = playerAction({
  exchange: saveHardcorePick,
  request: (pick: { floor: FloorIndex; skills: number[] }) => pick,
  answers: {
    [PickStatus.saved]: {
      store: ({ read }, _answer, pick) => changesOf(pickSkills(valuesIn(read), pick, catalogues.skills)),
      after: close,
    },
  },
});

export const closeHardcorePanel = async (): Promise<void> => {
  const { picks, picksChanged, challengeFloor } = floorMenuState;
  if (picksChanged) await savePicks({ floor: challengeFloor, skills: picks });
  else close();
};
