/*
 * Plays entries into a dungeon floor against a fake server, from the tap at the portal to the
 * fight or the keeper's excuse, and checks how equipment sets are kept for each place. The clock
 * is a fake one, so tests must push it forward themselves while an entry waits for its pauses or
 * for the server. The menu's model, the navigation and the spy on the music are shared by all
 * tests, which is why they are put back around each one.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { PresetMode, savePreset } from '../../protocol/messages/armory.ts';
import { enterFloor, floorEntered, floorRefused } from '../../protocol/messages/soloFight.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { musicPlayer } from '../app/music.ts';
import { navigateTo, navigationState } from '../app/navigation.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { undelivered } from '../app/speakers.ts';
import { catalogues, monsterAt, replaceCatalogue, skillAt } from '../catalogue/tables.ts';
import { characterMenuState } from '../character/characterMenu.ts';
import { resetGameModels } from '../net/accountData.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { pendingRequests } from '../net/pendingRequests.ts';
import { setEquipmentPreset } from '../player/equipmentSets.ts';
import { dataStore } from '../store/dataStore.ts';
import { soloFightRunning } from '../store/derived.ts';
import { goToArea, toggleWorldMap } from '../village/villageMap.ts';
import { clearFloor, closeFloor, dungeonMenuModel, entering, selectFloor } from './dungeonMenu.ts';
import { enterDungeonFloor } from './enterDungeonFloor.ts';

/**
 * What the server says when a floor opens. Monster 1 is the Crab of the catalogue set up below,
 * and charges is the number left afterwards, not the number used.
 */
const opened = {
  kind: floorEntered.kind,
  rooms: 4,
  adaptive: 10,
  heroHp: 120,
  monster: 1,
  monsterLevel: 2,
  monsterHp: 40,
  charges: 4,
};

let server: FakeServer;
/**
 * The music is paused only after the last check that can still stop an entry, so this spy tells
 * whether the player really went in.
 */
const pauseMusic = vi.spyOn(musicPlayer, 'pause');

beforeEach(async () => {
  replaceCatalogue('skills', [skillAt(-1)]);
  // Two entries make 1 the only known monster, because goIntoDungeon wants a number above 0 and
  // below the length.
  replaceCatalogue('monsters', [monsterAt(-1), { ...monsterAt(-1), name: 'Crab' }]);
  server = await startFakeGame();
  await vi.runOnlyPendingTimersAsync();
  // The tests rely on this level opening floor 3 but not floor 4.
  await dataStore.update('basicData', (data) => ({ ...data, level: 30 }));
  pauseMusic.mockClear();
  navigateTo('mainMenu');
});
afterEach(() => {
  clearFloor();
  navigateTo('login');
});

const buySets = (equipmentSets: number) =>
  dataStore.update('purchaseData', (purchases) => ({ ...purchases, equipmentSets }));

/**
 * The clock has to move before the entry is awaited, or the two would wait for each other. One
 * second covers the light of 350 ms and the village's fading of 300 ms. The promise returned here
 * settles only with the entry, so tests that step in midway hold on to it without awaiting.
 */
const enter = async (floor: number, dungeon = 1) => {
  const entry = enterDungeonFloor({ dungeon, floor });
  await vi.advanceTimersByTimeAsync(1_000);
  return entry;
};

describe('a floor', () => {
  it('opens with the equipment for it, and the fight begins', async () => {
    server.answer(enterFloor, opened);
    await buySets(1);
    // The set must be kept before the floor is selected, since selectFloor looks it up for the
    // character menu.
    await setEquipmentPreset(3, 2, PresetMode.solo);
    selectFloor(3);
    expect(characterMenuState).toMatchObject({ shownSet: 2, presetPlace: 3 });

    // The dungeon comes from the entry itself; the menu's own currentDungeon is still 1.
    await enter(3, 2);
    expect(server.received(enterFloor.request)).toEqual([{ dungeon: 2, floor: 3, set: 2 }]);
    expect(navigationState.route).toBe('dung');
    expect(soloFightRunning()).toBe(true);
    expect(dataStore.read('dungFightData')).toMatchObject({
      run: { dungeon: 2, floor: 3, roomCount: 4 },
      hero: { vitals: { hp: 120 } },
      monster: { level: 2, looks: { name: 'Crab' }, vitals: { hp: 40 } },
    });
    // Only floor 3 takes over the server's count, 4. The other portals keep theirs.
    expect(dataStore.read('dungTimers').charges).toEqual([5, 5, 5, 4, 5, 5, 5, 5]);
    expect([dungeonMenuModel.selectedFloor, entering.isUp]).toEqual([-1, false]);
  });

  it.each([
    ['once the game knows its monsters', false, 'dung', 'Crab'],
    ['but not when they have left by then', true, 'mainMenu', ''],
  ])('opens for a newcomer %s', async (_when, hasLeft, route, monster) => {
    const { monsters } = catalogues;
    // Without monsters the entry can't go on, although the server has opened the floor. It neither
    // gives up nor complains, but waits under the overlay.
    replaceCatalogue('monsters', []);
    server.answer(enterFloor, opened);
    const entry = enter(0);
    await vi.advanceTimersByTimeAsync(2_000);
    expect([navigationState.route, npcMessages.shown]).toEqual(['mainMenu', undefined]);
    expect(pendingRequests.overlayWanted).toBe(true);
    if (hasLeft) resetGameModels(true);
    replaceCatalogue('monsters', [...monsters]);
    await vi.advanceTimersByTimeAsync(1_000);
    await entry;
    expect([navigationState.route, dataStore.read('dungFightData').monster.looks.name]).toEqual([route, monster]);
  });

  // Each of the last three moves changes one part of the spot noted on entering: the area, the
  // open map or the route. One difference is enough to call the entry off.
  it.each([
    ['waits there', () => {}, 'dung'],
    ['is in the house', () => goToArea(MapAreas.house), 'mainMenu'],
    ['looks at the map', () => toggleWorldMap({ open: true }), 'mainMenu'],
    ['plays a game', () => navigateTo('minigame'), 'minigame'],
  ])('after a dead line opens for whoever still waits: the player %s', async (_where, goElsewhere, route) => {
    // The spot is noted when the entry begins, so the player must stand at the portal before that.
    goToArea(MapAreas.dungeon);
    server.answer(enterFloor, opened);
    server.fallSilent();
    const entry = enter(0);
    await vi.advanceTimersByTimeAsync(6_000);
    goElsewhere();
    await vi.advanceTimersByTimeAsync(4_000);
    await entry;
    expect(server.received(enterFloor.request)).toHaveLength(1);
    expect([navigationState.route, soloFightRunning()]).toEqual([route, route === 'dung']);
  });

  it('waits for somebody who is sent to the login page on the way in', async () => {
    server.answer(enterFloor, opened);
    // The pause comes after the check that the player is still there and before the run begins,
    // which makes it the moment to slip in the login page.
    pauseMusic.mockImplementationOnce(() => navigateTo('login'));
    await enter(0);
    expect(navigationState.route).toBe('login');
    // The entry left the login page alone, but the run has begun, so the way back to the village
    // leads into the fight.
    navigateTo('mainMenu');
    expect(navigationState.route).toBe('dung');
  });

  const refused = (reason: number) => ({ kind: floorRefused.kind, reason }) as const;
  // Floors 0 and 1 know just two excuses, so reason 4 reads differently on floor 1 than on floor
  // 2, where the table of refusals applies. Monster 7 lies outside the catalogue of two even after
  // an update, and a floor that was opened is refused all the same.
  it.each([
    ['beginners hear nothing complicated', 1, refused(4), "This floor's portal is still recharging.."],
    ['the first boss still stands', 1, refused(9), 'You have to complete the previous Floors first'],
    ['cooldown', 2, refused(4), "This dungeon's portal is on cooldown"],
    ['closed before', 2, refused(9), 'You have to complete the previous Floors first'],
    ['the server knows better', 2, refused(1), "The portal seems unstable today.. let's try again in a second"],
    ['unknown monster', 0, { ...opened, monster: 7 }, "The portal seems unstable today.. let's try again in a second"],
    ['no connection', 2, null, undelivered().text],
  ])('stays closed, and players hear why: %s', async (_name, floor, answer, line) => {
    server.answer(enterFloor, () => {
      // The line drops before the null goes back, so the player hears about the connection and not
      // about the portal.
      if (!answer) server.drop();
      return answer;
    });
    await enter(floor);
    expect(npcMessages.shown?.text).toBe(line);
    expect(navigationState.route).toBe('mainMenu');
    expect(soloFightRunning()).toBe(false);
    expect(pauseMusic).not.toHaveBeenCalled();
    expect(entering.isUp).toBe(false);
  });

  it('without a charge asks nobody', async () => {
    // An empty portal is noticed in the check, before the light goes out and before anything is
    // sent.
    await dataStore.set('dungTimers', { dayStart: 0, charges: Array(8).fill(0) });
    await enter(1);
    expect(npcMessages.shown?.text).toBe('This Portal is still recharging..');
    expect(server.received(enterFloor.request)).toEqual([]);
  });

  it('can be given up again, but not be chosen below its level or on the way in', async () => {
    selectFloor(4);
    await vi.advanceTimersByTimeAsync(0);
    expect(npcMessages.shown?.text).toBe("You haven't unlocked this floor yet");
    expect(dungeonMenuModel.selectedFloor).toBe(-1);
    selectFloor(2);
    // The second tap gives the floor up and takes its place out of the character menu too.
    selectFloor(2);
    expect(dungeonMenuModel.selectedFloor).toBe(-1);
    expect(characterMenuState.presetPlace).toBe(-1);

    server.answer(enterFloor, refused(4));
    selectFloor(2);
    const entry = enterDungeonFloor({ dungeon: 1, floor: 2 });
    // The busy flag is up as soon as the entry is called, without any wait, so both the other
    // floor and closing are ignored.
    selectFloor(1);
    closeFloor();
    expect(dungeonMenuModel.selectedFloor).toBe(2);
    await vi.advanceTimersByTimeAsync(1_000);
    // The entry is played to its end, so that the flag is down again for the next test.
    await entry;
  });
});

describe('the equipment set of a place', () => {
  // The last column is what the store keeps, undefined where a place doesn't have that mode. Then
  // nothing may reach the server either. For floors the place is the index: set 3 for place 4
  // stands fifth in the row.
  it.each([
    ['a floor', 4, PresetMode.party, { floors: [0, 0, 0, 0, 3, 0, 0, 0] }],
    ['a floor for helpers', 4, PresetMode.keeperHelp, { helpFloors: [0, 0, 0, 0, 3, 0, 0, 0] }],
    ['the arena', 50, PresetMode.party, { arena: 3 }],
    ['the Grand Dungeon', 100, PresetMode.party, { grandDungeon: 3 }],
    ['the arena, where nobody fights alone', 50, PresetMode.solo, undefined],
    ['the Grand Dungeon, where nobody helps', 100, PresetMode.keeperHelp, undefined],
  ])('%s', async (_name, place, mode, kept) => {
    await buySets(2);
    await setEquipmentPreset(place, 3, mode);
    await vi.advanceTimersByTimeAsync(0);
    expect(server.received(savePreset)).toEqual(kept ? [{ mode, place, set: 3 }] : []);
    expect(dataStore.read('multiEquipPresets')).toMatchObject(kept ?? { arena: 0, grandDungeon: 0 });
  });
});
