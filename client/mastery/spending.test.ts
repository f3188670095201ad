/*
 * Runs putPoints and the Elder's remarks against a fake server, with fresh models before each
 * test. Taps go through the real queue and the real store; the tests then compare what the server
 * was asked with what masteryData holds. A handler set with server.answer decides whether a
 * request is granted, refused, held back or lost, and fetchMastery supplies the numbers that count
 * after a failure. The last group calls cheerFor directly and then watches how often a remark
 * reaches the screen.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { MasteryEntry } from '../../protocol/catalogues/enumerations.ts';
import { SpendStatus, spendPoints } from '../../protocol/messages/mastery.ts';
import { fetchMastery } from '../../protocol/messages/refresh.ts';
import { masteryTrees } from '../../rules/mastery/nodes.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { npcMessages } from '../app/npcMessages.ts';
import { resetGameModels } from '../net/accountData.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { affinities } from './affinities.ts';
import { beginCheering, cheerFor } from './cheers.ts';
import { select } from './masteryChamber.ts';
import { putPoints } from './spending.ts';

const { rogue, warrior, will, advancedRogue } = MasteryEntry;
/**
 * The second node of the first tree. Its points are the cap that add hands on as upTo, and the
 * first test relies on that cap being 5.
 */
const [, node] = masteryTrees[0]!;
const none = newCharacterValues.masteryData();

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  resetGameModels(true);
  beginCheering();
  await dataStore.update('basicData', (data) => ({ ...data, level: 20 }));
  // The path starts with one point, so every expected total below is one more than the points
  // added since.
  await dataStore.set('masteryData', none.with(rogue, 1));
});

const asked = () => server.received(spendPoints.request).map(({ entry, points }) => [entry, points]);
const rogueHas = () => dataStore.read('masteryData')[rogue];
const add = (points: number) => putPoints({ entry: rogue, points, upTo: node!.points });

describe('points', () => {
  it('go out one after the other, as long as they are wanted', async () => {
    const answers: (() => void)[] = [];
    server.answer(
      spendPoints,
      () => new Promise((resolve) => answers.push(() => resolve({ status: SpendStatus.added }))),
    );
    const taps = [add(1), add(4), add(1), add(1), add(1), add(1)];
    // Rogue starts at 1 and a point is stored only with its answer, so while request n is open, n
    // requests are out and the path has n points. The tap for 4 is skipped on its turn, as 2 + 4
    // exceeds 5, yet the single ones behind it still go.
    for (let expected = 1; expected <= 4; expected++) {
      await vi.waitFor(() => expect(answers).toHaveLength(expected));
      expect([asked().length, rogueHas()]).toEqual([expected, expected]);
      answers.at(-1)!();
    }
    await Promise.all(taps);
    // Four more at once, and a fifth one, would have been more than the skill takes.
    expect(asked()).toEqual(Array(4).fill([rogue, 1]));
    expect(rogueHas()).toBe(5);
  });

  it.each([
    ['refused', { status: SpendStatus.refused }, 3, 'It seems your growth was hindered, try again'],
    ['lost', null, 1, undefined],
  ])('that are %s leave the numbers to the server and take along what waits', async (_, answer, left, said) => {
    server.answer(spendPoints, answer ?? (() => null));
    server.answer(fetchMastery, { points: none.with(rogue, left) });
    const taps = Promise.all([add(1), add(1)]);
    await vi.advanceTimersByTimeAsync(100);
    expect(npcMessages.shown?.text).toBe(said);
    // Time is moved on before the taps are awaited, so that whatever waits on a timer can finish.
    await vi.advanceTimersByTimeAsync(60_000);
    await taps;
    expect(asked()).toEqual([[rogue, 1]]);
    expect(rogueHas()).toBe(left);

    // A failure empties the queue but doesn't block it: the next tap builds on the refreshed
    // number, 3 to 4 or 1 to 2.
    server.answer(spendPoints, { status: SpendStatus.added });
    await add(1);
    expect(rogueHas()).toBe(left + 1);
  });

  it('count although their answer got lost, and the next ones follow', async () => {
    server.answer(fetchMastery, { points: none.with(rogue, 2) });
    // The handler replaces itself first, so only the first answer is lost. The refresh then
    // reports 2 points where there was 1, which counts as added, and the second tap brings 3.
    server.answer(spendPoints, () => {
      server.answer(spendPoints, { status: SpendStatus.added });
      server.drop();
      return null;
    });
    await Promise.all([add(1), add(1)]);
    expect([asked().length, rogueHas()]).toEqual([2, 3]);
  });

  it('that wait are dropped when the player turns to something else, in either view', async () => {
    let answer = () => {};
    server.answer(spendPoints, () => new Promise((resolve) => (answer = () => resolve({ status: SpendStatus.added }))));
    select({ node: node! });
    const taps = [add(1), add(1)];
    select({ affinity: affinities[0]! });
    taps.push(putPoints({ entry: will, points: 5 }));
    // Each request puts its own resolver into answer, so the test must see the request arrive
    // before it calls it.
    await vi.waitFor(() => expect(asked()).toHaveLength(1));
    answer();
    await vi.waitFor(() => expect(asked()).toHaveLength(2));
    answer();
    await Promise.all(taps);
    expect(asked()).toEqual([
      [rogue, 1],
      [will, 5],
    ]);
  });
});

describe('the Elder', () => {
  it.each([
    [{ entry: warrior, points: 1, total: 1, level: 3 }, 'You learn well, my friend'],
    [{ entry: warrior, points: 1, total: 2, level: 3 }, 'Only 3 more points to unlock your next Skill!'],
    [{ entry: warrior, points: 1, total: 4, level: 3 }, 'Only 1 more point to unlock your next Skill!'],
    [{ entry: warrior, points: 2, total: 4, level: 3 }, 'You learn well, my friend'],
    [{ entry: warrior, points: 4, total: 5, level: 3 }, 'You unlocked a new Skill!\nGo try it out in the Dungeon!'],
    [{ entry: warrior, points: 1, total: 6, level: 14 }, 'Only 9 more points to unlock your next Skill!'],
    [{ entry: warrior, points: 1, total: 16, level: 14 }, 'You learn well, my friend'],
    [{ entry: warrior, points: 1, total: 4, level: 15 }, 'You learn well, my friend'],
    [{ entry: advancedRogue, points: 1, total: 4, level: 14 }, 'You learn well, my friend'],
    [{ entry: will, points: 5, total: 5, level: 3 }, 'The force is strong with you'],
  ])('comments on %o', (spent, text) => {
    expect(cheerFor(spent).text).toBe(text);
  });

  // The taps lie about 16 seconds apart. The second finds the first remark gone and brings none;
  // the third is commented on again.
  it('does so only now and then', async () => {
    server.answer(spendPoints, { status: SpendStatus.added });
    const said: (string | undefined)[] = [];
    for (let tap = 0; tap < 3; tap++) {
      await add(1);
      await vi.advanceTimersByTimeAsync(100);
      said.push(npcMessages.shown?.text);
      await vi.advanceTimersByTimeAsync(16_000);
    }
    expect(said.map(Boolean)).toEqual([true, false, true]);
  });
});
