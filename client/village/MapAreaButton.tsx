/*
 * Lays a button over one area of the world map. Its position comes from the area's placement,
 * while the player's level decides what it shows and does: an open area has a badge and can be
 * entered, a closed one only answers a tap with the level it needs.
 */
import { observer } from 'mobx-react-lite';
import type { MapPlacement } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { dataStore } from '../store/dataStore.ts';
import { OutlinedText } from '../views/OutlinedText.tsx';
import { AreaBadge } from './AreaBadge.tsx';
import { areaLabel, areaName, isAreaOpen, whenOpen } from './areaLevels.ts';
import styles from './MapAreaButton.module.css';
import { tileCorner } from './mapGeometry.ts';
import { goToArea } from './villageMap.ts';

/** An area's place on the world map, over its picture. */
export const MapAreaButton = observer(({ area, place }: { area: MapArea; place: MapPlacement }) => {
  // Both are shares of the container's width, `top` too: 0.25 becomes 25cqw. The map's picture is
  // sized in the same unit, so buttons and picture scale together.
  const { left, top } = tileCorner(place);
  const isOpen = isAreaOpen(area);
  return (
    <button
      type="button"
      aria-label={areaLabel(area)}
      data-spot={areaName(area)}
      className={styles.tile}
      style={{ left: `${100 * left}cqw`, top: `${100 * top}cqw` }}
      onClick={() => whenOpen(area, () => goToArea(area))}
    >
      <span className={styles.target} style={{ '--size': place.tapSize }} />
      {isOpen && !dataStore.read('optionData').hideAreaNames && (
        <span className={styles.name} style={{ left: `${100 * place.labelDx}%`, top: `${100 * place.labelDy}%` }}>
          <span data-spot={areaName(area)}>
            <OutlinedText>{place.label}</OutlinedText>
          </span>
        </span>
      )}
      {isOpen && (
        <span className={styles.badge}>
          <AreaBadge area={area} size="13px" />
        </span>
      )}
    </button>
  );
});
