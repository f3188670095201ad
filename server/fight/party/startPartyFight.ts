import { pushMatchStart } from '../../../protocol/messages/partyFight.ts';
import { FightMode } from '../../../rules/enumerations.ts';
import type { FloorIndex, Place } from '../../../rules/numbers.ts';
import { fightModeAt } from '../../../rules/party.ts';
import type { Game } from '../../game.ts';
import { choiceTimes } from '../balanceTable.ts';
import { enterPartyRoom } from '../rooms.ts';
import { entrant } from './entrants.ts';
import { forgetEnd, goOn, openChoice } from './fightClock.ts';
import { recordFor } from './fightFrames.ts';
import { isPlayer, lineUp, livePlayersOf, type PartyFight, standing } from './partyFight.ts';
import { newFight } from './playPartyTurn.ts';
import { keepFight } from './runningFights.ts';
import { greet } from './villagerTalk.ts';

export { runningFightOf } from './runningFights.ts';

/** Who fights where. */
export interface Match {
  /** A floor from 0 to 7, `ARENA` or `GRAND_DUNGEON`. */
  place: Place;
  /** Player ids of live players and villagers, up to three in each team. Only the arena has a second one. */
  teams: readonly (readonly number[])[];
  /** A match between fellows, which changes no rating and counts for nothing. */
  friendly?: boolean;
}

/** Everybody learns of a fight that begins now (5/15), and the first choice opens. */
export const beginFight = (game: Game, fight: PartyFight): void => {
  for (const { player } of livePlayersOf(fight)) forgetEnd(game, player);
  keepFight(game, fight);
  openChoice(game, fight, game.clock.now(), choiceTimes.usual + choiceTimes.first);
  for (const [number, fighter] of fight.fighters.entries()) {
    if (isPlayer(fighter)) game.pushTo(fighter.player, pushMatchStart, recordFor(fight, number));
  }
  greet(game, fight);
  goOn(game, fight);
};

/**
 * Begins a fight and tells everybody in it. Whoever forms parties calls this once all are ready; presets and heroes are
 * taken from the characters as they are stored then.
 */
export const startPartyFight = (game: Game, { place, teams, friendly = false }: Match): PartyFight => {
  const mode = fightModeAt(place);
  const where = { dungeon: game.chance.whole(1, 2), floor: mode === FightMode.arena ? 0 : (place as FloorIndex) };
  const [first = [], second = []] = teams.map((team) => team.map((player) => entrant(game, player, place, !friendly)));
  const enemies =
    mode === FightMode.arena ? second : enterPartyRoom(where, 1, game.chance).map((one) => standing(one, first.length));
  const fight = { ...newFight(mode, where, game.chance), friendly, fighters: [...lineUp(first), ...lineUp(enemies)] };
  beginFight(game, fight);
  return fight;
};
