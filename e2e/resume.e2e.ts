import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { useSkillRequest } from '../protocol/messages/soloFight.ts';
import { rechargePortals } from '../server/dungeon/portals.ts';
import { endRoom, enterFirstFloor, strike } from './fight.ts';
import { enterAsGuest, loseAnswer, startGame, type TestGame, tap, untilOn } from './game.ts';

const NAME = 'Ana';

let game: TestGame;
let phone: Page;
beforeEach(async () => {
  game = await startGame();
  phone = await game.newPhone();
});
afterEach(() => game.close());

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
  const { clock, online } = game.server.game;
  const [ana] = [...online.values()].map(({ character }) => character);
  const { basicData, resourceData, bestiaryData } = ana!;
  // The device counts a new charge as soon as it is due, the server when somebody asks.
  const portals = rechargePortals(ana!, clock.now());
  const { level, levelProgress, coins } = basicData;
  return { level, levelProgress, coins, resourceData, bestiaryData, charges: portals.floors[0] };
};

const expectAgreement = () => vi.waitFor(async () => expect(await onDevice()).toEqual(onServer()), { timeout: 5_000 });

it('loses nothing and pays nothing twice, whenever the player closes the game', async () => {
  await enterAsGuest(phone, { name: NAME });
  // A hero who ends each room with one blow.
  game.control({ give: { player: NAME, level: 100, points: { 1: 100 } } });
  await enterFirstFloor(phone);

  loseAnswer(game, { request: useSkillRequest });
  await strike(phone);
  await comeBack();
  expect(await endRoom(phone)).toBe('Victory');
  await expectAgreement();
  expect(onServer().coins).toBeGreaterThan(0);

  // The last blow of the room still plays.
  await tap(phone, 'Next');
  await strike(phone);
  await comeBack();
  await expectAgreement();

  // The reward shows.
  expect(await endRoom(phone)).toBe('Victory');
  await comeBack();
  await expectAgreement();
});
