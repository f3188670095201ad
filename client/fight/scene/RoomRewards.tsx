import type { FightRewards } from '../../player/fightRewards.ts';
import { RewardAmountsRow } from './RewardAmountsRow.tsx';
import { RoomLootList } from './RoomLootList.tsx';
import styles from './RoomRewards.module.css';

interface Props {
  title?: string;
  rewards: FightRewards;
  /** In the arena. */
  ratingPoints?: number;
  /** Whether the result is still on the screen: if not, the counting can't be heard any more. */
  isShown?: () => boolean;
}

/** Everything that a room or a whole fight brought. Where it needs more room than there is, it scrolls. */
export const RoomRewards = ({ title, rewards, ratingPoints, isShown }: Props) => (
  <>
    {title && <h2 className={styles.title}>{title}</h2>}
    <div className={styles.rewards} data-spot="rewards">
      <RewardAmountsRow rewards={rewards} ratingPoints={ratingPoints} isShown={isShown} />
      <RoomLootList equipment={rewards.equipment} divider={rewards.coins > 0} />
      <RoomLootList resources={rewards.resources} divider />
    </div>
  </>
);
