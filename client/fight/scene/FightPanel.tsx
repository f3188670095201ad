import type { ReactNode } from 'react';
import styles from './FightPanel.module.css';

interface Props {
  skills: ReactNode;
  statuses: ReactNode;
  statusesOpen: boolean;
}

/** Below the fighters: the skills to choose from, or the status effects in front of them. */
export const FightPanel = ({ skills, statuses, statusesOpen }: Props) => (
  <div className={styles.panel} data-spot="skills">
    {skills}
    <div className={styles.statuses} inert={!statusesOpen}>
      {statuses}
    </div>
  </div>
);
