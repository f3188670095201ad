import type { TurnBlock } from '../../protocol/records.ts';
import { fetchCatalogueUpdates } from '../catalogue/loading.ts';
import { catalogues } from '../catalogue/tables.ts';
import { precacheSkillEffectImages } from '../effects/imageCache.ts';

/** Turns may show skills that came with an update of the game's tables. */
export const learnSkills = async ({ actions }: TurnBlock): Promise<void> => {
  const used = actions.flatMap(({ skill, usedSkill = 0 }) => [skill, usedSkill]);
  if (Math.max(0, ...used) >= catalogues.skills.length) await fetchCatalogueUpdates();
  for (const skill of new Set(used)) precacheSkillEffectImages(skill);
};
