import { type Clip, sampleRate } from '../../rules/sound/lengths.ts';
import { signs } from './firstTouch.ts';

/** A way to the loudspeaker with a volume of its own. Browsers allow one only after the player's first touch. */
export class SoundOutput {
  private readonly context = new AudioContext({ sampleRate });
  private readonly gain = new GainNode(this.context);
  private held = false;

  constructor(volume: number) {
    this.gain.connect(this.context.destination);
    this.setVolume(volume);
    // iPhones let it begin only while a touch lasts, and the first piece of music is ready after that.
    for (const sign of signs) window.addEventListener(sign, this.begin, true);
  }

  setVolume(volume: number): void {
    this.gain.gain.value = volume;
  }

  /** Holds everything where it is. */
  pause(): void {
    this.held = true;
    this.context.suspend();
  }

  resume(): void {
    this.held = false;
    this.begin();
  }

  /** Plays a sound once or again and again. Gives back how to end it. */
  play(sound: AudioBuffer, { again = false } = {}): () => void {
    this.resume();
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

  /** A call or a locked screen stops all sound, and phones don't begin again by themselves. */
  private begin = (): void => {
    // While a call goes on, they refuse. The next touch tries again.
    if (!this.held) this.context.resume().catch(() => undefined);
  };

  private sourceOf(buffer: AudioBuffer): AudioBufferSourceNode {
    const source = new AudioBufferSourceNode(this.context, { buffer });
    source.connect(this.gain);
    return source;
  }
}
