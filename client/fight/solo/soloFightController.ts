import { makeAutoObservable } from 'mobx';
import { RunStage } from '../../../protocol/messages/soloFight.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { dataStore } from '../../store/dataStore.ts';

/** How the room ended: the run goes on after a victory, unless it was the last room. */
export type RoomOutcome = 'won' | 'lost';

/** What a room brought, as the room-end view shows it. */
export interface RoomRewards {
  /** Progress towards the next level is in percent. */
  experience: { gained: number; progressBefore: number; progressAfter: number; levelsGained: number };
  coins: number;
  resources: { resource: number; count: number }[];
  /** Discarded: the player has it at that level or better. */
  equipment: { item: number; level: number; discarded: boolean }[];
}

const noRewards = (): RoomRewards => ({
  experience: { gained: 0, progressBefore: 0, progressAfter: 0, levelsGained: 0 },
  coins: 0,
  resources: [],
  equipment: [],
});

/** A skill of the run. Limit 0: it can always be used. */
export interface UsableSkill {
  skill: number;
  limit: number;
  left: number;
}

/**
 * The solo dungeon run on the screen. Views read it and call it; what has to survive a restart is in `dungFightData` and
 * its neighbours. Who stands on the scene is in `fightPlayback`, since the stored run may already be a room ahead.
 */
class SoloFightController {
  /** How the run stood after the last turn. */
  stage: RunStage = RunStage.goesOn;
  /** Place in `skills`, -1 for none. */
  selectedSkill = -1;
  /** The status panel covers the skills. */
  statusPanelOpen = false;
  /** A turn is on its way or plays. */
  busy = false;

  /** Undefined while the player fights. */
  roomOutcome: RoomOutcome | undefined;
  /** The same, but it stays while the room-end view fades. */
  lastRoomOutcome: RoomOutcome = 'won';
  /** The room-end view has gone on to the ranking. */
  rankingsShown = false;
  /** The Dungeon Keeper's approach covers everything. */
  helpViewOpen = false;

  /** The monster that was beaten last, and the one of the next room: 0 when there is none. */
  monsterId = 0;
  nextMonsterId = 0;
  roomRewards = noRewards();
  fightScore = { score: 0, before: 0, newRecord: false };
  /** Of `loadingTips`, for the end of a lost run. */
  tipIndex = 0;

  constructor() {
    makeAutoObservable(this);
  }

  get challengeRun(): boolean {
    return dataStore.read('dungFightData').run.makerId > 0;
  }

  get grandDungeon(): boolean {
    return dataStore.read('dungFightData').run.floor === GRAND_DUNGEON;
  }
}

export const soloFightController = new SoloFightController();
