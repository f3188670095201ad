import { type RefObject, useEffect } from 'react';

const always = () => true;

/**
 * For what follows the finger by itself. A list around it would begin to scroll and take the finger away. And even where
 * nothing scrolls, phones take the end of a push for one that scrolls on, and then the next tap only stops it. React can't
 * say no to that.
 */
export const useNotScrolling = (ref: RefObject<HTMLElement | null>, followsFinger: () => boolean = always): void =>
  useEffect(() => {
    const element = ref.current!;
    const keep = (event: TouchEvent) => followsFinger() && event.cancelable && event.preventDefault();
    element.addEventListener('touchmove', keep, { passive: false });
    return () => element.removeEventListener('touchmove', keep);
  }, [ref, followsFinger]);
