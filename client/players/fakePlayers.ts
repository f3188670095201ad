import { fetchPlayers } from '../../protocol/messages/players.ts';
import type { FakeServer } from '../net/fakeServer.ts';

export const ana = {
  name: 'Ana',
  skin: 2,
  colour: 0xff112233,
  level: 7,
  finalPath: 0,
  rankingFlare: 0,
  profileFlare: 0,
};

/** For tests: the server knows everybody. Player 5 is called "Ana 5", and so on. */
export const answerAboutPlayers = (server: FakeServer): void =>
  server.answer(fetchPlayers, ({ batch, players }) => ({
    batch,
    given: players.length,
    rows: players.map((player) => ({ ...ana, name: `Ana ${player}` })),
  }));
