import { roomsPerFloor } from '../../rules/dungeons.ts';
import { FLOOR_COUNT } from '../../rules/numbers.ts';

/** The numbers of all fights. Monsters' stats stand in the content, what `npm run balance` shows follows from both. */

/** Shares are parts of 1, HP shares parts of a fighter's greatest HP. */
export const strikes = {
  /** Strikes differ by up to this share. */
  spread: 0.06,
  criticalChance: 0.05,
  criticalDamage: 1.5,
  evasion: 0.05,
  /** What a strike that sets off a blight does in addition. */
  burst: 0.6,
  /** Defense that halves the damage. */
  halvingDefense: 500,
  /** The least that weakness or resistance can leave of anything. */
  least: 0.1,
};

export const counters = {
  damage: 0.78,
  /** The shield, as a share of the hardest blow that the enemies have. */
  shield: 0.297,
  /** The strength of the Protection that comes with it. */
  protection: 1,
};

export const heals = {
  criticalHeal: 1.5,
  burst: 0.5,
};

/** Points of Agility that luck can outweigh when fighters decide who goes first. */
export const LUCK_OF_ORDER = 100;

/** What the one who stands out in front gains in chances to deflect and to evade. */
export const PROMINENT_CHANCE = 0.15;

/** Long fights wear everybody out, at last to the end. */
export const frenzy = {
  firstTurn: 9,
  /** In percent, each turn. */
  erosion: 4,
  mostErosion: 80,
  /** From this turn on, an HP share each turn that grows by itself. */
  lastTurns: 25,
  damage: 0.04,
};

/**
 * How much harder monsters strike than their stats say, by dungeon and floor from 1; dungeon 0 is the Grand Dungeon. It
 * evens out what their skills make of them, so that each floor asks for its level and its equipment.
 */
export const monsterStrength = {
  ordinary: [
    [0, 0, 0, 0, 0, 0, 0, 0, 0, 4.8, 4.8],
    [0, 1.32, 2.35, 2.44, 2.03, 2.5, 2.15, 3.6, 4.95],
    [0, 1.7, 2, 1.91, 2.18, 2.75, 3.6, 3.7, 6.05],
  ],
  boss: [
    [0, 0, 0, 0, 0, 0, 0, 0, 0, 6.9, 6.9],
    [0, 1.45, 1, 1.89, 1.12, 1.92, 2.65, 6.9, 3.65],
    [0, 1.05, 0.75, 1.18, 1.12, 2.59, 2.85, 2.6, 6.5],
  ],
  /** In dungeons that players have built, so many times as hard again, by floor from 1. */
  built: [0, 3.8, 2.7, 1.7, 2.15, 2, 2.05, 1.8, 2.05],
  keeper: [[], [0, 5.5, 0, 2.45, 0, 4, 0, 7, 0], [0, 0, 3, 0, 2.45, 0, 8.8, 0, 6.2]],
};

/** How monsters choose. */
export const habits = {
  /** How much more they like tricks when it is the time for them, and less when it isn't. */
  trick: 5,
  /** By how much a liking can change from turn to turn. */
  whim: 0.3,
};

export const dungeons = {
  /** By `FloorIndex`. */
  rooms: roomsPerFloor.slice(0, FLOOR_COUNT),
  /** Within the ten levels of a floor. */
  firstRoomLevel: 1,
  bossLevel: 8,
  keeperLevel: 10,
  /** How often a Dungeon Keeper waits behind the boss. It always does until a floor was completed once. */
  keeperChance: 0.35,
  /** How many times its HP a Dungeon Keeper has against so many adventurers. */
  keeperHp: [1, 1, 1.6, 3.4],
  /** Rooms of the Grand Dungeon from one boss to the next. It never ends. */
  grandDungeonRooms: 10,
};

export const rewards = {
  /** How many times as much larger monsters bring. */
  experience: { ordinary: 1, boss: 2.5, keeper: 6 },
  coins: { ordinary: 1, boss: 3, keeper: 8 },
  /** From an ordinary monster, by floor from 1. A run brings about what the smith wants for a piece of that floor. */
  floorCoins: [0, 6, 7, 33, 130, 330, 850, 2100, 13_000, 120_000, 120_000],
  /** What the last room of a party's floor teaches in addition, in ordinary monsters. */
  partyFloor: 6,
  /** What an arena fight teaches, in ordinary monsters of one's own level. */
  arenaWin: 3,
  arenaDefeat: 1,
  /** How often a piece of equipment has each of the five levels. */
  equipmentLevels: [0.6, 0.25, 0.1, 0.04, 0.01],
};

/** What makes a good fight: to be quick, to stay unhurt, and to burst. */
export const fightScore = {
  base: { ordinary: 100, boss: 200, keeper: 400 },
  /** The share for a fight of one turn, what each further turn takes, and the least that is left. */
  quick: { most: 1.3, turn: 0.07, least: 0.5 },
  /** From all HP lost to none. */
  unhurt: { least: 0.7, most: 1.3 },
  burst: 0.05,
  mostBursts: 5,
  /** For each level that the monster is above or below the adventurer's own. */
  level: { step: 0.02, least: 0.5, most: 1.2 },
};

/** The Grand Dungeon of parties, in won rooms. */
export const grandDungeonParty = {
  rewardsEvery: 5,
  checkpointEvery: 10,
  /** Challenge Tokens for a rest at the first checkpoint; each later one asks for one more. */
  firstRestPrice: 2,
};

/** How long players may think, in seconds. Longer where something covers the choice that has to be read first. */
export const choiceTimes = { usual: 40, first: 5, newRoom: 10, checkpoint: 30 };

/** What the equipment of an arena hero adds. `force` is Attack or Magic, whichever is stronger. */
export const arenaKit = {
  hp: 540,
  force: 480,
  defense: 90,
  magicDefense: 90,
  criticalChance: 180,
  elementPower: 45,
};
