import { makeAutoObservable, observableRef } from 'mobx';
import { RoomReward } from '../../../protocol/messages/partyFight.ts';
import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import {
  ARENA,
  type FighterNumber,
  type FloorIndex,
  GRAND_DUNGEON,
  type Milliseconds,
  type Place,
} from '../../../rules/numbers.ts';
import { playFightSound } from '../../app/soundEffects.ts';
import type { FightRewards } from '../../player/fightRewards.ts';
import { dataStore } from '../../store/dataStore.ts';
import { type Fighter, ownNumberIn, type PartyFight } from '../../store/fightValues.ts';
import { FightPlayback } from '../playback/fightPlayback.ts';
import { TurnPlayer } from '../playback/turnPlayer.ts';
import { type UsableSkill, withUsesLeft } from '../usableSkills.ts';

/** The scene of party fights. A solo run that waits meanwhile keeps its own. */
export const partyPlayback = new FightPlayback();
export const partyTurnPlayer = new TurnPlayer(partyPlayback, playFightSound);

/** How a fight or one of its rooms ended for the player, and what it brought. */
export interface FightEnd {
  outcome: 'won' | 'lost' | 'next';
  floor: FloorIndex;
  /** From 1. */
  room: number;
  rewards: FightRewards;
  /** The level that the rewards led to. */
  level: number;
  /** In the arena. */
  ratingPoints: number;
  score: number;
  newRecord: boolean;
  skippedTooMany: boolean;
  /** What waits before the next room of the Grand Dungeon; elsewhere there are always rewards. */
  reward: RoomReward;
  restPrice: number;
  /** The challenge of the room that ended, 0 for none. */
  challenge: { id: number; kept: boolean };
}

/** What the result panel shows: first what the fight brought, then the ranking and the way out. */
export type EndStep = 'rewards' | 'final';

const start = {
  isOn: false,
  turnPlays: false,
  statusesOpen: false,
  selectedSkill: -1,
  counterMode: false,
  chosenAt: 0,
  end: undefined,
  endStep: 'rewards',
  challenge: { id: 0, kept: true },
  scoreBefore: 0,
  lastRoom: { score: 0, newRecord: false },
  deadline: 0,
  choiceSeconds: 0,
  secondsLeft: undefined,
} satisfies Partial<Values>;

interface Values {
  /** From the start of a match until the player has left. */
  isOn: boolean;
  /** A turn plays on the scene. The stored fight is already where it ends. */
  turnPlays: boolean;
  /** The player looks at the status effects instead of the skills. */
  statusesOpen: boolean;
  /** Place in `skills`, -1 for none. */
  selectedSkill: number;
  counterMode: boolean;
  /** When the player last chose. */
  chosenAt: Milliseconds;
  end: FightEnd | undefined;
  endStep: EndStep;
  /** Of the room on the scene. */
  challenge: PartyFight['challenge'];
  /** The score before the room that ended. */
  scoreBefore: number;
  /** What the last won room brought. Whoever loses keeps that. */
  lastRoom: Pick<FightEnd, 'score' | 'newRecord'>;
  /** By the server's clock; 0 while it isn't known. */
  deadline: Milliseconds;
  /** How long the present choice may take. */
  choiceSeconds: number;
  secondsLeft: number | undefined;
}

/** What a party fight shows beside what is stored in `multiFightData` and what happens on its scene. */
class PartyFightState implements Values {
  isOn = false;
  turnPlays = false;
  statusesOpen = false;
  selectedSkill = -1;
  counterMode = false;
  chosenAt = 0;
  end: FightEnd | undefined;
  endStep: EndStep = 'rewards';
  challenge: PartyFight['challenge'] = start.challenge;
  scoreBefore = 0;
  lastRoom: Values['lastRoom'] = start.lastRoom;
  deadline = 0;
  choiceSeconds = 0;
  secondsLeft: number | undefined;
  /** Counts the fights: what was begun in one of them means nothing to the next. */
  number = 0;

  constructor() {
    makeAutoObservable(this, { end: observableRef, challenge: observableRef, lastRoom: observableRef });
  }

  put(values: Partial<Values>): void {
    Object.assign(this, values);
  }

  /** Forgets the fight. */
  reset({ isOn = false } = {}): void {
    Object.assign(this, start, { isOn });
    this.number++;
  }

  /** The player may choose. */
  beginChoice(): void {
    const { challenge } = this.fight;
    this.put({ turnPlays: false, selectedSkill: -1, counterMode: false, statusesOpen: false, challenge });
  }

  /** Duellists see at once where they stand. */
  endRoom(ended: FightEnd): void {
    const end = ended.outcome === 'lost' ? { ...ended, ...this.lastRoom } : ended;
    const { score, newRecord } = end;
    this.beginChoice();
    this.put({
      end,
      endStep: this.inArena && this.isDuel ? 'final' : 'rewards',
      scoreBefore: this.lastRoom.score,
      lastRoom: { score, newRecord },
    });
  }

  private get fight() {
    return dataStore.read('multiFightData');
  }

  get ownTeam(): readonly Fighter[] {
    return this.fight.teams[this.fight.ownSide];
  }

  get otherTeam(): readonly Fighter[] {
    return this.fight.teams[1 - this.fight.ownSide]!;
  }

  get own(): Fighter {
    return this.ownTeam[this.fight.ownIndex]!;
  }

  get ownNumber(): FighterNumber {
    return ownNumberIn(this.fight);
  }

  /** By which rankings and queues know the fight. */
  get place(): Place {
    const { mode, room } = this.fight;
    if (mode === FightMode.arena) return ARENA;
    return mode === FightMode.grandDungeon ? GRAND_DUNGEON : room.floor;
  }

  get inArena(): boolean {
    return this.fight.mode === FightMode.arena;
  }

  /** One against one. */
  get isDuel(): boolean {
    return sizeOf(this.ownTeam) === 1 && sizeOf(this.otherTeam) === 1;
  }

  get skills(): UsableSkill[] {
    return withUsesLeft(this.fight.skills.ids, this.fight.skills.uses);
  }

  /** The own fighter stands, and its choice isn't settled. */
  get mayChoose(): boolean {
    return !this.turnPlays && this.own.vitals.hp > 0 && !this.own.choice.confirmed;
  }

  /** The fight is lost or won, not only a room. */
  get isOver(): boolean {
    return this.end !== undefined && this.end.outcome !== 'next';
  }

  get atCheckpoint(): boolean {
    return this.end?.reward === RoomReward.checkpoint;
  }
}

export const sizeOf = (team: readonly Fighter[]): number =>
  team.filter(({ kind }) => kind !== FighterKind.empty).length;

export const partyFight = new PartyFightState();
