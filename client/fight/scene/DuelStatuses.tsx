/*
 * Sets the blights and status effects of two fighters side by side, read from the same observable
 * fighters that playback changes, so the panel follows the turn as it plays. The panel itself
 * reads the blights and hands them on as plain values, but passes whole fighters to the status
 * rows. While a turn is awaited, a loading sign joins them after a delay.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Blight } from '../../../rules/enumerations.ts';
import { LoadingSquares } from '../../views/LoadingSquares.tsx';
import { showBlightInfo } from '../fighterInfo.tsx';
import type { ShownFighter } from '../playback/shownFighter.ts';
import { BlightBadge } from './BlightBadge.tsx';
import { BlightGlow } from './BlightGlow.tsx';
import styles from './DuelStatuses.module.css';
import { FighterStatusRow } from './FighterStatuses.tsx';
import { StatusTitle } from './StatusTitle.tsx';

/**
 * The statuses are read in here, so a change to them renders this row again without the whole
 * panel.
 */
const Statuses = observer(({ shown, onRight = false }: { shown: ShownFighter; onRight?: boolean }) => (
  <FighterStatusRow statuses={shown.statuses} onRight={onRight} />
));

/**
 * Without a blight the button stays in place but is inert, so it takes neither taps nor focus.
 */
const Badge = ({ blight }: { blight: Blight }) => (
  <button type="button" className={styles.badge} inert={blight === Blight.none} onClick={() => showBlightInfo(blight)}>
    <BlightBadge blight={blight} />
  </button>
);

/** Most turns are there before anybody wonders. */
const PATIENCE = 2_000;

/**
 * It is mounted just while the panel waits, so each wait starts again from false with a fresh
 * timer.
 */
const LongWait = () => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    // The third argument is handed to the callback, so this calls setIsLong(true) after 2 seconds.
    const timer = setTimeout(setIsLong, PATIENCE, true);
    // A turn that arrives sooner unmounts this and stops the timer, so the sign doesn't flash up.
    return () => clearTimeout(timer);
  }, []);
  return (
    isLong && (
      <div className={styles.waiting} role="status" aria-label="Waiting for the turn">
        <LoadingSquares size="12cqh" ringWidth="2px" />
      </div>
    )
  );
};

interface Props {
  own: ShownFighter;
  enemy: ShownFighter;
  /** Whether anybody sees it. */
  open: boolean;
  /** The player has chosen, and the turn isn't there yet. */
  waiting: boolean;
}

/** Blights and status effects of one fighter against one: what counts while a turn plays. */
export const DuelStatuses = observer(({ own, enemy, open, waiting }: Props) => (
  <section className={styles.panel} aria-label="Status">
    {open && <BlightGlow blights={[own.blight, enemy.blight]} />}
    <StatusTitle own={own.blight} enemy={enemy.blight} />
    <div className={styles.rows}>
      <Statuses shown={own} />
      <Statuses shown={enemy} onRight />
    </div>
    <div className={styles.badges}>
      <Badge blight={own.blight} />
      <Badge blight={enemy.blight} />
    </div>
    {waiting && <LongWait />}
  </section>
));
