import { beforeEach, expect, it, vi } from 'vitest';
import { u8, u16 } from '../../protocol/blocks.ts';
import { question } from '../../protocol/exchange.ts';
import { fetchKey, keyedValues } from '../../protocol/messages/refresh.ts';
import { type FakeServer, startFakeGame } from '../net/fakeServer.ts';
import { dataStore } from '../store/dataStore.ts';
import { dialogs } from './confirmDialog.ts';
import { npcMessages } from './npcMessages.ts';
import { playerAction, refusal } from './playerAction.ts';
import { smith, undelivered } from './speakers.ts';

const sell = question(250, { item: u8 }, { status: u8, coins: u16 });

interface Sale {
  item: number;
}

let server: FakeServer;
const told = vi.fn();

const sellItem = playerAction({
  exchange: sell,
  request: ({ item }: Sale) => ({ item }),
  check: ({ item }) => item === 0 && refusal(smith('You have nothing to sell')),
  ask: ({ item }) => (item > 100 ? { message: 'Are you sure?', button: 'Sell' } : undefined),
  answers: {
    0: {
      store: (read, { coins }) => ({ basicData: { ...read('basicData'), coins: read('basicData').coins + coins } }),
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
  otherwise: { say: undelivered() },
  unanswered: { say: smith('Where did you go?') },
});

beforeEach(async () => {
  told.mockClear();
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

it('asks nobody when a check fails or the player says no', async () => {
  await sellItem({ item: 0 });
  expect(npcMessages.shown?.text).toBe('You have nothing to sell');
  const asked = sellItem({ item: 200 });
  await vi.waitUntil(() => dialogs.shown);
  dialogs.shown!.answer(false);
  expect(await asked).toBeUndefined();
  expect(server.received(sell.request)).toEqual([]);
  expect(sellItem.busy.isUp).toBe(false);
});

it('can be tried again after an error', async () => {
  server.answer(sell, { status: 3, coins: 0 });
  await expect(sellItem({ item: 7 })).rejects.toThrow('A slip of ours');
  expect(sellItem.busy.isUp).toBe(false);
});
