import { soundtrackClips } from '../../rules/sound/lengths.ts';
import type { MusicPiece } from '../../rules/sound/musicPieces.ts';
import { pause } from '../platform/pause.ts';
import { SoundOutput } from '../platform/soundOutput.ts';
import { loadSound } from '../platform/sounds.ts';
import { StoredVolume } from './storedVolume.ts';

const FADE_STEP = 0.02;
const FADE_TIME = 1_000;

/** `device`: before the first touch and in the background. */
type Silencer = 'device' | 'ad';

class MusicPlayer {
  private readonly stored = new StoredVolume('musicVolume', 'music_volume', 0.1);
  private output: SoundOutput | undefined;
  private stop = (): void => {};
  /** 0 for none. */
  private wanted: MusicPiece | 0 = 0;
  private playing = 0;
  private changing = false;
  private readonly silencers = new Set<Silencer>(['device']);
  private made: { track: number; piece: Promise<AudioBuffer> } | undefined;
  private paused = false;

  open = this.stored.load;

  get volume(): number {
    return this.stored.value;
  }

  /** Plays a piece until another is asked for; 0 changes nothing. What can't be heard now waits until it can. */
  playTrack = (track: MusicPiece | 0): void => {
    if (!soundtrackClips[track]?.length) return;
    const fade = !this.paused;
    this.wanted = track;
    this.paused = false;
    this.goOn({ fade });
  };

  /** Makes a piece that will soon be asked for, since that takes a slow phone two seconds. */
  prepare = (track: MusicPiece): void => {
    if (this.volume > 0 && !this.silent && track !== this.playing) this.make(track);
  };

  /** Silence until the next piece is asked for or the player comes back. */
  pause = (): void => {
    this.paused = true;
    this.output?.pause();
  };

  /** It plays when nobody wants silence any more. */
  setSilent = (silent: boolean, silencer: Silencer = 'device'): void => {
    if (silent) this.silencers.add(silencer);
    else this.silencers.delete(silencer);
    if (this.silent) this.output?.pause();
    else {
      this.paused = false;
      this.goOn({ fade: false });
    }
  };

  /** For the slider in the settings. */
  setVolume = (volume: number): void => {
    if (this.silent) return;
    this.stored.set(volume);
    this.output?.setVolume(this.volume);
    if (this.volume === 0) this.output?.pause();
    else this.goOn({ fade: false });
  };

  private get silent(): boolean {
    return this.silencers.size > 0;
  }

  private get canBeHeard(): boolean {
    return this.volume > 0 && !this.silent && !this.paused;
  }

  /** Plays what is wanted. During a change, the last wish counts. */
  private async goOn({ fade = true } = {}): Promise<void> {
    if (!this.canBeHeard) return;
    this.output?.resume();
    if (this.changing) return;
    this.changing = true;
    try {
      while (this.wanted !== this.playing && this.canBeHeard) await this.change(this.wanted, fade);
    } catch {
      // A device without sound plays the game all the same.
    } finally {
      this.changing = false;
    }
  }

  private async change(track: number, fade: boolean): Promise<void> {
    if (this.playing && fade) {
      // The next page appears in the first moments, and a slow phone would stand still if it made music too.
      pause(FADE_TIME / 2).then(() => {
        if (track === this.wanted) this.make(track);
      });
      await this.fadeOut();
    }
    if (this.wanted !== this.playing) {
      this.stop();
      this.playing = 0;
      const piece = await this.make(track);
      this.forget(track);
      if (track !== this.wanted || !this.canBeHeard) return;
      this.output ??= new SoundOutput(this.volume);
      this.stop = this.output.playClips(piece, soundtrackClips[track]!);
      this.playing = track;
    }
    this.output?.setVolume(this.volume);
  }

  private make(track: number): Promise<AudioBuffer> {
    if (this.made?.track !== track) {
      this.made = { track, piece: loadSound('soundtrack', track) };
      this.made.piece.catch(() => this.forget(track));
    }
    return this.made.piece;
  }

  /** Another one may have been made meanwhile, which is still to be played. */
  private forget(track: number): void {
    if (this.made?.track === track) this.made = undefined;
  }

  private async fadeOut(): Promise<void> {
    const steps = this.volume / FADE_STEP;
    for (let level = this.volume - FADE_STEP; level > -FADE_STEP; level -= FADE_STEP) {
      this.output?.setVolume(Math.max(0, level));
      await pause(Math.trunc(FADE_TIME / steps));
    }
  }
}

export const musicPlayer = new MusicPlayer();
