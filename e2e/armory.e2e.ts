/*
 * Plays the way from loot to better equipment on phone pages against a fresh game, and compares
 * what the screen says with the server's own character data. Gifts through `game.control` stand
 * for long play, so a run can go straight to crafting, upgrading or wearing a piece. The
 * characters fetched from the game are live: reading them later shows the later state, so an
 * earlier value has to be kept before the tap that changes it.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { catalogues } from '../content/catalogues.ts';
import { EquipmentSource } from '../protocol/catalogues/records.ts';
import { craftItem } from '../protocol/messages/armory.ts';
import { endRoom, enterFirstFloor } from './fight.ts';
import { enterAsGuest, loseAnswer, shownStat, startGame, type TestGame, tap, tapTwice, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/**
 * A piece is known by its position in the catalogue, which also keys `equipData` and the gifts. An
 * unknown name gives -1.
 */
const pieceCalled = (name: string): number => catalogues.equipment.findIndex((piece) => piece.name === name);

it('turns the loot of the first floor into a weapon that hits harder', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Ana' });
  const ana = game.character('Ana');
  await enterFirstFloor(phone);
  const bareHands = ana.soloRun!.run.hero;
  expect(await endRoom(phone)).toBe('Victory');
  // Counts the kinds of resources in hand, not their amounts: 3 of one and 5 of another make 2.
  const resources = () => ana.resourceData.filter(({ count }) => count > 0).length;
  expect(ana.basicData.coins + resources()).toBeGreaterThan(0);
  await phone.reload();
  await untilOn(phone, 'dung');
  await tap(phone, 'Leave dungeon');
  await tap(phone, 'Leave');
  await untilOn(phone, 'mainMenu');

  // Some more rooms later.
  const hatchet = pieceCalled('Crabclaw Hatchet');
  const { recipe } = catalogues.equipment[hatchet]!;
  const loot = Object.fromEntries(recipe.map(({ resource }) => [resource, 9]));
  game.control({ give: { player: 'Ana', coins: 100, resources: loot } });
  // Read after the gift and before the craft, so the difference is the price alone: 130 coins
  // would have to become 113.
  const { coins } = ana.basicData;
  await tap(phone, 'Armory');
  await tap(phone, 'Crabclaw Hatchet');
  // A handle stays with this very element, while a locator would search anew and could find a
  // later button. That is why `isConnected` can tell below whether this one has left the page.
  const craft = (await phone.getByRole('button', { name: 'Craft' }).elementHandle())!;
  loseAnswer(game, craftItem);
  await tapTwice(phone.getByRole('button', { name: 'Craft' }));
  await phone.getByText("Here's your new equipment!").waitFor();
  await phone.getByRole('button', { name: 'Upgrade' }).waitFor();
  // Only another button is kept from a second tap that comes after the smith's answer.
  expect(await craft.evaluate((button) => button.isConnected)).toBe(false);
  expect([ana.equipData[hatchet]!.shownLevel, ana.basicData.coins]).toEqual([1, coins - 17]);

  // A dispatched click skips the checks that a tap makes, such as whether something covers the
  // button.
  await phone.getByRole('button', { name: 'Close' }).first().dispatchEvent('click');
  await tap(phone, 'Character');
  const before = await shownStat(phone, 'Attack');
  await tap(phone, 'Weapon');
  await tap(phone, 'Crabclaw Hatchet');
  // The slot's label changes once the hatchet is worn. Without this wait, the old attack value
  // could be read again.
  await phone.getByRole('button', { name: 'Weapon: Crabclaw Hatchet' }).waitFor();
  expect(await shownStat(phone, 'Attack')).toBeGreaterThan(before);
  await tap(phone, 'World Map');
  await enterFirstFloor(phone);
  const { hero } = ana.soloRun!.run;
  // Index 4 of the set is the weapon. It was 0 in the first run, and the second run's hero has to
  // carry the hatchet into the dungeon.
  expect([bareHands, hero].map(({ equipmentSet }) => equipmentSet![4]!.item)).toEqual([0, hatchet]);
});

it('asks for a piece of the Grand Dungeon what it says, up to the last level', async () => {
  const phone = await game.newPhone();
  await enterAsGuest(phone, { name: 'Bea' });
  const bea = game.character('Bea');
  // Chosen by its properties, so the run doesn't depend on a name. If no piece fitted, the index
  // -1 would make the next line throw.
  const piece = catalogues.equipment.findIndex(
    ({ floor, source, hidden }) => floor === 10 && source === EquipmentSource.craft && !hidden,
  );
  const { name, recipe } = catalogues.equipment[piece]!;
  const tokens = 110;
  const resources = Object.fromEntries([...recipe.map(({ resource }) => resource), tokens].map((one) => [one, 100]));
  // The gift starts the piece at level 3, so the two upgrades below reach 4 and 5.
  game.control({ give: { player: 'Bea', level: 100, coins: 20_000_000, resources, equipment: { [piece]: 3 } } });
  await tap(phone, 'Armory');
  await tap(phone, 'Filters');
  await tap(phone, 'Floor: All');
  await phone.getByRole('option', { name: 'GD' }).tap();
  await tap(phone, 'Filters');
  await tap(phone, name);
  for (const level of [4, 5]) {
    const upgrade = phone.getByRole('button', { name: /^Upgrade/ });
    // Takes the first number of a label without its commas, as `Number('1,250')` would be NaN:
    // "Upgrade 1,250" gives 1250.
    const asked = (text: string | null) => Number(text!.match(/[\d,]+/)![0].replaceAll(',', ''));
    const coins = asked(await upgrade.textContent());
    const rows = await phone.getByRole('button', { name: /^\d+\/\d+/ }).allTextContents();
    // A copy is needed because the server goes on changing `bea`. Compared with itself, it would
    // show a price of 0.
    const before = structuredClone(bea);
    await upgrade.tap();
    await phone
      .getByRole('heading', { name: `Level ${level}` })
      .first()
      .waitFor();
    // The heading speaks for the screen alone. The payment is worked out once the server has the
    // new level too.
    await expect.poll(() => bea.equipData[piece]!.shownLevel).toBe(level);
    expect(before.basicData.coins - bea.basicData.coins).toBe(coins);
    const paid = [...recipe.map(({ resource }) => resource), tokens].map(
      (resource) => before.resourceData[resource]!.count - bea.resourceData[resource]!.count,
    );
    // Both lists must have the same order, the recipe's resources first and the tokens last. Rows
    // "100/6" and "100/2" give [6, 2], so the counts must have dropped to 94 and 98.
    expect(paid).toEqual(rows.map((row) => Number(row.match(/\/(\d+)/)![1])));
  }
  await phone.getByRole('button', { name: /^Upgrade/ }).waitFor({ state: 'detached' });
});

it('shows a set that was cleared on another device as empty', async () => {
  const signIn = async (phone: Page): Promise<void> => {
    // The listener has to be there before the tap that opens the question. Both phones give the
    // same answer, which brings the second one to the same account.
    phone.once('dialog', (question) => question.accept('a player with two phones'));
    await tap(phone, 'Sign in with Google');
    await tap(phone, 'Agree');
  };
  const phone = await game.newPhone();
  await signIn(phone);
  await untilOn(phone, 'signUp');
  await tap(phone, 'Mage');
  await phone.getByLabel('Character Name').fill('Cleo');
  await tap(phone, 'Create');
  await tap(phone, 'Confirm');
  await untilOn(phone, 'mainMenu');
  const cap = pieceCalled('Bogtooth Cap');
  game.control({ give: { player: 'Cleo', equipment: { [cap]: 2 } } });
  const toCharacter = async (on: Page) => {
    await tap(on, 'Shop');
    await tap(on, 'Character');
  };
  await toCharacter(phone);
  await tap(phone, 'Head');
  await tap(phone, 'Bogtooth Cap');
  await phone.getByRole('button', { name: 'Head: Bogtooth Cap' }).waitFor();

  const other = await game.newPhone();
  await signIn(other);
  await untilOn(other, 'mainMenu');
  await toCharacter(other);
  await other.getByRole('button', { name: 'Head: Bogtooth Cap' }).waitFor();
  await tap(other, 'Clear set');
  await tap(other, 'Confirm');
  // Without `exact`, "Head" would also match "Head: Bogtooth Cap", and the wait would end with the
  // cap still on.
  await other.getByRole('button', { name: 'Head', exact: true }).waitFor();

  await phone.reload();
  await untilOn(phone, 'mainMenu');
  await toCharacter(phone);
  await phone.getByRole('button', { name: 'Head', exact: true }).waitFor();
});
