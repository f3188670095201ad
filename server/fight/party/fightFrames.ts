/*
 * Turns the server's state of a party fight into what is sent to players. recordFor builds the
 * whole picture for one of them, while packNews and unpackNews keep a single turn as text and
 * bring it back. Lists of fighters follow the places of the fight, empty ones included, so a
 * fighter's number is their index in each of them. The fight itself is left unchanged.
 */
import { StatId } from '../../../protocol/catalogues/records.ts';
import { type FightRecord, HALF_DAY, pushTurn, type TurnUpdate } from '../../../protocol/messages/partyFight.ts';
import { FighterKind, FightMode } from '../../../rules/enumerations.ts';
import type { FighterState } from '../../../rules/fight/applyTurn.ts';
import { type FighterNumber, type Milliseconds, SECOND } from '../../../rules/numbers.ts';
import { dayOf, startOfDay } from '../../calendar.ts';
import { choiceTimes } from '../balanceTable.ts';
import { adaptiveByte } from '../combatant.ts';
import {
  combatantOf,
  isPlayer,
  type MonsterFighter,
  type PartyFight,
  type PartyFighter,
  type PlayerFighter,
} from './partyFight.ts';

/** A time as players are told it. */
export const deadlineAt = (time: Milliseconds): number =>
  Math.floor((time - startOfDay(dayOf(time))) / SECOND) % HALF_DAY;

/** The last turn as it travels. */
export const turnByte = ({ turn }: PartyFight): number => turn % 256;

export const monsterEntry = ({ encounter: { monster, level }, state: { maxHp } }: MonsterFighter) => ({
  kind: FighterKind.monster,
  monster,
  level,
  maxHp,
});

const playerEntry = (fighter: PlayerFighter) => ({
  kind: FighterKind.player,
  player: fighter.player,
  level: fighter.sources.level,
  maxHp: fighter.state.maxHp,
  ...fighter.looks,
  hero: fighter.hero,
  adaptive: adaptiveByte(combatantOf(fighter)),
});

const entryOf = (fighter: PartyFighter | null): FightRecord['fighters'][number] => {
  if (!fighter) return { kind: FighterKind.empty };
  return isPlayer(fighter) ? playerEntry(fighter) : monsterEntry(fighter);
};

/**
 * Empty places get the lowest value there is, and so end up behind all fighters.
 */
const agilityOf = (fighter: PartyFighter | null): number =>
  fighter ? combatantOf(fighter).stats[StatId.agility]! : Number.NEGATIVE_INFINITY;

/** The quicker a fighter, the lower. All players see the same through the whole fight, so what wears off doesn't count. */
const orderIn = ({ fighters }: PartyFight): number[] => {
  const quickestFirst = [...fighters.keys()].sort((one, other) => {
    // Equal values are caught before the subtraction, because two empty places would give
    // -Infinity minus -Infinity, which is NaN and no order.
    const [first, second] = [agilityOf(fighters[one]!), agilityOf(fighters[other]!)];
    return first === second ? 0 : second - first;
  });
  // Turns the list of numbers by rank into ranks by number. Agilities of 5, 9 and 7 give
  // quickestFirst as 1, 2, 0, and so the order 2, 0, 1: fighter 1 is the quickest and has rank 0.
  return fighters.map((_, number) => quickestFirst.indexOf(number));
};

const nothing = { blight: 0, shield: 0, erosion: 0, statuses: [] };

const vitalsOf = ({ blight, shield, hp, erosion, hpCap, statuses }: FighterState) => ({
  blight,
  shield,
  hp,
  erosion,
  hpCap,
  statuses: statuses.map(({ effect, strength, turns, source }) => ({ status: effect, strength, turns, source })),
});

/** A whole fight as one of its players has to know it. */
export const recordFor = (fight: PartyFight, number: FighterNumber): FightRecord => {
  // The number has to be that of a player, which the cast doesn't check: the skills and uses below
  // are read from this fighter.
  const own = fight.fighters[number] as PlayerFighter;
  const { mode, floor, rooms, dungeon, challenge } = fight;
  return {
    mode,
    room: fight.room - 1,
    place: mode === FightMode.dungeon ? { floor, rooms, dungeon } : undefined,
    order: orderIn(fight),
    fighters: fight.fighters.map(entryOf),
    challenge: challenge?.number ?? 0,
    turnLength: choiceTimes.usual,
    turn: turnByte(fight),
    vitals: fight.fighters.map((fighter) => (fighter ? vitalsOf(fighter.state) : nothing)),
    skills: combatantOf(own).skills.map((skill) => ({ skill, uses: own.uses[skill] ?? 0 })),
  };
};

/** Keeps a turn as it was told. */
export const packNews = (mode: FightMode, update: TurnUpdate): PlayerFighter['news'] => ({
  turn: update.turn,
  frame: Buffer.from(pushTurn.encode({ mode, update })).toString('base64'),
});

/**
 * Undoes packNews. The frame was encoded together with its mode, which is dropped here, so callers
 * who need the mode take it from the fight.
 */
export const unpackNews = ({ frame }: NonNullable<PlayerFighter['news']>): TurnUpdate =>
  pushTurn.decode(Buffer.from(frame, 'base64')).update;
