/*
 * Says for each value that comes from the server how to ask for it, how the answer becomes stored
 * values, and after how many minutes a login asks again. Most entries are built by `asking`, for
 * values with a message of their own, or by `keyed`, for those fetched by number. Their last
 * argument turns the answer into the stored form and sees the values as they are when the answer
 * is stored, not when it was asked for. The requests serve a second purpose: a push from the
 * server names a change by its request, and the table is searched for the entry that would send
 * it.
 */
import type { AnswerOf } from '../../protocol/exchange.ts';
import { fetchCharacters, fetchSlotData, SlotDataSort } from '../../protocol/messages/accounts.ts';
import {
  fetchAdCounters,
  fetchArenaRank,
  fetchArenaWeek,
  fetchEquipmentSets,
  fetchHouse,
  fetchMakerSets,
  fetchMastery,
  fetchMeals,
  fetchOptions,
  fetchOwned,
  fetchParty,
  fetchPublished,
  fetchRecipes,
  fetchSetLabels,
  OwnedSort,
} from '../../protocol/messages/refresh.ts';
import type { ArenaTier, MemberState, PlayerStatus } from '../../rules/enumerations.ts';
import { usualEventNumbers } from '../../rules/events.ts';
import { optionOrder } from '../../rules/newPlayer.ts';
import { FELLOWS, FLOOR_COUNT, HOUR } from '../../rules/numbers.ts';
import { catalogues } from '../catalogue/tables.ts';
import { serverNow, TOLERANCE } from '../net/serverClock.ts';
import { fetchCharacterList } from './characterList.ts';
import { loginRewardsRefresh, newsRefresh } from './dailyRefreshes.ts';
import { dataStore } from './dataStore.ts';
import { defaults, newPartyMember } from './keys.ts';
import { asking, keyed, type Refresh } from './refreshing.ts';
import type { ArenaWeek, Options, Party, PartyMember } from './values.ts';

/** A party moves on while somebody has no network. */
const ALWAYS = 0;
/**
 * In minutes, as are the others. At a login, a value fetched six minutes ago is asked for again if
 * it is `OFTEN`, but not if it is `SELDOM`.
 */
const OFTEN = 5;
const SELDOM = 20;
/** Who else is there changes all the time. */
const CONNECTED = 1;

/**
 * The values of a request that has no fields.
 */
const nothing = () => ({});
/**
 * For values that are stored just as they are sent.
 */
const same = <T>(value: T): T => value;

/** Collections keep their new numbers apart until the player has looked at them. */
const collection = (
  key: 'skins' | 'heroes' | 'titles' | 'flaresHP' | 'flaresProfile' | 'flaresRanking',
  sort: OwnedSort,
): Refresh =>
  asking(
    SELDOM,
    fetchOwned,
    () => ({ sort }),
    ({ numbers }, read) => {
      // On the first fetch there is nothing to compare with. Without this line, everything the
      // player has long owned would be marked as new.
      if (!dataStore.has(key)) return { [key]: numbers };
      const held = new Set(read(key));
      // With 4 and 7 held, an answer of 4, 7 and 300 gains only 300.
      const gained = numbers.filter((number) => !held.has(number));
      // The place in `newUnlockables` is the sort, so the other five lists pass through unchanged.
      // The set keeps a number that already waits from being listed twice.
      const newUnlockables = read('newUnlockables').map((waiting, of) =>
        of === sort ? [...new Set([...waiting, ...gained])] : waiting,
      );
      // The numbers replace the old ones as a whole. Spreading `false` adds no field, so
      // `newUnlockables` is written only when something was gained.
      return { [key]: numbers, ...(gained.length > 0 && { newUnlockables }) };
    },
  );

/**
 * Turns an answer that names only some heroes into a list in which a hero's number is its place.
 */
const toArenaWeek = (answer: AnswerOf<typeof fetchArenaWeek>): ArenaWeek => {
  const { season, week, day, fightsToKeep, badgesPerFighter } = answer;
  const { inRotation, kept } = answer;
  // The catalogue may still be empty when the answer comes, so the heroes named in any of the
  // three lists count for the length too.
  const mentioned = [...inRotation, ...kept, ...answer.heroes.map(({ hero }) => hero)];
  // With an empty catalogue and hero 3 as the highest named, the length is 4. If no hero is known
  // or named, it is 0. `Array.from` fills the places with `undefined`, and so `map` visits them,
  // which it wouldn't do with holes.
  const heroes = Array.from({ length: Math.max(catalogues.heroes.length, ...mentioned.map((hero) => hero + 1)) });
  return {
    season,
    week,
    day,
    fightsToKeep,
    badgesPerFighter,
    heroes: heroes.map((_, hero) => {
      // A hero without a row has no fights or badges yet, though it may still be in rotation or
      // kept.
      const { badges = 0, fights = 0 } = answer.heroes.find((row) => row.hero === hero) ?? {};
      return { inRotation: inRotation.includes(hero), kept: kept.includes(hero), badges, fights };
    }),
  };
};

type PartyAnswer = AnswerOf<typeof fetchParty>;

const toPartyMember = ({ state, member }: PartyAnswer['members'][number]): PartyMember => {
  // A place without a member goes back to the empty one, so nothing of somebody who left remains.
  if (!member) return newPartyMember();
  // Whatever else comes with the member, such as skin and colour, is not kept in the party.
  const { player, presence, pick } = member;
  return { state: state as MemberState, playerId: player, ...presence, pick };
};

/**
 * The answer must hold both places, the empty ones included, because `toPartyMember` takes its
 * argument apart at once and would throw on a missing one.
 */
const toParty = (answer: PartyAnswer): Party => ({
  own: {
    ...answer.own,
    matchToStart: answer.match,
    helpQueues: answer.helpQueues,
    pick: answer.pick,
  },
  members: [toPartyMember(answer.members[0]!), toPartyMember(answer.members[1]!)],
});

/** How each value is fetched. What is missing here lives on the device alone, or belongs to a room above. */
export const refreshes = {
  playerID: {
    minutes: SELDOM,
    // Written out because `fetchCharacterList` does the storing itself. The request is still
    // needed, both to recognise a push and to complete the type.
    request: () => fetchCharacters.request.encode({}),
    run: fetchCharacterList,
  },
  basicData: keyed(OFTEN, 'basicData', same),
  masteryData: asking(SELDOM, fetchMastery, nothing, ({ points }) => ({ masteryData: points })),
  hardcoreSkills: keyed(SELDOM, 'hardcoreSkills', same),

  equipData: keyed(SELDOM, 'equipData', (pieces, now) =>
    pieces.map(({ shownLevel }, item) => ({ shownLevel, isNew: now[item]?.isNew ?? false })),
  ),
  dungEquipSet: asking(SELDOM, fetchEquipmentSets, nothing, ({ sets }) => ({ dungEquipSet: sets })),
  eqSL: asking(SELDOM, fetchSetLabels, nothing, ({ labels }) => ({ eqSL: labels })),
  dungEquipPresets: keyed(SELDOM, 'dungEquipPresets', same),
  multiEquipPresets: keyed(SELDOM, 'multiEquipPresets', same),
  resourceData: keyed(OFTEN, 'resourceData', same),
  recipeData: asking(SELDOM, fetchRecipes, nothing, ({ discovered }) => ({
    recipeData: [0, ...discovered.map((digit) => (digit > 0 ? 1 : 0))],
  })),
  dungItems: asking(OFTEN, fetchMeals, nothing, ({ meals }, read) => ({ dungItems: { ...read('dungItems'), meals } })),
  minigameFree: keyed(OFTEN, 'minigameFree', same),

  dungTimers: asking(
    OFTEN,
    fetchSlotData,
    () => ({ sort: SlotDataSort.charges, slot: dataStore.currentSlot }),
    ({ dayStart = 0, charges = [], grandDungeonCharges = 0 }, read) => ({
      dungTimers: { dayStart: dayStart * 1000, charges },
      gdData: { ...read('gdData'), charges: grandDungeonCharges },
    }),
  ),
  gdData: keyed(OFTEN, 'gdData', same),
  challengeData: keyed(OFTEN, 'challengeData', same),
  pmdCount: keyed(OFTEN, 'pmdCount', (counts, now) =>
    now.map((count, floor) => counts[floor === FELLOWS ? FLOOR_COUNT : floor < FLOOR_COUNT ? floor : -1] ?? count),
  ),
  bestiaryData: keyed(SELDOM, 'bestiaryData', same),
  pmdMaker: asking(SELDOM, fetchMakerSets, nothing, ({ sets }, read) => {
    // Read when the answer is stored, so a published dungeon that came in the meantime is kept.
    const maker = read('pmdMaker');
    // Keyed by the set's number. A set the answer doesn't mention finds `undefined` here, and
    // spreading that leaves it as it was; for the others only `rooms` and `extra` are replaced.
    const fetched = new Map(sets.map(({ set, rooms, extra }) => [set, { rooms, extra }]));
    return {
      pmdMaker: { ...maker, sets: maker.sets.map((set, number) => ({ ...set, ...fetched.get(number) })) },
    };
  }),
  /** The published dungeon within `pmdMaker`. */
  pmdPublishedDung: asking(
    OFTEN,
    fetchPublished,
    nothing,
    ({ set, at, bonus, loot, challengers, completions }, read) => ({
      pmdMaker: {
        ...read('pmdMaker'),
        published:
          set > 0 ? { set, at: at * 1000, bonus, loot, challengers, completions } : defaults.pmdMaker(read).published,
      },
    }),
  ),
  dkHelp: keyed(OFTEN, 'dkHelp', same),
  connPlayers: keyed(CONNECTED, 'connPlayers', same),

  partyStatus: asking(ALWAYS, fetchParty, nothing, (answer) => ({ partyStatus: toParty(answer) })),
  followedList: keyed(SELDOM, 'followedList', same),
  followedAv: keyed(OFTEN, 'followedAv', (rows) =>
    rows.map(({ status, minutes }) => ({ status: status as PlayerStatus, minutes })),
  ),

  arenaWeeklyData: asking(OFTEN, fetchArenaWeek, nothing, (answer) => ({ arenaWeeklyData: toArenaWeek(answer) })),
  pvpRanking: asking(OFTEN, fetchArenaRank, nothing, ({ points, fights, wins, tier, tierPoints }) => ({
    pvpRanking: { points, fights, wins, tier: tier as ArenaTier, tierPoints },
  })),

  skins: collection('skins', OwnedSort.skins),
  heroes: collection('heroes', OwnedSort.heroes),
  titles: collection('titles', OwnedSort.titles),
  flaresHP: collection('flaresHP', OwnedSort.hpFlares),
  flaresProfile: collection('flaresProfile', OwnedSort.profileFlares),
  flaresRanking: collection('flaresRanking', OwnedSort.rankingFlares),

  purchaseData: keyed(OFTEN, 'purchaseData', same),
  transactionData: keyed(SELDOM, 'transactionData', same),
  eventData: keyed(OFTEN, 'eventData', ({ numbers, hoursLeft, ...event }) => ({
    ...event,
    // It ends at a full hour, and the one that has begun counts among those left. Most devices ask just after midnight,
    // and for some it isn't midnight yet.
    huntEnds: Math.floor((serverNow() + TOLERANCE) / HOUR + hoursLeft) * HOUR,
    numbers: {
      ...usualEventNumbers,
      ...Object.fromEntries(
        Object.keys(usualEventNumbers).flatMap((name, i) => (i in numbers ? [[name, numbers[i]]] : [])),
      ),
    },
  })),
  eventDailyPlayed: keyed(OFTEN, 'eventDailyPlayed', same),
  rewardedAd: asking(OFTEN, fetchAdCounters, nothing, ({ watched, limit, shards, shardsPersonalized }) => ({
    rewardedAd: { watched, limit, shards, shardsPersonalized },
  })),
  loginRewards: loginRewardsRefresh,
  newsData: newsRefresh,

  playerHouseData: asking(SELDOM, fetchHouse, nothing, ({ layout, objects }) => ({
    playerHouseData: { layout, objects },
  })),
  playerHouseVisits: keyed(OFTEN, 'playerHouseVisits', same),
  houseObj: keyed(SELDOM, 'houseObj', same),
  houseLayout: keyed(SELDOM, 'houseLayout', same),

  optionData: asking(SELDOM, fetchOptions, nothing, ({ options }) => ({
    optionData: Object.fromEntries(optionOrder.map((name, place) => [name, options[place]])) as unknown as Options,
  })),
  mapPins: keyed(SELDOM, 'mapPins', same),
  tutorialData: keyed(SELDOM, 'tutorialData', same),
} satisfies Record<string, Refresh>;

/**
 * `satisfies` keeps the exact names, so this is a union and not just `string`. It isn't a subset
 * of the stored keys by intent: `pmdPublishedDung` names a part of `pmdMaker`.
 */
export type RefreshKey = keyof typeof refreshes;
