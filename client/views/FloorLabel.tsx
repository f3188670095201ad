import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { floorGradient, textGradient } from './colours.ts';
import styles from './FloorLabel.module.css';
import { OutlinedText } from './OutlinedText.tsx';

/** How players read the number of a floor. */
export const floorName = (floor: FloorNumber): string => (floor < 9 ? `F${floor}` : 'GD');

interface Props {
  floor: FloorNumber;
  outline?: number | string;
  /** A CSS length. */
  fontSize?: string;
}

/** A floor in the colours of its tier. */
export const FloorLabel = ({ floor, outline = 2, fontSize = '2.85cqh' }: Props) => (
  <OutlinedText
    className={styles.label}
    style={{ fontSize }}
    outline={outline}
    gradient={textGradient(floorGradient(floor), [0.15, 0.55, 1])}
  >
    {floorName(floor)}
  </OutlinedText>
);

/** Divides a list by floors: on the right whose entries end above it, on the left whose begin below. */
export const FloorRangeTag = ({ below, above }: { below: FloorNumber; above: FloorNumber }) => (
  <div className={styles.range}>
    <span className={styles.below}>
      <FloorLabel floor={below} />
    </span>
    <span className={styles.above}>
      <FloorLabel floor={above} />
    </span>
  </div>
);
