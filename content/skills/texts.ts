/*
 * Turns the parsed effects of a skill into the text that players read. `describe` walks the
 * effects in order and glues sentences together: strikes go to `strikeText`, runs of alike status
 * effects are merged on the spot, and the rest goes to `otherText`. `subjectOf` picks who the
 * sentence is about, and `say` bends the verb to fit. Nothing is kept between calls, so the same
 * skill gives the same text.
 */
import { ElementCode, SkillKind, TargetKind } from '../../protocol/catalogues/records.ts';
import { statusEffects } from '../statusEffects.ts';
import type { Receiver, SkillEffect } from './vocabulary.ts';

/** What a description has to know about its skill. */
interface DescribedSkill {
  kinds: SkillKind[];
  elements: ElementCode[];
  targetKind: TargetKind;
  effects: SkillEffect[];
}

type Strike = Extract<SkillEffect, { does: 'strike' }>;
type Affect = Extract<SkillEffect, { does: 'affect' }>;

const kindWords: Partial<Record<SkillKind, string>> = {
  [SkillKind.adaptive]: 'adaptive',
  [SkillKind.physical]: 'physical',
  [SkillKind.magic]: 'magic',
};

const elementWords: Record<ElementCode, string> = {
  [ElementCode.water]: 'water',
  [ElementCode.fire]: 'fire',
  [ElementCode.earth]: 'earth',
  [ElementCode.air]: 'air',
  [ElementCode.neutral]: '',
  [ElementCode.own]: 'weapon-based',
  [ElementCode.ownVariant]: 'weapon-based',
};

/** Alone against one enemy, a skill for the fallen still finds somebody. */
const needs: Partial<Record<TargetKind, string>> = {
  [TargetKind.fallenAlly]: 'Needs a fallen ally. In a duel, you will do.',
  [TargetKind.fallenEnemy]: 'Needs a fallen enemy. In a duel, any will do.',
};

/**
 * Indexed by the number of hits, so `x3` reads ' three times'. The leading space lets it follow
 * the previous word directly; more than four hits need a new entry first.
 */
const times = ['', '', ' twice', ' three times', ' four times'];

/**
 * Verbs that don't simply lose their last letter after "You", as 'recovers' does in becoming
 * 'recover'.
 */
const verbsOfYou: Record<string, string> = { has: 'have', is: 'are' };
/** "The target gets", but "You get". */
const say = (subject: string, verb: string): string =>
  `${subject} ${subject === 'You' ? (verbsOfYou[verb] ?? verb.slice(0, -1)) : verb}`;

/** Whom an effect reaches, as the subject of a sentence. */
const subjectOf = (skill: DescribedSkill, to: Receiver): string => {
  if (to === 'self') return 'You';
  if (to === 'enemies') return 'Every enemy';
  // An explicit receiver wins over the target kind, so the tests on `to` come first; what is left
  // here is mostly 'target', which the target kind then spells out.
  if (to === 'allies' || skill.targetKind === TargetKind.selfForAllAllies) return 'Every ally';
  if (skill.targetKind === TargetKind.enemyForAllEnemies) return 'Every enemy';
  return skill.targetKind === TargetKind.self ? 'You' : 'The target';
};

/** What makes more of a strike than its number says: strikes of both kinds go with the better one. */
const raisedBy = ({ kinds }: DescribedSkill): string => {
  // Equal flags mean both kinds or neither, so a purely adaptive skill also reads "Attack or
  // Magic".
  const [physical, magic] = [SkillKind.physical, SkillKind.magic].map((kind) => kinds.includes(kind));
  return `raised by ${physical === magic ? 'Attack or Magic' : physical ? 'Attack' : 'Magic'}`;
};

const strikeText = (skill: DescribedSkill, strike: Strike): string => {
  const words = [
    `Inflicts ${strike.power}`,
    strike.piercing ? 'piercing' : '',
    skill.kinds.map((kind) => kindWords[kind]).join(' and '),
    skill.elements.map((element) => elementWords[element]).join(', '),
    'damage',
  ];
  const everyone = subjectOf(skill, strike.to) === 'Every enemy' ? ' to every enemy' : '';
  const stolen = strike.steals > 0 ? ` Steals ${strike.steals}% of it as HP.` : '';
  // Empty words are dropped before joining, so they leave no double spaces. A physical fire
  // `strike 20 x3` on one target gives "Inflicts 20 physical fire damage three times, raised by
  // Attack."
  return `${words.filter(Boolean).join(' ')}${everyone}${times[strike.times]}, ${raisedBy(skill)}.${stolen}`;
};

const healText = (skill: DescribedSkill, subject: string, power: number): string => {
  // Only the first element counts for a heal; without a word for it, the plain "Heals" sentence is
  // used.
  const element = elementWords[skill.elements[0]!];
  return element
    ? `${say(subject, 'recovers')} ${power}% HP by ${element}-heal.`
    : `Heals ${subject.toLowerCase()} by ${power}% HP.`;
};

/** The word that gives way to the effect's sign and strength. */
const mention = ({ effect, strength }: Affect): string => {
  // Effect numbers start at 1 and the array at 0, so the rows must stay in the order of their
  // numbers, without gaps.
  const { name, keyword, ungraded } = statusEffects[effect - 1]!;
  return ungraded ? name : `${keyword || name}${strength > 0 ? '+' : ''}${strength}`;
};

const turns = (count: number): string => (count === 1 ? '1 turn' : `${count} turns`);

const otherText = (skill: DescribedSkill, effect: Exclude<SkillEffect, Strike | Affect>): string => {
  const subject = subjectOf(skill, effect.to);
  switch (effect.does) {
    case 'burst':
      return `Sets off any blight for ${effect.power} more damage, ${raisedBy(skill)}.`;
    case 'heal':
      return healText(skill, subject, effect.power);
    case 'shield':
      return `${say(subject, 'gains')} a shield of up to ${effect.power}% HP, but no more than was lost.`;
    case 'erode':
      return `${subject} can recover ${effect.power}% less HP.`;
    case 'revive':
      return `Whoever has fallen rises with ${effect.power}% HP, and the living are healed up to that.`;
    case 'pay':
      // Says "You" whatever `effect.to` holds, yet `describe` still breaks lines by `effect.to`.
      return `You lose ${effect.power}% HP.`;
    case 'blight':
      return effect.blight === 'none'
        ? `${say(subject, 'is')} rid of any blight.`
        : `${say(subject, 'takes')} on the ${effect.blight} blight.`;
    case 'cleanse':
      return `${say(subject, 'is')} rid of all debuffs.`;
    case 'dispel':
      return `${say(subject, 'loses')} all buffs.`;
  }
};

/**
 * Strength may differ, since each mention carries its own. Undefined stands for a neighbour beyond
 * either end of the list and is never alike.
 */
const isAlike = (one: SkillEffect | undefined, other: Affect): one is Affect =>
  one?.does === 'affect' && one.to === other.to && one.turns === other.turns && one.chance === other.chance;

/**
 * The description, made from what the skill does. Effects that last equally long share a sentence; what happens to
 * the user stands on a line of its own.
 */
export const describe = (skill: DescribedSkill): string => {
  const { effects } = skill;
  let description = needs[skill.targetKind] ?? '';
  effects.forEach((effect, index) => {
    const previous = effects[index - 1];
    // Already told in the sentence that the first effect of its run produced.
    if (effect.does === 'affect' && isAlike(previous, effect)) return;
    // After an opening from `needs` there is no previous effect, so the first sentence starts a
    // new line.
    const gap = description === '' ? '' : previous?.to === effect.to ? ' ' : '\n';
    if (effect.does === 'strike') description += gap + strikeText(skill, effect);
    else if (effect.does !== 'affect') description += gap + otherText(skill, effect);
    else {
      let end = index + 1;
      // With three alike effects from index 0, `end` stops at 3 and the slice takes 0 to 2.
      while (isAlike(effects[end], effect)) end++;
      const mentions = (effects.slice(index, end) as Affect[]).map(mention).join(' ');
      const subject = subjectOf(skill, effect.to);
      const start = effect.chance < 100 ? `${say(subject, 'has')} a ${effect.chance}% chance of` : say(subject, 'gets');
      description += `${gap}${start} ${mentions} for ${turns(effect.turns)}.`;
    }
  });
  return description;
};
