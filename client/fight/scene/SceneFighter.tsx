import { observer } from 'mobx-react-lite';
import type { ShownFighter } from '../playback/shownFighter.ts';
import { FighterPopups } from './FighterPopups.tsx';
import { FighterSprite } from './FighterSprite.tsx';
import { isKeeperShown } from './keeper.ts';
import styles from './SceneFighter.module.css';

/** How large monsters are beside adventurers, by size class. */
const scales = [0.8, 1, 1.4];
const KEEPER_SCALE = 2;

interface Props {
  shown: ShownFighter;
  /** Side of an adventurer's square, a CSS length. */
  size: string;
  /** Fighters on the left half of the scene look to the right. */
  onLeft: boolean;
  /** Several fighters stand on this side. */
  crowded?: boolean;
}

/** A fighter as it stands on the ground, with all that a turn does to it. The feet are at the lower edge of its square. */
export const SceneFighter = observer(({ shown, size, onLeft, crowded }: Props) => {
  const keeper = isKeeperShown(shown);
  const scale = keeper ? KEEPER_SCALE : scales[shown.fighter.looks.sizeClass];
  return (
    <div className={styles.place} style={{ '--size': size, '--scale': scale }}>
      <div className={styles.standing} data-mirrored={onLeft}>
        <FighterSprite shown={shown} effectShare={keeper ? 0.75 : 1} />
      </div>
      <div className={styles.above}>
        <FighterPopups
          shown={shown}
          size={`calc(${keeper ? 1.25 : 1} * var(--size))`}
          onLeft={onLeft}
          crowded={crowded}
        />
      </div>
    </div>
  );
});
