import { type Key, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import styles from './LongList.module.css';

/** Full rows of 1 to 6 columns. */
const PART = 24;

interface PartProps {
  isSeenFirst: boolean;
  /** A CSS length, about as high as it will be. */
  height: string;
  children: () => ReactNode;
}

/** Some entries of the list, which exist as long as the player is near them. Their place stays. */
const Part = ({ isSeenFirst, height, children }: PartProps) => {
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
      { root: part.parentElement, rootMargin: '75% 0px' },
    );
    observer.observe(part);
    return () => observer.disconnect();
  }, []);

  return (
    <div ref={element} className={styles.part} style={{ height: isNear ? undefined : (measured ?? height) }}>
      {isNear && children()}
    </div>
  );
};

/** How far a list was scrolled. */
export interface ListPlace {
  top: number;
}

interface Props<T> {
  items: readonly T[];
  keyOf: (item: T) => Key;
  /** What stands for an item. Only made while the player is near it. */
  children: (item: T, place: number) => ReactNode;
  /** A CSS length: about how high an entry is, with the gap to the next one. */
  entryHeight: string;
  columns?: number;
  /** So many entries are made at a time. Fewer where each of them is large. */
  part?: number;
  /** The place in `items` that is brought to the middle, at first and whenever it changes. */
  focus?: number;
  /** Kept by whoever opens the list again, which then begins where the player left it. */
  place?: ListPlace;
  label?: string;
  /** For padding, gaps and masks. */
  className?: string;
}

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
    part: size = PART,
    focus,
    place,
    label,
    className = '',
  } = props;
  const list = useRef<HTMLDivElement>(null);
  const seenFirst = Math.floor((focus ?? 0) / size);

  useLayoutEffect(() => {
    if (focus === undefined) return;
    const { clientHeight, children: parts } = list.current!;
    const part = parts[Math.floor(focus / size)] as HTMLElement | undefined;
    if (!part) return;
    const rows = Math.ceil(Math.min(size, items.length - focus + (focus % size)) / columns);
    const row = Math.floor((focus % size) / columns) + 0.5;
    list.current!.scrollTop = part.offsetTop + (row / rows) * part.offsetHeight - clientHeight / 2;
  }, [focus, items.length, columns, size]);

  useLayoutEffect(() => {
    if (place) list.current!.scrollTop = place.top;
  }, [place]);
  const notePlace = () => {
    if (place) place.top = list.current!.scrollTop;
  };

  return (
    // biome-ignore lint/a11y/useSemanticElements: its parts are no entries
    <div
      ref={list}
      role="list"
      aria-label={label}
      onScroll={notePlace}
      className={`${styles.list} ${className}`}
      style={{ '--columns': columns }}
    >
      {Array.from({ length: Math.ceil(items.length / size) }, (_, part) => {
        const own = items.slice(part * size, (part + 1) * size);
        return (
          <Part
            // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place
            key={part}
            isSeenFirst={part === seenFirst}
            height={`calc(${Math.ceil(own.length / columns)} * ${entryHeight})`}
          >
            {() =>
              own.map((item, within) => (
                // biome-ignore lint/a11y/useSemanticElements: as the list
                <div
                  key={keyOf(item)}
                  role="listitem"
                  aria-posinset={part * size + within + 1}
                  aria-setsize={items.length}
                >
                  {children(item, part * size + within)}
                </div>
              ))
            }
          </Part>
        );
      })}
    </div>
  );
};
