/*
 * Turns what a designer told about a monster into codes and ratings: its weaknesses, resistances,
 * skills, attacks and bestiary scores. Weaknesses and resistances come from its row or, failing
 * that, from its element. Attacks are gathered from the skills that skillsOf finds by name, and
 * ratings start from the temper and rise with the rank.
 */
import { type ElementCode, MonsterElementCode, type Ratings, SkillKind } from '../../protocol/catalogues/records.ts';
import type { PlacedMonster } from '../monsters.ts';
import { type Skill, skills } from '../skills.ts';
import { tempers } from './stats.ts';

type MonsterElement = keyof typeof MonsterElementCode;

/** Each element is burst by another one. */
const burstBy: Partial<Record<PlacedMonster['element'], MonsterElement>> = {
  water: 'fire',
  fire: 'earth',
  earth: 'air',
  air: 'water',
};

const codesOf = (names: MonsterElement[]): MonsterElementCode[] =>
  names.map((name) => MonsterElementCode[name]).sort((one, other) => one - other);

/**
 * Only a missing list falls back to the element. An earth monster without weakTo is weak to air; a
 * neutral one has no burster and gets an empty list.
 */
export const weaknessesOf = ({ element, weakTo }: PlacedMonster): MonsterElementCode[] => {
  const burster = burstBy[element];
  return codesOf(weakTo ?? (burster ? [burster] : []));
};

/**
 * An empty list counts as told: Crownstag is of earth, but its `resists: []` leaves it no
 * resistance.
 */
export const resistancesOf = ({ element, resists }: PlacedMonster): MonsterElementCode[] =>
  codesOf(resists ?? (element === 'neutral' ? [] : [element]));

export const skillsOf = ({ number, name, skills: names }: PlacedMonster): Skill[] =>
  names.map((wanted) => {
    const skill = skills.find((candidate) => candidate.name === wanted);
    // Names are matched exactly, so a misspelt skill stops here instead of silently vanishing from
    // the monster.
    if (!skill) throw new Error(`${name} (monster ${number}) uses "${wanted}", which is no skill`);
    return skill;
  });

const kindCodes: Partial<Record<SkillKind, MonsterElementCode>> = {
  [SkillKind.physical]: MonsterElementCode.physical,
  [SkillKind.magic]: MonsterElementCode.magic,
  [SkillKind.heal]: MonsterElementCode.healing,
};
const isElemental = (code: ElementCode): code is ElementCode & MonsterElementCode => code < MonsterElementCode.physical;

/** What it may use against an adventurer, as its skills tell. */
export const attacksOf = (monster: PlacedMonster): MonsterElementCode[] => {
  // A skill's elements count only if one of its effects strikes, while its kinds count either way.
  // Kinds without a code are dropped.
  const codes = skillsOf(monster).flatMap((skill) => {
    const kinds = skill.kinds.flatMap((kind) => kindCodes[kind] ?? []);
    const strikes = skill.effects.some(({ does }) => does === 'strike');
    return strikes ? [...skill.elements.filter(isElemental), ...kinds] : kinds;
  });
  // Several skills may bring the same code, so duplicates go first. The comparison keeps the order
  // numeric, since a plain sort compares as text.
  return [...new Set(codes)].sort((one, other) => one - other);
};

const more = { ordinary: 0, boss: 1, keeper: 2 };

export const ratingsOf = ({ temper, rank }: PlacedMonster): Ratings => {
  const { damage, sustain, debuff } = tempers[temper].ratings;
  // A keeper's 3 becomes 5, the top of the scale; the cap holds anything higher there.
  const raised = (rating: number) => Math.min(5, rating + more[rank]);
  return { damage: raised(damage), sustain: raised(sustain), debuff: raised(debuff) };
};
