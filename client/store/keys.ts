/*
 * Gives the stored keys their defaults, parts the keys of the account from those of a character,
 * and says in which box a value lies. A default is a function, so it is worked out when somebody
 * asks, from the catalogues as they are by then and, through `read`, from other stored values. The
 * two tables of defaults also serve as the list of keys: `dataKeys`, `characterKeys` and `boxOf`
 * all rest on them. `shown` comes after storage: it builds what readers get and leaves the stored
 * value alone.
 */
import { HouseObtainedVia } from '../../protocol/catalogues/records.ts';
import { usualEventNumbers } from '../../rules/events.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { many, zeros } from '../../rules/lists.ts';
import { newAccountValues, newCharacterValues } from '../../rules/newPlayer.ts';
import { CHARACTER_SLOTS, FELLOWS, FLOOR_COUNT, LONG_UNSEEN } from '../../rules/numbers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { newPartyFight, newSoloFight } from './fightValues.ts';
import { type CatalogueKey, catalogueKeys, type DataKey, type PartyMember, type StoredValues } from './values.ts';

/** Reads a stored value or its default. */
export type Read = <K extends DataKey>(key: K, slot?: number) => StoredValues[K];

/**
 * Keys are optional here because each table holds only a part of them. `defaults` below has the
 * full type, so a key that is in neither table doesn't compile.
 */
type Defaults = { [K in DataKey]?: (read: Read) => StoredValues[K] };

/**
 * An empty place in a party. It is built anew on each call, so two places never share their
 * `queues` or `pick`.
 */
export const newPartyMember = (): PartyMember => ({
  state: 0,
  playerId: 0,
  availability: 0,
  queues: [],
  pick: { hero: 0, skin: 0 },
});

/** House objects that cost nothing and are open at the main character's level. */
const freeHouseObjects = (read: Read): number[] => {
  // Slot 0 is named outright, so the result is the same whichever character plays.
  const floors = floorsForLevel(read('basicData', 0).level);
  // An object's number is its place in the catalogue. With three objects of which 0 and 2 qualify,
  // this gives [0, 2].
  return catalogues.houseObjects.flatMap((object, number) =>
    object.obtainedVia === HouseObtainedVia.free && object.requiredFloor <= floors ? [number] : [],
  );
};

/** Alike for all characters of the account. */
const accountDefaults = {
  ...newAccountValues,
  multiFightData: newPartyFight,
  multiFightStatus: () => many(6, () => []),
  connPlayers: () => zeros(10),
  skins: () => [],
  heroes: () => [],
  titles: () => [],
  flaresHP: () => [],
  flaresProfile: () => [],
  flaresRanking: () => [],
  // One list for each collection, at the place given by its `OwnedSort`; titles are at 2.
  newUnlockables: () => many(6, () => []),
  // `numbers` is the shared object itself and not a copy. Replace it as the refresh does, and
  // don't write into it.
  eventData: () => ({
    event: 0,
    tokens: 0,
    huntEnds: 0,
    numbers: usualEventNumbers,
  }),
  eventInfoShown: () => ({ shown: false }),
  untoldOptions: () => ({}),
  rewardedAd: () => ({ watched: 0, limit: 10, shards: 1, shardsPersonalized: 2 }),
  personalizedAds: () => ({ on: false }),
  loginRewards: () => ({
    tableId: 0,
    day: 0,
    canOpen: false,
    kinds: [0, 1, 2, 0, 1, 2, 0],
    rewards: many(7, () => ({ amount: 0, resource: 0 })),
  }),
  // Starts as read, so that there is nothing unread before any news have come.
  newsData: () => ({
    id: 0,
    read: true,
    title: '',
    body: '',
    picture: new Uint8Array(),
    size: { width: 0.08, height: 0.08, text: 0.0275 },
    sharp: true,
    action: { areaPlusOne: 0, shopItem: 0 },
  }),
  playerHouseVisits: () => [],
  houseObj: () => [],
  isAnon: () => ({ guest: false }),
  fcmSavedTokens: () => [],
  lastConn: () => 0,
  lastSlot: () => 0,
  lastAccount: () => 0,
  ...(Object.fromEntries(Object.values(catalogueKeys).map((key) => [key, () => new Uint8Array()])) as Record<
    CatalogueKey,
    () => Uint8Array
  >),
} satisfies Defaults;

/** Each character has its own. */
const characterDefaults = {
  ...newCharacterValues,
  playerID: () => ({ mainId: 0, ownId: 0 }),
  // As long as the catalogue is when this is read, so the list is empty while no equipment is
  // known.
  equipData: () => catalogues.equipment.map(() => ({ shownLevel: 0, isNew: false })),
  resourceData: () => catalogues.resources.map(() => ({ count: 0, seen: false })),
  recipeData: () => catalogues.foodRecipes.map(() => 0),
  dungItems: () => ({ capture: 0, meals: zeros(3) }),
  lastMeal: () => zeros(3),
  minigameFree: () => ({ attempts: 0 }),
  memoryPaid: () => ({ at: 0, left: 0, floor: 0, pay: 0, resources: [] }),
  dungFightData: newSoloFight,
  dungFightStatus: () => [[], []],
  dungSkillUsage: () => catalogues.skills.map(() => 0),
  dungTimers: () => ({ dayStart: 0, charges: many(FLOOR_COUNT, () => 5) }),
  dungTimerPerc: () => zeros(FLOOR_COUNT),
  gdData: () => ({
    charges: 4,
    soloWeekBest: 0,
    soloBest: 0,
    partyWeekBest: 0,
    partyBest: 0,
    soloNewMonsters: [],
    partyNewMonsters: [],
  }),
  // The refresh maps over this list, so its length decides which counts can be kept. The last
  // place, `FELLOWS`, has a count of its own.
  pmdCount: () => many(FELLOWS + 1, () => ({ total: 0, challenged: 0 })),
  bestiaryData: () => catalogues.monsters.map(() => ({ seen: 0, killed: 0, captured: false })),
  partyStatus: () => ({
    own: { availability: 0, queues: [], matchToStart: 0, helpQueues: [], pick: { hero: 0, skin: 0 } },
    members: [newPartyMember(), newPartyMember()],
  }),
  followedList: () => [],
  // One row for each followed player, in the same order, so the two lists can be read side by
  // side.
  followedAv: (read) => read('followedList').map(() => ({ status: 0, minutes: LONG_UNSEEN })),
  arenaWeeklyData: () => ({
    season: 0,
    week: 0,
    day: 0,
    fightsToKeep: 0,
    badgesPerFighter: 0,
    heroes: catalogues.heroes.map(() => ({ inRotation: false, kept: false, badges: 0, fights: 0 })),
  }),
  shopLastSeen: () => ({ at: 0, dayOfMonth: 0 }),
  essentialTutorialShown: () => [],
  interactionData: () => zeros(6),
  tempVars: () => ({ affinityReminderAt: 0 }),
  lastUpdated: () => ({ titles: 0 }),
} satisfies Defaults;

/** The value of a key that was never stored, new each time. */
export const defaults: { [K in DataKey]: (read: Read) => StoredValues[K] } = {
  ...accountDefaults,
  ...characterDefaults,
};

/** What readers see of a stored value, where that depends on other values. */
export const shown: { [K in DataKey]?: (stored: StoredValues[K], read: Read) => StoredValues[K] } = {
  // Free objects come first and duplicates fall out: free [0, 2] and stored [2, 5] give [0, 2, 5].
  houseObj: (stored, read) => [...new Set([...freeHouseObjects(read), ...stored])],
};

export const dataKeys = Object.keys(defaults) as DataKey[];
export const characterKeys = Object.keys(characterDefaults) as DataKey[];

/**
 * A key belongs in one table only. If it were in both, the character's default would win in
 * `defaults`, while this would still send it to box 0.
 */
export const isOfAccount = (key: DataKey): boolean => key in accountDefaults;

/** Account values lie beside those of the first character. */
export const boxOf = (key: DataKey, slot: number): number => (isOfAccount(key) ? 0 : slot);

/**
 * Refuses -1, 1.5 and NaN as well as `CHARACTER_SLOTS` itself.
 */
export const isSlot = (slot: number): boolean => Number.isInteger(slot) && slot >= 0 && slot < CHARACTER_SLOTS;
