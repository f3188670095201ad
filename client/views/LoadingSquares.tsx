import styles from './LoadingSquares.module.css';

const turns = ['rotateY(1rad) rotateX(2rad)', 'rotateY(1rad) rotateX(-2rad)', 'rotateX(1.8rad)'];

interface Props {
  /** CSS lengths. */
  size: string;
  ringWidth: string;
}

/** Three rings that spin around a core while something loads. */
export const LoadingSquares = ({ size, ringWidth }: Props) => (
  <div className={styles.squares} style={{ width: size, height: size }}>
    <div className={styles.core} />
    {turns.map((transform) => (
      <div key={transform} className={styles.ring} style={{ transform, borderWidth: ringWidth }} />
    ))}
  </div>
);
