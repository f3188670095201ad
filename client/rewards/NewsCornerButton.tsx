/*
 * Draws the button that slides the news corner in and out, and chooses its colour and picture by
 * what waits inside. Unread news and a chest that can be opened both call for attention, but the
 * news decides the picture when both are there.
 */
import { observer } from 'mobx-react-lite';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { dataStore } from '../store/dataStore.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { SlideInMenuButton } from '../views/SlideInMenuButton.tsx';
import { RewardKindIcon } from './LoginRewardsPanel.tsx';
import { NewsCornerPanel } from './NewsCornerPanel.tsx';
import { lastRewardDay, newsCorner, setNewsCornerOpen } from './newsCorner.ts';

/** Lights up while today's chest waits or there is news to read. */
export const NewsCornerButton = observer(() => {
  // Kept apart from `attention`, because the face needs to know which of the two it is. A waiting
  // chest alone leaves the reward's icon.
  const isNews = !dataStore.read('newsData').read;
  const attention = isNews || dataStore.read('loginRewards').canOpen;
  return (
    <SlideInMenuButton
      label="News and rewards"
      open={newsCorner.open}
      onToggle={(open) => {
        setNewsCornerOpen(open);
        playSoundEffect(MenuSound.tap);
      }}
      attention={attention}
      colour={attention ? 'var(--teal)' : 'var(--green)'}
      face={
        isNews ? (
          <GameIcon source="icons/89.png" width="3.5cqh" height="3.5cqh" />
        ) : (
          <RewardKindIcon day={lastRewardDay()} size="4cqh" />
        )
      }
    >
      <NewsCornerPanel />
    </SlideInMenuButton>
  );
});
