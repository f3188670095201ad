import styles from './LoadingSquares.module.css';

/** How each ring leans, and in which direction it comes closest to the light of the core. */
const rings = [
  { transform: 'rotateY(1rad) rotateX(2rad)', '--to-core': '235deg' },
  { transform: 'rotateY(1rad) rotateX(-2rad)', '--to-core': '125deg' },
  { transform: 'rotateX(1.8rad)', '--to-core': '180deg' },
];

interface Props {
  /** CSS lengths. */
  size: string;
  ringWidth: string;
  /** A CSS colour in place of the usual two. */
  colour?: string;
}

/** Three rings that spin around a core while something loads. */
export const LoadingSquares = ({ size, ringWidth, colour }: Props) => (
  <div className={styles.squares} style={{ width: size, height: size }}>
    <div className={styles.core} />
    {rings.map((ring) => (
      <div key={ring.transform} className={styles.ring} style={{ ...ring, background: colour, '--width': ringWidth }} />
    ))}
  </div>
);
