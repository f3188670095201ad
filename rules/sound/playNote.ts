/*
 * Makes the wave of a single note by one of four ways, chosen by the instrument's kind: a string
 * fed back into itself, a tone read from one stored turn, a sum of fading sines, or a drum's skin
 * and rattle. Each way sets its own length, builds the sound sample by sample and ends in
 * `fadeEnd`, so that no wave breaks off with a click. Only strings and held tones heed the note's
 * length. `playScore` keeps the waves and lays them down again for like notes, so a returned wave
 * must not be changed.
 */
import type { Drum, Held, Instrument, Plucked, Struck } from './instruments.ts';
import { sampleRate } from './lengths.ts';
import { fallPerSample, lowPassStep, noiseAt, readTurn, samplesIn, turnOf } from './waves.ts';

/** The wave of one note, from its first sample to its last: the same note always gives the same wave. */
export function playNote(instrument: Instrument, pitch: number, seconds: number): Float32Array {
  switch (instrument.kind) {
    case 'plucked':
      return pluck(instrument, pitch, seconds);
    case 'held':
      return hold(instrument, pitch, seconds);
    case 'struck':
      return strike(instrument, pitch);
    case 'drum':
      return beat(instrument);
  }
}

/**
 * Changes the wave in place. The last sample is multiplied by 0 and those before it by ever more;
 * a wave shorter than the fade is faded over its whole length.
 */
function fadeEnd(wave: Float32Array, seconds: number): Float32Array {
  const length = Math.min(wave.length, samplesIn(seconds));
  for (let i = 0; i < length; i++) wave[wave.length - 1 - i]! *= i / length;
  return wave;
}

/** A string: what runs along it comes back a turn later, a little duller. */
function pluck({ ring, soft, at }: Plucked, pitch: number, seconds: number): Float32Array {
  // Long strings ring longer, and a finger stops the string a little after the note's end.
  const silent = ring * (440 / pitch) ** 0.5;
  // The fade of 0.3 seconds at the end begins 0.05 after the note's time, unless the string falls
  // silent sooner.
  const wave = new Float32Array(samplesIn(Math.min(silent, seconds + 0.35)));
  const blend = 0.5 * soft;
  // Blending neighbouring samples delays the string by `blend` samples, so the loop must be that
  // much shorter to stay in tune.
  const turn = sampleRate / pitch - blend;
  // The string holds whole samples, and a small filter makes up the rest, which stays between 0.2
  // and 1.2. For a turn of 100.5 the length is 100, the rest 0.5 and `tuning` 1/3.
  const length = Math.floor(turn - 0.2);
  const rest = turn - length;
  const tuning = (1 - rest) / (1 + rest);
  // In `silent` seconds the string goes round `pitch * silent` times, and by then this factor has
  // brought it down to a thousandth.
  const keep = 10 ** (-3 / (pitch * silent));
  const string = new Float32Array(length);
  for (let i = 0; i < length; i++) {
    const place = i / length;
    string[i] = (place < at ? place / at : (1 - place) / (1 - at)) - 0.5 + 0.12 * noiseAt(i + length);
  }
  let position = 0;
  let before = 0;
  let tunedIn = 0;
  let tunedOut = 0;
  // The small wooden body gives back little of the deep partials.
  const thin = lowPassStep(420);
  let body = 0;
  for (let i = 0; i < wave.length; i++) {
    const now = string[position]!;
    const duller = keep * ((1 - blend) * now + blend * before);
    body += (now - body) * thin;
    before = now;
    // Needs the input of the sample before, so `tunedIn` may only be renewed afterwards.
    tunedOut = tuning * (duller - tunedOut) + tunedIn;
    tunedIn = duller;
    string[position] = tunedOut;
    wave[i] = (now - 0.7 * body) * Math.min(1, i / 24);
    position = position + 1 === length ? 0 : position + 1;
  }
  return fadeEnd(wave, 0.3);
}

/** So many samples share one setting of filter, vibrato and volume. */
const stride = 16;

function hold(tone: Held, pitch: number, seconds: number): Float32Array {
  const { apart = [0], breath = 0 } = tone;
  const wave = new Float32Array(samplesIn(seconds + tone.release));
  const turn = turnOf(tone.wave, pitch);
  // Voices lie some hundredths of a semitone apart and start at different points of the turn, so
  // they don't move as one.
  apart.forEach((cents, player) => {
    sing(wave, turn, pitch * 2 ** (cents / 1200), player * 0.37, tone.vibrato);
  });
  // Added before the shaping, so breath swells, dulls and dies away with the tone.
  if (breath) for (let i = 0; i < wave.length; i++) wave[i]! += breath * noiseAt(i);
  shape(wave, tone, pitch, seconds, apart.length ** -0.6);
  return fadeEnd(wave, 0.01);
}

function sing(wave: Float32Array, turn: Float32Array, pitch: number, phase: number, vibrato: Held['vibrato']): void {
  for (let start = 0; start < wave.length; start += stride) {
    let step = pitch / sampleRate;
    const time = start / sampleRate;
    if (vibrato && time > vibrato.after) {
      const depth = vibrato.depth * Math.min(1, (time - vibrato.after) / 0.3);
      step *= 2 ** ((depth * Math.sin(2 * Math.PI * vibrato.rate * time)) / 12);
    }
    const end = Math.min(wave.length, start + stride);
    for (let i = start; i < end; i++) {
      // Phase counts turns and is carried on from stride to stride, so vibrato bends the pitch
      // without a jump in the wave.
      phase += step;
      if (phase >= 1) phase -= 1;
      wave[i]! += readTurn(turn, phase);
    }
  }
}

/** Opens the tone's filter, lets it swell and settle, and lets go of it when its time is over. */
function shape(wave: Float32Array, tone: Held, pitch: number, seconds: number, loudest: number): void {
  const { attack, release, settle = [1, 1], open } = tone;
  let first = 0;
  let second = 0;
  let volume = 0;
  for (let start = 0; start < wave.length; start += stride) {
    const time = (start + stride) / sampleRate;
    // Never closes below one and a half times the pitch, so that high notes keep their ground
    // tone.
    const filter = lowPassStep(Math.max(pitch * 1.5, open[0] + (open[1] - open[0]) * Math.min(1, time / open[2])));
    // Stays at 1 during the attack, then sinks towards `settle[0]`. After `settle[1]` more seconds
    // a twentieth of the way is left: for 0.6 it stands at 0.62.
    const settled = settle[0] + (1 - settle[0]) * Math.exp((-3 * Math.max(0, time - attack)) / settle[1]);
    const leaving = Math.max(0, Math.min(1, 1 - (time - seconds) / release));
    const goal = loudest * Math.min(1, time / attack) * settled * leaving ** 2;
    const end = Math.min(wave.length, start + stride);
    for (let i = start; i < end; i++) {
      // Glides to the goal, which changes only once in a stride; jumping there would be heard as a
      // buzz.
      volume += (goal - volume) * 0.12;
      first += (wave[i]! - first) * filter;
      second += (first - second) * filter;
      wave[i] = second * volume;
    }
  }
}

function strike({ partials }: Struck, pitch: number): Float32Array {
  const higher = (440 / pitch) ** 0.4;
  const wave = new Float32Array(samplesIn(Math.max(...partials.map(([, , ring]) => ring)) * higher));
  for (const [ratio, loudness, ring] of partials) {
    // Leaves out partials above 9000 Hz.
    if (pitch * ratio > 9_000) continue;
    const fall = fallPerSample(ring * higher);
    // Two earlier samples give the next one of a sine: far cheaper than asking for each.
    const turn = 2 * Math.cos((2 * Math.PI * pitch * ratio) / sampleRate);
    let last = 0;
    let next = Math.sin((2 * Math.PI * pitch * ratio) / sampleRate);
    let volume = loudness * 0.6;
    for (let i = 0; i < wave.length; i++) {
      wave[i]! += last * volume;
      const after = turn * next - last;
      last = next;
      next = after;
      volume *= fall;
    }
  }
  for (let i = 0; i < 36; i++) wave[i]! *= i / 36;
  return fadeEnd(wave, 0.1);
}

function beat({ skin, rattle }: Drum): Float32Array {
  const wave = new Float32Array(samplesIn(Math.max(skin?.ring ?? 0, rattle?.ring ?? 0) * 1.1));
  if (skin) {
    const fall = fallPerSample(skin.ring);
    let phase = 0;
    let volume = skin.volume;
    for (let i = 0; i < wave.length; i++) {
      const time = i / sampleRate;
      // Adds up turns while the pitch slides. From 200 to 100 Hz, it has come to about 137 after
      // `drop` seconds.
      phase += (skin.to + (skin.from - skin.to) * Math.exp(-time / skin.drop)) / sampleRate;
      wave[i]! += Math.sin(2 * Math.PI * phase) * volume;
      volume *= fall;
    }
  }
  if (rattle) {
    const fall = fallPerSample(rattle.ring);
    const high = lowPassStep(rattle.high);
    const low = lowPassStep(rattle.low);
    let below = 0;
    let within = 0;
    let volume = rattle.volume * 1.5;
    for (let i = 0; i < wave.length; i++) {
      within += (noiseAt(i) - within) * high;
      below += (within - below) * low;
      // What passes the upper filter less what passes the lower one: noise between `low` and
      // `high`.
      wave[i]! += (within - below) * volume;
      volume *= fall;
    }
  }
  for (let i = 0; i < 12; i++) wave[i]! *= i / 12;
  return fadeEnd(wave, 0.02);
}
