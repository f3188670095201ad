/*
 * Ties each listed area of the village to what its arrival involves: a tutorial place, stored
 * values to refresh, a fight to resume, a visit to carry out. The table holds functions and names
 * of values, so nothing is fetched or shown when it is built. The small functions above it are
 * visits that need a condition or arguments of their own.
 */
import { PresetMode } from '../protocol/messages/armory.ts';
import { TutorialPlace } from '../rules/enumerations.ts';
import { MapAreas } from '../rules/mapAreas.ts';
import { ARENA, HOUR } from '../rules/numbers.ts';
import { HELPER_LEVEL } from '../rules/party.ts';
import { setEquipSetContext } from './character/characterMenu.ts';
import { showGrandDungeonEquipment } from './dungeon/grandDungeon.ts';
import { resumeDungeonFight } from './dungeon/resumeDungeonFight.ts';
import { masteryChamberState } from './mastery/masteryChamber.ts';
import { multiplayerMenuState } from './party/multiplayerMenu.ts';
import { equipmentPreset } from './player/equipmentSets.ts';
import { shopState } from './shop/shopState.ts';
import { dataStore } from './store/dataStore.ts';
import { currentLevel } from './store/derived.ts';
import { storeRefresh } from './store/synchronisation.ts';
import type { ArrivalTable } from './village/arrivals.ts';
import { noteShopVisit, remindOfAffinityPoints } from './village/reminders.ts';

/** Titles are won everywhere in the game. */
const refreshTitles = async (): Promise<void> => {
  // Within an HOUR of the last successful refresh the stored titles are kept, however often the
  // player comes back.
  if (Date.now() - dataStore.read('lastUpdated').titles < HOUR) return;
  // The time is noted only after a refresh that succeeded, so a failed one is tried again at the
  // next visit.
  if (await storeRefresh('titles', { show: false })) await dataStore.set('lastUpdated', { titles: Date.now() });
};

/**
 * Below HELPER_LEVEL this gives false and asks the server for nothing.
 */
const refreshKeeperHelp = (): unknown => currentLevel() >= HELPER_LEVEL && storeRefresh('dkHelp', { show: false });

/**
 * Puts the arena's own preset in party mode into the equipment context, so the same place and mode
 * must be given to both calls.
 */
const showArenaEquipment = (): void =>
  setEquipSetContext(equipmentPreset(ARENA, PresetMode.party), ARENA, PresetMode.party);

/** What happens when the player comes to an area of the village. */
export const arrivals: ArrivalTable = {
  [MapAreas.character]: { place: TutorialPlace.character, visit: refreshTitles },
  [MapAreas.dungeon]: { place: TutorialPlace.dungeon, resume: resumeDungeonFight },
  [MapAreas.armory]: { place: TutorialPlace.armory },
  [MapAreas.house]: { place: TutorialPlace.house, refresh: ['playerHouseVisits'] },
  [MapAreas.mastery]: {
    place: TutorialPlace.mastery,
    // A function, because the chamber's screen changes while the table stays: each call reads the
    // current one.
    screen: () => masteryChamberState.screen,
    // Whoever stands in the Affinity Chamber knows the way.
    visit: () => masteryChamberState.affinityShown || remindOfAffinityPoints(),
  },
  [MapAreas.canteen]: { place: TutorialPlace.canteen },
  [MapAreas.bestiary]: { place: TutorialPlace.bestiary },
  [MapAreas.pmdMaker]: { place: TutorialPlace.pmdMaker, refresh: ['pmdPublishedDung'] },
  [MapAreas.pmdChallenge]: { place: TutorialPlace.pmdChallenge, refresh: ['pmdCount'], resume: resumeDungeonFight },
  [MapAreas.leaderboard]: { place: TutorialPlace.leaderboard },
  [MapAreas.shop]: {
    place: TutorialPlace.shop,
    // Read at each call, as the shop moves between its screens.
    screen: () => shopState.screen,
    refresh: ['purchaseData', 'eventData'],
    visit: noteShopVisit,
  },
  [MapAreas.arena]: {
    place: TutorialPlace.arena,
    refresh: ['arenaWeeklyData', 'pvpRanking'],
    visit: showArenaEquipment,
  },
  [MapAreas.grandDungeon]: {
    place: TutorialPlace.grandDungeon,
    refresh: ['gdData', 'connPlayers'],
    resume: resumeDungeonFight,
    visit: showGrandDungeonEquipment,
  },
  [MapAreas.multi]: {
    place: TutorialPlace.multi,
    // The open tab plays the part of the screen here.
    screen: () => multiplayerMenuState.tab,
    refresh: ['connPlayers'],
    visit: refreshKeeperHelp,
  },
};
