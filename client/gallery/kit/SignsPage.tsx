/*
 * Gathers the small signs of the game, such as badges, emblems, bars, chips, countdowns and a
 * flipping card, in rows of related views. Nearly everything gets fixed sample values, chosen to
 * include edge cases beside ordinary ones. The card is the exception: the button around it flips
 * the page's one piece of state, and the card receives that as the side to show. Handlers that the
 * views ask for but the page has no use for are empty functions.
 */
import { useState } from 'react';
import { AlertFlash } from '../../views/AlertFlash.tsx';
import { AnimatedIcon } from '../../views/AnimatedIcon.tsx';
import { arenaEmblems, sparkle } from '../../views/animatedIcons.ts';
import { ZoomInOnAppear } from '../../views/appearing.tsx';
import { CardFlipView } from '../../views/CardFlipView.tsx';
import { CollectionCounts } from '../../views/CollectionCounts.tsx';
import { CountdownRing, CountdownTimer } from '../../views/CountdownRing.tsx';
import { CoinsBadge, ShardsBadge } from '../../views/CurrencyBadge.tsx';
import { elementColours } from '../../views/colours.ts';
import { ElementBadge } from '../../views/ElementBadge.tsx';
import { ExpandArrowIcon } from '../../views/ExpandArrowIcon.tsx';
import { FloorRangeTag } from '../../views/FloorLabel.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { LoginRewardCountdown } from '../../views/LoginRewardCountdown.tsx';
import { SegmentedBar } from '../../views/SegmentedBar.tsx';
import { StatGainChip } from '../../views/StatGainChip.tsx';
import { StatRingChart } from '../../views/StatRingChart.tsx';
import { StatusEffectChip } from '../../views/StatusEffectChip.tsx';
import { TutorialHintIcon } from '../../views/TutorialHintIcon.tsx';
import styles from '../ViewKit.module.css';

/**
 * Builds either side of the flipping card. Both sides use the same padding and picture size, so
 * they cover the same area and the card keeps its size when it turns.
 */
const card = (source: string, background: string) => (
  <div style={{ padding: 8, background }}>
    <GameIcon source={source} width="56px" height="56px" />
  </div>
);

/**
 * Several samples work as pairs. The status chips include a negative strength, a turn count of 0
 * beside chips without one, and the high effect number 999. The Sustain bar has a value of 0 with
 * a second value of 2, so its second part can be seen without the first. The Records bar takes
 * four element colours for its count of four; keep the slice and the count equal. The rings stand
 * at 8 and 20 of 30, about 27% and 67%, while the timer is given just its 30 seconds and a
 * callback.
 */
export const SignsPage = () => {
  // Starts with the front showing. The button owns the click and the card merely follows `faceUp`,
  // so another control could turn the card by setting the same state.
  const [faceUp, setFaceUp] = useState(true);
  return (
    <div className={styles.column}>
      <CoinsBadge height="6cqh" />
      <ShardsBadge height="5cqh" onClick={() => {}} />
      <div className={styles.row}>
        {([0, 1, 2, 3, 4] as const).map((element) => (
          <ElementBadge key={element} element={element} size="48px" />
        ))}
        <AlertFlash shown animated size="10px" />
        <AlertFlash shown size="10px" colour="var(--amber)" glow="#a88011" />
        <TutorialHintIcon />
        <ExpandArrowIcon direction="right" size="32px" />
        <ExpandArrowIcon direction="left" size="32px" />
        <ExpandArrowIcon direction="both" size="32px" />
      </div>
      <div className={styles.row}>
        {arenaEmblems.map((icon, tier) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is the tier
          <AnimatedIcon key={tier} icon={icon} width="48px" height="48px" />
        ))}
        <AnimatedIcon icon={sparkle} width="48px" height="48px" />
      </div>
      <div className={styles.row}>
        <CollectionCounts
          icon="icons/50.png"
          silver={{ name: 'Seen', count: 24, total: 36 }}
          gold={{ name: 'Captured', count: 7, total: 32 }}
        />
        <StatRingChart points={[100, 5, 0, 2, 50, 25, 10, 0, 8, 0, 0, 0, 0, 0, 0, 0, 0, 4, 0]} />
        <SegmentedBar label="Recipe" value={2} count={3} width="90px" height="14px" colours={['#f5c400', '#f5c400']} />
        <SegmentedBar label="Damage" value={4} count={5} width="90px" height="14px" />
        <SegmentedBar label="Sustain" value={0} count={5} width="90px" height="14px" second={{ value: 2 }} />
        <SegmentedBar
          label="Records"
          value={3}
          count={4}
          width="60cqw"
          height="18px"
          colours={elementColours.slice(0, 4)}
        />
      </div>
      <div className={styles.row}>
        <StatusEffectChip effect={2} strength={2} size="48px" turns={3} />
        <StatusEffectChip effect={3} strength={-3} size="48px" turns={0} />
        <StatusEffectChip effect={23} strength={1} size="48px" />
        <StatusEffectChip effect={25} strength={1} size="48px" turns={2} />
        <StatusEffectChip effect={999} strength={1} size="48px" />
      </div>
      <div className={styles.row} style={{ fontSize: 30 }}>
        <StatGainChip stat={2} value={3} />
        <StatGainChip stat={7} value={200} />
      </div>
      <div className={styles.row} style={{ gap: '60px', minHeight: 110 }}>
        <CountdownRing remaining={8} total={30} scale={1.3} />
        <CountdownRing remaining={20} total={30} scale={1.3} />
        <CountdownTimer seconds={30} scale={1.5} onDone={() => {}} />
        <button type="button" onClick={() => setFaceUp(!faceUp)}>
          <CardFlipView
            faceUp={faceUp}
            front={card('equipment/3.png', 'var(--violet)')}
            back={card('icons/72.png', '#333')}
          />
        </button>
      </div>
      <ZoomInOnAppear>
        <strong>NEW RECORD</strong>
      </ZoomInOnAppear>
      <LoginRewardCountdown />
      <FloorRangeTag below={3} above={1} />
    </div>
  );
};
