/*
 * Gives each account one chest a day out of a cycle of seven, and shows which were opened and what
 * they held. The account's dailyChests carry the state: the rewards opened so far, whose count is
 * also the index of the next chest, the day of the last opening and the number of the cycle.
 * Opening a chest draws its content only then, and a full cycle is replaced when the next day
 * begins.
 */
import { catalogues } from '../../content/catalogues.ts';
import { DeedStatus } from '../../protocol/exchange.ts';
import {
  type DailyReward,
  fetchRewardState,
  fetchRewardTable,
  openDailyChest,
  RewardKind,
} from '../../protocol/messages/rewards.ts';
import { heldOf } from '../../rules/gains.ts';
import { floorsForLevel } from '../../rules/levels.ts';
import { MAX_RESOURCE } from '../../rules/numbers.ts';
import { gainReward } from '../../rules/rewards.ts';
import { dayOf } from '../calendar.ts';
import type { Chance } from '../chance.ts';
import { type Asker, answer, atNewDay } from '../handlers.ts';
import { keep, valuesOf } from '../playerValues.ts';
import type { Character } from '../state/character.ts';

const { shards, resource, coins } = RewardKind;
/** The kinds of a cycle's seven chests are known, their content isn't. The last ones hold the most. */
const chests: { kind: RewardKind; least: number; most: number }[] = [
  { kind: shards, least: 2, most: 4 },
  { kind: resource, least: 3, most: 6 },
  { kind: coins, least: 50, most: 100 },
  { kind: shards, least: 4, most: 8 },
  { kind: resource, least: 6, most: 10 },
  { kind: coins, least: 100, most: 200 },
  { kind: shards, least: 15, most: 25 },
];

const fill = (chance: Chance, character: Character, chest: (typeof chests)[number]): DailyReward => {
  const { level } = character.basicData;
  // The drawn amount is settled under a name, by which the tests force it.
  const amount = chance.settle('dailyRewardAmount', () => chance.whole(chest.least, chest.most));
  // Only coins grow with the level: 60 drawn at level 3 make 180.
  if (chest.kind !== resource) return { kind: chest.kind, amount: chest.kind === coins ? amount * level : amount };
  const floors = floorsForLevel(level);
  // Collects the numbers of resources that are not hidden, belong to a floor within the
  // character's reach and have room for the whole amount. Holding 97 of at most 100 leaves room
  // for 3, but not for 4.
  const fitting = catalogues.resources.flatMap(({ hidden, floor }, of) =>
    !hidden && floor <= floors && heldOf(character, of) + amount <= MAX_RESOURCE ? [of] : [],
  );
  if (fitting.length > 0) return { kind: resource, resource: chance.pick(fitting), amount };
  // Whoever has no room for anything gets coins, as many as the next chest of them holds.
  const next = chests.slice(chests.indexOf(chest)).find(({ kind }) => kind === coins)!;
  // The amount is drawn anew from the coin chest's range, so the second chest falls back on 50 to
  // 100 and the fifth on 100 to 200. This goes one level deep, because coins return before any
  // search for room.
  return fill(chance, character, next);
};

/**
 * After the seventh chest the count alone refuses, until a new day has emptied the list.
 */
const canOpen = ({ game, account: { dailyChests } }: Asker): boolean =>
  dailyChests.opened.length < chests.length && dailyChests.lastDay < dayOf(game.clock.now());

export const dailyChest = [
  answer(fetchRewardState, (asker) => ({
    tableId: asker.account.dailyChests.cycle,
    day: asker.account.dailyChests.opened.length,
    canOpen: canOpen(asker),
  })),

  answer(fetchRewardTable, ({ account: { dailyChests } }) => ({
    days: chests.map(({ kind }, day) => dailyChests.opened[day] ?? { kind }),
  })),

  answer(openDailyChest, (asker) => {
    if (!canOpen(asker)) return { status: DeedStatus.refused };
    const { game, account, character } = asker;
    const { opened } = account.dailyChests;
    const reward = fill(game.chance, character, chests[opened.length]!);
    const amount = reward.amount!;
    keep(asker, gainReward(valuesOf(asker), reward));
    // The reward is stored as it was given, so the table later shows coins where a resource chest
    // had to fall back.
    account.dailyChests = { ...account.dailyChests, opened: [...opened, reward], lastDay: dayOf(game.clock.now()) };
    return { status: DeedStatus.done, reward: { ...reward, amount } };
  }),

  atNewDay([fetchRewardState.request.encode({})], (account, { day }) => {
    // A cycle ends by its seventh chest, not by the calendar, so skipped days lose nothing. If
    // today is day 20, a last day of 49 is lowered to 19. Cycle 254 is followed by 255, and 255 by
    // 1.
    const { cycle, opened, lastDay } = account.dailyChests;
    // Nobody has opened the new day's, whatever a clock said that was ahead.
    account.dailyChests.lastDay = Math.min(lastDay, day - 1);
    // The client takes number 0 for a table that it has never seen.
    if (opened.length === chests.length) account.dailyChests = { cycle: (cycle % 255) + 1, opened: [], lastDay: 0 };
  }),
];
