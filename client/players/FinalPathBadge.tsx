import { masteryPathInfos } from '../../rules/stats/masteryPaths.ts';
import { treeColours } from '../views/colours.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './FinalPathBadge.module.css';

/** By `FinalPath`: none has no colour, the others have the light one of their mastery tree. */
const colours = [undefined, ...masteryPathInfos.slice(3).map(({ treeIndex }) => treeColours[treeIndex][2])];

/** The emblem of a `FinalPath`, or a pale one before a player has any. `size` is a CSS length. */
export const FinalPathBadge = ({ finalPath, size }: { finalPath: number; size: string }) => (
  <span className={styles.badge} style={{ '--size': size, '--colour': colours[finalPath] ?? 'var(--white)' }}>
    <GameIcon
      source={`passives/f${finalPath}r.png`}
      width="90%"
      height="90%"
      tint={colours[finalPath]}
      tintMode="multiply"
    />
  </span>
);
