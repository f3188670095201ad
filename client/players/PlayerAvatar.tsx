import { observer } from 'mobx-react-lite';
import { displayRowOf } from '../store/playerRows.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { FinalPathBadge } from './FinalPathBadge.tsx';
import styles from './PlayerAvatar.module.css';

interface Props {
  player: number;
  /** A CSS length. It is half as high. */
  width: string;
}

/** A player among others: look, name, level and final path. */
export const PlayerAvatar = observer(({ player, width }: Props) => {
  const { name, skin, colour, level, finalPath } = displayRowOf(player);
  return (
    <span className={styles.avatar} style={{ '--width': width }}>
      <GameIcon
        source={`skins/${skin}.png`}
        width="calc(0.375 * var(--width))"
        height="calc(0.375 * var(--width))"
        recolour={colour}
        mirrored
      />
      <span className={styles.level} data-long={level > 99}>
        {level}
      </span>
      <span className={styles.finalPath}>
        <FinalPathBadge finalPath={finalPath} size="calc(0.135 * var(--width))" />
      </span>
      <OutlinedText className={styles.name} outline={2.5}>
        {name}
      </OutlinedText>
    </span>
  );
});
