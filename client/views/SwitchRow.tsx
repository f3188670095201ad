import styles from './SwitchRow.module.css';

interface Props {
  label: string;
  /** Smaller, and as many lines as it needs. */
  longLabel?: boolean;
  on: boolean;
  onChange: (on: boolean) => void;
}

/** Something that is on or off, with its name before it. */
export const SwitchRow = ({ label, longLabel = false, on, onChange }: Props) => (
  <button type="button" role="switch" aria-checked={on} className={styles.row} onClick={() => onChange(!on)}>
    <span className={longLabel ? styles.longLabel : styles.label}>{label}</span>
    <span className={styles.track}>
      <span className={styles.thumb} />
    </span>
  </button>
);
