import { useLayoutEffect, useRef } from 'react';

/**
 * How far something was scrolled from its top, or from its foot where it grows at the top. Kept by whoever opens it again,
 * which then begins where the player left it.
 */
export type ScrollPlace = { top: number } | { foot: number };

/** What an element needs that scrolls by itself and has its place kept. A list also says how long it is. */
export const useScrollPlace = <E extends HTMLElement>(place: ScrollPlace | undefined, length?: number) => {
  const ref = useRef<E>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what has changed on a hidden screen shows only after its return
  useLayoutEffect(() => {
    if (!place) return;
    const element = ref.current!;
    element.scrollTop = 'foot' in place ? element.scrollHeight - element.clientHeight - place.foot : place.top;
  }, [place, length]);
  const onScroll = () => {
    if (!place) return;
    const { scrollTop, scrollHeight, clientHeight } = ref.current!;
    if ('foot' in place) place.foot = scrollHeight - clientHeight - scrollTop;
    else place.top = scrollTop;
  };
  return { ref, onScroll };
};
