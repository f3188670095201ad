// @vitest-environment happy-dom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { LongList } from './LongList.tsx';
import type { ScrollPlace } from './scrollPlace.ts';

type Sight = (entries: Partial<IntersectionObserverEntry>[]) => void;
/**
 * The stub never reports anything by itself, so parts keep their first state until a test calls
 * the callback stored here for their element.
 */
const sights = new Map<Element, Sight>();

beforeEach(() => {
  sights.clear();
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(private readonly onSight: Sight) {}
      observe = (part: Element) => sights.set(part, this.onSight);
      disconnect = () => {};
    },
  );
  return () => vi.unstubAllGlobals();
});

const monsters = Array.from({ length: 200 }, (_, number) => number);
const shown = () => screen.getAllByRole('listitem').map(({ textContent }) => Number(textContent));
/**
 * The default place is a new object on each call, so no two lists share it.
 */
const list = (focus?: { entry: number }, items = monsters, place: ScrollPlace = { top: 0 }) => (
  <LongList items={items} keyOf={(monster) => monster} entryHeight="12px" part={24} focus={focus} place={place}>
    {(monster) => monster}
  </LongList>
);

it('makes entries while the player is near them', () => {
  const { container, unmount } = render(list());
  expect(shown()).toEqual(monsters.slice(0, 24));
  const parts = [...container.firstElementChild!.children];
  // 200 entries in parts of 24 make eight full parts and a ninth with the last 8, from 192 on.
  expect(parts).toHaveLength(9);
  // Any height but 0 would do: the list ignores reports of height 0, as from a hidden screen.
  const see = (part: number, isIntersecting: boolean, height = 288) =>
    act(() => sights.get(parts[part]!)!([{ isIntersecting, boundingClientRect: { height } as DOMRectReadOnly }]));
  see(8, true);
  expect(shown()).toEqual([...monsters.slice(0, 24), ...monsters.slice(192)]);
  see(0, false);
  expect(shown()).toEqual(monsters.slice(192));
  // The whole screen is put away for a while.
  see(8, false, 0);
  expect(shown()).toEqual(monsters.slice(192));
  unmount();
});

// The window of 24 begins 12 before the focus: for 60 it is 48 to 72, exactly one part; for 70 it
// is 58 to 82, which touches two. At the foot it is held at 176 to 200, so the parts from 168 and
// 192 show.
it.each([
  ['around an entry', { entry: 60 }, { top: 0 }, [48, 72]],
  ['with both parts around an entry between them', { entry: 70 }, { top: 0 }, [48, 96]],
  ['with a full screen at the foot', undefined, { foot: 0 }, [168, 200]],
] as const)('begins %s', (_how, focus, place, part) => {
  const { unmount } = render(list(focus, monsters, { ...place }));
  expect(shown()).toEqual(monsters.slice(...part));
  unmount();
});

// Height grows from 1000 to 1500. Counted from the foot, 600 was 400 away from the end, so it
// becomes 1100.
it.each([
  ['from its top', { top: 0 }, 600],
  ['from its foot, where it grows at the top', { foot: 0 }, 1100],
])('stands where the player left it, counted %s', (_end, place, top) => {
  const height = vi.spyOn(HTMLElement.prototype, 'scrollHeight', 'get').mockReturnValue(1000);
  const { rerender, unmount } = render(list(undefined, monsters.slice(100), place));
  const element = screen.getByRole('list');
  element.scrollTop = 600;
  fireEvent.scroll(element);
  height.mockReturnValue(1500);
  rerender(list(undefined, monsters, place));
  expect(element.scrollTop).toBe(top);
  unmount();
  height.mockRestore();
});

// 50,000 entries exceed 100 parts of 24, so the outer parts hold 576 each: 87 of them, plus 24
// inner ones in the single open part, make 111 elements.
it('has few parts, however long it is', () => {
  const players = Array.from({ length: 50_000 }, (_, place) => place);
  const { container } = render(list({ entry: 40_000 }, players));
  expect(shown()).toEqual(players.slice(39_984, 40_032));
  expect(container.querySelectorAll('[role="list"] > *, [role="list"] > * > *').length).toBeLessThan(150);
});
