import { sampleRate } from '../../rules/sound/lengths.ts';
import type { SoundKind } from '../../rules/sound/sounds.ts';
import { pause } from './pause.ts';

/** One for each kind, or the first tap would wait until the music is ready. */
const workers = new Map<SoundKind, Worker>();
const effects = new Map<string, Promise<AudioBuffer>>();

/**
 * A sound by its number, ready to be played. Effects are kept; a piece of music is larger than all of them together, so
 * it is made anew each time, which takes a slow phone about two seconds.
 */
export function loadSound(kind: SoundKind, number: number): Promise<AudioBuffer> {
  if (kind === 'soundtrack') return orderSound(kind, number);
  const name = `${kind} ${number}`;
  let effect = effects.get(name);
  if (!effect) {
    effect = orderSound(kind, number);
    effects.set(name, effect);
    effect.catch(() => effects.delete(name));
  }
  return effect;
}

/** Whole pieces of music would stop the screen, so it has a moment after each second of them. */
const inBuffer = async (channels: Float32Array<ArrayBuffer>[]): Promise<AudioBuffer> => {
  const buffer = new AudioBuffer({ length: channels[0]!.length, numberOfChannels: channels.length, sampleRate });
  for (let start = 0; start < buffer.length; start += sampleRate) {
    if (start > 0) await pause(0);
    for (const [channel, samples] of channels.entries()) {
      buffer.copyToChannel(samples.subarray(start, start + sampleRate), channel, start);
    }
  }
  return buffer;
};

function orderSound(kind: SoundKind, number: number): Promise<AudioBuffer> {
  const worker = workers.get(kind) ?? new Worker(new URL('./soundWorker.ts', import.meta.url), { type: 'module' });
  workers.set(kind, worker);
  const { port1: answer, port2: question } = new MessageChannel();
  return new Promise((resolve, reject) => {
    const fail = () => {
      workers.delete(kind);
      reject(new Error(`No ${kind} sound could be made`));
    };
    worker.addEventListener('error', fail, { once: true });
    answer.onmessage = ({ data: channels }: MessageEvent<Float32Array<ArrayBuffer>[]>) => {
      worker.removeEventListener('error', fail);
      answer.close();
      resolve(inBuffer(channels));
    };
    worker.postMessage([kind, number], [question]);
  });
}
