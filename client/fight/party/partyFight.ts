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
import { screenState } from '../../app/screenState.ts';
import { playFightSound } from '../../app/soundEffects.ts';
import type { FightRewards } from '../../player/fightRewards.ts';
import { dataStore } from '../../store/dataStore.ts';
import type { Fighter, PartyFight } from '../../store/fightValues.ts';
import { FightPlayback } from '../playback/fightPlayback.ts';
import { TurnPlayer } from '../playback/turnPlayer.ts';
import { type UsableSkill, withUsesLeft } from '../usableSkills.ts';
import { ownNumberIn } from './fighterNumbers.ts';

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
  /** Undefined where nobody told it. */
  score: number | undefined;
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

const fight = (): PartyFight => dataStore.read('multiFightData');

let fights = 0;

/** What a party fight shows beside what is stored in `multiFightData` and what happens on its scene. */
export const partyFight = screenState(() => ({
  /** Another one for each fight: what was begun in one of them means nothing to the next. */
  number: ++fights,
  /** From the start of a match until the player has left. */
  isOn: false,
  /** A turn plays on the scene. The stored fight is already where it ends. */
  turnPlays: false,
  /** The player looks at the status effects instead of the skills. */
  statusesOpen: false,
  /** Place in `skills`, -1 for none. */
  selectedSkill: -1,
  counterMode: false,
  /** When the player last chose. */
  chosenAt: 0 as Milliseconds,
  end: undefined as FightEnd | undefined,
  endStep: 'rewards' as EndStep,
  /** Of the room on the scene. */
  challenge: { id: 0, kept: true } as PartyFight['challenge'],
  /** The score before the room that ended; undefined for somebody who wasn't there. */
  scoreBefore: undefined as number | undefined,
  /** What the last won room brought, as far as the device has seen it. Whoever loses keeps that. */
  lastRoom: { room: 0, score: 0 as number | undefined, newRecord: false },
  /** By the server's clock; 0 while it isn't known. */
  deadline: 0 as Milliseconds,
  /** How long the present choice may take. */
  choiceSeconds: 0,
  secondsLeft: undefined as number | undefined,
  get ownTeam(): readonly Fighter[] {
    return fight().teams[fight().ownSide];
  },
  get otherTeam(): readonly Fighter[] {
    return fight().teams[1 - fight().ownSide]!;
  },
  get own(): Fighter {
    return this.ownTeam[fight().ownIndex]!;
  },
  get ownNumber(): FighterNumber {
    return ownNumberIn(fight());
  },
  /** By which rankings and queues know the fight. */
  get place(): Place {
    const { mode, room } = fight();
    if (mode === FightMode.arena) return ARENA;
    return mode === FightMode.grandDungeon ? GRAND_DUNGEON : room.floor;
  },
  get inArena(): boolean {
    return fight().mode === FightMode.arena;
  },
  /** One against one. */
  get isDuel(): boolean {
    return sizeOf(this.ownTeam) === 1 && sizeOf(this.otherTeam) === 1;
  },
  get skills(): UsableSkill[] {
    return withUsesLeft(fight().skills.ids, fight().skills.uses);
  },
  /** The own fighter stands, and its choice isn't settled. */
  get mayChoose(): boolean {
    return !this.turnPlays && this.own.vitals.hp > 0 && !this.own.choice.confirmed;
  },
  /** The fight is lost or won, not only a room. */
  get isOver(): boolean {
    return this.end !== undefined && this.end.outcome !== 'next';
  },
  get atCheckpoint(): boolean {
    return this.end?.reward === RoomReward.checkpoint;
  },
}));

const choosing = () => ({
  turnPlays: false,
  selectedSkill: -1,
  counterMode: false,
  statusesOpen: false,
  challenge: fight().challenge,
});

/** The player may choose. */
export const beginChoice = (): void => partyFight.put(choosing());

/** Duellists see at once where they stand. */
export const endRoom = (ended: FightEnd): void => {
  const { lastRoom, inArena, isDuel } = partyFight;
  const { room } = ended;
  // A Dungeon Keeper waits in the room that was won last.
  const wasThere = room - lastRoom.room <= 1;
  const { score, newRecord } = wasThere ? lastRoom : { score: undefined, newRecord: false };
  const end = ended.outcome === 'lost' ? { ...ended, score, newRecord } : ended;
  partyFight.put({
    ...choosing(),
    end,
    endStep: inArena && isDuel ? 'final' : 'rewards',
    scoreBefore: score,
    lastRoom: { room, score: end.score, newRecord: end.newRecord },
  });
};

export const sizeOf = (team: readonly Fighter[]): number =>
  team.filter(({ kind }) => kind !== FighterKind.empty).length;
