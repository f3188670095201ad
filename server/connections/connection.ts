import type { WebSocket } from 'ws';
import type { Frame } from '../../protocol/exchange.ts';
import type { LostFrames } from './lostFrames.ts';

/** Why a connection ends, as far as the closing frame can tell. */
export const Closing = {
  done: 1000,
  serverStops: 1001,
  noBytes: 1003,
  rules: 1008,
  mistake: 1011,
  later: 1013,
} as const;
export type Closing = (typeof Closing)[keyof typeof Closing];

/** Frames that a client may send at once, and in a second from then on. The refreshes after a login are the most. */
const AT_ONCE = 300;
const IN_A_SECOND = 50;
/** Bytes that wait for a client that doesn't take them. */
const MOST_WAITING = 4_000_000;

/** The socket of one client. */
export class Connection {
  private left = AT_ONCE;
  private lastFrame = performance.now();
  /** What the answer to the last ping brings about, until it is here. */
  private whenAnswered: (() => void) | undefined;

  private isClosing = false;
  /** How often the client has said something. */
  heard = 0;
  /** Where the client is, as limits count it. */
  household = '';

  /** `whenSafe` holds back whatever the client is told until the server can't forget it any more. */
  constructor(
    private readonly socket: WebSocket,
    private readonly lost: LostFrames,
    private readonly whenSafe: (act: () => void) => void,
  ) {
    socket.on('pong', () => {
      this.whenAnswered?.();
      this.whenAnswered = undefined;
    });
  }

  /** False as soon as it is about to end. */
  get isOpen(): boolean {
    return !this.isClosing && this.socket.readyState === this.socket.OPEN;
  }

  send = (frame: Uint8Array): void => {
    if (this.isOpen) this.whenSafe(() => this.sendNow(frame));
  };

  private sendNow = (frame: Uint8Array): void => {
    if (this.socket.readyState !== this.socket.OPEN) return;
    const lost = this.lost.take(frame);
    if (lost?.cut || this.socket.bufferedAmount > MOST_WAITING) this.socket.terminate();
    else if (!lost) this.socket.send(frame);
  };

  push = <V>(frame: Frame<number, V>, values: V): void => this.send(frame.encode(values));

  /** Tells that there is nothing to be had, which needs no waiting, and ends the connection. */
  turnAway = (frame: Uint8Array): void => {
    this.isClosing = true;
    this.socket.send(frame);
    this.socket.close(Closing.later);
  };

  close = (why: Closing): void => {
    this.isClosing = true;
    this.whenSafe(() => this.socket.close(why));
  };

  /** False when the client sends more than any game does. */
  takesAnother = (): boolean => {
    this.heard++;
    const now = performance.now();
    this.left = Math.min(AT_ONCE, this.left + ((now - this.lastFrame) / 1000) * IN_A_SECOND) - 1;
    this.lastFrame = now;
    return this.left >= 0;
  };

  /** Ends the connection when the last ping went unanswered. Calls when the client has got all that it was told until now. */
  ping = (whenAnswered: () => void) => {
    if (this.whenAnswered) return this.socket.terminate();
    this.whenSafe(() => {
      // While the game can't be saved, several wait.
      if (this.whenAnswered) return;
      this.whenAnswered = whenAnswered;
      this.socket.ping();
    });
  };
}
