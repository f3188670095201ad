import { announcement } from '../net/announcement.ts';

/** Where the player is, as the tutorials count places: 0 for a place without any. */
export interface TutorialSpot {
  place: number;
  /** A place's screens count from 0. */
  screen: number;
}

/** For the tutorials and the villagers, who may come later than the player. */
export const spotEntered = announcement<TutorialSpot>({ keepForFirst: true });

/** Every screen says when the player comes to it or to another part of it. */
export const screenEntered = (place: number, screen = 0): void => spotEntered.announce({ place, screen });
