import type { ReactNode } from 'react';
import { textGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './ItemFrame.module.css';

const gold = textGradient(['#f5c400', '#635000'], [0.45, 1]);

interface Props {
  title: string;
  picture: ReactNode;
  /** Stands beside the picture: what it costs, or that it is owned. */
  side?: ReactNode;
  children: ReactNode;
}

/** The card of an item: its name, its picture with the price, and what there is to say about it. */
export const ItemFrame = ({ title, picture, side, children }: Props) => (
  <section aria-label={title} className={styles.card}>
    <h2 className={styles.title}>
      <OutlinedText gradient={gold}>{title}</OutlinedText>
    </h2>
    <div className={styles.top}>
      {picture}
      {side && <div className={styles.side}>{side}</div>}
    </div>
    <div className={styles.text}>{children}</div>
  </section>
);

interface ButtonProps {
  label: string;
  /** Else it is grey; a tap then tells why. */
  bright: boolean;
  wide?: boolean;
  onClick: () => void;
}

/** Lies over the lower edge of the card. */
export const ActionButton = ({ label, bright, wide = false, onClick }: ButtonProps) => (
  <button type="button" className={styles.action} aria-disabled={!bright} data-wide={wide} onClick={onClick}>
    {label}
  </button>
);
