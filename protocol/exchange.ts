import { type Fields, record, type Values } from './blocks.ts';
import { type ByteOrder, ByteReader, ByteWriter } from './bytes.ts';

/** How a frame begins. */
export interface FrameStart<K extends number = number> {
  readonly kind: K;
  /** Where several frames share a kind, the byte behind it tells them apart. */
  readonly form?: number;
}

/** One kind of frame in one direction. The direction decides the byte order, so nobody else has to think of it. */
export interface Frame<K extends number = number, V = unknown> extends FrameStart<K> {
  encode(values: V): Uint8Array<ArrayBuffer>;
  /** Reads a whole frame or throws a ShortFrameError. Surplus bytes are ignored. */
  decode(frame: Uint8Array): V;
}

const frame = <K extends number, F extends Fields>(
  kind: K,
  fields: F,
  order: ByteOrder,
  form?: number,
): Frame<K, Values<F>> => {
  const body = record(fields);
  const head = form === undefined ? [kind] : [kind, form];
  return {
    kind,
    ...(form !== undefined && { form }),
    encode: (values) => {
      const writer = new ByteWriter(order);
      for (const byte of head) writer.u8(byte);
      body.write(writer, values);
      return writer.toBytes();
    },
    decode: (bytes) => {
      const reader = new ByteReader(bytes, order);
      for (const _ of head) reader.u8();
      return body.read(reader);
    },
  };
};

/** Whether bytes are such a frame, as far as their start tells. */
export const isFrame = ({ kind, form }: FrameStart, bytes: Uint8Array): boolean =>
  bytes[0] === kind && (form === undefined || bytes[1] === form);

/** A frame that the server sends: as an answer or of its own accord. */
export const fromServer = <K extends number, F extends Fields>(kind: K, fields: F, form?: number) =>
  frame(kind, fields, 'highFirst', form);

/** A frame that the client sends. */
export const fromClient = <K extends number, F extends Fields>(kind: K, fields: F, form?: number) =>
  frame(kind, fields, 'lowFirst', form);

/** The width of the number behind the kind by which some answers name their request. */
export type ReplyIdWidth = 'u8' | 'u16' | 'u32';

interface ReplyId<Q> {
  width: ReplyIdWidth;
  of(request: Q): number;
}

/** A question of the client and the frames that may answer it. */
export interface Exchange<Q, A extends { kind: number }> {
  readonly request: Frame<number, Q>;
  readonly replies: readonly Frame[];
  readonly replyId?: ReplyId<Q>;
  /** Never there; carries the type of the answers. */
  readonly answer?: A;
}

export type RequestOf<E> = E extends Exchange<infer Q, infer _A> ? Q : never;
export type AnswerOf<E> = E extends Exchange<infer _Q, infer A> ? A : never;

type Answer<R> = R extends Frame<infer K, infer V> ? { kind: K } & V : never;

/** A question that is answered by one of the given frames. */
export const exchange = <Q, const R extends readonly Frame[]>(
  request: Frame<number, Q>,
  replies: R,
  replyId?: ReplyId<Q>,
): Exchange<Q, Answer<R[number]>> => ({
  request,
  replies,
  ...(replyId && { replyId }),
});

/** The usual case: request and reply share their kind. */
export const question = <K extends number, Q extends Fields, A extends Fields>(
  kind: K,
  request: Q,
  reply: A,
  replyId?: ReplyId<Values<Q>>,
): Exchange<Values<Q>, { kind: K } & Values<A>> =>
  exchange(fromClient(kind, request), [fromServer(kind, reply)] as const, replyId) as Exchange<
    Values<Q>,
    { kind: K } & Values<A>
  >;

/** How something ended that the server only does or refuses. */
export const DeedStatus = { done: 0, refused: 1 } as const;
export type DeedStatus = (typeof DeedStatus)[keyof typeof DeedStatus];
