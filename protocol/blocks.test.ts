/*
 * Pins the byte layout of the building blocks with examples written out by hand, then tries their
 * limits: long lists, fields left out, frames cut short and values that do not fit.
 */
import { describe, expect, it } from 'vitest';
import * as b from './blocks.ts';
import { ByteReader, ByteWriter, ShortFrameError } from './bytes.ts';

/**
 * Writing and reading are each held against the given bytes, so the same mistake in both
 * directions cannot cancel itself out.
 */
const both = <T>(block: b.Block<T>, value: T, order: 'highFirst' | 'lowFirst', bytes: number[]) => {
  const writer = new ByteWriter(order);
  block.write(writer, value);
  expect([...writer.toBytes()]).toEqual(bytes);
  expect(block.read(new ByteReader(Uint8Array.from(bytes), order))).toEqual(value);
};

describe('building blocks', () => {
  const fromServer = <T>(name: string, block: b.Block<T>, value: T, bytes: number[]) =>
    it(name, () => both(block, value, 'highFirst', bytes));

  // 1 × 256 + 44 = 300.
  fromServer('a number of two bytes', b.u16, 300, [1, 44]);
  fromServer('a number of four bytes', b.u32, 0x01020304, [1, 2, 3, 4]);
  // Two's complement: 65,536 − 12 = 65,524 = 255 × 256 + 244.
  fromServer('a negative number', b.i16, -12, [255, 244]);
  fromServer('a text counts its bytes, not its signs', b.str, 'né', [3, 110, 195, 169]);
  fromServer('a long text', b.str16, 'Ana', [0, 3, 65, 110, 97]);
  fromServer('a text with one byte a sign', b.latin, 'né', [2, 110, 233]);
  // The frog is two units in a JavaScript string but one code point, so it becomes a single "?"
  // (63) and the count is 5.
  it('writes one byte for a sign that has none', () =>
    expect([...b.toBytes(b.latin, 'Hi 🐸!')]).toEqual([5, 72, 105, 32, 63, 33]));
  fromServer('a list', b.list(b.u16), [1, 300], [2, 0, 1, 1, 44]);
  // Survives the round trip only because its alpha is 255, which reading puts back.
  fromServer('a colour without its alpha', b.colour, 0xff0073ff, [0, 115, 255]);

  it('writes the same block low byte first in the other direction', () =>
    both(b.list(b.u16), [300], 'lowFirst', [1, 44, 1]));

  it('keeps every number of a long message', () => {
    // 300 values need the two-byte count, and the largest, 59,800, still fits `u16`. The 602 bytes
    // also make the writer outgrow its first 64.
    const numbers = Array.from({ length: 300 }, (_, i) => i * 200);
    expect(b.fromBytes(b.list16(b.u16), b.toBytes(b.list16(b.u16), numbers))).toEqual(numbers);
  });

  it('leaves out a field whose condition does not hold', () => {
    const answer = b.record({ status: b.u8, seconds: b.ifDone(b.u16) });
    expect([...b.toBytes(answer, { status: 0, seconds: 300 })]).toEqual([0, 1, 44]);
    // With status 2 the two nines stay unread, and `fromBytes` does not mind leftovers.
    expect(b.fromBytes(answer, Uint8Array.from([2, 9, 9]))).toEqual({ status: 2 });
  });

  it('never reads past the end', () => {
    // Each promises more than it holds: four bytes with three there, five with one, 65,535 values
    // with one.
    for (const [block, bytes] of [
      [b.u32, [1, 2, 3]],
      [b.str, [5, 65]],
      [b.list16(b.u8), [255, 255, 1]],
    ] as const) {
      expect(() => b.fromBytes<unknown>(block, Uint8Array.from(bytes))).toThrow(ShortFrameError);
    }
  });

  it('refuses a value that does not fit and names its field', () => {
    const row = b.record({ level: b.u8 });
    // The writer checks before storing, as a `DataView` would silently turn 256 into 0. The record
    // puts the field's name in front of the message.
    for (const level of [256, -1, 1.5, Number.NaN]) expect(() => b.toBytes(row, { level })).toThrow(/level: /);
    expect(() => b.toBytes(b.str, 'x'.repeat(256))).toThrow(RangeError);
  });
});
