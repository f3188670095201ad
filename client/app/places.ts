import type { TutorialPlace } from '../../rules/enumerations.ts';
import { announcement } from '../net/announcement.ts';

/** Where the player is. */
export interface TutorialSpot {
  place: TutorialPlace;
  /** A place's screens count from 0. */
  screen: number;
}

/** For the tutorials and the villagers, who may come later than the player. */
export const spotEntered = announcement<TutorialSpot>({ keepForFirst: true });

/** Every screen says when the player comes to it or to another part of it. */
export const screenEntered = (place: TutorialPlace, screen = 0): void => spotEntered.announce({ place, screen });
