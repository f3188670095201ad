import { pushMemberHero } from '../../protocol/messages/party.ts';
import type { HeroPick } from '../../rules/arena.ts';
import { ARENA } from '../../rules/numbers.ts';
import type { Game } from '../game.ts';
import { queueUp } from '../party/queues.ts';
import { answerFor } from '../party/readyCheck.ts';
import type { Character } from '../state/character.ts';

/** Changes who fights for a player. Their party sees it. */
export const sendToArena = (game: Game, character: Character, pick: HeroPick): void => {
  const { player } = character;
  character.heroPick = pick;
  for (const other of game.standings.companionsOf(player)) {
    game.pushTo(other, pushMemberHero, { player, pick });
  }
};

/** Takes back a hero who may no longer fight for a player, who then doesn't wait for the arena any more. */
export const dismissHero = (game: Game, character: Character): void => {
  const { player } = character;
  if (game.standings.of(player).check?.place === ARENA) answerFor(game, player, 'withdrawn');
  const others = (places: readonly number[]) => places.filter((place) => place !== ARENA);
  const { lastQueues, queues, helpQueues } = game.standings.of(player);
  game.standings.change(player, { lastQueues: others(lastQueues) });
  queueUp(game, player, { places: others(queues.map(({ place }) => place)), helpFloors: helpQueues });
  sendToArena(game, character, { hero: 0, skin: 0 });
};
