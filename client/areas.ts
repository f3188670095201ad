/*
 * Maps areas of the village to functions that load their screens. The dynamic import runs when a
 * function is called, not when this table is loaded, so a screen's module isn't pulled in by the
 * table itself. A repeated call gets the same component, because a module that has loaded is kept.
 */
import { MapAreas } from '../rules/mapAreas.ts';
import type { AreaTable } from './village/areaScreens.ts';

/** Where the screen of each area of the village is. */
export const areas: AreaTable = {
  // The promise resolves to the component itself rather than to its module, so the name after the
  // import must match a named export there.
  [MapAreas.arena]: async () => (await import('./arena/ArenaPage.tsx')).ArenaPage,
  [MapAreas.armory]: async () => (await import('./armory/ArmoryScreen.tsx')).ArmoryScreen,
  [MapAreas.bestiary]: async () => (await import('./bestiary/BestiaryScreen.tsx')).BestiaryScreen,
  [MapAreas.canteen]: async () => (await import('./canteen/CanteenScreen.tsx')).CanteenScreen,
  [MapAreas.character]: async () => (await import('./character/CharacterMenu.tsx')).CharacterMenu,
  [MapAreas.dungeon]: async () => (await import('./dungeon/DungeonPortal.tsx')).DungeonPortal,
  [MapAreas.grandDungeon]: async () => (await import('./dungeon/GrandDungeon.tsx')).GrandDungeon,
  [MapAreas.leaderboard]: async () => (await import('./rankings/LeaderboardScreen.tsx')).LeaderboardScreen,
  [MapAreas.house]: async () => (await import('./house/HousePage.tsx')).HousePage,
  [MapAreas.mastery]: async () => (await import('./mastery/MasteryChamber.tsx')).MasteryChamber,
  [MapAreas.multi]: async () => (await import('./party/MultiplayerPortal.tsx')).MultiplayerPortal,
  [MapAreas.pmdChallenge]: async () => (await import('./maker/FloorMenuScreen.tsx')).FloorMenuScreen,
  [MapAreas.pmdMaker]: async () => (await import('./maker/PmdMakerScreen.tsx')).PmdMakerScreen,
  [MapAreas.shop]: async () => (await import('./shop/ShopPage.tsx')).ShopPage,
};
