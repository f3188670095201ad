/*
 * Runs the village map, its bar and its pins against a fake server, and checks both the state of
 * the map and the places that are announced on the way. Each test begins logged in, with the world
 * map open over the dungeon, mastery pinned on the left and armory on the right. The map's state
 * belongs to a module and would outlast a test, so the setup has to bring store and models back
 * first.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DeedStatus } from '../../protocol/exchange.ts';
import { PresetMode } from '../../protocol/messages/armory.ts';
import { setMapPin } from '../../protocol/messages/village.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { GRAND_DUNGEON, type MapArea } from '../../rules/numbers.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { spotEntered } from '../app/places.ts';
import { arrivals } from '../arrivals.ts';
import { characterMenuState } from '../character/characterMenu.ts';
import { toggleParty } from '../dungeon/grandDungeon.ts';
import { gameModelsReset } from '../net/accountData.ts';
import { type FakeServer, startFakeServer } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { whenOpen } from './areaLevels.ts';
import { provideArrivals } from './arrivals.ts';
import { chooseMapPin, pinChoices } from './mapPins.ts';
import { goToArea, selectAreaTab, toggleWorldMap, travelToArea, villageMapState } from './villageMap.ts';

const { arena, armory, canteen, character, dungeon, grandDungeon, house, leaderboard, mastery, shop } = MapAreas;
const WORLD_MAP = 16;

let server: FakeServer;
const places: number[] = [];
let stopListening = () => {};

// Without a table `arriveAt` returns at once, and `places` would stay empty in all tests.
provideArrivals(arrivals);

beforeEach(async () => {
  server = startFakeServer();
  await dataStore.clearAll();
  await server.logIn();
  gameModelsReset.announce({ accountChanged: true });
  stopListening = spotEntered.listen(({ place }) => places.push(place));
  // The list is shared by the tests, so it is emptied in place; the listener keeps pushing into
  // the same array.
  places.length = 0;
});
afterEach(() => {
  stopListening();
  server.stop();
});

/**
 * Changes the level in the client's store alone and keeps the other basic data.
 */
const setLevel = (level: number) => dataStore.update('basicData', (data) => ({ ...data, level }));

describe('in the village', () => {
  it('players choose a home area on the map and reach its neighbours from there', () => {
    expect(villageMapState).toMatchObject({ worldMapOpen: true, homeArea: dungeon, shownArea: dungeon });
    expect(goToArea(armory)).toBe(true);
    expect(villageMapState).toMatchObject({ worldMapOpen: false, homeArea: armory, shownArea: armory, tab: 'home' });
    selectAreaTab('left');
    expect(villageMapState).toMatchObject({ homeArea: armory, shownArea: house, tab: 'left' });
    selectAreaTab('character');
    expect(villageMapState).toMatchObject({ homeArea: armory, shownArea: character, tab: 'character' });
    // These are numbers of places, not of areas: armory, then house as its left pin, then
    // character.
    expect(places).toEqual([4, 18, 2]);
  });

  it('every area is a place that tutorials know, and so is the map', () => {
    for (let area = 1; area <= 14; area++) goToArea(area);
    toggleWorldMap({ open: true });
    toggleWorldMap();
    // The map is closed already, so this call announces nothing. The call before it closed the map
    // and entered area 14 again, hence the second 13 at the end of the list.
    toggleWorldMap({ open: false });
    expect(places).toEqual([2, 1, 4, 18, 3, 6, 7, 8, 9, 12, 11, 14, 15, 13, WORLD_MAP, 13]);
  });

  it('an area behind the map is entered once, when the map closes', () => {
    // While the map is open, a tab only changes `shownArea`; the arrival waits until the map
    // closes.
    selectAreaTab('character');
    expect(places).toEqual([]);
    toggleWorldMap({ open: false });
    expect(places).toEqual([2]);
  });

  it.each<[string, MapArea, object]>([
    ['a pinned one keeps the bar', mastery, { homeArea: dungeon, tab: 'left', shownArea: mastery }],
    ['another one becomes the home area', shop, { homeArea: shop, tab: 'home', shownArea: shop }],
  ])('who is sent to an area gets there: %s', (_name, area, whereabouts) => {
    // Mastery is the dungeon's left pin, so `travelToArea` selects that tab and closes the map.
    // The shop is no pin and goes through `goToArea`, which replaces the home area.
    expect(travelToArea(area)).toBe(true);
    expect(villageMapState).toMatchObject({ ...whereabouts, worldMapOpen: false });
  });

  it('who comes back to the Grand Dungeon for a party sees what is worn in one', () => {
    goToArea(grandDungeon);
    expect(characterMenuState).toMatchObject({ presetPlace: GRAND_DUNGEON, presetMode: PresetMode.solo });
    toggleParty();
    // The detour matters: party mode has to be there after leaving the Grand Dungeon and coming
    // back.
    goToArea(arena);
    goToArea(grandDungeon);
    expect(characterMenuState).toMatchObject({ presetPlace: GRAND_DUNGEON, presetMode: PresetMode.party });
  });

  // The areas run from 1 to 14. 0 is turned down by its own condition, 15 because the table has no
  // such row; both return before the state changes, so the map stays open.
  it.each([0, 15])('there is no area %i', (area) => {
    expect(travelToArea(area)).toBe(false);
    expect(villageMapState.worldMapOpen).toBe(true);
  });

  it('the Chief keeps players out of areas above their level', async () => {
    const enter = vi.fn();
    await setLevel(9);
    whenOpen(canteen, enter);
    // The message may come later than the call, so the test waits for it before it checks that
    // nobody entered.
    await vi.waitFor(() =>
      expect(npcMessages.shown).toMatchObject({ text: 'Reach level 10 to access this Area', speaker: 1 }),
    );
    expect(enter).not.toHaveBeenCalled();
    await setLevel(10);
    whenOpen(canteen, enter);
    // Exactly one call in all: the attempt at level 9 wasn't kept and made up for at level 10.
    expect(enter).toHaveBeenCalledOnce();
  });
});

describe('pins', () => {
  const slot = { area: dungeon, side: 'left' } as const;

  it('offer what is open and stands nowhere else in the bar', async () => {
    await setLevel(5);
    // Armory, number 3, is missing because it is the right pin, the dungeon because it is the home
    // area, and the canteen because it opens at level 10.
    expect(pinChoices(slot)).toEqual([4, 5, 7, 10, 11, 14]);
  });

  it('change when the server agrees', async () => {
    goToArea(dungeon);
    server.answer(setMapPin, { status: DeedStatus.refused });
    await chooseMapPin({ ...slot, pin: leaderboard });
    // A refusal leaves the stored pins as they were.
    expect(dataStore.read('mapPins')[dungeon]).toEqual({ left: mastery, right: armory });
    server.answer(setMapPin, { status: DeedStatus.done });
    await chooseMapPin({ ...slot, pin: leaderboard });
    // The pin stands there by now, so `check` settles this one without the server. That is why
    // only two requests are expected after three choices.
    await chooseMapPin({ ...slot, pin: leaderboard });
    expect(server.received(setMapPin.request)).toEqual(Array(2).fill({ area: dungeon, side: 0, pin: leaderboard }));
    expect(dataStore.read('mapPins')[dungeon]).toEqual({ left: leaderboard, right: armory });
    // `goToArea` had left the tab at home, so this shows that a successful choice also leads to
    // the new pin.
    expect(villageMapState).toMatchObject({ tab: 'left', shownArea: leaderboard });
  });
});
