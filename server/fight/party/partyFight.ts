import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import { type FighterState, newFighterState } from '../../../rules/fight/applyTurn.ts';
import { type Colour, DEFAULT_COLOUR, type FighterNumber, MINUTE, type Milliseconds } from '../../../rules/numbers.ts';
import type { StatSources } from '../../../rules/stats/statTotals.ts';
import { arenaHero } from '../arenaHeroes.ts';
import { dungeons } from '../balanceTable.ts';
import { adventurerFrom, type Combatant, healthy, monster } from '../combatant.ts';
import type { Choice, Fight } from '../fight.ts';
import { type Loot, noLoot } from '../loot.ts';
import { type Encounter, isKeeper, type Place } from '../rooms.ts';
import type { SkillUses } from '../skillUses.ts';
import type { Challenge } from './challenges.ts';
import type { ChatLine } from './chat.ts';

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
  isVillager: boolean;
  /** As they came: what changes in the village doesn't reach the fight. */
  sources: StatSources;
  looks: { name: string; skin: number; colour: Colour; hpFlare: number };
  /** In the arena, when the fight began. */
  rankPoints: number;
  /** The arena hero that fights for the player, 0 for none. */
  hero: number;
  /** What the fighter is going to do; allies see it before it is confirmed. Skill `SKIPPED_TURN` is a skip. */
  choice: (Choice & { confirmed: boolean }) | null;
  /** The one skip of this room. */
  skipSpent: boolean;
  /** The choice of the turn before, in case its answer got lost. */
  lastChoice: PlayerFighter['choice'];
  /** When a villager has made up its mind. */
  decidesAt: Milliseconds;
  /** Turns without any choice, and in how many of this room there could have been one. */
  idle: { inRoom: number; inARow: number; chances: number };
  /** HP, in this room. */
  lost: number;
  /** Blights that this fighter has set off in this room. */
  bursts: number;
  score: number;
  /** The Grand Dungeon's loot until it is paid. */
  gathered: Loot;
  hasLeft: boolean;
  /** The last turn as it was sent, in Base64, until the player has seen the end of the fight. */
  news: { turn: number; frame: string } | null;
}

export type PartyFighter = PlayerFighter | MonsterFighter;

/** A fight of several players, as the server keeps it. */
export interface PartyFight extends Place {
  mode: FightMode;
  /** Changes no rating and counts for nothing. */
  friendly: boolean;
  /** Who was called against a Dungeon Keeper, and by whom. */
  help: { caller: number; helper: number } | null;
  /** From 1; the Dungeon Keeper's doesn't count. */
  room: number;
  /** 0 where there is no last one. */
  rooms: number;
  /** By fighter number; nobody stands at the empty places. */
  fighters: (PartyFighter | null)[];
  /** The last turn that was played; it travels as one byte. The first one to come is 2. */
  turn: number;
  /** Turns in this room. */
  roomTurns: number;
  /** The Grand Dungeon's, for this room. */
  challenge: Challenge | null;
  /** The latest of what was said. */
  chat: ChatLine[];
  /** No turn can be played any more. */
  over: boolean;
  /** Since when no live player of a dungeon is there, 0 while there is one. */
  desertedAt: Milliseconds;
  /** When the game was open again after it had been closed in the middle of this, 0 if it never was. */
  resumedAt: Milliseconds;
  /** When the last turn has played on the players' screens. */
  opens: Milliseconds;
  /** When the choice ends. */
  deadline: Milliseconds;
}

const nobody = newFighterState(0);

export const combatantOf = (fighter: PartyFighter): Combatant => {
  if (fighter.kind === FighterKind.monster) return monster(fighter.encounter.monster, fighter.encounter.level);
  return fighter.hero > 0 ? arenaHero(fighter.hero) : adventurerFrom(fighter.sources);
};

/** The fight of the present room, for the rules that all fights share. */
export const fightIn = ({ fighters, roomTurns }: PartyFight): Fight => ({
  fighters: fighters.map((fighter) => fighter?.state ?? nobody),
  combatants: fighters.map((fighter) => (fighter ? combatantOf(fighter) : undefined)),
  turns: roomTurns,
});

export const isPlayer = (fighter: PartyFighter | null | undefined): fighter is PlayerFighter =>
  fighter?.kind === FighterKind.player;
export const isMonster = (fighter: PartyFighter | null | undefined): fighter is MonsterFighter =>
  fighter?.kind === FighterKind.monster;

export const playersOf = ({ fighters }: PartyFight): PlayerFighter[] => fighters.filter(isPlayer);
/** Players whom nobody else plays. */
export const livePlayersOf = (fight: PartyFight): PlayerFighter[] =>
  playersOf(fight).filter(({ isVillager }) => !isVillager);
export const encountersIn = ({ fighters }: PartyFight): Encounter[] =>
  fighters.filter(isMonster).map(({ encounter }) => encounter);
export const keeperWaits = (fight: PartyFight): boolean => encountersIn(fight).some(({ monster }) => isKeeper(monster));

/** 0 the first team, 1 the second. */
export const teamOf = (number: FighterNumber): 0 | 1 => (number < TEAM_SIZE ? 0 : 1);
export const teamIn = ({ fighters }: PartyFight, team: 0 | 1): (PartyFighter | null)[] =>
  fighters.slice(team * TEAM_SIZE, (team + 1) * TEAM_SIZE);

export const numberOf = ({ fighters }: PartyFight, player: number): FighterNumber =>
  fighters.findIndex((fighter) => isPlayer(fighter) && fighter.player === player);

/** A monster as it waits for so many adventurers. */
export const standing = (encounter: Encounter, adventurers: number): MonsterFighter => {
  const state = healthy(monster(encounter.monster, encounter.level));
  const factor = isKeeper(encounter.monster) ? dungeons.keeperHp[adventurers]! : 1;
  return { kind: FighterKind.monster, encounter, state: newFighterState(Math.round(state.maxHp * factor)), uses: {} };
};

/** An adventurer at the entrance, whoever it is. */
export const newFighter = (sources: StatSources): PlayerFighter => ({
  kind: FighterKind.player,
  player: 0,
  isVillager: true,
  sources,
  looks: { name: '', skin: 1, colour: DEFAULT_COLOUR, hpFlare: 0 },
  rankPoints: 0,
  hero: 0,
  state: healthy(adventurerFrom(sources)),
  uses: {},
  choice: null,
  lastChoice: null,
  decidesAt: 0,
  skipSpent: false,
  idle: { inRoom: 0, inARow: 0, chances: 0 },
  lost: 0,
  bursts: 0,
  score: 0,
  gathered: noLoot(),
  hasLeft: false,
  news: null,
});

/** The places of a team, empty ones too. */
export const lineUp = (team: readonly PartyFighter[]): (PartyFighter | null)[] =>
  Array.from({ length: TEAM_SIZE }, (_, slot) => team[slot] ?? null);

/** Players find out one after the other that the game is open again. */
const RETURN = 10 * MINUTE;

/** Until then, nobody is blamed for not being back. */
export const returnsUntil = ({ resumedAt }: PartyFight): Milliseconds => resumedAt + RETURN;

export const isInArena = ({ mode }: Pick<PartyFight, 'mode'>): boolean => mode === FightMode.arena;
