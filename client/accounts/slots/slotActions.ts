/*
 * Carries out what a player can do with the character slots of an account: switch, create, reset,
 * delete and merge. Each request is a playerAction, which pairs the message with its answers and
 * says how a lost answer is judged from the store. A character that takes over play is reached
 * through switchCharacterSlot, whose enterAs drops the socket and logs in again. Resetting takes
 * two stages: resetSlotCharacter checks and asks, then resetWithNewCharacter asks once more and
 * sends the successor. Slot 0 is the main character: it can't be deleted, and resetting it ends in
 * a logout.
 */
import {
  CharacterStatus,
  createCharacter,
  deleteCharacter,
  MergeStatus,
  mergeCharacter,
  resetCharacter,
  switchSlot,
} from '../../../protocol/messages/accounts.ts';
import { nextFreeReset } from '../../../rules/mastery/spending.ts';
import type { CharacterSlot, Colour } from '../../../rules/numbers.ts';
import { MenuSound } from '../../../rules/sound/menuSounds.ts';
import { type BasePath, masteryPathInfos } from '../../../rules/stats/masteryPaths.ts';
import { type Question, showConfirmDialog } from '../../app/confirmDialog.ts';
import { showNpcMessage } from '../../app/npcMessages.ts';
import { closeOverlaySlot } from '../../app/overlays.ts';
import { BusyFlag, playerAction } from '../../app/playerAction.ts';
import { playSoundEffect } from '../../app/soundEffects.ts';
import { chief, undelivered, villageGuard } from '../../app/speakers.ts';
import { waitOverlay } from '../../app/waitOverlay.ts';
import { wipeLocalAccountData } from '../../net/accountData.ts';
import { closeServerSocket, connectToServer } from '../../net/login.ts';
import { logout } from '../../net/logout.ts';
import { logAnalyticsEvent } from '../../platform/analytics.ts';
import { dataStore } from '../../store/dataStore.ts';
import { currentLevel } from '../../store/derived.ts';
import { storeRefresh } from '../../store/synchronisation.ts';
import { checkCharacterName, nameTaken } from '../characterName.ts';
import { pictureOfSlot, refuseDressed, tellToUndress, wearsNothing } from '../criticalActions.ts';
import { tellHowToReset } from '../dangerZone.ts';
import { keepLoginCode } from '../leaving.ts';
import { tooManyNewcomers } from '../newCharacter.ts';
import { forgetSlotData, holdsCharacter, openCharacterCreation, refreshSlotData } from './characterSlots.ts';

interface NewCharacter {
  slot: CharacterSlot;
  path: BasePath;
  colour: Colour;
  name: string;
}

const isTaken = { say: { ...nameTaken, givesWay: true } };
/** What the device believed of the slots isn't true. */
const otherThanKnown = { say: undelivered(), refresh: ['playerID'] } as const;

/**
 * The path needs an entry in masteryPathInfos with at least one skin, since the first skin gives
 * the picture.
 */
const pictureOfNew = ({ path, colour }: NewCharacter) => ({
  icon: `skins/${masteryPathInfos[path]!.skins[0]}.png`,
  colour,
});

/**
 * Reads the name from the store when called, so the data of the character that now plays must have
 * arrived before.
 */
const welcome = (): void => {
  closeOverlaySlot();
  showNpcMessage(chief(`Oh, hey there ${dataStore.read('basicData').name}!`));
};

/** The server has chosen who plays. The login tells the device, which takes everything of that character in. */
const enterAs = async (slot: CharacterSlot): Promise<void> => {
  waitOverlay.show(0.75);
  try {
    // The old connection goes before the new login starts, so that the two don't overlap.
    closeServerSocket();
    const outcome = await connectToServer();
    // A login can succeed and still land in another slot, and then nobody is greeted. The finally
    // below takes the wait overlay away in either case, also when connecting throws.
    if (outcome === 'loggedIn' && dataStore.currentSlot === slot) welcome();
  } finally {
    waitOverlay.hide();
  }
};

/** Plays another character of the account. */
export const switchCharacterSlot = playerAction({
  exchange: switchSlot,
  request: (slot: CharacterSlot) => ({ slot }),
  // An empty slot is turned down without a message, since the object carries nothing to say.
  check: (slot) => !holdsCharacter(slot) && {},
  sound: MenuSound.tap,
  answers: {
    // After a lost answer, a login has told already who plays.
    [CharacterStatus.done]: { after: ({ player }, slot) => (player === undefined ? welcome() : enterAs(slot)) },
    [CharacterStatus.refused]: otherThanKnown,
    [CharacterStatus.slotNotOwned]: otherThanKnown,
  },
  otherwise: {},
  lost: {
    // The next login tells who plays.
    in: [],
    changesWhoPlays: true,
    // This answer has no player in it, so the handler for done goes straight to welcome instead of
    // logging in a second time.
    answer: (slot) => dataStore.currentSlot === slot && { status: CharacterStatus.done },
  },
});

const tellCreated = (): void => {
  showNpcMessage(chief("Here's your new character!", 4));
  closeOverlaySlot();
};

/**
 * Asks, sends the wish and shows the outcome. The overlay closes when the character exists or the
 * slot turns out unusable; a taken name, a refusal or too many newcomers only bring a message.
 * After a lost answer, a character found in the slot counts as success, which relies on the slot
 * having been empty before.
 */
export const createCharacterInSlot = playerAction({
  exchange: createCharacter,
  request: (wanted: NewCharacter) => wanted,
  ask: (wanted) => ({
    ...pictureOfNew(wanted),
    title: 'New Character',
    message: `Do you want to create a ${masteryPathInfos[wanted.path]!.name} named '${wanted.name}'?`,
    button: 'Confirm',
  }),
  answers: {
    [CharacterStatus.done]: { refresh: ['playerID'], after: tellCreated },
    [CharacterStatus.slotNotOwned]: { refresh: ['purchaseData', 'playerID'], after: () => closeOverlaySlot() },
    [CharacterStatus.wrongSlot]: { ...otherThanKnown, after: () => closeOverlaySlot() },
    [CharacterStatus.nameTaken]: isTaken,
    [CharacterStatus.refused]: { say: undelivered() },
    [CharacterStatus.tooMany]: { say: tooManyNewcomers },
  },
  otherwise: {},
  lost: { in: ['playerID'], answer: ({ slot }) => holdsCharacter(slot) && { status: CharacterStatus.done } },
});

/** Free Mastery Resets come with levels, and a character that leaves takes them along. */
const masteryResetHint = (slot: CharacterSlot): string => {
  const level = nextFreeReset(dataStore.readForSlot('basicData', slot).level);
  // A level of 0 or none at all gives an empty hint. If the next one came at 30, the text would
  // end in "at level 30."
  return level ? `Free Mastery Resets await this character at level ${level}.` : '';
};

/**
 * The question before a reset or a deletion. As it is binding, ConfirmDialogView keeps the button
 * disabled for the first 600 milliseconds.
 */
const critical = (slot: CharacterSlot, title: string, text: string): Question => ({
  ...pictureOfSlot(slot),
  title,
  message: `${masteryResetHint(slot)}\n\n${text}\n\nDo you want to proceed?`,
  button: 'Proceed',
  binding: true,
});

/**
 * The level is read for the analytics event before the local data is wiped. The logout waits for
 * the wipe, so a wipe that fails keeps it from running.
 */
const startAccountAnew = async (): Promise<void> => {
  logAnalyticsEvent('account_reset', { level: currentLevel() });
  await wipeLocalAccountData();
  await logout({ eraseCredentials: true, goToLogin: true, sayGoodbye: false, resetCharacterData: true });
};

/**
 * What the device kept of the old character must go before the switch, or it could be taken for
 * that of the new one. The switch has its own check, so the slot must still count as holding a
 * character here.
 */
const moveInAnew = async (slot: CharacterSlot): Promise<void> => {
  forgetSlotData(slot);
  closeOverlaySlot();
  await switchCharacterSlot(slot);
};

/**
 * Slot 0 leads to a farewell and a new account, any other slot, such as 2, to a greeting and
 * straight into the new character.
 */
const beginAnew = (slot: CharacterSlot): Promise<void> => {
  const text =
    slot === 0
      ? 'All right then! Next time you come back it will be as if we never met!'
      : "All went well - here's your new character!";
  showNpcMessage(chief(text, 4));
  return slot === 0 ? startAccountAnew() : moveInAnew(slot);
};

/**
 * Carries the old id along with the wish, because a reset slot is filled both before and after,
 * and only a changed id shows that the reset happened.
 */
interface Successor extends NewCharacter {
  /** The player id of the one before. */
  replaces: number;
}

/**
 * Sends without asking or checking anything itself, so it must only be reached through
 * resetWithNewCharacter, which has the player's yes.
 */
const sendReset = playerAction({
  exchange: resetCharacter,
  request: (wanted: Successor) => wanted,
  answers: {
    [CharacterStatus.done]: { after: (_answer, { slot }) => beginAnew(slot) },
    // The device only knows what its own character wears.
    [CharacterStatus.refused]: {
      after: (_answer, { slot }) => (slot === 0 ? showNpcMessage(undelivered()) : tellToUndress(slot)),
    },
    [CharacterStatus.slotNotOwned]: {
      say: undelivered(),
      refresh: ['purchaseData', 'playerID'],
      after: () => closeOverlaySlot(),
    },
    [CharacterStatus.wrongSlot]: { ...otherThanKnown, after: () => closeOverlaySlot() },
    [CharacterStatus.nameTaken]: isTaken,
    [CharacterStatus.tooMany]: { say: tooManyNewcomers },
  },
  otherwise: {},
  lost: {
    in: ['playerID'],
    changesWhoPlays: true,
    // If replaces is 41 and the slot now shows 57, the reset went through and counts as done. If
    // it still shows 41, the result is false and there is no success to report.
    answer: ({ slot, replaces }) => dataStore.playerIdOfSlot(slot) !== replaces && { status: CharacterStatus.done },
  },
});

/** A character gives way to the one that was chosen in its place. */
export const resetWithNewCharacter = async (wanted: NewCharacter): Promise<void> => {
  const sure = await showConfirmDialog({
    ...pictureOfNew(wanted),
    title: 'Reset Character',
    message: "Are you sure you want to reset this character to level 1?\n\nThis can't be undone.",
    button: 'Reset',
    binding: true,
  });
  if (!sure) return;
  // The first character takes the whole account along, and the player out of the village.
  const leaving = { title: 'Reset Character', button: 'Reset', name: wanted.name };
  // For slot 2 the first half is true and keepLoginCode isn't called. For slot 0 its answer
  // decides, and a no ends here with nothing sent.
  if (wanted.slot > 0 || (await keepLoginCode(leaving))) {
    // The id is read just before sending, after all questions, so that it names the character that
    // is really about to be replaced.
    await sendReset({ ...wanted, replaces: dataStore.playerIdOfSlot(wanted.slot) });
  }
};

/**
 * One flag for all slots. The wait for the confirm dialog lies inside its during call too.
 */
const resetting = new BusyFlag();

export const resetSlotCharacter = (slot: CharacterSlot): Promise<unknown> =>
  resetting.during(async () => {
    if (!holdsCharacter(slot)) return;
    playSoundEffect(MenuSound.tap);
    const isMain = slot === 0;
    // An id of 0 means an empty slot. With the ids 12, 0, 7 the main character isn't reset here,
    // as slot 2 still holds 7, and the player is told how to go about it. With 12, 0, 0 it goes
    // on.
    if (isMain && dataStore.playerIdsOfSlots().some((player, other) => other > 0 && player > 0))
      return tellHowToReset();
    if (!wearsNothing(slot)) return tellToUndress(slot);
    const text = 'Resetting this character will allow you to start your adventure anew from level 1.';
    const loss = '\n\nThis is your main character: Shards, purchases, collections and your House will be lost too.';
    // A yes changes nothing on the server yet. It only opens the character creation, as the reset
    // needs a successor to be sent with it.
    if (await showConfirmDialog(critical(slot, 'Reset Character', isMain ? text + loss : text))) {
      openCharacterCreation(slot, true);
    }
  });

/**
 * Slot 0 is a sure place to go to, since deleteSlotCharacter turns it down. The player ids are
 * awaited before the switch, so that it starts from the slots as they are after the deletion.
 */
const leaveEmpty = async (slot: CharacterSlot): Promise<void> => {
  showNpcMessage(chief('Adventurers! They come and go all the time...', 4));
  forgetSlotData(slot);
  closeOverlaySlot();
  await storeRefresh('playerID');
  await switchCharacterSlot(0);
};

export const deleteSlotCharacter = playerAction({
  exchange: deleteCharacter,
  request: (slot: CharacterSlot) => ({ slot, player: dataStore.playerIdOfSlot(slot) }),
  // The main slot and empty slots are turned down silently. For the others refuseDressed decides.
  check: (slot) => (slot < 1 || !holdsCharacter(slot) ? {} : refuseDressed(slot)),
  sound: MenuSound.tap,
  ask: (slot) =>
    critical(slot, 'Delete Character', 'Deleting this character will allow you to create a new one later on.'),
  answers: {
    [CharacterStatus.done]: { after: (_answer, slot) => leaveEmpty(slot) },
    [CharacterStatus.refused]: { refresh: ['playerID'], after: (_answer, slot) => tellToUndress(slot) },
    [CharacterStatus.slotNotOwned]: otherThanKnown,
  },
  otherwise: {},
  lost: {
    in: ['playerID'],
    changesWhoPlays: true,
    // The reverse of creation: here an empty slot proves that the request arrived.
    answer: (slot) => !holdsCharacter(slot) && { status: CharacterStatus.done },
  },
});

/**
 * The parts of the store that a merge can change. They are fetched anew after success, after an
 * unexpected answer and after a lost one, so a new kind of possession that merges along belongs in
 * this list.
 */
const broughtAlong = [
  'playerID',
  'purchaseData',
  'heroes',
  'skins',
  'titles',
  'flaresHP',
  'flaresProfile',
  'flaresRanking',
  'houseObj',
  'houseLayout',
] as const;

interface Merge {
  slot: CharacterSlot;
  name: string;
  code: string;
  /** The server doesn't know it. */
  onWrong: (field: 'name' | 'code') => void;
}

/** Takes the character of another account in, with what that account had bought and collected. */
export const mergeCharacterIntoSlot = playerAction({
  exchange: mergeCharacter,
  // Picks the fields one by one, so that the onWrong callback stays out of the message.
  request: ({ slot, name, code }: Merge) => ({ slot, name, code }),
  // The name is judged before the code, so with both wrong the player hears of the code only once
  // the name passes. A filled code yields false, which lets the request go out.
  check: ({ name, code }) => {
    if (!checkCharacterName(name, { ownName: false })) return {};
    return code === '' && { say: villageGuard("You'll also need the Merge Code for that account!") };
  },
  answers: {
    [MergeStatus.merged]: {
      sound: MenuSound.tap,
      refresh: broughtAlong,
      after: (_answer, { slot }) => {
        // Forgetting comes before fetching; the other way round, the fresh data would be thrown
        // away.
        forgetSlotData(slot);
        refreshSlotData(slot);
      },
    },
    [MergeStatus.wrongCode]: {
      say: villageGuard('The Merge Code you specified is not valid.'),
      after: (_answer, { onWrong }) => onWrong('code'),
    },
    [MergeStatus.levelTooHigh]: {
      say: villageGuard(
        "Your main character's level can't be lower than that of the character you are trying to merge.",
      ),
    },
    [MergeStatus.unknownName]: {
      say: villageGuard("I couldn't find anyone by that name!"),
      after: (_answer, { onWrong }) => onWrong('name'),
    },
  },
  otherwise: { say: undelivered(4), refresh: broughtAlong },
  lost: {
    in: broughtAlong,
    // As with creation, this relies on the slot having been empty when the merge began.
    answer: ({ slot }) => holdsCharacter(slot) && { status: MergeStatus.merged },
    say: ({ name }) => chief(`${name} lives with you from now on!`, 4),
  },
});
