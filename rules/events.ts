import { Events } from '../protocol/catalogues/enumerations.ts';
import type { KeyedValue } from '../protocol/messages/refresh.ts';
import { isFloorOpen } from './dungeons.ts';
import { ARENA, GRAND_DUNGEON, type Place } from './numbers.ts';
import { ARENA_LEVEL } from './party.ts';

export interface GameEvent {
  number: Events;
  name: string;
  /** What players find during the event, one of them. */
  token: string;
  tokenIcon: string;
  /** Worth several tokens. */
  rareTokenIcon: string;
  /** Of its offers, from light to dark. */
  colours: readonly [string, string];
  /** HP flares that monsters wear, ordinary ones and bosses; 0 for the floor's own. */
  themes: readonly [ordinary: number, boss: number];
}

const event = (
  number: Events,
  name: string,
  token: string,
  icon: number,
  rareIcon: number,
  colours: GameEvent['colours'],
  ...themes: [number, number]
): GameEvent => ({
  number,
  name,
  token,
  tokenIcon: `icons/${icon}.png`,
  rareTokenIcon: `icons/${rareIcon}.png`,
  colours,
  themes,
});

const gameEvents: readonly GameEvent[] = [
  event(Events.halloween, 'Halloween', 'Pumpkin', 106, 122, ['#ff9a1f', '#8b3fd1'], 10, 11),
  event(Events.christmas, 'Christmas', 'Candy Cane', 88, 119, ['#ff6b6b', '#1f9e4a'], 12, 13),
  event(Events.easter, 'Easter', 'Painted Egg', 93, 120, ['#ffc2e5', '#57c7e3'], 0, 0),
  event(Events.summer, 'Summer', 'Seashell', 101, 121, ['#ffd84a', '#12a5d6'], 0, 9),
];

/** Undefined for a number that no event has. */
export const gameEventOf = (number: number): GameEvent | undefined =>
  gameEvents.find((candidate) => candidate.number === number);

/** Prices and quotas of an event, in the order in which they travel. */
export interface EventNumbers {
  /** A skin for tokens and some Shards. */
  discountTokens: number;
  discountPrice: number;
  /** A skin for tokens alone. */
  freeSkinTokens: number;
  /** So many plays a day bring tokens. */
  arenaQuota: number;
  partyQuota: number;
  makerQuota: number;
  chestTokens: number;
}

/** A device goes by these until it has heard of others. */
export const usualEventNumbers: EventNumbers = {
  discountTokens: 20,
  discountPrice: 150,
  freeSkinTokens: 60,
  arenaQuota: 0,
  partyQuota: 0,
  makerQuota: 0,
  chestTokens: 40,
};

interface Hunter {
  level: number;
  /** The account's first character. */
  isMain: boolean;
  numbers: EventNumbers;
  /** Today's plays that brought tokens. */
  played: KeyedValue<'eventDailyPlayed'>;
}

/** Alone, with others, or in a dungeon that a player has built. */
export type HuntMode = 'solo' | 'party' | 'maker';

/** Whether tokens of the running event are hidden at a place for this character, and whether some are left today. */
export const tokensAt = (place: Place, mode: HuntMode, hunter: Hunter): { hidden: boolean; left: boolean } => {
  const { level, isMain, numbers, played } = hunter;
  if (place === ARENA) return { hidden: level >= ARENA_LEVEL, left: played.arena < numbers.arenaQuota };
  if (place === GRAND_DUNGEON) {
    return {
      hidden: isFloorOpen(GRAND_DUNGEON, level) && (mode === 'party' || isMain),
      left: mode !== 'party' || played.grandDungeon < numbers.partyQuota,
    };
  }
  const highest = Math.floor(level / 10);
  if (mode === 'solo') return { hidden: place === highest && isMain, left: true };
  const quota = mode === 'party' ? numbers.partyQuota : numbers.makerQuota;
  return { hidden: place <= highest, left: played[mode][place]! < quota };
};

/** Counts a play that brought a token. Alone, nobody counts. */
export const countHunt = (place: Place, mode: HuntMode, played: Hunter['played']): Hunter['played'] => {
  if (place === ARENA) return { ...played, arena: played.arena + 1 };
  if (mode === 'solo') return played;
  if (place === GRAND_DUNGEON) return { ...played, grandDungeon: played.grandDungeon + 1 };
  return { ...played, [mode]: played[mode].with(place, played[mode][place]! + 1) };
};
