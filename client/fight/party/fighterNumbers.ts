/*
 * Finds the own fighter's number and replaces single fighters by number, leaving the given fight
 * unchanged.
 */
import { numberAt } from '../../../rules/fight/slots.ts';
import type { FighterNumber } from '../../../rules/numbers.ts';
import type { Fighter, PartyFight } from '../../store/fightValues.ts';

export const ownNumberIn = ({ ownSide, ownIndex }: PartyFight): FighterNumber => numberAt(ownIndex, ownSide);

/** Changes one fighter. */
export const withFighter = (
  fight: PartyFight,
  number: FighterNumber,
  change: (fighter: Fighter) => Fighter,
): PartyFight => {
  // Numbers run across both teams, so each slot is converted with its side before comparing.
  const team = (side: 0 | 1) =>
    fight.teams[side].map((fighter, slot) => (numberAt(slot, side) === number ? change(fighter) : fighter));
  return { ...fight, teams: [team(0), team(1)] };
};
