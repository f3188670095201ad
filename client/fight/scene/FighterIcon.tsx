import { useContext } from 'react';
import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import type { OwnFirstSlot } from '../../../rules/numbers.ts';
import { OutlinedText } from '../../views/OutlinedText.tsx';
import styles from './FighterIcon.module.css';
import { OwnSlot } from './ownSlot.ts';

interface Props {
  slot: OwnFirstSlot;
  /** Its diameter, a CSS length. */
  size: string;
  shadowless?: boolean;
  lineHeight?: number;
  outline?: number;
}

/** The badge of a fighter's place: its side's colour, or the player's own, and its number within the side. */
export const FighterIcon = ({ slot, size, shadowless, lineHeight = 1, outline = 1 }: Props) => {
  const own = slot === useContext(OwnSlot);
  const side = slot >= TEAM_SIZE ? 'enemy' : 'ally';
  return (
    <span
      role="img"
      aria-label={`${side} ${(slot % TEAM_SIZE) + 1}${own ? ', you' : ''}`}
      className={styles.badge}
      data-whose={own ? 'own' : side}
      data-shadowless={shadowless}
      style={{ '--diameter': size, lineHeight }}
    >
      <OutlinedText outline={outline}>{(slot % TEAM_SIZE) + 1}</OutlinedText>
    </span>
  );
};
