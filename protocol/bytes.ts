/** A frame ended before its fields did. Such a frame counts as none: nothing of it may be used. */
export class ShortFrameError extends Error {
  override name = 'ShortFrameError';
}

/** Which byte of a longer number comes first. */
export type ByteOrder = 'highFirst' | 'lowFirst';

const decoder = new TextDecoder();
/** So many bytes are quickly read one by one. */
const SHORT = 40;
/** Makes one sign of each byte. */
const byteDecoder = new TextDecoder('latin1');
const BEYOND_ASCII = /[^\0-\x7f]/;
const encoder = new TextEncoder();

/** Reads numbers and texts one after the other and never past the end. */
export class ByteReader {
  private readonly view: DataView;
  private readonly lowFirst: boolean;
  private position = 0;
  private end: number;
  private signs: string | undefined;

  constructor(
    private readonly bytes: Uint8Array,
    order: ByteOrder,
  ) {
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
    this.lowFirst = order === 'lowFirst';
    this.end = bytes.length;
  }

  get left(): number {
    return this.end - this.position;
  }

  private take(length: number): number {
    if (length > this.left) throw new ShortFrameError(`${length} bytes wanted, ${this.left} left`);
    const start = this.position;
    this.position += length;
    return start;
  }

  u8(): number {
    return this.view.getUint8(this.take(1));
  }

  i8(): number {
    return this.view.getInt8(this.take(1));
  }

  u16(): number {
    return this.view.getUint16(this.take(2), this.lowFirst);
  }

  i16(): number {
    return this.view.getInt16(this.take(2), this.lowFirst);
  }

  u32(): number {
    return this.view.getUint32(this.take(4), this.lowFirst);
  }

  i32(): number {
    return this.view.getInt32(this.take(4), this.lowFirst);
  }

  /** Reads something that has so many bytes for itself, and passes over those that it leaves. */
  within<T>(length: number, read: (from: ByteReader) => T): T {
    const after = this.take(length) + length;
    const outerEnd = this.end;
    this.position = after - length;
    this.end = after;
    const value = read(this);
    this.position = after;
    this.end = outerEnd;
    return value;
  }

  /** A copy, so that a kept value does not hold on to the whole frame. */
  raw(length: number): Uint8Array {
    const start = this.take(length);
    return this.bytes.slice(start, start + length);
  }

  /** As `raw` without a copy, for values that are kept together. */
  part(length: number): Uint8Array {
    const start = this.take(length);
    return this.bytes.subarray(start, start + length);
  }

  private signsAt(start: number, length: number): string {
    if (!this.signs && length <= SHORT) {
      let text = '';
      for (let at = start; at < start + length; at++) text += String.fromCharCode(this.bytes[at]!);
      return text;
    }
    // Most texts are parts of one that is decoded once: a call for each of thousands takes far longer.
    this.signs ??= byteDecoder.decode(this.bytes);
    return this.signs.slice(start, start + length);
  }

  utf8(length: number): string {
    const start = this.take(length);
    const text = this.signsAt(start, length);
    return BEYOND_ASCII.test(text) ? decoder.decode(this.bytes.subarray(start, start + length)) : text;
  }
}

/** Collects numbers and texts into bytes. A value that does not fit its width is a mistake of ours and throws. */
export class ByteWriter {
  private buffer = new Uint8Array(64);
  private view = new DataView(this.buffer.buffer);
  private length = 0;
  private readonly lowFirst: boolean;

  constructor(order: ByteOrder) {
    this.lowFirst = order === 'lowFirst';
  }

  private grow(length: number): number {
    const start = this.length;
    this.length += length;
    if (this.length > this.buffer.length) {
      const larger = new Uint8Array(Math.max(this.length, this.buffer.length * 2));
      larger.set(this.buffer);
      this.buffer = larger;
      this.view = new DataView(larger.buffer);
    }
    return start;
  }

  private whole(value: number, least: number, most: number): number {
    if (!Number.isInteger(value) || value < least || value > most) {
      throw new RangeError(`${value} is not a whole number from ${least} to ${most}`);
    }
    return value;
  }

  /** The view is looked up only after growing, which may replace it. */
  private put(length: number, write: (view: DataView, at: number) => void): void {
    const at = this.grow(length);
    write(this.view, at);
  }

  u8 = (value: number): void => this.put(1, (view, at) => view.setUint8(at, this.whole(value, 0, 0xff)));
  i8 = (value: number): void => this.put(1, (view, at) => view.setInt8(at, this.whole(value, -0x80, 0x7f)));
  u16 = (value: number): void =>
    this.put(2, (view, at) => view.setUint16(at, this.whole(value, 0, 0xffff), this.lowFirst));
  i16 = (value: number): void =>
    this.put(2, (view, at) => view.setInt16(at, this.whole(value, -0x8000, 0x7fff), this.lowFirst));
  u32 = (value: number): void =>
    this.put(4, (view, at) => view.setUint32(at, this.whole(value, 0, 0xffffffff), this.lowFirst));
  i32 = (value: number): void =>
    this.put(4, (view, at) => view.setInt32(at, this.whole(value, -0x80000000, 0x7fffffff), this.lowFirst));

  raw(bytes: Uint8Array): void {
    const start = this.grow(bytes.length);
    this.buffer.set(bytes, start);
  }

  static utf8 = (text: string): Uint8Array => encoder.encode(text);

  toBytes = (): Uint8Array<ArrayBuffer> => this.buffer.slice(0, this.length);
}
