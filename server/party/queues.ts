/*
 * Replaces the places where a player waits for a match or offers help, and tells the party's
 * members when the match places differ. `queueUp` stores the new lists in `game.standings` first,
 * because `tellReady` reads the queues back from there. Leaving is the same call with empty lists.
 */
import { pushMemberReady } from '../../protocol/messages/party.ts';
import type { HeroPick } from '../../rules/arena.ts';
import type { FloorIndex, Place } from '../../rules/numbers.ts';
import type { Game } from '../game.ts';
import { type Player, playerOf } from '../players/players.ts';

const nobody = { hero: 0, skin: 0 };

/** As whom somebody fights in the arena. */
export const heroPickOf = (player: Player | undefined): HeroPick =>
  player && 'heroPick' in player ? player.heroPick : nobody;

/** The others of a party learn where somebody is ready. */
const tellReady = (game: Game, player: number): void => {
  const { queues } = game.standings.of(player);
  const pick = heroPickOf(playerOf(game, player));
  for (const other of game.standings.companionsOf(player)) {
    game.pushTo(other, pushMemberReady, { player, queues: queues.map(({ place }) => place), pick });
  }
};

export interface QueueWish {
  places: readonly Place[];
  helpFloors?: readonly FloorIndex[];
}

/** Whoever was queued somewhere already keeps their place in the line. */
export const queueUp = (game: Game, player: number, { places, helpFloors = [] }: QueueWish): void => {
  const before = game.standings.of(player).queues;
  const now = game.clock.now();
  // With a wait at 2 since 500, a wish for [2, 4, 2] at 900 gives 2 since 500 and 4 since 900.
  const queues = [...new Set(places)].map(
    (place) => before.find((queue) => queue.place === place) ?? { place, since: now },
  );
  game.standings.change(player, { queues, helpQueues: [...new Set(helpFloors)] });
  // Kept entries are the same objects, so identity is enough and order doesn't count. Other help
  // floors alone tell nobody.
  const isSame = before.length === queues.length && queues.every((queue) => before.includes(queue));
  if (!isSame) tellReady(game, player);
};

export const leaveQueues = (game: Game, player: number): void => queueUp(game, player, { places: [] });
