import type { Colour } from '../../rules/numbers.ts';
import { masteryPathInfos, type PathIndex } from '../../rules/stats/masteryPaths.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './PathSkinCard.module.css';

interface Props {
  path: PathIndex;
  /** A CSS length. */
  size: string;
  colour: Colour;
}

/** The looks that stand for a path. A final path has two, which take turns. */
export const PathSkinCard = ({ path, size, colour }: Props) => {
  const skins = [...new Set(masteryPathInfos[path]!.skins)];
  return (
    <span className={styles.card} style={{ width: size, height: size }}>
      {skins.map((skin) => (
        <span key={skin} className={styles.skin}>
          <GameIcon source={`skins/${skin}.png`} width="100%" height="100%" recolour={colour} mirrored />
        </span>
      ))}
    </span>
  );
};
