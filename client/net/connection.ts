import { makeObservable, observable, runInAction } from 'mobx';
import { type Exchange, type Frame, isFrame } from '../../protocol/exchange.ts';
import { settings } from '../platform/settings.ts';
import { announcement } from './announcement.ts';
import { WaitingRequests } from './waitingRequests.ts';

const ANSWER_TIME = 30_000;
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

  /** Sends a question whether the player is logged in or not. Null when the connection ends before the answer. */
  ask = async <Q, A extends { kind: number }>(exchange: Exchange<Q, A>, values: Q): Promise<A | null> => {
    const frame = exchange.request.encode(values);
    if (!this.isOpen) return null;
    this.send(frame);
    // A late answer could meet the wrong question, so a connection without answers is given up whole.
    const timer = setTimeout(() => this.lose(), ANSWER_TIME);
    const answer = await this.waiting.add(exchange, values);
    clearTimeout(timer);
    return answer;
  };

  private receive(frame: Uint8Array): void {
    if (frame.length === 0) return;
    logFrame('WS <<-- :', frame);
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
