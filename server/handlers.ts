import type { Exchange, Frame, FrameStart } from '../protocol/exchange.ts';
import type { Game } from './game.ts';
import type { Account } from './state/account.ts';
import type { Character } from './state/character.ts';

/** Who asks. */
export interface Asker {
  game: Game;
  account: Account;
  /** The one that plays. */
  character: Character;
}

interface RequestHandler {
  on: 'request';
  message: FrameStart;
  handle: (asker: Asker, frame: Uint8Array) => Uint8Array | undefined;
}

interface NewDayHandler {
  on: 'newDay';
  /** The requests that bring what is another value now. */
  changed: Uint8Array[];
  begin?: (account: Account, day: NewDay) => void;
}

interface NewDay {
  game: Game;
  /** The last day that the account has seen. It may be long ago. */
  before: number;
  day: number;
}

interface ComeHandler {
  on: 'come';
  come: (asker: Asker) => void;
}

interface LeaveHandler {
  on: 'leave';
  leave: (asker: Asker) => void;
}

/** What one area of the game does: a list of these, named in `areas.ts`. */
export type Handler = RequestHandler | NewDayHandler | ComeHandler | LeaveHandler;

/** Only where there are several kinds does a reply have to name its own. */
type Reply<A, All = A> = A extends { kind: infer K }
  ? Omit<A, 'kind'> & ([All] extends [A] ? { kind?: K } : { kind: K })
  : never;

/**
 * Answers a question. A handler is a single step: it checks first and changes the state afterwards, and nothing else
 * happens in between.
 */
export const answer = <Q, A extends { kind: number }>(
  { request, replies }: Exchange<Q, A>,
  reply: (asker: Asker, request: Q) => Reply<A>,
): Handler => ({
  on: 'request',
  message: request,
  handle: (asker, frame) => {
    const values = reply(asker, request.decode(frame));
    return (replies.find(({ kind }) => kind === values.kind) ?? replies[0]!).encode(values);
  },
});

/**
 * The same for an answer whose form depends on more than the question: the handler encodes the frame itself, such as
 * `turnPlayed(run).encode({ ... })`.
 */
export const respond = <V>(
  message: Frame<number, V>,
  reply: (asker: Asker, message: V) => Uint8Array | undefined,
): Handler => ({
  on: 'request',
  message,
  handle: (asker, frame) => reply(asker, message.decode(frame)),
});

/** Takes a message that has no answer. */
export const receive = <V>(message: Frame<number, V>, act: (asker: Asker, message: V) => void): Handler =>
  respond(message, (asker, values) => {
    act(asker, values);
    return undefined;
  });

/** Happens once for each account on each server day, before anything else does. */
export const atNewDay = (changed: Uint8Array[], begin?: NewDayHandler['begin']): Handler => ({
  on: 'newDay',
  changed,
  ...(begin && { begin }),
});

/** Happens when a player has logged in, also on a connection that takes the place of another. */
export const whenComing = (come: (asker: Asker) => void): Handler => ({ on: 'come', come });

/** Happens when a player's connection has ended, however it did. */
export const whenLeaving = (leave: (asker: Asker) => void): Handler => ({ on: 'leave', leave });
