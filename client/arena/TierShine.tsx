/*
 * Paints a repeating gradient in the colours of the player's arena tier, lets it show through
 * letters, and picks the matching emblem. Both the gradient and the emblem read the tier from the
 * stored ranking as observers, so they follow when it changes.
 */
import { observer } from 'mobx-react-lite';
import { useId } from 'react';
import { dataStore } from '../store/dataStore.ts';
import { AnimatedIcon } from '../views/AnimatedIcon.tsx';
import { arenaEmblems } from '../views/animatedIcons.ts';
import { tierColours } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './TierShine.module.css';

/** Fills its place with a gradient in the colours of the player's arena tier that wanders along. */
export const TierShine = observer(() => {
  // The light colour stands at both ends and the dark one in the middle, so that the repeats join
  // without a visible edge.
  const [light, dark] = tierColours[dataStore.read('pvpRanking').tier];
  // The fill finds its gradient by id in the whole document, so several of these on one page each
  // need an id of their own.
  const gradient = useId();
  return (
    <span className={styles.shine}>
      <span>
        <svg viewBox="0 0 3 1" preserveAspectRatio="none" aria-hidden>
          <linearGradient id={gradient} gradientUnits="userSpaceOnUse" y1="1" x2="1" y2="0" spreadMethod="repeat">
            <stop stopColor={light} />
            <stop offset="0.5" stopColor={dark} />
            <stop offset="1" stopColor={light} />
          </linearGradient>
          <rect width="3" height="1" fill={`url(#${gradient})`} />
        </svg>
      </span>
    </span>
  );
});

/** Letters through which it shines. */
export const ShiningText = ({ children, className = '' }: { children: string; className?: string }) => (
  <OutlinedText outline={2} className={`${styles.text} ${className}`}>
    {children}
    <span className={styles.light} data-text={children} aria-hidden>
      <TierShine />
    </span>
  </OutlinedText>
);

/** The emblem of the player's tier. */
export const TierEmblem = observer(() => (
  <AnimatedIcon icon={arenaEmblems[dataStore.read('pvpRanking').tier]!} width="4cqh" height="4cqh" />
));
