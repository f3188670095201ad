import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import { ARENA, type FloorIndex, GRAND_DUNGEON, type Place } from '../../../rules/numbers.ts';
import type { Game } from '../../game.ts';
import { healthy, monster } from '../combatant.ts';
import { type Encounter, enterPartyRoom } from '../rooms.ts';
import { entrant } from './entrants.ts';
import { type MonsterFighter, type PartyFight, type PartyFighter, TEAM_SIZE } from './partyFight.ts';

/** Who fights where. */
export interface Match {
  /** A floor from 0 to 7, `ARENA` or `GRAND_DUNGEON`. */
  place: Place;
  /** Player ids of live players and villagers, up to three in each team. Only the arena has a second one. */
  teams: readonly (readonly number[])[];
  /** A match between fellows, which changes no rating and counts for nothing. */
  friendly?: boolean;
}

const modeOf = (place: Place): FightMode => {
  if (place === ARENA) return FightMode.arena;
  return place === GRAND_DUNGEON ? FightMode.grandDungeon : FightMode.dungeon;
};

export const standing = (encounter: Encounter): MonsterFighter => ({
  kind: FighterKind.monster,
  encounter,
  state: healthy(monster(encounter.monster, encounter.level)),
  uses: {},
});

/** Both teams with their empty places. */
export const lineUp = (...teams: readonly (readonly PartyFighter[])[]): (PartyFighter | null)[] =>
  [0, 1].flatMap((team) => Array.from({ length: TEAM_SIZE }, (_, slot) => teams[team]?.[slot] ?? null));

/**
 * Begins a fight and tells everybody in it (5/15). Whoever forms parties calls this once all are ready; presets and heroes
 * are taken from the characters as they are stored then.
 */
export const startPartyFight = (game: Game, { place, teams, friendly = false }: Match): PartyFight => {
  const mode = modeOf(place);
  const where = { dungeon: game.chance.whole(1, 2), floor: mode === FightMode.arena ? 0 : (place as FloorIndex) };
  const [first = [], second = []] = teams.map((team) => team.map((player) => entrant(game, player, place)));
  const enemies = mode === FightMode.arena ? second : enterPartyRoom(where, 1, game.chance).map(standing);
  const fight: PartyFight = {
    id: game.state.nextFight++,
    mode,
    ...where,
    friendly,
    room: 1,
    fighters: lineUp(first, enemies),
    turn: 1,
    roomTurns: 0,
    over: false,
    deadline: game.clock.now(),
  };
  game.state.partyFights.push(fight);
  return fight;
};

/** The fight that somebody is in the middle of, villagers too. */
export const runningFightOf = ({ state }: Game, player: number): PartyFight | undefined =>
  state.partyFights.find(
    ({ over, fighters }) =>
      !over &&
      fighters.some((fighter) => fighter?.kind === FighterKind.player && fighter.player === player && !fighter.hasLeft),
  );
