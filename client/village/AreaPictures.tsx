import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { currentLevel } from '../store/derived.ts';
import { motion } from '../views/motion.ts';
import { AreaPainter } from './areaPainter.ts';
import { villageMapState } from './villageMap.ts';

/** Well below the time for which a picture shows. */
const LOOK_AFTER = 40;

/** The buildings of the village. They move while somebody looks at the map. */
export const AreaPictures = observer(({ className }: { className?: string }) => {
  const canvas = useRef<HTMLCanvasElement>(null);
  const painter = useRef<AreaPainter>(null);
  const level = currentLevel();
  const moves = villageMapState.worldMapOpen && motion() !== 'still';

  useEffect(() => {
    painter.current ??= new AreaPainter(canvas.current!);
    painter.current.showFor(level);
  }, [level]);

  useEffect(() => {
    if (!moves) return painter.current!.paint(0);
    const timer = setInterval(() => painter.current!.paint(performance.now()), LOOK_AFTER);
    return () => clearInterval(timer);
  }, [moves]);

  return <canvas ref={canvas} aria-hidden className={className} />;
});
