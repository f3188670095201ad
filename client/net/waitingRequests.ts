import { type Exchange, isFrame, type ReplyIdWidth } from '../../protocol/exchange.ts';

const widths: Record<ReplyIdWidth, number> = { u8: 1, u16: 2, u32: 4 };

/** Whether the number behind a reply's kind is the one that its request carried. */
export const matchReplyId = (expected: number | undefined, width: ReplyIdWidth, frame: Uint8Array): boolean => {
  if (expected === undefined) return true;
  const bytes = widths[width];
  if (frame.length < 1 + bytes) return false;
  const id = frame.subarray(1, 1 + bytes).reduce((sum, byte) => sum * 256 + byte, 0);
  return id === (width === 'u8' ? expected : expected % 256 ** bytes);
};

interface Waiting {
  accepts: (frame: Uint8Array) => boolean;
  /** Without a frame, the request ends unanswered. */
  end: (frame?: Uint8Array) => void;
}

/** The questions on their way to the server, oldest first. */
export class WaitingRequests {
  private waiting: Waiting[] = [];

  /** Resolves with the answer, or with null when none comes or it is too short for its fields. */
  add = <Q, A extends { kind: number }>(exchange: Exchange<Q, A>, values: Q): Promise<A | null> =>
    new Promise((resolve) => {
      const id = exchange.replyId?.of(values);
      const width = exchange.replyId?.width ?? 'u8';
      const replyTo = (frame: Uint8Array) => exchange.replies.find((reply) => isFrame(reply, frame));
      this.waiting.push({
        accepts: (frame) => replyTo(frame) !== undefined && matchReplyId(id, width, frame),
        end: (frame) => {
          if (!frame) return resolve(null);
          try {
            resolve({ kind: frame[0], ...(replyTo(frame)!.decode(frame) as object) } as A);
          } catch {
            resolve(null);
          }
        },
      });
    });

  /** Gives a frame to the oldest request that accepts it. False when it answers none. */
  answer = (frame: Uint8Array): boolean => {
    const place = this.waiting.findIndex(({ accepts }) => accepts(frame));
    if (place < 0) return false;
    const [request] = this.waiting.splice(place, 1);
    request!.end(frame);
    return true;
  };

  endAll = (): void => {
    const ended = this.waiting;
    this.waiting = [];
    for (const { end } of ended) end();
  };
}
