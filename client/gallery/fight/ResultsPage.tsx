/*
 * Shows the pieces that follow a fight, filled with fixed sample values instead of a store or
 * playback. One page puts together a won room with its score and rewards; the other gathers the
 * lost and next banners, a score that is no record, a row of amounts and three stages of the room
 * track. Changing a constant changes only what is displayed here.
 */
import { FightResultBanner } from '../../fight/scene/FightResultBanner.tsx';
import { FightScorePanel } from '../../fight/scene/FightScorePanel.tsx';
import { RewardAmountsRow } from '../../fight/scene/RewardAmountsRow.tsx';
import { RoomProgressTrack } from '../../fight/scene/RoomProgressTrack.tsx';
import { RoomRewards } from '../../fight/scene/RoomRewards.tsx';
import { noRewards } from '../../player/fightRewards.ts';
import { GameIcon } from '../../views/GameIcon.tsx';
import styles from '../ViewKit.module.css';

/**
 * Growth within one level: progress rises from 62 to 81 and no level is gained.
 */
const experience = { gained: 12_340, progressBefore: 62, progressAfter: 81, levelsGained: 0 };
/**
 * Progress falls from 80 to 12 although experience was gained, because a level was completed on
 * the way; levelsGained tells this apart from a loss.
 */
const levelUp = { gained: 980, progressBefore: 80, progressAfter: 12, levelsGained: 1 };
/**
 * Gives items 12, 19, 26, 33 and 40 at levels 0 to 4. Only the one at level 1 is discarded, so
 * both states can be compared.
 */
const equipment = [0, 1, 2, 3, 4].map((level) => ({ item: 12 + 7 * level, level, discarded: level === 1 }));
/**
 * The counts run from 1 to 5 by place, so resource 3 comes once and resource 128 five times.
 */
const resources = [3, 7, 11, 30, 128].map((resource, place) => ({ resource, count: 1 + place }));

/** What follows a room that was won. */
export const VictoryPage = () => (
  <>
    <FightResultBanner result="won" place="F3" room={4} height="40cqh" breathing>
      <GameIcon source="skins/4.png" width="17.5cqh" height="17.5cqh" mirrored />
    </FightResultBanner>
    <FightScorePanel score={1_240} before={1_100} newRecord />
    <RoomRewards rewards={{ experience, coins: 1_234_567, equipment, resources }} />
  </>
);

/** Ends of party fights, and the way through a floor. */
export const ResultsPage = () => (
  <div className={styles.column}>
    <FightResultBanner result="lost" place="Dragons Arena" height="30cqh">
      <GameIcon source="icons/77.png" width="30cqw" height="30cqw" />
    </FightResultBanner>
    <FightResultBanner result="next" place="GD" room={2} height="30cqh">
      <GameIcon source="icons/87.png" width="30cqw" height="30cqw" />
    </FightResultBanner>
    <br />
    <FightScorePanel score={120} newRecord={false} />
    <RewardAmountsRow rewards={{ ...noRewards, experience: levelUp }} ratingPoints={25} />
    {[1, 3, 5].map((room) => (
      <RoomProgressTrack key={room} roomCount={5} room={room} width="60cqw" />
    ))}
  </div>
);
