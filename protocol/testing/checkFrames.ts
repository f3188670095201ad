import { expect, it } from 'vitest';
import type { Frame } from '../exchange.ts';

/** For tests: whole frames, byte for byte, as both sides have to write and read them. */
export const checkFrames = (frames: [name: string, frame: Frame, values: unknown, bytes: number[]][]): void =>
  it.each(frames)('%s', (_name, frame, values, bytes) => {
    expect([...frame.encode(values)]).toEqual(bytes);
    expect(frame.decode(Uint8Array.from(bytes))).toEqual(values);
  });
