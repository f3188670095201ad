/*
 * Draws two counts as rings around an icon and repeats them as text beside it. Each count becomes
 * a share from 0 to 1 that sets the length of its ring, over a full grey ring on the outer track.
 */
import styles from './CollectionCounts.module.css';
import { GameIcon } from './GameIcon.tsx';

const SILVER = '#d5e8e7';
const GOLD = '#f5c400';

/**
 * `pathLength` makes the whole circle 1 long, so a share is directly the length of the dash: 0.25
 * draws a quarter. The turn by -90 degrees starts it at the top instead of on the right.
 */
const Ring = ({ radius, share, colour }: { radius: number; share: number; colour: string }) => (
  <circle
    r={radius}
    cx="50"
    cy="50"
    pathLength="1"
    strokeDasharray={`${share} 1`}
    stroke={colour}
    transform="rotate(-90 50 50)"
  />
);

interface Count {
  name: string;
  count: number;
  total: number;
}

/**
 * An empty total gives 0, since 0 / 0 would put NaN into the dash.
 */
const shareOf = ({ count, total }: Count): number => (total > 0 ? count / total : 0);

/** How far a collection has come: what the player has at all, and the best part of it. */
export const CollectionCounts = ({ icon, silver, gold }: { icon: string; silver: Count; gold: Count }) => (
  <div className={styles.counts}>
    <div className={styles.rings}>
      <svg viewBox="0 0 100 100" fill="none" strokeWidth="7" aria-hidden="true">
        <Ring radius={46} share={1} colour="rgb(var(--grey-rgb) / 50%)" />
        <Ring radius={46} share={shareOf(silver)} colour={SILVER} />
        <Ring radius={37} share={shareOf(gold)} colour={GOLD} />
      </svg>
      <GameIcon source={icon} width="4cqh" height="4cqh" />
    </div>
    <dl className={styles.lines}>
      {[
        { ...silver, colour: SILVER },
        { ...gold, colour: GOLD },
      ].map(({ name, count, total, colour }) => (
        <div key={name}>
          <dt style={{ color: colour }}>{name}: </dt>
          <dd>
            {count}/{total}
          </dd>
        </div>
      ))}
    </dl>
  </div>
);
