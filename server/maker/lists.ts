/*
 * Turns rankings of dungeons into the lists that players see, and counts what those lists hold. A
 * floor's ranking comes from the game's boards, while the one for fellows is built anew for each
 * request. Both go through the same choice, which puts the richer dungeons first, drops what the
 * player may not or need not see, and stops at the limit.
 */
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { DungeonOrder } from '../../protocol/messages/maker.ts';
import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import { isListedAt, TIME_OUT } from '../../rules/maker/sets.ts';
import { FLOOR_COUNT, type FloorIndex } from '../../rules/numbers.ts';
import type { Asker } from '../handlers.ts';
import { lookAtAll } from '../lookAtAll.ts';
import { playerOf } from '../players/players.ts';
import type { Board } from '../rankings/board.ts';
import { Ranking } from '../rankings/ranking.ts';
import {
  dungeonOf,
  hardestDungeons,
  newestDungeons,
  type OpenDungeon,
  type RankedDungeon,
  rankedDungeon,
} from './dungeons.ts';
import { lootFactor, standingOf } from './standing.ts';

/** Nobody reads further. */
const MOST_LISTED = 100;

/**
 * Maker and time must both match, so a dungeon that is published anew can be challenged again.
 */
export const hasChallenged = ({ character }: Asker, { player, published }: OpenDungeon): boolean =>
  character.challenged.some(({ maker, at }) => maker === player && at === published.at);

/**
 * The time is read once, so that a whole list is judged by the same moment.
 */
const isOthers = ({ game, character }: Asker): ((dungeon: OpenDungeon) => boolean) => {
  const now = game.clock.now();
  return ({ player, published }) => player !== character.player && isListedAt(published.at, now);
};

/** All dungeons of a ranking, in its order. */
const lookAtDungeons = lookAtAll(
  ({ length }: Ranking<RankedDungeon>) => length,
  ({ clock }, ranking) => {
    const now = clock.now();
    /** Those that bring more than a normal dungeon, and the others. */
    const look: Record<'rich' | 'plain', RankedDungeon[]> = { rich: [], plain: [] };
    for (const dungeon of ranking) {
      const isRich = lootFactor(standingOf(dungeon, now).bonus) > 1;
      look[isRich ? 'rich' : 'plain'].push(dungeon);
    }
    return look;
  },
);

interface Wish {
  order: DungeonOrder;
  /** 0 for all. */
  monster: number;
}

/** What a player may choose from, in the order that they want. Those that bring no more than a normal dungeon come last. */
const choose = (
  asker: Asker,
  { order, monster }: Wish,
  rankingOf: (board: Board<RankedDungeon>) => Ranking<RankedDungeon>,
) => {
  const isNew = order === DungeonOrder.new;
  const { rich, plain } = lookAtDungeons(asker.game, rankingOf(isNew ? newestDungeons : hardestDungeons));
  // Each half is turned round by itself, so the rich stay in front: rich A, B and plain C, D
  // become B, A, D, C. Both halves are copied, which leaves the looked-up arrays in their order.
  const inOrder = order === DungeonOrder.easy ? rich.toReversed().concat(plain.toReversed()) : rich.concat(plain);
  const isOpen = isOthers(asker);
  const now = asker.game.clock.now();
  const found: OpenDungeon[] = [];
  for (const dungeon of inOrder) {
    // The limit counts what was found, not what was looked at, so dungeons that are filtered out
    // take no place from others.
    if (found.length === MOST_LISTED) break;
    const isWanted = monster === 0 || dungeon.rooms.includes(monster);
    if (isWanted && isOpen(dungeon) && !hasChallenged(asker, dungeon)) found.push(dungeon);
  }
  return found.map((dungeon) => ({
    maker: dungeon.player,
    set: dungeon.published.set,
    bonus: standingOf(dungeon, now).bonus,
    monsters: [...dungeon.rooms],
    floorNumber: dungeon.floor as number,
  }));
};

/** What can be challenged on a floor. */
export const listFloor = (asker: Asker, { floor, ...wish }: Wish & { floor: FloorIndex }) =>
  choose(asker, wish, (board) => asker.game.boards.ranking(board, { floor: (floor + 1) as FloorNumber }));

/**
 * Numbers without a player and players without a dungeon drop out, as do the asker's own dungeon
 * and those not listed now.
 */
const dungeonsOf = (asker: Asker, players: Iterable<number>): OpenDungeon[] =>
  [...players]
    .flatMap((number) => {
      const player = playerOf(asker.game, number);
      return (player && dungeonOf(player, asker.game.clock.now())) ?? [];
    })
    .filter(isOthers(asker));

/** Of those whom the player follows and the account's other characters, on floors where the player may go. */
const dungeonsOfFellows = (asker: Asker): OpenDungeon[] => {
  const { account, character } = asker;
  const own = account.characters.flatMap((one) => (one ? [one.player] : []));
  return dungeonsOf(asker, new Set([...character.followedList, ...own])).filter(({ floor }) =>
    isFloorOpen(floor - 1, character.basicData.level),
  );
};

/**
 * The order comes from whichever board the wish picks, but its rows are replaced by the fellows'
 * dungeons.
 */
export const listFellows = (asker: Asker, wish: Wish) =>
  choose(asker, wish, ({ order }) => new Ranking(order, dungeonsOfFellows(asker).map(rankedDungeon)));

/** What the lists can show, and how many of it the player has tried. */
export const countDungeons = (asker: Asker): KeyedValue<'pmdCount'> => {
  const { game, character } = asker;
  const now = game.clock.now();
  const own = dungeonOf(character, now);
  // A maker may have been challenged several times, so the set asks for each once. The filter then
  // keeps only those whose present publication was tried.
  const tried = dungeonsOf(asker, new Set(character.challenged.map(({ maker }) => maker))).filter((dungeon) =>
    hasChallenged(asker, dungeon),
  );
  // The newest come first, so each condition holds for an unbroken stretch at the start. With one
  // dungeon yet to come, two listed and one timed out, the counts are 3 and 1, and the total is 2.
  // The player's own is taken off if it is among them.
  const countOn = (floor: FloorNumber) => {
    const { countFirst } = game.boards.ranking(newestDungeons, { floor });
    const listed = countFirst(({ published }) => now < published.at + TIME_OUT);
    const yetToCome = countFirst(({ published }) => now < published.at);
    const isOwn = own?.floor === floor && isListedAt(own.published.at, now);
    return {
      total: listed - yetToCome - (isOwn ? 1 : 0),
      challenged: tried.filter((dungeon) => dungeon.floor === floor).length,
    };
  };
  const fellows = dungeonsOfFellows(asker);
  // One entry for each floor in order, then the fellows as the last. Their total includes those
  // already tried, which the list itself leaves out.
  return [
    ...Array.from({ length: FLOOR_COUNT }, (_, floor) => countOn((floor + 1) as FloorNumber)),
    { total: fellows.length, challenged: fellows.filter((dungeon) => hasChallenged(asker, dungeon)).length },
  ];
};
