import { showConfirmDialog } from '../app/confirmDialog.ts';
import { navigateTo } from '../app/navigation.ts';
import { forgetPayment, memoryGame } from './memoryGame.ts';
import { starting } from './payment.ts';

const isSure = (): Promise<boolean> =>
  showConfirmDialog({
    title: 'Leave Game',
    message: 'Are you sure you want to leave this game and go back to the main menu?\n\nAll progress will be lost.',
    icon: 'icons/76.png',
    button: 'Leave',
  });

/** Back to the village. Nobody leaves between the payment and the first card: the game would begin without them. */
export const leaveMinigame = async (): Promise<void> => {
  if (starting.isUp || memoryGame.screen === 'countdown') return;
  if (memoryGame.screen === 'board') {
    if (!(await isSure())) return;
    await forgetPayment();
  }
  navigateTo('mainMenu');
};
