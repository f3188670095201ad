import { catalogues } from '../../../content/catalogues.ts';
import type { HeroPick } from '../../../rules/arena.ts';
import { ARENA, type FloorIndex, GRAND_DUNGEON, type Place } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { arenaRankOf } from '../../arena/standing.ts';
import type { Game } from '../../game.ts';
import { type Player, playerOf } from '../../players/players.ts';
import type { Villager } from '../../players/villagers.ts';
import type { Character } from '../../state/character.ts';
import { arenaHero, heroSources } from '../arenaHeroes.ts';
import { dress, wantsOf } from '../builds.ts';
import { healthy } from '../combatant.ts';
import { newFighter, type PlayerFighter } from './partyFight.ts';

const LAST_FLOOR = 10;

/** Villagers have what others of their level have: soon after a floor has opened, that is still the one before's. */
const gearAt = (level: number): { floor: number; level: number } => {
  const floor = Math.min(LAST_FLOOR, 1 + Math.floor(level / 10));
  const since = level - (floor - 1) * 10;
  if (since < 3) return { floor: floor - 1, level: 2 };
  return { floor, level: since < 7 ? 1 : 3 };
};

const villagerSources = ({ basicData: { level }, masteryData }: Villager): StatSources => {
  const gear = gearAt(level);
  return { level, masteryData, equipmentSet: dress(gear.floor, gear.level, wantsOf(masteryData)), meals: [] };
};

const presetFor = ({ multiEquipPresets: { arena, grandDungeon, floors } }: Character, place: Place): number =>
  place === ARENA ? arena : place === GRAND_DUNGEON ? grandDungeon : floors[place]!;

const characterSources = (character: Character, set: number): StatSources => ({
  level: character.basicData.level,
  masteryData: [...character.masteryData],
  equipmentSet: character.dungEquipSet[set]!.map((piece) => ({ ...piece })),
  meals: [...character.meals],
});

const sourcesOf = (player: Player, place: Place): StatSources =>
  'habit' in player ? villagerSources(player) : characterSources(player, presetFor(player, place));

/** How somebody comes who is called against the Dungeon Keeper of a floor. */
export const helperSources = (player: Player, floor: FloorIndex): StatSources =>
  'habit' in player ? villagerSources(player) : characterSources(player, player.multiEquipPresets.helpFloors[floor]!);

/** A player as a fighter, as they are right now. */
export const enterAs = (player: Player, sources: StatSources): PlayerFighter => {
  const { name, skin, colour, hpFlare } = player.basicData;
  return {
    ...newFighter(sources),
    player: player.player,
    isVillager: 'habit' in player,
    looks: { name, skin, colour, hpFlare },
  };
};

/** The hero whom somebody sends to the arena, and its looks. */
const heroOf = (player: Player): HeroPick => ('habit' in player ? { hero: player.hero, skin: 0 } : player.heroPick);

/** In another look than its own, a hero wears the player's colour. */
const enterAsHero = (player: Player, hero: number, skin: number): PlayerFighter => {
  const fighter = enterAs(player, heroSources(hero));
  const own = catalogues.heroes[hero]!;
  const isDisguised = skin > 0 && skin !== own.skin;
  const looks = { ...fighter.looks, skin: skin || own.skin, colour: isDisguised ? fighter.looks.colour : own.colour };
  return { ...fighter, hero, looks, state: healthy(arenaHero(hero)) };
};

/** A match that counts for nothing doesn't use up a meal, so it can't bring one either. */
export const entrant = (game: Game, number: number, place: Place, countsMeals = true): PlayerFighter => {
  const player = playerOf(game, number);
  if (!player) throw new Error(`Nobody has the player id ${number}`);
  const { hero, skin } = place === ARENA ? heroOf(player) : { hero: 0, skin: 0 };
  const sources = sourcesOf(player, place);
  const own = countsMeals ? sources : { ...sources, meals: [] };
  const fighter = hero > 0 ? enterAsHero(player, hero, skin) : enterAs(player, own);
  return { ...fighter, rankPoints: arenaRankOf(player, game.clock.now()).points };
};
