import { skillEffects } from '../../rules/skillEffects/index.ts';
import { catalogues } from '../catalogue/tables.ts';
import { pictureUrl } from '../pictures/pictures.ts';
import { effectOf } from './timeline.ts';

/** The browser forgets how an image looks once nobody holds it. All of them together take a few megabytes. */
const held = new Map<string, HTMLImageElement>();

/** Done when the image can be shown without a wait, or can't be shown at all. */
const precache = async (name: string): Promise<void> => {
  const url = pictureUrl(name);
  if (!url || held.has(url)) return;
  const image = new Image();
  image.src = url;
  held.set(url, image);
  await image.decode().catch(() => held.delete(url));
};

/** What every fight may show: damage, shields, critical hits. */
export const precacheFlaggedEffectImages = (): Promise<void>[] =>
  skillEffects.filter((effect) => effect.precache).flatMap(({ frames }) => frames.map(precache));

/** What one skill shows. */
export const precacheSkillEffectImages = (skill: number): Promise<void>[] => {
  const record = skill > 0 ? catalogues.skills[skill] : undefined;
  return record ? effectOf(record.effect).frames.map(precache) : [];
};
