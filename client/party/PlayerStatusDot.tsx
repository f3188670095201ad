import type { PlayerStatus } from '../../rules/enumerations.ts';
import styles from './PlayerStatusDot.module.css';

/** By `PlayerStatus`. */
export const statusNames = ['Offline', 'Unavailable', 'Busy', 'Available', 'In Party'] as const;

/** A light that tells what a player is doing. `size` is a CSS length. */
export const PlayerStatusDot = ({ status, size }: { status: PlayerStatus; size: string }) => (
  <span className={styles.dot} data-status={status} style={{ width: size, height: size }} />
);
