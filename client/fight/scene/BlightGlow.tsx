import { observer } from 'mobx-react-lite';
import type { CSSProperties } from 'react';
import type { Blight } from '../../../rules/enumerations.ts';
import { motion } from '../../views/motion.ts';
import styles from './BlightGlow.module.css';
import { blightColours } from './blightColours.ts';
import { RisingMotes } from './RisingMotes.tsx';

interface Props {
  /** Of the leading fighter of each side, or of all six: the own side first, none for the fallen. */
  blights: readonly [left: Blight, right: Blight] | readonly [Blight, Blight, Blight, Blight, Blight, Blight];
}

/** Lights that rise from the lower edge in the colours of the fighters' blights. */
export const BlightGlow = observer(({ blights }: Props) => {
  if (motion() !== 'full') return null;
  const colours = Object.fromEntries(blights.map((blight, place) => [`--colour-${place}`, blightColours[blight]]));
  return (
    <div className={blights.length === 2 ? styles.pair : styles.party} style={colours as CSSProperties}>
      <RisingMotes />
    </div>
  );
});
