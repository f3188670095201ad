import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { motion } from '../views/motion.ts';
import { tileName } from './EquipmentTile.tsx';
import styles from './FlyingPicture.module.css';

const FLIGHT = 250;

interface Props {
  item: number;
  /** It flies back when it is no longer shown. */
  shown: boolean;
  children: ReactNode;
}

/** How the picture has to be moved and scaled to lie on its tile. Without a tile it stays where it is. */
const fromTile = (picture: HTMLElement, item: number): string => {
  const tile = document.getElementById(tileName(item))?.getBoundingClientRect();
  const own = picture.getBoundingClientRect();
  if (!tile || tile.width === 0) return 'none';
  const x = tile.x + tile.width / 2 - (own.x + own.width / 2);
  const y = tile.y + tile.height / 2 - (own.y + own.height / 2);
  return `translate(${x}px, ${y}px) scale(${tile.width / own.width})`;
};

/** Comes out of the tile of a piece, and goes back into it. */
export const FlyingPicture = ({ item, shown, children }: Props) => {
  const picture = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = picture.current!;
    if (motion() === 'still') return;
    const ends = [{ transform: fromTile(element, item), opacity: 0 }, {}];
    const flight = element.animate(ends, {
      duration: FLIGHT,
      easing: 'ease-out',
      direction: shown ? 'normal' : 'reverse',
      fill: 'forwards',
    });
    return () => flight.cancel();
  }, [item, shown]);
  return (
    <div ref={picture} className={styles.picture}>
      {children}
    </div>
  );
};
