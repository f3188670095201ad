import { useLayoutEffect, useRef } from 'react';

/** How far something was scrolled. Kept by whoever opens it again, which then begins where the player left it. */
export interface ScrollPlace {
  top: number;
}

/** What an element needs that scrolls by itself and has its place kept. */
export const useScrollPlace = <E extends HTMLElement>(place: ScrollPlace | undefined) => {
  const ref = useRef<E>(null);
  useLayoutEffect(() => {
    if (place) ref.current!.scrollTop = place.top;
  }, [place]);
  const onScroll = () => {
    if (place) place.top = ref.current!.scrollTop;
  };
  return { ref, onScroll };
};
