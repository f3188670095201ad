/*
 * Follows how one player appears to another: Ana changes her look, then Bea finds her on the
 * ranking, opens her card and follows, reports and blocks her. Both sides are checked, the page by
 * what it shows as pressed and the server by its characters. Scores are written into those
 * characters directly to put the two next to each other. Bea's later visit, after a reload, shows
 * that her choices were stored and not just drawn.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { skins } from '../content/skins.ts';
import { toggleFollow, wearSkin } from '../protocol/messages/players.ts';
import { OwnedSort } from '../protocol/messages/refresh.ts';
import { enterFirstFloor, strike } from './fight.ts';
import { enterAsGuest, loseAnswer, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

const characterOf = (name: string) => {
  // Guests' names end in digits, so the start has to do. The player must be online, and what comes
  // back is the server's own object: writing to it changes the game.
  const [found] = [...game.server.game.online.values()].filter(({ character }) =>
    character.basicData.name.startsWith(name),
  );
  return found!.character;
};

const choose = async (phone: Page, tab: string, name: string): Promise<void> => {
  await phone.getByRole('tab', { name: tab }).tap();
  await tap(phone, name);
  // Done only when the button shows as pressed, which it must also do after an answer was lost.
  await phone.getByRole('button', { name, exact: true, pressed: true }).waitFor();
};

it("others see a player's new look on the ranking and on the profile card, and can follow, block and report", async () => {
  // Looked up by name, so that a new order of the skins doesn't matter.
  const gladiator = skins.find(({ name }) => name === 'Retired Gladiator')!.number;
  const anas = await game.newPhone();
  await enterAsGuest(anas, { name: 'Ana' });
  game.control({ give: { player: 'Ana', level: 45, owned: { [OwnedSort.skins]: [gladiator] } } });
  await tap(anas, 'Character');
  await tap(anas, 'Your look');
  loseAnswer(game, wearSkin);
  await choose(anas, 'Skin', 'Retired Gladiator');
  await choose(anas, 'Title', 'Local Hero');
  await choose(anas, 'Profile Flare', 'Silver Wings');
  await choose(anas, 'Ranking Flare', 'Golden Points');
  const ana = characterOf('Ana');
  // The numbers behind the four names chosen above; other fields aren't compared.
  expect(ana.basicData).toMatchObject({ skin: gladiator, title: 10, profileFlare: 1, rankingFlare: 2 });

  // They stand beside each other on the board.
  const beas = await game.newPhone();
  await enterAsGuest(beas, { name: 'Bea' });
  const bea = characterOf('Bea');
  // One point apart, so no other score can come between them. Both are set before Bea's fight ends
  // and the ranking is shown.
  ana.weekScores.solo.floors[0] = { score: 9_999, played: 3 };
  bea.weekScores.solo.floors[0] = { score: 9_998, played: 3 };
  await enterFirstFloor(beas);
  // Ends the fight with the next strike, which brings up the ranking.
  game.control({ force: { defeat: true } });
  await strike(beas);
  const row = beas.getByRole('button', { name: `Profile of ${ana.basicData.name}` });
  await row.waitFor();
  await row.tap();
  // A locator searches anew at each use, so it also finds the card opened after the reload below.
  const card = beas.getByRole('dialog', { name: `Profile of ${ana.basicData.name}` });
  await card.getByText('Local Hero').waitFor();

  // Following is a toggle. If the repeated request counted again, it would undo the first, and the
  // list below would be empty.
  loseAnswer(game, toggleFollow);
  await card.getByRole('button', { name: 'Follow' }).tap();
  // The button on the card opens a question, and the tap on the page confirms it. Blocking works
  // the same way.
  await card.getByRole('button', { name: 'Report' }).tap();
  await tap(beas, 'Report');
  await card.getByRole('button', { name: 'Block' }).tap();
  await tap(beas, 'Block');
  await card.getByRole('button', { name: 'Block', pressed: true }).waitFor();
  expect(bea).toMatchObject({
    followedList: [ana.player],
    blockedList: [ana.player],
    reportedNames: [{ player: ana.player, name: ana.basicData.name }],
  });

  // All of it lasts, wherever they meet again.
  await beas.touchscreen.tap(206, 880);
  await tap(beas, 'Leave');
  await untilOn(beas, 'mainMenu');
  game.control({ give: { player: 'Bea', level: 20 } });
  // Drops what the page remembers, so the pressed buttons at the end must come from the server.
  await beas.reload();
  await tap(beas, 'Multiplayer Dungeon');
  await beas.getByRole('button', { name: 'Invite', exact: true }).first().tap();
  // More than one field may carry this label, and only the one in sight can be filled.
  await beas.getByLabel('Search Player').filter({ visible: true }).fill(ana.basicData.name);
  await beas.getByRole('button', { name: ana.basicData.name, exact: true }).tap();
  await card.getByRole('button', { name: 'Follow', pressed: true }).waitFor();
  await card.getByRole('button', { name: 'Block', pressed: true }).waitFor();
});
