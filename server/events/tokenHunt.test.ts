import { expect, it } from 'vitest';
import { Events } from '../../protocol/catalogues/records.ts';
import { pushEventToken, TokenOutcome } from '../../protocol/messages/notices.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { huntTokens } from './tokenHunt.ts';

it('a won floor brings a token while the hunt goes on, and the player hears of it after the fight', async () => {
  const server = await startTestServer();
  const { game } = server;
  const ana = await TestPlayer.signUp(server, 'Ana');
  const { player } = ana.character;
  const hunt = () =>
    game.attempt(() => {
      const account = game.accountOf(player)!;
      huntTokens({ game, account, character: account.characters[0]! }, 0, 'party', 3_000);
    });
  const tokens = () => game.accountOf(player)!.eventTokens.tokens;

  control(game, { moveClock: { to: '2027-06-01' } });
  hunt();
  expect(tokens()).toBe(0);

  control(game, { moveClock: { to: '2027-10-20' } });
  for (let run = 0; run < 4; run++) hunt();
  const found = tokens();
  expect([2, 6, 10]).toContain(found);
  control(game, { moveClock: { seconds: 5 } });
  expect(await ana.next(pushEventToken)).toMatchObject({ event: Events.halloween, outcome: TokenOutcome.found });
  expect(await ana.next(pushEventToken)).toMatchObject({ total: found });

  // The hunt is over before the event is.
  control(game, { moveClock: { to: '2027-11-05' } });
  hunt();
  expect(tokens()).toBe(found);
});
