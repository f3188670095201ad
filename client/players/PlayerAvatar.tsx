import { observer } from 'mobx-react-lite';
import type { FinalPath } from '../../protocol/catalogues/enumerations.ts';
import type { Colour } from '../../rules/numbers.ts';
import { displayRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { FinalPathBadge } from './FinalPathBadge.tsx';
import styles from './PlayerAvatar.module.css';

interface Props {
  /** 0 for nobody, who is grey. */
  player: number;
  /** A CSS length. It is half as high. */
  width: string;
  /** These show in place of the player's own. An empty name shows none. */
  name?: string;
  sprite?: string;
  colour?: Colour;
  finalPath?: FinalPath;
}

/**
 * A player among others: look, name, level and final path. Where players see it, they want to know more: put it, or the
 * whole row that it stands in, into a `ProfileButton`.
 */
export const PlayerAvatar = observer(({ player, width, ...shown }: Props) => {
  const row = displayRowOf(player);
  const { level } = row;
  const { name, sprite, colour, finalPath } = { ...row, sprite: `skins/${row.skin}.png`, ...shown };
  return (
    <span className={styles.avatar} style={{ '--width': width }}>
      <GameIcon
        source={sprite}
        width="calc(0.375 * var(--width))"
        height="calc(0.375 * var(--width))"
        recolour={colour}
        greyscale={player === 0}
        mirrored
      />
      <span className={styles.level} data-long={level > 99}>
        {level}
      </span>
      <span className={styles.finalPath}>
        <FinalPathBadge finalPath={finalPath} size="calc(0.135 * var(--width))" />
      </span>
      {name && (
        <OutlinedText className={styles.name} outline={2.5} style={{ '--letters': name.length }}>
          {name}
        </OutlinedText>
      )}
    </span>
  );
});
