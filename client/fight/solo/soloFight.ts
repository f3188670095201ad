import { RunStage } from '../../../protocol/messages/soloFight.ts';
import { TutorialPlace } from '../../../rules/enumerations.ts';
import { BASIC_SKILL, learnedSkills } from '../../../rules/fight/usableSkills.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { screenEntered } from '../../app/places.ts';
import { BusyFlag } from '../../app/playerAction.ts';
import { screenState } from '../../app/screenState.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { catalogues } from '../../catalogue/tables.ts';
import { OneByOne } from '../../platform/oneByOne.ts';
import { type FightRewards, noRewards } from '../../player/fightRewards.ts';
import { fetchRankings } from '../../rankings/rankings.ts';
import { dataStore } from '../../store/dataStore.ts';
import type { SoloFight } from '../../store/fightValues.ts';
import { pickLoadingTipIndex } from '../loadingTips.ts';
import { regularRoomsDone } from '../monsterFighter.ts';
import { type UsableSkill, withUsesLeft } from '../usableSkills.ts';

/** How a room ended: with a victory, or with the end of the run. */
export interface RoomEnd {
  monsterId: number;
  /** 0 when no room follows. */
  nextMonsterId: number;
  rewards: FightRewards;
  score: { score: number; before: number; newRecord: boolean };
  /** Undefined when there was no trap. */
  captured?: boolean;
}

/** What the player sees after a room: what it brought, then the ranking when the regular rooms are done. */
export type RoomEndStep = 'rewards' | 'ranking' | 'defeat';

/** From the choice of a skill until everything that came of it has been shown. */
export const playing = new BusyFlag();
/** The server works the turn out. */
export const asking = new BusyFlag();
export const leaving = new BusyFlag();
/** Coming, turns and leaving. Whoever needs the run at rest, such as a party fight that begins, waits for `whenIdle()`. */
export const runSteps = new OneByOne();

const run = (): SoloFight['run'] => dataStore.read('dungFightData').run;

/**
 * What a solo run shows beside what is stored in `dungFightData` and its neighbours and what happens on its scene,
 * `fightPlayback`.
 */
export const soloFight = screenState(() => ({
  /** How the run stood when a room ended last. */
  stage: RunStage.goesOn as RunStage,
  /** Place in `skills`, -1 for none. */
  selectedSkill: -1,
  /** The status effects cover the skills. */
  statusesOpen: false,
  /** Undefined while the player fights. */
  roomOutcome: undefined as 'won' | 'lost' | undefined,
  /** Who was beaten, who comes next, and what it brought. */
  roomEnd: {
    monsterId: 0,
    nextMonsterId: 0,
    rewards: noRewards,
    score: { score: 0, before: 0, newRecord: false },
  } as RoomEnd,
  /** The room-end view has gone on to the ranking. */
  rankingsShown: false,
  /** The Dungeon Keeper's approach covers everything. */
  helpViewOpen: false,
  /** Of `loadingTips`, for the end of a lost run. */
  tipIndex: 0,
  /** A turn is on its way or plays. */
  get busy(): boolean {
    return playing.isUp;
  },
  get challengeRun(): boolean {
    return run().makerId > 0;
  },
  get grandDungeon(): boolean {
    return run().floor === GRAND_DUNGEON;
  },
  /** For challenges, players pick their skills beforehand. */
  get skills(): UsableSkill[] {
    const picked = dataStore.read('hardcoreSkills')[run().floor] ?? [];
    const skills = this.challengeRun
      ? [BASIC_SKILL, ...picked.toSorted((one, other) => one - other)]
      : learnedSkills(catalogues.skills, dataStore.read('masteryData'));
    return withUsesLeft(skills, dataStore.read('dungSkillUsage'));
  },
  /** Only a Dungeon Keeper can still follow. */
  get floorDone(): boolean {
    return regularRoomsDone(this.roomEnd.monsterId, this.roomEnd.nextMonsterId);
  },
  /** Undefined while the player fights. */
  get roomEndStep(): RoomEndStep | undefined {
    if (!this.roomOutcome || this.helpViewOpen) return undefined;
    if (this.roomOutcome === 'lost') return 'defeat';
    return this.rankingsShown ? 'ranking' : 'rewards';
  },
  get rankingFollows(): boolean {
    return this.roomEndStep === 'rewards' && this.floorDone;
  },
  /** The room-end view's button leads out of the dungeon. */
  get isLastStep(): boolean {
    return this.stage >= RunStage.completed && !this.rankingFollows;
  },
}));

/** As the tutorials count the screens of a fight. */
const FightScreen = { skills: 0, skillChosen: 1, roomWon: 2, turn: 4, roomLost: 4, ranking: 4 } as const;

const tellScreen = (screen: keyof typeof FightScreen): void =>
  screenEntered(TutorialPlace.soloFight, FightScreen[screen]);

const refreshRanking = (): void => {
  fetchRankings(run().floor, false);
};

export const selectSkill = (place: number): void => {
  soloFight.put({ selectedSkill: place });
  tellScreen(place < 0 ? 'skills' : 'skillChosen');
};

export const toggleStatuses = (): void => {
  if (soloFight.busy) return;
  soloFight.put({ statusesOpen: !soloFight.statusesOpen });
  playSoundEffect(MenuSound.click);
};

/** The player may choose. */
export const beginChoice = (): void => {
  soloFight.put({ selectedSkill: -1, statusesOpen: false, roomOutcome: undefined, rankingsShown: false });
  tellScreen('skills');
};

/** While the server works the turn out and it plays, the status effects are what counts. */
export const beginTurn = (): void => {
  soloFight.put({ statusesOpen: true });
  tellScreen('turn');
};

export const endRoom = (roomOutcome: 'won' | 'lost', stage: RunStage, roomEnd: RoomEnd): void => {
  soloFight.put({ stage, roomEnd, rankingsShown: false, roomOutcome });
  if (roomOutcome === 'lost' || soloFight.floorDone) refreshRanking();
  tellScreen(roomOutcome === 'won' ? 'roomWon' : 'roomLost');
};

export const showRanking = (): void => {
  soloFight.put({ rankingsShown: true });
  refreshRanking();
  tellScreen('ranking');
};

/** A scene without a past. */
export const clearScene = (): void => soloFight.reset({ tipIndex: pickLoadingTipIndex() });
