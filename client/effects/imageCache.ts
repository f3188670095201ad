import { effectOf, skillEffects } from '../../rules/skillEffects/index.ts';
import { catalogues } from '../catalogue/tables.ts';
import { precachePicture } from '../pictures/imageCache.ts';

/** What every fight may show: damage, shields, critical hits. */
export const precacheFlaggedEffectImages = (): Promise<void>[] =>
  skillEffects.filter((effect) => effect.precache).flatMap(({ frames }) => frames.map(precachePicture));

/** What one skill shows. */
export const precacheSkillEffectImages = (skill: number): Promise<void>[] => {
  const record = skill > 0 ? catalogues.skills[skill] : undefined;
  return record ? effectOf(record.effect).frames.map(precachePicture) : [];
};
