import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { motion } from './motion.ts';
import styles from './Pager.module.css';

/** Without a scroll event for so long, the strip has come to rest. */
const AT_REST = 100;

interface Props {
  /** One view for each page. Those beside the current one are ready before they are needed. */
  pages: readonly (() => ReactNode)[];
  page: number;
  onChange: (page: number) => void;
}

/** Pages side by side, to be pushed to the left and right. It fills the place it is put in. */
export const Pager = ({ pages, page, onChange }: Props) => {
  const strip = useRef<HTMLDivElement>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef<number>(undefined);

  useLayoutEffect(() => {
    const isFirst = shown.current === undefined;
    if (shown.current === page) return;
    shown.current = page;
    const { clientWidth } = strip.current!;
    const jumps = isFirst || motion() === 'still';
    strip.current!.scrollTo({ left: page * clientWidth, behavior: jumps ? 'instant' : 'smooth' });
  }, [page]);

  useEffect(() => () => clearTimeout(timer.current), []);
  const settle = () => {
    const { scrollLeft, clientWidth } = strip.current!;
    const reached = Math.round(scrollLeft / clientWidth);
    if (reached === shown.current) return;
    shown.current = reached;
    onChange(reached);
  };
  const follow = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(settle, AT_REST);
  };

  return (
    <div ref={strip} className={styles.strip} onScroll={follow}>
      {pages.map((view, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place
        <div key={place} className={styles.page} inert={place !== page}>
          {Math.abs(place - page) <= 1 && view()}
        </div>
      ))}
    </div>
  );
};
