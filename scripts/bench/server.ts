import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fetchPlayers } from '../../protocol/messages/players.ts';
import { BoardPart, rankFloor } from '../../protocol/messages/rankings.ts';
import { advanceTutorial, resetTutorial } from '../../protocol/messages/village.ts';
import { openAccount } from '../../server/accounts/signUp.ts';
import type { Game } from '../../server/game.ts';
import { recordFloorScore } from '../../server/rankings/recordScore.ts';
import { type RunningServer, startServer } from '../../server/startServer.ts';
import { TestPlayer } from '../../server/testing/testPlayer.ts';
import { lowerQuartile } from './lowerQuartile.ts';

/** How many accounts are written at once. */
const PORTION = 1_000;
const PLAYERS = 20;
const ROUNDS = 100;

export interface ServerFigures {
  /** Milliseconds until an answer. */
  answer: number;
  /** Milliseconds until a new guest or somebody with a login code is in. */
  login: number;
  /** Seconds until a server that was ended takes players again. */
  start: number;
  /** Megabytes. */
  memory: number;
}

/** Guests who have all fought on the first floor. */
const populate = async (game: Game, count: number): Promise<void> => {
  for (let done = 0; done < count; done += PORTION) {
    for (let guest = 0; guest < Math.min(PORTION, count - done); guest++) {
      const outcome = openAccount(game, {}, { path: guest % 3, colour: 0xff112233, name: `Guest${done}` });
      if (outcome.status !== 0) throw new Error('A guest was refused.');
      recordFloorScore(outcome.account.characters[0]!, 'solo', 0, game.chance.whole(1, 20_000));
    }
    await new Promise<void>(game.store.whenSafe);
  }
};

const timed = async (act: () => Promise<unknown>): Promise<number> => {
  const start = performance.now();
  await act();
  return performance.now() - start;
};

/** One after the other, so that only the server is measured: something changes, others are looked up, a board is read. */
const play = async (player: TestPlayer): Promise<number[]> => {
  const floor = { multiplayer: 0, floor: 1, finalPath: 0 };
  const own = player.character.player;
  return [
    await timed(() => player.ask(advanceTutorial, { place: 1 })),
    await timed(() => player.ask(resetTutorial, {})),
    await timed(() => player.ask(fetchPlayers, { batch: 1, players: Array.from({ length: 25 }, (_, at) => own - at) })),
    await timed(() => player.ask(rankFloor, { ...floor, mode: BoardPart.aroundPlayer, player: own })),
  ];
};

const signIn = async (server: RunningServer): Promise<number[]> => {
  const logins: number[] = [];
  for (let guest = 0; guest < PLAYERS; guest++) {
    let code = '';
    logins.push(
      await timed(async () => {
        const player = await TestPlayer.signUp(server, 'Newcomer');
        code = player.login.login!.guestCode;
      }),
    );
    logins.push(await timed(() => TestPlayer.connect(server, { key: code, type: '5' })));
  }
  return logins;
};

/** What the server takes for players while it keeps so many accounts. */
export const measureServer = async (accounts: number): Promise<ServerFigures> => {
  const data = await mkdtemp(join(tmpdir(), 'emberholt-bench-'));
  const first = await startServer({ data, seed: 1 });
  await populate(first.game, accounts);
  await first.close();

  const start = performance.now();
  const server = await startServer({ data, seed: 1 });
  const started = performance.now() - start;
  const players = await Promise.all(Array.from({ length: PLAYERS }, () => TestPlayer.signUp(server, 'Ana')));
  await play(players[0]!);
  const answers: number[] = [];
  for (let round = 0; round < ROUNDS; round++) answers.push(...(await play(players[round % PLAYERS]!)));
  const logins = await signIn(server);
  const memory = process.memoryUsage().heapUsed;
  await server.close();
  await rm(data, { recursive: true });
  return {
    answer: lowerQuartile(answers),
    login: lowerQuartile(logins),
    start: started / 1000,
    memory: memory / 2 ** 20,
  };
};
