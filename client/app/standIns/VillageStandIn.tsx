import { useEffect } from 'react';
import { GameButton } from '../../views/GameButton.tsx';
import { showConfirmDialog } from '../confirmDialog.ts';
import { showNpcMessage } from '../npcMessages.ts';
import { openPanel } from '../overlays.ts';
import { chief, smith } from '../speakers.ts';
import { waitOverlay } from '../waitOverlay.ts';
import { StandInPage } from './StandInPage.tsx';

const ask = async () => {
  const answer = await showConfirmDialog({
    title: 'Leave dungeon',
    message: 'Do you want to leave the dungeon?',
    icon: 'icons/9.png',
    button: 'Leave',
    expiry: 10_000,
  });
  showNpcMessage(chief(answer ? 'You said yes.' : 'You said no.'));
};

/**
 * The keys serve as button labels and as React keys, in the order written here.
 */
const examples: Record<string, () => void> = {
  Notice: () => showNpcMessage(smith("It seems you don't have the necessary resources for this craft!", 3)),
  Question: ask,
  Panel: () => openPanel('about', {}),
  Settings: () => openPanel('settings', {}),
  Wait: () => {
    waitOverlay.show(0.75);
    // Nothing else in this example takes the overlay away again, so it hides itself after three
    // seconds.
    setTimeout(waitOverlay.hide, 3_000);
  },
};

export const VillageStandIn = () => {
  useEffect(waitOverlay.hide, []);
  return (
    <StandInPage name="Village">
      {Object.entries(examples).map(([label, show]) => (
        <GameButton key={label} label={label} onClick={show} width="30cqw" height="5cqh" fontSize="2.5cqh" />
      ))}
    </StandInPage>
  );
};
