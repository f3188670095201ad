import { type InstrumentName, instruments } from './instruments.ts';
import { sampleRate } from './lengths.ts';
import { heightOf, pitchOf } from './notation.ts';
import { playNote } from './playNote.ts';
import { heardFrom, noiseAt, readTurn, samplesIn, turnOf, type Wave, withoutDeep } from './waves.ts';

interface Layer {
  /** Milliseconds after the start of the effect. */
  at?: number;
  volume?: number;
}

interface Shaped extends Layer {
  ms: number;
  /** Milliseconds until it is loudest. */
  rise?: number;
}

/** A wave that glides from one pitch to another, in Hz. */
interface Tone extends Shaped {
  tone: Wave;
  pitch: [from: number, to: number];
  /** Semitones up and down, and how often in a second. */
  wobble?: [depth: number, rate: number];
}

/** Wind, steam, splinters: noise around a pitch that glides. */
interface Noise extends Shaped {
  noise: [from: number, to: number];
  /** From 0.3, a rush, to 8, a whistle. */
  narrow?: number;
}

/** An instrument of the music plays a few notes. */
interface Played extends Layer {
  play: InstrumentName;
  notes: string;
  /** Milliseconds from note to note. */
  step?: number;
  /** Milliseconds that a note is held. */
  hold?: number;
}

export interface Effect {
  means: string;
  /** In decibels, against the other effects. What is heard at every tap is soft. */
  level?: number;
  layers: (Tone | Noise | Played)[];
}

/** The loudest moment of an effect of level 0, as a phone's speaker gives it. */
const loudness = 0.145;
/** So many steps from silence to the loudest sample: a touch of the old machines. */
const grain = 90;

export function playEffect(effect: Effect, milliseconds: number): Float32Array<ArrayBuffer> {
  const layers = new Float32Array(samplesIn(milliseconds / 1000));
  for (const layer of effect.layers) {
    if ('play' in layer) playNotes(layer, layers);
    else if ('tone' in layer) playTone(layer, layers);
    else playNoise(layer, layers);
  }
  // Deep tones would leave less room for those that a phone can play.
  const wave = withoutDeep(layers, 160);
  // What still rings at the end fades, so that the cut is no click.
  const fading = Math.floor(wave.length / 4);
  for (let i = 0; i < fading; i++) wave[wave.length - 1 - i]! *= Math.sin((Math.PI / 2) * (i / fading));
  const volume = (loudness * 10 ** ((effect.level ?? 0) / 20)) / loudestMoment(wave);
  return wave.map((value) => Math.round(Math.tanh(value * volume) * grain) / grain);
}

function playNotes({ play, notes, step = 0, hold = 80, at = 0, volume = 1 }: Played, wave: Float32Array): void {
  const instrument = instruments[play];
  notes.split(' ').forEach((name, i) => {
    const first = samplesIn((at + i * step) / 1000);
    const note = playNote(instrument, pitchOf(heightOf(name)), hold / 1000);
    const count = Math.min(note.length, wave.length - first);
    for (let j = 0; j < count; j++) wave[first + j]! += note[j]! * volume * instrument.level;
  });
}

/** Calls a function for each sample of a layer, with the place between its begin and end and its volume there. */
function shape(
  { at = 0, ms, rise = 2, volume = 1 }: Shaped,
  wave: Float32Array,
  sound: (place: number, i: number) => number,
): void {
  const first = samplesIn(at / 1000);
  const length = samplesIn(ms / 1000);
  const top = samplesIn(rise / 1000);
  for (let i = 0; i < length && first + i < wave.length; i++) {
    const envelope = i < top ? Math.sqrt(i / top) : ((length - i) / (length - top)) ** 1.8;
    wave[first + i]! += sound(i / length, i) * envelope * volume;
  }
}

function playTone(layer: Tone, wave: Float32Array): void {
  const [from, to] = layer.pitch;
  const [depth, rate] = layer.wobble ?? [0, 0];
  const turn = turnOf(layer.tone, Math.max(from, to) * 2 ** (depth / 12));
  let phase = 0;
  shape(layer, wave, (place, i) => {
    const swing = depth * Math.sin((2 * Math.PI * rate * i) / sampleRate);
    phase = (phase + (from * (to / from) ** place * 2 ** (swing / 12)) / sampleRate) % 1;
    return readTurn(turn, phase);
  });
}

function playNoise(layer: Noise, wave: Float32Array): void {
  const [from, to] = layer.noise;
  const damping = 1 / (layer.narrow ?? 0.7);
  let hiss = 0;
  let low = 0;
  let band = 0;
  shape(layer, wave, (place, i) => {
    const pitch = Math.tan((Math.PI * from * (to / from) ** place) / sampleRate);
    // Less hiss above the band: on a small speaker it would be all that is heard.
    hiss += (noiseAt(i) - hiss) * Math.min(1, 6 * pitch);
    const high = (hiss - low - (damping + pitch) * band) / (1 + pitch * (damping + pitch));
    const middle = band + pitch * high;
    band = middle + pitch * high;
    low += 2 * pitch * middle;
    return middle * damping * 2;
  });
}

/** The loudness of the loudest 50 ms on a phone. */
function loudestMoment(wave: Float32Array): number {
  const moment = samplesIn(0.05);
  const heard = withoutDeep(wave, heardFrom);
  let energy = 0;
  let most = 0;
  for (let i = 0; i < heard.length; i++) {
    energy += heard[i]! ** 2 - (i < moment ? 0 : heard[i - moment]! ** 2);
    most = Math.max(most, energy);
  }
  return Math.sqrt(most / moment);
}
