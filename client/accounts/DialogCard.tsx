import type { ReactNode } from 'react';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './DialogCard.module.css';

/** A card with a title, as the account's panels use it. Its text scrolls when there is more than fits. */
export const DialogCard = ({ title, children, foot }: { title: string; children: ReactNode; foot?: ReactNode }) => (
  <section className={styles.card} role="dialog" aria-label={title}>
    <OutlinedText className={styles.title} outline={3}>
      {title}
    </OutlinedText>
    <div className={styles.text}>{children}</div>
    {foot}
  </section>
);
