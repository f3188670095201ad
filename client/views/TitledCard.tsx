import type { ReactNode } from 'react';
import styles from './TitledCard.module.css';

interface Props {
  /** Names the card for who can't see it, where the heading alone doesn't. */
  label?: string;
  heading: string;
  /** Of the heading, from top to bottom. */
  colours: readonly [string, string];
  /** How much higher it is than wide. */
  ratio?: number;
  children: ReactNode;
}

/**
 * A dark card that stands for one thing, such as a player. Its children lie across it, each where its `top` or `bottom`
 * puts it; `--wide` and `--high` are the card's measures.
 */
export const TitledCard = ({ label, heading, colours: [light, dark], ratio = 1.69, children }: Props) => (
  <section role="dialog" aria-label={label ?? heading} className={styles.card} style={{ '--ratio': ratio }}>
    <h2
      className={styles.heading}
      style={{ backgroundImage: `linear-gradient(${light} 30%, ${dark})`, '--letters': heading.length }}
    >
      {heading}
    </h2>
    {children}
  </section>
);
