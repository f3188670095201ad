// @vitest-environment happy-dom
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { FighterChange } from '../../../rules/fight/playback/sceneChange.ts';
import { addShippedPictures } from '../../pictures/pictures.ts';
import type { Fighter } from '../../store/fightValues.ts';
import { hero } from '../playback/recordings/recording.ts';
import { ShownFighter } from '../playback/shownFighter.ts';
import { FighterHpBar } from './FighterHpBar.tsx';
import { FighterPopups } from './FighterPopups.tsx';
import { FighterSprite } from './FighterSprite.tsx';
import { seenPart } from './HpBarBody.tsx';

let mira: ShownFighter;
const enter = (vitals: Partial<Fighter['vitals']> = {}) => act(() => mira.enter(hero('Mira', 4, vitals), []));
const change = (values: FighterChange) => act(() => mira.change(values));

/** Layers of an HP bar that slide, from the uppermost down. */
const layerNames = ['HP', 'gain', 'shield', 'loss'];
let slides: string[];
/** How many percent of HP a layer shows that is moved so far to the left. */
const partOf = (moved: string) => {
  // Searches the whole percents for the one whose layer would be moved just so far, as seenPart
  // runs from percent to place and not back. The tolerance of 0.01 absorbs rounding in the
  // transform's text; with no match the result is undefined and shows up in the slide's text.
  const isSeen = (percent: number) => Math.abs(100 * (1 - seenPart(percent / 100)) - Number(moved)) < 0.01;
  return Array.from({ length: 101 }, (_, percent) => percent).find(isSeen);
};

// The fighter enters before slides is emptied and the stub is set, so each test starts with one
// present and nothing recorded.
beforeEach(() => {
  mira = new ShownFighter();
  enter();
  slides = [];
  // Replaces the animation for all elements with a recorder, so a slide can be read as text such
  // as "loss 100 to 75" without waiting for it.
  Element.prototype.animate = function (this: Element, keyframes) {
    // The pattern drops the minus sign and keeps the number; keyframes without a shift along X
    // yield undefined and are passed over below.
    const [from, to] = (keyframes as Keyframe[]).map(({ transform }) => /X\(-?([\d.]+)%/.exec(`${transform}`)?.[1]);
    // Later siblings are painted above earlier ones, so the children are reversed to match
    // layerNames, which starts with the uppermost.
    const layer = layerNames[[...(this.parentElement?.children ?? [])].reverse().indexOf(this)];
    // What lies in a layer slides back.
    if (from && to && this instanceof HTMLDivElement) slides.push(`${layer} ${partOf(from)} to ${partOf(to)}`);
    return { cancel: () => {} } as Animation;
  };
});
afterEach(cleanup);

it('a fighter keeps its colours until the blow that fells it is over', () => {
  addShippedPictures([{ name: 'skins/4.png', file: new Uint8Array([1]) }]);
  const { container } = render(<FighterSprite shown={mira} />);
  const greyAfter = (values: FighterChange) => {
    change(values);
    return container.querySelector('.grey') !== null;
  };
  // The entries run in order on one fighter: at 0 HP the colours stay while effect 1 plays, go
  // with effect 107, stay away once the effect is 0, and return with 60 HP.
  expect([
    greyAfter({ currentHp: 0, slotEffect: { effect: 1, part: 0 } }),
    greyAfter({ slotEffect: { effect: 107, part: 0 } }),
    greyAfter({ slotEffect: { effect: 0, part: 0 } }),
    greyAfter({ currentHp: 60 }),
  ]).toEqual([false, true, true, false]);
});

it.each<[string, Partial<Fighter['vitals']>, FighterChange, string[]]>([
  ['lost HP drains away', {}, { currentHp: 150 }, ['loss 100 to 75']],
  ['a lost shield drains away down to the HP', { hp: 100, shield: 60 }, { shield: 20 }, ['loss 80 to 50']],
  ['gained HP fills up', { hp: 100 }, { currentHp: 150 }, ['shield 50 to 75', 'HP 50 to 75']],
  ['a gained shield fills up', { hp: 100 }, { shield: 40 }, ['shield 50 to 70']],
  [
    'HP that a shield gives way to fill up alone',
    { hp: 100, shield: 100 },
    { currentHp: 150, shield: 50 },
    ['HP 50 to 75'],
  ],
  ['a blight leaves the bar alone', { hp: 100 }, { blight: 2 }, []],
])('%s', (_, vitals, values, expected) => {
  // Entering anew before rendering makes these vitals the bar's starting point. The full bar is
  // 200 HP, so 100 HP and a shield of 60 stand at 80 percent, and the loss runs down to 50, where
  // the HP ends, though a shield of 20 remains.
  enter(vitals);
  render(<FighterHpBar frenzy={false} shown={mira} width="100px" />);
  change(values);
  expect(slides).toEqual(expected);
});

it('the bar of the next fighter has no past', () => {
  const { container } = render(<FighterHpBar frenzy={false} shown={mira} width="100px" />);
  // A new fighter comes through enter, not change, so even a drop to 20 of 180 must slide nothing.
  enter({ hp: 20, hpCap: 180 });
  expect(slides).toEqual([]);
  expect(container.textContent).toBe('20/180');
});

it('numbers show the weightiest first, and rise again when they come again', () => {
  const { container } = render(<FighterPopups shown={mira} size="100px" onLeft />);
  // Takes the last number in the document, which is the one the test expects to be the weightiest:
  // damage of 37 before healing of 12.
  const shown = () => [...container.querySelectorAll('.number')].at(-1);
  expect(shown()).toBeUndefined();
  change({ damageShown: 37, healShown: 12 });
  const first = shown()!;
  expect(first.textContent).toBe('37');
  change({ damageShown: 0, healShown: 0 });
  // Compares the elements themselves: zeros leave the old number standing, while the same 37
  // coming again must bring a new element, which the text alone could not tell.
  expect(shown()).toBe(first);
  change({ damageShown: 37 });
  expect(shown()).not.toBe(first);
  expect(shown()!.textContent).toBe('37');
});
