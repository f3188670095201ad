import { runInAction } from 'mobx';
import type { TurnStep } from '../../../rules/fight/playback/turnScript.ts';
import { playFightSound } from '../../app/soundEffects.ts';
import { type FightPlayback, fightPlayback } from './fightPlayback.ts';

/** Whoever comes back to the game sees at once how far the turn is, but hears only what happens from then on. */
const LATEST_SOUND = 250;

/** A device that is busy for so long swallows what shows only for a moment. */
const HITCH = 100;
/** Whoever was gone for longer sees how far the turn is instead. */
const ABSENCE = 1_500;

/** Plays turns on the scene. The fight itself is already where they end. */
export class TurnPlayer {
  private rest: readonly TurnStep[] = [];
  private startedAt = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private tellEnd = (): void => {};

  constructor(
    private readonly scene: FightPlayback,
    private readonly playSound: (sound: number) => void,
  ) {}

  /** Resolves when the turn is over. What was left of the one before shows at once. */
  play = (steps: readonly TurnStep[]): Promise<void> => {
    this.finish();
    this.rest = steps;
    this.startedAt = Date.now();
    this.scene.begin(this.startedAt);
    return new Promise((resolve) => {
      this.tellEnd = resolve;
      this.goOn(0);
    });
  };

  /** Goes to the end of the turn at once. */
  finish = (): void => {
    clearTimeout(this.timer);
    this.show(this.rest);
    this.rest = [];
  };

  private show(steps: readonly TurnStep[]): void {
    runInAction(() => {
      for (const step of steps) this.scene.change(step);
    });
    if (this.scene.playbackStartedAt === 0) this.tellEnd();
  }

  /** What the timer waited for is due, even if the device's clock was set back meanwhile. */
  private goOn(reached: number): void {
    const late = Date.now() - this.startedAt - reached;
    if (late > HITCH && late < ABSENCE) this.startedAt += late;
    const now = Math.max(reached, Date.now() - this.startedAt);
    const due = this.rest.filter(({ at }) => at <= now);
    this.rest = this.rest.slice(due.length);
    for (const { at, sound } of due) if (sound && now - at < LATEST_SOUND) this.playSound(sound);
    this.show(due);
    const next = this.rest[0];
    if (next) this.timer = setTimeout(() => this.goOn(next.at), next.at - now);
  }
}

export const turnPlayer = new TurnPlayer(fightPlayback, playFightSound);
