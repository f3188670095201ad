import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { dataStore } from '../store/dataStore.ts';
import { AnimatedIcon } from '../views/AnimatedIcon.tsx';
import { arenaEmblems } from '../views/animatedIcons.ts';
import { tierColours } from '../views/colours.ts';
import styles from './TierShine.module.css';

/** What it holds can take `var(--shine)`: a gradient in the colours of the player's arena tier that wanders along. */
export const TierShine = observer(({ className = '', children }: { className?: string; children: ReactNode }) => {
  const [light, dark] = tierColours[dataStore.read('pvpRanking').tier];
  return (
    <span className={`${styles.shine} ${className}`} style={{ '--light': light, '--dark': dark }}>
      {children}
    </span>
  );
});

/** The emblem of the player's tier. */
export const TierEmblem = observer(() => (
  <AnimatedIcon icon={arenaEmblems[dataStore.read('pvpRanking').tier]!} width="4cqh" height="4cqh" />
));
