/*
 * Marks a piece with MAX at its last level, or else with two arrows whose colour and label tell
 * whether it can be forged or what is missing. It takes both values as properties and reads no
 * store itself.
 */
import { ForgeStatus } from '../../protocol/messages/armory.ts';
import { LAST_PIECE_LEVEL } from '../../rules/armory/forging.ts';
import { UpGlyph } from '../views/glyphs.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import type { PieceState } from './pieces.ts';
import styles from './UpgradeBadge.module.css';

/**
 * Partial, because a status without a look here is meant to draw nothing.
 */
const looks: Partial<Record<ForgeStatus, { colour: string; label: string }>> = {
  [ForgeStatus.done]: { colour: 'var(--green)', label: 'Can be forged' },
  [ForgeStatus.coinsMissing]: { colour: '#e8a710', label: 'Coins are missing' },
  [ForgeStatus.resourcesMissing]: { colour: 'var(--red)', label: 'Resources are missing' },
};

/** Whether the smith can do something for a piece. */
export const UpgradeBadge = ({ shownLevel, forging }: Pick<PieceState, 'shownLevel' | 'forging'>) => {
  // This comes first, so a finished piece shows MAX whatever its forging status is.
  if (shownLevel === LAST_PIECE_LEVEL) {
    return (
      <span className={styles.last}>
        <OutlinedText outline={0} gradient="linear-gradient(var(--teal), #1bc49e 75%, #0c9677)">
          MAX
        </OutlinedText>
      </span>
    );
  }
  const look = looks[forging];
  return (
    look && (
      <span role="img" aria-label={look.label} className={styles.arrows} style={{ color: look.colour }}>
        <UpGlyph />
        <UpGlyph />
      </span>
    )
  );
};
