import { ShortFrameError } from '../protocol/bytes.ts';
import { isFrame } from '../protocol/exchange.ts';
import { dayOf } from './calendar.ts';
import type { Game } from './game.ts';
import type { Asker, Handler } from './handlers.ts';
import type { Account } from './state/account.ts';

type HandlerOf<On extends Handler['on']> = Extract<Handler, { on: On }>;

/** Knows who handles what, and calls them. */
export class Dispatch {
  /** By kind; several where their form tells them apart. */
  private readonly requests = new Map<number, HandlerOf<'request'>[]>();
  private readonly newDays: HandlerOf<'newDay'>[] = [];
  private readonly comes: HandlerOf<'come'>[] = [];
  private readonly leaves: HandlerOf<'leave'>[] = [];

  constructor(
    private readonly game: Game,
    handlers: Handler[],
  ) {
    for (const handler of handlers) {
      if (handler.on === 'newDay') this.newDays.push(handler);
      else if (handler.on === 'come') this.comes.push(handler);
      else if (handler.on === 'leave') this.leaves.push(handler);
      else this.addRequest(handler);
    }
  }

  private addRequest(handler: HandlerOf<'request'>): void {
    const { kind, form } = handler.message;
    const others = this.requests.get(kind) ?? [];
    const isTaken = others.some(
      ({ message }) => form === undefined || message.form === undefined || message.form === form,
    );
    if (isTaken) throw new Error(`Two handlers for kind ${kind}`);
    this.requests.set(kind, [...others, handler]);
  }

  /** Brings an account to the present day. */
  beginDay = (account: Account): void => {
    const day = dayOf(this.game.clock.now());
    // A clock that was far ahead for a moment would keep the account in that day until it comes.
    if (account.day > day + 1) this.game.accounts.change(account).day = day;
    if (day <= account.day) return;
    const before = account.day;
    this.game.accounts.change(account).day = day;
    for (const { begin } of this.newDays) begin?.(account, { game: this.game, before, day });
    for (const request of this.newDays.flatMap(({ changed }) => changed)) this.game.tellChanged(account, request);
  };

  /** Takes a frame and returns the answer, if there is one. Undefined kinds of a later client have none. */
  handle = (asker: Asker, frame: Uint8Array): Uint8Array | undefined => {
    this.game.accounts.change(asker.account);
    this.beginDay(asker.account);
    const handler = this.requests.get(frame[0]!)?.find(({ message }) => isFrame(message, frame));
    return handler?.handle(asker, frame);
  };

  come = (asker: Asker): void => {
    for (const { come } of this.comes) this.game.attempt(() => come(asker));
  };

  leave = (asker: Asker): void => {
    // The character may have moved to another account by now.
    this.game.accountOf(asker.character.player);
    for (const { leave } of this.leaves) this.game.attempt(() => leave(asker));
  };
}

/** Tells of a failure without what the frame held. */
export const describeFailure = (frame: Uint8Array, error: unknown): string => {
  const what = `A frame of kind ${frame[0]} with ${frame.length} bytes`;
  if (error instanceof ShortFrameError) return `${what} is too short.`;
  return `${what} was not handled. ${error instanceof Error ? error.stack : error}`;
};
