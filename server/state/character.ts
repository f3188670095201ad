import { catalogues } from '../../content/catalogues.ts';
import { MasteryEntry } from '../../protocol/catalogues/records.ts';
import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import type { HeroPick } from '../../rules/arena.ts';
import { zeros } from '../../rules/lists.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { FLOOR_COUNT, type Milliseconds } from '../../rules/numbers.ts';
import type { CharacterValues } from '../../rules/values.ts';
import type { OpenRun } from '../fight/openRun.ts';
import type { MemoryGame } from '../minigame/openGame.ts';
import { newWeekScores, type WeekScores } from '../rankings/weekScores.ts';
import { emptyBags } from './bags.ts';

export type BasicData = KeyedValue<'basicData'>;

export interface ArenaRank {
  points: number;
  fights: number;
  wins: number;
  tier: number;
  tierPoints: number;
}

/** What the server keeps of a character, under the names of the data keys. Lists by number go on with the catalogues. */
export interface Character extends CharacterValues {
  /** The player id. */
  player: number;
  firstPlayed: Milliseconds;
  lastSeen: Milliseconds;
  /** Gained since the level was reached. */
  experience: number;
  meals: number[];
  /** Of all time. */
  mealsEaten: number;

  /** Charges as they were at that time; `rechargePortals` brings them up to date. */
  portals: { at: Milliseconds; floors: number[]; grandDungeon: number };
  grandDungeonBests: { soloWeekBest: number; soloBest: number; partyWeekBest: number; partyBest: number };
  /** How many floors, from the first one on, were completed at least once. */
  completedFloors: number;
  lostRuns: number;
  /** No match queue takes the player until then. */
  queuesLockedUntil: Milliseconds;
  /** The run through a dungeon that was entered last. */
  soloRun: OpenRun | null;
  memoryGame: MemoryGame | null;
  weekScores: WeekScores;
  /** Dungeons of others that the character has tried, as long as they are listed. */
  challenged: { maker: number; at: Milliseconds }[];

  /** Takes invitations. */
  available: boolean;
  /** The arena hero that was picked, 0 for none. */
  heroPick: HeroPick;
  blockedList: number[];
  /** Names that the player found offensive. */
  reportedNames: { player: number; name: string; day: number }[];
  pvpRanking: ArenaRank;
  /** Over all seasons. */
  arenaWins: number;
  /** This week's. */
  arenaHeroes: { hero: number; fights: number; badges: number }[];
  /** The weeks of the running season that are over: rank points at their end, where there were fights by then. */
  arenaWeeks: { week: number; points: number; fights: number }[];
  /** Fights in those weeks, by hero. */
  seasonHeroes: { hero: number; fights: number }[];
  /** Heroes that stay for another week. */
  keptHeroes: number[];
  /** Last week's, with those of its rotation. */
  lentBefore: number[];
}

/** A path's first look has the number behind the path's. */
const skinOfPath = (path: number): number => path + 1;

/** The point of the first level is spent on the chosen path, so that everybody begins with a skill of their own. */
const firstPointIn = (path: number): number[] =>
  newCharacterValues.masteryData().with(MasteryEntry.rogue + 4 * path, 1);

/** Path 0 is the Rogue, 1 the Warrior, 2 the Mage. */
export const newCharacter = (player: number, path: number, colour: number, name: string, now: number): Character => ({
  player,
  firstPlayed: now,
  lastSeen: now,
  basicData: { ...newCharacterValues.basicData(), skin: skinOfPath(path), colour, name },
  experience: 0,
  masteryData: firstPointIn(path),
  ...emptyBags(),
  hardcoreSkills: newCharacterValues.hardcoreSkills(),
  dungEquipSet: newCharacterValues.dungEquipSet(),
  eqSL: newCharacterValues.eqSL(),
  dungEquipPresets: newCharacterValues.dungEquipPresets(),
  multiEquipPresets: newCharacterValues.multiEquipPresets(),
  recipeData: catalogues.foodRecipes.map(() => 0),
  meals: zeros(3),
  mealsEaten: 0,
  minigameFree: { attempts: 1 },
  portals: { at: now, floors: Array(FLOOR_COUNT).fill(5), grandDungeon: 4 },
  grandDungeonBests: { soloWeekBest: 0, soloBest: 0, partyWeekBest: 0, partyBest: 0 },
  completedFloors: 0,
  lostRuns: 0,
  queuesLockedUntil: 0,
  soloRun: null,
  memoryGame: null,
  weekScores: newWeekScores(),
  challengeData: newCharacterValues.challengeData(),
  pmdMaker: newCharacterValues.pmdMaker(),
  challenged: [],
  dkHelp: newCharacterValues.dkHelp(),
  available: true,
  heroPick: { hero: 0, skin: 0 },
  followedList: [],
  blockedList: [],
  reportedNames: [],
  pvpRanking: newCharacterValues.pvpRanking(),
  arenaWins: 0,
  arenaHeroes: [],
  arenaWeeks: [],
  seasonHeroes: [],
  keptHeroes: [],
  lentBefore: [],
  mapPins: newCharacterValues.mapPins(),
  tutorialData: newCharacterValues.tutorialData(),
});
