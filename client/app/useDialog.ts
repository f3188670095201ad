import { type RefObject, useEffect, useRef } from 'react';

interface Open {
  element: HTMLElement;
  close: () => unknown;
}

/** In the order in which they came up. */
const open: Open[] = [];

/** Escape closes what lies on top. What fades away or is covered has had its turn. */
const closeTopmost = (event: KeyboardEvent): void => {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  const topmost = open.findLast(({ element }) => !element.closest('[inert]'));
  if (!topmost) return;
  event.preventDefault();
  topmost.close();
};

/**
 * For whatever lies over the page: it takes the focus when it comes up and gives it back in the end, and Escape closes it.
 * The element needs a `tabIndex` of -1.
 */
export const useDialog = <E extends HTMLElement>(close: () => unknown): RefObject<E | null> => {
  const ref = useRef<E>(null);
  const latest = useRef(close);
  latest.current = close;

  useEffect(() => {
    const entry = { element: ref.current!, close: () => latest.current() };
    const before = document.activeElement as HTMLElement | null;
    // A field that is there to be filled in has it already.
    if (!entry.element.contains(before)) entry.element.focus({ preventScroll: true });
    if (open.push(entry) === 1) document.addEventListener('keydown', closeTopmost);
    return () => {
      open.splice(open.indexOf(entry), 1);
      if (open.length === 0) document.removeEventListener('keydown', closeTopmost);
      const isFree = !document.activeElement || document.activeElement === document.body;
      if (isFree && before?.isConnected) before.focus({ preventScroll: true });
    };
  }, []);
  return ref;
};
