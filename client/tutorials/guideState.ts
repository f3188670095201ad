import { makeAutoObservable, observableRef } from 'mobx';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { overlays } from '../app/overlays.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import type { Tutorial, TutorialLine } from './tutorial.ts';

/** What the villagers have to say where the player is, and how far the one who speaks has come. */
class GuideState {
  /** What somebody explains right now. */
  running: Tutorial | undefined;
  lineIndex = 0;
  /** The line stands there whole: it has been typed, or the player didn't want to wait. */
  isWhole = false;
  /** Told by the way: it doesn't count as done. */
  isAside = false;

  /** All that can be heard here. */
  entries: readonly Tutorial[] = [];
  /** The order of the next one. */
  progress = 0;
  /** Waits for a tap on the guide's button. */
  offered: Tutorial | undefined;

  /** The panels over which the player has opened the menu; undefined while it is closed. */
  private menuOver: typeof overlays.slots | undefined;

  constructor() {
    makeAutoObservable<GuideState, 'menuOver'>(
      this,
      { running: observableRef, entries: observableRef, offered: observableRef, menuOver: observableRef },
      { autoBind: true },
    );
  }

  /** It makes room for what is opened from it, and is there again afterwards. */
  get menuOpen(): boolean {
    const { menuOver } = this;
    return menuOver !== undefined && overlays.slots.every((panel) => !panel || menuOver.includes(panel));
  }

  get line(): TutorialLine | undefined {
    return this.running?.lines[this.lineIndex];
  }

  /** Those that are done, for who wants to hear them again, and the next one. */
  get replayable(): Tutorial[] {
    return this.entries.filter(({ order, once }) => (once ? order === this.progress : order <= this.progress));
  }

  setGuideEntries(entries: readonly Tutorial[], progress: number, offered?: Tutorial): void {
    Object.assign(this, { entries, progress, offered });
  }

  begin(tutorial: Tutorial, isAside: boolean): void {
    Object.assign(this, {
      running: tutorial,
      isAside,
      lineIndex: 0,
      isWhole: false,
      offered: undefined,
      menuOver: undefined,
    });
  }

  goOn(): void {
    this.lineIndex += 1;
    this.isWhole = false;
  }

  showWholeLine(): void {
    this.isWhole = true;
  }

  /** The line before is known already, so it isn't typed again. */
  stepBack(): void {
    if (this.lineIndex === 0) return;
    playSoundEffect(MenuSound.tap);
    this.line?.back?.();
    this.lineIndex -= 1;
    this.isWhole = true;
  }

  openMenu(open: boolean): void {
    if (open !== this.menuOpen) playSoundEffect(MenuSound.tap);
    this.menuOver = open ? overlays.slots : undefined;
  }

  end(): void {
    this.running = undefined;
    this.isAside = false;
  }

  /** On another page nobody goes on explaining. */
  leave(): void {
    this.end();
    this.menuOver = undefined;
  }
}

export const guideState = new GuideState();
