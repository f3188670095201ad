import { makeAutoObservable, observableRef } from 'mobx';
import { TutorialPlace } from '../../rules/enumerations.ts';
import type { MasteryNode } from '../../rules/mastery/nodes.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenEntered } from '../app/places.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { gameModelsReset } from '../net/accountData.ts';
import type { Affinity } from './affinities.ts';
import type { MixedPassive } from './mixedPassives.ts';

/** What the player has tapped and reads about: one thing in the whole chamber. */
interface Selection {
  node?: MasteryNode;
  passive?: MixedPassive;
  affinity?: Affinity;
}

const nothing: Selection = {};

/** Which of its two views the Mastery Chamber shows, and what is chosen there. */
class MasteryChamberState {
  /** The Affinity Chamber, else the Mastery Circle. */
  affinityShown = false;
  selection = nothing;
  /** Another number lets the circle begin in its middle again. */
  beginning = 0;

  constructor() {
    makeAutoObservable(this, { selection: observableRef }, { autoBind: true });
  }

  /** As tutorials count them. */
  get screen(): number {
    return this.affinityShown ? 1 : 0;
  }

  select(chosen: Selection): void {
    const { node, passive, affinity } = this.selection;
    playSoundEffect(MenuSound.tap);
    // Who taps the same thing again has not turned to another one.
    if (chosen.node === node && chosen.passive === passive && chosen.affinity === affinity) return;
    this.selection = chosen;
  }

  clearSelection(): void {
    this.selection = nothing;
  }

  toggleAffinityChamber(): void {
    this.clearSelection();
    this.affinityShown = !this.affinityShown;
    screenEntered(TutorialPlace.mastery, this.screen);
    playSoundEffect(MenuSound.tap);
  }

  /** Who explains the circle wants it to lie as on the first day. */
  resetView(): void {
    this.clearSelection();
    this.beginning++;
  }

  reset(): void {
    this.resetView();
    this.affinityShown = false;
  }
}

export const masteryChamberState = new MasteryChamberState();

// Another character is somewhere else on its way.
gameModelsReset.listen(masteryChamberState.reset);
