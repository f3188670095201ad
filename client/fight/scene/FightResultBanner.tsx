import type { ReactNode } from 'react';
import styles from './FightResultBanner.module.css';

const words = { won: 'VICTORY', lost: 'DEFEAT', next: 'NEXT' } as const;

interface Props {
  result: keyof typeof words;
  /** Where the fight was, such as "F3" or "Dragons Arena". */
  place: string;
  /** From 1; the arena has none. */
  room?: number;
  /** A CSS length. */
  height: string;
  /** The light goes on swelling and shrinking. */
  breathing?: boolean;
  /** Stands below the word: an emblem, a fighter, a countdown. */
  children: ReactNode;
}

/** How a fight ended, in large letters on an arc, in a light that grows. */
export const FightResultBanner = ({ result, place, room, height, breathing, children }: Props) => {
  const letters = [...words[result]];
  return (
    <div className={styles.banner} style={{ '--height': height }}>
      <div className={styles.lit} data-lost={result === 'lost'} data-breathing={breathing}>
        <h1 className={styles.word} aria-label={words[result]}>
          {letters.map((letter, number) => (
            <span
              // biome-ignore lint/suspicious/noArrayIndexKey: the letters of a word keep their places
              key={number}
              style={{ '--from-middle': number - (letters.length - 1) / 2 }}
            >
              {letter}
            </span>
          ))}
        </h1>
        <div className={styles.ornament} />
        <div className={styles.ornament} />
        <p className={styles.place}>
          <b>{place}</b>
          {room !== undefined && <span>Room {room}</span>}
        </p>
      </div>
      <div className={styles.emblem}>{children}</div>
    </div>
  );
};
