/*
 * Earns, spends and gives away Shards through the shop, and compares the balance on the page with
 * the server's account. The first test follows two players with fixed sums from chest to skin. The
 * second loses the answer to each kind of request in turn, so the phone must ask again without
 * paying or receiving twice. Balances carry over from step to step, so a changed amount shifts the
 * sums after it.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { claimAd, openDailyChest } from '../protocol/messages/rewards.ts';
import { buyItem, changeName, giftShards, openChest } from '../protocol/messages/shop.ts';
import { TestPlayer } from '../server/testing/testPlayer.ts';
import { closeOverlay, loseAnswer, startGame, type TestGame, tap, untilOn } from './game.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => game.close());

/** Guests can't give Shards away, so these players have an account. */
const signUp = async (name: string): Promise<Page> => {
  const phone = await game.newPhone();
  // Answers the browser's own question with the name. It must be set before the tap, since a
  // dialog nobody listens for is dismissed.
  phone.once('dialog', (question) => question.accept(name));
  await tap(phone, 'Sign in with Google');
  await tap(phone, 'Agree');
  await untilOn(phone, 'signUp');
  await tap(phone, 'Warrior');
  await phone.getByLabel('Character Name').fill(name);
  await tap(phone, 'Create');
  await tap(phone, 'Confirm');
  await untilOn(phone, 'mainMenu');
  return phone;
};

/**
 * Goes by the present name of the first character, so a renamed player is found under the new name
 * only. It expects accounts that already have a character.
 */
const accountOf = (name: string) =>
  [...game.server.game.accounts.values()].find(({ characters }) => characters[0]!.basicData.name === name)!;

const shardsOf = (name: string): number => {
  const { linkedShards, unlinkedShards } = accountOf(name).purchaseData;
  // Shards are kept in two parts, and the shop shows their sum: 2,000 and 300 appear as 2,300.
  return linkedShards + unlinkedShards;
};

/** The shop shows so many Shards. */
const untilShards = (phone: Page, shards: number) =>
  phone
    .getByRole('button', { name: `${shards.toLocaleString('en-US')} Shards` })
    .first()
    .waitFor();

const tab = (phone: Page, name: string) => phone.getByRole('tab', { name, exact: true }).tap();

it('brings Shards from a chest, an ad and a friend, and a skin for them', async () => {
  const [ana, ben] = [await signUp('Anouk'), await signUp('Benno')];
  game.control({ force: { dailyRewardAmount: 150 } });
  await tap(ana, 'News and rewards');
  await ana.getByText('Open the chest to get your reward!').tap();
  await tap(ana, 'Nice!');
  await ana.getByText('Next Reward in').waitFor();

  await ana.getByText('Get more Shards at the Ads Corner!').tap();
  await ana.getByRole('button', { name: 'Watch for 1 Shards' }).tap();
  await ana.getByText('You earned your reward').waitFor();
  await ana.getByRole('button', { name: 'Close ad' }).tap();
  await tap(ana, 'Yay!');
  await closeOverlay(ana);
  // 150 from the chest and 1 from the ad.
  await untilShards(ana, 151);

  game.control({ give: { player: 'Benno', unlinkedShards: 250 } });
  await tap(ben, 'Shop');
  await tap(ben, 'Get Shards');
  await tap(ben, 'Gift Shards');
  await ben.getByLabel('Adventurer Name').fill('Anouk');
  await ben.getByRole('button', { name: 'Amount: 0' }).tap();
  await ben.getByRole('option', { name: '200' }).tap();
  await tap(ben, 'Send Shards');
  await tap(ben, 'Confirm');
  // 250 less the 200 given away. Ana's open page must follow without a reload: 151 and 200 make
  // 351.
  await untilShards(ben, 50);
  await untilShards(ana, 351);

  await tap(ana, "Adventurer's Chest");
  await tap(ana, 'Buy');
  await tap(ana, 'Confirm');
  await tap(ana, 'Yay!');
  await tap(ana, 'Open');
  const dialog = ana.getByRole('dialog', { name: 'New Skin' });
  // Takes the skin's name out of the sentence, and has to do so before the dialog is closed.
  const [, skin] = /found (.*)!/.exec(await dialog.innerText())!;
  await tap(ana, 'Great!');
  // The chest has cost 300 of the 351.
  await untilShards(ana, 51);

  // From here on the page knows only what the server tells it.
  await ana.reload();
  await untilOn(ana, 'mainMenu');
  await tap(ana, 'Shop');
  expect(accountOf('Anouk').skins).toHaveLength(1);
  await tap(ana, "Adventurer's Chest");
  // The skin just found no longer counts: 11 are left, and one in 11 is 9.1%.
  await ana.getByText('Available Skins: 11').tap();
  await ana.getByText('Chance to obtain each skin: 9.1%').waitFor();
  expect(await ana.getByText(skin!, { exact: true }).count()).toBe(0);
});

it('agrees with the server, whichever answer gets lost', async () => {
  const phone = await signUp('Cora');
  // Dan needs no phone, as he only receives. His account gets a Google sign-in on the server.
  const dan = (await TestPlayer.signUp(game.server, 'Dan')).character.basicData.name;
  game.server.game.accounts.change(accountOf(dan)).signIns.push({ service: 'google', subject: 'Dan' });
  game.control({
    force: { dailyRewardAmount: 7 },
    give: { player: 'Cora', shards: 2_000, unlinkedShards: 300 },
  });
  // Compares the page with whatever the server holds, so no price is written down here. It works
  // until Cora changes her name.
  const check = () => untilShards(phone, shardsOf('Cora'));

  // Set right before the tap that sends the request. The phone must still show the 7 Shards,
  // though the first answer never came.
  loseAnswer(game, openDailyChest);
  await tap(phone, 'News and rewards');
  await phone.getByText('Open the chest to get your reward!').tap();
  await phone.getByText('You opened the chest and found 7 Shards inside!').waitFor();
  await tap(phone, 'Nice!');
  await phone.getByText('Next Reward in').waitFor();
  await phone.getByText('Get more Shards at the Ads Corner!').tap();

  loseAnswer(game, claimAd);
  await phone.getByRole('button', { name: 'Watch for 1 Shards' }).tap();
  await phone.getByText('You earned your reward').waitFor();
  await phone.getByRole('button', { name: 'Close ad' }).tap();
  // With its answer lost, the ad's reward is claimed by a tap of its own, where the first test
  // just closed a message.
  await tap(phone, 'Claim Reward');
  await phone.getByText('Watch for 1').waitFor();
  await closeOverlay(phone);
  // 2,000 and 300 given, 7 from the chest and 1 from the ad. A reward paid twice would make it
  // 2,315 or 2,309.
  expect(shardsOf('Cora')).toBe(2_308);
  await check();

  loseAnswer(game, buyItem);
  await tap(phone, "Adventurer's Chest");
  await tap(phone, 'Buy');
  await tap(phone, 'Confirm');
  await tap(phone, 'Yay!');
  await check();
  loseAnswer(game, openChest);
  await tap(phone, 'Open');
  await tap(phone, 'Great!');
  // A chest bought twice would leave one unopened, and one opened twice could leave a second skin.
  expect(accountOf('Cora')).toMatchObject({ purchaseData: { chests: [] }, skins: [expect.any(Number)] });

  await tab(phone, 'Extra');
  await phone.getByRole('button', { name: 'Name Change', exact: true }).tap();
  // The same kind of request as for the chest, now for another item, so it has to be lost anew.
  loseAnswer(game, buyItem);
  await tap(phone, 'Buy');
  await tap(phone, 'Confirm');
  await tap(phone, 'Yay!');
  await phone.getByLabel('New Name').fill('Cordelia');
  loseAnswer(game, changeName);
  await tap(phone, 'Confirm');
  // The first Confirm sends the name to a question, whose own Confirm is looked for inside the
  // dialog.
  await phone.getByRole('dialog', { name: 'Name Change' }).getByRole('button', { name: 'Confirm' }).tap();
  await phone.getByText("So you'll be known as Cordelia!").waitFor();
  // The bought name change is used up, though the answer to it was lost.
  await phone.getByText('Owned: 0/1').waitFor();
  await closeOverlay(phone);
  // The account answers to Cordelia now; asking for Cora would find nobody.
  await untilShards(phone, shardsOf('Cordelia'));

  await tap(phone, 'Get Shards');
  await tap(phone, 'Gift Shards');
  await phone.getByLabel('Adventurer Name').fill(dan);
  await phone.getByRole('button', { name: 'Amount: 0' }).tap();
  await phone.getByRole('option', { name: '100' }).tap();
  loseAnswer(game, giftShards);
  await tap(phone, 'Send Shards');
  await tap(phone, 'Confirm');
  await phone.getByText(`I'll send ${dan} those shards for you!`).waitFor();
  await untilShards(phone, shardsOf('Cordelia'));
  // Exactly one gift has arrived; a repeated one would make it 200.
  expect(accountOf(dan).purchaseData.unlinkedShards).toBe(100);
});
