import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import type { FightPlayback } from '../playback/fightPlayback.ts';
import styles from './FightLogPanel.module.css';
import { LogText } from './LogText.tsx';

/** Everything that happened in the turn, the newest line at the bottom. It fills the height that it gets. */
export const FightLogPanel = observer(({ playback: { logLines } }: { playback: FightPlayback }) => {
  const panel = useRef<HTMLDivElement>(null);
  const scrolledUp = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: new lines call readers back who have scrolled up
  useEffect(() => {
    if (scrolledUp.current) panel.current!.scrollTo({ top: 0, behavior: 'smooth' });
  }, [logLines]);

  return (
    <div
      ref={panel}
      className={styles.panel}
      role="log"
      aria-label="Fight log"
      onScroll={({ currentTarget }) => {
        scrolledUp.current = currentTarget.scrollTop < 0;
      }}
    >
      <div className={styles.lines}>
        {logLines.map((line, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines are only ever added at the end
          <p key={place}>
            <LogText line={line} />
          </p>
        ))}
      </div>
    </div>
  );
});

/** The line of the action that plays, where there is no room for the whole log. */
export const ActionCaption = observer(({ playback: { latestLine } }: { playback: FightPlayback }) => {
  if (latestLine.length === 0) return null;
  return (
    <p className={styles.caption}>
      <span>
        <LogText line={latestLine} />
      </span>
    </p>
  );
});
