import type { ReactNode } from 'react';
import styles from './EmptyNote.module.css';

/** Stands in the middle of a place that has nothing to show yet, and tells why. */
export const EmptyNote = ({ children }: { children: ReactNode }) => <p className={styles.note}>{children}</p>;
