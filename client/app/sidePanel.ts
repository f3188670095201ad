import { makeAutoObservable, observableRef } from 'mobx';
import type { ReactNode } from 'react';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { dropHint } from './npcMessages.ts';
import { nextOpening, type PanelName, type PanelValues, panel } from './panels.tsx';
import { playSoundEffect } from './soundEffects.ts';

interface OpenSidePanel {
  opening: number;
  name: PanelName;
  view: ReactNode;
}

/** The picker that covers the village page, one at a time. */
class SidePanel {
  open: OpenSidePanel | undefined;

  constructor() {
    makeAutoObservable(this, { open: observableRef });
  }

  put(open: OpenSidePanel | undefined): void {
    this.open = open;
  }
}

export const sidePanel = new SidePanel();

/** Opens a picker by its panel's name. Another one that is open gives way. */
export const openSidePanel = <N extends PanelName>(name: N, values: PanelValues[N]): void => {
  dropHint();
  sidePanel.put({ opening: nextOpening(), name, view: panel(name, values) });
  playSoundEffect(MenuSound.tap);
};

export const closePanel = (): void => sidePanel.put(undefined);
