// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { Element, ElementCode, SkillKind, type SkillRecord } from '../../../protocol/catalogues/records.ts';
import { Blight } from '../../../rules/enumerations.ts';
import { replaceCatalogue, skillAt } from '../../catalogue/tables.ts';
import { SkillPanel } from './SkillPanel.tsx';
import { burstOf, skillPicture } from './skillUser.ts';

// Taps in the panel must not reach the real sound player.
vi.mock('../../app/soundEffects.ts', () => ({ playSoundEffect: vi.fn() }));

const { water, fire, neutral, own } = ElementCode;
/**
 * Completes a record from the fallback, so that a test names just the fields it depends on.
 */
const skill = (values: Partial<SkillRecord>): SkillRecord => ({ ...skillAt(-1), ...values });

// The order sets the numbers used below: 0 is a filler, Strike 1, Fireball 2, Rain 3, Steam 4 and
// Stab 5.
beforeAll(() =>
  replaceCatalogue('skills', [
    skill({}),
    skill({
      name: 'Strike',
      elements: [own],
      kinds: [SkillKind.adaptive],
      description: 'Inflicts 20 adaptive damage.',
    }),
    skill({ name: 'Fireball', elements: [fire], kinds: [SkillKind.magic] }),
    skill({ name: 'Rain', elements: [water], kinds: [SkillKind.heal] }),
    skill({ name: 'Steam', elements: [water], kinds: [SkillKind.support] }),
    skill({ name: 'Stab', elements: [neutral], kinds: [SkillKind.physical] }),
  ]),
);
afterEach(cleanup);

/**
 * The element matters for skills of element own: for this user Strike counts as fire.
 */
const user = { element: Element.fire, damageKind: 0, blight: Blight.none, opponentBlight: Blight.none };

// Strikes look at the opponent's blight and heals at the user's own, so Fireball bursts water on
// the opponent but not on the user, and Rain the other way round with air. Fire on fire bursts
// nothing; Steam as support has no blight to burst, and Stab as neutral no element to do it with.
it.each([
  [1, { opponentBlight: Blight.water }, Element.fire],
  [2, { opponentBlight: Blight.water }, Element.fire],
  [2, { opponentBlight: Blight.fire }, undefined],
  [2, { blight: Blight.water }, undefined],
  [2, {}, undefined],
  [3, { blight: Blight.air }, Element.water],
  [3, { opponentBlight: Blight.air }, undefined],
  [4, { blight: Blight.air, opponentBlight: Blight.air }, undefined],
  [5, { opponentBlight: Blight.water }, undefined],
])('skill %i with the blights %j bursts in element %s', (number, blights, element) => {
  expect(burstOf(number, { ...user, ...blights })).toBe(element);
});

it('skills that follow the fighter have a picture for each element', () => {
  // Strike's first element is own, so the user's element, 1 for fire, goes into the file name;
  // Fireball has an element of its own and needs one picture.
  expect([skillPicture(1, user), skillPicture(2, user)]).toEqual(['skills/1.1.png', 'skills/2.png']);
});

/**
 * Here selected is a place in the list of skills, not a skill's number, and -1 means that none is
 * open. What more holds is spread last and so replaces the defaults, the skills included.
 */
const panel = (selected: number, more = {}) => {
  const calls = { onSelect: vi.fn(), onUse: vi.fn() };
  const skills = [
    { skill: 1, limit: 0, left: 0 },
    { skill: 2, limit: 3, left: 0 },
  ];
  render(<SkillPanel skills={skills} user={user} selected={selected} {...calls} {...more} />);
  return calls;
};
const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

it('a tap opens any skill, also one that is used up', () => {
  const { onSelect } = panel(-1);
  expect(screen.getByRole('button', { name: 'Fireball' }).textContent).toBe('0/3');
  expect(screen.queryByRole('button', { name: 'Activate' })).toBeNull();
  // Fireball is skill 2 but stands at place 1, and the place is what gets reported.
  tap('Fireball');
  expect(onSelect).toHaveBeenCalledWith(1);
});

it('an open skill can be used, countered with, or put back', () => {
  const { onSelect, onUse } = panel(0);
  // The word "adaptive" in the description gives way to "physical", as the user's damageKind is 0.
  expect(screen.getByText(/Inflicts 20/).textContent).toBe('Inflicts 20 physical damage.');
  tap('Counter');
  tap('Activate');
  // The argument tells a counter, true, from a plain use, false.
  expect(onUse.mock.calls).toEqual([[true], [false]]);
  tap('Back');
  expect(onSelect).toHaveBeenCalledWith(-1);
});

// Number 99 has no record in the catalogue, yet its place in the list must be enough to use it.
// The warning is silenced to keep the output readable.
it('a skill that is still on its way can be used', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const { onUse } = panel(0, { skills: [{ skill: 99, limit: 0, left: 0 }] });
  tap('Activate');
  expect(onUse).toHaveBeenCalledWith(false);
});

it('who can choose nothing now sees an empty sheet', () => {
  panel(0, { visible: false });
  expect(screen.queryByRole('button', { name: 'Activate' })).toBeNull();
});
