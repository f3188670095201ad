/*
 * Tests the floor menu and the challenge against a fake server, with fake time that the tests push
 * on themselves. Before each test, small catalogues, a new character's values and a closed menu
 * are put in place. The menu's state lives in its module and outlasts a test, so whatever
 * `closePmdFloor` doesn't reset has to be put back by the test that changed it.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { SkillRecord } from '../../protocol/catalogues/records.ts';
import {
  ChallengeStatus,
  DungeonOrder,
  enterChallenge,
  listDungeons,
  listFellowDungeons,
  PickStatus,
  saveHardcorePick,
} from '../../protocol/messages/maker.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { FELLOWS } from '../../rules/numbers.ts';
import { navigateTo, navigationState } from '../app/navigation.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { undelivered } from '../app/speakers.ts';
import { equipmentAt, monsterAt, replaceCatalogue, skillAt } from '../catalogue/tables.ts';
import { characterMenuState } from '../character/characterMenu.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { challengeDungeon } from './enterChallenge.ts';
import {
  closeHardcorePanel,
  closePmdFloor,
  floorMenuState,
  openHardcorePanel,
  openPmdFloor,
  selectPmdEntry,
  setPmdListOrder,
  setPmdMonsterFilter,
  toggleHardcoreSkill,
} from './floorMenu.ts';

const ROGUE = 4;
const dungeon = (maker: number) => ({ maker, set: 1, bonus: 200, monsters: [1] });

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  await vi.advanceTimersByTimeAsync(100);
  // Index 1 is the monster in every listed dungeon. Its level of 5 is what the fight is later
  // expected to show.
  replaceCatalogue('monsters', [monsterAt(-1), { ...monsterAt(-1), name: 'Crab', level: 5 }]);
  // Places count: 0 is the blank record, 1 has no mastery, and 2 and 3 belong to `ROGUE` and need
  // 1 and 15 points.
  replaceCatalogue('skills', [
    skillAt(-1),
    ...[0, 1, 15].map(
      (points) => ({ ...skillAt(-1), masteryEntry: points && ROGUE, unlockPoints: points }) as SkillRecord,
    ),
  ]);
  // Item 1 is of floor 4, one above the floor 3 that the challenges are for.
  replaceCatalogue('equipment', [equipmentAt(-1), { ...equipmentAt(-1), floor: 4 }]);
  // 20 points are enough for both skills of `ROGUE`, which need 1 and 15.
  await dataStore.set('masteryData', newCharacterValues.masteryData().with(ROGUE, 20));
  await dataStore.set('hardcoreSkills', newCharacterValues.hardcoreSkills());
  await dataStore.set('dungEquipSet', newCharacterValues.dungEquipSet());
  await dataStore.set('challengeData', newCharacterValues.challengeData());
  server.answer(listDungeons, { dungeons: [dungeon(300), dungeon(301)] });
  // Ends what the test before left open: the floor, the selection and the monster filter. The
  // order stays.
  closePmdFloor();
  navigateTo('mainMenu');
});

const saysSo = (text: string) => vi.waitUntil(() => npcMessages.shown?.text === text);
const asked = () => server.received(listDungeons.request);

describe('a floor', () => {
  it('shows its dungeons in the order and with the monster that the player wants', async () => {
    // Floor index 2 is floor 3 to players, which is why the entries are expected with a
    // `floorNumber` of 3 though the server didn't send one.
    await openPmdFloor(2, true, 3);
    expect(floorMenuState.dungeons).toMatchObject([{ maker: 300, floorNumber: 3 }, { maker: 301 }]);
    setPmdListOrder(DungeonOrder.new);
    setPmdMonsterFilter(1);
    // The same monster again takes the filter off. The wish then equals the one two steps before,
    // yet it is asked for anew, because only the latest list is remembered.
    setPmdMonsterFilter(1);
    await vi.advanceTimersByTimeAsync(100);
    expect(asked()).toEqual([
      { floor: 2, order: 0, monster: 0 },
      { floor: 2, order: 2, monster: 0 },
      { floor: 2, order: 2, monster: 1 },
      { floor: 2, order: 2, monster: 0 },
    ]);
    selectPmdEntry(301);
    // Selecting an entry also points the equipment menu at its floor; giving it up sets that back
    // to -1.
    expect([characterMenuState.presetPlace, floorMenuState.selected?.maker]).toEqual([2, 301]);
    selectPmdEntry(301);
    expect([characterMenuState.presetPlace, floorMenuState.selected]).toEqual([-1, undefined]);
    // The order survives closing the floor, and the next tests count on the one that the menu
    // starts with.
    setPmdListOrder(DungeonOrder.hard);
  });

  it('whose list doesn’t come says only so, and can be asked for again', async () => {
    await openPmdFloor(1, true, 3);
    // The connection drops while the request is under way, so no list arrives.
    server.answer(listDungeons, () => {
      server.drop();
      return null;
    });
    setPmdListOrder(DungeonOrder.easy);
    await saysSo(undelivered().text);
    // The old dungeons are cleared when a new list is asked for, so a failure leaves an empty list
    // rather than one in the wrong order.
    expect(floorMenuState.dungeons).toEqual([]);
    server.answer(listDungeons, { dungeons: [dungeon(300)] });
    await vi.advanceTimersByTimeAsync(5_000);
    // The same order as before. It reaches the server only because the failed attempt forgot its
    // list; otherwise it would count as already shown.
    setPmdListOrder(DungeonOrder.easy);
    await vi.waitUntil(() => floorMenuState.dungeons.length === 1);
    setPmdListOrder(DungeonOrder.hard);
  });

  it.each([
    ['that is locked', 5, false, 3, "You haven't unlocked this floor yet"],
    ['without dungeons', 5, true, 0, 'There are no Player-Made Dungeons available of this floor'],
    ['of fellows without any', FELLOWS, true, 2, 'There are no Player-Made Dungeons available from your fellows'],
  ])('%s stays closed', async (_, floor, unlocked, left, text) => {
    // Everything is challenged here, so a `left` of 0 is confirmed by the fresh count and no list
    // is fetched. The case of fellows passes 2 instead, skips the count and fails on the empty
    // list.
    server.answerKey('pmdCount', Array(9).fill({ total: 2, challenged: 2 }));
    server.answer(listFellowDungeons, { dungeons: [] });
    await openPmdFloor(floor, unlocked, left);
    await saysSo(text);
    expect(floorMenuState.selectedFloor).toBe(-1);
  });
});

it('Hardcore picks outlast a message that gets lost', async () => {
  await openPmdFloor(0, true, 3);
  openHardcorePanel();
  toggleHardcoreSkill(3);
  // Only skill 3 was toggled, but skill 2 of the same mastery is expected to come with it.
  expect(floorMenuState.picks).toEqual([3, 2]);
  // `savePicks` closes the panel only on `saved`, so after this answer it stays open with the
  // picks and they can be sent again.
  server.answer(saveHardcorePick, { status: PickStatus.refused });
  await closeHardcorePanel();
  expect(floorMenuState).toMatchObject({ hardcoreOpen: true, picks: [3, 2] });
  server.answer(saveHardcorePick, { status: PickStatus.saved });
  await closeHardcorePanel();
  // Both attempts carry the same picks, which shows that the refusal changed nothing in them.
  expect(server.received(saveHardcorePick.request)).toEqual(Array(2).fill({ floor: 0, skills: [3, 2] }));
  expect(dataStore.read('hardcoreSkills')[0]).toEqual([3, 2]);
  expect(floorMenuState.hardcoreOpen).toBe(false);
});

it('among the dungeons of fellows, Hardcore picks are those of the first floor until one is chosen', async () => {
  server.answer(listFellowDungeons, { dungeons: [{ ...dungeon(300), floorNumber: 3 }] });
  await openPmdFloor(FELLOWS, true, 1);
  // Without a selection the floor number falls back to 1, which is index 0.
  expect(floorMenuState.challengeFloor).toBe(0);
  openHardcorePanel();
  expect(floorMenuState.hardcoreOpen).toBe(true);
  // Nothing was toggled, so the panel closes without a request, and no answer has to be prepared
  // for one.
  await closeHardcorePanel();
  selectPmdEntry(300);
  // The chosen dungeon is of floor 3, so the index becomes 2.
  expect(floorMenuState.challengeFloor).toBe(2);
});

describe('a challenge', () => {
  const enter = async () => {
    await openPmdFloor(2, true, 3);
    selectPmdEntry(300);
    // Not awaited at once: time stands still until the next line moves it, and a challenge that
    // waits for a timer would never end.
    const entry = challengeDungeon(floorMenuState.selected!);
    await vi.advanceTimersByTimeAsync(1_000);
    return entry;
  };
  // Index 2 is the floor that `enter` opens. Without a pick there, `check` stops before the server
  // is asked.
  const pick = () => dataStore.update('hardcoreSkills', (picks) => picks.with(2, [2]));

  const opened = { rooms: 5, adaptive: 0, heroHp: 300, monster: 1, monsterHp: 90 };

  it('begins with the maker’s first monster at its own level', async () => {
    await pick();
    server.answer(enterChallenge, { status: ChallengeStatus.open, opened });
    await enter();
    expect(server.received(enterChallenge.request)).toEqual([{ maker: 300, makerSet: 1, set: 0 }]);
    const { run, monster } = dataStore.read('dungFightData');
    expect([run.makerId, run.floor, monster.level]).toEqual([300, 2, 5]);
    expect([navigationState.route, floorMenuState.selectedFloor]).toEqual(['dung', -1]);
  });

  it('doesn’t begin when the player gives it up on the way in', async () => {
    await pick();
    server.answer(enterChallenge, () => {
      // Runs while the challenge is waiting for its answer. The selected maker is then 0 instead
      // of 300, so the opened dungeon is ignored and the floor stays open.
      selectPmdEntry(0);
      return { status: ChallengeStatus.open, opened };
    });
    await enter();
    expect(server.received(enterChallenge.request)).toHaveLength(1);
    expect([navigationState.route, floorMenuState.selectedFloor]).toEqual(['mainMenu', 2]);
  });

  // None of these cases picks a skill, yet the pass and the equipment are named first, because
  // `check` looks at them before the skills.
  it.each([
    ['skills', async () => {}, 'Check the skull up there to select your skills first!'],
    [
      'a pass',
      () => dataStore.update('challengeData', (passes) => passes.with(2, 0)),
      "You don't have a pass for this floor. Complete it in a normal dungeon to get one!",
    ],
    [
      'equipment of the floor',
      () => dataStore.update('dungEquipSet', (sets) => sets.with(0, sets[0]!.with(0, { item: 1, level: 0 }))),
      "You can only equip things up to the dungeon's floor level",
    ],
  ])('needs %s', async (_, prepare, text) => {
    await prepare();
    await enter();
    await saysSo(text);
    // Each of these reasons is found on the client, before anything is sent.
    expect(server.received(enterChallenge.request)).toEqual([]);
  });

  it('of a dungeon that has closed brings the list anew', async () => {
    await pick();
    server.answer(enterChallenge, { status: ChallengeStatus.gone });
    await enter();
    await saysSo('This dungeon is no longer available');
    // The second request has the same floor, order and filter as the first, so it shows that the
    // list was fetched in spite of being the one already shown.
    await vi.waitUntil(() => asked().length === 2);
    expect(floorMenuState.selected).toBeUndefined();
  });
});
