import { type CSSProperties, useState } from 'react';
import styles from './RisingMotes.module.css';

const COUNT = 40;

const drawMote = (_: unknown, place: number): CSSProperties =>
  ({
    '--size': Math.max(0.5, Math.random()),
    '--time': `${12 + 3 * Math.random()}s`,
    '--delay': `${(0.25 + 0.25 * Math.random()) * place}s`,
    '--side': place % 2 === 0 ? 1 : -1,
  }) as CSSProperties;

/** Little lights that sway as they rise. They fill the height that they get. */
export const RisingMotes = () => {
  const [motes] = useState(() => Array.from({ length: COUNT }, drawMote));
  return (
    <div className={styles.motes} aria-hidden="true">
      {motes.map((style, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change
        <span key={place} style={style} />
      ))}
    </div>
  );
};
