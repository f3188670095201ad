import { GameIcon } from '../views/GameIcon.tsx';
import styles from './FinalPathBadge.module.css';

/** By `FinalPath`. The last three share a mastery tree with nobody. */
const colours = [
  'var(--white)',
  '#fff345',
  '#fff345',
  '#ff4d4d',
  '#ff4d4d',
  '#4faaff',
  '#4faaff',
  '#fab71b',
  '#32fa39',
  '#a025f7',
];

/** The emblem of a `FinalPath`, or a pale one before a player has any. `size` is a CSS length. */
export const FinalPathBadge = ({ finalPath, size }: { finalPath: number; size: string }) => (
  <span className={styles.badge} style={{ '--size': size, '--colour': colours[finalPath] }}>
    <GameIcon
      source={`passives/f${finalPath}r.png`}
      width="90%"
      height="90%"
      tint={colours[finalPath]}
      tintMode="multiply"
    />
  </span>
);
