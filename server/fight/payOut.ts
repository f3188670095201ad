import { catalogues } from '../../content/catalogues.ts';
import type { Rewards } from '../../protocol/records.ts';
import { captureChance } from '../../rules/fight/captureChance.ts';
import { gainLoot } from '../../rules/gains.ts';
import { LAST_LEVEL } from '../../rules/levels.ts';
import { learnOf } from '../../rules/runs.ts';
import { countPieces, gainTitles, reachLevel } from '../gains.ts';
import type { Asker } from '../handlers.ts';
import { keep } from '../playerValues.ts';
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
export const payOut = (asker: Asker, loot: Loot): Rewards => {
  const { character } = asker;
  const experience = learn(asker, loot.experience);
  const { changes, gained } = gainLoot(character, loot);
  keep(asker, changes);
  countPieces(asker);
  const { level, levelProgress } = character.basicData;
  return { level, levelProgress, experience, ...gained };
};

/** Whether the trap holds the beaten monster. */
export const closeTrap = ({ game, account, character }: Asker, { monster, level }: Encounter): boolean => {
  const known = character.bestiaryData[monster]!;
  const percent = captureChance(catalogues.monsters[monster]!, level, known.killed) ?? 0;
  if (!game.chance.settle('captured', () => game.chance.next() * 100 < percent)) return false;
  Object.assign(character, learnOf(character, monster, { captured: true }));
  gainTitles(game, account, 'captures', character.bestiaryData.filter(({ captured }) => captured).length);
  return true;
};
