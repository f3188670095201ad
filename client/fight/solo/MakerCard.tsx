import { FollowStar } from '../../players/FollowStar.tsx';
import { PlayerAvatar } from '../../players/PlayerAvatar.tsx';
import { ProfileButton } from '../../players/ProfileButton.tsx';
import styles from './MakerCard.module.css';

/** Who made the dungeon that was challenged. */
export const MakerCard = ({ maker }: { maker: number }) => (
  <div className={styles.card}>
    <span>
      Dungeon
      <br />
      By:
    </span>
    <ProfileButton player={maker}>
      <PlayerAvatar player={maker} width="40cqw" />
    </ProfileButton>
    <span>
      <FollowStar player={maker} size="5cqh" />
    </span>
  </div>
);
