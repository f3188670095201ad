import { useEffect, useState } from 'react';
import { MINUTE, type Milliseconds } from '../../rules/numbers.ts';
import { serverNow } from '../net/serverClock.ts';

const counted = (count: number, unit: string): string[] =>
  count === 0 ? [] : [`${count} ${unit}${count === 1 ? '' : 's'}`];
const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Whole units of what is left. */
const formats = {
  /** "5h7m", "42m". */
  short: (hours: number, minutes: number) => `${hours ? `${hours}h` : ''}${minutes}m`,
  /** "5 hours and 7 minutes", "1 minute". */
  long: (hours: number, minutes: number) =>
    [...counted(hours, 'hour'), ...counted(minutes, 'minute')].join(' and ') || '0 minutes',
  /** "00:59", "61:05". */
  clock: (hours: number, minutes: number, seconds: number) =>
    `${twoDigits(60 * hours + minutes)}:${twoDigits(seconds)}`,
};

/** How players read the time until something happens. What is over reads as nothing left. */
export const timeLeft = (left: number, format: keyof typeof formats): string => {
  const time = Math.max(0, left);
  const minutes = Math.floor(time / MINUTE);
  return formats[format](Math.floor(minutes / 60), minutes % 60, Math.floor((time % MINUTE) / 1_000));
};

/** The server's time, for views that tell how much of it is left. They redraw this often. */
export const useNow = (interval: number): Milliseconds => {
  const [now, setNow] = useState(serverNow);
  useEffect(() => {
    const look = () => setNow(serverNow());
    // An area that shows again still has the time at which it was left.
    look();
    const timer = setInterval(look, interval);
    return () => clearInterval(timer);
  }, [interval]);
  return now;
};
