/*
 * Makes a button of a final path's picture and name, which opens the path's details when tapped.
 */
import type { Colour } from '../../rules/numbers.ts';
import { masteryPathInfos, type PathIndex } from '../../rules/stats/masteryPaths.ts';
import styles from './FinalPathCard.module.css';
import { showFinalPathInfo } from './finalPathInfo.ts';
import { PathNameLabel } from './PathNameLabel.tsx';
import { PathSkinCard } from './PathSkinCard.tsx';

/**
 * `size` scales the name along with the picture, and `colour` is also handed to the details, so
 * that the look there matches the card.
 */
interface Props {
  path: PathIndex;
  /** A CSS length. */
  size: string;
  colour: Colour;
}

/** Tells more about a final path when it is tapped. */
export const FinalPathCard = ({ path, size, colour }: Props) => (
  <button
    type="button"
    aria-label={masteryPathInfos[path]!.name}
    className={styles.card}
    onClick={() => showFinalPathInfo(path, colour)}
  >
    <PathSkinCard path={path} size={size} colour={colour} />
    <span className={styles.name}>
      <PathNameLabel path={path} size={size} />
    </span>
  </button>
);
