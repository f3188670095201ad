import { fightSoundLengths, menuSoundLengths } from '../../rules/sound/lengths.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { pause } from '../platform/pause.ts';
import { SoundOutput } from '../platform/soundOutput.ts';
import { loadSound } from '../platform/sounds.ts';
import { StoredVolume } from './storedVolume.ts';

const lengths = { menu: menuSoundLengths, fight: fightSoundLengths } as const;
type EffectKind = keyof typeof lengths;

/** Made before they are needed. The first of each kind takes a quarter of a second longer than all others. */
const USUAL: Record<EffectKind, number[]> = { menu: [MenuSound.tap, MenuSound.click, MenuSound.refusal], fight: [1] };
const STOP_TEST_PAUSE = 5;

interface Repeated {
  /** Plays the sound so many times in a row. */
  times?: number;
  /** Ends it early. */
  until?: () => boolean;
}

/** More sounds at once would only be noise on a small device. */
const soundsAtOnce = (): number => {
  const gigabytes = Math.floor((globalThis.navigator as { deviceMemory?: number }).deviceMemory ?? 0);
  return gigabytes > 1 ? 2 + Math.floor((gigabytes + 1) / 2) : 2;
};

class SoundEffectPlayer {
  private readonly stored = new StoredVolume('sfxVolume', 'sfx_volume', 0.5);
  private output: SoundOutput | undefined;
  /** Before the first touch and in the background. */
  private silent = true;
  private playing = 0;
  private readonly fightSoundsUntil = new Map<number, number>();

  open = this.stored.load;

  get volume(): number {
    return this.stored.value;
  }

  prepare = (kind: EffectKind): void => {
    if (this.volume > 0) for (const number of USUAL[kind]) loadSound(kind, number).catch(() => undefined);
  };

  setSilent = (silent: boolean): void => {
    this.silent = silent;
  };

  /** For the slider in the settings. Lets the player hear the new volume. */
  setVolume = (volume: number): void => {
    if (this.silent) return;
    this.stored.set(volume);
    this.output?.setVolume(this.volume);
    if (this.volume > 0) this.play('menu', MenuSound.volume);
  };

  /** True when the sound was heard. It is dropped when too many others play, or it would come late. */
  play = async (kind: EffectKind, number: number, { times = 1, until }: Repeated = {}): Promise<boolean> => {
    const length = (lengths[kind][number] ?? 0) * times;
    if (length === 0 || this.volume === 0 || this.silent || this.playing >= soundsAtOnce()) return false;
    this.playing++;
    try {
      const sound = await loadSound(kind, number);
      this.output ??= new SoundOutput(this.volume);
      const stop = this.output.play(sound, { again: times > 1 });
      const end = Date.now() + length;
      if (until) while (Date.now() < end && !until()) await pause(STOP_TEST_PAUSE);
      else await pause(length);
      stop();
    } catch {
      // A device without sound plays the game all the same.
    } finally {
      this.playing--;
    }
    return true;
  };

  /** The same sound doesn't start again while it is heard. */
  playFightSound = async (number: number): Promise<boolean> => {
    const now = Date.now();
    if (now < (this.fightSoundsUntil.get(number) ?? 0)) return false;
    this.fightSoundsUntil.set(number, now + (lengths.fight[number] ?? 0));
    return this.play('fight', number);
  };
}

export const soundEffectPlayer = new SoundEffectPlayer();

/** Plays a sound of the menus. */
export const playSoundEffect = (sound: MenuSound, repeated?: Repeated): Promise<boolean> =>
  soundEffectPlayer.play('menu', sound, repeated);

/** A deadline can be heard when it is near. */
export const playSecondsLeft = (seconds: number): void => {
  if (seconds < 6) playSoundEffect(MenuSound.lastSeconds);
};

export const playFightSound = soundEffectPlayer.playFightSound;
