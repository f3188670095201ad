/*
 * Frames the memory game and puts the view for the model's current screen into the middle. The
 * model alone decides which screen that is, so the page holds no state. While a game is on, the
 * header rests and the footer's Leave button takes over; both go through leaveMinigame.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect } from 'react';
import { catalogues } from '../catalogue/tables.ts';
import { CountdownTimer } from '../views/CountdownRing.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { LabelButton } from '../views/LabelButton.tsx';
import { RandomDecoration } from '../views/RandomDecoration.tsx';
import { leaveMinigame } from './leaveMinigame.ts';
import { MemoryBoard } from './MemoryBoard.tsx';
import { MemoryFloors } from './MemoryFloors.tsx';
import { MemoryPayment } from './MemoryPayment.tsx';
import { MemoryResult } from './MemoryResult.tsx';
import { MemoryStart } from './MemoryStart.tsx';
import styles from './MinigamePage.module.css';
import { type MemoryScreen, memoryGame } from './memoryGame.ts';
import { SmithSpeech } from './SmithSpeech.tsx';

/**
 * This only shows the time. The board appears when the pause in memoryGame.deal is over, so the
 * two lengths belong together.
 */
const MemoryCountdown = () => <CountdownTimer seconds={3} scale={3} />;

/**
 * The record type demands a view for every screen, so a new one can't be forgotten here.
 */
const screens: Record<MemoryScreen, ComponentType> = {
  start: MemoryStart,
  floors: MemoryFloors,
  payment: MemoryPayment,
  countdown: MemoryCountdown,
  board: MemoryBoard,
  victory: MemoryResult,
  defeat: MemoryResult,
};

/**
 * The index is the picture's number, so entries are dropped without renumbering the rest: if 2 is
 * hidden, 1 is followed by 3.
 */
const Decoration = () => (
  <div className={styles.decoration}>
    <RandomDecoration
      folder="equipment"
      numbers={catalogues.equipment.flatMap(({ hidden }, item) => (item > 0 && !hidden ? [item] : []))}
      width="100cqw"
      height="87cqh"
    />
  </div>
);

/** Armory Memory, from the way in to the way out. */
export const MinigamePage = observer(() => {
  // The effect does nothing but return its cleanup. However the page is left, leave stops the
  // clock and reports a running game as lost.
  useEffect(() => memoryGame.leave, []);
  const { screen, isPlaying, limit } = memoryGame;
  const Screen = screens[screen];
  return (
    <div className={styles.page} data-playing={isPlaying}>
      <header className={styles.bar} inert={isPlaying}>
        <h1>Armory Memory</h1>
        <button type="button" aria-label="Close" className={styles.close} onClick={leaveMinigame}>
          <GameIcon source="icons/6.png" width="5cqh" height="5cqh" />
        </button>
      </header>
      <div className={styles.body}>
        {!isPlaying && <Decoration />}
        <SmithSpeech />
        <div className={styles.screen}>
          <Screen />
        </div>
      </div>
      <footer className={styles.bar} inert={!isPlaying}>
        <LabelButton
          colour={screen === 'board' ? '#1bc49e' : 'var(--pale-grey)'}
          label="Leave"
          onClick={leaveMinigame}
          width="40cqw"
          height="6cqh"
        />
      </footer>
      {screen === 'board' && (
        <div className={styles.clock}>
          <CountdownTimer seconds={limit} scale={1.5} />
        </div>
      )}
    </div>
  );
});
