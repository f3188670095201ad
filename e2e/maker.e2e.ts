/*
 * Follows a dungeon from its maker to a challenger and back. Ana builds and publishes it on one
 * phone, Bea finds it in the list and beats it on another, and Ana then collects the coins. The
 * characters are made ready directly on the server, and each page is loaded anew afterwards so
 * that it starts from the changed state. Both phones share one server, whose records are checked
 * between the steps.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { dress, ways } from '../server/fight/builds.ts';
import { endRoom } from './fight.ts';
import { enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/**
 * The monster for each room, as the buttons name them. The number of entries is also the number of
 * fights that Bea has to win.
 */
const rooms = { 'Room 1': 'Pinchpenny', 'Room 2': 'Mudlump', 'Room 3': 'Pepper Snake', 'Boss room': 'Old Bogjaw' };

/**
 * Returns the server's own object, which the test also writes to. Places without a character are
 * passed over.
 */
const characterOf = (name: string) =>
  [...game.server.game.accounts.values()]
    .flatMap(({ characters }) => characters)
    .find((one) => one?.basicData.name.startsWith(name))!;

/** Whoever comes back knows what has happened to them, and what time it is. */
const comeBackTo = async (phone: Page, area: string): Promise<void> => {
  await phone.reload();
  await untilOn(phone, 'mainMenu');
  await tap(phone, area);
};

const publishDungeon = async (phone: Page): Promise<void> => {
  for (const [room, monster] of Object.entries(rooms)) {
    await tap(phone, `${room}: empty`);
    await tap(phone, monster);
    // The room's button changes its name from "Room 1: empty" to "Room 1: Pinchpenny" when the
    // choice has arrived.
    await phone.getByRole('button', { name: `${room}: ${monster}` }).waitFor();
  }
  await tap(phone, 'Publish');
  // The question has a button of the same name as the page. As tap takes the last one, the
  // question must be there first, or the page's button would be tapped again.
  await phone.getByText('Are you sure you want to publish this dungeon?').waitFor();
  await tap(phone, 'Publish');
  await phone.getByText('Your dungeon has been published').waitFor();
};

/** The newest dungeon of the first floor. */
const findDungeon = async (phone: Page): Promise<void> => {
  await phone.getByRole('button', { name: /^Floor 1 Challenged/ }).tap();
  await tap(phone, 'Filters');
  await tap(phone, 'Order: Hard');
  await phone.getByRole('option', { name: 'New' }).tap();
  // The list is used only when the new order is in force, since the first dungeon of that name has
  // to be the newest.
  await phone.getByRole('button', { name: 'Order: New' }).waitFor();
  await phone
    .getByRole('button', { name: 'Dungeon of Old Bogjaw' })
    .first()
    .tap({ position: { x: 300, y: 15 } });
};

it('builds a dungeon that somebody else finds and beats, and its maker collects the coins once', async () => {
  const anas = await game.newPhone();
  await enterAsGuest(anas, { name: 'Ana' });
  game.control({ give: { player: 'Ana', level: 20, captured: [1, 2, 3, 4] } });
  await comeBackTo(anas, 'PMD Maker');
  await publishDungeon(anas);

  const beas = await game.newPhone();
  await enterAsGuest(beas, { name: 'Bea' });
  // Strong and tough enough to win without any ideas.
  game.control({ give: { player: 'Bea', level: 20, points: { 1: 200, 2: 200, 4: 5, 8: 15 } } });
  characterOf('Bea').dungEquipSet[0] = dress(1, 4, ways.Berserker.wants);
  // She is in a hurry, and doesn't stop for the tokens of an event.
  game.server.game.accountOf(characterOf('Bea').player)!.optionData[0] = true;
  // Playwright runs this whenever the button shows up in the way of another step, so it may come
  // at any time in the run.
  await beas.addLocatorHandler(beas.getByRole('button', { name: 'Great!' }), (button) => button.tap());
  await comeBackTo(beas, 'PMD Challenge');
  await findDungeon(beas);
  await tap(beas, 'Enter');
  await beas.getByText('Check the skull up there').waitFor();
  await tap(beas, 'Hardcore Mode');
  await tap(beas, 'Sunder Armor');
  await tap(beas, 'Close');
  await beas.getByText('Skills: 3').waitFor();
  await tap(beas, 'Enter');
  await untilOn(beas, 'dung');

  // She knows two skills of the Rogue too.
  await beas.getByRole('button', { name: 'Raise Shield' }).waitFor();
  // A count doesn't wait, so the line above first makes sure that the skills are drawn. Otherwise
  // a missing skill would prove nothing.
  expect(await beas.getByRole('button', { name: 'Quick Cut' }).count()).toBe(0);
  for (const _ of Object.keys(rooms)) {
    expect(await endRoom(beas, 'Sunder Armor')).toBe('Victory');
    await tap(beas, 'Next');
  }
  await tap(beas, 'Leave');
  await untilOn(beas, 'mainMenu');
  // The way in and the four rooms together count as one challenge and one completion.
  expect(characterOf('Ana').pmdMaker.published).toMatchObject({ challengers: 1, completions: 1 });

  game.control({ moveClock: { hours: 6 } });
  await comeBackTo(anas, 'PMD Maker');
  await tap(anas, 'Collect');
  await anas.getByText('Are you sure you want to collect the loot').waitFor();
  await tap(anas, 'Collect');
  const told = await anas.getByText(/You gained \d+ coins/).textContent();
  await tap(anas, 'Yay!');
  await anas.getByRole('button', { name: 'Publish', exact: true }).waitFor();
  // The sum told is all that she owns, as nothing here gave her coins before. Had the loot been
  // paid twice, she would own more than the message says.
  expect(told).toContain(`You gained ${characterOf('Ana').basicData.coins} coins`);
});
