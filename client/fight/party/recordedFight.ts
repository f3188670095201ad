/*
 * Turns the server's complete record of a party fight into the two values that the store keeps for
 * it, and these into the cast for playback. Fighters are numbered in one row, first the TEAM_SIZE
 * places of side 0, then those of side 1, and vitals and statuses go by the same numbers. Each
 * entry becomes a fighter with its looks, gets its state laid over it and lands in its team. What
 * the record leaves out comes from the fight stored before or from defaults.
 */
import type { Element } from '../../../protocol/catalogues/records.ts';
import { type FighterEntry, type FightRecord, TEAM_SIZE, type Vitals } from '../../../protocol/messages/partyFight.ts';
import { type Blight, FighterKind, FightMode } from '../../../rules/enumerations.ts';
import { withinLimits } from '../../../rules/fight/applyTurn.ts';
import { withEntry } from '../../../rules/gains.ts';
import { type FloorIndex, GRAND_DUNGEON } from '../../../rules/numbers.ts';
import { catalogues } from '../../catalogue/tables.ts';
import { type Fighter, newFighter, newPartyFight, type PartyFight } from '../../store/fightValues.ts';
import { monsterFighter } from '../monsterFighter.ts';
import { type Cast, withState } from '../playback/cast.ts';

/** The floor by which monsters wear their HP bars. */
export const themeFloorOf = ({ mode, floor }: { mode: FightMode; floor: FloorIndex }): FloorIndex =>
  mode === FightMode.dungeon ? floor : GRAND_DUNGEON;

type Adventurer = Extract<FighterEntry, { kind: typeof FighterKind.player | typeof FighterKind.hero }>;

/**
 * For a player, `id` is the player and `looks.hero` the hero; for a hero, `id` is the hero itself
 * and `looks.hero` stays 0.
 */
const adventurer = (entry: Adventurer): Fighter => {
  const empty = newFighter();
  const { kind, level, maxHp, name, skin, colour, hpFlare, adaptive } = entry;
  const isPlayer = kind === FighterKind.player;
  // `adaptive` packs two values into one number: 37 gives damage kind 3 and element 7.
  return {
    ...empty,
    kind,
    id: isPlayer ? entry.player : entry.hero,
    level,
    looks: {
      ...empty.looks,
      name,
      picture: `skins/${skin}.png`,
      colour,
      sprite: skin,
      hpFlare,
      hero: (isPlayer && entry.hero) || 0,
    },
    vitals: {
      ...empty.vitals,
      maxHp,
      damageKind: Math.floor(adaptive / 10),
      element: (adaptive % 10) as Element,
    },
  };
};

/**
 * The floor matters to monsters alone. After the two early returns the type is narrowed to players
 * and heroes.
 */
const fighterOf = (entry: FighterEntry, floor: FloorIndex): Fighter => {
  if (entry.kind === FighterKind.empty) return newFighter();
  if (entry.kind === FighterKind.monster) return monsterFighter(entry.monster, entry.level, entry.maxHp, floor);
  return adventurer(entry);
};

/** What a place of the team is on the screen: its rank by the order, a later one first among equals. */
const positionIn = (order: readonly number[], slot: number): number =>
  order.filter((value, other) => value < order[slot]! || (value === order[slot] && other > slot)).length;

interface Stored {
  multiFightData: PartyFight;
  /** By fighter number. */
  multiFightStatus: Cast['statuses'][number][];
}

/** A fight as the server tells it whole. `before` has what it may leave out. */
export const recordedFight = (record: FightRecord, ownId: number, before: PartyFight): Stored => {
  const { mode, room = 0, place, order, challenge = 0, turnLength, turn } = record;
  const own = record.fighters.findIndex((entry) => entry.kind === FighterKind.player && entry.player === ownId);
  // Somebody who isn't among the fighters gives -1 and keeps side and index from `before`.
  // Otherwise the number is split: were TEAM_SIZE 3, number 4 would be index 1 on side 1.
  const ownSide = own < 0 ? before.ownSide : own < TEAM_SIZE ? 0 : 1;
  const ownIndex = own < 0 ? before.ownIndex : own % TEAM_SIZE;
  const ownOrder = order.slice(ownSide * TEAM_SIZE, (ownSide + 1) * TEAM_SIZE);
  const floor = place?.floor ?? 0;
  // The record doesn't tell whether a challenge was kept, so that is carried over while room and
  // challenge stay the same, and starts as true otherwise.
  const sameRoom = before.challenge.id === challenge && before.room.room === room;

  const states = record.vitals.map(({ blight, shield, hp, erosion, hpCap, statuses }: Vitals, number) => {
    const entry = record.fighters[number]!;
    const maxHp = entry.kind === FighterKind.empty ? 0 : entry.maxHp;
    const known = before.teams[number < TEAM_SIZE ? 0 : 1][number % TEAM_SIZE]!.vitals;
    // Missing HP mean full HP, but a told 0 has to stay 0, hence `??` and not `||`. A missing
    // shield is the one known for the same number before.
    return withinLimits({
      maxHp,
      hp: hp ?? maxHp,
      shield: shield ?? known.shield,
      blight: blight as Blight,
      erosion,
      hpCap: hpCap ?? maxHp,
      statuses: statuses.map(({ status: effect, ...rest }) => ({ effect, ...rest })),
    });
  });
  const fighters = record.fighters.map((entry, number): Fighter => {
    const fighter = withState(fighterOf(entry, themeFloorOf({ mode, floor })), states[number]!);
    const isOwn = Math.floor(number / TEAM_SIZE) === ownSide;
    // An own order of 30, 10, 10 gives positions 2, 1, 0: the lowest value comes first, and of two
    // equal ones the later place. The other side gets 0 throughout.
    const position = isOwn ? positionIn(ownOrder, number % TEAM_SIZE) : 0;
    return { ...fighter, looks: { ...fighter.looks, position } };
  });

  // Skills beyond the end of the loaded catalogue are dropped from both lists below. `ids` has
  // each skill once, in the order of its first appearance.
  const skills = record.skills.filter(({ skill }) => skill < catalogues.skills.length);
  return {
    multiFightData: {
      ...newPartyFight(),
      mode,
      turn,
      order,
      ownSide,
      ownIndex,
      room: {
        ...newPartyFight().room,
        floor,
        room,
        roomCount: place?.rooms ?? 0,
        dungeon: place?.dungeon ?? 1,
        turnLength,
      },
      challenge: { id: challenge, kept: sameRoom ? before.challenge.kept : true },
      skills: {
        ids: [...new Set(skills.map(({ skill }) => skill))],
        uses: skills.reduce<number[]>((all, { skill, uses }) => withEntry(all, skill, uses, 0), []),
      },
      teams: [fighters.slice(0, TEAM_SIZE), fighters.slice(TEAM_SIZE)],
    },
    multiFightStatus: states.map(({ statuses }) => [...statuses]),
  };
};

/** Everybody who fights, by number. */
export const castOf = ({ multiFightData, multiFightStatus }: Stored): Cast => ({
  fighters: multiFightData.teams.flat(),
  statuses: multiFightStatus,
  ownSide: multiFightData.ownSide,
  enemiesNamed: multiFightData.mode !== FightMode.arena,
});
