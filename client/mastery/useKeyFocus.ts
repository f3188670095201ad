import { type RefObject, useEffect, useRef } from 'react';
import { clearSelection } from './masteryChamber.ts';

/**
 * Who chooses something with keys reads on there: the focus moves to what tells about it. Escape puts that away and leads
 * back.
 */
export const useKeyFocus = <E extends HTMLElement>(selected: unknown): RefObject<E | null> => {
  const panel = useRef<E>(null);

  useEffect(() => {
    const chosen = document.activeElement as HTMLElement | null;
    if (!selected || !chosen?.matches(':focus-visible')) return;
    panel.current!.focus();
    const leave = ({ key }: KeyboardEvent) => {
      // A dialog that lies above comes first.
      if (key !== 'Escape' || panel.current?.closest('[inert]')) return;
      clearSelection();
      requestAnimationFrame(() => chosen.focus());
    };
    addEventListener('keydown', leave);
    return () => removeEventListener('keydown', leave);
  }, [selected]);

  return panel;
};
