import { type Element, ElementCode, SkillKind } from '../../../protocol/catalogues/records.ts';
import { Blight } from '../../../rules/enumerations.ts';
import { burstingElement, elementsOf } from '../../../rules/fight/bursts.ts';
import { skillAt } from '../../catalogue/tables.ts';

/** What skills take from the fighter who uses them, and what they may burst. */
export interface SkillUser {
  element: Element;
  /** Of adaptive skills: 0 physical, else magic. */
  damageKind: number;
  blight: Blight;
  opponentBlight: Blight;
}

/** Skills that follow the fighter's element have a picture for each. */
export const skillPicture = (skill: number, { element }: Pick<SkillUser, 'element'>): string =>
  skillAt(skill).elements[0]! >= ElementCode.own ? `skills/${skill}.${element}.png` : `skills/${skill}.png`;

/** The element in which a skill would burst a blight now: a strike the opponent's, a heal the own one. */
export const burstOf = (skill: number, { element, blight, opponentBlight }: SkillUser): Element | undefined => {
  const { kinds, elements } = skillAt(skill);
  const burstable = kinds[0]! < SkillKind.heal ? opponentBlight : kinds[0] === SkillKind.heal ? blight : Blight.none;
  return burstingElement(elementsOf(elements.slice(0, 1), element), burstable);
};
