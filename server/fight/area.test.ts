/*
 * Plays solo runs against a test server, from entering a floor to winning, losing or leaving.
 * `Runner` stands for the player's side: it keeps its own copy of the fight, built from the
 * replies alone, and tests compare that with the state on the server or use it to send the right
 * turn number. Other tests change the character directly or force an outcome, to reach a situation
 * without playing up to it. Many of them are about repeated requests and about what a run costs
 * and when.
 */
import { expect, it } from 'vitest';
import { exchange } from '../../protocol/exchange.ts';
import { fetchMonsterCounts } from '../../protocol/messages/bestiary.ts';
import {
  enterFloor,
  floorRefused,
  leaveRun,
  RunStage,
  setTrap,
  type TurnPlayed,
  turnPlayed,
  turnRefused,
  useSkillRequest,
} from '../../protocol/messages/soloFight.ts';
import { applyTurn, type Fighters, newFighterState } from '../../rules/fight/applyTurn.ts';
import { GRAND_DUNGEON } from '../../rules/numbers.ts';
import { borrowFolder } from '../testing/borrow.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer, type TestServer } from '../testing/testServer.ts';
import { isKeeper } from './rooms.ts';
import { countsOnSourceTurns } from './turnRecord.ts';

const STRIKE = 1;

/**
 * Built for each request, because the form of the reply depends on the monster now fought and on
 * the dungeon.
 */
const useSkill = (monster: number, grandDungeon: boolean) => {
  const form = { challenge: false, grandDungeon, keeperNow: isKeeper(monster), isKeeper };
  return exchange(useSkillRequest, [turnPlayed(form), turnRefused] as const);
};

/** An adventurer who knows only what the answers tell. */
class Runner {
  /**
   * How many turns this side has seen played. It is the number that the next request has to name.
   */
  turns = 0;
  monster = 0;
  floor = 0;
  fighters: Fighters = [];

  constructor(public player: TestPlayer) {}

  /**
   * Starts the copy of the fight afresh from the reply, and throws if the floor is refused.
   */
  enter = async (floor = 0): Promise<void> => {
    const entered = await this.player.ask(enterFloor, { dungeon: 1, floor, set: 0 });
    if (entered.kind !== 31) throw new Error(`Refused for reason ${entered.reason}`);
    this.turns = 0;
    this.floor = floor;
    this.monster = entered.monster;
    this.fighters = [newFighterState(entered.heroHp), newFighterState(entered.monsterHp)];
  };

  /**
   * Only asks and leaves the copy as it is, so tests can repeat an old turn or name a wrong one.
   * The turn number goes out modulo 256: turn 256 is sent as 0.
   */
  ask = (skill = STRIKE, runTurns = this.turns, counter = false) =>
    this.player.ask(useSkill(this.monster, this.floor === GRAND_DUNGEON), { runTurns: runTurns % 256, skill, counter });

  /**
   * Moves the copy on by one played turn. Each reply may be taken only once, or the turn number
   * runs ahead of the server's.
   */
  take = (played: TurnPlayed): void => {
    this.turns++;
    const fighters = applyTurn(this.fighters, played.turn, countsOnSourceTurns);
    const { nextMonster } = played;
    // Between rooms the adventurer keeps HP and statuses, while the next monster starts fresh.
    this.fighters = nextMonster ? [fighters[0]!, newFighterState(nextMonster.maxHp)] : fighters;
    if (!nextMonster) return;
    this.monster = nextMonster.monster;
    // Before the Keeper the adventurer starts fresh too, with full HP and no statuses.
    if (isKeeper(this.monster)) this.fighters = [newFighterState(fighters[0]!.maxHp), this.fighters[1]!];
  };

  /**
   * Asks for the next turn and takes the reply. A refusal throws, so tests that expect one use
   * `ask` instead.
   */
  turn = async (counter = false): Promise<TurnPlayed> => {
    const reply = await this.ask(STRIKE, this.turns, counter);
    if (reply.kind !== 35) throw new Error(`Refused with code ${reply.code}`);
    this.take(reply);
    return reply;
  };

  /**
   * Plays on until a turn ends in the given stage. Stages beyond `roomWon` end the run, so any
   * other one of them throws rather than looping on.
   */
  until = async (stage: RunStage): Promise<TurnPlayed> => {
    for (;;) {
      const played = await this.turn();
      if (played.progress.stage === stage) return played;
      if (played.progress.stage > RunStage.roomWon) throw new Error(`The run ended with ${played.progress.stage}`);
    }
  };
}

const signUp = async (server: TestServer) => new Runner(await TestPlayer.signUp(server, 'Ana'));
/**
 * Works only for a player called Ana, the name that `signUp` gives.
 */
const makeStrong = (server: TestServer) =>
  control(server.game, { give: { player: 'Ana', level: 30, points: { 1: 45, 8: 45 } } });

it('tells a run so that the player always knows how it stands', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  makeStrong(server);
  await ana.enter();
  let stage: RunStage = RunStage.goesOn;
  while (stage <= RunStage.roomWon) {
    // Every third turn is sent as a counter, beginning with the third, so that both kinds go
    // through the comparison.
    stage = (await ana.turn(ana.turns % 3 === 2)).progress.stage;
    const { run } = ana.player.character.soloRun!;
    // The server's run and the copy must agree after each turn, also when a new monster has just
    // come in.
    expect([run.monster.monster, run.turns, run.heroState]).toEqual([ana.monster, ana.turns, ana.fighters[0]]);
    expect(run.monsterState).toEqual(ana.fighters[1]);
  }
  // A finished run stays on the character, marked as over.
  expect(ana.player.character.soloRun!.run.over).toBe(true);
});

it('plays no turn twice, whichever skill comes again and whatever has happened since', async () => {
  const data = borrowFolder();
  const server = await startTestServer({ data });
  const ana = await signUp(server);
  makeStrong(server);
  await ana.enter();
  const won = await ana.until(RunStage.roomWon);
  // A deep copy, since the server goes on working with the same character object.
  const before = structuredClone(ana.player.character);
  const lastTurn = { ...won, kind: 35 };
  const monster = ana.monster;
  ana.monster = before.soloRun!.run.monster.monster;

  // The turn number is that of the turn just played, so the stored reply comes back and skill 99
  // is not even looked at.
  expect(await ana.ask(99, ana.turns - 1)).toEqual(lastTurn);
  const { secureId, secureCode } = ana.player.login.login!;
  const login = { sID: secureId, sSec: secureCode };
  // The reply is kept with the character and not with the connection, so a new connection gets it
  // too.
  ana.player = await TestPlayer.connect(server, login);
  expect(await ana.ask(STRIKE, ana.turns - 1)).toEqual(lastTurn);
  await server.close();
  // A second server on the same folder has only what the first one saved, so the reply must be
  // part of that.
  ana.player = await TestPlayer.connect(await startTestServer({ data }), login);
  expect(await ana.ask(STRIKE, ana.turns - 1)).toEqual(lastTurn);
  // Connecting again may change `lastSeen`, which is therefore left out. Nothing else may differ.
  expect({ ...ana.player.character, lastSeen: 0 }).toEqual({ ...before, lastSeen: 0 });
  ana.monster = monster;
  expect((await ana.turn()).progress.stage).toBeLessThanOrEqual(RunStage.completed);
});

it('plays one turn when two devices of one player ask for it at once', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  await ana.enter();
  const { secureId, secureCode } = ana.player.login.login!;
  const tablet = new Runner(await TestPlayer.connect(server, { sID: secureId, sSec: secureCode }));
  tablet.monster = ana.monster;
  // Both ask for turn 0. Whichever comes second gets the stored reply of the first. `allSettled`
  // lets the test go on should the first device's request fail.
  const [, answer] = await Promise.allSettled([ana.ask(), tablet.ask()]);
  expect(answer).toMatchObject({ status: 'fulfilled', value: { kind: 35 } });
  expect(ana.player.character.soloRun!.run.turns).toBe(1);
});

it('takes the charge with the first turn and the meal with the end', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  const { character } = ana.player;
  const state = () => [character.portals.floors[0], character.meals[0]];
  character.meals = [3, 0, 0];
  await ana.enter();
  await ana.player.tell(leaveRun, {});
  // Nobody took a turn, so leaving costs neither charge nor meal.
  expect(state()).toEqual([5, 3]);
  await ana.enter();
  await ana.turn();
  // The first turn brings the charges from 5 to 4. The second one below takes no more.
  expect(state()).toEqual([4, 3]);
  await ana.turn();
  await ana.player.tell(leaveRun, {});
  expect(state()).toEqual([4, 0]);
  // The run is closed, and turn 2 is not the one whose reply was stored, so this is refused.
  expect(await ana.ask()).toMatchObject({ kind: 36, code: 2 });

  // What was eaten since the run began belongs to the next one.
  character.meals = [3, 0, 0];
  await ana.enter();
  character.meals = [3, 5, 0];
  await ana.turn();
  await ana.player.tell(leaveRun, {});
  // The 3 belonged to the run and is gone. The 5 came after entering and stays.
  expect(character.meals).toEqual([0, 5, 0]);
});

it('lets nobody in without a charge, the level or the floors before', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  const { character } = ana.player;
  // Gives the reason for each floor, or 0 where the character was let in.
  const reasons = async (...floors: number[]) =>
    Promise.all(
      floors.map(async (floor) => {
        const reply = await ana.player.ask(enterFloor, { dungeon: 1, floor, set: 0 });
        return reply.kind === floorRefused.kind ? reply.reason : 0;
      }),
    );
  expect(await reasons(0, 1, 8, 100)).toEqual([0, 9, 1, 9]);
  character.basicData.level = 80;
  // Only the level has changed: that opens floor 100, while floor 1 still waits for the floor
  // before it.
  expect(await reasons(1, 100)).toEqual([9, 0]);
  character.completedFloors = 1;
  // Floors count from 0, so one completed floor opens floor 1 and not yet floor 2.
  expect(await reasons(1, 2)).toEqual([0, 9]);
  character.portals.floors[1] = 0;
  expect(await reasons(1)).toEqual([4]);
});

it('refuses skills that are unknown or spent, and turns that are not the next one', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  ana.player.character.masteryData[8] = 5;
  await ana.enter();
  const codes = [];
  // The first three name the right turn and fail because of the skill. The last has a good skill
  // but names turn 7 while the run stands at 0.
  for (const [skill, turns, counter] of [
    [6, 0, false],
    [40_000, 0, false],
    [17, 0, true],
    [STRIKE, 7, false],
  ] as const) {
    codes.push(await ana.ask(skill, turns, counter));
  }
  expect(codes.map((reply) => reply.kind === 36 && reply.code)).toEqual([1, 1, 3, 2]);
  // A refused request must not move the run on.
  expect(ana.player.character.soloRun!.run.turns).toBe(0);
});

it('holds a monster in the one trap of a run', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  makeStrong(server);
  await ana.enter();
  const trap = async () => (await ana.player.ask(setTrap, {})).status;
  // Kept here because `until` moves on to the next monster once this one is beaten.
  const { monster } = ana;
  // Whoever got no answer asks again.
  expect([await trap(), await trap()]).toEqual([0, 0]);
  control(server.game, { force: { captured: true } });
  expect(await ana.until(RunStage.roomWon)).toMatchObject({ progress: { capture: 1 }, captured: true });
  expect(await ana.player.ask(fetchMonsterCounts, { monster })).toMatchObject({ captured: true, seen: 1, killed: 1 });
  // The trap went with the first monster, so the next one can't be given another.
  expect([await trap(), (await ana.turn()).progress.capture]).toEqual([4, 2]);
});

it('brings the Keeper after the boss, and whoever loses to it keeps the floor', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  makeStrong(server);
  await ana.enter();
  // Makes the win below count as the first on floor 0, which the server decides anew at each turn.
  ana.player.character.completedFloors = 0;
  // Three rooms lead to the boss, whose defeat is the fourth win.
  for (let room = 1; room < 4; room++) await ana.until(RunStage.roomWon);
  expect(isKeeper(ana.monster)).toBe(false);
  const boss = await ana.until(RunStage.roomWon);
  // The record is set with the boss, before the Keeper is fought, so the defeat below can't undo
  // it.
  expect(boss).toMatchObject({ newRecord: true, score: expect.any(Number) });
  expect(isKeeper(ana.monster)).toBe(true);
  control(server.game, { force: { defeat: true } });
  expect(await ana.until(RunStage.defeat)).toMatchObject({ newRecord: false, score: boss.score });
  expect(ana.player.character).toMatchObject({ completedFloors: 1, lostRuns: 1 });
});

it('takes no meal twice from whoever eats again before the Keeper', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  makeStrong(server);
  const { character } = ana.player;
  character.completedFloors = 0;
  character.meals = [3, 0, 0];
  await ana.enter();
  while (!isKeeper(ana.monster)) await ana.until(RunStage.roomWon);
  // The meal is paid when the boss falls, although the run goes on to the Keeper.
  expect(character.meals).toEqual([0, 0, 0]);
  character.meals = [3, 0, 0];
  await ana.player.tell(leaveRun, {});
  // Leaving now must not take the meal again: these 3 were eaten after the payment.
  expect(character.meals).toEqual([3, 0, 0]);
});

it('sets no record in the Grand Dungeon when its first fight is lost', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  control(server.game, { give: { player: 'Ana', level: 100 }, force: { defeat: true } });
  await ana.enter(GRAND_DUNGEON);
  expect(await ana.until(RunStage.defeat)).toMatchObject({ newRecord: false, score: 0 });
});

it('leads ever deeper into the Grand Dungeon, remembers how far, and hides event items behind its bosses', async () => {
  const server = await startTestServer();
  const ana = await signUp(server);
  control(server.game, {
    moveClock: { to: '2027-10-20' },
    give: { player: 'Ana', level: 100, points: { 1: 100, 2: 100, 8: 50, 9: 25, 10: 25 } },
  });
  const { character } = ana.player;
  character.meals = [3, 0, 0];
  const itemsFound = [];
  await ana.enter(GRAND_DUNGEON);
  for (let room = 1; room <= 12; room++) {
    const { run } = character.soloRun!;
    // With 60,000 HP against 1 each room is won quickly. The runner's own copy is not told, which
    // does no harm as this test never compares it.
    character.soloRun!.run = { ...run, heroState: newFighterState(60_000), monsterState: newFighterState(1) };
    // The run goes on after each room, so no reply speaks of a record yet.
    expect((await ana.until(RunStage.roomWon)).newRecord).toBeUndefined();
    itemsFound.push(server.game.accountOf(character.player)!.itemsFound);
  }
  // Of twelve wins only the tenth brings an item.
  expect(itemsFound).toEqual([...Array(9).fill(0), 1, 1, 1]);
  expect(character.meals).toEqual([3, 0, 0]);
  await ana.player.tell(leaveRun, {});
  // Twelve wins led to the thirteenth room, and that is the number remembered.
  expect(character).toMatchObject({ portals: { grandDungeon: 3 }, grandDungeonBests: { soloBest: 13 } });
});
