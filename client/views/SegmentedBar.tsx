import styles from './SegmentedBar.module.css';

interface Props {
  /** What it measures, such as "Damage". */
  label: string;
  value: number;
  count: number;
  /** CSS lengths. */
  width: string;
  height: string;
  /** CSS colours from left to right. */
  colours?: readonly string[];
  /** Lies over the first value, such as how much of it the player has reached. */
  second?: { value: number; colours?: readonly string[] };
  divider?: string;
  dividerWidth?: string;
}

const usual = ['var(--violet)', 'var(--teal)'];
const across = (colours: readonly string[]): string => `linear-gradient(to right, ${colours.join(', ')})`;

/** A small count, as a slanted bar of equal parts. */
export const SegmentedBar = ({
  label,
  value,
  count,
  width,
  height,
  colours = usual,
  second,
  divider = '#252525',
  dividerWidth = '4px',
}: Props) => {
  const filled = Math.min(value, count);
  return (
    <div
      role="img"
      aria-label={`${label}: ${second ? `${second.value} of ${filled}` : `${filled} of ${count}`}`}
      className={styles.bar}
      style={{ width, height, background: across(colours) }}
    >
      <div className={styles.empty} style={{ width: `${100 * (1 - filled / count)}%` }} />
      {second && (
        <div
          className={styles.second}
          style={{ width: `${(100 * second.value) / count}%`, background: across(second.colours ?? usual) }}
        />
      )}
      <div className={styles.dividers}>
        {Array.from({ length: count - 1 }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: dividers are all alike
          <i key={place} style={{ width: dividerWidth, background: divider }} />
        ))}
      </div>
    </div>
  );
};
