/*
 * Shows the time left until one DAY after the stored dayStart; below one MINUTE, negative values
 * included, a fixed sentence replaces the figure.
 */
import { observer } from 'mobx-react-lite';
import { DAY, MINUTE } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import styles from './LoginRewardCountdown.module.css';
import { timeLeft, useNow } from './timeLeft.ts';

export const LoginRewardCountdown = observer(() => {
  const left = dataStore.read('dungTimers').dayStart + DAY - useNow(MINUTE);
  return (
    <p className={styles.text}>
      {left < MINUTE ? 'Next Reward available soon!' : `Next Reward in ${timeLeft(left, 'short')}`}
    </p>
  );
});
