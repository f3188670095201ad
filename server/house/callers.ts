import { emojis } from '../../rules/house/emojis.ts';
import { HOUR, MINUTE } from '../../rules/numbers.ts';
import type { Game } from '../game.ts';
import type { Villager } from '../players/villagers.ts';
import type { Account } from '../state/account.ts';

const MOST_VISITS = 30;
/** Villagers look who is new, and come a few times a day. */
const FIRST_CALL = 15 * MINUTE;
const CALLS_AT_ONCE = 3;
const BY_ACQUAINTANCES = 0.8;
const LEAVE_EMOJI = 0.7;

/**
 * Each visitor stands in the book once, the newest first. Whoever only looks in again takes no emoji back. False when the
 * book says so already.
 */
export const enter = (host: Account, visitor: number, emoji = 0): boolean => {
  const [newest] = host.playerHouseVisits;
  if (newest?.visitor === visitor && (emoji === 0 || newest.emoji === emoji)) return false;
  const others = host.playerHouseVisits.filter((visit) => visit.visitor !== visitor);
  const before = host.playerHouseVisits.find((visit) => visit.visitor === visitor);
  const visit = { visitor, emoji: emoji || (before?.emoji ?? 0) };
  host.playerHouseVisits = [visit, ...others].slice(0, MOST_VISITS);
  return true;
};

const callerFor = ({ villagers, chance }: Game, { visitedVillagers, characters }: Account): Villager => {
  const known = [...visitedVillagers, ...characters.flatMap((character) => character?.followedList ?? [])];
  const acquaintances = villagers.filter(({ player }) => known.includes(player));
  const fromThem = acquaintances.length > 0 && chance.next() < BY_ACQUAINTANCES;
  return chance.pick(fromThem ? acquaintances : villagers);
};

/** Lets those come who would have come since somebody last looked. */
export const receiveCallers = (game: Game, account: Account): void => {
  const now = game.clock.now();
  if (account.nextCall === 0) account.nextCall = now + FIRST_CALL;
  for (let calls = 0; account.nextCall <= now && calls < CALLS_AT_ONCE; calls++) {
    enter(account, callerFor(game, account).player, game.chance.next() < LEAVE_EMOJI ? game.chance.pick(emojis) : 0);
    account.nextCall += game.chance.whole(4, 10) * HOUR;
  }
  // Whoever was away for long finds a few visits, not all of them.
  account.nextCall = Math.max(account.nextCall, now);
};
