import { WebSocket } from 'ws';
import { type Exchange, type Frame, isFrame } from '../../protocol/exchange.ts';
import { BUILD, type LoginReply, loginReply, signUp } from '../../protocol/messages/login.ts';
import type { RunningServer } from '../startServer.ts';
import type { Character } from '../state/character.ts';

interface Waiting {
  takes: (frame: Uint8Array) => boolean;
  take: (frame: Uint8Array) => void;
  fail: (error: Error) => void;
}

/**
 * A client for the tests of the server:
 *
 *     const ana = await TestPlayer.signUp(server, 'Ana');
 *     expect(await ana.ask(fetchMeals, {})).toMatchObject({ meals: [0, 0, 0] });
 *     expect(await ana.next(pushNotice)).toMatchObject({ notice: 1 });
 */
export class TestPlayer {
  /** What came and nobody has asked for yet. */
  private frames: Uint8Array[] = [];
  private waiting: Waiting[] = [];
  login!: LoginReply;
  /** The code with which the connection ended. */
  readonly closed: Promise<number>;

  private constructor(
    private readonly server: RunningServer,
    readonly socket: WebSocket,
  ) {
    socket.on('message', (data: Buffer) => {
      const frame = new Uint8Array(data);
      const place = this.waiting.findIndex(({ takes }) => takes(frame));
      if (place < 0) this.frames.push(frame);
      else this.waiting.splice(place, 1)[0]!.take(frame);
    });
    this.closed = new Promise((resolve) => {
      socket.on('close', (code) => {
        for (const { fail } of this.waiting) fail(new Error(`The connection ended with code ${code}`));
        resolve(code);
      });
    });
    socket.on('error', () => undefined);
  }

  /** Connects with what a client's address tells, such as `{ key: '', type: '5' }`. */
  static async connect(server: RunningServer, query: Record<string, string>): Promise<TestPlayer> {
    const address = `${server.url.replace('http', 'ws')}/game?${new URLSearchParams({ build: `${BUILD}`, ...query })}`;
    const player = new TestPlayer(server, new WebSocket(address));
    player.login = await player.next(loginReply);
    return player;
  }

  /** A new guest with a character. */
  static async signUp(server: RunningServer, name: string): Promise<TestPlayer> {
    const player = await TestPlayer.connect(server, { key: '', type: '5' });
    await player.ask(signUp, { path: 0, colour: 0xff112233, name });
    player.login = await player.next(loginReply);
    return player;
  }

  /** What the server keeps of the character that plays. */
  get character(): Character {
    return this.server.game.characterOf(this.login.login!.player)!;
  }

  send = (frame: Uint8Array): void => this.socket.send(frame);

  /** The next frame of that kind, whether it is here or yet to come. Fails when the connection ends before. */
  next = async <V>(...frames: readonly Frame<number, V>[]): Promise<V> => {
    const takes = (bytes: Uint8Array) => frames.some((frame) => isFrame(frame, bytes));
    const place = this.frames.findIndex(takes);
    const bytes =
      place >= 0
        ? this.frames.splice(place, 1)[0]!
        : await new Promise<Uint8Array>((take, fail) => {
            if (this.socket.readyState === WebSocket.CLOSED) fail(new Error('The connection has ended'));
            this.waiting.push({ takes, take, fail });
          });
    return { kind: bytes[0], ...frames.find((frame) => isFrame(frame, bytes))!.decode(bytes) } as V;
  };

  ask = <Q, A extends { kind: number }>({ request, replies }: Exchange<Q, A>, values: Q): Promise<A> => {
    this.send(request.encode(values));
    return this.next(...replies) as Promise<A>;
  };

  /** Sends a message that has no answer, and waits until the server has taken it. */
  tell = async <V>(message: Frame<number, V>, values: V): Promise<void> => {
    this.send(message.encode(values));
    const taken = new Promise((resolve) => this.socket.once('pong', resolve));
    this.socket.ping();
    await taken;
  };
}
