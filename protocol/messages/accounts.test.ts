/*
 * Pins the exact bytes of account frames, each case giving a name, a frame, its values and the
 * bytes expected for them.
 */
import { checkFrames } from '../testing/checkFrames.ts';
import { createCharacter, deleteCharacter, fetchSlotData, saveOptions } from './accounts.ts';

// Numbers from the server have their high byte first, those from the client their low byte first,
// as in the deletion.
checkFrames([
  [
    'the default options',
    saveOptions,
    { options: [false, false, false, false, false, true, true, false, false, false] },
    [28, 0, 0, 0, 0, 0, 1, 1, 0, 0, 0],
  ],
  [
    'a new character with a player id that takes three bytes',
    createCharacter.replies[0]!,
    { status: 0, player: 70_000 },
    [136, 0, 1, 17, 112],
  ],
  ['a refused character', createCharacter.replies[0]!, { status: 4 }, [136, 4]],
  ['a character to delete', deleteCharacter.request, { slot: 3, player: 0x01020304 }, [137, 3, 4, 3, 2, 1]],
  [
    'charges of slot 2',
    fetchSlotData.replies[0]!,
    { sort: 1, slot: 2, dayStart: 60, charges: [5, 3, 0, 0, 0, 0, 0, 5], grandDungeonCharges: 4 },
    [133, 1, 2, 0, 0, 0, 60, 53, 0, 0, 5, 4],
  ],
]);
