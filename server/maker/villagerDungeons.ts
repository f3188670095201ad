import { monsters } from '../../content/monsters.ts';
import type { FloorNumber } from '../../protocol/catalogues/records.ts';
import { roomsPerFloor } from '../../rules/dungeons.ts';
import { floorsForLevel, MAKER_LEVEL } from '../../rules/levels.ts';
import { FIRST_BONUS } from '../../rules/maker/sets.ts';
import { DAY, FLOOR_COUNT, type Milliseconds } from '../../rules/numbers.ts';
import { dayOf, startOfDay } from '../calendar.ts';
import { randomNumbers } from '../chance.ts';
import type { Villager } from '../players/villagers.ts';
import type { OpenDungeon } from './dungeons.ts';

/** Everybody builds one in so many days, and somebody does each day. */
const CYCLE = 4;
/** Steps of such a length spread evenly, however many there are. */
const GOLDEN_RATIO = (1 + Math.sqrt(5)) / 2;

const livingOn = (floor: FloorNumber, boss: boolean): number[] =>
  monsters
    .filter((one) => one.floor === floor && one.rank === (boss ? 'boss' : 'ordinary') && !one.hidden && !one.unlisted)
    .map(({ number }) => number);

/** What a villager has built last. It follows from who it is and the day, so nobody has to remember it. */
export const villagerDungeon = ({ player, basicData }: Villager, now: Milliseconds): OpenDungeon | undefined => {
  if (basicData.level < MAKER_LEVEL) return undefined;
  const today = dayOf(now);
  const day = today - ((today + player) % CYCLE);
  const random = randomNumbers(player, day);
  const take = <T>(from: T[]): T => from.splice(Math.floor(random() * from.length), 1)[0]!;

  // Most build on the highest floor that they know. Neighbours choose differently, so that no floor is without any.
  const highest = Math.min(FLOOR_COUNT, floorsForLevel(basicData.level));
  const taste = (Math.floor(player / CYCLE) * GOLDEN_RATIO + day * Math.SQRT2) % 1;
  const floor = (highest - Math.floor(highest * taste ** 1.5)) as FloorNumber;
  const ordinary = livingOn(floor, false);
  const rooms = Array.from({ length: roomsPerFloor[floor - 1]! - 1 }, () => take(ordinary));
  const at = startOfDay(day) + Math.floor((random() * DAY) / 1000) * 1000;
  return {
    player,
    floor,
    rooms: [...rooms, take(livingOn(floor, true))],
    published: { set: 1, at, bonus: FIRST_BONUS, loot: 0, challengers: 0, completions: 0 },
  };
};
