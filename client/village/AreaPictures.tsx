import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { mapAreaTable } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { hasPicture, pictureBytes } from '../pictures/pictures.ts';
import { currentLevel } from '../store/derived.ts';
import { motion } from '../views/motion.ts';
import type { AreaLook } from './areaPainter.ts';
import type { AreaWish } from './areaWorker.ts';
// As a file of its own it would come last of all, or after a break never.
import AreaWorker from './areaWorker.ts?worker&inline';
import { villageMapState } from './villageMap.ts';

/** Without the rest of the bundle that it came in. */
const fileOf = (name: string): Uint8Array<ArrayBuffer> => pictureBytes(name)!.slice();

/** Areas that the level doesn't open look closed. */
const lookOf = async (area: MapArea, isOpen: boolean): Promise<AreaLook> => {
  const { noUnderlay, animation } = mapAreaTable[area]!.mapPlace!;
  const name = `background/map/${isOpen ? 'area' : 'areaLocked'}/${area}`;
  const underlay = noUnderlay ? [] : [`${name}b.png`];
  const frames = isOpen
    ? Array.from({ length: animation.frames }, (_, frame) => `${name}.${frame}.png`)
    : [`${name}.png`];
  await when(() => [...underlay, ...frames].every(hasPicture));
  return { area, underlay: underlay.map(fileOf)[0], frames: frames.map(fileOf) };
};

const VILLAGE_STANDS = 400;

/** The buildings of the village. They move while somebody looks at the map. */
export const AreaPictures = observer(({ className }: { className?: string }) => {
  const place = useRef<HTMLDivElement>(null);
  const [worker, setWorker] = useState<{ tell: (wish: AreaWish) => void }>();
  const level = currentLevel();
  const moves = villageMapState.worldMapOpen && motion() !== 'still';

  useEffect(() => {
    const canvas = document.createElement('canvas');
    place.current!.append(canvas);
    let worker: Worker | undefined;
    const begin = () => {
      worker = new AreaWorker();
      const lent = canvas.transferControlToOffscreen();
      worker.postMessage({ canvas: lent } satisfies AreaWish, [lent]);
      setWorker({ tell: (wish) => worker!.postMessage(wish) });
    };
    // Below its bar, the map has time until the village stands.
    const timer = setTimeout(begin, villageMapState.worldMapOpen ? 0 : VILLAGE_STANDS);
    return () => {
      clearTimeout(timer);
      worker?.terminate();
      setWorker(undefined);
      canvas.remove();
    };
  }, []);

  useEffect(() => {
    if (!worker) return;
    let isLast = true;
    for (const [area, { mapPlace, level: opening }] of mapAreaTable.entries()) {
      if (mapPlace) lookOf(area, level >= opening).then((look) => isLast && worker.tell({ look }));
    }
    return () => {
      isLast = false;
    };
  }, [worker, level]);

  useEffect(() => worker?.tell({ moves }), [worker, moves]);

  return <div ref={place} aria-hidden className={className} />;
});
