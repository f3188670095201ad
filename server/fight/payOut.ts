import { catalogues } from '../../content/catalogues.ts';
import type { Rewards } from '../../protocol/records.ts';
import { captureChance } from '../../rules/fight/captureChance.ts';
import { LAST_LEVEL } from '../../rules/levels.ts';
import { gainCoins, gainEquipment, gainResource, gainTitles, reachLevel } from '../gains.ts';
import type { Asker } from '../handlers.ts';
import { progressAfter, progressPercent } from './experience.ts';
import type { Loot } from './loot.ts';
import type { Encounter } from './rooms.ts';

/** Experience, with everything that comes with a new level. Returns how much there was left to learn. */
const learn = ({ game, account, character }: Asker, gained: number): number => {
  const { level } = character.basicData;
  if (level >= LAST_LEVEL) return 0;
  const progress = progressAfter({ level, experience: character.experience }, gained);
  if (progress.level > level) reachLevel(game, account, character, progress.level);
  character.experience = progress.experience;
  character.basicData.levelProgress = progressPercent(progress);
  return gained;
};

/**
 * Gives loot to a player, and tells what came in. Pieces that are owned already are told too: players see that they are
 * taken apart.
 */
export const payOut = (asker: Asker, { experience, coins, resources, equipment }: Loot): Rewards => {
  const { character } = asker;
  const learned = learn(asker, experience);
  const earned = gainCoins(character, coins);
  const kept = resources.flatMap(({ resource, count }) => {
    const gained = gainResource(character, resource, count);
    return gained > 0 ? [{ resource, count: gained }] : [];
  });
  for (const { item, level } of equipment) gainEquipment(character, item, level);
  gainTitles(asker.game, asker.account, 'pieces', character.equipData.filter((shownLevel) => shownLevel > 0).length);
  const { level, levelProgress } = character.basicData;
  return { level, levelProgress, experience: learned, coins: earned, resources: kept, equipment };
};

/** Whether the trap holds the beaten monster. */
export const closeTrap = ({ game, account, character }: Asker, { monster, level }: Encounter): boolean => {
  const known = character.bestiaryData[monster]!;
  const percent = captureChance(catalogues.monsters[monster]!, level, known.killed) ?? 0;
  if (!game.chance.settle('captured', () => game.chance.next() * 100 < percent)) return false;
  character.bestiaryData[monster] = { ...known, captured: true };
  gainTitles(game, account, 'captures', character.bestiaryData.filter(({ captured }) => captured).length);
  return true;
};
