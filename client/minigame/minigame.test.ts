/*
 * Plays the memory minigame from the choice of a floor to its reward against a fake server and a
 * faked clock, and checks the screens, the stored data and the requests sent. A test sets the
 * server's answer, picks a floor or pays, then moves the time on past the countdown, the turning
 * of cards or the wait for a lost answer. The models are shared between tests, so beforeEach
 * leaves a running game and sets the starting values, while payment.open drops an earlier offer.
 * The later tests follow a payment through lost answers and endings to see when resources are
 * asked for again.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { endMemory, MemoryPay, MemoryStatus, startMemory } from '../../protocol/messages/minigame.ts';
import { dialogs } from '../app/confirmDialog.ts';
import { navigateTo, navigationState } from '../app/navigation.ts';
import { equipmentAt, replaceCatalogue, resourceAt } from '../catalogue/tables.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { leaveMinigame } from './leaveMinigame.ts';
import { memoryGame } from './memoryGame.ts';
import { payment, pickFloor, startPaidGame } from './payment.ts';

/**
 * Number 0 is no piece, so the catalogue gets PIECES + 1 entries. Nine pieces are enough for the
 * eight pairs of a full board.
 */
const PIECES = 9;
/**
 * Milliseconds that a usual game lasts, counted from the end of the countdown.
 */
const LIMIT = 40_000;
const { started, noFreeAttempt, resourcesDiffer } = MemoryStatus;

/**
 * The index is the resource's number. With 8 each of 1, 2 and 3, no single kind is enough for the
 * price of 10, but 24 together cover the 20 for extra time.
 */
const bag = [0, 8, 8, 8].map((count) => ({ count, seen: true }));

let server: FakeServer;
beforeEach(async () => {
  server = await startFakeGame();
  memoryGame.leave();
  replaceCatalogue('equipment', Array(PIECES + 1).fill(equipmentAt(-1)));
  replaceCatalogue('resources', Array(4).fill(resourceAt(-1)));
  await dataStore.update('basicData', (data) => ({ ...data, level: 7 }));
  await dataStore.set('minigameFree', { attempts: 2 });
  await dataStore.set('resourceData', bag);
  server.answer(startMemory, { status: started, gift: undefined });
});

/**
 * Promises settle along the way too, so even wait(0) lets an answer arrive that is already under
 * way.
 */
const wait = (time: number) => vi.advanceTimersByTimeAsync(time);
const sent = () => server.received(endMemory.request);

const begin = async (): Promise<void> => {
  await pickFloor(0);
  await wait(3_000);
  expect(memoryGame.screen).toBe('board');
};

/** Each card takes a second, which no tap is too fast for. */
const tap = async (place: number): Promise<void> => {
  memoryGame.tap(place);
  await wait(1_000);
};

const likeOf = (place: number): number => {
  const { item } = memoryGame.cards[place]!;
  return memoryGame.cards.findIndex((card, other) => other !== place && card.item === item);
};

const unlikeOf = (place: number): number => {
  const { item } = memoryGame.cards[place]!;
  return memoryGame.cards.findIndex((card) => card.item !== item && !card.matched);
};

const findPairs = async (count: number): Promise<void> => {
  for (let pair = 0; pair < count; pair++) {
    // Looked up anew for each pair, since the two taps before have matched one. A pair takes two
    // seconds, so seven pairs take 14.
    const place = memoryGame.cards.findIndex(({ matched }) => !matched);
    const like = likeOf(place);
    await tap(place);
    await tap(like);
  }
};

describe('a game', () => {
  it('is won with all pairs, and paid for with what the server names, also when its first answers get lost', async () => {
    // Counts down with each request: at 2 and 1 the answer is lost, at 0 the prize comes.
    let losses = 2;
    server.answer(endMemory, () => (losses-- > 0 ? null : { item: 3, level: 1 }));
    await begin();
    expect(dataStore.read('minigameFree').attempts).toBe(1);
    expect(memoryGame.cards).toHaveLength(16);
    await findPairs(8);
    // Sixteen taps a second apart put the last one 15 seconds after the first, and the clock stops
    // with that pair.
    expect([memoryGame.screen, memoryGame.seconds]).toEqual(['victory', 15]);
    await wait(60_000);
    expect(memoryGame.reward).toBeUndefined();
    // Meanwhile the new piece has come with the player's other things.
    const owned = { shownLevel: 2, isNew: true };
    await dataStore.update('equipData', () =>
      Array(PIECES + 1)
        .fill({ shownLevel: 0, isNew: false })
        .with(3, owned),
    );
    await memoryGame.claim();
    // Level 1 is what the store shows as level 2. The player has that piece already, so claiming
    // must leave the stored entry as it is, with its isNew.
    expect(memoryGame.reward).toEqual({ item: 3, level: 1, kept: true });
    expect(dataStore.read('equipData')[3]).toEqual(owned);
    expect(sent()).toEqual(Array(3).fill({ lost: false, seconds: 15 }));
  });

  it('is lost when its time is over, also while the last card turns', async () => {
    await begin();
    await findPairs(7);
    const place = memoryGame.cards.findIndex(({ matched }) => !matched);
    const like = likeOf(place);
    await tap(place);
    // Seven pairs and one card took 15 seconds, so the last tap comes at 39.8 of 40 seconds and
    // the time runs out before its card has turned.
    await wait(LIMIT - 15_000 - 200);
    memoryGame.tap(like);
    await wait(1_000);
    expect([memoryGame.screen, memoryGame.cardsLeft]).toEqual(['defeat', 2]);
    expect(sent()).toEqual([{ lost: true, seconds: 40 }]);
  });

  it('has as many pairs as there are pieces', async () => {
    // Four entries without number 0 leave three pieces, so three pairs win the game.
    replaceCatalogue('equipment', Array(4).fill(equipmentAt(-1)));
    server.answer(endMemory, { item: 0, level: 0 });
    await begin();
    await findPairs(3);
    await wait(0);
    expect([memoryGame.screen, memoryGame.reward]).toEqual(['victory', 'nothing']);
    expect(sent()).toHaveLength(1);
  });

  it('that is left is told as lost, and its clock stops', async () => {
    await pickFloor(0);
    // Leaving does nothing during the countdown: the call ends without an answered dialog, and the
    // screen stays.
    await leaveMinigame();
    expect(memoryGame.screen).toBe('countdown');
    // Three seconds of countdown and ten of play, which is the 10 that the server is told.
    await wait(13_000);
    const leaving = leaveMinigame();
    await vi.waitFor(() => expect(dialogs.shown?.question.title).toBe('Leave Game'));
    dialogs.shown!.answer(false);
    await leaving;
    expect(memoryGame.screen).toBe('board');
    memoryGame.leave();
    // A clock that still ran would reach the limit here and report a second loss.
    await wait(LIMIT);
    expect(memoryGame.screen).toBe('start');
    expect(sent()).toEqual([{ lost: true, seconds: 10 }]);
  });
});

describe('cards', () => {
  const faceUp = () => memoryGame.cards.flatMap((card, place) => (card.faceUp ? [place] : []));

  it('that differ turn back', async () => {
    await begin();
    const other = unlikeOf(0);
    await tap(0);
    // A second tap on the same card must neither turn it back nor count as the other card of a
    // pair.
    await tap(0);
    expect(faceUp()).toEqual([0]);
    memoryGame.tap(other);
    await wait(400);
    expect(faceUp()).toEqual([0, other]);
    await wait(1_000);
    expect(faceUp()).toEqual([]);
  });

  it('turn no faster than two a second', async () => {
    await begin();
    // Moves on to the next full second of the clock, so that the taps at 0, 0 and 600 ms all fall
    // within the same one.
    await wait(1_000 - (Date.now() % 1_000));
    memoryGame.tap(0);
    memoryGame.tap(1);
    await wait(600);
    memoryGame.tap(1);
    expect(faceUp()).toEqual([0]);
  });
});

describe('a start', () => {
  it('without a free attempt leads to the payment', async () => {
    server.answer(startMemory, { status: noFreeAttempt, gift: undefined });
    await pickFloor(0);
    expect([memoryGame.screen, dataStore.read('minigameFree').attempts]).toEqual(['payment', 0]);
  });

  it('costs what the player chooses', async () => {
    payment.open(0);
    // Nine tries meet both limits: of resource 2 the player has just 8, and then the price of 10
    // leaves room for two of resource 1.
    for (const resource of [2, 1]) for (let count = 0; count < 9; count++) payment.add(resource);
    expect(payment.chosen).toEqual([1, 1, ...Array(8).fill(2)]);
    payment.setExtraTime(true);
    // The price is now 20 and the ten chosen stay: 8 of resource 3 make 18, and two more of
    // resource 1 fill it up.
    for (const resource of [3, 1]) for (let count = 0; count < 9; count++) payment.add(resource);
    expect([payment.countOf(1), payment.countOf(2), payment.countOf(3)]).toEqual([4, 8, 8]);
    // Back at 10, the offer is cut from its end. It is sorted by number, so all of resource 3 and
    // two of resource 2 go.
    payment.setExtraTime(false);
    expect([payment.countOf(1), payment.countOf(2), payment.countOf(3)]).toEqual([4, 6, 0]);
    payment.remove(2);
    // Nine resources don't meet the price, so nothing is sent.
    await startPaidGame();
    expect(server.received(startMemory.request)).toEqual([]);
    payment.add(3);
    // As with a double tap, two calls at once must pay once: 8 less 4, 5 and 1 leaves 4, 3 and 7.
    await Promise.all([startPaidGame(), startPaidGame()]);
    expect(server.received(startMemory.request)).toEqual([
      { floor: 0, pay: MemoryPay.usual, resources: [1, 1, 1, 1, 2, 2, 2, 2, 2, 3] },
    ]);
    expect(dataStore.read('resourceData').map(({ count }) => count)).toEqual([0, 4, 3, 7]);
  });

  it('for more than the server knows of is chosen anew', async () => {
    server.answer(startMemory, { status: resourcesDiffer, gift: undefined });
    payment.open(0);
    for (let count = 0; count < 8; count++) payment.add(1);
    for (let count = 0; count < 2; count++) payment.add(2);
    await startPaidGame();
    expect([memoryGame.screen, payment.chosen]).toEqual(['payment', []]);
  });

  it('brings a gift, which is looked at before the cards are dealt', async () => {
    navigateTo('minigame');
    server.answer(startMemory, { status: started, gift: { item: 2, level: 0 } });
    const starting = pickFloor(0);
    await vi.waitFor(() => expect(dialogs.shown?.question.title).toBe('Bonus Equipment'));
    expect(memoryGame.screen).toBe('start');
    // The gift is stored before the dialog shows it, so it isn't lost if the player never closes
    // that.
    expect(dataStore.read('equipData')[2]!.shownLevel).toBe(1);
    // Until the cards are dealt the start is still busy, and leaving must not take the player away
    // from it.
    await leaveMinigame();
    expect(navigationState.route).toBe('minigame');
    dialogs.shown!.answer(true);
    await starting;
    expect(memoryGame.screen).toBe('countdown');
  });

  it('whose answer got lost can be asked for again, though the attempt is used up', async () => {
    server.answer(startMemory, () => null);
    const starting = pickFloor(0);
    await wait(60_000);
    await starting;
    // The device remembers the start without resources, so floor 0 can be asked for again with no
    // attempt left.
    await dataStore.set('minigameFree', { attempts: 0 });
    server.answer(startMemory, { status: started, gift: undefined });
    await pickFloor(0);
    expect([memoryGame.screen, dataStore.read('minigameFree').attempts]).toEqual(['countdown', 0]);
  });

  // Offers 10 of 16 held and gets no answer, so the device notes that 6 would be left if the smith
  // took them. The request goes out twice in that minute.
  const payWithoutAnswer = async () => {
    await dataStore.set('minigameFree', { attempts: 0 });
    server.answer(startMemory, () => null);
    payment.open(0);
    for (const resource of [1, 2]) for (let count = 0; count < 5; count++) payment.add(resource);
    const paying = startPaidGame();
    await wait(60_000);
    await paying;
  };

  it('that was paid with the last resources, and whose answer got lost, needs no others', async () => {
    await payWithoutAnswer();
    // Nothing held is no more than the 6 noted, so the payment counts as taken and is sent again
    // unchanged. Opening floor 1 meanwhile must not alter it.
    await dataStore.set('resourceData', []);
    payment.open(1);
    server.answer(startMemory, { status: started, gift: undefined });
    await pickFloor(0);
    const [paid, ...again] = server.received(startMemory.request);
    expect(again).toEqual([paid, paid]);
    expect(memoryGame.screen).toBe('countdown');
    // Long enough for the new game to be lost, which ends what was paid for.
    await wait(60_000);
    await pickFloor(0);
    expect(memoryGame.screen).toBe('payment');
  });

  const leaveByHand = async () => {
    const leaving = leaveMinigame();
    // Throws while no dialog is up, which makes waitFor try again.
    await vi.waitFor(() => dialogs.shown!.answer(true));
    await leaving;
  };

  const winOffline = async () => {
    server.answer(endMemory, () => null);
    await findPairs(8);
    expect(memoryGame.screen).toBe('victory');
  };

  // The leave() after each ending doesn't settle the payment; what counts is whether the game was
  // lost or left by hand before it.
  it.each([
    ['costs nothing after a game that a match or a broken connection ended', async () => {}, 'countdown'],
    ['costs nothing after a game whose prize never came', winOffline, 'countdown'],
    ['costs something after a game that was lost', () => wait(LIMIT + 10_000), 'payment'],
    ['costs something after a game that was left', leaveByHand, 'payment'],
  ])('%s', async (_name, end, screen) => {
    await dataStore.set('minigameFree', { attempts: 0 });
    payment.open(0);
    payment.setExtraTime(true);
    // Fills the 20 with 8, 8 and 4. Once the start is answered, the device keeps the payment
    // without its resources, so a refilled bag doesn't make it look untaken.
    for (const resource of [1, 2, 3]) for (let count = 0; count < 8; count++) payment.add(resource);
    await startPaidGame();
    await wait(3_000);
    await end();
    memoryGame.leave();
    // A match brings others of the same.
    await dataStore.set('resourceData', bag);
    await pickFloor(0);
    expect(memoryGame.screen).toBe(screen);
    const [, ...again] = server.received(startMemory.request);
    expect(again).toEqual(screen === 'payment' ? [] : [{ floor: 0, pay: MemoryPay.extraTime, resources: [] }]);
    // Once for each payment.
    memoryGame.leave();
    await pickFloor(0);
    expect(memoryGame.screen).toBe('payment');
  });

  // The full bag holds 16 of the offered kinds, more than the 6 that a taken payment would have
  // left, so that payment is not repeated. Two requests come from the unanswered payment, the
  // third from the free attempt.
  it.each([
    ['asks for a payment that never reached the smith once more', 0, 'payment', 2],
    ['takes no resources while there is a free attempt', 1, 'countdown', 3],
  ])('%s', async (_name, attempts, screen, starts) => {
    await payWithoutAnswer();
    await dataStore.set('minigameFree', { attempts });
    await dataStore.set('resourceData', bag);
    server.answer(startMemory, { status: started, gift: undefined });
    await pickFloor(0);
    expect(memoryGame.screen).toBe(screen);
    const sent = server.received(startMemory.request);
    expect(sent).toHaveLength(starts);
    if (attempts > 0) expect(sent.at(-1)).toMatchObject({ pay: MemoryPay.free, resources: [] });
  });
});
