import { type Clip, sampleRate } from '../../rules/sound/lengths.ts';

/** A way to the loudspeaker with a volume of its own. Browsers allow one only after the player's first touch. */
export class SoundOutput {
  private readonly context = new AudioContext({ sampleRate });
  private readonly gain = new GainNode(this.context);

  constructor(volume: number) {
    this.gain.connect(this.context.destination);
    this.setVolume(volume);
  }

  setVolume(volume: number): void {
    this.gain.gain.value = volume;
  }

  /** Holds everything where it is. */
  pause(): void {
    this.context.suspend();
  }

  resume(): void {
    // While a call goes on, phones refuse. The next sound tries again.
    this.context.resume().catch(() => undefined);
  }

  /** Plays a sound once or again and again. Gives back how to end it. */
  play(sound: AudioBuffer, { again = false } = {}): () => void {
    // A call or a locked screen stops all sound, and phones don't begin again by themselves.
    if (this.context.state !== 'running') this.resume();
    const source = this.sourceOf(sound);
    source.loop = again;
    source.start();
    return () => source.stop();
  }

  /** Plays clips of a piece one after the other, and again from the first, without a gap. Gives back how to end it. */
  playClips(piece: AudioBuffer, clips: readonly Clip[]): () => void {
    const playing = new Set<AudioBufferSourceNode>();
    // Counted in whole samples, so that no seam drifts.
    let next = Math.ceil(this.context.currentTime * sampleRate);
    let place = 0;
    const goOn = () => {
      const [start, end] = clips[place++ % clips.length]!;
      const source = this.sourceOf(piece);
      source.start(next / sampleRate, start, end - start);
      next += Math.round((end - start) * sampleRate);
      playing.add(source);
      source.onended = () => {
        playing.delete(source);
        goOn();
      };
    };
    // The second waits while the first one plays, or there would be a gap.
    goOn();
    goOn();
    return () => {
      for (const source of playing) {
        source.onended = null;
        source.stop();
      }
    };
  }

  private sourceOf(buffer: AudioBuffer): AudioBufferSourceNode {
    const source = new AudioBufferSourceNode(this.context, { buffer });
    source.connect(this.gain);
    return source;
  }
}
