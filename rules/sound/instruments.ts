import type { Wave } from './waves.ts';

interface Voice {
  /** Makes all instruments about equally loud on a phone, so that a player's volume tells how far he stands in front. */
  level: number;
}

/** A string that is plucked and left to ring. */
export interface Plucked extends Voice {
  kind: 'plucked';
  /** Seconds until a string of 440 Hz has fallen silent. */
  ring: number;
  /** From 0, bright as wire, to 1, dull as gut. */
  soft: number;
  /** Where the finger plucks: a part of the string's length. */
  at: number;
}

/** A tone that lasts as long as it is held: flutes, horns, strings, voices. */
export interface Held extends Voice {
  kind: 'held';
  wave: Wave;
  attack: number;
  release: number;
  /** What is left of the volume when the tone has settled, and how long settling takes. */
  settle?: [volume: number, seconds: number];
  /** The low-pass in Hz at the start of the note and after a time in seconds. */
  open: [from: number, to: number, seconds: number];
  /** Several players, apart by so many hundredths of a semitone. */
  apart?: number[];
  vibrato?: { depth: number; rate: number; after: number };
  breath?: number;
}

/** Bells, bars and glasses: partials that each fall at their own pace. */
export interface Struck extends Voice {
  kind: 'struck';
  partials: [ratio: number, volume: number, ring: number][];
}

/** A skin with a pitch that drops, a rattle of noise, or both. */
export interface Drum extends Voice {
  kind: 'drum';
  skin?: { from: number; to: number; drop: number; ring: number; volume: number };
  rattle?: { low: number; high: number; ring: number; volume: number };
}

export type Instrument = Plucked | Held | Struck | Drum;

export const instruments = {
  lute: { kind: 'plucked', level: 2.2, ring: 2.2, soft: 0.32, at: 0.14 },
  harp: { kind: 'plucked', level: 2.3, ring: 3.4, soft: 0.25, at: 0.3 },
  pizzicato: { kind: 'plucked', level: 3, ring: 0.7, soft: 0.6, at: 0.2 },
  ocarina: {
    kind: 'held',
    level: 0.52,
    wave: 'triangle',
    attack: 0.05,
    release: 0.14,
    open: [2200, 4200, 0.1],
    vibrato: { depth: 0.12, rate: 4.8, after: 0.35 },
    breath: 0.05,
  },
  /** The hollow voice of an old console, played softly. */
  whistle: {
    kind: 'held',
    level: 0.8,
    wave: 'square',
    attack: 0.02,
    release: 0.1,
    settle: [0.6, 0.5],
    open: [2600, 1700, 0.3],
    vibrato: { depth: 0.12, rate: 5.2, after: 0.3 },
  },
  reedPipe: {
    kind: 'held',
    level: 0.7,
    wave: 'pulse',
    attack: 0.03,
    release: 0.12,
    settle: [0.7, 0.6],
    open: [1400, 2200, 0.12],
    vibrato: { depth: 0.1, rate: 5, after: 0.3 },
  },
  fiddles: {
    kind: 'held',
    level: 1,
    wave: 'saw',
    attack: 0.18,
    release: 0.35,
    open: [900, 1700, 0.4],
    apart: [-9, 8],
    vibrato: { depth: 0.08, rate: 5.4, after: 0.2 },
  },
  shortFiddles: {
    kind: 'held',
    level: 1.6,
    wave: 'saw',
    attack: 0.008,
    release: 0.09,
    settle: [0.35, 0.12],
    open: [3200, 1300, 0.12],
    apart: [-7, 7],
  },
  horn: {
    kind: 'held',
    level: 0.9,
    wave: 'saw',
    attack: 0.035,
    release: 0.16,
    settle: [0.75, 0.3],
    open: [700, 2300, 0.07],
    apart: [-4, 5],
    vibrato: { depth: 0.06, rate: 5, after: 0.4 },
  },
  choir: {
    kind: 'held',
    level: 1,
    wave: 'reed',
    attack: 0.7,
    release: 0.9,
    open: [700, 2200, 1.4],
    apart: [-11, 0, 10],
    vibrato: { depth: 0.1, rate: 4.3, after: 0.4 },
    breath: 0.03,
  },
  bass: {
    kind: 'held',
    level: 1.6,
    wave: 'pulse',
    attack: 0.008,
    release: 0.08,
    settle: [0.5, 0.35],
    open: [1600, 800, 0.25],
  },
  musicBox: {
    kind: 'struck',
    level: 1.3,
    partials: [
      [1, 1, 1.5],
      [2.01, 0.25, 0.8],
      [4.1, 0.16, 0.25],
    ],
  },
  bell: {
    kind: 'struck',
    level: 0.75,
    partials: [
      [0.5, 0.4, 5],
      [1, 1, 4.2],
      [1.19, 0.45, 3],
      [1.5, 0.3, 2.4],
      [2, 0.5, 2],
      [2.66, 0.25, 1.1],
      [4.1, 0.15, 0.5],
    ],
  },
  handDrum: {
    kind: 'drum',
    level: 2,
    skin: { from: 520, to: 190, drop: 0.016, ring: 0.26, volume: 0.9 },
    rattle: { low: 400, high: 2200, ring: 0.05, volume: 0.6 },
  },
  greatDrum: {
    kind: 'drum',
    level: 2,
    skin: { from: 420, to: 88, drop: 0.03, ring: 0.6, volume: 1 },
    rattle: { low: 300, high: 1600, ring: 0.09, volume: 0.8 },
  },
  snare: {
    kind: 'drum',
    level: 1.6,
    skin: { from: 260, to: 190, drop: 0.02, ring: 0.12, volume: 0.5 },
    rattle: { low: 900, high: 5200, ring: 0.16, volume: 0.8 },
  },
  shaker: { kind: 'drum', level: 3, rattle: { low: 3000, high: 8000, ring: 0.07, volume: 0.7 } },
  woodBlock: {
    kind: 'drum',
    level: 2,
    skin: { from: 900, to: 820, drop: 0.01, ring: 0.07, volume: 0.8 },
    rattle: { low: 700, high: 2500, ring: 0.02, volume: 0.3 },
  },
} satisfies Record<string, Instrument>;

export type InstrumentName = keyof typeof instruments;
