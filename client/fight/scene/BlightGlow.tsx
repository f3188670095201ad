import { observer } from 'mobx-react-lite';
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

/** Lights that rise from the lower edge in the colours of the fighters' blights. */
export const BlightGlow = observer(
  ({ blights }: Props) =>
    motion() === 'full' && (
      <div className={blights.length === 2 ? styles.pair : styles.party}>
        <RisingMotes colours={blights.map((blight) => blightColours[blight])} />
      </div>
    ),
);
