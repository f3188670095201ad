/*
 * Turns a text table into the list of status effects once, when the module loads, so a bad cell or
 * a heading out of order stops the import with an error. Each row passes through two stages:
 * `readTable` checks and converts its cells by the column functions, then the `map` adds
 * `ungraded` and completes the two texts. `content/statusRules.ts` loops over the result and files
 * a rule under each `number`. For rows that are not `ungraded` it looks the rule up by `name`, so
 * a graded effect that is added or renamed here needs the same name among the rules there, or
 * loading throws.
 */
import { Polarity } from '../protocol/catalogues/records.ts';
import { nameOf, readTable, text, yes } from './table.ts';
import { tints } from './tints.ts';

/** How many strengths an effect has. */
const grades = { graded: false, single: true };

/**
 * What fighters can be affected by. Strengths run from -3 to 3. Effects that are always a debuff are applied with a
 * negative strength, single ones with 1. The keyword is the word that descriptions of skills use for the effect.
 * Numbers 1 to 10 and 13 to 22 are also the icons and names of the stats; without texts of their own they read
 * "This fighter's Attack is increased." In texts, {strength} gives way to "slightly " or "greatly ".
 */
export const statusEffects = readTable(
  {
    name: text,
    keyword: text,
    grades: nameOf(grades),
    polarity: nameOf(Polarity),
    countsOnSourceTurns: yes,
    sign: text,
    tint: nameOf(tints),
    buffText: text,
    debuffText: text,
  },
  `
number | name | keyword | grades | polarity | countsOnSourceTurns | sign | tint | buffText | debuffText
1 | HP | | graded | bySign | | hearts | blood | |
2 | Attack | Attack | graded | bySign | | broadsword | fire | |
3 | Magic | Magic | graded | bySign | | magic-swirl | violet | |
4 | Defense | Defense | graded | bySign | | shield | gold | |
5 | Magic Defense | Ward | graded | bySign | | magic-shield | ice | |
6 | Agility | | graded | bySign | | wingfoot | air | |
7 | Critical Chance | CritChance | graded | bySign | | bullseye | rust | This fighter's chance to strike critically is {strength}increased. | This fighter's chance to strike critically is {strength}reduced.
8 | Critical Power | CritPower | graded | bySign | | bright-explosion | gold | This fighter's critical strikes are {strength}strengthened. | This fighter's critical strikes are {strength}weakened.
9 | Heal Power | HealPower | graded | bySign | | healing | earth | This fighter's healing is {strength}increased. | This fighter's healing is {strength}reduced.
10 | Evasion | Evasion | graded | bySign | | feather | teal | This fighter's chance to evade is {strength}increased. | This fighter's chance to evade is {strength}reduced.
11 | Life Steal | LifeSteal | graded | buff | | fangs | bone | This fighter is {strength}healed by the damage it inflicts. |
12 | Regeneration | Regeneration | graded | buff | | heart-plus | earth | This fighter's HP is {strength}restored on each of its turns. |
13 | Water Power | WaterPower | graded | bySign | | water-drop | water | This fighter's water damage is {strength}increased. | This fighter's water damage is {strength}reduced.
14 | Fire Power | FirePower | graded | bySign | | flame | fire | This fighter's fire damage is {strength}increased. | This fighter's fire damage is {strength}reduced.
15 | Earth Power | EarthPower | graded | bySign | | oak-leaf | earth | This fighter's earth damage is {strength}increased. | This fighter's earth damage is {strength}reduced.
16 | Air Power | AirPower | graded | bySign | | whirlwind | air | This fighter's air damage is {strength}increased. | This fighter's air damage is {strength}reduced.
17 | Neutral Power | NeutralPower | graded | bySign | | star-swirl | neutral | This fighter's neutral damage is {strength}increased. | This fighter's neutral damage is {strength}reduced.
18 | Water Resistance | WaterResist | graded | bySign | | ice-shield | water | This fighter's resistance to water is {strength}increased. | This fighter's resistance to water is {strength}reduced.
19 | Fire Resistance | FireResist | graded | bySign | | fire-shield | fire | This fighter's resistance to fire is {strength}increased. | This fighter's resistance to fire is {strength}reduced.
20 | Earth Resistance | EarthResist | graded | bySign | | rosa-shield | earth | This fighter's resistance to earth is {strength}increased. | This fighter's resistance to earth is {strength}reduced.
21 | Air Resistance | AirResist | graded | bySign | | lightning-shield | air | This fighter's resistance to air is {strength}increased. | This fighter's resistance to air is {strength}reduced.
22 | Neutral Resistance | NeutralResist | graded | bySign | | checked-shield | neutral | This fighter's resistance to neutral damage is {strength}increased. | This fighter's resistance to neutral damage is {strength}reduced.
23 | Bleed | Bleed | graded | debuff | | droplets | blood | | This fighter bleeds: its HP is {strength}reduced on each of its turns.
24 | Poison | Poison | graded | debuff | yes | poison-bottle | earth | | This fighter is poisoned: its HP is {strength}reduced on each of its turns, for as many turns of the one who poisoned it.
25 | Stunned | | single | debuff | | star-formation | air | This fighter sees stars and misses its next turn. |
26 | Prominence | | single | buff | | flying-flag | fire | This fighter makes its enemies mad: their strikes go to it instead of its allies. It also deflects and evades more. Only one fighter of a side can stand out like this. |
27 | Immunity | | single | buff | | aura | gold | Nothing bad sticks to this fighter: new debuffs have no effect. |
28 | Thorns | Thorns | graded | buff | | thorny-vine | earth | This fighter's attackers are {strength}hurt by their own strikes. |
29 | Marked | | single | debuff | | targeted | blood | The next strike that hits this fighter is a critical one. |
30 | Focused | | single | buff | | third-eye | violet | This fighter's next strike is a critical one. |
31 | Withered | | single | debuff | | dead-wood | leather | This fighter can't regain HP. |
32 | Undying | | single | buff | | ankh | gold | This fighter's HP can't fall below 1. |
33 | Piercing | | single | buff | | piercing-sword | neutral | This fighter's strikes can't be deflected and go through shields. |
34 | Bulwark | Bulwark | graded | buff | | shield-echoes | water | This fighter gains a {strength}stronger shield on each of its turns, in place of lost HP. |
35 | Haste | Haste | graded | bySign | | sprint | air | This fighter's Agility is {strength}increased. | This fighter's Agility is {strength}reduced.
36 | Attuned | | single | bySign | | yin-yang | neutral | This fighter is at peace with the elements: its blight can't change. |
37 | Protection | Protection | graded | bySign | | shield-bounces | teal | All damage that this fighter takes is {strength}reduced. | All damage that this fighter takes is {strength}increased.
38 | Might | Might | graded | bySign | | biceps | rust | All damage that this fighter inflicts is {strength}increased. | All damage that this fighter inflicts is {strength}reduced.
39 | Rot | Rot | graded | debuff | yes | death-juice | violet | | This fighter rots: the HP that it can recover to is {strength}reduced on each of its turns.
40 | Asleep | | single | debuff | | night-sleep | ice | This fighter sleeps through its turns until a strike hits it. |
`,
).map((row) => {
  // One filled text is enough to count as told, and then both cells are taken as they stand, even
  // an empty one. Life Steal has only a `buffText`, so its `debuffText` stays '' and no sentence
  // about reduced Life Steal is made up. Attack has neither, so both of its sentences are built
  // from its name. A new row with both cells empty gets the built sentences too, which read well
  // only if the name is something that can be increased or reduced.
  const told = row.buffText !== '' || row.debuffText !== '';
  // The built sentence and the table's own texts go through the same replacement, so both carry
  // the same marker. For Attack and 'increased' the result is "This fighter's Attack is
  // ||swap||increased." There is no space after the marker, because the words that take its place
  // bring their own. The marker can't be written in the table itself, as `readTable` parts cells
  // at each bar. Only the first {strength} of a text is replaced, so a text may hold one at most.
  // A text without it, such as that of Stunned, passes unchanged.
  const textOf = (own: string, change: string) =>
    (told ? own : `This fighter's ${row.name} is {strength}${change}.`).replace('{strength}', '||swap||');
  // The spread has to come first, since the two texts below it overwrite the raw cells of the same
  // names. `grades` keeps the word from the table, while `ungraded` is what that word maps to:
  // false for 'graded', true for 'single'. Single effects are applied with strength 1, a positive
  // one, so their sentence stands in the `buffText` column even when their polarity is debuff, as
  // with Stunned or Withered. Move such a text to the other column and it would belong to a
  // strength that these effects don't get.
  return {
    ...row,
    ungraded: grades[row.grades],
    buffText: textOf(row.buffText, 'increased'),
    debuffText: textOf(row.debuffText, 'reduced'),
  };
});
