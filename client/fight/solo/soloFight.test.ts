/*
 * Plays solo runs against a fake server, from entering a dungeon to leaving it, and checks the
 * store, the scene, the dialogs and the requests sent. beforeEach sets up small catalogues and a
 * hero of level 9, enter starts a run, and willAnswer lines up the server's turns. A test then
 * uses play to run a turn to its end, or takeTurn to look at the state in between. Much rests on
 * the difference between the store, read through fight, and the scene, read through fightPlayback,
 * because the store runs ahead. The first turn since a login is booked differently from later
 * ones, so many tests play one beforehand.
 */
import { autorun } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MonsterKind, SkillKind } from '../../../protocol/catalogues/records.ts';
import { fetchSlotData } from '../../../protocol/messages/accounts.ts';
import { fetchKey, keyedValues } from '../../../protocol/messages/refresh.ts';
import {
  CaptureState,
  leaveRun,
  RunStage,
  setTrap,
  TrapStatus,
  type TurnPlayed,
  useSkill as turnExchange,
  useSkillRequest,
} from '../../../protocol/messages/soloFight.ts';
import type { Rewards } from '../../../protocol/records.ts';
import { FighterKind } from '../../../rules/enumerations.ts';
import { MusicPiece } from '../../../rules/sound/musicPieces.ts';
import { dialogs, endAllQuestions } from '../../app/confirmDialog.ts';
import { musicPlayer } from '../../app/music.ts';
import { navigateTo, navigationState } from '../../app/navigation.ts';
import { npcMessages } from '../../app/npcMessages.ts';
import {
  catalogues,
  monsterAt,
  replaceCatalogue,
  resourceAt,
  skillAt,
  statusEffectAt,
} from '../../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../../net/fakeServer.ts';
import { dataStore } from '../../store/dataStore.ts';
import { soloFightRunning } from '../../store/derived.ts';
import { fightPlayback } from '../playback/fightPlayback.ts';
import { entry, turn, uses } from '../playback/recordings/recording.ts';
import { beginRun, type RunPlace } from './beginRun.ts';
import { attemptCapture } from './capture.ts';
import { enterFight } from './enterFight.ts';
import { useSkill } from './playTurn.ts';
import { selectSkill, soloFight } from './soloFight.ts';
import { goInAlone, goOn, leaveOrAbandon, leaveRoom } from './wayOn.ts';

/**
 * These numbers, like MEND below, are places in the catalogues that beforeEach fills; place 0
 * holds a mere filler.
 */
const CRAB = 1;
const SNAKE = 2;
const KEEPER = 3;
const MEND = 2;

let server: FakeServer;
let stopAnswering = () => {};
const questions: string[] = [];

/** Answers every dialog at once and notes its title. */
const answerDialogs = (answer: boolean) => {
  // The earlier autorun has to stop first, or two of them would answer the same dialog. The new
  // one runs at once, so a dialog that is already open is answered too.
  stopAnswering();
  stopAnswering = autorun(() => {
    if (!dialogs.shown) return;
    questions.push(dialogs.shown.question.title ?? '');
    dialogs.shown.answer(answer);
  });
};

beforeEach(async () => {
  // Mend needs one unlock point in mastery entry 4. The masteryData set below holds a 1 at just
  // that place, so the hero has the skill.
  const mend = { ...skillAt(-1), uses: 3, kinds: [SkillKind.heal], masteryEntry: 4 as const, unlockPoints: 1 };
  replaceCatalogue('skills', [skillAt(-1), { ...skillAt(-1), unlockPoints: 0, kinds: [SkillKind.physical] }, mend]);
  // Only the Crab is marked as capturable, and only the Keeper has the keeper's kind; the tests
  // about traps and the approach depend on that.
  replaceCatalogue('monsters', [
    monsterAt(-1),
    { ...monsterAt(-1), name: 'Crab', capturable: true },
    { ...monsterAt(-1), name: 'Snake' },
    { ...monsterAt(-1), name: 'Keeper', kind: MonsterKind.keeper },
  ]);
  // The list must reach beyond place 3, the resource that the rewards in found bring.
  replaceCatalogue('resources', Array(5).fill(resourceAt(-1)));
  replaceCatalogue('statusEffects', Array(41).fill(statusEffectAt(-1)));
  server = await startFakeGame();
  await vi.runAllTimersAsync();
  await dataStore.set('masteryData', [0, 0, 0, 0, 1, ...Array(14).fill(0)]);
  // Level 9 is the level in found, so the usual rewards bring no level-up. A test that wants one
  // gives level 10.
  await dataStore.update('basicData', (data) => ({ ...data, name: 'Mira', level: 9 }));
  questions.length = 0;
  answerDialogs(true);
});

// The store, the page and the dialogs are shared by the tests, so spies and the answering autorun
// must not outlive the test that made them.
afterEach(() => {
  vi.restoreAllMocks();
  stopAnswering();
  navigateTo('login');
});

const enter = async (place: Partial<RunPlace> = {}, monster = CRAB) => {
  // The tests' damage is chosen to fit these values: a blow of 80 fells the monster, and one of
  // 200 fells the hero.
  const opened = { rooms: 3, adaptive: 12, heroHp: 200, monster, monsterLevel: 2, monsterHp: 80 };
  await beginRun({ dungeon: 1, floor: 2, ...place }, opened);
  navigateTo('dung');
  await enterFight();
};

/**
 * These are the same four fields that ask fills in playTurn.ts, here for an ordinary dungeon.
 */
const form = {
  challenge: false,
  grandDungeon: false,
  keeperNow: false,
  isKeeper: (monster: number) => monster === KEEPER,
};
/**
 * Fighter 0 is the hero and fighter 1 the monster, so this is skill 1 used by the hero on the
 * monster.
 */
const blow = (damage: number) => turn([uses(0, 1, 1, [entry('damage', 1, damage)])]);
const found: Rewards = {
  level: 9,
  levelProgress: 40,
  experience: 90,
  coins: 25,
  resources: [{ resource: 3, count: 2 }],
  equipment: [],
};

/** The server's answers to the turns that follow, one after the other. */
const willAnswer = (...answers: (Partial<TurnPlayed> | null)[]) =>
  server.answer(turnExchange(form), () => {
    // Each request takes the next answer from the list. A null, or a list that has run out, leaves
    // the request without an answer.
    const answer = answers.shift();
    if (!answer) return null;
    return {
      kind: 35 as const,
      progress: { stage: RunStage.goesOn, capture: CaptureState.none },
      turn: blow(10),
      ...answer,
    };
  });
/**
 * The blow of 80 matches the monster's hp from enter. The counts belong to the next monster, not
 * to the one that was beaten, and whatever more holds replaces the values above it.
 */
const roomWon = (monster = SNAKE, more: Partial<TurnPlayed> = {}): Partial<TurnPlayed> => ({
  progress: { stage: RunStage.roomWon, capture: CaptureState.none },
  turn: blow(80),
  nextMonster: { monster, level: 3, maxHp: 90 },
  counts: { seen: 4, killed: 1 },
  rewards: found,
  newRecord: false,
  score: 120,
  ...more,
});

const takeTurn = async (skill = 0, counter = false) => {
  selectSkill(skill);
  await useSkill(counter);
};
/** The same, until everything has been shown. */
const play = async (skill = 0, counter = false) => {
  // The turn waits for fake timers, so it is started first, then the timers run, and only then is
  // it awaited. Awaiting it straight away would never end.
  const played = takeTurn(skill, counter);
  await vi.runAllTimersAsync();
  await played;
};
/**
 * This is the stored run, which may be a whole turn ahead of what fightPlayback shows.
 */
const fight = () => dataStore.read('dungFightData');
const requests = () => server.received(useSkillRequest);
/** Turns that follow the first one since the login need no refresh. */
const playFirstTurn = async () => {
  willAnswer({});
  await play();
};

describe('a turn', () => {
  it('is stored at once and shown afterwards', async () => {
    await enter();
    await playFirstTurn();
    // The hero mends, and the monster answers with 30 damage, which takes the hero from 200 to
    // 170.
    willAnswer({ turn: turn([uses(0, MEND, 0), uses(1, 1, 0, [entry('damage', 0, 30)])]) });
    const played = takeTurn(1);
    // A second tap while the first turn is under way must send nothing; the two requests expected
    // at the end are the first turn and one use of MEND.
    await takeTurn(1);
    await vi.waitUntil(() => fight().run.runTurns === 2);
    expect(soloFight).toMatchObject({ busy: true, statusesOpen: true });
    expect(fight().hero.vitals.hp).toBe(170);
    // The store has 170 already while the scene still shows 200, since the blow hasn't been played
    // yet.
    expect(fightPlayback.fighters[0]!.currentHp).toBe(200);
    // MEND started with 3 uses and has 2 left as soon as the turn is stored.
    expect(soloFight.skills.map(({ left }) => left)).toEqual([0, 2]);
    await vi.runAllTimersAsync();
    await played;
    expect(fightPlayback.fighters[0]!.currentHp).toBe(170);
    expect(soloFight).toMatchObject({ busy: false, statusesOpen: false, selectedSkill: -1 });
    expect(requests()).toEqual([
      { runTurns: 0, skill: 1, counter: false },
      { runTurns: 1, skill: MEND, counter: false },
    ]);
  });

  it('pays for the run only when no refresh can have done so', async () => {
    const charges = () => dataStore.read('dungTimers').charges[2];
    const fetched = () => server.received(fetchSlotData.request).length;
    await enter();
    // The count is taken after entering, so that the differences below cover the turns alone.
    const before = fetched();
    await playFirstTurn();
    // The first turn since the login may be in the refreshed data already, so the 5 charges stay
    // as they are and a refresh is sent instead.
    expect([charges(), fetched() - before]).toEqual([5, 1]);
    expect(dataStore.read('bestiaryData')[CRAB]!.seen).toBe(0);

    // In the second run the booking is certain: its first turn takes the charges from 5 to 4 and
    // counts the Crab as seen. Its second turn changes neither, and no further refresh is sent.
    await enter();
    await playFirstTurn();
    await playFirstTurn();
    expect([charges(), fetched() - before]).toEqual([4, 1]);
    expect(dataStore.read('bestiaryData')[CRAB]!.seen).toBe(1);
  });

  it.each([
    ['without an answer', null],
    ['with an answer about nobody', { turn: turn([uses(0, 1, 4)]) }],
  ])('%s is sent once more, and then nothing is added twice', async (_name, answer) => {
    await enter();
    await playFirstTurn();
    // For the missing answer the connection is dropped, and the next answer is set up before null
    // is returned, so that the repeated request finds it. The damaged answer names a fighter 4,
    // whom a fight of two doesn't have.
    if (!answer)
      server.answer(turnExchange(form), () => {
        server.drop();
        willAnswer(roomWon());
        return null;
      });
    else willAnswer(answer, roomWon());
    await play();
    // The first request belongs to the turn played beforehand. The two that remain must be alike,
    // down to runTurns, because they ask for the same turn.
    expect(requests().slice(1)).toEqual(Array(2).fill({ runTurns: 1, skill: 1, counter: false }));
    expect(fight()).toMatchObject({ run: { runTurns: 2, room: 2 }, monster: { id: SNAKE } });
    // The 25 coins are shown to the player but not added, as a repeated turn isn't certain. The
    // refresh of basicData, checked below, brings the true amount.
    expect(dataStore.read('basicData').coins).toBe(0);
    expect(soloFight.roomEnd.rewards.coins).toBe(25);
    expect(server.received(fetchKey.request).map(({ key }) => key)).toContain(keyedValues.basicData.key);
  });

  it('that brought a level says no more of it once a match has begun, and leaves the music to that', async () => {
    await enter();
    // With nobody answering, the level-up dialog stays open, and the match can begin in the middle
    // of it.
    stopAnswering();
    willAnswer(roomWon(SNAKE, { rewards: { ...found, level: 10 } }));
    const played = takeTurn();
    await vi.advanceTimersByTimeAsync(20_000);
    expect(dialogs.shown?.question.title).toBe('Level up!');
    endAllQuestions();
    navigateTo('multi');
    // The spy is set only now, so it hears what the remaining steps of the turn would play, not
    // the music of the dungeon before.
    const playTrack = vi.spyOn(musicPlayer, 'playTrack');
    await vi.runAllTimersAsync();
    expect(dialogs.shown).toBeUndefined();
    await played;
    expect(playTrack).not.toHaveBeenCalled();
    expect(server.received(fetchKey.request).map(({ key }) => key)).toContain(keyedValues.minigameFree.key);
  });

  it('that never gets an answer changes nothing', async () => {
    await enter();
    server.answer(turnExchange(form), () => {
      server.drop();
      return null;
    });
    const before = fight();
    await play();
    // One request and one repetition are all; then the turn is given up, and the hero can choose
    // again with the stored run untouched.
    expect(requests()).toHaveLength(2);
    expect(fight()).toEqual(before);
    expect(soloFight).toMatchObject({ busy: false, selectedSkill: -1, statusesOpen: false });
  });

  // The columns are the code, the message, the uses of MEND left and the page at the end. Code 1
  // sets the 3 uses to 0, code 2 leads out of the dungeon, and 9 stands for a code without a case
  // of its own.
  it.each([
    [1, "You can't use this skill anymore", 0, 'dung'],
    [2, "It seems you're not in a dungeon anymore", 3, 'mainMenu'],
    [9, "I couldn't deliver your message... Please don't shoot the messenger!", 3, 'dung'],
  ])('can be refused: %i', async (code, text, left, route) => {
    await enter();
    server.answer(turnExchange(form), { kind: 36, code });
    const played = takeTurn(1);
    await vi.waitUntil(() => npcMessages.shown);
    expect(npcMessages.shown!.text).toBe(text);
    await played;
    expect(soloFight.skills[1]!.left).toBe(left);
    // The turn doesn't wait for the hero to leave, so the page may change after it has ended.
    await vi.waitUntil(() => navigationState.route === route);
  });

  it('is no counter with a skill that heals', async () => {
    await enter();
    // Skill 1 in the hero's list is MEND, which heals, so playTurn stops before it asks the
    // server.
    await play(1, true);
    expect(requests()).toEqual([]);
  });
});

describe('a won room', () => {
  it('is stored with its rewards before the player is told anything', async () => {
    await enter();
    // With the first turn since the login out of the way, the winning turn is certain and its
    // rewards are added to the store.
    await playFirstTurn();
    stopAnswering();
    willAnswer(roomWon(SNAKE, { rewards: { ...found, level: 10 } }));
    const played = takeTurn();
    await vi.waitUntil(() => dialogs.shown, { timeout: 3_000 });
    expect(dataStore.read('basicData')).toMatchObject({ level: 10, levelProgress: 40, coins: 25 });
    expect(dataStore.read('resourceData')[3]).toEqual({ count: 2, seen: true });
    // The Crab shows no sighting, because its first turn was the uncertain one, but the kill is
    // counted. The Snake has the counts that the server sent along.
    expect(dataStore.read('bestiaryData').slice(1, 3)).toEqual([
      { seen: 0, killed: 1, captured: false },
      { seen: 4, killed: 1, captured: false },
    ]);
    expect(fight()).toMatchObject({
      run: { room: 2, roomTurn: 1, score: 120 },
      hero: { level: 10 },
      monster: { id: SNAKE, vitals: { hp: 90 } },
    });
    // The dialog is still open, so the scene shows the beaten Crab although the store holds the
    // Snake.
    expect(fightPlayback.fighters[1]!.fighter.id).toBe(CRAB);
    expect(soloFightRunning()).toBe(true);

    answerDialogs(true);
    await vi.runAllTimersAsync();
    await played;
    expect(questions).toEqual(['Level up!', 'Floor 2 unlocked!']);
    expect(soloFight).toMatchObject({
      roomOutcome: 'won',
      roomEnd: { monsterId: CRAB, nextMonsterId: SNAKE },
    });
    expect(fightPlayback.fighters[1]).toMatchObject({ currentHp: 90, fighter: { id: SNAKE } });
    leaveRoom();
    expect(soloFight.roomOutcome).toBeUndefined();
  });

  it('before a Dungeon Keeper brings the hero back to full strength', async () => {
    await enter();
    await dataStore.update('dungItems', (items) => ({ ...items, meals: [4, 0, 0] }));
    await dataStore.update('challengeData', (passes) => passes.with(2, 3));
    // The first answer costs the hero 50 hp and one use of MEND, which leaves something to
    // restore. The second wins the last room before the Keeper.
    willAnswer({ turn: turn([uses(0, MEND, 0), uses(1, 1, 0, [entry('damage', 0, 50)])]) }, roomWon(KEEPER));
    await play(1);
    await play();
    // The rooms go from 3 to 4 and the hp from 150 back to 200. Below, MEND has its 3 uses again,
    // the meals are cleared and the passes for floor 2 rise from 3 to 4.
    expect(fight()).toMatchObject({ run: { room: 2, roomCount: 4 }, hero: { vitals: { hp: 200 } } });
    expect(soloFight.skills[1]!.left).toBe(3);
    expect(dataStore.read('dungItems').meals).toEqual([0, 0, 0]);
    expect(dataStore.read('challengeData')[2]).toBe(4);
  });

  it.each([
    [true, 'Crab captured!'],
    [false, 'Capture failure'],
  ])('shows whether the trap snapped: %s', async (captured, title) => {
    await enter();
    await playFirstTurn();
    // The turn itself reports a trap that is set; winRoom must turn that into a spent one, whether
    // or not the capture worked.
    willAnswer(roomWon(SNAKE, { progress: { stage: RunStage.roomWon, capture: CaptureState.trapSet }, captured }));
    await play();
    expect(questions).toEqual([title]);
    expect(dataStore.read('bestiaryData')[CRAB]!.captured).toBe(captured);
    expect(dataStore.read('dungItems').capture).toBe(CaptureState.spent);
  });
});

describe('the end of a run', () => {
  const progress = (stage: RunStage) => ({ stage, capture: CaptureState.none });
  // The blow of 200 is exactly the hp that enter gives the hero.
  const defeat = turn([uses(1, 1, 0, [entry('damage', 0, 200)])]);

  it.each<[string, Partial<TurnPlayed>]>([
    ['won', roomWon(SNAKE, { progress: progress(RunStage.completed) })],
    ['lost', { progress: progress(RunStage.defeat), turn: defeat, newRecord: true, score: 70 }],
  ])('that is %s leaves nothing to come back to', async (outcome, answer) => {
    await enter();
    willAnswer(answer);
    await play();
    expect(soloFight.roomOutcome).toBe(outcome);
    expect(fight().hero.kind).toBe(FighterKind.runOver);
    expect(soloFightRunning()).toBe(false);
    // Dialogs from the won room are forgotten here, so the empty list below shows that leaving a
    // finished run asks nothing.
    questions.length = 0;
    // Both ways out are taken at once, yet the server may hear of it only once.
    leaveRoom();
    leaveOrAbandon();
    await vi.runAllTimersAsync();
    expect(server.received(leaveRun)).toHaveLength(1);
    expect(questions).toEqual([]);
    expect(navigationState.route).toBe('mainMenu');
  });

  // The columns are the place, the turns played, the expected question and the meals left
  // afterwards. Meals are lost only once a turn has been played.
  it.each([
    [{}, 0, 'Are you sure you want to leave this dungeon?', [4, 0, 0]],
    [
      {},
      1,
      'Are you sure you want to leave this dungeon?\n\nYou will need another charge of the portal to come back in, and what you have eaten is used up.',
      [0, 0, 0],
    ],
    [
      { makerId: 300 },
      0,
      'Are you sure you want to leave this dungeon? It will be considered as a failed attempt if you do.',
      [4, 0, 0],
    ],
  ])('by leaving %o after %i turns', async (place, runTurns, message, meals) => {
    stopAnswering();
    await dataStore.update('dungItems', (items) => ({ ...items, meals: [4, 0, 0] }));
    await enter(place);
    // The number of turns is written straight into the store, so no turn needs to be played and
    // the hero stays unhurt.
    await dataStore.update('dungFightData', ({ run, ...fighters }) => ({ run: { ...run, runTurns }, ...fighters }));
    const before = fight();
    leaveOrAbandon();
    // The second tap comes while the question is being asked and must not bring another one.
    leaveOrAbandon();
    await vi.waitUntil(() => dialogs.shown);
    expect(dialogs.shown!.question.message).toBe(message);
    answerDialogs(false);
    await vi.runAllTimersAsync();
    // After a "no" the stored run is the same as before.
    expect(fight()).toEqual(before);
    expect(questions).toHaveLength(1);

    answerDialogs(true);
    await leaveOrAbandon();
    expect(navigationState.route).toBe('mainMenu');
    // The meals are checked as soon as the page has changed. The fight itself is cleared later by
    // forgetRun, so the timers run before the hero is expected to be empty.
    expect(dataStore.read('dungItems').meals).toEqual(meals);
    await vi.runAllTimersAsync();
    expect(fight().hero.kind).toBe(FighterKind.empty);
    expect(server.received(leaveRun)).toHaveLength(1);
  });
});

describe('coming back', () => {
  it('shows the fight where it was', async () => {
    await enter();
    willAnswer({ turn: turn([uses(1, 1, 0, [entry('damage', 0, 50)])]) });
    const played = takeTurn();
    await vi.waitUntil(() => fight().run.runTurns === 1);
    // This is taken before the blow has been shown. Entering again later must neither change the
    // stored run nor strike a second time, so the hero stays at 150.
    const stored = fight();
    await vi.runAllTimersAsync();
    await played;
    await enterFight();
    expect(fight()).toEqual(stored);
    expect(fightPlayback.fighters[0]!.currentHp).toBe(150);
  });

  it('to a run that is over leads to the village', async () => {
    await enter();
    // An hp of 0 is the mark that endRun leaves, so this is a run that was left before it could be
    // cleared.
    await dataStore.update('dungFightData', ({ hero, ...rest }) => ({
      ...rest,
      hero: { ...hero, vitals: { ...hero.vitals, hp: 0 } },
    }));
    await enterFight();
    await vi.waitUntil(() => navigationState.route === 'mainMenu');
    expect(questions).toEqual([]);
  });

  it.each([
    [9, true],
    [5, false],
  ])('shows the approach of a Dungeon Keeper, unless the hero is too young: level %i', async (level, open) => {
    // This replaces the level 9 from beforeEach, before the hero enters.
    await dataStore.update('basicData', (data) => ({ ...data, level }));
    await enter({}, KEEPER);
    expect(soloFight.helpViewOpen).toBe(open);
  });

  it('after a restart knows a Dungeon Keeper, even if the tables come late', async () => {
    await enter({}, KEEPER);
    const { monsters } = catalogues;
    replaceCatalogue('monsters', []);
    // The call is awaited only after the monsters are back in the catalogue, so it has to bear
    // their absence while the timers run.
    const coming = enterFight();
    await vi.runAllTimersAsync();
    replaceCatalogue('monsters', [...monsters]);
    await coming;
    expect(soloFight.helpViewOpen).toBe(true);
  });

  it('hears the Dungeon Keeper only after going in, also after a restart on the approach', async () => {
    // The spy listens from before the hero enters, so a Keeper's piece that starts too early, in
    // the last room or on the approach, is noticed.
    const playTrack = vi.spyOn(musicPlayer, 'playTrack');
    await enter();
    willAnswer(roomWon(KEEPER));
    await play();
    goOn();
    await enterFight();
    expect(playTrack).not.toHaveBeenCalledWith(MusicPiece.keeper);
    goInAlone();
    expect(playTrack).toHaveBeenLastCalledWith(MusicPiece.keeper);
  });

  it('to a Dungeon Keeper who has struck already needs no approach', async () => {
    await enter({}, KEEPER);
    goInAlone();
    await playFirstTurn();
    // With one turn stored, entering the fight again must leave the approach closed.
    await enterFight();
    expect(soloFight.helpViewOpen).toBe(false);
  });
});

describe('a trap', () => {
  // The columns are the server's answer, the stored state of the trap, the Crab's captured mark
  // and the message. The answer that the Crab is captured already corrects the bestiary and leaves
  // the attempt unspent.
  it.each([
    [TrapStatus.set, CaptureState.trapSet, false, 'The trap is set. Knock it out so we can try to capture it!'],
    [TrapStatus.notCapturable, CaptureState.none, false, "This monster can't be captured"],
    [TrapStatus.captured, CaptureState.none, true, 'You have already captured this monster'],
    [TrapStatus.spent, CaptureState.spent, false, 'You can only attempt to capture a monster once per dungeon run'],
  ])('answer %i', async (status, capture, captured, text) => {
    await enter();
    server.answer(setTrap, { status });
    attemptCapture();
    await vi.waitUntil(() => npcMessages.shown);
    expect(npcMessages.shown!.text).toBe(text);
    expect(dataStore.read('dungItems').capture).toBe(capture);
    expect(dataStore.read('bestiaryData')[CRAB]!.captured).toBe(captured);
  });

  it('is not set for who has a charm against it', async () => {
    // The Snake isn't marked as capturable in the catalogue, so the attempt ends before a request
    // goes out, unlike the notCapturable answer above.
    await enter({}, SNAKE);
    await attemptCapture();
    expect(server.received(setTrap.request)).toEqual([]);
  });
});
