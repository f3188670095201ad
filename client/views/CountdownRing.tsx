import { useEffect, useEffectEvent, useState } from 'react';
import { SECOND } from '../../rules/numbers.ts';
import { playSecondsLeft } from '../app/soundEffects.ts';
import styles from './CountdownRing.module.css';

/** The last seconds are red. */
const RED_BELOW = 10;

interface RingProps {
  /** Seconds; nothing shows without them. */
  remaining: number | undefined;
  total: number;
  scale: number;
}

/** Seconds in a disk, with a ring that gets shorter. At 0 the disk shrinks away. */
export const CountdownRing = ({ remaining, total, scale }: RingProps) =>
  remaining !== undefined && (
    <div role="timer" className={styles.countdown} style={{ '--scale': scale }}>
      <div className={styles.disk} data-over={remaining < 1}>
        <svg
          // Each second starts from its own length, also after one that was missed.
          key={remaining}
          viewBox="0 0 100 100"
          className={styles.arc}
          data-last={remaining < RED_BELOW}
          style={{ '--from': remaining / total, '--to': Math.max(0, remaining - 1) / total }}
          aria-hidden="true"
        >
          <circle cx="50" cy="50" r="50" pathLength="1" />
        </svg>
      </div>
      <span className={styles.number}>{remaining}</span>
    </div>
  );

interface TimerProps {
  seconds: number;
  /** Runs once, when the time is over. */
  onDone?: () => void;
  scale: number;
}

/** Counts the seconds down from the moment it is first shown. */
export const CountdownTimer = ({ seconds, onDone, scale }: TimerProps) => {
  const [remaining, setRemaining] = useState<number | undefined>(seconds);
  const [deadline] = useState(() => Date.now() + seconds * SECOND);

  const tick = useEffectEvent((stop: () => void) => {
    const left = Math.round((deadline - Date.now()) / SECOND);
    playSecondsLeft(left);
    setRemaining(left < 0 ? undefined : left);
    if (left >= 0) return;
    stop();
    onDone?.();
  });
  useEffect(() => {
    const timer = setInterval(() => tick(stop), SECOND);
    const stop = () => clearInterval(timer);
    return stop;
  }, []);

  return <CountdownRing remaining={remaining} total={seconds} scale={scale} />;
};
