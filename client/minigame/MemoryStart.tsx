/*
 * Opens the memory game with a free attempt or, when none is left, with resources, and tells how
 * long the next free one takes. Both buttons lead to the floors; payment comes later.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { DAY, HOUR, MINUTE, SECOND } from '../../rules/numbers.ts';
import { serverNow } from '../net/serverClock.ts';
import { dataStore } from '../store/dataStore.ts';
import { storeRefresh } from '../store/synchronisation.ts';
import { useNow } from '../views/timeLeft.ts';
import { ChoiceButton } from './ChoiceButton.tsx';
import styles from './MemoryStart.module.css';
import { memoryGame } from './memoryGame.ts';

/** Nothing when it is over, or when nobody knows. */
const waitingTime = (left: number): string | undefined => {
  // Hours are rounded up and minutes down: 90 minutes read "2 hours", 59 and a half read "59
  // minutes". More than a day would mean that the day starts in the future.
  if (left < SECOND || left > DAY) return undefined;
  return left >= HOUR ? `${Math.floor(left / HOUR) + 1} hours` : `${Math.floor(left / MINUTE)} minutes`;
};

/** A new day brings another free attempt. */
const useNewAttempt = (dayStart: number): void =>
  useEffect(() => {
    // The refresh comes two seconds after the day ends by the server's clock. A new dayStart or
    // leaving the screen clears the timer.
    const left = dayStart + DAY - serverNow();
    if (left <= 0) return;
    const timer = setTimeout(() => storeRefresh('minigameFree', { show: false }), left + 2 * SECOND);
    return () => clearTimeout(timer);
  }, [dayStart]);

export const MemoryStart = observer(() => {
  const { dayStart } = dataStore.read('dungTimers');
  const isFree = dataStore.read('minigameFree').attempts > 0;
  const wait = waitingTime(dayStart + DAY - useNow(MINUTE / 2));
  useNewAttempt(dayStart);
  return (
    <div className={styles.start}>
      {isFree ? (
        <ChoiceButton
          label="Play"
          width="50cqw"
          height="10cqh"
          fontSize="6cqh"
          onClick={() => memoryGame.show('floors')}
        />
      ) : (
        <ChoiceButton
          label="Play with resources"
          width="60cqw"
          height="8cqh"
          fontSize="3cqh"
          onClick={() => memoryGame.show('floors')}
        />
      )}
      {!isFree && wait && <p>Next free attempt in {wait}</p>}
    </div>
  );
});
