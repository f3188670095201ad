import { type ReactNode, useEffect, useState } from 'react';
import styles from './appearing.module.css';

/** Lands like a stamp, half a second after it is first shown. */
export const ZoomInOnAppear = ({ children }: { children: ReactNode }) => (
  <div className={styles.landing}>{children}</div>
);

const POP = 250;

interface PopProps {
  /** Each time this changes, what is shown pops. */
  value: string | number;
  children: ReactNode;
}

/** Draws the eye to what has just changed. */
export const RecentChangePop = ({ value, children }: PopProps) => {
  const [known, setKnown] = useState(value);
  const changed = value !== known;
  useEffect(() => {
    if (!changed) return;
    const timer = setTimeout(setKnown, POP, value);
    return () => clearTimeout(timer);
  }, [changed, value]);

  return (
    <div className={styles.changing}>
      {children}
      {changed && (
        // Taps mean the button, wherever its style lets taps through or not. Its key may be a number too.
        <div key={`pop ${value}`} className={styles.pop} inert>
          {children}
        </div>
      )}
    </div>
  );
};
