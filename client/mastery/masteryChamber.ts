import { TutorialPlace } from '../../rules/enumerations.ts';
import type { MasteryNode } from '../../rules/mastery/nodes.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { screenEntered } from '../app/places.ts';
import { screenState } from '../app/screenState.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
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
export const masteryChamberState = screenState(() => ({
  /** The Affinity Chamber, else the Mastery Circle. */
  affinityShown: false,
  selection: nothing,
  /** Another one lets the circle begin in its middle again. */
  beginning: {},
  /** As tutorials count them. */
  get screen(): number {
    return this.affinityShown ? 1 : 0;
  },
}));

export const select = (chosen: Selection): void => {
  const { node, passive, affinity } = masteryChamberState.selection;
  playSoundEffect(MenuSound.tap);
  // Who taps the same thing again has not turned to another one.
  if (chosen.node === node && chosen.passive === passive && chosen.affinity === affinity) return;
  masteryChamberState.put({ selection: chosen });
};

export const clearSelection = (): void => masteryChamberState.put({ selection: nothing });

export const toggleAffinityChamber = (): void => {
  masteryChamberState.put({ selection: nothing, affinityShown: !masteryChamberState.affinityShown });
  screenEntered(TutorialPlace.mastery, masteryChamberState.screen);
  playSoundEffect(MenuSound.tap);
};

/** Who explains the circle wants it to lie as on the first day. */
export const resetCircle = (): void => masteryChamberState.put({ selection: nothing, beginning: {} });
