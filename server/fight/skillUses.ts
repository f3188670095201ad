import { catalogues } from '../../content/catalogues.ts';
import { ActionOutcome, type TurnBlock } from '../../protocol/records.ts';
import type { FighterNumber } from '../../rules/numbers.ts';

/** How often a fighter has used each skill that has a limit. */
export type SkillUses = Readonly<Record<number, number>>;

export const usableNow = (skills: readonly number[], uses: SkillUses): number[] =>
  skills.filter((skill) => {
    const limit = catalogues.skills[skill]!.uses;
    return limit === 0 || (uses[skill] ?? 0) < limit;
  });

/** Only a skill that was really used is spent. */
export const usesAfter = (uses: SkillUses, { actions }: TurnBlock, fighter: FighterNumber): SkillUses => {
  const used = actions.find(
    ({ actor, skill, outcome }) => actor === fighter && skill > 0 && outcome !== ActionOutcome.evaded,
  );
  return used && catalogues.skills[used.skill]!.uses > 0
    ? { ...uses, [used.skill]: (uses[used.skill] ?? 0) + 1 }
    : uses;
};
