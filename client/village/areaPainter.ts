import { when } from 'mobx';
import { type AreaAnimation, type MapAreaRow, mapAreaTable } from '../../rules/mapAreas.ts';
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

const load = async (name: string): Promise<HTMLImageElement> => {
  await when(() => pictureUrl(name) !== undefined);
  const image = new Image();
  image.src = pictureUrl(name)!;
  await image.decode();
  return image;
};

interface Pictures {
  underlay?: HTMLImageElement;
  frames: HTMLImageElement[];
}

const loadPictures = async (area: MapArea, { mapPlace }: MapAreaRow, isOpen: boolean): Promise<Pictures> => {
  const name = `background/map/${isOpen ? 'area' : 'areaLocked'}/${area}`;
  const count = isOpen ? mapPlace!.animation.frames : 1;
  const frames = Array.from({ length: count }, (_, frame) => load(isOpen ? `${name}.${frame}.png` : `${name}.png`));
  return {
    ...(!mapPlace!.noUnderlay && { underlay: await load(`${name}b.png`) }),
    frames: await Promise.all(frames),
  };
};

/** Paints all areas of the world map into one small picture: so many moving ones would be too much for a phone. */
export class AreaPainter {
  private readonly context: CanvasRenderingContext2D;
  /** By `MapArea`. */
  private readonly pictures: (Pictures | undefined)[] = [];
  private level = 0;
  private painted = '';

  constructor(canvas: HTMLCanvasElement) {
    canvas.width = WIDTH;
    canvas.height = WIDTH * MAP_HEIGHT;
    this.context = canvas.getContext('2d')!;
  }

  /** Areas that the level doesn't open look closed. */
  async showFor(level: number): Promise<void> {
    this.level = level;
    const loadArea = async (row: MapAreaRow, area: MapArea) => {
      if (!row.mapPlace) return;
      const pictures = await loadPictures(area, row, level >= row.level);
      if (level !== this.level) return;
      this.pictures[area] = pictures;
      this.painted = '';
    };
    await Promise.all(mapAreaTable.map(loadArea));
  }

  paint(time: number): void {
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
