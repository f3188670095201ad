import { TargetKind } from '../../protocol/catalogues/records.ts';
import type { FighterNumber } from '../numbers.ts';

/** A place of a fight as far as targets depend on it. */
interface Standing {
  /** Somebody fights there, or has fallen there. */
  taken: boolean;
  alive: boolean;
}

interface Relation extends Standing {
  self: boolean;
  /** On the own side, self included. */
  ally: boolean;
}

const choices: Record<TargetKind, (fighter: Relation) => boolean> = {
  [TargetKind.self]: ({ self }) => self,
  [TargetKind.enemy]: ({ ally, alive }) => !ally && alive,
  [TargetKind.otherAlly]: ({ ally, self, alive }) => ally && !self && alive,
  [TargetKind.ally]: ({ ally, alive }) => ally && alive,
  [TargetKind.selfForAllAllies]: ({ self }) => self,
  [TargetKind.fallenAlly]: ({ ally, self, alive }) => ally && !self && !alive,
  [TargetKind.fallenEnemy]: ({ ally, alive }) => !ally && !alive,
  [TargetKind.otherAllySlot]: ({ ally, self }) => ally && !self,
  [TargetKind.enemySlot]: ({ ally }) => !ally,
  [TargetKind.allySlot]: ({ ally }) => ally,
  [TargetKind.enemyForAllEnemies]: ({ ally, alive }) => !ally && alive,
};

/** Whom a fighter may choose as the target of a skill, in the order of their numbers. */
export const targetCandidates = (
  targetKind: TargetKind,
  places: readonly Standing[],
  own: FighterNumber,
): FighterNumber[] => {
  const half = places.length / 2;
  return places.flatMap((place, number) => {
    const relation = { ...place, self: number === own, ally: number < half === own < half };
    return place.taken && choices[targetKind](relation) ? [number] : [];
  });
};

const forEnemies = new Set<TargetKind>([
  TargetKind.enemy,
  TargetKind.enemySlot,
  TargetKind.enemyForAllEnemies,
  TargetKind.fallenEnemy,
]);

/** Whether a skill is meant for the other side. One against one, that alone settles its target. */
export const isForEnemies = (targetKind: TargetKind): boolean => forEnemies.has(targetKind);
