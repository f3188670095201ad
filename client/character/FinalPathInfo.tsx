/*
 * Lays out the details of a final path, with its large picture as a component of its own so that a
 * caller can place the two apart. The texts come from the path's entry in `masteryPathInfos`,
 * whose `finalIndex` leads on to the passive in the catalogue.
 */
import { observer } from 'mobx-react-lite';
import type { Colour } from '../../rules/numbers.ts';
import { masteryPathInfos, type PathIndex } from '../../rules/stats/masteryPaths.ts';
import { catalogues } from '../catalogue/tables.ts';
import { treeColours } from '../views/colours.ts';
import { Description } from '../views/Description.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import styles from './FinalPathInfo.module.css';
import { PathDescriptionBlock } from './PathDescriptionBlock.tsx';
import { PathNameLabel } from './PathNameLabel.tsx';
import { PathSkinCard } from './PathSkinCard.tsx';

/**
 * Takes the colour from outside, since the path's entry doesn't hold the one the player chose.
 */
export const FinalPathLook = ({ path, colour }: { path: PathIndex; colour: Colour }) => (
  <div className={styles.look}>
    <PathSkinCard path={path} size="25cqh" colour={colour} />
  </div>
);

/** A final path in full: what it is, what it is like and what completing it brings. */
export const FinalPathInfo = observer(({ path }: { path: PathIndex }) => {
  // `finalIndex` selects both the passive and its picture, while `treeIndex` selects the tint laid
  // over that picture.
  const { kindText, treeName, treeIndex, finalIndex } = masteryPathInfos[path]!;
  // Undefined when the catalogue has no such passive; the name then stays out and the description
  // is empty, but the rest is still shown.
  const passive = catalogues.finalPassives[finalIndex];
  return (
    <div className={styles.info}>
      <PathNameLabel path={path} size="27.5cqh" />
      <div className={styles.heading}>
        {kindText}
        <small>{treeName}</small>
      </div>
      <PathDescriptionBlock path={path} />
      <div className={styles.passive}>
        <div className={styles.heading}>
          {passive?.name}
          <small>Final Passive</small>
        </div>
        <GameIcon
          source={`passives/f${finalIndex}.png`}
          width="6cqh"
          height="6cqh"
          tint={treeColours[treeIndex][1]}
          tintMode="multiply"
          mirrored
        />
        <p className={styles.description}>
          <Description text={passive?.description ?? ''} plainWords />
        </p>
      </div>
    </div>
  );
});
