/*
 * Scatters embers at random once and shows them in a fading layer for as long as the player is
 * queued for the arena.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FadingLayer } from '../views/FadingLayer.tsx';
import { isQueuedForArena } from './arenaModel.ts';
import styles from './QueueEmberGlow.module.css';

const EMBERS = 15;
const colours = ['#ba1313', 'var(--red)', '#ff4d4d'];

/** Half of them begin on each side, and drift away from the middle. */
const scatter = () =>
  Array.from({ length: EMBERS }, (_, number) => {
    // Embers 0 to 7 begin between 10% and 49%, the other seven between 50% and 89%. The drift
    // follows from the same number: a place of 0.3 gives -12cqw, 0.8 gives 18cqw.
    const place = (Math.floor(40 * Math.random()) + (number < 8 ? 10 : 50)) / 100;
    return {
      number,
      style: {
        '--left': `${100 * place}%`,
        '--drift': `${60 * (place - 0.5)}cqw`,
        '--size': `${18 * Math.max(0.45, Math.random())}px`,
        '--time': `${2_000 + Math.floor(3_000 * Math.random())}ms`,
        '--delay': `${Math.floor(3_000 * Math.random())}ms`,
        '--angle': `${Math.random()}rad`,
        '--colour': colours[Math.floor(colours.length * Math.random())],
      },
    };
  });

/** The sand glows and sparks while the player waits for a match. */
export const QueueEmberGlow = observer(() => {
  // The function itself is passed, so React keeps its first result. Scattering in the body would
  // make the embers jump at every render.
  const [embers] = useState(scatter);
  return (
    <div className={styles.glow}>
      <FadingLayer value={isQueuedForArena() || undefined} duration={500} className={styles.embers}>
        {() => embers.map(({ number, style }) => <span key={number} className={styles.ember} style={style} />)}
      </FadingLayer>
    </div>
  );
});
