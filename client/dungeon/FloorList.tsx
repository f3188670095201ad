import { useLayoutEffect, useRef } from 'react';
import { dungeonTable } from '../../rules/dungeons.ts';
import type { FloorIndex } from '../../rules/numbers.ts';
import { dungeonMenuModel } from './dungeonMenu.ts';
import styles from './FloorList.module.css';
import { FloorTile } from './FloorTile.tsx';

const MAKING_ROOM = 200;

/** The floors of a dungeon, the first one at the foot of the screen. */
export const FloorList = ({ dungeon, selectedFloor }: { dungeon: number; selectedFloor: FloorIndex }) => {
  const list = useRef<HTMLDivElement>(null);
  const room = useRef<HTMLDivElement>(null);
  const roomBefore = useRef<number>(undefined);

  useLayoutEffect(() => {
    list.current!.scrollTop = dungeonMenuModel.offsets[dungeon] ?? 0;
  }, [dungeon]);

  // The first floor makes way for the bar that comes up. Any other one stays under the player's finger.
  useLayoutEffect(() => {
    const height = room.current!.offsetHeight;
    const growth = height - (roomBefore.current ?? height);
    const { scrollTop } = list.current!;
    if (growth > 0 ? selectedFloor > 0 : scrollTop <= growth) list.current!.scrollTop = scrollTop - growth;
    else room.current!.animate([{ height: `${height - growth}px` }, {}], { duration: MAKING_ROOM, easing: 'ease' });
    roomBefore.current = height;
  }, [selectedFloor]);

  return (
    <div
      ref={list}
      className={styles.list}
      onScroll={({ currentTarget }) => {
        dungeonMenuModel.offsets[dungeon] = currentTarget.scrollTop;
      }}
    >
      <div ref={room} className={selectedFloor >= 0 ? styles.roomForBar : styles.room} />
      {dungeonTable[dungeon]!.floors.map(({ name }, floor) => (
        <FloorTile key={name} dungeon={dungeon} floor={floor} />
      ))}
    </div>
  );
};
