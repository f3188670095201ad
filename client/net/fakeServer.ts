import { onTestFinished, vi } from 'vitest';
import { type Block, toBytes } from '../../protocol/blocks.ts';
import { type Exchange, type Frame, type FrameStart, isFrame } from '../../protocol/exchange.ts';
import {
  BUILD,
  type Login,
  LoginKind,
  type LoginReply,
  LoginStatus,
  loginReply,
} from '../../protocol/messages/login.ts';
import { fetchKey, type KeyedValue, keyedValues } from '../../protocol/messages/refresh.ts';
import { dataStore } from '../store/dataStore.ts';
import { refreshes } from '../store/refreshes.ts';
import { followServerChanges } from '../store/serverChanges.ts';
import { knowRefreshes } from '../store/synchronisation.ts';
import { connectToServer, type LoginOutcome, stayAway } from './login.ts';
import { startConnection } from './start.ts';

/**
 * A game server for tests. The client runs unchanged up to the socket. `startFakeGame` below does what most tests begin
 * and end with; step by step it is:
 *
 *     const server = startFakeServer();                 // in beforeEach
 *     server.answer(buyItem, { status: BuyStatus.done });            // or a function of the request, also an asynchronous one
 *     server.answerKey('purchaseData', { ... });        // what `fetchKey` brings
 *     await server.logIn({ player: 258 });
 *     await buy(7);                                     // the code under test asks the server as ever
 *     expect(server.received(buyItem.request)).toEqual([{ item: 7 }]);
 *     server.push(pushNotice, { notice: 0, minutes: 5 });
 *     server.drop();                                    // pulls the cable; `server.reachable = false` leaves it out
 *     server.fallSilent();                              // the same, but nobody notices
 *     server.stop();                                    // in afterEach
 *
 * Where a request can get several kinds of answers, name the `kind`. A script that gives null leaves the request
 * unanswered. One without a script gets its own bytes back, which are too short for an answer and count as none. Answers
 * take no time, so fake timers may run. Stored data stays between the tests of a file: `await dataStore.clearAll()`.
 */

type Reply<A> = A extends { kind: infer K } ? Omit<A, 'kind'> & { kind?: K } : never;
type Script = (request: Uint8Array) => Promise<Uint8Array | null>;

export class FakeServer {
  /** The server takes connections. */
  reachable = true;
  /** Connections neither open nor fail. */
  hangs = false;
  /** What it says to somebody who connects, if anything. */
  greeting: LoginReply | null = this.greetingFor(LoginStatus.noCharacter);
  /** Where clients tried to connect. */
  readonly addresses: URL[] = [];
  private readonly frames: Uint8Array[] = [];
  /** The latest first. */
  private readonly scripts: { request: FrameStart; script: Script }[] = [];
  private readonly keys = new Map<number, Uint8Array>();
  private socket: FakeSocket | undefined;
  private silent: FakeSocket | undefined;

  constructor() {
    this.answer(fetchKey, ({ key }) => ({ key, value: this.keys.get(key) ?? new Uint8Array() }));
  }

  answer<Q, A extends { kind: number }>(
    { request, replies }: Exchange<Q, A>,
    reply: Reply<A> | ((request: Q) => Reply<A> | null | Promise<Reply<A> | null>),
  ): void {
    const script: Script = async (bytes) => {
      const values = typeof reply === 'function' ? await reply(request.decode(bytes)) : reply;
      if (!values) return null;
      const frame = replies.find(({ kind }) => kind === values.kind) ?? replies[0]!;
      return frame.encode(values);
    };
    this.scripts.unshift({ request, script });
  }

  answerKey<K extends keyof typeof keyedValues>(name: K, value: KeyedValue<K>): void {
    const { key, block } = keyedValues[name];
    this.keys.set(key, toBytes(block as unknown as Block<KeyedValue<K>>, value));
  }

  /** Connects as a player who has a character. */
  logIn(login: Partial<Login> = {}): Promise<LoginOutcome> {
    this.greeting = this.greetingFor(LoginStatus.loggedIn, login);
    return connectToServer({ kind: LoginKind.guestCode, key: 'a guest' });
  }

  greetingFor(status: LoginStatus, login: Partial<Login> = {}): LoginReply {
    const { player = 1 } = login;
    return {
      status,
      minBuild: BUILD,
      time: Math.floor(Date.now() / 1000),
      ...(status === LoginStatus.loggedIn && {
        login: {
          slot: 0,
          player,
          mainPlayer: player,
          guest: false,
          secureId: 'id',
          secureCode: 'code',
          guestCode: '',
          catalogueVersions: Array(17).fill(0),
          playedElsewhere: false,
          ...login,
        },
      }),
    };
  }

  push<V>(frame: Frame<number, V>, values: V): void {
    this.send(frame.encode(values));
  }

  /** Sends bytes as they are, such as a damaged frame. */
  send(frame: Uint8Array): void {
    if (this.socket !== this.silent) this.socket?.onmessage?.({ data: frame.slice().buffer });
  }

  /** All frames of a kind that came from the client so far. */
  received<V>(frame: Frame<number, V>): V[] {
    return this.frames.filter((bytes) => isFrame(frame, bytes)).map(frame.decode);
  }

  /** Ends the connection without a word. */
  drop(): void {
    this.socket?.close();
  }

  /** The present connection carries nothing any more, and stays open. */
  fallSilent(): void {
    this.silent = this.socket;
  }

  connect(socket: FakeSocket): void {
    this.socket = socket;
    if (this.greeting) this.push(loginReply, this.greeting);
  }

  async receive(socket: FakeSocket, frame: Uint8Array): Promise<void> {
    if (socket === this.silent) return;
    this.frames.push(frame);
    const script = this.scripts.find(({ request }) => isFrame(request, frame))?.script;
    const reply = script ? await script(frame) : frame;
    if (reply && socket === this.socket) this.send(reply);
  }

  stop = (): void => {};
}

class FakeSocket {
  static server: FakeServer;
  readyState = 0;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: () => void;

  constructor(address: string) {
    queueMicrotask(() => {
      if (this.readyState !== 0) return;
      FakeSocket.server.addresses.push(new URL(address));
      if (FakeSocket.server.hangs) return;
      if (!FakeSocket.server.reachable) return this.close();
      this.readyState = 1;
      this.onopen?.();
      FakeSocket.server.connect(this);
    });
  }

  send(frame: Uint8Array): void {
    queueMicrotask(() => FakeSocket.server.receive(this, frame));
  }

  close(): void {
    if (this.readyState === 3) return;
    this.readyState = 3;
    queueMicrotask(() => this.onclose?.());
  }
}

export const startFakeServer = (): FakeServer => {
  const { WebSocket: realSocket } = globalThis;
  const server = new FakeServer();
  FakeSocket.server = server;
  const stopConnection = startConnection();
  knowRefreshes(refreshes);
  const stopFollowing = followServerChanges();
  Object.assign(globalThis, {
    WebSocket: FakeSocket,
    // Nothing else is there either when the server can't be reached.
    fetch: async () => {
      if (!server.reachable) throw new TypeError('Failed to fetch');
      return new Response('ok');
    },
  });
  server.stop = () => {
    stayAway();
    stopConnection();
    stopFollowing();
    Object.assign(globalThis, { WebSocket: realSocket });
    // What is still on its way has an answer too, rather than another server's.
    server.reachable = true;
  };
  return server;
};

/**
 * Most tests begin like this: a player has just logged in on an empty device, and time stands still until the test moves
 * it. Ends with the test.
 *
 *     let server: FakeServer;
 *     beforeEach(async () => {
 *       server = await startFakeGame();
 *     });
 */
export const startFakeGame = async (): Promise<FakeServer> => {
  vi.useFakeTimers();
  const server = startFakeServer();
  onTestFinished(async () => {
    server.stop();
    await vi.runAllTimersAsync();
    vi.useRealTimers();
  });
  await dataStore.clearAll();
  await server.logIn();
  return server;
};
