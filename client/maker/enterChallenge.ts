/*
 * Carries a challenge from the selected entry of the floor menu into the fight. `check` first
 * looks for reasons to stay out, in a fixed order: equipment, pass, then Hardcore skills. Only
 * without one is the server asked, and its status decides whether the player goes in, gives the
 * selection up or gets a fresh list.
 */
import type { AnswerOf } from '../../protocol/exchange.ts';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { ChallengeStatus, enterChallenge } from '../../protocol/messages/maker.ts';
import { type Outcome, playerAction } from '../app/playerAction.ts';
import { portalKeeper, undelivered } from '../app/speakers.ts';
import { entering, stampDungeonEntry } from '../dungeon/dungeonMenu.ts';
import { goIntoDungeon } from '../dungeon/enterDungeonFloor.ts';
import { equipmentPreset, summarizeEquipmentSets } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';
import { isFellow } from '../store/derived.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { fetchPmdList, floorMenuState, type ListedDungeon, leavePmdFloor, selectPmdEntry } from './floorMenu.ts';

const equipmentTooHigh = portalKeeper("You can only equip things up to the dungeon's floor level");
const noPass = "You don't have a pass for this floor";
const giveUp = () => selectPmdEntry(0);

/** Somebody else was faster, or the maker has closed it. */
const gone: Outcome<ListedDungeon, AnswerOf<typeof enterChallenge>> = {
  say: portalKeeper('This dungeon is no longer available'),
  after: () => {
    // The selection goes first, then the list is fetched. `again` is needed because floor, order
    // and filter haven't changed, and `fetchPmdList` would otherwise keep the list that still
    // holds this dungeon.
    giveUp();
    fetchPmdList(floorMenuState.selectedFloor, { again: true });
  },
};
const refused: Outcome<ListedDungeon, AnswerOf<typeof enterChallenge>> = {
  say: undelivered(),
  refresh: ['challengeData'],
};

/** Enters the dungeon of another player, and the fight against its first monster begins. */
export const challengeDungeon = playerAction({
  exchange: enterChallenge,
  busy: entering,
  check: async ({ floorNumber, maker }: ListedDungeon) => {
    // Dungeons tell their floor from 1, while stored values and presets count from 0: floor 3 is
    // read at index 2.
    const floor = floorNumber - 1;
    storeRefresh('masteryData', { show: false });
    await stampDungeonEntry();
    // Equipment of the dungeon's own floor is allowed. For a dungeon of floor 3, a set of floor 3
    // passes and one of floor 4 is turned away.
    if (summarizeEquipmentSets()[equipmentPreset(floor, PresetMode.solo)]!.floor > floorNumber) {
      return { say: equipmentTooHigh };
    }
    // Dungeons of fellows need no pass.
    if (dataStore.read('challengeData')[floor] === 0 && !isFellow(maker)) {
      return { say: portalKeeper(`${noPass}. Complete it in a normal dungeon to get one!`, 4), after: giveUp };
    }
    // One picked skill is enough. The picks belong to the floor, not to the dungeon, so they serve
    // for the next one there as well.
    const picked = dataStore.read('hardcoreSkills')[floor]!.length > 0;
    return (
      !picked && { say: { ...portalKeeper('Check the skull up there to select your skills first!'), givesWay: true } }
    );
  },
  request: ({ maker, set, floorNumber }) => ({
    maker,
    makerSet: set,
    set: equipmentPreset(floorNumber - 1, PresetMode.solo),
  }),
  answers: {
    [ChallengeStatus.open]: {
      after: async ({ opened }, { maker, floorNumber }) => {
        // Players can still give it up while they wait.
        if (maker !== floorMenuState.selectedMaker) return;
        // The menu is left only once the way in has succeeded; otherwise the list and the
        // selection remain as they are.
        const place = { dungeon: 1, floor: floorNumber - 1, makerId: maker };
        if (await goIntoDungeon(place, opened!)) leavePmdFloor();
      },
    },
    [ChallengeStatus.refused]: refused,
    [ChallengeStatus.notYet]: refused,
    [ChallengeStatus.equipmentTooHigh]: { say: equipmentTooHigh },
    [ChallengeStatus.gone]: gone,
    [ChallengeStatus.challenged]: gone,
    [ChallengeStatus.noPass]: { say: portalKeeper(noPass), refresh: ['challengeData'], after: giveUp },
  },
  otherwise: {},
});
