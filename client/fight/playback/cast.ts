import { TEAM_SIZE } from '../../../protocol/messages/partyFight.ts';
import type { FighterState, FighterStatus, Fighters } from '../../../rules/fight/applyTurn.ts';
import type { LogSpan } from '../../../rules/fight/playback/sceneChange.ts';
import { slotOf } from '../../../rules/fight/slots.ts';
import type { Fighter } from '../../store/fightValues.ts';

/** Who fights, as stored: two fighters in a solo fight, six in a party fight. */
export interface Cast {
  fighters: readonly Fighter[];
  /** By fighter number. */
  statuses: readonly FighterStatus[][];
  /** 1 when the own team is the server's second. */
  ownSide?: 0 | 1;
  /** In the arena enemies are known by their badges alone. */
  enemiesNamed?: boolean;
}

export const statesOf = ({ fighters, statuses }: Cast): Fighters =>
  fighters.map(({ vitals }, slot) => {
    const { maxHp, hp, shield, blight, erosion, hpCap } = vitals;
    return { maxHp, hp, shield, blight, erosion, hpCap, statuses: statuses[slot] ?? [] };
  });

/** A stored fighter as a turn has left it. */
export const withState = (fighter: Fighter, { statuses: _, ...vitals }: FighterState): Fighter => ({
  ...fighter,
  vitals: { ...fighter.vitals, ...vitals },
});

/** How log lines name each fighter. */
export const namesOf = ({ fighters, ownSide = 0, enemiesNamed = true }: Cast): LogSpan[] =>
  fighters.map(({ looks: { name } }, slot) => {
    if (fighters.length === 2) return { text: name, side: slot === 0 ? 'own' : 'enemy' };
    const badge = slotOf(slot, ownSide);
    const side = badge < TEAM_SIZE ? 'own' : 'enemy';
    return { text: side === 'own' || enemiesNamed ? name : '', side, badge };
  });
