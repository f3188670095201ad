/*
 * Fights whole party fights in several browsers at once and follows them to victory or defeat.
 * Players are made and placed in a fight by server controls, which skips the portal; from there
 * they choose through the page. A turn waits for the choices of those still in the party, so the
 * phones must play side by side. The tests also reach into the running fight on the server to
 * shorten it.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { MasteryEntry } from '../protocol/catalogues/enumerations.ts';
import { MINUTE } from '../rules/numbers.ts';
import { dress, ways } from '../server/fight/builds.ts';
import { runningFightOf } from '../server/fight/party/startPartyFight.ts';
import { atHand } from './fight.ts';
import { enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';
import { choose, fightOn, result, strike } from './partyFight.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/** Players of a level, each on a phone of their own. */
const gather = async (names: string[], level: number): Promise<Page[]> => {
  // Promise.all keeps the order, so a phone and its name share an index in whatever follows.
  const phones = await Promise.all(names.map(() => game.newPhone()));
  await Promise.all(phones.map((phone, player) => enterAsGuest(phone, { name: names[player] })));
  for (const player of names) game.control({ give: { player, level, points: { [MasteryEntry.strength]: level } } });
  return phones;
};

const fight = async (phones: Page[], place: number, names: string[]): Promise<void> => {
  // Puts them all in one team. The fight opens on the phones without a tap, so waiting for the
  // screen is enough.
  game.control({ partyFight: { place, teams: [names] } });
  await Promise.all(phones.map((phone) => untilOn(phone, 'multi')));
};

it('three players win a floor together, though one comes back in the middle of a turn', async () => {
  const names = ['Ana', 'Bea', 'Cid'];
  const phones = await gather(names, 70);
  const [ana, bea, cid] = phones as [Page, Page, Page];
  // Nobody wants to watch for long.
  for (const name of names) game.character(name).dungEquipSet[0] = dress(8, 4, ways.Berserker.wants);
  game.control({ force: { keeperNext: false } });
  await fight(phones, 0, names);
  // The live fight, not a description of it: what is set here counts at once. It exists by now,
  // since fight() has waited for the phones to show it.
  const running = runningFightOf(game.server.game, game.character('Ana').player)!;
  running.rooms = 2;
  // The first choices are watched closely, which takes its time on a busy machine.
  running.deadline += 5 * MINUTE;

  // The others see a choice before it is confirmed.
  await strike(ana).tap();
  // The click goes straight to the button, without the checks for position and cover that a tap
  // would make. Ana has chosen skill and enemy after this, but not confirmed.
  await ana.locator('[data-own="false"][data-dimmed] > button').first().dispatchEvent('click');
  await tap(ana, 'Confirm your skill!');
  await tap(bea, 'Status');
  await bea.getByRole('region', { name: 'Status' }).getByRole('button', { name: 'Chosen skill' }).waitFor();
  // The same button opens and closes the panel, which would otherwise stay over the fight.
  await tap(bea, 'Status');
  // The turn begins with the last choice, and may be over before a busy machine comes to look.
  const turnPlays = atHand(cid, cid.getByRole('region', { name: 'Status' })).waitFor();
  // Ana has confirmed already, so these two choices complete the turn. The wait was set up before
  // them and runs along.
  await Promise.all([choose(bea), choose(cid), turnPlays]);
  await cid.reload();
  await untilOn(cid, 'multi');

  // One phone after another would stall, as the first would wait for choices nobody makes.
  await Promise.all(phones.map((phone) => fightOn(phone)));
  for (const phone of phones) {
    await result(phone, /^Victory$/).waitFor();
    await tap(phone, 'Next');
    await tap(phone, 'Leave');
    await untilOn(phone, 'mainMenu');
  }
  for (const name of names) expect(game.character(name).basicData.coins).toBeGreaterThan(0);
});

it('a party loses after one of them has left, though the game was closed meanwhile', async () => {
  const names = ['Dan', 'Eve'];
  // Level 5 and no given gear, at place 7, so that the fight is lost.
  const phones = await gather(names, 5);
  const [dan, eve] = phones as [Page, Page];
  await fight(phones, 7, names);
  // The first tap only asks; the second one leaves.
  await tap(dan, 'Leave fight');
  await dan.getByText('You will not be able to play Multiplayer for a while').waitFor();
  await tap(dan, 'Leave');
  await untilOn(dan, 'mainMenu');

  game.control({ maintenance: true });
  await untilOn(eve, 'login');
  game.control({ maintenance: false });
  await tap(eve, 'Connect');
  // The fight has outlasted the maintenance: Eve lands in it again, not in the main menu.
  await untilOn(eve, 'multi');
  // Eve plays alone from here, so turns must no longer wait for Dan.
  await fightOn(eve);
  await result(eve, /^Defeat$/).waitFor();
  await tap(eve, 'Leave');
  await untilOn(eve, 'mainMenu');
});
