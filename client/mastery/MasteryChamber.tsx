/*
 * Puts the two mastery views into one screen, the circle of paths and the affinities, with a
 * switch between them. The shared chamber state decides which is shown; the other stays mounted
 * but inert, so it keeps its own state. The affinities are built on the first visit only, and the
 * reset button and the switch lie outside both views, so they work in either.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { masteryPointsLeft } from '../store/derived.ts';
import { AlertFlash } from '../views/AlertFlash.tsx';
import { GameIcon } from '../views/GameIcon.tsx';
import { SlidingTabBar } from '../views/SlidingTabBar.tsx';
import { AffinityChamber } from './AffinityChamber.tsx';
import { beginCheering } from './cheers.ts';
import styles from './MasteryChamber.module.css';
import { MasteryCircle } from './MasteryCircle.tsx';
import { masteryChamberState, toggleAffinityChamber } from './masteryChamber.ts';
import { PathGuideButton } from './PathGuideButton.tsx';
import { PathPanel } from './PathPanel.tsx';
import { ResetButton } from './ResetButton.tsx';

/**
 * The flash marks a tab as long as points are left to spend in its view.
 */
const PointsTab = ({ icon, points }: { icon: number; points: number }) => (
  <span className={styles.tab} data-icon={icon}>
    <GameIcon source={`icons/${icon}.png`} width="4.5cqh" height="4.5cqh" />
    {points}
    <span className={styles.alert}>
      <AlertFlash shown={points > 0} animated size="10px" />
    </span>
  </span>
);

/** Leads from one view to the other, and shows what waits in each. */
const ViewSwitch = observer(() => {
  // Choosing a tab just toggles the view, whichever tab it was. That works because there are
  // exactly two.
  const { pathPoints, affinityPoints } = masteryPointsLeft();
  const tab = { width: '8cqh', gradient: 'linear-gradient(135deg, var(--violet), var(--teal))' };
  return (
    <div className={styles.views}>
      <SlidingTabBar
        label="View"
        tabs={[
          { ...tab, name: 'Paths', label: <PointsTab icon={12} points={pathPoints} /> },
          { ...tab, name: 'Affinities', label: <PointsTab icon={11} points={affinityPoints} /> },
        ]}
        selected={masteryChamberState.screen}
        onChange={toggleAffinityChamber}
        height="8.5cqh"
        spacing="0px"
        radius="2cqh"
        cycles
      />
    </div>
  );
});

/** Where players grow: along paths, and in what they are good at. */
export const MasteryChamber = observer(() => {
  const { affinityShown } = masteryChamberState;
  // Most come for the circle, so it doesn't wait for the other view.
  const [hasAffinities, setHasAffinities] = useState(affinityShown);
  // This is never set back, so after the first visit the affinities stay mounted. The second
  // condition keeps the state change during rendering from repeating endlessly.
  if (affinityShown && !hasAffinities) setHasAffinities(true);
  // Runs when the chamber appears. If beginCheering returns a function, React calls it when the
  // chamber goes.
  useEffect(beginCheering, []);
  return (
    <>
      <div className={styles.view} inert={!affinityShown}>
        {hasAffinities && <AffinityChamber />}
      </div>
      <div className={styles.view} inert={affinityShown}>
        <MasteryCircle />
        <PathPanel />
        <PathGuideButton />
      </div>
      <ResetButton />
      <ViewSwitch />
    </>
  );
});
