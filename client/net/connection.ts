import { makeObservable, observable, runInAction } from 'mobx';
import { type Exchange, type Frame, isFrame } from '../../protocol/exchange.ts';
import { settings } from '../platform/settings.ts';
import { announcement } from './announcement.ts';
import { WaitingRequests } from './waitingRequests.ts';

const ANSWER_TIME = 30_000;
/** What a player waits for is given up so soon when the server says nothing at all. */
const SILENCE = 8_000;
/** Any frame comes within this time after a question, or the socket is dead without knowing it. */
const SIGN_OF_LIFE = 2_000;
const OPEN = 1;

/** Logins and codes travel in frames, so the log has no more than their kind and length. */
const logFrame = (arrow: string, frame: Uint8Array): void => {
  if (settings.logTraffic) console.debug(arrow, `kind ${frame[0]}, ${frame.length} bytes`);
};

/** The one socket to the game server, with the questions that wait for an answer on it. */
class Connection {
  private socket: WebSocket | undefined;
  private readonly waiting = new WaitingRequests();
  private loggedIn = false;
  /** The connection ended, and not by our will. */
  readonly lost = announcement<{ wasReady: boolean }>();
  readonly pushed = announcement<Uint8Array>();
  /** The server has said something, whatever it was, or the connection has ended. */
  private readonly stirred = announcement();
  /** While it isn't sure that the socket carries anything. Whatever must not get lost waits for it. */
  tested: Promise<void> | undefined;

  constructor() {
    makeObservable<this, 'loggedIn'>(this, { loggedIn: observable });
  }

  get isOpen(): boolean {
    return this.socket?.readyState === OPEN;
  }

  /** The player is logged in, so the server takes requests. A socket that is about to close takes none any more. */
  get isReady(): boolean {
    return this.loggedIn && this.isOpen;
  }

  setLoggedIn = (loggedIn: boolean): void =>
    runInAction(() => {
      this.loggedIn = loggedIn;
    });

  /** False when the server can't be reached. */
  open = async (address: string): Promise<boolean> => {
    this.close();
    const socket = new WebSocket(address);
    socket.binaryType = 'arraybuffer';
    this.socket = socket;
    return new Promise((resolve) => {
      socket.onopen = () => resolve(true);
      socket.onmessage = ({ data }) => {
        if (socket === this.socket && typeof data !== 'string') this.receive(new Uint8Array(data));
      };
      socket.onclose = () => {
        resolve(false);
        if (socket === this.socket) this.lose();
      };
    });
  };

  /** Every request on its way ends unanswered. */
  close = (): void => {
    const { socket } = this;
    this.socket = undefined;
    this.setLoggedIn(false);
    socket?.close();
    this.stirred.announce();
    this.waiting.endAll();
  };

  /** Ends a connection that no longer carries anything. */
  lose = (): void => {
    if (!this.socket) return;
    const wasReady = this.loggedIn;
    this.close();
    this.lost.announce({ wasReady });
  };

  send = (frame: Uint8Array<ArrayBuffer>): void => {
    if (!this.isOpen) return;
    logFrame('WS -->> :', frame);
    this.socket!.send(frame);
  };

  /**
   * Sends a question whether the player is logged in or not. Null when the connection ends before the answer, which is
   * sooner where a player waits.
   */
  ask = async <Q, A extends { kind: number }>(
    exchange: Exchange<Q, A>,
    values: Q,
    { awaited = true } = {},
  ): Promise<A | null> => {
    const frame = exchange.request.encode(values);
    if (!this.isOpen) return null;
    this.send(frame);
    // A late answer could meet the wrong question, so a connection without answers is given up whole.
    const timer = setTimeout(this.lose, ANSWER_TIME);
    const answering = this.waiting.add(exchange, values);
    const stopListening = awaited ? this.loseAfterSilence() : undefined;
    const answer = await answering;
    stopListening?.();
    clearTimeout(timer);
    return answer;
  };

  /** Gives the connection up when nothing comes for long, until it is told to stop. */
  private loseAfterSilence(): () => void {
    let timer = setTimeout(this.lose, SILENCE);
    const stop = this.stirred.listen(() => {
      clearTimeout(timer);
      timer = setTimeout(this.lose, SILENCE);
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }

  /** Finds out by a question whether the socket still carries anything, and gives it up if not. */
  testBy = (ask: () => unknown): void => {
    this.tested ??= new Promise((resolve) => {
      const timer = setTimeout(this.lose, SIGN_OF_LIFE);
      const stop = this.stirred.listen(() => {
        clearTimeout(timer);
        stop();
        this.tested = undefined;
        resolve();
      });
      ask();
    });
  };

  private receive(frame: Uint8Array): void {
    if (frame.length === 0) return;
    logFrame('WS <<-- :', frame);
    this.stirred.announce();
    if (!this.waiting.answer(frame)) this.pushed.announce(frame);
  }
}

export const connection = new Connection();

/** Listens to frames that the server sends of its own accord. One that is too short is dropped. */
export const onServerPush = <V>(frame: Frame<number, V>, listener: (values: V) => void): (() => void) =>
  connection.pushed.listen((bytes) => {
    if (!isFrame(frame, bytes)) return;
    let values: V;
    try {
      values = frame.decode(bytes);
    } catch {
      return;
    }
    listener(values);
  });
