import { makeAutoObservable } from 'mobx';

/** Covers the whole screen while players have to wait. The game opens under it. */
class WaitOverlay {
  visible = true;
  /** How dark the game behind it is. */
  opacity = 1;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Whoever shows it first decides how dark it is. */
  show(opacity = 1): void {
    if (this.visible) return;
    this.visible = true;
    this.opacity = opacity;
  }

  hide(): void {
    this.visible = false;
  }
}

export const waitOverlay = new WaitOverlay();
