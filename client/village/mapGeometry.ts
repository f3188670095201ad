import type { MapPlacement } from '../../rules/mapAreas.ts';

/** All measures are parts of the map's width. */
export const MAP_HEIGHT = 2.1;
export const TILE = 0.35;

/** Where an area's tile begins on the map. */
export const tileCorner = ({ x, y }: MapPlacement) => ({ left: x - TILE / 2, top: 0.26 + 1.5 * y - TILE / 2 });
