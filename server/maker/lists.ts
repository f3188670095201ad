import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { DungeonOrder } from '../../protocol/messages/maker.ts';
import type { KeyedValue } from '../../protocol/messages/refresh.ts';
import { isFloorOpen } from '../../rules/dungeons.ts';
import { isListedAt } from '../../rules/maker/sets.ts';
import { FLOOR_COUNT, type FloorIndex } from '../../rules/numbers.ts';
import type { Asker } from '../handlers.ts';
import { playerOf } from '../players/players.ts';
import { dungeonBoard, dungeonOf, type OpenDungeon, type RankedDungeon, rankedDungeon } from './dungeons.ts';
import { standingOf } from './standing.ts';

/** Nobody reads further. */
const MOST_LISTED = 100;

export const hasChallenged = ({ character }: Asker, { player, published }: OpenDungeon): boolean =>
  character.challenged.some(({ maker, at }) => maker === player && at === published.at);

const isOthers =
  ({ game, character }: Asker) =>
  ({ player, published }: OpenDungeon): boolean =>
    player !== character.player && isListedAt(published.at, game.clock.now());

/** Of others, the hardest first. */
const dungeonsOn = (asker: Asker, floor: FloorIndex): RankedDungeon[] => {
  const ranking = asker.game.boards.ranking(dungeonBoard, { floor: (floor + 1) as FloorNumber });
  return ranking.part(0, ranking.length).filter(isOthers(asker));
};

/** Of those whom the player follows and the account's other characters, on floors where the player may go. */
const dungeonsOfFellows = (asker: Asker): RankedDungeon[] => {
  const { game, account, character } = asker;
  const own = account.characters.flatMap((one) => (one ? [one.player] : []));
  return [...new Set([...character.followedList, ...own])]
    .flatMap((number) => {
      const player = playerOf(game, number);
      const dungeon = player && dungeonOf(player, game.clock.now());
      return dungeon && isFloorOpen(dungeon.floor - 1, character.basicData.level) ? [rankedDungeon(dungeon)] : [];
    })
    .filter(isOthers(asker))
    .sort((one, other) => other.toughness - one.toughness);
};

interface Wish {
  order: DungeonOrder;
  /** 0 for all. */
  monster: number;
}

const choose = (asker: Asker, dungeons: RankedDungeon[], { order, monster }: Wish) => {
  const found = dungeons.filter(
    (dungeon) => !hasChallenged(asker, dungeon) && (monster === 0 || dungeon.rooms.includes(monster)),
  );
  if (order === DungeonOrder.easy) found.reverse();
  if (order === DungeonOrder.new) found.sort((one, other) => other.published.at - one.published.at);
  return found.slice(0, MOST_LISTED).map((dungeon) => ({
    maker: dungeon.player,
    set: dungeon.published.set,
    bonus: standingOf(dungeon, asker.game.clock.now()).bonus,
    monsters: [...dungeon.rooms],
    floorNumber: dungeon.floor as number,
  }));
};

/** What can be challenged on a floor. */
export const listFloor = (asker: Asker, { floor, ...wish }: Wish & { floor: FloorIndex }) =>
  choose(asker, floor < FLOOR_COUNT ? dungeonsOn(asker, floor) : [], wish);

export const listFellows = (asker: Asker, wish: Wish) => choose(asker, dungeonsOfFellows(asker), wish);

/** What the lists can show, and how many of it the player has tried. */
export const countDungeons = (asker: Asker): KeyedValue<'pmdCount'> => {
  const lists = [
    ...Array.from({ length: FLOOR_COUNT }, (_, floor) => dungeonsOn(asker, floor)),
    dungeonsOfFellows(asker),
  ];
  return lists.map((dungeons) => ({
    total: dungeons.length,
    challenged: dungeons.filter((dungeon) => hasChallenged(asker, dungeon)).length,
  }));
};
