import { LoginStatus } from '../../protocol/messages/login.ts';
import { pushNotice, ServerNotice } from '../../protocol/messages/notices.ts';
import { gainShards } from '../../rules/gains.ts';
import { greet } from '../connections/greeting.ts';
import { resumeFights, stopFights } from '../fight/party/fightClock.ts';
import { endWaiting } from '../fight/party/keeperHelp.ts';
import { isFighting } from '../fight/party/runningFights.ts';
import type { Game } from '../game.ts';
import type { Account } from '../state/account.ts';
import { nameKey } from '../state/accounts.ts';

/** Keeps everybody out of the game, or lets them in again. Nobody loses a fight by that. */
export const setMaintenance = (game: Game, on: boolean): void => {
  if (on === game.maintenance) return;
  game.maintenance = on;
  if (on) {
    stopFights(game);
    for (const { connection, character } of game.online.values()) {
      // Their phones would call them to a match.
      if (!isFighting(game, character.player)) endWaiting(game, character.player);
      greet(game, connection, LoginStatus.maintenance);
    }
  } else {
    resumeFights(game);
    game.standings.hasNews = true;
  }
};

export const setBlocked = (game: Game, account: Account, blocked: boolean): void => {
  game.accounts.change(account).blocked = blocked;
  const presence = game.online.get(account);
  if (blocked && presence) greet(game, presence.connection, LoginStatus.blocked);
};

export const tellNotice = (game: Game, account: Account, content: { notice: number; minutes: number }): void => {
  // Its words promise them.
  if (content.notice === ServerNotice.specialThanks) {
    Object.assign(game.accounts.change(account), gainShards(account, 10));
  }
  game.online.get(account)?.connection.push(pushNotice, content);
};

/** What the operator may want, each as it has to be said. */
const examples = {
  notice: { notice: 0, minutes: 5 },
  maintenance: true,
  block: { player: 'Ana70012', blocked: true },
};
type Orders = typeof examples;

const LAST_NOTICE = Math.max(...Object.values(ServerNotice));
const MOST_MINUTES = 255;

const isWithin = (number: number, most: number): boolean => Number.isInteger(number) && number >= 0 && number <= most;

/** Each looks at everything first, and changes nothing before all of them have. */
const orders: { [O in keyof Orders]: (game: Game, wanted: Orders[O]) => () => string } = {
  notice: (game, { notice, minutes }) => {
    if (!isWithin(notice, LAST_NOTICE)) throw new Error(`There are only notices from 0 to ${LAST_NOTICE}.`);
    if (!isWithin(minutes, MOST_MINUTES)) throw new Error(`Minutes are whole, from 0 to ${MOST_MINUTES}.`);
    return () => {
      for (const account of game.online.keys()) tellNotice(game, account, { notice, minutes });
      return `Players who were told: ${game.online.size}.`;
    };
  },
  maintenance: (game, on) => () => {
    setMaintenance(game, on);
    return on ? 'The game is closed.' : 'The game is open.';
  },
  block: (game, { player, blocked }) => {
    const account = game.accounts.find('name', nameKey(player));
    if (!account) throw new Error(`No player has the name "${player}".`);
    return () => {
      setBlocked(game, account, blocked);
      return blocked ? `${player} is blocked.` : `${player} may come in.`;
    };
  },
};

/** Whether something has the form of an example, with nothing missing and nothing beside. */
const isLike = (value: unknown, example: unknown): boolean => {
  if (typeof value !== typeof example || value === null) return false;
  if (typeof example !== 'object') return true;
  const fields = Object.entries(example as object);
  const isKnown = ([name, field]: [string, unknown]) => isLike((value as Record<string, unknown>)[name], field);
  return Object.keys(value as object).length === fields.length && fields.every(isKnown);
};

/** Gives back what to do for the operator, which tells how it went. Throws when anything about it is wrong. */
export const understand = (game: Game, wanted: unknown): (() => string) => {
  const entries = Object.entries(wanted ?? {}) as [keyof Orders, never][];
  const isOrder = ([name, value]: [keyof Orders, unknown]) =>
    Object.hasOwn(examples, name) && isLike(value, examples[name]);
  if (entries.length === 0 || !entries.every(isOrder)) {
    throw new Error(`These words are known, each in this form: ${JSON.stringify(examples)}`);
  }
  const deeds = entries.map(([name, value]) => orders[name](game, value));
  return () => deeds.map((act) => act()).join(' ');
};
