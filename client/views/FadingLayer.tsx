import { Activity, type ReactNode, useEffect, useState } from 'react';
import styles from './FadingLayer.module.css';

interface Props<T> {
  /** What the layer shows; undefined to hide it. */
  value: T | undefined;
  children: (value: T) => ReactNode;
  duration?: number;
  /** What it showed is left as it was, unseen, instead of being made anew. Its effects begin again. */
  stays?: boolean;
  className?: string;
}

/** Fades in and out, each way in the same time. On its way out it shows what it showed, and taps go through it. */
export const FadingLayer = <T,>({ value, children, duration = 200, stays = false, className = '' }: Props<T>) => {
  const [kept, setKept] = useState(value);
  if (value !== undefined && value !== kept) setKept(() => value);
  const leaving = value === undefined;
  const [gone, setGone] = useState(leaving);
  if (gone && !leaving) setGone(false);
  // What is there from the start has nothing to fade in over.
  const [isFirst, setIsFirst] = useState(!leaving);
  if (isFirst && leaving) setIsFirst(false);

  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(setGone, duration, true);
    return () => clearTimeout(timer);
  }, [leaving, duration]);

  if (kept !== undefined && gone && leaving && !stays) setKept(undefined);
  if (kept === undefined) return null;
  return (
    <div
      className={`${styles.layer} ${className}`}
      inert={leaving}
      data-halts={stays}
      data-gone={gone && leaving}
      style={{ transitionDuration: isFirst ? '0ms' : `${duration}ms` }}
    >
      <Activity mode={gone && leaving ? 'hidden' : 'visible'}>{children(value ?? kept)}</Activity>
    </div>
  );
};

interface EitherProps {
  isFirst: boolean;
  first: ReactNode;
  second: ReactNode;
  className?: string;
}

/** Two views in one place. The one that shows fades into the other. */
export const EitherLayer = ({ isFirst, first, second, className }: EitherProps) => (
  <>
    <FadingLayer value={isFirst || undefined} className={className}>
      {() => first}
    </FadingLayer>
    <FadingLayer value={!isFirst || undefined} className={className}>
      {() => second}
    </FadingLayer>
  </>
);
