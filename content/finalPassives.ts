/*
 * Reads the table of final passives and gives each a description made of two parts: the phrase for
 * the moment that sets it off, and the text that describe writes for its effects. The moment
 * column holds a key of passiveMoments, so a new moment needs its phrase there first.
 */
import { ElementCode, FinalPath, SkillKind, TargetKind } from '../protocol/catalogues/records.ts';
import { describe } from './skills/texts.ts';
import { readEffects } from './skills/vocabulary.ts';
import { nameOf, readTable, text } from './table.ts';

/** What sets a final passive off, as its description begins. Its target is whoever was concerned. */
const passiveMoments = {
  fightBegins: 'At the start of each room:',
  turnBegins: 'At the start of each turn:',
  turnBeginsBelowHalf: 'At the start of each turn below half of your HP:',
  evades: 'When you evade:',
  isStruck: 'When you are struck:',
  strikesCritically: 'When you strike critically:',
  heals: 'When you heal somebody:',
  bursts: 'When you cause an elemental burst:',
} as const;

/** What the end of each path teaches, in the words of the skills. */
export const finalPassives = readTable(
  { name: text, path: nameOf(FinalPath), moment: nameOf(passiveMoments), does: readEffects },
  `
number | name | path | moment | does
1 | Wind in Your Hair | ranger | evades | self Regeneration +2 for 3; self Haste +1 for 3
2 | Parting Gift | assassin | strikesCritically | Bleed -2 for 2; self heal 3; allies Piercing for 2
3 | Too Angry to Die | berserker | turnBeginsBelowHalf | self 40% Life Steal +1 for 1
4 | Spiked Hospitality | warden | isStruck | self Thorns +1 for 2
5 | Green Thumb | druid | heals | Regeneration +1 for 2
6 | Compound Interest | necromancer | bursts | self Magic +3 for 2
7 | Return to Sender | monk | evades | self Focused for 1; self heal 2; self Regeneration +1 for 2; allies Piercing for 2
8 | Perfect Pitch | bard | turnBegins | self Might +1 for 2
9 | Last to Leave | guardian | fightBegins | self Undying for 1; allies Protection +1 for 1; self Regeneration +1 for 1
`,
).map((row) => {
  // What describe takes has the shape of a skill, and a row supplies only the effects. The other
  // fields are the same for all passives and are not part of the result.
  const skill = {
    kinds: [SkillKind.support],
    elements: [ElementCode.neutral],
    targetKind: TargetKind.enemy,
    effects: row.does,
  };
  // Wind in Your Hair, for one, begins with "When you evade:".
  return { ...row, description: `${passiveMoments[row.moment]} ${describe(skill)}` };
});
