import { between } from '../../rules/numbers.ts';

/** In points of the screen, from the upper left corner of the game. */
export interface Area {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Around what is lit. */
const MARGIN = 4;
/** Between the villager and what is lit, in parts of the screen's height. */
const DISTANCE = 0.02;

/** Browsers without `checkVisibility` take an element for visible. What isn't shown has no size, which is looked at too. */
const isHidden = (element: Element): boolean =>
  Boolean(element.closest('[inert]:not([data-covered])')) ||
  !(element.checkVisibility?.({ opacityProperty: false }) ?? true);

/** Only what can be seen of it, or nothing. */
const areaOf = (element: Element, screen: DOMRect): Area | undefined => {
  if (isHidden(element)) return undefined;
  const box = element.getBoundingClientRect();
  const left = between(0, box.left - screen.left - MARGIN, screen.width);
  const top = between(0, box.top - screen.top - MARGIN, screen.height);
  const width = between(0, box.right - screen.left + MARGIN, screen.width) - left;
  const height = between(0, box.bottom - screen.top + MARGIN, screen.height) - top;
  return width > 2 * MARGIN && height > 2 * MARGIN ? { left, top, width, height } : undefined;
};

const around = (one: Area, other: Area): Area => {
  const left = Math.min(one.left, other.left);
  const top = Math.min(one.top, other.top);
  return {
    left,
    top,
    width: Math.max(one.left + one.width, other.left + other.width) - left,
    height: Math.max(one.top + one.height, other.top + other.height) - top,
  };
};

const named = (screen: Element, name: string): Element[] => {
  const text = CSS.escape(name);
  return [...screen.querySelectorAll(`[data-spot="${text}"], [aria-label="${text}"]`)];
};

/** Where things with these names stand now, as one. */
export const findSpot = (screen: Element, names: readonly string[]): Area | undefined => {
  const box = screen.getBoundingClientRect();
  return names
    .flatMap((name) => named(screen, name))
    .flatMap((element) => areaOf(element, box) ?? [])
    .reduce<Area | undefined>((all, area) => (all ? around(all, area) : area), undefined);
};

const scrollerOf = (element: Element): Element | undefined => {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    const scrolls = ['auto', 'scroll'].includes(getComputedStyle(parent).overflowY);
    if (scrolls && parent.scrollHeight > parent.clientHeight) return parent;
  }
  return undefined;
};

/** A list that was pushed away brings its entry back. */
export const scrollToSpot = (screen: Element, names: readonly string[]): void => {
  const element = names.flatMap((name) => named(screen, name)).find((element) => !isHidden(element));
  const scroller = element && scrollerOf(element);
  if (!scroller) return;
  const [box, frame] = [element.getBoundingClientRect(), scroller.getBoundingClientRect()];
  if (box.top < frame.top || box.bottom > frame.bottom) {
    scroller.scrollTop += (box.top + box.bottom - frame.top - frame.bottom) / 2;
  }
};

/** The villager gives way to what they talk about. */
export const topFor = (wanted: number, box: number, lit: Area | undefined, screen: number): number => {
  const gap = DISTANCE * screen;
  if (!lit || wanted + box + gap <= lit.top || wanted >= lit.top + lit.height + gap) return wanted;
  const below = lit.top + lit.height + gap;
  const above = lit.top - box - gap;
  if (above >= 0 && (wanted <= lit.top || below + box > screen)) return above;
  return Math.min(below, screen - box);
};
