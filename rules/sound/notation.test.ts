/*
 * Checks the reading of music by writing lines as text and comparing the notes with short strings
 * of name, start and length in seconds. Volume and place in the bar are left out of the
 * comparison.
 */
import { describe, expect, it } from 'vitest';
import { heightOf, readLine, type Section } from './notation.ts';

const names = ['c', 'c#', 'd', 'eb', 'e', 'f', 'f#', 'g', 'ab', 'a', 'bb', 'b'];
/**
 * The way back from `heightOf`: 69 has rest 9, an a, and 5 - 1 = 4, so a4.
 */
const nameOf = (height: number) => `${names[height % 12]}${Math.floor(height / 12) - 1}`;

function read(line: string, chords: string, from?: string): string[] {
  // Two bars of 2 seconds, so four words in a bar last 0.5 each.
  const section: Section = { seconds: 4, bars: 2, chords, lines: {} };
  return readLine(line, section, from).map(({ height, start, seconds }) => `${nameOf(height)} ${start} ${seconds}`);
}

describe('a line of music', () => {
  it.each([
    [
      'notes share their bar, and may last into the next',
      'c4 - e4 g4 | - .',
      'C',
      ['c4 0 1', 'e4 1 0.5', 'g4 1.5 1.5'],
    ],
    ['a short line starts again', 'a4 .', 'C', ['a4 0 1', 'a4 2 1']],
    [
      'steps climb the chord from the lowest note',
      '1 2 3 4',
      'G | Dm',
      ['d4 0 0.5', 'g4 0.5 0.5', 'b4 1 0.5', 'd5 1.5 0.5', 'd4 2 0.5', 'f4 2.5 0.5', 'a4 3 0.5', 'd5 3.5 0.5'],
      'd4',
    ],
    ['two chords share a bar', '1 1', 'C F', ['c4 0 1', 'c4 1 1', 'c4 2 1', 'c4 3 1']],
    [
      'the bass plays the note under the stroke, and no fifth that the chord lacks',
      'r r5 r8 .',
      'G/B',
      ['b2 0 0.5', 'g3 0.5 0.5', 'b3 1 0.5', 'b2 2 0.5', 'g3 2.5 0.5', 'b3 3 0.5'],
      'a2',
    ],
    ['notes sound together', 'c4+e4! | .', 'C', ['c4 0 2', 'e4 0 2']],
  ])('%s', (_, line, chords, notes, from?: string) => {
    expect(read(line, chords, from)).toEqual(notes);
  });

  it.each([
    ['h4', 'C'],
    ['1', 'H'],
    ['1 | 1 | 1', 'C'],
  ])('tells what it can not read: %s over %s', (line, chords) => {
    // The three rows fail for different reasons: an unknown letter, an unknown chord, and three
    // bars where the section has two.
    expect(() => read(line, chords)).toThrow();
  });

  it('knows concert pitch', () => {
    expect(heightOf('a4')).toBe(69);
    // A flat lowers its letter: 11 - 1 + 12 * 4 = 58.
    expect(heightOf('bb3')).toBe(58);
  });
});
