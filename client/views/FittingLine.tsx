import { type ReactNode, useLayoutEffect, useRef } from 'react';
import styles from './FittingLine.module.css';
import { useFrameEffect } from './useFrameEffect.ts';

const waiting = new Set<HTMLElement>();

/** All at once: the browser would lay out the page anew for each line that is changed before the next is measured. */
const shrinkWaiting = (): void => {
  const lines = [...waiting];
  waiting.clear();
  for (const { style } of lines) style.fontSize = '';
  const shares = lines.map(({ clientWidth, scrollWidth }) => clientWidth / scrollWidth);
  for (const [place, share] of shares.entries()) if (share < 1) lines[place]!.style.fontSize = `${share}em`;
};

/** One line of text that shrinks until it fits its place. */
export const FittingLine = ({ children }: { children: ReactNode }) => {
  const line = useRef<HTMLSpanElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has another width
  useLayoutEffect(() => {
    const own = line.current!;
    waiting.add(own);
    return () => void waiting.delete(own);
  }, [children]);

  // Letters that still load have other widths.
  useFrameEffect(() => void document.fonts.ready.then(shrinkWaiting), [children]);

  return (
    <span ref={line} className={styles.line}>
      {children}
    </span>
  );
};
