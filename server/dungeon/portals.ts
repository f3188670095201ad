/*
 * Works out a character's portal charges, by floor and for the Grand Dungeon, from the time since
 * they were last updated, and stores them on the character.
 */
import type { Milliseconds } from '../../rules/numbers.ts';
import {
  grandDungeonPeriod,
  MOST_CHARGES,
  MOST_GRAND_DUNGEON_CHARGES,
  rechargedAt,
  rechargePeriods,
} from '../../rules/portals.ts';
import type { Character } from '../state/character.ts';

/** Brings a character's portals up to date. Whoever takes a charge calls this first. */
export const rechargePortals = (character: Character, now: Milliseconds): Character['portals'] => {
  const { at, floors, grandDungeon } = character.portals;
  // This replaces the whole object, so a reference to `character.portals` taken before the call
  // goes stale.
  character.portals = {
    at: now,
    floors: floors.map((charges, floor) => rechargedAt(charges, at, now, rechargePeriods[floor]!, MOST_CHARGES)),
    grandDungeon: rechargedAt(grandDungeon, at, now, grandDungeonPeriod, MOST_GRAND_DUNGEON_CHARGES),
  };
  return character.portals;
};
