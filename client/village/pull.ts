import type { PointerEvent } from 'react';
import { SLOP } from '../views/slop.ts';

/** The foot of the screen belongs to the gestures of the phone. */
const FOOT = 15;
const LONGEST = 7_500;
const FAR_ENOUGH = 100;

interface Panel {
  /** Where its upper edge lies at rest, in points from the top of the window. */
  restsAt: () => number;
  /** How far it is pulled up now, in points of the screen; undefined when the finger is gone. */
  onPull: (distance: number | undefined) => void;
  /** It was pulled far enough. Otherwise it falls back. */
  onOpen: () => void;
}

interface Pull {
  pointer: number;
  startY: number;
  /** Undefined as long as it may be a tap. */
  distance?: number;
  timer?: ReturnType<typeof setTimeout>;
}

/** Handlers for a panel that players pull up by its bar. */
export const pulling = ({ restsAt, onPull, onOpen }: Panel) => {
  let pull: Pull | undefined;

  const end = () => {
    const { distance, timer } = pull!;
    pull = undefined;
    clearTimeout(timer);
    if (distance === undefined) return;
    onPull(undefined);
    if (distance > FAR_ENOUGH) onOpen();
  };
  const endOf = ({ pointerId }: PointerEvent) => {
    if (pointerId === pull?.pointer) end();
  };

  return {
    onPointerDown: ({ pointerId, clientY }: PointerEvent) => {
      if (pull || innerHeight - clientY < FOOT) return;
      pull = { pointer: pointerId, startY: clientY };
    },
    onPointerMove: ({ pointerId, clientY, currentTarget }: PointerEvent<HTMLElement>) => {
      if (pointerId !== pull?.pointer) return;
      if (pull.distance === undefined) {
        if (Math.abs(clientY - pull.startY) < SLOP) return;
        // What lies under the finger isn't tapped any more.
        currentTarget.setPointerCapture(pointerId);
        pull.timer = setTimeout(end, LONGEST);
      }
      // The edge goes with the finger as soon as it has passed it.
      pull.distance = Math.max(0, restsAt() - clientY);
      onPull(pull.distance);
    },
    onPointerUp: endOf,
    onPointerCancel: endOf,
  };
};
