import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { Blight } from '../../../rules/enumerations.ts';
import { motion } from '../../views/motion.ts';
import styles from './BlightGlow.module.css';
import { blightColours } from './blightColours.ts';
import { RisingMotes } from './RisingMotes.tsx';

interface Props {
  /**
   * Of the leading fighter of each side, the own one first, or of all six: each team from its third fighter to its
   * first. None for the fallen.
   */
  blights: readonly [Blight, Blight] | readonly [Blight, Blight, Blight, Blight, Blight, Blight];
}

const gradientOf = (blights: Props['blights']): string => {
  const colours = blights.map((blight) => blightColours[blight]);
  if (colours.length === 2) return `linear-gradient(to right, ${colours[0]} 30%, ${colours[1]} 70%)`;
  // From the right edge, clockwise.
  const places: [fighter: number, percent: number][] = [
    [4, 7],
    [5, 14],
    [2, 34],
    [1, 43],
    [1, 57],
    [0, 64],
    [3, 86],
    [4, 93],
  ];
  return `conic-gradient(from 90deg, ${places.map(([fighter, percent]) => `${colours[fighter]} ${percent}%`).join()})`;
};

/** Lights that rise from the lower edge in the colours of the fighters' blights. New colours shine through the old ones. */
export const BlightGlow = observer(({ blights }: Props) => {
  const gradient = gradientOf(blights);
  const [{ now, before }, setChange] = useState({ now: gradient, before: gradient });
  if (now !== gradient) setChange({ now: gradient, before: now });
  if (motion() !== 'full') return null;
  return (
    <div className={blights.length === 2 ? styles.pair : styles.party}>
      <RisingMotes />
      <div className={styles.colours}>
        <div style={{ background: before }} />
        <div key={now} className={styles.news} style={{ background: now }} />
      </div>
    </div>
  );
});
