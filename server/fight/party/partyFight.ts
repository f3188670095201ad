import { FighterKind, type FightMode } from '../../../rules/enumerations.ts';
import type { FighterState, Fighters } from '../../../rules/fight/applyTurn.ts';
import { newFighterState } from '../../../rules/fight/applyTurn.ts';
import type { Colour, FighterNumber, Milliseconds } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { adventurerFrom, type Combatant, monster } from '../combatant.ts';
import type { Choice, Fight } from '../fight.ts';
import type { SkillUses } from '../monsterChoice.ts';
import type { Encounter, Place } from '../rooms.ts';

/** The places of a team. */
export const TEAM_SIZE = 3;

interface FighterBase {
  state: FighterState;
  /** Of skills with a limit, in this fight. */
  uses: SkillUses;
}

export interface MonsterFighter extends FighterBase {
  kind: typeof FighterKind.monster;
  encounter: Encounter;
}

/** A live player or a villager. */
export interface PlayerFighter extends FighterBase {
  kind: typeof FighterKind.player;
  player: number;
  /** As they came: what changes in the village doesn't reach the fight. */
  sources: StatSources;
  looks: { name: string; skin: number; colour: Colour; hpFlare: number };
  /** The arena hero that fights for the player, 0 for none. */
  hero: number;
  /** What the fighter is going to do; allies see it before it is confirmed. */
  choice: (Choice & { confirmed: boolean }) | null;
  hasLeft: boolean;
}

export type PartyFighter = PlayerFighter | MonsterFighter;

/** A fight of several players, as the server keeps it. */
export interface PartyFight extends Place {
  id: number;
  mode: FightMode;
  /** Changes no rating and counts for nothing. */
  friendly: boolean;
  /** From 1. */
  room: number;
  /** By fighter number; nobody stands at the empty places. */
  fighters: (PartyFighter | null)[];
  /** The last turn that was played. The first one to come is 2. */
  turn: number;
  /** Turns in this room. */
  roomTurns: number;
  /** No turn can be played any more. */
  over: boolean;
  /** When the choice ends. */
  deadline: Milliseconds;
}

const nobody = newFighterState(0);

const combatantOf = (fighter: PartyFighter): Combatant =>
  fighter.kind === FighterKind.player
    ? adventurerFrom(fighter.sources)
    : monster(fighter.encounter.monster, fighter.encounter.level);

const statesOf = ({ fighters }: PartyFight): Fighters => fighters.map((fighter) => fighter?.state ?? nobody);

/** The fight of the present room, for the rules that all fights share. */
export const fightIn = (fight: PartyFight): Fight => ({
  fighters: statesOf(fight),
  combatants: fight.fighters.map((fighter) => (fighter && combatantOf(fighter)) || undefined),
  turns: fight.roomTurns,
});

export const isPlayer = (fighter: PartyFighter | null | undefined): fighter is PlayerFighter =>
  fighter?.kind === FighterKind.player;

export const playersOf = ({ fighters }: PartyFight): PlayerFighter[] => fighters.filter(isPlayer);

export const placeOf = ({ fighters }: PartyFight, player: number): FighterNumber =>
  fighters.findIndex((fighter) => isPlayer(fighter) && fighter.player === player);
