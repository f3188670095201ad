import { type ReactNode, useLayoutEffect, useRef } from 'react';
import styles from './FittingLine.module.css';

const shrink = (line: HTMLElement): void => {
  line.style.fontSize = '';
  const { clientWidth, scrollWidth } = line;
  if (scrollWidth > clientWidth) line.style.fontSize = `${clientWidth / scrollWidth}em`;
};

/** One line of text that shrinks until it fits its place. */
export const FittingLine = ({ children }: { children: ReactNode }) => {
  const line = useRef<HTMLSpanElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has another width
  useLayoutEffect(() => {
    // Letters that still load have other widths.
    document.fonts.ready.then(() => line.current && shrink(line.current));
  }, [children]);

  return (
    <span ref={line} className={styles.line}>
      {children}
    </span>
  );
};
