/*
 * Brings players together at the multiplayer portal, from the invitation to the start of a shared
 * fight. Each player has a phone of their own; the helpers take one from signing in to the portal,
 * through an invitation and to a chosen floor. A fight begins after two steps: getting ready on a
 * floor, then answering the question that follows. Guests' names get digits, so names are looked
 * up on the server, which works only once a player has entered.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, it } from 'vitest';
import { answer, enterAsGuest, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/** Browsers ask for a file twice in a row. */
const BREAK = 500;

/** A phone whose line breaks again and again: no code comes at the first try. */
const newPhoneOnBadLine = async (): Promise<Page> => {
  // Opens a plain file first, so that the route is in place before the game asks for its code.
  const phone = await game.newPhone(`${game.url}/manifest.webmanifest`);
  const firstAsked = new Map<string, number>();
  // Leaves out the files whose names begin with index or signInChannel, which load at once.
  await phone.route(/code\/(?!index|signInChannel)/, (route) => {
    const file = route.request().url();
    if (!firstAsked.has(file)) firstAsked.set(file, Date.now());
    // Time runs for each file by itself. One first asked for at 0 ms is refused then and at 20 ms,
    // and comes at 600 ms.
    return Date.now() - firstAsked.get(file)! < BREAK ? route.abort() : route.continue();
  });
  await phone.goto(game.url);
  return phone;
};

/** A new player at the multiplayer portal. */
const arriveWith = async (phone: Page, name: string): Promise<Page> => {
  await enterAsGuest(phone, { name });
  // Follows the sign-in, since the server must know the player it gives a level to.
  game.control({ give: { player: name, level: 12 } });
  await tap(phone, 'Multiplayer Dungeon');
  return phone;
};

const arrive = async (name: string): Promise<Page> => arriveWith(await game.newPhone(), name);

/** With the digits that guests get. */
const fullName = (start: string): string => game.character(start).basicData.name;

/** Finds somebody among those who are at the same floor, and asks them to come along. */
const invite = async (phone: Page, name: string): Promise<void> => {
  await phone
    .getByRole('button', { name: /connected adventurers/ })
    .last()
    .tap();
  await tap(phone, `Invite ${fullName(name)}`);
  await tap(phone, 'Invite');
  await tap(phone, 'Close');
};

const getReadyOn = async (phone: Page, floor: number): Promise<void> => {
  await tap(phone, `Floor ${floor}`);
  await tap(phone, 'Ready');
  await phone.getByRole('heading', { name: `Ready on Floor ${floor}` }).waitFor();
};

it('brings three players into one fight, though one refuses at first and another loses the network', async () => {
  // All three must have arrived before the first invitation, which looks up the digits in their
  // names.
  const everybody = await Promise.all(['Ana', 'Bea', 'Cora'].map(arrive));
  const [ana, bea, cora] = everybody as [Page, Page, Page];
  await invite(ana, 'Bea');
  await bea.getByText('Party Invite').waitFor();
  // The invitation is already on the screen when the network goes, and must still be good for an
  // answer afterwards.
  await bea.context().setOffline(true);
  await bea.context().setOffline(false);
  await answer(bea, 'Join');
  await invite(ana, 'Cora');
  await answer(cora, 'Join');
  // Ana and Bea both have to see Cora before anybody picks a floor.
  for (const phone of [ana, bea]) await phone.getByRole('button', { name: fullName('Cora'), exact: true }).waitFor();

  for (const phone of everybody) await getReadyOn(phone, 2);
  const refuse = async () => {
    await cora.getByText('get ready!').waitFor();
    await answer(cora, 'Close');
  };
  // The answers go out together, because the refusal ends the question for everybody.
  await Promise.all([answer(ana, 'Ready!'), answer(bea, 'Ready!'), refuse()]);
  // Only Cora gets ready again: the other two stay ready through her refusal, and are asked once
  // more.
  await getReadyOn(cora, 2);
  await Promise.all(everybody.map((phone) => answer(phone, 'Ready!')));
  for (const phone of everybody) await untilOn(phone, 'multi');
});

it('reaches somebody who came to the village over a bad line', async () => {
  const bea = await newPhoneOnBadLine();
  // Both arrive at the same time, so Bea's code is still being refused while Ana walks to the
  // portal.
  const [ana] = await Promise.all([arrive('Ana'), arriveWith(bea, 'Bea')]);
  await invite(ana, 'Bea');
  await answer(bea, 'Join');
  await ana.getByRole('button', { name: fullName('Bea'), exact: true }).waitFor();
});

it('finds company for somebody who plays alone', async () => {
  const dan = await arrive('Dan');
  await getReadyOn(dan, 1);
  // Moves the server's clock instead of waiting. It comes after getting ready, when the search for
  // company has begun.
  game.control({ moveClock: { seconds: 20 } });
  await answer(dan, 'Ready!');
  await untilOn(dan, 'multi');
});
