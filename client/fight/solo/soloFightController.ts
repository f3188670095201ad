import { makeAutoObservable } from 'mobx';
import { RunStage } from '../../../protocol/messages/soloFight.ts';
import { Resource, TutorialPlace } from '../../../rules/enumerations.ts';
import { BASIC_SKILL, learnedSkills } from '../../../rules/fight/usableSkills.ts';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { reportError } from '../../app/errorReporter.ts';
import { screenEntered } from '../../app/places.ts';
import { BusyFlag } from '../../app/playerAction.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { catalogues } from '../../catalogue/tables.ts';
import { announcement } from '../../net/announcement.ts';
import { OneByOne } from '../../platform/oneByOne.ts';
import { noRewards } from '../../player/fightRewards.ts';
import { fetchRankings } from '../../rankings/rankings.ts';
import { dataStore } from '../../store/dataStore.ts';
import { currentLevel } from '../../store/derived.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { pickLoadingTipIndex } from '../loadingTips.ts';
import { isKeeper, regularRoomsDone } from '../monsterFighter.ts';
import { type UsableSkill, withUsesLeft } from '../usableSkills.ts';
import { enterFight } from './enterFight.ts';
import { leaveDungeon, logRunEnd } from './leaveDungeon.ts';
import { playTurn } from './playTurn.ts';
import { playRunMusic } from './runOnScene.ts';
import type { RoomEnd } from './settleTurn.ts';

type RoomOutcome = 'won' | 'lost';
/** What the player sees after a room: what it brought, then the ranking when the regular rooms are done. */
export type RoomEndStep = 'rewards' | 'ranking' | 'defeat';

/** As the tutorials count the screens of a fight. */
const FightScreen = { skills: 0, skillChosen: 1, roomWon: 2, turn: 4, roomLost: 4, ranking: 4 } as const;

/** Younger adventurers can't ask for help, and meet the Dungeon Keeper at once. */
const HELP_LEVEL = 6;

/** A Dungeon Keeper stands before somebody who never heard of them. */
export const keeperMet = announcement();

/**
 * The solo run on the screen. Views read it and call it. What has to survive a restart is in `dungFightData` and its
 * neighbours; who stands on the scene, and how, is in `fightPlayback`.
 */
export class SoloFightController {
  /** How the run stood when a room ended last. */
  stage: RunStage = RunStage.goesOn;
  /** Place in `skills`, -1 for none. */
  selectedSkill = -1;
  /** The status panel covers the skills. */
  statusPanelOpen = false;

  /** Undefined while the player fights. */
  roomOutcome: RoomOutcome | undefined;
  /** Who was beaten, who comes next, and what it brought. */
  roomEnd: RoomEnd = {
    monsterId: 0,
    nextMonsterId: 0,
    rewards: noRewards,
    score: { score: 0, before: 0, newRecord: false },
  };
  /** The room-end view has gone on to the ranking. */
  rankingsShown = false;
  /** The Dungeon Keeper's approach covers everything. */
  helpViewOpen = false;
  /** Of `loadingTips`, for the end of a lost run. */
  tipIndex = 0;

  readonly turn = new BusyFlag();
  /** The server works the turn out. */
  readonly asking = new BusyFlag();
  readonly leaving = new BusyFlag();
  /** Whoever needs the run at rest, such as a party fight that begins, waits for `operations.whenIdle()`. */
  readonly operations = new OneByOne();

  constructor() {
    makeAutoObservable(this, { turn: false, asking: false, leaving: false, operations: false }, { autoBind: true });
  }

  /** A turn is on its way or plays. */
  get busy(): boolean {
    return this.turn.isUp;
  }

  get challengeRun(): boolean {
    return dataStore.read('dungFightData').run.makerId > 0;
  }

  get grandDungeon(): boolean {
    return dataStore.read('dungFightData').run.floor === GRAND_DUNGEON;
  }

  /** For challenges, players pick their skills beforehand. */
  get skills(): UsableSkill[] {
    const picked = dataStore.read('hardcoreSkills')[dataStore.read('dungFightData').run.floor] ?? [];
    const skills = this.challengeRun
      ? [BASIC_SKILL, ...picked.toSorted((one, other) => one - other)]
      : learnedSkills(catalogues.skills, dataStore.read('masteryData'));
    return withUsesLeft(skills, dataStore.read('dungSkillUsage'));
  }

  /** Shows the stored run from its present moment on. The page calls it when the player comes to it. */
  enterFight(): Promise<void> {
    return this.operations.run(() => enterFight(this));
  }

  selectSkill(place: number): void {
    this.selectedSkill = place;
    screenEntered(TutorialPlace.soloFight, place < 0 ? FightScreen.skills : FightScreen.skillChosen);
  }

  /** Uses the selected skill, or counters with it. */
  async useSkill(counter: boolean): Promise<void> {
    if (this.selectedSkill < 0) return;
    try {
      await this.turn.during(() => this.operations.run(() => playTurn(this, counter)));
    } catch (error) {
      // The turn is stored whole or not at all, so the scene can always start again from there.
      reportError(error);
      await this.enterFight();
    }
  }

  toggleStatusPanel(): void {
    if (this.busy) return;
    this.statusPanelOpen = !this.statusPanelOpen;
    playSoundEffect(MenuSound.click);
  }

  /** While the server works the turn out and it plays, the status effects are what counts. */
  beginTurn(): void {
    this.statusPanelOpen = true;
    screenEntered(TutorialPlace.soloFight, FightScreen.turn);
  }

  /** The player may choose again. */
  showSkills(): void {
    this.selectedSkill = -1;
    this.statusPanelOpen = false;
    this.roomOutcome = undefined;
    this.rankingsShown = false;
    screenEntered(TutorialPlace.soloFight, FightScreen.skills);
  }

  endRoom(outcome: RoomOutcome, stage: RunStage, roomEnd: RoomEnd): void {
    this.stage = stage;
    this.roomEnd = roomEnd;
    this.rankingsShown = false;
    this.roomOutcome = outcome;
    if (outcome === 'lost' || this.floorDone) this.refreshRanking();
    screenEntered(TutorialPlace.soloFight, outcome === 'won' ? FightScreen.roomWon : FightScreen.roomLost);
  }

  private refreshRanking(): void {
    fetchRankings(dataStore.read('dungFightData').run.floor, false);
  }

  private get floorDone(): boolean {
    return regularRoomsDone(this.roomEnd.monsterId, this.roomEnd.nextMonsterId);
  }

  /** Undefined while the player fights. */
  get roomEndStep(): RoomEndStep | undefined {
    if (!this.roomOutcome || this.helpViewOpen) return undefined;
    if (this.roomOutcome === 'lost') return 'defeat';
    return this.rankingsShown ? 'ranking' : 'rewards';
  }

  private get rankingFollows(): boolean {
    return this.roomEndStep === 'rewards' && this.floorDone;
  }

  /** The room-end view's button leads out of the dungeon. */
  get isLastStep(): boolean {
    return this.stage >= RunStage.completed && !this.rankingFollows;
  }

  /** The room-end view's button. */
  goOn(): void {
    if (this.rankingFollows) {
      this.rankingsShown = true;
      this.refreshRanking();
      screenEntered(TutorialPlace.soloFight, FightScreen.ranking);
    } else if (this.stage === RunStage.roomWon && isKeeper(this.roomEnd.nextMonsterId)) this.toggleHelpView();
    else this.endFightOrLeave();
  }

  /** On to the next room, or out of the dungeon after the last one. */
  endFightOrLeave(): void {
    if (this.stage < RunStage.completed) {
      this.showSkills();
    } else if (!this.leaving.isUp) {
      logRunEnd(this.roomOutcome === 'won' ? 0 : 1);
      this.leaveDungeon({ ask: false });
    }
  }

  /** Opens the Dungeon Keeper's approach, or lets the hero go in alone. */
  toggleHelpView(): void {
    if (!this.helpViewOpen && currentLevel() >= HELP_LEVEL) {
      this.helpViewOpen = true;
      const stones = dataStore.read('resourceData')[Resource.summonerStone]?.count ?? 0;
      if (stones === 0) storeRefresh('resourceData', { show: false });
      screenEntered(TutorialPlace.keeper);
    } else {
      if (!this.helpViewOpen) keeperMet.announce();
      this.helpViewOpen = false;
      this.endFightOrLeave();
      playRunMusic(this);
    }
  }

  /** Gives the run up, by default only when the player is sure. One that is over is simply left. */
  async leaveDungeon({ ask = true } = {}): Promise<void> {
    if (ask && this.roomOutcome && this.stage >= RunStage.completed) return this.endFightOrLeave();
    await this.leaving.during(() => leaveDungeon(this, ask));
  }

  /** A scene without a past. */
  reset(): void {
    this.stage = RunStage.goesOn;
    this.selectedSkill = -1;
    this.statusPanelOpen = false;
    this.roomOutcome = undefined;
    this.rankingsShown = false;
    this.helpViewOpen = false;
    this.tipIndex = pickLoadingTipIndex();
  }
}

export const soloFightController = new SoloFightController();
