import { masteryPathInfos, type PathIndex } from '../../rules/stats/masteryPaths.ts';
import { treeGradient } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './PathNameLabel.module.css';

/** So wide is a card, counted in letters of the usual size. */
const LETTERS_ON_CARD = 8.3;

/** A path's name in the colours of its tree. The size is that of the card it stands on, as a CSS length. */
export const PathNameLabel = ({ path, size }: { path: PathIndex; size: string }) => {
  const { name, treeIndex } = masteryPathInfos[path]!;
  return (
    <OutlinedText
      className={styles.name}
      outline={2}
      gradient={treeGradient(treeIndex)}
      style={{ fontSize: `calc(${0.235 * Math.min(1, LETTERS_ON_CARD / name.length)} * ${size})` }}
    >
      {name}
    </OutlinedText>
  );
};
