import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { endRoom, enterFirstFloor, strike } from './fight.ts';
import { enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
let phone: Page;
let name: string;
let players = 0;

beforeAll(async () => {
  game = await startGame();
});
afterAll(() => game.close());

/** A hero who ends each room with one blow. */
beforeEach(async () => {
  name = `Ana${'abc'[players++]}`;
  phone = await game.newPhone();
  await enterAsGuest(phone, { name });
  game.control({ give: { player: name, level: 60, points: { 2: 60 } } });
  await enterFirstFloor(phone);
});

/** The player closes the game and comes back later. */
const comeBack = async (): Promise<void> => {
  const device = phone.context();
  await phone.close();
  phone = await device.newPage();
  await phone.goto(game.url);
  await untilOn(phone, 'dung');
};

/** What the device has stored, in the words of the server. */
const onDevice = () =>
  phone.evaluate(async () => {
    const asked = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const database = await asked(indexedDB.open('emberholt'));
    const box = database.transaction('EH0').objectStore('EH0');
    const [basicData, resourceData, bestiaryData, dungTimers] = await Promise.all(
      ['basicData', 'resourceData', 'bestiaryData', 'dungTimers'].map((key) => asked(box.get(key))),
    );
    database.close();
    const { level, levelProgress, coins } = basicData;
    return { level, levelProgress, coins, resourceData, bestiaryData, charges: dungTimers.charges[0] };
  });

const onServer = () => {
  const players = [...game.server.game.online.values()].map(({ character }) => character);
  const { basicData, resourceData, bestiaryData, portals } = players.find(({ basicData }) =>
    basicData.name.startsWith(name),
  )!;
  const { level, levelProgress, coins } = basicData;
  return { level, levelProgress, coins, resourceData, bestiaryData, charges: portals.floors[0] };
};

it.each([
  [
    'before the answer to a turn comes',
    async () => {
      game.control({ lose: { frame: [35], cut: true } });
      await strike(phone);
    },
  ],
  ['while the last blow of a room plays', () => strike(phone)],
  [
    'while the reward shows',
    async () => {
      await endRoom(phone);
    },
  ],
])('whoever closes the game %s loses nothing and is paid once', async (_moment, play) => {
  await play();
  await comeBack();
  expect(await endRoom(phone)).toBe('Victory');
  await tap(phone, 'Next');
  expect(await endRoom(phone)).toBe('Victory');
  await expect.poll(onDevice).toEqual(onServer());
  expect(onServer().charges).toBe(4);
});
