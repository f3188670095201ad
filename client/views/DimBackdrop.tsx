import styles from './DimBackdrop.module.css';

/** Darkens everything behind it. */
export const DimBackdrop = ({ opacity }: { opacity: number }) => (
  <div className={styles.backdrop} style={{ opacity }} />
);
