import { stayAway } from '../net/login.ts';
import { letNextGestureLeave, onBackGesture } from '../platform/backGesture.ts';
import { pause } from '../platform/pause.ts';
import { secureStorageDelete } from '../platform/secureStorage.ts';
import { dialogs, showConfirmDialog } from './confirmDialog.ts';
import { navigateTo, navigationState, type Route } from './navigation.ts';
import { showNpcMessage } from './npcMessages.ts';
import { BusyFlag } from './playerAction.ts';
import { villageGuard } from './speakers.ts';
import { waitOverlay } from './waitOverlay.ts';

/** The second one within this time leaves the village. */
const SECOND_WAVE = 1_500;
/** A device that doesn't delete keeps nobody on the page. */
const PATIENCE = 1_500;

const leaveVillage = (): void => {
  letNextGestureLeave(SECOND_WAVE);
  showNpcMessage(villageGuard("Are you heading out?\nWave again and I'll escort you outside"));
};

/** From the page for a new character. */
export const returnToAccountSelection = async (): Promise<void> => {
  // The question would come up later, when the new character stands in the village.
  if (dialogs.shown || waitOverlay.visible) return;
  const sure = await showConfirmDialog({
    message:
      'Are you sure you want to go back to the account selection screen?\n\n(Tap anywhere other than the button to cancel)',
    icon: 'icons/54.png',
    greyscale: true,
    mirrored: true,
    button: 'Confirm',
  });
  if (!sure) return;
  await Promise.race([Promise.all([secureStorageDelete('gToken'), secureStorageDelete('aToken')]), pause(PATIENCE)]);
  stayAway();
  navigateTo('login');
};

/** Where no room has an answer. */
const ownActions: { [R in Route]?: () => unknown } = { mainMenu: leaveVillage, signUp: returnToAccountSelection };

/** Going back never closes the game by itself. Rooms say what it does on their pages, first of all; true when that is all. */
export const followBackGesture = (goBackFrom: (route: Route) => unknown): void => {
  const busy = new BusyFlag();
  onBackGesture(() =>
    busy.during(async () => {
      const { route } = navigationState;
      if (!(await goBackFrom(route))) await ownActions[route]?.();
    }),
  );
};
