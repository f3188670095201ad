import type { TutorialPlace } from '../../rules/enumerations.ts';
import type { Speaker } from '../../rules/speakers.ts';

export interface TutorialLine {
  text: string;
  /** Names of what is lit meanwhile; see the README beside this file. Several are lit as one. */
  spot?: string | readonly string[];
  /** Where the villager stands, in parts of the screen's height, as long as nothing lit is covered. */
  top?: number;
  /** Runs when the line comes up, and what takes it back when the player goes back from it. */
  enter?: () => unknown;
  back?: () => unknown;
}

/** What villagers explain in one go. */
export interface Tutorial {
  /** Devices keep it: never renumber. */
  number: number;
  title: string;
  speaker: Speaker;
  place: TutorialPlace;
  /** Which part of the place, as `screenEntered` counts them. */
  screen?: number;
  /** Each place has its tutorials one after the other. */
  order: number;
  minLevel: number;
  /** Without the player's doing; `always` also for those who have turned tutorials off. Others wait at the guide's button. */
  starts?: 'byItself' | 'always';
  /** Of no use a second time. */
  once?: boolean;
  /** Up to this level it is due whatever `due` says. */
  offerUpToLevel?: number;
  due?: () => Due;
  onStart?: () => unknown;
  onEnd?: () => unknown;
  lines: readonly TutorialLine[];
}

/** Whether it is time for it. What is over is passed by, so that the next one has its turn. */
export type Due = boolean | 'over';
