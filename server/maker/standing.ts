import { TIME_OUT } from '../../rules/maker/sets.ts';
import { DAY, HOUR, type Milliseconds } from '../../rules/numbers.ts';
import type { PublishedDungeon } from '../../rules/values.ts';
import { randomNumbers } from '../chance.ts';
import { rewards } from '../fight/balanceTable.ts';
import type { OpenDungeon } from './dungeons.ts';
import { toughnessOf } from './toughness.ts';

/** What each defeat adds to the bonus, and each completion takes off. */
const BONUS_STEP = 10;
const MOST_BONUS = 300;

/** How many times the loot of a normal dungeon such a bonus brings. It never brings less. */
export const lootFactor = (bonus: number): number => Math.max(1, bonus / 100);

/** A new dungeon makes villagers curious: the second one comes after half an hour or so, the thirtieth after three days. */
const FIRST_PAUSE = HOUR / 2;
const PAUSE_DOUBLES_AFTER = 6 * HOUR;

/** What a defeat brings the maker: the coins of the floor's boss, half as much again for each full day on the list. */
export const defeatFee = ({ floor, published: { at } }: OpenDungeon, now: Milliseconds): number => {
  const days = Math.floor(Math.min(now - at, TIME_OUT) / DAY);
  return Math.round(rewards.floorCoins[floor]! * rewards.coins.boss * (1 + days / 2));
};

/** What everybody who comes brings, however it ends. */
export const entryFee = (dungeon: OpenDungeon, now: Milliseconds): number => Math.round(defeatFee(dungeon, now) / 10);

/** Villagers fail as often as players who know how to fight. */
const failureChance = (toughness: number): number => Math.min(0.5, 0.18 * toughness);

interface Fared extends Pick<PublishedDungeon, 'loot' | 'challengers' | 'completions'> {
  /** From the last villager to the next one. */
  since: Milliseconds;
  until: Milliseconds;
}
/** A list asks for a hundred dungeons, and hours pass between two villagers. */
const known = new WeakMap<OpenDungeon, Fared>();

/** How villagers have fared until now. It follows from the dungeon and its luck, so nothing has to happen for it. */
const villagersIn = (dungeon: OpenDungeon, now: Milliseconds): Fared => {
  const last = known.get(dungeon);
  if (last && last.since <= now && now < last.until) return last;
  const { player, published, rooms } = dungeon;
  const random = randomNumbers(player, published.at / 1000, ...(published.luck === undefined ? [] : [published.luck]));
  const fails = failureChance(toughnessOf(rooms));
  const end = Math.min(now, published.at + TIME_OUT);
  const fared: Fared = { loot: 0, challengers: 0, completions: 0, since: published.at, until: published.at };
  for (;;) {
    fared.until += FIRST_PAUSE * (0.5 + random()) * (1 + (fared.until - published.at) / PAUSE_DOUBLES_AFTER);
    if (fared.until > end) break;
    fared.since = fared.until;
    fared.challengers++;
    fared.loot += entryFee(dungeon, fared.since);
    if (random() < fails) fared.loot += defeatFee(dungeon, fared.since);
    else fared.completions++;
  }
  known.set(dungeon, fared);
  return fared;
};

/** How a dungeon stands: what players have made of it, and the villagers with them. */
export const standingOf = (dungeon: OpenDungeon, now: Milliseconds): PublishedDungeon => {
  const { published } = dungeon;
  const { loot, challengers, completions } = villagersIn(dungeon, now);
  const beaten = published.completions + completions;
  const defeats = (published.defeats ?? 0) + challengers - completions;
  return {
    ...published,
    bonus: Math.min(MOST_BONUS, Math.max(0, published.bonus + BONUS_STEP * (defeats - beaten))),
    loot: published.loot + loot,
    challengers: published.challengers + challengers,
    completions: beaten,
  };
};
