import { sampleRate } from './lengths.ts';

export function samplesIn(seconds: number): number {
  return Math.round(seconds * sampleRate);
}

/** The volume of the n-th partial, n from 1. */
type Recipe = (partial: number) => number;

const recipes = {
  sine: (n) => (n === 1 ? 1 : 0),
  triangle: (n) => (n % 2 ? (n % 4 === 1 ? 1 : -1) / n ** 2 : 0),
  square: (n) => (n % 2 ? 0.7 / n : 0),
  /** A pulse that is high for a quarter of its turn: the thin, reedy voice of old consoles. */
  pulse: (n) => (0.8 * Math.sin((Math.PI * n) / 4)) / n,
  saw: (n) => 0.55 / n,
  /** Odd partials first and a little of the even ones: wood, and clear on a phone where a deep sine is silent. */
  reed: (n) => (n % 2 ? 0.8 : 0.25) / n ** 1.4,
} satisfies Record<string, Recipe>;

export type Wave = keyof typeof recipes;

const turnLength = 1024;
/** Above this a phone's speaker is harsh, and nothing may come near half of the sample rate, where waves fold back. */
const highestPartial = 9_000;
const turns = new Map<string, Float32Array>();

/** One turn of a wave, with only those partials that a note of this pitch can carry. */
export function turnOf(wave: Wave, pitch: number): Float32Array {
  const partials = Math.max(1, Math.min(48, Math.floor(highestPartial / pitch)));
  const name = `${wave} ${partials}`;
  const known = turns.get(name);
  if (known) return known;
  const turn = new Float32Array(turnLength + 1);
  for (let n = 1; n <= partials; n++) {
    // The last partials fade, or the wave would ring at its corners.
    const volume = recipes[wave](n) * Math.cos((Math.PI / 2) * ((n - 1) / partials)) ** 0.5;
    if (volume) for (let i = 0; i <= turnLength; i++) turn[i]! += volume * Math.sin((2 * Math.PI * n * i) / turnLength);
  }
  turns.set(name, turn);
  return turn;
}

/** The value of a turn at a phase from 0 to 1. */
export function readTurn(turn: Float32Array, phase: number): number {
  const at = phase * turnLength;
  const i = at | 0;
  const here = turn[i]!;
  return here + (turn[i + 1]! - here) * (at - i);
}

const noiseLength = 1 << 16;
let noise: Float32Array | undefined;

/** A stretch of noise that is the same on every machine. It is read from any place and begins again at its end. */
export function noiseAt(place: number): number {
  noise ??= makeNoise();
  return noise[place & (noiseLength - 1)]!;
}

function makeNoise(): Float32Array {
  let state = 1;
  return Float32Array.from({ length: noiseLength }, () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return state / 2 ** 31;
  });
}

/** How much of the way to its input a simple low-pass goes in one sample. */
export function lowPassStep(frequency: number): number {
  return 1 - Math.exp((-2 * Math.PI * Math.min(frequency, sampleRate * 0.45)) / sampleRate);
}

/** The factor per sample with which a sound falls to a thousandth in the given time. */
export function fallPerSample(seconds: number): number {
  return Math.exp(-6.9 / (seconds * sampleRate));
}

/** A copy without the tones below a frequency, which a phone's speaker can't play. */
export function withoutDeep(wave: Float32Array, frequency: number): Float32Array<ArrayBuffer> {
  const step = lowPassStep(frequency);
  let below = 0;
  let deeper = 0;
  return wave.map((value) => {
    below += (value - below) * step;
    const heard = value - below;
    deeper += (heard - deeper) * step;
    return heard - deeper;
  });
}

/** Below this a phone is so soft that it adds nothing to how loud players find a sound. */
export const heardFrom = 450;
