// @vitest-environment happy-dom
import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { skillEffects } from '../../rules/skillEffects/index.ts';
import { SkillEffectView } from './SkillEffectView.tsx';

// Each test gets an empty page, since rendered trees would otherwise stay in the document.
afterEach(cleanup);

it('browsers take the keyframes of every effect', () => {
  const refused = new Set<string>();
  let played = 0;
  Element.prototype.animate = function (this: Element, keyframes) {
    const offsets = (keyframes as Keyframe[]).map(({ offset }) => offset!);
    // Before the first offset there is none, so 0 is its lower bound. Equal neighbours pass: 0,
    // 0.25, 0.25, 1 is a valid jump.
    const inOrder = offsets.every((offset, place) => offset >= (offsets[place - 1] ?? 0) && offset <= 1);
    if (!inOrder || offsets.at(-1) !== 1) refused.add(`${playing}: ${this.className} ${offsets}`);
    played++;
    return { cancel: () => {} } as Animation;
  };
  // The function above reads this only while an effect renders, and by then it is set.
  let playing = '';
  for (const effect of skillEffects.keys()) {
    for (const part of [0, 1]) {
      playing = `effect ${effect}, part ${part}`;
      render(
        <SkillEffectView effect={effect} part={part}>
          a fighter
        </SkillEffectView>,
      );
    }
  }
  expect([...refused]).toEqual([]);
  // Without calls to `animate`, `refused` would be empty too, so the count proves that something
  // played.
  expect(played).toBeGreaterThan(skillEffects.length);
});
