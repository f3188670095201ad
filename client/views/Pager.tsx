import { type ReactNode, useDeferredValue, useEffect, useRef, useState } from 'react';
import { motion } from './motion.ts';
import styles from './Pager.module.css';
import { useFrameEffect } from './useFrameEffect.ts';

/** Until the current page has been drawn, also on a slow phone. */
const MOMENT = 150;

interface Props {
  /** One view for each page. Those beside the current one are ready before they are needed. */
  pages: readonly (() => ReactNode)[];
  page: number;
  /** Runs as soon as another page fills most of the place. */
  onChange: (page: number) => void;
  /** The current page stays, and takes no taps. */
  fixed?: boolean;
}

/** Pages side by side, to be pushed to the left and right. It fills the place it is put in. */
export const Pager = ({ pages, page, onChange, fixed = false }: Props) => {
  const strip = useRef<HTMLDivElement>(null);
  const shown = useRef<number>(undefined);
  /** On the way to a page that was chosen elsewhere. Those that it passes don't count. */
  const travels = useRef(false);
  /** The current page shows first. The others are made behind it, in pieces that hold nobody up. */
  const withNeighbours = useDeferredValue(true, false);
  /** So does a screen that the player comes back to. */
  const [stands, setStands] = useState(false);
  const placeOfStrip = () => Math.round(strip.current!.scrollLeft / strip.current!.clientWidth);

  // A page that is held fast is the one to be seen.
  useFrameEffect(() => {
    const jumps = shown.current === undefined || motion() === 'still';
    shown.current = page;
    if (placeOfStrip() === page) return;
    travels.current = !jumps;
    strip.current!.scrollTo({ left: page * strip.current!.clientWidth, behavior: jumps ? 'instant' : 'smooth' });
  }, [page, fixed]);

  useEffect(() => {
    const timer = setTimeout(setStands, MOMENT, true);
    return () => {
      clearTimeout(timer);
      setStands(false);
    };
  }, []);

  const follow = () => {
    const place = placeOfStrip();
    if (place === shown.current) travels.current = false;
    else if (!travels.current && !fixed) {
      shown.current = place;
      onChange(place);
    }
  };
  const takeOver = () => {
    travels.current = false;
  };

  return (
    <div ref={strip} className={styles.strip} inert={fixed} onScroll={follow} onPointerDown={takeOver}>
      {pages.map((view, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place
        <div key={place} className={styles.page} inert={place !== page} data-waits={place !== page && !stands}>
          {Math.abs(place - page) <= (withNeighbours ? 1 : 0) && view()}
        </div>
      ))}
    </div>
  );
};
