import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FadingLayer } from '../views/FadingLayer.tsx';
import styles from './Guide.module.css';
import { GuideButton } from './GuideButton.tsx';
import { guideState } from './guideState.ts';
import { Lecture } from './Lecture.tsx';
import { coverPage, isGuideAvailable } from './tutorialFlow.ts';

/** The villagers' part of the screen: the button where they wait, and whoever explains something right now. */
export const Guide = observer(() => {
  useEffect(coverPage, []);
  return (
    <>
      <FadingLayer value={isGuideAvailable() || undefined} className={styles.letsTapsThrough}>
        {() => <GuideButton />}
      </FadingLayer>
      <FadingLayer value={guideState.running} duration={250}>
        {(tutorial) => <Lecture key={tutorial.number} tutorial={tutorial} />}
      </FadingLayer>
    </>
  );
});
