import type { Rewards } from '../../protocol/records.ts';
import { gainLoot, ownsPiece } from '../../rules/gains.ts';
import { LAST_LEVEL } from '../../rules/levels.ts';
import { catalogues } from '../catalogue/tables.ts';
import type { Draft } from '../store/draft.ts';
import { valuesIn } from '../store/playerValues.ts';

/** What a fight brought, as the panels show it. */
export interface FightRewards {
  /** Progress towards the next level is in percent. */
  experience: { gained: number; progressBefore: number; progressAfter: number; levelsGained: number };
  coins: number;
  resources: { resource: number; count: number }[];
  /** Discarded: the player has it at that level or better. `level` is 0 to 4. */
  equipment: { item: number; level: number; discarded: boolean }[];
}

export const noRewards: FightRewards = {
  experience: { gained: 0, progressBefore: 0, progressAfter: 0, levelsGained: 0 },
  coins: 0,
  resources: [],
  equipment: [],
};

const experienceOf = (
  { level, levelProgress, experience }: Rewards,
  before: { level: number; levelProgress: number },
): FightRewards['experience'] => ({
  gained: before.level === LAST_LEVEL ? 0 : experience,
  progressBefore: before.levelProgress,
  progressAfter: levelProgress,
  levelsGained: level - before.level,
});

/** Puts a fight's rewards into the player's bags and tells what there was room for. */
export const addRewards = (draft: Draft, rewards: Rewards): FightRewards => {
  const before = draft.read('basicData');
  const { level, levelProgress } = rewards;
  const { changes, gained } = gainLoot(valuesIn(draft.read), {
    ...rewards,
    resources: rewards.resources.filter(({ resource }) => resource < catalogues.resources.length),
    equipment: rewards.equipment.filter(({ item }) => item < catalogues.equipment.length),
  });
  draft.put({ ...changes, basicData: { ...changes.basicData, level, levelProgress } });
  return { experience: experienceOf(rewards, before), ...gained };
};

/**
 * The same when the stored values may hold the rewards already, since they were fetched again meanwhile. Then nothing is
 * put in, and only a piece that must have been there before counts as discarded.
 */
export const tellRewards = ({ read }: Draft, rewards: Rewards, levelBefore: number): FightRewards => {
  const { level, levelProgress } = read('basicData');
  const equipData = read('equipData');
  return {
    experience: experienceOf(rewards, { level: levelBefore, levelProgress: level === levelBefore ? levelProgress : 0 }),
    coins: rewards.coins,
    resources: rewards.resources,
    equipment: rewards.equipment.map(({ item, level }) => ({
      item,
      level,
      discarded: ownsPiece({ equipData }, { item, level: level + 1 }),
    })),
  };
};
