import { type Key, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { between } from '../../rules/numbers.ts';
import styles from './LongList.module.css';
import { type ScrollPlace, useScrollPlace } from './scrollPlace.ts';

/** So many fill the screen of a phone, and more would only keep the first of them waiting. */
const ROWS = 6;

interface PartProps {
  isSeenFirst: boolean;
  /** It holds entries; otherwise smaller parts. */
  isLast: boolean;
  /** A CSS length, about as high as it will be. */
  height: string;
  children: () => ReactNode;
}

/** Some entries of the list, which exist as long as the player is near them. Their place stays. */
const Part = ({ isSeenFirst, isLast, height, children }: PartProps) => {
  const element = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(isSeenFirst);
  const [measured, setMeasured] = useState<string>();

  useEffect(() => {
    const part = element.current!;
    const observer = new IntersectionObserver(
      (entries) => {
        const { isIntersecting, boundingClientRect } = entries.at(-1)!;
        // A list that is hidden with its whole screen stays as it is.
        if (boundingClientRect.height === 0) return;
        if (!isIntersecting) setMeasured(`${part.offsetHeight}px`);
        setIsNear(isIntersecting);
      },
      { root: part.closest('[role="list"]'), rootMargin: '75% 0px' },
    );
    observer.observe(part);
    return () => observer.disconnect();
  }, []);

  return (
    <div
      ref={element}
      className={isLast ? styles.part : styles.parts}
      style={{ height: isNear ? undefined : (measured ?? height) }}
    >
      {isNear && children()}
    </div>
  );
};

/** The place in `items` that is brought to the middle, at first and whenever a new one is given. */
interface ListFocus {
  entry: number;
}

interface Props<T> {
  items: readonly T[];
  keyOf: (item: T) => Key;
  /** What stands for an item. Only made while the player is near it. */
  children: (item: T, place: number) => ReactNode;
  /** A CSS length: about how high an entry is, with the gap to the next one. */
  entryHeight: string;
  columns?: number;
  /** So many entries are made at a time: full rows, and more of them where they are low. */
  part?: number;
  focus?: ListFocus | undefined;
  place?: ScrollPlace;
  label?: string;
  /** For padding, gaps and masks. */
  className?: string;
}

const MOST_PARTS = 100;

/** Very long lists have parts of parts, so that there never are many. */
const largestPart = (length: number, size: number): number => {
  let largest = size;
  while (length > MOST_PARTS * largest) largest *= size;
  return largest;
};

/**
 * A list that scrolls by itself and fills the place it is put in. However long it is, it shows at once, since entries are
 * made as they come into view.
 */
export const LongList = <T,>(props: Props<T>) => {
  const {
    items,
    keyOf,
    children,
    entryHeight,
    columns = 1,
    part: size = ROWS * columns,
    focus,
    place,
    label,
    className = '',
  } = props;
  const { ref: list, onScroll } = useScrollPlace<HTMLDivElement>(place, items.length);
  const middle = place && 'foot' in place ? items.length : (focus?.entry ?? 0);
  const firstSeen = between(0, middle - (size >> 1), items.length - size);
  const largest = largestPart(items.length, size);

  useLayoutEffect(() => {
    if (!focus) return;
    const { clientHeight, children: parts } = list.current!;
    const { entry } = focus;
    const part = parts[Math.floor(entry / largest)] as HTMLElement | undefined;
    if (!part) return;
    const rows = Math.ceil(Math.min(largest, items.length - entry + (entry % largest)) / columns);
    const row = Math.floor((entry % largest) / columns) + 0.5;
    list.current!.scrollTop = part.offsetTop + (row / rows) * part.offsetHeight - clientHeight / 2;
  }, [focus, items.length, columns, largest, list]);

  const entries = (from: number, to: number) =>
    items.slice(from, to).map((item, within) => (
      // biome-ignore lint/a11y/useSemanticElements: as the list
      <div key={keyOf(item)} role="listitem" aria-posinset={from + within + 1} aria-setsize={items.length}>
        {children(item, from + within)}
      </div>
    ));

  const parts = (from: number, to: number, each: number): ReactNode =>
    Array.from({ length: Math.ceil((to - from) / each) }, (_, part) => {
      const start = from + part * each;
      const end = Math.min(to, start + each);
      return (
        <Part
          // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place
          key={part}
          isSeenFirst={start < firstSeen + size && firstSeen < end}
          isLast={each === size}
          height={`calc(${Math.ceil((end - start) / columns)} * ${entryHeight})`}
        >
          {() => (each === size ? entries(start, end) : parts(start, end, each / size))}
        </Part>
      );
    });

  return (
    // biome-ignore lint/a11y/useSemanticElements: its parts are no entries
    <div
      ref={list}
      role="list"
      aria-label={label}
      onScroll={onScroll}
      className={`${styles.list} ${className}`}
      style={{ '--columns': columns }}
    >
      {parts(0, items.length, largest)}
    </div>
  );
};
