import { type AreaAnimation, type MapPlacement, mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { MAP_HEIGHT, TILE, tileCorner } from './mapGeometry.ts';

/** The map is painted point by point as it was drawn, and the screen enlarges it. */
const WIDTH = 200;
const SIZE = TILE * WIDTH;

/** Which picture of an area shows at a time. */
export const frameAt = ({ frames, periodMs, activeShare }: AreaAnimation, time: number): number => {
  const passed = (time % periodMs) / periodMs;
  return passed < activeShare ? Math.floor((passed / activeShare) * frames) : 0;
};

/** Changes that follow each other sooner are painted at once. Every picture shows for much longer. */
const MOMENT = 40;

/** Milliseconds until another picture of an area shows. */
export const untilNextFrame = ({ frames, periodMs, activeShare }: AreaAnimation, time: number): number => {
  const passed = time % periodMs;
  const frameMs = (activeShare * periodMs) / frames;
  return passed < activeShare * periodMs ? frameMs - (passed % frameMs) : periodMs - passed;
};

/** How an area looks, as the files of its pictures. */
export interface AreaLook {
  area: MapArea;
  /** Lies below all others. */
  underlay: Uint8Array<ArrayBuffer> | undefined;
  frames: Uint8Array<ArrayBuffer>[];
}

interface Pictures {
  underlay: ImageBitmap | undefined;
  frames: ImageBitmap[];
}

const decode = (file: Uint8Array<ArrayBuffer>): Promise<ImageBitmap> => createImageBitmap(new Blob([file]));

interface Tile {
  area: MapArea;
  placement: MapPlacement;
  left: number;
  top: number;
  look?: AreaLook;
  pictures?: Pictures;
  /** The one that was painted last. */
  frame?: ImageBitmap;
}

const overlap = (one: Tile, other: Tile): boolean =>
  Math.abs(one.left - other.left) < SIZE && Math.abs(one.top - other.top) < SIZE;

/** Paints all areas of the world map into one small picture: so many moving ones would be too much for a phone. */
export class AreaPainter {
  private readonly context: OffscreenCanvasRenderingContext2D;
  /** In the order in which they lie over each other. */
  private readonly tiles: Tile[] = mapAreaTable.flatMap(({ mapPlace }, area) => {
    if (!mapPlace) return [];
    const { left, top } = tileCorner(mapPlace);
    return { area, placement: mapPlace, left: Math.round(left * WIDTH), top: Math.round(top * WIDTH) };
  });
  private time = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(canvas: OffscreenCanvas) {
    canvas.width = WIDTH;
    canvas.height = WIDTH * MAP_HEIGHT;
    this.context = canvas.getContext('2d')!;
  }

  async show(look: AreaLook): Promise<void> {
    const tile = this.tiles.find(({ area }) => area === look.area)!;
    tile.look = look;
    const [underlay, ...frames] = await Promise.all([
      look.underlay && decode(look.underlay),
      ...look.frames.map(decode),
    ]);
    // It may look otherwise again by now.
    if (tile.look !== look) return;
    tile.pictures = { underlay, frames: frames as ImageBitmap[] };
    this.paint(this.time);
  }

  /** Between two changes nothing happens. */
  play(): void {
    this.paint(performance.now());
    this.timer = setTimeout(() => this.play(), this.untilNext());
  }

  rest(): void {
    clearTimeout(this.timer);
    this.paint(0);
  }

  private untilNext(): number {
    const waits = this.tiles.map(({ placement }) => untilNextFrame(placement.animation, this.time));
    return Math.max(MOMENT, Math.ceil(Math.min(...waits)));
  }

  /** Paints what looks otherwise at that time, and what it touches. */
  private paint(time: number): void {
    this.time = time;
    const changed = this.tiles.filter((tile) => {
      const { frames } = tile.pictures ?? { frames: [] };
      const frame = frames[frameAt(tile.placement.animation, time)] ?? frames[0];
      const changes = frame !== tile.frame;
      tile.frame = frame;
      return changes;
    });
    if (changed.length > 0) this.paintAgain(changed);
  }

  private paintAgain(changed: Tile[]): void {
    const { context } = this;
    context.save();
    context.beginPath();
    for (const { left, top } of changed) context.rect(left, top, SIZE, SIZE);
    context.clip();
    context.clearRect(0, 0, WIDTH, WIDTH * MAP_HEIGHT);
    const touched = this.tiles.filter((tile) => changed.some((other) => overlap(tile, other)));
    for (const { pictures, frame, left, top } of touched) {
      for (const picture of [pictures?.underlay, frame]) if (picture) context.drawImage(picture, left, top);
    }
    context.restore();
  }
}
