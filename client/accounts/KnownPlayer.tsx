import { observer } from 'mobx-react-lite';
import { dataStore } from '../store/dataStore.ts';
import { LabelButton } from '../views/LabelButton.tsx';
import { useNow } from '../views/timeLeft.ts';
import styles from './KnownPlayer.module.css';
import { leaveAccount } from './leaving.ts';
import { enterAgain } from './signingIn.ts';

/** A connection that was just lost comes back by itself, so for so long there is nothing to decide. */
const SETTLED_AFTER = 5_000;

/** For somebody whose character this device knows. */
export const KnownPlayer = observer(({ name }: { name: string }) => {
  // Before a login, only the device tells the time, and it may be far off.
  const settled = Math.abs(useNow(1_000) - dataStore.read('lastConn')) >= SETTLED_AFTER;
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
