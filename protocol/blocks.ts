import { ByteReader, ByteWriter } from './bytes.ts';

/** How one value is written as bytes. Messages and catalogues are built from these. */
export interface Block<T> {
  read(from: ByteReader): T;
  write(to: ByteWriter, value: T): void;
}

/** The value that a block, or a record's set of fields, stands for. */
export type ValueOf<B> = B extends Block<infer T> ? T : never;

const number = (name: 'u8' | 'i8' | 'u16' | 'i16' | 'u32' | 'i32'): Block<number> => ({
  read: (from) => from[name](),
  write: (to, value) => to[name](value),
});

export const u8 = number('u8');
export const i8 = number('i8');
export const u16 = number('u16');
export const i16 = number('i16');
export const u32 = number('u32');
export const i32 = number('i32');

/** One byte; anything above 0 reads as true. */
export const flag: Block<boolean> = {
  read: (from) => from.u8() > 0,
  write: (to, value) => to.u8(value ? 1 : 0),
};

const utf8 = (length: Block<number>): Block<string> => ({
  read: (from) => from.utf8(length.read(from)),
  write: (to, value) => {
    const bytes = ByteWriter.utf8(value);
    length.write(to, bytes.length);
    to.raw(bytes);
  },
});

/** A text of at most 255 bytes. */
export const str = utf8(u8);
/** A text of at most 65,535 bytes. */
export const str16 = utf8(u16);

const bytes = (length: Block<number>): Block<Uint8Array> => ({
  read: (from) => from.raw(length.read(from)),
  write: (to, value) => {
    length.write(to, value.length);
    to.raw(value);
  },
});

/** A file of at most 65,535 bytes. */
export const bytes16 = bytes(u16);
/** A file among others that are kept as long. It stays where it came, as copies of thousands would take a phone long. */
export const neighbour32: Block<Uint8Array> = { ...bytes(u32), read: (from) => from.part(u32.read(from)) };

const latinText = (length: Block<number>): Block<string> => ({
  read: (from) => Array.from(from.raw(length.read(from)), (code) => String.fromCharCode(code)).join(''),
  write: (to, value) => {
    const codes = Array.from(value, (sign) => sign.codePointAt(0)!).map((code) => (code > 255 ? 63 : code));
    length.write(to, codes.length);
    to.raw(Uint8Array.from(codes));
  },
});

/** A text with one byte for each sign, codes 0 to 255; others are written as "?". At most 255 of them. */
export const latin = latinText(u8);
/** The same for at most 65,535 signs. */
export const latin16 = latinText(u16);

/** All bytes to the end of the frame. */
export const rest: Block<Uint8Array> = {
  read: (from) => from.raw(from.left),
  write: (to, value) => to.raw(value),
};

/** A text that fills the rest of the frame. */
export const restText: Block<string> = {
  read: (from) => from.utf8(from.left),
  write: (to, value) => to.raw(ByteWriter.utf8(value)),
};

/** A fixed number of values of one form. */
export const times = <T>(count: number, block: Block<T>): Block<T[]> => ({
  read: (from) => Array.from({ length: count }, () => block.read(from)),
  write: (to, values) => {
    if (values.length !== count) throw new RangeError(`${values.length} values where ${count} belong`);
    for (const value of values) block.write(to, value);
  },
});

const counted =
  (length: Block<number>) =>
  <T>(block: Block<T>): Block<T[]> => ({
    read: (from) => {
      const count = length.read(from);
      const values: T[] = [];
      for (let i = 0; i < count; i++) values.push(block.read(from));
      return values;
    },
    write: (to, values) => {
      length.write(to, values.length);
      for (const value of values) block.write(to, value);
    },
  });

/** Up to 255 values behind their number. */
export const list = counted(u8);
/** Up to 65,535 values behind their number. */
export const list16 = counted(u16);

/** Values of one form up to the end of the frame; how many, the question has told. */
export const toEnd = <T>(block: Block<T>): Block<T[]> => ({
  read: (from) => {
    const values: T[] = [];
    while (from.left > 0) values.push(block.read(from));
    return values;
  },
  write: (to, values) => {
    for (const value of values) block.write(to, value);
  },
});

/** The last value of a frame, which may be missing. */
export const ifAnyLeft = <T>(block: Block<T>): Block<T | undefined> => ({
  read: (from) => (from.left > 0 ? block.read(from) : undefined),
  write: (to, value) => {
    if (value !== undefined) block.write(to, value);
  },
});

/** Takes no byte. */
export const nothing: Block<undefined> = { read: () => undefined, write: () => {} };

type OneOf<F> = { [K in keyof F]: { kind: K } & ValueOf<F[K]> }[keyof F];

/** Records of several forms, told apart by their first byte. */
// biome-ignore lint/suspicious/noExplicitAny: stands for records of every form
export const oneOf = <F extends Record<number, Block<any>>>(forms: F): Block<Flat<OneOf<F>>> => {
  const formOf = (kind: number) => {
    const form = forms[kind] as Block<object> | undefined;
    if (!form) throw new RangeError(`There is no kind ${kind}`);
    return form;
  };
  return {
    read: (from) => {
      const kind = from.u8();
      return { kind, ...formOf(kind).read(from) } as unknown as Flat<OneOf<F>>;
    },
    write: (to, value) => {
      const { kind } = value as unknown as { kind: number };
      to.u8(kind);
      formOf(kind).write(to, value as object);
    },
  };
};

/** A colour without its alpha, which is always 255: three bytes red, green, blue. */
export const colour: Block<number> = {
  read: (from) => ((0xff << 24) | (from.u8() << 16) | (from.u8() << 8) | from.u8()) >>> 0,
  write: (to, value) => {
    to.u8((value >>> 16) & 255);
    to.u8((value >>> 8) & 255);
    to.u8(value & 255);
  },
};

/** The same bytes under another type, such as a number that is a member of an enumeration. */
export const as = <T extends number>(block: Block<number>): Block<T> => block as unknown as Block<T>;

/** A field whose form follows from the fields before it; without a form it is left out. */
interface Dependent<T> {
  // biome-ignore lint/suspicious/noExplicitAny: the fields before it are named by the function itself
  form: (before: any) => Block<T> | undefined;
}

/** A field that is there only when the fields before it say so. */
export const when = <Before, T>(condition: (before: Before) => boolean, block: Block<T>): Dependent<T | undefined> => ({
  form: (before) => (condition(before) ? (block as Block<T | undefined>) : undefined),
});

/** There only in an answer that says "done". */
export const ifDone = <T>(block: Block<T>): Dependent<T | undefined> =>
  when((before: { status: number }) => before.status === 0, block);

/** A field that is always there, in a form that the fields before it choose. */
export const by = <Before, T>(form: (before: Before) => Block<T>): Dependent<T> => ({ form });

/** A number that is always the same: writers needn't name it and readers don't look at it. */
export const fixed = (block: Block<number>, value: number): Dependent<undefined> => ({
  form: () => ({
    read: (from) => {
      block.read(from);
      return undefined;
    },
    write: (to) => block.write(to, value),
  }),
});

// biome-ignore lint/suspicious/noExplicitAny: stands for fields of every form
export type Fields = Record<string, Block<any> | Dependent<any>>;

type FieldValue<F> = F extends Block<infer T> ? T : F extends Dependent<infer T> ? T : never;
type OptionalNames<F> = { [K in keyof F]: undefined extends FieldValue<F[K]> ? K : never }[keyof F];
type Flat<T> = { [K in keyof T]: T[K] };

/** The record that a set of fields reads. */
export type Values<F> = Flat<
  { [K in Exclude<keyof F, OptionalNames<F>>]: FieldValue<F[K]> } & { [K in OptionalNames<F>]?: FieldValue<F[K]> }
>;

/** Named fields one after the other. */
export const record = <F extends Fields>(fields: F): Block<Values<F>> => {
  const entries = Object.entries(fields);
  const formOf = (field: Fields[string], values: Record<string, unknown>) =>
    'form' in field ? field.form(values) : field;
  return {
    read: (from) => {
      const values: Record<string, unknown> = {};
      for (const [name, field] of entries) {
        const form = formOf(field, values);
        if (form) values[name] = form.read(from);
      }
      return values as Values<F>;
    },
    write: (to, given) => {
      const values = given as Record<string, unknown>;
      for (const [name, field] of entries) {
        try {
          formOf(field, values)?.write(to, values[name]);
        } catch (error) {
          throw new RangeError(`${name}: ${error instanceof Error ? error.message : error}`);
        }
      }
    },
  };
};

/** Stored and packed data has the high byte first, as everything that the server sends. */
export const toBytes = <T>(block: Block<T>, value: T): Uint8Array<ArrayBuffer> => {
  const writer = new ByteWriter('highFirst');
  block.write(writer, value);
  return writer.toBytes();
};

export const fromBytes = <T>(block: Block<T>, bytes: Uint8Array): T => block.read(new ByteReader(bytes, 'highFirst'));
