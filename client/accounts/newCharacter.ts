import { when } from 'mobx';
import { SignUpStatus } from '../../protocol/messages/login.ts';
import type { Colour } from '../../rules/numbers.ts';
import { type BasePath, masteryPathInfos } from '../../rules/stats/masteryPaths.ts';
import { showConfirmDialog } from '../app/confirmDialog.ts';
import { type NpcMessage, showNpcMessage } from '../app/npcMessages.ts';
import { messenger, undelivered } from '../app/speakers.ts';
import { waitOverlay } from '../app/waitOverlay.ts';
import { connectToServer, isServerConnected, isSigningUp } from '../net/login.ts';
import { signUpCheck } from '../net/signUp.ts';
import { nameTaken } from './characterName.ts';

export const tooManyNewcomers = messenger(
  'So many newcomers from your place today! Please try again in a few minutes.',
  2,
);

const refusals: { [status: number]: NpcMessage } = {
  [SignUpStatus.nameTaken]: { ...nameTaken, givesWay: true },
  [SignUpStatus.tooMany]: tooManyNewcomers,
  [SignUpStatus.villageFull]: messenger('The village is full right now. Please try again later!', 2),
};

/** Asks once more, and creates the account's first character. The village opens by itself when that went well. */
export const confirmCreateCharacter = async (path: BasePath, colour: Colour, name: string): Promise<void> => {
  const { name: pathName, skins } = masteryPathInfos[path]!;
  // A guest whom only the server still knew may come back over a slow line.
  const comesBack = new AbortController();
  const stopWaiting = when(isServerConnected, () => comesBack.abort());
  const confirmed = await showConfirmDialog({
    title: 'New Character',
    message: `Are you sure you want to create a ${pathName} named ${name}?`,
    icon: `skins/${skins[0]}.png`,
    colour,
    mirrored: true,
    button: 'Confirm',
    signal: comesBack.signal,
  });
  stopWaiting();
  if (!confirmed) return;
  waitOverlay.show();
  // When there is no connection, the player has been told why.
  if (isSigningUp() || (await connectToServer()) === 'noCharacter') {
    const status = await signUpCheck(path, colour, name);
    if (status === SignUpStatus.accepted) return;
    showNpcMessage(refusals[status] ?? undelivered());
  }
  waitOverlay.hide();
};
