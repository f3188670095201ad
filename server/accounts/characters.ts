/*
 * Switches, creates, deletes and resets the characters in an account's slots. Slot 0 holds the
 * main character and is never deleted, only reset; the extra slots hold a character or null.
 * Creating and resetting share the same checks and the same way to a new character, which comes
 * last because it counts towards a limit. Whoever stops being played or is removed first leaves
 * for good.
 */
import type { RequestOf } from '../../protocol/exchange.ts';
import {
  CharacterStatus,
  createCharacter,
  deleteCharacter,
  resetCharacter,
  switchSlot,
} from '../../protocol/messages/accounts.ts';
import { isUndressed } from '../../rules/equipmentSets.ts';
import { dayOf } from '../calendar.ts';
import { type Asker, answer } from '../handlers.ts';
import { leaveForGood } from '../party/connections.ts';
import { isNameTaken } from '../players/players.ts';
import { type Account, newAccount } from '../state/account.ts';
import type { Character } from '../state/character.ts';
import { isPossible, makeCharacter } from './makeCharacter.ts';

type Wanted = RequestOf<typeof createCharacter>;

/**
 * Slot 0 counts as owned even with no extra slots; with `characterSlots` at 1, slots 0 and 1 are
 * owned.
 */
const isOwned = ({ purchaseData }: Account, slot: number): boolean => slot <= purchaseData.characterSlots;

/** A character that takes the place of another may take its name too. */
const refusalOf = ({ game, account }: Asker, wanted: Wanted, before?: Character): CharacterStatus | undefined => {
  if (!isPossible(wanted)) return CharacterStatus.refused;
  // Only accounts with a sign-in need a name that is free; for a guest the lookup is skipped.
  const isTaken = account.signIns.length > 0 && isNameTaken(game, wanted.name, before);
  return isTaken ? CharacterStatus.nameTaken : undefined;
};

/** What takes a new id, unless too many were taken from there lately. */
const makeAnother = ({ game, account }: Asker, wanted: Wanted): Character | undefined =>
  game.characterLimit.takes(game.householdOf(account)) ? makeCharacter(game, account, wanted) : undefined;

/** Keeps who the player is, and nothing else. */
const startAnew = (account: Account, first: Character, today: number): void => {
  const { guestCodeHash, signIns, devices, blocked } = account;
  // Overwrites the fields of the same object, so whoever holds the account goes on with the fresh
  // one. The kept fields come last and win over the new ones.
  Object.assign(account, newAccount(today), { guestCodeHash, signIns, devices, blocked });
  account.characters[0] = first;
};

export const characters = [
  answer(switchSlot, ({ game, account, character: left }, { slot }) => {
    const character = account.characters[slot];
    if (!character || !isOwned(account, slot)) return { status: CharacterStatus.refused };
    // Switching to the slot already in play must not throw the player out of anything.
    if (character !== left) leaveForGood(game, left.player);
    account.slot = slot;
    return { status: CharacterStatus.done, slot, player: character.player };
  }),

  answer(createCharacter, (asker, wanted) => {
    const { account } = asker;
    const { slot } = wanted;
    // Worked out early but returned after the slot checks, so a bad slot is reported before a bad
    // name.
    const refusal = refusalOf(asker, wanted);
    if (slot === 0 || slot >= account.characters.length) return { status: CharacterStatus.refused };
    if (!isOwned(account, slot)) return { status: CharacterStatus.slotNotOwned };
    if (account.characters[slot]) return { status: CharacterStatus.wrongSlot };
    if (refusal) return { status: refusal };
    const character = makeAnother(asker, wanted);
    if (!character) return { status: CharacterStatus.tooMany };
    account.characters[slot] = character;
    return { status: CharacterStatus.done, player: character.player };
  }),

  answer(deleteCharacter, ({ game, account }, { slot, player }) => {
    const character = account.characters[slot];
    // The client then asks again who lives where.
    if (slot === 0 || character?.player !== player) return { status: CharacterStatus.slotNotOwned };
    if (!isUndressed(character)) return { status: CharacterStatus.refused };
    leaveForGood(game, player);
    account.characters[slot] = null;
    // The slot in play must not point at null, so play goes back to the main character.
    if (account.slot === slot) account.slot = 0;
    return { status: CharacterStatus.done };
  }),

  answer(resetCharacter, (asker, wanted) => {
    const { game, account } = asker;
    const { slot } = wanted;
    const before = account.characters[slot];
    if (!before) return { status: CharacterStatus.wrongSlot };
    const refusal = refusalOf(asker, wanted, before);
    if (refusal) return { status: refusal };
    if (!isUndressed(before)) return { status: CharacterStatus.refused };
    // Compares objects, so the character being reset doesn't count as another one.
    const others = account.characters.some((character) => character && character !== before);
    // A reset of slot 0 renews the whole account, and the others would be lost with it.
    if (slot === 0 && others) return { status: CharacterStatus.wrongSlot };
    const character = makeAnother(asker, wanted);
    if (!character) return { status: CharacterStatus.tooMany };
    // Only now is the new character certain; after a refusal above, the old one plays on.
    leaveForGood(game, before.player);
    if (slot === 0) startAnew(account, character, dayOf(game.clock.now()));
    else account.characters[slot] = character;
    return { status: CharacterStatus.done };
  }),
];
