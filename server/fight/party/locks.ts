import { MINUTE, type Milliseconds } from '../../../rules/numbers.ts';
import type { Game } from '../../game.ts';
import { refusedUntil } from '../../party/refusals.ts';
import type { Character } from '../../state/character.ts';

/** For those who left others alone in a fight, or let them wait there. */
export const FIGHT_LOCK = 5 * MINUTE;

/** Keeps somebody out of all queues for a while. */
export const lockQueues = ({ clock }: Game, character: Character, time: Milliseconds): void => {
  character.queuesLockedUntil = Math.max(character.queuesLockedUntil, clock.now() + time);
};

/** 0 for somebody who may queue up. */
export const lockLeft = (game: Game, { player, queuesLockedUntil }: Character): Milliseconds =>
  Math.max(0, Math.max(queuesLockedUntil, refusedUntil(game, player)) - game.clock.now());
