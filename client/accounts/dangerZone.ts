/*
 * Holds the account actions that can't simply be taken back: deleting, merging and resetting the
 * tutorial. Deletion and merging first lead through questions and a check that the character wears
 * nothing, and only then send their request. The playerAction objects map the server's status to
 * what is stored, said or done next. Each of the two long conversations has a busy flag of its
 * own, held until the conversation ends.
 */
import { DeletionMark, getMergeCode, MergeCodeStatus, toggleDeletion } from '../../protocol/messages/accounts.ts';
import { resetTutorial as resetTutorialFrames } from '../../protocol/messages/village.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import { MINUTE } from '../../rules/numbers.ts';
import { MenuSound } from '../../rules/sound/menuSounds.ts';
import { type Question, showConfirmDialog } from '../app/confirmDialog.ts';
import { navigationState } from '../app/navigation.ts';
import { BusyFlag, playerAction } from '../app/playerAction.ts';
import { playSoundEffect } from '../app/soundEffects.ts';
import { chief, undelivered } from '../app/speakers.ts';
import { logout } from '../net/logout.ts';
import { lines } from '../net/npcLines.ts';
import { logAnalyticsEvent } from '../platform/analytics.ts';
import { copyText } from '../platform/clipboard.ts';
import { dataStore, defaultValueOf } from '../store/dataStore.ts';
import { currentLevel } from '../store/derived.ts';
import { guideState } from '../tutorials/guideState.ts';
import { travelToArea } from '../village/villageMap.ts';
import { pictureOfSlot, tellToUndress, wearsNothing } from './criticalActions.ts';
import { keepLoginCode } from './leaving.ts';

/**
 * A function rather than a constant, since the selected slot can change between two questions.
 */
const ownPicture = () => pictureOfSlot(dataStore.currentSlot);

export const tellHowToReset = (): Promise<boolean> =>
  showConfirmDialog({
    title: 'Reset Account',
    message:
      'In order to reset your account, go to the Player House and delete any additional Character you may have.\n\nYou can then reset your main character, and it will be a fresh start!',
    icon: 'icons/5.png',
  });

/** An account is reset where its characters are. */
export const showResetAccountInfo = (): void => {
  // Not awaited, so the journey to the house starts while the explanation is still on screen.
  tellHowToReset();
  travelToArea(MapAreas.house);
  guideState.openMenu(false);
};

/**
 * The picture comes first, so callers can spread another one over it. Without a button text the
 * property is left out altogether, instead of being passed as undefined.
 */
const deletionNotice = (message: string, button?: string): Question => ({
  ...ownPicture(),
  title: 'Delete Account',
  message,
  ...(button && { button }),
});

const leaveForGood = async (): Promise<void> => {
  // Not awaited: the logout below must go ahead even if the player never closes this notice.
  showConfirmDialog(
    deletionNotice(
      "Your account has been marked for deletion.\nIt will be deleted in 3 days' time.\n\nShould you change your mind, logging into the game again will prevent it from being deleted.",
    ),
  );
  logAnalyticsEvent('account_deletion_enabled');
  await logout({ eraseCredentials: true, goToLogin: true, sayGoodbye: false, resetCharacterData: true });
};

const markForDeletion = playerAction({
  exchange: toggleDeletion,
  request: () => ({}),
  // This answer carries its result in marked instead of status, so the action has to be told which
  // value selects the entry below.
  statusOf: ({ marked }) => marked,
  answers: {
    [DeletionMark.on]: { after: leaveForGood },
    [DeletionMark.off]: {
      // The request is a toggle, so an account that was already marked ends up here, with the mark
      // removed. The player stays logged in.
      after: () => {
        showConfirmDialog(
          deletionNotice(
            'Account Deletion disabled.\n\nWe are glad you chose to stay with us a little longer!',
            'Yay!',
          ),
        );
      },
    },
  },
  otherwise: { say: undelivered(4) },
  unanswered: { say: undelivered(4) },
});

/**
 * Covers the whole conversation, not just the request, so a second tap can't start another round
 * of questions in between.
 */
const deletion = new BusyFlag();

export const deleteAccount = (): Promise<unknown> =>
  deletion.during(async () => {
    playSoundEffect(MenuSound.tap);
    // Looks at the selected slot first and then at slot 0. With slot 1 selected and only slot 0
    // dressed, the result is 0, hence the comparison with undefined below: a plain truth test
    // would let slot 0 through. The notice then shows the character that was found instead of the
    // selected one.
    const dressed = [dataStore.currentSlot, 0].find((slot) => !wearsNothing(slot));
    if (dressed !== undefined) {
      return showConfirmDialog({
        ...deletionNotice(
          "Deleting your account will erase its data from the server entirely.\nIf that's what you want, remove all equipment from Set 1 and tap this button again.\n\nTo simply reset your progress, use Reset Account instead.",
        ),
        ...pictureOfSlot(dressed),
      });
    }
    const sure = await showConfirmDialog({
      ...deletionNotice(
        'Are you sure you want to delete your account?\nDeleting your account will erase its data from the server entirely.\n\nTo simply reset your progress, use Reset Account instead.',
        'Confirm',
      ),
      binding: true,
    });
    // A guest can only change their mind with the code. Once the account is marked, it is too late to look for a pencil.
    const { name } = dataStore.read('basicData');
    // The order matters: nothing is sent until the player is sure and keepLoginCode returns true.
    // It does so at once for accounts that aren't a guest's, while a guest can still back out
    // there.
    if (sure && (await keepLoginCode({ title: 'Delete Account', button: 'Delete', name }))) await markForDeletion();
  });

/** Everybody explains everything again. */
export const resetTutorial = playerAction({
  exchange: resetTutorialFrames,
  request: () => ({}),
  sound: MenuSound.tap,
  ask: () => ({
    ...ownPicture(),
    title: 'Warning',
    message: "Are you sure you want to reset the tutorial?\n\nThis can't be undone.",
    button: 'Yeah',
    binding: true,
  }),
  answers: {
    0: {
      // Brings the local progress back to the start along with the server's, so the explanations
      // appear without a new login.
      store: () => ({ tutorialData: defaultValueOf('tutorialData'), essentialTutorialShown: [] }),
      say: chief('I told our friends to explain it to you again from the beginning.\nI hope it helps!', 4),
      after: () => logAnalyticsEvent('tutorial_reset', { level: currentLevel() }),
    },
  },
  otherwise: { say: { ...lines.checkConnection, level: 4 } },
  unanswered: { say: { ...lines.checkConnection, level: 4 }, refresh: ['tutorialData'] },
});

const tellToDeleteOthers = (): Promise<boolean> =>
  showConfirmDialog({
    title: 'Merge Account',
    message:
      'You can only merge your account if its Character Slots are all empty.\n\nDelete your other characters and try again.',
    icon: 'icons/116.png',
  });

const showMergeCode = async (code: string, seconds: number): Promise<void> => {
  // Rounded down so as not to promise more time than there is: 599 seconds become 9 minutes, and
  // anything under a minute becomes 0.
  const minutes = Math.floor((seconds * 1000) / MINUTE);
  const notice = (fate: string): Question => ({
    title: 'Merge Account Code',
    message: `This is the code you'll need to type in the target account:\n${code}\n\n${fate}\nYou have ${minutes} minutes to complete this action.\n\nYou'll also be asked your character's name, so take note of it.`,
    icon: 'icons/116.png',
  });
  // Tries to copy without a tap first. If that works, one notice is enough and it may be closed in
  // any way.
  if (await copyText(code)) {
    await showConfirmDialog(notice('It has been copied to your clipboard.'));
    return;
  }
  // Some devices only take a text while a tap is handled. A tap beside the button doesn't take the code away.
  const mayEnd = async () => {
    // Runs within the tap on the button. The result isn't looked at, so the dialog closes on this
    // tap even if the device refuses again.
    await copyText(code);
    return true;
  };
  const unsaved = { ...notice('Take it along before you leave!'), button: 'Copy', mayEnd };
  // The loop has no body: the question itself is repeated. Declining it brings it back in the main
  // menu, while anywhere else it ends.
  while (!(await showConfirmDialog(unsaved)) && navigationState.route === 'mainMenu');
};

/**
 * The server checks for other characters too. If it finds some that the local ids didn't show,
 * those ids are refreshed and the player gets the same advice as before the request.
 */
const fetchMergeCode = playerAction({
  exchange: getMergeCode,
  request: () => ({}),
  answers: {
    [MergeCodeStatus.given]: { after: ({ code = '', seconds = 0 }) => showMergeCode(code, seconds) },
    [MergeCodeStatus.hasOthers]: { refresh: ['playerID'], after: tellToDeleteOthers },
  },
  otherwise: { say: undelivered(4), refresh: ['playerID'] },
  unanswered: {},
});

const merge = new BusyFlag();

/** Gets a code by which another account of the player takes this one's character over. */
export const requestMergeCode = (): Promise<unknown> =>
  merge.during(async () => {
    const sure = await showConfirmDialog({
      ...ownPicture(),
      title: 'Merge Account',
      message:
        "You can choose to merge this character into another account, within one of their Character Slots.\nDoing so will make this character no longer accessible outside of the target's Character Slot, and will merge this account's Shop with the target's.\n\nDo you want to proceed?",
      button: 'Confirm',
      binding: true,
    });
    if (!sure) return;
    // The first id belongs to slot 0, the character to be merged. Another slot counts as taken if
    // its id is above 0 and differs from the first: 12, 0, 12 passes, while 12, 34 stops here.
    const [main, ...others] = dataStore.playerIdsOfSlots();
    if (others.some((player) => player > 0 && player !== main)) return tellToDeleteOthers();
    const agreed = await showConfirmDialog({
      title: 'Merge Account',
      message:
        "The following will NOT be carried over during the merge:\n-Linked Shards (daily rewards or from Ads)\n-Temporary Mastery Resets\n-Duplicate items, Skins and Flares (owned by both accounts)\n-Event Resources\n\nIn addition to this, there may be other things that won't carry over.",
      icon: 'icons/90.png',
      button: 'I agree',
      binding: true,
    });
    if (!agreed) return;
    // Checked last, right before the request, and for slot 0 whichever slot is selected, as that
    // is the character which moves.
    if (wearsNothing(0)) await fetchMergeCode();
    else await tellToUndress(0);
  });
