import { useEffect } from 'react';
import { beginCheering } from './cheers.ts';
import styles from './MasteryChamber.module.css';
import { MasteryCircle } from './MasteryCircle.tsx';
import { PathPanel } from './PathPanel.tsx';

/** Where players grow. */
export const MasteryChamber = () => {
  useEffect(beginCheering, []);
  return (
    <div className={styles.chamber}>
      <MasteryCircle />
      <PathPanel />
    </div>
  );
};
