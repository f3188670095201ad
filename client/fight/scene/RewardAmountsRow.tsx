import type { FightRewards } from '../../player/fightRewards.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import { groupDigits } from '../../views/numbers.ts';
import styles from './RewardAmountsRow.module.css';
import { XpGainBar } from './XpGainBar.tsx';

const Amount = ({ icon, value, label }: { icon: number; value: number; label: string }) =>
  value !== 0 && (
    <div className={styles.amount}>
      <GameIcon source={`icons/${icon}.png`} width="1em" height="1em" />
      <span className={styles.value}>{groupDigits(value)}</span>
      <span className={styles.label}>{label}</span>
    </div>
  );

interface Props {
  rewards: Pick<FightRewards, 'experience' | 'coins'>;
  /** In the arena. */
  ratingPoints?: number;
  /** Whether the result is still on the screen: if not, the counting can't be heard any more. */
  isShown?: () => boolean;
}

/** Experience and money that a fight brought, and rating points that it brought or took. */
export const RewardAmountsRow = ({ rewards, ratingPoints = 0, isShown = () => true }: Props) => (
  <div className={styles.amounts}>
    {rewards.experience.gained > 0 && <XpGainBar experience={rewards.experience} isShown={isShown} />}
    <Amount icon={1} value={rewards.coins} label="Money" />
    <Amount icon={77} value={ratingPoints} label="RP" />
  </div>
);
