import { Element, ElementCode } from '../../protocol/catalogues/records.ts';
import { Blight } from '../enumerations.ts';

/** The blight that a strike of each element leaves. */
export const blightOf: Record<Element, Blight> = {
  [Element.water]: Blight.water,
  [Element.fire]: Blight.fire,
  [Element.earth]: Blight.earth,
  [Element.air]: Blight.air,
  [Element.neutral]: Blight.none,
};

/** The blight that each element sets off. */
export const blightBurstBy: Record<Element, Blight> = {
  [Element.water]: Blight.air,
  [Element.fire]: Blight.water,
  [Element.earth]: Blight.fire,
  [Element.air]: Blight.earth,
  [Element.neutral]: Blight.none,
};

/** The elements of a skill, with the fighter's own one where the skill follows it. */
export const elementsOf = (codes: readonly ElementCode[], own: Element): Element[] =>
  codes.map((code) => (code >= ElementCode.own ? own : (code as Element)));

/** The status effect that keeps a blight as it is. */
export const ATTUNED = 36;

interface Blighted {
  blight: Blight;
  statuses: readonly { effect: number }[];
}

/** The blight of a fighter as far as a skill can set it off. */
export const burstableBlight = ({ blight, statuses }: Blighted): Blight =>
  statuses.some(({ effect }) => effect === ATTUNED) ? Blight.none : blight;

/** The first of the elements that sets off a blight. */
export const burstingElement = (elements: readonly Element[], blight: Blight): Element | undefined =>
  blight === Blight.none ? undefined : elements.find((element) => blightBurstBy[element] === blight);
