import { masteryPathInfos, type PathIndex } from '../../rules/stats/masteryPaths.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './PathNameLabel.module.css';
import { treeGradient } from './treeColours.ts';

/** A path's name in the colours of its tree. The size is that of the card it stands on, as a CSS length. */
export const PathNameLabel = ({ path, size }: { path: PathIndex; size: string }) => {
  const { name, treeIndex } = masteryPathInfos[path]!;
  return (
    <OutlinedText
      className={styles.name}
      outline={2}
      gradient={treeGradient(treeIndex)}
      style={{ fontSize: `calc(0.235 * ${size})` }}
    >
      {name}
    </OutlinedText>
  );
};
