import { MemoryPay } from '../../protocol/messages/minigame.ts';
import type { Piece } from '../../rules/gains.ts';
import { MEMORY_COUNTDOWN, type MemoryStart, memorySeconds, PAID_GAME_LASTS } from '../../rules/minigame.ts';
import { type FloorIndex, MINUTE, type Milliseconds } from '../../rules/numbers.ts';

/** The game of Armory Memory that a character began last. */
export interface MemoryGame {
  floor: FloorIndex;
  startedAt: Milliseconds;
  /** The player's time for it. */
  seconds: number;
  gift?: Piece;
  /** Whoever loses the connection, or is called to a match, may begin anew, once for each payment. */
  anew: 'notYet' | 'now' | 'done';
  /** What it brought. */
  reward?: Piece;
}

/** Messages may take some time. */
const PATIENCE = 10_000;
/** A gift is looked at before the cards are dealt. */
const LONGEST_WITH_GIFT = 10 * MINUTE;

export const newMemoryGame = (
  { floor, pay }: MemoryStart,
  now: Milliseconds,
  { gift, anew }: Pick<MemoryGame, 'gift' | 'anew'>,
): MemoryGame => ({
  floor,
  startedAt: now,
  seconds: memorySeconds(floor, pay === MemoryPay.extraTime),
  ...(gift && { gift }),
  anew,
});

/** It can still be won. */
export const isOpen = ({ startedAt, seconds, gift, reward }: MemoryGame, now: Milliseconds): boolean =>
  !reward && now - startedAt <= (gift ? LONGEST_WITH_GIFT : MEMORY_COUNTDOWN + seconds * 1000 + PATIENCE);

/** Something else ended the game, perhaps even before the first card. */
export const mayBeginAnew = ({ startedAt, anew, reward }: MemoryGame, now: Milliseconds): boolean =>
  anew === 'now' && !reward && now - startedAt <= PAID_GAME_LASTS;
