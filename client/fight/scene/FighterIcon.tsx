import type { OwnFirstSlot } from '../../../rules/numbers.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import styles from './FighterIcon.module.css';

interface Props {
  slot: OwnFirstSlot;
  /** Its diameter, a CSS length. */
  size: string;
  shadowless?: boolean;
  lineHeight?: number;
  outline?: number;
}

/** The badge of a fighter's place: its side's colour and its number within the side. */
export const FighterIcon = ({ slot, size, shadowless, lineHeight = 1, outline = 1 }: Props) => {
  const enemy = slot > 2;
  return (
    <span
      role="img"
      aria-label={`${enemy ? 'enemy' : 'ally'} ${(slot % 3) + 1}`}
      className={styles.badge}
      data-enemy={enemy}
      data-shadowless={shadowless}
      style={{ '--diameter': size, lineHeight }}
    >
      <OutlinedText outline={outline}>{(slot % 3) + 1}</OutlinedText>
    </span>
  );
};
