import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { FLOOR_COUNT, type FloorIndex } from '../../rules/numbers.ts';
import { useFrameEffect } from '../views/useFrameEffect.ts';
import styles from './FloorList.module.css';

const MAKING_ROOM = 200;

interface Props {
  /** How far each list is scrolled, counted from its first tile, and which of them this is. */
  offsets: number[];
  list: number;
  /** A bar covers the foot of the list. */
  hasBar: boolean;
  /** The floor that was chosen last, -1 for none. */
  chosen: FloorIndex;
  children: (floor: FloorIndex) => ReactNode;
}

/** Tiles of all floors, the first one at the foot of the screen. */
export const FloorList = ({ offsets, list, hasBar, chosen, children }: Props) => {
  const scroller = useRef<HTMLDivElement>(null);
  const room = useRef<HTMLDivElement>(null);
  const roomBefore = useRef<{ height: number; hasBar: boolean }>(undefined);

  useFrameEffect(() => {
    const height = room.current!.offsetHeight;
    scroller.current!.scrollTop = (offsets[list] ?? height) - height;
  }, [offsets, list]);

  // The room that a list had when the player left is forgotten.
  useLayoutEffect(
    () => () => {
      roomBefore.current = undefined;
    },
    [],
  );

  // The first floor makes way for the bar that comes up. Any other one stays under the player's finger.
  useFrameEffect(() => {
    const height = room.current!.offsetHeight;
    const before = roomBefore.current?.height ?? height;
    roomBefore.current = { height, hasBar };
    if (height === before) return;
    // Where the list was before a shorter one ended there.
    const scrollTop = (offsets[list] ?? before) - before;
    const growth = height - before;
    if (growth > 0 ? chosen > 0 : scrollTop <= growth) {
      scroller.current!.scrollTop = scrollTop - growth;
      return;
    }
    offsets[list] = scrollTop + height;
    room.current!.animate([{ height: `${before}px` }, {}], { duration: MAKING_ROOM, easing: 'ease' });
  }, [hasBar, chosen, offsets, list]);

  return (
    <div
      ref={scroller}
      className={styles.list}
      onScroll={({ currentTarget }) => {
        // Where a shorter list ends, the browser moves it before its room is known.
        if (roomBefore.current?.hasBar === hasBar) offsets[list] = currentTarget.scrollTop + roomBefore.current.height;
      }}
    >
      <div ref={room} className={hasBar ? styles.roomForBar : styles.room} />
      {Array.from({ length: FLOOR_COUNT }, (_, floor) => children(floor))}
    </div>
  );
};
