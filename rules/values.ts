import type { KeyedValue } from '../protocol/messages/refresh.ts';
import type { HouseObject } from '../protocol/records.ts';
import type { Milliseconds } from './numbers.ts';

/** What a character has built in the dungeon maker. */
export interface MakerSet {
  /** Ten monster numbers, 0 for an empty room. */
  rooms: number[];
  /** The server's; it goes back unchanged. */
  extra: number;
}

/** A dungeon that other players can challenge. */
export interface PublishedDungeon {
  /** 1 to 6, 0 for none. */
  set: number;
  at: Milliseconds;
  /** In percent. */
  bonus: number;
  /** Coins gathered. */
  loot: number;
  /** Players who tried it. */
  challengers: number;
  /** Players who beat it. */
  completions: number;
  /** Players who were beaten there, or left. Only the server knows it; dungeons from before it was counted have none. */
  defeats?: number;
  /** By which villagers fare there. Only the server knows it; dungeons from before it was drawn have none. */
  luck?: number;
}

/** What a character owns and has chosen, by data key. Server and client keep it in one form, so that deeds fit both. */
export interface CharacterValues {
  basicData: KeyedValue<'basicData'>;
  /** By `MasteryEntry`. */
  masteryData: number[];
  /** Skills picked for challenge runs, by `FloorIndex`. */
  hardcoreSkills: KeyedValue<'hardcoreSkills'>;
  /** By item. Level 0 is not owned, else 1 to 5. Only the device knows what the player has looked at. */
  equipData: KeyedValue<'equipData'>;
  /** Ten sets of seven pieces by `SlotKind` - 1. Item 0 is an empty slot; level 0 to 4. */
  dungEquipSet: { item: number; level: number }[][];
  /** Labels of the equipment sets. */
  eqSL: string[];
  dungEquipPresets: KeyedValue<'dungEquipPresets'>;
  multiEquipPresets: KeyedValue<'multiEquipPresets'>;
  /** By resource. */
  resourceData: KeyedValue<'resourceData'>;
  /** By recipe: 0 not discovered, 1 discovered. */
  recipeData: number[];
  minigameFree: KeyedValue<'minigameFree'>;
  /** By `FloorIndex`. */
  challengeData: KeyedValue<'challengeData'>;
  /** Sets 1 to 6. Entry 0 is none. */
  pmdMaker: { published: PublishedDungeon; sets: MakerSet[] };
  /** By monster. */
  bestiaryData: KeyedValue<'bestiaryData'>;
  dkHelp: KeyedValue<'dkHelp'>;
  followedList: KeyedValue<'followedList'>;
  /** By home `MapArea`; 0 for an empty pin. */
  mapPins: KeyedValue<'mapPins'>;
  /** By `TutorialPlace` - 1: the order of the entry that is due next. */
  tutorialData: KeyedValue<'tutorialData'>;
}

/** What all characters of an account share. */
export interface AccountValues {
  purchaseData: KeyedValue<'purchaseData'>;
  transactionData: KeyedValue<'transactionData'>;
  /** Today's plays that gave tokens. */
  eventDailyPlayed: KeyedValue<'eventDailyPlayed'>;
  skins: number[];
  heroes: number[];
  titles: number[];
  flaresHP: number[];
  flaresProfile: number[];
  flaresRanking: number[];
  playerHouseData: { layout: number; objects: HouseObject[] };
  playerHouseVisits: KeyedValue<'playerHouseVisits'>;
  /** Unlocked house objects. */
  houseObj: KeyedValue<'houseObj'>;
  houseLayout: KeyedValue<'houseLayout'>;
}

/**
 * A player's values, as deeds take them. A deed gives back those that it changes, or the reason against it: the status
 * number that the server's answer carries.
 */
export interface PlayerValues extends CharacterValues, AccountValues {}

/** Some of them, by their names. */
export type Values<K extends keyof PlayerValues> = Pick<PlayerValues, K>;
