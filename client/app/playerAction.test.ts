import { beforeEach, describe, expect, it, vi } from 'vitest';
import { u8, u16 } from '../../protocol/blocks.ts';
import { question } from '../../protocol/exchange.ts';
import { fetchKey, keyedValues } from '../../protocol/messages/refresh.ts';
import { newCharacterValues } from '../../rules/newPlayer.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { lines, npcLines } from '../net/npcLines.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { dialogs } from './confirmDialog.ts';
import { npcMessages } from './npcMessages.ts';
import { playerAction, refusal } from './playerAction.ts';
import { smith, undelivered } from './speakers.ts';

const sell = question(250, { item: u8 }, { status: u8, coins: u16 });

vi.mock('../store/synchronisation.ts', { spy: true });

interface Sale {
  item: number;
}

let server: FakeServer;
const told = vi.fn();
let price: number;
let isClosed: boolean;

const sellItem = playerAction({
  exchange: sell,
  request: ({ item }: Sale) => ({ item }),
  check: ({ item }) => (item === 0 || isClosed) && refusal(smith('You have nothing to sell')),
  ask: ({ item }) => (item > 100 ? { message: `Sell it for ${price} coins?`, button: 'Sell' } : undefined),
  answers: {
    0: {
      store: ({ read }, { coins }) => ({ basicData: { ...read('basicData'), coins: read('basicData').coins + coins } }),
      say: ({ coins }) => smith(`Here are ${coins} coins`),
      after: (_answer, { item }) => told(item),
    },
    2: { say: smith("I don't need this"), refresh: ['purchaseData'] },
    3: {
      after: () => {
        throw new Error('A slip of ours');
      },
    },
  },
  unanswered: { say: smith('Where did you go?'), refresh: ['purchaseData'] },
});

beforeEach(async () => {
  told.mockClear();
  price = 30;
  isClosed = false;
  server = await startFakeGame();
});

const coins = () => dataStore.read('basicData').coins;

it('stores, says and does what belongs to the answer, once for two quick taps', async () => {
  server.answer(sell, { status: 0, coins: 30 });
  const first = sellItem({ item: 7 });
  expect(sellItem.busy.isUp).toBe(true);
  expect(await sellItem({ item: 8 })).toBeUndefined();
  expect(await first).toMatchObject({ coins: 30 });
  expect(coins()).toBe(30);
  expect(npcMessages.shown?.text).toBe('Here are 30 coins');
  expect(told.mock.calls).toEqual([[7]]);
  expect(server.received(sell.request)).toEqual([{ item: 7 }]);
  expect(sellItem.busy.isUp).toBe(false);
});

it.each([
  ['has a line for every other status', { status: 9, coins: 0 }, undelivered().text],
  ['has a line for silence', null, 'Where did you go?'],
])('%s', async (_name, answer, line) => {
  server.answer(sell, () => {
    if (!answer) server.drop();
    return answer;
  });
  await sellItem({ item: 7 });
  expect(coins()).toBe(0);
  expect(npcMessages.shown?.text).toBe(line);
  expect(sellItem.busy.isUp).toBe(false);
});

it('fetches again what the server knows better', async () => {
  server.answer(sell, { status: 2, coins: 0 });
  await vi.runAllTimersAsync();
  const before = server.received(fetchKey.request).length;
  await sellItem({ item: 7 });
  expect(npcMessages.shown?.text).toBe("I don't need this");
  expect(server.received(fetchKey.request).slice(before)).toEqual([{ key: keyedValues.purchaseData.key }]);
});

it('fetches quietly what may have changed when no answer came, once the button works again', async () => {
  await dataStore.set('basicData', { ...dataStore.read('basicData') });
  const refreshed = new Promise((resolve) =>
    vi.mocked(storeRefresh).mockImplementationOnce(async (key, options) => {
      resolve({ key, options, busy: sellItem.busy.isUp });
      return true;
    }),
  );
  server.answer(sell, () => {
    server.drop();
    return null;
  });
  await sellItem({ item: 7 });
  expect(await refreshed).toEqual({ key: 'purchaseData', options: { show: false }, busy: false });
});

const nextQuestion = async () => {
  await vi.waitUntil(() => dialogs.shown);
  return dialogs.shown!;
};

it('asks nobody when a check fails or the player says no', async () => {
  await sellItem({ item: 0 });
  expect(npcMessages.shown?.text).toBe('You have nothing to sell');
  const asked = sellItem({ item: 200 });
  (await nextQuestion()).answer(false);
  expect(await asked).toBeUndefined();
  expect(server.received(sell.request)).toEqual([]);
  expect(sellItem.busy.isUp).toBe(false);
});

it('holds to what the player agreed to', async () => {
  server.answer(sell, { status: 0, coins: 20 });
  const asked = sellItem({ item: 200 });
  const question = await nextQuestion();
  price = 20;
  question.answer(true);
  await vi.waitUntil(() => dialogs.shown && dialogs.shown !== question);
  expect(dialogs.shown!.question.message).toBe('Sell it for 20 coins?');
  expect(server.received(sell.request)).toEqual([]);
  dialogs.shown!.answer(true);
  expect(await asked).toMatchObject({ coins: 20 });

  const later = sellItem({ item: 200 });
  const last = await nextQuestion();
  isClosed = true;
  last.answer(true);
  expect(await later).toBeUndefined();
  expect(server.received(sell.request)).toHaveLength(1);
});

it('can be tried again after an error', async () => {
  server.answer(sell, { status: 3, coins: 0 });
  await expect(sellItem({ item: 7 })).rejects.toThrow('A slip of ours');
  expect(sellItem.busy.isUp).toBe(false);
});

describe('what costs something, when its answer got lost', () => {
  const buySword = playerAction({
    exchange: sell,
    request: ({ item }: Sale) => ({ item }),
    answers: {
      0: {
        store: ({ read }) => ({ basicData: { ...read('basicData'), coins: 0 } }),
        say: ({ coins }) => smith(`Here's your sword, for ${coins} coins`),
        after: (_answer, { item }) => told(item),
      },
    },
    lost: {
      in: ['basicData'],
      answer: (_given, { basicData }) => coins() < basicData.coins && { status: 0, coins: basicData.coins - coins() },
    },
  });
  const holding = (coins: number) => ({ ...newCharacterValues.basicData(), coins });
  const sent = () => server.received(sell.request).length;
  /** The server takes the coins or not, and nobody hears of it. */
  const loseAnswer = (left: number, { reachable = true } = {}) =>
    server.answer(sell, () => {
      server.answerKey('basicData', holding(left));
      server.reachable = reachable;
      server.drop();
      return null;
    });

  const complaints: unknown[] = [];
  npcLines.listen((line) => complaints.push(line));

  beforeEach(async () => {
    complaints.length = 0;
    await vi.advanceTimersByTimeAsync(20_000);
    await dataStore.set('basicData', holding(50));
    server.answerKey('basicData', holding(50));
  });

  it('is told as if it had come', async () => {
    loseAnswer(20);
    expect(await buySword({ item: 7 })).toEqual({ status: 0, coins: 30 });
    expect(npcMessages.shown?.text).toBe("Here's your sword, for 30 coins");
    expect([coins(), told.mock.calls]).toEqual([20, [[7]]]);
  });

  it("is told as a failure when the server hasn't done it", async () => {
    loseAnswer(50);
    expect(await buySword({ item: 7 })).toBeUndefined();
    expect(npcMessages.shown?.text).toBe(undelivered().text);
    expect(told).not.toHaveBeenCalled();
  });

  it("can't be asked for again before the connection is back and tells", async () => {
    loseAnswer(20, { reachable: false });
    await buySword({ item: 7 });
    expect(complaints).toHaveLength(1);
    await buySword({ item: 7 });
    expect(sent()).toBe(1);
    // Whoever is told to try again does so after a reload, too.
    expect(complaints).toEqual([lines.outcomeUnknown, lines.outcomeUnknown]);

    server.reachable = true;
    await buySword({ item: 7 });
    await vi.advanceTimersByTimeAsync(20_000);
    expect([coins(), sent(), told.mock.calls]).toEqual([20, 1, [[7]]]);
    server.answer(sell, { status: 0, coins: 20 });
    await buySword({ item: 8 });
    expect([coins(), sent()]).toEqual([0, 2]);
  });

  it.each([
    ['worked', 20, lines.itWorked.text],
    ['failed', 50, undelivered().text],
  ])(
    'is heard of once the connection is back, also where nobody says anything else: it %s',
    async (_how, left, text) => {
      const buyQuietly = playerAction({
        exchange: sell,
        request: ({ item }: Sale) => ({ item }),
        answers: { 0: {} },
        unanswered: {},
        lost: {
          in: ['basicData'],
          answer: (_given, { basicData }) => coins() < basicData.coins && { status: 0, coins: 0 },
        },
      });
      loseAnswer(left);
      await buyQuietly({ item: 7 });
      expect(npcMessages.shown).toBeUndefined();
      await dataStore.set('basicData', holding(50));
      loseAnswer(left, { reachable: false });
      await buyQuietly({ item: 7 });
      server.reachable = true;
      await vi.advanceTimersByTimeAsync(6_000);
      expect(npcMessages.shown?.text).toBe(text);
    },
  );

  it.each([
    ['player on the device', { player: 9 }],
    ['character of the account', { player: 9, mainPlayer: 258, slot: 1 }],
  ] as const)('is no matter of the next %s', async (_next, login) => {
    await server.logIn({ player: 258 });
    await dataStore.set('basicData', holding(50));
    loseAnswer(20, { reachable: false });
    await buySword({ item: 7 });
    server.reachable = true;
    await server.logIn(login);
    await vi.advanceTimersByTimeAsync(20_000);
    expect(told).not.toHaveBeenCalled();
  });
});
