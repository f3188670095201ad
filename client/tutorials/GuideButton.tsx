import { observer } from 'mobx-react-lite';
import { GameIcon } from '../views/GameIcon.tsx';
import { useGrown } from '../views/grown.ts';
import { TutorialHintIcon } from '../views/TutorialHintIcon.tsx';
import styles from './GuideButton.module.css';
import { GuideMenu } from './GuideMenu.tsx';
import { guideState } from './guideState.ts';
import { openGuide } from './tutorialFlow.ts';

/** In the corner of every screen: a villager who has something to tell, or else the way to the menu. */
export const GuideButton = observer(() => {
  const { menuOpen, offered } = guideState;
  const grown = useGrown(menuOpen);

  return (
    <div className={styles.corner} data-open={menuOpen} data-due={Boolean(offered)}>
      {offered && !menuOpen && <span className={styles.ring} />}
      <div className={styles.face} data-spot="guide">
        {menuOpen ? (
          grown && <GuideMenu />
        ) : (
          <button type="button" aria-label={offered ? `Guide: ${offered.title}` : 'Guide'} onClick={openGuide}>
            {offered ? <TutorialHintIcon /> : <GameIcon source="icons/10.png" width="4cqh" height="4cqh" />}
          </button>
        )}
      </div>
    </div>
  );
});
