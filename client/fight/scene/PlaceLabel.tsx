import { OutlinedText } from '../../views/OutlinedText.tsx';
import styles from './PlaceLabel.module.css';

const endings = ['st', 'nd', 'rd'];

interface Props {
  /** From 0. */
  place: number;
  /** How many places there are, three at most. */
  of: number;
  /** A CSS length. */
  size: string;
}

/** "1st", "2nd" or "3rd". */
export const PlaceLabel = ({ place, of, size }: Props) => {
  const shown = Math.min(place, of - 1);
  if (!endings[shown]) return null;
  return (
    <span className={styles.label} style={{ fontSize: size }}>
      <OutlinedText outline={1.5}>{shown + 1}</OutlinedText>
      <OutlinedText className={styles.ending} outline={1.5}>
        {endings[shown]}
      </OutlinedText>
    </span>
  );
};
