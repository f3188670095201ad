import type { ReactNode } from 'react';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './VillageAtDusk.module.css';

/** The place that players are about to enter, behind what they have to read or choose first. */
export const VillageAtDusk = ({ darkness, children }: { darkness: number; children?: ReactNode }) => (
  <div className={styles.village}>
    <GameIcon source="background/map/base/1.png" width="100%" height="100%" fit="cover" />
    <div className={styles.shade} style={{ opacity: darkness }} />
    {children}
  </div>
);
