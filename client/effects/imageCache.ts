import { effectOf, skillEffects } from '../../rules/skillEffects/index.ts';
import { catalogues } from '../catalogue/tables.ts';
import { precachePicture } from '../pictures/imageCache.ts';
import { untilIdle } from '../platform/pause.ts';

/** What every fight may show: damage, shields, critical hits. */
export const precacheFlaggedEffectImages = async (): Promise<void> => {
  for (const { precache, frames } of skillEffects) {
    if (!precache) continue;
    // Hundreds of pictures at once would hold up the fight that begins.
    await untilIdle();
    await Promise.all(frames.map(precachePicture));
  }
};

/** What one skill shows. */
export const precacheSkillEffectImages = (skill: number): Promise<void>[] => {
  const record = skill > 0 ? catalogues.skills[skill] : undefined;
  return record ? effectOf(record.effect).frames.map(precachePicture) : [];
};
