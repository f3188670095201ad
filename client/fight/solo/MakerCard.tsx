import { FollowStar } from '../../players/FollowStar.tsx';
import { PlayerAvatar } from '../../players/PlayerAvatar.tsx';
import styles from './MakerCard.module.css';

/** Who made the dungeon that was challenged. */
export const MakerCard = ({ maker }: { maker: number }) => (
  <div className={styles.card}>
    <span>
      Dungeon
      <br />
      By:
    </span>
    <PlayerAvatar player={maker} width="40cqw" />
    <span>
      <FollowStar player={maker} size="5cqh" />
    </span>
  </div>
);
