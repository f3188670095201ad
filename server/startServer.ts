import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { WebSocketServer } from 'ws';
import { HOUR, MINUTE, type Milliseconds } from '../rules/numbers.ts';
import { eraseWhenLeft } from './accounts/leaving.ts';
import type { SignInSettings } from './accounts/signInServices.ts';
import * as areas from './areas.ts';
import { dayOf, startOfDay } from './calendar.ts';
import { addressOf, householdOf } from './connections/addressOf.ts';
import { Closing } from './connections/connection.ts';
import { ConnectionLimit } from './connections/connectionLimit.ts';
import { Session } from './connections/session.ts';
import { Dispatch } from './dispatch.ts';
import { resumeFights } from './fight/party/fightClock.ts';
import { Game } from './game.ts';
import type { Log } from './log.ts';
import { tellNews } from './notices/topics.ts';
import { openDoor } from './operator/door.ts';
import { resumeParties } from './party/connections.ts';
import { openLobby } from './party/lobby.ts';
import type { Account } from './state/account.ts';
import { openStore } from './state/openStore.ts';
import { createEncryptedServer, type Encryption } from './web/encryption.ts';
import { pages } from './web/pages.ts';

export interface ServerOptions extends SignInSettings {
  /** 0, as without one, takes any that is free. */
  port?: number;
  /** The folder in which the game is kept. Without one, it is forgotten in the end. */
  data?: string;
  /** Folder of the built client. */
  site?: string;
  encryption?: Encryption;
  /** Addresses of proxies that are believed when they say for whom they ask. */
  proxies?: readonly string[];
  /** The same seed brings the same villagers and the same luck. */
  seed?: number;
  /** What time it is at the start, if not the real one. */
  time?: Milliseconds;
  /** Tests on this machine may move the clock, force results and give things. */
  testControls?: boolean;
  /** Whom other companies write to when something is wrong. */
  supportMail?: string | undefined;
  /** Push services beside those of the browsers, such as a test's own. */
  pushServices?: readonly string[];
  log?: Log;
}

export interface RunningServer {
  url: string;
  game: Game;
  /** Ends all connections and keeps everything. */
  close: () => Promise<void>;
}

/** No message of a client is longer, a sign-in token included. */
const LONGEST_FRAME = 16_384;
const PING_EVERY = 30_000;
/** It becomes day somewhere each half hour. */
const NEWS_EVERY = 30 * MINUTE;
/** The first look comes late enough to hold up no start. */
const LOOK_FOR_COPY_EVERY = HOUR;
/** For callers who don't take leave when the server stops. */
const PATIENCE = 500;

/** Connections that wait to be taken. Others try again after ever longer pauses, up to a minute. */
const MOST_AT_THE_DOOR = 4_096;
/** The new day begins for so many players at a time, and others have their turn in between. */
const AT_ONCE = 50;
const PAUSE = 20;

/** Starts the game's server: the client's files and the game's connection on one port. */
export const startServer = async (options: ServerOptions = {}): Promise<RunningServer> => {
  const { port = 0, data, encryption, log = console.error, testControls = false, proxies } = options;
  const store = openStore(data, log);
  const game = new Game(store, log, options);
  const dispatch = new Dispatch(game, Object.values(areas).flat());

  const answerPage = pages(game, { testControls, proxies });
  const answer = (request: IncomingMessage, response: ServerResponse) => {
    answerPage(request, response).catch((error) => {
      // Whoever leaves in the middle of a request wants no answer.
      if (error.code !== 'ECONNRESET') log(`A page was not answered. ${error}`);
      response.destroy();
    });
  };
  const web = encryption ? createEncryptedServer(encryption, answer, log) : createServer(answer);
  const callers = new Set<Socket>();
  const connectionLimit = new ConnectionLimit(proxies);
  web.on('connection', (caller: Socket) => {
    if (!connectionLimit.takes(caller)) return caller.destroy();
    callers.add(caller);
    caller.on('close', () => callers.delete(caller));
  });

  const sessions = new Map<object, Session>();
  const sockets = new WebSocketServer({ noServer: true, maxPayload: LONGEST_FRAME });
  web.on('upgrade', (request, socket, head) => {
    const [path, query] = (request.url ?? '').split('?');
    // Logins travel in the address. The one cookie, which brings guests back, doesn't come here and lets nobody in by
    // itself, so another site gains nothing by connecting.
    if (path !== '/game') {
      socket.on('error', () => socket.destroy());
      return socket.end('HTTP/1.1 404 Not Found\r\n\r\n');
    }
    sockets.handleUpgrade(request, socket, head, (client) => {
      const session = new Session(game, dispatch, client);
      sessions.set(client, session);
      client.on('close', () => sessions.delete(client));
      const household = householdOf(addressOf(request, proxies));
      game.attempt(() => session.welcome(new URLSearchParams(query), household));
    });
  });
  resumeFights(game);
  resumeParties(game);
  openLobby(game);
  const beginDays = (accounts: Account[]): void => {
    for (const account of accounts.slice(0, AT_ONCE)) game.attempt(() => dispatch.beginDay(account));
    if (accounts.length > AT_ONCE) game.clock.after(PAUSE, () => beginDays(accounts.slice(AT_ONCE)));
  };
  const awaitNextDay = () =>
    game.clock.at(startOfDay(dayOf(game.clock.now()) + 1), () => {
      awaitNextDay();
      const leaving = [...game.accounts.values()].filter(({ deletionAt }) => deletionAt > 0);
      // Each by itself, so that whatever is wrong with one account keeps nobody else in yesterday.
      for (const account of leaving) game.attempt(() => eraseWhenLeft(game, account));
      beginDays([...game.online.keys()]);
      game.boards.beginDay();
    });
  awaitNextDay();
  const pings = setInterval(() => {
    for (const session of sessions.values()) game.attempt(session.ping);
  }, PING_EVERY);
  const news = setInterval(() => {
    tellNews(game).catch((error) => log(`Not all players were told the news. ${error}`));
  }, NEWS_EVERY);
  // A game for real players runs on Linux. Windows has neither `cp` nor sockets in folders.
  const hasOperator = data !== undefined && process.platform !== 'win32';
  const copies = hasOperator ? setInterval(store.copyDaily, LOOK_FOR_COPY_EVERY) : undefined;

  await new Promise<void>((resolve, reject) => {
    web.once('error', reject);
    web.listen({ port, backlog: MOST_AT_THE_DOOR }, resolve);
  });
  const { port: taken } = web.address() as AddressInfo;
  const door = hasOperator ? openDoor(game, data) : undefined;
  return {
    url: `http${encryption ? 's' : ''}://localhost:${taken}`,
    game,
    close: async () => {
      clearInterval(pings);
      clearInterval(news);
      clearInterval(copies);
      game.clock.stop();
      game.memoryLimit.close();
      game.devices.close();
      door?.close();
      door?.closeAllConnections();
      for (const client of sockets.clients) client.close(Closing.serverStops);
      const ended = new Promise((resolve) => web.close(resolve));
      web.closeAllConnections();
      // That spares players, and whoever has connected and said nothing.
      const patience = setTimeout(() => {
        for (const caller of callers) caller.destroy();
      }, PATIENCE);
      await ended;
      clearTimeout(patience);
      store.close();
    },
  };
};
