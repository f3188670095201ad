/*
 * Sends two guests through a whole arena fight, from choosing a hero to the leaderboard, with a
 * browser page for each. The pages do what players do, while the test reaches into the server's
 * memory to set points and hit points and moves its clock instead of waiting. Taps go to a `Page`
 * and checks to the `Character` behind it, so most helpers take one or both.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { catalogues } from '../content/catalogues.ts';
import { isPlayer, type PartyFight, teamIn, teamOf } from '../server/fight/party/partyFight.ts';
import { runningPartOf } from '../server/fight/party/runningFights.ts';
import type { Character } from '../server/state/character.ts';
import { answer, enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';
import { fightOn, result } from './partyFight.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/**
 * Compares only the start, since the server adds four digits to a guest's name. The player has to
 * be online, or this throws.
 */
const characterOf = (name: string): Character =>
  [...game.server.game.online.values()].find(({ character }) => character.basicData.name.startsWith(name))!.character;

/** A new player of level 20 in the arena, with a hero who is there for the week. */
const arrive = async (name: string): Promise<Page> => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name });
  // A victory may bring a new level.
  await phone.addLocatorHandler(phone.getByRole('button', { name: 'Gotcha!' }), (button) => button.tap());
  game.control({ give: { player: name, level: 20 } });
  await phone.getByRole('button', { name: /^Dragons/ }).tap();
  await tap(phone, 'Choose a hero');
  const free = phone.getByRole('listitem').filter({ has: phone.getByRole('img', { name: 'Free rotation' }) });
  await free.first().getByRole('button').tap();
  await tap(phone, 'Close');
  await phone.getByRole('button', { name: 'Final passive' }).first().waitFor();
  return phone;
};

/** Whoever fights against a player and still stands. */
const opponentsOf = ({ player }: Character) => {
  // Gives an empty list when the player is in no running fight. Villagers pass `isPlayer` too,
  // which is why the test below can count three opponents with only one other guest.
  const part = runningPartOf(game.server.game, player);
  const team = part && teamIn(part.fight as PartyFight, teamOf(part.number) === 0 ? 1 : 0);
  return (team ?? []).filter(isPlayer).filter(({ state }) => state.hp > 0);
};

/** Wins against a team that is tired already, while the other players think for too long. */
const win = async (phone: Page, own: Character): Promise<void> => {
  // One strike decides, or the own hero may fall before the last of them.
  for (const [place, { state }] of opponentsOf(own).entries()) state.hp = place === 0 ? 1 : 0;
  // The list was taken while all still stood, so three opponents now have 1, 0 and 0 HP. Moving
  // the clock a minute spares the test the other side's thinking time.
  await fightOn(phone, () => game.control({ moveClock: { minutes: 1 } }));
  await result(phone, /^Victory$/).waitFor();
};

const ownPlace = async (phone: Page, { basicData }: Character): Promise<number> => {
  const row = phone.getByRole('listitem').filter({
    has: phone.getByRole('button', { name: `Profile of ${basicData.name}` }),
  });
  // The place counts from the top, so a smaller number is better.
  return Number(await row.getAttribute('aria-posinset'));
};

it('lets players fight beside villagers with a lent hero, and moves them on the board', async () => {
  const [anas, beas] = [await arrive('Ana'), await arrive('Bea')];
  const [ana, bea] = [characterOf('Ana'), characterOf('Bea')];
  expect(catalogues.heroes[ana.heroPick.hero]!.skin).toBe(ana.heroPick.skin);
  // Bea stands a little higher.
  ana.pvpRanking = { ...ana.pvpRanking, points: 10, fights: 1 };
  // With 15 points against Ana's 10, Bea is ahead, and a win has room to move Ana up.
  bea.pvpRanking = { ...bea.pvpRanking, points: 15, fights: 1 };
  await tap(anas, 'Arena leaderboard');
  const before = await ownPlace(anas, ana);
  await tap(anas, 'Dragons Arena');

  for (const phone of [anas, beas]) {
    // Cancel shows that a player is waiting for a fight. Both must be before the clock moves, or
    // they might not meet.
    await tap(phone, 'Ready');
    await phone.getByRole('button', { name: 'Cancel' }).first().waitFor();
  }
  game.control({ moveClock: { seconds: 20 } });
  await Promise.all([anas, beas].map((phone) => answer(phone, 'Ready!')));
  await Promise.all([anas, beas].map((phone) => untilOn(phone, 'multi')));
  expect(opponentsOf(ana)).toHaveLength(3);
  for (const [phone, { player }] of [[anas, ana] as const, [beas, bea] as const]) {
    // The label counts within a team of three: number 4 gives 4 % 3 + 1, so "ally 2, you".
    const { number } = runningPartOf(game.server.game, player)!;
    await phone
      .getByRole('img', { name: `ally ${(number % 3) + 1}, you` })
      .first()
      .waitFor();
  }
  await win(anas, ana);
  await beas.getByRole('region', { name: 'Defeat' }).waitFor();
  await anas.getByText('Dragon Badge').waitFor();
  await tap(anas, 'Next');
  await tap(anas, 'Leave');
  await untilOn(anas, 'mainMenu');
  expect([ana.pvpRanking.wins, bea.pvpRanking.wins]).toEqual([1, 0]);

  await tap(anas, 'Arena leaderboard');
  // Asks again until the place has changed, as the board may follow the fight with a delay.
  await expect.poll(() => ownPlace(anas, ana)).toBeLessThan(before);
});
