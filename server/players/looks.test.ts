/*
 * Two clients on a test server check how looks and reported names are kept. One player changes
 * what she wears, and the other reads it back through the list rows and the profile, so the whole
 * path from request to display is covered. The second test reads the stored reports straight from
 * the character.
 */
import { expect, it } from 'vitest';
import {
  fetchPlayers,
  fetchProfile,
  LookStatus,
  reportName,
  toggleBadge,
  wearSkin,
  wearVisual,
} from '../../protocol/messages/players.ts';
import { OwnedSort } from '../../protocol/messages/refresh.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';

it('others see what a player wears', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const bea = await TestPlayer.signUp(server, 'Bea');
  const { player } = ana.character;
  const account = server.game.accountOf(player)!;
  // Written straight into the account, so that flares 6 and 7 count as owned without being earned
  // first.
  account.flaresRanking = [0, 6];
  account.flaresProfile = [0, 7];
  expect(await ana.ask(wearVisual, { sort: OwnedSort.rankingFlares, number: 6 })).toMatchObject({
    status: LookStatus.worn,
  });
  expect(await ana.ask(wearVisual, { sort: OwnedSort.profileFlares, number: 7 })).toMatchObject({
    status: LookStatus.worn,
  });
  expect(await ana.ask(wearVisual, { sort: OwnedSort.hpFlares, number: 9 })).toMatchObject({
    status: LookStatus.notOwned,
  });
  expect(await ana.ask(toggleBadge, {})).toMatchObject({ badge: true });
  expect(await ana.ask(wearSkin, { skin: 1, red: 1, green: 2, blue: 3 })).toMatchObject({ accepted: true });
  // The refused skin must leave no trace: the row below still shows skin 1 in its old colour.
  expect(await ana.ask(wearSkin, { skin: 2, red: 9, green: 9, blue: 9 })).toMatchObject({ accepted: false });

  // Red 1, green 2 and blue 3 fill one byte each below a full top byte.
  expect((await bea.ask(fetchPlayers, { batch: 0, players: [player] })).rows).toMatchObject([
    { skin: 1, colour: 0xff010203, rankingFlare: 6, profileFlare: 7 },
  ]);
  expect(await bea.ask(fetchProfile, { player })).toMatchObject({ profile: { profileFlare: 7, badge: true } });
});

it('keeps each offensive name once for each who reports it', async () => {
  const server = await startTestServer();
  const ana = await TestPlayer.signUp(server, 'Ana');
  const bea = await TestPlayer.signUp(server, 'Bea');
  // Only the first report counts: the second repeats it, 12 is nobody, and the last is the
  // reporter herself.
  for (const player of [bea.character.player, bea.character.player, 12, ana.character.player]) {
    await ana.tell(reportName, { player });
  }
  const { player, basicData } = bea.character;
  expect(ana.character.reportedNames).toEqual([{ player, name: basicData.name, day: expect.any(Number) }]);
});
