import { type ReactNode, type Ref, useSyncExternalStore } from 'react';
import type { HouseObject } from '../../protocol/records.ts';
import { houseLayoutAt } from '../catalogue/tables.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { PanZoom } from '../views/PanZoom.tsx';
import styles from './HouseCanvas.module.css';

const screenHeight = (): number => document.getElementById('game')?.clientHeight ?? innerHeight;

const followScreen = (changed: () => void): (() => void) => {
  addEventListener('resize', changed);
  return () => removeEventListener('resize', changed);
};

interface Props {
  label: string;
  layout: number;
  /** Of the house in its full size. */
  size?: number;
  leastScale: number;
  /** The house itself, for those who have to know where on the screen its cells are. */
  house?: Ref<HTMLDivElement>;
  children: ReactNode;
}

/** A house to look round in. Its children lie in it, and `--cell` is how large its cells are. */
export const HouseCanvas = ({ label, layout, size = 1, leastScale, house, children }: Props) => {
  const screen = useSyncExternalStore(followScreen, screenHeight);
  const { heightFactor, aspect, rows } = houseLayoutAt(layout);
  const height = screen * heightFactor * size;
  return (
    <PanZoom
      key={layout}
      label={label}
      width={height * aspect}
      height={height}
      leastScale={leastScale}
      mostScale={1.75}
    >
      <div ref={house} className={styles.house} style={{ '--cell': `${height / rows.length}px` }}>
        <GameIcon source={`buildings/house/base/${layout}.png`} width="100%" height="100%" />
        {children}
      </div>
    </PanZoom>
  );
};

/** Where something stands. */
export const placeOf = ({ x, y }: Pick<HouseObject, 'x' | 'y'>) => ({
  left: `calc(${x} * var(--cell))`,
  top: `calc(${y} * var(--cell))`,
});
