import type { ReactNode } from 'react';
import styles from './TitleBar.module.css';

interface Props {
  /** CSS lengths; the second is the size of the heading's letters. */
  height: string;
  titleSize: string;
  /** The name by which villagers point at it. */
  spot?: string;
  children: ReactNode;
}

/** The head of a screen, such as tabs and a heading, below which the entries of a list pass. */
export const TitleBar = ({ height, titleSize, spot, children }: Props) => (
  <header className={styles.bar} style={{ height, '--title': titleSize }} data-spot={spot}>
    {children}
  </header>
);
