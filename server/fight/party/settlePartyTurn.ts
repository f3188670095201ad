import { FightOutcome } from '../../../protocol/messages/partyFight.ts';
import { fetchMeals } from '../../../protocol/messages/refresh.ts';
import type { Game } from '../../game.ts';
import type { Asker } from '../../handlers.ts';
import { endMeal } from '../settleTurn.ts';
import { settleArenaEnd } from './arenaResults.ts';
import { settleDungeonTurn } from './dungeonResults.ts';
import { FIGHT_LOCK, lockQueues } from './locks.ts';
import { isInArena, livePlayersOf, type PartyFight, type PlayerFighter, returnsUntil } from './partyFight.ts';
import type { PlayersEnd } from './playersEnd.ts';
import type { PlayedPartyTurn } from './playPartyTurn.ts';

/** Turns in which somebody lets the others wait before the queues are closed to them. */
const MOST_IDLE_IN_A_ROW = 3;

export const askerFor = (game: Game, player: number): Asker | undefined => {
  const account = game.accountOf(player);
  const character = account?.characters.find((one) => one?.player === player);
  return account && character ? { game, account, character } : undefined;
};

/** The first turn uses up what somebody has eaten for the fight. */
const comesWithMeals = ({ help, friendly }: PartyFight, { hero }: PlayerFighter): boolean =>
  !help && !friendly && hero === 0;

/** For a fight that counts for nothing after all. */
export const giveMealsBack = (game: Game, fight: PartyFight): void => {
  if (fight.turn === 1) return;
  for (const fighter of livePlayersOf(fight)) {
    const asker = askerFor(game, fighter.player);
    if (!asker || fighter.hasLeft || !comesWithMeals(fight, fighter)) continue;
    asker.character.meals = [...fighter.sources.meals];
    game.tellChanged(asker.account, fetchMeals.request.encode({}));
  }
};

/** Pays all live players for a turn and counts what they did. Their ends are found by player id. */
export const settlePartyTurn = (game: Game, before: PartyFight, played: PlayedPartyTurn): Map<number, PlayersEnd> => {
  const { fight, outcome } = played;
  const ends = new Map<number, PlayersEnd>();
  const mayLock = !fight.friendly && game.clock.now() >= returnsUntil(fight);
  for (const fighter of livePlayersOf(fight)) {
    const asker = askerFor(game, fighter.player);
    if (!asker || fighter.hasLeft) continue;
    if (before.turn === 1 && comesWithMeals(fight, fighter)) endMeal(asker.character);
    if (fighter.idle.inARow === MOST_IDLE_IN_A_ROW && mayLock) lockQueues(game, asker.character, FIGHT_LOCK);
    if (!isInArena(fight)) ends.set(fighter.player, settleDungeonTurn(asker, before, played, fighter));
    else if (outcome !== FightOutcome.goesOn) {
      const winner = outcome === FightOutcome.firstTeamWon ? 0 : 1;
      ends.set(fighter.player, settleArenaEnd(asker, fight, fighter, winner, played.length));
    }
  }
  return ends;
};
