import { type Combatant, healthy } from './combatant.ts';
import { expectedBlow, type Fight, threatTo } from './fight.ts';

const [HERO, MONSTER] = [0, 1];

/** The part of an adventurer's HP that a monster takes until it is beaten, if neither of them has any ideas. */
export const effortAgainst = (enemy: Combatant, hero: Combatant): number => {
  const fight: Fight = { fighters: [healthy(hero), healthy(enemy)], combatants: [hero, enemy], turns: 0 };
  const blow = Math.max(...hero.skills.map((skill) => expectedBlow(fight, HERO, MONSTER, skill)));
  return ((fight.fighters[MONSTER]!.hp / blow) * threatTo(fight, HERO)) / fight.fighters[HERO]!.hp;
};
