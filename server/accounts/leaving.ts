/*
 * Handles the ways an account ends: deletion after a waiting time, and merging its character into
 * another account by a code. A deletion only sets a time; `eraseWhenLeft` later compares it with
 * the clock and erases. A merge goes from `getMergeCode` on the giving account to `mergeCharacter`
 * on the receiving one, which hands everything over and then erases the giver.
 */
import {
  DeletionMark,
  getMergeCode,
  MergeCodeStatus,
  MergeStatus,
  mergeCharacter,
  toggleDeletion,
} from '../../protocol/messages/accounts.ts';
import { LoginStatus } from '../../protocol/messages/login.ts';
import { isUndressed } from '../../rules/equipmentSets.ts';
import { DAY } from '../../rules/numbers.ts';
import { collections, joinCounts } from '../../rules/shop/purchases.ts';
import { greet } from '../connections/greeting.ts';
import type { Game } from '../game.ts';
import { answer } from '../handlers.ts';
import { leaveForGood } from '../party/connections.ts';
import type { Account } from '../state/account.ts';
import { nameKey } from '../state/accounts.ts';
import { hashOf, isCodeOf, newCode } from './secrets.ts';

const DELETED_AFTER = 3 * DAY;
/** A client that got no answer asks once more. */
const SAME_REQUEST = 5_000;
const MERGE_CODE_LENGTH = 24;
/**
 * In seconds, as the client is told; the clock counts milliseconds, hence the factor 1000 where
 * the code is stored.
 */
const MERGE_CODE_SECONDS = 30 * 60;

/** Takes an account out of the game. Whoever still plays it is sent away, and nobody waits for them. */
const erase = (game: Game, account: Account): void => {
  const presence = game.online.get(account);
  if (presence) greet(game, presence.connection, LoginStatus.unknownCredentials);
  game.accounts.remove(account);
  for (const character of account.characters) if (character) leaveForGood(game, character.player);
};

/** Erases an account whose owner wanted it and didn't come back in time. True when it is gone. */
export const eraseWhenLeft = (game: Game, account: Account): boolean => {
  // A time of 0 means no mark. Without the first test every unmarked account would be due.
  const isLeft = account.deletionAt > 0 && account.deletionAt <= game.clock.now();
  if (isLeft) erase(game, account);
  return isLeft;
};

/**
 * Keeps the order and drops repeats: [30, 5] and [5, 7] give [30, 5, 7].
 */
const union = (own: number[], others: number[]): number[] => [...new Set([...own, ...others])];

/** What the account had bought and collected goes on with its character. Shards that were earned stay behind. */
const handOver = (from: Account, to: Account, slot: number): void => {
  // The character object itself moves, so its player id stays the same.
  to.characters[slot] = from.characters[0]!;
  for (const key of [...Object.values(collections), 'titles'] as const) {
    to[key] = union(to[key], from[key]);
  }
  to.houseObj = union(to.houseObj, from.houseObj);
  to.houseLayout = union(to.houseLayout, from.houseLayout);
  const [own, other] = [to.purchaseData, from.purchaseData];
  // Unlinked shards add up, the higher restriction holds, and of the chests the first 255 stay,
  // the receiver's own before the others.
  to.purchaseData = {
    ...joinCounts(own, other),
    unlinkedShards: own.unlinkedShards + other.unlinkedShards,
    restrictions: Math.max(own.restrictions, other.restrictions),
    chests: [...own.chests, ...other.chests].slice(0, 255),
  };
  // The oldest come first again, whichever account they came from.
  to.chestsForTokens = [...to.chestsForTokens, ...from.chestsForTokens].sort((one, two) => one.since - two.since);
};

export const leaving = [
  answer(toggleDeletion, ({ game, account }) => {
    const now = game.clock.now();
    const isMarked = account.deletionAt > 0;
    // A repeat gets the present state and changes nothing. After marking, a request 4 seconds
    // later is answered "on"; one 6 seconds later takes the mark off.
    if (now - account.deletionToggled < SAME_REQUEST) return { marked: isMarked ? DeletionMark.on : DeletionMark.off };
    if (!isUndressed(account.characters[0]!)) return { marked: DeletionMark.refused };
    account.deletionToggled = now;
    account.deletionAt = isMarked ? 0 : now + DELETED_AFTER;
    return { marked: isMarked ? DeletionMark.off : DeletionMark.on };
  }),

  answer(getMergeCode, ({ game, account }) => {
    const [main, ...others] = account.characters;
    if (others.some((character) => character !== null)) return { status: MergeCodeStatus.hasOthers };
    if (!isUndressed(main!)) return { status: MergeCodeStatus.refused };
    const code = newCode(MERGE_CODE_LENGTH);
    // Only the hash is kept, and a new code replaces the one before.
    account.mergeCode = { hash: hashOf(code), until: game.clock.now() + MERGE_CODE_SECONDS * 1000 };
    return { status: MergeCodeStatus.given, code, seconds: MERGE_CODE_SECONDS };
  }),

  answer(mergeCharacter, ({ game, account }, { slot, name, code }) => {
    const { purchaseData, characters } = account;
    if (slot === 0 || slot > purchaseData.characterSlots || characters[slot]) return { status: MergeStatus.refused };
    // Whoever guesses waits, and nobody else: the code is too long to be guessed by many, and its owner may be in a hurry.
    const tries = `merges of ${characters[0]!.player}`;
    if (!game.wrongTries.mayTry(tries)) return { status: MergeStatus.refused };
    const from = game.accounts.find('name', nameKey(name));
    // The name has to be that of the main character, so an account found through another of its
    // characters doesn't count.
    const isMain = from && nameKey(from.characters[0]!.basicData.name) === nameKey(name);
    if (!isMain || from === account || from.blocked) return { status: MergeStatus.unknownName };
    const { hash, until } = from.mergeCode;
    // An outdated code counts as a wrong try just like a mistyped one.
    if (until < game.clock.now() || !isCodeOf(code, hash)) {
      game.wrongTries.wrong(tries);
      return { status: MergeStatus.wrongCode };
    }
    const [taken, ...others] = from.characters;
    // Checked again because a character may have been made after the code was given; only the main
    // one would move, and the rest would be erased.
    if (others.some((character) => character !== null)) return { status: MergeStatus.wrongCode };
    if (taken!.basicData.level > characters[0]!.basicData.level) return { status: MergeStatus.levelTooHigh };
    // Has to come before the erasing, which takes the giver and its code out of the game.
    handOver(from, account, slot);
    erase(game, from);
    return { status: MergeStatus.merged };
  }),
];
