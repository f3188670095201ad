/*
 * Renders effects and music with `makeSound` and measures the samples themselves: length, peaks,
 * loudness without deep tones, and steps that would be heard as clicks. Each group renders its
 * sounds while the tests are being collected, and its tests then share those waves and only read
 * them.
 */
import { describe, expect, it } from 'vitest';
import { fightEffects } from './effects/fight.ts';
import { menuEffects } from './effects/menu.ts';
import { fightSoundLengths, menuSoundLengths, sampleRate, soundtrackClips } from './lengths.ts';
import { makeSound } from './sounds.ts';
import { withoutDeep } from './waves.ts';

const decibels = (value: number) => 20 * Math.log10(value);

/** The loudness of each stretch of so many milliseconds, as a phone's speaker gives it. */
function loudnessOf(wave: Float32Array, milliseconds: number): number[] {
  const heard = withoutDeep(wave, 450);
  // Samples per stretch. A shorter rest at the end of the wave is not measured.
  const length = (milliseconds * sampleRate) / 1000;
  return Array.from({ length: Math.floor(wave.length / length) }, (_, i) => {
    const energy = heard.subarray(i * length, (i + 1) * length).reduce((sum, value) => sum + value ** 2, 0);
    return decibels(Math.sqrt(energy / length));
  });
}

const largest = (wave: Float32Array) => wave.reduce((most, value) => Math.max(most, Math.abs(value)), 0);

describe.each([
  ['menu', menuSoundLengths, menuEffects],
  ['fight', fightSoundLengths, fightEffects],
] as const)('%s effects', (kind, lengths, table) => {
  // Effects are numbered from 1, so `lengths[0]` belongs to none of them and the lists differ by
  // one in length.
  const effects = table.map(({ means, level = 0 }, i) => {
    return { number: i + 1, means, level, length: lengths[i + 1], wave: makeSound(kind, i + 1)[0]! };
  });

  it('are all there', () => {
    expect(effects).toHaveLength(lengths.length - 1);
  });

  it.each(effects)('$number, $means: lasts $length ms, starts at once and leaves no click', ({ length, wave }) => {
    expect(wave.length).toBe((length! * sampleRate) / 1000);
    const loudest = largest(wave);
    expect(loudest).toBeLessThan(0.95);
    // A peak within the first 25 ms must pass a tenth of the loudest one, so silence before the
    // sound fails.
    expect(largest(wave.subarray(0, 0.025 * sampleRate))).toBeGreaterThan(loudest / 10);
    expect(Math.abs(wave[0]!)).toBeLessThan(0.02);
    expect(largest(wave.subarray(-24))).toBeLessThan(0.02);
  });

  it('are about equally loud on a phone, but for those that are meant to be softer', () => {
    for (const { number, level, wave } of effects) {
      // The loudest 25 ms count, less the intended level: an effect with level -6 that measures
      // -22 dB is judged as -16 and passes.
      const loudness = Math.max(...loudnessOf(wave, 25)) - level;
      expect(loudness, `${kind} ${number}`).toBeGreaterThan(-18.5);
      expect(loudness, `${kind} ${number}`).toBeLessThan(-14);
    }
  });
});

describe.each([1, 2, 3, 4, 5])('piece of music %i', (number) => {
  const clips = soundtrackClips[number]!;
  const sides = makeSound('soundtrack', number);
  // The end of each clip leads to the start of the next, and the last one leads back to the first.
  // Clips 0–10 and 4–10 give the jumps 10 to 4 and 10 to 0.
  const jumps = clips.map(([, end], i) => ({ end, start: clips[(i + 1) % clips.length]![0] }));

  it.each(jumps)('runs on without a step from $end to $start seconds', ({ end, start }) => {
    const from = Math.round(end * sampleRate);
    const to = Math.round(start * sampleRate);
    for (const side of sides) {
      // The jump may be no larger than the wave's own steps just before it, so loud passages allow
      // more than quiet ones.
      const lastSteps = Array.from({ length: 240 }, (_, i) => Math.abs(side[from - 1 - i]! - side[from - 2 - i]!));
      expect(Math.abs(side[to]! - side[from - 1]!)).toBeLessThan(Math.max(...lastSteps));
      // The same bar leads to both places, so that what still rings goes on ringing.
      const rings = side.subarray(from - 2400, from);
      const rang = side.subarray(to - 2400, to);
      // At 0 nothing comes before the start to compare with: `rang` would be empty and the
      // difference NaN.
      if (to > 0) expect(largest(rings.map((value, i) => value - rang[i]!))).toBeLessThan(0.01);
    }
  });

  it('is as long as its clips, about as loud as the others, and begins softly', () => {
    for (const side of sides) {
      expect(side.length).toBe(Math.round(Math.max(...clips.map(([, end]) => end)) * sampleRate));
      // Only a drum now and then may touch what the speaker can hold.
      expect(side.filter((value) => Math.abs(value) > 0.85).length).toBeLessThan(side.length / 5000);
      expect(Math.abs(side[0]!)).toBeLessThan(0.03);
      // One stretch of all whole seconds, so the list has a single value.
      const [whole] = loudnessOf(side, Math.floor(side.length / sampleRate) * 1000);
      expect(whole).toBeGreaterThan(-25.5);
      expect(whole).toBeLessThan(-22.5);
    }
  });
});
