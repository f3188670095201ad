import { isCharacterName, LONGEST_NAME } from '../../rules/characterName.ts';
import { showNpcMessage } from '../app/npcMessages.ts';
import { messenger, villageGuard } from '../app/speakers.ts';

const fault = (name: string, ownName: boolean): string | undefined => {
  if (name === '') return "A name can't be that short";
  if (name.length > LONGEST_NAME) {
    return ownName ? 'This name is too long for me to remember, pick another one' : 'Nobody here has such a long name';
  }
  return isCharacterName(name) ? undefined : 'That is not a valid name around here';
};

export const nameTaken = messenger(
  'There is already someone else going by that name, please choose a different one',
  2,
);

/** Tests a name as it was typed, and tells the player what is wrong with it. */
export const checkCharacterName = (
  name: string,
  {
    /** The player picks it for a character, instead of naming somebody else. */
    ownName = true,
    speaker = villageGuard,
  } = {},
): boolean => {
  const text = fault(name, ownName);
  if (text) showNpcMessage({ ...speaker(text), givesWay: true });
  return !text;
};
