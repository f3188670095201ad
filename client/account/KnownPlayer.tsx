/*
 * Shows a returning player's name as a button that enters again, and adds Connect and Logout once
 * the last connection is old enough. The stored time of that connection drives a timer, whose end
 * renders the panel anew.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { dataStore } from '../store/dataStore.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import styles from './KnownPlayer.module.css';
import { leaveAccount } from './leaving.ts';
import { enterAgain } from './signingIn.ts';

/** A connection that was just lost comes back by itself, so for so long there is nothing to decide. */
const SETTLED_AFTER = 5_050;

const useSettled = (lastConnection: number): boolean => {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    // A connection 2,000 ms ago leaves 3,050 ms to wait; one 6,000 ms ago leaves less than nothing
    // and counts as settled at once.
    const left = lastConnection + SETTLED_AFTER - Date.now();
    // Also takes the buttons away again when a newer connection restarts the wait.
    setSettled(left <= 0);
    const timer = setTimeout(setSettled, Math.max(0, left), true);
    // Without this, the timer of an older connection could settle the newer one too early.
    return () => clearTimeout(timer);
  }, [lastConnection]);
  return settled;
};

/** For somebody whose character this device knows. */
export const KnownPlayer = observer(({ name }: { name: string }) => {
  const settled = useSettled(dataStore.read('lastConn'));
  return (
    <div className={styles.panel}>
      <button type="button" className={styles.player} onClick={enterAgain}>
        Logged in as
        <strong>{name}</strong>
      </button>
      {settled && (
        <>
          <LabelButton label="Connect" colour="#2db7f7" onClick={enterAgain} />
          <LabelButton
            label="Logout"
            colour="var(--grey)"
            width="25cqw"
            onClick={() => leaveAccount({ fromVillage: false })}
          />
        </>
      )}
    </div>
  );
});
