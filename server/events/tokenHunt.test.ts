/*
 * Plays hunts for tokens directly, without a fight, and checks what they leave on the account. The
 * first test runs them on a server for a connected player, who also has to get the notices. The
 * second looks at the title that depends on the number of items found.
 */
import { expect, it } from 'vitest';
import { titles } from '../../content/titles.ts';
import { Events } from '../../protocol/catalogues/records.ts';
import { pushEventToken, TokenOutcome } from '../../protocol/messages/notices.ts';
import { newAccount } from '../state/account.ts';
import { newCharacter } from '../state/character.ts';
import { control } from '../testing/controls.ts';
import { TestPlayer } from '../testing/testPlayer.ts';
import { startTestServer } from '../testing/testServer.ts';
import { setEventTokens } from './seasonalEvent.ts';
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
  // On 1 June no event runs: Easter's is over and summer's begins on 15 July.
  expect(tokens()).toBe(0);

  control(game, { moveClock: { to: '2027-10-20' } });
  for (let run = 0; run < 4; run++) hunt();
  const found = tokens();
  // Only two of the four wins bring something, as the party quota is 2. Each find is 1 or 5
  // tokens, which makes 1 + 1, 1 + 5 or 5 + 5.
  expect([2, 6, 10]).toContain(found);
  // The notices wait for a last turn of 3,000 milliseconds, so the clock has to pass that first.
  control(game, { moveClock: { seconds: 5 } });
  expect(await ana.next(pushEventToken)).toMatchObject({ event: Events.halloween, outcome: TokenOutcome.found });
  expect(await ana.next(pushEventToken)).toMatchObject({ total: found });

  // The hunt is over before the event is.
  control(game, { moveClock: { to: '2027-11-05' } });
  hunt();
  expect(tokens()).toBe(found);
});

it.each([
  ['no title for the 19th item', 18, 0, false],
  ['a title for the 20th item, over the years', 19, 0, true],
  ['a title that is due to somebody who can hold no more tokens', 200, 200, true],
])('%s', async (_name, itemsFound, tokens, isEarned) => {
  const { game } = await startTestServer();
  control(game, { moveClock: { to: '2027-10-20' } });
  const account = newAccount(0);
  const character = newCharacter(70_000, 0, 0, 'Ana', 0);
  // The hunt compares the character with the first one of the account to tell whether it is the
  // main one.
  account.characters[0] = character;
  account.itemsFound = itemsFound;
  // Tokens are stored with the beginning of the running event, so the clock must stand in October
  // by now.
  setEventTokens(account, game.clock.now(), tokens);
  huntTokens({ game, account, character }, 0, 'party', 0);
  expect(account.titles.map((number) => titles[number]!.name).includes('Finder of Things')).toBe(isEarned);
});
