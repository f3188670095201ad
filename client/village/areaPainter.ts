import { when } from 'mobx';
import { type AreaAnimation, type MapPlacement, mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { pictureUrl } from '../pictures/pictures.ts';
import { MAP_HEIGHT, tileCorner } from './mapGeometry.ts';

/** The map is painted point by point as it was drawn, and the screen enlarges it. */
const WIDTH = 200;

/** Which picture of an area shows at a time. */
export const frameAt = ({ frames, periodMs, activeShare }: AreaAnimation, time: number): number => {
  const passed = (time % periodMs) / periodMs;
  return passed < activeShare ? Math.floor((passed / activeShare) * frames) : 0;
};

/** By their address. Players come back to the village again and again. */
const loaded = new Map<string, HTMLImageElement>();

const loadPicture = async (name: string): Promise<HTMLImageElement> => {
  await when(() => pictureUrl(name) !== undefined);
  const url = pictureUrl(name)!;
  const known = loaded.get(url);
  if (known) return known;
  const image = new Image();
  image.src = url;
  await image.decode();
  loaded.set(url, image);
  return image;
};

interface Pictures {
  underlay: HTMLImageElement | undefined;
  /** The first one comes before the others. */
  frames: HTMLImageElement[];
}

/** Paints all areas of the world map into one small picture: so many moving ones would be too much for a phone. */
export class AreaPainter {
  private readonly context: CanvasRenderingContext2D;
  /** By `MapArea`. */
  private readonly pictures: (Pictures | undefined)[] = [];
  private level = 0;
  private time = 0;
  private painted = '';

  constructor(canvas: HTMLCanvasElement) {
    canvas.width = WIDTH;
    canvas.height = WIDTH * MAP_HEIGHT;
    this.context = canvas.getContext('2d')!;
  }

  /** Areas that the level doesn't open look closed. */
  showFor(level: number): void {
    this.level = level;
    for (const [area, row] of mapAreaTable.entries()) {
      if (row.mapPlace) this.load(area, row.mapPlace, level >= row.level);
    }
  }

  private async load(area: MapArea, { animation, noUnderlay }: MapPlacement, isOpen: boolean): Promise<void> {
    const { level } = this;
    const name = `background/map/${isOpen ? 'area' : 'areaLocked'}/${area}`;
    const [underlay, first] = await Promise.all([
      noUnderlay ? undefined : loadPicture(`${name}b.png`),
      loadPicture(isOpen ? `${name}.0.png` : `${name}.png`),
    ]);
    if (level !== this.level) return;
    const frames = [first];
    this.pictures[area] = { underlay, frames };
    this.paintAgain();
    // One after the other: all at once would keep a slow phone busy just when the player arrives.
    while (isOpen && frames.length < animation.frames) {
      frames.push(await loadPicture(`${name}.${frames.length}.png`));
    }
  }

  private paintAgain(): void {
    this.painted = '';
    this.paint(this.time);
  }

  paint(time: number): void {
    this.time = time;
    const frames = mapAreaTable.map(({ mapPlace }, area) =>
      mapPlace && this.pictures[area] ? frameAt(mapPlace.animation, time) : -1,
    );
    const wanted = frames.join();
    if (wanted === this.painted) return;
    this.painted = wanted;
    this.context.clearRect(0, 0, WIDTH, WIDTH * MAP_HEIGHT);
    for (const [area, frame] of frames.entries()) if (frame >= 0) this.paintArea(area, frame);
  }

  private paintArea(area: MapArea, frame: number): void {
    const { left, top } = tileCorner(mapAreaTable[area]!.mapPlace!);
    const { underlay, frames } = this.pictures[area]!;
    for (const picture of [underlay, frames[frame] ?? frames[0]]) {
      if (picture) this.context.drawImage(picture, Math.round(left * WIDTH), Math.round(top * WIDTH));
    }
  }
}
