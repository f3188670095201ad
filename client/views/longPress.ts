import { type PointerEvent, type SyntheticEvent, useEffect, useMemo, useRef } from 'react';

const LONG = 500;
const SLOP = 8;

const longPress = (act: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let start = { x: 0, y: 0 };
  let acted = false;
  const stop = () => clearTimeout(timer);
  return {
    onPointerDown: ({ clientX: x, clientY: y }: PointerEvent) => {
      start = { x, y };
      acted = false;
      stop();
      timer = setTimeout(() => {
        acted = true;
        act();
      }, LONG);
    },
    onPointerMove: ({ clientX, clientY }: PointerEvent) => {
      if (Math.hypot(clientX - start.x, clientY - start.y) > SLOP) stop();
    },
    onPointerUp: stop,
    onPointerCancel: stop,
    onClickCapture: (event: SyntheticEvent) => {
      if (acted) event.stopPropagation();
      acted = false;
    },
    // Some phones show a menu for pictures.
    onContextMenu: (event: SyntheticEvent) => event.preventDefault(),
  };
};

/** Handlers for a button that does something else when a finger rests on it. Its tap doesn't happen then. */
export const useLongPress = (act: () => unknown) => {
  const latest = useRef(act);
  useEffect(() => {
    latest.current = act;
  });
  return useMemo(() => longPress(() => latest.current()), []);
};
