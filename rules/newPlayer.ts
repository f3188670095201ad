/*
 * Builds the starting values of an account and of a character. Each key holds a function instead
 * of a value, so a caller gets its own copy and can change it without touching what the next one
 * gets. Lists take their lengths from shared constants such as `FLOOR_COUNT`, and rules elsewhere
 * index into them by floor or mastery entry. `optionOrder` is read off `optionData`, so moving a
 * key there changes the order in which options travel.
 */
import { MASTERY_ENTRIES } from '../protocol/catalogues/enumerations.ts';
import type { KeyedValue } from '../protocol/messages/refresh.ts';
import { type HouseObject, MAKER_ROOMS } from '../protocol/records.ts';
import { ArenaTier } from './enumerations.ts';
import { many, zeros } from './lists.ts';
import { defaultMapPins } from './mapPins.ts';
import { DEFAULT_COLOUR, FLOOR_COUNT, MAX_CHALLENGES } from './numbers.ts';
import type { CharacterValues } from './values.ts';

/** What players begin with, by data key and new each time. A device shows it until it has heard more from the server. */

const EQUIPMENT_SETS = 10;
/** Of the dungeon maker. */
export const MAKER_SETS = 6;
/**
 * Ten equipment sets with so many places each make 70 places, all with item 0.
 */
const SLOT_KINDS = 7;
const TUTORIAL_PLACES = 18;

export const newAccountValues = {
  // With 0 in `masteryResets`, `resetPoints` answers `noPotion` except at the levels where a reset
  // is free.
  purchaseData: (): KeyedValue<'purchaseData'> => ({
    analyticsId: 0,
    unlinkedShards: 0,
    characterSlots: 0,
    equipmentSets: 0,
    beastMaster: false,
    masteryResets: 0,
    nameChanges: 0,
    restrictions: 0,
    linkedShards: 0,
    chests: [],
    houseExpansions: 0,
  }),
  transactionData: (): KeyedValue<'transactionData'> => ({ giftBlock: 0 }),
  eventDailyPlayed: (): KeyedValue<'eventDailyPlayed'> => ({
    maker: zeros(FLOOR_COUNT),
    party: zeros(FLOOR_COUNT),
    arena: 0,
    grandDungeon: 0,
  }),
  playerHouseData: (): { layout: number; objects: HouseObject[] } => ({ layout: 0, objects: [] }),
  houseLayout: (): KeyedValue<'houseLayout'> => [0],
  /** In the order in which they travel. */
  optionData: () => ({
    disableAnimations: false,
    disableVibration: false,
    hideAreaNames: false,
    performanceMode: false,
    disableTutorials: false,
    news: true,
    events: true,
    promotions: false,
    fellowsInvitesOnly: false,
    spare: false,
  }),
};

/** The options in the order in which they travel. */
export const optionOrder = Object.keys(newAccountValues.optionData()) as (keyof ReturnType<
  typeof newAccountValues.optionData
>)[];

export const newCharacterValues = {
  // Level 1 brings one point for paths and one for affinities. `addPoints` replaces `skin` when
  // the first path point is spent.
  basicData: (): KeyedValue<'basicData'> => ({
    level: 1,
    levelProgress: 0,
    coins: 0,
    skin: 1,
    colour: DEFAULT_COLOUR,
    name: '',
    title: 0,
    hpFlare: 0,
    profileFlare: 0,
    rankingFlare: 0,
    communityBadge: false,
  }),
  // It needs a place for every `MasteryEntry`, because `addPoints` writes by index with `with`,
  // which throws beyond the end. `resetPoints` also uses this and `hardcoreSkills` to start over.
  masteryData: (): number[] => zeros(MASTERY_ENTRIES),
  hardcoreSkills: (): KeyedValue<'hardcoreSkills'> => many(10, () => []),
  dungEquipSet: () => many(EQUIPMENT_SETS, () => many(SLOT_KINDS, () => ({ item: 0, level: 0 }))),
  eqSL: (): string[] => many(EQUIPMENT_SETS, () => ''),
  dungEquipPresets: (): KeyedValue<'dungEquipPresets'> => ({ floors: zeros(FLOOR_COUNT), grandDungeon: 0 }),
  multiEquipPresets: (): KeyedValue<'multiEquipPresets'> => ({
    floors: zeros(FLOOR_COUNT),
    grandDungeon: 0,
    arena: 0,
    helpFloors: zeros(FLOOR_COUNT),
  }),
  // Starts full, with 5 for each of the 8 floors, unlike the counts that begin at zero.
  challengeData: (): KeyedValue<'challengeData'> => many(FLOOR_COUNT, () => MAX_CHALLENGES),
  // `sets` has one entry more than `MAKER_SETS`, seven in all, so its length is not the number of
  // sets.
  pmdMaker: (): CharacterValues['pmdMaker'] => ({
    published: { set: 0, at: 0, bonus: 0, loot: 0, challengers: 0, completions: 0 },
    sets: many(MAKER_SETS + 1, () => ({ rooms: zeros(MAKER_ROOMS), extra: 1 })),
  }),
  dkHelp: (): KeyedValue<'dkHelp'> => ({
    adHelps: 1,
    shardsPerHelp: 1,
    helpsPerFloor: 1,
    given: zeros(FLOOR_COUNT),
  }),
  pvpRanking: () => ({ points: 0, fights: 0, wins: 0, tier: ArenaTier.bronze, tierPoints: 0 }),
  // Turns each pair into a new object, so moving a pin leaves `defaultMapPins` as it is.
  mapPins: (): KeyedValue<'mapPins'> => defaultMapPins.map(([left, right]) => ({ left, right })),
  tutorialData: (): KeyedValue<'tutorialData'> => zeros(TUTORIAL_PLACES),
};
