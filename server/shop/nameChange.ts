/*
 * Renames a character if the rules allow it and nobody else bears the name.
 */
import { changeName, NameChangeStatus } from '../../protocol/messages/shop.ts';
import { rename } from '../../rules/shop/nameChange.ts';
import { answer } from '../handlers.ts';
import { isNameTaken } from '../players/players.ts';
import { keep, valuesOf } from '../playerValues.ts';

export const nameChange = [
  answer(changeName, (asker, { name }) => {
    const renamed = rename(valuesOf(asker), name);
    // Refusals by the rules come first; a taken name returns before anything is kept.
    const isTaken = typeof renamed !== 'number' && isNameTaken(asker.game, name, asker.character);
    return { status: isTaken ? NameChangeStatus.taken : keep(asker, renamed) };
  }),
];
