/*
 * Shows the end of a room as a chain of steps, each with a banner, its own content and one button.
 * soloFight.roomEndStep names the step, FadingLayer hands it to the drawing function, and
 * `contents` supplies what belongs to it. The button calls goOn, and the view follows whatever
 * soloFight then holds. Result, rewards and score come from soloFight, the place from the stored
 * run; nothing is kept here.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { monsterAt } from '../../catalogue/tables.ts';
import { RankingBoard } from '../../rankings/RankingBoard.tsx';
import { dataStore } from '../../store/dataStore.ts';
import { FadingLayer } from '../../views/FadingLayer.tsx';
import { GameButton } from '../../views/GameButton.tsx';
import { GameIcon } from '../../views/GameIcon.tsx';
import { RESULT_FADE } from '../fades.ts';
import { loadingTips } from '../loadingTips.ts';
import { isKeeper } from '../monsterFighter.ts';
import { FightResultBanner } from '../scene/FightResultBanner.tsx';
import { FightScorePanel } from '../scene/FightScorePanel.tsx';
import { RoomRewards } from '../scene/RoomRewards.tsx';
import { MakerCard } from './MakerCard.tsx';
import styles from './RoomEndView.module.css';
import { type RoomEndStep, soloFight } from './soloFight.ts';
import { goOn } from './wayOn.ts';

const HERO_SIZE = 'min(17.5cqh, 175px)';

/** Who carries the result: the hero of a won room, the monster of a lost one. Bosses leave that to the hero. */
const ResultBearer = observer(({ step }: { step: RoomEndStep }) => {
  const { monsterId } = soloFight.roomEnd;
  const { picture, colour } = dataStore.read('dungFightData').hero.looks;
  // The step decides, not the outcome alone: after a won room against an ordinary monster, the
  // rewards show the hero and the ranking shows the monster. With a boss the hero stands in every
  // step, grey in a defeat.
  const isHero = step === 'rewards' || monsterAt(monsterId).boss;
  return (
    <GameIcon
      source={isHero ? picture : `monsters/${monsterId}.png`}
      width={HERO_SIZE}
      height={HERO_SIZE}
      recolour={isHero ? colour : undefined}
      mirrored={isHero}
      greyscale={step === 'defeat'}
    />
  );
});

const Banner = observer(({ step }: { step: RoomEndStep }) => {
  // Floors are stored from 0, so floor 0 reads "F1". After a win, a stored room of 3 is shown as
  // 2, and the lower bound keeps a stored 1 from being shown as 0. A defeat shows the stored room
  // as it is.
  const { floor, room } = dataStore.read('dungFightData').run;
  const lost = step === 'defeat';
  return (
    <FightResultBanner
      result={lost ? 'lost' : 'won'}
      place={floor === GRAND_DUNGEON ? 'GD' : `F${floor + 1}`}
      // A won room has been counted already.
      room={lost ? room : Math.max(1, room - 1)}
      height="37.5cqh"
      breathing
    >
      <ResultBearer step={step} />
    </FightResultBanner>
  );
});

const Rewards = observer(() => {
  const { roomEnd } = soloFight;
  // A Keeper's room brings rewards but no score panel. `isShown` is passed as a function, so
  // RoomRewards learns the outcome at the moment it asks and not the one at the time of drawing.
  const { rewards, score, monsterId } = roomEnd;
  return (
    <>
      {!isKeeper(monsterId) && <FightScorePanel {...score} />}
      <RoomRewards title="Room Rewards:" rewards={rewards} isShown={() => soloFight.roomOutcome === 'won'} />
    </>
  );
});

/** The ranking of the floor, and who made the dungeon if a player did. */
const Standing = observer(() => {
  // A makerId of 0, which beginRun stores by default, means that no player made the dungeon.
  const { floor, makerId } = dataStore.read('dungFightData').run;
  return (
    <>
      <RankingBoard place={floor} />
      {makerId > 0 && <MakerCard maker={makerId} />}
    </>
  );
});

const Ranking = observer(() => {
  // The earlier score stays out of this step; the rewards step passes the whole score object on.
  const { score, newRecord } = soloFight.roomEnd.score;
  return (
    <>
      <FightScorePanel score={score} newRecord={newRecord} />
      <Standing />
    </>
  );
});

const Defeat = observer(() => {
  // Challenges and the Grand Dungeon show the score even after a defeat, other runs a tip. The
  // tip's index is kept in soloFight, so a redraw doesn't swap the text while it is being read; it
  // must lie within loadingTips.
  const { roomEnd, tipIndex, challengeRun, grandDungeon } = soloFight;
  return (
    <>
      {challengeRun || grandDungeon ? (
        <FightScorePanel {...roomEnd.score} />
      ) : (
        <p className={styles.tip}>{loadingTips[tipIndex]![1]}</p>
      )}
      <Standing />
    </>
  );
});

/**
 * These elements are made once, when the module loads, and can be shared because they take no
 * props: each component reads soloFight when it is drawn. The Record type demands an entry for
 * every step.
 */
const contents: Record<RoomEndStep, ReactNode> = {
  rewards: <Rewards />,
  ranking: <Ranking />,
  defeat: <Defeat />,
};

/** How a room ended and what it brought, with the way on. */
export const RoomEndView = observer(() => {
  const { roomEndStep, isLastStep } = soloFight;
  const next = () => {
    playSoundEffect(MenuSound.tap);
    goOn();
  };
  return (
    <FadingLayer value={roomEndStep} duration={RESULT_FADE}>
      {(step) => (
        <section className={styles.view} aria-label={step === 'defeat' ? 'Defeat' : 'Victory'}>
          <Banner step={step} />
          <div className={styles.content}>{contents[step]}</div>
          <div className={styles.way} data-spot="way on">
            <GameButton
              // A new button for each step: a double tap doesn't run through two of them.
              key={step}
              label={isLastStep ? 'Leave' : 'Next'}
              // Leaving is heard as the village's map opens.
              onClick={isLastStep ? goOn : next}
              width="30cqw"
              height="8cqh"
              fontSize="4.5cqh"
            />
          </div>
        </section>
      )}
    </FadingLayer>
  );
});
