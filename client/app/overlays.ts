import { makeAutoObservable, observableRef, when } from 'mobx';
import type { ReactNode } from 'react';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { dropHint } from './npcMessages.ts';
import { nextOpening, type PanelName, type PanelValues, panel } from './panels.tsx';
import { playSoundEffect } from './soundEffects.ts';

/** Two panels can lie above the page, slot 1 over slot 0. */
export type OverlaySlot = 0 | 1;

interface Options {
  slot?: OverlaySlot;
  /** Runs when the player closes the panel, not when another page does. */
  onClose?: () => void;
}

interface Overlay extends Options {
  opening: number;
  view: ReactNode;
}

class Overlays {
  slots: readonly (Overlay | undefined)[] = [undefined, undefined];

  constructor() {
    makeAutoObservable(this, { slots: observableRef });
  }

  put(slot: OverlaySlot, overlay: Overlay | undefined): void {
    this.slots = this.slots.with(slot, overlay);
  }
}

export const overlays = new Overlays();

/** Shows a view above the page, over a dark ground. A tap beside it closes it. */
export const showOverlay = (view: ReactNode, { slot = 0, onClose }: Options = {}): void => {
  dropHint();
  overlays.put(slot, { opening: nextOpening(), view, onClose });
  playSoundEffect(MenuSound.tap);
};

/** The same for a panel by its name: `openPanel('profileCard', { player: 258 })`. */
export const openPanel = <N extends PanelName>(name: N, values: PanelValues[N], options?: Options): void =>
  showOverlay(panel(name, values), options);

/** Closes a panel as the player does: what belongs to its end happens. */
export const closeOverlaySlot = (slot: OverlaySlot = 0): void => {
  const onClose = overlays.slots[slot]?.onClose;
  overlays.put(slot, undefined);
  onClose?.();
};

/** Takes a panel away without more. */
const hideOverlaySlot = (slot: OverlaySlot): void => overlays.put(slot, undefined);

/** Takes both panels away. Messages and questions stay. */
export const closeAllPopups = (): void => {
  hideOverlaySlot(0);
  hideOverlaySlot(1);
};

/** Resolves when the panel that lies there now is gone, whoever took it away. */
export const overlayGone = (slot: OverlaySlot = 0): Promise<void> => {
  const shown = overlays.slots[slot];
  return when(() => overlays.slots[slot] !== shown);
};
