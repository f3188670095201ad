import { beforeEach, expect, it, vi } from 'vitest';
import { u8, u16 } from '../../protocol/blocks.ts';
import { question } from '../../protocol/exchange.ts';
import { fetchKey, keyedValues } from '../../protocol/messages/refresh.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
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
