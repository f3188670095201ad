/*
 * Plays makers and challengers against a test server, with requests going through test players and
 * the clock moved by hand. Most tests start from one published dungeon, then compare the maker's
 * counts, loot and bonus with what the challenger did. Where a state would take long to reach by
 * playing, it is written straight into the character, so such lines must come before the request
 * that reads them.
 */
import { describe, expect, it } from 'vitest';
import { catalogues } from '../../content/catalogues.ts';
import { fromBytes } from '../../protocol/blocks.ts';
import { exchange } from '../../protocol/exchange.ts';
import {
  ChallengeStatus,
  CollectStatus,
  collectDungeon,
  DungeonOrder,
  enterChallenge,
  listDungeons,
  listFellowDungeons,
  PickStatus,
  PublishStatus,
  publishSet,
  SaveSetStatus,
  saveHardcorePick,
  saveMakerSet,
} from '../../protocol/messages/maker.ts';
import { fetchKey, fetchPublished, keyedValues } from '../../protocol/messages/refresh.ts';
import {
  leaveRun,
  RunStage,
  setTrap,
  TrapStatus,
  TurnRefusal,
  turnPlayed,
  turnRefused,
  useSkillRequest,
} from '../../protocol/messages/soloFight.ts';
import { newFighterState } from '../../rules/fight/applyTurn.ts';
import { HOUR } from '../../rules/numbers.ts';
import { learnOf } from '../../rules/runs.ts';
import { openAccount } from '../accounts/signUp.ts';
import { rewards } from '../fight/balanceTable.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';
import { dungeonOf } from './dungeons.ts';
import { standingOf } from './standing.ts';

/** Three of the first floor, and its crocodile. */
const rooms = [2, 33, 1, 4, 0, 0, 0, 0, 0, 0];
const all = { order: DungeonOrder.hard, monster: 0 };
/** What the crocodile has in its pockets, and each defeat pays. */
const fee = rewards.floorCoins[1]! * rewards.coins.boss;
/**
 * What an attempt pays on entry is a tenth of what a defeat pays, in whole coins.
 */
const entry = Math.round(fee / 10);

const signUp = async (server: TestServer, name: string): Promise<TestPlayer> => {
  const player = await TestPlayer.signUp(server, name);
  // The level must satisfy the checks on entering, which would otherwise answer notYet before the
  // reason that a test is after.
  control(server.game, { give: { player: player.character.player, level: 20, points: { 4: 20 } } });
  return player;
};

/** Ana has a dungeon out, and Bea is about to find it. */
const publishOne = async (): Promise<{ server: TestServer; ana: TestPlayer; bea: TestPlayer }> => {
  const server = await startTestServer();
  const [ana, bea] = [await signUp(server, 'Ana'), await signUp(server, 'Bea')];
  // The remaining six rooms are 0 and stand for no monster, so only the first four have to be
  // learnt before the set is saved.
  for (const monster of rooms.slice(0, 4)) {
    Object.assign(ana.character, learnOf(ana.character, monster, { captured: true }));
  }
  expect(await ana.ask(saveMakerSet, { set: 1, rooms, extra: 1 })).toMatchObject({ status: SaveSetStatus.saved });
  expect(await ana.ask(publishSet, { place: 0 })).toMatchObject({ status: PublishStatus.published });
  return { server, ana, bea };
};

const useSkill = exchange(useSkillRequest, [
  turnPlayed({ challenge: true, grandDungeon: false, keeperNow: false, isKeeper: () => false }),
  turnRefused,
] as const);

const enter = (player: TestPlayer, maker: TestPlayer, set = 0) =>
  player.ask(enterChallenge, { maker: maker.character.player, makerSet: 1, set });

/**
 * The number of turns is read from the run at each call, so strikes can follow one another. There
 * must be a run, or this throws.
 */
const strike = (player: TestPlayer, skill = 1) =>
  player.ask(useSkill, { runTurns: player.character.soloRun!.run.turns, skill, counter: false });

/** Monsters have a few more or less in their pockets. */
const expectCoins = (coins: number, usual: number): void =>
  expect(Math.abs(coins - usual)).toBeLessThanOrEqual(0.2 * usual + 1);

const countsOf = async (player: TestPlayer) => {
  const { key, block } = keyedValues.pmdCount;
  return fromBytes(block, (await player.ask(fetchKey, { key })).value);
};

/**
 * Comparisons below read this order: challengers, completions, loot, bonus.
 */
const published = async (maker: TestPlayer) => {
  const { challengers, completions, loot, bonus } = await maker.ask(fetchPublished, {});
  return [challengers, completions, loot, bonus];
};

it('brings the maker what villagers have left there, once, and not before six hours', async () => {
  const { server, ana } = await publishOne();
  expect(await ana.ask(publishSet, { place: 0 })).toMatchObject({ status: PublishStatus.onlyOne });
  expect(await ana.ask(saveMakerSet, { set: 1, rooms, extra: 1 })).toMatchObject({ status: SaveSetStatus.published });
  expect(await ana.ask(collectDungeon, {})).toMatchObject({ status: CollectStatus.tooEarly });

  control(server.game, { moveClock: { hours: 6 } });
  const { loot, challengers, completions, bonus } = await ana.ask(fetchPublished, {});
  expect(challengers).toBeGreaterThan(3);
  expect(challengers).toBeLessThan(18);
  const defeats = challengers - completions;
  // The bonus starts at 200, gains 10 with a defeat and loses 10 with a completion. Six
  // challengers of whom two get through make four defeats, so a bonus of 220 and a loot of four
  // defeat fees and six entries.
  expect([bonus, loot]).toEqual([200 + 10 * (defeats - completions), fee * defeats + entry * challengers]);
  // Read before collecting, so that the sum below shows the loot was paid once although it was
  // asked for twice.
  const { coins } = ana.character.basicData;
  expect(await ana.ask(collectDungeon, {})).toMatchObject({ status: CollectStatus.collected, coins: loot });
  expect(await ana.ask(collectDungeon, {})).toMatchObject({ status: CollectStatus.noDungeon });
  expect(ana.character.basicData.coins).toBe(coins + loot);
  expect(await ana.ask(fetchPublished, {})).toMatchObject({ set: 0, loot: 0 });
});

it('turns out in another way each time, though the maker and the second are the same', async () => {
  const { server, ana } = await publishOne();
  const fates = new Set<string>();
  for (let time = 0; time < 5; time++) {
    const { at } = ana.character.pmdMaker.published;
    // Without a dungeon out, publishing is allowed again. The old time is put back afterwards, so
    // that neither maker nor time can explain a difference.
    ana.character.pmdMaker.published.set = 0;
    await ana.ask(publishSet, { place: 0 });
    ana.character.pmdMaker.published.at = at;
    const dungeon = dungeonOf(ana.character, at)!;
    // The set keeps equal results once, so a size above 1 means that at least two of the five
    // publications fared differently.
    fates.add(JSON.stringify(standingOf(dungeon, server.game.clock.now() + 48 * HOUR).loot));
  }
  expect(fates.size).toBeGreaterThan(1);
});

it('pays no more for a defeat once nobody finds it any longer', async () => {
  const { server, ana, bea } = await publishOne();
  await enter(bea, ana);
  // One turn makes this an attempt that counts. Her run then stays open while the dungeon goes out
  // of the lists.
  await strike(bea);
  control(server.game, { moveClock: { hours: 3 * 24 } });
  const [, , loot] = await published(ana);
  control(server.game, { moveClock: { hours: 365 * 24 } });
  await bea.tell(leaveRun, {});
  // The loot was read after three days. Only Bea's defeat is added to it, at two and a half times
  // the usual fee, and the year in between adds nothing.
  expect((await published(ana))[2]).toBe(loot! + 2.5 * fee);
});

describe('a challenge', () => {
  it('leads through the maker’s rooms with the picked skills alone, and is paid with its first turn', async () => {
    const { server, ana, bea } = await publishOne();
    const { character } = bea;
    expect(await bea.ask(saveHardcorePick, { floor: 0, skills: [2] })).toMatchObject({ status: PickStatus.saved });
    character.completedFloors = 0;
    // The first floor has a number of its own, so a pass taken from a wrong floor would show.
    character.challengeData = [3, 5, 5, 5, 5, 5, 5, 5];
    // Copies, because a change made in place would otherwise alter the values to compare with as
    // well.
    const before = { charges: [...character.portals.floors], scores: structuredClone(character.weekScores) };

    const { opened } = await enter(bea, ana);
    expect(opened).toMatchObject({ rooms: 4, monster: 2 });
    // Skill 6 is learnt, but not picked.
    expect([await strike(bea, 6), await bea.ask(setTrap, {})]).toMatchObject([
      { code: TurnRefusal.skillSpent },
      { status: TrapStatus.refused },
    ]);
    // Neither entering nor a refused skill is a first turn: the three passes are still there and
    // the maker has nobody counted.
    expect([character.challengeData[0], await published(ana)]).toEqual([3, [0, 0, 0, 200]]);

    const met = [opened!.monster];
    for (;;) {
      // The hero is renewed before each strike, so that the run ends by completion and not by
      // defeat.
      character.soloRun!.run.heroState = newFighterState(9_000);
      const played = await strike(bea, 2);
      if (played.kind !== 35) throw new Error(`Refused with code ${played.code}`);
      const isCompleted = played.progress.stage === RunStage.completed;
      // The pass goes with the first turn, from 3 to 2, and later turns take no more. Completion
      // adds no loot, so that stays at one entry, while the bonus falls from 200 to 190.
      expect([character.challengeData[0], await published(ana)]).toEqual([
        2,
        isCompleted ? [1, 1, entry, 190] : [1, 0, entry, 200],
      ]);
      // A bonus of 200 doubles what an ordinary monster brings. Turns without rewards have nothing
      // to compare.
      if (played.rewards) expectCoins(played.rewards.coins, isCompleted ? 4 * fee : 2 * rewards.floorCoins[1]!);
      if (played.nextMonster) {
        met.push(played.nextMonster.monster);
        expect(played.nextMonster.level).toBe(catalogues.monsters[played.nextMonster.monster]!.level);
      }
      if (!isCompleted) continue;
      expect(played.newRecord).toBe(false);
      break;
    }
    // The first monster came with the entry and the others with the turns, so this checks both the
    // order and that no room follows the boss.
    expect(met).toEqual(rooms.slice(0, 4));
    expect(character).toMatchObject({ completedFloors: 0, challengeData: [2, 5, 5, 5, 5, 5, 5, 5] });
    expect([character.portals.floors, character.weekScores]).toEqual([before.charges, before.scores]);
    expect(await enter(bea, ana)).toMatchObject({ status: ChallengeStatus.challenged });
    control(server.game, { moveClock: { hours: 1 } });
    expect((await countsOf(bea))[0]!.challenged).toBe(1);
  });

  it('that is lost or left pays the maker, until the dungeon is collected', async () => {
    const { server, ana, bea } = await publishOne();
    await enter(bea, ana);
    // Left before any turn, the run leaves no trace with the maker, and Bea can enter again.
    await bea.tell(leaveRun, {});
    expect(await published(ana)).toEqual([0, 0, 0, 200]);
    await enter(bea, ana);
    await strike(bea);
    await bea.tell(leaveRun, {});
    // After one turn, leaving is a defeat. The maker gets the entry and the fee, and the bonus
    // rises by 10.
    expect(await published(ana)).toEqual([1, 0, entry + fee, 210]);

    const cia = await signUp(server, 'Cia');
    await enter(cia, ana);
    control(server.game, { force: { defeat: true } });
    await strike(cia);
    expect(await published(ana)).toEqual([2, 0, 2 * (entry + fee), 220]);

    const dora = await signUp(server, 'Dora');
    await enter(dora, ana);
    await strike(dora);
    // Six hours must pass before Ana may collect. Dora's run began under the old publication, so
    // her leaving afterwards finds another time and changes nothing in the new one.
    control(server.game, { moveClock: { hours: 6 } });
    await ana.ask(collectDungeon, {});
    await ana.ask(publishSet, { place: 0 });
    await dora.tell(leaveRun, {});
    expect(await published(ana)).toEqual([0, 0, 0, 200]);
  });

  // Forty outcomes would move the bonus from 200 to -200 or to 600, but it is told as 0 or 300.
  // Even at 0 the monsters still bring their normal coins.
  it.each([
    ['completions', 0, 1],
    ['defeats', 300, 3],
  ] as const)('after many %s tells a bonus of %d %%, and brings %d times the coins', async (outcome, bonus, factor) => {
    const { ana, bea } = await publishOne();
    // Set before Bea enters, because her run keeps the bonus that it was opened with.
    ana.character.pmdMaker.published[outcome] = 40;
    expect((await published(ana))[3]).toBe(bonus);
    await enter(bea, ana);
    for (;;) {
      bea.character.soloRun!.run.heroState = newFighterState(9_000);
      const played = await strike(bea);
      if (played.kind !== 35) throw new Error(`Refused with code ${played.code}`);
      if (!played.rewards) continue;
      expectCoins(played.rewards.coins, factor * rewards.floorCoins[1]!);
      break;
    }
  });

  it('of a fellow costs no pass', async () => {
    const { ana, bea } = await publishOne();
    bea.character.followedList = [ana.character.player];
    // No floor has a pass left, so only following Ana can let Bea in.
    bea.character.challengeData = Array(8).fill(0);
    expect(await bea.ask(listFellowDungeons, all)).toMatchObject({
      dungeons: [{ maker: ana.character.player, set: 1, bonus: 200, monsters: rooms.slice(0, 4), floorNumber: 1 }],
    });
    expect((await countsOf(bea))[8]).toEqual({ total: 1, challenged: 0 });
    expect(await enter(bea, ana)).toMatchObject({ status: ChallengeStatus.open });
    await strike(bea);
    // Once tried, the dungeon stays in the total and also counts as challenged, though the list
    // below no longer shows it.
    expect((await countsOf(bea))[8]).toEqual({ total: 1, challenged: 1 });
    expect((await bea.ask(listFellowDungeons, all)).dungeons).toEqual([]);
  });

  // Each row spoils one condition of a dungeon that could otherwise be entered, so the status
  // names that condition alone.
  it.each([
    ['without a pass', ChallengeStatus.noPass, ({ bea }) => (bea.character.challengeData[0] = 0)],
    [
      'with equipment of a higher floor',
      ChallengeStatus.equipmentTooHigh,
      ({ bea }) => {
        // One item of floor 2 in the set that Bea enters with is enough, since the dungeon is on
        // floor 1.
        const item = catalogues.equipment.findIndex(({ floor }) => floor === 2);
        bea.character.dungEquipSet[0]![0] = { item, level: 0 };
      },
    ],
    ['after three days', ChallengeStatus.gone, ({ server }) => control(server.game, { moveClock: { days: 3 } })],
    ['of what nobody has published', ChallengeStatus.gone, ({ ana }) => (ana.character.pmdMaker.published.set = 0)],
  ] as [string, ChallengeStatus, (world: Awaited<ReturnType<typeof publishOne>>) => void][])(
    '%s is refused',
    async (_, status, change) => {
      const world = await publishOne();
      change(world);
      expect(await enter(world.bea, world.ana)).toMatchObject({ status });
      // A refusal must not leave a run behind.
      expect(world.bea.character.soloRun).toBeNull();
    },
  );
});

describe('the lists', () => {
  it('always have something on every floor, and new things each day', async () => {
    const { server, ana, bea } = await publishOne();
    const { player } = ana.character;
    let before = new Set<string>();
    for (let day = 0; day < 9; day++) {
      const today = new Set<string>();
      for (let floor = 0; floor < 8; floor++) {
        const { dungeons } = await bea.ask(listDungeons, { floor, ...all });
        // Ana's dungeon is left out, so the numbers below have to be reached without her.
        const kept = dungeons.filter(({ maker }) => maker !== player);
        expect(kept.length).toBeGreaterThan(4);
        for (const { maker, monsters } of kept) today.add(`${maker} ${monsters}`);
        // Bea has no dungeon of her own and has tried none, so the count and the list must agree.
        expect((await countsOf(bea))[floor]!.total).toBe(dungeons.length);
      }
      expect([...today].filter((dungeon) => !before.has(dungeon)).length).toBeGreaterThan(20);
      before = today;
      control(server.game, { moveClock: { days: 1 } });
    }
  });

  it('come in the order and with the monster that players want, without their own dungeon', async () => {
    const { ana, bea } = await publishOne();
    const list = async (player: TestPlayer, order: DungeonOrder, monster = 0) =>
      (await player.ask(listDungeons, { floor: 0, order, monster })).dungeons;
    const hard = await list(bea, DungeonOrder.hard);
    const [rich, plain] = [hard.filter(({ bonus }) => bonus > 100), hard.filter(({ bonus }) => bonus <= 100)];
    // Both halves need several dungeons, or the comparisons of order below would prove little.
    expect(Math.min(rich.length, plain.length)).toBeGreaterThan(2);
    expect(hard).toEqual([...rich, ...plain]);
    expect(await list(bea, DungeonOrder.easy)).toEqual([...rich.toReversed(), ...plain.toReversed()]);
    expect((await list(bea, DungeonOrder.new))[0]!.maker).toBe(ana.character.player);
    const withCrab = await list(bea, DungeonOrder.hard, 2);
    expect(withCrab).toEqual(hard.filter(({ monsters }) => monsters.includes(2)));
    expect(withCrab.length).toBeLessThan(hard.length);
    // The two lists differ by one entry, as Ana does not see her own.
    expect(await list(ana, DungeonOrder.hard)).toHaveLength(hard.length - 1);
  });

  it('leave the first places to those that bring more, among hundreds too', async () => {
    const { server, ana, bea } = await publishOne();
    const { game } = server;
    const { published, sets } = ana.character.pmdMaker;
    // Thirty completions push the bonus of these dungeons down among the plain ones. There are six
    // times as many as a list can hold, all with the same time and rooms as Ana's.
    for (let count = 0; count < 600; count++) {
      const outcome = openAccount(game, {}, { path: 0, colour: 0, name: 'Dora' });
      if (outcome.status !== 0) throw new Error('A guest was refused.');
      outcome.account.characters[0]!.pmdMaker = { published: { ...published, completions: 30 }, sets };
    }
    const { player } = ana.character;
    const listedWith = async (order: DungeonOrder) =>
      (await bea.ask(listDungeons, { floor: 0, order, monster: 0 })).dungeons;
    for (const order of Object.values(DungeonOrder)) {
      const listed = await listedWith(order);
      expect(listed).toHaveLength(100);
      const firstPlain = listed.findIndex(({ bonus }) => bonus <= 100);
      // The last rich one must stand right before the first plain one. A list without any plain
      // one would fail here, since findIndex would give -1.
      expect(listed.findLastIndex(({ bonus }) => bonus > 100)).toBe(firstPlain - 1);
      expect(listed.slice(0, firstPlain).map(({ maker }) => maker)).toContain(player);
    }
    // A set of 0 means that nothing is out, so Ana must vanish even from the list where the newest
    // come first.
    ana.character.pmdMaker = { published: { ...published, set: 0 }, sets };
    control(game, { moveClock: { seconds: 1 } });
    expect((await listedWith(DungeonOrder.new)).map(({ maker }) => maker)).not.toContain(player);
  });
});
