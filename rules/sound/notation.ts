import type { InstrumentName } from './instruments.ts';

/** One of those who play a piece. */
export interface Player {
  instrument: InstrumentName;
  volume: number;
  /** From -1, left, to 1, right. */
  place?: number;
  /** How much of the tone goes into the hall. */
  hall?: number;
  /** The lowest note for steps and roots of a chord. */
  from?: string;
}

/**
 * A stretch of music with bars of equal length. Bars are parted by "|"; what stands in a bar shares its time evenly.
 * A line or a row of chords that is shorter than the section starts again.
 *
 *     c4 f#5 bb3   a note                      1 2 3   the steps of the bar's chord, upwards from the player's lowest note
 *     -            the note before goes on     r r5 r8 the chord's bass note, the fifth and the octave above it
 *     .            silence                     x       a beat, for drums
 *     e4+g4        notes together              ! ~     after a note: louder, softer
 */
export interface Section<Name extends string = string> {
  seconds: number;
  bars: number;
  chords: string;
  lines: Partial<Record<Name, string>>;
}

export interface Note {
  /** The height in semitones, where 69 is a4. */
  height: number;
  start: number;
  /** Which part of its bar is over when it starts, from 0. */
  place: number;
  seconds: number;
  volume: number;
}

const letters: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const signs: Record<string, number> = { '': 0, '#': 1, b: -1 };

const chordKinds: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  5: [0, 7],
  6: [0, 4, 7, 9],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  sus2: [0, 2, 7],
  sus4: [0, 5, 7],
  add9: [0, 2, 4, 7],
  madd9: [0, 2, 3, 7],
  dim: [0, 3, 6],
};

interface Chord {
  bass: number;
  /** The notes of the chord within one octave, as semitones above c. */
  tones: number[];
}

export function heightOf(note: string): number {
  const parts = /^([a-g])([#b]?)(\d)$/.exec(note);
  if (!parts) throw new Error(`"${note}" is no note`);
  return letters[parts[1]!]! + signs[parts[2]!]! + 12 * (Number(parts[3]) + 1);
}

/** The pitch of a height in Hz. */
export function pitchOf(height: number): number {
  return 440 * 2 ** ((height - 69) / 12);
}

function chordOf(name: string): Chord {
  const parts = /^([A-G])([#b]?)([a-z0-9]*)(?:\/([A-G])([#b]?))?$/.exec(name);
  const kind = parts && chordKinds[parts[3]!];
  if (!kind) throw new Error(`"${name}" is no chord`);
  const root = letters[parts[1]!.toLowerCase()]! + signs[parts[2]!]!;
  const bass = parts[4] ? letters[parts[4].toLowerCase()]! + signs[parts[5]!]! : root;
  return { bass: (bass + 12) % 12, tones: kind.map((step) => (root + step + 12) % 12) };
}

/** The lowest height at or above another that has the wanted place in the octave. */
function upTo(tone: number, from: number): number {
  return from + ((((tone - from) % 12) + 12) % 12);
}

function heightIn(chord: Chord, word: string, from: number): number {
  if (word === 'x') return 69;
  const root = upTo(chord.bass, from);
  if (word === 'r') return root;
  if (word === 'r5') return root + fifthAbove(chord);
  if (word === 'r8') return root + 12;
  if (/^\d$/.test(word)) {
    const ladder = chord.tones.map((tone) => upTo(tone, from)).sort((a, b) => a - b);
    const step = Number(word) - 1;
    return ladder[step % ladder.length]! + 12 * Math.floor(step / ladder.length);
  }
  return heightOf(word);
}

/** Above some bass notes the chord has no fifth. The chord's note next to it takes its place. */
function fifthAbove({ bass, tones }: Chord): number {
  const steps = tones.map((tone) => (tone - bass + 12) % 12);
  return steps.sort((a, b) => Math.abs(a - 7) - Math.abs(b - 7))[0]!;
}

function barsOf(text: string): string[][] {
  return text.split('|').map((bar) => bar.trim().split(/\s+/));
}

const stress: Record<string, number> = { '': 1, '!': 1.3, '~': 0.6 };

/** Reads a player's line. A bar's first note is a little louder than the others, as people play it. */
export function readLine(line: string, section: Section, from = 'c4'): Note[] {
  const lowest = heightOf(from);
  const bars = barsOf(line);
  const chords = barsOf(section.chords);
  if (bars.length > section.bars) throw new Error(`"${line}" is longer than the ${section.bars} bars of its section`);
  const barLength = section.seconds / section.bars;
  const notes: Note[] = [];
  let sounding: Note[] = [];
  for (let bar = 0; bar < section.bars; bar++) {
    const words = bars[bar % bars.length]!;
    const harmony = chords[bar % chords.length]!;
    const length = barLength / words.length;
    words.forEach((word, place) => {
      if (word === '-') {
        for (const note of sounding) note.seconds += length;
        return;
      }
      sounding = [];
      if (word === '.') return;
      const chord = chordOf(harmony[Math.floor((place * harmony.length) / words.length)]!);
      const [, tones, mark] = /^(.*?)([!~]?)$/.exec(word)!;
      sounding = tones!.split('+').map((tone) => ({
        height: heightIn(chord, tone, lowest),
        start: bar * barLength + place * length,
        place: place / words.length,
        seconds: length,
        volume: stress[mark!]! * (place === 0 ? 1 : (place * 2) % words.length === 0 ? 0.92 : 0.84),
      }));
      notes.push(...sounding);
    });
  }
  return notes;
}
