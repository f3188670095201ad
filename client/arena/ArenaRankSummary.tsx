/*
 * Shows the player's arena badge, rank title, wins and points, all from one read of the ranking
 * data. The tier picks the name and the colours, and the points within the tier give the step.
 */
import { observer } from 'mobx-react-lite';
import { arenaSubRank, arenaTierNames } from '../../rules/arena.ts';
import { ArenaRankBadge } from '../players/ArenaRankBadge.tsx';
import { dataStore } from '../store/dataStore.ts';
import { textGradient, tierColours } from '../views/colours.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './ArenaRankSummary.module.css';

/** How the player is ranked in the arena. */
export const ArenaRankSummary = observer(() => {
  const { points, fights, wins, tier, tierPoints } = dataStore.read('pvpRanking');
  // The title shows the step as it is, while the badge takes a division that is one lower: step 3
  // gives division 2. With no fights the title says Unranked, yet the badge is still drawn from
  // the tier.
  const step = arenaSubRank(tierPoints);
  return (
    <div className={styles.summary}>
      <ArenaRankBadge size="min(17.5cqw, 7cqh)" tier={tier} division={step - 1} />
      <div className={styles.words}>
        <OutlinedText outline={2} gradient={textGradient(tierColours[tier], [0.3, 1])} className={styles.title}>
          {fights === 0 ? 'Unranked' : `${arenaTierNames[tier]} ${step}`}
        </OutlinedText>
        <span>
          Wins: <strong>{wins}</strong>&emsp;RP: <strong>{points}</strong>
        </span>
      </div>
    </div>
  );
});
