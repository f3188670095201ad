import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { isAreaOpen } from './areaLevels.ts';
import styles from './GatedArea.module.css';

interface Props {
  area: MapArea;
  /** As the notice calls it. */
  name?: string;
  children: ReactNode;
}

/** An area's screen, or the level that players need for it. It opens before their eyes. */
export const GatedArea = observer(({ area, name = 'this area', children }: Props) =>
  isAreaOpen(area) ? (
    children
  ) : (
    <p className={styles.closed}>
      Reach level {mapAreaTable[area]!.level} to unlock {name}.
    </p>
  ),
);
