/*
 * Draws one or two rings from the same points, each with its own way of sharing them out. A ring
 * stacks one arc per part on a pale full circle, then sets a bubble with the number of each part
 * around it. The order of the parts matters, since later arcs cover earlier ones.
 */
import { GameIcon } from './GameIcon.tsx';
import { OutlinedText } from './OutlinedText.tsx';
import styles from './StatRingChart.module.css';
import { affinityRing, pathRing, type RingPart } from './statRings.ts';

const CENTRE = 50;
/**
 * In units of the view box: with half of the stroke of 14 the ring reaches 42 + 7 = 49, just
 * inside the edge at 50.
 */
const RADIUS = 42;

const Ring = ({ parts, icon, turned }: { parts: readonly RingPart[]; icon: string; turned?: boolean }) => {
  const total = parts.reduce((sum, { value }) => sum + value, 0);
  let rest = total;
  return (
    <div className={styles.ring}>
      <div className={styles.dial}>
        <svg viewBox="0 0 100 100" fill="none" strokeWidth="14" aria-hidden="true">
          <circle cx={CENTRE} cy={CENTRE} r={RADIUS} stroke="rgb(213 232 231 / 50%)" />
          {parts.map(({ name, value, colour }) => {
            // An arc spans its own part and all that follow, and the next arcs paint over the
            // rest. Values 50, 30 and 20 give 1, 0.5 and 0.2, so 0.5, 0.3 and 0.2 of the ring stay
            // visible. With no points, this avoids dividing by zero.
            const share = total > 0 ? rest / total : 0;
            // Only after the share is taken, or each arc would lack its own part.
            rest -= value;
            return (
              <circle
                key={name}
                cx={CENTRE}
                cy={CENTRE}
                r={RADIUS}
                pathLength="1"
                stroke={colour}
                strokeDasharray={`${share} 1`}
                transform="rotate(-90 50 50)"
              />
            );
          })}
        </svg>
        <span className={styles.icon} data-turned={turned}>
          <GameIcon source={icon} width="100%" height="100%" />
        </span>
      </div>
      {parts.map(({ name, value, colour, place }) => (
        <span
          key={name}
          role="img"
          aria-label={`${name}: ${value}`}
          className={styles.bubble}
          data-place={place}
          data-empty={value < 1}
          style={{ background: colour }}
        >
          {value > 0 && <OutlinedText style={{ fontSize: value === 100 ? '0.5em' : '0.8em' }}>{value}</OutlinedText>}
        </span>
      ))}
    </div>
  );
};

interface Props {
  /** By `MasteryEntry`. */
  points: readonly number[];
  /** Both unless one is named. */
  ring?: 'paths' | 'affinities';
  /** A CSS length: how wide a ring is with its numbers. */
  size?: string;
}

/** Where mastery points went: how they are shared among the trees, and among the affinities. */
export const StatRingChart = ({ points, ring, size = 'min(30cqw, 12.5cqh)' }: Props) => (
  <div className={styles.chart} style={{ '--size': size }}>
    {ring !== 'affinities' && <Ring parts={pathRing(points)} icon="icons/12.png" />}
    {ring !== 'paths' && <Ring parts={affinityRing(points)} icon="icons/11.png" turned />}
  </div>
);
