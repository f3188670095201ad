import { observer } from 'mobx-react-lite';
import { GameIcon } from '../../views/GameIcon.tsx';
import styles from './ChallengeTab.module.css';
import { showChallengeInfo } from './challengeInfo.ts';
import { partyFight } from './partyFight.ts';

/** The challenge of this room of the Grand Dungeon: golden until it has failed. */
export const ChallengeTab = observer(() => {
  const { challenge, end } = partyFight;
  const { id, kept } = challenge;
  if (id === 0 || end) return null;
  return (
    <button
      type="button"
      className={styles.tab}
      aria-label="Challenge"
      data-kept={kept}
      onClick={() => showChallengeInfo(id, kept)}
    >
      <GameIcon source={`challs/${id}.png`} width="8cqw" height="8cqw" />
    </button>
  );
});
