/*
 * Runs party and arena fights from a seed, with a choosing function in place of people. Each
 * simulation makes one `Chance`, lines up the fighters, then repeats two steps: `choose` writes a
 * choice into each living player's fighter, and `playPartyTurn` plays the turn. `playRooms` loops
 * over rooms and reports each finished one; the arena has its own loop, as it needs only the
 * winner and the turns. Both steps draw from the same `Chance`, so the order of calls decides what
 * a seed yields.
 */
import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import type { Milliseconds } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { Chance } from '../../chance.ts';
import { arenaHero, heroSources } from '../arenaHeroes.ts';
import { healthy } from '../combatant.ts';
import type { Choice, Fight } from '../fight.ts';
import { chooseForVillager } from '../party/companions.ts';
import {
  fightIn,
  isPlayer,
  keeperWaits,
  lineUp,
  newFighter,
  type PartyFight,
  type PlayerFighter,
  standing,
  teamOf,
} from '../party/partyFight.ts';
import { enterNextRoom, newFight, type PlayedPartyTurn, playPartyTurn } from '../party/playPartyTurn.ts';
import { prospectsOf } from '../prospects.ts';
import { enterPartyRoom, keeperOf, type Place } from '../rooms.ts';
import { type SkillUses, usableNow } from '../skillUses.ts';

/** How somebody plays among others. */
export type PartyPlayer = (fight: Fight, number: number, uses: SkillUses, chance: Chance) => Choice;

/** Taps anything. */
const careless: PartyPlayer = (fight, number, uses, chance) =>
  chance.pick(prospectsOf(fight, number, usableNow(fight.combatants[number]!.skills, uses)));

export const partyPlayers = { sensible: chooseForVillager as PartyPlayer, careless };

export interface PartyRoomReport {
  won: boolean;
  keeper: boolean;
  turns: number;
  /** Until the last turn had played, without the time that players think. */
  time: Milliseconds;
  /** Who still stood in the end. */
  standing: number;
  /** The best Fight Score of the run until then. */
  score: number;
}

const choose = (fight: PartyFight, player: PartyPlayer, chance: Chance): void => {
  // Built once for the turn and shared by all who choose.
  const now = fightIn(fight);
  for (const [number, fighter] of fight.fighters.entries()) {
    // Monsters, empty places and the fallen get no choice here.
    if (!isPlayer(fighter) || fighter.state.hp === 0) continue;
    fighter.choice = { ...player(now, number, fighter.uses, chance), confirmed: true };
  }
};

/**
 * The limit on rooms ends a run that is not over by then, such as a long descent.
 */
const playRooms = (begun: PartyFight, player: PartyPlayer, chance: Chance, mostRooms = 100): PartyRoomReport[] => {
  const rooms: PartyRoomReport[] = [];
  let fight = begun;
  let time = 0;
  while (!fight.over && rooms.length < mostRooms) {
    choose(fight, player, chance);
    const played: PlayedPartyTurn = playPartyTurn(fight, true, chance);
    time += played.length;
    // While the room goes on, only the time adds up; the report is written with the turn that
    // decides it.
    if (played.outcome > 0) {
      const party = played.fight.fighters.filter(isPlayer);
      const standing = party.filter(({ state }) => state.hp > 0).length;
      const score = Math.max(...party.map((one) => one.score));
      const { roomTurns: turns } = played.fight;
      // `fight` is still the one from before this turn, so `keeperWaits` is asked about the room
      // just ended and not about what follows.
      rooms.push({ won: played.beaten.length > 0, keeper: keeperWaits(fight), turns, time, standing, score });
      time = 0;
    }
    fight = played.next.length > 0 ? enterNextRoom(played.fight, played.next, chance) : played.fight;
  }
  return rooms;
};

/**
 * Heroes come first and monsters after them, in separate line-ups; `simulateKeeperHelp` relies on
 * that when it cuts at `TEAM_SIZE`. Each monster is set up with the size of the party.
 */
const entering = (mode: FightMode, place: Place, heroes: readonly StatSources[], chance: Chance): PartyFight => ({
  ...newFight(mode, place, chance),
  fighters: [
    ...lineUp(heroes.map(newFighter)),
    ...lineUp(enterPartyRoom(place, 1, chance).map((one) => standing(one, heroes.length))),
  ],
});

/** A party goes through a floor to its end, with the Dungeon Keeper where one lives. */
export const simulateParty = (
  place: Place,
  heroes: readonly StatSources[],
  player: PartyPlayer,
  seed: number,
): PartyRoomReport[] => {
  const chance = new Chance(seed);
  return playRooms(entering(FightMode.dungeon, place, heroes, chance), player, chance);
};

/** How deep a party gets into the Grand Dungeon without a rest. */
export const simulateDescent = (heroes: readonly StatSources[], player: PartyPlayer, seed: number) => {
  const chance = new Chance(seed);
  return playRooms(entering(FightMode.grandDungeon, { dungeon: 1, floor: 100 }, heroes, chance), player, chance);
};

/** An adventurer and a helper against a floor's Dungeon Keeper. */
export const simulateKeeperHelp = (
  place: Place,
  heroes: readonly StatSources[],
  player: PartyPlayer,
  seed: number,
): PartyRoomReport[] => {
  const chance = new Chance(seed);
  const fight = entering(FightMode.dungeon, place, heroes, chance);
  // The place must have a Keeper, since the result of `keeperOf` is used without a check.
  const keeper = standing(keeperOf(place)!, heroes.length);
  // Keeps the party's places and puts the Keeper where the monsters drawn for the first room
  // stood.
  return playRooms(
    { ...fight, rooms: 1, fighters: [...fight.fighters.slice(0, TEAM_SIZE), ...lineUp([keeper])] },
    player,
    chance,
  );
};

/** A hero as the arena equips it. */
export const heroFighter = (hero: number): PlayerFighter => ({
  ...newFighter(heroSources(hero)),
  hero,
  state: healthy(arenaHero(hero)),
});

/** An arena fight. Tells who won and after how many turns. */
export const simulateArena = (teams: readonly (readonly PlayerFighter[])[], seed: number) => {
  const chance = new Chance(seed);
  // Each team is lined up by itself, so that `teamOf` can tell the side from a fighter's place.
  const fighters = teams.flatMap((team) => lineUp([...team]));
  let fight: PartyFight = { ...newFight(FightMode.arena, { dungeon: 1, floor: 0 }, chance), fighters };
  while (!fight.over) {
    choose(fight, chooseForVillager, chance);
    ({ fight } = playPartyTurn(fight, false, chance));
  }
  // The first player still standing decides: `findIndex` gives the place and `teamOf` the side.
  const winner = teamOf(fight.fighters.findIndex((one) => one?.kind === FighterKind.player && one.state.hp > 0));
  return { winner, turns: fight.roomTurns };
};
