import { Element, SkillKind, type SkillRecord } from '../../protocol/catalogues/records.ts';
import { elementsOf } from '../../rules/fight/bursts.ts';
import { elementColours } from '../views/colours.ts';

/** Of skills that are of no element. */
const kindColours: Partial<Record<SkillKind, string>> = {
  [SkillKind.heal]: 'var(--teal)',
  [SkillKind.shield]: '#8b14e0',
  [SkillKind.support]: '#8b14e0',
};

/** CSS colours of a skill, from one side of its tile to the other, for a fighter with an element of its own. */
export const skillElementColours = ({ elements, kinds }: SkillRecord, own: Element): string[] => {
  const colours = elementsOf(elements, own).map((element): string => elementColours[element]);
  if (colours.length !== 1) return colours;
  const colour = (elements[0] === Element.neutral && kindColours[kinds[0]!]) || colours[0]!;
  return [colour, colour];
};
