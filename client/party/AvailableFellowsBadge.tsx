import { observer } from 'mobx-react-lite';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './AvailableFellowsBadge.module.css';
import { availableFellows } from './fellows.ts';

/** There is room for one digit. */
const MOST = 9;

/** How many fellows would come along right now, on the way to the multiplayer portal. */
export const AvailableFellowsBadge = observer(() => {
  const count = availableFellows();
  return count === 0 ? null : (
    <span className={styles.badge} role="img" aria-label={`${count} fellows available`}>
      <OutlinedText>{Math.min(MOST, count)}</OutlinedText>
    </span>
  );
});
