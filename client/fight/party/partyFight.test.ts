/*
 * Plays party fights from start to end against a fake server and checks what the client stores,
 * shows and sends. Most tests start a fight with begin (a pushed record) or comeBack (a comparison
 * that brings the whole fight), then push turns or change the server's answers and move the fake
 * clock on. A turn is stored within milliseconds but takes seconds to show, so checks made after
 * 50 or 300 ms see the stored state and those after untilShown see the played one. The fight, chat
 * and navigation models are shared by all tests, so beforeEach and afterEach have to bring them
 * back to a known state. Dialogs are answered by a reaction, which needs the clock to move as
 * well.
 */
import { autorun } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MonsterKind, SkillKind, TargetKind } from '../../../protocol/catalogues/records.ts';
import { type AnswerOf, DeedStatus, type RequestOf } from '../../../protocol/exchange.ts';
import { LoginStatus, loginReply } from '../../../protocol/messages/login.ts';
import { confirmFightPush } from '../../../protocol/messages/party.ts';
import {
  askKeeperHelp,
  ChoiceStatus,
  chooseSkill,
  type FighterEntry,
  FightOutcome,
  type FightRecord,
  HelpStatus,
  leaveFight,
  playAgain as playAgainRequest,
  pushAllyChoice,
  pushChat,
  pushFightEnd,
  pushHelpReward,
  pushMatchStart,
  pushTurn,
  RestStatus,
  RoomReward,
  restAtCheckpoint,
  SyncStatus,
  sendChat as sendChatRequest,
  syncFight as syncExchange,
  type TurnUpdate,
} from '../../../protocol/messages/partyFight.ts';
import { fetchPlayers } from '../../../protocol/messages/players.ts';
import { rankFloor, rankGrandDungeon } from '../../../protocol/messages/rankings.ts';
import { FighterKind, FightMode, Resource } from '../../../rules/enumerations.ts';
import { SKIPPED_TURN } from '../../../rules/numbers.ts';
import { dialogs, endAllQuestions, showConfirmDialog } from '../../app/confirmDialog.ts';
import { navigateTo, navigationState } from '../../app/navigation.ts';
import { npcMessages } from '../../app/npcMessages.ts';
import { isUndisturbed } from '../../app/undisturbed.ts';
import {
  catalogues,
  monsterAt,
  replaceCatalogue,
  resourceAt,
  skillAt,
  statusEffectAt,
} from '../../catalogue/tables.ts';
import { resetGameModels } from '../../net/accountData.ts';
import { type FakeServer, startFakeGame } from '../../net/fakeServer.ts';
import { setServerClock } from '../../net/serverClock.ts';
import { summaryOf } from '../../rankings/rankings.ts';
import { dataStore } from '../../store/dataStore.ts';
import { displayRowOf } from '../../store/playerRows.ts';
import { entry, turn, uses } from '../playback/recordings/recording.ts';
import { askForHelp } from '../solo/keeperHelp.ts';
import { soloFight } from '../solo/soloFight.ts';
import { confirmChoice, selectSkill, skipTurn, tapFighter, useSkill } from './choices.ts';
import { deadlineAt } from './deadlines.ts';
import { addWord, fightChat, sendChat, toggleChat } from './fightChat.ts';
import { followPartyFights } from './fightNews.ts';
import { abandonPartyFight, closeResult } from './leavePartyFight.ts';
import { partyFight, partyPlayback } from './partyFight.ts';
import { playAgain } from './playAgain.ts';
import { rest } from './rest.ts';
import { runTurnClock } from './turnClock.ts';

/**
 * The player number used at login and in Ana's entry. Both must agree, since that is how the
 * client finds which of the six slots is its own.
 */
const OWN = 258;
/**
 * Positions in the monsters table that beforeEach fills: 0 is the plain record, 1 the Crab, 2 the
 * Keeper.
 */
const CRAB = 1;
const KEEPER = 2;
/**
 * Positions in the skills table. They start at 1 because a request with skill 0 means a skipped
 * turn.
 */
const STRIKE = 1;
const MEND = 2;
/**
 * Larger than a byte can hold: a skill number cut to eight bits would arrive as 44 and fail the
 * checks that expect 300.
 */
const CHARGE = 300;

let server: FakeServer;
/**
 * Does nothing until beforeEach puts the disposer of the answering reaction here, so that
 * afterEach can call it in any case.
 */
let stopAnswering = () => {};
let yes = true;
/**
 * Each dialog that was shown, as "title: message", oldest first. Tests look up the first or the
 * last one, or count by title.
 */
let questions: string[] = [];

// Runs once for the whole module, not before each test, so what it follows stays connected while
// servers and fights come and go.
followPartyFights();

beforeEach(async () => {
  // Strikes aim at enemies and the mend at allies, which decides which taps count as a target. The
  // mend may be used 3 times; the checks on uses left (2 after one use, 0 after three) rest on
  // that number.
  const strike = { ...skillAt(-1), kinds: [SkillKind.physical], targetKind: TargetKind.enemy };
  const mend = { ...skillAt(-1), uses: 3, kinds: [SkillKind.heal], targetKind: TargetKind.ally };
  // The table needs 301 entries for position 300 to exist. Position 2 is the mend and each other
  // position holds the same strike.
  replaceCatalogue(
    'skills',
    Array.from({ length: CHARGE + 1 }, (_, skill) => (skill === MEND ? mend : strike)),
  );
  // The kind of the third monster is what marks a room as a Keeper's, and a fight against it as
  // the answer to a call for help. The names let the playback checks tell the fighters apart.
  replaceCatalogue('monsters', [
    monsterAt(-1),
    { ...monsterAt(-1), name: 'Crab' },
    { ...monsterAt(-1), name: 'Keeper', kind: MonsterKind.keeper },
  ]);
  // Long enough for position 110, the resource that pays for a rest.
  replaceCatalogue('resources', Array(130).fill(resourceAt(-1)));
  replaceCatalogue('statusEffects', Array(41).fill(statusEffectAt(-1)));
  // Set before the server starts and before the login, since chat stamps and deadlines are read
  // relative to the present moment. The expected times below are counted from 10:20:30 UTC plus
  // what each test lets pass.
  vi.setSystemTime(new Date('2026-03-05T10:20:30Z'));
  server = await startFakeGame();
  await server.logIn({ player: OWN });
  // The default answer to a comparison changes nothing. Tests that want the client to catch up
  // replace it, and because the server is new each time, such an answer doesn't reach the next
  // test.
  server.answer(syncExchange(FightMode.dungeon), { status: SyncStatus.inStep });
  await vi.advanceTimersByTimeAsync(100);
  // The starting point for the pay checks: coins begin at 0, so 25 means paid once and 50 would
  // mean paid twice. Level 9 is what gained levels are counted from.
  await dataStore.update('basicData', (data) => ({ ...data, name: 'Ana', level: 9, coins: 0 }));
  questions = [];
  yes = true;
  // Runs at once and again whenever another dialog shows. The answer comes 10 ms later by timer,
  // so a call that asks the player something settles only when the clock is moved on; awaiting it
  // directly would hang.
  stopAnswering = autorun(() => {
    const shown = dialogs.shown;
    if (!shown) return;
    questions.push(`${shown.question.title}: ${shown.question.message}`);
    setTimeout(() => shown.answer(yes), 10);
  });
});

// The answering stops first, so that dialogs touched by the clean-up get no answer from this test.
// Going to the login page matters for the next test, whose check for the route 'multi' would
// otherwise pass without a fight having begun.
afterEach(async () => {
  stopAnswering();
  partyFight.reset();
  navigateTo('login');
});

/**
 * The two digits of adaptive come apart when the fight is read: 12 is expected as damage kind 1
 * and element 2.
 */
const looks = { level: 9, maxHp: 200, name: 'x', skin: 1, colour: 0xff112233, hpFlare: 0, adaptive: 12 };
/**
 * Ana's hero 0 means that she plays as herself. The test of the lent hero changes this to 3
 * together with the level.
 */
const ana: FighterEntry = { kind: FighterKind.player, player: OWN, ...looks, name: 'Ana', hero: 0 };
const bea: FighterEntry = { kind: FighterKind.player, player: 7, ...looks, name: 'Bea', hero: 0 };
const nobody: FighterEntry = { kind: FighterKind.empty };
const monster = (number: number, maxHp = 100) => ({
  kind: FighterKind.monster,
  monster: number,
  level: 3,
  maxHp,
});
/**
 * Vitals without hp: such a fighter starts with its full HP, 200 for the players here and 100 for
 * a monster, or with its cap if that is lower.
 */
const fresh = { blight: 0, shield: 0, erosion: 0, statuses: [] };

/**
 * Slots 0 to 2 are the first team and 3 to 5 the second, so Ana is slot 1 with Bea beside her,
 * facing Crabs in 3 and 4. The skills keep this order on screen, and selectSkill takes the
 * position (0 to 2), not the skill's number.
 */
const dungeon = (more: Partial<FightRecord> = {}): FightRecord => ({
  mode: FightMode.dungeon,
  room: 0,
  place: { floor: 2, rooms: 4, dungeon: 1 },
  order: [0, 1, 2, 3, 4, 5],
  fighters: [bea, ana, nobody, monster(CRAB), monster(CRAB), nobody],
  turnLength: 40,
  turn: 1,
  vitals: Array(6).fill(fresh),
  skills: [STRIKE, MEND, CHARGE].map((skill) => ({ skill, uses: 0 })),
  ...more,
});
/**
 * Arena records carry neither a room nor a place, so both are taken out of the dungeon record. The
 * six fighters are given in slot order, first team first.
 */
const arenaFight = (teams: FighterEntry[]) =>
  dungeon({ mode: FightMode.arena, room: undefined, place: undefined, fighters: teams });

/** Ana fights for the second team. */
const asSecondTeam = () => arenaFight([bea, bea, nobody, bea, ana, nobody]);

/**
 * Five seconds cover the question, its automatic answer and the change of page. The check on the
 * route makes a match that failed to start fail here and not in some later, unrelated line.
 */
const begin = async (record = dungeon()) => {
  server.push(pushMatchStart, record);
  await vi.advanceTimersByTimeAsync(5_000);
  expect(navigationState.route).toBe('multi');
};

/**
 * The result's level is the one after the pay. With the player at level 9 it means no level
 * gained.
 */
const gained = { level: 9, levelProgress: 40, experience: 90, coins: 25, resources: [], equipment: [] };
/**
 * By default slot 1 strikes slot 3 for 10, so a Crab at 100 stands at 90 once the turn is applied,
 * and would stand at 80 if it were applied twice.
 */
const update = (turnNumber: number, more: Partial<TurnUpdate> = {}): TurnUpdate => ({
  turn: turnNumber,
  deadline: 0,
  outcome: FightOutcome.goesOn,
  block: turn([uses(1, STRIKE, 3, [entry('damage', 3, 10)])]),
  ...more,
});
/**
 * A turn that wins the room and brings 25 coins and a score of 50. The next room has a single
 * monster in slot 3, so slot 4 falls empty, which shows whether the playback has reached the new
 * room. A Keeper as next monster also restores HP and skill uses.
 */
const roomWon = (turnNumber: number, next = CRAB, more: Partial<TurnUpdate> = {}) =>
  update(turnNumber, {
    outcome: FightOutcome.nextRoom,
    nextRoom: { monsters: [monster(next), nobody, nobody] as never },
    result: { skippedTooMany: false, rewards: gained },
    newRecord: false,
    score: 50,
    ...more,
  });

const tell = (turnUpdate: TurnUpdate, mode: FightMode = FightMode.dungeon) =>
  server.push(pushTurn, { mode, update: turnUpdate });
/**
 * Long enough for a turn to play out and for its result to come up. Checks on partyFight.end
 * belong after this, as the result is held back until the turn has been seen.
 */
const untilShown = () => vi.advanceTimersByTimeAsync(15_000);

/**
 * Says that a match of the player's is waiting, without pushing its record. The client then has to
 * ask the server for the fight, so the answer to the comparison must be set before this is called.
 */
const comeBack = async () => {
  await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, matchToStart: 1 }, members }));
  await vi.advanceTimersByTimeAsync(1_000);
};

const fight = () => dataStore.read('multiFightData');
/**
 * HP as stored, in slot order across both teams. Empty slots count 0. The playback keeps its own
 * figure, currentHp, which may lag behind while a turn is shown.
 */
const hp = () => fight().teams.flatMap((team) => team.map(({ vitals }) => vitals.hp));
const coins = () => dataStore.read('basicData').coins;

type Sync = ReturnType<typeof syncExchange>;
/**
 * Sets the answer for comparisons in a dungeon only. Arena and grand dungeon fights compare under
 * their own mode and need their own server.answer.
 */
const willSync = (answer: Omit<AnswerOf<Sync>, 'kind'>) =>
  server.answer(syncExchange(FightMode.dungeon), answer as never);

describe('a match', () => {
  it('begins wherever the player is, and ends the waiting for it', async () => {
    await dataStore.update('partyStatus', ({ own, members }) => ({
      own: { ...own, queues: [2], matchToStart: 1 },
      members,
    }));
    await begin();
    expect(questions[0]).toMatch('A multiplayer dungeon is starting..');
    // The start of a match is confirmed as turn 0, although the record itself stands at turn 1.
    expect(server.received(confirmFightPush)).toEqual([{ turn: 0 }]);
    expect(dataStore.read('partyStatus').own).toMatchObject({ queues: [], matchToStart: 0 });
    expect(fight()).toMatchObject({ ownSide: 0, ownIndex: 1, room: { floor: 2, room: 0, roomCount: 4 } });
    expect(partyPlayback.fighters.map(({ fighter }) => fighter.looks.name)).toEqual([
      'Bea',
      'Ana',
      '',
      'Crab',
      'Crab',
      '',
    ]);
  });

  // Shows how figures that don't fit are brought into range. 150 HP of 200 leave room for a shield
  // of 50, not 90, and a cap of 180 holds a fighter without stated HP at 180. The order names
  // place 2 twice; the second fighter gets 1 instead, so the three places stay distinct.
  it('reads vitals, looks and the order of the own team', async () => {
    await begin(
      dungeon({
        order: [2, 2, 0, 0, 0, 0],
        vitals: [
          { ...fresh, blight: 3, shield: 90, hp: 150, statuses: [{ status: 2, strength: -3, turns: 4, source: 3 }] },
          { ...fresh, erosion: 10, hpCap: 180 },
          ...Array(4).fill(fresh),
        ],
      }),
    );
    const [first, second] = fight().teams[0];
    // HP and shield stay below the cap.
    expect(first!.vitals).toMatchObject({ hp: 150, shield: 50, blight: 3, element: 2, damageKind: 1 });
    expect(second!.vitals).toMatchObject({ hp: 180, hpCap: 180, erosion: 10 });
    expect(dataStore.read('multiFightStatus')[0]).toEqual([{ effect: 2, strength: -3, turns: 4, source: 3 }]);
    expect(fight().teams[0].map(({ looks }) => looks.position)).toEqual([2, 1, 0]);
  });

  it('goes on for somebody who comes back', async () => {
    willSync({ status: SyncStatus.outOfStep, fight: dungeon({ turn: 7 }) });
    await comeBack();
    expect(navigationState.route).toBe('multi');
    expect(fight().turn).toBe(7);
  });

  // The second row is cut off 5 ms after the push, before the question has had its answer, so the
  // match must not pull the player off the login page later. After the new login the fight comes
  // from the comparison, at turn 7.
  it.each([
    ['', begin],
    [' as it began', async () => server.push(pushMatchStart, dungeon())],
  ])('goes on for somebody who was sent to the login page%s', async (_when, start) => {
    await start();
    await vi.advanceTimersByTimeAsync(5);
    server.push(loginReply, server.greetingFor(LoginStatus.maintenance));
    navigateTo('login');
    // Questions still open belong to the session that has ended. They are closed by hand here, and
    // the five seconds after it would show a leftover step of the match that goes to the fight
    // page.
    endAllQuestions();
    await vi.advanceTimersByTimeAsync(5_000);
    expect(navigationState.route).toBe('login');
    willSync({ status: SyncStatus.outOfStep, fight: dungeon({ turn: 7 }) });
    await server.logIn({ player: OWN });
    await comeBack();
    expect([navigationState.route, fight().turn]).toEqual(['multi', 7]);
  });
});

// The skills come from the record, not from anything the device had stored. With an empty table
// the record can't be read yet, so the start has to wait for the table and then use the same push;
// nothing is pushed a second time.
it('brings its skills along for somebody whose device is new, even if the tables come late', async () => {
  const { skills } = catalogues;
  replaceCatalogue('skills', []);
  server.push(pushMatchStart, dungeon());
  await vi.advanceTimersByTimeAsync(2_000);
  replaceCatalogue('skills', [...skills]);
  await vi.advanceTimersByTimeAsync(5_000);
  expect(fight().skills.ids).toEqual([STRIKE, MEND, CHARGE]);
});

// The reverse of the late tables above: the fight is waiting for the table when the account's
// models are reset. The wait must end with them, or the late table would open a fight on the login
// page. Turn 0 is the state without a fight.
it('is no matter of somebody who has left before the tables came', async () => {
  const { skills } = catalogues;
  replaceCatalogue('skills', []);
  willSync({ status: SyncStatus.outOfStep, fight: dungeon({ turn: 7 }) });
  await comeBack();
  resetGameModels(true);
  replaceCatalogue('skills', [...skills]);
  await vi.advanceTimersByTimeAsync(5_000);
  expect([navigationState.route, fight().turn]).toEqual(['login', 0]);
});

it('ends a solo run only when that goes on as this fight', async () => {
  // Makes a solo run of four rooms that has asked for help. Only roomCount is looked at
  // afterwards: 4 means that the run still stands, 0 that it was ended.
  const callForHelp = () =>
    dataStore.update('dungFightData', ({ run, ...fighters }) => ({
      run: { ...run, roomCount: 4, helpPending: true },
      ...fighters,
    }));
  const roomsAfter = async (rooms: number, turnLength: number) => {
    // Leaves the previous fight first, so that the route check inside begin proves a new start.
    // The second and the third record differ only in their turn length.
    partyFight.reset();
    navigateTo('mainMenu');
    const keepers = [monster(KEEPER), monster(KEEPER), nobody];
    await begin(
      dungeon({ place: { floor: 2, rooms, dungeon: 1 }, turnLength, fighters: [bea, ana, nobody, ...keepers] }),
    );
    return dataStore.read('dungFightData').run.roomCount;
  };
  // Three cases in a row. A fight of four rooms is an ordinary match and leaves the run alone. A
  // Keeper fight of one room comes next, but the call is no longer open. Only after a fresh call
  // does the same kind of fight end the run.
  await callForHelp();
  expect(await roomsAfter(4, 40)).toBe(4);
  // Ana helps somebody else, and her own call is long over.
  expect(await roomsAfter(1, 41)).toBe(4);
  await callForHelp();
  expect(await roomsAfter(1, 42)).toBe(0);
});

it('ends a solo run with the fight against its Keeper, though the answer to the call for help got lost', async () => {
  // The request arrives, but the line drops before an answer: the client can't know whether the
  // help was granted. The run must therefore still count as waiting when the Keeper fight starts,
  // or the player would keep a run that has moved into that fight.
  server.answer(askKeeperHelp, () => {
    server.drop();
    return null;
  });
  await dataStore.update('dungFightData', ({ run, ...fighters }) => ({ run: { ...run, roomCount: 4 }, ...fighters }));
  await dataStore.update('resourceData', (held) => held.with(Resource.summonerStone, { count: 1, seen: true }));
  askForHelp();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(server.received(askKeeperHelp.request)).toHaveLength(1);
  await begin(dungeon({ place: { floor: 2, rooms: 1, dungeon: 1 } }));
  expect(dataStore.read('dungFightData').run.roomCount).toBe(0);
});

it('a call for help that ended because the game was closed is not repeated, which would take another stone', async () => {
  // The search would last 30 seconds and the test waits 40 after the new login, past the point
  // where a repeat would be due. Two stones are held so that a lack of stones can't be what
  // prevents the second request.
  server.answer(askKeeperHelp, { status: HelpStatus.searching, seconds: 30 });
  await dataStore.update('resourceData', (held) => held.with(Resource.summonerStone, { count: 2, seen: true }));
  navigateTo('dung');
  soloFight.put({ helpViewOpen: true });
  askForHelp();
  await vi.advanceTimersByTimeAsync(1_000);
  server.push(loginReply, server.greetingFor(LoginStatus.maintenance));
  await server.logIn({ player: OWN });
  await vi.advanceTimersByTimeAsync(40_000);
  expect(server.received(askKeeperHelp.request)).toHaveLength(1);
});

describe('a turn', () => {
  // The same turn is pushed twice, and 25 coins, not 50, show that the second push is dropped.
  // After 50 ms the store is already in room 1 while the playback still has the Crab in slot 4.
  // Saving before showing means that closing the game in mid-turn loses no pay.
  it('is stored with its pay before it is shown, once', async () => {
    await begin();
    tell(roomWon(2));
    tell(roomWon(2));
    await vi.advanceTimersByTimeAsync(50);
    expect([coins(), fight().turn, fight().room.room]).toEqual([25, 2, 1]);
    expect(partyPlayback.fighters[4]!.fighter.looks.name).toBe('Crab');
    expect(partyFight.end).toBeUndefined();
    await untilShown();
    expect(partyFight.end).toMatchObject({ outcome: 'next', room: 1, rewards: { coins: 25 }, score: 50 });
    expect(partyPlayback.fighters[4]!.fighter.kind).toBe(FighterKind.empty);
    expect(server.received(confirmFightPush).at(-1)).toEqual({ turn: 2 });
    // The fight isn't over, so closing the result only clears it and lets the player choose for
    // the next room.
    closeResult();
    expect([partyFight.end, partyFight.mayChoose]).toEqual([undefined, true]);
  });

  // One use of the mend leaves 2 of 3. The Keeper's room then sets it back to 3 and lifts Bea from
  // 30 to 200 HP. The first 0 in the last check is the room number; the six figures after it are
  // the HP by slot.
  it('counts the uses of skills, which a Dungeon Keeper gives back with everything else', async () => {
    await begin(dungeon({ vitals: [{ ...fresh, hp: 30 }, ...Array(5).fill(fresh)] }));
    tell(update(2, { block: turn([uses(1, MEND, 1)]) }));
    await vi.advanceTimersByTimeAsync(50);
    expect(partyFight.skills.map(({ left }) => left)).toEqual([0, 2, 0]);
    tell(roomWon(3, KEEPER));
    await vi.advanceTimersByTimeAsync(50);
    expect(partyFight.skills.map(({ left }) => left)).toEqual([0, 3, 0]);
    expect([fight().room.room, ...hp()]).toEqual([0, 200, 200, 0, 100, 0, 0]);
  });

  // Turn numbers run from 0 to 255 and start over. After 255 the turn 0 is the next one and
  // applies, 100 to 90 HP. The 255 that follows is old news, although the number is larger, so a
  // plain comparison by size would be wrong.
  it('goes on with 0 after 255', async () => {
    await begin(dungeon({ turn: 255 }));
    tell(update(0));
    await vi.advanceTimersByTimeAsync(50);
    expect([fight().turn, hp()[3]]).toEqual([0, 90]);
    tell(update(255));
    await vi.advanceTimersByTimeAsync(50);
    expect([fight().turn, hp()[3]]).toEqual([0, 90]);
  });

  // Two turns that can't be applied: number 3 when 2 is expected, and one whose acting slot 9
  // doesn't exist. In both cases the fight is replaced by the server's, at turn 3 with 40 HP. A
  // result of 30 would mean that the late turn's damage had been taken off on top.
  it.each([
    ['after a missed one the whole fight is fetched', update(3), 40, 3],
    ['with fighters that are not there counts as damaged', update(2, { block: turn([uses(9, STRIKE, 3)]) }), 40, 3],
  ])('%s', async (_name, late, hpLeft, turnAfter) => {
    await begin();
    const vitals = [fresh, fresh, fresh, { ...fresh, hp: hpLeft }, fresh, fresh];
    willSync({ status: SyncStatus.outOfStep, fight: dungeon({ turn: 3, vitals }) });
    tell(late);
    await untilShown();
    expect([fight().turn, hp()[3], partyPlayback.fighters[3]!.currentHp]).toEqual([turnAfter, hpLeft, hpLeft]);
    expect(partyPlayback.fighters[3]!.arrivals).toBe(partyPlayback.fighters[4]!.arrivals);
  });

  // A turn that comes through a comparison may have been paid before, and its coins may be in the
  // account data already. So the result still shows 25 coins, but the stored sum stays 0.
  it('that the server had to repeat pays nothing a second time', async () => {
    await begin();
    const stopClock = runTurnClock();
    willSync({ status: SyncStatus.oneTurnMissed, missed: { update: roomWon(2) } });
    await vi.advanceTimersByTimeAsync(20_000);
    stopClock();
    expect(coins()).toBe(0);
    expect(partyFight.end).toMatchObject({ rewards: { coins: 25 } });
  });

  it('after a new login pays nothing that a refresh may hold', async () => {
    await begin();
    // After the drop the client logs in again, and the account data fetched then may include this
    // turn's pay. Adding it here could count it twice, so an ordinary push is treated like a
    // repeated one.
    server.drop();
    await vi.advanceTimersByTimeAsync(5_000);
    tell(roomWon(2));
    await untilShown();
    expect(coins()).toBe(0);
    expect(partyFight.end).toMatchObject({ rewards: { coins: 25 } });
  });

  it('that ends the fight leads out of it', async () => {
    await begin();
    tell(roomWon(2));
    await untilShown();
    closeResult();
    // Ana is in the first team, so a win of the second team is a loss for her. This turn pays
    // nothing, but the score of 50 from the first room stays.
    tell(update(3, { outcome: FightOutcome.secondTeamWon }));
    await untilShown();
    // The rooms that were won still count.
    expect(partyFight.end).toMatchObject({ outcome: 'lost', rewards: { coins: 0 }, score: 50 });
    // The route changes before closeResult returns, while the fight is forgotten only after the
    // page has faded. That is why the two seconds pass before the check for an empty result and
    // turn 0.
    closeResult();
    expect(navigationState.route).toBe('mainMenu');
    await vi.advanceTimersByTimeAsync(2_000);
    expect([partyFight.end, fight().turn]).toEqual([undefined, 0]);
  });
});

describe('the score', () => {
  const lost = update(8, { outcome: FightOutcome.secondTeamWon });

  // The columns are the room the player came back to, the turn that ends it, the score before it
  // and the score shown. In the first room the score before can only be 0. In a later one it is
  // unknown, and undefined must not be shown as 0; a won room tells the new score, a lost one
  // doesn't.
  it.each([
    ['a first room that is won', 0, roomWon(8), 0, 50],
    ['a later room that is won', 2, roomWon(8), undefined, 50],
    ['a first room that is lost', 0, lost, 0, 0],
    ['a later room that is lost', 2, lost, undefined, undefined],
  ])('of somebody who came back to %s is known as far as it was told', async (_name, room, end, before, after) => {
    willSync({ status: SyncStatus.outOfStep, fight: dungeon({ room, turn: 7 }) });
    await comeBack();
    tell(end);
    await untilShown();
    expect([partyFight.scoreBefore, partyFight.end!.score]).toEqual([before, after]);
  });

  it('brings the player onto the board that shows in the end, however quickly the rooms went by', async () => {
    let ranked = 7;
    // Reads ranked at the time of each request, so the board names player 7 after the first room
    // and Ana after the second. A board kept from the first room, or a refresh skipped because one
    // was just made, would still show 7.
    server.answer(rankFloor, ({ mode }) => ({
      mode,
      board: { first: 1, total: 1, rows: [{ player: ranked, score: 90, played: 1 }] },
    }));
    await begin();
    tell(roomWon(2));
    await vi.advanceTimersByTimeAsync(4_000);
    ranked = OWN;
    tell(roomWon(3, CRAB, { outcome: FightOutcome.firstTeamWon, nextRoom: undefined }));
    await untilShown();
    expect(summaryOf(2, true)?.entries.map(({ player }) => player)).toEqual([OWN]);
  });
});

describe('the end of a fight', () => {
  const won = roomWon(2, CRAB, { outcome: FightOutcome.firstTeamWon, nextRoom: undefined });
  // Counts confirmations of turn 2 only, leaving out the one for the start of the match, which
  // carries turn 0.
  const confirmed = () => server.received(confirmFightPush).filter((confirmation) => confirmation.turn === 2).length;

  it('is confirmed once the player has seen it, and again when that may have got lost', async () => {
    server.answer(rankFloor, ({ mode }) => ({ mode, board: { first: 0, total: 0, rows: [] } }));
    await begin();
    tell(won);
    await vi.advanceTimersByTimeAsync(300);
    // The pay is stored at once, but the confirmation waits for the result to show. A player who
    // closes the game in between can thus still be shown the end later.
    expect([coins(), confirmed()]).toEqual([25, 0]);
    await untilShown();
    expect(confirmed()).toBe(1);
    closeResult();
    // Dropping the line makes it uncertain whether the confirmation arrived. It is sent again
    // after the new login, even though the player has left the fight by then.
    server.drop();
    await vi.advanceTimersByTimeAsync(20_000);
    expect([confirmed(), navigationState.route]).toEqual([2, 'mainMenu']);
  });

  it('shows to somebody who was away, without the turn before it, and pays nothing', async () => {
    const before = confirmed();
    const fallen = [fresh, fresh, fresh, { ...fresh, hp: 0 }, { ...fresh, hp: 0 }, fresh];
    // Answers by the turn the client says it has. Turn 0 means that it has nothing and gets the
    // whole fight, already at turn 2 with both monsters down. Its next question is for the turn
    // that led there, which brings the result.
    server.answer(syncExchange(FightMode.dungeon), ({ turn }) =>
      turn === 0
        ? { status: SyncStatus.outOfStep, fight: dungeon({ turn: 2, vitals: fallen }) }
        : { status: SyncStatus.oneTurnMissed, missed: { update: won } },
    );
    await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, matchToStart: 1 }, members }));
    await vi.advanceTimersByTimeAsync(300);
    // The last turn isn't played, since the fighters already stand as it left them. The result
    // shows 25 coins without paying them, and the waiting match is cleared, so it isn't opened
    // again.
    expect([navigationState.route, partyFight.turnPlays]).toEqual(['multi', false]);
    expect(partyFight.end).toMatchObject({ outcome: 'won', rewards: { coins: 25 } });
    expect([coins(), confirmed() - before, dataStore.read('partyStatus').own.matchToStart]).toEqual([0, 1, 0]);
  });

  it.each([
    [9, 0],
    [10, 1],
  ])('tells of the own XP, not of the lent hero’s, up to level %i', async (level, levelsGained) => {
    // The lent hero stands in the fight at level 100, while Ana's own level is 9. Gained levels
    // must be counted from her own: a result of 10 gives 10 - 9 = 1, and 9 gives 0.
    const hero = { ...ana, level: 100, hero: 3 };
    const result = { rewards: { ...gained, level }, skippedTooMany: false };
    const rank = { change: 5, points: 12, tier: 1, tierPoints: 30 };
    await begin(arenaFight([hero, bea, nobody, bea, bea, nobody]));
    const end = update(2, { outcome: FightOutcome.firstTeamWon, result: { ...result, rank } });
    server.answer(syncExchange(FightMode.arena), { status: SyncStatus.oneTurnMissed, missed: { update: end } });
    const stopClock = runTurnClock();
    await vi.advanceTimersByTimeAsync(20_000);
    stopClock();
    expect(partyFight.end).toMatchObject({ level, rewards: { experience: { gained: 90, levelsGained } } });
  });
});

it('nobody misses a match because something else is open', async () => {
  // With the automatic answers off, the two open questions and the match's own question get no
  // reply from the player. The match has to begin anyway, and the open ones resolve to false, as
  // if declined, so their callers don't wait for ever.
  stopAnswering();
  const answers = [showConfirmDialog({ message: 'Sure?', button: 'Yes' }), showConfirmDialog({ message: 'Really?' })];
  await begin();
  expect(await Promise.all(answers)).toEqual([false, false]);
  expect(dialogs.shown).toBeUndefined();
});

it('nobody is called away from a fight, but from its result', async () => {
  await begin();
  expect(isUndisturbed()).toBe(true);
  tell(update(2, { outcome: FightOutcome.secondTeamWon }));
  // The fight is decided in the store by now, but its last turn is still playing. Being
  // undisturbed ends with the result on screen, not with the outcome's arrival.
  await vi.advanceTimersByTimeAsync(300);
  expect(isUndisturbed()).toBe(true);
  await untilShown();
  expect([isUndisturbed(), navigationState.route]).toEqual([false, 'multi']);
});

it('the thanks for helping wait until the last turn has been seen', async () => {
  await begin(dungeon({ fighters: [bea, ana, nobody, monster(KEEPER), monster(KEEPER), nobody] }));
  const thanks = () => questions.filter((question) => question.startsWith('DK Help Reward')).length;
  // Pushed before the turn that wins the fight. Shown at once, the thanks would give the outcome
  // away.
  server.push(pushHelpReward, { shards: 2 });
  tell(roomWon(2, CRAB, { outcome: FightOutcome.firstTeamWon, nextRoom: undefined }));
  await vi.advanceTimersByTimeAsync(300);
  expect(thanks()).toBe(0);
  await untilShown();
  expect(thanks()).toBe(1);
});

it('an arena opponent who leaves makes the player win', async () => {
  // Ana is in slot 4, so the outcome secondTeamWon has to come out as 'won' for her. The end comes
  // as a message of its own, without a turn to play.
  await begin(asSecondTeam());
  const rank = { change: 5, points: 12, tier: 1, tierPoints: 30 };
  server.push(pushFightEnd, {
    mode: FightMode.arena,
    turn: 2,
    outcome: FightOutcome.secondTeamWon,
    result: { rewards: gained, skippedTooMany: false, rank },
  });
  await untilShown();
  expect(partyFight.end).toMatchObject({ outcome: 'won', ratingPoints: 5 });
  // The new standing is taken from the result as it is, and the match adds one fight and one win.
  expect(dataStore.read('pvpRanking')).toMatchObject({ points: 12, tier: 1, tierPoints: 30, fights: 1, wins: 1 });
});

it('a fight of which the server knows nothing any more is left', async () => {
  await begin();
  const stopClock = runTurnClock();
  // The turn clock makes the comparison that learns this; without it running the client would stay
  // in the fight.
  willSync({ status: SyncStatus.noFight });
  await vi.advanceTimersByTimeAsync(20_000);
  stopClock();
  expect(navigationState.route).toBe('mainMenu');
});

describe('a choice', () => {
  // Hands out the given answers in order, one for each request, and accepts whatever comes after
  // them.
  const choose = (...answers: Omit<AnswerOf<typeof chooseSkill>, 'kind'>[]) =>
    server.answer(chooseSkill, () => answers.shift() ?? { status: ChoiceStatus.accepted });
  const sent = (): RequestOf<typeof chooseSkill>[] => server.received(chooseSkill.request);
  const settle = () => vi.advanceTimersByTimeAsync(50);
  const own = () => partyFight.own.choice;

  it('is shown to the others first and confirmed then', async () => {
    choose();
    await begin();
    // Position 2 in the skill list is the charge, which aims at enemies. The tap on slot 1, Ana
    // herself, therefore sends nothing, while the one on slot 4 does.
    selectSkill(2);
    tapFighter(1, () => {});
    await settle();
    expect(sent()).toEqual([]);
    tapFighter(4, () => {});
    await settle();
    const wish = { skill: CHARGE, target: 4, counter: false, turn: 1 };
    // Choosing a target already tells the server, so that allies can see the plan, but leaves it
    // open to change. Only the second request, the same but for confirm, closes the choice.
    expect(sent()).toEqual([{ ...wish, confirm: false }]);
    expect([own().confirmed, partyFight.mayChoose]).toEqual([false, true]);
    confirmChoice();
    await settle();
    expect(sent()[1]).toEqual({ ...wish, confirm: true });
    expect([own().confirmed, partyFight.mayChoose]).toEqual([true, false]);
  });

  it('isn’t made by taps on fighters while the status effects show', async () => {
    await begin();
    selectSkill(0);
    // With this view open a tap asks about a fighter. It goes to the callback instead of choosing
    // a target, even though a skill is selected.
    partyFight.put({ statusesOpen: true });
    const tellWho = vi.fn();
    tapFighter(4, tellWho);
    await settle();
    expect([tellWho.mock.calls.length, sent()]).toEqual([1, []]);
  });

  // Requests number the player's own side 0 to 2 and the enemies 3 to 5, while the store keeps the
  // order of the record. For the second team that shifts a slot by three: a tap on 1 is sent as 4,
  // the server's 3 is stored as 0 and an ally's target 1 as 4.
  it('counts the own side first, also in the second team', async () => {
    choose(
      { status: ChoiceStatus.accepted },
      { status: ChoiceStatus.alreadyConfirmed, confirmed: { skill: MEND, target: 3, counter: false } },
    );
    await begin(asSecondTeam());
    selectSkill(0);
    tapFighter(1, () => {});
    await settle();
    expect(sent()[0]!.target).toBe(4);
    confirmChoice();
    await settle();
    expect(own()).toMatchObject({ skill: MEND, target: 0, confirmed: true });
    // The slot in this message counts within the own team, so 0 is the first fighter of teams[1].
    server.push(pushAllyChoice, { slot: 0, skill: STRIKE, choice: { target: 1, counter: true, confirmed: true } });
    await settle();
    expect(fight().teams[1][0]!.choice).toMatchObject({ skill: STRIKE, target: 4, counter: true, confirmed: true });
  });

  // With one possible target on each side no tap on a fighter is needed, and there is no ally to
  // show the plan to, so the first request already confirms. The mend goes to slot 0, the strike
  // to slot 3. The argument of useSkill is sent as counter.
  it('is settled at once one against one: the enemy for strikes, oneself for help', async () => {
    choose();
    await begin(arenaFight([ana, nobody, nobody, bea, nobody, nobody]));
    selectSkill(1);
    useSkill(false);
    await settle();
    tell(update(2, { block: turn([]) }), FightMode.arena);
    await untilShown();
    selectSkill(0);
    useSkill(true);
    await settle();
    expect(sent()).toMatchObject([
      { skill: MEND, target: 0, confirm: true },
      { skill: STRIKE, target: 3, confirm: true, counter: true, turn: 2 },
    ]);
  });

  it('can be to skip, once a room. A skill that is chosen after all gives the skip back', async () => {
    choose();
    await begin();
    skipTurn();
    await settle();
    // A skip travels as skill 0 with target 0 but is stored as SKIPPED_TURN, so that it can be
    // told from having chosen nothing yet.
    expect(sent()[0]).toEqual({ skill: 0, target: 0, counter: false, confirm: false, turn: 1 });
    expect([own().skill, fight().room.skipUsed]).toEqual([SKIPPED_TURN, true]);
    selectSkill(0);
    tapFighter(3, () => {});
    await settle();
    // The skip was only announced, not confirmed, so picking a strike frees it for later in the
    // same room.
    expect(fight().room.skipUsed).toBe(false);
    skipTurn();
    await settle();
    confirmChoice();
    await settle();
    expect(sent().at(-1)).toMatchObject({ skill: 0, confirm: true });
    tell(update(2));
    await untilShown();
    skipTurn();
    await settle();
    // Four requests so far: skip, strike, skip again and its confirmation. The next attempt is in
    // the same room after a skip that was used, so it is stopped on the device with a message and
    // nothing is sent.
    expect(sent()).toHaveLength(4);
    expect(npcMessages.shown?.text).toBe('You can only skip one turn per dungeon room');
  });

  // The device thought a use of the mend was left and the server says otherwise. The whole fight
  // is fetched instead of guessing: 3 of 3 uses spent, so 0 are left.
  it('that the server refuses brings the fight as it is', async () => {
    choose({ status: ChoiceStatus.skillSpent });
    await begin();
    willSync({ status: SyncStatus.outOfStep, fight: dungeon({ skills: [{ skill: MEND, uses: 3 }] }) });
    selectSkill(1);
    tapFighter(0, () => {});
    await settle();
    expect(npcMessages.shown?.text).toBe("You can't use this skill anymore");
    expect(partyFight.skills).toEqual([{ skill: MEND, limit: 3, left: 0 }]);
  });
});

describe('while the player chooses', () => {
  it('the others’ choices, who is there and the time come with each comparison', async () => {
    await begin();
    const stopClock = runTurnClock();
    const choice = { target: 3, confirmed: true, counter: false };
    willSync({
      status: SyncStatus.inStep,
      team: {
        deadline: ((10 * 60 + 20) * 60 + 30 + 40) % 43_200,
        choices: [{ skill: MEND, choice }, ...Array(2).fill({ skill: 0, choice: { ...choice, confirmed: false } })],
        present: [false, true, true],
        skipSpent: true,
      },
    });
    await vi.advanceTimersByTimeAsync(12_000);
    stopClock();
    // Bea has left, but the choice she confirmed still counts, so presence and choice are kept
    // apart.
    expect(fight().teams[0][0]!.choice).toMatchObject({ skill: MEND, present: false, confirmed: true });
    expect(fight().room.skipUsed).toBe(true);
    expect(partyFight.secondsLeft).toBeGreaterThan(20);
    expect(partyFight.secondsLeft).toBeLessThan(40);
    // A part of the time was over before the device knew of it.
    expect(partyFight.choiceSeconds).toBe(40);
  });

  // The rows lose the names in different ways. In the first the line drops, and logging in again
  // has to bring them. In the second the line holds and only the answer is missing, so the end of
  // the fight must trigger the next try.
  it.each([
    ['with the line, once it is back', () => server.drop(), () => undefined],
    ['alone, at the end of the fight', () => undefined, () => tell(update(2, { outcome: FightOutcome.secondTeamWon }))],
  ])('names that got lost come later: %s', async (_name, lose, goOn) => {
    const cid = { ...bea, player: 31, name: 'Cid' };
    server.answer(fetchPlayers, () => {
      lose();
      return null;
    });
    await begin(dungeon({ fighters: [cid, ana, nobody, monster(CRAB), nobody, nobody] }));
    const stopClock = runTurnClock();
    await vi.advanceTimersByTimeAsync(100);
    const row = { name: 'Cid', skin: 1, colour: 0, level: 9, finalPath: 0, rankingFlare: 0, profileFlare: 0 };
    // The rows have no player number of their own: they belong to the players asked for by
    // position, which is why the answer repeats the batch and gives one row for each player.
    server.answer(fetchPlayers, ({ batch, players }) => ({
      batch,
      given: players.length,
      rows: players.map(() => row),
    }));
    goOn();
    await vi.advanceTimersByTimeAsync(30_000);
    stopClock();
    expect(displayRowOf(cid.player)).toMatchObject({ name: 'Cid', level: 9 });
  });

  // A deadline doesn't say which half day it means, so the moment closest to now is taken. At
  // 12:00:02 the value 43,195 is 11:59:55, seven seconds ago, and not 23:59:55, almost twelve
  // hours ahead. The last row crosses midnight into the next day.
  it.each([
    ['2026-03-05T11:59:50Z', 5, '2026-03-05T12:00:05Z'],
    ['2026-03-05T12:00:02Z', 43_195, '2026-03-05T11:59:55Z'],
    ['2026-03-05T23:59:50Z', 10, '2026-03-06T00:00:10Z'],
  ])('at %s the deadline %i means %s', (now, seconds, meant) => {
    vi.setSystemTime(new Date(now));
    expect(new Date(deadlineAt(seconds))).toEqual(new Date(meant));
  });
});

// The longer warning needs an ally who is alive and present. In the second row Ana has nobody
// beside her, so only the loss is mentioned.
it.each([
  [true, 'You will not be able to play Multiplayer for a while after you leave a fight.'],
  [false, 'It will be considered a loss.'],
])('leaving somebody who is there (%s) has a price', async (isThere, end) => {
  await begin(isThere ? dungeon() : dungeon({ fighters: [nobody, ana, nobody, monster(CRAB), nobody, nobody] }));
  server.answer(leaveFight, { result: 0 });
  // Not awaited, since the question is answered by a timer that runs only when the clock is moved.
  // Result 0 isn't the answer that lets the player go, so the fight stays open.
  abandonPartyFight();
  await vi.advanceTimersByTimeAsync(2_000);
  expect(questions.at(-1)!.endsWith(end)).toBe(true);
  expect(navigationState.route).toBe('multi');
  server.answer(leaveFight, { result: 1 });
  abandonPartyFight();
  await vi.advanceTimersByTimeAsync(100);
  expect(navigationState.route).toBe('mainMenu');
  // The next match begins before the last one is forgotten.
  await begin(dungeon({ turn: 5 }));
  // The old fight's fade is still waiting to clear everything when this match begins. It compares
  // the fight's number first; without that it would wipe the new match and the turn would read 0.
  expect(fight().turn).toBe(5);
});

describe('the chat', () => {
  const hear = (...messages: { stamp: number; tokens: number[] }[]) => server.push(pushChat, { messages });

  it('takes each message once and leaves out what it has no words for', async () => {
    await begin();
    // A stamp is slot times 10,000 plus minutes and seconds: 59_00 is slot 0 at 59:00 and 20_005
    // is slot 2 at 0:05. Token 110 has no word, so its message is left out of the log, the bubbles
    // and the unread count. The repeated 59_00 is known by its stamp.
    hear({ stamp: 59_00, tokens: [20] }, { stamp: 1_010, tokens: [110] }, { stamp: 20_005, tokens: [1, 2] });
    hear({ stamp: 59_00, tokens: [20] });
    expect(fightChat.log.map(({ slot, stamp }) => [slot, stamp])).toEqual([
      [0, 59_00],
      [2, 20_005],
    ]);
    expect([fightChat.unread, fightChat.bubbles]).toEqual([2, [[20], [], [1, 2]]]);
    toggleChat();
    expect(fightChat.unread).toBe(0);
  });

  // A stamp names only the minute and second, so the hour comes from the clock. The stamp is
  // 10:05:10 in UTC; zones shifted by a half hour change the minute too, to 15:35 and 6:35.
  it.each([
    ['UTC', 10, 5],
    ['Asia/Kolkata', 15, 35],
    ['America/St_Johns', 6, 35],
  ])('tells the time of the player, in %s too', async (zone, hour, minute) => {
    vi.stubEnv('TZ', zone);
    await begin();
    hear({ stamp: 5_10, tokens: [20] });
    // Restored before the check, so that a failing check doesn't leave the zone changed for later
    // tests.
    vi.unstubAllEnvs();
    expect(fightChat.log).toMatchObject([{ hour, minute }]);
  });

  // The stamp goes to the latest fitting hour, with some minutes of leeway for a clock that runs
  // ahead. At 10:20:30 the minute 25 is 4.5 minutes ahead and accepted; 26 would be 5.5 ahead, so
  // it is read as 9:26. The other rows cross into the next hour and back over midnight. Minutes
  // aren't padded here, hence '11:0'.
  it.each([
    ['10:20:30', 25_00, '10:25'],
    ['10:20:30', 26_00, '9:26'],
    ['10:59:58', 2, '11:0'],
    ['00:05:00', 59_00, '23:59'],
  ])('at %s takes the stamp %i for %s, since clocks may be a little ahead', async (now, stamp, meant) => {
    vi.stubEnv('TZ', 'UTC');
    await begin();
    // Set after the match has begun, because begin itself moves the clock by five seconds, which
    // would spoil the limits.
    vi.setSystemTime(new Date(`2026-03-05T${now}Z`));
    hear({ stamp, tokens: [20] });
    vi.unstubAllEnvs();
    expect(fightChat.log.map(({ hour, minute }) => `${hour}:${minute}`)).toEqual([meant]);
  });

  it('keeps a message until it has arrived', async () => {
    await begin();
    // The limit isn't a plain count: 25 is refused after five words, while 50 still gets in as the
    // sixth. After that the draft is full and 10 is left out.
    for (const word of [20, 21, 22, 23, 24, 25, 50, 10]) addWord(word);
    expect(fightChat.draft).toEqual([20, 21, 22, 23, 24, 50]);
    server.answer(sendChatRequest, { status: DeedStatus.refused });
    await sendChat();
    // A refused message stays in the draft, so the player can send it again without putting it
    // together anew. Only the accepted one empties the draft and enters the log.
    expect(fightChat.draft).toHaveLength(6);
    server.answer(sendChatRequest, { status: DeedStatus.done });
    await sendChat();
    const [message] = server.received(sendChatRequest.request);
    // The part above 10,000 is the sender's slot, 1 for Ana.
    expect(Math.floor(message!.message.stamp / 10_000)).toBe(1);
    expect([fightChat.draft, fightChat.log.length]).toEqual([[], 1]);
  });

  // The clock isn't moved between the two, so both would get the same stamp. As messages are told
  // apart by their stamp, the second would be taken for a repeat and vanish; it needs a stamp of
  // its own.
  it('brings two messages of the same second', async () => {
    await begin();
    server.answer(sendChatRequest, { status: DeedStatus.done });
    for (const word of [20, 21]) {
      addWord(word);
      await sendChat();
    }
    const stamps = server.received(sendChatRequest.request).map(({ message }) => message.stamp);
    expect([fightChat.log.map(({ tokens }) => tokens), new Set(stamps).size]).toEqual([[[20], [21]], 2]);
  });

  it('counts minutes by the server’s clock, and shows the time of the phone’s', async () => {
    vi.stubEnv('TZ', 'UTC');
    await begin();
    // The server's clock is now about 3 hours and 7 minutes ahead of the device's. Minute 25 is
    // 13:25 there and 10:18 here, and Ana's own message at 13:27 shows as 10:20.
    setServerClock(Date.parse('2026-03-05T13:27:40Z') / 1000);
    hear({ stamp: 25_00, tokens: [20] });
    server.answer(sendChatRequest, { status: DeedStatus.done });
    addWord(21);
    await sendChat();
    vi.unstubAllEnvs();
    expect(fightChat.log.map(({ hour, minute }) => `${hour}:${minute}`)).toEqual(['10:18', '10:20']);
    // The remainder drops the slot and leaves minute and second, 27:40 by the server's clock.
    expect(server.received(sendChatRequest.request)[0]!.message.stamp % 10_000).toBe(27_40);
  });
});

describe('a rest at a checkpoint', () => {
  const tokens = () => dataStore.read('resourceData')[110]!.count;
  // Ana has 93 of 200 HP and one use of the mend left, so a rest has something to give back in
  // both respects.
  const wounded = dungeon({
    mode: FightMode.grandDungeon,
    place: undefined,
    challenge: 0,
    vitals: [fresh, { ...fresh, hp: 93 }, ...Array(4).fill(fresh)],
    skills: [{ skill: MEND, uses: 2 }],
  });

  beforeEach(async () => {
    await dataStore.update('resourceData', (held) => held.with(110, { count: 5, seen: true }));
    await begin(wounded);
    server.answer(rankGrandDungeon, ({ mode }) => ({ mode, board: { first: 0, total: 0, rows: [] } }));
    server.answer(restAtCheckpoint, { status: RestStatus.rested });
    // The fight isn't at a checkpoint yet, so this must not send anything, let alone take tokens.
    // The room that is won next offers the rest at a price of 2.
    await rest();
    expect(server.received(restAtCheckpoint.request)).toEqual([]);
    const grandDungeon = { challenge: 0, reward: RoomReward.checkpoint, restPrice: 2 };
    tell(
      roomWon(2, CRAB, {
        challengeKept: true,
        nextRoom: { monsters: [monster(CRAB), nobody, nobody] as never, grandDungeon },
      }),
      FightMode.grandDungeon,
    );
    await untilShown();
  });

  // 107 HP are missing, and half of that rounded down is 53, so 93 becomes 146. The mend goes from
  // 1 use left to 2, and the price takes the tokens from 5 to 3.
  it('gives back half of the missing HP and a use of each skill', async () => {
    rest();
    await vi.advanceTimersByTimeAsync(1_000);
    expect(questions.at(-1)).toMatch('spend 2 Challenge Tokens to recover 53 HP');
    expect([hp()[1], partyPlayback.fighters[1]!.currentHp, partyFight.skills[0]!.left]).toEqual([146, 146, 2]);
    expect(tokens()).toBe(3);
  });

  // The server has carried out the rest, but its answer is lost. The client finds out by fetching
  // the fight, where 146 HP and 1 spent use already include the rest. Applying it again would give
  // 173 HP, and asking again would cost two more tokens.
  it('is told as well when the answer got lost, so that nobody pays for another one', async () => {
    server.answer(restAtCheckpoint, () => {
      server.answerKey('resourceData', dataStore.read('resourceData').with(110, { count: 3, seen: true }));
      const vitals = [fresh, { ...fresh, hp: 146 }, ...Array(4).fill(fresh)];
      const rested = { ...wounded, room: 1, turn: 2, vitals, skills: [{ skill: MEND, uses: 1 }] };
      server.answer(syncExchange(FightMode.grandDungeon), ({ turn }) =>
        turn === 0 ? { status: SyncStatus.outOfStep, fight: rested } : { status: SyncStatus.inStep },
      );
      server.drop();
      return null;
    });
    rest();
    await vi.advanceTimersByTimeAsync(5_000);
    expect(npcMessages.shown?.text).toMatch('You rested');
    expect([hp()[1], partyPlayback.fighters[1]!.currentHp, partyFight.skills[0]!.left]).toEqual([146, 146, 2]);
    expect([tokens(), partyFight.atCheckpoint]).toEqual([3, true]);
  });
});

it.each([
  [RoomReward.checkpoint, { room: 10, restPrice: 2, rewards: { coins: 25 } }],
  [RoomReward.rewards, undefined],
])(
  'whoever comes back before the first turn of a room can still rest, if that was offered (%i)',
  async (reward, end) => {
    // The player returns at turn 7, before room 10 has seen a turn. The record alone doesn't say
    // whether a rest was offered; that stood in the update that led to turn 7.
    const stranded = dungeon({ mode: FightMode.grandDungeon, place: undefined, challenge: 3, room: 10, turn: 7 });
    const nextRoom = { monsters: [monster(CRAB), nobody, nobody] as never, grandDungeon: { challenge: 3, reward } };
    if (reward === RoomReward.checkpoint) Object.assign(nextRoom.grandDungeon, { restPrice: 2 });
    const missed = { update: roomWon(7, CRAB, { challengeKept: true, nextRoom }) };
    server.answer(syncExchange(FightMode.grandDungeon), ({ turn }) => {
      // By asking as if it were still at turn 6, the client gets that update again. With a
      // checkpoint in it the result is shown once more, so the rest can be taken, but its 25 coins
      // aren't paid again. With another reward there is nothing to offer, and no result appears.
      if (turn === 6) return { status: SyncStatus.oneTurnMissed, missed };
      return turn === 0 ? { status: SyncStatus.outOfStep, fight: stranded } : { status: SyncStatus.inStep };
    });
    await dataStore.update('partyStatus', ({ own, members }) => ({ own: { ...own, matchToStart: 3 }, members }));
    await vi.advanceTimersByTimeAsync(1_000);
    expect([navigationState.route, fight().turn, coins()]).toEqual(['multi', 7, 0]);
    if (end) expect(partyFight.end).toMatchObject(end);
    else expect(partyFight.end).toBeUndefined();
  },
);

it('"Play Again" goes back into the same queues, and stays for another try until that has worked', async () => {
  await begin();
  tell(update(2, { outcome: FightOutcome.secondTeamWon }));
  await untilShown();
  // The first try loses its answer together with the line. The player must stay at the result, or
  // the only way to try again would be gone.
  server.answer(playAgainRequest, () => {
    server.drop();
    return null;
  });
  playAgain();
  await vi.advanceTimersByTimeAsync(5_000);
  expect([navigationState.route, partyFight.end?.outcome]).toEqual(['multi', 'lost']);
  // The answer names the queues and the equipment preset for each. Queue 3 is a floor, so its
  // preset 1 is stored under floors[3], while preset 4 of queue 50 goes to the arena.
  server.answer(playAgainRequest, {
    queues: [
      { queue: 3, preset: 1 },
      { queue: 50, preset: 4 },
    ],
    pick: { hero: 0 },
  });
  playAgain();
  await vi.advanceTimersByTimeAsync(100);
  expect(dataStore.read('partyStatus').own.queues).toEqual([3, 50]);
  expect(dataStore.read('multiEquipPresets')).toMatchObject({ arena: 4 });
  expect(dataStore.read('multiEquipPresets').floors[3]).toBe(1);
  expect(navigationState.route).toBe('mainMenu');
});
