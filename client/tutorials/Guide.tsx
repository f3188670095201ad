import { observer } from 'mobx-react-lite';
import { navigationState, type Route } from '../app/navigation.ts';
import { sidePanel } from '../app/sidePanel.ts';
import { FadingLayer } from '../views/FadingLayer.tsx';
import styles from './Guide.module.css';
import { GuideButton } from './GuideButton.tsx';
import { guideState } from './guideState.ts';
import { Lecture } from './Lecture.tsx';

const withoutGuide: readonly Route[] = ['login', 'signUp', 'minigame'];

/** Pickers cover it, but for the one that has something to explain. */
const isAvailable = (): boolean =>
  !withoutGuide.includes(navigationState.route) && (!sidePanel.open || sidePanel.open.name === 'arenaHero');

/** The villagers' part of the screen: the button where they wait, and whoever explains something right now. */
export const Guide = observer(() => (
  <>
    <FadingLayer value={isAvailable() || undefined} className={styles.letsTapsThrough}>
      {() => <GuideButton />}
    </FadingLayer>
    <FadingLayer value={guideState.running} duration={250}>
      {(tutorial) => <Lecture key={tutorial.number} tutorial={tutorial} />}
    </FadingLayer>
  </>
));
