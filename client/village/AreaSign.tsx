/*
 * Draws a placeholder from the area's row in the table. An area with a place on the map shows its
 * underlay, unless it has none, and the first frame of its animation. Any other area shows its
 * sprite.
 */
import { mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { GameIcon } from '../views/GameIcon.tsx';
import { OutlinedText } from '../views/OutlinedText.tsx';
import styles from './AreaSign.module.css';
import { areaName } from './areaLevels.ts';

/** Stands in an area until it has a screen: what the village shows of it, and its name. */
export const AreaSign = ({ area }: { area: MapArea }) => {
  // Each area passed in needs a row in the table, or taking it apart throws.
  const { mapPlace } = mapAreaTable[area]!;
  const picture = (name: string) => (
    <GameIcon source={`background/map/${name}.png`} width="var(--size)" height="var(--size)" />
  );
  return (
    <div className={styles.page}>
      <div className={styles.pictures}>
        {mapPlace ? (
          <>
            {!mapPlace.noUnderlay && picture(`area/${area}b`)}
            {picture(`area/${area}.0`)}
          </>
        ) : (
          picture(`sprite/${area}`)
        )}
      </div>
      <OutlinedText outline={2.5} className={styles.name}>
        {areaName(area)}
      </OutlinedText>
    </div>
  );
};
