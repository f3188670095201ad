import { TutorialPlace } from '../../rules/enumerations.ts';
import { announcement } from '../net/announcement.ts';

/** Where the player is. */
export interface TutorialSpot {
  place: TutorialPlace;
  /** A place's screens count from 0. */
  screen: number;
}

/** For the tutorials and the villagers, who may come later than the player. */
export const spotEntered = announcement<TutorialSpot>({ keepForFirst: true });

let latest: TutorialSpot = { place: TutorialPlace.none, screen: 0 };

const enter = (spot: TutorialSpot): void => {
  latest = spot;
  spotEntered.announce(spot);
};

/** Every screen says when the player comes to it or to another part of it. */
export const screenEntered = (place: TutorialPlace, screen = 0): void => enter({ place, screen });

/** Something without a place of its own lies over the screen. Gives back what has to be called when it is gone. */
export const screenCovered = (): (() => void) => {
  const covered = latest;
  screenEntered(TutorialPlace.none);
  return () => enter(covered);
};
