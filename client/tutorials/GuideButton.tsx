import { observer } from 'mobx-react-lite';
import { GameIcon } from '../views/GameIcon.tsx';
import { SlideInMenuButton } from '../views/SlideInMenuButton.tsx';
import { TutorialHintIcon } from '../views/TutorialHintIcon.tsx';
import { GuideMenu } from './GuideMenu.tsx';
import { guideState } from './guideState.ts';
import { openGuide } from './tutorialFlow.ts';

/** In the corner of every screen: a villager who has something to tell, or else the way to the menu. */
export const GuideButton = observer(() => {
  const { menuOpen, offered } = guideState;
  return (
    <SlideInMenuButton
      label={offered && !menuOpen ? `Guide: ${offered.title}` : 'Guide'}
      side="left"
      open={menuOpen}
      onToggle={(open) => (open ? openGuide() : guideState.openMenu(false))}
      attention={Boolean(offered)}
      colour={offered ? 'var(--red)' : 'var(--white)'}
      face={offered ? <TutorialHintIcon /> : <GameIcon source="icons/10.png" width="4cqh" height="4cqh" />}
    >
      <GuideMenu />
    </SlideInMenuButton>
  );
});
