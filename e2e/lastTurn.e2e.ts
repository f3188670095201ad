/*
 * Checks what players see when a party fight is over: one who was away during the last turn, and
 * two who want to play again. The fights start and are won through the server's own state, while
 * the phones only show them and tap through the result. So a run goes through arriving, beginning
 * and winning in this order, and only then looks at the pages.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { BASIC_SKILL } from '../rules/fight/usableSkills.ts';
import { isMonster, isPlayer, type PartyFight } from '../server/fight/party/partyFight.ts';
import { runningFightOf } from '../server/fight/party/startPartyFight.ts';
import { join } from '../server/party/members.ts';
import { answer, enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';
import { result } from './partyFight.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

const arrive = async (name: string): Promise<Page> => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name });
  game.control({ give: { player: name, level: 9 } });
  return phone;
};

const begin = async (phones: Page[], names: string[]): Promise<PartyFight> => {
  // One team holds all the names, so any of them leads to the same fight. It is looked up only
  // when every phone shows it.
  game.control({ force: { keeperNext: false }, partyFight: { place: 0, teams: [names] } });
  await Promise.all(phones.map((phone) => untilOn(phone, 'multi')));
  return runningFightOf(game.server.game, game.character(names[0]!).player)!;
};

/** All strike the last one of the last room, who has nothing left to say. */
const win = (fight: PartyFight): void => {
  // With a single room, the fight can't go on to a next one after this.
  fight.rooms = 1;
  while (!fight.over) {
    for (const [place, fighter] of fight.fighters.entries()) {
      // Fighters are numbered through, and the monster at place 3 is the one that all choices aim
      // at. It keeps 1 HP and falls to any blow that hurts, while the other monsters are at 0
      // already.
      if (isMonster(fighter)) fighter.state.hp = place === 3 ? 1 : 0;
      if (isPlayer(fighter)) fighter.choice = { skill: BASIC_SKILL, target: 3, counter: false, confirmed: true };
    }
    // Nothing else in this loop moves the fight on, so without it the loop would not end.
    game.control({ moveClock: { minutes: 1 } });
  }
};

const coinsOf = (name: string) => game.character(name).basicData.coins;

const coinsOnDevice = (phone: Page): Promise<number> =>
  phone.evaluate(
    () =>
      new Promise<number>((resolve, reject) => {
        const opening = indexedDB.open('emberholt');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const reading = opening.result.transaction('EH0').objectStore('EH0').get('basicData');
          // Closing at once is fine: IndexedDB lets the transaction that has begun finish first.
          opening.result.close();
          reading.onerror = () => reject(reading.error);
          reading.onsuccess = () => resolve(reading.result.coins);
        };
      }),
  );

it('whoever closes the game while the last turn plays sees how it ended, once', async () => {
  let ana = await arrive('Ana');
  // The context outlives its pages, so a new page in it finds the storage of the one that was
  // closed. A phone from newPhone would be an empty device.
  const device = ana.context();
  const comeBack = async () => {
    ana = await device.newPage();
    await ana.goto(game.url);
  };
  win(await begin([ana], ['Ana']));
  // Nothing that the phone says from now on is heard.
  await game.stopServer();
  await ana.close();
  await game.startServer();
  const coins = coinsOf('Ana');

  await comeBack();
  await result(ana, /^Victory$/).waitFor();
  await ana.getByText('Rewards:').waitFor();
  await tap(ana, 'Next');
  await tap(ana, 'Leave');
  await untilOn(ana, 'mainMenu');
  // The fight has paid something, and looking at the result has not paid it again.
  expect([coins > 0, coinsOf('Ana')]).toEqual([true, coins]);
  await expect.poll(() => coinsOnDevice(ana)).toBe(coins);

  await ana.close();
  await comeBack();
  await untilOn(ana, 'mainMenu');
  // A count doesn't wait for anything, so a result that wrongly came back gets two seconds to
  // appear.
  await ana.waitForTimeout(2_000);
  expect(await result(ana, /^Victory$/).count()).toBe(0);
});

it('"Play Again" leads both of a party into the next fight', async () => {
  const names = ['Ana', 'Bea'];
  const phones = await Promise.all(names.map(arrive));
  const [ana, bea] = names.map((name) => game.character(name).player) as [number, number];
  const { server } = game;
  server.game.attempt(() => join(server.game, ana, bea));
  const first = await begin(phones, names);
  // The queues that led there.
  for (const player of [ana, bea]) server.game.standings.change(player, { lastQueues: [0] });
  win(first);
  for (const phone of phones) {
    await result(phone, /^Victory$/).waitFor();
    await tap(phone, 'Next');
    await tap(phone, 'Play Again');
  }
  // Both at once, as either of them may be asked first.
  await Promise.all(phones.map((phone) => answer(phone, 'Ready!')));
  await Promise.all(phones.map((phone) => untilOn(phone, 'multi')));
  // Compares the very object, so two separate fights that look alike would not pass.
  expect(runningFightOf(server.game, ana)).toBe(runningFightOf(server.game, bea));
});
