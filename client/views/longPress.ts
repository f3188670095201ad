import { type PointerEvent, type SyntheticEvent, useEffect, useMemo, useRef } from 'react';
import { SLOP } from './slop.ts';

const LONG = 500;

/** The click that ends a press reaches nothing, also where something new lies under the finger by then. */
export const swallowNextClick = (): void => {
  const over = new AbortController();
  const swallow = (event: Event) => {
    event.stopPropagation();
    over.abort();
  };
  window.addEventListener('click', swallow, { capture: true, signal: over.signal });
  window.addEventListener('pointerdown', () => over.abort(), { capture: true, signal: over.signal });
};

const longPress = (act: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let start = { x: 0, y: 0 };
  const stop = () => clearTimeout(timer);
  return {
    onPointerDown: ({ clientX: x, clientY: y }: PointerEvent) => {
      start = { x, y };
      stop();
      timer = setTimeout(() => {
        swallowNextClick();
        act();
      }, LONG);
    },
    onPointerMove: ({ clientX, clientY }: PointerEvent) => {
      if (Math.hypot(clientX - start.x, clientY - start.y) > SLOP) stop();
    },
    onPointerUp: stop,
    onPointerCancel: stop,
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
