import type { ReactNode } from 'react';
import styles from './TintedBlurPanel.module.css';

/** A light veil in one colour over what it holds. */
export const TintedBlurPanel = ({ tint, children }: { tint: string; children: ReactNode }) => (
  <div className={styles.panel}>
    {children}
    <div className={styles.veil} style={{ background: `color-mix(in srgb, ${tint} 50%, transparent)` }} />
  </div>
);
