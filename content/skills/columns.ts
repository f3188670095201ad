import { ElementCode, SkillKind, TargetKind } from '../../protocol/catalogues/records.ts';
import { listOf, nameOf, text, whole } from '../table.ts';
import { readEffects } from './vocabulary.ts';

export const kinds = {
  adaptive: [SkillKind.adaptive],
  physical: [SkillKind.physical],
  magic: [SkillKind.magic],
  mixed: [SkillKind.physical, SkillKind.magic],
  heal: [SkillKind.heal],
  shield: [SkillKind.shield],
  support: [SkillKind.support],
  hindrance: [SkillKind.hindrance],
};

/**
 * What tables of skills have in common. `uses` is how often it can be used in a run, empty for always. `effect` is
 * what it looks like, by number in the table of skill effects. What `does` can say stands in `vocabulary.ts`.
 */
export const skillColumns = {
  name: text,
  kind: nameOf(kinds),
  element: listOf(nameOf(ElementCode)),
  target: nameOf(TargetKind),
  uses: whole,
  effect: whole,
  does: readEffects,
};
