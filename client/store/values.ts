/**
 * What is kept for a player has a data key. Devices hold it under these names, so their short forms stay:
 *
 * - `dung…` is about runs alone, `multi…` about fights in parties, `pvp…` about the arena;
 * - `gd…` is the Grand Dungeon, `dk…` a Dungeon Keeper, `pmd…` a Player-Made Dungeon;
 * - `eqSL` are the labels of equipment sets, `…Av` is who is available, `…Perc` the part of a whole that has passed;
 * - `lastConn` is the last login, `connPlayers` are those who are connected, `isAnon` means a guest;
 * - `fcm…` are tokens for notifications, `…ByteData` and `…ParsedData` tables of the game as the server sent them.
 */

import type { CatalogueName } from '../../protocol/catalogues/records.ts';
import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import type { RewardKind } from '../../protocol/messages/rewards.ts';
import type { CaptureState } from '../../protocol/messages/soloFight.ts';
import type { DisplayRow } from '../../protocol/records.ts';
import type { HeroPick } from '../../rules/arena.ts';
import type { ArenaTier, MemberState, PlayerStatus } from '../../rules/enumerations.ts';
import type { EventNumbers } from '../../rules/events.ts';
import type { FighterStatus } from '../../rules/fight/applyTurn.ts';
import type { MemoryStart } from '../../rules/minigame.ts';
import type { newAccountValues } from '../../rules/newPlayer.ts';
import type { CharacterSlot, FloorIndex, Milliseconds, Place } from '../../rules/numbers.ts';
import type { PlayerValues } from '../../rules/values.ts';
import type { PartyFight, SoloFight } from './fightValues.ts';

/** One of the other two places of the party. How somebody looks stands with the other players' looks. */
export interface PartyMember {
  state: MemberState;
  playerId: number;
  /** 0 away, 1 here, 2 busy. */
  availability: number;
  queues: Place[];
  pick: HeroPick;
}

export interface Party {
  own: {
    /** 0 unavailable, 1 available. */
    availability: number;
    queues: Place[];
    /** 0 for none, else the fight's mode + 1. */
    matchToStart: number;
    /** Floors on which the player helps against Dungeon Keepers. */
    helpQueues: FloorIndex[];
    pick: HeroPick;
  };
  members: [PartyMember, PartyMember];
}

export interface ArenaWeek {
  /** 0 before the first season. */
  season: number;
  /** From 0. */
  week: number;
  day: number;
  /** Fights with a hero of the rotation that keep it for another week. */
  fightsToKeep: number;
  /** The most Dragon Badges that one fighter can win in a week. */
  badgesPerFighter: number;
  /** By hero number; 0 is the own character. */
  heroes: { inRotation: boolean; kept: boolean; badges: number; fights: number }[];
}

interface LoginRewards {
  /** 0 while none is loaded. */
  tableId: number;
  /** Chests opened in this cycle, so also the next one's day from 0. */
  day: number;
  /** Today's chest waits. */
  canOpen: boolean;
  kinds: RewardKind[];
  /** Amount 0 while it is a secret. */
  rewards: { amount: number; resource: number }[];
}

interface News {
  id: number;
  read: boolean;
  title: string;
  body: string;
  /** An image file; empty for none. */
  picture: Uint8Array;
  /** Parts of the screen's height. */
  size: { width: number; height: number; text: number };
  /** The picture is scaled like the game's icons. */
  sharp: boolean;
  /** Where a tap leads; 0 for nowhere. */
  action: { areaPlusOne: number; shopItem: number };
}

export type Options = ReturnType<typeof newAccountValues.optionData>;

/** Where each catalogue keeps the update that the server sent: packed, as it came. */
export const catalogueKeys = {
  skills: 'skillByteData',
  shopItems: 'shopByteData',
  skins: 'skinParsedData',
  resources: 'resourceParsedData',
  equipment: 'equipParsedData',
  monsters: 'monParsedData',
  heroes: 'heroByteData',
  challenges: 'challengeByteData',
  finalPassives: 'fpassByteData',
  statusEffects: 'statusEffectByteData',
  hpFlares: 'flaresHPByteData',
  profileFlares: 'flaresProfileByteData',
  rankingFlares: 'flaresRankingByteData',
  titles: 'titleByteData',
  foodRecipes: 'foodRecipeByteData',
  houseObjects: 'playerHouseObjByteData',
  houseLayouts: 'playerHouseByteData',
} as const satisfies Record<CatalogueName, string>;
export type CatalogueKey = (typeof catalogueKeys)[CatalogueName];

/** What is kept for the player, by data key. */
export interface StoredValues extends Record<CatalogueKey, Uint8Array>, PlayerValues {
  playerID: { mainId: number; ownId: number };
  dungItems: { capture: CaptureState; meals: number[] };
  lastMeal: number[];
  /**
   * What went off for a game of Armory Memory that isn't over, and what is left of the same resources when the smith gets
   * it. No resources once he has them. `at` is 0 for nothing.
   */
  memoryPaid: MemoryStart & { at: Milliseconds; left: number };

  dungFightData: SoloFight;
  /** The hero's, then the monster's. */
  dungFightStatus: FighterStatus[][];
  /** By skill. */
  dungSkillUsage: number[];
  multiFightData: PartyFight;
  /** By fighter number. */
  multiFightStatus: FighterStatus[][];

  /** `dayStart` is 0 while it isn't loaded. Charges by `FloorIndex`. */
  dungTimers: { dayStart: Milliseconds; charges: number[] };
  /** By `FloorIndex`: the part of the recharge period that has passed. */
  dungTimerPerc: number[];
  gdData: KeyedValue<'gdData'>;
  /** By `FloorIndex`, and at `FELLOWS`. */
  pmdCount: { total: number; challenged: number }[];
  /** Adventurers by `FloorIndex`; 8 and 9 together are the Grand Dungeon's. */
  connPlayers: number[];

  partyStatus: Party;
  /** In the order of `followedList`, and perhaps shorter. */
  followedAv: { status: PlayerStatus; minutes: number }[];

  arenaWeeklyData: ArenaWeek;
  /** 0 fights: unranked. */
  pvpRanking: { points: number; fights: number; wins: number; tier: ArenaTier; tierPoints: number };

  /** By collection: numbers that the player hasn't looked at yet. */
  newUnlockables: number[][];

  eventData: {
    /** A member of `Events`. */
    event: number;
    tokens: number;
    /** To the hour. */
    huntEnds: Milliseconds;
    numbers: EventNumbers;
  };
  eventInfoShown: { shown: boolean };
  rewardedAd: { watched: number; limit: number; shards: number; shardsPersonalized: number };
  personalizedAds: { on: boolean };
  loginRewards: LoginRewards;
  newsData: News;
  shopLastSeen: { at: Milliseconds; dayOfMonth: number };

  optionData: Options;
  /** Changes of which it isn't sure that the server has heard. */
  untoldOptions: Partial<Options>;
  isAnon: { guest: boolean };
  essentialTutorialShown: number[];
  /** Last use, by chatter window. */
  interactionData: Milliseconds[];
  tempVars: { affinityReminderAt: Milliseconds };
  lastUpdated: { titles: Milliseconds };
  /** Push tokens that the server has confirmed. */
  fcmSavedTokens: string[];

  /** When the player last logged in. */
  lastConn: Milliseconds;
  lastSlot: CharacterSlot;
  /** The main character's player id tells whose data this is, also after a logout. */
  lastAccount: number;
}

export type DataKey = keyof StoredValues;

/** How another player looks, and when we heard it. */
export interface StoredDisplayRow extends DisplayRow {
  readAt: Milliseconds;
}

/** What another player's profile card shows beyond the display row. */
export interface ProfileRow {
  readAt: Milliseconds;
  profileFlare: number;
  title: number;
  /** Month 1 to 12. */
  firstPlay: { year: number; month: number };
  /** In percent. */
  collected: { equipment: number; bestiary: number };
  /** Division 0 (I) to 4 (V). */
  arena: { points: number; fights: number; tier: ArenaTier; division: number };
  /** The week's best: kind 0 none, 1 solo, 2 multiplayer; position from 0. */
  record: { kind: number; floor: FloorIndex; score: number; position: number };
  mastery: number[];
  communityBadge: boolean;
  blocked: boolean;
}

/** What is kept of other players, by player id. */
export interface PlayerRows {
  displayData: StoredDisplayRow;
  profileData: ProfileRow;
}
